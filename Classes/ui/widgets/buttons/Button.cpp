/*
 * A button built from up to three looks, of which one is visible at a time. Touches set the
 * pressed state, showState turns the flags into what is seen, and a release inside the button runs
 * the handlers. The button follows one finger from touchBegan until letGo. The functions at the
 * end build buttons from picture files.
 */
#include "ui/widgets/buttons/Button.h"

#include "common/nodes/NodeEffects.h"
#include "game/world/Music.h"
#include "ui/widgets/Looks.h"
#include "ui/widgets/Pictures.h"
#include "ui/widgets/touch/UITouchable.h"

Button* Button::create(Node* normal, Node* selected, Node* disabled, Handler<Button*> click)
{
    return created(new Button, normal, selected, disabled, std::move(click));
}

bool Button::init(Node* normal, Node* selected, Node* disabled, Handler<Button*> click)
{
    m_normal = lookAtRest({normal, selected, disabled});
    // Missing looks fall back to the one at rest, so all three pointers are set from here on and
    // may name the same node.
    m_selected = selected ? selected : m_normal;
    m_disabled = disabled ? disabled : m_normal;
    m_click = std::move(click);
    setIgnoreAnchorForPosition(false);
    setContentSize(m_normal->getContentSize());
    // A node that serves for several looks gets its parent in the first round and is skipped
    // afterwards.
    for (Node* picture : {m_normal, m_selected, m_disabled})
        if (!picture->getParent()) put(this, picture).center();
    takeTouches(0, false);
    showState();
    return true;
}

void Button::showState()
{
    Node* shown = !m_enabled ? m_disabled : m_pressed ? m_selected : m_normal;
    // Compares nodes, not states, so a picture shared by two looks stays visible in both.
    for (Node* picture : {m_normal, m_selected, m_disabled}) picture->setVisible(picture == shown);
    if (m_caption) m_caption->setColor(m_enabled ? m_enabledColor : m_disabledColor);
}

void Button::setPressed(bool pressed)
{
    m_pressed = pressed;
    showState();
}

void Button::setEnabled(bool enabled)
{
    // Without a change nothing is redrawn, and a press under way goes on.
    if (m_enabled == enabled) return;
    m_enabled = enabled;
    if (m_caption) enabled ? clearShader(m_caption) : setShader_Gray(m_caption);
    setTouchEnabled(enabled);
    setPressed(false);
}

void Button::setDescript(const std::string& text, Point offset, int fontSize)
{
    // Later calls ignore the offset and the font size.
    if (m_caption) return m_caption->setText(text);
    m_caption = caption(this, text, fontSize).center(offset.x, offset.y);
    // setEnabled greys only a caption that exists, so one added to a disabled button is greyed
    // here.
    if (!m_enabled) setShader_Gray(m_caption);
    showState();
}

void Button::setFontSize(int size)
{
    if (m_caption) m_caption->setFontSize(size);
}

void Button::setButtonCOlor(Color3 enabled, Color3 disabled)
{
    m_enabledColor = enabled;
    m_disabledColor = disabled;
    showState();
}

void Button::setSwallowTouch(bool swallow)
{
    takeTouches(getTouchPriority(), swallow);
    // Registering anew must not bring a disabled button back to life, so its state is applied
    // again.
    setTouchEnabled(m_enabled);
}

bool Button::isPressedBy(const Touch* touch) const
{
    // The extra rectangle is in world coordinates, and a touch must lie in both areas.
    return isTapped(this, touch) && (!m_worldTouchRect || m_worldTouchRect->contains(touch->getLocation()));
}

void Button::letGo()
{
    m_touch = nullptr;
    setPressed(false);
}

void Button::onExit()
{
    // A button taken off the scene under a finger would otherwise come back looking pressed.
    letGo();
    Layer::onExit();
}

bool Button::touchBegan(Touch* touch)
{
    if (!isPressedBy(touch)) return false;
    // A second finger is accepted but not stored, so its moves and its release have no effect.
    if (m_touch) return true;
    m_touch = touch;
    setPressed(true);
    return true;
}

void Button::touchMoved(Touch* touch)
{
    // Sliding off shows the button released, and sliding back presses it again.
    if (m_touch == touch) setPressed(isPressedBy(touch));
}

void Button::touchCancelled(Touch* touch)
{
    if (m_touch == touch) letGo();
}

void Button::touchEnded(Touch* touch)
{
    if (m_touch != touch) return;
    // Lets go before the handlers run, so that they find the button at rest and ready for a new
    // touch.
    letGo();
    if (!isPressedBy(touch)) return;
    if (auto handler = m_clickHandler) handler();   // a copy: the call may replace it
    // Without this handler there is no click sound either, even if the other one ran.
    if (!m_click) return;
    playSound(Sound::Click);
    m_click(this);
}

namespace
{
Button* withCaption(Button* button, const std::optional<std::string>& text)
{
    if (text) button->setDescript(*text);
    return button;
}
}

Button* CreateNormalButton(std::optional<std::string> text, bool withDisabled)
{
    Button* button = Button::create(
        Sprite::create("ButtonNormal.png"), Sprite::create("ButtonSelect.png"),
        withDisabled ? Sprite::create("ButtonDisable.png") : nullptr);
    return withCaption(button, text);
}

Button* CreateNormalButton(Size size, std::optional<std::string> text, bool withDisabled)
{
    Button* button = Button::create(
        gen9Sprite("ButtonNormal.png", size), gen9Sprite("ButtonSelect.png", size),
        withDisabled ? gen9Sprite("ButtonDisable.png", size) : nullptr);
    return withCaption(button, text);
}

Button* CreateCloseButton()
{
    return Button::create(
        Sprite::create("CloseButtonNormal.png"), Sprite::create("CloseButtonDown.png"), nullptr);
}

Button*
CreatePictureButton(const std::string& normal, const std::string& selected, const std::string& disabled)
{
    if (normal.empty()) return nullptr;
    Button* button =
        Button::create(Sprite::create(normal), optionalSprite(selected), optionalSprite(disabled));
    button->setSwallowTouch(true);
    return button;
}
