#pragma once

#include "proto/DailyCopyProto.fwd.h"
#include "ui/widgets/frames/ScreenFrame.h"

class CReadNetData;

struct CopyActivitiesData   // a dungeon
{
    std::string name;
    int id = 0, need_level = 0, cosume_power = 0;

    void parser(const proto::DailyCopy::CopyData& message);
};

struct CopyActivitiesDailyCopy   // the day's dungeons of one kind
{
    int gold = 0, silver = 0, star_stone = 0, power = 0;
    int leave_count = 0;
    std::vector<CopyActivitiesData> cd;

    void parser(const proto::DailyCopy::DailyCopy& message);
};

// The dungeons that are full of one kind of riches, side by side from the easiest on. It shows once the
// server has listed them.
class CopyActivitiesPanel : public ScreenFrame
{
public:
    enum ECopyType : int
    {
        Gold,
        Star,
        Jewel,
        Lection,
        RunExp,
    };

    static void showCopyActivityUI(ECopyType type);   // unless a panel is open
    static CopyActivitiesPanel* create(ECopyType type);
    bool init(ECopyType type);

    void onBuyTimes();   // its button is never shown

private:
    struct CostGoldInfo
    {
        int price = 0, entries = 0;
    };
    enum PurchaseState : int
    {
        Possible,
        NotSold,
        NeedsGold,
    };

    void onList(const CReadNetData& packet);
    void addPurse();
    void addEntries();
    void showEntries();
    void addDungeon(const CopyActivitiesData& dungeon, int index);
    void onPurchase(const CReadNetData& packet);

    ECopyType m_type = Gold;
    Rect m_frame;   // of all that stands below the title
    int m_entries = 0;
    CostGoldInfo m_offer;
    int m_purchaseState = Possible;
    Label* m_count = nullptr;   // null before the list
};
