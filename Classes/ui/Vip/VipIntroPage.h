#pragma once

#include "engine/scene/Node.h"

class TabRow;
class VIPModel;

// The page that tells what membership is good for, in general and level by level.
class VipIntroPage : public Node
{
public:
    static VipIntroPage* create(const VIPModel* model, Handler<> back);
    bool init(const VIPModel* model, Handler<> back);

    void showFirstTab();

private:
    void showTab(int tab);

    const VIPModel* m_model = nullptr;
    TabRow* m_tabs = nullptr;
    Node* m_content = nullptr;   // tagged with its tab
};
