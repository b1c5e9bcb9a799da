#include "engine/input/HeldKeys.h"

#include "engine/input/KeyDispatcher.h"

namespace
{
int getOpposite(int key)   // 0 for what is no direction
{
    const bool isDirection = key >= AndroidKey::Up && key <= AndroidKey::Right;
    return isDirection ? AndroidKey::Up + ((key - AndroidKey::Up) ^ 1) : 0;
}
}

HeldKeys& HeldKeys::get()
{
    static auto& keys = *new HeldKeys;
    return keys;
}

void HeldKeys::note(int keyCode)
{
    std::erase(m_keys, std::abs(keyCode));
    if (keyCode > 0) m_keys.push_back(keyCode);
}

bool HeldKeys::contains(int key) const
{
    const auto pressed = std::ranges::find(m_keys, key);
    return pressed != m_keys.end() && std::find(pressed, m_keys.end(), getOpposite(key)) == m_keys.end();
}

bool HeldKeys::containsArrow() const
{
    return std::ranges::any_of(m_keys, [](int key) { return getOpposite(key) != 0; });
}

void HeldKeys::letGo()
{
    for (int key : std::vector(m_keys)) KeyDispatcher::get().deliver(-key);
}
