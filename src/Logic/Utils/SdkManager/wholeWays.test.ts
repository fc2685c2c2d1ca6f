/*
 * Plays four hosts from login to payment by pressing what is on the screen, with the server
 * running inside the test. The helpers build on each other: `open` brings up the login scene, each
 * test logs in as its host does, and `enter` goes on to the lobby, where `watchAdvert` and
 * `buyDiamonds` start and to which they are meant to return. The made-up hosts say yes to what
 * they are asked and note it, so the tests can compare both what the player sees and what the host
 * was asked.
 */
import { beforeEach, expect, test } from "vitest";
import { loadScene, storage } from "@/engine";
import { Role } from "@/Logic/Common/account/Role";
import { prepareClient } from "@/start";
import { ChannelType } from "@/Table/enums";
import { runInside } from "@/testing/hosts";
import { watchNewHeroes } from "@/testing/newHeroes";
import { closeNews } from "@/testing/news";
import { leavePopups, press } from "@/testing/press";
import { ServerInside } from "@/testing/ServerInside";
import { run, tap, textOf, typeText } from "@/testing/stage";
import { startAnew } from "@/testing/startAnew";
import { willingApp, willingHost } from "@/testing/willingHosts";
import { operator } from "@/Update/operator";

/* All that a host's players do there, from the login on, by taps on what shows. */

beforeEach(async () => {
  startAnew();
  new ServerInside();
  await prepareClient();
});

async function open(): Promise<void> {
  // Noted before the scene loads, so no test has to tap its consent first.
  storage.set("loginAgree", "true");
  await loadScene("LoginScene");
  await run(0.5);
}

async function enter(): Promise<void> {
  await press("进入游戏");
  await run(3);
  await closeNews();
}

/** Answers what the advert's button says then. */
async function watchAdvert(): Promise<string> {
  await press("宝箱加速");
  await press("加速");
  await press("观看广告");
  // Read before the popups are left, as the button goes with them.
  const state = textOf("btnBackG");
  await leavePopups();
  return state;
}

/** Answers how many diamonds that brings. */
async function buyDiamonds(pack: string): Promise<number> {
  // Only the growth is answered, so earlier gains don't matter, and 0 means that nothing was
  // bought.
  const before = Role.Instance.Diamond;
  tap("toggleShop");
  await run(1);
  await press(pack);
  return Role.Instance.Diamond - before;
}

async function claim(): Promise<void> {
  await press("领取");
  await press("确 定");
}

test("WeChat: adverts, payment, the club, showing off, and a friend who comes by a card", async () => {
  const { host, asked, clubButton } = willingHost("inviter");
  const wechat = { wx: host };
  runInside(wechat, ChannelType.ChannelType_WechatGame, true);
  await open();
  await press("登 录");
  await enter();
  expect(await watchAdvert()).toContain("4/5");

  await press("游戏圈");
  clubButton.tap();
  await claim();
  await leavePopups();

  // The first purchase of a pack counts double: 680 diamonds make 1360.
  expect(await buyDiamonds("一篮钻石")).toBe(1360);
  await press("黄金宝箱");
  await press("850");
  await watchNewHeroes();
  await press("一键开启");
  await watchNewHeroes();
  await press("炫耀一下");
  await press("确 定");
  await leavePopups();

  tap("toggleBattle");
  await press("每日邀请");
  await press("邀请好友");
  // In the order of play: the advert, the diamonds, showing off the new heroes, and the
  // invitation. The last two both share a card.
  const questions = ["video", "requestMidasPayment", "shareAppMessage", "shareAppMessage"];
  expect(asked.map(([name]) => name)).toEqual(questions);

  // The invitation was shared last, so its card is the last question. Its query is text,
  // "sharedrid=" and the inviter's ID, while a host hands over launch options as an object; hence
  // the prefix is cut off.
  const { query } = asked.at(-1)![1] as { query: string };
  const friend = willingHost("friend", { sharedrid: query.replace("sharedrid=", "") });
  runInside({ wx: friend.host }, ChannelType.ChannelType_WechatGame, true);
  await open();
  await press("登 录");
  // Entering the game is all that the friend has to do for the inviter to earn the reward.
  await press("进入游戏");

  // The same host object as at the start, so the inviter comes back and not a new player.
  runInside(wechat, ChannelType.ChannelType_WechatGame, true);
  await open();
  await press("登 录");
  await enter();
  await press("每日邀请");
  await press("领取奖励");
  await press("确 定");
  expect(textOf("prefab_InviteFriendsEveryDay")).toContain("今日奖励已领取");
}, 60_000);

test("Douyin: adverts, payment, and the video of a fight", async () => {
  const { host, asked } = willingHost("dancer");
  runInside({ tt: host }, ChannelType.ChannelType_TikTok, true);
  await open();
  await press("登 录");
  await enter();
  expect(await watchAdvert()).toContain("4/5");
  // 60 diamonds, doubled as the first purchase of this pack.
  expect(await buyDiamonds("一把钻石")).toBe(120);

  tap("toggleBattle");
  await press("对战");
  await press("快速配对");
  await press("录像");
  await press("停止");
  // Nobody defends: it ends by itself.
  await press("确 定");
  await press("分享录像");
  // checkSession stands before the payment because on Douyin `buyDaiJinJuan` opens an order only
  // once the session is confirmed.
  const questions = ["video", "checkSession", "requestGamePayment", "shareAppMessage"];
  expect(asked.map(([name]) => name)).toEqual(questions);
  const { gameName } = operator;
  // The path is the one that the host gave when the recording stopped; `ShareVideo` passes it on
  // together with the game's name.
  const extra = { videoPath: "video", videoTopics: [gameName], withVideoId: true };
  expect(asked.at(-1)![1]).toMatchObject({ channel: "video", title: gameName, extra });
  await press("返回大厅");
});

test("mobile QQ: an account, the desktop, its tasks, and sharing", async () => {
  const { host, asked } = willingHost("");
  runInside({ qq: host }, ChannelType.ChannelType_Shouq, true);
  await open();
  // Here the player types an account, where the other hosts need no more than a button.
  typeText("ebAccount", "penguin");
  typeText("ebPassword", "secret");
  await press("登 陆");
  await enter();
  // There are no videos here.
  await press("宝箱加速");
  await press("加速");
  await press("取消");
  await leavePopups();

  await press("添加桌面");
  await press("立即生成");
  await press("领取奖励");
  await leavePopups();

  await press("QQ任务");
  // The four tasks lead to four questions to the host, from openGroupProfile to subscribeAppMsg in
  // the list below. The rewards are claimed only after all of them are done.
  for (let task = 0; task < 4; task++) await press("前往完成");
  for (let task = 0; task < 4; task++) await claim();
  await leavePopups();

  await press("游戏圈");
  await press("分 享");
  await claim();
  await leavePopups();
  expect(asked.map(([name]) => name)).toEqual([
    "saveAppToDesktop",
    "openGroupProfile",
    "addColorSign",
    "requestSubscribeSystemMessage",
    "subscribeAppMsg",
    "shareAppMessage",
  ]);
  // Nor is there a way to pay.
  expect(await buyDiamonds("一把钻石")).toBe(0);
  // The tip shows that the purchase got as far as paying and was turned down there, which an
  // unchanged balance alone would not prove.
  expect(textOf("BlackTips")).toBe("当前环境无法支付");
});

test("a publisher's app: its own login and logout, adverts, and payment", async () => {
  const app = willingApp("tarn");
  runInside({ nativeBridge: app }, ChannelType.ChannelType_TARN, true);
  await open();
  await press("登 录");
  // Logging out comes before the game is entered, so the second login has to work after a logout
  // in the same session.
  await press("注销");
  await press("确 定");
  await press("登 录");
  await enter();
  expect(await watchAdvert()).toContain("4/5");
  expect(await buyDiamonds("一把钻石")).toBe(120);
  // Only the names of the calls are compared, and only for being there: repeats, such as the
  // second login, and other calls may stand between them.
  const methods = app.calls.map(([, method]) => method);
  for (const method of ["TarnSDKLogin", "TarnLogout", "WatchAD", "pay"])
    expect(methods).toContain(method);
});
