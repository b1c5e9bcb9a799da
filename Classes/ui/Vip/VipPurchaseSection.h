#pragma once

#include "engine/scene/Node.h"

class VIPModel;
class VipViewDelegate;

// Unused.
// The three terms of membership, and under them a page that buys the chosen one for the player or a friend.
class VipPurchaseSection : public Node
{
public:
    static VipPurchaseSection* create(VIPModel* model, VipViewDelegate* delegate);
    bool init(VIPModel* model, VipViewDelegate* delegate);

private:
    void __createVIPPriceMenu();
    void selectTerm(int type);
    void showTab(int tab);
    void __onLvlUpMenu();

    VIPModel* m_model = nullptr;
    VipViewDelegate* m_delegate = nullptr;
    std::vector<Node*> m_selectFrames;   // by the terms' type
    Node* m_page = nullptr;              // tagged with its tab
};
