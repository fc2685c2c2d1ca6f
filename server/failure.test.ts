/*
 * Checks that `failureOf` gives a failure that the response's own class can decode, and that no
 * message's result enum uses 1 for a success.
 */
import { expect, test } from "vitest";
import { classOf, Ptl, proto } from "@/Protocol/client_protocol";
import { failureOf } from "./failure";

test("a request that nothing answers fails, under whatever name its result goes", () => {
  const failure = (request: Ptl) => {
    const frame = failureOf(request);
    // The response's id is one above the request's, and two bytes stand before the message in the
    // frame.
    return frame && classOf(request + 1).decode(frame.subarray(2));
  };
  expect(failure(Ptl.CopyDeckReq)).toMatchObject({
    result: proto.Msg_CopyDeckRsp.ErrorCode.Failed,
  });
  expect(failure(Ptl.PayStartReq)).toMatchObject({ errCode: 1 });
  expect(failure(Ptl.WorldBossSummonReq)).toMatchObject({ ret: 1 });
  expect(failure(Ptl.HeartBeat)).toBeNull();
});

test("1 is a failure in the result enums of all messages", () => {
  const ids = Object.values(Ptl).filter((id) => typeof id === "number");
  const odd = ids.flatMap((id) => {
    // A message without an `ErrorCode` gets an empty name for 1, which passes.
    const { ErrorCode } = { ErrorCode: { 1: "" }, ...classOf(id) };
    return /succe|^ok$/i.test(ErrorCode[1]) ? [`${id} ${ErrorCode[1]}`] : [];
  });
  expect(odd).toEqual([]);
});
