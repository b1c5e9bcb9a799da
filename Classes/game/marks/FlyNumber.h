#pragma once

#include "engine/scene/Node.h"

// A hit over an actor: a number that jumps aside and fades, or the word for a miss. It removes itself.
class FlyNumber : public Node
{
public:
    enum EColor : int
    {
        RedDigits,
        GreenDigits,
        BlueDigits,
        GoldDigits,
    };
    enum ESize : int
    {
        Small,
        Big,
    };
    enum ETipType : int
    {
        Miss,
    };

    // The direction is an avatar's: the number flies the other way.
    static FlyNumber* create(int value, EColor color, ESize size, int direction);
    static FlyNumber* create(ETipType type);
    // The pictures, which stay while somebody holds them.
    static std::vector<RefPtr<Object>> preLoadResource();

private:
    void initFlyNumber(int value, EColor color, ESize size, int direction);
    void initTip();
    void runSmallAction(Node* number, bool toLeft);
    void runBigAction(Node* number, bool toLeft);
    void fly(Node* picture, std::vector<Action*> steps);
    void flyDone() { removeFromParent(); }
};
