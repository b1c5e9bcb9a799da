/*
 * Tells whether conditions hold at the moment of the call. IsSatisfied answers for one condition
 * by asking the guide manager, the running map or the player's data. IsAllConditionSatisfied joins
 * the answers of a whole set, in which plain conditions must all hold and alternatives need only
 * one.
 */
#include "game/guide/GuideCondition.h"

#include "game/actors/Avatar.h"
#include "game/actors/Player.h"
#include "game/guide/Features.h"
#include "game/guide/GuideResultManager.h"
#include "game/guide/GuideTasks.h"
#include "game/records/PlayerData.h"
#include "game/scene/Map.h"
#include "game/world/OwnPlayer.h"

using enum ConditionType_Enum;

namespace
{
bool isInTown(int sceneId)
{
    const Map* map = Map::getRunningInstance();
    return map && map->GetSceneID() == sceneId && map->getMapType() == Map::Town;
}

bool wears(const PlayerBaseEquip& worn, int item)
{
    // The slots are listed by hand; one added to PlayerBaseEquip must be added here too, or an
    // item worn in it isn't found.
    const int slots[] = {worn.weapon,    worn.clothes, worn.hat,   worn.trousers, worn.belt,
                         worn.handguard, worn.shoes,   worn.waist, worn.necklace, worn.ring};
    return std::ranges::find(slots, item) != std::end(slots);
}

bool heroWalks(int leftwards)
{
    Player* hero = Player::getLocalPlayer();
    const Avatar* figure = hero ? hero->getAvatar() : nullptr;
    if (!figure || figure->getAnimType() != Avatar::Walk) return false;
    // Value 1 stands for left and 0 for right. A hero walking right matches 0 only; with any other
    // direction or value the answer is false.
    return figure->getDirection() == Avatar::Left ? leftwards == 1
                                                  : figure->getDirection() == Avatar::Right && leftwards == 0;
}

// A registered element, an item in the open bag, or a usable rune.
bool hasElement(int window, int element)
{
    const GuideResultManager& guide = tutorial();
    return guide.GetUIElement(window, element) || guide.GetBackPackItemRect(element) ||
           (window == GuideWindow::Runes && guide.GetUIElementRect(window, element));
}
}

bool GuideCondition::isKnown() const
{
    // Relies on the order of the enum: a kind added after Occupation stays unknown until this
    // range is widened.
    return type >= WorldEnteredOrLeft && type <= Occupation;
}

bool GuideCondition::isAboutQuest() const
{
    return type == TaskFinished || type == TaskNotHandedIn || type == TaskAvailable || type == TaskAccepted;
}

bool GuideCondition::IsSatisfied() const
{
    GuideResultManager& guide = tutorial();
    const bool present = isPlayerPresent();
    switch (type)
    {
    case WorldEnteredOrLeft:
        return present;
    case GuideFinished:
        return guide.GetResultIsFinish(value);
    case TaskAvailable:
        return guide.GetTaskState(value) == GuideTasks::Available;
    case TaskAccepted:
        return guide.GetTaskState(value) == GuideTasks::Accepted;
    case TaskNotHandedIn:
        return guide.GetTaskState(value) == GuideTasks::NotHandedIn;
    case TaskFinished:
        return guide.GetTaskState(value) == GuideTasks::Finished;
    case LevelChanged:
        // Tests a state, not the change: with value 10, level 9 fails and every level from 10 on
        // holds. present comes first so that player() isn't read without a player.
        return present && player().level >= value;
    case InScene:
        return present && isInTown(value);
    case SkillUsed:
        return guide.ListenUseSkill(value);
    case WindowsChanged:
        return guide.isOnTop(value);
    case ElementClicked:
        return guide.GetClickUIElement(uiid, value);
    case NpcDialogue:
        return guide.GetNpcDialogState(value);
    case SkillLevels:
        // An exact match, unlike level and energy: with value 3, a skill at level 4 fails.
        return guide.GetSkillLevel(skillid) == value;
    case EquipmentChanged:
        return present && wears(player().playerBaseEquip, value);
    case HeroWalks:
        return present && heroWalks(value);
    case ElementsChanged:
        return hasElement(uiid, value);
    case ElementAbsent:
        return !hasElement(uiid, value);
    case MenuFolded:
        return present && guide.GetSettingButtonState() == value;
    case FeatureOpen:
        return isFeatureOpen(value);
    case EnoughEnergy:
        return present && player().power >= value;
    case Occupation:
        return player().occupation == value;
    default:
        return false;   // the table may name kinds that nothing can tell
    }
}

bool ConditionBaseStructData::IsAllConditionSatisfied() const
{
    // all_of is true for an empty range, so without this line a set with no conditions would count
    // as satisfied.
    if (plain.empty() && alternatives.empty()) return false;
    // With plain A and B and alternatives C and D this is A and B and (C or D). Both searches stop
    // once the answer is known, so later conditions may not be asked.
    return std::ranges::all_of(plain, &GuideCondition::IsSatisfied) &&
           (alternatives.empty() || std::ranges::any_of(alternatives, &GuideCondition::IsSatisfied));
}

bool ConditionBaseStructData::has(ConditionType_Enum type) const
{
    // Looks only at the kind, whatever its value and whether it holds now.
    return std::ranges::count(plain, type, &GuideCondition::type) ||
           std::ranges::count(alternatives, type, &GuideCondition::type);
}
