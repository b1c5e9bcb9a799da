#pragma once

#include "ui/widgets/touch/UIMTObject.h"

class OperateButton;
class Player;

// The local hero's input: stick, skill buttons and potions in a battle, a tap on the ground in a town.
class PlayerController : public UIMTObject
{
public:
    enum Direction : int   // bits; two of them make a diagonal
    {
        Up = 0x0001,
        Down = 0x0010,
        Left = 0x0100,
        Right = 0x1000,
    };

    static PlayerController* create(Player* hero);   // for the scene, not the map; it observes the hero

    void setEnableOperate(bool enable) { m_enableOperate = enable; }
    bool isJoyStickOperate() const;   // a finger drags the stick
    int getJoyStickDir() const { return m_direction; }
    OperateButton* getOperateButtonBySkillId(int skillId) const;   // null when it has no button

private:
    bool m_enableOperate = true;
    int m_direction = 0;
};
