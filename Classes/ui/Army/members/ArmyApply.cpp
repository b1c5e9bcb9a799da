/*
 * Two dialogs over one shared list: the base class builds the table, turns a packet of players
 * into rows and takes rows out, while each derived class adds its buttons, its request and its
 * reading of the answer. A derived init runs the base init first, then listens, and sends its
 * request last. Pressing a button only sends a message; the row stays until the answer arrives and
 * goes through remove.
 */
#include "ui/Army/members/ArmyApply.h"

#include "common/Notices.h"
#include "net/Requests.h"
#include "net/common/ReadNetData.h"
#include "proto/GetArmyApplyPlayerProto.pb.h"
#include "ui/Army/ArmyTexts.h"
#include "ui/Army/ArmyWidgets.h"
#include "ui/Friends/PlayerLook.h"

namespace
{
// Real players need another id than 0, since the answers are matched against this value too.
constexpr int Everybody = 0;   // in the place of an id
constexpr int Accept = 0, Refuse = 1;

void decide(int playerBaseId, int decision)
{
    // The last number tells one player from all: for player 57 the message carries 57, the
    // decision and 0; for Everybody it carries 0, the decision and 1.
    ask(MessageId::AnswerApplicant, playerBaseId, decision, int(playerBaseId == Everybody));
}

void liftMute(int playerBaseId)
{
    constexpr int muted = 0;
    // The flag for the whole list comes before the mute state here, the same order that
    // ArmyMemberBox::mute uses with 1 to mute.
    ask(MessageId::MuteMember, playerBaseId, int(playerBaseId == Everybody), muted);
}
}

bool ArmyPlayerList::init(int title, float rowWidth, UiNotice::Reply listNotice)
{
    if (!DialogFrame::init({810, 555}, text(title), {28, Amber})) return false;
    // The title moves to the left to leave its line free for the buttons of addButtonForAll, which
    // stand at the same height of 503.
    Placed(getTitle()).anchor(0, 0.5f).at(50, 503);
    const std::vector<ArmyTable::Heading> headings{
        {ArmyText::NameColumn, 40},
        {ArmyText::LevelColumn, 65},
        {ArmyText::ClassColumn, 65},
        {Text::PropertyFight, 65},
        {ArmyText::ActionColumn, 130}};
    m_table = put(this, ArmyTable::create({25, 30, 760, 425}, headings));
    m_list = m_table->addList<ArmyApplyPlayer>(
        {30, 38, 730}, {rowWidth, 50}, {this, &ArmyPlayerList::fillRow}, &ArmyApplyPlayer::playerBaseId);
    m_list->guardMovedRows(RowList::WholeRow);
    listen(listNotice, &ArmyPlayerList::onPlayers);
    return true;
}

void ArmyPlayerList::addButtonForAll(int caption, float x, Handler<UIGButton*> click)
{
    put(this, armyButton(caption, std::move(click))).anchor(0, 0.5f).at(x, 503);
}

void ArmyPlayerList::fillRow(ListRow* row, const ArmyApplyPlayer& player)
{
    // The cells follow the order of the headings in init, so a new column has to be added in both
    // places; the derived class's buttons fill the last one.
    row->addFrame();
    m_table->putCells(
        row,
        {player.name, std::to_string(player.level), getClassName(player.occupation),
         std::to_string(player.fight)},
        {18}, createButtons(player.playerBaseId));
}

void ArmyPlayerList::onPlayers(const CReadNetData& packet)
{
    const auto message = packet.parse<proto::getArmyApplyPlayer::GetArmyApplyPlayer>();
    std::vector<ArmyApplyPlayer> players;
    for (const auto& player : message.armyapplyplayer())
        players.push_back(
            {player.playerbaseid(), player.name(), player.occupation(), player.level(), player.fight()});
    // The packet replaces the whole list, so one without players empties it.
    m_list->setRecords(std::move(players));
}

void ArmyPlayerList::remove(int playerBaseId, bool all)
{
    // The list takes its records only as a whole, so a copy is thinned out and handed back. An id
    // that isn't in it changes nothing.
    std::vector<ArmyApplyPlayer> players = m_list->getRecords();
    std::erase_if(
        players, [=](const ArmyApplyPlayer& player) { return all || player.playerBaseId == playerBaseId; });
    m_list->setRecords(std::move(players));
}

ArmyApply* ArmyApply::create()
{
    return created(new ArmyApply);
}

bool ArmyApply::init()
{
    if (!ArmyPlayerList::init(ArmyText::Applicants, 735, UiNotice::ArmyApplicants)) return false;
    addButtonForAll(ArmyText::AcceptAll, 275, {this, [] { decide(Everybody, Accept); }});
    // Both buttons are placed by their left edge: the first starts at 275, and this one 20 beyond
    // its width.
    addButtonForAll(ArmyText::RefuseAll, 295 + buttonSize().width, {this, [] { decide(Everybody, Refuse); }});
    listen(UiNotice::AnswerApplicant, &ArmyApply::onDecided);
    ask(MessageId::ArmyApplicants);
    return true;
}

std::vector<Node*> ArmyApply::createButtons(int playerBaseId)
{
    const Size size = buttonSize(0.7f, 0.7f);
    return {
        textButton(text(ArmyText::Accept), {this, [=] { decide(playerBaseId, Accept); }}, {18}, size),
        textButton(text(ArmyText::Refuse), {this, [=] { decide(playerBaseId, Refuse); }}, {18}, size)};
}

void ArmyApply::onDecided(const CReadNetData& packet)
{
    // The id has a value only if the read succeeds. An answer of 0 clears the list, and 57 takes
    // out that player's row, whether he was accepted or refused.
    int id;
    if (packet.read(id)) remove(id, id == Everybody);
}

ArmyGag* ArmyGag::create()
{
    return created(new ArmyGag);
}

bool ArmyGag::init()
{
    if (!ArmyPlayerList::init(ArmyText::MutedMembers, 756, UiNotice::MutedMembers)) return false;
    addButtonForAll(ArmyText::LiftAll, 500, {this, [] { liftMute(Everybody); }});
    listen(UiNotice::MuteMember, &ArmyGag::onLifted);
    ask(MessageId::MutedMembers);
    return true;
}

std::vector<Node*> ArmyGag::createButtons(int playerBaseId)
{
    return {armyButton(ArmyText::Lift, {this, [=] { liftMute(playerBaseId); }})};
}

void ArmyGag::onLifted(const CReadNetData& packet)
{
    // Here the packet says by its own flag whether everybody is meant, so the id isn't compared
    // with Everybody.
    int id, wholeList;
    if (packet.read(id, wholeList)) remove(id, wholeList == 1);
}
