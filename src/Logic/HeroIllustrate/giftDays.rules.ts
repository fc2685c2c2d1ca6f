import { dayAt, startOf } from "@/Logic/Utils/days.rules";
import type { proto } from "@/Protocol/client_protocol";

/* How client and server count the days of a hero gift. */

export const DAY = 24 * 60 * 60;

type Bought = Pick<proto.HeroGiftInfo, "startTimestamp">;

/** The midnight before the purchase. */
export const HeroIllustrate_getFirstDay = ({ startTimestamp }: Bought): number =>
  startOf(dayAt(startTimestamp));

/** 1 is the day of the purchase. */
export const giftDay = ({ startTimestamp }: Bought, now: number): number =>
  dayAt(now) - dayAt(startTimestamp) + 1;
