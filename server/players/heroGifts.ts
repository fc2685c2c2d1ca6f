/*
 * Sells hero gifts, of which a player holds at most one per type, and keeps what was taken from
 * each. A purchase stores the record, heroGiftOf reads it while it runs, and endHeroGift drops it
 * early.
 */
import { DAY, HeroIllustrate_getFirstDay } from "@/Logic/HeroIllustrate/giftDays.rules";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { now } from "../time";
import { sell } from "./deliveries";
import type { Player } from "./Player";
import { keep } from "./PlayerData";

export interface HeroGift {
  readonly startTimestamp: number;
  readonly endTimestamp: number;
  /** The days signed, or the rows drawn or opened. */
  readonly taken: number[];
}

const dataOf = keep<{ heroGifts: Record<number, HeroGift> }>({ heroGifts: {} });

/** The one that runs, if any. */
export function heroGiftOf(player: Player, type: tab.HeroGiftType): HeroGift | null {
  const gift = dataOf(player).heroGifts[type];
  // The end itself is already outside: with an end of 1000, the gift runs at 999 and is over at
  // 1000. An expired record stays stored until the next purchase overwrites it.
  return gift && now() < gift.endTimestamp ? gift : null;
}

/** All has been taken: it can be bought again. */
export function endHeroGift(player: Player, type: tab.HeroGiftType): void {
  delete dataOf(player).heroGifts[type];
}

export function sellHeroGift(goods: tab.RechargeGoodsType, type: tab.HeroGiftType): void {
  sell(goods, {
    // Nothing is left to buy while one runs, so a purchase can't replace a running gift.
    left: (player) => (heroGiftOf(player, type) ? 0 : 1),
    deliver(player) {
      const startTimestamp = now();
      const { HeroGiftValidPeriod } = tab.Data.GetKeyValue_ConfigTable();
      // Counted from the first day that the rules derive from the start, not from the moment of
      // purchase.
      const endTimestamp =
        HeroIllustrate_getFirstDay({ startTimestamp }) + HeroGiftValidPeriod * DAY;
      dataOf(player).heroGifts[type] = { startTimestamp, endTimestamp, taken: [] };
      player.send(Ptl.BuyHeroGiftRsp, { result: proto.Msg_BuyHeroGiftRsp.ErrorCode.Succeed });
    },
  });
}
