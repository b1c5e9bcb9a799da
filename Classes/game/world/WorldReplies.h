#pragma once

#include "game/world/World.h"
#include "net/MessageIds.h"
#include "net/common/ReadNetData.h"

// What the server's replies do to the player, and to what belongs to him.
struct World::Replies
{
    struct Route
    {
        MessageId::Id id;
        void (*change)(CReadNetData& packet);
        void (*tell)() = nullptr;
    };
    static const Route Routes[];

    // WorldLogin.cpp
    static void _onLoginSucceed(CReadNetData& packet);
    static void _onNetTip(CReadNetData& packet);

    // WorldReplies.cpp
    static void _onPreventIndulge(CReadNetData& packet);
    static void _onUpdateLevel(CReadNetData& packet);
    static void _onUpdatePlayerAttribute(CReadNetData& packet);
    static void _onUpdateContinousLogin(CReadNetData& packet);
    static void _onArmyPlayerbase(CReadNetData& packet);
    static void _onSettingSkill(CReadNetData& packet);
    static void _onConsumerTipsSet(CReadNetData& packet);
    static void _onSystemSetData(CReadNetData& packet);

    // WorldItems.cpp
    static void _onInitItems(CReadNetData& packet);
    static void _onAddedItems(CReadNetData& packet);
    static void _onDeleteItem(CReadNetData& packet);
    static void _onModifItem(CReadNetData& packet);
    static void _onMovedItem(CReadNetData& packet);
    static void _onSwapItem(CReadNetData& packet);
    static void _onTidyItems(CReadNetData& packet);   // of the bag or the warehouse

    // WorldEvents.cpp
    static void _onReceiveDropItem(CReadNetData& packet);
    static void _onBufferListUpdate(CReadNetData& packet);
    static void _onBufferListAddNew(CReadNetData& packet);
    static void _onReceiveSevenDaysRewards(CReadNetData& packet);
    static void _onUpdateAlchemist(CReadNetData& packet);
    static void _onUpdateWishTree(CReadNetData& packet);
    static void _onUpdateCallStar(CReadNetData& packet);
    static void _onReceiveSpecialActivity(CReadNetData& packet);
    static void _onGetAthleticsSendReward(CReadNetData& packet);
    static void _onReceivePeakEnd(CReadNetData& packet);
    static void _onReceiveMineRobResult(CReadNetData& packet);
    static void _onUpdateGallery(CReadNetData& packet);
    static void _onReceiveVipConfig(CReadNetData& packet);
    static void _onUndergroundcityDada(CReadNetData& packet);
    static void _onGetTalismanData(CReadNetData& packet);
    static void _onUpdateTalismanData(CReadNetData& packet);
};
