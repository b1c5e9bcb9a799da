#pragma once

#include <set>

// Which keys are down, for those who can't obey a key at once. A direction is no longer held once the
// opposite one is pressed.
class HeldKeys
{
public:
    static HeldKeys& get();

    void note(int keyCode);   // as the dispatcher delivers it
    bool contains(int key) const { return m_keys.contains(key); }
    void letGo();   // of all, as if they had come up

private:
    std::set<int> m_keys;
};
