#pragma once

#include "engine/scene/Node.h"

class VIPModel;
struct ConfigItem;

// The player's VIP card, and under it what a level brings and the gift that it may buy. Arrows lead through
// the levels.
class VipChargePage : public Node
{
public:
    static VipChargePage* create(const VIPModel* model);
    bool init(const VIPModel* model);

    void refresh();

private:
    void addCard();
    void addProgress(int required, Point place);
    void addPrivileges(const ConfigItem& level);
    void addGift(const ConfigItem& level);

    void turnBy(int step);
    void buyGift(int price);

    const VIPModel* m_model = nullptr;
    int m_showLevel = 1;
    Rect m_privileges;           // their frame
    Node* m_content = nullptr;   // all that changes
};
