#pragma once

#include "game/actors/Actor.h"
#include "ui/Battle/JoyStick.h"
#include "ui/Battle/OperateButton.h"

class GoSign;
class Player;
struct SkillInfo;

// The local hero's input: stick, skill buttons and potions in a battle, a tap on the ground in a town, and
// the game pad in both.
class PlayerController : public UIMTObject,
                         public IJoyStickHandler,
                         public IOperateButtonHandler,
                         public IActorHandler,
                         public KeyDelegate
{
public:
    enum Direction : int   // bits, as the KeyDispatcher delivers them; two make a diagonal
    {
        Up = 0x0001,
        Down = 0x0010,
        Left = 0x0100,
        Right = 0x1000,
    };

    static PlayerController* create(Player* hero);   // for the scene, not the map; it observes the hero
    bool init(Player* hero);

    static int getDirectionOfStick(float angle);   // radians, positive below the centre

    void setEnableOperate(bool enable) { m_enableOperate = enable; }
    bool isJoyStickOperate() const { return m_stick && m_stick->isOperate(); }
    int getJoyStickDir() const { return m_direction; }
    bool mayKeyPress(Node* button) const;   // a key that stands for it: only where a finger could
    OperateButton* getOperateButtonBySkillId(int skillId) const;   // null when it has no button

    void onEnter() override;
    void onExit() override;
    void update(float seconds) override;

    bool isTouchValidZoom(Touch*) override { return true; }
    bool onTouchBegan(Touch* touch) override;
    void onJoyStickOperate(JoyStick* stick) override;
    void onJoyStickCanel(JoyStick* stick) override;
    bool onOperateButtonClick(OperateButton* button) override;
    void onOperateButtonDown(OperateButton* button) override;
    void onPSPOprateButtonDir(int bits, int pressed) override;
    int onPSPOprateButtonClick(int index) override;
    void onActorChangeMP(Actor*) override { greyWhatCostsTooMuch(); }

private:
    void addStick();
    void initSkillView();
    void addSkillButton(int position, const SkillInfo& skill);

    bool mayAct() const;
    bool maySteer() const;
    void steer(int direction, bool byKeys);
    void obeyHeldKeys(float seconds);
    void _onVectorChange(bool byKeys);
    void _onJoyStickMove(bool turns = false);
    void endStickLesson();

    bool cast(int skillId);
    void greyWhatCostsTooMuch();
    void onSkillCD(int skillId, double extraMilliseconds);
    void onSkillConfigure();

    WeakPtr<Player> m_hero;
    bool m_enableOperate = true;
    bool m_teaches = false;   // the first battle, in which the tutorial points at the controls

    JoyStick* m_stick = nullptr;   // not in a town
    WeakPtr<GoSign> m_goHint;
    bool m_awaitsFirstStep = false;
    int m_direction = 0;
    Point m_vector;   // of the last direction
    Point m_segmentStart;
    float m_attackHeldSeconds = 0;

    Node* m_skillLayer = nullptr;
    std::vector<OperateButton*> m_buttons;   // in the order of the game pad's keys
};
