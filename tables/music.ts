/*
 * Derives the tables for battle music from one list of tracks. All tracks go to `MusicTable`;
 * those with a price also go through `forSale` to the shop and to the recharges, where a shared
 * `rechargeId` ties the two rows together.
 */
import {
  BoolType,
  HelpTitleName,
  ItemQuality,
  RechargeGoodsType,
  RewardType,
  SoundType,
} from "@/Table/enums";
import type { Rows } from ".";

const { ItemQuality_White, ItemQuality_Blue, ItemQuality_Violet, ItemQuality_Golden } = ItemQuality;

/**
 * The item id of gold, which comes with a bought track.
 */
const GOLD = 1;

interface Track {
  /**
   * Also names the icon, `record/2` for track 2, and serves as the id in the shop.
   */
  id: number;
  name: string;
  /**
   * For the tracks on sale this repeats a key of `SoundTable`; rename both together.
   */
  key: string;
  quality: ItemQuality;
  /** Of all heroes' critical hits, in percent. */
  damage?: number;
  /** In yuan, with so much gold on top. */
  price?: number;
  /**
   * May be left out by type even where there is a price; the shop row's `RewardCount` would then
   * be undefined.
   */
  gold?: number;
}

/** The first is everybody's. */
const tracks: readonly Track[] = [
  { id: 1, name: "出征", key: "BGM_PvP", quality: ItemQuality_White },
  {
    id: 2,
    name: "晴空",
    key: "BGM_Sky",
    quality: ItemQuality_Blue,
    damage: 1,
    price: 12,
    gold: 20000,
  },
  {
    id: 3,
    name: "夜行",
    key: "BGM_Night",
    quality: ItemQuality_Violet,
    damage: 2,
    price: 18,
    gold: 30000,
  },
  {
    id: 4,
    name: "凯旋",
    key: "BGM_Triumph",
    quality: ItemQuality_Golden,
    damage: 3,
    price: 30,
    gold: 50000,
  },
];

/**
 * A track without a price, or with 0, yields an empty list and so drops out. Track 2 gets the
 * recharge 8702.
 */
const forSale = tracks.flatMap(({ id, name, price, gold }) =>
  price ? [{ id, name, price, gold, rechargeId: 8700 + id }] : [],
);

const sound = (name: string) => ({
  File: `music/${name}`,
  Type: SoundType.SoundType_BGM,
  Loop: BoolType.BoolType_True,
});

/**
 * A track without `damage` gets 0 here, as the first one does.
 */
export default {
  SoundTable: {
    BGM_Sky: sound("Sky"),
    BGM_Night: sound("Night"),
    BGM_Triumph: sound("Triumph"),
  },
  MusicTable: tracks.map(({ id, name, key, quality, damage = 0 }) => ({
    MusicID: id,
    Name: name,
    Icon: `record/${id}`,
    Key: key,
    Quality: quality,
    CriticalAtkUp: damage,
    Duration: 30.7,
    Time: [5, 20],
  })),
  MusicShopTable: forSale.map(({ id, gold, rechargeId }) => ({
    ID: id,
    MusicID: id,
    RechargeID: rechargeId,
    RewardType: RewardType.RewardType_ItemType,
    RewardId: GOLD,
    RewardCount: gold,
  })),
  RechargeTable: forSale.map(({ id, name, price, rechargeId }) => ({
    ID: rechargeId,
    Price: price,
    GoodsID: id,
    GoodsType: RechargeGoodsType.RechargeGoodsType_Music,
    GoodsDesc: name,
  })),
  HelpTextTable: [
    {
      ID: HelpTitleName.HelpTitleName_Decklayer_MusicList,
      Title: "战斗音乐",
      Content: [
        "1. 选择一首音乐，战斗时就会播放它",
        "2. 每首拥有的音乐都会提升全体英雄的暴击伤害，无需使用",
        "3. 未拥有的音乐可以试听一段",
      ],
    },
  ],
  TipsTable: {
    Msg_PushShopMusicBuyNotify_Failed: "音乐购买失败",
    Msg_ChangeMusicRsp_Succeed: "战斗音乐已更换",
    Msg_ChangeMusicRsp_Unown: "还没有拥有这首音乐",
    Msg_ChangeMusicRsp_Failed: "更换音乐失败，请稍后再试",
  },
} satisfies Rows;
