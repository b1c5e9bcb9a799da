#pragma once

// The numbers by which the tutorial's table names what happens, the windows, and what is in them.

// What the game reports to the tutorial. From 100 on they are also the kinds of a guide's conditions.
enum class ConditionType_Enum : int
{
    TownCreated = 1,
    OtherMapCreated = 2,
    StrongerByLevel = 3,   // follows LevelChanged, for the features and the tips on getting stronger
    ItemAdded = 4,
    ItemDeleted = 5,
    HeroDied = 6,
    BagTidied = 7,
    VipUpdated = 9,
    PotionsUsedUp = 10,
    WorldEnteredOrLeft = 100,
    GuideFinished = 101,
    TaskFinished = 102,
    LevelChanged = 103,
    InScene = 104,
    SkillUsed = 105,
    WindowsChanged = 106,
    ElementClicked = 107,
    MissionCleared = 108,
    NpcDialogue = 109,
    SkillLevels = 110,
    TaskNotHandedIn = 111,
    EquipmentChanged = 112,
    HeroWalks = 113,
    TaskAvailable = 114,
    TaskAccepted = 115,
    ElementsChanged = 116,
    RunesWritten = 117,
    RuneExperience = 118,
    StarSignLit = 119,
    MenuFolded = 120,   // or unfolded
    FeatureOpen = 121,
    EnoughEnergy = 122,
    ElementAbsent = 123,
    Occupation = 124,
};

namespace GuideWindow
{
enum UI_Enum : int
{
    MainScreen = 80001,
    Character = 80002,
    Skills = 80003,
    NpcDialogue = 80004,
    Runes = 80006,
    StarSigns = 80007,
    DungeonMap = 80008,
    PlayerSettings = 80009,
    Culture = 80012,
    RewardTab = 80013,   // of the activity hub
    ActivityTab = 80014,
    DailyTasks = 80015,
    StarSummoning = 80016,
    Mining = 80017,
    Arena = 80018,
    TrialLand = 80019,
    DungeonRooms = 80020,
    WishTree = 80021,
    FirstStore = 80022,   // plus the store's id
    Alchemist = 80023,
    PeakDuel = 80024,
    ContinuousLogin = 80025,
    Inscriptions = 80026,
    Blacksmith = 80027,
    SynthesisTab = 80028,
    Enhancement = 80029,
    Rerolling = 80030,
    InlayTab = 80031,
    InheritanceTab = 80032,
    GemConversion = 80033,
    BattleControls = 80035,
    RoomInvitation = 70020,

    // No guide points into these. While one is open, the main screen is not free.
    CharacterPanel = -100115,
    VipLevelUp = -100114,
    AutoQuestTip = -100112,
    RewardExchange = -100110,
    PayList = -100109,
    Recharge = -100108,
    FirstRecharge = -100107,
    Vip = -100105,
    CharacterPage = -100104,
    Bag = -100103,
    BagView = -100102,
    Chat = -100100,
    Other = -100000,   // several windows share it
    Army = -99087,
    Expedition = -99084,
    MiningPanel = -99082,
    SignIn = -99077,
    OnlineReward = -99076,
    ActivityList = -99074,
    Assistant = -99071,
    Friends = -99065,
    Settings = -99064,
    Mail = -99063,
    Rankings = -99062,
    Quests = -99059,
    Auction = -99058,
    SevenDays = -99053,
    CustomerService = -99032,
    GameGuide = -99031,
    MessageList = -10113,
    UpdateNotes = -10106,
    StoreTab = -10001,
    ExpeditionReward = -9084,
    Mall = -9063,
    WorldMap = -9061,
    SecretShop = -9047,
    Costumes = -9033,
    FestivalMenu = -1119,
    Devil = -1118,
    PointsExchange = -1117,
    EggSmashing = -1116,
    Dumplings = EggSmashing,
    Announcement = -1000,
    ChapterSweep = Announcement,
    SaleGifts = -40,
    ArenaHall = -39,
    SecretRealm = -38,
    Chapters = -36,
    TreasureGallery = -35,
};
}
using GuideWindow::UI_Enum;

// How the rectangle of an element is found.
namespace ElementKind
{
enum UIElementType_Enum : int
{
    Area = 0,         // it has none, unless it is given one
    MenuButton = 1,   // these three follow their node
    Button = 2,
    Slot = 3,
    Marker = 6,     // like Area, and the screen is never locked on it
    MapEntry = 7,   // the arrow becomes a child of its node
};
}
using ElementKind::UIElementType_Enum;

// An element's number counts only within its window. Those that only the window's own code uses are named
// there.
namespace GuideElement
{
enum : int
{
    Close = 800,   // in nearly every window
};
}

namespace MainScreenElement
{
enum : int
{
    AutoTask = 803,
    MainButton = 804,
    Character = 805,
    Bag = 806,
    Skills = 807,
    Blacksmith = 808,
    StarSigns = 809,
    Runes = 810,
    Enhancement = 811,
    Welfare = 914,
    SpecialActivities = 915,
    BattleHall = 916,
    Mall = 917,
    Assistant = 919,
    SaleGifts = 920,
    Energy = 921,
    Inscriptions = 922,
    SecretShop = 923,
    CumulativeRecharge = 924,
    DailyFirstRecharge = 925,
    // The tutorial's table has one number for both buttons. The one that was added last has it.
    DailyTasks = DailyFirstRecharge,
    FirstRecharge = 926,
};
}

namespace BattleElement
{
enum : int
{
    FirstSkill = 800,   // three buttons
    JoyStick = 803,
    StoryMap = 804,
};
}

namespace NpcElement
{
enum : int
{
    QuestLine = 814,
    Accept = 815,
    HandIn = 816,
};
}

namespace RuneElement
{
enum : int
{
    FirstBagSlot = 850,
    LastBagSlot = 867,
};
}

namespace DungeonMapElement   // a dungeon's id is its element's number
{
enum : int
{
    Enter = 852,
};
}

namespace ActivityElement   // a feature's id is its entry's number
{
enum : int
{
    List = 900,
};
}
