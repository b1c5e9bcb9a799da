#pragma once

#include "ui/widgets/lists/RowList.h"

// A list with its bar, which shows its own copy of some records. Only the rows in sight exist. A tap chooses
// a record, which stays chosen wherever it moves:
//
//     m_list = RecordList<Army>::create({{860, 430}, {860, 54}}, {this, &ArmyList::fillRow}, &Army::id);
//     put(this, m_list).at(44, 44).click(this, &ArmyList::showDetails);   // gets the record
//     m_list->setRecords(armies);
//
//     void ArmyList::fillRow(ListRow* row, const Army& army)
//     {
//         row->addFrame("FrameUnselect.png", "FrameSelect.png");
//         put(row, label(army.name)).anchor(0, 0.5f).at(30, 27);
//         put(row, textButton(text(ArmyText::View), {this, [this, id = army.id] { view(id); }})).at(690, 0);
//     }
template <class Record>
class RecordList : public RowList
{
public:
    using Fill = Handler<ListRow*, const Record&, int>;   // the last is its index, for who wants it
    using IdOf = std::function<int(const Record&)>;       // without one nothing is ever chosen

    static RecordList* create(const ListLayout& layout, Fill fill, IdOf idOf = {})
    {
        return created(new RecordList(std::move(fill), std::move(idOf)), layout);
    }
    void setClick(Handler<const Record&> click) { m_click = std::move(click); }   // also of the chosen row

    void setRecords(std::vector<Record> records)   // it stays scrolled as far as it is
    {
        m_records = std::move(records);
        recordsChanged();
    }
    const std::vector<Record>& getRecords() const { return m_records; }

    // Null when there is none. Good until the next setRecords.
    const Record* find(int id) const
    {
        const int index = indexOf(id);
        return index < 0 ? nullptr : &m_records[index];
    }
    const Record* getChosen() const { return getChosenId() ? find(*getChosenId()) : nullptr; }

private:
    RecordList(Fill fill, IdOf idOf) : m_fill(std::move(fill)), m_idOf(std::move(idOf)) {}

    int getCount() const override { return int(m_records.size()); }
    std::optional<int> idAt(int index) const override
    {
        return m_idOf ? std::optional(m_idOf(m_records[index])) : std::nullopt;
    }
    void fill(ListRow* row, int index) override { m_fill(row, m_records[index], index); }
    void tapped(int index) override { m_click(Record(m_records[index])); }   // the handler may set others

    std::vector<Record> m_records;
    const Fill m_fill;
    const IdOf m_idOf;
    Handler<const Record&> m_click;
};
