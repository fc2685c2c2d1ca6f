/*
 * Lists from when each feature of the lobby is open, with the words shown for what is still closed
 * or already over. The row makers build on each other: `always` gives the bare row, `fromGrade`
 * adds the number to reach, and `fromCups` takes that row and swaps the kind of limit, so its
 * number counts cups instead of grades. `announced` wraps a finished row and only adds `ShowTip`.
 * The table is then a plain list of such calls, so a feature is moved to another time by changing
 * its maker or its number.
 */
import { BoolType, OpenFunctionName as Feature, OpenFunctionType } from "@/Table/enums";
import type { Rows } from ".";

/** Open from the first day. */
const always = (FunctionName: Feature, Name: string) => ({
  FunctionName,
  Name,
  LimitType: OpenFunctionType.OpenFunctionType_SeasonLevel,
});

/** Opens at a grade of the season ladder. */
const fromGrade = (OpenCondition: number, FunctionName: Feature, Name: string) => ({
  ...always(FunctionName, Name),
  OpenCondition,
});

/** Opens at a number of cups. */
const fromCups = (OpenCondition: number, FunctionName: Feature, Name: string) => ({
  ...fromGrade(OpenCondition, FunctionName, Name),
  LimitType: OpenFunctionType.OpenFunctionType_SeasonScore,
});

/**
 * A pop-up names it when it opens. Only for what players should go and see, at most three a grade:
 * each name takes a press.
 */
const announced = (row: ReturnType<typeof fromGrade>) => ({
  ...row,
  ShowTip: BoolType.BoolType_True,
});

/**
 * Traced for the farm: `fromCups(800, …)` first gets a row with `OpenCondition` 800 and the limit
 * type of grades, then writes `SeasonScore` over that type, and `announced` adds `ShowTip`. The
 * override works because it stands after the spread. Rows from `always` have no `OpenCondition`,
 * so `announced` doesn't accept them by its parameter type. Each feature has one row here; keep it
 * so, since a second one would give it two conditions. The rows aren't sorted by grade. Of the
 * tips, the two with `%d` match the two limit types, one worded for grades and one for cups.
 */
export default {
  OpenFunctionLimitTable: [
    always(Feature.OpenFunctionName_MainPageUnlockBox, "宝箱"),
    // Until then, words on the towers tell of what rises.
    fromCups(1000, Feature.OpenFunctionName_FightCardAttrTips, "战斗属性提示"),
    always(Feature.OpenFunctionName_DoubleEnergy, "双倍能量"),
    always(Feature.OpenFunctionName_LuckySupply, "幸运补给"),
    announced(fromGrade(1, Feature.OpenFunctionName_TaskEvery, "每日任务")),
    announced(fromGrade(1, Feature.OpenFunctionName_ChapterPass, "冒险章节")),
    announced(fromGrade(3, Feature.OpenFunctionName_HeroIllustrate, "英雄图鉴")),
    announced(fromGrade(3, Feature.OpenFunctionName_SeasonSign, "赛季签到")),
    announced(fromCups(1000, Feature.OpenFunctionName_CoreUpgrade, "核心升级")),
    fromGrade(2, Feature.OpenFunctionName_GiftBag, "礼包"),
    always(Feature.OpenFunctionName_UnpackRebate, "开箱返利"),
    fromGrade(3, Feature.OpenFunctionName_PickedGiftBag, "自选礼包"),
    announced(fromGrade(4, Feature.OpenFunctionName_ChallengeBossShop, "首领商店")),
    announced(fromGrade(4, Feature.OpenFunctionName_WorldBossOpen, "世界首领")),
    announced(fromGrade(5, Feature.OpenFunctionName_ChangeCard, "卡牌转换")),
    announced(fromGrade(6, Feature.OpenFunctionName_Biochemical, "生化科技")),
    fromGrade(6, Feature.OpenFunctionName_BiochemicalLottery, "生化召唤"),
    always(Feature.OpenFunctionName_NewShopPage1, "特惠商店"),
    always(Feature.OpenFunctionName_NewCuston, "新手特惠"),
    announced(fromGrade(2, Feature.OpenFunctionName_CooperationModel, "合作模式")),
    announced(fromGrade(5, Feature.OpenFunctionName_RaidPveBoss, "恶魔战役")),
    fromGrade(2, Feature.OpenFunctionName_BattleLive, "观战"),
    announced(fromGrade(2, Feature.OpenFunctionName_RankList, "排行榜")),
    always(Feature.OpenFunctionName_TextEmotionChat, "快捷聊天"),
    fromGrade(2, Feature.OpenFunctionName_ShareCardOfChat, "卡组分享"),
    announced(fromGrade(2, Feature.OpenFunctionName_Achievement, "成就")),
    fromGrade(2, Feature.OpenFunctionName_OneYuanToBuy, "一元购"),
    fromGrade(3, Feature.OpenFunctionName_SpecialRate25Activity, "超值特惠"),
    fromGrade(3, Feature.OpenFunctionName_EveryDayDiscountsGiftBag, "每日特惠"),
    always(Feature.OpenFunctionName_RookieGiftBag, "新手礼包"),
    fromGrade(2, Feature.OpenFunctionName_LongLifeCard, "终身卡"),
    always(Feature.OpenFunctionName_WeekMonthPass, "周卡月卡"),
    fromGrade(2, Feature.OpenFunctionName_SpreadCard, "英雄推荐"),
    fromGrade(4, Feature.OpenFunctionName_StarVip_SummonCard, "星辰召唤"),
    // New heroes are summoned under the same gate.
    always(Feature.OpenFunctionName_CardLvGift, "升级礼包"),
    fromGrade(5, Feature.OpenFunctionName_DaTaoSha, "大逃杀"),
    announced(fromGrade(4, Feature.OpenFunctionName_ChallengeActivity, "英雄挑战")),
    announced(fromGrade(5, Feature.OpenFunctionName_Arenacontest, "擂台赛")),
    announced(fromGrade(6, Feature.OpenFunctionName_PeakMatch, "巅峰赛")),
    fromGrade(2, Feature.OpenFunctionName_NewPlayerAIGuide, "英雄教学"),
    fromGrade(2, Feature.OpenFunctionName_GrowFund, "成长基金"),
    fromGrade(4, Feature.OpenFunctionName_StarVip_Activity, "豪华会员"),
    fromGrade(3, Feature.OpenFunctionName_CooperationFund, "合作基金"),
    fromGrade(3, Feature.OpenFunctionName_CumulativeRecharge, "累计充值"),
    fromGrade(3, Feature.OpenFunctionName_SeasonGift, "赛季礼包"),
    fromGrade(2, Feature.OpenFunctionName_SevenDayValuePack, "七日超值礼包"),
    fromGrade(3, Feature.OpenFunctionName_CumulativeGift, "累充礼包"),
    announced(fromGrade(5, Feature.OpenFunctionName_DiamondLottery, "钻石转盘")),
    fromGrade(4, Feature.OpenFunctionName_TreasureDraw, "寻宝"),
    fromGrade(3, Feature.OpenFunctionName_FlyKnife, "飞刀"),
    always(Feature.OpenFunctionName_HeroLoad, "英雄之路"),
    fromGrade(3, Feature.OpenFunctionName_RedEnvelope, "红包"),
    // Shown only where cards can be shared.
    always(Feature.OpenFunctionName_EveryDayInviteFriend, "每日邀请"),
    fromGrade(2, Feature.OpenFunctionName_InviteFriend, "邀请好友"),
    always(Feature.OpenFunctionName_SevenSignIn, "七日签到"),
    announced(fromGrade(2, Feature.OpenFunctionName_SevenADvert, "七日好礼")),
    always(Feature.OpenFunctionName_SpringFestivalSignIn, "新春签到"),
    fromCups(320, Feature.OpenFunctionName_QuestionnaireSurvey, "问卷调查"),
    announced(fromCups(800, Feature.OpenFunctionName_Farm, "孵化基地")),
  ],
  TipsTable: {
    FunctionClosedTip: "功能暂未开放",
    ActivityOver: "活动已结束",
    ErrorCodeTxt: "错误码：",
    SeasonLVToTarget: "达到竞技场%d后开放",
    SeasonScoreToTarget: "奖杯数达到%d后开放",
    NotFirstWindOfToday: "只有今日首胜才能领取分享奖励",
  },
} satisfies Rows;
