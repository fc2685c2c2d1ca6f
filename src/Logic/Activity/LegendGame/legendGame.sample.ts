/*
 * Two samples of the same page, filled with made-up progress. The first opens the activity with
 * rewards in three states; the second builds on it and turns to the gifts once the page is there.
 */
import type { Samples } from "@/dev/samples";
import { after } from "@/engine";
import { openActivity } from "@/Logic/Activity/window/activities.sample";
import { getServerUtcTime, openedPopup } from "@/Logic/Utils/GameUtils";
import { proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { ActivityLegendGame } from "./ActivityLegendGame";

const { AIncomplete, ACanReceive, AReceived } = proto.ActivityRewardStatus;

const open = () =>
  openActivity(tab.LimitActivityID.LimitActivityID_LegendGame, {
    LegendGame: new proto.LegendGameData({
      cardCnt: 342,
      endTime: getServerUtcTime() + 1_000_000,
      rewardStatus: tab.Data.LimitActivityLegendGameReward.map(
        ({ ID: id, TaskValue }, i) =>
          new proto.ActivityTaskStatusCell({
            id,
            cnt: i < 3 ? TaskValue : Math.floor(TaskValue / i),
            status: [AReceived, ACanReceive, ACanReceive][i] ?? AIncomplete,
          }),
      ),
      boughtGift: new Map([[4501, 5]]),
    }),
  });

async function showGifts(): Promise<void> {
  await open();
  choose();
}

function choose(): void {
  // Looked up afresh on each try, so closing the window ends the retries.
  const window = openedPopup("prefab/ActivityLayer");
  const page = window?.node.getBelow(ActivityLegendGame);
  // It is still being loaded.
  if (window && !page) after(0.1, choose);
  if (!page) return;
  page.togGifts.checked = true;
  page.onClickTab();
}

export default { "heroes to collect": open, "gifts for collectors": showGifts } satisfies Samples;
