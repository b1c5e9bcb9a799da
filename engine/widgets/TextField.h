#pragma once

#include "engine/input/Keyboard.h"
#include "engine/text/Label.h"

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

    void attachKeyboard() { Keyboard::get().attach(this); }
    void detachKeyboard() { Keyboard::get().detach(this); }

    std::string getEditedText() const override { return m_entered; }
    void insertText(const std::string& text, bool withEnter) override;
    Rect getWritingPlace() const override;

    void onExit() override;

protected:
    virtual std::string getShownText() const { return m_entered; }   // what stands for the entered one

private:
    void show();

    std::string m_entered, m_placeholder;
    Color3 m_color;
};
