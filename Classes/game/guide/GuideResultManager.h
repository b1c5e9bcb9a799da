#pragma once

#include "game/guide/GuideUIRegistry.h"
#include "proto/PlayerBase.fwd.h"

#include <map>
#include <memory>

class BottomMenu;
class CAddFunModuleButton;
class GuideBook;
class GuideTasks;
class LockScreen;
struct ITEM_ATTRIBUTE;

// The tutorial. It hears what happens in the game and leads the player on by it. A window takes part in one
// line, and its buttons in one each:
//
//     tutorial().AddUI(this, GuideWindow::Skills);
//     tutorial().AddUIElement(nullptr, close, ElementKind::Button, GuideWindow::Skills, GuideElement::Close);
//     tutorial().SetClickUIElement(GuideWindow::Skills, GuideElement::Close);
class GuideResultManager : public GuideUIRegistry
{
public:
    static GuideResultManager* GetInstance();

    // Events. They are dropped while the player is not in the world or the tutorial is suspended.
    enum class Audience
    {
        All,
        Features,
        StrongTips,
        Guides,
        Vip
    };
    void ReciveMsg(ConditionType_Enum event);
    void DistributeMsg(ConditionType_Enum event) { ReciveMsgWithObjects(event, Audience::All); }
    void ReciveMsgWithObjects(ConditionType_Enum event, Audience audience);
    void SetIsDistributeMsg(bool on);   // each call with false needs one with true; SuspendedGuide makes both
    void DeleyTimeForMsg(float delay, ConditionType_Enum event);   // resumes once, and reports; unused
    void DeleyForVipLiveUpBox();

    // A login: what this player has still to learn.
    void GuideReload();
    void parserGuiderList(const proto::playerbase::PlayerBase& message);
    void Run();
    void StopUpdate() {}   // unused
    void ChangeScene();    // the world has a new scene

    // What the conditions of the guides ask for
    void TransferNpcID(int npc);   // its dialogue opens
    void ResetNpcID();
    bool GetNpcDialogState(int npc) const { return m_npc == npc; }
    void TransferSkillID(int skill);   // the hero uses it
    bool ListenUseSkill(int skill) const { return m_usedSkill == skill; }
    void ResetListenUseSkill() { m_usedSkill.reset(); }
    void TransferSkillLevel(int skill, int level);
    void ClearSkillLevel() { m_skillLevels.clear(); }
    int GetSkillLevel(int skill) const;   // 0 when it is not recorded, -1 when none is
    void TransferShopIDForShop(int shop) { m_shop = shop; }
    int GetShopID() const { return m_shop; }             // of the store that was opened last
    void TransferSettingButtonState(BottomMenu* menu);   // the one whose fold state counts
    BottomMenu* getBottomMenu() const { return m_bottomMenu.get(); }
    int GetSettingButtonState() const;         // -1 without a menu
    bool GetResultIsFinish(int guide) const;   // true for one that the table lacks
    int GetTaskState(int quest);               // a GuideTasks::State; the quest is tracked from now on

    ITEM_ATTRIBUTE* GetBackPackItemUpdate(int playerItemId = 0) const;   // 0: the last that came or went
    ITEM_ATTRIBUTE* GetBackPackItemWithID(int itemId) const;

    CAddFunModuleButton* GetFunModulePoint() const { return m_features.get(); }
    GuideBook& getGuides() const { return *m_guides; }

    // The lock, which is switched on after the event during which it was asked for.
    void SetLockScreenRect(TargetFinder open, bool listsScroll);
    void SetDisableLockScreen();   // the player may touch everything again

private:
    GuideResultManager();
    ~GuideResultManager() override;

    void InitData();
    void attachLock();
    void runGuides(ConditionType_Enum event);
    void DeleyTimeCallBack();   // unused
    void checkVipLevelUp();
    void _UiBackPackAdd(const ITEM_ATTRIBUTE& item);
    void _UiBackPackDel(const ITEM_ATTRIBUTE& item);

    RefPtr<CAddFunModuleButton> m_features;
    RefPtr<GuideTasks> m_tasks;
    std::unique_ptr<GuideBook> m_guides;
    WeakPtr<LockScreen> m_lock;
    bool m_lockRequested = false;
    int m_suspended = 0;   // so many times
    ConditionType_Enum m_delayedEvent{};

    WeakPtr<BottomMenu> m_bottomMenu;
    int m_npc = 0, m_shop = 0, m_lastBagItem = 0;
    std::optional<int> m_usedSkill;
    std::map<int, int> m_skillLevels;
};

inline GuideResultManager& tutorial()
{
    return *GuideResultManager::GetInstance();
}

bool isPlayerPresent();   // has a name, and is in the world

// The tutorial hears nothing while this lives: for several changes in a row. Whoever wants it to look again
// reports an event afterwards.
class SuspendedGuide
{
public:
    SuspendedGuide() { tutorial().SetIsDistributeMsg(false); }
    SuspendedGuide(const SuspendedGuide&) = delete;
    SuspendedGuide& operator=(const SuspendedGuide&) = delete;
    ~SuspendedGuide() { tutorial().SetIsDistributeMsg(true); }
};
