/*
 * Plays the study page and its popups against a scripted connection, with no server behind it. A
 * test opens a sample, taps nodes, takes the request off with `sent`, hands back an answer with
 * `receive` and lets time pass with `run` before it looks at the screen. `unread` lists requests
 * not yet taken, so a check that a name is absent there proves that a second tap sent nothing.
 * What `receive` delivers lands in the shared AllianceStudyManager, which some tests also read
 * directly.
 */
import { beforeAll, beforeEach, expect, test } from "vitest";
import type { Node } from "@/engine";
import { Role } from "@/Logic/Common/account/Role";
import { getServerUtcTime, openedPopup } from "@/Logic/Utils/GameUtils";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { connect, disconnect, prepareClient, receive, sent, unread } from "@/testing/client";
import { openLobby } from "@/testing/lobby";
import { emptyScene, run, tap, textOf } from "@/testing/stage";
import { AllianceType, NewAllianceTog } from "../AllianceDataCacheManager";
import { AllianceLayer } from "../AllianceLayer";
import { AllianceStudyManager, StudyState } from "./AllianceStudyManager";
import samples from "./allianceStudy.sample";
import { NewAllianceStudy } from "./NewAllianceStudy";
import { StudyCardSlot } from "./NewAllianceStudyAwardCell";
import { NewAllianceStudyStageCell } from "./NewAllianceStudyStageCell";
import { NewAllianceStudyTaskCell } from "./NewAllianceStudyTaskCell";

const [NOTES, BOOK, EMBER] = [201, 203, 214];

let scene: Node;

beforeAll(prepareClient);
beforeEach(() => {
  // Each test gets an empty scene and a new connection, so nodes are looked up through `scene`
  // when needed and not kept between tests.
  scene = emptyScene();
  connect();
});

const manager = () => AllianceStudyManager.getInstance();
/**
 * Takes the last line of the tips' text, so that earlier tips still on screen don't matter.
 */
const tip = () => textOf("BlackTips").split("\n").at(-1);

async function openPage(): Promise<NewAllianceStudy> {
  // The sample fills the manager as well, which is why tests can read `allianceStudyData` right
  // after this.
  samples["in the middle of the week"](scene);
  await run(0.2);
  return scene.getBelow(NewAllianceStudy)!;
}

/**
 * The item id is built from the static id, so a second call for the same material speaks of the
 * same item.
 */
function own(staticId: number, count: number): void {
  const item = new proto.ItemData({ id: `item-${staticId}`, staticId, count });
  receive(Ptl.UpdateItemData, { updateItems: [item] });
}

/** The server's answer to a hand-in, after which the day has so many points. */
function answer(todayPoint: number): void {
  // Needs data loaded by a sample. Only `todayPoint` differs in the copy, so whatever changes on
  // the page comes from the points.
  const { commonData, roleData } = manager().allianceStudyData!;
  receive(Ptl.AllianceStudySendRsp, {
    commonData,
    roleData: new proto.AllianceStudyRoleData({ ...roleData, todayPoint }),
  });
}

test("a tap hands in one material; at the day's limit it still asks, but nothing rises", async () => {
  const page = await openPage();
  // The four places have a fixed order; the third is skipped because no step here uses it. The
  // last one, the book, isn't owned, hence its dot is off and its tap ends in a tip without a
  // request.
  const [ember, notes, , book] = page.materials;
  const dots = () => page.materialReds.map(({ node }) => node.active);
  expect(dots()).toEqual([true, true, true, false]);
  tap(book!.node);
  await run(0.1);
  expect(tip()).toBe("材料不足");
  expect(unread()).not.toContain("AllianceStudySendReq");

  tap(ember!.node);
  await run(0.1);
  expect(sent(Ptl.AllianceStudySendReq)).toMatchObject({ seasonId: 1, itemId: EMBER });
  expect(textOf(page.node)).toContain("+10");
  await run(0.6);
  answer(100);
  await run();
  // The first value says whether the floating number is still there, the other four are the dots.
  // With 100 points the day is full, so the dots go out although materials are left.
  expect([textOf(page.node).includes("+10"), ...dots()]).toEqual([
    false,
    false,
    false,
    false,
    false,
  ]);
  tap(notes!.node);
  await run();
  expect(sent(Ptl.AllianceStudySendReq).itemId).toBe(NOTES);
  // The line break matters: a bare "+1" would also be found in "+10".
  expect(textOf(page.node)).not.toContain("+1\n");
  // The tip comes from the server's refusal and not from the tap, so it can be expected only after
  // this answer.
  receive(Ptl.AllianceStudySendRsp, { result: proto.Msg_AllianceStudySendRsp.ErrorCode.SendMax });
  await run(0.1);
  expect(tip()).toBe("今日提交已达到上限");
});

test("materials that come while the page is open can be handed in", async () => {
  const page = await openPage();
  const book = page.materials[3]!;
  // Grey means that none is owned. The page must notice the new item by itself, as nothing reopens
  // it between the two checks.
  expect(book.ItemsIcon.node.grey).toBe(true);
  own(BOOK, 1);
  await run();
  expect([book.ItemsIcon.node.grey, page.materialReds[3]?.node.active]).toEqual([false, true]);
});

test("the week's end shows, and the next week's record starts the countdown again", async () => {
  const page = await openPage();
  const { commonData, roleData } = manager().allianceStudyData!;
  // Pushes the same records with only the end moved, counted in seconds from the server's present
  // time.
  const until = (seconds: number) =>
    receive(Ptl.AllianceStudyChangePush, {
      roleData,
      commonData: new proto.AllianceStudyCommonData({
        ...commonData,
        overTime: getServerUtcTime() + seconds,
      }),
    });
  until(2);
  // Three seconds pass for an end two seconds away, so the countdown has surely run out.
  await run(3);
  expect(page.lb_time.text).toBe("已结束");
  until(600);
  await run(2);
  // 600 seconds less the 2 that ran leave about 598, which is 9 minutes 58; the pattern lets the
  // last digit vary with timing.
  expect(page.lb_time.text).toMatch(/^9分5\d秒$/);
});

test("finished tasks come first and are claimed once at a time", async () => {
  await samples.tasks();
  await run(0.2);
  // Turns each cell into the index of its visible node: 0 to go, 1 to claim, 2 received, and -1 if
  // none is shown.
  const states = () =>
    scene
      .getAllBelow(NewAllianceStudyTaskCell)
      .map(({ btn_go, btn_get, node_received }) =>
        [btn_go, btn_get, node_received].findIndex(({ active }) => active),
      );
  // One task can be claimed and stands first, three are unfinished, and the claimed one is last.
  expect(states()).toEqual([1, 0, 0, 0, 2]);
  const claim = scene.getAllBelow(NewAllianceStudyTaskCell)[0]!.btn_get;
  // The second tap comes before any answer and must not send another request.
  tap(claim);
  tap(claim);
  expect(sent(Ptl.AllianceStudyGetTaskRewardReq).taskId).toBe("task1");
  expect(unread()).not.toContain("AllianceStudyGetTaskRewardReq");
  const awards = [new proto.RewardSimpleInfo({ rewardId: BOOK, rewardCount: 1 })];
  receive(Ptl.AllianceStudyGetTaskRewardRsp, { taskId: "task1", awards });
  await run(0.2);
  // The claimed task has moved from the front to the others that are done, so the list is sorted
  // again and not just redrawn.
  expect(states()).toEqual([0, 0, 0, 2, 2]);

  // The answer was lost, but not what it told of.
  const info = manager().allianceStudyData!;
  const todayTaskList = info.roleData!.todayTaskList.map(
    (task) => new proto.AllianceStudyTask({ ...task, state: StudyState.claimed }),
  );
  const roleData = new proto.AllianceStudyRoleData({ ...info.roleData, todayTaskList });
  // A whole new record replaces the old one, with every task claimed, and the open list has to
  // follow it.
  receive(Ptl.AllianceStudyRoleGetInfoRsp, { ...info, roleData });
  await run(0.2);
  expect(states()).toEqual([2, 2, 2, 2, 2]);
});

test("the stages are turned from the first to the last", async () => {
  await samples["a stage's rewards"]();
  const stages = openedPopup("prefab/newAlliance/NewAllianceStudyStage")!;
  // Stages count from 0 here, while the label shows one more.
  stages.isShowStage = 0;
  await run(0.2);
  const shown = () => [stages.lb_stage.text, stages.btn_last.active, stages.btn_next.active];
  expect(shown()).toEqual(["阶段1", false, true]);
  // Twenty turns are more than the twelve stages, so this also shows that turning stops at the end
  // and doesn't wrap round.
  for (let i = 0; i < 20; i++) stages.turn(1);
  expect(shown()).toEqual(["阶段12", true, false]);
  // The last stage fills only two of the three places, and the spare one must be hidden.
  expect(stages.base.map(({ node }) => node.active)).toEqual([true, true, false]);
  for (let i = 0; i < 20; i++) stages.turn(-1);
  expect(shown()).toEqual(["阶段1", false, true]);
});

test("a card is drawn once, wherever it lies after the pool has changed", async () => {
  await samples["last week's cards"]();
  await run(0.2);
  // Takes off the request made on opening, so that the one expected after the draw must be a new
  // one.
  sent(Ptl.AllianceStudyRewardInfoReq);
  const slots = () => scene.getAllBelow(StudyCardSlot).filter(({ node }) => node.active);
  expect([slots().length, slots()[0]!.node_cover.active]).toEqual([12, false]);
  const popup = openedPopup("prefab/newAlliance/NewAllianceStudyAward")!;
  // The pool shrinks from twelve cards to seven blank ones while the popup is open. Slots are
  // looked up again afterwards, since the earlier ones may no longer be shown.
  popup.showPool([...Array(7)].map(() => new proto.AllianceStudyWeekReward()));
  await run();
  tap(slots()[6]!.node_cover);
  tap(slots()[5]!.node_cover);
  // A card's id is its position from 0, so the seventh slot asks for 6. The tap on the sixth slot,
  // made before the answer, sends nothing.
  expect(sent(Ptl.AllianceStudyGetRewardReq).id).toBe(6);
  expect(unread()).not.toContain("AllianceStudyGetRewardReq");
  // The right to a card lasts until the answer arrives; sending the request alone doesn't use it
  // up.
  expect(manager().hasCard).toBe(true);
  const rewards = [new proto.RewardSimpleInfo({ rewardId: 2, rewardCount: 10 })];
  receive(Ptl.AllianceStudyGetRewardRsp, { id: 6, rewards });
  await run(0.2);
  sent(Ptl.AllianceStudyRewardInfoReq);
  expect(manager().hasCard).toBe(false);
});

const exchange = () => openedPopup("prefab/newAlliance/NewAllianceStudyChange")!;

test("a material is offered once it is picked, and the next one a minute later", async () => {
  await samples["offering a material"]();
  await run(0.2);
  const press = async () => {
    tap(exchange().btn_publish);
    await run(0.2);
  };
  await press();
  // A press without a choice leaves the send time at 0, so it doesn't start the minute of waiting.
  expect([tip(), manager().studySendTime]).toEqual(["请先选择需要交换的材料", 0]);
  const [first, second] = scene.getBelow(NewAllianceStudyStageCell)!.slots;
  tap(first!.ItemsIcon.node);
  tap(second!.ItemsIcon.node);
  // Picking the second material takes the mark off the first: one choice at a time.
  expect([first!.canGet.active, second!.canGet.active]).toEqual([false, true]);
  await press();
  // The first press sends the offer and the second finds no choice, hence the tip and a single
  // request.
  await press();
  expect(tip()).toBe("请先选择需要交换的材料");
  expect(sent(Ptl.AllianceStudySendExchangeMsgReq)).toMatchObject({
    selfItemId: 213,
    targetItemId: 212,
  });
  const { ItemSame } = proto.Msg_AllianceStudySendExchangeMsgRsp.ErrorCode;
  receive(Ptl.AllianceStudySendExchangeMsgRsp, { result: ItemSame });
  // The wait counts from the first press even though the offer was refused. With the 0.2 seconds
  // after each press, the next one falls at about 58.4 and is turned down; the one after it, at
  // about 60.6, is sent without a new pick.
  await run(58);
  await press();
  expect(tip()).toBe("1分钟之后可再次发送");
  await run(2);
  await press();
  sent(Ptl.AllianceStudySendExchangeMsgReq);
  receive(Ptl.AllianceStudySendExchangeMsgRsp);
  await run(0.5);
  expect([tip(), exchange()]).toEqual(["发布成功", null]);
});

test("an offer is taken by whoever has what is wanted", async () => {
  await samples["taking another's offer"]();
  await run(0.2);
  tap(exchange().btn_trade);
  sent(Ptl.AllianceStudyExchangeItemReq);
  // A lost answer doesn't block the button.
  disconnect();
  connect();
  tap(exchange().btn_trade);
  sent(Ptl.AllianceStudyExchangeItemReq);
  const { MsgNotFound } = proto.Msg_AllianceStudyExchangeItemRsp.ErrorCode;
  receive(Ptl.AllianceStudyExchangeItemRsp, { result: MsgNotFound });
  await run(0.2);
  expect([tip(), exchange() !== null]).toEqual(["发布的交易信息已失效", true]);
  // With none left, the client itself refuses, and no request goes out.
  Role.Instance.RoleItemAtrr.getItemByStaticID(EMBER)!.count = 0;
  tap(exchange().btn_trade);
  await run(0.2);
  expect(tip()).toBe("您没有需要交换的材料");
  expect(unread()).not.toContain("AllianceStudyExchangeItemReq");
});

test("after a lost connection the open tab stays, and asks anew", async () => {
  const allianceData = new proto.RoleAllianceData({ allianceID: "a1" });
  const lobby = await openLobby({ allianceData });
  lobby.navigation.onClickAlliance();
  await run(1);
  const layer = lobby.node.getBelow(AllianceLayer)!;
  layer.selectItem(AllianceType.alliance);
  layer.node_alliance_layer.onSelectTog(NewAllianceTog.study);
  await run();
  // Empties the list of earlier requests, so that the one taken at the end can only come from the
  // reconnection.
  while (unread().includes("AllianceStudyRoleGetInfoReq")) sent(Ptl.AllianceStudyRoleGetInfoReq);
  Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_Reconnect);
  await run();
  expect(layer.node_alliance_layer.current?.type).toBe(NewAllianceTog.study);
  sent(Ptl.AllianceStudyRoleGetInfoReq);
});
