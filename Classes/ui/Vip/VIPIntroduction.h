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
    void addBars();
    void highlight(int level);
    void addValues();

    std::vector<VipPowerData> m_powers;
    Node* m_table = nullptr;
    Rect m_header;
};
