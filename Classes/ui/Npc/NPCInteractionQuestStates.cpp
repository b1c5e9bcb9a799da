/*
 * Runs the pages of a single quest: taking it, its talk, handing it in, and the reminder while it
 * runs. To take a quest or hand it in, a link passes a Deal to request(), and the server's reply
 * arrives in OnLoadingCallBack(). That plays the effect and the sound, then either returns to the
 * opening page or closes the window and lets moveOn() lead the hero further. The talk page
 * inherits from the accepting page and so takes its quest through the same take() and moveOn().
 */
#include "ui/Npc/NPCInteractionQuestStates.h"

#include "game/Effect/EffectFactory.h"
#include "game/actors/Player.h"
#include "game/guide/GuideIds.h"
#include "game/quests/QuestNotices.h"
#include "game/quests/TaskMediator.h"
#include "game/records/PlayerData.h"
#include "game/world/Music.h"
#include "game/world/OwnPlayer.h"
#include "game/world/World.h"
#include "net/MessageIds.h"
#include "ui/Npc/CNPCInteraction.h"
#include "ui/Npc/NpcTexts.h"
#include "ui/Tooltip/ShowTooltip.h"
#include "ui/widgets/notices/LoadingManager.h"
#include "ui/widgets/texts/Caption.h"

namespace
{
constexpr int TakenEffect = 101, HandedInEffect = 102;
constexpr int TakenSound = 20022, HandedInSound = 20023;
}

void NPCInteractionQuestState::showOffer(const std::string& words, const std::string& link)
{
    m_window->say(words);
    m_window->ShowReward(true);
    m_window->fillReward(getQuest()->baseTask, this);
    addQuestLink(link);
}

extLabelTTF* NPCInteractionQuestState::addQuestLink(const std::string& text)
{
    return addLink(text, Turquoise, [this] {
        // Looked up at the click, not when the link is made. If the quest has gone meanwhile, the
        // click does nothing.
        if (const PlayerTask* quest = getQuest()) onLink(*quest);
    });
}

void NPCInteractionQuestState::onClick(ItemFrame* frame)
{
    ShowTooltipByItemId(
        frame->getTouchPoint(), frame->getItemId(), TOOLTIP_NOTIFY_NONE, {}, frame->getItemCount());
}

void NPCInteractionQuestState::request(const Deal& deal)
{
    notify(deal.notice, m_questId);
    // The handler keeps its own copy of the deal, because the reference leads to a temporary of
    // the caller that is gone when the reply comes.
    const Handler<int> onReply(this, [=, this](int errorCode) { OnLoadingCallBack(deal, errorCode); });
    LoadingManager::Instance()->Enter(onReply, deal.reply, 10, deal.request);
}

void NPCInteractionQuestState::OnLoadingCallBack(const Deal& deal, int errorCode)
{
    // The window owns this page through its manager, and moveOn() still reads the page's fields
    // after ClosePanel(). So the guard comes before everything else and lasts until the end of the
    // call.
    const CallGuard window(m_window);
    // An error leaves this false, so a failed deal closes the window too, but without effect,
    // sound or moveOn().
    const bool stays = errorCode == 0 && hasAnotherQuest(deal.status);
    if (errorCode == 0)
    {
        if (Player* hero = Player::getLocalPlayer())
            EffectFactory::GetInstance()->CreateEffect(EffectOnHero, hero, deal.effect, {});
        playSound(deal.sound);
    }
    if (stays) return m_window->ChangeState(NPCInteractionStateType::Open);
    m_window->ClosePanel();   // first, for the world map doesn't open behind it
    if (errorCode == 0) moveOn();
}

bool NPCInteractionQuestState::hasAnotherQuest(int status) const
{
    const int npc = m_window->GetSourseNpc()->getId();
    // The quest just dealt with is left out by its id, whatever status the map gives it at this
    // moment.
    for (const auto& [id, quest] : getQuests().getTaskMap())
        if (id != m_questId && quest.status == status && quest.baseTask.recvNpcId == npc &&
            quest.lowestLevel <= player().level)
            return true;
    return false;
}

// Taking a quest

void NPCInteractionAcceptState::show()
{
    if (const PlayerTask* quest = getQuest())
        showOffer(quest->baseTask.recvText, quest->baseTask.questionText);
}

void NPCInteractionAcceptState::onLink(const PlayerTask& quest)
{
    // Without a talk the quest is requested at once. Otherwise the talk page takes over and
    // requests it after its last line.
    if (quest.baseTask.taskTalk.empty())
        take();
    else
        m_window->ChangeState(NPCInteractionStateType::Talk, m_questId);
    reportClick(NpcElement::Accept);
}

void NPCInteractionAcceptState::take()
{
    request(
        {QuestNotice::Take, MessageId::TakeQuest, MessageId::QuestTaken, TaskStatus::Offered, TakenEffect,
         TakenSound});
}

void NPCInteractionAcceptState::moveOn()
{
    World::getInstance()->getTaskMed()->onAutoTask(0);
}

void NPCInteractionTalkState::show()
{
    m_window->say("");   // the lines need its room
    showLine(0);
}

void NPCInteractionTalkState::showLine(std::size_t line)
{
    const PlayerTask* quest = getQuest();
    // Covers an empty talk, and also a quest that was replaced by one with fewer lines since the
    // last click.
    if (!quest || line >= quest->baseTask.taskTalk.size()) return;
    m_line = line;
    const std::string words = quest->baseTask.taskTalk[line].content;
    // The old line has to go first: addLink() places by the number of links, so the new line would
    // otherwise stand one step lower.
    Exit();
    if (extLabelTTF* link = addQuestLink(words)) link->wrap(300);
}

void NPCInteractionTalkState::onLink(const PlayerTask& quest)
{
    if (m_line + 1 < quest.baseTask.taskTalk.size()) return showLine(m_line + 1);
    Exit();
    m_window->say(quest.baseTask.recvText);
    take();
}

// Handing it in

void NPCInteractionSubmitState::show()
{
    if (const PlayerTask* quest = getQuest())
        showOffer(quest->baseTask.answerText, quest->baseTask.submitButtonText);
}

void NPCInteractionSubmitState::onLink(const PlayerTask& quest)
{
    m_nextNpcId = quest.nextNpcId;
    m_nextMapId = quest.nextMapId;
    // Here the request and the awaited reply share one message id, while taking a quest uses two.
    request(
        {QuestNotice::HandIn, MessageId::CompleteQuest, MessageId::CompleteQuest, TaskStatus::Ready,
         HandedInEffect, HandedInSound});
    reportClick(NpcElement::HandIn);
}

void NPCInteractionSubmitState::moveOn()
{
    World::getInstance()->getTaskMed()->moveToNpc(m_nextNpcId, m_nextMapId);
}

// In between

void NPCInteractionRecvingState::show()
{
    m_window->say(text(NpcText::NotDoneYet));
    addLink(text(NpcText::GoOn), Yellow, [this] { onLink(); });
}

void NPCInteractionRecvingState::onLink()
{
    if (!getQuest()) return;
    // Reading m_questId after this relies on the guard that OnTouchEnded() holds on the window
    // while the link's action runs.
    m_window->ClosePanel();
    World::getInstance()->getTaskMed()->onAutoTask(m_questId);
}
