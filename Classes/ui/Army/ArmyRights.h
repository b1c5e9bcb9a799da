#pragma once

#include <string>

struct ArmyData;

namespace ArmyPost
{
enum : int
{
    Member,
    General,
    Vice,
    Leader,
};
}

enum class ArmyRight
{
    Recruit,
    Expel,
    Appoint,
    Mute,
    Edit,   // the notice and the description
    Activities,
    Upgrade,
    Dissolve,
};

std::string getPostName(int post);   // empty for an unknown one
const std::string& getRightName(ArmyRight right);

// What the leader has given to a post below his own. A right that the post can't have is never granted.
bool isGranted(const ArmyData& army, int post, ArmyRight right);
void toggleRight(ArmyData& army, int post, ArmyRight right);

// What the windows offer the player: the leader everything, and a plain member nothing.
bool hasRight(const ArmyData& army, ArmyRight right);
bool hasRightOver(const ArmyData& army, ArmyRight right, int otherPost);   // only over lower posts
