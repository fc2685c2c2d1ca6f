import { expect, test } from "vitest";
import { loadScene } from "@/engine";
import { canDelegate } from "@/Logic/Fight/delegation.rules";
import { GetPopLayer, openPopup } from "@/Logic/Utils/GameUtils";
import { proto } from "@/Protocol/client_protocol";
import { prepareClient } from "@/start";
import { tab } from "@/Table/table_gen";
import { ServerInside } from "@/testing/ServerInside";
import { run, tap, textOf } from "@/testing/stage";
import { fighterOf } from "../../../server/matches/fighters";
import { FightPveTuoGuanCell } from "./FightPveTuoGuanCell";

test("a ready-made deck takes the place of the current one, if the player has all of it", async () => {
  const server = new ServerInside();
  await prepareClient();
  const player = await server.logIn("u1");
  const [whole, , withoutLord] = tab.Data.DelegateRobot;
  player.add(Object.fromEntries(withoutLord!.CardID.map((id) => [id, 1])));
  await loadScene("MainScene");
  const launch = (await openPopup("prefab/PvpLauncher"))!;
  await run(0.5);
  const isReady = () => canDelegate(proto.FightType.PvP, fighterOf(player));
  expect(isReady()).toBe(false);

  tap("btnTuoguan");
  await run(0.5);
  const path = "prefab/FightPvPTuoGuanLayer";
  const rows = GetPopLayer(path)!.getAllBelow(FightPveTuoGuanCell);
  tap(rows[2]!.node.child("New Button")!);
  await run(0.5);
  expect([isReady(), GetPopLayer(path)]).toEqual([false, expect.anything()]);

  tap(rows[0]!.node.child("New Button")!);
  await run(0.5);
  expect([isReady(), GetPopLayer(path)]).toEqual([true, null]);
  const hero = tab.Data.ItemTableByID.getValue(whole!.CardID[0]!)!.Name;
  expect(textOf(launch.node)).toContain(hero);
});
