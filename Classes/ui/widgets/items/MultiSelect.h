#pragma once

#include "ui/widgets/frames/DialogFrame.h"

class NumWheels;

// Asks how many of a stack to use. The handler gets at least 1, and at most the whole stack.
class MultiSelect : public DialogFrame
{
public:
    static MultiSelect* create(int itemId, int count, Handler<int> use);
    bool init(int itemId, int count, Handler<int> use);

private:
    void onWheels();
    void use(int count);

    int m_count = 0;
    Handler<int> m_use;
    NumWheels* m_wheels = nullptr;
    UIGButton *m_useButton = nullptr, *m_useAllButton = nullptr;
};

void ShowMultiSelect(int itemId, int count, Handler<int> use);   // on the scene
