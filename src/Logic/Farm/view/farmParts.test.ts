/*
 * Runs the farm screen against a simulated server and stage: answers are fed in with receive,
 * requests are read back with sent and unread, and run lets time pass. Each test starts with a new
 * farmer and opens that player's own farm. They cover the guide, the cat's countdown, the level
 * gift button and the picture behind the snow.
 */
import { beforeAll, beforeEach, expect, test } from "vitest";
import { getServerUtcTime, openedPopup, openPopup } from "@/Logic/Utils/GameUtils";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { prepareClient, receive, sent, unread } from "@/testing/client";
import { farmOf } from "@/testing/farm";
import { newFarmer, receiveFarm } from "@/testing/farmer";
import { find, run, tap, textOf } from "@/testing/stage";
import { farmManager } from "../FarmManager";
import type { FarmViewNode } from "./FarmViewNode";

let me = "";

beforeAll(prepareClient);
// A fresh player for each test, so that a guide already seen or a picture already chosen in one
// doesn't carry over to the next.
beforeEach(async () => {
  me = await newFarmer();
});

/**
 * The farmer must be set before the view opens, because its start reads from farmManager whose
 * farm to show.
 */
async function open(): Promise<FarmViewNode> {
  farmManager.setFarmer(me);
  const view = await openPopup("prefab/FarmViewNode");
  await run(0.5);
  return view!;
}

test("newcomers see the guide to its end, once", async () => {
  const farm = await open();
  // The offer of the guide hangs on this answer, not on the opening of the view.
  const tellFarm = () => receive(Ptl.GetFarmInfoRsp, { roleID: me, farmInfo: farmOf() });
  tellFarm();
  await run(1);
  const guide = openedPopup("prefab/FarmGuideTrunkNode")!;
  const shown = () =>
    [guide.left, guide.right, guide.confirm, guide.close].map(({ node }) => node.activeInTree);
  expect([textOf(guide.title.node), shown()]).toEqual(["孵化", [false, true, false, false]]);
  // Beside the window.
  tap({ x: 320, y: 20 });
  // Three turns lead to the last of four pages. They also show that the tap beside the window left
  // the guide open.
  for (let page = 0; page < 3; page++) tap(guide.right.node);
  expect([textOf(guide.title.node), shown()]).toEqual(["精灵屋", [true, false, true, true]]);
  // Going back must not take the closing buttons away again: the guide remembers that the end was
  // reached.
  tap(guide.left.node);
  expect([textOf(guide.title.node), shown()]).toEqual(["翻一翻", [true, true, true, true]]);
  tap(guide.close.node);
  expect(sent(Ptl.SetFarmGuideStateReq).guideTrunk).toBe(1);

  // The same answer comes again. Within this view the guide is offered only once anyway, so the
  // farm is also closed and reopened below.
  await run(0.5);
  tellFarm();
  await run(0.5);
  expect(openedPopup("prefab/FarmGuideTrunkNode")).toBeNull();
  // The lobby still has the farm as it was told before.
  farm.hide();
  await run(0.5);
  await open();
  expect(openedPopup("prefab/FarmGuideTrunkNode")).toBeNull();
});

test("the cat tells how long it still collects, and is asked again at the end", async () => {
  const view = await open();
  const { storeNode } = view;
  tap(storeNode.node);
  expect(textOf(storeNode.lbAmount.node)).toBe("");
  // 61 seconds make one minute and one second, which covers both parts of the text.
  receive(Ptl.GetFarmStoreInfoRsp, { activeTime: getServerUtcTime() + 61 });
  expect(textOf(storeNode.lbAmount.node)).toBe("1分1秒");
  // Opening the own farm has asked for the store already, so only the growth of this count says
  // anything.
  const asked = () => unread().filter((name) => name === "GetFarmStoreInfoReq").length;
  const before = asked();
  // After 59 of 61 seconds 2 are left and nothing may have been asked. Another 3.5 pass the end
  // with some room to spare.
  await run(59);
  expect([textOf(storeNode.lbAmount.node), asked() - before]).toEqual(["2秒", 0]);
  await run(3.5);
  expect(asked()).toBeGreaterThan(before);
});

test("the button for level gifts goes with the last of them", async () => {
  await open();
  const { ACanReceive } = proto.ActivityRewardStatus;
  const list = [new proto.FarmRewardStatusCell({ id: 1, status: ACanReceive })];
  receiveFarm(me);
  receive(Ptl.FarmRewardHomeRsp, { list });
  await run(0.1);
  const column = find("btngiftlv").parent!;
  // Taken before the gift is received, since the column should close the gap and not just hide the
  // button.
  const { height } = column;
  receive(Ptl.ReceiveFarmRewardRsp, { id: 1 });
  await run(0.1);
  expect(column.child("btngiftlv")?.active).toBe(false);
  expect(column.height).toBeLessThan(height);
});

test("behind the snow each farm has the picture that was chosen there", async () => {
  const { bg } = await open();
  // Switches the farm without resetView, so the background has to notice the new farmer from the
  // answer alone.
  const wear = async (roleId: string, skinID: number) => {
    farmManager.setFarmer(roleId);
    receiveFarm(roleId, { skinID });
    await run(0.1);
  };
  // The last character of the path is the picture's number, from 1 to 5; an empty string means
  // that this skin offers no choice.
  const picture = () => (bg.ruleGroup.active ? bg.chosen.picture?.path.slice(-1) : "");
  expect([picture(), bg.meadow.node.active]).toEqual(["", true]);
  await wear(me, 26);
  expect([picture(), bg.meadow.node.active]).toEqual(["1", false]);
  // From the first picture two clicks lead to index 2, whose name ends in 3.
  bg.onClickChange();
  bg.onClickChange();
  await run(0.1);
  expect(picture()).toBe("3");
  // The skin is the same as before, so setSkin takes its early way out and must still read the
  // choice anew for this farm.
  await wear("neighbour", 26);
  expect(picture()).toBe("1");
  // Five clicks go once round the five pictures, back to the first, and leave the other farm's
  // choice alone.
  for (let i = 0; i < 5; i++) bg.onClickChange();
  await run(0.1);
  expect(picture()).toBe("1");
  await wear(me, 26);
  expect(picture()).toBe("3");
  // This skin has a moving landscape but no choice, so both the meadow and the button are gone.
  // Skin 0 then brings the meadow back.
  await wear("neighbour", 25);
  expect([picture(), bg.meadow.node.active]).toEqual(["", false]);
  await wear("neighbour", 0);
  expect([picture(), bg.meadow.node.active]).toEqual(["", true]);
});
