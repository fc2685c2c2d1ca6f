/*
 * Tests the treasure draw window as a player meets it, with a test connection in place of the
 * server. Each test opens the window through open with the record and purse that it needs, taps or
 * calls a handler, lets time pass with run, and then checks what is on the screen or what was
 * sent. Where the outcome hangs on table values, useRows puts in rows with simple numbers.
 */
import { beforeAll, expect, test } from "vitest";
import { FunctionDataManager } from "@/Logic/Main/FunctionDataManager";
import { openedPopup, openPopup } from "@/Logic/Utils/GameUtils";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { connect, prepareClient, sent, unread } from "@/testing/client";
import { logIn } from "@/testing/player";
import { emptyScene, run, tap, textOf } from "@/testing/stage";
import { useRows } from "@/testing/tables";
import { RateLine } from "./TreasureDrawRate";
import { TreasureDrawShopCell } from "./TreasureDrawShopCell";
import { TreasureDrawShopItem } from "./TreasureDrawShopItem";
import { TreasureDrawTaskCell } from "./TreasureDrawTaskCell";

const { TreasureDrawId: TICKET, TreasureDrawCoinId: COIN } = FunctionDataManager;

beforeAll(prepareClient);

/**
 * Connects anew and empties the scene on each call, so a test may open the window several times.
 * The record has to be in place before the popup opens, and the half second afterwards lets the
 * window settle.
 */
async function open(
  data: Partial<proto.Msg_GetTreasureDrawDataRsp> = {},
  { tickets = 0, coins = 0 } = {},
) {
  connect();
  emptyScene();
  // An item with a count of zero is left out altogether, so the player is logged in without it.
  const items = [
    { staticId: TICKET, count: tickets },
    { staticId: COIN, count: coins },
  ].filter(({ count }) => count > 0);
  logIn({ items });
  FunctionDataManager.Instance.treasureDrawData = new proto.Msg_GetTreasureDrawDataRsp(data);
  const window = (await openPopup("prefab/TreasureDrawMain", { showAction: false }))!;
  await run(0.5);
  return window;
}

// Nine tickets are enough for one draw but not for ten, so only the last dot stays dark; the tab's
// dot is lit as soon as a single draw is possible.
test.each([
  [0, [false, false, false]],
  [9, [true, true, false]],
  [10, [true, true, true]],
])("with %i tickets the dots of tab, one draw and ten draws are %j", async (tickets, dots) => {
  const { reds, btnTen } = await open({}, { tickets });
  expect([reds[0], reds[2], reds[3]].map((dot) => dot!.active)).toEqual(dots);
  tap(btnTen.node);
  await run(0.5);
  if (tickets === 10) expect(sent(Ptl.TreasureDrawReq).num).toBe(10);
  else expect(openedPopup("prefab/ConfirmTips")).not.toBeNull();
  // With too few tickets this shows that the tap sent nothing and only the question came up; with
  // ten, that there was no second request.
  expect(unread()).toEqual([]);
});

test("the steps' bar goes by those that are reached, and only one that is due can be claimed", async () => {
  const steps = tab.Data.LimitActivityTreasureDrawAwardTable;
  const window = await open({
    cnt: steps[2]!.CumulativeNum,
    rewardData: new Map([
      [steps[0]!.ID, 2],
      [steps[1]!.ID, 1],
    ]),
  });
  // The count of draws equals what the third step asks for, so three of five steps are reached: 3
  // / 5 = 0.6, however far apart the steps' numbers lie.
  expect(window.stepBar.progress).toBeCloseTo(0.6);
  // Of the two steps in rewardData the first holds a 2, already claimed, and this one a 1, which
  // is due.
  tap(window.steps[1]!.node);
  sent(Ptl.GetTreasureDrawRewardReq);
  expect(unread()).toEqual([]);
});

test("goods of later periods wait, and the rest stands in threes", async () => {
  const [good] = tab.Data.LimitActivityTreasureDrawShopTable;
  // Four goods have Cycle 0 and one has Cycle 1. Seasons 0 and 1 show four goods, in rows of 3 and
  // 1; in season 2 the fifth joins them, which makes 3 and 2.
  const goods = [0, 0, 0, 0, 1].map((Cycle, i) => ({ ...good, ID: i + 1, Cycle }));
  useRows({ LimitActivityTreasureDrawShopTable: goods });
  const shown = async (seasonId: number) => {
    const window = await open({ seasonId });
    window.onShopClick();
    await run(0.5);
    return window.node
      .getAllBelow(TreasureDrawShopCell)
      .map(({ goods }) => goods.filter(({ node }) => node.active).length);
  };
  // The seasons are awaited one after the other, because each opening replaces the scene and the
  // record of the one before.
  expect([await shown(0), await shown(1), await shown(2)]).toEqual([
    [3, 1],
    [3, 1],
    [3, 2],
  ]);
});

test.each([
  { limit: 5, bought: 3, coins: 45, most: 2 },
  { limit: 5, bought: 3, coins: 15, most: 1 },
])("of $limit goods, $bought bought, $coins coins buy $most", async (given) => {
  // At 10 coins each, 45 coins would pay for four, but the limit leaves 5 - 3 = 2. With 15 coins
  // the limit still leaves two, but the money is enough for one.
  const { limit, bought, coins, most } = given;
  useRows({
    LimitActivityTreasureDrawShopTable: [
      {
        ...{ ID: 1, RewardIDSet: [1], RewardTypeSet: [0], RewardCountSet: [1] },
        ...{ LimitBuyTimes: limit, RefreshType: 0, CostItemId: COIN, CostItemCount: 10 },
      },
    ],
  });
  const window = await open({ shopData: new Map([[1, bought]]) }, { coins });
  window.onShopClick();
  await run(0.5);
  const item = window.node.getBelow(TreasureDrawShopItem)!;
  expect(item.lblimit.text).toBe(`终身限购：${bought}/${limit}`);
  tap(item.btnBuy);
  await run(1);
  const purchase = openedPopup("prefab/GiftBatBay")!;
  // Five presses are more than either case allows, so the number sent below shows where the popup
  // stops counting.
  for (let i = 0; i < 5; i++) purchase.onClickAdd();
  purchase.onClickBuy();
  await run(0.5);
  expect(sent(Ptl.BuyTreasureDrawGoodsReq)).toMatchObject({ goodsId: 1, goodsNum: most });
});

test("whoever has no coins hears so, whatever the good's limit is", async () => {
  useRows({
    LimitActivityTreasureDrawShopTable: [1, 5].map((LimitBuyTimes, i) => ({
      ...{ ID: i + 1, RewardIDSet: [1], RewardTypeSet: [0], RewardCountSet: [1] },
      ...{ LimitBuyTimes, RefreshType: 0, CostItemId: COIN, CostItemCount: 10 },
    })),
  });
  // Opened without coins, so neither good can be paid for.
  const window = await open();
  window.onShopClick();
  await run(0.5);
  const [one, many] = window.node.getAllBelow(TreasureDrawShopItem);
  tap(one!.btnBuy);
  await run(1);
  // A good that can be bought once has a popup of its own, and the tip comes only when the
  // purchase is confirmed there.
  openedPopup("prefab/TreasureDrawShopBuy")!.onClickBuy();
  await run(0.2);
  expect(textOf("BlackTips")).toBe("宝藏金币不足!");
  openedPopup("prefab/TreasureDrawShopBuy")!.hide();
  // The second tip has the same words as the first. Without this wait, the first one, if still on
  // the screen, could pass for it.
  await run(3);
  tap(many!.btnBuy);
  await run(0.2);
  // A good with a limit above one is refused at the tap itself: the tip is there and the popup for
  // choosing a number isn't.
  expect([textOf("BlackTips"), openedPopup("prefab/GiftBatBay")]).toEqual(["宝藏金币不足!", null]);
});

test("what can be claimed stands first among the tasks, what was claimed last", async () => {
  const ids = tab.Data.LimitActivityTreasureDrawTaskTable.map(({ ID }) => ID);
  // One state for each row of the task table, which has to have five rows for the expected list to
  // hold. 1 can be claimed, 0 is under way, 2 was claimed.
  const states = [2, 0, 1, 0, 1];
  const window = await open({
    taskData: ids.map(
      (taskId, i) => new proto.TreasureDrawTaskData({ taskId, score: 1, state: states[i] }),
    ),
  });
  window.onTaskClick();
  await run(0.5);
  const cells = window.node.getAllBelow(TreasureDrawTaskCell);
  // Turns each cell into the place of its visible part: 0 for the claim button, 1 for the go
  // button, 2 for the done mark. The states 2, 0, 1, 0, 1 thus come out sorted as 0, 0, 1, 1, 2.
  const shown = cells.map(({ btnClaim, btnGo, done }) =>
    [btnClaim, btnGo, done].findIndex(({ active }) => active),
  );
  expect(shown).toEqual([0, 0, 1, 1, 2]);
});

test("the rates are those of the weights, the rarest first", async () => {
  const [row] = tab.Data.LimitActivityTreasureDrawTable;
  // The weights add up to 91 + 9 = 100, so each weight is its own percentage. The heaviest row
  // stands first in the table, so the expected order can't come from the table's own.
  useRows({
    LimitActivityTreasureDrawTable: [91, ...Array<number>(9).fill(1)].map((Weight, i) => ({
      ...{ ...row, ID: i + 1, Weight },
    })),
  });
  await open();
  const rates = (await openPopup("prefab/TreasureDrawRate", { showAction: false }))!;
  await run(0.2);
  const lines = rates.node.getAllBelow(RateLine).map(({ lbRate }) => lbRate.text);
  expect(lines).toEqual([...Array<string>(9).fill("1.00%"), "91.00%"]);
});
