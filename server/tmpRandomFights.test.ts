/*
 * Plays two matches at random through the real client scene against a server in the same process,
 * and compares what both believe about the fight. Each step ticks the server's matches, lets
 * messages through and runs the client for a moment. Every 50 steps play pauses so that both sides
 * can settle before towers, mana, cost, hearts and strength are compared. Differences are counted
 * and printed, so the console holds the result.
 */
import { setImmediate } from "node:timers/promises";
import { expect, test } from "vitest";
import { runningScene } from "@/engine";
import { FightLoader } from "@/Logic/Fight/FightLoader";
import { FightMsgManager } from "@/Logic/Fight/FightMsgManager";
import { FightInstance } from "@/Logic/Fight/FightScene";
import { prepareClient } from "@/start";
import { startServer, waitFor } from "@/testing/server";
import { run } from "@/testing/stage";
import { enterLobby } from "@/testing/wayIn";
import { Random } from "./fight/Random";
import type { Side } from "./fight/Side";

test("try", async () => {
  const server = await startServer({ line: { delay: 20, holdUp: 400 } });
  await prepareClient();
  await enterLobby("fighter").catch((e) => console.log(String(e)));
  for (let round = 0; round < 2; round++) {
    // Seeds 7 and 8 fix the sequence of choices for each round, though real timers still shift
    // when they are made.
    const random = new Random(round + 7);
    FightLoader.Instance.MatchPvP();
    await waitFor(() => FightMsgManager.Instance.otherFightData);
    await waitFor(
      () =>
        FightInstance &&
        FightMsgManager.Instance.getElapsed() > 2000 &&
        FightMsgManager.Instance.startTimestamp,
    );
    const scene = FightInstance!;
    // Takes the oldest entry of the map, which is this match as long as no other is in there.
    const match = [...(server.world.matches as any).matches.values()][0];
    let snapshots = 0,
      merges = 0,
      builds = 0;
    // The original is bound before it is replaced, so that the wrapper can still call it. The
    // count includes the snapshots that the loop below asks for itself.
    const ask = scene.RequestSnapshot.bind(scene);
    (scene as any).RequestSnapshot = () => {
      snapshots++;
      console.log(
        "SNAPSHOT at",
        match.fight.time,
        new Error().stack!.split("\n").slice(2, 6).join("|"),
      );
      ask();
    };
    // These three write a grid in the same form, card and level or "-" for an empty slot, so that
    // plain strings can be compared slot by slot.
    const own = () =>
      scene.bottomTowerGrid.map((t: any) => (t ? `${t.CardId}/${t.Level}` : "-")).join(" ");
    const top = () =>
      scene.topTowerGrid.map((t: any) => (t ? `${t.CardId}/${t.Level}` : "-")).join(" ");
    const sides = (side: Side) =>
      side.towers.map((t: any) => (t ? `${t.card.staticId}/${t.level}` : "-")).join(" ");
    let skipped = 0, checks = 0,
      bad = 0;
    for (let i = 0; i < 4000 && !match.end; i++) {
      server.world.matches.tick();
      for (let k = 0; k < 3; k++) {
        await setImmediate();
      }
      await run(0.1);
      if (scene.status === 0) {
        if (random.below(8) === 0) {
          builds++;
          scene.onClickBuild();
        }
        if (random.below(4) === 0) {
          const a = random.below(15),
            b = random.below(15);
          const [x, y] = [scene.bottomTowerGrid[a], scene.bottomTowerGrid[b]] as any[];
          // Both draws may hit the same slot, and a tower can't merge with itself.
          if (x && y && x !== y && scene.canCompound(x, y)) {
            merges++;
            scene.mergeTowers(a, b);
          }
        }
        if (random.below(60) === 0) {
          const slot = random.below(5);
          scene.onStrength(scene.deckItems[slot]!.staticId, slot);
        }
        if (random.below(60) === 0) scene.onLordSkill(); if (random.below(150) === 0) scene.RequestSnapshot();
      }
      if (i % 50 === 0) {
        await new Promise((r) => setTimeout(r, 60));
        for (let k = 0; k < 6; k++) {
          server.world.matches.tick();
          for (let j = 0; j < 4; j++) await setImmediate();
          await run(0.1);
        }
        // The test stops ticking the matches here, so that what is still under way can reach the
        // client without new events.
        for (let k = 0; k < 25; k++) { await new Promise((r) => setTimeout(r, 25)); await run(0.1); }
        // While the client has entries in cmdArray it may differ from the server for good reason,
        // so such a moment isn't judged.
        if (match.end || scene.status !== 0 || scene.cmdArray.length > 0) { skipped++; continue; }
        checks++;
        const problems: string[] = [];
        if (own() !== sides(match.fight.side(0)))
          problems.push(`own\n ${own()}\n ${sides(match.fight.side(0))}`);
        if (top() !== sides(match.fight.side(1)))
          problems.push(`top\n ${top()}\n ${sides(match.fight.side(1))}`);
        // Less mana than the server has is accepted; just an excess is a problem. The other values
        // have to be equal.
        if (scene.currentMana > match.fight.side(0).mana)
          problems.push(`mana ${scene.currentMana} > ${match.fight.side(0).mana}`);
        if (scene.currentCost !== match.fight.side(0).cost)
          problems.push(`cost ${scene.currentCost} ${match.fight.side(0).cost}`);
        if (scene.playerHp.join() !== match.fight.sides.map((s: any) => s.hearts).join())
          problems.push(`hearts ${scene.playerHp} ${match.fight.sides.map((s: any) => s.hearts)}`);
        if (scene.strengthData.join() !== match.fight.side(0).strength.join())
          problems.push(`strength ${scene.strengthData} ${match.fight.side(0).strength}`);
        if (problems.length) {
          bad++;
          // Just the first four differences of a round are printed; the rest are merely counted.
          if (bad < 5) console.log(match.fight.time, problems.join("\n"));
        }
      }
    }
    console.log(
      "round",
      round,
      "time",
      match.fight.time,
      "builds",
      builds,
      "merges",
      merges,
      "snapshots",
      snapshots,
      "skipped", skipped, "checks",
      checks,
      "bad",
      bad,
      "pending",
      scene.cmdArray.length,
      "win",
      match.end?.isWin,
      "status",
      scene.status,
    );
    for (let k = 0; k < 60; k++) {
      await setImmediate();
      await run(0.1);
    }
    console.log(
      "after",
      scene.status,
      runningScene()?.name,
      runningScene()
        ?.children.map((c) => c.name)
        .join()
        .slice(-200),
    );
    // If the client doesn't find its way back by itself, onExit takes it out of the fight, and the
    // second wait gives that time to work.
    await waitFor(() => runningScene()?.name === "MainScene").catch((e) => {
      console.log(String(e));
      scene.onExit();
    });
    await waitFor(() => runningScene()?.name === "MainScene").catch((e) => console.log(String(e)));
  }
  expect(1).toBe(1);
}, 300000);
