/*
 * Opens three screens that show rewards, gives each the same box and checks the frame around it. A
 * case's `show` fills its screen with data and hands back the item that shows the box, and the
 * shared body compares the frame's picture. Each screen needs its own case because `SimpleItem`
 * frames a box by what the screen passes to `setView`, not by a quality of the box itself.
 */
import { beforeAll, expect, test } from "vitest";
import { ManagerSevenSignInData } from "@/Logic/Activity/SevenSignIn/ManagerSevenSignInData";
import { GroutTaskRewardNode } from "@/Logic/GroutTask/GroutTaskRewardNode";
import { openPopup } from "@/Logic/Utils/GameUtils";
import { proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { prepareClient } from "@/testing/client";
import { logIn } from "@/testing/player";
import { emptyScene, run } from "@/testing/stage";

const { Open } = proto.TaskState;

const box = new proto.RewardSimpleInfo({
  rewardType: tab.RewardType.RewardType_BoxType,
  rewardId: 11,
  rewardCount: 1,
});

beforeAll(prepareClient);

test.each([
  {
    where: "the seven-day sign-in",
    async show() {
      const day = new proto.SevenDaySignInData({ rewardInfo: box });
      // `initData` of this page takes no rewards, so they have to be in the manager before it is
      // called.
      ManagerSevenSignInData.getInstance().saveSevenSignInInfo([day], 0, 1, 1);
      const page = await openPopup("prefab/SevenSignInMainPage");
      page?.initData();
      return page?.days[0]?.item;
    },
  },
  {
    where: "an offer",
    async show() {
      const offer = await openPopup("prefab/OneYuanToBuy");
      offer?.initData(false, 1, [box]);
      return offer?.rewards[0];
    },
  },
  {
    where: "chained tasks",
    async show() {
      const page = await openPopup("prefab/GroutTaskLayer");
      const reward = page?.node.getBelow(GroutTaskRewardNode);
      reward?.initData(box, Open, () => {});
      return reward?.node_item;
    },
  },
])("a box among the rewards of $where has a blue frame", async ({ show }) => {
  emptyScene();
  logIn();
  const item = await show();
  // `SimpleItem` does not wait for the textures that it sets, so the frame may have no picture yet
  // when `show` returns.
  await run();
  // A screen that did not open gives undefined here, which fails the comparison too.
  expect(item?.ItemsFrame.picture?.path).toBe("quality/blue/frame");
});
