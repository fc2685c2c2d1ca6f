/*
 * Turns two lists of skins and three packs into rows for five tables, so that a skin is written
 * down once. A skin's id links its rows: it is the key in `ItemTable` and in its own skin table,
 * and a priced skin uses it again in `FarmBlackMarketTable`. Skins with a price in yuan also get a
 * row in `RechargeTable`, whose number comes from the same id.
 */
import { BoolType, ItemQuality, ItemType, RechargeGoodsType, RewardType } from "@/Table/enums";
import type { Rows } from ".";

const {
  ItemQuality_White: White,
  ItemQuality_Blue: Blue,
  ItemQuality_Violet: Violet,
  ItemQuality_Golden: Golden,
} = ItemQuality;
const { RewardType_Farm_JiaSu, RewardType_Farm_Skin, RewardType_FarmProductSkin } = RewardType;

/** Without a price everybody has it from the start. */
interface Skin {
  /**
   * Must be unique across both lists, as they share `ItemTable`, and must stay clear of 1 to 3,
   * which the packs use in the market.
   */
  readonly id: number;
  readonly name: string;
  readonly text: string;
  /**
   * Goes into file names: "beach" gives the icon `farm_beach`. For farm skins, "meadow" also marks
   * the one without a spine scene.
   */
  readonly picture: string;
  readonly quality: ItemQuality;
  readonly diamonds?: number;
  /**
   * Leads to a row in `RechargeTable`: skin 26 gets number 8826 there, at a price of 30.
   */
  readonly yuan?: number;
}

/** `bonus`: percent more sprites, for good. */
const farmSkins: readonly (Skin & { readonly bonus: number })[] = [
  {
    id: 24,
    name: "青草原",
    text: "孵化基地最初的样子",
    picture: "meadow",
    quality: White,
    bonus: 0,
  },
  {
    id: 25,
    name: "金沙滩",
    text: "听着海浪孵化精灵",
    picture: "beach",
    quality: Blue,
    bonus: 5,
    diamonds: 300,
  },
  {
    id: 26,
    name: "雪国",
    text: "雪花后面，有五种天空可以选择",
    picture: "snow",
    quality: Violet,
    bonus: 7,
    yuan: 30,
  },
  {
    id: 27,
    name: "樱花谷",
    text: "花瓣落在每一个巢穴上",
    picture: "blossom",
    quality: Violet,
    bonus: 8,
    yuan: 45,
  },
  {
    id: 28,
    name: "金秋",
    text: "这里总是丰收的季节",
    picture: "autumn",
    quality: Golden,
    bonus: 10,
    yuan: 68,
  },
];

const spriteSkins: readonly Skin[] = [
  { id: 60, name: "原野精灵", text: "精灵最初的样子", picture: "default", quality: White },
  {
    id: 61,
    name: "池塘精灵",
    text: "头顶一片荷叶，最喜欢水",
    picture: "pond",
    quality: Violet,
    diamonds: 200,
  },
  {
    id: 62,
    name: "邪眼精灵",
    text: "它一直看着你",
    picture: "eye",
    quality: Golden,
    yuan: 12,
  },
];

/**
 * Callers may pass a changed `text`, as farm skins do; the prices and the bonus are dropped here.
 */
const item = ({ id, name, text, quality }: Skin, Type: ItemType, icon: string) => ({
  ID: id,
  Name: name,
  Desc: text,
  Icon: `ItemIcon/${icon}`,
  Type,
  Quality: quality,
});

/** Goods that are paid with money have a row in `RechargeTable`, too. */
const rechargeOf = (goods: number) => 8800 + goods;

/** Packs of what hatches eggs sooner, so many a day. */
const pack = (ID: number, RewardID: number, RewardCount: number, price: number, limit: number) => ({
  ID,
  RewardType: RewardType_Farm_JiaSu,
  RewardID,
  RewardCount,
  CostDiamond: price,
  IsDaily: BoolType.BoolType_True,
  MaxBuyTimes: limit,
});

/**
 * An empty list makes `flatMap` leave out a skin without a price, such as 24. Skin 25 costs 300
 * diamonds and has `RechargeID` 0; skin 26 costs 0 diamonds and points to 8826.
 */
const goods = (skins: readonly Skin[], kind: RewardType) =>
  skins.flatMap(({ id, diamonds, yuan }) =>
    diamonds || yuan
      ? {
          ID: id,
          RewardType: kind,
          RewardID: id,
          RewardCount: 1,
          CostDiamond: diamonds ?? 0,
          RechargeID: yuan ? rechargeOf(id) : 0,
          MaxBuyTimes: 1,
        }
      : [],
  );

/**
 * Spreading `false` adds nothing, so the meadow's row simply lacks `IsSpine` and `resourcePath`.
 */
export default {
  ItemTable: [
    ...farmSkins.map((skin) => {
      // The bonus is told on a second line, 5% for skin 25. The meadow's 0 would read as a promise
      // of nothing, so it gets no such line.
      const text = skin.bonus > 0 ? `${skin.text}\n精灵产量提升${skin.bonus}%` : skin.text;
      return item({ ...skin, text }, ItemType.ItemType_FarmSkin, `farm_${skin.picture}`);
    }),
    ...spriteSkins.map((skin) =>
      item(skin, ItemType.ItemType_FarmSpiritSkin, `sprite_${skin.picture}`),
    ),
  ],
  FarmSkinTable: farmSkins.map(({ id, picture, bonus }) => ({
    ID: id,
    ProductionAddition: bonus,
    ...(picture !== "meadow" && { IsSpine: 1, resourcePath: `spine/farm/skin/${picture}` }),
    SlotResource: `farm/farmSkin/ground_${id}`,
    FarmBoard: `farm/farmSkin/board_${id}`,
    FarmMark: `farm/farmSkin/mark_${id}`,
  })),
  FarmSpriteSkinTable: spriteSkins.map(({ id, picture }) => ({
    ID: id,
    DanGe_Path: `spine/farm/sprite/${picture}_one`,
    DuoGe_Path: `spine/farm/sprite/${picture}_many`,
  })),
  FarmBlackMarketTable: [
    pack(1, 21, 3, 0, 1),
    // An hour of these costs less than finishing at once, which takes a diamond.
    pack(2, 22, 10, 3, 5),
    pack(3, 23, 20, 8, 3),
    ...goods(farmSkins, RewardType_Farm_Skin),
    ...goods(spriteSkins, RewardType_FarmProductSkin),
  ],
  RechargeTable: [...farmSkins, ...spriteSkins].flatMap(({ id, name, yuan }) =>
    yuan
      ? {
          ID: rechargeOf(id),
          Price: yuan,
          GoodsID: id,
          GoodsType: RechargeGoodsType.RechargeGoodsType_FarmBlackMarket,
          GoodsDesc: name,
        }
      : [],
  ),
} satisfies Rows;
