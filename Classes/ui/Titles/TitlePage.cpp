/*
 * Builds the page from CPlayerDesignation: the list of titles on the left, the details of the
 * chosen one and the sum of all owned ones on the right. Choosing a row only calls showDetails(),
 * while its radio button asks the server to wear the title. Both areas on the right come from
 * addArea(), which tells no rows at all from an empty list. The list's records and the sum are
 * made once, in init(), so a title gained later doesn't appear in a page already open.
 */
#include "ui/Titles/TitlePage.h"

#include "common/Saturated.h"
#include "common/Texts.h"
#include "game/records/Enumerations.h"
#include "ui/Titles/TitlePageTexts.h"
#include "ui/widgets/Pictures.h"
#include "ui/widgets/buttons/UIGButton.h"
#include "ui/widgets/texts/Caption.h"

namespace
{
constexpr float DetailsY = 273, SummaryY = 55;

std::vector<TableViewEffectData> detailRows(const DesignationData& title, bool owned)
{
    using namespace TitlePageText;
    std::vector<TableViewEffectData> rows = effectRows(title.effects);
    // The empty value marks this row as the condition; fillEffectRow() centres such a row in
    // green.
    if (!owned) rows.insert(rows.begin(), {title.condition, ""});
    rows.push_back({text(TimeLeft), timeLeftText(title, {ForEver, DaysAndHours, HoursAndMinutes, Seconds})});
    return rows;
}
}

// Adds up the effects by attribute, percent and points apart: 5%, 3% and 10 points of Strength
// give the two rows 8% and 10. The rows follow the order of the types below, not that of the
// titles, and a type missing from that list is left out of the sum.
std::optional<std::vector<TableViewEffectData>> sumEffects(const std::vector<DesignationEffect>& effects)
{
    if (effects.empty()) return {};

    using enum EAdditionPropertyType;
    std::vector<DesignationEffect> sums;
    for (EAdditionPropertyType type :
         {Strength, Sharp, Clever, Body, Hp, Mp, PhysicalAttack, MagicAttack, PhysicalDefend, MagicDefend,
          Critical, Avoid, Tenacity, Penetrate, Stem, Hit})
    {
        const std::string name =
            type == MagicAttack ? text(TitlePageText::SummedMagicAttack) : getTitleAttributeName(int(type));
        for (bool isPercent : {true, false})
        {
            DesignationEffect sum{name, isPercent, int(type)};
            for (const DesignationEffect& effect : effects)
                if (effect.attrType == sum.attrType && effect.isPercent == isPercent)
                    sum.value = saturated(int64_t(sum.value) + effect.value);
            // A sum of zero or less gets no row, as with 5 and -5. If no sum remains, the result
            // is an empty list and not the nullopt that stands for no effects.
            if (sum.value > 0) sums.push_back(sum);
        }
    }
    return effectRows(sums);
}

TitlePage* TitlePage::create(CPlayerDesignation* titles)
{
    return created(new TitlePage, titles);
}

bool TitlePage::init(CPlayerDesignation* titles)
{
    // Has to come first: listTitles(), fillRow() and showDetails() all read it.
    m_titles = titles;
    setContentSize({903, 506});
    putBox(this, {0, 0, 903, 506});
    putBox(this, {11, 54, 446, 440}, "Assistant/bgbox.png");
    putBox(this, {13, 448, 443, 44}, "BottomBoard3.jpg");
    put(this, label(text(TitlePageText::List), 18, Cream)).anchor(0, 0).at(199, 459);
    put(this, label(text(TitlePageText::Hint))).anchor(0, 0).at(17, 17);

    m_list = RecordList<TableViewListData>::create(
        {.view = {422, 392}, .row = {422, 68}, .barShift = 2}, {this, &TitlePage::fillRow},
        &TableViewListData::id);
    put(this, m_list).at(15, 56).click(this, &TitlePage::showDetails);
    m_list->setRecords(listTitles());
    m_list->choose(CPlayerDesignation::NoTitle);
    putBox(this, {470, 54, 425, 442}, "Assistant/bgbox.png");
    // A default row has id 0, which is NoTitle, so the details match the row chosen above.
    showDetails({});

    // Collects the effects of every owned title, not just of the one worn.
    std::vector<DesignationEffect> owned;
    for (int id : titles->getOwnedIds())
        if (const DesignationData* title = titles->GetDesignationDataWithID(id))
            owned.insert(owned.end(), title->effects.begin(), title->effects.end());
    addArea(SummaryY, TitlePageText::Summary, sumEffects(owned));
    return true;
}

// NoTitle comes first, then the owned titles in the order of their arrival, then those that the
// table shows in advance. The ownership test keeps a title from being listed twice. Names not yet
// owned are cut at 9 characters instead of 13, as a suffix follows them.
std::vector<TableViewListData> TitlePage::listTitles() const
{
    std::vector<TableViewListData> rows{{CPlayerDesignation::NoTitle, text(TitlePageText::NoTitle)}};
    for (int id : m_titles->getOwnedIds())
    {
        const DesignationData* title = m_titles->GetDesignationDataWithID(id);
        rows.push_back({id, title ? shortened(title->name, 13) : formatText("Error For ID == %d", id)});
    }
    for (const DesignationData& title : m_titles->getTitles())
        if (title.showFlag && !m_titles->IsHasDesignationWithID(title.id))
            rows.push_back({title.id, shortened(title.name, 9) + text(TitlePageText::NotOwned)});
    return rows;
}

void TitlePage::fillRow(ListRow* row, const TableViewListData& title)
{
    putBox(row, {0, 0, 423, 64}, "FrameUnselect1.jpg");
    row->showWhenChosen(putBox(row, {0, 0, 423, 64}, "FrameSelect1.jpg"));
    put(row, label(title.text, 18, Cream)).at(219, 32);
    // Without the button, a title that the player lacks can be looked at but not put on.
    if (!m_titles->IsHasDesignationWithID(title.id)) return;

    // The id is copied into the handler, which runs long after the reference to the record has
    // served.
    UIGButton* radio = button(
        "RadioButton.png", "RadioButton.png", this, [this, id = title.id] { ButtonSelectCallBack(id); });
    put(row, radio).anchor(0, 0).at(32, 12);
    if (title.id == m_titles->GetPlayerSelDesignationIDTemp())
        put(radio, Sprite::create("RadioButtonPoint.png")).center();
}

// Moves the mark at once, without waiting for the server. Pressing the marked button again sends
// nothing. The redraw is needed because fillRow() draws the point only while it builds a row.
void TitlePage::ButtonSelectCallBack(int id)
{
    if (id == m_titles->GetPlayerSelDesignationIDTemp()) return;
    m_titles->SetPlayerSelDesignationIDTemp(id, true);
    m_list->redraw();
}

void TitlePage::showDetails(const TableViewListData& row)
{
    std::optional<std::vector<TableViewEffectData>> rows;
    if (const DesignationData* title = m_titles->GetDesignationDataWithID(row.id))
        rows = detailRows(*title, m_titles->IsHasDesignationWithID(row.id));

    // The old area is taken away first, or the two would lie over each other. On the call from
    // init() there is none yet.
    if (m_details) m_details->removeFromParent();
    m_details = addArea(DetailsY, TitlePageText::Details, rows);
}

Node* TitlePage::addArea(float y, int heading, const std::optional<std::vector<TableViewEffectData>>& rows)
{
    Node* area = put(this, Node::create()).at(473, y);
    putBox(area, {-8, 176, 438, 43}, "BottomBoard4.png");
    put(area, label(text(heading), 18, Cream)).anchor(0, 0).at(151, 185);
    // Only nullopt leads to this text. A title without effects still has its time row and so gets
    // a list.
    if (!rows)
    {
        put(area, label(text(TitlePageText::NoBonus), 18, Sunflower)).anchor(0, 0).at(159, 79);
        return area;
    }
    auto* list = RecordList<TableViewEffectData>::create(
        {.view = {398, 173}, .row = {398, 43}, .barShift = 2}, {this, &TitlePage::fillEffectRow});
    put(area, list)->setRecords(*rows);
    return area;
}

void TitlePage::fillEffectRow(ListRow* row, const TableViewEffectData& effect)
{
    if (effect.value.empty())   // the condition
    {
        put(row, label(effect.name, 18, Green)).anchor(0.5f, 0).at(203, 13);
        return;
    }
    // The name ends at x 218 and the value starts at 248, so the pairs line up around a gap of 30
    // whatever their length.
    put(row, label(effect.name, 18, Sunflower)).anchor(1, 0).at(218, 13);
    put(row, label(effect.value, 18, Sunflower)).anchor(0, 0).at(248, 13);
}
