/*
 * Opens the damage popup with made-up lists and reads the result back from its rows and labels.
 * `list` and `compare` build the input, and `rowsOf` turns the rows into short texts such as "75%
 * best". One test poses as a spectator by changing the shared `FightMsgManager`.
 */
import { beforeAll, expect, test } from "vitest";
import { FightMsgManager } from "@/Logic/Fight/FightMsgManager";
import { openedPopup, openPopup } from "@/Logic/Utils/GameUtils";
import { proto } from "@/Protocol/client_protocol";
import { prepareClient } from "@/testing/client";
import { fighter } from "@/testing/fight";
import { logIn } from "@/testing/player";
import { emptyScene, run, textOf } from "@/testing/stage";
import type { FightDataStatistics } from "./FightDataStatistics";

beforeAll(prepareClient);

/** The first cards of the table, with these damages. */
const cards = [11004, 11010, 11020, 12010, 13040];
/**
 * The place of a number decides its card: `list(0, 300)` gives 11004 no damage and 11010 all 300.
 */
const list = (...damages: number[]) =>
  damages.map((damageVal, i) => ({ cardID: cards[i] ?? 0, damageVal }));

/**
 * Each popup is told of 7 rounds and a win.
 */
async function compare(own: number[], other: number[], isPvp = true, player = {}) {
  logIn(player);
  emptyScene();
  const popup = await openPopup("prefab/FightDataStatistics");
  popup?.initData(list(...own), list(...other), 7, true, isPvp);
  await run(0.2);
  return popup!;
}

/** Each row: both shares, and whose card is the best of its side. A card that is missing is null. */
const rowsOf = ({ rows }: FightDataStatistics) =>
  rows.map((row) => {
    const side = ({ node, node_mvp_flag }: typeof row.node_self_card, share: string) =>
      node.active ? share + (node_mvp_flag?.active ? " best" : "") : null;
    return [
      side(row.node_self_card, row.lbl_self_damage_val.text),
      side(row.node_other_card, row.lbl_other_damage_val.text),
    ];
  });

test("both sides show their best cards first, and a shorter list leaves places empty", async () => {
  // Own damage is 400 in all, so 300 makes 75% and 100 makes 25%. Cards without damage keep their
  // rows, while the other side has only two cards and leaves three places empty.
  expect(rowsOf(await compare([0, 300, 100, 0, 0], [50, 50]))).toEqual([
    ["75% best", "50% best"],
    ["25%", "50%"],
    ["0%", null],
    ["0%", null],
    ["0%", null],
  ]);
  // With no own cards the left side is empty; on the right the 8 moves ahead of the 0.
  expect(rowsOf(await compare([], [0, 8])).slice(0, 2)).toEqual([
    [null, "100% best"],
    [null, "0%"],
  ]);
});

test("two who fought side by side see the rounds and who did more", async () => {
  const { node_pvp, node_cooperation, ...popup } = await compare([600], [150, 50], false);
  // The flags sit below `node_pvp`, so they vanish with it even though the popup was told of a
  // win.
  expect([node_pvp.active, node_cooperation.active]).toEqual([false, true]);
  // Neither of them has won or lost.
  expect(popup.spr_self_win_flag.activeInTree).toBe(false);
  // Of 800 in all, one player did 600 and the other 200.
  const { lbl_round_count, lbl_self_total_damage, lbl_other_total_damage } = popup;
  const texts = [lbl_round_count, lbl_self_total_damage, lbl_other_total_damage];
  expect(texts.map(({ text }) => text)).toEqual(["7", "75%", "25%"]);
});

test("in a fight that was watched, each side's cards are those that fought: skins and cores", async () => {
  const deckOf = (skinId: number) =>
    fighter({ deckData: [new proto.FightCardData({ staticId: 11010, skinId, coresLv: [3] })] });
  Object.assign(FightMsgManager.Instance, {
    battleLiveFightType: proto.BattleLiveFightType.FigthLivePVP,
    myFightData: deckOf(0),
    otherFightData: deckOf(30004),
  });
  // The player who watches owns the same card in another skin, which must not show up in the row.
  const dressed = { items: [{ staticId: 11010, skinId: 30001 }] };
  // The second number belongs to 11010, whose damage sorts it into the first row.
  const { rows } = await compare([0, 1], [0, 1], true, dressed);
  const cards = [rows[0]!.node_self_card, rows[0]!.node_other_card];
  expect(cards.map(({ spr_portrait }) => spr_portrait.picture?.path)).toEqual([
    "card/11010",
    "card/30004",
  ]);
  for (const card of cards) {
    await card.showCardDetail();
    expect(textOf(openedPopup("prefab/CardDetail")!.CoreNode)).toContain("3级");
  }
  // The manager is shared, and a later popup would still take its fight for a watched one.
  FightMsgManager.Clear();
});
