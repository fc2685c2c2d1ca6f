import { ItemQuality, LordSkillType, CardExtraAttrType as Special } from "@/Table/enums";

const { LordSkillType_Buff, LordSkillType_Summon, LordSkillType_Shockwave } = LordSkillType;

export interface Lord {
  id: number;
  name: string;
  text: string;
  quality: ItemQuality;
  unlock: number;
  skill: LordSkillType;
  /** Seconds from one cast to the next; each level saves half a second. */
  cooldown: number;
  specials: readonly Special[];
}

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
    text: "升起战旗，全体英雄攻击得更狠",
    quality: ItemQuality.ItemQuality_Blue,
    unlock: 1,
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
    cooldown: 25,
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
    id: 20005,
    name: "凤鸣",
    text: "一声清鸣，从火焰中唤来一名英雄",
    quality: ItemQuality.ItemQuality_Golden,
    unlock: 7,
    skill: LordSkillType_Summon,
    cooldown: 20,
    specials: [],
  },
];
