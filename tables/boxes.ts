/*
 * Defines what boxes hold, how long they take to open and how they look and sound. Most rows of
 * cards come from one helper whose count and weight lists follow a fixed order of qualities;
 * special boxes spread its result and replace single fields, or are written out by hand.
 */
import { BoxRewardType, ItemQuality, SoundType } from "@/Table/enums";
import type { Rows } from ".";

const { ItemQuality_White, ItemQuality_Blue, ItemQuality_Violet, ItemQuality_Golden } = ItemQuality;

/** From this weight on, the cards are in the box for sure. */
const SURE = 1000;

/**
 * In seconds. A box given 3 hours gets `UnlockSeconds` 10800, and the boss's box with 0 hours gets
 * 0.
 */
const HOUR = 3600;

/**
 * The name is both the key in `SoundTable` and the file's name under `sound/`, so the two have to
 * change together.
 */
const effect = (name: string) => ({ File: `sound/${name}`, Type: SoundType.SoundType_SE });

/** Counts and weights are those of the qualities, from common to rare. */
const box = (
  BoxID: number,
  BoxName: string,
  icon: string,
  hours: number,
  [GoldCount, GoldMaxCount]: readonly [number, number],
  CardCount: number[],
  CardWeight: number[],
) => ({
  BoxID,
  BoxName,
  ItemIcon: `ItemIcon/box_${icon}`,
  ItemBigIcon: `ItemIcon/box_${icon}`,
  BoxSpineActionName: icon,
  UnlockSeconds: hours * HOUR,
  GoldCount,
  GoldMaxCount,
  CardCount,
  CardWeight,
  CardType: [ItemQuality_White, ItemQuality_Blue, ItemQuality_Violet, ItemQuality_Golden],
});

/**
 * Read counts and weights by position: box 1 holds 6 white cards for sure and 1 blue card at
 * weight 300, which is below `SURE`, and no violet or golden ones. Box 5 reuses the helper, but
 * its overrides must come after the spread, or the gold box's pictures would win. Box 6 has no
 * card lists at all. Spine 21003 continues the numbers 21001 and 21002 of `cards.ts`, so a new one
 * needs a number that is free in both.
 */
export default {
  BoxTable: [
    box(1, "木宝箱", "wood", 1, [60, 90], [6, 1, 0, 0], [SURE, 300, 0, 0]),
    box(2, "银宝箱", "silver", 3, [120, 180], [10, 3, 1, 0], [SURE, SURE, 200, 0]),
    box(3, "魔法宝箱", "magic", 8, [300, 400], [20, 8, 2, 1], [SURE, SURE, SURE, 100]),
    box(4, "黄金宝箱", "gold", 12, [600, 800], [30, 12, 4, 1], [SURE, SURE, SURE, SURE]),
    {
      ...box(5, "首领宝箱", "gold", 0, [800, 1200], [20, 10, 3, 1], [SURE, SURE, SURE, 500]),
      ItemIcon: "ItemIcon/xz10",
      ItemBigIcon: "ItemIcon/xz10",
      BoxSpineActionName: "boss",
      MinDiamond: 20,
      MaxDiamond: 60,
    },
    {
      BoxID: 6,
      BoxName: "补给箱",
      ItemIcon: "ItemIcon/box_wood",
      ItemBigIcon: "ItemIcon/box_wood",
      BoxSpineActionName: "wood",
      ShowRules: 1,
      GoldCount: 1000,
      MinDiamond: 50,
      ExtraItemID: [5, 8],
      ExtraItemCount: [3, 10],
    },
    {
      ...box(7, "自选宝箱", "choice", 3, [150, 250], [12, 4, 1, 0], [SURE, SURE, SURE, 0]),
      BoxRewardType: BoxRewardType.BoxRewardType_DoubleChoose,
    },
  ],
  /** A group gives a better box every few grades. */
  RankBoxTable: [{ BoxGroupID: 1, BoxLevel: [1, 2, 3, 4] }],
  CoreBoxTable: [
    {
      BoxID: 1,
      BoxName: "核心宝箱",
      ItemIcon: "ItemIcon/core_box",
      ItemBigIcon: "ItemIcon/core_box",
      BoxSpineActionName: "core",
      CardCount: [3, 2, 1, 1],
      CardWeight: [SURE, SURE, 300, 50],
      CoreQuality: [ItemQuality_White, ItemQuality_Blue, ItemQuality_Violet, ItemQuality_Golden],
    },
  ],
  BagSpeedUpTable: [
    {
      ID: 1,
      BagSpeedUpTime: 3600,
      BagSpeedUpTimeName: "宝箱加速1小时",
      BagSpeedUpTimeIcon: "ItemIcon/box_speed_up",
    },
  ],
  SpineTable: [{ ID: 21003, Url: "spine/box/choice", ScaleX: 1, ScaleY: 1 }],
  SoundTable: {
    BoxOpen: effect("BoxOpen"),
    CardThrow: effect("CardThrow"),
    /** By quality. */
    CardTurn0: effect("CardTurn0"),
    CardTurn1: effect("CardTurn1"),
    CardTurn2: effect("CardTurn2"),
    CardTurn3: effect("CardTurn3"),
  },
  TipsTable: {
    RewardChoiceFailed: "选择没有成功，这份奖励未能领取",
    PulllCardTimeNotEnough: "今日开启次数已用完",
    BoxSpeedUpTimesOut: "今日加速次数已用完",
    BoxSpeedUpDocTxt: "观看广告，宝箱加速延长%d小时",
  },
} satisfies Rows;
