/*
 * Opens the activities' window in a chosen state for development: it logs a test player in, leaves
 * the controller a single activity and then opens the popup.
 */
import type { Samples } from "@/dev/samples";
import { ActivityController } from "@/Logic/Activity/ActivityController";
import { openPopup } from "@/Logic/Utils/GameUtils";
import { proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { logIn } from "@/testing/player";

/** Opens the window on one activity, of which the server has told this. */
export async function openActivity(
  ID: tab.LimitActivityID,
  record: Partial<proto.ActivityInfo>,
): Promise<void> {
  logIn({ rankData: { score: 1200, maxScore: 1200, historyMaxScore: 1200 } });
  const activities = ActivityController.getInstance();
  // Emptied first, so that activities from an earlier sample get no tab.
  activities.activityData = [];
  // The end time of -1 passes `hasTab` as no end; `record` is spread last and may replace it.
  activities.changeActivity(new proto.ActivityInfo({ ID, endTimeUTC: -1, ...record }));
  await openPopup("prefab/ActivityLayer");
}

/**
 * Cell 1 is taken in full, cell 2 only in its free part.
 */
const fund = (UnlockFund: boolean) =>
  new proto.GrowFundData({
    UnlockFund,
    HistoryRankScore: 1200,
    Cell: [
      new proto.GFCell({ ID: 1, GetAwardType: proto.GFCellAwardState.GetAll }),
      new proto.GFCell({ ID: 2, GetAwardType: proto.GFCellAwardState.GetFree }),
    ],
  });

export default {
  "the grow fund": () =>
    openActivity(tab.LimitActivityID.LimitActivityID_GrowFund, {
      GrowFund: new proto.GrowFundObj({ CommonData: fund(false), HighData: fund(true) }),
    }),
} satisfies Samples;
