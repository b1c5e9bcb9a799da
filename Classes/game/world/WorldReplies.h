/*
 * Declares the table that leads from a message id to the function that applies the reply, and
 * those functions. World::translateMessage walks Routes, calls change with the packet and then
 * post, if there is one. The functions are static and reach the data through World::getInstance()
 * and player(), so a row needs nothing but plain function pointers. Being nested in World, the
 * struct may use its private members.
 */
#pragma once

#include "game/world/World.h"
#include "net/MessageIds.h"
#include "net/common/ReadNetData.h"

// What the server's replies do to the player, and to what belongs to him.
struct World::Replies
{
    // One row: a message and what it sets off. Several rows may share an id.
    struct Route
    {
        MessageId::Id id;
        // Must be set, as it is called without a check. It gets the packet as const and reports no
        // failure, so a handler deals with incomplete packets itself.
        void (*change)(const CReadNetData& packet);
        // Null where nobody needs telling or where the handler sends its own notices. It takes no
        // arguments and runs after change.
        void (*post)() = nullptr;
    };
    // The size comes from the initializer, so a new reply needs only a handler here and a row
    // there.
    static const Route Routes[];

    // WorldLogin.cpp
    static void _onLoginSucceed(const CReadNetData& packet);
    // Belongs to the login file because it needs nothing of the tables or the slots.
    static void _onNetTip(const CReadNetData& packet);

    // WorldReplies.cpp
    static void _onPreventIndulge(const CReadNetData& packet);
    static void _onUpdateLevel(const CReadNetData& packet);
    // Compares with World::m_nLastFightValue, which _onLoginSucceed sets first.
    static void _onUpdatePlayerAttribute(const CReadNetData& packet);
    static void _onUpdateContinousLogin(const CReadNetData& packet);
    static void _onArmyPlayerbase(const CReadNetData& packet);
    // Needs a settings vector that already has its size, as it never adds slots.
    static void _onSettingSkill(const CReadNetData& packet);
    static void _onConsumerTipsSet(const CReadNetData& packet);
    // Sets the same flags as _onConsumerTipsSet, together with the number of players shown.
    static void _onSystemSetData(const CReadNetData& packet);

    // WorldItems.cpp
    static void _onInitItems(const CReadNetData& packet);
    static void _onAddedItems(const CReadNetData& packet);
    static void _onDeleteItem(const CReadNetData& packet);
    static void _onModifItem(const CReadNetData& packet);
    static void _onMovedItem(const CReadNetData& packet);
    static void _onSwapItem(const CReadNetData& packet);
    static void _onTidyItems(const CReadNetData& packet);   // of the bag or the warehouse

    // WorldEvents.cpp
    static void _onReceiveDropItem(const CReadNetData& packet);
    static void _onBufferListUpdate(const CReadNetData& packet);
    static void _onBufferListAddNew(const CReadNetData& packet);
    static void _onReceiveSevenDaysRewards(const CReadNetData& packet);
    static void _onUpdateAlchemist(const CReadNetData& packet);
    static void _onUpdateWishTree(const CReadNetData& packet);
    static void _onWishMade(const CReadNetData& packet);
    static void _onUpdateCallStar(const CReadNetData& packet);
    static void _onReceiveSpecialActivity(const CReadNetData& packet);
    static void _onGetAthleticsSendReward(const CReadNetData& packet);
    static void _onReceivePeakEnd(const CReadNetData& packet);
    static void _onReceiveMineRobResult(const CReadNetData& packet);
    static void _onUpdateGallery(const CReadNetData& packet);
    static void _onReceiveVipConfig(const CReadNetData& packet);
    static void _onUndergroundcityDada(const CReadNetData& packet);
    static void _onGetTalismanData(const CReadNetData& packet);
    static void _onUpdateTalismanData(const CReadNetData& packet);
};
