/*
 * Plays one whole battle against a server inside the test and writes what happens to a text file,
 * with no expectations to pass or fail. The loop builds, merges and logs second by second until
 * the player is out, with one break of the line on the way. Event counts and hits gather across
 * the reconnect and are written at the end.
 */
import { appendFileSync } from "node:fs";
import { beforeAll, test, vi } from "vitest";
import { runningScene } from "@/engine";
import { openedPopup } from "@/Logic/Utils/GameUtils";
import { prepareClient } from "@/start";
import { ServerInside } from "@/testing/ServerInside";
import { run, tap, textOf } from "@/testing/stage";
import { proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { FightLoader } from "../FightLoader";
import { FightMsgManager } from "../FightMsgManager";
import { FightInstance, FightStatus } from "../FightScene";

/**
 * Appends, so earlier runs stay in the file. The folder has to exist already, as only the file is
 * created.
 */
const log = (...what: unknown[]) => appendFileSync("/tmp/ls/try.txt", `${what.map((x) => (typeof x === "string" ? x : JSON.stringify(x))).join(" ")}\n`);
let server: ServerInside;
beforeAll(async () => {
  server = new ServerInside();
  await prepareClient();
  const player = await server.logIn("u1");
  Object.assign(player.role.rankData, { score: 1500, maxScore: 1500, historyMaxScore: 1500 });
});

test("try", async () => {
  // Console output goes to the same file instead of the terminal, in order with the other entries.
  for (const kind of ["log", "warn", "error"] as const) vi.spyOn(console, kind).mockImplementation((...a) => log(kind, ...a.map(String)));
  FightLoader.Instance.MatchPVPDST();
  await run(4);
  log(textOf(runningScene()!).replaceAll("\n", " "));
  await run(20);
  let scene = FightInstance!;
  log("ready", scene.isReady, scene.status);
  const counts: Record<string, number> = {};
  let struck = 0;
  Net.listenLoaclMessage(LOCAL_MESSAGE.DST_PlayerDamageMsg, () => struck++, server);
  // Wraps `playEvent` on the current scene object only, so a scene that replaces it needs another
  // call.
  const watch = () => {
    const original = scene.playEvent.bind(scene);
    scene.playEvent = (event) => {
      const name = proto.FightEvtNum[event.evt]!;
      counts[name] = (counts[name] ?? 0) + 1;
      if (event.energyRelease) {
        const { srcMultiPvpPlayerNum: s, dstMultiPvpPlayerNum: d, enemies } = event.energyRelease;
        // Sorts releases by who is involved and how many enemies they carry: three enemies sent
        // from player 5 to player 1 count under "release at me 3".
        counts[`release ${s === 1 ? "own" : d === 1 ? "at me" : "others"} ${enemies.length}`] = (counts[`release ${s === 1 ? "own" : d === 1 ? "at me" : "others"} ${enemies.length}`] ?? 0) + 1;
      }
      original(event);
    };
  };
  watch();
  let seconds = 0;
  // Ends after 900 rounds at the latest, should the player not be out by then.
  while (FightInstance?.status !== FightStatus.End && seconds++ < 900) {
    scene = FightInstance!;
    tap(scene.btnBuild.node);
    // Tries each pair of the 15 cells once, with `b` below `a`. The `break` leaves only the inner
    // loop, so `a = 15` ends the outer one too, and at most one merge happens a second.
    for (let a = 0; a < 15; a++) for (let b = 0; b < a; b++) {
      const [x, y] = [scene.bottomTowerGrid[a] ?? null, scene.bottomTowerGrid[b] ?? null];
      if (scene.status === FightStatus.Running && scene.canCompound(x, y)) { scene.tryMerge(a, b); a = 15; break; }
    }
    await run(1);
    // These seven seconds are not counted in `seconds`. Reconnecting may bring a new scene, so
    // `scene` is read again before it is watched.
    if (seconds === 60) { server.cut(); await run(1); tap("btnReconnect"); await run(6); log("after cut", runningScene()!.name, FightInstance?.status, FightInstance === scene); scene = FightInstance!; watch(); }
    if (seconds % 30 === 0) log(seconds, textOf(scene.DSTLeftPeople!.node), scene.status, scene.playerHp, "kills", textOf(scene.dtsKillCount!.label.node), "struck", struck, "enemies", scene.m_EnemyArray.length, "effects", scene.effectNode.children.length);
  }
  await run(2);
  log("out", seconds, FightInstance!.status, counts);
  const ranking = openedPopup("prefab/DSTAfterDead");
  log(FightMsgManager.Instance.playersOut.map(({ rank, num }) => [rank, num]));
  log(ranking ? textOf(ranking.node).replaceAll("\n", " ").slice(0, 500) : "no ranking");
  // Gives the others time to finish, so that the two logs show whether the open ranking has grown.
  await run(600);
  log(FightMsgManager.Instance.playersOut.length);
  log(ranking ? textOf(ranking.node).replaceAll("\n", " ").slice(0, 500) : "no ranking");
}, 300_000);
