import { CardType, ItemQuality, ItemType, SortType, TalentType } from "@/Table/enums";
import type { Rows } from ".";

const { CardType_Hero } = CardType;
const { ItemType_Tower } = ItemType;

export default {
  CardTable: [
    { ID: 11000, Type: CardType_Hero, Name: "黑桃", Describe: "向最前方的敌人掷出纸牌" },
    { ID: 11001, Type: CardType_Hero, Name: "艾比", Describe: "快速射击最前方的敌人" },
    { ID: 11002, Type: CardType_Hero, Name: "露娜", Describe: "用月光攻击随机的敌人" },
    { ID: 11010, Type: CardType_Hero, Name: "伊芙", Describe: "攻击一片区域内的敌人" },
    { ID: 12000, Type: CardType_Hero, Name: "拉斯特", Describe: "重击生命值最高的敌人" },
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
  ],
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
