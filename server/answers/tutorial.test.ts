/*
 * Checks through the client's messages how tutorial steps are stored and when the reward is paid.
 * What the reply says and what the role keeps are compared separately, as they may differ.
 */
import { expect, test } from "vitest";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { TestPlayer } from "../TestPlayer";

test("the tutorial only goes forward, and a branch is done once", () => {
  const client = new TestPlayer({ guideTrunk: 200, guideBranch: [10001] });
  const steps = [
    { guideStepID: 100, isTrunk: true },
    { guideStepID: 300, isTrunk: true },
    { guideStepID: 10001, isTrunk: false },
    { guideStepID: 10002, isTrunk: false },
    // There is no such lesson.
    { guideStepID: 20002, isTrunk: false },
  ];
  const answers = steps.map((step) => {
    client.send(Ptl.GuideSetStepReq, step);
    return client.received(Ptl.GuideSetStepRsp).guideStepID;
  });
  // Step 100 lies behind, so 200 comes back. Step 20002 is echoed like any branch step, yet the
  // role below doesn't keep it.
  expect(answers).toEqual([200, 300, 10001, 10002, 20002]);
  expect(client.player.role).toMatchObject({ guideTrunk: 300, guideBranch: [10001, 10002] });
});

test("the reward for the tutorial is given once, and not before its last fight", () => {
  const { Succeed, Failed } = proto.CommonErrorCode;
  const client = new TestPlayer({ guideTrunk: 301, diamond: 0 });
  const take = () => {
    client.send(Ptl.GuideTakeRewardReq);
    return client.received(Ptl.GuideTakeRewardRsp).result;
  };
  expect(take()).toBe(Failed);
  // Set directly, without a message, to bring the player into the range where the reward is due.
  // Taking it moves the step on, so the second try fails.
  client.player.role.guideTrunk = 400;
  expect([take(), take()]).toEqual([Succeed, Failed]);
  expect(client.player.role.diamond).toBe(100);
});
