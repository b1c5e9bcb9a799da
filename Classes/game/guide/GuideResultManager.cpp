/*
 * Receives the game's events and passes each in turn to the features, the strong tips, the guides
 * and the VIP check, unless the tutorial is suspended or the player is out of the world. The
 * Transfer methods that report an event store their fact first, so that whoever hears it can
 * already ask for the fact. While the guides run they can request the screen lock, which goes on
 * when the run is over. A login goes through GuideReload, which clears the old player's state and
 * then loads the table.
 */
#include "game/guide/GuideResultManager.h"

#include "common/Notices.h"
#include "game/guide/CAddFunModuleButton.h"
#include "game/guide/GuideBook.h"
#include "game/guide/GuideTasks.h"
#include "game/guide/LockScreen.h"
#include "game/items/ItemAttribute.h"
#include "game/records/PlayerData.h"
#include "game/vip/VIPMediator.h"
#include "game/world/OwnPlayer.h"
#include "game/world/World.h"
#include "proto/PlayerBase.pb.h"
#include "ui/Shell/menus/BottomMenu.h"
#include "ui/StrongTips/CStrongTips.h"

namespace
{
constexpr int LockTag = 49846;

void createVipLvlUP(Node*) {}   // its window, VipLvlUp, waits to be used
}

bool isPlayerPresent()
{
    const World* world = World::getInstance();
    return world->m_bInGame && !player().nickName.empty();
}

GuideResultManager* GuideResultManager::GetInstance()
{
    // Built at the first call and never deleted, so code that runs while the program shuts down
    // can still call it.
    static auto& instance = *new GuideResultManager;
    return &instance;
}

GuideResultManager::GuideResultManager()
    : m_features(new CAddFunModuleButton),
      m_tasks(new GuideTasks),
      m_guides(new GuideBook)
{
    listen(UiNotice::ItemAdded, &GuideResultManager::_UiBackPackAdd);
    listen(UiNotice::ItemGone, &GuideResultManager::_UiBackPackDel);
}

// Defaulted here and not in the header, where GuideBook is only declared and unique_ptr could not
// delete it.
GuideResultManager::~GuideResultManager() = default;

void GuideResultManager::GuideReload()
{
    {
        const SuspendedGuide quiet;
        m_guides->clear();
        m_tasks->clear();
        forgetWindows();
        m_features->ResetData();
        InitData();
    }
    // Has to follow the clearing of the tasks: loading a condition about a quest starts tracking
    // that quest, and a later clear would lose it.
    m_guides->LoadXml();
    CStrongTips::GetInstence()->ReSetData();
}

void GuideResultManager::InitData()
{
    // m_suspended is left out of this reset, because GuideReload calls it with a SuspendedGuide
    // alive and a zero would end the silence early.
    if (m_lock) m_lock->removeFromParent();
    m_lock = nullptr;
    m_bottomMenu = nullptr;
    m_npc = m_shop = m_lastBagItem = 0;
    m_usedSkill.reset();
    m_skillLevels.clear();
}

void GuideResultManager::parserGuiderList(const proto::playerbase::PlayerBase& message)
{
    for (int guide : message.guidelist()) m_guides->SetResultIsFinish(guide, true);
}

void GuideResultManager::Run()
{
    if (!m_guides->isEmpty()) attachLock();
}

// The old scene's windows leave it only in the next frame, when their successors may have registered.
void GuideResultManager::ChangeScene()
{
    forgetWindows();
    m_bottomMenu = nullptr;
    attachLock();
}

void GuideResultManager::attachLock()
{
    Node* scene = World::getInstance()->getScene();
    // A scene keeps the lock it has, so calling this twice is harmless; a lock left in the old
    // scene has another parent and is replaced.
    if (!scene || (m_lock && m_lock->getParent() == scene)) return;
    m_lock = static_cast<LockScreen*>(put(scene, LockScreen::create()).tag(LockTag));
}

void GuideResultManager::ReciveMsg(ConditionType_Enum event)
{
    DistributeMsg(event);
    // A click counts for one event. This runs even when the event was dropped, so that an old
    // click cannot satisfy a condition later.
    forgetClick();
}

void GuideResultManager::ReciveMsgWithObjects(ConditionType_Enum event, Audience audience)
{
    if (m_suspended > 0 || !World::getInstance()->m_bInGame) return;
    auto hears = [audience](Audience one) { return audience == Audience::All || audience == one; };
    if (hears(Audience::Features)) m_features->ReciveMsg(event);
    if (hears(Audience::StrongTips)) CStrongTips::GetInstence()->RecvMsg(event);
    if (hears(Audience::Guides)) runGuides(event);
    if (hears(Audience::Vip) && VIPMediator::getInstance()->getVipIsLvlUP()) DeleyForVipLiveUpBox();
}

void GuideResultManager::runGuides(ConditionType_Enum event)
{
    // Cleared first, so that only a request made during this run of the guides switches the lock
    // on.
    m_lockRequested = false;
    if (m_guides->run(event) && m_lockRequested && m_lock) m_lock->SetEnable(true);
}

void GuideResultManager::SetIsDistributeMsg(bool on)
{
    // Counts nested suspensions: after false, false, true it stands at 1 and events are still
    // dropped. A surplus true leaves it at 0.
    m_suspended = std::max(m_suspended + (on ? -1 : 1), 0);
}

void GuideResultManager::DeleyTimeForMsg(float delay, ConditionType_Enum event)
{
    m_delayedEvent = event;
    if (delay <= 0) return DeleyTimeCallBack();
    Scheduler::get().scheduleOnce({this, &GuideResultManager::DeleyTimeCallBack}, delay);
}

void GuideResultManager::DeleyTimeCallBack()
{
    SetIsDistributeMsg(true);
    ReciveMsg(m_delayedEvent);
}

void GuideResultManager::DeleyForVipLiveUpBox()
{
    Scheduler::get().schedule({this, &GuideResultManager::checkVipLevelUp}, 0);
}

void GuideResultManager::checkVipLevelUp()
{
    if (!VIPMediator::getInstance()->getVipIsLvlUP())
        Scheduler::get().cancel(this, MethodKey(&GuideResultManager::checkVipLevelUp));
    else if (isOnTop(GuideWindow::MainScreen))
        createVipLvlUP(World::getInstance()->getScene());
}

void GuideResultManager::TransferNpcID(int npc)
{
    m_npc = npc;
    ReciveMsg(ConditionType_Enum::NpcDialogue);
}

void GuideResultManager::ResetNpcID()
{
    // Closing is reported like an opening, with -1 as the npc, so steps that depend on the
    // dialogue are asked again.
    TransferNpcID(-1);
}

void GuideResultManager::TransferSkillID(int skill)
{
    m_usedSkill = skill;
    ReciveMsg(ConditionType_Enum::SkillUsed);
}

void GuideResultManager::TransferSkillLevel(int skill, int level)
{
    // insert_or_assign gives true only for a new key: skill 7 at level 1 is reported, and its rise
    // to level 2 is stored without an event.
    const bool isNew = m_skillLevels.insert_or_assign(skill, level).second;
    if (isNew) ReciveMsg(ConditionType_Enum::SkillLevels);
}

int GuideResultManager::GetSkillLevel(int skill) const
{
    if (m_skillLevels.empty()) return -1;
    auto found = m_skillLevels.find(skill);
    return found != m_skillLevels.end() ? found->second : 0;
}

void GuideResultManager::TransferSettingButtonState(BottomMenu* menu)
{
    m_bottomMenu = menu;
}

int GuideResultManager::GetSettingButtonState() const
{
    return m_bottomMenu ? m_bottomMenu->getMenuState() : -1;
}

bool GuideResultManager::GetResultIsFinish(int guide) const
{
    return m_guides->GetResultIsFinish(guide);
}

int GuideResultManager::GetTaskState(int quest)
{
    return m_tasks->GetTaskState(quest);
}

void GuideResultManager::_UiBackPackAdd(const ITEM_ATTRIBUTE& item)
{
    m_lastBagItem = item.playerItemId;
    ReciveMsg(ConditionType_Enum::ItemAdded);
}

void GuideResultManager::_UiBackPackDel(const ITEM_ATTRIBUTE& item)
{
    m_lastBagItem = item.playerItemId;
    ReciveMsg(ConditionType_Enum::ItemDeleted);
}

ITEM_ATTRIBUTE* GuideResultManager::GetBackPackItemUpdate(int playerItemId) const
{
    return World::getInstance()->getItemById(playerItemId ? playerItemId : m_lastBagItem);
}

ITEM_ATTRIBUTE* GuideResultManager::GetBackPackItemWithID(int itemId) const
{
    for (const auto& [playerItemId, item] : World::getInstance()->getPlayerItemsMap())
        if (item->itemId == itemId) return item.get();
    return nullptr;
}

void GuideResultManager::SetLockScreenRect(TargetFinder open, bool listsScroll)
{
    if (!m_lock) return;
    m_lock->SetTrack(std::move(open), listsScroll);
    // Only noted here, for runGuides to act on. Outside a run of the guides the note has no
    // effect, as the next run clears it.
    m_lockRequested = true;
}

void GuideResultManager::SetDisableLockScreen()
{
    if (m_lock) m_lock->SetEnable(false);
}
