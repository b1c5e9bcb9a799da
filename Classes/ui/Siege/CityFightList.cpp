/*
 * Lists the open battlefields so that the player can enter one. init() fills the list once from
 * the record it is given and passes it to addChoice() together with the caption and the message
 * for entering, while fillRow() draws a single row.
 */
#include "ui/Siege/CityFightList.h"

#include "common/Texts.h"
#include "ui/Siege/SiegeTexts.h"
#include "ui/widgets/lists/RecordList.h"
#include "ui/widgets/texts/Fitted.h"
#include "ui/widgets/texts/FittedLine.h"

CityFightList* CityFightList::create(const GetBattlefieldList& fields)
{
    return created(new CityFightList, fields);
}

bool CityFightList::init(const GetBattlefieldList& fields)
{
    if (!SiegePage::init({724, 454}, SiegeText::Battlefields)) return false;
    putBox(this, {25, 30, 664, 327});

    auto* list = RecordList<Battlefield>::create(
        {{660, 263}, {660, RowHeight}}, {this, &CityFightList::fillRow}, &Battlefield::id);
    list->setRecords({fields.battlefield.begin(), fields.battlefield.end()});
    addChoice(list, {27, 92}, {SiegeText::Enter, MessageId::EnterSiege, SiegeText::ChooseBattlefield}, 40);
    // With no battlefields the box would be blank, so a sentence takes the place of the rows.
    if (fields.battlefield.empty())
        put(this, paragraph(text(SiegeText::NoBattlefields), 644)).anchor(0, 1).at(35, 347);
    return true;
}

void CityFightList::fillRow(ListRow* row, const Battlefield& field)
{
    // A column stops 5 short of where the next one starts: the first, from 20 to 134, has 109 for
    // its pieces.
    const auto addColumn = [row](float x, float end, const std::vector<Node*>& pieces) {
        put(row, FittedLine::create(end - 5 - x, pieces, 5)).anchor(0, 0.5f).at(x, RowHeight / 2);
    };
    row->addFrame(RowFrame, ChosenRowFrame);
    // Null unless the attack flag is set. It is passed on with the other pieces all the same, so
    // FittedLine has to accept a null among them.
    Label* mark = field.attack != 0 ? label(text(SiegeText::OwnArmyMark), 18, Green) : nullptr;
    addColumn(20, 134, {label(field.name)});
    addColumn(
        134, 442, {label(text(SiegeText::Attacker)), fitted(label(field.attackName, 18, Ochre), 150), mark});
    addColumn(442, 660, {label(text(SiegeText::Defender)), fitted(label(field.defendName, 18, Ochre), 130)});
}

void CityFightList::close()
{
    SiegePage::close();
    notify(SiegeNotice::FirstPageClosed);
}
