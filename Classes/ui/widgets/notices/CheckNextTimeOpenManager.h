#pragma once

#include <array>
#include <vector>

// Unused.
// What is to open when the game starts the next time, as the file cnto.dat keeps it.
class CheckNextTimeOpenManager
{
public:
    using CheckNextTiemItem = std::array<char, 5>;

    CheckNextTimeOpenManager();   // a missing or foreign file is made anew
    const std::vector<CheckNextTiemItem>& getItems() const { return m_items; }

private:
    std::vector<CheckNextTiemItem> m_items;
};
