#pragma once

#include "ui/Shell/menus/MenuTags.h"
#include "ui/widgets/buttons/UIRoundButton.h"

#include <map>

class CReadNetData;
class ITopMenuHandler;
class Label;
class Sprite;

// The round buttons of a town. The tracked quest's is at its origin, in the upper right corner; from there a
// row runs to the left and a column down, and another column stands at the screen's left edge. A button glows
// while there is something new behind it.
class TopMenuBar : public Node, public IRoundButtonHandler
{
public:
    static TopMenuBar* create();
    bool init() override;
    void onExit() override;

    void setHandler(ITopMenuHandler* handler);
    UIRoundButton* getButton(int tag) const;
    Node* getFirstRechargeEffect() const { return getGlow(TopTag::FirstRecharge); }   // may be null
    Node* getDailyFirstRechargeEffect() const { return getGlow(TopTag::DailyFirstRecharge); }

    // A feature opens. Its button is added unseen, and the others make room; the answer is its place in the
    // world, or (0, 0).
    Point ReadyToAddNewButton(int tag);
    void ShowNewButtonByTag(int tag);

    // Replaces the hub's bar by a new one, without the buttons of features that have closed.
    static void updateTopMenuBar();

    void onRoundButtonUp(UIRoundButton* button) override;

private:
    UIRoundButton* addRoundButton(int tag, const char* picture, int guideElement);
    UIRoundButton* addItemByTag(int tag);
    void showJieRiHuoDongIcon(bool shown);
    std::map<int, Point> getPlaces() const;
    Node* getGlow(int tag) const;
    void setGlow(int tag, bool shown);
    void refreshMark(int tag);

    void __updateTask();
    void __setActivityButtonEnable();
    void __setSpecialActivityEffectState(int news);
    void onGetJieRiHuoDongInfo(const CReadNetData& packet);

    UIRoundButton* m_pAutoTaskButton = nullptr;
    Label* m_pTaskLabel = nullptr;
    Sprite* m_pTaskIcon = nullptr;
    std::map<int, UIRoundButton*> m_buttons;   // of the row and the columns, by tag
    std::map<int, WeakPtr<Node>> m_glows;
    WeakPtr<ITopMenuHandler> m_pHandler;
};
