/*
 * Plays the summon pages other than the plain diamond one against a server that runs inside the
 * test, and checks that each press is paid once and that pages stay usable when answers are empty,
 * late or lost. openPage prepares a player with exact goods and opens the layer on one page. Tests
 * then press, let time run and compare what is owned with what is shown. Setting server.delay
 * before server.cut makes an answer get lost after the server has already charged for it.
 */
import { beforeAll, expect, test } from "vitest";
import { type Component, Prefab, runningScene } from "@/engine";
import { cardlvManager } from "@/Logic/CardLvGift/CardLvGiftManager";
import { Role } from "@/Logic/Common/account/Role";
import { GetNewCard } from "@/Logic/Common/items/GetNewCard";
import { MainScene } from "@/Logic/Main/MainScene";
import { NodeLayerName } from "@/Logic/Main/NodeLayerName";
import { openedPopup } from "@/Logic/Utils/GameUtils";
import { LoadResAsync } from "@/Logic/Utils/GameUtils/resources";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { connect, prepareClient, receive, sent } from "@/testing/client";
import { pass } from "@/testing/clock";
import { enterLobby } from "@/testing/enterLobby";
import { logIn } from "@/testing/player";
import { ServerInside } from "@/testing/ServerInside";
import { emptyScene, run, tap, textOf } from "@/testing/stage";
import { DiamondSummonPage } from "./DiamondSummonPage";
import { MangHeSummonPage } from "./MangHeSummonPage";
import { SummonCardLayer } from "./SummonCardLayer";
import { SummonCardLayer_NewCard } from "./SummonCardLayer_NewCard";
import { SummonCardLayer_XingChen } from "./SummonCardLayer_XingChen";
import { SummonPageTog, summonCardManager } from "./SummonCardManager";

const { CTI_Diamond, CTI_SummonXingshi, CTI_ZhaoHuanXingChen, CTI_BlindBoxVoucher } =
  proto.ConstItemID;
const { SummonOne, SummonTen } = proto.SummonCardType;

beforeAll(prepareClient);

/** A player with some goods and 700 cups looks at one of the pages. */
async function openPage<T extends Component>(
  page: SummonPageTog,
  type: new () => T,
  goods: Record<number, number>,
) {
  const server = new ServerInside();
  // Page and amounts go into the name, so that tests with different goods get different players.
  const player = await server.logIn(`visitor${page}${Object.values(goods)}`);
  Object.assign(player.role.rankData, { score: 700, historyMaxScore: 700 });
  // The rank was changed directly on the server's side; the new connection lets the client learn
  // of it.
  server.cut();
  await reconnect();
  // Cleared before the goods are added, so that a test starts with just the diamonds it names.
  player.role.diamond = 0;
  player.add(goods);
  // Nobody is presented then.
  for (const { ID } of tab.Data.CardTable) GetNewCard.hasCardIds.set(ID, ID);
  // Must be set before the layer is added, since the layer opens on this page.
  summonCardManager.setPageType(page);
  return { server, page: await addPage(type) };
}

/**
 * Adds the whole summon layer to the scene and returns the page of the given type found inside it.
 */
async function addPage<T extends Component>(type: new () => T): Promise<T> {
  const layer = (await LoadResAsync("prefab/SummonCardLayer", Prefab))!.instantiate();
  runningScene()!.addChild(layer.node);
  await run(0.5);
  return layer.node.getBelow(type)!;
}

/**
 * The first wait lets the client notice the cut and offer the button, the second lets it log in
 * again.
 */
async function reconnect(): Promise<void> {
  await run(0.5);
  tap("btnReconnect");
  await run(1);
}

const owned = (id: number) => Role.Instance.RoleItemAtrr.getItemCount(id);
/**
 * Null while no result is open, which some tests use to show that nothing came.
 */
const result = () => openedPopup("prefab/SummonCardDiamondResult");

test("an answer without a hero leaves the blind boxes usable", async () => {
  emptyScene();
  connect();
  logIn({ items: [{ staticId: CTI_BlindBoxVoucher, count: 2 }] });
  summonCardManager.setPageType(SummonPageTog.MangHeSummonCard);
  const page = await addPage(MangHeSummonPage);
  // Two rounds with different boxes, 1 and then 2. The second request can only go out if the empty
  // answer of the first round has released the page.
  for (let i = 0; i < 2; i++) {
    tap(page.cost.node);
    expect(sent(Ptl.OpenBlindBoxReq)).toMatchObject({ blindBoxId: i + 1, openNum: 1 });
    receive(Ptl.OpenBlindBoxRsp, { result: proto.Msg_OpenBlindBoxRsp.ErrorCode.Succeed });
    tap(page.mangheNode[1]!.node);
  }
});

test("a blind box holds one of the heroes it shows, and is paid for once", async () => {
  const { page } = await openPage(SummonPageTog.MangHeSummonCard, MangHeSummonPage, {
    [CTI_BlindBoxVoucher]: 12,
  });
  tap(page.mangheNode[2]!.node);
  const { CardId } = tab.Data.BlindBoxTable[2]!;
  // Counts the copies of all heroes that the third box may hold, as the one drawn is not known
  // beforehand.
  const copies = () => CardId.reduce((sum, id) => sum + owned(id), 0);
  const before = copies();
  // Three quick presses, of which only the first may count: 12 vouchers become 11.
  for (let i = 0; i < 3; i++) {
    tap(page.cost.node);
    await run(0.2);
  }
  // Another box can wait until this one has been looked at.
  tap(page.mangheNode[0]!.node);
  await run(3);
  expect([owned(CTI_BlindBoxVoucher), textOf(page.totalCnt.node)]).toEqual([11, "11"]);
  expect(copies()).toBeGreaterThan(before);
  // The arrow still points at the third box, so the tap on the first one was ignored while the
  // answer was pending.
  expect(page.jiantouNode.x).toBe(page.mangheNode[2]!.node.x);
  result()!.onClickConfirm();
  await run(0.5);

  // Switches to ten boxes at once, so 11 vouchers become 1.
  tap(page.tog.node);
  expect(textOf(page.cost.node)).toBe("10");
  tap(page.cost.node);
  await run(3.5);
  expect(owned(CTI_BlindBoxVoucher)).toBe(1);
  result()!.onClickConfirm();
  await run(0.5);

  // One coin is no reason to lead anybody to the shop, but ten boxes cost more.
  tap(page.cost.node);
  await run(0.5);
  // Ten are still asked for and one voucher is left, which brings a tip only.
  expect(textOf("BlackTips")).toBe("盲盒币不足!");
  // Back to a single box, which takes the last voucher.
  tap(page.tog.node);
  tap(page.cost.node);
  await run(3.5);
  expect(owned(CTI_BlindBoxVoucher)).toBe(0);
  result()!.onClickConfirm();
  await run(0.5);
  tap(page.cost.node);
  await run(0.5);
  // With no voucher at all the same press opens a question instead of the tip.
  expect(openedPopup("prefab/ConfirmTips") !== null).toBe(true);
});

test("an answer that got lost leaves the blind boxes usable", async () => {
  const { page, server } = await openPage(SummonPageTog.MangHeSummonCard, MangHeSummonPage, {
    [CTI_BlindBoxVoucher]: 2,
  });
  // The answer would take 2, but the line is cut after 0.5: the box is paid for and its result
  // never arrives.
  server.delay = 2;
  tap(page.cost.node);
  await run(0.5);
  server.cut();
  server.delay = 0;
  await reconnect();
  // One voucher is gone without a result; what follows shows that the page takes presses again.
  expect([owned(CTI_BlindBoxVoucher), result()]).toEqual([1, null]);
  tap(page.mangheNode[1]!.node);
  tap(page.cost.node);
  await run(3.5);
  expect([owned(CTI_BlindBoxVoucher), result() !== null]).toEqual([0, true]);
});

test("new heroes take stones, or else diamonds, once a press; the next week has another", async () => {
  const { page, server } = await openPage(
    SummonPageTog.NewCardSummonCard,
    SummonCardLayer_NewCard,
    { [CTI_SummonXingshi]: 9, [CTI_Diamond]: 1000 },
  );
  const money = () => [owned(CTI_SummonXingshi), Role.Instance.Diamond];
  server.delay = 1.5;
  // The presses fall at 0, 0.6, 1.2 and 1.8, so the last one comes after the delay of 1.5 and
  // meets the page once the answer is due.
  for (let i = 0; i < 4; i++) {
    page.summon(SummonTen);
    await run(0.6);
  }
  server.delay = 0;
  await run(3);
  // Nine stones are too few for ten summons, so the price of 900 is taken from the 1000 diamonds
  // and the stones stay untouched.
  expect(money()).toEqual([9, 100]);
  page.summon(SummonOne);
  await run(2);
  // A single summon can be paid in stones, which go before diamonds.
  expect(money()).toEqual([8, 100]);
  result()!.onClickConfirm();
  // Eight stones and 100 diamonds both fall short of ten summons, so the page asks about buying.
  page.summon(SummonTen);
  await run(0.5);
  expect(openedPopup("prefab/SummonDiamondConfirmTip") !== null).toBe(true);

  const hero = cardlvManager.getCardID();
  expect(textOf(page.heroName.node)).toBe(tab.Data.CardTableByID.getValue(hero)!.Name);
  // Moves the clock on by one week, in seconds, while the page stays open; its name must change
  // without reopening.
  pass(7 * 24 * 3600);
  await run(2);
  const next = cardlvManager.getCardID();
  expect(next).not.toBe(hero);
  expect(textOf(page.heroName.node)).toBe(tab.Data.CardTableByID.getValue(next)!.Name);
});

test("star dust summons once a press, also after the line was lost", async () => {
  const { page, server } = await openPage(
    SummonPageTog.XingChenSummonCard,
    SummonCardLayer_XingChen,
    { [CTI_ZhaoHuanXingChen]: 14 },
  );
  expect(page.names.every(({ text }) => text !== "")).toBe(true);
  // Three presses within 0.6 take one unit: 14 become 13.
  for (let i = 0; i < 3; i++) {
    page.onSummonCardOne();
    await run(0.2);
  }
  await run(1);
  expect([owned(CTI_ZhaoHuanXingChen), result() !== null]).toEqual([13, true]);
  result()!.onClickConfirm();

  server.delay = 1;
  page.onSummonCardOne();
  await run(0.5);
  server.cut();
  server.delay = 0;
  await reconnect();
  // The summon whose answer was lost has been paid for, 13 to 12, but shows nothing.
  expect([owned(CTI_ZhaoHuanXingChen), result()]).toEqual([12, null]);
  // Proves that the page is not left waiting for the lost answer: ten more leave 2.
  page.onSummonCardTen();
  await run(3);
  expect([owned(CTI_ZhaoHuanXingChen), result() !== null]).toEqual([2, true]);
  // Going on would need ten again and only 2 are left, so a question appears in place of a result.
  result()!.onClickContinueSummonCard();
  await run(0.5);
  expect(openedPopup("prefab/ConfirmTips")!.lblTips.text).toContain("豪华会员");
});

test("what was summoned shows, though a fight has begun before the answer", async () => {
  const { page, server } = await openPage(
    SummonPageTog.XingChenSummonCard,
    SummonCardLayer_XingChen,
    { [CTI_ZhaoHuanXingChen]: 10 },
  );
  server.delay = 1;
  page.onSummonCardTen();
  // The scene with the page is gone before the delayed answer arrives, so the general listener has
  // to show the rewards.
  emptyScene();
  await run(2);
  expect([owned(CTI_ZhaoHuanXingChen), openedPopup("prefab/PullCardResult") !== null]).toEqual([
    0,
    true,
  ]);
});

test("the rates of star summons leave nothing out", async () => {
  const { page } = await openPage(SummonPageTog.XingChenSummonCard, SummonCardLayer_XingChen, {
    [CTI_ZhaoHuanXingChen]: 1,
  });
  page.onShowHelp();
  await run(0.5);
  const [first, second] = openedPopup("prefab/StarVipSummonCardDetail")!.pools;
  const { lb_rate, lb_gold, lb_violet, lb_blue, lb_white } = first!;
  // The first pool counts with its four grades and its own rate, the second with its rate alone;
  // together they must make 100.
  const rates = [lb_rate, second!.lb_rate, lb_gold, lb_violet, lb_blue, lb_white];
  // parseInt reads the leading whole number and ignores whatever sign follows it.
  expect(rates.reduce((sum, { text }) => sum + Number.parseInt(text, 10), 0)).toBe(100);
});

test("whoever is led to the new heroes finds them, from another page and from the summons", async () => {
  await enterLobby(new ServerInside(), "follower", 700);
  // In the second round the layer already exists and stands on the diamond page, where the end of
  // the first round turned it. Setting the page type and showing the layer must still lead to the
  // new heroes.
  for (let i = 0; i < 2; i++) {
    summonCardManager.setPageType(SummonPageTog.NewCardSummonCard);
    MainScene.Instance!.showNodeLayer(NodeLayerName.SummonCard);
    await run(1);
    const summons = runningScene()!.getBelow(SummonCardLayer)!;
    expect(summons.pages[SummonPageTog.NewCardSummonCard]!.active).toBe(true);
    summons.turnTo(SummonPageTog.DiamondSummonCard);
  }
});

test("the star members' tab waits for its grade", async () => {
  // Logs in without openPage, so this player does not get the 700 cups of the other tests.
  await new ServerInside().logIn("beginner");
  // The layer component sits on the parent of the page's node.
  const { toggles } = (await addPage(DiamondSummonPage)).node.parent!.get(SummonCardLayer)!;
  expect(toggles.map(({ node }) => node.active)).toEqual([true, false, true, true, false]);
});
