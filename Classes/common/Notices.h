/*
 * Gives each notice its number, its bus and the type of what it carries. The enumeration or
 * constant passed to notify or listen selects a busOf overload; the bus name it returns finds the
 * MessageSystem, and the Bus type decides which arguments compile. Numbers count within one bus,
 * so enumerations that return the same name must not share any. The name and the number are all
 * that ties a post to its observers at run time.
 */
#pragma once

#include "common/MessageSystem.h"

// Declarations are enough, since the notices carry these types by reference.
struct ITEM_ATTRIBUTE;
struct ItemBuffData;

// The notices of the buses, by name. An Id comes with a number at most, a Reply with the server's packet, and
// any other one with what its type says.

namespace AppNotice
{
// The values index the bus's list of observers directly, so they must not be negative.
enum Id : int
{
    Start,   // the game begins
    Pause,   // it goes to the background
    Resume,
};
// Bus<> carries nothing: a post on it takes a number at most, and one that adds an object doesn't
// compile. The returned text turns into a Bus through its constructor, which is not explicit.
constexpr Bus<> busOf(Id)
{
    return "APP";
}
}

namespace UiNotice
{
// These numbers share the bus "UI" with Reply and the With constants below, so a new one has to be
// free in all three. Silver may be 6 although AttributeNotice::Mp is 6 too, because that one is on
// another bus.
enum Id : int
{
    TownEntered = 15,
    BattleEntered = 16,
    WorldBossWaitEntered = 17,
    SiegeWaitEntered = 18,
    MessageBox = 59,   // one has opened (1) or closed (0)
    Equip = 87,
    MailUnread = 115,
    BuyItem = 141,
    InlayJewel = 150,
    RemoveJewel = 151,
    StrengthenRefused = 154,
    EquipStrengthened = 158,
    ActivityHub = 266,
    StopSweeps = 363,
    InvasionRefused = 430,
    ConsumptionTips = 440,   // have changed
    RewardBoxTaken = 464,
    RoomEntryUsedUp = 467,
    CruelTrialRefused = 486,
    CruelTrialClosed = 495,
    CruelTrialNotEarned = 496,
    ActivityTimes = 532,
    CultureToSave = 552,
    CultureSaved = 553,
    CultureDropped = 554,
    FindMineRefused = 576,
    ArmyItemRefused = 693,

    // The world root has changed the player.
    Silver = 6,
    // The numbers of this group mix with those above; the order of the lines means nothing to a
    // bus.
    Gold = 7,
    SkillPoints = 8,
    BoundGold = 9,
    PlayerArmy = 61,
    RerollStones = 63,
    Attributes = 69,
    Energy = 71,
    BackpackTidied = 121,
    WarehouseTidied = 133,
    DailyRewards = 267,   // what can be taken, or when
    PlayersShown = 439,
    StarStones = 451,
    ArenaPoints = 482,
    TrialLandTimeLeft = 507,
    SpecialActivity = 531,
    SevenDayRewards = 610,
    Talismans = 735,
};
// Has to stand before the constants below, whose busOf asks this one for the name of the bus.
constexpr Bus<> busOf(Id)
{
    return "UI";
}
// Makes a notice on this bus with a type of its own for what it carries, where neither an Id nor a
// Reply fits.
template <class Carried>
using With = NoticeWith<Id, Carried>;

// Observers may take the value and the packet, one of them or neither. The packet is a reference
// that ends with the post, so whoever needs something of it later has to copy it out.
enum Reply : int
{
    EnterGameRefused = 4,
    RoleRefused = 12,
    DeleteRole = 62,
    RoleList = 72,
    OpenMaps = 74,
    Unequip = 85,
    MailList = 103,
    DeleteMail = 104,
    SendMail = 105,
    TakeMailItem = 106,
    TakeMailItems = 107,
    NoMail = 108,
    SendArmyMail = 109,
    NewMail = 112,
    TakeAllMailItems = 116,
    BackpackLockTime = 126,
    UnlockBackpack = 127,
    ItemCooldowns = 128,
    WarehouseLockTime = 139,
    UnlockWarehouse = 140,
    RepurchaseItem = 143,
    RerollProperties = 148,
    DrillHole = 152,
    InheritEquip = 155,
    DecomposeItems = 157,
    ConvertJewel = 159,
    RerollResult = 160,
    SaveReroll = 161,
    Synthesized = 162,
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
    MonsterInvasion = 431,
    InvasionReward = 432,
    OnHookStart = 433,
    StopOnHook = 434,
    OnHookGain = 435,
    RetrieveOnHook = 436,
    OnHookLoss = 437,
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
    BuyRoomEntry = 465,
    InviteEverybody = 466,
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
    ArenaActivityReward = 487,
    ArenaRanking = 488,
    CruelTrialChampion = 489,
    CruelTrial = 490,
    ArenaStakeClosed = 494,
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
    StarSummoning = 543,
    CollectStar = 544,
    SummonStar = 545,
    ConfirmStar = 546,
    StarSummoningRefused = 547,
    Culture = 551,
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
    Mining = 577,
    MiningRefused = 578,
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
};
// Same bus as Id, but another type: a Reply posted without a packet doesn't compile, nor does a
// handler that wants something other than a Packet.
constexpr Bus<Packet> busOf(Reply)
{
    return "UI";
}

// A pointer and not a Packet, because a reference couldn't say that there is none. Observers have
// to test it before they read.
constexpr With<const CReadNetData*> Login{10};           // null when the game server can't be reached
// A text made just for the call is good enough, as the observers are done before notify returns;
// one that keeps the question has to copy it.
constexpr With<const std::string&> DepositPrompt{582};   // the question
constexpr With<const ItemBuffData&> ItemBuff{580};

// The world root has changed an item.
constexpr With<ITEM_ATTRIBUTE&> WornItemAdded{94}, WornItemRemoved{95};
// The reference isn't const: observers get the very item that was posted, not a copy, and a change
// to it is seen by those called after them.
constexpr With<ITEM_ATTRIBUTE&> FourthPlaceItemAdded{110}, FourthPlaceItemRemoved{111};
// ItemOperatorFromLocal posts BackpackItemRemoved and then ItemGone for the same item, so an
// observer of both hears of it twice.
constexpr With<ITEM_ATTRIBUTE&> BackpackItemAdded{119}, BackpackItemRemoved{120};
constexpr With<ITEM_ATTRIBUTE&> WarehouseItemAdded{131}, WarehouseItemRemoved{132};
constexpr With<ITEM_ATTRIBUTE&> RepurchaseItemAdded{144}, RepurchaseItemRemoved{145};
constexpr With<ITEM_ATTRIBUTE&> ItemAdded{165};
constexpr With<ITEM_ATTRIBUTE&> ItemModified{163};
// Whoever keeps a pointer to the item has to drop it during this post.
constexpr With<ITEM_ATTRIBUTE&> ItemGone{164};   // or moved; one that is gone ends after the post
}

namespace NetNotice
{
// Shares the bus "NET" with Reply and DropPickedUp, so a number has to be free in all of these.
enum Id : int
{
    Level = 70,   // of the player
    WorldBossWaitRefused = 251,
    TalismanRefused = 730,
};
// The argument has no name, as only its type counts: busFor asks with Notice(), which is 0 here
// and no notice at all.
constexpr Bus<> busOf(Id)
{
    return "NET";
}

enum Reply : int
{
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
    // UiNotice has a SiegeTarget as well, 648 on the bus "UI". The namespace decides which one is
    // meant, and an observer of one doesn't hear the other.
    SiegeTarget = 53,
    SiegeLoaded = 54,
    RemoveGate = 55,
    AddSiegePlayer = 56,
    WorldBoss = 249,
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
    Talisman = 731,
};
constexpr Bus<Packet> busOf(Reply)
{
    return "NET";
}

// A handler with a single int gets the value, who has the drop, because addObserver tries that
// form first. To learn the drop it must take two ints, the value and then the drop.
constexpr NoticeWith<Id, int> DropPickedUp{557};   // the drop; the value is who has it
}

namespace GameNotice
{
enum Id : int
{
    MilitaryRank = 47,   // the player has another one
};
// A bus of its own, made when it is first asked for, like the others.
constexpr Bus<> busOf(Id)
{
    return "GAME";
}
}

namespace AttributeNotice
{
enum Id : int
{
    // An observer that needs the new value has to get it elsewhere, as nothing else is carried.
    Mp = 6,   // the value is the old one
};
constexpr Bus<> busOf(Id)
{
    return "ATTRCHANGE";
}
}

namespace DesignationNotice
{
enum Id : int
{
    // The first observer of 599 makes the bus 600 places long; those nobody listens to stay null
    // and cost a pointer each.
    ReadTable = 599,   // the first login has read all other tables
};
constexpr Bus<> busOf(Id)
{
    return "Designation";
}

enum Reply : int
{
    Titles = 600,
    TitlesAdded = 601,
    TitleRemoved = 602,
    WearTitle = 603,
};
// ReadTable is on this bus too, but comes without a packet, so it needs the other overload.
constexpr Bus<Packet> busOf(Reply)
{
    return "Designation";
}
}

namespace PeakVsNotice
{
enum Reply : int
{
    PeakDuel = 621,
    PeakTopTen = 622,
    PeakChallenge = 623,
    PeakLog = 624,
    PeakReward = 625,
    BuyPeakChallenge = 626,
    CooldownCleared = 627,
    // Several namespaces have a Refused, each with its own number and bus. Two plain enumerations
    // in one namespace couldn't both have that name.
    Refused = 628,
};
constexpr Bus<Packet> busOf(Reply)
{
    return "PeakVs";
}
}

namespace InscriptionNotice
{
enum Reply : int
{
    Inscriptions = 632,
    RefineInscription = 633,
    WearInscription = 634,
    ClearInscriptions = 635,
    Refused = 636,
    RefineInscriptionSet = 637,
};
// The packet type applies to the whole enumeration; a notice here that carried something else
// would need a NoticeWith constant.
constexpr Bus<Packet> busOf(Reply)
{
    return "Inscription";
}
}

namespace GalleryNotice
{
enum Reply : int
{
    Gallery = 660,
    GalleryExchanges = 661,
    DrawTreasure = 662,
    TakeTreasures = 663,
    ExchangeTreasure = 664,
    TreasurePreview = 665,
    Refused = 666,
};
// Nothing else in the namespace returns this name, so the numbers need to differ just within
// Reply.
constexpr Bus<Packet> busOf(Reply)
{
    return "Gallery";
}
}

namespace WishTreeNotice
{
enum Reply : int
{
    Wish = 534,
    Refused = 535,
    CooldownCleared = 536,
};
constexpr Bus<Packet> busOf(Reply)
{
    return "WishTree";
}
}

namespace DumplingNotice
{
enum Reply : int
{
    MakeDumpling = 698,
    DumplingTargets = 700,
    ChooseDumpling = 701,
    DumplingCounts = 702,
    ExchangeDumplings = 703,
    BuyDumplingTimes = 704,
    DumplingFestival = 705,
    // SmashingEggsNotice has Points too, 676 on another bus.
    Points = 706,
};
constexpr Bus<Packet> busOf(Reply)
{
    // The name is compared letter by letter, small d included. Asking for "Dumpling" would make a
    // second, empty bus, and posts there would reach nobody.
    return "dumpling";
}
}

namespace AssistantNotice
{
enum Reply : int
{
    Assistant = 537,
    AssistantTask = 538,
    AssistantVitality = 539,
    AssistantReward = 540,
};
constexpr Bus<Packet> busOf(Reply)
{
    return "Assistant";
}
}

namespace StrongTipsNotice
{
enum Reply : int
{
    FightNotice = 630,
    StrongerTips = 657,
};
constexpr Bus<Packet> busOf(Reply)
{
    return "StrongTips";
}
}

namespace GuideTaskNotice
{
enum Reply : int
{
    GuideQuestState = 548,
};
constexpr Bus<Packet> busOf(Reply)
{
    // The name differs from that of the namespace, which does no harm while posts and observers
    // both get it through busOf.
    return "GuideResultManagerTask";
}
}

namespace FamHurtNotice
{
enum Reply : int
{
    SecretRealm = 667,
    BuySecretRealmEntry = 668,
    SecretRealmEntries = 669,
};
constexpr Bus<Packet> busOf(Reply)
{
    return "FamHurt";
}
}

namespace SmashingEggsNotice
{
enum Reply : int
{
    EggSmashing = 673,
    SmashEgg = 674,
    EggTitle = 675,
    Points = 676,
    Refused = 677,
};
constexpr Bus<Packet> busOf(Reply)
{
    return "SmashingEggs";
}
}

namespace TooltipNotice
{
enum Id : int
{
    // This is 0, a number like any other to a bus. AppNotice::Start is 0 as well, on "APP".
    Closed,
};
constexpr Bus<> busOf(Id)
{
    return "TooltipScrollBox";
}
}

namespace AlchemistNotice
{
enum Id : int
{
    // Lies between the replies 524 and 526 on the same bus, but comes without a packet, which is
    // why it has an enumeration of its own.
    Alchemist = 525,   // his state has changed
};
constexpr Bus<> busOf(Id)
{
    return "Alchemist";
}

enum Reply : int
{
    AlchemyOnce = 523,
    AlchemyAtOnce = 524,
    Refused = 526,
};
// If a Reply took the number 525, a post of Alchemist would reach its observers without a packet;
// those that want one would be skipped and the mismatch reported.
constexpr Bus<Packet> busOf(Reply)
{
    return "Alchemist";
}
}
