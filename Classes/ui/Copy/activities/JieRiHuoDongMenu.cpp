/*
 * Fills a window loaded from a layout file with a festival's texts and up to three activity
 * buttons. The layout's numeric tags are the link: write() and fillSlot() find their nodes by
 * them, so the layout must be loaded first. A click passes the activity's id to openActivity(),
 * which picks the window to open from its thousands. Later notices update the points and
 * m_openWindows, the count of windows open above the menu.
 */
#include "ui/Copy/activities/JieRiHuoDongMenu.h"

#include "common/Texts.h"
#include "common/nodes/Screen.h"
#include "engine/text/Label.h"
#include "game/guide/GuideResultManager.h"
#include "net/common/ReadNetData.h"
#include "ui/Activities/luck/CSmashingEggs.h"
#include "ui/Copy/CopyNotices.h"
#include "ui/Copy/activities/ActivityDungeonTexts.h"
#include "ui/Copy/activities/FestivalRecords.h"
#include "ui/Dumplings/Dumpling.h"
#include "ui/PointsExchange/PointsExchange.h"
#include "ui/Shell/UIMediator.h"
#include "ui/widgets/buttons/UIMenuItem.h"
#include "ui/widgets/frames/UIGLayer.h"

namespace
{
// These numbers must agree with the layout file. Slot tags are formed by adding 0 to 2 to the
// First values, so the right slot has ornament 4, name 8 and button 11.
enum Tag : int   // of the layout
{
    FirstOrnament = 2,   // these three of the left slot; the middle and the right one follow
    FirstSlotName = 6,
    FirstSlot = 9,
    Close = 5,
    Name = 12,
    Description,
    TimeCaption,
    Time,
    PointsCaption,
    Points,
};

// Which activity stands in the left, middle and right slot, for one, two and more of them.
constexpr int Slots = 3, Empty = -1;
// The row is the number of activities less one. Two activities take row 1, which leaves the middle
// slot empty.
constexpr int Seatings[][Slots] = {{Empty, 0, Empty}, {0, Empty, 1}, {0, 1, 2}};

// An id of 2003 divided by 1000 gives 2, which is Eggs; the whole id is still handed on to the egg
// window.
enum Kind : int   // the thousands of an activity's id
{
    Devil = 1,
    Eggs,
    PointsShop,
    Dumplings,
};
}

JieRiHuoDongMenu* JieRiHuoDongMenu::create(const JieRiHuoDongData& holiday)
{
    return created(new JieRiHuoDongMenu, holiday);
}

bool JieRiHuoDongMenu::init(const JieRiHuoDongData& holiday)
{
    if (!GameWindow::init(getScreenSize())) return false;
    if (!UIGLayer::LoadLayer(this, "JieRiHuoDong/JieRiHuoDong.txt")) return false;

    write(Name, holiday.name, 0);
    // The layout may lack this label, in which case write() returns null.
    if (Label* description = write(Description, withLineBreaks(holiday.describe), 0))
    {
        description->setBox({600, 0});
        description->setAlign(Align::Left);
    }
    write(TimeCaption, text(ActivityDungeonText::HolidayTime));
    write(Time, holiday.date);
    write(PointsCaption, text(ActivityDungeonText::HolidayPoints));
    write(Points, holiday.integra);
    Placed(UIGLayer::getItem(this, Close)).click(this, &JieRiHuoDongMenu::close);

    const auto& activities = holiday.systemChildActivityList;
    // The check for an empty list also keeps the row index below from becoming -1. With five
    // activities the count is cut to 3, so the first three are shown.
    for (int slot = 0; slot < Slots && !activities.empty(); ++slot)
    {
        const int index = Seatings[std::min(int(activities.size()), Slots) - 1][slot];
        fillSlot(slot, index == Empty ? nullptr : &activities[index]);
    }

    listen(CopyNotice::HolidayWindow, &JieRiHuoDongMenu::onHolidayWindow);
    listen(UiNotice::ActivityPoints, &JieRiHuoDongMenu::onPoints);
    tutorial().AddUI(this, GuideWindow::FestivalMenu);
    return true;
}

Label* JieRiHuoDongMenu::write(int tag, const std::string& words, float outline)
{
    auto* label = dynamic_cast<Label*>(getChildByTag(tag));
    if (!label) return nullptr;
    label->setText(words);
    label->setOutline(outline);
    return label;
}

// A null activity hides the slot's button, ornament and name, which the layout would otherwise
// leave showing.
void JieRiHuoDongMenu::fillSlot(int slot, const JieRiHuoDongChildData* activity)
{
    UIMenuItem* item = Placed(UIGLayer::getItem(this, FirstSlot + slot)).visible(activity);
    Placed(UIGLayer::getItem(this, FirstOrnament + slot)).visible(activity);
    Placed(write(FirstSlotName + slot, activity ? activity->menuName : "")).visible(activity);
    if (!item || !activity) return;

    // If the picture can't be made, the button keeps the one from the layout.
    if (Sprite* picture = Sprite::create(activity->iconName)) item->setPicture(MenuItem::Normal, picture);
    // The id is copied, so the click does not depend on the festival record still existing.
    item->setClick({this, [this, id = activity->systemChildActivityId] { openActivity(id); }});
}

void JieRiHuoDongMenu::openActivity(int id)
{
    // Clicks are dropped while the menu takes no touches, as in close(). An id of an unlisted kind
    // opens nothing.
    if (!isTouchEnable()) return;
    switch (id / 1000)
    {
    case Devil:
        return UIMediator::getInstance()->onDevilMenu(nullptr);
    case Eggs:
        return ShowCSmashingEggsAuto(id);
    case PointsShop:
        openInScene(PointsExchange::create(id), PointsExchange::Tag);
        break;
    case Dumplings:
        return ShowDumpling(id);
    }
}

void JieRiHuoDongMenu::close()
{
    if (isTouchEnable()) removeFromParent();
}

void JieRiHuoDongMenu::onHolidayWindow(int closed)
{
    // A nonzero value means that a window closed. The count stops at 0, so a closing without a
    // matching opening can't make it negative.
    m_openWindows = std::max(m_openWindows + (closed ? -1 : 1), 0);
}

void JieRiHuoDongMenu::onPoints(const CReadNetData& packet)
{
    if (int points; packet.read(points)) write(Points, std::to_string(points));
}
