#pragma once

#include "engine/input/Keyboard.h"
#include "engine/text/Label.h"

class TextField;

// Hears what the keyboard does to a field. True takes the matter out of the field's hands.
class TextFieldDelegate
{
public:
    virtual bool textFieldAttaches(TextField* field) { return false; }   // true: it may not
    virtual bool textFieldDetaches(TextField* field) { return false; }   // true: it may not
    virtual bool textFieldInserts(TextField* field, const std::string& text) { return false; }
    virtual bool textFieldDeletes(TextField* field) { return false; }   // the last character
    virtual bool textFieldDraws(TextField* field) { return false; }

protected:
    ~TextFieldDelegate() = default;
};

// A label that the keyboard writes into. While it is empty it shows a placeholder and has its size.
class TextField : public Label, public KeyboardClient
{
public:
    static TextField*
    create(const std::string& placeholder, const std::string& font, int size, const LabelStyle& style = {});

    void setPlaceholder(const std::string& placeholder);
    void setText(const std::string& text) override;
    const std::string& getText() const { return m_entered; }   // without the placeholder
    void setColor(Color3 color) override;                      // of the text
    Color3 getColor() const override { return m_color; }
    void setDelegate(TextFieldDelegate* delegate) { m_delegate = delegate; }   // may be the field itself

    bool attachKeyboard() { return Keyboard::get().attach(this); }
    bool detachKeyboard() { return Keyboard::get().detach(this); }
    bool isEnterPressed() const { return m_withEnter; }   // the Enter key came with the present insertion

    bool mayAttach() override;
    bool mayDetach() override;
    std::string getEditedText() const override { return m_entered; }
    void deleteBackward() override;
    void insertText(const std::string& text, bool withEnter) override;
    Rect getWritingPlace() const override;

    void onExit() override;
    void draw() override;

protected:
    virtual std::string getShownText() const { return m_entered; }   // what stands for the entered one

private:
    template <class... Arguments, class... Given>
    bool ask(bool (TextFieldDelegate::*question)(TextField*, Arguments...), Given&&... given);
    void show();

    std::string m_entered, m_placeholder;
    Color3 m_color;
    WeakPtr<TextFieldDelegate> m_delegate;
    bool m_withEnter = false;
};
