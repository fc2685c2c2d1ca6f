/*
 * Checks the helpers that play the server: they refuse to work without a connection, and messages
 * sent by the client are read by id, in order.
 */
import { expect, test } from "vitest";
import { FightPtl, Ptl, proto } from "@/Protocol/client_protocol";
import { EXTRA_MSG, Net } from "@/Protocol/Net";
import { connect, disconnect, receive, sent, unread } from "./client";

test("without a connection nothing can arrive, and what wasn't sent can't be read", () => {
  expect(() => receive(Ptl.KickOff)).toThrow("not connected");
  expect(() => disconnect()).toThrow("not connected");
  connect();
  Net.Send(Ptl.HeartBeat, new proto.Msg_HeartBeat());
  expect(() => sent(Ptl.LoginReq)).toThrow("no LoginReq, only: HeartBeat");
});

test("a client answers the server, message by message", () => {
  Net.listenExtraMsg(EXTRA_MSG.EXTRA_MSG_CONNCET, () => {
    Net.Send(Ptl.Echo, new proto.Msg_Echo({ text: "first" }));
  });
  // Each Echo received causes two messages: the same text back, then a FightReadyReq.
  Net.listenProtocol(Ptl.Echo, (body) => {
    Net.Send(Ptl.Echo, proto.Msg_Echo.decode(body));
    Net.Send(FightPtl.FightReadyReq, new proto.Msg_FightReadyReq());
  });
  connect();
  receive(Ptl.Echo, { text: "second" });
  // The outbox holds "first" from connecting, then "second" and FightReadyReq; taking both echoes
  // leaves one name unread.
  expect(sent(Ptl.Echo).text).toBe("first");
  expect(sent(Ptl.Echo).text).toBe("second");
  expect(unread()).toEqual(["FightReadyReq"]);
});
