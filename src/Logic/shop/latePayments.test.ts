import { beforeAll, expect, test } from "vitest";
import { runningScene } from "@/engine";
import { FightLoader } from "@/Logic/Fight/FightLoader";
import { FightInstance } from "@/Logic/Fight/FightScene";
import { LoadScene, openedPopup } from "@/Logic/Utils/GameUtils";
import { PopLayer } from "@/Logic/Utils/PopLayer";
import { Ptl } from "@/Protocol/client_protocol";
import { prepareClient } from "@/testing/client";
import { ServerInside } from "@/testing/ServerInside";
import { run } from "@/testing/stage";
import { deliver } from "../../../server/players/deliveries";
import type { Player } from "../../../server/players/Player";

beforeAll(prepareClient);

/** Of goods in the tables. */
const [DIAMONDS, PASS, PACK] = [1001, 3001, 8001];

const shown = () =>
  runningScene()!
    .getAllBelow(PopLayer)
    .map(({ node }) => node.name);

async function fight(name: string): Promise<Player> {
  const player = await new ServerInside().logIn(name);
  // Some goods have their grade.
  Object.assign(player.role.rankData, { score: 600, maxScore: 600, historyMaxScore: 600 });
  FightLoader.Instance.MatchPvP();
  await run(12);
  expect(runningScene()?.name).toBe("FightScene");
  return player;
}

test.each([
  ["diamonds", DIAMONDS, "prefab/GetOneItem"],
  ["a pack", PACK, "prefab/PullCardResult"],
] as const)("%s whose payment ends in a fight show in the next lobby", async (name, id, path) => {
  const player = await fight(name);
  await FightInstance!.Surrender();
  expect(deliver(player, id)).toBe(true);
  await run(3);
  expect(shown()).toEqual(["prefab_Surrender"]);
  // Nor does it cover the login.
  LoadScene("LoginScene");
  await run(3);
  expect(shown()).toEqual([]);
  LoadScene("MainScene");
  await run(5);
  expect(openedPopup(path)).not.toBeNull();
});

test.each([DIAMONDS, PACK])("they tell nobody else (%d)", async (id) => {
  const player = await fight("payer");
  expect(deliver(player, id)).toBe(true);
  await run(1);
  await new ServerInside().logIn("somebody else");
  await run(3);
  expect(shown()).toEqual([]);
});

test("no window that a payment opens covers the board", async () => {
  const player = await fight("spender");
  expect(deliver(player, PASS)).toBe(true);
  player.send(Ptl.ShenHaoGiftInfoRsp, { totalRecharge: 128, giftId: 1, leftBuyTimes: 1 });
  await run(3);
  expect(shown()).toEqual([]);
});
