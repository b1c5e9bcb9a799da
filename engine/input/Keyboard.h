#pragma once

#include "engine/base/Geometry.h"
#include "engine/base/Object.h"

#include <string>

// Who can be written into.
class KeyboardClient
{
public:
    virtual std::string getEditedText() const = 0;
    virtual void insertText(const std::string& text, bool withEnter) = 0;   // all of the new text
    virtual Rect getWritingPlace() const = 0;         // in the world; an input method opens its list there
    virtual bool hasLines() const { return false; }   // which the Enter of a real keyboard begins

    // A keyboard on the screen moves from one place to another, in design points.
    virtual void keyboardWillShow(const Rect& from, const Rect& to) {}
    virtual void keyboardWillHide(const Rect& from, const Rect& to) {}

protected:
    ~KeyboardClient() = default;
};

// Stands between the platform's text input and the one client that is written into.
class Keyboard
{
public:
    static Keyboard& get();

    void attach(KeyboardClient* client);   // in the place of the one before
    void detach(KeyboardClient* client);
    KeyboardClient* getClient() const { return m_client.get(); }
    int getCalls() const { return m_calls; }   // of `attach`; a further one reopens a closed keyboard

    // From the platform.
    void type(const std::string& text);
    void backspace();
    void enter();        // ends the writing, as on a phone
    void pressEnter();   // of a real keyboard
    void pressArrow();   // or Home or End; the writing goes on at the end of the text all the same
    void willShow(const Rect& from, const Rect& to);
    void willHide(const Rect& from, const Rect& to);

    // What the next typed text replaces.
    enum class Choice
    {
        Nothing,
        ForTyping,   // all, but `backspace` takes only one letter, as the cursor says
        All
    };
    void choose(Choice choice) { m_choice = choice; }

private:
    void insert(const std::string& text);
    void replace(const std::string& text, bool withEnter = false);

    WeakPtr<KeyboardClient> m_client;
    int m_calls = 0;
    Choice m_choice = Choice::Nothing;
    WeakPtr<KeyboardClient> m_shownFor;   // who has to hear that it hides
    Rect m_place;                         // while it is shown
};
