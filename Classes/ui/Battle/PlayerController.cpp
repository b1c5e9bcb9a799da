/*
 * Turns the stick, skill buttons, game pad and ground taps into moves and skills of the hero.
 * Finger and keys meet in `steer`, which stores the direction, looks up its vector and sends the
 * hero along a straight segment; `update` renews the segment on the way, and `onJoyStickCanel`
 * ends it. Skills go through `cast`, which checks the price, while `onSkillCD` takes the MP and
 * starts the cooldown once the notice comes. In a town `init` stops early, so there is no stick
 * and `m_buttons` stays empty. The hero is held weakly and may be gone, so entry points test it
 * before the helpers use it.
 */
#include "ui/Battle/PlayerController.h"

#include "common/Saturated.h"
#include "common/nodes/Screen.h"
#include "engine/input/HeldKeys.h"
#include "engine/scene/View.h"
#include "game/Story/StoryManager.h"
#include "game/actors/Cooldowns.h"
#include "game/actors/Player.h"
#include "game/guide/GuideResultManager.h"
#include "game/marks/GoSign.h"
#include "game/records/PlayerData.h"
#include "game/scene/BattleNotices.h"
#include "game/scene/Map.h"
#include "game/skills/SkillIds.h"
#include "game/tables/SkillTable.h"
#include "game/world/World.h"
#include "ui/Battle/AttributeAdditionUI.h"
#include "ui/Battle/BattleItem.h"
#include "ui/Battle/BattleTexts.h"
#include "ui/CommonProgressCue/LoadingProgress.h"
#include "ui/Shell/openers/Opener.h"
#include "ui/widgets/Looks.h"
#include "ui/widgets/touch/UITouchManager.h"

namespace
{
using enum PlayerController::Direction;

constexpr int ControlsLevel = 2;   // asked before the NPCs, and these before the ground
constexpr int StickTag = 127;

// The hero heads for a point so far ahead, and for a new one long before he is there.
constexpr float SegmentLength = 450, SegmentRenewal = 180;

// One of eight sectors of the stick, each 0.7854 rad or 45 degrees wide. The stick's angle grows
// downwards while the vector's y grows upwards, hence the negative limits for the upper
// directions.
struct Heading
{
    float fromStickAngle;
    int direction;
    Point vector;
};
// Keeps a diagonal about as long as a straight vector, so a segment covers the same 450 either
// way: 318 along each axis.
constexpr float Diagonal = 0.707f;
// Must stay in falling order, as `getDirectionOfStick` takes the first limit that the angle
// reaches: 0.8 passes over 2.7489, 1.9635 and 1.1781 and stops at 0.3927, right and down.
constexpr Heading Headings[]{
    {2.7489f, Left, {-1, 0}},  {1.9635f, Left | Down, {-Diagonal, -Diagonal}},
    {1.1781f, Down, {0, -1}},  {0.3927f, Right | Down, {Diagonal, -Diagonal}},
    {-0.3927f, Right, {1, 0}}, {-1.1781f, Right | Up, {Diagonal, Diagonal}},
    {-1.9635f, Up, {0, 1}},    {-2.7489f, Left | Up, {-Diagonal, Diagonal}},
};

// By position, from 1. The potions follow.
constexpr Point SkillPlaces[]{{865, 90}, {730, 70}, {740, 160}, {817, 215}, {910, 225}, {910, 320}};
// Positions 1 to 6 index `SkillPlaces` from 0; position 7 becomes item slot 0.
constexpr int BigPosition = 1, FirstItemPosition = 7;

// The buttons that the first battle points at, and the skills of the three classes that lie there.
struct Lesson
{
    int element;
    int position;
    std::array<int, 3> skills;
};
constexpr Lesson Lessons[]{
    {BattleElement::FirstSkill, 1, SkillId::BasicAttacks},
    {BattleElement::FirstSkill + 1, 2, {SkillId::ThunderRush, SkillId::FrostSeal, SkillId::MagicArrow}},
    {BattleElement::FirstSkill + 2, 6, {SkillId::Thunderclap, SkillId::MeteorShower, SkillId::ArrowRain}},
};

Point getStickHome()
{
    return {120 - getScreenOffsetX(), 120 + getScreenOffsetY()};
}

constexpr std::pair<int, int> DirectionKeys[]{
    {AndroidKey::Up, Up}, {AndroidKey::Down, Down}, {AndroidKey::Left, Left}, {AndroidKey::Right, Right}};

// As far as the ground is free. At a wall he stays: the middle of his cell may lie behind him.
Point findEnd(const Map& map, Point from, Point way)
{
    const Point end = map.findFarPoint(from, from + way), free = end - from;
    // A positive dot product means that the free stretch leads onwards. With a way of {450, 0} and
    // a cell middle 5 behind him it is -2250, and he stays.
    return free.x * way.x + free.y * way.y > 0 ? end : from;
}

// Not behind the loading screen, a dungeon's story and the banners, which come in this order. `isLoading` is
// true while no loading screen is up.
bool hasSceneBegun()
{
    return LoadingProgress::isLoading() && !isWindowOpen(StoryManager::TagInScene) &&
           !AttributeAdditionUI::holdsInput();
}

int getOpposite(int direction)
{
    switch (direction)
    {
    case Up:
        return Down;
    case Down:
        return Up;
    case Left:
        return Right;
    case Right:
        return Left;
    default:
        return 0;
    }
}

void showToTutorial(Node* node, int element)
{
    tutorial().AddUIElement(nullptr, node, ElementKind::MenuButton, GuideWindow::BattleControls, element);
}
}

PlayerController* PlayerController::create(Player* hero)
{
    return created(new PlayerController, hero);
}

bool PlayerController::init(Player* hero)
{
    m_hero = hero;
    hero->addActorHandler(this);
    const Map* map = Map::getRunningInstance();
    if (!map || !map->isBattleMode())
    {
        // Recorded cooldowns end with the return to a town, so that the next battle does not
        // resume them on its new buttons.
        Cooldowns::Skills.clear();
        return true;
    }

    // Set before `addStick` and `initSkillView`, which show their controls to the tutorial only
    // when it is true.
    m_teaches = map->getMapType() == Map::Tutorial;
    if (m_teaches) tutorial().AddUI(this, GuideWindow::BattleControls);
    addStick();
    initSkillView();
    listen(BattleNotice::SkillCooldown, &PlayerController::onSkillCD);
    listen(BattleNotice::SkillCooldownOver, &PlayerController::greyWhatCostsTooMuch);
    listen(UiNotice::SkillSlots, &PlayerController::onSkillConfigure);
    return true;
}

void PlayerController::addStick()
{
    Sprite* knob = orRoom(Sprite::create("joystickCenter.png"));
    m_stick = put(this, JoyStick::create(knob, Sprite::create("joystickBG.png"), 50, 60))
                  .anchor(0, 0)
                  .at(getStickHome())
                  .tag(StickTag);
    m_stick->setLevelTouchPriority(ControlsLevel);
    m_stick->setHandler(this);
    if (!m_teaches) return;

    showToTutorial(knob, BattleElement::JoyStick);
    m_awaitsFirstStep = true;
    GoSign* hint = put(this, GoSign::create()).anchor(0.5f, 0);
    hint->setPosition(
        getStickHome() + Point{0, m_stick->getContentSize().height + hint->getContentSize().height});
    m_goHint = hint;
}

void PlayerController::initSkillView()
{
    m_skillLayer = put(this, Node::create());
    if (View::IsOpenViewExternMode()) m_skillLayer->setPosition(View::GetXoffset(), -View::GetYoffset());
    BattleItem* items = put(m_skillLayer, BattleItem::create()).at(800, 430);

    std::vector<PlayerSetting> settings;
    World::getInstance()->getPlayerSetting(settings);
    for (const PlayerSetting& setting : settings)
    {
        if (setting.position >= FirstItemPosition)
        {
            const int count = World::getInstance()->getBackpackItemNum(setting.settingId);
            if (count > 0) items->addItem(setting.position - FirstItemPosition, setting.settingId, count);
        }
        else if (const SkillInfo* skill = m_hero->getSkillInfo(setting.settingId);
                 skill && setting.position >= BigPosition)
            addSkillButton(setting.position, *skill);
    }
    greyWhatCostsTooMuch();
}

void PlayerController::addSkillButton(int position, const SkillInfo& skill)
{
    const bool big = position == BigPosition;
    const int icon = getSkillProp(skill.id, 1).icon;
    Sprite* frame = big ? orRoom(Sprite::create("op_button_big.png"), {124, 124})
                        : orRoom(Sprite::create("op_button.png"), {88, 88});
    OperateButton* button = big ? OperateButton::create(frame, getSkillSpriteIconBig(icon), 75)
                                : OperateButton::create(frame, getSkillSpriteIcon(icon), 50);
    put(m_skillLayer, button).at(SkillPlaces[position - 1]).tag(skill.id);
    button->setLevelTouchPriority(ControlsLevel);
    button->setEventHandler(this);
    // The game pad addresses buttons by their index in this list, so its order is that of the
    // settings; one that yields no button moves the later ones up.
    m_buttons.push_back(button);

    for (const Lesson& lesson : Lessons)
        if (m_teaches && lesson.position == position) showToTutorial(frame, lesson.element);
    // New buttons know nothing of a running cooldown, so the rest of it is resumed: 4 s into one
    // of 10 s leaves `startCD(6)`.
    const int64_t elapsed = Cooldowns::Skills.getSecondsSince(skill.id);
    if (elapsed > 0 && elapsed < skill.cd) button->startCD(int(skill.cd - elapsed));
}

void PlayerController::onSkillConfigure()
{
    if (!m_hero) return;
    // The list holds bare pointers to children of the layer, so it is emptied before the layer
    // goes. `initSkillView` then builds both anew, potions included.
    m_buttons.clear();
    m_skillLayer->removeFromParent();
    initSkillView();
}

void PlayerController::onEnter()
{
    UIMTObject::onEnter();
    scheduleUpdate();
    KeyDispatcher::get().add(this);
    Map* map = Map::getRunningInstance();
    if (map && m_hero) map->adjustViewTo(m_hero->getPosition());
}

void PlayerController::onExit()
{
    KeyDispatcher::get().remove(this);
    unscheduleUpdate();
    UIMTObject::onExit();
}

bool PlayerController::mayAct() const
{
    return m_enableOperate && m_hero && !m_hero->isDeath();
}

// Walking

bool PlayerController::onTouchBegan(Touch* touch)
{
    if (!m_enableOperate) return false;
    Map* map = Map::getRunningInstance();
    // In a battle the touch is taken but moves no one; walking there belongs to the stick and the
    // keys.
    if (!map || map->isBattleMode() || !m_hero) return true;
    if (m_hero->getState() != StateId::Idle && m_hero->getState() != StateId::Walk) return true;
    std::list<Point> path;
    if (map->findPath(m_hero->getPosition(), map->toNodeSpace(touch), path)) m_hero->move(path);
    return true;
}

int PlayerController::getDirectionOfStick(float angle)
{
    for (const Heading& heading : Headings)
        if (angle >= heading.fromStickAngle) return heading.direction;
    return Left;
}

bool PlayerController::maySteer() const
{
    if (!mayAct()) return false;
    const int state = m_hero->getState();
    // In other states a new direction is not taken up. The stick and the held keys ask again frame
    // by frame, so it takes effect once he is free.
    return state == StateId::Idle || state == StateId::Walk || state == StateId::Attack;
}

void PlayerController::onJoyStickOperate(JoyStick* stick)
{
    if (maySteer()) steer(getDirectionOfStick(stick->getAngle()), false);
}

void PlayerController::onPSPOprateButtonDir(int bits, int pressed)
{
    if (pressed && !hasSceneBegun()) return;   // `obeyHeldKeys` takes it up once it has
    // A press replaces the opposite direction: Right during Left | Up gives Right | Up. On a
    // release `bits` is the mask of what stays, so Left | Up with Up leaves Up.
    if (!Player::fightsAlone() && maySteer())
        return steer(pressed ? (m_direction & ~getOpposite(bits)) | bits : m_direction & bits, true);

    // A release always counts, or the key would seem held until it is pressed again.
    if (pressed) return;
    m_direction &= bits;
    if (m_direction == 0 && m_stick) m_stick->reset();
}

void PlayerController::steer(int direction, bool byKeys)
{
    const bool turns = direction != m_direction;
    // An unchanged direction needs no new move while he walks. If something else has stopped him,
    // such as an attack, the move is sent again.
    if (!turns && m_hero->getState() == StateId::Walk) return;
    if (direction == 0)
    {
        if (m_stick) m_stick->reset();
        // `m_direction` still has its old value here, because `onJoyStickCanel` needs it to tell
        // whether he was being steered.
        return onJoyStickCanel(m_stick);
    }
    m_direction = direction;
    _onVectorChange(byKeys);
    _onJoyStickMove(turns);
}

void PlayerController::_onVectorChange(bool byKeys)
{
    const Heading* heading = std::ranges::find(Headings, m_direction, &Heading::direction);
    // Held opposites such as Left | Right match no entry, and the last vector stays in force.
    if (heading == std::end(Headings)) return;
    m_vector = heading->vector;
    if (byKeys && m_stick) m_stick->setAngle(std::atan2(m_vector.y, m_vector.x));
}

void PlayerController::_onJoyStickMove(bool turns)
{
    const Map* map = Map::getRunningInstance();
    if (m_direction == 0 || !map) return;
    // `update` measures from here: after 180 of the 450 he gets a fresh segment, with 270 still
    // ahead, so he does not halt in between.
    m_segmentStart = m_hero->getPosition();
    const Point target = findEnd(*map, m_segmentStart, m_vector * SegmentLength);
    if (target == m_segmentStart)
    {
        if (!turns) return;   // at a wall, as the server knows already
        // He cannot walk on, so the avatar is turned towards the wall by hand. Straight up and
        // down have no side to face.
        if (m_vector.x != 0 && m_hero->isReadyToWalk())
            m_hero->getAvatar()->playAnimate(m_vector.x < 0 ? Avatar::Left : Avatar::Right);
    }
    m_hero->move(std::list{target});
    if (std::exchange(m_awaitsFirstStep, false)) endStickLesson();
}

void PlayerController::endStickLesson()
{
    tutorial().SetClickUIElement(GuideWindow::BattleControls, BattleElement::JoyStick);
    tutorial().RemoveUIElement(GuideWindow::BattleControls, BattleElement::JoyStick);
    if (m_goHint) m_goHint->leaveWith(text(BattleText::WalkOn));
}

// The stick is asked in every frame, and a held button strikes again and again: so do the keys.
void PlayerController::obeyHeldKeys(float seconds)
{
    if (Player::fightsAlone() || !hasSceneBegun()) return;
    const HeldKeys& keys = HeldKeys::get();
    int direction = 0;
    for (auto [key, bit] : DirectionKeys)
        if (keys.contains(key)) direction |= bit;
    if (direction != 0 && !isJoyStickOperate() && maySteer()) steer(direction, true);

    const bool strikes =
        keys.contains(AndroidKey::A) && !keys.contains(AndroidKey::L1);   // together: a skill
    m_attackHeldSeconds = strikes ? m_attackHeldSeconds + seconds : 0;
    if (m_attackHeldSeconds <= OperateButton::RepeatSeconds || m_buttons.empty()) return;
    m_attackHeldSeconds = 0;
    // Repeats just when the first button is a basic attack, as `onOperateButtonDown` does for a
    // finger.
    if (std::ranges::count(SkillId::BasicAttacks, m_buttons.front()->getTag())) onPSPOprateButtonClick(0);
}

void PlayerController::update(float seconds)
{
    obeyHeldKeys(seconds);
    if (m_direction != 0 && m_hero && distance(m_hero->getPosition(), m_segmentStart) >= SegmentRenewal)
        _onJoyStickMove();
}

// A hero who was steered glides on for a step.
void PlayerController::onJoyStickCanel(JoyStick*)
{
    // Cleared before the move, so that `update` does not start another segment; `m_vector`
    // survives for the glide.
    const bool wasSteered = std::exchange(m_direction, 0) != 0;
    if (m_stick) m_stick->setPosition(getStickHome());
    const Map* map = Map::getRunningInstance();
    if (!wasSteered || !m_enableOperate || !m_hero || !map ||
        !(m_hero->isReadyToWalk() || m_hero->isOnAttack()))
        return;
    const Point from = m_hero->getPosition();
    // Shorter up and down than sideways: 50 to the right, 25 upwards, about 39.5 on a diagonal.
    const float glide = std::hypot(50 * m_vector.x, 25 * m_vector.y);
    m_hero->move(std::list{findEnd(*map, from, m_vector * glide)});
}

// Skills

OperateButton* PlayerController::getOperateButtonBySkillId(int skillId) const
{
    const auto button = std::ranges::find(m_buttons, skillId, &Node::getTag);
    return button == m_buttons.end() ? nullptr : *button;
}

bool PlayerController::cast(int skillId)
{
    const SkillInfo* skill = mayAct() ? m_hero->getSkillInfo(skillId) : nullptr;
    if (!skill || m_hero->getMP() < skill->mpConsume) return false;
    m_hero->skill(skillId);
    return true;
}

bool PlayerController::onOperateButtonClick(OperateButton* button)
{
    return cast(button->getTag());
}

void PlayerController::onOperateButtonDown(OperateButton* button)
{
    if (std::ranges::count(SkillId::BasicAttacks, button->getTag())) cast(button->getTag());
}

bool PlayerController::mayKeyPress(Node* button) const
{
    return mayAct() && hasSceneBegun() && !UITouchManager::isCovered(button);
}

int PlayerController::onPSPOprateButtonClick(int index)
{
    if (Player::fightsAlone() || index < 0 || index >= std::ssize(m_buttons)) return 0;
    OperateButton* button = m_buttons[index];
    return button->isEnableTouch() && button->isVisible() && !button->isGray() && mayKeyPress(button) &&
           cast(button->getTag());
}

void PlayerController::onSkillCD(int skillId, double extraMilliseconds)
{
    const RefPtr<OperateButton> button = getOperateButtonBySkillId(skillId);
    if (const SkillInfo* skill = button && m_hero ? m_hero->getSkillInfo(skillId) : nullptr)
    {
        tutorial().TransferSkillID(skillId);
        // Subtracted in 64 bits, so nothing wraps before `saturated` narrows the result.
        m_hero->setMP(saturated(int64_t(m_hero->getMP()) - skill->mpConsume));
        // Clamped before the conversion, which is undefined for a double beyond the range of int.
        // A cooldown of 8 s with 1500 ms extra gives 9.5 and starts 9; a negative sum becomes 0.
        button->startCD(int(std::clamp<double>(skill->cd + extraMilliseconds / 1000, 0, INT_MAX)));
        Cooldowns::Skills.begin(skillId, extraMilliseconds);
    }
    // Must follow `startCD`, which takes the grey away for a time under one second, even from a
    // skill he can no longer pay for.
    greyWhatCostsTooMuch();
    for (const Lesson& lesson : Lessons)
        if (m_teaches && std::ranges::count(lesson.skills, skillId))
            tutorial().SetClickUIElement(GuideWindow::BattleControls, lesson.element);
}

void PlayerController::greyWhatCostsTooMuch()
{
    if (!m_hero) return;
    for (OperateButton* button : m_buttons)
    {
        const SkillInfo* skill = m_hero->getSkillInfo(button->getTag());
        // A skill unknown to the hero is not greyed, and MP equal to the price is enough.
        // `setGlay` returns at once when nothing changes, so frequent calls cost little.
        button->setGlay(skill && m_hero->getMP() < skill->mpConsume);
    }
}
