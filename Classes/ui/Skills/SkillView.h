#pragma once

#include "ui/widgets/frames/ScreenFrame.h"

class ScrollView;
class SkillDescription;
class SkillPanel;

// What the skill window shows: the active or the passive skills in a row, and below them the chosen one.
class SkillView : public ScreenFrame
{
public:
    static SkillView* create(SkillPanel* panel, int occupation);   // which must be its parent
    bool init(SkillPanel* panel, int occupation);

    void close() override;

private:
    void addAmounts();

    void onTab(int tab);
    void updateSkillProtos();
    void showActivePage();
    void showPassivePage();
    UIGButton* addSkillBox(Node* parent, int index, Point place);
    int getSkillId(int index) const;
    int getLevel(int index) const;

    void onBoxButton(UIGButton* box);
    void select(const Node* box);
    void onOkButton(int skillId, int level);
    void setButtonCallBack();

    SkillPanel* m_panel = nullptr;
    int m_nOccupation = 0;
    bool m_showsPassive = false;
    Rect m_frame, m_innerFrame;
    Size m_boxSize;   // of a skill
    Node *m_page = nullptr, *m_pSelectMark = nullptr;
    SkillDescription* m_description = nullptr;
    WeakPtr<ScrollView> m_pPassiveScroll;

    // An upgrade rebuilds the page, which then returns to these.
    int m_nReselectSkillId = 0;
    float m_nScrollOffsetX = 0;
};
