/*
 * Opens the treasure draw in various states, filled with invented data. Each sample starts with
 * open, which logs a player in, stores a record and only then opens the window. Some samples go on
 * from there: they hand awards to the machine, switch to another tab or put a second popup on top.
 */
import type { Samples } from "@/dev/samples";
import { runningScene } from "@/engine";
import { FunctionDataManager } from "@/Logic/Main/FunctionDataManager";
import { openPopup } from "@/Logic/Utils/GameUtils";
import { proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { logIn } from "@/testing/player";
import type { TreasureDrawMain } from "./TreasureDrawMain";
import { TreasureDrawNodeUI } from "./TreasureDrawNodeUI";

const { RewardType_ItemType: rewardType } = tab.RewardType;
const reward = (rewardID: number, rewardNum: number) =>
  new proto.TreasureDrawAward({ rewardID, rewardType, rewardNum });

/** After 25 draws. Some tasks are done, and some goods are sold out. */
async function open(
  seasonId: number,
  data: Partial<proto.Msg_GetTreasureDrawDataRsp> = {},
): Promise<TreasureDrawMain | null> {
  logIn({
    items: [
      { staticId: FunctionDataManager.TreasureDrawId, count: 12 },
      { staticId: FunctionDataManager.TreasureDrawCoinId, count: 240 },
    ],
  });
  // Each season has five steps with ids that run on: season 1 gives 0 and so steps 1 and 2, season
  // 2 gives 5 and so steps 6 and 7.
  const first = 5 * (seasonId - 1);
  // The caller's data is spread in last and so wins over the defaults, as receivedData does in the
  // sample of the won pet.
  FunctionDataManager.Instance.treasureDrawData = new proto.Msg_GetTreasureDrawDataRsp({
    seasonId,
    openDate: "1月4日",
    endDate: "1月10日",
    cnt: 25,
    topNum: 25,
    rewardData: new Map([
      [first + 1, 2],
      [first + 2, 1],
    ]),
    rewardList: [reward(1, 1000), reward(2, 30), reward(2, 60), reward(14, 1), reward(14, 2)],
    taskData: [2, 3, 0, 1, 0].map((score, i) => {
      // Belongs to the score at the same place: task 2 has score 3 and can be claimed (1), task 4
      // has score 1 and was claimed (2), and the others are still under way (0).
      const state = [0, 1, 0, 2, 0][i];
      return new proto.TreasureDrawTaskData({ taskId: i + 1, score, state });
    }),
    giftData: new Map([[4604, 1]]),
    shopData: new Map(
      tab.Data.LimitActivityTreasureDrawShopTable.map(({ ID }) => [ID, ID === 4 ? 2 : 0]),
    ),
    ...data,
  });
  return openPopup("prefab/TreasureDrawMain", { showAction: false });
}

async function drawing(seasonId: number): Promise<void> {
  await open(seasonId);
  // The awards go straight to the machine, without an answer from the server, so the record stays
  // at 25 draws. The prize's id is 10 in season 1 and 20 in season 2.
  const awards = [new proto.RewardSimpleInfo({ rewardId: 1, rewardType, rewardCount: 300 })];
  runningScene()
    ?.getBelow(TreasureDrawNodeUI)
    ?.onDrawGet({ awards, ids: [10 * seasonId] });
}

export default {
  "the toy machine": () => open(1),
  "the toy machine at work": () => drawing(1),
  "the ring": () => open(2),
  "the ring at work": () => drawing(2),
  "the pet is won": () => open(2, { receivedData: new Map([[11, 1]]) }),
  tasks: async () => (await open(1))?.onTaskClick(),
  gifts: async () => (await open(1))?.onGiftClick(),
  "the shop": async () => (await open(1))?.onShopClick(),
  "one of the goods": async () => {
    await open(1);
    // Skips six rows and takes the seventh. If the table is shorter, the popup opens without a
    // good.
    const [, , , , , , good] = tab.Data.LimitActivityTreasureDrawShopTable;
    const question = await openPopup("prefab/TreasureDrawShopBuy", { showAction: false });
    if (good) question?.setInfo(good);
  },
  async rates() {
    await open(1);
    await openPopup("prefab/TreasureDrawRate", { showAction: false });
  },
} satisfies Samples;
