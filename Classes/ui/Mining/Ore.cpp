/*
 * Draws one mine of the page and gives the looks of each kind of ore, which the window for
 * choosing a kind uses too. The player's own mine gets a button that asks for confirmation and
 * then sends the request to speed up; any other passes its click on to the handler from setClick.
 * Both the layout and the click thus depend on isOwn, which compares owner and player.
 */
#include "ui/Mining/Ore.h"

#include "game/records/PlayerData.h"
#include "game/world/OwnPlayer.h"
#include "net/requests/MineRequests.h"
#include "ui/Mining/CMiningUI.h"
#include "ui/Mining/MineTimer.h"
#include "ui/Mining/MiningTexts.h"
#include "ui/widgets/Looks.h"
#include "ui/widgets/buttons/UIGButton.h"
#include "ui/widgets/notices/MsgBox.h"
#include "ui/widgets/texts/Caption.h"
#include "ui/widgets/texts/Fitted.h"

namespace
{
struct Look
{
    const char *mine, *card;
    Color3 color;
};

bool isKind(int oreLevel)
{
    return oreLevel >= 1 && oreLevel <= mining::OreKinds;
}

const Look& lookOf(int oreLevel)
{
    // Row 0 is for unknown kinds, and the others are in the order of the kinds, so a new kind
    // needs a row at its own number. Kind 3 gets the blue row, while -1 gets row 0.
    static constexpr Look Looks[] = {
        {"ItemIcon/unknow_item.png", "ItemIcon/unknow_item.png", Black},
        {"Mining/JinShi2.png", "Mining/JinShi1.jpg", White},
        {"Mining/YinKuang2.png", "Mining/YinKuang1.png", Green},
        {"Mining/BaoShi2.png", "Mining/BaoShi1.jpg", Blue},
        {"Mining/ShuiJing2.png", "Mining/ShuiJing1.jpg", Purple},
        {"Mining/JinKuang2.png", "Mining/JinKuang1.jpg", Gold}};
    return Looks[isKind(oreLevel) ? oreLevel : 0];
}
}

std::string getMineName(int oreLevel)
{
    return isKind(oreLevel) ? CMiningUI::getMineName(oreLevel) : "";
}

Color3 getMineColor(int oreLevel)
{
    return lookOf(oreLevel).color;
}

std::string getOreCard(int oreLevel)
{
    return lookOf(oreLevel).card;
}

Sprite* Ore::getOreByOreLevel(int oreLevel)
{
    return Sprite::create(lookOf(oreLevel).mine);
}

Ore* Ore::create(const mining::MinePlayerBaseInfo& mine)
{
    return created(new Ore, mine);
}

bool Ore::init(const mining::MinePlayerBaseInfo& mine)
{
    // Has to come before isOwn, which reads it.
    m_mine = mine;
    Sprite* picture = orRoom(getOreByOreLevel(mine.oreLevel), {130, 104});
    setContentSize(picture->getContentSize());
    setAnchorPoint({0.5f, 0.5f});
    if (isOwn())
    {
        put(this, picture).center();
        put(this,
            button("Mining/SpeedUpNormal.png", "Mining/SpeedUpSelect.png", this, &Ore::__fastMineButton))
            .center();
    }
    else
        put(this, UIGButton::create(picture)).center().click(this, [this] { m_click(); });
    // Narrower than the 192 between the columns of the page, so neighbouring names stay apart.
    put(this, fitted(label(mine.nickName, 20, White), 185)).anchor(0.5f, 1).at(getContentSize().width / 2, 0);
    return true;
}

bool Ore::isOwn() const
{
    return m_mine.ownerId == player().playerBaseId;
}

void Ore::__fastMineButton()
{
    constexpr int SecondsForOne = 120, Confirmation = 11;
    if (!m_timer) return;
    // One for a start and one more for each 120 seconds left: 240 seconds cost 240 / 120 + 1 = 3.
    const std::string price = std::to_string(m_timer->getTime() / SecondsForOne + 1);
    ShowMsgBox(
        text(MiningText::BeforeSpeedUpPrice) + price + text(MiningText::AfterSpeedUpPrice),
        text(MiningText::SpeedUp), MsgBox::OkCancel,
        {.ok = {this, &Ore::__CallBack_ConfirmSpeedUp}, .consumptionTag = Confirmation});
}

void Ore::__CallBack_ConfirmSpeedUp()
{
    // Only the mine's id is sent, not the price that was shown.
    NET_MineAccelerateMineing(m_mine.id);
}
