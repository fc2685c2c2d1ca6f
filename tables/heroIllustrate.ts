/*
 * Builds the illustrated hero collection: eight entries, each with a short story about a group of
 * heroes and five rewards for levelling them. `entry` looks its heroes up in the card list and
 * derives from them the rank score at which it opens and the levels it asks for. The score comes
 * from the season's reward table. All of this runs while the module loads.
 */
import { ItemQuality, RewardType } from "@/Table/enums";
import type { Rows } from ".";
import { heroes } from "./cards/heroes";
import season from "./season";

const { RewardType_ItemType, RewardType_BoxType } = RewardType;

const GOLD = 1;
const DIAMOND = 2;
/**
 * A box id, paired with `RewardType_BoxType` in the last reward. As an item, 3 would be 能量
 * instead.
 */
const MAGIC_BOX = 3;

/** Stored levels that an entry's heroes have to reach, by their quality; each rarer one ends earlier. */
const tiers: Readonly<Record<ItemQuality, readonly number[]>> = {
  [ItemQuality.ItemQuality_White]: [1, 3, 5, 8, 12],
  [ItemQuality.ItemQuality_Blue]: [1, 3, 5, 8, 11],
  [ItemQuality.ItemQuality_Violet]: [1, 2, 4, 6, 9],
  [ItemQuality.ItemQuality_Golden]: [1, 2, 3, 5, 7],
};

const heroOf = (id: number) => {
  const hero = heroes.find((hero) => hero.id === id);
  // Stops the loading of the tables at once when an entry names an id that isn't in the card list,
  // rather than letting an incomplete entry through.
  if (!hero) throw new Error(`There is no hero ${id}`);
  return hero;
};

/**
 * Looks for exactly this grade and takes the first match. A grade without a row of its own gives
 * 0, not the score of the nearest one.
 */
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

/**
 * The first hero of an entry chooses the levels for all of them, so mixing qualities would apply
 * the wrong tier, and an empty list would throw. The order of the ids also matters for the
 * picture: the first entry loads `1_11010_11020_11004`. Its five levels, reward types, ids and
 * counts belong together by position.
 */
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

  TipsTable: {
    HeroIllustrateRewardRsp_error: "领取失败，请稍后再试",
  },
} satisfies Rows;
