/*
 * Plays a friend's invitation to a fight against the client alone: the tests push server messages
 * in with `receive` and look at what the client sends back through `sent` and `unread`. Before
 * each test a new account logs in, connects and opens the alliance layer on its friend page, which
 * is where invitations are answered. The cases cover an expired invitation, a player with no
 * fights left and a player under a ban.
 */
import { beforeAll, beforeEach, expect, test } from "vitest";
import { AllianceType } from "@/Logic/Alliance/AllianceDataCacheManager";
import type { AllianceLayer } from "@/Logic/Alliance/AllianceLayer";
import allianceLayer from "@/Logic/Alliance/AllianceLayer.layout";
import { Role } from "@/Logic/Common/account/Role";
import { getPveMaxCount, getServerUtcTime, openedPopup } from "@/Logic/Utils/GameUtils";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { OpenFunctionName, OpenFunctionType } from "@/Table/enums";
import { tab } from "@/Table/table_gen";
import { connect, prepareClient, receive, sent, unread } from "@/testing/client";
import { logIn } from "@/testing/player";
import { emptyScene, run, tap } from "@/testing/stage";
import { useRows } from "@/testing/tables";

const { FriendPvp, FriendPve } = proto.FightType;
const { OpenFunctionName_CooperationModel: FunctionName } = OpenFunctionName;
const { OpenFunctionType_SeasonLevel: LimitType } = OpenFunctionType;

let layer: AllianceLayer;
let accounts = 0;

beforeAll(prepareClient);
beforeEach(async () => {
  // Counts up, so that each test plays with an id of its own: invited1, invited2 and so on.
  logIn({ id: `invited${++accounts}` });
  const scene = emptyScene();
  connect();
  layer = allianceLayer.instantiate();
  scene.addChild(layer.node);
  layer.selectItem(AllianceType.friend);
  await run(0.2);
});

/**
 * `ago` sets the invitation back from the server's present time; with 0 it is brand-new.
 */
const invite = (roomID: number, type: proto.FightType, ago = 0) =>
  receive(Ptl.PushInvitationFriendFight, {
    fightInvitation: new proto.FriendFightInvitationData({
      roomID,
      type,
      roleID: "9",
      headID: 11010,
      invitationTime: getServerUtcTime() - ago,
    }),
  });

const answers = () => unread().filter((name) => name === "OperatorFriendFightInvitationReq").length;

test("one that comes too late is refused at once, and once", async () => {
  // Exactly as old as the limit allows, so it has run out by the time it arrives.
  invite(5, FriendPvp, tab.Data.GetKeyValue_ConfigTable().AllianceInvitationTimeLimit);
  await run(3);
  expect(sent(Ptl.OperatorFriendFightInvitationReq)).toMatchObject({
    bAgree: false,
    roomID: 5,
    type: FriendPvp,
    createRoleID: "9",
  });
  // The refusal was taken by `sent` above; a second one would be counted here.
  expect(answers()).toBe(0);
});

test("whoever has no fights in company left still helps, if they say so twice", async () => {
  useRows({ OpenFunctionLimitTable: [{ FunctionName, LimitType, OpenCondition: 0 }] });
  invite(6, FriendPve);
  await run(0.2);
  tap("btn_receive");
  sent(Ptl.GetPveStatusReq);
  // The count is at its maximum, so the first tap may only bring up the question. Nothing is
  // answered until `btnOk` is tapped.
  receive(Ptl.GetPveStatusRsp, { pveCount: getPveMaxCount() });
  await run(0.5);
  expect(answers()).toBe(0);
  expect(openedPopup("prefab/ConfirmTips")).not.toBeNull();
  tap("btnOk");
  expect(sent(Ptl.OperatorFriendFightInvitationReq)).toMatchObject({ bAgree: true, roomID: 6 });
});

test("whoever is kept out of fights in company leaves nobody waiting in a duel", async () => {
  Role.Instance.beReportedEndUTC = getServerUtcTime() + 600;
  invite(7, FriendPvp);
  await run(0.2);
  tap("btn_receive");
  // An agreement gets its reply from the server, so that the client can go on; without one there
  // is nothing to reply to. The pair refused below is an agreement followed by the ban's pop-up,
  // since the friend would then wait for a fight that never starts.
  const hasAgreed = answers() > 0;
  if (hasAgreed) receive(Ptl.OperatorFriendFightInvitationRsp, { bAgree: true, type: FriendPvp });
  await run(0.5);
  // Either is fine: no agreement, or the way into the fight.
  expect([hasAgreed, openedPopup("prefab/ReportTips") !== null]).not.toEqual([true, true]);
});
