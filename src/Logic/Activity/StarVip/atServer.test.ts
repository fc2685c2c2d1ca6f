/*
 * Plays the whole way to a sixth deck against a server that runs inside the test: the prompt for
 * the locked deck, the activity page, the payment, a claimed reward and at last the choice of the
 * new deck. Each step builds on the state that the one before it left, so their order is fixed.
 */
import { expect, test } from "vitest";
import { Role } from "@/Logic/Common/account/Role";
import { lobby } from "@/Logic/Main/lobby";
import { NodeLayerName } from "@/Logic/Main/NodeLayerName";
import { summonCardManager } from "@/Logic/SummonCard/SummonCardManager";
import { openedPopup } from "@/Logic/Utils/GameUtils";
import { prepareClient } from "@/start";
import { enterLobby } from "@/testing/enterLobby";
import { closePopups } from "@/testing/lobby";
import { ServerInside } from "@/testing/ServerInside";
import { run, tap, textOf } from "@/testing/stage";
import { ActStarVipItemCell } from "./ActStarVipItemCell";
import { ActStarVipNode } from "./ActStarVipNode";

test("the locked deck leads to the membership, which brings it and the levels' rewards", async () => {
  const server = new ServerInside();
  await prepareClient();
  const player = await enterLobby(server, "star", 600);
  summonCardManager.onReleaseSixCardGroup();
  await run(1);
  tap("btnOk");
  await run(1);
  // Looked up anew at each use, so that no step holds on to an old page or row.
  const page = () => openedPopup("prefab/ActivityLayer")!.node.getBelow(ActStarVipNode)!;
  const rows = () => page().node.getAllBelow(ActStarVipItemCell);
  expect([page().lbProgress.text, rows()[0]!.btnGo.active]).toEqual(["0/6", true]);

  tap(page().btnCharge);
  await run(2);
  expect([Role.Instance.isReleaseSix(), page().release_lock.active]).toEqual([true, true]);
  // The payment went 30 beyond what level 3 asks for, and level 4 lies 60 above level 3.
  expect([page().lbNextLevel.text, page().lbProgress.text]).toEqual(["4", "30/60"]);

  const { diamond } = player.role;
  tap(rows()[0]!.btnClaim);
  await run(1);
  expect(player.role.diamond - diamond).toBe(30);
  // With the first level's reward taken, the first row is that of level 2.
  expect(textOf(rows()[0]!.lbTitle.node)).toContain("星级2");

  closePopups();
  lobby()!.showNodeLayer(NodeLayerName.DeckLayer);
  await run(1);
  tap("toggle_team_6");
  await run(1);
  // Decks count from zero, so the sixth has index 5.
  expect(player.role.deckIndex).toBe(5);
});
