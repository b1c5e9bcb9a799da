#include "engine/input/KeyDispatcher.h"

#include "engine/base/Object.h"
#include "engine/input/HeldKeys.h"

KeyDispatcher& KeyDispatcher::get()
{
    static auto& dispatcher = *new KeyDispatcher;
    return dispatcher;
}

void KeyDispatcher::add(KeyDelegate* delegate)
{
    if (std::find(m_delegates.begin(), m_delegates.end(), delegate) == m_delegates.end())
        m_delegates.push_back(delegate);
}

void KeyDispatcher::remove(KeyDelegate* delegate)
{
    std::erase(m_delegates, delegate);
}

template <class Call, class... Arguments>
void KeyDispatcher::callDelegates(Call call, Arguments... arguments)
{
    std::erase(m_delegates, nullptr);
    for (auto& held : std::vector(m_delegates))   // calls add and remove
    {
        KeyDelegate* delegate = held.get();
        if (!delegate || std::find(m_delegates.begin(), m_delegates.end(), delegate) == m_delegates.end())
            continue;
        CallGuard guard(delegate);
        (delegate->*call)(arguments...);
    }
}

void KeyDispatcher::deliver(int keyCode)
{
    HeldKeys::get().note(keyCode);
    const bool pressed = keyCode > 0;
    const int key = std::abs(keyCode);
    if (key >= AndroidKey::Up && key <= AndroidKey::Right)
    {
        const int bit = 1 << 4 * (key - AndroidKey::Up);
        callDelegates(&KeyDelegate::onPSPOprateButtonDir, pressed ? bit : 0x1111 & ~bit, pressed);
        return;
    }
    if (key == AndroidKey::L1) m_shifted = pressed;
    if (!pressed) return;
    switch (key)
    {
    case AndroidKey::Back:
        return callDelegates(&KeyDelegate::keyBackClicked);
    case AndroidKey::Menu:
        return callDelegates(&KeyDelegate::keyMenuClicked);
    case AndroidKey::Centre:
    case AndroidKey::A:
        return callDelegates(&KeyDelegate::onPSPOprateButtonClick, m_shifted ? 4 : 0);
    case AndroidKey::B:
        return callDelegates(&KeyDelegate::onPSPOprateButtonClick, m_shifted ? 5 : 1);
    case AndroidKey::X:
        return m_shifted ? callDelegates(&KeyDelegate::onPSPButtonClick, 0)
                         : callDelegates(&KeyDelegate::onPSPOprateButtonClick, 2);
    case AndroidKey::Y:
        return m_shifted ? callDelegates(&KeyDelegate::onPSPButtonClick, 1)
                         : callDelegates(&KeyDelegate::onPSPOprateButtonClick, 3);
    case AndroidKey::Start:
        return callDelegates(&KeyDelegate::onPSPButtonClick, -1);
    case AndroidKey::Select:
        return callDelegates(&KeyDelegate::onPSPButtonClick, m_shifted ? -2 : -3);
    }
}
