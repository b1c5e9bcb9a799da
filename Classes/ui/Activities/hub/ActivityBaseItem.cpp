/*
 * Draws one activity as a card with icon, state, hours and description, and opens the activity
 * when pressed. Most of the card is fixed when init runs: whether it is open, its colours and its
 * times. Only the glow can be refreshed later, through refrashEffects, and mayOpen tells the owner
 * that a closed card is out of date. The hours are chosen from lists of starts and ends by the
 * server-side clock of GameTime.
 */
#include "ui/Activities/hub/ActivityBaseItem.h"

#include "common/nodes/NodeEffects.h"
#include "common/text/Split.h"
#include "common/text/TimeText.h"
#include "common/text/ToInt.h"
#include "common/time/GameTime.h"
#include "game/guide/Features.h"
#include "game/guide/GuideResultManager.h"
#include "game/records/PlayerData.h"
#include "game/tables/ActivityTable.h"
#include "game/world/OwnPlayer.h"
#include "game/world/World.h"
#include "ui/Activities/ActivityTexts.h"
#include "ui/Activities/daily/OnlineRewardHelper.h"
#include "ui/Activities/hub/ActivityEntry.h"
#include "ui/Shell/menus/MenuGlow.h"
#include "ui/widgets/Looks.h"
#include "ui/widgets/buttons/UIGButton.h"
#include "ui/widgets/texts/Caption.h"

namespace
{

using ClockTime = std::pair<int, int>;   // hour and minute
constexpr int Day = 24 * 60;

// "9:30" gives 9 and 30, and "9" without a colon gives 9 and 0.
ClockTime readClockTime(const std::string& entry)
{
    const std::size_t colon = entry.find(':');
    if (colon == 0 || colon == entry.npos) return {ToInt(entry), 0};
    return {ToInt(entry.substr(0, colon)), ToInt(entry.substr(colon + 1))};
}

// Always from 0 to 1439, wrapping past midnight. At 23:10, the time 1:05 is -1325 minutes away;
// adding a day makes it 115. The second remainder brings results that were not negative back under
// a day. A time equal to the present minute gives 0.
int minutesUntil(ClockTime time, const tm& now)
{
    return int(((time.first - int64_t(now.tm_hour)) * 60 + time.second - now.tm_min) % Day + Day) % Day;
}

// Pages other than these two get no state text.
std::string statusText(UI_Enum page, bool isOpen)
{
    if (page == GuideWindow::ActivityTab)
        return text(isOpen ? ActivityText::Running : ActivityText::NotRunning);
    if (page == GuideWindow::RewardTab) return text(isOpen ? ActivityText::Available : ActivityText::Over);
    return "";
}
}

ActivityBaseItem* ActivityBaseItem::create(const ActivityEntry& entry, UI_Enum page, Handler<> opened)
{
    return created(new ActivityBaseItem, entry, page, std::move(opened));
}

bool ActivityBaseItem::init(const ActivityEntry& entry, UI_Enum page, Handler<> opened)
{
    const ActivityData* data = getActivityData(entry.id);
    // Checked before anything is built; below, data is used without a further check.
    if (!entry.isCanShow() || !data) return false;
    UIGButton* card = put(this, UIGButton::create(
                                    orRoom(Sprite::create("dailyBottomNormal.png"), {380, 128}),
                                    Sprite::create("dailyBottomSelect.png")))
                          .click(this, &ActivityBaseItem::clickCallBack);
    Sprite* icon = put(this, orRoom(Sprite::create(formatText("systemMenu/%s.png", entry.icon)), {80, 80}));

    // Only the address is kept, and later clicks, glow and mayOpen read through it, so the entry
    // must outlive the card.
    m_entry = &entry;
    m_page = page;
    // A snapshot from the time of building. Colours and touch follow it, and mayOpen compares it
    // with the entry's present state.
    m_isOpen = entry.highLight();
    m_opened = std::move(opened);
    setContentSize(card->getContentSize());
    setTag(entry.id);

    Placed(card).center().z(-2);   // behind the glow
    card->setTouchScale(1);
    // A closed card takes no touches, so clickCallBack can't open it.
    card->setEnableTouch(m_isOpen, true);
    icon->setPosition(icon->getContentSize().width / 2 + 20, icon->getContentSize().height / 2);
    if (!m_isOpen) setShader_Gray(icon);
    // Placed at the icon's position, so it has to come after the icon has been moved.
    m_glow = addMenuGlow(this, icon->getPosition());
    refrashEffects();
    addTexts(*data, icon);
    return true;
}

void ActivityBaseItem::addTexts(const ActivityData& data, const Node* icon)
{
    const auto [width, height] = getContentSize();
    const Color3 color = m_isOpen ? Fawn : Grey;
    // The text column starts 20 points to the right of the icon, whatever the picture's width.
    const float textX = icon->boundingBox().x + icon->getContentSize().width + 20;
    const LabelStyle status{.box = {200, 0}, .align = Align::Right};
    const LabelStyle description{.box = {220, 80}, .align = Align::Left, .lineGap = 6};
    const std::string hours = getTimeFormatString(data.opentime, data.closetime);

    put(this, Label::create(statusText(m_page, m_isOpen), "Arial", 16, status))
        .anchor(1, 1)
        .at(width - 33, height - 15)
        .color(color);
    put(this, paragraph(hours, 200, 16, color)).anchor(0, 1).at(icon->getPositionX() + 5, height - 15);
    put(this, Label::create(data.sgm, "Arial", 16, description))
        .anchor(0, 1)
        .at(textX, height - 47)
        .color(color);

    if (data.id == Feature::WishTree)
    {
        addWishCount();
        addTimeLeft(World::getInstance()->getWishTreeCDsecond(), textX);
    }
    if (data.id == Feature::OnlineReward)
        addTimeLeft(OnlineRewardHelper::getInstance()->getRemainTime(), textX);
}

void ActivityBaseItem::addWishCount()
{
    // A dash stands for the number of wishes until it has been loaded, so that it isn't mistaken
    // for zero.
    const std::string made = player().wishTreeLoaded ? std::to_string(player().wishTreeStep) : "-";
    put(this, label(formatText("%s/%d", made, player().wishTreeTotalTimes), 16, m_isOpen ? Green : Grey))
        .anchor(1, 0)
        .at(getContentSize().width - 43, 16);
}

// It stands still until the hub is built anew.
void ActivityBaseItem::addTimeLeft(int seconds, float x)
{
    // Nothing is shown once the time is up or when none is known.
    if (seconds <= 0) return;
    put(this, label(text(ActivityText::TimeLeft) + " " + minutesText(seconds), 20, {111, 249, 0}))
        .anchor(0, 0)
        .at(x, 16);
}

// The card is registered with the tutorial on entering the scene, not in init, by its page and
// activity id.
void ActivityBaseItem::onEnter()
{
    Node::onEnter();
    tutorial().AddUIElement(nullptr, this, ElementKind::MenuButton, m_page, m_entry->id);
}

void ActivityBaseItem::refrashEffects()
{
    // The glow is optional here, so a missing one is passed over.
    if (m_glow) m_glow->setVisible(m_entry->showSpcialEffect());
}

// True only for a card built as closed whose entry has since become open. The card doesn't change
// itself; it has to be built again to take touches.
bool ActivityBaseItem::mayOpen() const
{
    return !m_isOpen && m_entry->highLight();
}

// The activity is opened first, and only then is the owner told.
void ActivityBaseItem::clickCallBack()
{
    m_entry->open();
    m_opened();
}

// Starts and ends are lists parted by "#" and matched by position. With starts "10:00#20:00", ends
// "12:00#22:00" and the clock at 13:00, the ends are 1380 and 540 minutes away, so 20:00 to 22:00
// is shown.
std::string ActivityBaseItem::getTimeFormatString(const std::string& starts, const std::string& ends)
{
    const std::vector<std::string> from = SplitStr(starts, "#"), to = SplitStr(ends, "#");
    // An entry without a partner in the other list is ignored, which keeps the index into from
    // within bounds.
    const std::size_t count = std::min(from.size(), to.size());
    const tm* now = GameTime::getInstance()->getTM(GameTime::getInstance()->getSystemTime());
    if (!count || !now) return "";

    // Those that end next; they may have begun yesterday.
    const auto next =
        std::ranges::min_element(to.begin(), to.begin() + count, {}, [=](const std::string& end) {
            // Measuring to the end rather than the start keeps a running period on show until it
            // is over: at 0:30, one from 23:00 to 1:00 is 30 minutes from its end.
            return minutesUntil(readClockTime(end), *now);
        });
    const ClockTime start = readClockTime(from[next - to.begin()]), end = readClockTime(*next);
    return formatText(ActivityText::Hours, start.first, start.second, end.first, end.second);
}
