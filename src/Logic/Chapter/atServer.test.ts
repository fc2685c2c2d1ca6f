/*
 * Plays chapter passes through the real screens against a server that runs inside the test. The
 * tests share one server and one player, so wins and item levels carry over from one to the next.
 * `play` takes a pass from the tap on the map to the return to the lobby.
 */
import { beforeAll, expect, test, vi } from "vitest";
import { loadScene, runningScene } from "@/engine";
import { FightLoader } from "@/Logic/Fight/FightLoader";
import { FightMsgManager } from "@/Logic/Fight/FightMsgManager";
import { FightInstance, FightStatus } from "@/Logic/Fight/FightScene";
import { FightPvEScene_WorldBoss } from "@/Logic/FightPvE/FightPvEScene_WorldBoss";
import { MainScene } from "@/Logic/Main/MainScene";
import { openedPopup, openPopup } from "@/Logic/Utils/GameUtils";
import { prepareClient } from "@/start";
import { Duel } from "@/testing/Duel";
import { closeNews } from "@/testing/news";
import { act } from "@/testing/randomPlayer";
import { ServerInside } from "@/testing/ServerInside";
import { run, tap, textOf } from "@/testing/stage";
import { Random } from "../../../server/fight/Random";
import { markWon } from "../../../server/players/chapters";
import type { Player } from "../../../server/players/Player";
import { ChapterMapShortNode } from "./ChapterMapShortNode";

let server: ServerInside;
let player: Player;

beforeAll(async () => {
  server = new ServerInside();
  await prepareClient();
  player = await server.logIn("u1");
  Object.assign(player.role.rankData, { score: 50, historyMaxScore: 50 });
});

/**
 * Looked up at each call, because the scene changes between the fights and a kept list would
 * belong to an old popup.
 */
const passes = () => openedPopup("prefab/ChapterMap")!.passnodes;

/** Plays a pass to its end, or just looks on, and goes back to the lobby. */
async function play(place: number, plays: boolean): Promise<string> {
  tap(passes()[place]!.node);
  await run(0.5);
  tap("btnOk");
  await run(0.5);
  const duel = await Duel.begin(server, player, 3, () => tap("btnPass"));
  // A fixed seed, so that the same moves are drawn in each run.
  const random = new Random(7);
  while (!duel.match.end) {
    // Without `plays` nobody acts, and the loop just waits until the match is lost.
    if (plays && duel.isRunning) act(duel, server, random);
    await duel.run(0.3);
  }
  // Makes sure that the fight really went on for a while; one that ended at once would prove
  // little.
  if (plays) expect(duel.comparisons).toBeGreaterThan(50);
  await run(4);
  expect(duel.scene.status).toBe(FightStatus.End);
  const path = plays ? "prefab/ChapterFightEndWin" : "prefab/ChapterFightEndFail";
  const result = textOf(openedPopup(path)!.node);
  // The fight counts milliseconds: 83,400 become 83 seconds, and these "01" and "23", so the popup
  // has to show "01:23".
  const seconds = Math.floor(duel.match.fight.time / 1000);
  const time = [seconds / 60, seconds % 60].map((part) =>
    String(Math.floor(part)).padStart(2, "0"),
  );
  if (plays) expect(result).toContain(time.join(":"));
  tap("btnOk");
  await run(3);
  expect(runningScene()?.name).toBe("MainScene");
  return result;
}

test.each([
  ["waves", 0, "1-1"],
  ["a deck", 4, "1-5"],
])(
  "a pass with %s is lost and won, and each time the player comes back to the map",
  async (_what, place, number) => {
    const errors = vi.spyOn(console, "error");
    // `place` counts from 0: for place 4 the passes 101 to 104 are marked as won, which leaves
    // 105, shown as "1-5", as the next one.
    for (let before = 0; before < place; before++) markWon(player, 101 + before);
    await loadScene("MainScene");
    await closeNews();
    MainScene.Instance!.navigation.onClickChalleng();
    await run(1);
    const list = await openPopup("prefab/ChapterMapList");
    await run(0.5);
    tap(list!.node.getBelow(ChapterMapShortNode)!.node);
    await run(0.5);

    await play(place, false);
    // The defeat must not have opened the pass that follows.
    expect(passes()[place + 1]!.lockNode.active).toBe(true);
    // Strong enough for whoever taps around without a plan.
    for (const item of player.role.items) item.level = Math.max(item.level, 8);
    expect(await play(place, true)).toContain(number);
    // `play` ended in the lobby, so this also proves that the map opened again by itself, with the
    // new win on it.
    expect(passes()[place + 1]!.selectNode.active).toBe(true);
    expect(errors).not.toHaveBeenCalled();
    openedPopup("prefab/ChapterMap")?.oncloseClick();
  },
  60_000,
);

test("whoever comes back into a pass still sees which one it is", async () => {
  Object.assign(player.role.rankData, { score: 400, historyMaxScore: 400 });
  for (let pass = 101; pass <= 110; pass++) markWon(player, pass);
  await Duel.begin(server, player, 3, () => FightLoader.Instance.MatchChapterPass(201));
  // The promise is kept while the stage runs for 5 seconds, and its result is checked afterwards.
  const isBack = FightLoader.Instance.ReconnectPvP();
  await run(5);
  expect(await isBack).toBe(true);
  const scene = FightInstance;
  // Tells clearly what went wrong, and lets the compiler know the kind of scene for the lines
  // below.
  if (!(scene instanceof FightPvEScene_WorldBoss)) throw new Error("Another kind of fight opened");
  expect(scene.pveChapterBGround.picture?.path).toBe("chapter/2/top");
  expect(FightMsgManager.Instance.ChapterPassId).toBe(201);
});
