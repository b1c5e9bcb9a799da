#pragma once

#include "engine/scene/Node.h"

class CellLocks;
class Label;

// In the question whether to open cells: how many they are, their price, and how long they would still wait.
class LockOpenGridNotify : public Node
{
public:
    static LockOpenGridNotify* create(CellLocks* locks, int position);   // of the last cell
    bool init(CellLocks* locks, int position);

    static std::string getDescriptionBySecond(int seconds);

private:
    void refresh();

    WeakPtr<CellLocks> m_locks;
    int m_position = 0;
    Label *m_count = nullptr, *m_priceCaption = nullptr, *m_price = nullptr, *m_time = nullptr;
};
