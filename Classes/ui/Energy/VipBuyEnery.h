#pragma once

#include "engine/scene/Node.h"

// One purchase of energy, from the question to the server's answer. It shows only message boxes.
class VipBuyEnery : public Node
{
public:
    static VipBuyEnery* create();   // asks at once
    bool init() override;

private:
    void confirmCallBack();
    void getVIPBuyEneryResponse(int result);
    void offerVip();
    void openVipCallBack();
    void closeMyself() { removeFromParent(); }
};

void showEnergyPurchase();   // unless one is under way
