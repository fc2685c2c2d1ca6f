/*
 * Plays through a week of study with a real player on a server running inside the test, so no
 * answer is written by hand. The steps build on each other: the player joins an alliance, hands in
 * books, trades for a missing material, claims the day's reward, and draws a card once the clock
 * has passed into the next week. Time on the server is moved with `moveClock`, while `run` gives
 * the client time to receive and show the results.
 */
import { beforeAll, expect, test } from "vitest";
import { atOnce, runningScene } from "@/engine";
import { ChatShareMaterialDetail } from "@/Logic/Chat/cells/ChatShareMaterialDetail";
import { ManagerLocalChatMsg } from "@/Logic/Chat/ManagerLocalChatMsg";
import { RedDotType, ReddotManager } from "@/Logic/Common/redDots/ReddotManager";
import { openedPopup } from "@/Logic/Utils/GameUtils";
import { proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { prepareClient } from "@/testing/client";
import { closePopups } from "@/testing/lobby";
import { ServerInside } from "@/testing/ServerInside";
import { run, tap, textOf } from "@/testing/stage";
import { nextWeek, now } from "../../../../server/time";
import { DefaultEnterPageType, FightFromWhichLayer } from "../AllianceCommonInterface";
import { NewAllianceTog } from "../AllianceDataCacheManager";
import { allianceWindow } from "../allianceWindow.part";
import { AllianceStudyManager } from "./AllianceStudyManager";
import { NewAllianceStudy } from "./NewAllianceStudy";
import { StudyCardSlot } from "./NewAllianceStudyAwardCell";

const { AllianceChannel } = proto.ChatChannelType;
const BOOK = 203;

beforeAll(prepareClient);

async function press(button: string): Promise<void> {
  tap(button);
  await run(0.5);
}

test("a week of study: work, trade with robots, and a card at its end", async () => {
  const server = new ServerInside();
  const player = await server.logIn("student");
  const { world } = server;
  // Study belongs to an alliance, so the player joins one before the window is built.
  world.alliances.ask(player, world.alliances.find("ra2")!);
  await run(0.5);
  closePopups();
  FightFromWhichLayer.getInstance().DefaultEnterPageState = DefaultEnterPageType.SocialType;
  const edges = { left: 8, right: 8, top: 140, bottom: 116 };
  const window = atOnce(allianceWindow(runningScene()!, edges));
  window.node.active = true;
  window.onSelectTog(NewAllianceTog.study);
  await run(0.5);
  const page = window.node.getBelow(NewAllianceStudy)!;
  const shown = () => textOf(page.node);
  expect(shown()).toContain("0/100");

  // Nine books at 10 points each make 90, which leaves the day one hand-in short of 100.
  player.add({ [BOOK]: 9 });
  await run(0.2);
  for (let i = 0; i < 9; i++) {
    tap(page.materials[3]!.node);
    await run(0.1);
  }
  expect(shown()).toContain("90/100");

  // A robot offers what is missing.
  const boss = AllianceStudyManager.getInstance().roleData!.todayBossId;
  const needed = tab.Data.AllianceStudyBossTableByID.getValue(boss)!.NeedItem;
  // Gives one of each listed material except the one today's boss needs. If 211 is needed, the
  // player gets only 212 and has something to give in exchange.
  player.add(Object.fromEntries([211, 212].filter((id) => id !== needed).map((id) => [id, 1])));
  world.moveClock(601);
  window.onSelectTog(NewAllianceTog.chat);
  await run(1);
  tap(window.node.getBelow(ChatShareMaterialDetail)!.node_offer);
  await run(0.5);
  tap(openedPopup("prefab/newAlliance/NewAllianceStudyChange")!.btn_trade);
  await run(0.5);
  // Exactly one has arrived on the server's side, not only in the client's popup.
  expect(player.item(needed)?.count).toBe(1);
  const offer = ManagerLocalChatMsg.getInstance().getLocalMsgCache(AllianceChannel)?.at(-1);
  // The offer kept in the chat cache must have changed too, as its ending now marks it as done.
  expect(offer?.content.endsWith("|1")).toBe(true);
  closePopups();
  await run(0.5);

  window.onSelectTog(NewAllianceTog.study);
  await run(0.5);
  tap(page.materials[0]!.node);
  await run(0.5);
  expect(shown()).toContain("100/100");
  // Copied before the claim, because `player.role` is read again afterwards for the comparison.
  const { diamond } = player.role;
  tap(page.dayReward.node);
  await run(0.5);
  expect(player.role.diamond).toBe(diamond + 20);
  closePopups();
  await run(0.5);

  // Lands 60 past the turn of the week, clear of the boundary itself.
  world.moveClock(nextWeek() - now() + 60);
  await run(1);
  const isRed = () => ReddotManager.getInstance().GetRedDotVisible(RedDotType.AllianceStudyRed);
  expect([shown().includes("阶段0"), isRed()]).toEqual([true, true]);
  await press("btn_award");
  const cards = () => runningScene()!.getAllBelow(StudyCardSlot);
  // Takes the first card whose cover is really visible, so one that nobody has drawn.
  tap(cards().find(({ node_cover }) => node_cover.activeInTree)!.node_cover);
  await run(0.5);
  expect(isRed()).toBe(false);
  expect(cards().map(({ lb_name }) => lb_name.text)).toContain(player.role.name);
});
