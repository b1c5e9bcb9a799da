/*
 * Builds the round buttons of a town from a table that ties each tag to its row, picture, guide
 * element and handler method. init adds the buttons of open features, places them together and
 * then subscribes to notices, which mostly refresh a glow. A feature that opens later comes in two
 * steps: ReadyToAddNewButton makes room for a hidden button, and ShowNewButtonByTag reveals it and
 * restores the glows. The map of buttons drives the layout; the auto task and holiday buttons stay
 * outside it.
 */
#include "ui/Shell/menus/TopMenuBar.h"

#include "common/nodes/Screen.h"
#include "engine/actions/Actions.h"
#include "engine/text/Label.h"
#include "game/guide/FeatureTable.h"
#include "game/guide/Features.h"
#include "game/guide/GuideResultManager.h"
#include "game/quests/TaskMediator.h"
#include "game/world/OwnPlayer.h"
#include "game/world/World.h"
#include "net/common/ReadNetData.h"
#include "proto/GetSystemActivityDetailProto.pb.h"
#include "ui/Copy/activities/FestivalRecords.h"
#include "ui/Copy/activities/JieRiHuoDongMenu.h"
#include "ui/Shell/ShellNotices.h"
#include "ui/Shell/UIMediator.h"
#include "ui/Shell/menus/MenuGlow.h"
#include "ui/Shell/openers/Opener.h"
#include "ui/widgets/Looks.h"
#include "ui/widgets/Pictures.h"
#include "ui/widgets/texts/Fitted.h"

#include <cmath>
#include <ranges>

namespace
{
constexpr float RowGap = 10, ColumnGap = 5;
constexpr int FrontZ = 10;

enum Row
{
    TopRow,
    TaskColumn,
    SideColumn
};

// What is needed to build, place and open one button. The tag is the key by which the rest of the
// bar finds its entry.
struct ButtonKind
{
    int tag;
    Row row;
    const char* picture;
    int guideElement;
    void (ITopMenuHandler::*open)(UIRoundButton*);
    bool onlyFliesIn = false;   // it lasts from its feature's announcement to the next scene
};

using Menus = ITopMenuHandler;
namespace Element = MainScreenElement;
constexpr ButtonKind Buttons[] = {
    {TopTag::CumulativeRecharge, TopRow, "TotalRecharge.png", Element::CumulativeRecharge,
     &Menus::onLeiJiChongZhiMenu},
    {TopTag::DailyFirstRecharge, TopRow, "DailyFirstCharge.png", Element::DailyFirstRecharge,
     &Menus::onDailyFirstChargeMenu},
    {TopTag::FirstRecharge, TopRow, "FirstCharge.png", Element::FirstRecharge, &Menus::onFirstChargeMenu},
    {TopTag::Welfare, TopRow, "FuLi.png", Element::Welfare, &Menus::onBoonMenu},
    {TopTag::BattleHall, TopRow, "ZhanDouDaTing.png", Element::BattleHall, &Menus::onNormalActivityMenu},
    {TopTag::DailyTasks, TaskColumn, "RiChangRenWu.png", Element::DailyTasks, &Menus::oneDailyTask, true},
    {TopTag::SecretShop, SideColumn, "ShenMiShangDian.png", Element::SecretShop, &Menus::onSecretShopMenu},
    {TopTag::SpecialActivities, SideColumn, "HuoDongDaTing.png", Element::SpecialActivities,
     &Menus::onSpecialActivityMenu},
    {TopTag::Mall, SideColumn, "ShangCheng.png", Element::Mall, &Menus::onMallMenu},
    {TopTag::Assistant, SideColumn, "XiaoZhuShou.png", Element::Assistant, &Menus::onHelperMenu, true},
    {TopTag::SaleGifts, SideColumn, "YouHuiLiBao.png", Element::SaleGifts, &Menus::onSaleGiftShopMenu, true},
};

// Null for the auto task and holiday buttons, which have no entry. Callers that use the result
// unchecked pass a feature's top tag or a key of m_buttons, and both surely have one.
constexpr const ButtonKind* kindOf(int tag)
{
    const ButtonKind* found = std::ranges::find(Buttons, tag, &ButtonKind::tag);
    return found != std::end(Buttons) ? found : nullptr;
}
// init relies on this when it follows kindOf without a check.
static_assert(
    std::ranges::all_of(
        allFeatures(), [](const FeatureInfo& feature) { return !feature.topTag || kindOf(feature.topTag); }),
    "a feature's top tag has no row above");
// With two features on one tag, init could add the button twice, and the map would lose track of
// the first.
static_assert(
    std::ranges::all_of(
        Buttons,
        [](const ButtonKind& kind) {
            return std::ranges::count(allFeatures(), kind.tag, &FeatureInfo::topTag) == 1;
        }),
    "a row above has the tag of no feature, or of two");

// Reads the present state at each call and stores nothing. A tag without a case counts as having
// no news.
bool hasNews(int tag)
{
    switch (tag)
    {
    case TopTag::DailyFirstRecharge:
        return player().dailyFirstRecharge.isReady;
    case TopTag::FirstRecharge:
        return player().firstRecharge.isReady;
    case TopTag::Welfare:
        return UIMediator::getInstance()->someRewardButtonCanClick();
    case TopTag::BattleHall:
        return UIMediator::getInstance()->someActivityButtonCanClick();
    case TopTag::DailyTasks:
        return player().dailyTaskTip;
    case TopTag::SecretShop:
        return !player().windowFlags.secretShopSeen;
    case TopTag::SpecialActivities:
        return World::getInstance()->getRecievedMsgMark();
    case TopTag::Mall:
        return !player().windowFlags.mallVipZoneSeen;
    case TopTag::Assistant:
        return !player().windowFlags.helperSeen;
    case TopTag::SaleGifts:
        return player().saleBoxTip;
    default:
        return false;
    }
}

// The rewards for recharges go on glowing while an icon flies in; all others are marks.
bool isMark(int tag)
{
    // Relies on the order of the tags: 42 and 43, the first recharges, are no marks, while 44 and
    // above are. A new tag's number therefore decides how it behaves here.
    return tag > TopTag::FirstRecharge;
}
}

TopMenuBar* TopMenuBar::create()
{
    return created(new TopMenuBar);
}

bool TopMenuBar::init()
{
    m_pAutoTaskButton = addRoundButton(TopTag::AutoTask, "autoTaskMenu_BG.png", Element::AutoTask);
    m_pAutoTaskButton->setZOrder(FrontZ);
    put(m_pAutoTaskButton, Sprite::create("systemMenu/autoTaskMenu_Front.png")).z(FrontZ);
    m_pTaskIcon = put(this, orRoom(Sprite::create("Copy/71002.png"))).z(FrontZ);
    showJieRiHuoDongIcon(UIMediator::getInstance()->getShowJieRiHuoDong());
    __updateTask();

    // Buttons that only fly in are left out even when their feature is open; they come through
    // ReadyToAddNewButton.
    for (const FeatureInfo& feature : allFeatures())
        if (feature.topTag && !kindOf(feature.topTag)->onlyFliesIn && isFeatureOpen(feature.id))
            addItemByTag(feature.topTag);
    // Placed only after all are added, since each place depends on the sizes of the buttons before
    // it.
    for (const auto& [tag, place] : getPlaces()) getButton(tag)->setPosition(place);

    listen(ShellNotice::TrackedQuest, &TopMenuBar::__updateTask);
    listen(ShellNotice::DailyTaskMark, &TopMenuBar::refreshMark, TopTag::DailyTasks);
    listen(UiNotice::ActivityHub, &TopMenuBar::refreshMark, TopTag::BattleHall);
    listen(UiNotice::DailyRewards, &TopMenuBar::refreshMark, TopTag::Welfare);
    listen(UiNotice::ActivityText, &TopMenuBar::__setActivityButtonEnable);
    listen(UiNotice::SpecialActivity, &TopMenuBar::__setSpecialActivityEffectState);
    listen(UiNotice::HolidayActivities, &TopMenuBar::onGetJieRiHuoDongInfo);
    listen(ShellNotice::SaleGiftMark, &TopMenuBar::refreshMark, TopTag::SaleGifts);
    listen(ShellNotice::MallMark, &TopMenuBar::refreshMark, TopTag::Mall);
    listen(ShellNotice::AssistantMark, &TopMenuBar::refreshMark, TopTag::Assistant);
    return true;
}

void TopMenuBar::onExit()
{
    SuspendedGuide quiet;   // its buttons leave the guide one by one
    Node::onExit();
}

void TopMenuBar::setHandler(ITopMenuHandler* handler)
{
    m_pHandler = handler;
}

UIRoundButton* TopMenuBar::addRoundButton(int tag, const char* picture, int guideElement)
{
    const float usual = tag == TopTag::AutoTask ? 140 : 80;
    Sprite* sprite = orRoom(Sprite::create(std::string("systemMenu/") + picture), {usual, usual});
    // The touch circle has half the picture's width as its radius, so a wider picture also takes
    // touches further out.
    UIRoundButton* button =
        put(this, UIRoundButton::create(sprite, sprite->getContentSize().width / 2)).tag(tag);
    button->setHandler(this);
    // Zero keeps a button out of the guide, as with the holiday one.
    if (guideElement)
        tutorial().AddUIElement(
            nullptr, sprite, ElementKind::MenuButton, GuideWindow::MainScreen, guideElement);
    return button;
}

UIRoundButton* TopMenuBar::addItemByTag(int tag)
{
    const ButtonKind* kind = kindOf(tag);
    UIRoundButton* button = kind ? addRoundButton(tag, kind->picture, kind->guideElement) : nullptr;
    if (!button) return nullptr;

    m_buttons[tag] = button;
    // Without a panel id these two can't be pressed yet; __setActivityButtonEnable turns them on
    // when the activity text arrives.
    if (tag == TopTag::Welfare || tag == TopTag::BattleHall)
        button->setEnableTouch(!World::getInstance()->getActivityPanelId().empty());
    // Must come before refreshMark, which does nothing for a button without a glow.
    if (tag != TopTag::CumulativeRecharge) m_glows[tag] = addMenuGlow(button, {});
    refreshMark(tag);
    return button;
}

void TopMenuBar::showJieRiHuoDongIcon(bool shown)
{
    // Not entered in m_buttons, so getPlaces doesn't move it and getButton doesn't find it. That
    // is why it gets a fixed place here.
    UIRoundButton* button = shown ? addRoundButton(TopTag::Holiday, "JieRiHuoDong.png", 0) : nullptr;
    if (!button) return;
    button->setPosition(-110, -65);
    button->setZOrder(FrontZ);
}

UIRoundButton* TopMenuBar::getButton(int tag) const
{
    // Kept apart from the map, because the layout starts from this button instead of placing it.
    if (tag == TopTag::AutoTask) return m_pAutoTaskButton;
    auto found = m_buttons.find(tag);
    return found != m_buttons.end() ? found->second : nullptr;
}

// The row and the side column begin with their highest tag. The task column has only one button.
std::map<int, Point> TopMenuBar::getPlaces() const
{
    const Size corner = m_pAutoTaskButton->getContentSize();
    // The left edge seen from the bar's origin, which lies half a corner button in from the right.
    // With a corner of 140, a screen of 960 and no offset it is 70 - 960 = -890.
    const float leftEdge = corner.width / 2 - 2 * getScreenOffsetX() - getScreenWidth();
    std::map<int, Point> places;
    // How far each row reaches from the origin, starting at the edge of the corner button; indexed
    // by Row, so the order must match the enum.
    float taken[] = {corner.width / 2, corner.height / 2, corner.height / 2};
    for (const auto& [tag, button] : std::views::reverse(m_buttons))
    {
        const Row row = kindOf(tag)->row;
        const Size size = button->getContentSize();
        // The total grows first, then half the size is taken back to find the centre. With a
        // corner of 140 and a first button of 80, the top row reaches 70 + 10 + 80 = 160, so x is
        // 40 - 160 = -120, and y is (140 - 80) / 2 = 30, which levels the upper edges. In a column
        // the same button reaches 155 and gets y = -115.
        taken[row] += row == TopRow ? RowGap + size.width : ColumnGap + size.height;
        if (row == TopRow)
            places[tag] = {size.width / 2 - taken[row], (corner.height - size.height) / 2};
        else
            places[tag] = {row == SideColumn ? leftEdge + size.width / 2 : 0, size.height / 2 - taken[row]};
    }
    // The width left beside the head picture. With a left edge of -890 and a picture of 338 it is
    // 552. Five buttons of 100 reach 70 + 5 * 110 = 620, so each x shrinks by (552 - 70) / (620 -
    // 70), about 0.88, and the last goes from -570 to about -500. Only the distances shrink, not
    // the buttons.
    const float radius = corner.width / 2, room = -leftEdge - pictureSize("headBG.png", {338, 136}).width;
    if (const float length = taken[TopRow]; length > room)   // it moves together beside the hero's head
        for (auto& [tag, place] : places)
            if (kindOf(tag)->row == TopRow) place.x *= (room - radius) / (length - radius);
    return places;
}

Point TopMenuBar::ReadyToAddNewButton(int tag)
{
    // A button that is already there is not added twice; its place is the answer.
    if (const UIRoundButton* button = getButton(tag)) return toWorldSpace(button->getPosition());
    UIRoundButton* added = addItemByTag(tag);
    if (!added) return {};

    added->setVisible(false);
    // The new button is in the map by now, so these places already leave room for it.
    for (const auto& [other, place] : getPlaces())
    {
        // Marks stay dark until ShowNewButtonByTag refreshes them, so that call has to follow this
        // one.
        if (isMark(other)) setGlow(other, false);
        // The new button must jump to its place, because its position is read below for the
        // answer. The side column jumps too; the others slide.
        if (other == tag || kindOf(other)->row == SideColumn)
            getButton(other)->setPosition(place);
        else if (getButton(other)->getPosition() != place)
            getButton(other)->runAction(act::moveTo(0.1f, place));
    }
    return toWorldSpace(added->getPosition());
}

void TopMenuBar::ShowNewButtonByTag(int tag)
{
    // The marks are refreshed even if there is no such button, so they don't stay dark.
    if (UIRoundButton* button = getButton(tag)) button->setVisible(true);
    for (int other : std::views::keys(m_buttons))
        if (isMark(other)) refreshMark(other);
}

Node* TopMenuBar::getGlow(int tag) const
{
    // Null if the tag has no glow, or if the glow's node is gone, since the map holds it weakly.
    auto found = m_glows.find(tag);
    return found != m_glows.end() ? found->second.get() : nullptr;
}

void TopMenuBar::setGlow(int tag, bool shown)
{
    if (Node* glow = getGlow(tag)) glow->setVisible(shown);
}

void TopMenuBar::refreshMark(int tag)
{
    // hasNews is asked only for a glow that exists, so notices may come for buttons that aren't on
    // the bar.
    if (getGlow(tag)) setGlow(tag, hasNews(tag));
}

void TopMenuBar::onRoundButtonUp(UIRoundButton* button)
{
    if (!m_pHandler) return;
    const int tag = button->getTag();
    // These two have no entry in the table and must leave before kindOf is followed below.
    if (tag == TopTag::AutoTask) return m_pHandler->onAutoTaskMenu(button);
    if (tag == TopTag::Holiday) return m_pHandler->onJirRiHuoDongMenu(button);

    if (tag == TopTag::SaleGifts) setGlow(tag, false);
    call(m_pHandler, kindOf(tag)->open, button);
    // Opening counts as seeing. The flag is kept with the player, so a bar built anew starts
    // without this glow.
    if (tag == TopTag::SecretShop || tag == TopTag::Assistant)
    {
        WindowFlags& flags = player().windowFlags;
        (tag == TopTag::SecretShop ? flags.secretShopSeen : flags.helperSeen) = true;
        refreshMark(tag);
    }
}

void TopMenuBar::__updateTask()
{
    // The label is made afresh for each quest; without this the old text would stay beneath the
    // new one. The icon is reused.
    if (m_pTaskLabel) m_pTaskLabel->removeFromParent();
    m_pTaskLabel = put(this, outlined(" ", 20, White, 2)).at(0, -30).z(FrontZ);
    TaskMediator* quests = World::getInstance()->getTaskMed();
    // Without a mediator the label keeps its single blank.
    if (quests) quests->drawNowTask(m_pTaskLabel, m_pTaskIcon, nullptr);
    fitted(m_pTaskLabel, 140);   // up to the screen's edge
}

void TopMenuBar::__setActivityButtonEnable()
{
    for (int tag : {TopTag::BattleHall, TopTag::Welfare})
        if (UIRoundButton* button = getButton(tag)) button->setEnableTouch(true);
}

void TopMenuBar::__setSpecialActivityEffectState(int news)
{
    // Assigns through the reference into World, where hasNews reads it, so the news is kept even
    // while the bar lacks this button.
    World::getInstance()->getRecievedMsgMark() = news != 0;
    refreshMark(TopTag::SpecialActivities);
}

void TopMenuBar::onGetJieRiHuoDongInfo(const CReadNetData& packet)
{
    JieRiHuoDongData holiday;
    holiday.parser(packet.parse<proto::getSystemActivityDetail::GetSystemChildActivityList>());
    placeWindow(JieRiHuoDongMenu::create(holiday), {Place::AsMade});
}

void TopMenuBar::updateTopMenuBar()
{
    UIMediator* hub = UIMediator::getInstance();
    TopMenuBar* old = hub->GetTopMenuBar();
    if (!old) return;
    // Read before the old bar is removed. Fractions are cut towards zero: -70.5 becomes -70.
    const Point place{std::trunc(old->getPositionX()), std::trunc(old->getPositionY())};
    old->removeFromParent();
    hub->addTopMenuBar(place);
}
