/*
 * Follows both ways out of the pick-up popup in a real lobby, to the alliance's players and to the
 * rankings. It checks that the popup closes when it leads somewhere and stays when it can't.
 */
import { beforeAll, expect, test } from "vitest";
import { NewAllianceTog } from "@/Logic/Alliance/AllianceDataCacheManager";
import { AllianceLayer } from "@/Logic/Alliance/AllianceLayer";
import { Role } from "@/Logic/Common/account/Role";
import { GetPopLayer, openedPopup, openPopup } from "@/Logic/Utils/GameUtils";
import { proto } from "@/Protocol/client_protocol";
import { prepareClient } from "@/testing/client";
import { closePopups, openLobby } from "@/testing/lobby";
import { run, textOf } from "@/testing/stage";
import { farmManager } from "../FarmManager";

beforeAll(prepareClient);

test("the day's pick-ups lead to other players", async () => {
  const lobby = await openLobby();
  await run(2);
  // Clears away what the lobby may have opened by itself.
  closePopups();
  await run(0.5);
  // Set before the popup opens, as the count is read just once at its start.
  farmManager.selfFarmInfo = new proto.Msg_GetFarmInfoRsp({ stealCurTimes: 3, stealMaxTimes: 10 });
  const open = async () => {
    const popup = (await openPopup("prefab/FarmPickUpPopNode"))!;
    await run(0.5);
    return popup;
  };
  const popup = await open();
  expect(textOf(popup.lbCount.node)).toBe("3/10");
  popup.onAlliance();
  await run(0.1);
  // Without an alliance there is a tip, and the popup isn't even about to close.
  expect([textOf("BlackTips"), popup.isClosing]).toEqual([expect.stringContaining("公会"), false]);

  Role.Instance.RoleData.allianceData.allianceID = "a1";
  popup.onAlliance();
  await run(1);
  const { node_alliance_layer } = lobby.node.getBelow(AllianceLayer)!;
  expect(node_alliance_layer.node.activeInTree).toBe(true);
  // The page opens at the tab that onAlliance chose beforehand.
  expect(node_alliance_layer.current?.type).toBe(NewAllianceTog.players);
  expect(popup.valid).toBe(false);

  // Needs a new popup, since the way to the alliance closed the first.
  (await open()).onRanking();
  await run(0.5);
  expect(GetPopLayer("prefab/FarmPickUpPopNode")).toBeNull();
  // The closing message took the pick-up popup but not the ranking that opened after it.
  expect(openedPopup("prefab/RankingListPopLayer")?.boards[0]?.active).toBe(true);
});
