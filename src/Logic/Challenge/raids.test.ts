import { beforeAll, beforeEach, expect, test } from "vitest";
import { Role } from "@/Logic/Common/account/Role";
import { GetPopLayer, openPopup } from "@/Logic/Utils/GameUtils";
import { getServerUtcTime } from "@/Logic/Utils/GameUtils/time";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { connect, prepareClient, sent, unread } from "@/testing/client";
import { openLobby } from "@/testing/lobby";
import { run, tap, textOf } from "@/testing/stage";
import { useRows } from "@/testing/tables";
import { pveBossSelectCell } from "./pveBossSelectCell";

const { FriendRaidPveBoss, WorldChannelRaidPveBoss, AllianceChannelRaidPveBoss } = proto.FightType;
const { WorldChannel, AllianceChannel } = proto.ChatChannelType;

const raid = (ID: number, Title: string, RoleLevel: number, CostPower: number) => ({
  ID,
  Title,
  RoleLevel,
  CostPower,
  BossLevel: ID,
  BossLevelDesc: `难度${ID}`,
});

beforeAll(prepareClient);
beforeEach(async () => {
  useRows({
    RaidPveTable: [
      raid(1, "A", 5, 10),
      raid(2, "B", 1, 1),
      raid(3, "A", 6, 10),
      raid(4, "A", 1, 11),
    ],
    RaidRewardFactorTable: [{ ID: 1, BossLevel: 3, StoneFactor: 250 }],
  });
  connect();
  await openLobby({ level: 5 });
  Role.Instance.RaidPveBossInfo = new proto.Msg_GetRaidPveBossInfoRsp({ ownPower: 10 });
});

/** The difficulties, for an invitation or for a room. */
async function open(invitation?: proto.FightType, friend?: string): Promise<pveBossSelectCell[]> {
  const picker = await openPopup("prefab/pveBossSelectPanelLayer");
  if (invitation !== undefined) picker!.setFromInvite(invitation, friend);
  await run(0.3);
  return picker!.node.getAllBelow(pveBossSelectCell);
}

async function choose(cell: pveBossSelectCell | undefined): Promise<string> {
  tap(cell!.node);
  await run(0.3);
  return textOf("BlackTips").split("\n").at(-1) ?? "";
}

test("only what the player can pay and has reached leads to the rooms", async () => {
  const cells = await open();
  expect(cells.map(({ nanDu }) => nanDu.text)).toEqual(["难度1 ", "难度3 ", "难度4 "]);
  expect(cells.map(({ lockNode }) => lockNode.active)).toEqual([false, true, false]);
  expect(textOf(cells[1]!.node)).toContain("250%");
  expect(await choose(cells[1])).toBe("你未解锁该难度，无法加入");
  expect(await choose(cells[2])).toBe("能量不足");
  const config = tab.Data.GetKeyValue_ConfigTable();
  const rows = { ConfigTable: { ...config, RaidPveBossOpenTime: [4, 5] } };
  useRows(rows);
  expect(await choose(cells[0])).toBe("每周四到周五开启");
  useRows();
  expect(GetPopLayer("prefab/PveLauncherWithFriend")).toBeNull();
  tap(cells[0]!.node);
  await run(0.3);
  tap("btnCreate");
  expect(sent(Ptl.CreatePveRoomReq)).toMatchObject({ type: WorldChannelRaidPveBoss, raidID: 1 });
});

test.each([
  [WorldChannelRaidPveBoss, WorldChannel],
  [AllianceChannelRaidPveBoss, AllianceChannel],
])("an invitation of kind %i goes to its own channel", async (type, channel) => {
  const [first] = await open(type);
  tap(first!.node);
  expect(sent(Ptl.AllianceFightInvitationReq)).toMatchObject({ type, channel, raidID: 1 });
  await run(1);
});

test("nobody is invited to what is locked, nor by a deck with a banned card", async () => {
  const [first, locked] = await open(WorldChannelRaidPveBoss);
  expect(await choose(locked)).toBe("你未解锁该难度，无法加入");
  const [card] = Role.Instance.getCurrentDeck();
  useRows({ PveBannedCardTable: [{ CardID: card!.staticId }] });
  expect(await choose(first)).toBe("当前卡组含有合作模式禁用的卡牌");
  expect(unread()).not.toContain("AllianceFightInvitationReq");
});

test("a friend is invited, but not by whoever is kept out", async () => {
  const [first] = await open(FriendRaidPveBoss, "hong");
  Role.Instance.beReportedEndUTC = getServerUtcTime() + 60;
  tap(first!.node);
  await run(0.3);
  expect(GetPopLayer("prefab/ReportTips")).not.toBeNull();
  expect(unread()).not.toContain("InvitationFriendFightReq");
  Role.Instance.beReportedEndUTC = 0;
  first!.onClickBtn();
  const invitation = { type: FriendRaidPveBoss, roleID: "hong", raidID: 1 };
  expect(sent(Ptl.InvitationFriendFightReq)).toMatchObject(invitation);
  await run(1);
});
