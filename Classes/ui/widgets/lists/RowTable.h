#pragma once

#include "engine/widgets/ScrollTable.h"

// A table in which a drag may begin on a row's button, and a tap on one is that button's alone. One on an
// item's icon counts for the row, too. Its priority must come just before theirs.
class RowTable : public ScrollTable
{
protected:
    void tapped(const Touch* touch) override;
    virtual void rowTapped(const Touch* touch) { ScrollTable::tapped(touch); }
};
