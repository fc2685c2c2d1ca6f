/*
 * Lists the places where an advert can be watched, with the daily count and the screen each
 * belongs to, and adds a notice and a coupon offer. Most rows are merged from two halves: `place`
 * says what is gained and how often, while `inPopup`, `onPage` or `inShop` says where. The halves
 * share no column, so the order in which they are spread does not matter.
 */
import { AdvertPosJumpType, AdvertPosType, OpenFunctionName, RewardType } from "@/Table/enums";
import type { Rows } from ".";
import settings from "./settings";

/**
 * Taken from the settings so that the daily count of the `AdvertPosType_DevilBox` advert follows
 * the number there and can't drift from it.
 */
const { FreePullCardCount } = settings.ConfigTable;

/**
 * Goes into the same column as real daily counts. Code that compares against `EveryDayAdvertCount`
 * must test for it first, since every number of adverts watched is already above -1. Reviving in a
 * challenge and two activities use it.
 */
const NO_LIMIT = -1;

/**
 * The parameter names double as column names through the shorthand, so renaming one changes the
 * table.
 */
const place = (AdvertPos: AdvertPosType, AdvertDesc: string, EveryDayAdvertCount: number) => ({
  AdvertPos,
  AdvertDesc,
  EveryDayAdvertCount,
});

/** Where the advert is watched: a pop-up that fills itself. */
const inPopup = (JumpLayer: string, OpenFName?: OpenFunctionName) => ({
  JumpType: AdvertPosJumpType.AdvertPosJumpType_JumpPoplayer,
  JumpLayer,
  ...(OpenFName && { OpenFName }),
});

/** The same on a page of the lobby. */
const onPage = (JumpLayer: string, OpenFName?: OpenFunctionName) => ({
  JumpType: AdvertPosJumpType.AdvertPosJumpType_JumpMainScene,
  JumpLayer,
  ...(OpenFName && { OpenFName }),
});

/**
 * The shop is a page of the lobby like others, but its rows also name the node within the page.
 * `OpenFName` is passed on to `onPage`, which leaves the column out altogether when the name is
 * missing or falsy, rather than writing an undefined value.
 */
const inShop = (NodeName: string, OpenFName?: OpenFunctionName) => ({
  ...onPage("ShopLayer", OpenFName),
  NodeName,
});

const {
  OpenFunctionName_TaskEvery,
  OpenFunctionName_CooperationModel,
  OpenFunctionName_GiftBag,
  OpenFunctionName_ChallengeActivity,
  OpenFunctionName_PickedGiftBag,
  OpenFunctionName_LuckySupply,
} = OpenFunctionName;

/**
 * The spring sign-in consists of `place` alone, so its row has no jump columns and readers must
 * cope with their absence. Advert places without an `OpenFName` simply lack that column too. In
 * the coupon the three reward arrays belong together by index: 20 of item 5 and 60 of item 2, so
 * an entry added to one needs its partner in the others.
 */
export default {
  /** What a player gets for watching, and how often a day. */
  AdvertPosTable: [
    {
      ...place(AdvertPosType.AdvertPosType_RefreshEveryDaySpecialOfferShop, "刷新每日特惠", 3),
      ...inShop("node_everyday_select"),
    },
    {
      ...place(AdvertPosType.AdvertPosType_DevilBox, "魔王宝箱", FreePullCardCount),
      ...inShop("node_pullcard"),
    },
    {
      ...place(AdvertPosType.AdvertPosType_ResetEveryDayTask, "重置每日任务", 1),
      ...inPopup("prefab/TaskDetailLayer", OpenFunctionName_TaskEvery),
    },
    {
      ...place(AdvertPosType.AdvertPosType_RefreshRainbowTask, "刷新彩虹任务", 3),
      ...inPopup("prefab/RainbowTaskLayer"),
    },
    {
      ...place(AdvertPosType.AdvertPosType_ChangeEveryDayTask, "更换每日任务", 3),
      ...inPopup("prefab/TaskDetailLayer", OpenFunctionName_TaskEvery),
    },
    {
      ...place(AdvertPosType.AdvertPosType_CooperationAddCount, "增加合作次数", 3),
      ...onPage("BattleLayer", OpenFunctionName_CooperationModel),
    },
    {
      ...place(AdvertPosType.AdvertPosType_AccelerateOpenBox, "加速开启宝箱", 5),
      ...onPage("BattleLayer"),
    },
    {
      ...place(AdvertPosType.AdvertPosType_ChangeEveryDayGiftBag, "更换每日礼包", 3),
      ...inShop("giftNode", OpenFunctionName_GiftBag),
    },
    {
      ...place(AdvertPosType.AdvertPosType_ChallengeResurgence, "挑战复活", NO_LIMIT),
      ...onPage("ChallengLayer", OpenFunctionName_ChallengeActivity),
    },
    {
      ...place(AdvertPosType.AdvertPosType_ResumeSeasonScore, "找回奖杯", 10),
      ...onPage("BattleLayer"),
    },
    {
      ...place(AdvertPosType.AdvertPosType_AddBoxSpeedUpTime, "延长宝箱加速", 5),
      ...inPopup("prefab/BoxSpeedUp"),
    },
    {
      ...place(AdvertPosType.AdvertPosType_HeroLoadADGetAward, "活动-成长之路-获得奖励", NO_LIMIT),
      ...inPopup("prefab/HeroLoadLayer", OpenFunctionName.OpenFunctionName_HeroLoad),
    },
    place(AdvertPosType.AdvertPosType_SpringFestivalSignIn, "新春签到", 1),
    {
      ...place(AdvertPosType.AdvertPosType_PickedGiftBagAdFresh, "刷新自选礼包", 3),
      ...inShop("PickedGiftBagNode", OpenFunctionName_PickedGiftBag),
    },
    {
      ...place(AdvertPosType.AdvertPosType_LuckySupply, "幸运补给", 3),
      ...onPage("BattleLayer", OpenFunctionName_LuckySupply),
    },
    {
      ...place(AdvertPosType.AdvertPosType_TaskEveryDayGift, "每日任务礼物", 3),
      ...inPopup("prefab/TaskDetailLayer", OpenFunctionName_TaskEvery),
    },
    {
      ...place(AdvertPosType.AdvertPosType_Alliance_Support, "公会捐献", 3),
      ...inPopup("prefab/NewAlliance_JuanXian"),
    },
    {
      ...place(AdvertPosType.AdvertPosType_WuYiActivity, "五一活动", NO_LIMIT),
      ...inPopup("prefab/WuYiLayer01"),
    },
  ],
  TipsTable: { AdvertUseUp: "今日观看广告次数已用完" },
  /** Offered to players who have watched that many adverts on a day. */
  AdCouponReward: [
    {
      ID: 1,
      AdTimes: [3, 8],
      MaxBuyCnt: 2,
      RechargeID: 5008,
      RewardTypeArr: [RewardType.RewardType_ItemType, RewardType.RewardType_ItemType],
      RewardIDArr: [5, 2],
      RewardCountArr: [20, 60],
    },
  ],
} satisfies Rows;
