#pragma once

#include "engine/scene/Node.h"

struct ITEM_ATTRIBUTE;

// The values of a piece of equipment, and beside them those of its next level.
class StrongCompare : public Node
{
public:
    static StrongCompare* create() { return created(new StrongCompare); }

    void refereshStrongItemInfo(const ITEM_ATTRIBUTE* item);   // null shows nothing

private:
    void addBlock(const ITEM_ATTRIBUTE& item, float x);
};
