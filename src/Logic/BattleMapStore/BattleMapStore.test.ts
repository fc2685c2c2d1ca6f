/*
 * Tests the map page inside the deck popup, first with small tables and hand-fed responses, at the
 * end against a real server in the same process. The helpers open the page, split its tiles into
 * owned and missing by container, and reduce them to texts. The cases cover order, gains while
 * tiles are still being made, refused changes, the mark for new maps and a whole purchase.
 */
import { beforeAll, beforeEach, expect, test, vi } from "vitest";
import { Role } from "@/Logic/Common/account/Role";
import { RedDotType, ReddotManager } from "@/Logic/Common/redDots/ReddotManager";
import { ToggleType } from "@/Logic/DeckLayer/DeckTabs";
import { GuideStep } from "@/Logic/Guide/GuideConfig.rules";
import { openedPopup, openPopup } from "@/Logic/Utils/GameUtils";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { connect, prepareClient, receive } from "@/testing/client";
import { logIn } from "@/testing/player";
import { ServerInside } from "@/testing/ServerInside";
import { clock, emptyScene, run, tap, textOf } from "@/testing/stage";
import { useRows } from "@/testing/tables";
import { fighterOf } from "../../../server/matches/fighters";
import { BattleMapSmallNode } from "./BattleMapSmallNode";
import { ManagerNewBattleMap } from "./ManagerNewBattleMap";

const Change = proto.Msg_ReplaceBattleMapRsp.ErrorCode;

beforeAll(prepareClient);

/** The deck page with the tab of the maps. */
async function openPage() {
  const deck = (await openPopup("prefab/DeckLayer", { showAction: false }))!;
  deck.tabs.choose(ToggleType.ToggleType_FightSkin);
  await run(0.5);
  return deck.battleMaps;
}

type Page = Awaited<ReturnType<typeof openPage>>;

/**
 * Ownership is judged by the container a tile lies in, not by the tile's state.
 */
const tilesOf = (page: Page) => {
  const below = (container: Page["node"]) => container.getAllBelow(BattleMapSmallNode);
  return {
    owned: below(page.node_have_map_container),
    missing: below(page.node_not_have_map_container),
  };
};

const textsOf = (page: Page) => {
  const { owned, missing } = tilesOf(page);
  const text = ({ node }: BattleMapSmallNode) => textOf(node).split("\n").join(" ");
  return { owned: owned.map(text), missing: missing.map(text) };
};

/**
 * The bonus equals the id unless overridden, so a sum shows which maps were counted.
 */
const row = (ID: number, more = {}) => ({
  ID,
  Name: `map${ID}`,
  AttrDescrip: "life",
  OtherEnemyHpUpPercent: ID,
  ...more,
});

beforeEach(() => {
  emptyScene();
});

/**
 * Map 2 is worn. Map 5, whose SeasonID 3 equals the player's fightId, turns up in neither of the
 * expected lists, while map 3 of season 2 does.
 */
async function openWithRows(owned = [1, 2]) {
  logIn({ usedBattleMapID: 2, rankData: { fightId: 3 } });
  connect();
  useRows({
    BattleMapTable: [
      row(1, { OtherEnemyHpUpPercent: 0 }),
      row(2, { FromWhere: "road" }),
      row(3, { FromWhere: "road", SeasonID: 2 }),
      row(4, { ForeverRechargeID: 1001 }),
      row(5, { SeasonID: 3 }),
    ],
    RechargeTable: [{ ID: 1001, Price: 6 }],
  });
  const page = await openPage();
  receive(Ptl.GetBattleMapRsp, { alreadyHoldMaps: owned });
  await run(0.1);
  return page;
}

test("the worn map comes first, then the others, then what can still be had", async () => {
  const page = await openWithRows();
  // Map 1 has a bonus of 0, so its effect isn't shown. Map 2 has an origin in the table, but being
  // owned it reads as permanent instead.
  expect(textsOf(page)).toEqual({
    owned: ["life +2% 永久 map2 使用中", "永久 map1 已拥有"],
    missing: ["life +3% road map3", "life +4% 永久 map4 6元"],
  });
  expect(page.node_map_attr_total.text).toBe("+2%");
});

test("a map gained while the tiles are still being made stays the player's", async () => {
  // The real method is kept and still called; the mock only makes each tile cost time, so that the
  // page can't finish them all at once.
  const draw = BattleMapSmallNode.prototype.initData;
  vi.spyOn(BattleMapSmallNode.prototype, "initData").mockImplementation(function (
    this: BattleMapSmallNode,
    ...state
  ) {
    // Time has to move inside the drawing itself, where the page would notice that it has taken
    // too long.
    clock.moveTo(clock.now() + 0.0011);
    draw.apply(this, state);
  });
  const page = await openWithRows([1]);
  receive(Ptl.GetBattleMapRsp, { alreadyHoldMaps: [1] });
  // Makes sure that tiles of missing maps already exist when map 4 is gained; otherwise the case
  // would not be tested.
  expect(tilesOf(page).missing).not.toHaveLength(0);
  receive(Ptl.GetBattleMapRsp, { alreadyHoldMaps: [1, 4] });
  await run(0.5);
  const { owned, missing } = textsOf(page);
  expect([owned.at(-1), missing]).toEqual(["life +4% 永久 map4 已拥有", ["life +3% road map3"]]);
  // Worn map 2 counts although the response doesn't list it: 0 + 2 + 4 gives 6.
  expect(page.node_map_attr_total.text).toBe("+6%");
});

test("a refused change leaves the map on, and says why", async () => {
  const page = await openWithRows();
  const before = textsOf(page);
  // The refusal names map 1 as worn, yet neither the page nor the role may take it over from a
  // failed change.
  receive(Ptl.ReplaceBattleMapRsp, { result: Change.NonBattleMapID, curUsedMapID: 1 });
  await run();
  expect(textOf("BlackTips")).toContain("还没有拥有");
  expect([textsOf(page), Role.Instance.RoleData.usedBattleMapID]).toEqual([before, 2]);
});

test("the map that a newcomer has worn all along is no news once another one is on", () => {
  connect();
  logIn({ guideTrunk: GuideStep.Fight_3, usedBattleMapID: 7 });
  // The manager is fetched while the guide is still running and map 7 is on; only afterwards is
  // the guide marked as done.
  const maps = ManagerNewBattleMap.getInstance();
  Role.Instance.RoleData.guideTrunk = GuideStep.GuideTrunkDone;
  receive(Ptl.ReplaceBattleMapRsp, { result: Change.Succeed, curUsedMapID: 8 });
  // 7 was worn from the beginning and is not new after the change to 8, while 9 shows that other
  // maps still count as new.
  expect([7, 9].map((id) => maps.checkIsNewMap(id))).toEqual([false, true]);
});

test("a map is bought, looked at, put on and fought on, at the real server", async () => {
  useRows();
  const player = await new ServerInside().logIn("traveller");
  const page = await openPage();
  const { length } = tilesOf(page).missing;
  // Both taps land before time runs on, so the second comes while the popup of the first is still
  // opening. The pause that follows lets it finish.
  const press = async (tile: BattleMapSmallNode, button: "buyNode" | "okNode") => {
    tap(tile.node);
    tap(tile.node);
    await run(0.5);
    tap(openedPopup("prefab/BattleMapUseOrBuyLayer")![button]);
    await run(1);
  };
  // A visible price means that the map is missing and for sale.
  const offered = tilesOf(page).missing.find(({ lbl_price }) => lbl_price.node.active)!;
  await press(offered, "buyNode");
  openedPopup("prefab/PullCardResult")!.hide();
  await run(1);
  const { owned, missing } = tilesOf(page);
  // The bought tile moves to the end of the owned ones, and exactly one fewer is missing.
  expect([owned.at(-1), missing.length]).toEqual([offered, length - 1]);
  const isNew = () => ReddotManager.getInstance().GetRedDotVisible(RedDotType.HasNewMap);
  expect(isNew()).toBe(true);

  // Clicking the tile on the way to putting the map on also clears its mark, so no new map is left
  // to announce.
  await press(offered, "okNode");
  expect([isNew(), offered.node_using.active]).toEqual([false, true]);
  // The tile that came first was the worn one; it must fall back to merely owned.
  expect(owned[0]!.node_aleady_had.active).toBe(true);
  const { usedBattleMapID } = Role.Instance.RoleData;
  expect(usedBattleMapID).not.toBe(1);
  // Client and server have to agree: the next fight takes the map from the server's player.
  expect(fighterOf(player).usedBattleMapID).toBe(usedBattleMapID);
});
