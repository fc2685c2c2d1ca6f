/*
 * Holds the lords as plain data, the counterpart of the heroes. A lord has no attack here, but one
 * skill that it casts again after a cooldown. milestoneOf words what its card learns, from a
 * special that grows or, where none does, from the shorter cooldown.
 */
import { ItemQuality, LordSkillType, CardExtraAttrType as Special } from "@/Table/enums";

const {
  LordSkillType_Buff,
  LordSkillType_Summon,
  LordSkillType_Shockwave,
  LordSkillType_Change,
  LordSkillType_Shield,
  LordSkillType_PumpkinGrid,
} = LordSkillType;

/**
 * The cooldown field is what tells a Lord from a Hero in basicAt, so it has to stay here and out
 * of Hero.
 */
export interface Lord {
  id: number;
  name: string;
  text: string;
  quality: ItemQuality;
  unlock: number;
  /**
   * Lords may share a type, as 20001 and 20004 do with their shockwaves.
   */
  skill: LordSkillType;
  /** Seconds from one cast to the next; each level saves half a second. */
  cooldown: number;
  /**
   * May be empty, as for 20003: its milestones then tell of the cooldown, which falls from 20 to
   * 19 seconds at level 3.
   */
  specials: readonly Special[];
}

/**
 * Sorted by quality, not by id: 20006 stands before 20003, so a position says nothing about the
 * id.
 */
export const lords: readonly Lord[] = [
  {
    id: 20001,
    name: "虎王",
    text: "一声怒吼，震伤道路上的所有敌人",
    quality: ItemQuality.ItemQuality_White,
    unlock: 0,
    skill: LordSkillType_Shockwave,
    cooldown: 30,
    specials: [Special.CardExtraAttrType_ShockWaveDamage],
  },
  {
    id: 20002,
    name: "堡垒",
    text: "筑起盾墙，首领和对手一时都奈何不了己方英雄",
    quality: ItemQuality.ItemQuality_Blue,
    unlock: 1,
    skill: LordSkillType_Shield,
    cooldown: 26,
    specials: [Special.CardExtraAttrType_DevilShieldTime],
  },
  {
    id: 20006,
    name: "雷鼓",
    text: "擂响战鼓，全体英雄攻击得更狠",
    quality: ItemQuality.ItemQuality_Blue,
    unlock: 2,
    skill: LordSkillType_Buff,
    cooldown: 35,
    specials: [Special.CardExtraAttrType_DevilAtkUp, Special.CardExtraAttrType_DevilAtkUpTime],
  },
  {
    id: 20003,
    name: "鹿灵",
    text: "唤醒森林，在空地上种出一名英雄",
    quality: ItemQuality.ItemQuality_Blue,
    unlock: 3,
    skill: LordSkillType_Summon,
    cooldown: 20,
    specials: [],
  },
  {
    id: 20004,
    name: "鲸歌",
    text: "掀起巨浪，拍向道路上的所有敌人",
    quality: ItemQuality.ItemQuality_Violet,
    unlock: 5,
    skill: LordSkillType_Shockwave,
    cooldown: 19,
    specials: [Special.CardExtraAttrType_ShockWaveDamage],
  },
  {
    id: 20007,
    name: "狐仙",
    text: "点中一名英雄，把他变成别人：自己的升一级，对手的降一级",
    quality: ItemQuality.ItemQuality_Violet,
    unlock: 4,
    skill: LordSkillType_Change,
    cooldown: 60,
    specials: [],
  },
  {
    id: 20008,
    name: "瓜爷",
    text: "在几格地里种下南瓜，站在上面的英雄又快又狠",
    quality: ItemQuality.ItemQuality_Golden,
    unlock: 6,
    skill: LordSkillType_PumpkinGrid,
    cooldown: 30,
    specials: [
      Special.CardExtraAttrType_PumpkinGrid,
      Special.CardExtraAttrType_PumpkinAtkSpdBuff,
      Special.CardExtraAttrType_PumpkinCritRateUplAtkUp,
      Special.CardExtraAttrType_PumpkinTime,
    ],
  },
  {
    id: 20005,
    name: "凤鸣",
    text: "一声清鸣，从火焰中唤来一名英雄",
    quality: ItemQuality.ItemQuality_Golden,
    unlock: 7,
    skill: LordSkillType_Summon,
    cooldown: 15,
    specials: [],
  },
];
