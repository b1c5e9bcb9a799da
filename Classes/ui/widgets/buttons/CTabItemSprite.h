#pragma once

#include "engine/widgets/MenuItem.h"

class CTabItemSprite;
using CTabItem = CTabItemSprite;

class TabItemNotify
{
public:
    virtual ~TabItemNotify() = default;
    virtual void onActiveNotify(CTabItem* tab) = 0;   // each time it is opened
};

// Unused.
// A tab of a CTabView, and the page that it opens, if any.
class CTabItemSprite : public MenuItem
{
public:
    static CTabItemSprite*
    create(Node* normal, Node* selected, Node* content = nullptr, Node* disabled = nullptr);
    Node* getTabContent() const { return m_content; }
    void setNotifier(TabItemNotify* notifier) { m_notifier = notifier; }

    void activate() override;   // shows its page in the view
    void inactivate() { showPage(false); }

    // A change hides its page, even the open one.
    void setEnabled(bool enabled);
    void setPicture(Look look, Node* picture);

private:
    void showPage(bool shown);

    RefPtr<Node> m_content;
    WeakPtr<TabItemNotify> m_notifier;
};
