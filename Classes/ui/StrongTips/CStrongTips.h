#pragma once

#include "common/Notices.h"
#include "game/guide/GuideIds.h"
#include "ui/StrongTips/Readiness.h"

#include <deque>

struct DesignationData;
struct ITEM_ATTRIBUTE;

namespace StrengthNotice
{
constexpr NoticeWith<StrongTipsNotice::Reply, Node&> Show{655};   // puts a `StrengthView` into the node
constexpr NoticeWith<StrongTipsNotice::Reply, void> Rated{656};   // the server's rating has come
}

struct _GifBagData   // a gift bag that can be opened from a level on
{
    int lv = 0, id = 0;
    std::string text;
};

enum class EStrongTipsType
{
    Equipment,
    SkillPoints,
    Defeat,
    NoPotions,
    GiftBag,
    Title,
    Culture
};

struct _OpenTipsData   // a tip; its kind uses some of the fields
{
    EStrongTipsType nType{};
    int nPlayerItemId = 0, nItemId = 0;   // of equipment or a gift bag; nItemId is 0 once the bag is gone
    int nSlot = 0, nAddFight = 0;
    int nReplacedId = 0;   // the item worn there, which may hand its strength on
    std::string strText = "", strItemName = "";
    int nDesignationId = 0, nCopyId = 0;

    bool operator==(const _OpenTipsData&) const = default;
};

// Tells the player how he can become stronger, a small window at a time. The tips wait in a queue, and the
// first one shows while nothing else is open in a town.
class CStrongTips : public Object
{
public:
    static CStrongTips* GetInstence();

    void RecvMsg(ConditionType_Enum event);
    void ReSetData();   // at a login
    const std::vector<_GifBagData>& GetGifBagXmlData() const { return m_vGifBagData; }
    const std::deque<_OpenTipsData>& getTips() const { return m_vTipsQueue; }

    // Null for a dungeon that asks for nothing. The target is the feature that the advice recommends;
    // `collect` draws lots among all that apply.
    Node* CheckForCopyMap(int copyId) const;
    Node* CheckForDeath(int copyId, int* target, bool collect) const;

    // For the tips' windows
    void RemoveFirstTips();
    void ShowNextTips();
    void WearEquipment();

private:
    CStrongTips();

    void LoadGifBagXml();
    void LoadCheckMapXml();
    void UiAddNewDesignation(const DesignationData& title);
    void NetGetFightNoticeData(const CReadNetData& packet);
    void forgetHero() { m_stFightNotice = {}; }
    void NetSkillZhanHun();
    void NetInitJueSeStrongData(const CReadNetData& packet);
    void NetShowJueSeStrongTips(Node& parent);

    void searchBag();   // for gifts, then for equipment
    void queueFor(ConditionType_Enum event);
    void queueOnce(const _OpenTipsData& tip);
    void queueDefeat();
    void RecvMsgForGifData(ConditionType_Enum event);
    void queueGiftBag(const _GifBagData& gift, const ITEM_ATTRIBUTE* item);
    void SetRoleMenuIconEffect(int exceptPlayerItemId) const;
    void CheckEquipmentForTips();
    void queueEquipment(const ITEM_ATTRIBUTE* item);
    void dropTipAbout(int playerItemId);

    bool renewFirstTip();   // false when it has nothing to advise any more
    void ShowFirstTips();
    void DisableFirstTips();
    void showOrHide();

    std::deque<_OpenTipsData> m_vTipsQueue;
    std::vector<_GifBagData> m_vGifBagData;
    std::map<int, __CheckCopyMapData> m_mapCheckCopyData;
    __FightNoticeData m_stFightNotice;
    std::array<int, 6> m_ratings{};   // of the hero's strength, as the server sends them
    bool m_hasSearchedBag = false;    // since the login
    int m_nSkillPointMark = -1;       // the thousands that he had last
};

// Asks before equipment is worn that binds then.
void NewEquipmentBindingMsg(int playerItemId, Handler<Object*> ok, Handler<Object*> cancel);
