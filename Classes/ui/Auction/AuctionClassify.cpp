/*
 * Lists the categories of one item kind as a tree of up to three levels, flattened into rows. What
 * is open is kept as isSelected flags in the World's own category records, and __updateList turns
 * these into rows after a change of what is open. A tap goes from the button made in fillRow to
 * onRow, which passes it to the handler of its level; a choice leaves as a CategoryChosen notice.
 * The flags would outlive this node, so the destructor clears those of the open class.
 */
#include "ui/Auction/AuctionClassify.h"

#include "game/world/World.h"
#include "ui/Auction/AuctionBrowse.h"
#include "ui/Auction/AuctionNotices.h"
#include "ui/Auction/AuctionPieces.h"
#include "ui/widgets/Looks.h"
#include "ui/widgets/Pictures.h"

namespace
{
constexpr Size RowSize{266, 50};

void addMark(ListRow* row, const char* picture, float x)
{
    put(row, Sprite::create(picture)).anchor(0, 0.5f).at(x, RowSize.height / 2);
}

Placed<Label> addName(ListRow* row, const std::string& name, bool isMarked)
{
    return put(row, label(name, 18, isMarked ? Color3{170, 139, 0} : Barley))
        .anchor(0, 0.5f)
        .at(60, RowSize.height / 2);
}
}

AuctionClassify* AuctionClassify::create(EItemType kind)
{
    return created(new AuctionClassify, kind);
}

bool AuctionClassify::init(EItemType kind)
{
    m_kind = kind;
    m_rows = RecordList<Row>::create(
        {.view = {266, 356}, .row = RowSize, .bar = false}, {this, &AuctionClassify::fillRow});
    put(this, m_rows).at(2, 2);
    __updateList();
    return true;
}

AuctionClassify::~AuctionClassify()
{
    closeOpenClass();
}

// A chosen top class without divisions has nothing to keep open, so it is closed. For the others
// the rebuild is enough, as it drops the marks.
void AuctionClassify::clearChoice()
{
    if (m_open && m_open->isLeaf) closeOpenClass();
    __updateList();
}

// Clears the divisions' flags as well, so that the class comes back with its divisions shut. The
// rows are left as they are; the caller rebuilds them where they are still needed.
void AuctionClassify::closeOpenClass()
{
    if (!m_open) return;
    m_open->isSelected = false;
    for (ClassifyMiddle& division : m_open->divisions) division.isSelected = false;
    m_open = nullptr;
}

void AuctionClassify::__updateList()
{
    std::vector<Row> rows;
    // The rows point into these records, which must stay in place as long as the list does.
    for (Classify& top : World::getClassifyVec())
    {
        if (top.data != int(m_kind)) continue;
        rows.push_back({.top = &top, .isOpen = top.isSelected});
        if (!top.isSelected) continue;
        for (ClassifyMiddle& division : top.divisions)
        {
            rows.push_back({.top = &top, .division = &division, .isOpen = division.isSelected});
            if (!division.isSelected) continue;
            for (ClassifySmall& section : division.sections) rows.push_back({&top, &division, &section});
        }
    }
    m_markedDivision = nullptr;
    m_markedSection = nullptr;
    m_rows->setRecords(std::move(rows));
}

void AuctionClassify::fillRow(ListRow* row, const Row& category)
{
    const auto [top, division, section, isOpen] = category;
    constexpr char Tab[] = "taskItemTabUp.png";
    // The click keeps a copy of the row, since the reference belongs to the caller. It also needs
    // the table's word that this was a tap.
    const auto addButton = [&](Node* picture) {
        return put(row, UIGButton::create(picture)).click(this, [this, category = category] {
            if (m_rows->getTable()->wasTapped()) onRow(category);
        });
    };
    if (section)
    {
        addButton(orRoom(Sprite::create(Tab), RowSize));
        addName(row, section->name, section == m_markedSection);
    }
    else if (division)
    {
        addButton(orRoom(stretched(Tab, RowSize), RowSize));
        if (!division->isLeaf)
            addMark(row, isOpen ? "Auction/classifyDevelop.png" : "Auction/classifyPackup.png", 20);
        addName(row, division->name, division == m_markedDivision).anchor(0.5f, 0.5f).at(RowSize.middle());
    }
    else
    {
        const char* frame = isOpen ? "FrameSelect.png" : "FrameUnselect.png";
        addButton(orRoom(stretched(frame, RowSize), RowSize))->setTouchScale(1);
        if (!top->isLeaf) addMark(row, isOpen ? "BlacksmithShop/minus.png" : "BlacksmithShop/plus.png", 10);
        addName(row, top->name, false);
    }
}

// The first missing level tells what was tapped: no division means a top class, no section means a
// division.
void AuctionClassify::onRow(const Row& row)
{
    if (!row.division) return onClassifyButtonButton(*row.top);
    if (!row.section) return onClassifyMiddleButtonButton(*row.top, *row.division);
    m_markedSection = row.section;
    m_rows->redraw();
    if (m_kind == EItemType::Equipment)
        notify(AuctionNotice::CategoryChosen, row.section->type, row.section->occupation);
}

void AuctionClassify::onClassifyButtonButton(Classify& top)
{
    if (top.isLeaf && top.isSelected) return;
    const bool opens = !top.isSelected;
    // Has to come before the new flag is set, because it resets the class noted in m_open.
    if (opens) closeOpenClass();
    top.isSelected = opens;
    m_open = opens ? &top : nullptr;
    if (!opens) notify(AuctionNotice::CategoryClosed);
    __updateList();
    // A leaf that was already chosen has returned above, so one that gets here has just been
    // opened.
    if (top.isLeaf) notify(AuctionNotice::CategoryChosen, top.type, AuctionFilter::Any);
}

void AuctionClassify::onClassifyMiddleButtonButton(Classify& top, ClassifyMiddle& division)
{
    if (&division == m_markedDivision) return;
    // Toggles the tapped division and shuts its neighbours, so at most one in the class stays
    // open.
    for (ClassifyMiddle& one : top.divisions) one.isSelected = &one == &division && !one.isSelected;
    if (!division.isLeaf) return __updateList();
    m_markedDivision = &division;
    m_rows->redraw();
    notify(
        AuctionNotice::CategoryChosen, division.type,
        m_kind == EItemType::Equipment ? AuctionFilter::Any : division.subtype);
}
