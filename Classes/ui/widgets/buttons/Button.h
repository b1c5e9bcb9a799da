#pragma once

#include "engine/scene/Layer.h"
#include "ui/widgets/texts/Caption.h"

#include <optional>

// A push button with a caption:
//
//     put(this, CreateNormalButton(text(Text::Buy))).at(480, 60).click(this, &ShopPanel::onBuy);
class Button : public Layer
{
public:
    // One look stands in for those that are missing.
    static Button* create(Node* normal, Node* selected, Node* disabled, Handler<Button*> click = {});
    bool init(Node* normal, Node* selected, Node* disabled, Handler<Button*> click);

    template <class Owner, class Function>
    void setHandleTarget(Owner* target, Function function)
    {
        m_click = {target, function};
    }
    void setClick(Handler<Button*> click) { m_click = std::move(click); }   // the same; unused
    // Called before the handler of setHandleTarget.
    void setClickHandler(std::function<void()> call) { m_clickHandler = std::move(call); }   // unused

    void setEnabled(bool enabled);   // unused
    bool isEnabled() const { return m_enabled; }

    // The caption stands so far from the middle. Once it is there, only its text changes.
    void setDescript(const std::string& text, Point offset = {}, int fontSize = 25);
    void setFontSize(int size);                             // unused
    void setButtonCOlor(Color3 enabled, Color3 disabled);   // of the caption; unused

    void setSwallowTouch(bool swallow);   // at first it lets others have its touches, too
    void setWorldTouchRect(const Rect& rect) { m_worldTouchRect = rect; }   // beyond it no touch counts

    void onExit() override;
    bool touchBegan(Touch* touch) override;
    void touchMoved(Touch* touch) override;
    void touchEnded(Touch* touch) override;
    void touchCancelled(Touch* touch) override;

private:
    void letGo();
    bool isPressedBy(const Touch* touch) const;
    void setPressed(bool pressed);
    void showState();

    Node *m_normal = nullptr, *m_selected = nullptr, *m_disabled = nullptr;
    Label* m_caption = nullptr;
    Color3 m_enabledColor = Pale, m_disabledColor = Bright;
    Handler<Button*> m_click;
    std::function<void()> m_clickHandler;
    bool m_enabled = true, m_pressed = false;
    std::optional<Rect> m_worldTouchRect;
    WeakPtr<Touch> m_touch;   // the finger on it; further ones change nothing
};

// The game's standard buttons: in their own size or in another one, and perhaps with a disabled look.
Button* CreateNormalButton(std::optional<std::string> text = {}, bool withDisabled = false);   // unused
Button* CreateNormalButton(Size size, std::optional<std::string> text = {}, bool withDisabled = false);
Button* CreateCloseButton();   // unused
// Unused.
// Keeps its touches to itself; null without a name.
Button* CreatePictureButton(
    const std::string& normal, const std::string& selected = "", const std::string& disabled = "");
