// Reads the guides of a GuideBook.

#include "common/files/XmlFields.h"
#include "game/guide/CArrowTips.h"
#include "game/guide/GuideBook.h"
#include "game/guide/GuideResultManager.h"
#include "game/guide/GuideXml.h"

namespace
{
enum GuideResultType_Enum
{
    ArrowTip = 201,
    PlayedAnimation = 202,
    ArrowTipTerm = 204,
};

constexpr int NoGroup = -1;

// Only the first action of a row counts. The caller owns the reference to the new step; null means
// there is no action or its type is unknown.
GuideResultBase* newAction(const xmlNode* row, bool locks)
{
    const auto actions = childrenOf(row, "action");
    if (actions.empty()) return nullptr;

    int type = 0, value = 0, uiid = 0, dir = 0, animatype = 0;
    std::string text, term, area;
    readAttributes(actions.front(), FIELDS(type, value, uiid, dir, animatype, text, term, area));
    switch (type)
    {
    case ArrowTip:
        return new CArrowTips(locks, uiid, {value, dir, animatype, text, parseArea(area)});
    case ArrowTipTerm:
        return new CArrowTipsTerm(locks, uiid, term);
    case PlayedAnimation:
        return new CPlayAnimation(locks);
    default:
        return nullptr;
    }
}

bool LoadCondition(const xmlNode* element, ConditionBaseStructData& group)
{
    // A condition whose exclude stays at NoGroup is plain. The other numbers are not told apart:
    // conditions with exclude 1 and exclude 2 land in the same list of alternatives, of which one
    // has to hold.
    int type = 0, value = 0, uiid = 0, skillid = 0, exclude = NoGroup;
    readAttributes(element, FIELDS(type, value, uiid, skillid, exclude));
    const GuideCondition condition{ConditionType_Enum(type), value, uiid, skillid};
    // One unknown kind fails the row, and with it the whole table, which LoadXml then clears.
    if (!condition.isKnown()) return false;

    // Not for its answer: it makes the quest tracked, whose changes begin the steps that wait for them.
    if (condition.isAboutQuest()) tutorial().GetTaskState(value);
    (exclude == NoGroup ? group.plain : group.alternatives).push_back(condition);
    return true;
}

bool loadGroups(const xmlNode* row, const char* name, ConditionBaseStructData& group)
{
    for (const xmlNode* conditions : childrenOf(row, name))
    {
        // An empty group never holds, so this gives an element without conditions one that can. A
        // row that lacks the element altogether keeps an empty group, and that side of the step
        // never comes true.
        group.plain.push_back({ConditionType_Enum::WorldEnteredOrLeft});
        for (const xmlNode* condition : childrenOf(conditions, "condition"))
            if (!LoadCondition(condition, group)) return false;
    }
    return true;
}

bool LoadActionResult(const xmlNode* row, GuideBook& book)
{
    int id = 0, lock = 0;
    readAttributes(row, FIELDS(id, lock));
    GuideResultBase* result = newAction(row, lock != 0);
    if (!result) return false;

    book.AddGuideResult(id, result);
    // The book keeps the step alive from here on, so the conditions can still be filled in below.
    // If that fails, the step is already in the book and goes with LoadXml's clear.
    result->release();
    return loadGroups(row, "startconditions", result->startConditions) &&
           loadGroups(row, "finishconditions", result->finishConditions);
}
}

bool GuideBook::LoadXml()
{
    clear();
    const GuideXml file("config/playerguide.xml", "playerGuides", "GuideResultManager", "RoootIsEmpty");
    for (const xmlNode* row : childrenOf(file.root, "playerguide"))
        if (!LoadActionResult(row, *this))
        {
            clear();
            return false;
        }
    return file.root && file.root->children;
}
