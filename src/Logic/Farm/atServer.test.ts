/*
 * Plays the farm against a server that runs inside the test, from the first egg to its harvest.
 * The connection is cut between the harvest and its answer, to prove that the sprites are neither
 * lost nor given twice.
 */
import { beforeAll, expect, test } from "vitest";
import { Role } from "@/Logic/Common/account/Role";
import { openPopup } from "@/Logic/Utils/GameUtils";
import { proto } from "@/Protocol/client_protocol";
import { prepareClient } from "@/testing/client";
import { ServerInside } from "@/testing/ServerInside";
import { run, tap, textOf } from "@/testing/stage";
import { farmManager } from "./FarmManager";

beforeAll(prepareClient);

const sprites = () => Role.Instance.RoleItemAtrr.getItemCount(proto.ConstItemID.CTI_FarmCurrency);

test("the first egg hatches while the player looks on, and is harvested once, though the line breaks", async () => {
  const server = new ServerInside();
  const player = await server.logIn("farmer");
  // The server's player and the client's copy are both raised, so that the two agree.
  player.role.rankData.historyMaxScore = 1000;
  Role.Instance.RoleData.rankData.historyMaxScore = 1000;
  farmManager.setFarmer(Role.Instance.ID);
  const view = (await openPopup("prefab/FarmViewNode"))!;
  await run(1);
  const product = () => farmManager.getFarmSlot(Role.Instance.ID, 1)?.info;
  const { Producing } = proto.FarmProductInfo.FarmProductState;
  expect(product()?.state).toBe(Producing);
  await run(65);
  expect(product()).toMatchObject({ innerProductCount: 3 });
  expect(product()?.state).not.toBe(Producing);

  // The answer is lost with the line.
  server.delay = 1;
  // The answer takes 1, but the line is cut after 0.5: the request is out and its answer can't
  // arrive.
  view.onAutoPickUp();
  await run(0.5);
  server.cut();
  server.delay = 0;
  await run(1);
  tap("btnReconnect");
  await run(3);
  // After the reconnection the three sprites are there and the slot is empty.
  expect([sprites(), product()]).toEqual([3, null]);
  // A second harvest finds nothing: a tip says so and the count stays at 3.
  view.onAutoPickUp();
  await run(0.5);
  expect(textOf("BlackTips")).toContain("现在没有精灵可以捡");
  expect(view.infoNode.lbExp.text).toBe("3");
});
