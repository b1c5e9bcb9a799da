#include "ui/Army/members/ArmyZhuanRang.h"

#include "game/world/World.h"
#include "net/Requests.h"
#include "ui/Army/ArmyRights.h"
#include "ui/Army/ArmyTable.h"
#include "ui/Army/ArmyTexts.h"
#include "ui/Army/ArmyWidgets.h"
#include "ui/widgets/Pictures.h"
#include "ui/widgets/frames/NameDialog.h"
#include "ui/widgets/notices/LoadingManager.h"
#include "ui/widgets/notices/texttip.h"
#include "ui/widgets/texts/InputTextField.h"

#include <algorithm>

namespace
{
// The members by their contribution. One is always chosen, and each touch names him.
class Candidates : public GameWindow
{
public:
    bool init(std::vector<ArmyMemberData> members, Handler<const std::string&> picked)
    {
        if (!GameWindow::init({475, 502})) return false;
        m_picked = std::move(picked);
        putBox(this, {0, 0, 475, 502}, "tipBox.png");
        const std::vector<ArmyTable::Heading> headings{
            {ArmyText::CandidateName, 15},
            {ArmyText::CandidatePost, 205},
            {ArmyText::CandidateContribution, 340}};
        m_table = put(this, ArmyTable::create({434, 401}, headings, {20})).at(20, 80);
        put(this, armyButton(Text::Ok, {this, &Candidates::close})).anchor(0.5f, 0).at(237, 18);

        std::ranges::stable_sort(members, std::greater{}, &ArmyMemberData::contribute);
        m_list =
            m_table->addList<ArmyMemberData>(44, {this, &Candidates::fillRow}, &ArmyMemberData::playerbaseid);
        m_list->setRecords(members);
        if (!members.empty()) m_list->choose(members.front().playerbaseid);
        return true;
    }

    void touchEnded(Touch*) override
    {
        if (const ArmyMemberData* chosen = m_list->getChosen()) m_picked(chosen->nickname);
    }

private:
    void fillRow(ListRow* row, const ArmyMemberData& member)
    {
        row->showWhenChosen(put(row, gen9Sprite("FrameSelect.png", row->getContentSize())).center());
        m_table->putCells(
            row, {member.nickname, getPostName(member.position), std::to_string(member.contribute)}, {20});
    }

    Handler<const std::string&> m_picked;
    ArmyTable* m_table = nullptr;
    RecordList<ArmyMemberData>* m_list = nullptr;
};
}

ArmyZhuanRang* ArmyZhuanRang::create(Army* army)
{
    return created(new ArmyZhuanRang, army);
}

bool ArmyZhuanRang::init(Army* army)
{
    if (!DialogFrame::init({590, 366}, text(ArmyText::HandOver), ArmyTitle)) return false;
    m_army = army;
    addInnerBox(176);
    put(this, label(text(ArmyText::Successor), 18, ArmyColor::Value)).anchor(0, 0.5f).at(43, 200);
    m_name = putNameField(this, {150, 180, 228, 40}, text(ArmyText::SuccessorsName), {18});
    put(this, armyButton(ArmyText::MemberList, {this, &ArmyZhuanRang::askForMembers}))
        .anchor(0, 0.5f)
        .at(388, 200);
    put(this, paragraph(text(ArmyText::HandOverHint), 522, 18, ArmyColor::Hint)).anchor(0.5f, 0).at(295, 110);
    addOkAndCancel({this, &ArmyZhuanRang::onOk}, {18});
    return true;
}

void ArmyZhuanRang::askForMembers()
{
    tell(MessageId::ArmyMembers);
    LoadingManager::Instance()->Enter({this, &ArmyZhuanRang::openCandidates}, MessageId::ArmyMembers, 10);
}

void ArmyZhuanRang::openCandidates(int error)
{
    const auto members = error ? std::vector<ArmyMemberData>{} : m_army->getGetArmyMember().members;
    const Handler<const std::string&> picked{this, &ArmyZhuanRang::onPicked};
    Placed(open(created(new Candidates, members, picked))).anchor(0, 0).at(258, -80);
}

void ArmyZhuanRang::onPicked(const std::string& name)
{
    m_name->clearContent();
    m_name->insertString(name);
}

void ArmyZhuanRang::onOk()
{
    const std::string name = m_name->getTextContent();
    if (name.empty())
        ShowTexttip(text(ArmyText::SuccessorEmpty), Red);
    else if (name == World::getInstance()->getPlayerData().nickName)
        ShowTexttip(text(ArmyText::SuccessorYourself), Red);
    else
        ask(MessageId::HandOverArmy, name);
}
