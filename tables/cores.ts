import { BuffType, HelpTitleName, ItemQuality, ItemType } from "@/Table/enums";
import type { Rows } from ".";
import { growths } from "./cards/growth";
import { type Hero, heroes } from "./cards/heroes";
import { type Lord, lords } from "./cards/lords";

const { BuffType_PassiveAtkUp, BuffType_PassiveAtkSpeedUp } = BuffType;
const { BuffType_PassiveCriticalRate, BuffType_PassiveCriticalAtkUp } = BuffType;

/** `id`: of the buff, and of the row by which it grows. */
interface Effect {
  id: number;
  type: BuffType;
  name: string;
  icon: string;
  /** Percent a level. */
  step: number;
}

/** By their places on a card. */
const ofHeroes: readonly Effect[] = [
  { id: 901, type: BuffType_PassiveAtkUp, name: "攻击力", icon: "attack", step: 0.2 },
  { id: 902, type: BuffType_PassiveAtkSpeedUp, name: "攻击速度", icon: "speed", step: 0.2 },
  { id: 903, type: BuffType_PassiveCriticalRate, name: "暴击率", icon: "critical", step: 0.1 },
];

/** A lord's cores help all heroes of its deck. */
const ofLords: readonly Effect[] = [
  { id: 911, type: BuffType_PassiveAtkUp, name: "全体攻击力", icon: "attack", step: 0.1 },
  { id: 912, type: BuffType_PassiveAtkSpeedUp, name: "全体攻击速度", icon: "speed", step: 0.1 },
  { id: 913, type: BuffType_PassiveCriticalAtkUp, name: "全体暴击伤害", icon: "critical", step: 1 },
];

const idsOf = (effects: readonly Effect[]) => effects.map(({ id }) => id);
export const heroCores = idsOf(ofHeroes);
export const lordCores = idsOf(ofLords);

const tiers = ["初级", "中级", "高级"];

/** The levels at which the places on a card open, as players see them. */
const OPENS = [7, 10, 13];

/** Copies for each level after the first, by quality: the rarer are drawn far less often. */
const copies: Readonly<Record<ItemQuality, readonly number[]>> = {
  [ItemQuality.ItemQuality_White]: [2, 3, 4, 5],
  [ItemQuality.ItemQuality_Blue]: [1, 2, 3, 4],
  [ItemQuality.ItemQuality_Violet]: [1, 1, 2, 2],
  [ItemQuality.ItemQuality_Golden]: [1, 1, 1, 1],
};

const coresOf = ({ id, name, quality }: Hero | Lord, effects: readonly Effect[]) =>
  effects.map((effect, i) => ({ ID: 10 * id + i + 1, card: { id, name, quality }, effect, i }));

const cores = [
  ...heroes.filter(({ shape }) => !shape).flatMap((hero) => coresOf(hero, ofHeroes)),
  ...lords.flatMap((lord) => coresOf(lord, ofLords)),
];

/** Draws until each level of the room, and how likely they are by quality, from white to golden. */
const rooms = [
  [0, [600, 300, 90, 10]],
  [20, [560, 320, 105, 15]],
  [60, [520, 335, 125, 20]],
  [130, [480, 345, 145, 30]],
  [240, [440, 350, 170, 40]],
  [400, [400, 350, 195, 55]],
  [620, [360, 345, 220, 75]],
  [900, [320, 335, 245, 100]],
] as const;

export default {
  CoreTable: cores.map(({ ID, card, effect, i }) => ({
    ID,
    CardID: card.id,
    CoreIdx: i + 1,
    Name: `${card.name}${tiers[i]}核心`,
    CoreCardIcon: `core/${card.id}/${i + 1}`,
    PropertyIcon: `attribute/${effect.icon}`,
    PropertyDescription: effect.name,
  })),
  // A core's icon is that of its own row.
  ItemTable: cores.map(({ ID, card, effect, i }) => ({
    ID,
    Type: ItemType.ItemType_Core,
    Name: `${card.name}${tiers[i]}核心`,
    Desc: `激活后提升${effect.name}，等级越高效果越好`,
    Quality: card.quality,
  })),
  BuffTable: [...ofHeroes, ...ofLords].map(({ id, type }) => ({ ID: id, Type: type, ValueID: id })),
  SkillLvUpTable: [...ofHeroes, ...ofLords].map(({ id, step }) => ({ ID: id, CoreDelta: [step] })),
  /** Lists are read by a core's own level: the entry at 0 stands for nothing. */
  CoreUpLevelTable: growths.map(({ Quality, ExtraAddLv }) => ({
    Quality,
    UnlockLevel: OPENS.map((level) => Math.max(1, level - ExtraAddLv)),
    Count: [0, ...copies[Quality]],
    GoldCount: [0, 200, 400, 600, 800],
  })),
  CollectCoreStallTable: rooms.map(([TotalExp, weights], i) => ({
    ID: i + 1,
    TotalExp,
    CostItemCount: 10,
    CoreWeight: [...weights],
  })),
  HelpTextTable: [
    {
      ID: HelpTitleName.HelpTitleName_CollectCore,
      Title: "核心收集",
      Content: [
        "1. 消耗源石开启宝箱，获得随机核心",
        "2. 开启次数越多，宝箱等级越高，越容易获得稀有核心",
        "3. 每次开启都会积累自选进度，进度满后可以任选一个已拥有的传说核心",
        "4. 核心激活后强化对应的英雄，领主的核心强化全体英雄",
        "5. 重复的核心用来升级",
      ],
    },
  ],
  TipsTable: {
    CollectCore_OpenFunction_score: "奖杯数达到%s后开放核心升级",
    CoreInfoItemStatus_lock: "英雄等级不足，还不能使用这个核心",
    CoreInfoItemStatus_lessCount: "还没有获得这个核心",
    Msg_CollectCoreRsp_error: "核心收集失败，请稍后再试",
    Msg_CoreLevelUpRsp_NotEnoughMoney: "金币不足",
    Msg_CoreLevelUpRsp_NotEnoughPiece: "核心数量不足",
    Msg_CoreLevelUpRsp_MaxLevel: "核心已达到最高等级",
    Msg_CoreLevelUpRsp_OperatorFailed: "操作失败，请稍后再试",
  },
} satisfies Rows;
