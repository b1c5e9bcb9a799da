/*
 * Keeps the player's skills by id and brings them up to date from three kinds of reply. The full
 * list and the reset replace the map, an upgrade is merged into it, and each of them then notifies
 * the listeners of the change. The view is made once, on the first full list and after the map is
 * filled; later replies reach it through the notice.
 */
#include "ui/Skills/SkillPanel.h"

#include "common/Texts.h"
#include "common/nodes/Screen.h"
#include "game/guide/GuideResultManager.h"
#include "game/records/PlayerData.h"
#include "game/world/OwnPlayer.h"
#include "net/Requests.h"
#include "net/common/ReadNetData.h"
#include "ui/Skills/SkillTexts.h"
#include "ui/Skills/SkillView.h"
#include "ui/widgets/notices/MsgBox.h"
#include "ui/widgets/notices/PendingReply.h"
#include "ui/widgets/notices/texttip.h"

namespace
{
void updateTutorial(const std::map<int, SkillProtos>& skills)
{
    tutorial().ClearSkillLevel();
    {
        // Lasts until the closing brace, so the message below goes out after it has ended and with
        // all the levels handed over.
        const SuspendedGuide quiet;
        for (const auto& [id, skill] : skills) tutorial().TransferSkillLevel(id, skill.skillLevel);
    }
    tutorial().ReciveMsg(ConditionType_Enum::SkillLevels);
}
}

SkillPanel* SkillPanel::create()
{
    return created(new SkillPanel);
}

bool SkillPanel::init()
{
    if (!GameWindow::init(getScreenSize())) return false;

    announceEnd();
    listen(UiNotice::SkillList, &SkillPanel::getNetSkillProtos);
    listen(UiNotice::UpgradeSkill, &SkillPanel::getNetSkillUpgrade);
    listen(UiNotice::ResetSkills, &SkillPanel::getNetSkillWash);
    listen(UiNotice::SkillPoints, &SkillPanel::updateSp);
    tutorial().AddUI(this, GuideWindow::Skills);
    // Sent after the listeners are registered, so that no reply can arrive unheard.
    sendGetSkillProtos();
    return true;
}

void SkillPanel::sendGetSkillProtos()
{
    tell(MessageId::SkillList);
    closeUnlessAnswered(this, MessageId::SkillList);
}

void SkillPanel::exitButtonCallBack()
{
    removeFromParent();
    tutorial().SetClickUIElement(GuideWindow::Skills, GuideElement::Close);
}

void SkillPanel::replaceSkills(const std::vector<SkillProtos>& skills)
{
    m_mapSkillProtos.clear();
    // emplace leaves an existing entry alone, so of two records with one skill id the first stays.
    for (const SkillProtos& skill : skills) m_mapSkillProtos.emplace(skill.skillId, skill);
    notify(SkillNotice::SkillsChanged);
}

void SkillPanel::getNetSkillProtos(const CReadNetData& packet)
{
    replaceSkills(readSkills(packet));
    updateTutorial(m_mapSkillProtos);
    if (!m_pSkillView) m_pSkillView = put(this, SkillView::create(this, player().occupation));
}

void SkillPanel::getNetSkillUpgrade(const CReadNetData& packet)
{
    // The map is not cleared here: skills that the reply does not name keep their level, and a
    // named one is overwritten or added.
    for (const SkillProtos& skill : readSkills(packet)) m_mapSkillProtos[skill.skillId] = skill;
    {
        const SuspendedGuide quiet;
        notify(SkillNotice::SkillsChanged);
    }
    updateTutorial(m_mapSkillProtos);
    ShowTexttip(text(SkillText::Upgraded), Green);
}

void SkillPanel::getNetSkillWash(const CReadNetData& packet)
{
    replaceSkills(readSkills(packet));
    showNotice(text(SkillText::WereReset));
}
