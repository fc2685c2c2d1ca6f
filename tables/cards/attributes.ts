import {
  CardExtraAttrType as Attribute,
  BuffShowType,
  BuffType,
  CardAttrFinalValueType,
  CardAttrValueType,
  SkillLvUpType,
  SkillTarget,
} from "@/Table/enums";
import type { Rows } from "..";

const { ShowBuffSpeed, ShowBuffAtc, ShowBuffNUll } = {
  ShowBuffSpeed: BuffShowType.BuffShowType_ShowBuffSpeed,
  ShowBuffAtc: BuffShowType.BuffShowType_ShowBuffAtc,
  ShowBuffNUll: BuffShowType.BuffShowType_ShowBuffNUll,
};

/** How a value is stored and written. */
const kinds = {
  number: CardAttrValueType.CardAttrValueType_AddFixedValue,
  percent: CardAttrValueType.CardAttrValueType_AddPercentValue,
  /** Less is better. */
  lessPercent: CardAttrValueType.CardAttrValueType_SubPercentValue,
  /** In milliseconds. */
  time: CardAttrValueType.CardAttrValueType_AddFixedValueTime,
  /** Less is better. */
  wait: CardAttrValueType.CardAttrValueType_SubFixedValueTime,
};

interface Growth {
  /** At level 1. */
  from: number;
  /** More for every second level; negative for less. */
  by?: number;
  /** More for every merge. */
  merged?: number;
  /** What it does to those whom it meets. */
  buff?: BuffType;
  shown?: BuffShowType;
}

type Special = readonly [
  type: Attribute,
  name: string,
  icon: string,
  kind: keyof typeof kinds,
  growth?: Growth,
];

/**
 * What single heroes and lords can do besides hitting. The number of an attribute is also that of
 * the buff that it describes and of the row by which its value grows; without a growth here, the
 * value comes from the hero's own skill.
 */
// biome-ignore format: a line an attribute
const specials: readonly Special[] = [
  [Attribute.CardExtraAttrType_BossDamage, "首领伤害", "boss", "percent", { from: 50, by: 10, merged: 10 }],
  [Attribute.CardExtraAttrType_SLowDown, "减速", "slow", "percent", { from: 20, by: 2, merged: 3, buff: BuffType.BuffType_Slow }],
  [Attribute.CardExtraAttrType_SLowDownTime, "减速时间", "time", "time", { from: 2000, by: 200 }],
  [Attribute.CardExtraAttrType_ResonanceCount, "每名同伴增伤", "boost", "percent", { from: 8, by: 1, buff: BuffType.BuffType_AtkResonance, shown: ShowBuffAtc }],
  [Attribute.CardExtraAttrType_AtkSpdHalo, "相邻英雄攻速", "speed", "percent", { from: 10, by: 1, merged: 5, buff: BuffType.BuffType_AtkSpeedUp, shown: ShowBuffSpeed }],
  [Attribute.CardExtraAttrType_GeneratorSilver, "产出银币", "mana", "number", { from: 8, by: 1, merged: 8 }],
  [Attribute.CardExtraAttrType_GeneratorSilverTime, "产出间隔", "time", "wait", { from: 8000, by: -200 }],
  [Attribute.CardExtraAttrType_DamageUp, "祝福增伤", "boost", "percent", { from: 30, by: 5, merged: 10, buff: BuffType.BuffType_AtkUp, shown: ShowBuffAtc }],
  [Attribute.CardExtraAttrType_DamageDown, "对手攻击力", "boost", "lessPercent", { from: 10, by: 1, merged: 3, buff: BuffType.BuffType_AtkDown, shown: ShowBuffAtc }],
  [Attribute.CardExtraAttrType_RandomDamage, "随机伤害", "attack", "number"],
  [Attribute.CardExtraAttrType_TransformTime, "变身时间", "time", "wait"],
  [Attribute.CardExtraAttrType_CriticalRate, "暴击率", "critical", "percent"],
  [Attribute.CardExtraAttrType_DevilAtkUp, "全体增伤", "boost", "percent", { from: 30, by: 3, buff: BuffType.BuffType_LordAtkUp, shown: ShowBuffAtc }],
  [Attribute.CardExtraAttrType_DevilAtkUpTime, "增伤时间", "time", "time", { from: 8000, by: 300 }],
  [Attribute.CardExtraAttrType_DevilSkillCoolDown, "技能冷却", "time", "wait"],
  [Attribute.CardExtraAttrType_GroupSlowDown, "全体减速", "slow", "percent", { from: 10, by: 1, merged: 2, buff: BuffType.BuffType_SlowAll }],
  [Attribute.CardExtraAttrType_GroupSlowDownTime, "减速时间", "time", "time", { from: 1500, by: 100 }],
  [Attribute.CardExtraAttrType_SnipeFailRate, "狙击失手率", "target", "lessPercent", { from: 40, by: -3, merged: -4 }],
  [Attribute.CardExtraAttrType_AwakenRate, "觉醒几率", "boost", "percent", { from: 20, by: 5 }],
  [Attribute.CardExtraAttrType_AwakenAttackSpd, "觉醒攻击间隔", "speed", "wait"],
  [Attribute.CardExtraAttrType_PoisonForgeTime, "毒沼时间", "time", "time", { from: 3000, by: 200 }],
  [Attribute.CardExtraAttrType_PoisonForgeDamage, "毒沼每秒伤害", "poison", "number", { from: 30, by: 6, merged: 30, buff: BuffType.BuffType_PoisonInPond }],
  [Attribute.CardExtraAttrType_DamageTimes, "闪电目标数", "target", "number", { from: 3, merged: 1 }],
  [Attribute.CardExtraAttrType_AbsorbLimit, "吞噬上限", "target", "number", { from: 2, merged: 1 }],
  [Attribute.CardExtraAttrType_ShockWaveDamage, "冲击波伤害", "attack", "number", { from: 300, by: 60 }],
  [Attribute.CardExtraAttrType_SuperModeCountDown, "蓄力时间", "time", "wait", { from: 12000, by: -400 }],
  [Attribute.CardExtraAttrType_SuperModeDamageAdd, "超载增伤", "boost", "percent", { from: 80, by: 10, merged: 10 }],
];

const NONE = -1;
const everySecondLevel = [3, 5, 7, 9, 11, 13, 15];

const {
  CardAttrFinalValueType_FloorInteger: Whole,
  CardAttrFinalValueType_FixedTwoDecimals: Fine,
} = CardAttrFinalValueType;

/** The three that every hero has. */
const basics = [
  [1, "攻击力", "attack", Whole],
  [2, "攻击间隔", "speed", Fine],
  [3, "攻击目标", "target", Whole],
] as const;

const growing = specials.flatMap(([type, , , , growth]) => (growth ? [{ type, ...growth }] : []));

export const attributes = {
  CardAttrTable: [
    ...basics.map(([AttrType, AttrName, icon, FinalAttrValue]) => ({
      AttrType,
      AttrName,
      IconPath: `attribute/${icon}`,
      AttrNoValueText: "-",
      FinalAttrValue,
      BuffID: NONE,
      SkillLvUpID: NONE,
    })),
    ...specials.map(([AttrType, AttrName, icon, kind, growth]) => ({
      AttrType,
      AttrName,
      IconPath: `attribute/${icon}`,
      AttrNoValueText: "-",
      AttrValueType: kinds[kind],
      FinalAttrValue: kind === "number" ? Whole : Fine,
      BuffID: growth?.buff === undefined ? NONE : AttrType,
      SkillLvUpID: growth && growth.buff === undefined ? AttrType : NONE,
    })),
  ],
  BuffTable: growing.flatMap(({ type, buff, shown = ShowBuffNUll }) =>
    buff === undefined ? [] : [{ ID: type, Type: buff, ShowBuffType: shown, ValueID: type }],
  ),
  SkillLvUpTable: growing.map(({ type, from, by = 0, merged = 0 }) => ({
    ID: type,
    BaseValue: from,
    LevelUp: by === 0 ? [] : everySecondLevel,
    LevelUpValue: by === 0 ? [] : everySecondLevel.map((_, i) => from + by * (i + 1)),
    Compound: merged,
    ValueType: SkillLvUpType.SkillLvUpType_PlusOrMultiply,
  })),
  SkillAtkTargetDesTable: [
    { ID: SkillTarget.SkillTarget_Forefront, TargetString: "最前方" },
    { ID: SkillTarget.SkillTarget_Random, TargetString: "随机" },
    { ID: SkillTarget.SkillTarget_InTurn, TargetString: "依次" },
    { ID: SkillTarget.SkillTarget_MaxHp, TargetString: "生命最高" },
    { ID: SkillTarget.SkillTarget_Alias, TargetString: "己方英雄" },
    { ID: SkillTarget.SkillTarget_Self, TargetString: "自身" },
    { ID: SkillTarget.SkillTarget_Other, TargetString: "对手英雄" },
    { ID: SkillTarget.SkillTarget_Enemy, TargetString: "全体敌人" },
  ],
} satisfies Rows;
