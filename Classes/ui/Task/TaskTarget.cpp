/*
 * Puts together one line about a quest goal from left to right: the dungeon, the verb, a link with
 * the name, and the count, each only where the goal calls for it. addLink makes this object the
 * handler of its link, and a touch on the link runs the follow handler stored by init.
 */
#include "ui/Task/TaskTarget.h"

#include "common/Texts.h"
#include "game/items/ItemInfo.h"
#include "game/quests/GoalTexts.h"
#include "game/quests/QuestGoals.h"
#include "game/tables/DungeonTables.h"
#include "ui/widgets/texts/Caption.h"

namespace
{
constexpr int FontSize = 18;
}

TaskTarget* TaskTarget::create(const PlayerTaskCounter& counter, Handler<> follow)
{
    return created(new TaskTarget, counter, std::move(follow));
}

bool TaskTarget::init(const PlayerTaskCounter& counter, Handler<> follow)
{
    if (!Line::init({}, 0, AtFoot)) return false;
    m_follow = std::move(follow);
    append(Placed(Node::create()).size(0, FontSize));   // a line is as high as its small words
    const QuestGoal& goal = QuestGoal::of(counter);
    // Such a goal is told in a single text that takes both numbers, so it gets neither link nor
    // count.
    if (goal.isToReach())
    {
        append(label(formatText(goal.verb, counter.targetId, counter.totoalNumber), FontSize, Parchment));
        return true;
    }

    if (goal.isInDungeon())
    {
        append(label(text(GoalText::In), FontSize, Parchment));
        if (const GameCopyData* dungeon = getGameCopy(counter.copyId))
            append(label(dungeon->name, FontSize, Yellow));
    }
    if (goal.verb) append(label(text(goal.verb) + (goal.verb == Text::Buy ? " " : ""), FontSize, Parchment));
    // A link to an item takes the colour of the item's quality; other links are yellow.
    if (goal.link)
        addLink(
            goal.link(counter),
            goal.linksToItem() ? getEItemQualityColor(getItemQualityById(counter.targetId)) : Yellow);
    // Progress reads like "(3/10)"; goals of the ClearedDungeon type go without it.
    if (goal.type != PlayerTaskCounter::ClearedDungeon)
        append(label(formatText("(%d/%d)", counter.counterNumber, counter.totoalNumber), FontSize, Yellow));
    return true;
}

void TaskTarget::addLink(const std::string& name, Color3 color)
{
    // An empty name makes no link, and the rest of the line is still built.
    extLabelTTF* link = name.empty() ? nullptr : extLabelTTF::create(name, "Arial", 20);
    if (!link) return;
    link->setColor(color);
    link->setHandler(this);
    link->setTouchEnabled(true);
    // The underline, one unit high, takes its width from the finished text.
    put(link, ColorLayer::create(Yellow, link->getContentSize().width, 1));
    append(link);
}
