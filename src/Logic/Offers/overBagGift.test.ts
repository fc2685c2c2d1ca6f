/*
 * Follows the gift that a new grade brings, from its first appearance to its purchase or its end.
 * A shared helper logs in, raises the score on the server, lets a ranked fight happen and waits
 * until the gift opens by itself. One test then chooses a hero and buys; the other moves the clock
 * a day ahead.
 */
import { beforeAll, expect, test } from "vitest";
import { loadScene, runningScene } from "@/engine";
import { UnpackRebateSelectCardLayer } from "@/Logic/Activity/UnpackRebate/UnpackRebateSelectCardLayer";
import { UnpackRebateCard } from "@/Logic/SummonCard/UnpackRebateCard";
import { GetPopLayer } from "@/Logic/Utils/GameUtils";
import { tab } from "@/Table/table_gen";
import { prepareClient } from "@/testing/client";
import { closePopups } from "@/testing/lobby";
import { ServerInside } from "@/testing/ServerInside";
import { clock, run, tap } from "@/testing/stage";
import { rankedFight } from "../../../server/occasions";
import { OverBagGiftButton } from "./OverBagGiftButton";
import { OverBagGiftLayer } from "./OverBagGiftLayer";

const DAY = 24 * 3600;

beforeAll(prepareClient);

/**
 * Asks for the layer each time, so undefined means that it is closed at this moment.
 */
const layer = () => GetPopLayer("prefab/OverBagGiftLayer")?.get(OverBagGiftLayer);

/** In the lobby, with a new grade and the gift that it brings. */
async function rise(id: string) {
  const player = await new ServerInside().logIn(id);
  await loadScene("MainScene");
  await run(2);
  player.role.rankData.score = 320;
  rankedFight.happen(player);
  // Other pop-ups are closed for up to ten rounds of two seconds, ending as soon as the gift is
  // there. The loop itself doesn't fail if it never comes; the tests do that when they use the
  // layer.
  for (let i = 0; i < 10 && !layer(); i++) {
    closePopups();
    await run(2);
  }
  const button = runningScene()!.getBelow(OverBagGiftButton)!;
  return { player, button };
}

test("the gift for a new grade opens by itself, waits behind its button, and is sold once", async () => {
  const { player, button } = await rise("climber");
  layer()!.hide();
  await run(0.5);
  expect(button.node.active).toBe(true);
  // It may lie further down in its column.
  button.press();
  await run(0.5);

  // Nothing is paid before a hero is chosen.
  const gift = layer()!.prefabTemplete;
  // With no hero chosen yet, the same click that later buys opens the choice of heroes.
  gift.onClickItem();
  await run(1);
  const picker = runningScene()!.getBelow(UnpackRebateSelectCardLayer)!;
  const [card] = picker.node.getAllBelow(UnpackRebateCard);
  tap(card!.node);
  picker.onClickConfirm();
  await run(0.5);
  // Adds up the counts of all items that are cards, so a further copy of an owned hero counts just
  // like a new hero.
  const copies = () =>
    player.role.items
      .filter(({ staticId }) => tab.Data.CardTableByID.containsKey(staticId))
      .reduce((sum, { count }) => sum + count, 0);
  const before = copies();
  // Two clicks without a pause between them must bring one copy only.
  gift.onClickItem();
  gift.onClickItem();
  await run(6);
  expect([copies() - before, layer()]).toEqual([1, undefined]);
  expect(GetPopLayer("prefab/GetOneItem")).not.toBeNull();
  expect(button.node.active).toBe(false);
});

test("a day later it is over, and closes with its button", async () => {
  const { button } = await rise("late");
  expect(button.node.active).toBe(true);
  // The clock is in milliseconds and DAY in seconds, hence the factor: 86,400,000 for the day.
  clock.startOfWallClock += DAY * 1000;
  await run(5);
  expect([layer(), button.node.active]).toEqual([undefined, false]);
});
