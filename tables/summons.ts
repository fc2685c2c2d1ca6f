import { ItemQuality, SummonPoolType } from "@/Table/enums";
import type { Rows } from ".";
import { heroes } from "./cards/heroes";
import { lords } from "./cards/lords";

const { SummonPoolType_Normal, SummonPoolType_Assure } = SummonPoolType;
const { ItemQuality_White, ItemQuality_Blue, ItemQuality_Violet, ItemQuality_Golden } = ItemQuality;

/** Golden heroes whom a box may hold from the first grade on: one bought early has its share, too. */
const EARLY = [14040, 14130];
/** The newest, whom the first season brings. */
const NEW = [14092, 14170];
/** A grade that everybody who plays for a season gets to. */
const LATEST_GRADE = 7;

export default {
  /** All that can be drawn; other shapes of a hero can't. */
  BoxCardWeightTable: [...heroes.filter(({ shape }) => !shape), ...lords].map(({ id, unlock }) => ({
    CardId: id,
    UnlockRankLevel: EARLY.includes(id) ? 1 : Math.min(unlock, LATEST_GRADE),
    UnlockSeasonID: NEW.includes(id) ? 1 : 0,
  })),
  SummonCardWeightTable: [
    [ItemQuality_White, 380],
    [ItemQuality_Blue, 330],
    [ItemQuality_Violet, 175],
    [ItemQuality_Golden, 15],
  ]
    .map(([CardQuality, CardWeight]) => ({
      SummonPoolType: SummonPoolType_Normal,
      CardQuality,
      CardWeight,
    }))
    .concat({
      SummonPoolType: SummonPoolType_Assure,
      CardQuality: ItemQuality_Golden,
      CardWeight: 1,
    }),
  SummonTimesBoxTable: [
    { ID: 1, SummonTimes: 25, CardCount: 5 },
    { ID: 2, SummonTimes: 50, CardCount: 1 },
  ],
  TipsTable: {
    NoUnownCard: "只能选择已经拥有的英雄",
    ActStarVip_Release_SixCardGroup: "成为豪华会员即可解锁第六个卡组，现在去看看吗？",
    ActStarVip_Function_Lock: "豪华会员开放后，即可解锁第六个卡组",
  },
} satisfies Rows;
