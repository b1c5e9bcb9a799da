/*
 * Shows one army's details, with buttons to apply to it and to write to its leader. The labels are
 * made first with empty or zero values, then the army is requested by its id, and onArmy fills
 * them from the reply. The reply is also kept in m_army, from which writeToLeader takes the
 * leader's name.
 */
#include "ui/Army/joining/ArmyViewLegion.h"

#include "common/Notices.h"
#include "game/world/OwnPlayer.h"
#include "net/Requests.h"
#include "net/common/ReadNetData.h"
#include "proto/GetArmyProto.pb.h"
#include "ui/Army/ArmyRules.h"
#include "ui/Army/ArmyTexts.h"
#include "ui/Army/ArmyWidgets.h"
#include "ui/Mail/ArmyMailView.h"
#include "ui/widgets/Pictures.h"

namespace
{
constexpr Size WindowSize{717, 535};
}

ArmyViewLegion* ArmyViewLegion::create(int armyId)
{
    return created(new ArmyViewLegion, armyId);
}

bool ArmyViewLegion::init(int armyId)
{
    if (!DialogFrame::init(WindowSize, text(ArmyText::View), ArmyTitle, {.titleDrop = 51})) return false;
    // The rows are set apart by the height of the text plus 30. At a height of 20 they stand at
    // 400, 350 and 300.
    const float middle = WindowSize.width / 2, step = label("0")->getContentSize().height + 30;
    m_name = addValue(ArmyText::NameIs, {45, 400}, "");
    m_level = addValue(ArmyText::LevelIs, {45, 400 - step}, "0");
    m_members = addValue(ArmyText::MemberCountIs, {45, 400 - 2 * step}, "0");
    m_owner = addValue(ArmyText::LeaderIs, {middle, 400}, "");
    m_develop = addValue(ArmyText::DevelopmentIs, {middle, 400 - step}, "0");

    const Rect heading =
        put(this, label(text(ArmyText::DescriptionIs), 18, Dust)).anchor(0, 1).at(45, 268)->boundingBox();
    Node* box = putBox(this, {heading.right() + 10, 83, 510, 185});
    m_description = put(box, paragraph(text(ArmyText::Description), 494, 20, Dust)).anchor(0, 0).at(8, 4);
    // The text gets 16 less than its box each way: 510 - 16 = 494 and 185 - 16 = 169.
    m_description->setBox({494, 169});
    addButtons(armyId);

    listen(UiNotice::ArmyInfo, &ArmyViewLegion::onArmy);
    // Once the application is answered there is nothing more to do here, so the window closes.
    listen(UiNotice::ApplyToArmy, &ArmyViewLegion::close);
    ask(MessageId::ArmyInfo, armyId);
    return true;
}

// Returns the label of the value and not the line around it, so that onArmy can change the value
// while the caption stays.
Label* ArmyViewLegion::addValue(int caption, Point place, const std::string& value)
{
    Label* shown = label(value);
    put(this, Line::create({label(text(caption), 18, Dust), shown}, 10)).at(place);
    return shown;
}

void ArmyViewLegion::addButtons(int armyId)
{
    Line* buttons = put(this, Line::create({}, 21)).anchor(0.5f, 0).at(WindowSize.width / 2, 20);
    // Only a player without an army can apply. For the others the centred line holds just the
    // contact button.
    if (player().armyId == 0)
        buttons->append(
            textButton(text(ArmyText::Apply), {this, [=] { ask(MessageId::ApplyToArmy, armyId); }}));
    buttons->append(textButton(text(ArmyText::Contact), {this, &ArmyViewLegion::writeToLeader}));
}

void ArmyViewLegion::onArmy(const CReadNetData& packet)
{
    parserGetArmy(m_army, packet.parse<proto::getArmy::Army>());
    m_name->setText(m_army.name);
    m_owner->setText(m_army.owner);
    m_level->setText(std::to_string(m_army.level));
    m_develop->setText(std::to_string(m_army.develop));
    // The limit isn't part of the message; it follows from the army's level.
    m_members->setText(formatText("%d/%d", m_army.armyNumber, getMemberLimit(m_army.level)));
    // An army without a description gets a text that says so, instead of an empty box.
    m_description->setText(m_army.description.empty() ? text(ArmyText::NoDescription) : m_army.description);
}

void ArmyViewLegion::writeToLeader()
{
    // The name is read at the tap, so it is the one from the latest reply.
    open(ArmyMailView::createArmyView(ArmyMailView::ToPlayer, m_army.owner));
}
