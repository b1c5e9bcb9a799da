#pragma once

#include <vector>

// Which keys are down, for those who can't obey a key at once. Of two opposite directions only the one that
// was pressed last counts.
class HeldKeys
{
public:
    static HeldKeys& get();

    void note(int keyCode);   // as the dispatcher delivers it
    bool contains(int key) const;
    bool containsArrow() const;
    void letGo();   // of all, as if they had come up

private:
    std::vector<int> m_keys;   // as they were pressed
};
