/*
 * Holds the game's single-value settings in one ConfigTable, grouped by feature, with times
 * computed from a few unit constants and a Beijing date helper. Some values point into other
 * tables: the recharge ids 5001 to 5007 are rows of the RechargeTable in tables/shop.ts, where
 * their prices are set. These links are plain numbers, so changing an id on one side leaves the
 * other pointing at the old one. Units differ from entry to entry, so check an entry's own comment
 * before changing its number.
 */
import type { Rows } from ".";

/**
 * In seconds, the base of the two units below. A hot spring of 30 * MINUTE lasts 1800 seconds and
 * its special interval of 10 * MINUTE is 600, so three intervals fit into one bath. The farm's
 * unit for speeding up is 1200 seconds. Settings marked as minutes stay bare numbers and must not
 * be multiplied by this: SpringFestivalRemainTime is 1440, which already means a whole day, and
 * PeakMatchFightBefore10 is simply 10. With the factor, the first would grow to 86,400.
 */
const MINUTE = 60;
/**
 * 3600 seconds. It is built from MINUTE and used by DAY, so the three constants must stay in this
 * order: reading a const before its declaration has run throws when the module loads.
 * FarmHelpCDTime uses it for a wait of one hour. BuyVipDemonPassCountdown and ForbidPveHour are
 * marked as hours and stay bare: 72 means three days as it stands, while 72 * HOUR would be
 * 259,200. BoxSpeedUpTimeHour has the unit in its name and is bare as well.
 */
const HOUR = 60 * MINUTE;
/**
 * 86,400 seconds, a fixed length rather than a calendar day. CustomizedBoxTerm is one of them and
 * FarmStoreActiveDuration thirty, or 2,592,000 seconds. VoucherTableBonusDuration and
 * HeroGiftValidPeriod are marked as days and stay 7 and 14. Points in time come from dates with an
 * explicit +08:00, so the time zone of the machine doesn't shift them: beijing("2027-02-01") is
 * 16:00 UTC on January 31, or 1,801,411,200. That is also the EndTime of the first season in
 * tables/season.ts, so the two dates of DaTaoShaShowTimes, 604,800 seconds apart, span the first
 * week of the second season.
 */
const DAY = 24 * HOUR;

/** The second at which a day begins. */
const beijing = (date: string): number => Date.parse(`${date}T00:00+08:00`) / 1000;

/** Durations are in seconds where no other unit is given. */
export default {
  ConfigTable: {
    // Unit words and shared texts
    DayTip: "天",
    HourTip: "小时",
    MinuteTip: "分",
    SecondText: "秒",
    MultiFlag: "x",
    LevelTip: "级",
    RankTextTip: "竞技场",
    NotHaveAllianceTip: "暂无公会",
    OpenFunctionTip1: "达到",
    OpenFunctionTip2: "竞技场",
    OpenFunctionTip3: "奖杯数",
    OpenFunctionTip4: "后开放",
    ScoreReachTip: "奖杯数达到",
    CanReciveTip: "可领取",
    SeasonEndTip: "赛季已结束",
    RankLevelPromoteTip: "晋级成功",
    RankLevelDecreaseTip: "段位下降",

    // Start-up, login, channels and sharing
    LoadingProgress1: "正在读取配置…",
    LoadingProgress2: "正在加载资源…",
    LoadingProgress3: "即将进入游戏…",
    SelectServerNormalToggleNum: 10,
    noticeversion: "1",
    bytedanceADvertPosID: "",
    wechatgameADvertPosID: "",
    wechatOpenId: "",
    ShareGameTxt: "快来和我一起召唤英雄，守住防线！",
    ShareGamePngURL: "",
    ShareGameTxtteam: "快来和我组队作战，房间号：",
    WeChatRankSchemeIdx: 1,

    // Adverts and their substitutes
    H5AdvertisingDiamondConsumption: 10,
    AdvertTicketItemID: 5,
    BuyAVDAwardGoldCost: 500,

    // Battle
    FightCostIncrement: 10,
    FightStrengthCost: [100, 200, 400, 800],
    FightTipsScore: 200,
    FightTipsBuild: 6,
    FightTipsStrength: 8,
    InitBattleMap: 1,
    InitialCards: [11020, 11004, 11010, 13040, 12041],
    VarkelHeroDamageGrade: [1000, 5000],
    PveBossPlayerRebornCountDownTime: 15,
    BattleAuxiliaryCloseLevel: 10,
    DaTaoShaFullEnergy: 100,
    DaTaoShaAddRobotSec: 15,
    DaTaoShaRoomMaxPeopleLimit: 36,
    // The first week of a season.
    DaTaoShaShowTimes: [beijing("2027-02-01"), beijing("2027-02-08")],
    AllianceInvitationTimeLimit: 120,
    FriendMatchTip: "友谊赛",
    InfiniteDefenseTip: "无尽防守",
    SearchingPartnershipTips: "正在寻找队友",

    // Co-operative PvE and raid boss
    PveMaxCount: 5,
    LifelongPassPrivilegePveExtraTimes: 2,
    PveInitalGold: 100,
    AssistantPveRewardGold: 50,
    PveDailyClearGold: 500,
    PveDailyClearWave: 20,
    PveFightNotHaveAward: 5,
    PveSweepMinWaves: 30,
    PveBuyCountCost: 30,
    RaidPveBossOpenTime: [0, 6],
    ForbidPveHour: 24, // hours

    // Cards, decks, talents and cores
    CardStrenghtMaxLv: 4,
    CardSynthesisMaxLv: 7,
    SingleStarSpineId: 21001,
    UplvCardRewardSpineId: 21002,
    IsOpenDragExChangeCard: 1,
    DragExChangeCardIntervalTime: 0.3,
    NormalTalentMaxPoint: 20, // what the tiers take together
    GlobalTalentID: 100,
    Collectcore_LeftCnt: 1,
    Collectcore_RightCnt: 10,
    SelectCoreMaxProgress: 100,
    JinbiItemId: 1,
    PullCardGoldIcon: "ItemIcon/gold",
    PullCardDiamonIcon: "ItemIcon/diamond",

    // Boxes, summons and the season pass
    FreePullCardCount: 2,
    PullCardDailyMaxCount: 20,
    PullCardBgEffectSpineId: 21003,
    BoxSpeedUpTimeHour: 1,
    UnpackRebateCount: 10,
    UnpackRebateBoxSpineName: "idle1",
    OneSummonCardDiamond: 100,
    TenSummonCardDiamond: 900,
    OneSummonCardStone: 1,
    TenSummonCardStone: 10,
    StarVipOneSummonCost: 1,
    StarVipTenSummonCost: 10,
    DrawCardLimit: 500,
    BossBoxEveryLvNeedSoul: 10,
    BossBoxEveryLvGoldNum: 250,
    BossBoxMaxGoldLimit: 10000,
    BossBoxUnlockLvCost: 50,
    BuyVipDemonPassCountdown: 72, // hours
    AutoPopEvilPassKey: 1000,
    PassCheckOptionalBoxPoolId: 2,

    // Shop and payments
    ShopSpecialRefreshCount: 3,
    ShopSpecial6PosRefreshCount: 3,
    ShopSpecialFreePos: [1],
    ShopSpecialUnlockRankScore: [1, 1, 1, 2, 3, 5],
    DailyGiftBagMaxRefreshTimes: 3,
    DailyGiftBagDiamondRefreshCost: 50,
    PickedGiftBagMaxRefreshTimes: 3,
    CustomizedBoxTerm: 1 * DAY,
    BuyEmotionGoodsPrice: 200,
    FirstBuyCard: [12000, 13000],
    FirstBuyCardNum: [20, 8],
    FirstBuyCardRechargeID: 5001,
    FirstRechargeTip: "首充双倍",
    NormalRechargeTip: "购买",
    SpecialRateActAwardId: 1,
    SpecialRateActRechargeId: 5002,
    VoucherTableBonusDuration: 7, // days
    AutoPopOneYuanToBuy: 1,

    // Lobby, season and profile
    OpenRainbowTaskLevel: 3,
    LiveRoomRefreshTimeInterval: 10,
    RankListMaxCount: 100,
    RankListPVEMaxCount: 100,
    ChangeNameDiamondCost: 100,
    FreeChangeNameTimes: 1,
    // They fill a page of the picker.
    DefaultEmotionID: [1, 2, 3, 4, 13, 14, 15, 16],
    DoubleEnergyScheduleCloseTime: 5,
    ScrollNoticeHideTime: 5,
    WuyiActivityStartTimestamp: Date.parse("2027-05-01T00:00:00+08:00") / 1000,
    WuyiActivityEndTimestamp: Date.parse("2027-05-05T23:59:59+08:00") / 1000,

    // Competitive modes
    ArenaContestDailyFreeCnt: 5,
    ArenaContestFightReward: [104, 10],
    ChallengeActivityOpenLimitLv: 2,
    ChallengeActivityCostToFight: 1000,
    ChallengeActivityLoseMax: 3,
    PeakMatchFightBefore10: 10, // minutes
    PeakMatchFightDelay3: 3, // minutes
    WorldBossFreeChallengeTimes: 3,

    // Chat, friends and mail
    ChatTextLimitLen: 60,
    ChatShareCardDefaultTitle: "我的卡组",
    ChatShareCardTitleLimitLen: 12,
    WorldChatChannelTip: "世界频道",
    AllianceChatChannelTip: "公会频道",
    PrivateChatChannelTip: "私聊",
    FullScreenShowChatNumber: 99,
    AllianceChatMsgSaveNumber: 100,
    AllianceFightRecordLimit: 10,
    AllianceInnerMsgSaveNumber: 50,
    PrivateEveryFriendChatSaveNumber: 50,
    MaxFriendCount: 50,
    MaxFriendApplyCount: 30,
    MaxMailCount: 100,

    // Alliance
    AllianceMaxMemberCount: 30,
    AllianceMaxApplyCount: 50,
    CreateAllianceCostGold: 300, // diamonds
    AllianceModifyNameDiamondCost: 200,
    AllianceLeaderText: "首领",
    AllianceDeputyLeaderText: "副首领",
    AllianceSeniorText: "长老",
    AllianceMemberText: "成员",
    ControlChineseString: "将",
    PlayerText: "玩家",
    ApplyJoinAllianceText: "已加入公会",
    RefuseJoinAllianceText: "已拒绝",
    ApplyText: "的申请",
    OnlineText: "在线",
    AllianceHotspringDuration: 30 * MINUTE,
    AllianceSpeicalHotspringExpInterval: 10 * MINUTE,
    AllianceNormalHotspringExpEveryInterval: 50,
    AllianceSpeicalHotspringExpEveryInterval: 500,
    AllianceNormalHotspringAvailCountDaily: 2,
    AllianceSpeicalHotspringAvailCountDaily: 1,
    AllianceSpeicalHotspringRechargeID: 5003,
    AllianceEveryBoxGetMaxCount: 10,
    StudyMaterial: [201, 202, 203],
    StudyMaterialValue: [1, 3, 10],

    // Activities and events
    LimitActivityGrowFundPrice: 30,
    GrowFundMultiplier: 10,
    HighGrowFundMultiplier: 12,
    StarVipChargeID: 5004,
    HeroGiftAppendSigninCost: 50,
    HeroGiftLastRewardID: 15,
    HeroGiftValidPeriod: 14, // days
    InviteFriendsAwardDemondCount: 50,
    InviteFriendsRewardReceiveCondition: 500,
    InviteFriendsSeasonMaxCount: 10,
    LimitActivityTreasureDrawUI: [1, 2],
    SpringFestivalRechargeID: 5005,
    SpringFestivalRechargeID_All: 5006,
    SpringFestivalRemainTime: 1440, // minutes
    SevenDayAdvertProgress: 5,
    ActivityAlreadyOver: "活动已结束",

    // Tasks
    ConsumeDiamondMaxAddTaskTimes: 3,
    TaskRefreshCostDiamond: 30,
    TaskUpdateCostDiamond: 10,
    ImmFinishRainbowTaskCostGold: 1000,
    ImmFinishRainbowTaskCostDiamond: 20,
    UpLvRainbowTaskCostDiamond: 300,
    UpdateRainbowTaskAdCount: 3,

    // Farm
    FarmChangeNameCost: 100,
    // Finishing an egg costs more than its sprites are worth.
    FarmDiamondAccelerateUnitTime: 20 * MINUTE,
    FarmHelpCDTime: 1 * HOUR,
    FarmLikesDailyMaxCount: 10,
    FarmRemoveCost: 10,
    FarmStoreActiveDuration: 30 * DAY,
    FarmStoreLimitAmount: 1000,
    FarmStoreRechargeID: 5007,
    MaxFollowCount: 50,
  },
} satisfies Rows;
