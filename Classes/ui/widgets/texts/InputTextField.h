#pragma once

#include "engine/input/Touch.h"
#include "engine/widgets/TextField.h"
#include "ui/widgets/Layers.h"

#include <optional>

// A text that the player writes. A tap on it opens the keyboard, and one beside it closes it:
//
//     put(this, m_name = InputTextField::textFieldWithPlaceHolder(text(Text::Name), "Arial", 18)).at(30, 60);
//     m_name->setLimitNum(12);
class InputTextField : public TextField, public TouchDelegate
{
public:
    static constexpr int PlayerName = 16, ArmyName = 12;   // their limits

    // With a width the text may have several lines, which hang from the field's place; otherwise its lower
    // left corner stands there.
    static InputTextField* textFieldWithPlaceHolder(
        const std::string& placeholder, const std::string& font, int fontSize, float wrapWidth = 0);

    // Without the blanks around it: keyboards that complete words leave one behind them.
    std::string getTextContent() const;
    std::string getWriting() const;   // with the blanks before it: a letter may begin with an indent
    int getContentLength() const { return int(getTextContent().size()); }   // in bytes
    // 0 of an empty text, and -1 if anything but digits is in it: "1.000" isn't 1.
    int getNumber() const;
    void setText(const std::string& text) override;   // however long
    void insertString(const std::string& text);       // at the end; nothing when it is too long
    void clearContent() { setText(""); }

    void setLimitNum(int limit) { m_limit = limit; }   // 60 at first; Chinese characters count twice
    void setIsPassWord(bool password);                 // shows * for each character
    void setInputLimitSize(Size size);                 // of a wider text only the end is seen
    // For an amount: what is typed after the tap that opens the keyboard, or after quick taps, replaces it.
    // If quick taps open the keyboard, one Backspace empties it, too.
    void setReplacedByTyping() { m_replacedByTyping = true; }
    void setCursorVisible(bool visible) { m_cursorVisible = visible; }

    void setDefaultRect(const Rect& rect) { m_tapRect = rect; }   // where it is tapped, in its parent
    void setCannTouch(bool enabled) { m_touchable = enabled; }    // false: taps change nothing
    void setTouchPriority(int priority);
    void openIME() { attachKeyboard(); }
    void closeIME() { detachKeyboard(); }

    // What rises when a keyboard on the screen would cover the field, instead of its whole window.
    void setNotificationRiseUpNode(Node* node) { m_riseUpNode = node; }

    void insertText(const std::string& text, bool withEnter) override;
    bool hasLines() const override { return m_hasLines; }
    void keyboardWillShow(const Rect& from, const Rect& to) override;
    void keyboardWillHide(const Rect& from, const Rect& to) override;

    void onEnter() override;
    void onExit() override;
    void visit() override;
    bool touchBegan(Touch* touch) override;
    void touchEnded(Touch* touch) override;

protected:
    std::string getShownText() const override;

private:
    bool isInTextField(const Touch* touch) const;
    void riseAboveKeyboard();
    void sink();

    int m_limit = 60;
    int m_inserted = 0;   // what code has put in: by so much the text may exceed m_limit
    bool m_hasLines = false, m_password = false, m_cursorVisible = true, m_touchable = true;
    bool m_replacedByTyping = false;
    bool m_hasTyped = false;   // since a tap opened the keyboard
    float m_visibleWidth = 0;
    int m_touchPriority = TouchPriority::TextField;
    std::optional<Rect> m_tapRect;
    Point m_touchStart;
    Node* m_cursor = nullptr;
    WeakPtr<Node> m_riseUpNode, m_risen;
    float m_restingY = 0;      // of what has risen
    float m_keyboardTop = 0;   // 0: it is hidden
};
