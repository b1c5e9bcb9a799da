#pragma once

#include "engine/scene/Node.h"

class Sprite;
struct VipPowerData;

// What all members enjoy.
class VIPIntroduction : public Node
{
public:
    static VIPIntroduction* create();
    bool init() override;
};

// The privileges in a table with a column for each level, in which the player's own stands out.
class VIPLvlIntroduction : public Node
{
public:
    static VIPLvlIntroduction* createWithVipLvl(int level);
    bool init(int level);

private:
    Node* createHeader() const;
    Node* createRow(const VipPowerData& power) const;
    void highlight(Node* bar, Sprite* light) const;

    int m_level = 0;
};
