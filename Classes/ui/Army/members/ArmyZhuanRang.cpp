/*
 * Hands the army over to a member named in a text field. The name is typed, or picked from a list
 * that is opened once the reply to the member request is in. A pick only fills the field, so both
 * ways end in onOk, which refuses an empty name and the player's own before it sends the request.
 */
#include "ui/Army/members/ArmyZhuanRang.h"

#include "game/world/OwnPlayer.h"
#include "net/Requests.h"
#include "ui/Army/ArmyRights.h"
#include "ui/Army/ArmyTexts.h"
#include "ui/Army/ArmyWidgets.h"
#include "ui/widgets/Pictures.h"
#include "ui/widgets/frames/NameDialog.h"
#include "ui/widgets/lists/RecordList.h"
#include "ui/widgets/notices/LoadingManager.h"
#include "ui/widgets/notices/texttip.h"
#include "ui/widgets/texts/Fitted.h"
#include "ui/widgets/texts/FittedLine.h"

#include <algorithm>

namespace
{
// The members by their contribution. A tap on one names him.
class Candidates : public GameWindow
{
public:
    // `members` is taken by value because it is sorted here, which leaves the caller's list in its
    // order.
    bool init(std::vector<ArmyMemberData> members, const Handler<const std::string&>& picked)
    {
        if (!GameWindow::init({475, 502})) return false;
        putBox(this, {0, 0, 475, 502}, "tipBox.png");
        putBox(this, {17, 19, 434, 462});
        const float height = pictureSize("BottomBoard2.png", {90, 42}).height;
        // The caption bar hangs from y 478, so a taller picture grows downwards: with a height of
        // 42 it starts at 436.
        const Rect bar{20, 478 - height, 428, height};
        putBox(this, bar, "BottomBoard2.png");
        for (const auto& [caption, x, room] : Columns)
            put(this, FittedLine::create(room, {label(text(caption), 20)}))
                .anchor(0.5f, 0.5f)
                .at(x, bar.y + height / 2);
        put(this, armyButton(Text::Ok, {this, &Candidates::close})).anchor(0.5f, 0).at(237.5f, 22);

        // Highest contribution first. The sort is stable, so members with equal contributions keep
        // the order in which they came.
        std::ranges::stable_sort(members, std::greater{}, &ArmyMemberData::contribute);
        const ListLayout layout{.view = {430, 352}, .row = {430, 44}, .bar = false};
        auto* list = RecordList<ArmyMemberData>::create(
            layout, {this, &Candidates::fillRow}, &ArmyMemberData::playerbaseid);
        // A tap reports the name but leaves the list open, so another member can still be chosen
        // until OK closes it.
        put(this, list).at(ListX, 73).click(this, [=](const ArmyMemberData& member) {
            picked(member.nickname);
        });
        list->setRecords(members);
        return true;
    }

private:
    void fillRow(ListRow* row, const ArmyMemberData& member)
    {
        row->showWhenChosen(put(row, gen9Sprite("FrameSelect.png", row->getContentSize())).center());
        const std::string cells[] = {
            member.nickname, getPostName(member.position), std::to_string(member.contribute)};
        for (std::size_t column = 0; column < std::size(cells); ++column)
        {
            // Only the name is fitted to its column; post and contribution keep their size inside
            // the line.
            const float room = Columns[column].room;
            Label* cell = label(cells[column], 20);
            put(row, FittedLine::create(room, {column == 0 ? fitted(cell, room) : cell}))
                .anchor(0.5f, 0)
                .at(Columns[column].x - ListX, 10);
        }
    }

    static constexpr float ListX = 20;
    // Captions and cells share these columns. `x` is measured from the window's edge, so a cell
    // subtracts ListX, where its row begins: the name's middle at 88 becomes 68 within the row.
    static constexpr struct
    {
        int caption;
        float x, room;   // around its middle
    } Columns[] = {
        {ArmyText::CandidateName, 88, 130},
        {ArmyText::CandidatePost, 250, 140},
        {ArmyText::CandidateContribution, 390, 115}};
};
}

ArmyZhuanRang* ArmyZhuanRang::create(Army* army)
{
    return created(new ArmyZhuanRang, army);
}

bool ArmyZhuanRang::init(Army* army)
{
    if (!DialogFrame::init({590, 342}, text(ArmyText::HandOver), ArmyTitle, {.titleDrop = 52})) return false;
    m_army = army;
    addInnerBox(176);
    // The field starts 10 beyond the prompt's measured right edge and the list button 5 beyond the
    // field, so a longer translation shifts both.
    const Rect prompt =
        put(this, label(text(ArmyText::Successor), 18, Honey)).anchor(0, 0).at(43, 180)->boundingBox();
    const Rect frame{prompt.right() + 10, 175, 228, 28};
    m_name = putNameField(this, frame, text(ArmyText::SuccessorsName), {18}, 10);
    setTapArea(m_name, {frame.width, frame.height}, 10);
    put(this, armyButton(ArmyText::MemberList, {this, &ArmyZhuanRang::askForMembers}, buttonSize(0.69f)))
        .anchor(0, 0.5f)
        .at(frame.right() + 5, frame.middle().y);
    put(this, label(text(ArmyText::HandOverHint), 18, Dust)).anchor(0.5f, 0).at(295, 120)->setBox({522, 0});
    // The buttons leave a gap of 100 around x 295, the middle of the dialog: this one ends at 245
    // and Cancel starts at 345.
    put(this, armyButton(Text::Ok, {this, &ArmyZhuanRang::onOk})).anchor(1, 0.5f).at(245, 50);
    put(this, armyButton(Text::Cancel, {this, &ArmyZhuanRang::close})).anchor(0, 0.5f).at(345, 50);
    return true;
}

void ArmyZhuanRang::askForMembers()
{
    // The request is sent first, then the loading screen waits for the reply to the same message
    // and calls openCandidates.
    tell(MessageId::ArmyMembers);
    LoadingManager::Instance()->Enter({this, &ArmyZhuanRang::openCandidates}, MessageId::ArmyMembers, 10);
}

void ArmyZhuanRang::openCandidates(int error)
{
    // After an error the list opens empty, and does not show members kept from an earlier reply.
    const auto members = error ? std::vector<ArmyMemberData>{} : m_army->getGetArmyMember().members;
    const Handler<const std::string&> picked{this, &ArmyZhuanRang::onPicked};
    Placed(open(created(new Candidates, members, picked))).anchor(0, 0).at(258, -80);
}

void ArmyZhuanRang::onPicked(const std::string& name)
{
    // The field is cleared first, so the picked name replaces what was typed and is not mixed with
    // it.
    m_name->clearContent();
    m_name->insertString(name);
}

void ArmyZhuanRang::onOk()
{
    // The name is read only now, so an edit made after a pick counts.
    const std::string name = m_name->getTextContent();
    if (name.empty())
        ShowTexttip(text(ArmyText::SuccessorEmpty), Red);
    else if (name == player().nickName)
        ShowTexttip(text(ArmyText::SuccessorYourself), Red);
    else
        ask(MessageId::HandOverArmy, name);
}
