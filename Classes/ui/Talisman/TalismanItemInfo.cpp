/*
 * Draws the panel that describes one talisman. init lays down what stays, the boxes and the
 * headings; what depends on the talisman goes under m_content, which each refresh empties and
 * fills again. The button only sends a request, so the panel shows the new state once its owner
 * refreshes it after the reply.
 */
#include "ui/Talisman/TalismanItemInfo.h"

#include "common/Texts.h"
#include "game/items/ItemInfo.h"
#include "game/tables/BuffTable.h"
#include "game/talismans/TalismanModel.h"
#include "net/requests/TalismanRequests.h"
#include "ui/Talisman/TalismanIcon.h"
#include "ui/Talisman/TalismanTexts.h"
#include "ui/widgets/Pictures.h"
#include "ui/widgets/buttons/TextButton.h"
#include "ui/widgets/texts/Fitted.h"

namespace
{
constexpr float Width = 404, Height = 444;
}

TalismanItemInfo* TalismanItemInfo::create()
{
    return created(new TalismanItemInfo);
}

bool TalismanItemInfo::init()
{
    setContentSize({Width, Height});
    putBox(this, {0, 0, Width, Height}, "armyBox.png");
    Node* board = putBox(this, {18, 70, 368, 270}, "BlacksmithShop/backImage.jpg");
    put(board, stretched("Inscription/separator.png", {350, 0})).center();
    for (auto [title, y] : {std::pair{TalismanText::Attributes, 308}, {TalismanText::Buffs, 182}})
        put(this, outlined(text(title), 20, Pale)).anchor(0.5f, 0).at(Width / 2, y);

    m_content = put(this, Node::create());
    refreshTalismanItemInfo(nullptr);
    return true;
}

void TalismanItemInfo::refreshTalismanItemInfo(const TalismanItemData* talisman)
{
    m_content->removeAllChildren();
    put(m_content, TalismanIcon::create(talisman, 18)).anchor(0, 0.5f).at(20, 390);
    // Without a talisman the empty slot just drawn is all that m_content holds.
    if (!talisman) return;

    drawItemBaseInfo(*talisman);
    drawItemExtraInfo(*talisman);
    drawItemAdditionInfo(*talisman);
    addExpeditionButton(*talisman);
}

Label* TalismanItemInfo::write(const std::string& line, Point left, Color3 color, int fontSize)
{
    return put(m_content, outlined(line, fontSize, color)).anchor(0, 0.5f).at(left);
}

void TalismanItemInfo::drawItemBaseInfo(const TalismanItemData& talisman)
{
    constexpr float X = 40 + TalismanIcon::Side, Y = 390, Up = TalismanIcon::Side / 2;
    // write places a line by the middle of its left edge. The name is anchored anew by its top, at
    // the icon's upper edge of 390 + 42.5, and the description by its bottom, at the lower edge,
    // so that the three lines line up with the icon.
    Placed(write(talisman.baseInfo.name, {X, Y + Up}, Yellow)).anchor(0, 1);
    write(formatText(TalismanText::LevelIs, talisman.level), {X, Y}, Yellow, 16);
    Placed(write(talisman.baseInfo.descripe, {X, Y - Up}, Pale)).anchor(0, 0);
}

void TalismanItemInfo::drawItemExtraInfo(const TalismanItemData& talisman)
{
    for (std::size_t i = 0; i < std::min<std::size_t>(talisman.attrs.size(), 6); ++i)
    {
        // Six attributes fill two columns and three rows. Attribute 3 stands at x = 190 and, as i
        // / 2 is a whole division, at y = 290 - 28 = 262, level with attribute 2.
        const float x = 190.0f * (i % 2), y = 290.0f - 28 * (i / 2);
        // The value starts 110 - 32 = 78 to the right of the name, so a long name is held to 76.
        fitted(write(getEPropertyTypeName(talisman.attrs[i].propertyType), {32 + x, y}, Pale), 76);
        write(formatText(" +%d", talisman.attrs[i].value), {110 + x, y}, Green);
    }
}

void TalismanItemInfo::drawItemAdditionInfo(const TalismanItemData& talisman)
{
    const std::vector<TalismanBuffAttr>& buffs = talisman.baseInfo.buffs;
    for (std::size_t i = 0; i < std::min<std::size_t>(buffs.size(), 4); ++i)
    {
        const BuffData* buff = getBuffData(buffs[i].buffId);
        // A buff that the table lacks leaves its row blank, since the height comes from i and the
        // later ones do not move up.
        if (!buff) continue;
        // Grey marks a buff that asks for a higher quality than the talisman has.
        write(buff->description, {32, 172.0f - 26 * i}, talisman.quality < buffs[i].quality ? Grey : Green);
    }
}

void TalismanItemInfo::addExpeditionButton(const TalismanItemData& talisman)
{
    const bool isOut = talisman.isEquip;
    // The id and the state are copied, so the click does not depend on the record. What is sent is
    // the present state: false asks to send the talisman out, just as 0 means sent out in the
    // reply that TalismanMainView reads.
    auto onExpedition = [id = talisman.weaponId, isOut] { NetInterface::NET_TalismanAction(id, isOut); };
    put(m_content, textButton(
                       text(isOut ? TalismanText::Recall : TalismanText::SendOut), {this, onExpedition}, {22},
                       {134, 42}))
        .anchor(0.5f, 0)
        .at(Width / 2, 14);
}
