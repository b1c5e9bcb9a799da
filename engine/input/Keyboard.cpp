#include "engine/input/Keyboard.h"

#include "engine/input/Typing.h"
#include "engine/scene/Scheduler.h"

Keyboard& Keyboard::get()
{
    static auto& keyboard = *new Keyboard;
    return keyboard;
}

void Keyboard::attach(KeyboardClient* client)
{
    m_client = client;
    ++m_calls;
    m_choice = Choice::Nothing;
    if (!m_shownFor || m_shownFor == client) return;
    // The keyboard stays open for the new client, who hears of it in the next frame: it may move a window
    // under the tap, which others still compare with their places.
    runOnMainThread([this] {
        if (m_shownFor) willShow(m_place, m_place);
    });
}

void Keyboard::detach(KeyboardClient* client)
{
    if (m_client == client) m_client = nullptr;
}

void Keyboard::type(const std::string& text)
{
    if (text == "\n") return enter();   // some keyboards send it as a letter
    insert(text);
}

void Keyboard::insert(const std::string& text)
{
    if (!m_client) return;
    const bool isAdded = std::exchange(m_choice, Choice::Nothing) == Choice::Nothing;
    replace(tidied((isAdded ? m_client->getEditedText() : "") + text));
}

void Keyboard::backspace()
{
    if (!m_client) return;
    std::string text = m_client->getEditedText();
    if (text.empty()) return;
    if (std::exchange(m_choice, Choice::Nothing) == Choice::All)
        text.clear();
    else
        removeLastLetter(text);
    replace(text);
}

void Keyboard::enter()
{
    if (m_client) replace(m_client->getEditedText(), true);
}

void Keyboard::pressEnter()
{
    if (!m_client || !m_client->hasLines()) return enter();
    m_choice = Choice::Nothing;   // which nobody sees in a long text
    insert("\n");
}

void Keyboard::pressArrow()
{
    if (m_client && m_client->hasLines()) m_choice = Choice::Nothing;   // as Enter does
}

void Keyboard::replace(const std::string& text, bool withEnter)
{
    CallGuard guard(m_client.get());
    m_client->insertText(text, withEnter);
}

void Keyboard::willShow(const Rect& from, const Rect& to)
{
    if (m_shownFor.get() != m_client.get()) willHide(from, from);   // it turns to another field
    m_shownFor = m_client;
    m_place = to;
    if (!m_client) return;
    CallGuard guard(m_client.get());
    m_client->keyboardWillShow(from, to);
}

void Keyboard::willHide(const Rect& from, const Rect& to)
{
    KeyboardClient* client = std::exchange(m_shownFor, {}).get();
    if (!client) return;
    CallGuard guard(client);
    client->keyboardWillHide(from, to);
}
