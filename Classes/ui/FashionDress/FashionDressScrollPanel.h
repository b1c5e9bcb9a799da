#pragma once

#include "ui/widgets/buttons/UIDragButton.h"

class PagedGrid;

// A costume's card: its picture and name, and its price or the level of its spirit.
class FashionDressCell : public Node, public IDragButtonListener
{
public:
    static FashionDressCell* create(int dressId, Handler<FashionDressCell*> tapped);
    bool init(int dressId, Handler<FashionDressCell*> tapped);

    int getDressId() const { return m_dressId; }
    void selfReferesh();
    void setSelect(bool selected);   // a selection is posted

    void onDragButtonClick(UIDragButton*) override { m_tapped(this); }
    void onDragButtonDoubleClick(UIDragButton*) override {}
    void onDragButtonDragBegin(UIDragButton*) override {}
    void onDragButtonDragEnd(UIDragButton*) override {}

private:
    int m_dressId = 0;
    Handler<FashionDressCell*> m_tapped;
    Node *m_content = nullptr, *m_selectFrame = nullptr;
};

// The costumes, four to a page.
class FashionDressScrollPanel : public Node
{
public:
    static FashionDressScrollPanel* create();
    bool init() override;

    void initSelect();   // the one that the hero wears, or else the first
    void refereshAllData();

private:
    void select(FashionDressCell* cell);

    PagedGrid* m_pages = nullptr;
    std::vector<FashionDressCell*> m_cells;
    FashionDressCell* m_selected = nullptr;
};
