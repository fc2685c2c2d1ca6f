/*
 * Checks the copies bar for one hero: first the state right after `setData`, then the number after
 * the message that makes it count up. The bar and the arrow include the incoming copies, the
 * number doesn't.
 */
import { beforeAll, expect, test } from "vitest";
import { cardProgress } from "@/kit";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { prepareClient } from "@/testing/client";
import { logIn } from "@/testing/player";
import { emptyScene, run, textOf } from "@/testing/stage";

/** White: leaving level 1 takes 3 copies. */
const HERO = 11002;

beforeAll(prepareClient);

function barOf(owned: number, incoming: number) {
  logIn({ items: owned > 0 ? [{ staticId: HERO, count: owned }] : [] });
  const bar = cardProgress(emptyScene(), { x: 320, y: 500 });
  bar.setData(HERO, incoming);
  return bar;
}

// One copy is the card itself, so 4 owned leave 3 to spend. With 1 owned and 2 to come the number
// says 0 but the bar 2/3. A card not owned yet needs 1: with 3 to come the spare is 2, and the bar
// stays at 1.
test.each([
  [4, 0, "3\n/3", 1],
  [3, 0, "2\n/3", 2 / 3],
  [1, 2, "0\n/3", 2 / 3],
  [0, 3, "0\n/1", 1],
  [0, 1, "0\n/1", 0],
])("with %i copies and %i to come the bar says %j", (owned, incoming, text, progress) => {
  const bar = barOf(owned, incoming);
  expect(textOf(bar.node)).toBe(text);
  expect([bar.prog_bar_exp.progress, bar.spr_up_arrow.active]).toEqual([progress, progress === 1]);
});

test("the number counts up to what came in; the first copy of all is the card itself", async () => {
  const bar = barOf(0, 3);
  await run();
  const countAfter = async (copies: number) => {
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_PlayCardIncreaseAnim, copies);
    await run(1);
    return bar.lbl_numerator.text;
  };
  expect(await countAfter(1)).toBe("0");
  // Counted from what was owned at `setData`, not on top of the call before: 0 + 3 - 1 = 2.
  expect(await countAfter(3)).toBe("2");
});
