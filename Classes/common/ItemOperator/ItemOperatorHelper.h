#pragma once

#include "common/ItemOperator/IItemOperator.h"

#include <memory>

// Unused.
// Holds a way in which items are handled, once one is chosen. The first choice stays.
class ItemOperatorHelper
{
public:
    static ItemOperatorHelper* getInstance();

    void run() { switchOperatorType(ItemOperatorType_Server); }
    void switchOperatorType(ItemOperatorType type);
    ItemOperatorType getOperatorType() const;   // None before the choice

private:
    std::unique_ptr<IItemOperator> m_operator;
};

bool IsItemNeedNotify();   // the server tells what becomes of items; unused
