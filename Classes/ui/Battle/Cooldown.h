#pragma once

#include "engine/scene/Node.h"

class NumberLabel;

// The seconds until a skill or a potion can be used again, centred on its place. Meanwhile it darkens the
// pictures that it was given.
class Cooldown : public Node
{
public:
    static Cooldown* create(Color3 tint, std::vector<Node*> pictures, Handler<> onOver);
    bool init(Color3 tint, std::vector<Node*> pictures, Handler<> onOver);

    void start(int seconds);   // anew, when it runs
    bool isCooling() const { return m_secondsLeft > 0; }

private:
    void countDown();
    void show();

    Color3 m_tint;
    std::vector<WeakPtr<Node>> m_pictures;
    Handler<> m_onOver;
    NumberLabel* m_digits = nullptr;
    int m_secondsLeft = 0;
};
