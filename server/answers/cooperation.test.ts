import { expect, test } from "vitest";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { TestPlayer } from "../TestPlayer";
import { cooperationToday } from "./cooperation";

const { Succeed, Failed } = proto.CommonErrorCode;

test("adverts bring back as many used fights as are allowed a day", () => {
  const client = new TestPlayer();
  cooperationToday(client.player).cooperation.used = 5;
  const buy = (byAd: boolean) => {
    client.send(Ptl.BuyPveCountReq, { byAd });
    const { result, pveCount } = client.received(Ptl.BuyPveCountRsp);
    return [result, pveCount];
  };
  expect([false, true, true, true, true].map(buy)).toEqual([
    [Failed, 5],
    [Succeed, 4],
    [Succeed, 3],
    [Succeed, 2],
    [Failed, 2],
  ]);
  client.send(Ptl.GetPveStatusReq);
  expect(client.received(Ptl.GetPveStatusRsp)).toMatchObject({ pveCount: 2, pveAdCount: 3 });
});

test("nobody buys a fight that they still have", () => {
  const client = new TestPlayer();
  client.send(Ptl.BuyPveCountReq, { byAd: true });
  expect(client.received(Ptl.BuyPveCountRsp).result).toBe(Failed);
});
