import {
  AdvertPosJumpType,
  HelpTitleName,
  OpenFunctionName,
  RechargeGoodsType,
} from "@/Table/enums";
import type { Row } from "@/Table/schema";
import type { Rows } from ".";

interface BattleMap {
  id: number;
  name: string;
  text: string;
  /**
   * By how many percent the enemies on the opponent's half have more life. Whoever has collected
   * everything may have little more than that: `fullCollection.test.ts` watches over it.
   */
  health?: number;
  /** In yuan. */
  price?: number;
  /** In this season the shop has it for less; later it costs its price. */
  season?: { number: number; price: number };
  /** Where it is won, if it isn't for sale. */
  source?: Partial<Row<"BattleMapTable">>;
}

const seasonRoad = {
  FromWhere: "赛季之路",
  JumpType: AdvertPosJumpType.AdvertPosJumpType_JumpPoplayer,
  JumpLayer: "prefab/PointsReward",
};

const lifelongCard = {
  FromWhere: "终身卡",
  JumpType: AdvertPosJumpType.AdvertPosJumpType_JumpMainScene,
  JumpLayer: "ShopLayer",
  NodeName: "longLiftNode",
};

const achievements = {
  ...seasonRoad,
  FromWhere: "成就",
  JumpLayer: "prefab/AchievementViewNode",
  OpenFunctionLimit: OpenFunctionName.OpenFunctionName_Achievement,
};

/** These are won. */
export const CHERRY_VALLEY = 6;
export const STARRY_FOREST = 7;
export const FIRE_MOUNTAIN = 8;
/** Comes with the lifelong card. */
export const CLOUD_CITY = 9;

const maps: readonly BattleMap[] = [
  {
    id: 1,
    name: "绿野",
    text: "所有召唤师的起点",
    source: { FromWhere: "初始拥有" },
  },
  {
    id: 2,
    name: "雪原",
    text: "终年积雪的高地",
    health: 1,
    price: 30,
    season: { number: 1, price: 24 },
  },
  { id: 3, name: "糖果镇", text: "连石头都是甜的", price: 6 },
  { id: 4, name: "金沙湾", text: "椰子树下好乘凉", price: 12 },
  { id: 5, name: "珊瑚海", text: "海底也有一条路", price: 18 },
  { id: CHERRY_VALLEY, name: "樱花谷", text: "花开的时候最美", source: seasonRoad },
  { id: STARRY_FOREST, name: "星夜林", text: "蘑菇替星星点灯", source: seasonRoad },
  { id: FIRE_MOUNTAIN, name: "火焰山", text: "小心脚下的岩浆", source: achievements },
  { id: CLOUD_CITY, name: "云顶城", text: "终身卡的主人住在云上", source: lifelongCard },
];

/** As goods for money, for good and by the season's offer. */
const goodsOf = (id: number) => 8600 + id;
const offerOf = (id: number) => 8650 + id;

const goods = (ID: number, Price: number, GoodsID: number, GoodsDesc: string) => ({
  ID,
  Price,
  GoodsID,
  GoodsType: RechargeGoodsType.RechargeGoodsType_BattleMap,
  GoodsDesc,
});

export default {
  BattleMapTable: maps.map(({ id, name, text, health = 0, price, season, source }) => ({
    ID: id,
    Name: name,
    Desc: text,
    AttrDescrip: "对手的怪物生命",
    OtherEnemyHpUpPercent: health,
    ForeverRechargeID: price ? goodsOf(id) : 0,
    ShopRechargeID: season ? offerOf(id) : 0,
    SeasonID: season?.number ?? 0,
    ...source,
    BigIcon: `battleMap/${id}/big`,
    RectIcon: `battleMap/${id}/wide`,
    TopMapPath: `battleMap/${id}/top`,
    BottomMapPath: `battleMap/${id}/bottom`,
    SmallIcon: `battleMap/${id}/small`,
    PetBG: `battleMap/${id}/pet`,
  })),
  RechargeTable: maps.flatMap(({ id, name, price, season }) => [
    ...(price ? [goods(goodsOf(id), price, id, name)] : []),
    ...(season ? [goods(offerOf(id), season.price, id, name)] : []),
  ]),
  HelpTextTable: [
    {
      ID: HelpTitleName.HelpTitleName_BattleMap,
      Title: "战场皮肤",
      Content: [
        "1. 本赛季的战场皮肤，赛季期间优惠出售",
        "2. 购买后永久拥有，可以在卡组的“外观”里更换",
        "3. 赛季结束后恢复原价",
      ],
    },
    {
      ID: HelpTitleName.HelpTitleName_BattleMapList,
      Title: "战场皮肤",
      Content: [
        "1. 选择一张战场皮肤，战斗时你的半场就会换上它",
        "2. 有加成的皮肤，拥有后就在竞技对战中生效，无需使用",
        "3. 所有皮肤的加成可以叠加",
      ],
    },
  ],
  TipsTable: {
    NonBattleMap: "还没有拥有这张战场皮肤",
    BattleMapAlreadyUsed: "已经在使用这张战场皮肤",
  },
} satisfies Rows;
