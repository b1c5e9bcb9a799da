#include "ui/Athletics/AthleticsMate.h"

#include "common/Texts.h"
#include "common/nodes/NodeGeometry.h"
#include "common/nodes/Screen.h"
#include "engine/text/NumberLabel.h"
#include "game/guide/GuideResultManager.h"
#include "game/tables/StreakTable.h"
#include "net/Requests.h"
#include "ui/Athletics/ArenaIds.h"
#include "ui/Athletics/ArenaRecords.h"
#include "ui/Athletics/ArenaTexts.h"
#include "ui/Athletics/AthleticsMateTime.h"
#include "ui/Athletics/PropWindows.h"
#include "ui/Store/ArenaShopSelect.h"
#include "ui/widgets/Looks.h"
#include "ui/widgets/NodeHelpers.h"
#include "ui/widgets/texts/ColorLabel.h"
#include "ui/widgets/texts/FittedLine.h"

namespace
{
constexpr Size Caption{116, 26};

NumberLabel* digits(const std::string& number = "")
{
    return NumberLabel::create(number, "Athletics/streakTimeNum.png", 16, 22, '0');
}
}

AthleticsMate* AthleticsMate::create(GameWindow* panel, PlayerArena& record)
{
    return created(new AthleticsMate, panel, record);
}

bool AthleticsMate::init(GameWindow* panel, PlayerArena& record)
{
    m_panel = panel;
    m_record = &record;
    const Rect page =
        put(this, orRoom(Sprite::create("Athletics/mateBg.jpg"), {400, 440})).anchor(0, 0)->boundingBox();
    setContentSize({page.width, page.height});
    putBox(this, {-5, -2, page.width + 10, 487}).z(-1);
    Sprite* title = orRoom(Sprite::create("Athletics/titie.png"), {190, 42});
    caption(put(this, title).anchor(0, 0).at(-10, page.height + 2), text(ArenaText::SingleMatch), 18, Barley);

    m_coins = put(this, Node::create());
    showCoins();
    addFigures();
    Node* match = put(this, button(
                                "Athletics/singleMateNormal.png", "Athletics/singleMateClick.png", this,
                                &AthleticsMate::match))
                      .at(120, 55);
    tutorial().AddUIElement(nullptr, match, ElementKind::Button, GuideWindow::Arena, ArenaElement::Match);

    schedule(&AthleticsMate::tick, 1);
    return true;
}

void AthleticsMate::showCoins()
{
    m_coins->removeAllChildren();
    const auto [width, height] = getContentSize();
    for (int slot = 0; slot < AllBattleCoins; ++slot)
    {
        const bool isHeld = slot < m_record->battleCoin;
        Sprite* coin =
            putPicture(m_coins, isHeld ? "Athletics/warpathClick1.png" : "Athletics/warpathNormal1.png");
        const float step = getNodeRect(coin).width + 20;
        Placed(coin).at(width - step * (AllBattleCoins - slot) - 20, height - 96).tag(slot);
    }
}

void AthleticsMate::addFigures()
{
    const Rect firstCoin = getNodeRect(m_coins->getChildByTag(0));
    const Rect coins = getNodeRect(putPicture(this, "Athletics/myWarpath.png", Caption)
                                       .anchor(1, 0.5f)
                                       .at(firstCoin.x, firstCoin.y + 37));
    const Rect nextCoin = addCaption("Athletics/warpathReply.png", coins);
    const Rect streak = addCaption("Athletics/streakTime.png", nextCoin);
    const Rect exploit = addCaption("Athletics/myWaremblem.png", streak);

    m_coinClock = addClock(nextCoin, m_record->coinGrantTime, 3);
    m_streakClock = addClock(streak, m_record->streakTime, 0);
    const float x = exploit.right() + 10;
    const std::vector<Node*> toShop{
        digits(std::to_string(m_record->exploit)), Sprite::create("Npc/Direct.png"), createShopLink()};
    put(this, FittedLine::create(getContentSize().width - 5 - x, toShop, 10)).at(x, exploit.y);
}

Rect AthleticsMate::addCaption(const std::string& picture, const Rect& above)
{
    return getNodeRect(putPicture(this, picture, Caption).anchor(0, 1).at(above.x, above.y - 20));
}

AthleticsMate::Clock AthleticsMate::addClock(const Rect& caption, int time, float rise)
{
    const Clock clock{digits(), digits()};
    clock.show(time);
    const Rect minutes =
        getNodeRect(put(this, clock.minutes).anchor(0, 0).at(caption.right() + 10, caption.y + rise));
    const Rect colon = getNodeRect(
        putPicture(this, "Athletics/streakTimeDian.png", {8, 22}).at(minutes.right() + 3, caption.y + 3));
    put(this, clock.seconds).anchor(0, 0).at(colon.right() + 3, caption.y + rise);
    return clock;
}

void AthleticsMate::Clock::show(int time) const
{
    minutes->setText(formatText("%02d", std::max(time, 0) / 60));
    seconds->setText(formatText("%02d", std::max(time, 0) % 60));
}

Node* AthleticsMate::createShopLink()
{
    UIGButton* link =
        UIGButton::create(CreatLabelWithUnderLineExtern(text(ArenaText::ToShop), 20, 1, Green, Green));
    link->setClick({this, &AthleticsMate::openShop});
    return link;
}

// A streak that has just been rewarded can't be lost by waiting. The coin comes from the server.
void AthleticsMate::tick()
{
    if (m_record->streakTime > 0 && m_record->streakNum % LianShengData::Step != 0)
        m_streakClock.show(--m_record->streakTime);
    if (m_record->coinGrantTime > 0) m_coinClock.show(--m_record->coinGrantTime);
}

void AthleticsMate::match()
{
    if (m_record->battleCoin <= 0)
        openProps();
    else
    {
        tell(MessageId::StartArenaMatch, ArenaMessage::Alone);
        m_panel->open(AthleticsMateTime::create());
    }
    tutorial().SetClickUIElement(GuideWindow::Arena, ArenaElement::Match);
}

// Over the page, as far as the screen has room for it and its close button.
void AthleticsMate::openProps()
{
    Node* props = m_panel->open(AthleticsUseProp::create());
    const Point middle = getNodeMidPoint(this);
    Placed(props).at(std::min(middle.x, getScreenWidth() - 20 - getNodeRect(props).width / 2), middle.y);
}

void AthleticsMate::openShop()
{
    showArenaShopSelect();
    tutorial().SetClickUIElement(GuideWindow::Arena, ArenaElement::Shop);
}
