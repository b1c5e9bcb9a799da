/*
 * Lists the player's open applications with the time of each, and lets him view the army or
 * withdraw. Nothing is taken off the list at the tap: a withdrawal only sends a request, and the
 * rows change when onApplications gets the reply.
 */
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
    if (!DialogFrame::init({810, 555}, text(ArmyText::MyApplicationsTitle), {28, Amber}, {.titleDrop = 52}))
        return false;
    const std::vector<ArmyTable::Heading> headings{
        {ArmyText::ArmyColumn, 21},
        {ArmyText::LevelColumn, 80},
        {ArmyText::AppliedColumn, 80},
        {ArmyText::ActionColumn, 200}};
    m_table = put(this, ArmyTable::create({25, 30, 760, 425}, headings));
    m_list = m_table->addList<ArmyMyApplyData>({30, 34, 730, 0}, {760, 55}, {this, &ArmyMyApply::fillRow});

    listen(UiNotice::MyApplications, &ArmyMyApply::onApplications);
    // The reply to a withdrawal is read as a full list too, so the same handler replaces all rows
    // with it.
    listen(UiNotice::WithdrawApplication, &ArmyMyApply::onApplications);
    ask(MessageId::MyApplications);
    return true;
}

void ArmyMyApply::fillRow(ListRow* row, const ArmyMyApplyData& application)
{
    // Copied for the two buttons, which may be tapped long after the record has been passed in.
    const int id = application.armyId;
    const Size narrow = buttonSize(0.7f);
    row->addFrame();
    m_table->putCells(
        row, {application.name, std::to_string(application.level), fullTimeText(application.applyTime)}, {18},
        {armyButton(ArmyText::View, {this, [=, this] { open(ArmyViewLegion::create(id)); }}, narrow),
         armyButton(ArmyText::Withdraw, {this, [=] { ask(MessageId::WithdrawApplication, id); }}, narrow)});
}

void ArmyMyApply::onApplications(const CReadNetData& packet)
{
    const auto message = packet.parse<proto::getMyArmyApply::GetMyArmyApply>();
    std::vector<ArmyMyApplyData> applications;
    // The server's time is in milliseconds and is divided before it becomes an int, which would
    // overflow after less than 25 days of them. 3000000000 becomes 3000000, and parts of a second
    // are dropped.
    for (const auto& entry : message.myarmyapply())
        applications.push_back({entry.name(), entry.level(), int(entry.applytime() / 1000), entry.armyid()});
    m_list->setRecords(std::move(applications));
}
