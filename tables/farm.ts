import { HelpTitleName, ItemQuality, ItemType, RewardType } from "@/Table/enums";
import type { Rows } from ".";

const {
  ItemQuality_White: White,
  ItemQuality_Blue: Blue,
  ItemQuality_Violet: Violet,
} = ItemQuality;
const { RewardType_ItemType, RewardType_Farm_JiaSu } = RewardType;

const MINUTE = 60;
const HOUR = 60 * MINUTE;

const GOLD = 1;
const DIAMOND = 2;
const SUMMON_STONE = 14;
/** Half an hour's. */
const SPEED_UP = 23;

const speedUp = (ID: number, minutes: number, Quality: ItemQuality) => ({
  ID,
  Name: `加速${minutes}分钟`,
  Desc: `精灵提前${minutes}分钟孵化`,
  Icon: `ItemIcon/hatch_${minutes}`,
  Type: ItemType.ItemType_AccelerateHatch,
  Quality,
});

/** By their places: how long they hatch, how many sprites that brings, and from how many cups on. */
const eggs = [
  { time: 10 * MINUTE, sprites: 3, cups: 800 },
  { time: 1 * HOUR, sprites: 8, cups: 800 },
  { time: 4 * HOUR, sprites: 20, cups: 800 },
  { time: 8 * HOUR, sprites: 30, cups: 800 },
  { time: 12 * HOUR, sprites: 38, cups: 1400 },
  { time: 24 * HOUR, sprites: 60, cups: 2000 },
];

/** So many visitors flip an egg, and together they save half its time. */
const FLIPS = 5;

/**
 * Sprites that each level takes. Who looks after the nests four times a day reaches the tenth in ten
 * days and the last in three months.
 */
const levels = [
  ...[0, 30, 90, 180, 300, 400, 500, 650, 800, 850],
  ...[1200, 1900, 2600, 3300, 4000, 4700, 5400, 6100, 6800, 7200],
];

/** Worth ten diamonds a level. */
function giftFor(level: number) {
  if (level % 10 === 0)
    return {
      RewardType: [RewardType_ItemType],
      RewardId: [SUMMON_STONE],
      RewardCount: [level / 10],
    };
  return {
    RewardType: [RewardType_ItemType, RewardType_ItemType, RewardType_Farm_JiaSu],
    RewardId: [DIAMOND, GOLD, SPEED_UP],
    RewardCount: [5 * level, 200 * level, 2 * level],
  };
}

export default {
  ItemTable: [
    {
      ID: 20,
      Name: "精灵",
      Desc: "在精灵屋换取英雄卡牌",
      Icon: "ItemIcon/sprite",
      Type: ItemType.ItemType_Money,
      Quality: White,
    },
    speedUp(21, 10, White),
    speedUp(22, 20, Blue),
    speedUp(SPEED_UP, 30, Violet),
  ],
  FarmAccelerateTable: [
    { ID: 21, AccelerateTime: 10 * MINUTE },
    { ID: 22, AccelerateTime: 20 * MINUTE },
    { ID: SPEED_UP, AccelerateTime: 30 * MINUTE },
  ],

  /** The level that opens each nest. */
  FarmSlotTable: [1, 1, 2, 4, 7, 10].map((UnlockRankScore, i) => ({ ID: i + 1, UnlockRankScore })),
  FarmProductTable: eggs.map(({ time, sprites, cups }, i) => ({
    ID: i + 1,
    Icon: `farm/egg/${i + 1}`,
    ProduceDuration: time,
    ProduceAmount: sprites,
    UnlockScore: cups,
    SpeedUpTopLimit: FLIPS,
    SpeedUpDuration: time / (2 * FLIPS),
  })),
  FarmLevelExpTable: levels.map((_, i) => ({
    Level: i + 1,
    Exp: levels.slice(0, i + 1).reduce((sum, exp) => sum + exp, 0),
  })),
  FarmReward: levels.map((_, i) => ({ ID: i + 1, Lv: i + 1, ...giftFor(i + 1) })),
  /** What a copy of a card costs, from common to legendary. */
  FarmShopExchangeTable: [20, 50, 250, 2000].map((CostItemCount, i) => ({
    ID: i + 1,
    CostItemCount,
  })),

  HelpTextTable: [
    {
      ID: HelpTitleName.HelpTitleName_Farmer,
      Title: "孵化基地",
      Content: [
        "1. 在空巢穴里放入精灵蛋，孵化后一键收获精灵，精灵可以在精灵屋换取英雄卡牌",
        "2. 刚孵化的精灵受到保护，保护结束后会陆续跑出巢穴，跑出来的精灵可能被别人捡走",
        "3. 别人翻一翻你的精灵蛋，能缩短孵化时间，每个蛋最多翻5次，每人只能翻1次",
        "4. 每天可以去别人的孵化基地捡10次精灵，别忘了帮忙翻一翻",
        "5. 收获精灵会提升孵化基地的等级，等级越高，巢穴越多，还能领取等级礼包",
        "6. 拥有的基地皮肤都能提升精灵产量，效果叠加，无需使用",
      ],
    },
  ],
  TipsTable: {
    OtherPlayer_lockFarm: "孵化基地尚未开放",
    Farm_ProduceID_Lock: "奖杯数不足，还不能孵化这种精灵蛋",
    Msg_FarmLikesRsp_LikesTopLimit: "每天最多点赞%d次",
  },
} satisfies Rows;
