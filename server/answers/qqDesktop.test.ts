/*
 * Walks one player through the whole offer, from the first look to a second claim, and then checks
 * that the client's settings switch it on.
 */
import { expect, test } from "vitest";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { pages } from "../pages";
import { testWorld } from "../TestClient";
import { TestPlayer } from "../TestPlayer";

const { Succeed, Failed } = proto.CommonErrorCode;

test("whoever puts the game on the desktop gets the two heroes that they were shown, once", () => {
  const client = new TestPlayer();
  const look = () => {
    client.send(Ptl.GetDoQQSaveAppReq);
    return client.received(Ptl.GetDoQQSaveAppRsp);
  };
  const claim = () => {
    client.send(Ptl.ReceiveQQSaveAppReq);
    return client.received(Ptl.ReceiveQQSaveAppRsp);
  };
  const { awards, aleadyGetQQSaveAward } = look();
  // The elements are evaluated from left to right: two heroes are shown, the step is 0, and a
  // claim before the deed is refused.
  expect([awards.length, aleadyGetQQSaveAward, claim().result]).toEqual([2, 0, Failed]);

  client.send(Ptl.DoQQSaveAppReq);
  client.received(Ptl.DoQQSaveAppRsp);
  expect(look().aleadyGetQQSaveAward).toBe(1);
  // `awards` comes from the very first look, so this fails if the heroes are drawn again in
  // between.
  expect(claim()).toMatchObject({ result: Succeed, awards });
  for (const { rewardId } of awards) expect(client.player.item(rewardId)).toBeDefined();
  // Step 2 stands for claimed, and it bars the second claim.
  expect([look().aleadyGetQQSaveAward, claim().result]).toEqual([2, Failed]);
});

test("the client finds these entries switched on", () => {
  const page = pages["/ActivityCfg/clientACfgs.json"];
  // If there is no page at this path, the result is undefined and the match below fails.
  const switches = page?.(new URLSearchParams(), { url: "", world: testWorld });
  expect(switches).toMatchObject({ ShouQ: { QQSaveToDesktop_20230302_20: 1 } });
});
