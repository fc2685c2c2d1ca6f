/*
 * Drives the shop with hand-made server answers and checks what the player then sees or owns. A
 * test empties the scene, logs in and connects, mostly opens the shop, then feeds packets through
 * `receive` and reads the requests sent from `unread`. The later cases leave the shop closed, to
 * show that purchases are handled without its screen.
 */
import { beforeAll, expect, test } from "vitest";
import { Role } from "@/Logic/Common/account/Role";
import { openedPopup, openPopup } from "@/Logic/Utils/GameUtils";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { connect, prepareClient, receive, unread } from "@/testing/client";
import { logIn } from "@/testing/player";
import { openShopPage } from "@/testing/shop";
import { emptyScene, run } from "@/testing/stage";
import { ShopMain } from "./ShopMain";

/**
 * Shared by the table of late deliveries further down, where the kind of packet differs and the
 * reward doesn't.
 */
const reward = [new proto.RewardSimpleInfo({ rewardId: 5, rewardCount: 3 })];

beforeAll(prepareClient);

test("a refusal leaves the goods as they were; rewards are shown as the section wants it", async () => {
  emptyScene();
  logIn();
  connect();
  const shop = await openShopPage();
  const goods = new proto.RewardSimpleInfo({ rewardId: 5, rewardCount: 3 });
  const specialList = [new proto.EveryDaySpecialShop({ goods, leftBuyTimes: 1 })];
  receive(Ptl.GetShopInfoRsp, { specialList });
  // With 1 a purchase opens the rewards, so the popup tells whether `onBought` went past its check
  // of the result.
  ShopMain.sBuyType = 1;
  const left = () => Role.Instance.shopData!.specialList[0]!.leftBuyTimes;
  receive(Ptl.BuyShopGoodsRsp, { result: proto.CommonErrorCode.Failed, goods: [goods] });
  await run(0.5);
  expect([left(), openedPopup("prefab/GetOneItem")]).toEqual([1, null]);
  // The fields left out take their defaults, which here amount to a success for the first special
  // of the day: its count falls from 1 to 0 and its cell is marked.
  receive(Ptl.BuyShopGoodsRsp, { goods: [goods] });
  await run(0.5);
  expect([left(), openedPopup("prefab/GetOneItem") !== null]).toEqual([0, true]);
  expect(shop.dailySpecials.cells[0]!.yilingqu.active).toBe(true);
});

test("a new day and a mended line have everything asked for again", async () => {
  emptyScene();
  logIn({ rankData: { historyMaxScore: 400 } });
  connect();
  await openShopPage();
  // Returns just the requests that the event itself caused, by cutting off those that were there
  // before.
  const asked = (event: LOCAL_MESSAGE.LocalMsg_NewDay | LOCAL_MESSAGE.LocalMsg_Reconnect) => {
    const before = unread().length;
    Net.pushLoaclMessage(event);
    return unread().slice(before);
  };
  const shop = ["GetShopInfoReq", "GetGiftBagReq", "GetPickedGiftBagInfoReq", "PullCardInfoReq"];
  // `arrayContaining` ignores order and further requests, so another request in `ask` doesn't
  // break this.
  expect(asked(LOCAL_MESSAGE.LocalMsg_NewDay)).toEqual(
    expect.arrayContaining([...shop, "CustomizedInfoReq"]),
  );
  expect(asked(LOCAL_MESSAGE.LocalMsg_Reconnect)).toEqual(
    expect.arrayContaining([
      ...shop,
      "CustomizedInfoReq",
      "GetWeeklyGiftBagInfoReq",
      "GetSummonGiftInfoReq",
    ]),
  );
});

test("diamonds that arrive late fly, however the purchase since then was to show", async () => {
  emptyScene();
  logIn();
  connect();
  const shop = await openShopPage();
  // Left over from another purchase. Taken at its word it would open the popup, but `onBought`
  // overrides it for diamonds.
  ShopMain.sBuyType = 1;
  const goods = [new proto.RewardSimpleInfo({ rewardId: 2, rewardCount: 60 })];
  receive(Ptl.BuyShopGoodsRsp, { buyType: proto.ShopGoodsType.Diamond, goods });
  await run(0.5);
  expect(openedPopup("prefab/GetOneItem")).toBeNull();
  expect(shop.node_reward_ret.node.active).toBe(true);
});

test("a higher grade opens sections in a shop that was there before", async () => {
  emptyScene();
  logIn();
  connect();
  const shop = await openShopPage();
  const asked = unread().length;
  // Changing the cup count is enough: no packet comes in between, so the requests below stem from
  // the change of grade.
  Role.Instance.RoleCup = 1500;
  expect(unread().slice(asked)).toEqual(
    expect.arrayContaining(["GetShopInfoReq", "GetGiftBagReq", "GetPickedGiftBagInfoReq"]),
  );
  receive(Ptl.GetPickedGiftBagInfoRsp);
  expect(shop.pickedGiftBags.node.active).toBe(true);

  // With a new season the player begins again, and so do the boxes.
  receive(Ptl.GetShopInfoRsp);
  // A function, because the label has to be read again after the second answer.
  const source = () => shop.lotteryBoxes.boxfromnametxt[0]!.text;
  const before = source();
  Role.Instance.RoleCup = 10;
  receive(Ptl.GetShopInfoRsp);
  expect(source()).not.toBe(before);
});

test("a jump finds its section in a shop that has just opened", async () => {
  emptyScene();
  logIn();
  connect();
  // Opened directly, so `getInners`, which is otherwise the lobby's call, is made by hand. The
  // jump then follows the first answer at once, before a frame has passed.
  const shop = (await openPopup("prefab/ShopLayer"))!;
  shop.getInners();
  receive(Ptl.GetShopInfoRsp);
  shop.scrollToContentNode("node_jinbi", 0);
  // Long enough for the deferred start and the scroll of one second.
  await run(1.5);
  const { offset, maxOffset } = shop.scroll_view;
  // The section lies too near the end to reach the upper edge, so the scroll stops at its maximum.
  // The first value rules out a page too short to scroll, where both offsets would be 0.
  expect([offset.y > 0, offset.y]).toEqual([true, maxOffset.y]);
});

// Five packets that deliver the same reward by different ways. None of these cases opens the shop,
// so something other than `ShopMain` has to show the goods.
test.each([
  { goods: "goods", deliver: () => receive(Ptl.BuyShopGoodsRsp, { goods: reward }) },
  { goods: "a box", deliver: () => receive(Ptl.PullCardRsp, { cards: reward }) },
  {
    goods: "a day's gift bag",
    // This packet nests its rewards one level deeper, a list of lists.
    deliver: () =>
      receive(Ptl.BuyGiftDayRsp, { awards: [new proto.VecRewardSimpleInfo({ awards: reward })] }),
  },
  { goods: "a picked bag", deliver: () => receive(Ptl.BuyPickedGiftBagRsp, { Rewards: reward }) },
  { goods: "a chosen card", deliver: () => receive(Ptl.BuyOptionalBoxNotice, { rewards: reward }) },
])("$goods that come once the shop has closed are shown", async ({ deliver }) => {
  emptyScene();
  logIn();
  connect();
  deliver();
  await run(0.5);
  expect(openedPopup("prefab/GetOneItem")).not.toBeNull();
});

// The new emote is added behind those already owned: [1] becomes [1, 7].
test("an emote that comes once the shop has closed is the player's", () => {
  emptyScene();
  logIn({ emotions: [1] });
  connect();
  receive(Ptl.BuyEmotionRsp, { emotionID: 7 });
  expect(Role.Instance.RoleData.emotions).toEqual([1, 7]);
});
