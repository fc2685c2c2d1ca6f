/*
 * Puts two members of a fresh alliance into the hot spring and checks what each gets and sees.
 * Helpers send one request and return its answer, while the clock is moved by hand to let bathing
 * time pass. Besides the plain bath, the tests cover the paid ticket with its box and the mails
 * that replace rewards which can't be had in the water. Each test starts on a new day, so that
 * limits by day don't carry over.
 */
import { beforeEach, expect, test } from "vitest";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { pass } from "@/testing/clock";
import { BLOSSOM_BOX } from "../alliances/hotspring";
import { timesDone } from "../players/deeds";
import { mailsOf } from "../players/mails";
import { testWorld } from "../TestClient";
import { TestPlayer } from "../TestPlayer";
import { now, startOf, today } from "../time";

const Entered = proto.Msg_AllianceHotspringEnterRsp.ErrorCode;
const Left = proto.Msg_AllianceHotspringLeaveRsp.ErrorCode;
const Opened = proto.Msg_AllianceHotspringBoxRsp.ErrorCode;
const MINUTE = 60;
const TICKET = 5003;

let member: TestPlayer;
let other: TestPlayer;
/**
 * Gives each test's alliance a name of its own, as the world is shared between the tests.
 */
let count = 0;

beforeEach(() => {
  // Moves on to one hour after the next midnight, which leaves the short baths below well within
  // one day.
  pass(startOf(today() + 1) + 3600 - now());
  testWorld.tick();
  [member, other] = [new TestPlayer(), new TestPlayer()];
  const given = { name: `泡汤${++count}`, icon: 1, instruction: "", joinType: 0, joinMinScore: 0 };
  const alliance = testWorld.alliances.found(member.player, given);
  testWorld.alliances.takeIn(alliance, other.player.role.id);
  // Founding and joining may leave messages behind; the tests should meet only those they cause.
  for (const client of [member, other]) client.inbox.clear();
});

function enter(client: TestPlayer) {
  client.send(Ptl.AllianceHotspringEnterReq);
  return client.received(Ptl.AllianceHotspringEnterRsp).result;
}

function leave(client: TestPlayer) {
  client.send(Ptl.AllianceHotspringLeaveReq);
  return client.received(Ptl.AllianceHotspringLeaveRsp);
}

function look(client: TestPlayer) {
  client.send(Ptl.AllianceHotspringHomeReq, { WantHotspringInfo: true });
  return client.received(Ptl.AllianceHotspringHomeRsp);
}

/**
 * Opens the order at once but leaves the payment to the caller, so that something can happen
 * between the two.
 */
function buyTicket(client: TestPlayer) {
  client.send(Ptl.PayStartReq, { rechargeID: TICKET });
  const { orderID } = client.received(Ptl.PayStartRsp);
  return { pay: () => client.send(Ptl.PayEndReq, { orderID }), orderID };
}

test("a bath brings experience for its whole intervals, twice a day, and others see it", () => {
  expect([enter(member), enter(member)]).toEqual([Entered.Succeed, Entered.Failed]);
  const { TaskFinishType_AllianceHotspringAction } = tab.TaskFinishType;
  // The refused second try isn't counted as a bath.
  expect(timesDone(member.player, TaskFinishType_AllianceHotspringAction)).toBe(1);
  expect(other.received(Ptl.PushAllianceStatus).MemberInfo?.info.roleid).toBe(
    member.player.role.id,
  );
  pass(25 * MINUTE);
  const { exp } = member.player.role;
  // The 25 minutes bring 100, and the 10 minutes of the last test bring 50: two whole intervals of
  // ten minutes, with the other five unpaid.
  expect(leave(member).reward).toMatchObject([{ rewardCount: 100 }]);
  expect(member.player.role.exp).toBe(exp + 100);
  expect(leave(member).result).toBe(Left.Failed);
  enter(member);
  // Leaving at once brings nothing, but the bath is used up: the third entry is refused, and
  // nobody is in the water.
  expect(leave(member).reward).toEqual([]);
  expect([enter(member), look(member).normalCount]).toEqual([Entered.Failed, 0]);
});

test("nobody leaves the water by moving", () => {
  enter(member);
  member.send(Ptl.UpdateAllianceHotspringUserPosReq, { posX: 9999, posY: 9999 });
  const [own] = look(member).normal;
  // The position asked for is far outside; the server puts the bather at the limits, 210 and -120,
  // instead.
  expect(own).toMatchObject({ posX: 210, posY: -120 });
});

test("a ticket leads among the blossoms, and leaves a box that each may open once", () => {
  buyTicket(member).pay();
  expect(member.received(Ptl.AllianceHotspringEnterRsp)).toMatchObject({
    hotspringType: proto.AllianceHotspringType.SpeicalAllianceHotspring,
    count: 0,
  });
  expect(buyTicket(member).orderID).toBe("");
  // The other member looks, so the box and the bather are seen across the alliance and not just by
  // the buyer.
  const { boxList, speical } = look(other);
  expect([boxList.length, speical.length]).toEqual([1, 1]);
  const open = () => {
    other.send(Ptl.AllianceHotspringBoxReq, { uuid: boxList[0]!.uuid });
    return other.received(Ptl.AllianceHotspringBoxRsp);
  };
  expect(open()).toMatchObject({ result: Opened.Succeed, availCount: 2 });
  // The same box again: it is still known to the client, but this member has had a share.
  expect(open().result).toBe(Opened.Fail);
  pass(24 * 3600);
  // A day later the ticket's box is gone. Boxes with the id BLOSSOM_BOX are left out of the check,
  // as they may be there regardless.
  expect(look(other).boxList.filter(({ boxId }) => boxId !== BLOSSOM_BOX)).toEqual([]);
});

test("who can't have the bath any more, or leaves the alliance in it, gets its worth by mail", () => {
  // The order of steps matters: the ticket is ordered first, then a plain bath begins, and the
  // payment arrives when the ticket can't be used any more.
  const { pay } = buyTicket(other);
  enter(other);
  pay();
  pass(10 * MINUTE);
  // Leaves the alliance without leaving the water, so no answer could bring the reward for these
  // ten minutes.
  testWorld.alliances.leave(other.player);
  // The mails are looked at only after the payouts have had their turn.
  testWorld.payouts.tick();
  const worth = mailsOf(other.player).flatMap(({ letter }) =>
    letter.title === "温泉奖励" ? letter.rewards![0]!.rewardCount : [],
  );
  // First the worth of the unused ticket, 1500, then 50 for the ten minutes in the water.
  expect(worth).toEqual([1500, 50]);
});
