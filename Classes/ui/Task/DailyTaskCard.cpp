/*
 * Draws one daily task as a clickable card. init stacks the button face first, then the picture
 * for a done or selected task, then the name and the mark of a task under way. The card keeps no
 * copy of the task, so a new status shows only once its owner builds a new card.
 */
#include "ui/Task/DailyTaskCard.h"

#include "game/quests/PlayerTask.h"
#include "ui/widgets/Pictures.h"
#include "ui/widgets/buttons/UIGButton.h"
#include "ui/widgets/texts/Caption.h"

namespace
{
Color3 colorOf(const PlayerTask& task)
{
    // Done is tested before the quality, so a finished golden task is faded too.
    if (task.status == TaskStatus::Done) return Faded;
    switch (DailyTaskCard::qualityOf(task))
    {
    case DailyTaskCard::Blue:
        return Blue;
    case DailyTaskCard::Purple:
        return Purple;
    case DailyTaskCard::Golden:
        return Gold;
    default:
        return Green;
    }
}
}

int DailyTaskCard::qualityOf(const PlayerTask& task)
{
    // Integer division: id 3307 gives 33, Purple, while 3107 gives 31 and ends up green.
    return task.baseTask.id / 100;
}

DailyTaskCard* DailyTaskCard::create(const PlayerTask& task, bool isSelected, Handler<> click)
{
    return created(new DailyTaskCard, task, isSelected, std::move(click));
}

bool DailyTaskCard::init(const PlayerTask& task, bool isSelected, Handler<> click)
{
    UIGButton* face =
        put(this, createButton("DailyTask/itemNormal.png", "DailyTask/itemSelect.png", {this, click}));
    setContentSize(face->getContentSize());
    const auto [width, height] = getContentSize();

    // Done wins over isSelected: a finished card never gets the selected picture.
    if (task.status == TaskStatus::Done)
    {
        face->setEnableTouch(false, true);
        putPicture(this, "DailyTask/itemDisable.png");
        put(this, Sprite::create("DailyTask/finish.png")).anchor(1, 1).at(width + 5, height - 5);
    }
    else if (isSelected)
        putPicture(this, "DailyTask/itemSelect.png");
    caption(this, task.baseTask.name, 25, colorOf(task))->setBox({119, 0});
    if (isUnderWay(task))
        put(this, Sprite::create("DailyTask/taskIcon.png")).anchor(0.5f, 1).at(width / 2, height + 10);
    return true;
}

bool isUnderWay(const PlayerTask& task)
{
    return task.status == TaskStatus::Running || task.status == TaskStatus::Ready;
}
