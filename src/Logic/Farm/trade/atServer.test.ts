/*
 * Plays purchases through the real popups against a server that runs inside the test. It checks
 * that repeated presses buy a free good once, and that a bought skin is put on without further
 * action.
 */
import { beforeAll, expect, test } from "vitest";
import { Role } from "@/Logic/Common/account/Role";
import { openPopup } from "@/Logic/Utils/GameUtils";
import { proto } from "@/Protocol/client_protocol";
import { prepareClient } from "@/testing/client";
import { ServerInside } from "@/testing/ServerInside";
import { find, run } from "@/testing/stage";
import { farmManager } from "../FarmManager";
import { FarmBlackMarketItem } from "./FarmBlackMarketItem";

beforeAll(prepareClient);

const { CTI_Farm_JiaSu_10, CTI_Farm_Skin_2 } = proto.ConstItemID;

test("a free good comes once, however often it is pressed; a skin for money is worn at once", async () => {
  const server = new ServerInside();
  const player = await server.logIn("customer");
  // Set on the server's player and on the client's role alike, so that both sides see the same
  // score.
  player.role.rankData.historyMaxScore = 1000;
  Role.Instance.RoleData.rankData.historyMaxScore = 1000;
  farmManager.setFarmer(Role.Instance.ID);
  await openPopup("prefab/FarmViewNode");
  const market = await openPopup("prefab/FarmBlackMarketViewNode");
  await run(1);
  // Searches anew at each call, because a reload may show a good in another cell.
  const cellOf = (id: number) =>
    market!.node
      .getAllBelow(FarmBlackMarketItem)
      .find(({ item, node }) => node.activeInTree && item.getItemId() === id)!;
  const free = cellOf(CTI_Farm_JiaSu_10);
  // With this delay the second press, 0.3 seconds after the first, falls before the answer, and
  // the third falls after it.
  server.delay = 0.5;
  free.onClickBuy();
  await run(0.3);
  free.onClickBuy();
  await run(1);
  free.onClickBuy();
  await run(1);
  // The count comes from the server's player and the mark from the client's cell, so both sides
  // have to agree.
  expect([player.item(CTI_Farm_JiaSu_10)?.count, free.cj_yiyongyou.active]).toEqual([3, true]);
  // Nor did a press read as a failure.
  expect(() => find("BlackTips")).toThrow("no");

  server.delay = 0;
  cellOf(CTI_Farm_Skin_2).onClickBuy();
  await run(1);
  expect([farmManager.getFarmSkinID(), cellOf(CTI_Farm_Skin_2).cj_yiyongyou.active]).toEqual([
    CTI_Farm_Skin_2,
    true,
  ]);
});
