/*
 * Answers what a post may do by looking up one bit in the army's mask for that post. isGranted()
 * and toggleRight() work on the stored masks, while hasRight() adds the fixed rules for the leader
 * and the plain member on top.
 */
#include "ui/Army/ArmyRights.h"

#include "common/Texts.h"
#include "ui/Army/ArmyData.h"
#include "ui/Army/ArmyTexts.h"

namespace
{
// The same right has another bit in the mask of each post.
struct RightRow
{
    int name;
    int bits[ArmyPost::Leader];   // of member, general and vice leader
};
// The rows must keep the order of ArmyRight, which indexes them. A 0 marks a right that the post
// can't have: recruiting is bit 1 for a member or general but 32 for a vice leader.
constexpr RightRow Rights[] = {
    {ArmyText::RightRecruit, {1, 1, 32}}, {ArmyText::RightExpel, {0, 2, 1}},
    {ArmyText::RightAppoint, {0, 0, 2}},  {ArmyText::Mute, {0, 4, 4}},
    {ArmyText::RightEdit, {0, 8, 8}},     {ArmyText::Activities, {0, 0, 16}},
    {ArmyText::RightUpgrade, {}},         {ArmyText::Dissolve, {}},
};
// Indexed by post, so the order has to follow ArmyPost.
constexpr int ArmyData::*Masks[] = {&ArmyData::memberPower, &ArmyData::generalPower, &ArmyData::vicePower};

// Guards the array accesses below; the leader has no mask.
bool hasMask(int post)
{
    return post >= ArmyPost::Member && post < ArmyPost::Leader;
}
}

std::string getPostName(int post)
{
    constexpr int names[] = {ArmyText::Member, ArmyText::General, ArmyText::Vice, ArmyText::Leader};
    return post >= ArmyPost::Member && post <= ArmyPost::Leader ? text(names[post]) : "";
}

const std::string& getRightName(ArmyRight right)
{
    return text(Rights[int(right)].name);
}

bool isGranted(const ArmyData& army, int post, ArmyRight right)
{
    return hasMask(post) && (army.*Masks[post] & Rights[int(right)].bits[post]);
}

void toggleRight(ArmyData& army, int post, ArmyRight right)
{
    // XOR with a bit of 0 changes nothing, so a right closed to the post stays off.
    if (hasMask(post)) army.*Masks[post] ^= Rights[int(right)].bits[post];
}

bool hasRight(const ArmyData& army, ArmyRight right)
{
    const int post = army.playerBaseArmy.armyPosition;
    return post == ArmyPost::Leader || (post != ArmyPost::Member && isGranted(army, post, right));
}

bool hasRightOver(const ArmyData& army, ArmyRight right, int otherPost)
{
    return otherPost < army.playerBaseArmy.armyPosition && hasRight(army, right);
}
