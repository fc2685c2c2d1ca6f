/*
 * Plays the season pass from end to end against a server that runs inside the test. The first test
 * follows one player through buying the pass, claiming, paying for a level and choosing a hero;
 * its steps build on each other, so their order matters. The second crosses midnight. Both read
 * the server's player as well as the client's widgets, and run lets time pass so that answers and
 * animations arrive.
 */
import { beforeAll, expect, test } from "vitest";
import { runningScene } from "@/engine";
import { Role } from "@/Logic/Common/account/Role";
import { UnpackRebateCard } from "@/Logic/SummonCard/UnpackRebateCard";
import { GetPopLayer, openedPopup } from "@/Logic/Utils/GameUtils";
import { PopLayer } from "@/Logic/Utils/PopLayer";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { Net } from "@/Protocol/Net";
import { prepareClient } from "@/testing/client";
import { clock } from "@/testing/clock";
import { ServerInside } from "@/testing/ServerInside";
import { run, tap, textOf } from "@/testing/stage";
import { BossboxLvInfoCell } from "./BossboxLvInfoCell";
import { mainsceneBossBox } from "./MainsceneBossBox.part";

beforeAll(prepareClient);

const { CTI_Diamond, CTI_Lightning } = proto.ConstItemID;

/** Closes whatever lies over the pass. */
async function closeOthers(): Promise<void> {
  // Children without a PopLayer, such as the home page's widget, are passed over.
  for (const child of runningScene()?.children ?? [])
    if (child.name !== "prefab_BossBoxLayer") child.get(PopLayer)?.hide();
  await run(0.5);
}

test("energy leads to rewards, the pass to more, and diamonds to the next level", async () => {
  clock.startOfWallClock = Date.UTC(2027, 0, 6, 4);
  const server = new ServerInside();
  const player = await server.logIn("collector");
  // At 10 energy a level, 13 make level 1 with 3 left over. One more level costs 50 diamonds.
  player.add({ [CTI_Lightning]: 13, [CTI_Diamond]: 60 });
  Role.Instance.RoleCup = 300;
  const widget = mainsceneBossBox(runningScene()!, { x: 320, y: 500 });
  Net.request(Ptl.BossBoxInfoReq);
  await run(0.5);
  expect(widget.reward_node.activeInTree).toBe(true);

  tap(widget.node);
  await run(2);
  // Once a season it offers itself.
  openedPopup("prefab/BossBox_EvilPassBuyPop")!.buyEvilPass();
  await run(1);
  expect(GetPopLayer("prefab/BossBox_EvilPassBuyPop")).toBeNull();
  const layer = openedPopup("prefab/BossBoxLayer")!;
  expect([layer.notBuynode1.active, layer.shouldBuynode1.active]).toEqual([true, false]);

  // Looks the row up afresh on each call, because the list reuses its cells for other levels as it
  // scrolls.
  const row = (level: number) =>
    layer.node.getAllBelow(BossboxLvInfoCell).find(({ curLevel }) => curLevel.text === `${level}`)!;
  const gold = player.role.gold;
  // The two taps follow each other with no time between them, so the second comes before the first
  // can have been answered.
  tap(row(1).rightItem.spr_item_icon.node);
  tap(row(1).rightItem.spr_item_icon.node);
  await run(1);
  expect(player.role.gold).toBeGreaterThan(gold);
  await closeOthers();
  // The tap was on level 1's free reward, yet the pass's reward of that level and the free one of
  // level 0 are received too: one claim takes several. The hero at level 0 has to be chosen
  // separately.
  expect(
    [row(1).leftItem, row(0).rightItem].map((item) => item.spr_already_received.node.active),
  ).toEqual([true, true]);

  const before = player.role.diamond;
  tap(row(2).opennowNode);
  await run(1);
  const shop = openedPopup("prefab/BossboxOpenNow")!;
  // The shop starts with one level picked, which would bring the player from 1 to 2.
  expect(textOf(shop.curUsedCnt.node)).toBe("2级");
  shop.onClickBuy();
  await run(4);
  // The server's diamonds and the client's record are checked together: 50 less on one side, level
  // 2 on the other.
  expect([player.role.diamond, Role.Instance.bossBoxData?.lv]).toEqual([before - 50, 2]);
  expect(layer.nextLevel.text).toBe("3");

  // Row 0 has to be scrolled into view first, or no cell would stand for it.
  layer.list.ScrollToCell(0, 0);
  await run(0.5);
  tap(row(0).leftItem.spr_item_icon.node);
  await run(1);
  const picker = openedPopup("prefab/SelfSelectCardLayer")!;
  const [hero] = picker.node.getAllBelow(UnpackRebateCard);
  tap(hero!.node);
  picker.onClickConfirm();
  await run(0.5);
  // The tap on level 0's reward now brings up the confirmation, as a hero has been picked.
  const ask = async () => {
    layer.list.ScrollToCell(0, 0);
    await run(0.5);
    tap(row(0).leftItem.spr_item_icon.node);
    await run(0.5);
    return openedPopup("prefab/ConfirmPassBossBoxTips")!;
  };
  // The question goes with the season.
  const question = await ask();
  // Sent by the server unasked, this answer tells the client of a season's end, and the open
  // question has to vanish with it.
  player.send(Ptl.OpenRankRewardRsp, { fightId: 1, rankData: player.role.rankData });
  await run(0.5);
  expect(question.valid).toBe(false);
  await closeOthers();
  // The server's has still to end.
  Role.Instance.evilData = true;
  (await ask()).onClickReceive();
  await run(1);
  // The record names the hero that was received, and the server's player must own exactly one of
  // it.
  const { OpenPassObCardId: id } = Role.Instance.bossBoxData!;
  expect(player.item(id)?.count).toBe(1);
  await closeOthers();

  // What is claimed counts and shows, though the page closes before the answer.
  server.delay = 0.5;
  Net.request(Ptl.BossBoxGetLvRewardReq);
  // Hidden while the answer is still half a second away, so the result can't depend on the open
  // page.
  layer.hide();
  await run(2);
  expect(GetPopLayer("prefab/PullCardResult")).not.toBeNull();
  expect([widget.reward_node.active, widget.bossBoxLv.text]).toEqual([false, "3"]);
});

test("at midnight the home page calls for the reward that the new day has opened", async () => {
  // One minute before 16:00 UTC, which is midnight eight hours east of it.
  clock.startOfWallClock = Date.UTC(2027, 0, 6, 15, 59);
  const player = await new ServerInside().logIn("early bird");
  Object.assign(player.role.rankData, { score: 300, historyMaxScore: 300 });
  Role.Instance.RoleCup = 300;
  // Energy enough for six levels, yet the widget stops at 2: that is the first level the day keeps
  // locked, and nextLevel shows the lock.
  player.add({ [CTI_Lightning]: 60 });
  const widget = mainsceneBossBox(runningScene()!, { x: 320, y: 500 });
  Net.request(Ptl.BossBoxGetLvRewardReq);
  await run(1);
  expect([widget.reward_node.active, widget.bossBoxLv.text]).toEqual([false, "2"]);
  // 70 seconds carry the clock past midnight. Nothing is requested by hand here, so the widget has
  // to come up to date by itself.
  await run(70);
  expect(widget.reward_node.active).toBe(true);
});
