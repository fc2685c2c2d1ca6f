/*
 * Checks the order in which pop-ups that open by themselves get their turn, behind the player's
 * own pop-ups, screens about to come back and waiting lessons. Each test starts from an empty
 * scene with a connected, logged-in player, lets time pass with `run` and looks at which of two
 * sample pop-ups are open. The waiting times follow from `openInTurn`, which looks every 0.3
 * seconds and opens after two free looks.
 */
import { beforeAll, beforeEach, expect, test } from "vitest";
import { AiGuidePopLayer } from "@/Logic/AiGuide/AiGuidePopLayer";
import { ChapterProgress } from "@/Logic/Chapter/ChapterProgress";
import { untilFree } from "@/Logic/Guide/lobbySteps";
import { say } from "@/Logic/Guide/scripting";
import { GetPopLayer, openPopup } from "@/Logic/Utils/GameUtils/popups";
import { connect, prepareClient } from "@/testing/client";
import { openGuide } from "@/testing/guide";
import { logIn } from "@/testing/player";
import { emptyScene, run, tap } from "@/testing/stage";
import { openInTurn } from "./openInTurn";

const FIRST = "prefab/ExchangeCode";
const SECOND = "prefab/AdCouponInfoNode";

beforeAll(prepareClient);
beforeEach(() => {
  emptyScene();
  connect();
  logIn();
});

/**
 * Lists them in this fixed order, whichever opened first.
 */
const open = () => [FIRST, SECOND].filter((path) => GetPopLayer(path));

test("pop-ups that open by themselves come one at a time, after what the player has opened", async () => {
  // Even while it still loads.
  const own = openPopup("prefab/SettingNode");
  const shown = [openInTurn(FIRST), openInTurn(SECOND)];
  await run(1);
  expect(open()).toEqual([]);
  (await own)?.hide();
  // One second is enough: the next look comes within 0.3 seconds and the second free one 0.3
  // later, so the pop-up opens after 0.6 at most.
  await run(1);
  expect(open()).toEqual([FIRST]);
  (await shown[0])?.hide();
  await run(1);
  expect(open()).toEqual([SECOND]);
});

test("what the player opens in the same moment goes first", async () => {
  openInTurn(FIRST);
  // `openInTurn` takes its first look in a later microtask, so this pop-up, though called second,
  // is already counted.
  const own = await openPopup("prefab/SettingNode");
  await run(1);
  expect(open()).toEqual([]);
  own?.hide();
  await run(1);
  expect(open()).toEqual([FIRST]);
});

test("what is over by its turn stays closed, and nothing waits beyond its lobby", async () => {
  let isOver = false;
  const own = await openPopup("prefab/SettingNode");
  const over = openInTurn(FIRST, { isDue: () => !isOver });
  const late = openInTurn(SECOND);
  isOver = true;
  own?.hide();
  // At least one pause of 0.3 seconds comes before an opening, so after 0.2 both still wait when
  // the lobby goes.
  await run(0.2);
  emptyScene();
  await run(1);
  expect(await Promise.all([over, late])).toEqual([null, null]);
  expect(open()).toEqual([]);
});

// The two flags point opposite ways: the map is still to come while `bNoramlClose` is false, the
// list while `bopen` is true. Both outlive a test, and `comeBack(false)` resets them.
test.each<[string, (isComing: boolean) => void]>([
  ["map", (isComing) => (ChapterProgress.getInstance().bNoramlClose = !isComing)],
  ["list of lessons", (isComing) => (AiGuidePopLayer.bopen = isComing)],
])("they wait for the %s that the player comes back to from a fight", async (_, comeBack) => {
  comeBack(true);
  openInTurn(FIRST);
  await run(1);
  expect(open()).toEqual([]);
  comeBack(false);
  await run(1);
  expect(open()).toEqual([FIRST]);
});

// The delays move the closing to different points within the 0.3 seconds between two looks, so the
// lesson has to win wherever it falls.
test.each([0, 0.1, 0.2])("a lesson that waits, too, goes first (%d s later)", async (delay) => {
  const own = await openPopup("prefab/SettingNode");
  const steps = [untilFree, { command: say(420) }];
  openGuide().runTask({ name: "test", steps }, 1, () => {});
  openInTurn(FIRST);
  await run(1 + delay);
  own?.hide();
  await run(1);
  expect(open()).toEqual([]);
  // Ends the only step that speaks, and with it the lesson, which frees the way.
  tap("GuideDialogue");
  await run(1);
  expect(open()).toEqual([FIRST]);
});
