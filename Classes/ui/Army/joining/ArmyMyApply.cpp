#include "ui/Army/joining/ArmyMyApply.h"

#include "common/Notices.h"
#include "net/Requests.h"
#include "net/common/ReadNetData.h"
#include "proto/GetMyArmyApplyProto.pb.h"
#include "ui/Army/ArmyTexts.h"
#include "ui/Army/ArmyWidgets.h"
#include "ui/Army/joining/ArmyViewLegion.h"

ArmyMyApply* ArmyMyApply::create()
{
    return created(new ArmyMyApply);
}

bool ArmyMyApply::init()
{
    if (!DialogFrame::init({810, 555}, text(ArmyText::MyApplicationsTitle), {28, Amber})) return false;
    const std::vector<ArmyTable::Heading> headings{
        {ArmyText::ArmyColumn, 21},
        {ArmyText::LevelColumn, 230},
        {ArmyText::AppliedColumn, 380},
        {ArmyText::ActionColumn, 615}};
    m_table = put(this, ArmyTable::create({760, 425}, headings)).at(25, 30);
    m_list = m_table->addList<ArmyMyApplyData>(55, {this, &ArmyMyApply::fillRow});

    listen(UiNotice::MyApplications, &ArmyMyApply::onApplications);
    listen(UiNotice::WithdrawApplication, &ArmyMyApply::onApplications);
    ask(MessageId::MyApplications);
    return true;
}

void ArmyMyApply::fillRow(ListRow* row, const ArmyMyApplyData& application)
{
    const int id = application.armyId;
    row->addFrame();
    m_table->putCells(
        row, {application.name, std::to_string(application.level), fullTimeText(application.applyTime)});
    m_table->putButtons(
        row,
        {armyButton(ArmyText::View, {this, [=, this] { open(ArmyViewLegion::create(id)); }}, NarrowButton),
         armyButton(
             ArmyText::Withdraw, {this, [=] { tell(MessageId::WithdrawApplication, id); }}, NarrowButton)});
}

void ArmyMyApply::onApplications(const CReadNetData& packet)
{
    const auto message = packet.parse<proto::getMyArmyApply::GetMyArmyApply>();
    std::vector<ArmyMyApplyData> applications;
    for (const auto& entry : message.myarmyapply())
        applications.push_back({entry.name(), entry.level(), int(entry.applytime() / 1000), entry.armyid()});
    m_list->setRecords(std::move(applications));
}
