#pragma once

#include "ui/Dumplings/DumplingDialog.h"
#include "ui/Dumplings/DumplingKinds.h"

// Asks which kind of dumplings is to be exchanged; at first it is gold.
class SelectDumpling : public DumplingDialog
{
public:
    using Chosen = Handler<const DumplingKind&, int>;   // and how many of them he has

    static SelectDumpling* create(const DumplingCounts& counts, Chosen onChosen);
    bool init(const DumplingCounts& counts, Chosen onChosen);

private:
    void addKind(int index);
    void selectDumpling(int index);
    void confirm();

    DumplingCounts m_counts{};
    Chosen m_onChosen;
    int m_selected = 0;
    Node* m_selection = nullptr;
};
