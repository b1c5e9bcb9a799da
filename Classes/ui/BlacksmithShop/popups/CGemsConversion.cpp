/*
 * Lets the player pick a gem on the left and another of the same level on the right, and asks the
 * server to change one into the other. The levels, their prices and gems come from the config file
 * into m_levels, on which everything else depends. Choosing a level clears both choices, and each
 * choice rebuilds the icons from m_source and m_target. onConvert only sends the request and
 * leaves the choices as they are.
 */
#include "ui/BlacksmithShop/popups/CGemsConversion.h"
#include "game/world/World.h"

#include "common/files/XmlConfig.h"
#include "game/guide/GuideResultManager.h"
#include "game/tables/ItemTables.h"
#include "net/requests/EquipmentRequests.h"
#include "ui/BlacksmithShop/parts/SmithPieces.h"
#include "ui/widgets/items/BagItemButton.h"
#include "ui/widgets/lists/CommonMenuList.h"
#include "ui/widgets/notices/BriefTip.h"

#include <ranges>

namespace
{
constexpr int Columns = 3, Slots = 9;
constexpr float Left = 70, Right = 570;

// Slots fill row by row from the top, and the division drops the remainder. Slot 4 on the left is
// in column 1 of row 1, so its corner is (70 + 118, 339 - 110) = (188, 229).
Point cornerOf(float side, int slot)
{
    return {side + slot % Columns * 118, 339 - slot / Columns * 110.0f};
}

void refuse(int reason)
{
    showBriefTip(text(reason));
}
}

CGemsConversion* CGemsConversion::createWithItemID(int itemId)
{
    return created(new CGemsConversion, itemId);
}

bool CGemsConversion::init(int itemId)
{
    if (!ScreenFrame::init(text(SmithText::ConversionTitle), {30, Yellow}, PanelCorner)) return false;
    Placed(getTitle()).anchor(0.5f, 0.5f).at(480, 590);
    // The table must be read before the level is looked up and before addLevels lists its keys.
    LoadXml();
    m_level = GetLevelWithItemID(itemId);

    putPicture(this, "BlacksmithShop/framebg.jpg").at(54, 102);
    put(this, Sprite::create("BlacksmithShop/framebg.jpg")).anchor(1, 0).at(906, 102);
    addLevels();
    put(this, Sprite::create("BlacksmithShop/gemsarrow.png")).at(480, 244);
    for (float side : {Left, Right})
        for (int slot = 0; slot < Slots; ++slot)
            putPicture(this, "PublicResource/ItemBox/ItemSlot.png").at(cornerOf(side, slot));
    // The gems get a node of their own, so showGems can clear them without touching the slot
    // pictures.
    m_gems = put(this, Node::create());

    put(this, label(text(SmithText::ConversionCost), 18, Yellow)).anchor(0, 0).at(70, 53);
    m_price = put(this, label("", 18, Yellow)).anchor(0, 0).at(163, 53);
    put(this, textButton(text(SmithText::Convert), {this, &CGemsConversion::onConvert}, {18, Bright}))
        .at(689, 40);

    tutorial().AddUI(this, GuideWindow::GemConversion);
    closeWhenLedAway(this);
    // The order matters: showLevel resets the source, so the given gem has to be chosen after it.
    // An id that isn't among the level's gems is ignored there, and the window opens with nothing
    // chosen.
    showLevel(m_level);
    chooseSource(itemId);
    return true;
}

void CGemsConversion::LoadXml()
{
    const XmlConfig file(
        "config/strengthen.xml", "qianghua",
        {"CGemsConversion::LoadXml FileOpenError ", "CGemsConversion::LoadXml FileIsEmpty ",
         "CGemsConversion::LoadXml RoootIsEmpty ", "Warring"});
    for (const xmlNode* exchange : childrenOf(file.getRoot(), "exchange"))
        for (const xmlNode* stone : childrenOf(exchange, "stone"))
        {
            int level = 0, gold = 0;
            readAttributes(stone, FIELDS(level, gold));
            // A level that occurs twice in the file keeps only its last entry, gems included.
            GemsConversionData& data = m_levels[level] = {gold, {}};
            for (const xmlNode* item : childrenOf(stone, "item"))
                readAttributes(item, "id", data.gems.emplace_back());
        }
}

// The lowest level that lists the item wins. An item of 0 or one that isn't listed gives 1,
// whether or not the table has that level.
int CGemsConversion::GetLevelWithItemID(int itemId) const
{
    for (const auto& [level, data] : m_levels)
        if (itemId && std::ranges::count(data.gems, itemId)) return level;
    return 1;
}

void CGemsConversion::addLevels()
{
    putBox(this, {40, 465, 880, 62}, "Assistant/bgbox.png");
    putBox(this, {42, 467, 876, 58}, "BottomBoard2.png");
    put(this, label(text(SmithText::GemLevel), 18, {197, 180, 124})).anchor(0, 0).at(70, 485);

    CommonMenuList* list = put(this, CommonMenuList::create({178, 40}))
                               .at(181, 470)
                               .z(10)
                               .priority(-2)
                               .click(this, &CGemsConversion::showLevel);
    list->SetAutoOpenCloseMode(true);
    for (int level : std::views::keys(m_levels))
        list->AddMenuListTittle(formatText(SmithText::GemLevelRow, level, level), level);
    list->SetSelectTittleWithTag(m_level);
}

// An unknown level leaves the present one on show.
void CGemsConversion::showLevel(int level)
{
    if (!m_levels.contains(level)) return;
    m_level = level;
    m_source = m_target = 0;
    m_price->setText(std::to_string(m_levels.at(level).gold));
    showGems();
}

void CGemsConversion::showGems()
{
    m_gems->removeAllChildren();
    showSide(Left, 0, m_source, {this, &CGemsConversion::chooseSource});
    // The source is left out on the right, so a gem can't be turned into itself.
    showSide(Right, m_source, m_target, {this, &CGemsConversion::chooseTarget});
}

void CGemsConversion::showSide(float side, int leftOut, int chosen, Handler<int> choose)
{
    int slot = 0;
    // Gems after the ninth have no slot and aren't shown. The slot number rises only for icons
    // that are drawn, so the others close up: of gems A, B and C with B left out, C lands in slot
    // 1.
    for (int gem : m_levels.at(m_level).gems | std::views::take(Slots))
    {
        if (gem == leftOut) continue;
        const Point place = cornerOf(side, slot++) + Point{6, 6};
        putBagItem(m_gems, place, gem, choose);
        if (gem == chosen)
            put(m_gems, Sprite::create("PublicResource/ItemBox/ItemSelect.png"))
                .at(place + Point{36, 36})
                .z(3);
    }
}

void CGemsConversion::chooseSource(int itemId)
{
    if (!m_levels.contains(m_level)) return;
    // The same limit of nine as in showSide, so a gem without an icon can't become the source.
    if (!std::ranges::count(m_levels.at(m_level).gems | std::views::take(Slots), itemId)) return;
    m_source = itemId;
    // The new source disappears from the right side, where it could no longer be seen as the
    // target.
    if (m_target == itemId) m_target = 0;
    showGems();
}

void CGemsConversion::chooseTarget(int itemId)
{
    m_target = itemId;
    showGems();
}

// The first check that fails gives the only message, and nothing is sent. Ownership is checked for
// the source alone, and one gem is changed at a time.
void CGemsConversion::onConvert()
{
    if (m_level < 1) return;
    if (!getBasePropData(m_source)) return refuse(SmithText::NoSourceGem);
    if (World::getInstance()->getBackpackItemNum(m_source) < 1) return refuse(SmithText::SourceGemMissing);
    if (!getBasePropData(m_target)) return refuse(SmithText::NoTargetGem);
    NET_JewelChange(m_level, m_source, m_target, 1);
}
