/*
 * Checks the lists of what others did at the player's farm and of who came by, and that the three
 * list popups recover after a reconnect. Each test starts at the player's own farm, opens a popup
 * and feeds it a server answer with times counted back from the server's clock. The rows are then
 * read in order and, for the records, tapped.
 */
import { beforeAll, beforeEach, expect, test } from "vitest";
import { getServerUtcTime, openPopup } from "@/Logic/Utils/GameUtils";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { prepareClient, receive, unread } from "@/testing/client";
import { newFarmer } from "@/testing/farmer";
import { run, tap, textOf } from "@/testing/stage";
import { farmManager } from "../FarmManager";
import { FarmRecordItem } from "./FarmRecordItem";
import { FarmVisiterItem } from "./FarmVisiterItem";

const { PickUp, SpeedUp } = proto.FarmRecodInfo.RecodState;

let me = "";

beforeAll(prepareClient);
beforeEach(async () => {
  me = await newFarmer();
  farmManager.setFarmer(me);
  await openPopup("prefab/FarmViewNode");
});

test("records tell what was done, the latest first, and lead to who did it", async () => {
  const view = (await openPopup("prefab/FarmRecordViewNode"))!;
  const now = getServerUtcTime();
  // The older record comes first here, so the view has to turn the order round. The names hold
  // markup characters, which must come out just as they were typed.
  const records: Partial<proto.FarmRecodInfo>[] = [
    { state: PickUp, targetName: "<b>&lt;", pickUpAmount: 7, opTime: now - 90 },
    {
      state: SpeedUp,
      targetRoleID: "hong",
      targetName: "小红",
      targetAllianceName: "<u>星光",
      farmSlotID: 2,
      speedUpTime: 3600,
      opTime: now - 1,
    },
  ];
  const recordList = records.map((record) => new proto.FarmRecodInfo(record));
  receive(Ptl.FarmRecodListRsp, { recordList });
  await run(0.5);
  const cell = (i: number) => view.list.findCellOfIdx(i)!.node.get(FarmRecordItem)!;
  // The 3600 seconds of the flip read as 1小时, and the alliance stands in brackets only where the
  // record has one.
  expect([0, 1].map((i) => textOf(cell(i).lbtext.node))).toEqual([
    "小红【<u>星光】翻了您的2号位精灵蛋，减少孵化时间1小时",
    "<b>&lt;捡走了您7个精灵",
  ]);
  expect(cell(1).lbtime.text).toBe("1分30秒前");

  // This record has no targetRoleID, so the tap leads nowhere and the list stays open.
  tap(cell(1).lbtext.node);
  expect([farmManager.getCurFarmer(), view.isClosing]).toEqual([me, false]);
  // This one names hong: the tap sets both the shown farmer and the name, and closes the list.
  tap(cell(0).lbtext.node);
  await run(0.5);
  expect([farmManager.getCurFarmer(), farmManager.roleName, view.valid]).toEqual([
    "hong",
    "小红",
    false,
  ]);
});

test("visitors are listed with the latest first", async () => {
  const view = (await openPopup("prefab/FarmVisiterViewNode"))!;
  const now = getServerUtcTime();
  const visit = (roleName: string, opTime: number) =>
    new proto.FarmVisitRecordInfoData({
      baseInfo: new proto.FriendBaseInfo({ roleName, seasonScore: 900 }),
      opTime,
    });
  // Sent with the oldest first, so the expected order shows that the client sorts them.
  receive(Ptl.FarmVisitRecordRsp, { recordList: [visit("早", now - 90), visit("晚", now - 30)] });
  await run(0.5);
  const cell = (i: number) => view.list.findCellOfIdx(i)!.node.get(FarmVisiterItem)!;
  const told = [0, 1].map((i) => `${cell(i).face.player.lbl_name.text} ${cell(i).lbtime.text}`);
  expect(told).toEqual(["晚 30秒前", "早 1分30秒前"]);
});

test.each([
  ["prefab/FarmFriendViewNode", "FarmFriendListReq"],
  ["prefab/FarmRecordViewNode", "FarmRecodListReq"],
  ["prefab/FarmVisiterViewNode", "FarmVisitRecordReq"],
] as const)("%s asks again for the list that a lost line has swallowed", async (path, request) => {
  await openPopup(path);
  await run(0.5);
  // Requests that the opening itself sent are left out of the count, so the one found below must
  // come from the reconnect.
  const before = unread().length;
  Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_Reconnect);
  expect(unread().slice(before)).toContain(request);
});
