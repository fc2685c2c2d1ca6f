/*
 * Checks the log popup against responses fed in by hand: how each kind of fight is worded, the
 * order of rows, reporting and copying a deck. Before each test the lobby and the log are opened
 * and the request for fights is looked up; show then delivers the fights and returns the cells
 * from top to bottom. In these fights the player has the id "player" and the opponent the id
 * "other".
 */
import { beforeAll, beforeEach, expect, test } from "vitest";
import { ReportConfirm } from "@/Logic/FightEnd/ReportConfirm";
import { GetPopLayer, getServerUtcTime, openPopup } from "@/Logic/Utils/GameUtils";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { connect, prepareClient, receive, sent } from "@/testing/client";
import { fighter, opponent } from "@/testing/fight";
import { openLobby } from "@/testing/lobby";
import { find, run, tap, textOf } from "@/testing/stage";
import { useRows } from "@/testing/tables";
import type { BattleLog } from "./BattleLog";
import { BattleLogCell } from "./BattleLogCell";

const { PvP, PvE, Challenge, SinglePve, RaidPveBoss, FriendPve, MultiplePvp } = proto.FightType;
const { Succeed, CountExceeded } = proto.Msg_ReportRsp.ErrorCode;

let log: BattleLog;

beforeAll(prepareClient);
beforeEach(async () => {
  connect();
  await openLobby({ items: [{ staticId: 20002 }] });
  log = (await openPopup("prefab/BattleLog"))!;
  sent(Ptl.FightLogReq);
  await run(0.3);
});

/**
 * Fields in the second argument win over the defaults, FightDatas included.
 */
const fight = (Type: proto.FightType, more: Partial<proto.FightLogData> = {}) =>
  new proto.FightLogData({ Type, FightDatas: [fighter(), opponent()], ...more });

/**
 * Cells are taken from the tree, so hidden ones and those without a row are left out, and the rest
 * are sorted by row because the tree's order need not be the order on screen.
 */
async function show(...fightLogs: proto.FightLogData[]): Promise<BattleLogCell[]> {
  receive(Ptl.FightLogRsp, { fightLogs });
  await run(0.1);
  return log.node
    .getAllBelow(BattleLogCell)
    .filter(({ node, dataIndex }) => node.activeInTree && dataIndex >= 0)
    .sort((a, b) => a.dataIndex - b.dataIndex);
}

// Covers the edges of the wording: a SinglePve fight counts as lost even with the player as
// winner, a missing WaveNum reads as 1, and raidStage 1 is told as a defeat in stage 2, while 3 is
// a victory.
test.each([
  { type: PvP, WinRoleId: "player", WaveNum: 7, ChangeScore: 12, texts: ["第7回合胜利", "+12"] },
  { type: PvP, WinRoleId: "other", WaveNum: 7, ChangeScore: -3, texts: ["第7回合失败", "-3"] },
  { type: MultiplePvp, WinRoleId: "player", WaveNum: 9, texts: ["第9回合胜利", "大逃杀"] },
  { type: SinglePve, WinRoleId: "player", texts: ["第1回合失败"] },
  { type: PvE, texts: ["第1波", "合作模式"], isPartner: true },
  { type: RaidPveBoss, raidStage: 1, texts: ["第2阶段失败"], isPartner: true },
  { type: RaidPveBoss, raidStage: 3, texts: ["第三阶段胜利"], isPartner: true },
  { type: Challenge, ChallengeId: 7, texts: ["只用蓝卡"] },
  { type: Challenge, ChallengeId: 8, texts: ["英雄挑战"] },
])("a fight is told as $texts", async ({ type, texts, isPartner = false, ...fields }) => {
  // Only challenge 7 is given a title, so 8 falls back to the description of its fight type.
  useRows({ ChallengeTable: [{ ID: 7, ChalTitle: "只用蓝卡" }] });
  const [cell] = await show(fight(type, fields));
  expect(textOf(cell!.node).split("\n")).toEqual(expect.arrayContaining(texts));
  // Fights with a partner show the won frame whatever the title says, such as the raid lost in
  // stage 2.
  const isWon = isPartner || texts[0]!.endsWith("胜利");
  const { winnode, losenode, reportnode, scorenode } = cell!;
  expect([winnode.active, losenode.active]).toEqual([isWon, !isWon]);
  expect([reportnode.node.active, scorenode.active]).toEqual([isPartner, type === PvP]);
});

test("the latest fight is on top; a partner is reported for one fight, and only once", async () => {
  const cells = await show(
    fight(PvE, { WaveNum: 1, UTC: getServerUtcTime() - 3 * 3600 }),
    fight(FriendPve, { WaveNum: 2, UTC: getServerUtcTime() - 60 }),
  );
  // The fights were passed oldest first, so the one of wave 2 comes out on top.
  expect(cells.map(({ title }) => title.text)).toEqual(["第2波", "第1波"]);
  expect(cells.map(({ timepassed }) => timepassed.text)).toEqual(["1分前", "3小时前"]);
  tap(cells[0]!.reportnode.node);
  await run(0.5);
  GetPopLayer("prefab/ReportConfirmTips")!.getBelow(ReportConfirm)!.onOK();
  // The index is the place in the server's order: the top row was sent second, hence 1.
  expect(sent(Ptl.ReportReq)).toMatchObject({ roleId: "other", FightLogIndex: 1 });
  receive(Ptl.ReportRsp, { result: CountExceeded, roleId: "other" });
  // A refused report leaves both buttons usable.
  expect(cells.map(({ reportnode }) => reportnode.interactable)).toEqual([true, true]);
  receive(Ptl.ReportRsp, { result: Succeed, roleId: "other" });
  // Both fights were with the same partner, so one accepted report disables both buttons.
  expect(cells.map(({ reportnode }) => reportnode.interactable)).toEqual([false, false]);
});

test("the other one's deck is copied by whoever has all of its cards", async () => {
  const strange = opponent();
  strange.deckData[0]!.staticId = 14010;
  const [lacking] = await show(fight(PvP, { FightDatas: [fighter(), strange] }));
  tap(lacking!.copyteamnode);
  await run(0.3);
  // The deck choice isn't there, as one card of this deck is not the player's.
  expect(() => find("bt_team03")).toThrow();

  // The fighters are swapped here: the deck to copy is found by role id, not by position.
  const [owned] = await show(fight(PvP, { FightDatas: [opponent(), fighter()] }));
  tap(owned!.copyteamnode);
  await run(0.3);
  tap("bt_team03");
  const { deckIndex, DeckData, lordData } = sent(Ptl.CopyDeckReq);
  // Deck indexes count from 0, so the third button sends 2. The lord is the item granted when the
  // lobby was opened.
  expect([deckIndex, DeckData.length, lordData?.staticId]).toEqual([2, 5, 20002]);
});
