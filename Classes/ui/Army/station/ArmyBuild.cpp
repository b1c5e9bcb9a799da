/*
 * Takes a payment for one building and shows how far that building is from its next level.
 * ArmyPayment supplies the purses, the currencies and the amount, and this class supplies the
 * request and the progress line. On ArmyNotice::Built it tells the gain and rebuilds the line, for
 * which the building's window has already set the lacking experience.
 */
#include "ui/Army/station/ArmyBuild.h"

#include "net/Requests.h"
#include "net/common/ReadNetData.h"
#include "ui/Army/ArmyNotices.h"
#include "ui/Army/ArmyTexts.h"
#include "ui/Army/ArmyWidgets.h"
#include "ui/widgets/Pictures.h"
#include "ui/widgets/notices/texttip.h"

ArmyBuild* ArmyBuild::create(e_ArmyType type, int lacking, int nextLevel, int experience)
{
    return created(new ArmyBuild, type, lacking, nextLevel, experience);
}

bool ArmyBuild::init(e_ArmyType type, int lacking, int nextLevel, int experience)
{
    // Only hall, statue and library have rules of their own. Without this check getBuildingRules
    // would answer with the library's for other types.
    if (type < ArmyHallType || type > ArmyLibraryType) return false;
    const ArmyEXP& rules = getBuildingRules(type);
    if (!ArmyPayment::init({690, 475}, ArmyText::Build, {rules.moJing, rules.jinBi, 1})) return false;
    m_type = type;
    m_lacking = lacking;
    m_nextLevel = nextLevel;
    m_experience = experience;

    putBox(this, {25, 25, 640, 290});
    const float silverX = getContentSize().width / 2 + 19;
    // Centres the text in a strip 74 high that starts at y 315: a label 24 high is placed at 340.
    addPurses({38, 315 + (74 - label("0")->getContentSize().height) / 2}, silverX);
    showProgress();
    addCurrencies({38, 192}, silverX, rules.moJing);
    addAmount({140, 130}, ArmyText::BuildCosts, Pale);
    addButtons(ArmyText::Build, 60);
    listen(ArmyNotice::Built, &ArmyBuild::onBuilt);
    return true;
}

void ArmyBuild::send(int amount, Currency currency)
{
    ask(MessageId::BuildForArmy, int(m_type), amount, int(currency));
}

void ArmyBuild::showProgress()
{
    auto number = [](int value) { return label(std::to_string(value), 18, Honey); };
    const std::string& name = getBuildingName(m_type);
    // A next level beyond TopArmyLevel means that the building is complete, so no figures are
    // shown.
    Line* line =
        m_nextLevel > TopArmyLevel
            ? Line::create({label(name + text(ArmyText::IsComplete))})
            : Line::create(
                  {label(name + text(ArmyText::Lacks)), number(m_lacking), label(text(ArmyText::ToReach)),
                   number(m_nextLevel), label(text(ArmyText::Levels))});
    // The line is made anew each time because its parts differ between the two cases; the old one
    // must go first or both would overlap.
    if (m_progress) m_progress->removeFromParent();
    m_progress = put(this, line).at(38, 260);
}

void ArmyBuild::onBuilt(const CReadNetData& packet)
{
    int type, experience, level, unused;
    std::string message;
    if (!packet.read(type, experience, level)) return;
    packet.read(type, experience, level, unused, message);
    // Without a message from the server the gain is the difference to the experience known so far:
    // 620 after 500 tells 120. So m_experience may be renewed only after this.
    if (message.empty())
        message = getBuildingName(m_type) + text(ArmyText::HasGained) +
                  std::to_string(int64_t(experience) - m_experience) + text(ArmyText::NowAtLevel) +
                  std::to_string(level) + text(ArmyText::NowAtLevelEnd);
    ShowTexttip(message, Green);

    // At the top level this gives TopArmyLevel + 1, the value that showProgress takes as complete.
    m_nextLevel = std::min(level, TopArmyLevel) + 1;
    m_experience = experience;
    showProgress();
}
