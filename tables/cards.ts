import { CardType, ItemQuality, ItemType, SortType, TalentType } from "@/Table/enums";
import type { Rows } from ".";

const { CardType_Hero, CardType_Lord } = CardType;
const { ItemType_Tower } = ItemType;

export default {
  CardTable: [
    { ID: 11000, Type: CardType_Hero, Name: "黑桃", Describe: "向最前方的敌人掷出纸牌" },
    { ID: 11001, Type: CardType_Hero, Name: "艾比", Describe: "快速射击最前方的敌人" },
    { ID: 11002, Type: CardType_Hero, Name: "露娜", Describe: "用月光攻击随机的敌人" },
    {
      ID: 11010,
      Type: CardType_Hero,
      Name: "伊芙",
      Describe: "攻击一片区域内的敌人",
      SkinID: [30001],
    },
    { ID: 12000, Type: CardType_Hero, Name: "拉斯特", Describe: "重击生命值最高的敌人" },
    { ID: 20001, Type: CardType_Lord, Name: "虎王", Describe: "一声怒吼，震退所有敌人" },
  ],
  ItemTable: [
    { ID: 11000, Type: ItemType_Tower, Name: "黑桃", Icon: "card/11000" },
    { ID: 11001, Type: ItemType_Tower, Name: "艾比", Icon: "card/11001" },
    { ID: 11002, Type: ItemType_Tower, Name: "露娜", Icon: "card/11002" },
    { ID: 11010, Type: ItemType_Tower, Name: "伊芙", Icon: "card/11010" },
    {
      ID: 12000,
      Type: ItemType_Tower,
      Name: "拉斯特",
      Icon: "card/12000",
      Quality: ItemQuality.ItemQuality_Blue,
    },
    { ID: 20001, Type: ItemType_Tower, Name: "虎王", Icon: "card/20001" },
    {
      ID: 30001,
      Type: ItemType.ItemType_CardSkinType,
      Name: "春日伊芙",
      Desc: "伊芙的专属皮肤",
      Icon: "skin/30001",
      Quality: ItemQuality.ItemQuality_Violet,
    },
    // A core's icon is that of its own row.
    {
      ID: 110101,
      Type: ItemType.ItemType_Core,
      Name: "伊芙的初级核心",
      Desc: "提升伊芙的攻击力",
      Quality: ItemQuality.ItemQuality_Blue,
    },
    {
      ID: 50001,
      Type: ItemType.ItemType_Biochemical,
      Name: "共振",
      Desc: "提升全体英雄的暴击伤害",
      Icon: "ItemIcon/resonance",
      Quality: ItemQuality.ItemQuality_Blue,
    },
  ],
  SkinTable: [
    { ID: 30001, CardID: 11010, Name: "春日伊芙", Quality: ItemQuality.ItemQuality_Violet },
  ],
  CoreTable: [
    {
      ID: 110101,
      CardID: 11010,
      CoreIdx: 1,
      Name: "伊芙的初级核心",
      CoreCardIcon: "core/11010/1",
    },
  ],
  BiochemicalTable: [{ ID: 50001, CriticalDamage: 50 }],
  CardSortTypeTable: [
    { SortType: SortType.SortType_CardLevelIncrease, TypeText: "等级升序" },
    { SortType: SortType.SortType_CardLevelDecrease, TypeText: "等级降序" },
    { SortType: SortType.SortType_CardQualityIncrease, TypeText: "品质升序" },
    { SortType: SortType.SortType_CardQualityDecrease, TypeText: "品质降序" },
    { SortType: SortType.SortType_AthleticsLevelDecrease, TypeText: "竞技场降序" },
    { SortType: SortType.SortType_AthleticsLevelIncrease, TypeText: "竞技场升序" },
  ],
  TalentTable: [
    {
      ID: 100,
      Type: TalentType.TalentType_Globle,
      AtkDamage: 1,
      Icon: "talent/global",
      Tips: "提升所有英雄的攻击力",
      AttrDesc: "全体攻击力",
    },
  ],
  SpineTable: [
    { ID: 21001, Url: "spine/reward/star", ScaleX: 1, ScaleY: 1 },
    { ID: 21002, Url: "spine/reward/levelUp", ScaleX: 1, ScaleY: 1 },
  ],
  TipsTable: {
    UnSelectCard: "请先选择一张卡牌",
  },
} satisfies Rows;
