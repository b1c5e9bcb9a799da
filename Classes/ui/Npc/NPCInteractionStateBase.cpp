/*
 * Gives the pages of the dialogue their common course: Enter() notes the quest and draws the page,
 * Exit() takes its links away. Each link carries its action as data, which a touch hands back to
 * OnTouchEnded() to be run. init() must come before Enter(), which already needs the window.
 */
#include "ui/Npc/NPCInteractionStateBase.h"

#include "game/guide/GuideResultManager.h"
#include "game/quests/TaskMediator.h"
#include "game/world/World.h"
#include "ui/Npc/CNPCInteraction.h"

namespace
{
using LinkAction = std::function<void()>;
constexpr float LinkWidth = 300, LinkStep = 70;
}

bool NPCInteractionStateBase::init(CNPCInteraction* window)
{
    m_window = window;
    return true;
}

void NPCInteractionStateBase::Enter(int questId)
{
    m_questId = questId;
    // Hidden before show(), so that a page with rewards has to turn them on itself, as showOffer()
    // does.
    m_window->ShowReward(false);
    show();
}

void NPCInteractionStateBase::Exit()
{
    // The list is emptied along with the links, so the next link starts again at the first place.
    for (Node* link : std::exchange(m_links, {})) link->removeFromParent();
}

Task& NPCInteractionStateBase::getQuests()
{
    return *World::getInstance()->getTaskMed()->getTask();
}

const PlayerTask* NPCInteractionStateBase::getQuest() const
{
    return getQuests().getData(m_questId);
}

void NPCInteractionStateBase::reportClick(int element)
{
    tutorial().SetClickUIElement(GuideWindow::NpcDialogue, element);
}

extLabelTTF* NPCInteractionStateBase::addLink(const std::string& text, Color3 color, LinkAction action)
{
    // The third link finds a count of 2 and stands 2 * 70 = 140 below the first.
    const Point place = m_window->getFirstLinkPlace() - Point{0, getLinkCount() * LinkStep};
    extLabelTTF* link = put(m_window, CreateExtLabelTTF(text, std::move(action))).at(place).color(color).z(1);
    // A link that couldn't be made isn't counted and leaves no gap.
    if (link) m_links.push_back(link);
    return link;
}

extLabelTTF* NPCInteractionStateBase::CreateExtLabelTTF(const std::string& text, LinkAction action)
{
    extLabelTTF* link = extLabelTTF::create(text, "Arial", 20);
    if (!link) return nullptr;
    link->setNeedUnderline(true);
    link->setExtTouchHeight(25);
    link->setContentSize({LinkWidth, link->getContentSize().height});
    link->setHandler(this);
    link->setTouchEndedData(std::move(action));
    link->setTouchEnabled(true);
    put(link, Sprite::create("Npc/Direct.png")).anchor(1, 0).at(0, -5);
    return link;
}

void NPCInteractionStateBase::OnTouchEnded(Touch*, const std::any& action)
{
    const CallGuard window(m_window);   // which the link may close
    // The cast matches only the exact type LinkAction. Data of another type gives null and is
    // ignored.
    if (const auto* known = std::any_cast<LinkAction>(&action)) (*known)();
}
