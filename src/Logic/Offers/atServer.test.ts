import { beforeAll, expect, test } from "vitest";
import { loadScene, runningScene } from "@/engine";
import { GetPopLayer } from "@/Logic/Utils/GameUtils";
import { PopLayer } from "@/Logic/Utils/PopLayer";
import { prepareClient } from "@/testing/client";
import { ServerInside } from "@/testing/ServerInside";
import { run, tap } from "@/testing/stage";
import { GiftChains } from "./GiftChains";

const DAY = 24 * 3600;

beforeAll(prepareClient);

/** Closes what opens by itself, until this one does. */
async function comesByItself(path: Parameters<typeof GetPopLayer>[0]): Promise<boolean> {
  for (let i = 0; i < 10; i++) {
    await run(2);
    if (GetPopLayer(path)) return true;
    for (const { node } of runningScene()?.getAllBelow(PopLayer) ?? []) node.get(PopLayer)?.hide();
  }
  return false;
}

test("a chain of gifts that begins with the login opens in the lobby", async () => {
  const server = new ServerInside();
  const player = await server.logIn("leveller");
  player.role.level = 10;
  server.cut();
  await run(0.5);
  tap("btnReconnect");
  await run(1);
  await loadScene("MainScene");
  expect(await comesByItself("prefab/LimitBagGift")).toBe(true);

  // What was ordered in time comes after the end, and doesn't bring the chain back.
  const chains = GiftChains.getInstance();
  const [chain] = chains.list;
  chain!.endTimeUtc -= 4 * DAY;
  chains.put(chain!);
  expect(chains.list).toEqual([]);
});
