#include "engine/input/HeldKeys.h"

#include "engine/input/KeyDispatcher.h"

HeldKeys& HeldKeys::get()
{
    static auto& keys = *new HeldKeys;
    return keys;
}

void HeldKeys::note(int keyCode)
{
    if (keyCode < 0)
    {
        m_keys.erase(-keyCode);
        return;
    }
    m_keys.insert(keyCode);
    if (keyCode >= AndroidKey::Up && keyCode <= AndroidKey::Right)
        m_keys.erase(AndroidKey::Up + ((keyCode - AndroidKey::Up) ^ 1));
}

void HeldKeys::letGo()
{
    for (int key : std::set(m_keys)) KeyDispatcher::get().deliver(-key);
}
