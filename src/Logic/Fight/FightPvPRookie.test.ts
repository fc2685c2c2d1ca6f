import { beforeAll, beforeEach, expect, test } from "vitest";
import { GetPopLayer } from "@/Logic/Utils/GameUtils";
import { FightPtl, proto } from "@/Protocol/client_protocol";
import { connect, prepareClient, receive, sent, unread } from "@/testing/client";
import { openFight } from "@/testing/fight";
import { run, tap } from "@/testing/stage";
import { FightPvPRookie } from "./FightPvPRookie";
import type { FightScene } from "./FightScene";

let scene: FightScene;
let script: FightPvPRookie;

beforeAll(prepareClient);

async function open(guideTrunk: number): Promise<void> {
  connect();
  const type = proto.FightType.RookiePvP;
  scene = await openFight({ type, player: { guideTrunk }, mana: 110 });
  script = scene.node.get(FightPvPRookie)!;
  script.enabled = true;
  await run(0.1);
  unread();
}

test("the end waits as long as the script says, then the result comes", async () => {
  await open(0);
  script.SetFightEndDelay(1.5);
  scene.fightEnd(new proto.Msg_FightEnd({ isWin: true, isSurrender: true }));
  await run(1);
  expect(GetPopLayer("prefab/NewFightEnd")).toBeNull();
  await run(5);
  tap("yes");
});
