/*
 * Makes the one operator on the first valid choice and answers from it which kind is in use.
 */
#include "common/ItemOperator/ItemOperatorHelper.h"

#include "common/ItemOperator/ItemOperatorFromLocal.h"
#include "engine/base/Log.h"

ItemOperatorHelper* ItemOperatorHelper::getInstance()
{
    static auto& instance = *new ItemOperatorHelper;
    return &instance;
}

void ItemOperatorHelper::switchOperatorType(ItemOperatorType type)
{
    // A later call with another type returns here, before anything is logged. None makes no
    // operator, so a choice is still open after it.
    if (m_operator) return;
    logLine("Swithing ItemOperator-------------------------->>>>");
    if (type == ItemOperatorType_Server)
    {
        m_operator = std::make_unique<ItemOperatorFromServer>();
        logLine("<<<<<<<<<<<<<<<<[ItemOperatorType_Server]>>>>>>>>>>>>>>>");
    }
    else if (type == ItemOperatorType_Local)
    {
        // Its SimulateServer copies the bag while it is constructed, so items that arrive later
        // are missing from that copy.
        m_operator = std::make_unique<ItemOperatorFromLocal>();
        logLine("<<<<<<<<<<<<<<<<[ItemOperatorType_Local]>>>>>>>>>>>>>>>");
    }
}

ItemOperatorType ItemOperatorHelper::getOperatorType() const
{
    return m_operator ? m_operator->getOperatorType() : ItemOperatorType_None;
}

bool IsItemNeedNotify()
{
    return ItemOperatorHelper::getInstance()->getOperatorType() == ItemOperatorType_Server;
}
