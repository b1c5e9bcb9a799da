#pragma once

#include "engine/scene/Layer.h"
#include "engine/text/Label.h"

class ScrollMenuItem;

class ScrollMenuItemNotify
{
public:
    virtual ~ScrollMenuItemNotify() = default;
    virtual void onSelectItem(ScrollMenuItem* item) = 0;
    virtual void onUnselectItem(ScrollMenuItem* item) = 0;
    virtual void notifyTouchItem(ScrollMenuItem* item) = 0;   // tapped, and about to be selected
};

// Unused.
// A tab of a ScrollMenu. Its handlers build and remove what the tab shows.
class ScrollMenuItem : public Layer
{
public:
    // Null without a normal picture, which also stands in for the others.
    static ScrollMenuItem* create(Node* normal, Node* selected = nullptr, Node* disabled = nullptr);
    bool init(Node* normal, Node* selected, Node* disabled);

    template <class Owner, class Select, class Unselect>
    void setHandleTarget(Owner* target, Select select, Unselect unselect)   // they get the item
    {
        m_select = {target, select};
        m_unselect = {target, unselect};
    }
    void setNotifier(ScrollMenuItemNotify* notifier) { m_pNotifier = notifier; }

    void setIsSelect(bool selected);
    void setEnable(bool enabled);
    void setDescript(const std::string& text, Point offset, int fontSize);

    bool touchBegan(Touch* touch) override;
    void touchMoved(Touch* touch) override;
    void touchEnded(Touch* touch) override;

private:
    void __refereshMenuItem();

    Node *m_pNormal = nullptr, *m_pSelectedImage = nullptr, *m_pDisabled = nullptr;
    Label* m_pCaption = nullptr;
    Handler<ScrollMenuItem*> m_select, m_unselect;
    WeakPtr<ScrollMenuItemNotify> m_pNotifier;
    bool m_bSelected = false, m_bEnabled = true, m_bTouchInside = false;
    Point m_touchStart;
};
