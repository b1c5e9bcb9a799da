#pragma once

#include "engine/scene/Node.h"

class VIPModel;
class VipViewDelegate;

// Unused.
// Tells what the chosen term brings, and buys or renews it for the player.
class VIPMyselfRecharge : public Node
{
public:
    static VIPMyselfRecharge* createWithModel(const VIPModel* model, VipViewDelegate* delegate);
    bool init(const VIPModel* model, VipViewDelegate* delegate);

    void resetScrollView(int type);   // nothing for a term that there isn't

private:
    void __onRechargeMenu();
    void onVipOpenErr();

    const VIPModel* m_model = nullptr;
    VipViewDelegate* m_delegate = nullptr;
    Node* m_description = nullptr;
};
