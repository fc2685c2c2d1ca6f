/*
 * Plays the gifts through from the lobby, with a server running inside the test. The hero arrives,
 * the free gift is claimed, a locked one is refused, and after a level more the next gift is
 * bought. Every step waits with run, so that messages and popups can get through before the result
 * is checked.
 */
import { beforeAll, expect, test } from "vitest";
import { RedDotType } from "@/Logic/Common/redDots/RedDotType";
import { ReddotManager } from "@/Logic/Common/redDots/ReddotManager";
import { openedPopup } from "@/Logic/Utils/GameUtils";
import { prepareClient } from "@/testing/client";
import { enterLobby } from "@/testing/enterLobby";
import { closePopups } from "@/testing/lobby";
import { ServerInside } from "@/testing/ServerInside";
import { find, run, tap, textOf } from "@/testing/stage";
import { newHeroNow } from "../../../server/players/newHeroes";
import { CardLvGiftButton } from "./CardLvGiftButton";
import { CardLvGiftItem } from "./CardLvGiftItem";
import { cardlvManager } from "./CardLvGiftManager";

beforeAll(prepareClient);

const isRed = () => ReddotManager.getInstance().GetRedDotVisible(RedDotType.CardLvGift_Red);

async function closeAll(): Promise<void> {
  await run(1);
  closePopups();
  await run(0.5);
}

test("a hero's level brings gifts: one to claim, others to buy, and news once", async () => {
  const server = new ServerInside();
  const player = await enterLobby(server, "trainer", 100);
  player.add({ [newHeroNow()]: 1 });
  await run(0.5);
  expect([find("btnCardLvGift").active, isRed()]).toEqual([true, true]);

  const open = async () => {
    find("btnCardLvGift").get(CardLvGiftButton)!.press();
    await run(1);
    return openedPopup("prefab/CardLvGiftViewNode")!;
  };
  // Looks the rows up afresh at each use; the place is the position in the list, where gifts that
  // are used up come last.
  const row = (popup: Awaited<ReturnType<typeof open>>, place: number) =>
    popup.node.getAllBelow(CardLvGiftItem)[place]!;
  let popup = await open();
  expect(isRed()).toBe(false);
  const { gold } = player.role;
  tap(row(popup, 0).receiveNode);
  // The second tap comes before the first answer could arrive; the gift must still be paid out
  // once, 1000 gold and not 2000.
  tap(row(popup, 0).receiveNode);
  await run(1);
  expect(player.role.gold - gold).toBe(1000);
  expect(row(popup, 0).receivedNode.active).toBe(true);

  // Not yet.
  row(popup, 1).onBtnBuy();
  // Calls the handler of a gift whose level the hero lacks: a tip must appear and the gold stay as
  // it was.
  await run(1);
  expect(textOf("BlackTips")).toContain("英雄未到");
  expect(player.role.gold - gold).toBe(1000);
  // The popup has to be closed, since it is on loading that it marks gifts as seen and on a new
  // view that it sorts them.
  await closeAll();

  const hero = player.item(newHeroNow())!;
  hero.level = 2;
  // The added copy gives the client an item update, on which checkLevel finds level 2 above the 1
  // it remembered.
  player.add({ [newHeroNow()]: 1 });
  await run(0.5);
  expect(isRed()).toBe(true);
  popup = await open();
  // Place 0 is now the gift for level 2, because the claimed one has moved to the end.
  tap(row(popup, 0).buyNode);
  await run(2);
  expect([cardlvManager.getBuyCnt(2), row(popup, 0).lbLimit.text]).toEqual([1, "限购:1/2"]);
});
