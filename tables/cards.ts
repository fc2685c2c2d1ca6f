import { CardType, ItemQuality, ItemType, SortType, TalentType } from "@/Table/enums";
import type { Rows } from ".";

const { CardType_Hero, CardType_Lord } = CardType;
const {
  ItemQuality_White: White,
  ItemQuality_Blue: Blue,
  ItemQuality_Violet: Violet,
  ItemQuality_Golden: Golden,
} = ItemQuality;

const skins = [{ ID: 30001, CardID: 11010, Name: "春日伊芙", Quality: Violet }];

const card = (
  Type: CardType,
  ID: number,
  Quality: ItemQuality,
  Name: string,
  Describe: string,
) => ({
  row: {
    ID,
    Type,
    Name,
    Describe,
    SkinID: skins.filter(({ CardID }) => CardID === ID).map((skin) => skin.ID),
  },
  item: { ID, Type: ItemType.ItemType_Tower, Name, Quality, Icon: `card/${ID}` },
});

const cards = [
  card(CardType_Hero, 11000, White, "黑桃", "向最前方的敌人掷出纸牌"),
  card(CardType_Hero, 11001, White, "艾比", "快速射击最前方的敌人"),
  card(CardType_Hero, 11002, White, "露娜", "用月光攻击随机的敌人"),
  card(CardType_Hero, 11003, White, "阿铁", "敲响铁砧，震伤最近的敌人"),
  card(CardType_Hero, 11010, White, "伊芙", "攻击一片区域内的敌人"),
  card(CardType_Hero, 12000, Blue, "拉斯特", "重击生命值最高的敌人"),
  card(CardType_Hero, 12001, Blue, "小满", "洒下花粉，减慢敌人的脚步"),
  card(CardType_Hero, 12002, Blue, "雷克", "闪电在三个敌人之间跳跃"),
  card(CardType_Hero, 13000, Violet, "墨白", "画出墨龙，穿过整条道路"),
  card(CardType_Hero, 13001, Violet, "珂珂", "让相邻的英雄攻击得更快"),
  card(CardType_Hero, 14000, Golden, "曜", "召来烈日，灼烧所有敌人"),
  card(CardType_Hero, 14001, Golden, "无声", "每次攻击都有机会直接击退敌人"),
  card(CardType_Lord, 20001, White, "虎王", "一声怒吼，震退所有敌人"),
  card(CardType_Lord, 20002, Blue, "鹿灵", "唤醒森林，缠住最前方的敌人"),
];

export default {
  CardTable: cards.map(({ row }) => row),
  ItemTable: [
    ...cards.map(({ item }) => item),
    {
      ID: 30001,
      Type: ItemType.ItemType_CardSkinType,
      Name: "春日伊芙",
      Desc: "伊芙的专属皮肤",
      Icon: "skin/30001",
      Quality: Violet,
    },
    // A core's icon is that of its own row.
    {
      ID: 110101,
      Type: ItemType.ItemType_Core,
      Name: "伊芙的初级核心",
      Desc: "提升伊芙的攻击力",
      Quality: Blue,
    },
    {
      ID: 50001,
      Type: ItemType.ItemType_Biochemical,
      Name: "共振",
      Desc: "提升全体英雄的暴击伤害",
      Icon: "ItemIcon/resonance",
      Quality: Blue,
    },
  ],
  SkinTable: skins,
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
