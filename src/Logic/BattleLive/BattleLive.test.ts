/*
 * Checks the list of fights to watch with answers made up by the tests: `receive` plays the
 * server, while `sent` and `unread` show what the client asked for. Each test begins with its own
 * connection, lobby and popup.
 */
import { beforeAll, beforeEach, expect, test } from "vitest";
import { FightMsgManager } from "@/Logic/Fight/FightMsgManager";
import { openPopup } from "@/Logic/Utils/GameUtils";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { connect, prepareClient, receive, sent, unread } from "@/testing/client";
import { fighter, opponent } from "@/testing/fight";
import { openLobby } from "@/testing/lobby";
import { run, textOf } from "@/testing/stage";
import type { BattleLive } from "./BattleLive";
import { BattleLiveCell } from "./BattleLiveCell";

const { PvP, PvE, MultiplePvp, RaidPveBoss } = proto.FightType;
const { Succeed, Noexist, Overman, HasInLiveRoom, Failed } = proto.Msg_JoinLiveRoomRsp.ErrorCode;
const { FigthLivePVERaidPveBoss } = proto.BattleLiveFightType;

let popup: BattleLive;

beforeAll(prepareClient);
beforeEach(async () => {
  connect();
  await openLobby();
  popup = (await openPopup("prefab/BattleLiveLayer"))!;
  await run(0.3);
});

/** Its number of watchers tells a room from the others. */
const room = (roomId: number, more: Partial<proto.LiveRoomInfo> = {}) =>
  new proto.LiveRoomInfo({
    roomId,
    numberOfWatch: roomId,
    fightType: PvP,
    players: [fighter(), opponent()],
    ...more,
  });

/**
 * Cells that are hidden or have no row of data are left out. Sorting by `dataIndex` gives the
 * order on the screen, whatever the order in the tree.
 */
const cells = () =>
  popup.node
    .getAllBelow(BattleLiveCell)
    .filter(({ node, dataIndex }) => node.activeInTree && dataIndex >= 0)
    .sort((a, b) => a.dataIndex - b.dataIndex);
/**
 * Since `room` sets the watchers to the room's id, these numbers are the ids of the rooms shown.
 */
const shown = () => cells().map(({ lbl_watchNumber }) => Number(lbl_watchNumber.text));

// The larger priority of a room's two players counts: 2 for room 5, 1 for room 4, 0 for the
// others. Room 5 leads although it is the oldest. Rooms 2 and 3 are equal in time as well, so the
// lower id goes first.
test("the ones worth watching come first, then the newest", () => {
  receive(Ptl.LiveRoomListRsp, {
    rooms: [
      room(3, { rolesPri: [0, 0], timestamp: 7 }),
      room(2, { rolesPri: [0, 0], timestamp: 7 }),
      room(4, { rolesPri: [1, 1], timestamp: 1 }),
      room(5, { rolesPri: [0, 2], timestamp: 0 }),
    ],
  });
  expect(shown().slice(0, 3)).toEqual([5, 4, 2]);
});

test("the button goes through the kinds of fights, and new lists keep to the kind", () => {
  // The first three stand in the order of the button's filters. `MultiplePvp` fits none of these,
  // so room 4 must be absent from all three lists.
  const kinds = [PvP, PvE, RaidPveBoss, MultiplePvp];
  const rooms = kinds.map((fightType, i) => room(i + 1, { fightType }));
  receive(Ptl.LiveRoomListRsp, { rooms });
  const seen = [];
  for (let i = 0; i < 3; i++) {
    popup.onClickSwitchType();
    // The same rooms arrive again after the press, which must not bring back the other kinds.
    receive(Ptl.LiveRoomListRsp, { rooms });
    seen.push(shown());
  }
  expect(seen).toEqual([[1], [2], [3]]);
  receive(Ptl.LiveRoomListRsp, { rooms: [] });
  expect(popup.nobattle.active).toBe(true);
  // The fourth press leads round to all fights, where room 4 shows at last and the text for an
  // empty list goes.
  popup.onClickSwitchType();
  receive(Ptl.LiveRoomListRsp, { rooms: rooms.slice(3) });
  expect([shown(), popup.nobattle.active]).toEqual([[4], false]);
});

test("a refusal is told, and the fight can be chosen again", async () => {
  receive(Ptl.LiveRoomListRsp, { rooms: [room(1)] });
  const [cell] = cells();
  for (const [result, tip] of [
    [Noexist, "战斗实例不存在"],
    [Overman, "观看人数超员"],
    [HasInLiveRoom, "已在直播间中"],
    [Failed, "加入失败"],
  ] as const) {
    // Works in every round only because the refusal before it has unlocked the cell.
    cell!.clickWatch();
    expect(sent(Ptl.JoinLiveRoomReq).roomId).toBe(1);
    cell!.clickWatch();
    // `sent` has already accounted for the first request, so one found here would come from the
    // second press.
    expect(unread()).not.toContain("JoinLiveRoomReq");
    receive(Ptl.JoinLiveRoomRsp, { roomId: 1, result });
    await run(0.1);
    expect(textOf("BlackTips")).toContain(tip);
  }
});

test("after two quick presses the scene is that of the fight which was joined", async () => {
  const rooms = [room(1, { fightType: RaidPveBoss }), room(2)];
  receive(Ptl.LiveRoomListRsp, { rooms });
  // Two requests are out, yet only the one for room 1 is answered. The scene must be that of its
  // raid and not of the duel pressed last.
  for (const cell of cells()) cell.clickWatch();
  receive(Ptl.JoinLiveRoomRsp, { roomId: 1, result: Succeed });
  const { battleLiveFightType, liveRoomId } = FightMsgManager.Instance;
  expect([battleLiveFightType, liveRoomId]).toEqual([FigthLivePVERaidPveBoss, 1]);
});
