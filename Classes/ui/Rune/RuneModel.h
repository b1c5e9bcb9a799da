#pragma once

#include "engine/base/Color.h"

#include <array>
#include <string>
#include <vector>

class CReadNetData;

enum ERuneQuality : int
{
    RuneFragment = 1,   // can only be sold
    GreenRune,
    BlueRune,
    PurpleRune,
    GoldRune,
    ExperienceRune = 9,   // is there to be devoured
};

Color3 getERuneQualityColor(int quality);

struct AmuletProp
{
    int type = 0;   // an EAdditionPropertyType
    int value = 0;
};

struct PlayerAmulet   // a rune of the player
{
    int id = 0, playerBaseId = 0;
    int amuletId = 0;   // its kind
    int level = 0, quality = 0;
    int exp = 0, expectExp = 0;
    int position = 0, bagPosition = 0;   // from 1, where it is worn or lies
    int isMaxLevel = 0;
    bool isLock = false;
    std::vector<AmuletProp> amuletProp;
};

struct AmuletShop   // an offer of the exchange
{
    int amuletId = 0;
    std::string name;
    int money = 0;   // essence
    int quality = 0, exp = 0;
    std::vector<AmuletProp> amuletProp;
};

struct PlayerAmuletMaster   // a keeper who is ready to write
{
    int playerBaseId = 0;
    int level = 0;   // which of the six
    int times = 0;
};

struct AmuletMasterInviteTimes
{
    int timesA = 0, timesB = 0;
    int inviteValue = 0;   // the price
};

// What the server has told of the player's runes since their window opened.
struct RuneModel
{
    static constexpr int BagSlots = 18, LoadSlots = 8;

    void get_rune_keeper_info(const CReadNetData& packet);
    void write_rune(const CReadNetData& packet);
    void unlock_rune_bag(const CReadNetData& packet);
    void get_rune_shop_info(const CReadNetData& packet);
    void get_bag_rune(const CReadNetData& packet);
    void get_rune_essence(const CReadNetData& packet);
    void get_load_rune(const CReadNetData& packet);
    void get_rune_bag_num(const CReadNetData& packet);
    void get_rune_load_num(const CReadNetData& packet);
    void get_rune_master_invite_times(const CReadNetData& packet);
    void get_rune_rune_fight_change(const CReadNetData& packet);

    static bool isReachVipLevel(int level);   // never true of level 0
    int getBagRuneSize() const { return int(m_bagRunes.size()); }
    bool isBagFull() const { return getBagRuneSize() >= std::min(BagSlots, m_nBagOpenCount); }
    int getRuneFight() const { return m_nRuneFight; }
    // As it is now; null when it is gone or moved.
    const PlayerAmulet* findUnmoved(const PlayerAmulet& rune) const;

    std::vector<PlayerAmuletMaster> m_masters;
    std::array<AmuletMasterInviteTimes, 2> m_inviteTimes;   // of the normal master and the expert
    double m_dKeeperPriceFactor = 1;
    std::vector<AmuletShop> m_shopRunes;
    std::vector<PlayerAmulet> m_bagRunes, m_loadRunes, m_writtenRunes;
    int m_nBagOpenCount = 0, m_nLoadOpenCount = 0;
    int m_nEssence = 0, m_nLastKeeper = 0, m_nRuneFight = 0;
};
