#pragma once

#include "engine/scene/Layer.h"
#include "ui/Shell/menus/MenuTags.h"

#include <map>

class IBottomMenuHandler;
class Sprite;

// The menu in the lower right corner: a main button, at its origin, that fans the buttons of the open
// features out into three rows and a column, and folds them back.
class BottomMenu : public Layer
{
public:
    enum State : int   // the guides' table knows these numbers
    {
        Folding,
        Folded,
        Unfolding,
        Unfolded,
    };

    static BottomMenu* create();
    bool init() override;
    void onExit() override;

    void setHandler(IBottomMenuHandler* handler);
    State getMenuState() const { return m_state; }
    void ChangeSettingButtonState();   // presses the main button, unless the menu is moving
    Sprite* getButton(int tag) const;

    // A feature opens. Its button is added unseen while the menu is unfolded, and the others make room; the
    // answer is its place in the world, or (0, 0).
    Point ReadyToAddNewButton(int tag);
    void ShowNewButtonByTag(int tag);

    void showMailReminder();
    void closeMailReminder();
    void openMail();

    bool touchBegan(Touch* touch) override;
    void touchEnded(Touch* touch) override;
    void touchCancelled(Touch* touch) override;

private:
    void addButtonByTag(int tag);
    void addToGuide(int tag) const;
    void joinGuide();
    std::map<int, Point> getUnfoldedPlaces() const;
    void setAllButtonVisible(bool visible);
    void press(Sprite* button);
    void unfold();
    void fold();
    void startMoving(State state, float angle);
    void onPopOrPushMenu();
    void _UiSetMenuEffect(int on, int tag);
    void updateGlow(int tag);

    Sprite* m_main = nullptr;
    Sprite* m_pressed = nullptr;
    std::map<int, Sprite*> m_buttons;   // by tag, without the main one
    std::map<int, WeakPtr<Node>> m_glows;
    State m_state = Folded;
    WeakPtr<IBottomMenuHandler> m_handler;
};
