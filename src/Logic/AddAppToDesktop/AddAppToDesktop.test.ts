/*
 * Plays the popup from both sides, as the server that answers and as the host app that agrees or
 * refuses. What the button says shows the step the player is at, and the requests sent show what a
 * tap did.
 */
import { beforeAll, beforeEach, expect, test } from "vitest";
import type { MiniGame } from "@/engine";
import { GetPopLayer, openPopup } from "@/Logic/Utils/GameUtils";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { connect, prepareClient, receive, sent, unread } from "@/testing/client";
import { runInside } from "@/testing/hosts";
import { logIn } from "@/testing/player";
import { emptyScene, find, run, tap, textOf } from "@/testing/stage";

const gold = new proto.RewardSimpleInfo({ rewardId: 1, rewardCount: 50 });

beforeAll(prepareClient);
beforeEach(async () => {
  emptyScene();
  connect();
  logIn();
  await openPopup("prefab/AddAppToDesktop");
  await run(0.3);
  // Takes the request made on opening off the list, so that `unread` tells of later ones alone.
  sent(Ptl.GetDoQQSaveAppReq);
});

/** Mobile QQ, which does what it is asked, or refuses. */
const qq = (agrees: boolean): MiniGame => ({
  saveAppToDesktop: ({ success, fail }) => (agrees ? success?.({}) : fail?.({})),
});

const buttonText = () => textOf("btnCreate").trim();

test("whoever puts the game on the desktop gets the reward, once", async () => {
  runInside({ qq: qq(true) });
  receive(Ptl.GetDoQQSaveAppRsp, { awards: [gold] });
  expect(buttonText()).toBe("立即生成");
  tap("btnCreate");
  sent(Ptl.DoQQSaveAppReq);
  // The caption changes with this answer, not when the host agrees.
  receive(Ptl.DoQQSaveAppRsp);
  expect(buttonText()).toBe("领取奖励");
  tap("btnCreate");
  sent(Ptl.ReceiveQQSaveAppReq);
  receive(Ptl.ReceiveQQSaveAppRsp, { awards: [gold] });
  await run(0.5);
  // A taken reward hides the button, so it can no longer be found.
  expect(() => find("btnCreate")).toThrow("There is no");
  expect(GetPopLayer("prefab/GetOneItem")).not.toBeNull();
});

test("a host that refuses, or another than QQ, changes nothing", async () => {
  // An empty answer counts as step 0, so the button offers to create the icon.
  receive(Ptl.GetDoQQSaveAppRsp);
  // Outside QQ there is nobody to ask, so this tap sends nothing and shows no tip; the one tip
  // below comes from the refusal.
  tap("btnCreate");
  runInside({ qq: qq(false) });
  tap("btnCreate");
  await run(0.1);
  expect(unread()).toEqual([]);
  expect(textOf("BlackTips")).toBe("生成失败");
  expect(buttonText()).toBe("立即生成");
});
