/*
 * Checks the alliance screens with the server's part played by the test: sent reads a request the
 * client has made, and receive hands it an answer. State comes mostly from the samples, which are
 * run in a fresh scene for each test. After every action run lets some time pass, so that popups
 * open and lists are laid out before anything is read or tapped.
 */
import { beforeAll, beforeEach, expect, test } from "vitest";
import { type Node, runningScene } from "@/engine";
import { ManagerLocalChatMsg } from "@/Logic/Chat/ManagerLocalChatMsg";
import { Role } from "@/Logic/Common/account/Role";
import { openedPopup, openPopup } from "@/Logic/Utils/GameUtils";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { connect, prepareClient, receive, sent, unread } from "@/testing/client";
import { logIn } from "@/testing/player";
import { emptyScene, run, tap, tapInHaste, textOf } from "@/testing/stage";
import { AllianceDataCacheManager } from "./AllianceDataCacheManager";
import { AllianceMemberInfoBarPfb } from "./AllianceMemberInfoBarPfb";
import { JoinType } from "./alliance.rules";
import samples from "./alliances.sample";
import { NewAlliance_boxNode_ItemCell } from "./boxes/NewAlliance_boxNode_ItemCell";

const { AllianceChannel, WorldChannel } = proto.ChatChannelType;
const { SeasonScoreNotEnough } = proto.Msg_JoinAllianceRsp.ErrorCode;

let scene: Node;

beforeAll(prepareClient);
beforeEach(() => {
  logIn({ id: "other" });
  scene = emptyScene();
  connect();
});

/**
 * Has base info but no members or applicants given, enough to see whether data of a foreign
 * alliance gets mixed up with the player's own.
 */
const other = (allianceID: string, joinType = JoinType.Free) =>
  new proto.AllianceInfo({
    baseInfo: new proto.AllianceBaseInfo({ allianceID, name: "别的公会", joinType }),
  });

// The two kinds take different ways: for an alliance that takes everybody a question is asked
// first, for the other the request leaves at once.
test.each([
  ["one that asks first", JoinType.OnConfirmation],
  ["one that takes everybody", JoinType.Free],
])("refused by %s, the player still waits for the former", async (_, joinType) => {
  logIn();
  const { allianceData } = Role.Instance.RoleData;
  allianceData.applyingAllianceID = "former";
  const detail = (await openPopup("prefab/AllianceDetailPopLayer"))!;
  detail.fill(other("next", joinType));
  await run(0.5);
  tap("btn_join");
  await run(0.5);
  const question = openedPopup("prefab/JoinAllianceTipPfb");
  expect(question !== null).toBe(joinType === JoinType.Free);
  // Without a question there is nothing to confirm, and the request has already been sent by the
  // tap.
  question?.onClickJoin();
  expect(sent(Ptl.JoinAllianceReq).allianceID).toBe("next");
  // The detail is closed before the refusal arrives, so the former application has to survive
  // without that view being open.
  detail.hide();
  await run(0.5);
  receive(Ptl.JoinAllianceRsp, { result: SeasonScoreNotEnough });
  expect(allianceData.applyingAllianceID).toBe("former");
});

test("as long as an alliance isn't known, its detail offers nothing", async () => {
  logIn();
  const detail = (await openPopup("prefab/AllianceDetailPopLayer"))!;
  detail.initData("unknown");
  const buttons = [detail.top.btn_join, detail.top.btn_apply];
  // Looks at the whole chain of parents, so it also holds when the buttons are hidden by a node
  // above them.
  expect(buttons.map(({ node }) => node.activeInTree)).toEqual([false, false]);
});

test("the marker of the player's medals stands where the bar ends, and in sight", async () => {
  samples["the boxes"](scene);
  await run(1);
  const rows = scene.getAllBelow(NewAlliance_boxNode_ItemCell);
  // Each row has a marker, but it is active only in the row where the player's medals end.
  const row = rows.find(({ node_current_own_score: marker }) => marker.active)!;
  // The bar fills downwards while y grows upwards, so the filled part is subtracted: a row 200
  // high and filled to 0.25 would end 50 below its start.
  const end = row.way.toWorld().y - row.node.height * row.progress.progress;
  expect(row.node_current_own_score.toWorld().y).toBeCloseTo(end);
});

test("members stand in four orders, equals as before; what comes of other alliances changes nothing", async () => {
  samples["the members"](scene);
  await run(0.5);
  const names = () =>
    scene.getAllBelow(AllianceMemberInfoBarPfb).map(({ lbl_name }) => lbl_name.text);
  const byCups = names();
  // The first order is by cups: 2310, 2103, 1970.
  expect(byCups.slice(0, 3)).toEqual(["薄荷糖守塔人", "不爱吃香菜的猫", "陪练海棠1234"]);
  tap("btn_sort");
  await run(0.5);
  // The next order is by rank. The rank 3 member comes third, and the equals of rank 4 keep their
  // order by cups, 1970 before 1210. Had the sort started from the original list, Luna77 would
  // stand fourth.
  expect(names().slice(2, 5)).toEqual(["不爱吃香菜的猫", "陪练海棠1234", "守夜人阿福"]);
  receive(Ptl.QueryAllianceInfoRsp, { allianceInfo: other("b") });
  await run(0.5);
  expect(names()).toHaveLength(byCups.length);
  expect(AllianceDataCacheManager.getInstance().allianceInfo?.baseInfo.name).toBe("星光守望者");
});

test("officers stand out among the members, and so does who is there", async () => {
  samples["the members"](scene);
  await run(0.5);
  const lines = scene
    .getAllBelow(AllianceMemberInfoBarPfb)
    .flatMap(({ lbl_position, lbl_online }) => [lbl_position, lbl_online]);
  // Takes the first line with that text, which is enough as long as lines with the same text share
  // a colour.
  const colorOf = (text: string) => lines.find((line) => line.text === text)?.node.color;
  // The last text belongs to the third member, whose last login lies 9000 * 2 seconds back,
  // exactly five hours.
  const colors = ["长老", "在线", "成员", "离线5小时0分"].map(colorOf);
  expect(colors).toEqual(["#ffe56e", "#87e4ff", "#9fa0a0", "#9fa0a0"]);
});

test("the second of two quick taps meets neither the next applicant nor the next rank", async () => {
  samples["the chat's tab"](scene);
  await run(0.5);
  tap("btn_apply");
  await run(0.5);
  const popup = openedPopup("prefab/ManagerAllianceJoinMsgPopLayer")!;
  // The point is worked out once and used for every tap. When the first applicant has gone, the
  // next one's button moves to this place.
  const agree = popup.list.findCellOfIdx(0)!.node.find("btn_agree", true)!.toWorld();
  tapInHaste(agree);
  // Reading the request also takes it off the unread ones, so any DealAllianceJoinReq found there
  // later would come from a further tap.
  const { roleID } = sent(Ptl.DealAllianceJoinReq);
  // Before the answer, and after it.
  tapInHaste(agree);
  const { applyInfo, memberInfo } = AllianceDataCacheManager.getInstance().allianceInfo!;
  // The answer lacks the first applicant, which makes the list move up under the finger.
  receive(Ptl.DealAllianceJoinRsp, { roleID, applyInfo: applyInfo.slice(1), memberInfo });
  await run(0.1);
  tapInHaste(agree);
  expect(unread()).not.toContain("DealAllianceJoinReq");

  // Needs a scene of its own, since the first one still holds the chat's window.
  samples["the members"](emptyScene());
  await run(0.5);
  const officer = runningScene()!
    .getAllBelow(AllianceMemberInfoBarPfb)
    .find(({ lbl_position }) => lbl_position.text === "长老")!;
  const demote = officer.personel.btn_cancel.node.toWorld();
  tapInHaste(demote);
  const { roleID: playerUUID, postRank } = sent(Ptl.AllianceSetPostRankReq);
  receive(Ptl.AllianceSetPostRankRsp, { playerUUID, postRank });
  await run(0.1);
  tapInHaste(demote);
  await run(0.5);
  // For an ordinary member the same button starts an expulsion. A tap that still counted after the
  // demotion would therefore open this question.
  expect(openedPopup("prefab/AllianceExpelConfirmPfb")).toBeNull();
});

test("a look at another alliance hides the officers' buttons until the chat's tab opens again", async () => {
  samples["the chat's tab"](scene);
  await run(0.5);
  expect(textOf(scene)).toContain("设置");
  receive(Ptl.QueryAllianceInfoRsp, { allianceInfo: other("b") });
  // No time passes between the message and this look, so the buttons have to go as soon as it
  // arrives.
  expect(textOf(scene)).not.toContain("设置");
});

test("emotes for the chat's tab are all in sight, and a touch above them closes them", async () => {
  samples["the chat's tab"](scene);
  await run(0.5);
  tap("btn_emotion");
  await run(0.5);
  const picker = scene.find("emojiSelector", true)!;
  const { x, y, width, height } = picker.child("root")!.worldBox();
  expect([x >= 0, x + width <= scene.width]).toEqual([true, true]);
  // Lies 20 above the upper edge of the picker, so outside it but still close.
  tap({ x: x + width / 2, y: y + height + 20 });
  expect(picker.active).toBe(false);
});

test("whichever chat is in front has its channel, also after the other one has closed", async () => {
  samples["the chat's tab"](scene);
  await run(0.5);
  // A function, because the channel has to be read anew after each step.
  const channel = () => ManagerLocalChatMsg.getInstance().CurrentChannel;
  expect(channel()).toBe(AllianceChannel);
  const popup = (await openPopup("prefab/ChatMainPage"))!;
  popup.initData(WorldChannel);
  await run(1);
  expect(channel()).toBe(WorldChannel);
  popup.hide();
  await run(1);
  // Closing the popup has to give the channel back to the tab beneath, or messages typed there
  // would belong to the wrong chat.
  expect(channel()).toBe(AllianceChannel);
});
