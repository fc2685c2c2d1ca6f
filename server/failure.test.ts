import { expect, test } from "vitest";
import { classOf, Ptl, proto } from "@/Protocol/client_protocol";
import { TestPlayer } from "./TestPlayer";

test("a request that nothing answers fails, under whatever name its result goes", () => {
  const player = new TestPlayer();
  player.send(Ptl.CopyDeckReq);
  player.send(Ptl.PayStartReq);
  player.send(Ptl.WorldBossSummonReq);
  player.send(Ptl.HeartBeat);
  expect(player.received(Ptl.CopyDeckRsp).result).toBe(proto.Msg_CopyDeckRsp.ErrorCode.Failed);
  expect(player.received(Ptl.PayStartRsp).errCode).not.toBe(proto.Msg_PayStartRsp.ErrorCode.Ok);
  expect(player.received(Ptl.WorldBossSummonRsp).ret).toBe(1);
  expect(player.unread).toEqual([]);
});

test("1 is a failure in the result enums of all messages", () => {
  const ids = Object.values(Ptl).filter((id) => typeof id === "number");
  const odd = ids.flatMap((id) => {
    const { ErrorCode } = { ErrorCode: { 1: "" }, ...classOf(id) };
    return /succe|^ok$/i.test(ErrorCode[1]) ? [`${id} ${ErrorCode[1]}`] : [];
  });
  expect(odd).toEqual([]);
});
