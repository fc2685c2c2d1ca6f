import { qualityColors } from "@/art/style";
import { ItemQuality, ItemType } from "@/Table/enums";
import type { Rows } from ".";

const rgb = (color: string): number[] =>
  [1, 3, 5].map((at) => Number.parseInt(color.slice(at, at + 2), 16));

const quality = (
  Quality: ItemQuality,
  QualityDescrible: string,
  name: keyof typeof qualityColors,
) => ({
  Quality,
  QualityDescrible,
  ColorRGB: rgb(qualityColors[name]),
  QualityFrame: `quality/${name}/frame`,
  QualityBG: `quality/${name}/ground`,
  LevelBG: `quality/${name}/level`,
  QualityFile: `quality/${name}/mark`,
  PullCardFile: `quality/${name}/mark`,
  CardQualityEffectBg: `quality/${name}/glow`,
  CardQualityEffectLighting: `quality/${name}/rays`,
});

export default {
  QualityTable: [
    quality(ItemQuality.ItemQuality_White, "普通", "white"),
    quality(ItemQuality.ItemQuality_Blue, "稀有", "blue"),
    quality(ItemQuality.ItemQuality_Violet, "史诗", "violet"),
    quality(ItemQuality.ItemQuality_Golden, "传说", "golden"),
  ],

  ItemTable: [
    {
      ID: 1,
      Name: "金币",
      Desc: "用来升级英雄、购买物品",
      Icon: "ItemIcon/gold",
      Type: ItemType.ItemType_Money,
    },
    {
      ID: 2,
      Name: "钻石",
      Desc: "珍贵的货币",
      Icon: "ItemIcon/diamond",
      Type: ItemType.ItemType_Money,
      Quality: ItemQuality.ItemQuality_Violet,
    },
    {
      ID: 5,
      Name: "免广告券",
      Desc: "不看广告也能领取奖励",
      Icon: "ItemIcon/advert_ticket",
      Type: ItemType.ItemType_Item,
      Quality: ItemQuality.ItemQuality_Blue,
    },
    {
      ID: 104,
      Name: "擂台币",
      Desc: "在擂台商店兑换物品",
      Icon: "ItemIcon/arena_coin",
      Type: ItemType.ItemType_Money,
      Quality: ItemQuality.ItemQuality_Blue,
    },
  ],

  TipsTable: {
    DiamondNotEnough: "钻石不足",
    OnlyGoldNotEnough: "金币不足",
    LeftTimesNotEnough: "剩余次数不足",
  },
} satisfies Rows;
