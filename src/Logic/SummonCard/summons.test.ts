/*
 * Plays whole summons on the real page against a server that runs inside the test, then checks
 * stones, diamonds, result rows and box marks. Each test logs in under its own id with exact
 * goods, so its counts start from known amounts. `run` lets time pass after a tap, and the checks
 * rely on requests and popups having finished by then. The map of known heroes is shared between
 * tests, so each one clears or fills it before summoning.
 */
import { beforeAll, expect, test } from "vitest";
import { Prefab, runningScene } from "@/engine";
import { Role } from "@/Logic/Common/account/Role";
import { GetNewCard } from "@/Logic/Common/items/GetNewCard";
import { cardpool } from "@/Logic/cardpool/CardPoolTables";
import { openedPopup } from "@/Logic/Utils/GameUtils";
import { LoadResAsync } from "@/Logic/Utils/GameUtils/resources";
import { proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { prepareClient } from "@/testing/client";
import { ServerInside } from "@/testing/ServerInside";
import { run, tap, textOf } from "@/testing/stage";
import { DiamondSummonPage } from "./DiamondSummonPage";
import { UnpackRebateCard } from "./UnpackRebateCard";
import { UnpackRebateCardGroup } from "./UnpackRebateCardGroup";

const { CTI_Diamond, CTI_SummonXingshi } = proto.ConstItemID;
const { ItemQuality_Violet, ItemQuality_Golden } = tab.ItemQuality;
const { SummonOne, SummonTen, SummonHundred } = proto.SummonCardType;

beforeAll(prepareClient);

/** Logs a new player in, who gets some goods, and shows the page. */
async function openPage(id: string, goods: Record<number, number>): Promise<DiamondSummonPage> {
  const player = await new ServerInside().logIn(id);
  // Zeroed before the goods are added, because these may include diamonds; the other way round
  // they would be lost.
  player.role.diamond = 0;
  player.add(goods);
  const layer = (await LoadResAsync("prefab/SummonCardLayer", Prefab))!.instantiate();
  runningScene()!.addChild(layer.node);
  await run(0.5);
  return layer.node.getBelow(DiamondSummonPage)!;
}

/** Nobody is presented then. */
function knowAllHeroes(): void {
  for (const { ID } of tab.Data.CardTable) GetNewCard.hasCardIds.set(ID, ID);
}

const stones = () => Role.Instance.RoleItemAtrr.getItemCount(CTI_SummonXingshi);

/**
 * Counts the visible cards in each row of the result. Cells that are switched off don't count, so
 * ten cards in rows of four give 4, 4 and 2.
 */
const resultRows = () =>
  openedPopup("prefab/SummonCardDiamondResult")!
    .node.getAllBelow(UnpackRebateCardGroup)
    .map(({ cards }) => cards.filter(({ node }) => node.active).length);

test("ten heroes come for ten stones, and a new golden one is presented", async () => {
  const page = await openPage("summoner", { [CTI_SummonXingshi]: 10 });
  // Cleared after the login and before the tap, so that whoever is drawn counts as new.
  GetNewCard.hasCardIds.clear();
  tap(page.costs[SummonTen]!.node);
  await run(3);
  expect(resultRows()).toEqual([4, 4, 2]);
  expect(stones()).toBe(0);
  expect(textOf(page.lblLimit.node)).toBe("今日召唤次数:10/500");
  const presented = openedPopup("prefab/GetNewCard");
  expect(presented !== null).toBe(true);
  // The list of heroes to show is static; it is emptied before the popup hides, so that nothing is
  // left over for later tests.
  GetNewCard.showIDSVec = [];
  presented!.hide();
  await run(1);
});

test("missing stones cost diamonds after a question, also when summoning again", async () => {
  // One stone short of ten: the nine are spent as well, and the missing one costs 100 of the 250
  // diamonds.
  const page = await openPage("buyer", { [CTI_SummonXingshi]: 9, [CTI_Diamond]: 250 });
  knowAllHeroes();
  tap(page.costs[SummonTen]!.node);
  await run(0.5);
  expect(openedPopup("prefab/ConfirmTips")!.lblTips.text).toContain("使用100钻石购买");
  openedPopup("prefab/ConfirmTips")!.onClickConfirm();
  await run(3);
  expect([stones(), Role.Instance.Diamond]).toEqual([0, 150]);

  const result = openedPopup("prefab/SummonCardDiamondResult")!;
  // No stones are left now, so the whole ten would have to be bought. Confirming leads to a
  // further popup, and the 150 diamonds stay untouched.
  tap(result.btn_again);
  await run(0.5);
  openedPopup("prefab/ConfirmTips")!.onClickConfirm();
  await run(0.5);
  expect(openedPopup("prefab/SummonDiamondConfirmTip") !== null).toBe(true);
  expect(Role.Instance.Diamond).toBe(150);
});

test("a single hero stands alone; a second press doesn't summon twice", async () => {
  const page = await openPage("hasty", { [CTI_SummonXingshi]: 5 });
  knowAllHeroes();
  // No time passes between the three taps, so they arrive while the first summon is still under
  // way: 5 stones become 4, not 2.
  for (let i = 0; i < 3; i++) tap(page.costs[SummonOne]!.node);
  await run(3);
  expect([stones(), resultRows()]).toEqual([4, [1]]);
  expect(openedPopup("prefab/SummonCardDiamondResult")!.scrollview.active).toBe(false);

  // Nor does a third, though the clock's next second has begun.
  page.summon(SummonOne);
  // Waits less than a second, so the next call still comes too soon and only one more stone goes,
  // from 4 to 3.
  await run(0.6);
  page.summon(SummonOne);
  await run(1);
  expect(stones()).toBe(3);
});

test("boxes give copies of a hero, the small one even after the big one", async () => {
  const page = await openPage("collector", { [CTI_SummonXingshi]: 100 });
  knowAllHeroes();
  tap(page.costs[SummonHundred]!.node);
  await run(5);
  // A hundred cards in rows of four.
  expect(resultRows()).toHaveLength(25);
  openedPopup("prefab/SummonCardDiamondResult")!.onClickConfirm();

  // Goes through one box from tap to reward. A card has to be picked before confirming, and the
  // reward is closed so that the next opening starts from the bare page.
  const open = async (index: number) => {
    tap(page.boxes[index]!);
    await run(0.5);
    const box = openedPopup("prefab/SummonCardTimesBox")!;
    tap(box.node.getBelow(UnpackRebateCard)!.node);
    box.onClickConfirm();
    await run(2);
    openedPopup("prefab/GetOneItem")!.onclose();
    await run(1);
    expect(openedPopup("prefab/SummonCardTimesBox") === null).toBe(true);
  };
  // Adds up the copies of all violet and all golden heroes, so the result doesn't depend on which
  // hero a box offers first.
  const copies = () =>
    [ItemQuality_Violet, ItemQuality_Golden].map((quality) =>
      cardpool
        .getCardPoolByQuality(quality)
        .reduce((sum, id) => sum + Role.Instance.RoleItemAtrr.getItemCount(id), 0),
    );
  const marks = () => page.boxMarks.map(({ active }) => active);
  expect(marks()).toEqual([true, true]);
  // Taken after the hundred draws, which may bring violet and golden heroes themselves.
  const before = copies();
  // A hundred draws earn each box twice. Index 1 is the big one; once both are used its mark goes
  // out, while the small one's stays.
  for (const index of [1, 1]) await open(index);
  expect(marks()).toEqual([true, false]);
  for (const index of [0, 0]) await open(index);
  expect(marks()).toEqual([false, false]);
  const [violet = 0, golden = 0] = before;
  // The four openings together add ten violet copies and two golden ones.
  expect(copies()).toEqual([violet + 10, golden + 2]);
});
