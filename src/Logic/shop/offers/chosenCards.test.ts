/*
 * Tests the offers that depend on a card: picked gift bags, and the box whose card the player
 * chooses. Server messages are fed in with receive, and what the client sends is read back with
 * sent and unread. The tests check that an answer changes only the offer it names, that nothing is
 * paid for when it can't be sold, and that the end of the countdown is told for the main page
 * alone.
 */
import { beforeAll, expect, test } from "vitest";
import type { Component, Node } from "@/engine";
import { Role } from "@/Logic/Common/account/Role";
import { getServerUtcTime } from "@/Logic/Utils/GameUtils/time";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import { connect, prepareClient, receive, sent, unread } from "@/testing/client";
import { logIn } from "@/testing/player";
import { emptyScene, run } from "@/testing/stage";
import { pickedGiftBags } from "../sections/PickedGiftBags.part";
import { CustomizedBagGiftPath } from "./CustomizedBagGift";
import { customizedBagGift } from "./CustomizedBagGift.part";

const { GiftNotExist } = proto.Msg_BuyPickedGiftBagRsp.ErrorCode;
const HERO = 14040;
const heroItem = new proto.ItemData({ id: "hero", staticId: HERO, count: 5 });

beforeAll(prepareClient);

/**
 * Logs in and connects before the part is made, then lets the scene run once so that the component
 * is loaded and listening when a test sends it messages.
 */
async function place<T extends Component>(make: (parent: Node, place: object) => T): Promise<T> {
  const scene = emptyScene();
  logIn();
  connect();
  const cell = make(scene, { x: 320, y: 568 });
  await run();
  return cell;
}

test("a picked gift bag is sold until all are bought, and counts its own sales only", async () => {
  const section = await place((parent) => pickedGiftBags(parent));
  section.listen();
  const Reward = [new proto.RewardSimpleInfo({ rewardId: HERO, rewardCount: 5 })];
  // Two of three are bought, so one more purchase sells the bag out.
  const gift = (GiftID: number) =>
    new proto.PickedGiftBagInfo({ GiftID, MaxBuyTimes: 3, BuyedTimes: 2, Reward });
  Role.Instance.RoleCup = 1500;
  receive(Ptl.GetPickedGiftBagInfoRsp, { GiftBags: [gift(1), gift(2)] });
  // The second card belongs to gift 2; gift 1 is there to show that its sales don't count here.
  const cell = section.PickedGifgBagCards[1]!;
  expect([cell.limitTimes.text, cell.priceNode.active]).toEqual(["1/3", true]);
  expect(cell.simpleItemNode.spr_new.node.active).toBe(true);
  cell.onclick();
  expect(sent(Ptl.PayStartReq).rechargeID).toBe(8202);

  receive(Ptl.BuyPickedGiftBagRsp, { giftBagID: 1, Rewards: Reward });
  // Neither a purchase of gift 1 nor a failed one of gift 2 may use up the last copy.
  receive(Ptl.BuyPickedGiftBagRsp, { giftBagID: 2, result: GiftNotExist });
  expect(cell.limitTimes.text).toBe("1/3");
  receive(Ptl.BuyPickedGiftBagRsp, { giftBagID: 2, Rewards: Reward });
  expect([cell.limitTimes.text, cell.aleadyBuy.active]).toEqual(["0/3", true]);
  // The new mark goes by what the player owns, so it stays until the item data arrives.
  receive(Ptl.UpdateItemData, { updateItems: [heroItem] });
  expect(cell.simpleItemNode.spr_new.node.active).toBe(false);
  cell.onclick();
  expect(unread()).not.toContain("PayStartReq");
});

test("a box is sold only with a card that was chosen for it", async () => {
  const cell = await place(customizedBagGift);
  const now = getServerUtcTime();
  // A cardId of 0 means that nothing is chosen. The same cell is used again for each box, as in
  // the shop.
  const show = (id: string, cardId = 0) => {
    cell.setType();
    cell.initGiftBagData(new proto.OptionalBoxData({ id, boxId: 1, cardId }), now);
  };
  show("chosen", HERO);
  // The count label is still empty because initGiftBagData leaves it alone; setNum fills it.
  expect([cell.simpleItemNode.getItemId(), cell.lbcnt.text]).toEqual([HERO, ""]);
  show("next");
  // A late answer for the box shown before must not put its card into this one.
  receive(Ptl.OptionalBoxOptCardRsp, { id: "chosen", cardId: HERO });
  expect(cell.simpleItemNode.node.active).toBe(false);
  cell.onClickBuy();
  expect(unread()).not.toContain("PayStartReq");
  receive(Ptl.OptionalBoxOptCardRsp, { id: "next", cardId: HERO });
  const { spr_new } = cell.simpleItemNode;
  expect(spr_new.node.active).toBe(true);
  receive(Ptl.UpdateItemData, { updateItems: [heroItem] });
  expect(spr_new.node.active).toBe(false);
  cell.onClickBuy();
  expect(sent(Ptl.PayStartReq).rechargeID).toBe(8501);
});

test.each([
  [CustomizedBagGiftPath.shop, [false]],
  [CustomizedBagGiftPath.shop2, []],
])("the end of an offer hides only the main page's section (%s)", async (path, told) => {
  const cell = await place(customizedBagGift);
  const heard: boolean[] = [];
  Net.listenLoaclMessage(LOCAL_MESSAGE.LocalMsg_Shop_ShowCustomizedNode, (on) => heard.push(on));
  const { CustomizedBoxTerm } = tab.Data.GetKeyValue_ConfigTable();
  cell.setType(path);
  const isMain = path === CustomizedBagGiftPath.shop;
  // On the main page the cell adds the term to the start, so it is taken off here: now + 2 - term
  // + term. On the other page nothing is added. Both offers end two seconds from now.
  const start = getServerUtcTime() + 2 - (isMain ? CustomizedBoxTerm : 0);
  cell.initGiftBagData(new proto.OptionalBoxData({ boxId: 1 }), start);
  await run(1);
  expect([heard, cell.limitTimeLabel.text]).toEqual([[], "1秒"]);
  // Runs well past the end, which also shows that the message comes once and not with every tick.
  await run(5);
  expect(heard).toEqual(told);
});
