/*
 * Plays the renaming window through from taps and typed text to the messages sent, with the
 * server's answers supplied by the tests. Each test starts from an empty scene and a new
 * connection, logs a player in and then opens the window.
 */
import { beforeAll, beforeEach, expect, test } from "vitest";
import { GuideStep } from "@/Logic/Guide/GuideConfig.rules";
import { GetPopLayer, openPopup } from "@/Logic/Utils/GameUtils";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { connect, prepareClient, receive, sent, unread } from "@/testing/client";
import { logIn } from "@/testing/player";
import { emptyScene, run, tap, textOf, typeText } from "@/testing/stage";

const { NameRepeat } = proto.Msg_ChangeNameRsp.ErrorCode;

beforeAll(prepareClient);
beforeEach(() => {
  emptyScene();
  connect();
});

const open = async () => {
  const popup = await openPopup("prefab/changeName");
  // Gives the window time to open before anything is tapped.
  await run(0.3);
  return popup!;
};
const isOpen = () => GetPopLayer("prefab/changeName") !== null;

test("a name is cut, checked and sent; a refusal leaves it to be mended", async () => {
  logIn({ name: "小明" });
  await open();
  // The space breaks the rule for names, so the tap must send nothing.
  typeText("r_name", "有 空格");
  tap("btn_free");
  expect(unread()).toEqual([]);
  // Eight characters, one more than LONGEST_NAME: the last is cut and seven are sent.
  typeText("r_name", "一二三四五六七八");
  tap("btn_free");
  expect(sent(Ptl.ChangeNameReq).name).toBe("一二三四五六七");
  receive(Ptl.ChangeNameRsp, { result: NameRepeat });
  await run(0.3);
  expect(isOpen()).toBe(true);
  receive(Ptl.ChangeNameRsp, { name: "一二三四五六七" });
  await run(0.3);
  expect(isOpen()).toBe(false);
});

test("after the free ones a name costs diamonds, which must be there", async () => {
  logIn({ diamond: 99 });
  const popup = await open();
  popup.requestHowManyTimesChangeName();
  sent(Ptl.HowManyTimesChangeNameReq);
  // The price is one diamond above the 99 that the player has, so the tap below must not send a
  // request.
  receive(Ptl.HowManyTimesChangeNameRsp, { count: 1, costDiamond: 100 });
  expect(textOf("btn_cost")).toBe("100");
  tap("btn_cost");
  expect(unread()).toEqual([]);
});

// onLoad sets the closing rule by the player's lessons, and hideCloseBtn must override it in both
// cases.
test.each([0, GuideStep.GuideTrunkDone])(
  "a newcomer has to choose a name (lessons up to %i)",
  async (guideTrunk) => {
    logIn({ name: "小明", guideTrunk });
    const popup = await open();
    popup.hideCloseBtn();
    await run(0.5);
    expect(popup.node.find("close", true)).toBeNull();
    // A point near the stage's corner, beside the window.
    tap({ x: 20, y: 20 });
    await run(0.5);
    expect(isOpen()).toBe(true);
  },
);

test("the prefix of a first name goes", async () => {
  logIn({ name: "player_小明", guideTrunk: 0 });
  await open();
  expect(textOf("r_name")).toBe("小明");
});
