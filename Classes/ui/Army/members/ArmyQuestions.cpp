/*
 * Builds the dialogs that confirm leaving, dissolving or upgrading an army. The first two differ
 * only in title, question and request; ArmyQuestion::init turns these into a box of text with OK
 * and Cancel. ArmyUpgrade works out its figures from the rules, sends its request on OK and closes
 * when the ArmyUpgraded notice arrives.
 */
#include "ui/Army/members/ArmyQuestions.h"

#include "common/Notices.h"
#include "common/Saturated.h"
#include "net/Requests.h"
#include "ui/Army/ArmyRules.h"
#include "ui/Army/ArmyTexts.h"
#include "ui/Army/ArmyWidgets.h"
#include "ui/widgets/notices/MsgBox.h"

bool ArmyQuestion::init(int title, const std::string& question, MessageId::Id request)
{
    if (!DialogFrame::init({590, 300}, text(title), ArmyTitle)) return false;
    Node* box = addInnerBox(110);
    put(box, Label::create(question, "Arial", 18, {.box = {box->getContentSize().width - 20, 0}}))
        .center()
        .color(Pale);
    addOkAndCancel({this, [=] { tell(request); }}, {18});
    return true;
}

ArmyQuit* ArmyQuit::create(const std::string& armyName)
{
    return created(
        new ArmyQuit, ArmyText::Quit, formatText(ArmyText::QuitQuestion, armyName), MessageId::LeaveArmy);
}

DissolutionArmy* DissolutionArmy::create()
{
    return created(
        new DissolutionArmy, ArmyText::Dissolve, text(ArmyText::DissolveQuestion), MessageId::DissolveArmy);
}

ArmyUpgrade* ArmyUpgrade::create(int develop, int level)
{
    return created(new ArmyUpgrade, develop, level);
}

bool ArmyUpgrade::init(int develop, int level)
{
    if (!DialogFrame::init({590, 380}, text(ArmyText::EventUpgrade), ArmyTitle)) return false;
    const int needed = getNeededExp(armyRules().junTuan, level), limit = getMemberLimit(level);
    // The sum is made in 64 bits and then clamped, so the highest int can't wrap to a negative
    // level.
    m_nextLevel = saturated(int64_t(level) + 1);
    // A level without a row in the rules has no limit to look up. The present limit then stands on
    // both sides of the text.
    const int nextLimit =
        rowOfLevel(armyRules().junTuan.levels, m_nextLevel) ? getMemberLimit(m_nextLevel) : limit;

    addInnerBox(190);
    const float top = getTitle()->boundingBox().y - 70;
    auto addValue = [=, this](int caption, const std::string& value, float x) {
        return put(this, Line::create({label(text(caption)), label(value, 18, Honey)}))
            .anchor(0, 1)
            .at(x, top);
    };
    const Node* line = addValue(ArmyText::DevelopmentIs, formatText("%d ", develop), 75);
    addValue(ArmyText::NeededIs, std::to_string(needed), 303);
    const std::string change = formatText(ArmyText::UpgradeBrings, limit, m_nextLevel, nextLimit);
    put(this, paragraph(change, 524, 18, Dust)).anchor(0, 1).at(33, line->boundingBox().y - 40);
    addOkAndCancel({this, &ArmyUpgrade::onOk}, {18});
    listen(UiNotice::ArmyUpgraded, &ArmyUpgrade::onUpgraded);
    return true;
}

void ArmyUpgrade::onOk(UIGButton* button)
{
    // The request goes out only when `begin` accepts it, and the button is handed over with it.
    if (m_upgrade.begin(MessageId::UpgradeArmy, button)) tell(MessageId::UpgradeArmy);
}

void ArmyUpgrade::onUpgraded()
{
    // The level shown is the one worked out in `init`, as the notice carries none to this handler.
    showNotice(formatText(ArmyText::Upgraded, m_nextLevel, getMemberLimit(m_nextLevel)));
    close();
}
