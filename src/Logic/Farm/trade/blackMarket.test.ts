/*
 * Tests the black market's cells and its purchase popup with made-up server answers. open feeds in
 * the goods and returns the cells in use, told reduces a cell to its visible texts, and askHowMany
 * presses a cell and finds the popup's buttons. From there the tests cover limits, prices, holding
 * a button, refusals and a lost connection.
 */
import { beforeAll, beforeEach, expect, test } from "vitest";
import { Role } from "@/Logic/Common/account/Role";
import { openedPopup, openPopup } from "@/Logic/Utils/GameUtils";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import { prepareClient, receive, sent, unread } from "@/testing/client";
import { newFarmer } from "@/testing/farmer";
import { hold, run, tap, textOf } from "@/testing/stage";
import { FarmBlackMarketItem } from "./FarmBlackMarketItem";

const CONFIRMATION = "prefab/FarmBlackMarketBuyNode";
/**
 * A nextRefreshTime other than zero makes the limit a daily one; goods without it have a limit for
 * life.
 */
const DAILY = { nextRefreshTime: 1 } as const;
const FOR_MONEY = { purchaseType: 1 } as const;

beforeAll(prepareClient);
beforeEach(async () => {
  await newFarmer();
});

/** Opens the market with these goods. Answers the cells that show them. */
async function open(
  ...goods: Partial<proto.BlackMarketGoodsInfo>[]
): Promise<FarmBlackMarketItem[]> {
  const reward = { rewardId: 22, rewardType: tab.RewardType.RewardType_Farm_JiaSu };
  const rewards = [new proto.RewardSimpleInfo({ ...reward, rewardCount: 1 })];
  // Ids count from 1 in the order given, and a good's own fields override the defaults.
  const goodsList = goods.map(
    (good, i) => new proto.BlackMarketGoodsInfo({ id: i + 1, rewards, ...good }),
  );
  const view = await openPopup("prefab/FarmBlackMarketViewNode");
  await run(0.5);
  // The view asks on start, so the request has to be there before the answer is played in.
  sent(Ptl.FarmBlackMarketInfoReq);
  receive(Ptl.FarmBlackMarketInfoRsp, { goodsList });
  await run(0.1);
  const cells = view?.node.getAllBelow(FarmBlackMarketItem) ?? [];
  // Seven goods in rows of three leave two places over, so cells that aren't active are dropped.
  return cells.filter(({ node }) => node.activeInTree);
}

/** All but what is sold. */
const told = ({ lblimit, btn_confirm, cj_yiyongyou }: FarmBlackMarketItem): string =>
  [lblimit.node, btn_confirm.node, cj_yiyongyou]
    .filter(({ active }) => active)
    .map((part) => textOf(part))
    .join(" ");

async function askHowMany(cell?: FarmBlackMarketItem) {
  if (cell) tap(cell.btn_confirm.node);
  await run(0.5);
  const popup = openedPopup(CONFIRMATION)!;
  const { btnLeftNode, btnRightNode } = popup.picker;
  return { popup, minus: btnLeftNode.node, plus: btnRightNode.node };
}

test("each good tells what it costs and how many are left", async () => {
  // A row of the real table, so that the expected price follows the table instead of being fixed
  // here.
  const { ID: rechargeID, Price } = tab.Data.RechargeTable[0]!;
  // The cases in turn: daily and free, daily with one of three bought, unlimited, sold out, for
  // money, for money with no recharge row, and free without limit. The second reads 2/3 because
  // the text tells what is left, not what was bought.
  const cells = await open(
    { ...DAILY, maxBuyTimes: 1 },
    { ...DAILY, costDiamond: 8, maxBuyTimes: 3, buyTimes: 1 },
    { costDiamond: 8 },
    { costDiamond: 8, maxBuyTimes: 1, buyTimes: 1 },
    { ...FOR_MONEY, rechargeID, maxBuyTimes: 1 },
    { ...FOR_MONEY, rechargeID: -1 },
    {},
  );
  expect(cells.map(told)).toEqual([
    "今日限购：1/1 免费",
    "今日限购：2/3 8",
    "8",
    "已购买",
    `终身限购：1/1 ¥ ${Price}`,
    "暂不出售",
    "免费",
  ]);
  // A new day renews the daily limits, so the open market has to ask again.
  Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_NewDay);
  sent(Ptl.FarmBlackMarketInfoReq);
});

test("a finger that stays goes on counting, up to what is left and down to one", async () => {
  // Nine allowed and one bought leave eight, which is where the picker has to stop.
  const [cell] = await open({ ...DAILY, costDiamond: 8, maxBuyTimes: 9, buyTimes: 1 });
  const { popup, minus, plus } = await askHowMany(cell);
  const shown = () => [popup.picker.lbcount.text, popup.lbprice.text, popup.lblimit.text];
  expect(shown()).toEqual(["1", "8", "今日限购：9"]);
  // Minus at one changes nothing, so the plus after it gives two. The second that passes shows
  // that a tap doesn't go on counting.
  tap(minus);
  tap(plus);
  await run(1);
  expect(popup.picker.count).toBe(2);
  // The press itself counts one, from 2 to 3, and nothing more happens for 0.45 seconds. Then it
  // repeats quickly: 5 after another 0.2 seconds, and at last 8, for 64 diamonds.
  let lift = hold(plus);
  await run(0.45);
  expect(popup.picker.count).toBe(3);
  await run(0.2);
  expect(popup.picker.count).toBe(5);
  await run(1);
  lift();
  expect(shown().slice(0, 2)).toEqual(["8", "64"]);
  lift = hold(minus);
  await run(0.7);
  lift();
  // After the finger has lifted, time passes without a change: the repeating must have ended.
  await run(1);
  expect(popup.picker.count).toBe(5);
  lift = hold(minus);
  await run(2);
  lift();
  expect(popup.picker.count).toBe(1);
});

test("goods without a limit are offered even to those who can't pay; what they have then counts", async () => {
  // With no diamonds at all the picker still goes up to 20, the most it offers for a good without
  // limit here.
  Role.Instance.RoleData.diamond = 0;
  const [cell] = await open({ costDiamond: 8 });
  const { popup, plus } = await askHowMany(cell);
  const lift = hold(plus);
  await run(4);
  lift();
  expect(popup.picker.count).toBe(20);
  popup.onClickBuy();
  await run(0.1);
  // The tip comes from the client itself; the empty list shows that no request went out.
  expect([textOf("BlackTips"), unread()]).toEqual(["钻石不足", []]);
  // Exactly 20 times 8. The same open popup now buys, so the balance is read at the press and not
  // at the opening.
  Role.Instance.RoleData.diamond = 160;
  popup.onClickBuy();
  expect(sent(Ptl.FarmBlackMarketBuyReq)).toMatchObject({ id: 1, amount: 20 });
});

test("the last of a good turns its cell into a mark, and the question goes", async () => {
  const [bought, other] = await open(
    { costDiamond: 8, maxBuyTimes: 2, buyTimes: 1 },
    { maxBuyTimes: 1 },
  );
  const { popup } = await askHowMany(bought);
  popup.onClickBuy();
  // A refusal must leave the popup open and the count as it was.
  receive(Ptl.FarmBlackMarketBuyRsp, {
    id: 1,
    result: proto.Msg_FarmBlackMarketBuyRsp.ErrorCode.SellOut,
  });
  expect(popup.isClosing).toBe(false);
  // Without a result the answer counts as success. One more makes two of two, so this cell turns
  // into the mark while the other keeps its offer.
  receive(Ptl.FarmBlackMarketBuyRsp, { id: 1, amount: 1 });
  expect([popup.isClosing, told(bought!), told(other!)]).toEqual([
    true,
    "已购买",
    "终身限购：1/1 免费",
  ]);
});

test.each([CONFIRMATION, "prefab/FarmSpriteShopNode"] as const)(
  "%s doesn't ask again after the line was lost: it may be paid for already",
  async (path) => {
    // Neither popup has been given its info, so closing must not depend on it.
    const question = await openPopup(path);
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_Reconnect);
    expect(question?.isClosing).toBe(true);
  },
);
