/*
 * Opens the ranking popup on a prepared client, feeds it answers as if from the server, and reads
 * the places and rows that it shows. Both limits of the boards are set to 4 once, so that a full
 * board takes just four entries. Before each test the scene is emptied and the connection renewed.
 * A test then logs in through open, hands over an answer with receive, and lets the stage run
 * before it looks.
 */
import { beforeAll, beforeEach, expect, test } from "vitest";
import { Role } from "@/Logic/Common/account/Role";
import type { InfiniteCell } from "@/Logic/InfiniteList/InfiniteCell";
import { openPopup } from "@/Logic/Utils/GameUtils";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { connect, prepareClient, receive, sent, unread } from "@/testing/client";
import { logIn } from "@/testing/player";
import { emptyScene, run, tap, textOf } from "@/testing/stage";
import { useRows } from "@/testing/tables";
import { RankingCooperationTemplate } from "./RankingCooperationTemplate";
import { RankingInfoOfPreSeason } from "./RankingInfoOfPreSeason";
import { RankingListAlliancePfb } from "./RankingListAlliancePfb";
import type { RankingListPopLayer } from "./RankingListPopLayer";
import { RankingOfPvp } from "./RankingOfPvp";
import { RankingPvpTemplate } from "./RankingPvpTemplate";

/** That a board lists. */
const MOST = 4;

beforeAll(async () => {
  await prepareClient();
  const settings = tab.Data.GetKeyValue_ConfigTable();
  // The other settings are copied along, since the row given here is the whole configuration.
  useRows({ ConfigTable: { ...settings, RankListMaxCount: MOST, RankListPVEMaxCount: MOST } });
});
beforeEach(() => {
  emptyScene();
  connect();
});

async function open(score = 0): Promise<RankingListPopLayer> {
  // The cups are part of the login, because the season's board compares the player's own score
  // with those listed.
  logIn({ rankData: { fightId: 2, score } });
  const popup = (await openPopup("prefab/RankingListPopLayer", { showAction: false }))!;
  popup.initData();
  await run();
  return popup;
}

/**
 * The id serves as the name too. A row made from the answer thus reads "player", and one that the
 * client has made itself reads 小明.
 */
const role = (roleUUID: string) => new proto.RankingBaseRoleData({ roleUUID, roleName: roleUUID });

/** `{ 小红: 50 }`: who has how many cups. */
const players = (scores: Readonly<Record<string, number>>) =>
  Object.entries(scores).map(
    ([id, seasonScore]) =>
      new proto.RankingOfRoleData({ roleData: role(id), seasonScore, timestamp: 7 }),
  );

/** The rows that a list shows, from the top. */
const rowsOf = <Cell extends InfiniteCell>(
  { node }: RankingListPopLayer,
  type: new () => Cell,
): Cell[] =>
  node
    .getAllBelow(type)
    .filter((cell) => cell.node.activeInTree && cell.dataIndex >= 0)
    .sort((a, b) => a.dataIndex - b.dataIndex);

const full = { a: 50, b: 40, c: 30, d: 20 };

// Cups by name, the player's own cups, the place expected in their own row, and the names from the
// top. With four listed, 21 cups push out d with 20, but 20 cups do not, and the 99 of the answer
// is shown.
test.each([
  ["is listed", { b: 40, player: 30, a: 50 }, 30, "3", "a b player"],
  ["is missing on a short board: the first among equals", { a: 50, b: 40 }, 40, "2", "a 小明 b"],
  ["has no cups yet", { a: 50 }, 0, "2", "a 小明"],
  ["belongs on a full board", full, 21, "4", "a b c 小明"],
  ["is no better than the last of a full board", full, 20, "99", "a b c d"],
])("the season's board places a player who %s", async (_, listed, score, place, names) => {
  const popup = await open(score);
  receive(Ptl.GetPvpRankingListRsp, { roleRankingData: players(listed), selfRankingLv: 99 });
  await run();
  const rows = rowsOf(popup, RankingOfPvp);
  expect(popup.node.getBelow(RankingPvpTemplate)?.own.place.lbl_place.text).toBe(place);
  expect(rows.map(({ player }) => player.lbl_name.text).join(" ")).toBe(names);
  // Last season's row comes first in the list, yet must not shift the places: the second player is
  // still 2.
  expect(rows[1]?.place.lbl_place.text).toBe("2");
});

test("last season's best stand above the board, as many as there were", async () => {
  const popup = await open();
  // Two of three possible: the third figure has to disappear. No players of this season are sent.
  receive(Ptl.GetPvpRankingListRsp, { preTop3RankingList: players({ a: 50, b: 40 }) });
  await run();
  expect(textOf(popup.node)).toContain("第2赛季");
  const best = popup.node.getBelow(RankingInfoOfPreSeason)!;
  expect(best.nodes.map(({ active }) => active)).toEqual([true, true, false]);
  tap(best.heads[1]!.node);
  await run(0.3);
  expect(sent(Ptl.PlayerInfoReq).roleId).toBe("b");
});

test("each board asks once, when it is first shown", async () => {
  const popup = await open();
  expect(popup.node_among.active).toBe(false);
  const [season, alliances, pairs] = popup.boardTabs.map(({ node }) => node);
  // The season's board has asked on opening. Of these five taps only the first on the alliances
  // and the one on the pairs may add a request; the returns may not.
  for (const next of [alliances!, season!, alliances!, pairs!, season!]) {
    tap(next);
    await run();
    expect(popup.peView.active).toBe(next === season);
  }
  expect(unread()).toEqual([
    "GetPvpRankingListReq",
    "GetAllianceRankingListReq",
    "GetCooperationRankingListReq",
  ]);
});

test("alliances with the same score share the better place", async () => {
  const popup = await open();
  tap(popup.boardTabs[1]!.node);
  await run();
  const alliance = (name: string, score: number, level: number) => {
    const rankData = new proto.RankData({ score });
    return new proto.RankingOfAllianceData({ name, score, level, numberOfMember: 3, rankData });
  };
  // Sent out of order on purpose. The two with 20 points both get place 1, and the one with 10
  // gets 3, not 2. 丙 has level 0 and is still given the member limit of the table's first level.
  receive(Ptl.GetAllianceRankingListRsp, {
    rankingList: [alliance("丙", 10, 0), alliance("甲", 20, 2), alliance("乙", 20, 1)],
  });
  await run();
  const shown = rowsOf(popup, RankingListAlliancePfb).map(({ place, lbl_name, lbl_members }) =>
    [place.lbl_place, lbl_name, lbl_members].map(({ text }) => text).join(" "),
  );
  const [first, second] = tab.Data.AllianceLevelTable.map(({ MemberCount }) => MemberCount);
  expect(shown).toEqual([`1 甲 3/${second}`, `1 乙 3/${first}`, `3 丙 3/${first}`]);
});

/** "a b": those who defended together. */
const pairs = (...names: string[]) =>
  names.map((pair, i) => {
    const [left, right] = pair
      .split(" ")
      .map((id) => new proto.CooperationRankingBaseData({ roleData: role(id) }));
    // Rounds fall from 50 by one for each pair, so the order in which they are written is the
    // order of the board.
    return new proto.CooperationBothRankingData({
      leftPlayerData: left,
      rightPlayerData: right,
      maxRoundCount: 50 - i,
    });
  });

// The pairs, the place that the server tells, and the place expected. The player is in the second
// and third pair of the first case, and the second counts. A told place of 0 means none: a short
// board then shows "--", and one with all four rows taken shows 5, the first place beyond it.
test.each([
  ["with two partners: the better place", pairs("a b", "c player", "player d"), 0, "2"],
  ["known to the server alone", pairs("a b"), 7, "7"],
  ["not on a short board", pairs("a b"), 0, "--"],
  ["not on a full board", pairs("a b", "c d", "e f", "g h"), 0, String(MOST + 1)],
])("the co-operation board places a player who is %s", async (_, rankingList, told, place) => {
  const popup = await open();
  tap(popup.boardTabs[2]!.node);
  await run();
  // Changed after login and before the answer, so the portrait checked below must come from the
  // deck as it is now.
  Role.Instance.getCurrentDeck()[0]!.skinId = 30001;
  receive(Ptl.GetCooperationRankingListRsp, { rankingList, selfRankLv: told });
  await run();
  const { own } = popup.node.getBelow(RankingCooperationTemplate)!;
  expect(own.place.lbl_place.text).toBe(place);
  // Without a result of their own, the deck that they would bring: five heroes, as they look, and
  // the lord.
  expect(own.player.cards.filter(({ node }) => node.active)).toHaveLength(6);
  expect(own.player.cards[0]!.spr_portrait.picture?.path).toBe("card/30001");
  expect(own.lbl_rounds.text).toBe("0");
});
