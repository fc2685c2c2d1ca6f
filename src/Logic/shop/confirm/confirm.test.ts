/*
 * Plays through the shop's confirming popups with taps and made-up server answers, and checks what
 * is sent and what shows. Each test starts from an empty scene, a fresh login and a new
 * connection. sent takes a request to look at its content, and unread names those not yet taken,
 * so an empty list proves that nothing went out. The calls of run let loading, animations and
 * closing get done before the next check.
 */
import { beforeAll, beforeEach, expect, test, vi } from "vitest";
import { Role } from "@/Logic/Common/account/Role";
import { openedPopup, openPopup } from "@/Logic/Utils/GameUtils";
import { SdkManager } from "@/Logic/Utils/SdkManager";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { connect, prepareClient, receive, sent, unread } from "@/testing/client";
import { logIn } from "@/testing/player";
import { openShopPage } from "@/testing/shop";
import { emptyScene, run, tap, textOf } from "@/testing/stage";
import { useRows } from "@/testing/tables";
import { pileOf } from "./pile";
import { GoodsView } from "./ShopGetItem";

const { Special } = proto.ShopGoodsType;
const { Equipment, AlreadyHold, NonHold } = proto.BattleMapState;
const HERO = 12000;
const MISSING = 14040;

beforeAll(prepareClient);
beforeEach(() => {
  emptyScene();
  // Tests rely on these numbers: 100 diamonds set the limit of what can be paid, and two copies of
  // HERO but none of MISSING decide whether a card counts as new.
  logIn({ diamond: 100, items: [{ staticId: HERO, count: 2, level: 1 }] });
  connect();
});

const cards = (rewardId: number, rewardCount: number) =>
  new proto.RewardSimpleInfo({ rewardId, rewardCount });

/**
 * An answer has to repeat the index 3 and the type Special used here, or the popup ignores it.
 */
async function ask(id: number, count: number, price: number) {
  const question = (await openPopup("prefab/ShopGetLayer"))!;
  const cost = new proto.ItemSimpleInfo({ itemId: 2, itemCount: price });
  question.setShopView(cards(id, count), cost, 3, GoodsView.Card, Special);
  // Gives setSpineAttach time to load the pile and hang up the copies.
  await run(0.5);
  return question;
}

test("the pile grows with the copies, up to what fits", () => {
  const pile = (count: number) => {
    const { animation, bones } = pileOf(count);
    return [animation, bones.length];
  };
  // The bones reach nine at 5 copies. After that just the animation changes, to idle6 at 6 and
  // idle7 at 10, and 40 shows that it stays there.
  expect([1, 2, 3, 4, 5, 6, 9, 10, 40].map(pile)).toEqual([
    ["idle1", 1],
    ["idle2", 3],
    ["idle3", 6],
    ["idle4", 8],
    ["idle5", 9],
    ["idle6", 9],
    ["idle6", 9],
    ["idle7", 9],
    ["idle7", 9],
  ]);
});

test("bought copies fly to the player's, and the answer to a refusal changes nothing", async () => {
  await openShopPage();
  // The price equals the diamonds owned, which must still be enough.
  const question = await ask(HERO, 3, 100);
  expect(textOf(question.progressnode.node)).toBe("1/3");
  tap(question.buybtn);
  // This tap comes before any answer. A second request would be left over in unread below.
  tap(question.buybtn);
  expect(sent(Ptl.BuyShopGoodsReq)).toMatchObject({ index: 3, buyType: Special });
  expect(unread()).not.toContain("BuyShopGoodsReq");
  // This answer has no index, but onBought already stops at the result.
  receive(Ptl.BuyShopGoodsRsp, { result: proto.CommonErrorCode.Failed, buyType: Special });
  expect(question.buybtn.active).toBe(true);

  // The items change before the answer comes, because onBought compares what is owned with what
  // was bought. Here that is 5 against 3, so the hero isn't presented.
  Role.Instance.RoleItemAtrr.getItemByStaticID(HERO)!.count += 3;
  receive(Ptl.BuyShopGoodsRsp, { buyType: Special, index: 3, goods: [cards(HERO, 3)] });
  expect([question.buybtn.active, question.aleadybuynode.active]).toEqual([false, true]);
  // The old count has to stay while the copies are still on their way.
  expect(textOf(question.progressnode.node)).toBe("1/3");
  // Long enough for the animation to end and its callback to renew the bar.
  await run(2);
  expect(textOf(question.progressnode.node)).toBe("4/3");
  expect(question.canget_cardnumber.text).toBe("x0");
  expect(openedPopup("prefab/GetNewCard")).toBeNull();
});

test("a hero whom the player didn't have is presented", async () => {
  const question = await ask(MISSING, 2, 100);
  // There is no bar for a hero of whom the player has no copy.
  expect(question.progressnode.node.active).toBe(false);
  const { RoleItemAtrr } = Role.Instance;
  // Two owned after buying two means that there were none before.
  RoleItemAtrr.updataItem([
    new proto.ItemData({ id: "new", staticId: MISSING, count: 2, level: 1 }),
  ]);
  receive(Ptl.BuyShopGoodsRsp, { buyType: Special, index: 3, goods: [cards(MISSING, 2)] });
  await run(0.5);
  expect(openedPopup("prefab/GetNewCard")?.heroname.text).toBe("曜");
});

test("what is too dear isn't asked for", async () => {
  // One diamond more than the player has, so onOk shows a message in place of a request.
  const question = await ask(HERO, 3, 101);
  tap(question.buybtn);
  expect(unread()).toEqual([]);
});

test.each([
  ["a lost line", LOCAL_MESSAGE.LocalMsg_Reconnect],
  ["midnight", LOCAL_MESSAGE.LocalMsg_NewDay],
] as const)("after %s the question is void", async (_, event) => {
  // The question could be paid for, so nothing but the event can be what closes it.
  await ask(HERO, 3, 100);
  Net.pushLoaclMessage(event);
  await run(0.5);
  expect(openedPopup("prefab/ShopGetLayer")).toBeNull();
});

test("an earlier purchase doesn't answer the question", async () => {
  const question = await ask(HERO, 3, 100);
  // The type fits but the index is 1, not 3, so the answer belongs to other goods.
  receive(Ptl.BuyShopGoodsRsp, { buyType: Special, index: 1, goods: [cards(MISSING, 1)] });
  expect([question.buybtn.active, question.aleadybuynode.active]).toEqual([true, false]);
});

test("a battle map is put on, bought, or looked for elsewhere", async () => {
  // The stub keeps real payments from starting. Its calls add up over the whole test, so the
  // second number that press returns is a running total.
  const pay = vi.spyOn(SdkManager.Instance, "sendPayStartMsg").mockImplementation(() => {});
  // Maps 12 and 13 differ just in the recharge id: 1001 has a row and leads to a payment, 999 has
  // none and leads to nothing.
  useRows({
    BattleMapTable: [
      { ID: 11, FromWhere: "活动获得", ForeverRechargeID: 1001 },
      { ID: 12, FromWhere: "", ForeverRechargeID: 1001 },
      { ID: 13, FromWhere: "", ForeverRechargeID: 999 },
      { ID: 14, FromWhere: "通行证", JumpType: 2, JumpLayer: "prefab/BossBoxLayer" },
    ],
  });
  const press = async (map: number, state: proto.BattleMapState) => {
    const question = (await openPopup("prefab/BattleMapUseOrBuyLayer"))!;
    question.setMap(map, state);
    await run(0.5);
    const { okNode, gotobuyNode, buyNode } = question;
    const shown = [okNode, gotobuyNode, buyNode].filter(({ active }) => active);
    // The buttons lie on the same spot, so two active ones would cover each other.
    expect(shown).toHaveLength(1);
    tap(shown[0]!);
    await run(0.5);
    // Whatever the button did, the popup has to be gone afterwards.
    expect(openedPopup("prefab/BattleMapUseOrBuyLayer")).toBeNull();
    return [
      unread().filter((name) => name === "ReplaceBattleMapReq").length,
      pay.mock.calls.length,
    ];
  };
  expect(await press(12, Equipment)).toEqual([0, 0]);
  // A missing event map offers okNode, which neither sends nor pays.
  expect(await press(11, NonHold)).toEqual([0, 0]);
  expect(await press(13, NonHold)).toEqual([0, 0]);
  expect(await press(12, NonHold)).toEqual([0, 1]);
  // The request is new, while the 1 for payments is left from the press before.
  expect(await press(12, AlreadyHold)).toEqual([1, 1]);
  // This map's source is neither events nor a sale, so jumpByRow opens the popup named in its row.
  await press(14, NonHold);
  expect(openedPopup("prefab/BossBoxLayer")).not.toBeNull();
});

test("tournament goods without a limit can always be bought, for enough coins", async () => {
  const question = (await openPopup("prefab/ShopBuyConfirmViewNode"))!;
  const offer = { id: 7, rewards: [cards(HERO, 1)], cost: 30, buyTimes: 5 };
  await run(0.5);
  // Five bought of five allowed: the mark takes the button's place.
  question.setView(new proto.PeakMatchMarketGoodsInfo({ ...offer, maxBuyTimes: 5 }));
  expect([question.buybtn.active, question.aleadybugnode.active]).toEqual([false, true]);
  // Without maxBuyTimes the limit is 0, so five purchases don't end the sale.
  question.setView(new proto.PeakMatchMarketGoodsInfo(offer));
  tap(question.buybtn);
  expect(unread()).toEqual([]);
  // The view isn't set again: onClickBuy counts the coins at the tap, and 30 now meet the cost of
  // 30.
  Role.Instance.RoleItemAtrr.updataItem([
    new proto.ItemData({ id: "c", staticId: 102, count: 30 }),
  ]);
  tap(question.buybtn);
  expect(sent(Ptl.PeakMatchMarketBuyReq).id).toBe(7);
});

test("an emote is bought if there are diamonds enough", async () => {
  const buy = async (diamond: number) => {
    logIn({ diamond });
    const question = (await openPopup("prefab/BuyEmotionConfirm"))!;
    question.initData(1, 2);
    // Longer than the 0.6 that initData waits, so the emote has been played by then.
    await run(1);
    expect(question.node_play_emotion.children).toHaveLength(1);
    question.onClickBuy();
    await run(0.5);
    return openedPopup("prefab/BuyEmotionConfirm") !== null;
  };
  // The elements are evaluated in order, so unread looks after the attempt with 199 diamonds. The
  // popup stays open and nothing was sent.
  expect([await buy(199), unread()]).toEqual([true, []]);
  expect(await buy(200)).toBe(false);
  expect(sent(Ptl.BuyEmotionReq)).toMatchObject({ goodsIdx: 2, emotionID: 1 });
});
