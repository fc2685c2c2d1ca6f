/*
 * Opens the page with made-up days, where the two tracks differ in how far they have come.
 */
import type { Samples } from "@/dev/samples";
import { openActivity } from "@/Logic/Activity/window/activities.sample";
import { getServerUtcTime } from "@/Logic/Utils/GameUtils";
import { proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { daysOf } from "./rechargeTracks.rules";

/** Of so many days, some were claimed. */
const states = (track: number, days: number, claimed: number) =>
  new Map(daysOf(track).map(({ ID }, i) => [ID, i < claimed ? 2 : Number(i < days)]));

/**
 * On track 1 the first six days get 2, the next two 1 and the rest 0; on track 2 the three days
 * reached are all claimed.
 */
export default {
  "eight days": () =>
    openActivity(tab.LimitActivityID.LimitActivityID_CumulativeRecharge, {
      endTimeUTC: getServerUtcTime() + 600_000,
      CumulativeRecharge: new proto.CumulativeRechargeData({
        contDayCount: 8,
        cumuDayCount: 3,
        todayVal: 12,
        contStatus: states(1, 8, 6),
        cumuStatus: states(2, 3, 3),
      }),
    }),
} satisfies Samples;
