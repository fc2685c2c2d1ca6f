/*
 * Plays small pop-ups and widgets as a player would: the tests put them into a scene, tap, drag or
 * let time run, and then read back positions, texts and nodes. The scene is emptied and the player
 * logged in before each test, so nodes left by one test aren't found by the next. Waits are in
 * seconds and are set to land just before or after the moment when a widget changes.
 */
import { beforeAll, beforeEach, expect, test } from "vitest";
import { addNode, type Node } from "@/engine";
import { button, typedText } from "@/kit";
import { valueTip } from "@/Logic/Common/items/valueTip.part";
import { CopyTeamSelect } from "@/Logic/Common/portraits/CopyTeamSelect";
import { fightInvitation } from "@/Logic/Main/fightInvitation.part";
import { MoveScrollLeftRight } from "@/Logic/Main/MoveScrollLeftRight";
import { GetPopLayer, openPopup } from "@/Logic/Utils/GameUtils";
import { proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { prepareClient } from "@/testing/client";
import { logIn } from "@/testing/player";
import { drag, emptyScene, find, run, tap, textOf } from "@/testing/stage";
import { HelpTrigger } from "./HelpTrigger";

let scene: Node;

beforeAll(prepareClient);
beforeEach(() => {
  scene = emptyScene();
  logIn();
});

test("the deck picker tells which deck was chosen, and lines up with its button at the edges", async () => {
  const chosen: string[] = [];
  // The button's middle is at x and it is 100 wide: at 60 its left side is 60 - 50 = 10, at 580
  // its right side is 580 + 50 = 630. The picker has to share that side.
  const anchorAt = (x: number) => addNode(scene, { x, y: 600, width: 100, height: 50 });
  const sides = () => {
    const { x, width } = find("copyteamnode/bg").worldBox();
    return [x, x + width];
  };
  await CopyTeamSelect.show(anchorAt(60), (deck) => chosen.push(`first ${deck}`));
  expect(sides()[0]).toBe(10);
  expect(scene.find("bt_team06", true)).toBeNull();
  tap("bt_team01");
  expect(scene.find("bg", true)).toBeNull();

  logIn({ decks: Array.from({ length: 6 }, () => new proto.DeckData()) });
  await CopyTeamSelect.show(anchorAt(580), (deck) => chosen.push(`second ${deck}`));
  expect(sides()[1]).toBe(630);
  // Names count from 1 but the callback from 0, so bt_team06 reports 5. The button exists only now
  // that the player has six decks.
  tap("bt_team06");
  expect(chosen).toEqual(["first 0", "second 5"]);

  await CopyTeamSelect.show(anchorAt(320));
  // No callback was given this time, and nothing is tapped: the message alone has to close the
  // picker.
  Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_NotifyCloseCopyDeck);
  expect(scene.find("bg", true)).toBeNull();
});

test("an emote plays above what was tapped, and its pop-up goes with it", async () => {
  const anchor = addNode(scene, { x: 200, y: 300 });
  const pop = await openPopup("prefab/EmotionPop");
  await pop?.setView(new proto.RewardSimpleInfo({ rewardId: 1 }), anchor);
  const { x, y } = find("emojiPlayer1").toWorld();
  expect([x, y]).toEqual([200, 335]);
  await run(3);
  expect(GetPopLayer("prefab/EmotionPop")).toBeNull();
});

test("swipes are heard across buttons, and taps aren't swipes", async () => {
  const area = addNode(scene, { x: 320, y: 500, width: 600, height: 400 });
  const swipes: number[] = [];
  area.add(MoveScrollLeftRight).setCallback((distance) => swipes.push(distance));
  const { node } = button(area, "卡牌");
  // The drag starts on the button, so the area must hear touches that land on its child. 20 is
  // still a tap and 21 a swipe; the sign is turned round, so -21 arrives as 21.
  for (const dx of [20, -21, 50]) await drag(node, dx, 10);
  expect(swipes).toEqual([21, -50]);
});

test("text is typed without its markup, and a new one takes its place", async () => {
  const text = typedText(scene);
  text.startPlay("<color=red>一二三四五</color>六七八九十");
  await run(0.12);
  // Tags take no typing time and never show: the five coloured characters are out, perhaps with a
  // sixth.
  expect(textOf(text.node)).toMatch(/^一二三四五六?$/);
  text.startPlay("你好");
  await run(0.5);
  // If the first text went on typing, its characters would turn up among these.
  expect(textOf(text.node)).toBe("你好");
});

test("a value that is gained takes the place of the one before", async () => {
  const tip = valueTip(scene, { x: 300, y: 300 });
  await tip.playWaveLabelTip(150, 21001);
  await run(0.3);
  await tip.playWaveLabelTip(70, 21001);
  await run(0.05);
  // The new value replaces the old one; they are neither added up to 220 nor shown together.
  expect(textOf(tip.node)).toBe("+70");
  expect(tip.node_spine_reward_star.children).toHaveLength(1);
  await run(1);
  expect(tip.node_spine_reward_star.active).toBe(false);
});

test("a help hint shows where its trigger wants it, until the next touch, which counts", async () => {
  const [one, other] = [200, 700].map((y) => {
    const { node } = button(scene, "?", { x: 320, y });
    return Object.assign(node.add(HelpTrigger), { ID: 1, y: 50, anchorY: 0 });
  });
  tap(one!.node);
  await run(0.1);
  // The hint's lower edge lies at the trigger's height plus its y: 200 + 50 = 250, and 700 + 50 =
  // 750 for the other.
  expect(find("rootNode").worldBox().y).toBe(250);
  // One touch does two things here: it closes the first hint and still reaches the button that
  // opens the second.
  tap(other!.node);
  await run(0.1);
  expect(scene.children.filter(({ name }) => name === "HelpHint")).toHaveLength(1);
  expect(find("rootNode").worldBox().y).toBe(750);
});

test("a friend's invitation stays four seconds, or until it is closed", async () => {
  const banner = fightInvitation(scene);
  let ended = 0;
  banner.setCallback(() => ended++);
  const invitation = new proto.FriendFightInvitationData({
    type: proto.FightType.FriendPve,
    roleName: "小红",
    headID: 11010,
  });
  banner.setView(invitation);
  await run(1);
  expect(textOf(banner.node).split("\n")).toEqual([
    "小红",
    "邀请您。",
    "[合作模式]",
    "请到好友页答复",
  ]);
  tap("btn_closed");
  await run(0.5);
  expect(ended).toBe(1);
  banner.setView(invitation);
  // The closed showing would have run out 4.4 seconds after its start, which falls within this
  // wait. The count stays at 1, so closing has ended it for good.
  await run(4);
  expect(ended).toBe(1);
  // Now 4.5 seconds have passed, beyond the clip's 4.4, and the second showing has ended by
  // itself.
  await run(0.5);
  expect(ended).toBe(2);
});

test("the way to the shop closes what would cover it", async () => {
  const heard: unknown[] = [];
  Net.listenLoaclMessage(LOCAL_MESSAGE.LocalMsg_JumpShop, (part) => heard.push(part));
  await openPopup("prefab/gotoshoplayer");
  await run(0.3);
  tap("btnOk");
  // A second tap must not send the jump again: one message is heard.
  tap("btnOk");
  await run(0.3);
  expect(heard).toEqual([{ shopItem: 0, bPlayEffect: false }]);
  expect(scene.children).toEqual([]);
});
