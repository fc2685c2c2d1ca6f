import {
  HelpTitleName,
  HeroGiftType,
  ItemQuality,
  RechargeGoodsType,
  RewardType,
} from "@/Table/enums";
import type { Rows } from ".";
import { heroes } from "./cards/heroes";
import season from "./season";

const { RewardType_ItemType, RewardType_BoxType } = RewardType;

const GOLD = 1;
const DIAMOND = 2;
const MAGIC_BOX = 3;
const SIGN_IN_GIFT = 7001;

/** Stored levels that an entry's heroes have to reach, by their quality; each rarer one ends earlier. */
const tiers: Readonly<Record<ItemQuality, readonly number[]>> = {
  [ItemQuality.ItemQuality_White]: [1, 3, 5, 8, 12],
  [ItemQuality.ItemQuality_Blue]: [1, 3, 5, 8, 11],
  [ItemQuality.ItemQuality_Violet]: [1, 2, 4, 6, 9],
  [ItemQuality.ItemQuality_Golden]: [1, 2, 3, 5, 7],
};

const heroOf = (id: number) => {
  const hero = heroes.find((hero) => hero.id === id);
  if (!hero) throw new Error(`There is no hero ${id}`);
  return hero;
};

const scoreOf = (grade: number): number =>
  season.RankScoreRewardTable.find(({ FightNum }) => FightNum === grade)?.Score ?? 0;

/** Opens with the grade that brings the last of its heroes, who are all of one quality. */
function entry(ID: number, Title: string, Story: string, CardIds: number[]) {
  const members = CardIds.map(heroOf);
  return {
    ID,
    Title,
    Story,
    CardIds,
    RankScore: scoreOf(Math.max(...members.map(({ unlock }) => unlock))),
    bannerIcon2: `HeroIllustrate/banner2/${ID}_${CardIds.join("_")}`,
    CardLv: [...tiers[members[0]!.quality]],
    CardLvRewardType: [
      RewardType_ItemType,
      RewardType_ItemType,
      RewardType_ItemType,
      RewardType_ItemType,
      RewardType_BoxType,
    ],
    CardLvRewardID: [GOLD, DIAMOND, GOLD, DIAMOND, MAGIC_BOX],
    CardLvRewardCount: [1000, 40, 2000, 60, 1],
  };
}

/** A day of the sign-in gift. */
const day = (ID: number, reward: number, count: number) => ({
  ID,
  HeroGiftSignInRewardId: [reward],
  HeroGiftSignInRewardType: [RewardType_ItemType],
  HeroGiftSignInRewardCount: [count],
});

export default {
  HeroIllustrateTable: [
    entry(
      1,
      "月夜茶会",
      "每逢满月，露娜都会在塔顶摆好茶点。黑桃带来一副新牌，艾比带来一罐蜂蜜，三个人从不缺席。",
      [11010, 11020, 11004],
    ),
    entry(
      2,
      "麦田小镇",
      "阿铁打的锄头，小满种的麦子，波波吹的泡泡，小椒炒的辣菜。镇上的日子，一天也少不了他们。",
      [11000, 11001, 11002, 11050],
    ),
    entry(
      3,
      "远行的马车",
      "雷克驾车，红菱放哨，拉斯特总坐错位子，咚咚一路敲鼓。这辆马车还没到，大家就都听见了。",
      [12000, 12010, 12041, 12070],
    ),
    entry(
      4,
      "冬日庆典",
      "阿雪铺好雪地，轰轰点燃烟花，镜儿学着每个人跳舞。等糖糖端出热可可，庆典才算开始。",
      [12020, 12030, 12050, 12060],
    ),
    entry(
      5,
      "颜料工坊",
      "墨白只用黑色，七彩什么颜色都要，胶胶把画纸粘得到处都是，伊芙负责给大家削苹果。",
      [13000, 13001, 13010, 13040],
    ),
    entry(
      6,
      "森林歌会",
      "铃兰起头，双双合唱，菇菇在树下打着拍子。听过的人都说，走出森林以后还会哼上三天。",
      [13020, 13030, 13110],
    ),
    entry(
      7,
      "午夜玩具店",
      "店门一关，锡兵就列队巡逻，阿尔法打开灯，曜嫌灯不够亮。无影也在，只是谁都没看见它。",
      [14130, 14040, 14070, 14170],
    ),
    entry(
      8,
      "时间尽头",
      "滴答说时间会走到尽头，星渊说尽头还有星空。小龙打了个哈欠：那就等我睡醒再去看吧。",
      [14090, 14092, 14010],
    ),
  ],

  HeroGiftTable: [
    {
      ID: HeroGiftType.HeroGiftType_Prometheus,
      Icon: "HeroIllustrate/giftButtpns/1",
      Prefab: "prefab/HeroIllustrateGiftNode",
      RechargeID: SIGN_IN_GIFT,
      ZC: 3,
    },
  ],
  RechargeTable: [
    {
      ID: SIGN_IN_GIFT,
      Price: 30,
      RechargeOriPrice: 100,
      GoodsType: RechargeGoodsType.RechargeGoodsType_HeroGift,
      GoodsDesc: "英雄签到礼包",
    },
  ],
  /** Together worth 1,000 diamonds. The last one is the final reward. */
  HeroGiftSignInTable: [
    day(1, 13000, 5),
    day(2, DIAMOND, 50),
    day(3, 13001, 5),
    day(4, GOLD, 3000),
    day(5, 14130, 1),
    day(6, DIAMOND, 50),
    day(7, 14040, 1),
    day(8, 13010, 6),
    day(9, GOLD, 5000),
    day(10, 13030, 6),
    day(11, DIAMOND, 50),
    day(12, 14090, 1),
    day(13, 13020, 8),
    day(14, 14070, 2),
    day(15, DIAMOND, 300),
  ],
  HelpTextTable: [
    {
      ID: HelpTitleName.HelpTitleName_Prometheus,
      Title: "英雄签到规则",
      Content: [
        "1. 购买礼包后，每天可以签到一次，领取当天的奖励",
        "2. 购买当天为第1天，每天零点进入下一天",
        "3. 错过的日子可以用钻石补签",
        "4. 全部签到后，可以领取最终奖励，礼包随之结束",
        "5. 礼包到期后，没有领取的奖励不再发放",
      ],
    },
  ],
  TipsTable: {
    HeroIllustrateRewardRsp_error: "领取失败，请稍后再试",
    Msg_BuyHeroGiftRsp_error: "购买失败，请稍后再试",
    Msg_HeroGiftSignInRsp_Failed: "领取失败，请稍后再试",
    Msg_HeroGiftSignInRsp_NoActive: "礼包尚未购买或已经结束",
    Msg_HeroGiftSignInRsp_AppendNoDiamond: "钻石不足，无法补签",
    HeroGiftSkyNet_lessCount: "今日次数已用完",
    HeroGiftSkyNet_AllReward: "奖励已全部领取",
    HeroGiftSkyNet_Error: "领取失败，请稍后再试",
    Msg_HeroGiftTreasureRewardRsp_AllReward: "宝箱已全部打开",
    Msg_HeroGiftTreasureRewardRsp_Failed: "打开失败，请稍后再试",
    Msg_HeroGiftEnergyBoxRewardRsp_AllReward: "奖励已全部领取",
    Msg_HeroGiftEnergyBoxRewardRsp_Failed: "领取失败，请稍后再试",
  },
} satisfies Rows;
