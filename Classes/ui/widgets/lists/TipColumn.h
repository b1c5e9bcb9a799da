#pragma once

#include "ui/widgets/lists/Column.h"

// The content of a tip that floats over the whole scene: rows from the top, in a box that scrolls.
class TipColumn : public Column
{
public:
    static constexpr float Width = 360, Gap = 10;

    bool init() override;

    void show(Point point, int tag, int touchPriority);   // in place of the open one with that tag
    static void close(int tag);

protected:
    void addRow(Node* row, float gap = Gap);   // which is left below it
    void addSeparator();

private:
    void addGap(float height);
};
