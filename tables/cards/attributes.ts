/*
 * Describes what cards can do, how the values grow and which buffs carry them. One list of
 * specials is the source: it yields the attribute rows, and its entries with a growth also yield
 * value rows and, where they name a buff, buff rows. The attribute's number is reused as the ID in
 * each of these tables, so they refer to each other without a separate mapping. An attribute
 * points either to its buff, which in turn points to the value, or straight to the value, or to
 * neither.
 */
import {
  CardExtraAttrType as Attribute,
  BuffShowType,
  BuffType,
  CardAttrFinalValueType,
  CardAttrValueType,
  FloorBufferColor,
  SkillLvUpType,
  SkillTarget,
} from "@/Table/enums";
import type { Rows } from "..";
import { buffMarks } from "./buffMarks";

/**
 * `ShowBuffNUll` is the default for a buff whose entry names nothing to show, such as the one that
 * slows enemies down.
 */
const {
  BuffShowType_ShowBuffNUll: ShowBuffNUll,
  BuffShowType_ShowBuffSpeed: ShowBuffSpeed,
  BuffShowType_ShowBuffAtc: ShowBuffAtc,
  BuffShowType_ShowBuffCrit: ShowBuffCrit,
  BuffShowType_ShowBuffCritrate: ShowBuffCritrate,
} = BuffShowType;
/**
 * Red goes with the row bonus and blue with the column bonus; other buffs fall back to
 * `FloorBufferColor_None`.
 */
const { FloorBufferColor_None, FloorBufferColor_Red, FloorBufferColor_Blue } = FloorBufferColor;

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

/**
 * Values are in the unit of the attribute's kind, so times are in milliseconds. `by` is added at
 * levels 3, 5 and so on up to 15: 60 with 10 stays 60 at level 2, is 70 at level 3 and 130 at
 * level 15. For a wait of 16000 with -300 that ends at 13900, so a negative step must be small
 * enough for seven of them. Leaving out `by` or `merged` means the same as 0.
 */
interface Growth {
  /** At level 1. */
  from: number;
  /** More for every second level; negative for less. */
  by?: number;
  /** More for every merge. */
  merged?: number;
  /** What it does to those whom it meets. */
  buff?: BuffType;
  /**
   * Has an effect just together with `buff`, because it is written to the buff's row, and so does
   * `floor`.
   */
  shown?: BuffShowType;
  /** Frames the row or the column of whoever has it. */
  floor?: FloorBufferColor;
}

/**
 * The type must be unique in the list, since it becomes the ID of up to three rows. The kind
 * decides how the value is stored and also how it is rounded: `number` is shown whole, the others
 * with two decimals. The icon names the picture and is also the key by which a buff's mark is
 * looked up, so changing it can change or lose the mark.
 */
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
  [Attribute.CardExtraAttrType_BossDamage, "首领伤害", "boss", "percent", { from: 60, by: 10, merged: 10 }],
  [Attribute.CardExtraAttrType_SLowDown, "减速", "slow", "percent", { from: 20, by: 2, merged: 3, buff: BuffType.BuffType_Slow }],
  [Attribute.CardExtraAttrType_SLowDownTime, "减速时间", "time", "time", { from: 2000, by: 200 }],
  [Attribute.CardExtraAttrType_GroupSlowDown, "全体减速", "slow", "percent", { from: 5, by: 1, merged: 0, buff: BuffType.BuffType_SlowAll }],
  [Attribute.CardExtraAttrType_GroupSlowDownTime, "减速时间", "time", "time", { from: 1500, by: 100 }],
  [Attribute.CardExtraAttrType_DamageTimes, "闪电目标数", "target", "number", { from: 3, merged: 1 }],
  [Attribute.CardExtraAttrType_BurstSwordExtraDamage2, "溅射伤害", "attack", "percent", { from: 50, by: 5, buff: BuffType.BuffType_SplashAttack }],
  [Attribute.CardExtraAttrType_PoisonDamage, "毒爆伤害", "poison", "percent", { from: 60, by: 10, buff: BuffType.BuffType_Poison }],
  [Attribute.CardExtraAttrType_PoisonDamageTime, "中毒时间", "time", "time", { from: 4000, by: 200 }],
  [Attribute.CardExtraAttrType_PoisonForgeDamage, "毒沼每秒伤害", "poison", "percent", { from: 50, by: 4, buff: BuffType.BuffType_PoisonInPond }],
  [Attribute.CardExtraAttrType_PoisonForgeTime, "毒沼时间", "time", "time", { from: 3000, by: 200 }],
  [Attribute.CardExtraAttrType_VarkelFireSea, "每次合成火势", "burn", "percent", { from: 6, by: 1 }],
  [Attribute.CardExtraAttrType_RandomDamage, "随机伤害", "attack", "number"],
  [Attribute.CardExtraAttrType_CriticalRate, "暴击率", "luck", "percent"],

  [Attribute.CardExtraAttrType_ResonanceCount, "每名同伴增伤", "boost", "percent", { from: 6, by: 1, buff: BuffType.BuffType_AtkResonance, shown: ShowBuffAtc }],
  [Attribute.CardExtraAttrType_SameLevelDamageUp, "每名同级增伤", "boost", "percent", { from: 5, by: 1, buff: BuffType.BuffType_AtkUpSameLv, shown: ShowBuffAtc }],
  [Attribute.CardExtraAttrType_RowBingo, "每名同行增伤", "boost", "percent", { from: 8, by: 1, buff: BuffType.BuffType_HorizontalSameAtkUp, shown: ShowBuffAtc, floor: FloorBufferColor_Red }],
  [Attribute.CardExtraAttrType_ColumnBingo, "每名同列攻速", "speed", "percent", { from: 8, by: 1, buff: BuffType.BuffType_VerticalSameAtkSpeedUp, shown: ShowBuffSpeed, floor: FloorBufferColor_Blue }],
  [Attribute.CardExtraAttrType_Per10LevelAttackSpdUp, "每10级攻速", "speed", "percent", { from: 8, by: 1, buff: BuffType.BuffType_SpeedUp10, shown: ShowBuffSpeed }],
  [Attribute.CardExtraAttrType_BurstLevel, "满星等级", "target", "number", { from: 20 }],
  [Attribute.CardExtraAttrType_Level50DamageUp, "满星增伤", "boost", "percent", { from: 20, by: 2, buff: BuffType.BuffType_AtkUp50, shown: ShowBuffAtc }],

  [Attribute.CardExtraAttrType_AtkSpdHalo, "相邻英雄攻速", "speed", "percent", { from: 10, by: 1, merged: 5, buff: BuffType.BuffType_AtkSpeedUp, shown: ShowBuffSpeed }],
  [Attribute.CardExtraAttrType_PopeCritUp, "相邻英雄暴伤", "critical", "percent", { from: 60, by: 10, merged: 20, buff: BuffType.BuffType_CriticalBoost, shown: ShowBuffCrit }],
  [Attribute.CardExtraAttrType_DamageUp, "祝福增伤", "boost", "percent", { from: 120, by: 10, merged: 10, buff: BuffType.BuffType_AtkUp, shown: ShowBuffAtc }],
  [Attribute.CardExtraAttrType_CommonLevelDamageDown, "合成后减攻", "weak", "lessPercent", { from: 42, by: -2, buff: BuffType.BuffType_AtkDownV4, shown: ShowBuffAtc }],
  [Attribute.CardExtraAttrType_DamageDown, "对手攻击力", "weak", "lessPercent", { from: 10, by: 1, merged: 3, buff: BuffType.BuffType_AtkDown, shown: ShowBuffAtc }],
  [Attribute.CardExtraAttrType_AtkSpeedDown, "黏液目标数", "target", "number", { from: 0 }],
  [Attribute.CardExtraAttrType_PvpSpeedDownEffect, "对手减攻速", "drag", "percent", { from: 25, by: 2, merged: 3, buff: BuffType.BuffType_AtkSpeedDownV2, shown: ShowBuffSpeed }],
  [Attribute.CardExtraAttrType_PvpSpeedUp, "对手敌人加速", "speed", "percent", { from: 12, by: 1, merged: 2, buff: BuffType.BuffType_WalkSpeedUp }],
  [Attribute.CardExtraAttrType_SpeedUpDownTime, "黏住时间", "time", "time", { from: 4000, by: 200 }],
  [Attribute.CardExtraAttrType_ShieldNum, "护盾数量", "target", "number", { from: 0 }],
  [Attribute.CardExtraAttrType_ShieldTime, "抛盾间隔", "time", "wait", { from: 16000, by: -300 }],
  [Attribute.CardExtraAttrType_ShieldAtkSpdUp, "护盾攻速", "shield", "percent", { from: 4, by: 1, merged: 1, buff: BuffType.BuffType_ShieldOnce, shown: ShowBuffSpeed }],
  [Attribute.CardExtraAttrType_Pumpkin, "花圃暴击率", "luck", "percent", { from: 15, by: 2, merged: 3, buff: BuffType.BuffType_GridCriticalRate, shown: ShowBuffCritrate }],

  [Attribute.CardExtraAttrType_GeneratorSilver, "产出银币", "mana", "number", { from: 8, by: 1, merged: 8 }],
  [Attribute.CardExtraAttrType_GeneratorSilverTime, "产出间隔", "time", "wait", { from: 8000, by: -200 }],
  [Attribute.CardExtraAttrType_MerchantSilverOutput, "合成收益", "mana", "number", { from: 20, by: 2, merged: 20 }],
  [Attribute.CardExtraAttrType_SnipeFailRate, "狙击失手率", "target", "lessPercent", { from: 30, by: -2, merged: -3 }],
  [Attribute.CardExtraAttrType_AbsorbLimit, "吞噬上限", "target", "number", { from: 2, merged: 1 }],

  [Attribute.CardExtraAttrType_TransformTime, "变身时间", "time", "wait"],
  [Attribute.CardExtraAttrType_ChangeDamageUp, "变身增伤", "boost", "percent", { from: 40, by: 5, merged: 5, buff: BuffType.BuffType_AtkUpV5, shown: ShowBuffAtc }],
  [Attribute.CardExtraAttrType_AwakenRate, "觉醒几率", "boost", "percent", { from: 20, by: 5 }],
  [Attribute.CardExtraAttrType_AwakenAttackSpd, "觉醒攻击间隔", "speed", "wait"],
  [Attribute.CardExtraAttrType_SuperModeCountDown, "蓄力时间", "time", "wait", { from: 12000, by: -400 }],
  [Attribute.CardExtraAttrType_SuperModeDamageAdd, "超载增伤", "boost", "percent", { from: 50, by: 10, merged: 10, buff: BuffType.BuffType_AtkUpV6, shown: ShowBuffAtc }],
  [Attribute.CardExtraAttrType_BurstSwordExtraDamage, "酒兴增伤", "boost", "percent", { from: 80, by: 8, merged: 5, buff: BuffType.BuffType_SwordkeeAtkUp, shown: ShowBuffAtc }],
  [Attribute.CardExtraAttrType_BrustAtkSpdTime, "酒兴时间", "time", "time", { from: 10000, by: 300 }],
  [Attribute.CardExtraAttrType_SleepTime, "打盹时间", "sleep", "wait", { from: 4000, by: -150, buff: BuffType.BuffType_SwordkeeSleep }],

  [Attribute.CardExtraAttrType_DevilSkillCoolDown, "技能冷却", "time", "wait"],
  [Attribute.CardExtraAttrType_DevilAtkUp, "全体增伤", "boost", "percent", { from: 21, by: 3, buff: BuffType.BuffType_LordAtkUp, shown: ShowBuffAtc }],
  [Attribute.CardExtraAttrType_DevilAtkUpTime, "增伤时间", "time", "time", { from: 8000, by: 300 }],
  [Attribute.CardExtraAttrType_DevilShieldTime, "盾墙时间", "shield", "time", { from: 12000, by: 500, buff: BuffType.BuffType_Shield }],
  [Attribute.CardExtraAttrType_ShockWaveDamage, "生命伤害", "attack", "percent", { from: 7, by: 1 }],
  [Attribute.CardExtraAttrType_PumpkinGrid, "南瓜数量", "target", "number", { from: 0 }],
  [Attribute.CardExtraAttrType_PumpkinAtkSpdBuff, "南瓜攻速", "speed", "percent", { from: 20, by: 2, buff: BuffType.BuffType_GridAtkSpeedUp, shown: ShowBuffSpeed }],
  [Attribute.CardExtraAttrType_PumpkinCritRateUplAtkUp, "南瓜增伤", "boost", "percent", { from: 18, by: 2, buff: BuffType.BuffType_GridAtkUp, shown: ShowBuffAtc }],
  [Attribute.CardExtraAttrType_PumpkinTime, "持续时间", "time", "time", { from: 15000, by: 500 }],
];

/**
 * Stands for no reference in `BuffID` and `SkillLvUpID`. A buff without a mark uses 0 in
 * `EffectID` instead.
 */
const NONE = -1;
/**
 * Seven steps, ending at the highest level that `cards.ts` lists. The value table pairs these
 * levels with its values by index, so a higher top level needs more entries here.
 */
const everySecondLevel = [3, 5, 7, 9, 11, 13, 15];

/**
 * Whole numbers suit counts and attack, while the attack interval needs its decimals.
 */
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

/**
 * Leaves out the specials without a growth, such as the critical rate, whose value comes from the
 * hero's skill. Both the buff rows and the value rows are made from this list, so the `ValueID` of
 * a buff always finds its row.
 */
const growing = specials.flatMap(([type, , icon, , growth]) =>
  growth ? [{ type, icon, ...growth }] : [],
);

/**
 * These buffs belong to cells of the board. Their marks are looked up under a prefixed name, so
 * the icon `speed` becomes `ground_speed` here and stays `speed` for a buff on a hero. A name that
 * `buffMarks` doesn't have gives 0.
 */
const onGround: readonly BuffType[] = [
  BuffType.BuffType_GridAtkSpeedUp,
  BuffType.BuffType_GridAtkUp,
  BuffType.BuffType_GridCriticalRate,
];

/** Enemies take a color instead. */
const markOf = (buff: BuffType, icon: string): number =>
  buffMarks[onGround.includes(buff) ? `ground_${icon}` : icon] ?? 0;

/**
 * Three cases show how the references run. Slowing down has a buff: `BuffID` is its own number,
 * the buff's `ValueID` is that number again, and `SkillLvUpID` is -1. Boss damage has a growth but
 * no buff, so `SkillLvUpID` leads straight to its value. The critical rate has neither, so both
 * are -1. The checks compare with `undefined`, so that a buff type numbered 0 would still count.
 * `LevelUpValue` holds the full value at each step, not the increase: 20 with 2 gives 22, 24 and
 * so on up to 34.
 */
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
  BuffTable: growing.flatMap(
    ({ type, icon, buff, shown = ShowBuffNUll, floor = FloorBufferColor_None }) =>
      buff === undefined
        ? []
        : [
            {
              ID: type,
              Type: buff,
              EffectID: markOf(buff, icon),
              ShowBuffType: shown,
              ValueID: type,
              FloorFrameColor: floor,
            },
          ],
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
