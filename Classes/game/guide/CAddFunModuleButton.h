#pragma once

#include "engine/base/Geometry.h"
#include "engine/base/Object.h"
#include "game/guide/FeatureTable.h"
#include "game/guide/GuideIds.h"
#include "proto/PlayerBase.fwd.h"

#include <deque>
#include <vector>

class FeatureAnnouncement;
struct _xmlNode;

struct FunModuleButtonData   // a feature as the data describes it
{
    int id = 0;
    int father = 0;   // the feature whose button stands for it; 0: its own
    int openLv = 0;
    int taskid = 0;       // the quest that must be finished first
    int activities = 0;   // not 0: it is open only while its activity runs
    std::string name, desc;
    bool isOpen = true;

    void parse(const _xmlNode* row);
};

// Knows which features the player may use. One that opens during play is announced as soon as the main screen
// is free, one after another.
class CAddFunModuleButton : public Object
{
public:
    CAddFunModuleButton() { LoadXml(); }
    void LoadXml();

    // At a login, in this order; then the first LevelChanged closes what the player's level doesn't reach.
    void ResetData();
    void NetGetNotOpenFun(const proto::playerbase::PlayerBase& message);

    bool ReciveMsg(ConditionType_Enum event);             // true when announcements begin
    bool Update();                                        // the same; queues what may open now
    bool IsWaitForOpen() const { return m_announcing; }   // unused
    bool CheckAndAutoOpenUIFunction();   // once a login: true when a window is going to open by itself

    bool GetFunModuleButtonIsOpen(int feature, bool showTip);   // opens it when its time has come
    void SetFunModuleButtonIsOpen(int feature, bool open);
    int GetFunModuleOpenLevel(int feature);
    static bool IsHasActiveButton(int feature);
    static FeatureInfo::Announcement GetPosType(int feature) { return featureInfo(feature).announcement; }
    static std::string GetIconName(int feature);   // empty when it has none

private:
    struct FunModuleButtonWaitOpenData
    {
        int feature;
        int target;   // to whose button the icon flies
        FeatureInfo::Announcement kind;
        std::string text;
    };

    FunModuleButtonData* find(int feature);
    bool isQueued(int feature) const;

    void RunAction();
    bool isReadyFor(const FunModuleButtonWaitOpenData& entry) const;
    void show(const FunModuleButtonWaitOpenData& entry);
    void onTapped();
    Point makeRoomForButton() const;
    void ActionEndCallBack();
    void onAnnouncementLeft();
    void stopAnnouncing();
    void RunActionForOpenUI();

    std::vector<FunModuleButtonData> m_vAllButtonData;
    std::deque<FunModuleButtonWaitOpenData> m_queue;
    WeakPtr<FeatureAnnouncement> m_shown;   // of the queue's first entry
    bool m_announcing = false;
    bool m_levelChecked = false, m_autoOpenChecked = false;   // since the login
    bool m_loginRewardWaits = false;                          // its window opens before all announcements
};
