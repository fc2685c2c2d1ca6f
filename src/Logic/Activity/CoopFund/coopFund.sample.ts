/*
 * Opens the fund's page with made-up cells, once before and once after the purchase.
 */
import type { Samples } from "@/dev/samples";
import { openActivity } from "@/Logic/Activity/window/activities.sample";
import { getServerUtcTime } from "@/Logic/Utils/GameUtils";
import { proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";

const { NotEnough, CanGet, NotGetPay, AllGet } = proto.CoopFundCell.RewardStatus;

const cell = (ID: number, Cnt: number, Status: proto.CoopFundCell.RewardStatus) =>
  new proto.CoopFundCell({ ID, Cnt, Status });

/**
 * The first cell follows the purchase: without it the paid part is still open, with it all is
 * taken. The page sorts by Status as it loads, so the rows stand as 2, 1, 3, 4, 5 before the
 * purchase and 2, 3, 4, 5, 1 after it.
 */
const open = (UnlockFund: boolean) =>
  openActivity(tab.LimitActivityID.LimitActivityID_CoopFund, {
    endTimeUTC: getServerUtcTime() + 400_000,
    CoopFund: new proto.CoopFundData({
      UnlockFund,
      Cells: [
        cell(1, 5, UnlockFund ? AllGet : NotGetPay),
        cell(2, 5, CanGet),
        cell(3, 4, NotEnough),
        cell(4, 4, NotEnough),
        cell(5, 0, NotEnough),
      ],
    }),
  });

export default {
  "before the purchase": () => open(false),
  paid: () => open(true),
} satisfies Samples;
