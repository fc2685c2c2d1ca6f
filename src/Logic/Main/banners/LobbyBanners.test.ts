/*
 * Plays server messages to the lobby's banners and reads what they show as time runs on. Messages
 * received before openLobby have to be kept for it; later ones reach its listeners. The waits
 * follow the length of the clip and the lobby's first second, so a change to either moves the
 * moments at which the texts are read.
 */
import { beforeAll, beforeEach, expect, test } from "vitest";
import { nodesAt } from "@/engine/touch/hitTest";
import { Role } from "@/Logic/Common/account/Role";
import { RedDotType, ReddotManager } from "@/Logic/Common/redDots/ReddotManager";
import { getServerUtcTime } from "@/Logic/Utils/GameUtils";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { connect, prepareClient, receive } from "@/testing/client";
import { logIn } from "@/testing/player";
import { emptyScene, run, tap, textOf } from "@/testing/stage";
import { useRows } from "@/testing/tables";
import { addLobbyBanners } from "./LobbyBanners.part";

const { PushJoin, PushExpel } = proto.PushJoinOrExpelType;
/** How long a banner stays. */
const VISIT = 4.5;

/**
 * Gives each test a player id of its own: told1, told2 and so on.
 */
let accounts = 0;

beforeAll(async () => {
  await prepareClient();
  // The goal stands in FinishCondition here but in Param for the daily tasks; both are 5, the
  // number after the slash in the texts below.
  const task = (id: number) => ({ Title: `任务${id}`, Desc: "", FinishCondition: 5 });
  useRows({
    TaskTable: [1, 2].map((TaskId) => ({ TaskId, Title: `日常${TaskId}`, Param: 5 })),
    GroutTaskTable: [{ ID: 3, ...task(3) }],
    RainbowTaskTable: [{ ID: 4, ...task(4) }],
  });
});
beforeEach(() => {
  emptyScene();
  connect();
  accounts++;
  logIn({ id: `told${accounts}` });
});

function openLobby() {
  const scene = emptyScene();
  return addLobbyBanners(scene, scene);
}

function pushDailyTasks(...tasks: [taskId: number, score: number][]): void {
  receive(Ptl.TaskPushTaskInfo, {
    tasks: tasks.map(([taskId, score]) => new proto.TaskData({ taskId, score })),
  });
}

function pushChainedTask(score: number): void {
  const taskData = new proto.GroutTaskData({ taskId: 3, score });
  receive(Ptl.PushGroutTaskUpate, { taskData, currentStep: 1 });
}

test("tasks are told one after the other, the daily ones first, each as it stands now", async () => {
  const rainbow = new proto.RainbowTaskPushData({
    data: new proto.RainbowTaskData({ taskId: 4, score: 1 }),
  });
  receive(Ptl.PushRainbowTaskUpdate, { data: rainbow });
  pushChainedTask(2);
  pushChainedTask(3);
  // In the same message the later one counts.
  pushDailyTasks([1, 1], [2, 7], [1, 2]);
  const { pushtasktipsnode: banner } = openLobby();
  // Past the second that start waits, and the 0.3 in which the banner comes down.
  await run(1.5);
  const told: string[] = [];
  // A visit of 4.5 seconds outlasts the clip of 4.4, so each round reads the next task. Four are
  // told; the fifth reading finds the last text still on the banner, since nothing has replaced
  // it.
  for (let i = 0; i < 5; i++) {
    told.push(`${banner.taskname.text} ${banner.progresstxt.text}`);
    await run(VISIT);
  }
  // A score of 7 is told as 5/5, no more than the goal. Task 3 came twice and is told once, with
  // its later score, and before task 4, which came first.
  expect(told).toEqual(["日常1 2/5", "日常2 5/5", "任务3 3/5", "任务4 1/5", "任务4 1/5"]);

  // After the last one, the next begins at once.
  pushDailyTasks([1, 3]);
  expect(banner.progresstxt.text).toBe("3/5");
});

// The first chained push starts the banner at once. The second and the daily task then wait, and
// the daily list is asked first when the banner has gone.
test("a daily task that moves on while another kind is told of is told of next", async () => {
  const { pushtasktipsnode: banner } = openLobby();
  await run(1.5);
  pushChainedTask(2);
  pushChainedTask(3);
  pushDailyTasks([1, 3]);
  await run(VISIT);
  expect(banner.taskname.text).toBe("日常1");
});

test("a banner that is closed leaves at once, and makes room for the next", async () => {
  const { pushtasktipsnode: banner } = openLobby();
  await run(1.5);
  pushDailyTasks([1, 1], [2, 2]);
  await run(1);
  // Buttons beneath it can be pressed.
  const middle = banner.node.find("banner")!.toWorld();
  expect(nodesAt(middle).some((node) => node.isWithin(banner.node))).toBe(false);
  tap(banner.node.find("btn_closed")!);
  // Closing moves the clip to its fourth second; the old text stays for the 0.4 seconds of
  // leaving, and only then does the callback set the next.
  expect(banner.taskname.text).toBe("日常1");
  await run(0.5);
  expect(banner.taskname.text).toBe("日常2");
});

test("what an alliance decided is told at once, and again in the next lobby", async () => {
  const { node_push_join_alliance: banner } = openLobby();
  await run(0.1);
  receive(Ptl.PushJoinOrExpelAllianceMsg, { iconIdx: 1, name: "星火", type: PushJoin });
  expect(textOf(banner.node)).toBe("您已成为\n星火\n的成员\n星火");
  const next = openLobby().node_push_join_alliance;
  // It comes before the new lobby has started, so start first tells the notice kept from the
  // earlier lobby, and this one follows when that banner has gone.
  receive(Ptl.PushJoinOrExpelAllianceMsg, { iconIdx: 1, name: "燎原", type: PushExpel });
  await run(0.1);
  expect(textOf(next.node)).toContain("星火");
  await run(VISIT);
  expect(textOf(next.node)).toBe("您已被移出公会\n燎原");
});

test("cards from members and invitations wait for the lobby", async () => {
  const support = { donorName: "小红", cardID: 11010, curGainSupportCnt: 99 };
  receive(Ptl.PushSupportInfo, { applicantID: Role.Instance.ID, ...support });
  receive(Ptl.PushSupportInfo, { applicantID: "somebody", ...support, donorName: "小刚" });
  const fightInvitation = new proto.FriendFightInvitationData({ roleName: "小明", headID: 11010 });
  receive(Ptl.PushInvitationFriendFight, { fightInvitation });
  const { node_push_alliance_support, node_push_friend_fight } = openLobby();
  await run(1.5);
  expect(textOf(node_push_alliance_support.node)).toMatch(/小红\n捐赠了卡牌\n99\/\d+/);
  expect(node_push_alliance_support.progress_bar.progress).toBe(1);
  expect(textOf(node_push_friend_fight.node)).toContain("小明");

  // The banner waits at y 130 and rests at -130 / 2 - 16 = -81, so the sign tells the two apart.
  const isShown = () => node_push_friend_fight.node.find("banner")!.y < 0;
  expect(isShown()).toBe(true);
  receive(Ptl.PushCancelFriendFight, { roomID: fightInvitation.roomID });
  await run(0.5);
  expect(isShown()).toBe(false);
});

test("a red dot tells when the alliance can be asked for cards again", async () => {
  const isRed = () => ReddotManager.getInstance().GetRedDotVisible(RedDotType.AllianceSupport);
  const wait = (seconds: number) => {
    const nextCardRequestTime = getServerUtcTime() + seconds;
    Role.Instance.RoleData.donateData = new proto.AllianceDonateData({ nextCardRequestTime });
  };
  Role.Instance.RoleData.allianceData.allianceID = "mine";
  wait(0);
  openLobby();
  await run(0.1);
  expect(isRed()).toBe(true);
  // The message puts the dot out at once; four seconds later the three have passed, and it is back
  // without another message.
  wait(3);
  Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_NotifyUpdateAllianceSupportCD);
  expect(isRed()).toBe(false);
  await run(4);
  expect(isRed()).toBe(true);
});
