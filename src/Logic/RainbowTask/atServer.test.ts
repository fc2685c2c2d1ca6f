/*
 * Plays the ladder through its real window against a server that runs inside the test. Each test
 * gets a new server and a new account, acts by taps or directly on the server's player, and lets
 * the clock run so that messages and animations get through. Checks then read the window's cells,
 * the side button and the client's role.
 */
import { beforeAll, beforeEach, expect, test } from "vitest";
import { palette } from "@/art/style";
import { loadScene, type Node, runningScene } from "@/engine";
import { Role } from "@/Logic/Common/account/Role";
import { ItemState } from "@/Logic/Common/SeasonRankCommonFunc";
import { addSideButton } from "@/Logic/Main/battle/buttons/SideButton.part";
import { lobby } from "@/Logic/Main/lobby";
import { openedPopup } from "@/Logic/Utils/GameUtils";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import { prepareClient } from "@/testing/client";
import { pass } from "@/testing/clock";
import { ServerInside } from "@/testing/ServerInside";
import { find, run, tap, textOf } from "@/testing/stage";
import { countDeed } from "../../../server/players/deeds";
import type { Player } from "../../../server/players/Player";
import { takeReward } from "../../../server/players/rainbowTasks";
import { settings } from "../../../server/settings";
import { ManagerRainbowTask } from "./ManagerRainbowTask";
import { RainbowButton } from "./RainbowButton";
import { RainbowTaskInfoCell } from "./RainbowTaskInfoCell";
import type { RainbowTaskLayer } from "./RainbowTaskLayer";

const { CTI_Diamond } = proto.ConstItemID;
const { LOCK, CAN_RECEIVE, ALREADY_RECEIVE } = ItemState;
const LADDER = "prefab/RainbowTaskLayer";

let server: ServerInside;
/**
 * The server's side of the player; the client's is Role.Instance.
 */
let player: Player;
/**
 * Not reset between tests, so that each one logs in under a new name.
 */
let accounts = 0;

beforeAll(prepareClient);
beforeEach(async () => {
  // One of the tests moves the season on, and settings outlive it.
  settings.season = 0;
  server = new ServerInside();
  player = await server.logIn(`climber${accounts++}`);
  // Set by hand on the server's role and on the client's, since the login is already over.
  for (const { rankData } of [player.role, Role.Instance.RoleData]) rankData.historyMaxScore = 400;
  const component = RainbowButton;
  addSideButton(runningScene()!, "Rainbow", { name: "", screen: LADDER, component });
  await run(0.1);
});

/**
 * Pays away what is there and adds the count, which makes it an exact balance. Callers let the
 * clock run before they rely on it at the client.
 */
function haveDiamonds(count: number): void {
  player.pay({ [CTI_Diamond]: player.role.diamond });
  if (count > 0) player.add({ [CTI_Diamond]: count });
}

async function open(): Promise<RainbowTaskLayer> {
  tap("btnRainbow");
  // Long enough for the ladder to arrive and for the scroll that initData starts 0.3 seconds
  // later.
  await run(2);
  return openedPopup(LADDER)!;
}

/** Puts a player who comes back some levels up, with the free rewards taken. */
async function climb(levels: number): Promise<void> {
  for (let i = 0; i < levels; i++) {
    work();
    takeReward(player, running().taskStarLv, false);
  }
  // The climb took place on the server alone; coming back lets the client catch up. After
  // climb(3), levels 0 to 2 are taken and level 3 is running.
  await comeBack();
}

async function comeBack(): Promise<void> {
  // Cuts the connection, gives the client a second to offer its reconnect button, and presses it.
  server.cut();
  await run(1);
  tap("btnReconnect");
  await run(3);
}

/**
 * Looked up anew at each call, since a claim or a replacement changes the running task.
 */
const running = (): proto.RainbowTaskPushData => player.role.runningRainbowTask!;

function work(): void {
  const { Type, FinishCondition } = tab.Data.RainbowTaskTableByID.getValue(running().data.taskId)!;
  // Counts the whole condition as one deed, which finishes the task in one go.
  countDeed(player, Type, FinishCondition);
}

function cell(level: number): RainbowTaskInfoCell {
  // Finds just the rows the list holds at the moment, so asking for a level also checks that the
  // list has scrolled near it.
  const cells = openedPopup(LADDER)!.node.getAllBelow(RainbowTaskInfoCell);
  const found = cells.find(({ dataIndex }) => dataIndex === level);
  if (!found) throw new Error(`Level ${level} isn't in sight`);
  return found;
}

/** The left and the right reward of a level. */
const rewardsOf = (level: number): ItemState[] => {
  const { node_left_reward, node_right_reward } = cell(level);
  return [node_left_reward.getItemState(), node_right_reward.getItemState()];
};

const pressLeft = (level: number) => tap(cell(level).node_left_reward.spr_item_icon.node);
const pressRight = (level: number) => tap(cell(level).node_right_reward.spr_item_icon.node);

async function seeReward(): Promise<void> {
  await run(1);
  // Closing the popup runs the callback from onClaimed, which opens the next level in the window.
  openedPopup("prefab/GetOneItem")!.onclose();
  await run(2);
}

test("a task that is finished at once pays its free reward, and the next level opens", async () => {
  haveDiamonds(0);
  await open();
  tap(cell(0).btn_imm_finish.node);
  await run(1);
  tap(openedPopup("prefab/RainbowTaskImmFinishPop")!.btn_cost_diamond.node);
  await run(1);
  // Without diamonds the press led to the shop; the first popup is still open beneath and is used
  // again below.
  openedPopup("prefab/JumpShop")!.hide();
  haveDiamonds(25);
  await run(1);
  tap(openedPopup("prefab/RainbowTaskImmFinishPop")!.btn_cost_diamond.node);
  await run(0.5);
  expect(openedPopup("prefab/ImmFinishRainbowTaskEffect")?.lbl_star_lv.text).toBe("0");
  await run(3);
  // Finishing cost 20 of the 25 diamonds. The left reward stays locked because the upgrade wasn't
  // bought.
  expect([Role.Instance.Diamond, rewardsOf(0)]).toEqual([5, [LOCK, CAN_RECEIVE]]);
  pressLeft(0);
  pressRight(0);
  // A second press on the same reward, before the first is answered, must do no harm.
  pressRight(0);
  await run(0.5);
  // The reward is taken, but level 1 looks closed until the popup with the reward is gone.
  expect([rewardsOf(0), cell(1).spr_bg.active]).toEqual([[LOCK, ALREADY_RECEIVE], false]);
  await seeReward();
  expect([cell(1).spr_bg.active, cell(1).btn_refresh.node.active]).toEqual([true, true]);
  expect(textOf("btnRainbow")).toBe("彩虹1星");
});

test("whoever leaves early gets their reward all the same, and isn't led back", async () => {
  work();
  // Stays at one second for the rest of the test, so windows can close before an answer arrives.
  server.delay = 1;
  tap("btnRainbow");
  await run(1.5);
  // Its own request is still under way.
  openedPopup(LADDER)!.hide();
  await run(3);
  expect(openedPopup(LADDER)).toBeNull();

  const ladder = await open();
  await run(2);
  pressRight(0);
  // Closed right after the press: the reward must still show, without the window coming back.
  ladder.hide();
  await run(1);
  await seeReward();
  expect([openedPopup(LADDER), textOf("btnRainbow")]).toEqual([null, "彩虹1星"]);

  // Or is back before it comes.
  await open();
  await run(2);
  work();
  await run(3);
  pressRight(1);
  await run(0.2);
  // Closed 0.2 seconds after the press and opened again at 0.5, both within the delay, so the
  // answer meets a new window.
  openedPopup(LADDER)!.hide();
  await run(0.3);
  await open();
  await seeReward();
  expect([cell(2).spr_bg.active, textOf("btnRainbow")]).toEqual([true, "彩虹2星"]);
});

test("a fight that begins while the reward shows doesn't bring the finished level back", async () => {
  work();
  await open();
  pressRight(0);
  await run(0.5);
  // The scene changes before the reward's popup is closed. The next level must count all the same,
  // which is why onClaimed records it before it shows the popup.
  await loadScene("MainScene");
  await run(2);
  const { title, dot } = lobby()!.node.getBelow(RainbowButton)!;
  expect([title.text, dot.node.active]).toEqual(["彩虹1星", false]);
});

test("a task is replaced once a day for free, then for adverts while some are left", async () => {
  haveDiamonds(100);
  const manager = ManagerRainbowTask.getInstance();
  await open();
  const left = () => [manager.getCanFreeRefreshTask(), manager.getLeftWatchAdCount()];
  const refresh = async (buttons: readonly string[]) => {
    // The server must hold a different task afterwards, and the open cell must show the
    // description of that new one.
    const before = running().data.UUId;
    tap(cell(0).btn_refresh.node);
    await run(1);
    for (const button of buttons) {
      tap(button);
      await run(1);
    }
    expect(running().data.UUId).not.toBe(before);
    const task = tab.Data.RainbowTaskTableByID.getValue(running().data.taskId);
    expect(cell(0).rich_txt_description.text).toBe(task?.Desc);
  };
  expect(left()).toEqual([true, 3]);
  await refresh(["btn_free"]);
  expect(left()).toEqual([false, 3]);
  // The advert asks for a confirmation of its own, hence the second button.
  await refresh(["btn_ad", "btnOk"]);
  expect(left()).toEqual([false, 2]);
  // Changes the client's count alone; with neither way left, the press must not open the popup.
  manager.saveLeftWatchAdCount(0);
  tap(cell(0).btn_refresh.node);
  await run(1);
  expect(openedPopup("prefab/RainbowTaskRefreshTask")).toBeNull();
  // A day later the free change is back.
  pass(24 * 60 * 60);
  await run(2);
  await refresh(["btn_free"]);
});

test("diamonds unlock the left rewards of all levels that are done, and lead to the first", async () => {
  await climb(6);
  // One diamond short of the price of 300, so the price shows in the bad colour and the press
  // leads to the shop.
  haveDiamonds(299);
  const ladder = await open();
  expect([cell(6).spr_bg.active, ladder.lbl_diamond_cnt.node.color]).toEqual([true, palette.bad]);
  tap(ladder.btn_buy.node);
  await run(1);
  openedPopup("prefab/JumpShop")!.hide();
  haveDiamonds(300);
  await run(1);
  tap(ladder.btn_buy.node);
  await run(2);
  // The list stood at level 6; that level 0 can be read now shows that buying scrolled it to the
  // first reward.
  expect([ladder.btn_buy.node.active, rewardsOf(0)]).toEqual([
    false,
    [CAN_RECEIVE, ALREADY_RECEIVE],
  ]);
  pressLeft(0);
  await seeReward();
  // A reward from further down takes nobody back there.
  expect([rewardsOf(1), textOf("btnRainbow")]).toEqual([[CAN_RECEIVE, ALREADY_RECEIVE], "彩虹6星"]);
});

test("after a lost answer, and with a new season, an open ladder asks again", async () => {
  await climb(3);
  work();
  await open();
  // The claim is sent, and the line is cut half a second later, before its answer. The ladder
  // asked for on return must show the reward as taken.
  server.delay = 1;
  pressRight(3);
  await run(0.5);
  server.delay = 0;
  await comeBack();
  expect([rewardsOf(3), cell(4).spr_bg.active]).toEqual([[LOCK, ALREADY_RECEIVE], true]);

  tap(cell(4).btn_imm_finish.node);
  await run(1);
  await comeBack();
  // Coming back has closed the popup that was open.
  expect(openedPopup("prefab/RainbowTaskImmFinishPop")).toBeNull();

  // The server has moved to another season while the client still shows the old ladder, so the
  // attempt to pay is refused.
  settings.season = 30;
  tap(cell(4).btn_imm_finish.node);
  await run(1);
  tap("btn_cost_gold");
  await run(0.5);
  expect(textOf("BlackTips")).toContain("赛季已经结束");
  openedPopup("prefab/RainbowTaskImmFinishPop")!.hide();
  // This request has nothing to do with the ladder, yet after it the client must have the new one:
  // level 0 without progress and level 1 closed.
  Net.request(Ptl.OpenRankRewardReq);
  await run(3);
  expect([textOf(cell(0).prog_task.node), cell(1).spr_bg.active]).toEqual([
    expect.stringMatching(/^0/),
    false,
  ]);
  work();
  await run(1);
  pressRight(0);
  await seeReward();
  expect([cell(1).spr_bg.active, textOf("btnRainbow")]).toEqual([true, "彩虹1星"]);
});

test("at the top the ladder stays, and once all is taken its dot is gone", async () => {
  // The highest level; the climb leaves it running with the free rewards below it taken.
  const last = tab.Data.RainbowTaskRewardTable.length - 1;
  await climb(last);
  work();
  await open();
  const { dot } = find("btnRainbow").get(RainbowButton)!;
  expect([rewardsOf(last), dot.node.active]).toEqual([[LOCK, CAN_RECEIVE], true]);
  pressRight(last);
  await seeReward();
  // No level follows, so the title stays at the last one.
  expect([textOf("btnRainbow"), dot.node.active]).toEqual([`彩虹${last}星`, false]);
  haveDiamonds(300);
  await run(1);
  tap("btn_buy");
  await run(1);
  // Buying unlocks the left rewards, so there is something to take again.
  expect(dot.node.active).toBe(true);
});

test("the help opens and closes with its button, and closes with any other touch", async () => {
  const { btn_help, node_help_info: help, list_view } = await open();
  const press = async (target: Node) => {
    tap(target);
    await run(0.5);
    // 255 is fully open and 0 closed; half a second is enough for the panel to fade.
    return help.node.opacity;
  };
  // The presses run one after the other, so the second finds the panel open. It closes just
  // because touches on the help button are spared by the layer's touch listener.
  expect([await press(btn_help.node), await press(btn_help.node)]).toEqual([255, 0]);
  expect([await press(btn_help.node), await press(list_view.node)]).toEqual([255, 0]);
  // Closed while it still opens.
  tap(btn_help.node);
  await run(0.1);
  expect(await press(list_view.node)).toBe(0);
});
