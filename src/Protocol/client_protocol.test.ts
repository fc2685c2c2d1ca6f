import { expect, test } from "vitest";
import shared, {
  classOf,
  FightPtl,
  Message,
  type MessageId,
  type MessageOf,
  Ptl,
  proto,
} from "./client_protocol";
import { LOCAL_MESSAGE } from "./LocalMessage";

/**
 * A numeric enum also maps its numbers back to names, so those names have to be dropped from its
 * values.
 */
const valuesOf = (ids: object) => Object.values(ids).filter((id) => typeof id === "number");

test("every id fits its two bytes and all but five have a class of their own", () => {
  const ids = [...valuesOf(Ptl), ...valuesOf(FightPtl)].filter((id) => id !== 0);
  expect(new Set(ids).size).toBe(ids.length);
  expect(Math.max(...ids)).toBeLessThan(2 ** 16);
  // An id without a class adds nothing to the list, and two ids sharing a class would shrink the
  // set below the expected size.
  expect(new Set(ids.flatMap((id) => classOf(id) ?? [])).size).toBe(ids.length - 5);
});

test("some messages travel under the id of another name", () => {
  expect(classOf(Ptl.LoginRsp)).toBe(proto.Msg_LoginRsp);
  expect(classOf(Ptl.GetSummonGiftInfoReq)).toBe(proto.Msg_SummonGiftInfoReq);
  expect(classOf(Ptl.GetDoQQDailyShareRsp)).toBe(proto.Msg_GetQQDailyShareHomeRsp);
  expect(classOf(FightPtl.PushMultiplePlayerInfo)).toBe(proto.Msg_PushMultiPvpPlayerInfo);
});

test("the namespace holds all records and enums, too", () => {
  const members = Object.entries(proto).filter(([name]) => !name.startsWith("Msg_"));
  // The prototype of a class is the class it extends, so this picks the direct children of
  // `Message`; enums are plain objects and fall to the rest.
  const records = members.filter(([, member]) => Object.getPrototypeOf(member) === Message);
  expect(records.length).toBeGreaterThanOrEqual(282);
  expect(members.length - records.length).toBeGreaterThanOrEqual(46);
  expect(shared.proto).toBe(proto);
});

test("enums give values for names and names for values, also those of a class", () => {
  expect(proto.ConstItemID.CTI_PeakMatchCoin).toBe(102);
  expect(proto.ConstItemID[102]).toBe("CTI_PeakMatchCoin");
  expect(proto.FightEvtNum.KillAll).toBe(51);
  expect(proto.CoopFundCell.RewardStatus.NotGetPay).toBe(2);
  expect(LOCAL_MESSAGE.Activity_ChangeActivityData).toBe(509);
});

test("an id takes only its own message, which the compiler sees to", () => {
  const fits = <Id extends MessageId>(id: Id, message: MessageOf<Id>) =>
    message instanceof classOf(id);
  expect(fits(Ptl.Ping, new proto.Msg_Ping())).toBe(true);
  // @ts-expect-error: neither has fields, yet they are two messages.
  expect(fits(Ptl.Ping, new proto.Msg_KickOff())).toBe(false);
  // @ts-expect-error: not made by a class.
  expect(fits(Ptl.Ping, {})).toBe(false);
});
