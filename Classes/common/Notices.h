#pragma once

#include "common/MessageSystem.h"

// The notices of the buses, by name. Those that a message from the server brings about lead to its packet, a
// CReadNetData that is gone after the post; each other one says what its pointer leads to.

namespace AppNotice
{
enum Id : int
{
    Start,   // the game begins
    Pause,   // it goes to the background
    Resume,
};
constexpr const char* busOf(Id)
{
    return "APP";
}
}

namespace UiNotice
{
enum Id : int
{
    EnterGameRefused = 4,
    Login = 10,
    RoleRefused = 12,
    TownEntered = 15,
    BattleEntered = 16,
    WorldBossWaitEntered = 17,
    SiegeWaitEntered = 18,
    MessageBox = 59,   // one has opened (1) or closed (0)
    DeleteRole = 62,
    RoleList = 72,
    OpenMaps = 74,
    Unequip = 85,
    Equip = 87,
    MailList = 103,
    DeleteMail = 104,
    SendMail = 105,
    TakeMailItem = 106,
    TakeMailItems = 107,
    NoMail = 108,
    SendArmyMail = 109,
    NewMail = 112,
    MailUnread = 115,
    TakeAllMailItems = 116,
    BackpackLockTime = 126,
    UnlockBackpack = 127,
    ItemCooldowns = 128,
    WarehouseLockTime = 139,
    UnlockWarehouse = 140,
    BuyItem = 141,
    RepurchaseItem = 143,
    RerollProperties = 148,
    InlayJewel = 150,
    RemoveJewel = 151,
    DrillHole = 152,
    StrengthenRefused = 154,
    InheritEquip = 155,
    DecomposeItems = 157,
    EquipStrengthened = 158,
    ConvertJewel = 159,
    RerollResult = 160,
    SaveReroll = 161,
    Synthesized = 162,
    ItemModified = 163,   // the ITEM_ATTRIBUTE
    OnlineRewardTimer = 166,
    OnlineReward = 167,
    SignIn = 173,
    LoginReward = 174,
    SignInCalendar = 175,
    Runes = 178,
    RuneMasters = 179,
    WriteRune = 180,
    SellRuneFragment = 181,
    PickUpRune = 182,
    SellRuneFragments = 183,
    PickUpRunes = 184,
    CompoundLowRunes = 185,
    WearRune = 186,
    TakeOffRune = 187,
    UnlockRuneBag = 188,
    RuneShop = 189,
    BuyRune = 190,
    WriteRunes = 191,
    MoveBagRune = 192,
    MoveWornRune = 193,
    BagRune = 194,
    RuneFragment = 195,
    RuneEssence = 196,
    WornRune = 197,
    RuneBagSize = 198,
    WornRuneSlots = 199,
    RuneMasterInvitations = 200,
    RuneBottle = 201,
    RuneFight = 202,
    FeedRune = 203,
    FriendList = 205,
    AddFriend = 207,
    DeleteFriend = 209,
    FriendEquipment = 215,
    FriendOnline = 218,
    FriendLost = 219,
    AddedAsFriend = 220,
    SkillList = 225,
    UpgradeSkill = 227,
    ResetSkills = 229,
    SkillSlots = 231,
    Chat = 240,
    PlayerInfo = 244,
    OfflineChat = 245,
    RewardAnnouncement = 246,
    ContactInfos = 247,
    DailyTasks = 261,
    DailyTaskStatus = 262,
    DailyTaskProgress = 263,
    UpgradeDailyTask = 264,
    ActivityHub = 266,
    FinishDailyTask = 269,
    GiveUpDailyTask = 270,
    AuctionEquips = 271,
    AuctionProps = 272,
    MySales = 273,
    MyBids = 274,
    CancelSale = 279,
    BidsChanged = 281,
    StartSale = 285,
    BuyOut = 286,
    Bid = 287,
    SalesChanged = 295,
    QuestList = 302,
    QuestTaken = 304,
    CompleteQuest = 306,
    GiveUpQuest = 308,
    QuestsRemoved = 314,
    QuestStatus = 315,
    QuestProgress = 316,
    SweepTask = 321,
    DungeonProgress = 323,
    EnterDungeon = 326,
    SweepDungeon = 332,
    StopSweep = 334,
    SweepResult = 335,
    DungeonResult = 337,
    FinishSweep = 341,
    Revive = 343,
    OfflineSweep = 347,
    BossReward = 349,
    TakeAllResults = 350,
    ReviveInfo = 351,
    Chapters = 352,
    SweepChapter = 353,
    ChapterSweepResult = 354,
    OfflineChapterSweep = 355,
    ChapterSweepEnd = 356,
    SweepDungeons = 360,
    OfflineSweeps = 362,
    StopSweeps = 363,
    Mall = 367,
    BuyMallItem = 369,
    GiveMallItem = 371,
    ArmyMembers = 382,
    CreateArmy = 384,
    Army = 386,
    ArmyEvents = 388,
    DissolveArmy = 392,
    ExpelMember = 395,
    ArmyUpgraded = 400,
    ArmyRenamed = 401,
    ArmyApplicants = 402,
    AnswerApplicant = 403,
    MutedMembers = 404,
    MuteMember = 405,
    InviteToArmy = 406,
    ArmyPermissions = 407,
    ArmyList = 408,
    ArmyInfo = 409,
    LeaveArmy = 410,
    ApplyToArmy = 411,
    MyApplications = 412,
    WithdrawApplication = 413,
    DonateToArmy = 415,
    AppointMember = 416,
    HandOverArmy = 417,
    ArmyWelfare = 418,
    ArmyBuildings = 420,
    ArmyMembership = 421,
    ArmySkills = 422,
    UpgradeArmySkill = 423,
    Worships = 425,
    Worship = 427,
    WorshipEvents = 428,
    BuildForArmy = 429,
    InvasionRefused = 430,
    MonsterInvasion = 431,
    InvasionReward = 432,
    OnHookStart = 433,
    StopOnHook = 434,
    OnHookGain = 435,
    RetrieveOnHook = 436,
    OnHookLoss = 437,
    ConsumptionTips = 440,   // have changed
    Questions = 443,
    AskQuestion = 444,
    Answers = 445,
    NewVersion = 447,
    TipPanel = 448,
    StarSigns = 449,
    UpgradeStarSign = 450,
    RoomList = 452,
    RoomMemberCount = 454,
    RoomsAdded = 455,
    CreateRoom = 456,
    RoomMemberReady = 457,
    RoomMembers = 458,
    RoomMemberLeft = 459,
    RoomEntered = 460,
    RoomInvitation = 462,
    RewardBoxChosen = 463,
    RewardBoxTaken = 464,
    BuyRoomEntry = 465,
    InviteEverybody = 466,
    RoomEntryUsedUp = 467,
    Arena = 469,
    ArenaRoomAdded = 470,
    ArenaMemberCount = 471,
    CreateArenaRoom = 472,
    ArenaRoomEntered = 473,
    ArenaMemberReady = 475,
    ArenaRoomMembers = 476,
    ArenaMemberLeft = 477,
    ArenaRoomClosed = 478,
    ArenaReward = 479,
    ArenaInvitation = 480,
    ArenaRoomState = 481,
    StopArenaMatch = 483,
    ArenaMatched = 485,
    CruelTrialRefused = 486,
    ArenaActivityReward = 487,
    ArenaRanking = 488,
    CruelTrialChampion = 489,
    CruelTrial = 490,
    ArenaStakeClosed = 494,
    CruelTrialClosed = 495,
    CruelTrialNotEarned = 496,
    Expedition = 497,
    ExpeditionState = 498,
    ExpeditionReward = 499,
    TrialLand = 500,
    SweepTrialLand = 501,
    TrialSweepData = 502,
    TrialLandReward = 503,
    ResetTrialLand = 504,
    TrialLandEnd = 505,
    TrialLandStart = 506,
    VipState = 508,
    VipChanged = 511,
    BuyEnergy = 512,
    EnergyPurchases = 513,
    VipRefused = 514,
    SilverRanking = 516,
    FightRanking = 517,
    LevelRanking = 518,
    ArmyFightRanking = 519,
    ArmyProsperityRanking = 520,
    ActivityList = 527,
    ActivityReward = 528,
    ActivityText = 529,
    ActivityTimes = 532,
    StarSummoning = 543,
    CollectStar = 544,
    SummonStar = 545,
    ConfirmStar = 546,
    StarSummoningRefused = 547,
    Culture = 551,
    CultureToSave = 552,
    CultureSaved = 553,
    CultureDropped = 554,
    CultureAttributes = 555,
    SaveCulture = 556,
    OreKinds = 559,
    FindMine = 560,
    InviteToMine = 563,
    MineAdded = 564,
    MineFriends = 565,
    MineRecords = 566,
    MineEnded = 567,
    MineHelped = 568,
    MineTimers = 569,
    FindMineRefused = 576,
    Mining = 577,
    MiningRefused = 578,
    DepositPrompt = 582,   // the question, a std::string
    PayList = 585,
    FirstRecharge = 590,
    RechargeReward = 591,
    FirstRechargeReward = 592,
    FirstRechargeOffer = 594,
    FirstRechargeTaken = 597,
    PlayerMessages = 605,
    AnswerPlayerMessage = 606,
    PlayerMessageAdded = 607,
    SevenDayRewardRefused = 609,
    Siege = 639,
    SiegeCities = 641,
    SiegeFields = 642,
    SiegeCity = 643,
    DeclareSiege = 644,
    SiegeStrongholds = 645,
    SiegeMembers = 646,
    AppointCommander = 647,
    SiegeTarget = 648,
    SiegeReward = 649,
    SecretShop = 650,
    RefreshCommonGoods = 651,
    RefreshPreciousGoods = 652,
    BuySecretGoods = 653,
    SecretShopRefreshed = 654,
    ReviewOffer = 659,
    VipZone = 670,
    BuyVipZoneItem = 671,
    GiveVipZoneItem = 672,
    PointsShop = 678,
    BuyWithPoints = 679,
    ActivityPoints = 680,
    HolidayActivities = 681,
    DevilDungeon = 683,
    ResetDevilDungeon = 684,
    DevilDungeonTime = 685,
    ArmyWarehouse = 688,
    DrawArmyItem = 689,
    ArmyItemDrawn = 690,
    ArmyItemAdded = 691,
    ArmyItemRemoved = 692,
    ArmyItemRefused = 693,
    Costumes = 694,
    CostumesRefused = 695,
    Invitation = 709,
    InviteeReward = 710,
    InviterReward = 711,
    EventState = 713,
    StatueNpc = 715,
    ActivityDungeons = 716,
    EnterActivityDungeon = 717,
    ActivityDungeonReward = 718,
    BuyActivityEntry = 719,
    JourneyResult = 724,

    // The world root has changed the player. Those of items lead to the ITEM_ATTRIBUTE, the others nowhere.
    Silver = 6,
    Gold = 7,
    SkillPoints = 8,
    BoundGold = 9,
    PlayerArmy = 61,
    RerollStones = 63,
    Attributes = 69,
    Energy = 71,
    WornItemAdded = 94,
    WornItemRemoved = 95,
    FourthPlaceItemAdded = 110,
    FourthPlaceItemRemoved = 111,
    BackpackItemAdded = 119,
    BackpackItemRemoved = 120,
    BackpackTidied = 121,
    WarehouseItemAdded = 131,
    WarehouseItemRemoved = 132,
    WarehouseTidied = 133,
    RepurchaseItemAdded = 144,
    RepurchaseItemRemoved = 145,
    ItemGone = 164,   // or moved; it ends after the post
    ItemAdded = 165,
    DailyRewards = 267,   // what can be taken, or when
    PlayersShown = 439,
    StarStones = 451,
    ArenaPoints = 482,
    TrialLandTimeLeft = 507,
    SpecialActivity = 531,
    ItemBuff = 580,   // ItemBuffData
    SevenDayRewards = 610,
    Talismans = 735,
};
constexpr const char* busOf(Id)
{
    return "UI";
}
}

namespace NetNotice
{
enum Id : int
{
    // From the server
    InitScene = 14,
    EnterStory = 19,
    AddPlayer = 23,
    Walk = 24,
    TimedWalk = 25,
    RemovePlayer = 26,
    CorrectPosition = 27,
    AddMonsters = 28,
    AddGate = 30,
    ServerClock = 31,
    ResultStory = 32,
    SetNickname = 33,
    Attack = 34,
    Hurt = 35,
    HurtEffect = 36,
    InitDuel = 37,
    PlayerLook = 38,
    Hp = 42,
    Mp = 43,
    AddTrialMonsters = 44,
    RandomNames = 45,
    RenameRole = 51,
    SiegeTarget = 53,
    SiegeLoaded = 54,
    RemoveGate = 55,
    AddSiegePlayer = 56,
    Level = 70,   // of the player; without a packet
    WorldBoss = 249,
    WorldBossWaitRefused = 251,
    WorldBossRanking = 253,
    InspireWorldBoss = 254,
    WorldBossHp = 255,
    WorldBossEnd = 256,
    EnterSiege = 257,
    SiegeLines = 258,
    SiegeHostChanged = 259,
    TowerAttack = 260,
    InitDungeon = 330,
    FightStart = 344,
    DropPickedUp = 557,   // int: the drop; the value is who has it
    PickUpRefused = 558,
    Statue = 714,
    WesternJourney = 720,
    ResetJourney = 721,
    JourneyStage = 722,
    JourneyStageRefused = 723,
    Territory = 725,
    StartBuilding = 726,
    BuildingDone = 727,
    FinishBuilding = 728,
    CollectGoods = 729,
    TalismanRefused = 730,
    Talisman = 731,

    // What features ask of it. Where nothing else is said the pointer leads to the body of the request, a
    // CEncoderStandard, or is null for an empty one.
    EnterGame = 4,   // int: the role
    Connect = 10,    // Msg_Request_Login
    CreateRole = 11,
    DeleteRole = 62,   // null; the value is the role
    RoleList = 72,     // Msg_Request_Login
    Unequip = 84,
    Equip = 86,
    MailList = 97,            // null
    DeleteMail = 98,          // std::vector<int>: mails
    SendMail = 99,            // std::vector<std::string>: receiver, title, text
    TakeMailItem = 100,       // std::vector<std::string>: mail, attachment
    TakeMailItems = 101,      // int: the mail
    ReadMail = 102,           // int: the mail
    SendArmyMail = 109,       // std::vector<std::string>: title, text
    TakeAllMailItems = 116,   // null
    UnlockWarehouse = 130,    // null; the value is how many cells
    MoveInBackpack = 135,     // null; the value is the item
    MoveInWarehouse = 138,    // null; the value is the item
    BuyItem = 141,
    SellItem = 142,
    RepurchaseItem = 143,
    StrengthenEquip = 147,
    DrillHole = 149,
    InlayJewel = 150,
    RemoveJewel = 151,
    LockProperty = 153,
    FriendList = 204,
    AddFriend = 206,
    DeleteFriend = 208,
    FriendEquipment = 214,
    SkillList = 224,
    UpgradeSkill = 226,
    ResetSkills = 228,
    SetSkillSlot = 230,
    ClearSkillSlot = 232,
    Chat = 239,         // std::string, or for channel 1 std::vector<std::string>: partner, text
    PlayerInfo = 243,   // std::string: the name
    QuestList = 301,
    TakeQuest = 303,
    CompleteQuest = 305,
    GiveUpQuest = 307,
    DungeonProgress = 322,
    EnterDungeon = 325,
    StartDungeon = 329,
    SweepDungeon = 331,
    StopSweep = 333,
    FinishSweep = 335,
    SweepDungeons = 358,
    StopSweeps = 359,
    Mall = 366,
    BuyMallItem = 368,
    GiveMallItem = 370,
    ArmyMembers = 381,
    CreateArmy = 383,
    Army = 385,
    ArmyEvents = 387,
    ChangeArmyText = 389,
    DissolveArmy = 391,
    ExpelMember = 394,
    MuteMember = 397,
    BuyVip = 509,     // std::string; the value is the kind
    RenewVip = 510,   // null; the value is the kind
    BuyVipBags = 708,
};
constexpr const char* busOf(Id)
{
    return "NET";
}
}

namespace GameNotice
{
enum Id : int
{
    MilitaryRank = 47,   // the player has another one
};
constexpr const char* busOf(Id)
{
    return "GAME";
}
}

namespace AttributeNotice
{
enum Id : int
{
    Mp = 6,   // int: the new value; the notice's own is the old one
};
constexpr const char* busOf(Id)
{
    return "ATTRCHANGE";
}
}

namespace DesignationNotice
{
enum Id : int
{
    ReadTable = 599,   // the first login has read the others
    Titles = 600,
    TitlesAdded = 601,
    TitleRemoved = 602,
    WearTitle = 603,
};
constexpr const char* busOf(Id)
{
    return "Designation";
}
}

namespace PeakVsNotice
{
enum Id : int
{
    PeakDuel = 621,
    PeakTopTen = 622,
    PeakChallenge = 623,
    PeakLog = 624,
    PeakReward = 625,
    BuyPeakChallenge = 626,
    CooldownCleared = 627,
    Refused = 628,
};
constexpr const char* busOf(Id)
{
    return "PeakVs";
}
}

namespace InscriptionNotice
{
enum Id : int
{
    Inscriptions = 632,
    RefineInscription = 633,
    WearInscription = 634,
    ClearInscriptions = 635,
    Refused = 636,
    RefineInscriptionSet = 637,
};
constexpr const char* busOf(Id)
{
    return "Inscription";
}
}

namespace GalleryNotice
{
enum Id : int
{
    Gallery = 660,
    GalleryExchanges = 661,
    DrawTreasure = 662,
    TakeTreasures = 663,
    ExchangeTreasure = 664,
    TreasurePreview = 665,
    Refused = 666,
};
constexpr const char* busOf(Id)
{
    return "Gallery";
}
}

namespace WishTreeNotice
{
enum Id : int
{
    Wish = 534,
    Refused = 535,
    CooldownCleared = 536,
};
constexpr const char* busOf(Id)
{
    return "WishTree";
}
}

namespace DumplingNotice
{
enum Id : int
{
    MakeDumpling = 698,
    Refused = 699,
    DumplingTargets = 700,
    ChooseDumpling = 701,
    DumplingCounts = 702,
    ExchangeDumplings = 703,
    BuyDumplingTimes = 704,
    DumplingFestival = 705,
    Points = 706,
};
constexpr const char* busOf(Id)
{
    return "dumpling";
}
}

namespace AssistantNotice
{
enum Id : int
{
    Assistant = 537,
    AssistantTask = 538,
    AssistantVitality = 539,
    AssistantReward = 540,
};
constexpr const char* busOf(Id)
{
    return "Assistant";
}
}

namespace StrongTipsNotice
{
enum Id : int
{
    FightNotice = 630,
    StrongerTips = 657,
};
constexpr const char* busOf(Id)
{
    return "StrongTips";
}
}

namespace GuideTaskNotice
{
enum Id : int
{
    GuideQuestState = 548,
};
constexpr const char* busOf(Id)
{
    return "GuideResultManagerTask";
}
}

namespace FamHurtNotice
{
enum Id : int
{
    SecretRealm = 667,
    BuySecretRealmEntry = 668,
    SecretRealmEntries = 669,
};
constexpr const char* busOf(Id)
{
    return "FamHurt";
}
}

namespace SmashingEggsNotice
{
enum Id : int
{
    EggSmashing = 673,
    SmashEgg = 674,
    EggTitle = 675,
    Points = 676,
    Refused = 677,
};
constexpr const char* busOf(Id)
{
    return "SmashingEggs";
}
}

namespace TooltipNotice
{
enum Id : int
{
    Closed,
};
constexpr const char* busOf(Id)
{
    return "TooltipScrollBox";
}
}

namespace AlchemistNotice
{
enum Id : int
{
    AlchemyOnce = 523,
    AlchemyAtOnce = 524,
    Alchemist = 525,   // his state has changed; without a packet
    Refused = 526,
};
constexpr const char* busOf(Id)
{
    return "Alchemist";
}
}
