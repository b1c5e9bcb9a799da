#pragma once

#include "engine/widgets/MenuItem.h"

// A tab of a CTabView, and the page that it opens, if any.
class CTabItemSprite : public MenuItem
{
public:
    static CTabItemSprite*
    create(Node* normal, Node* selected, Node* content = nullptr, Node* disabled = nullptr);
    Node* getTabContent() const { return m_content; }

private:
    RefPtr<Node> m_content;
};
