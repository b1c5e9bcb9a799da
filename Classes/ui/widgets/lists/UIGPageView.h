#pragma once

#include "engine/scene/Sprite.h"
#include "ui/widgets/touch/UIObject.h"

// Pages side by side, one of them in sight, which a finger turns. A row of icons below them marks it.
class UIGPageView : public UIObject
{
public:
    static UIGPageView* create(Size pageSize);
    bool init(Size pageSize);

    void addPage(Node* page);
    Node* getPage(int index) const;   // null when there is none
    int getPageCount() const { return m_container->getChildrenCount(); }
    int getPageIndex() const { return m_index; }           // -1 without pages
    Node* getContainer() const { return m_container; }     // unused
    Node* getIcons() const { return m_icons; }             // to be moved once all pages are there
    void jumpToPage(int index);                            // at once; nothing when there is none
    void setIndexIcon(Sprite* selected, Sprite* normal);   // without both there is no row
    // A finger turns a page when it goes further than `distance`, however slowly. At first that takes 50
    // points within 0.4 s, or half a page, and pages come to rest in 0.1 s.
    void setTurning(float distance, float settleSeconds);

    void visit() override;
    bool isTouchValidZoom(Touch* touch) override { return isHit(this, touch); }
    bool onTouchBegan(Touch* touch) override;
    bool onTouchMoved(Touch* touch) override;
    bool onTouchEnded(Touch* touch) override;
    void onTouchLost() override { jumpToPage(m_index); }

private:
    void addIcon(int page);
    void selectPage(int index);
    void beSlow() { m_slow = true; }
    void settle();
    Point getPlace(int page) const;

    Node *m_icons = nullptr, *m_container = nullptr;
    RefPtr<Sprite> m_selectedIcon, m_normalIcon;
    int m_index = -1;
    float m_startX = 0, m_lastX = 0;
    float m_turnDistance = 0, m_settleSeconds = 0.1f;
    bool m_slow = false, m_sliding = false;
};
