import type { proto } from "@/Protocol/client_protocol";

/*
 * How client and server count the days of a hero gift: by the midnight of the machine, which may
 * not be that of the game's own days.
 */

export const DAY = 24 * 60 * 60;

type Bought = Pick<proto.HeroGiftInfo, "startTimestamp">;

/** The midnight before the purchase. */
export const HeroIllustrate_getFirstDay = ({ startTimestamp }: Bought): number =>
  new Date(startTimestamp * 1000).setHours(0, 0, 0, 0) / 1000;

/** 1 is the day of the purchase. Midnight itself still belongs to the day that ends. */
export const giftDay = (gift: Bought, now: number): number =>
  Math.ceil((now - HeroIllustrate_getFirstDay(gift)) / DAY);
