/*
 * Tests the recommended decks from the button to the copied deck: a copy that reaches the server,
 * one refused for want of a lord, the red dot of two accounts, and the life of the host's button
 * to the guides. `useRows()` runs before each test, since one of them puts in table rows of its
 * own.
 */
import { beforeAll, beforeEach, expect, test } from "vitest";
import { type HostButton, screen } from "@/engine";
import { gameclub } from "@/Logic/GameClub/GameClubManager";
import { LoginData } from "@/Logic/Login/LoginData";
import { openPopup } from "@/Logic/Utils/GameUtils";
import { ChannelType } from "@/Table/enums";
import { tab } from "@/Table/table_gen";
import { connect, prepareClient, unread } from "@/testing/client";
import { runInside } from "@/testing/hosts";
import { logIn } from "@/testing/player";
import { ServerInside } from "@/testing/ServerInside";
import { emptyScene, find, run, tap, textOf } from "@/testing/stage";
import { useRows } from "@/testing/tables";
import { recommendButton } from "./recommendButton.part";

beforeAll(prepareClient);
beforeEach(() => useRows());

test("a whole deck goes into one of the player's own, on the real server", async () => {
  const player = await new ServerInside().logIn("copier");
  const [newcomers] = tab.Data.RecommendDeckTable;
  // Index 2 is the third deck, the one that `bt_team03` picks below.
  const deck = player.role.decks[2]!;
  // Changes the order first, so a deck that already held these cards can't pass without being
  // copied.
  deck.deckItems.reverse();
  recommendButton(emptyScene(), { x: 320, y: 568 });
  tap("btn_recommend");
  await run(0.5);
  tap("btn_copy");
  await run(0.1);
  tap("bt_team03");
  await run(0.5);
  expect(deck.deckItems.map((id) => player.itemById(id)?.staticId)).toEqual(newcomers?.CardIDList);
  expect(textOf("BlackTips")).toBe("卡组复制成功");
});

test("without its lord a deck can't be copied", async () => {
  connect();
  logIn();
  const { InitialCards } = tab.Data.GetKeyValue_ConfigTable();
  const deck = { CardIDList: [...InitialCards], LordID: 20002 };
  // The row has no `Pvp`, so it belongs to the second tab: the duels stay empty, and the deck
  // shows only after the tap on `togPve`.
  useRows({ RecommendDeckTable: [{ ID: 1, ...deck }] });
  emptyScene();
  const page = (await openPopup("prefab/RecommendPopNode", { showAction: false }))!;
  page.setView();
  await run();
  expect(page.list_view.IsCellVisible(0)).toBe(false);
  tap("togPve");
  await run();
  const before = unread();
  tap("btn_copy");
  await run(0.1);
  expect(textOf("BlackTips")).toBe("还没有集齐这个卡组的英雄和领主");
  // Nothing was sent: the refusal comes from the client alone.
  expect(unread()).toEqual(before);
});

test("the red dot shows until the player has been there, each for themselves", async () => {
  const dotOf = (uid: string) => {
    LoginData.Instance.uid = uid;
    // Each call builds a new button, whose dot comes from what is stored for that account.
    return recommendButton(emptyScene(), { x: 320, y: 568 }).node_recommend_reddot.active;
  };
  logIn();
  expect(dotOf("one")).toBe(true);
  tap("btn_recommend");
  await run(0.1);
  expect([dotOf("one"), dotOf("other")]).toEqual([false, true]);
});

test("WeChat's button to the guides lies where the page has room for it, as long as it is open", async () => {
  logIn();
  const made: object[] = [];
  const calls: string[] = [];
  const button: HostButton = {
    show: () => calls.push("show"),
    hide: () => {},
    onTap: () => {},
    destroy: () => calls.push("destroy"),
  };
  const system = { platform: "ios", screenHeight: 800, windowWidth: 320, windowHeight: 568 };
  const wx = {
    getSystemInfoSync: () => system,
    createGameClubButton: (options: object) => {
      made.push(options);
      return button;
    },
  };
  runInside({ wx }, ChannelType.ChannelType_WechatGame);
  const open = async () => {
    emptyScene();
    const page = (await openPopup("prefab/RecommendPopNode", { showAction: false }))!;
    page.setView();
    await run(0.1);
    return page;
  };
  // No link has been set yet, so no button is made in spite of the host.
  await open();
  expect(made).toEqual([]);

  gameclub.openLink_gonglue = "guides";
  const page = await open();
  const { x, y, width, height } = page.btnGonglue.worldBox();
  // The host measures from the top, in units twice as large. On a screen 1136 high, a box 71 high
  // at y 900 gets a top of (1136 - 900 - 71) / 2 = 82.5.
  const style = {
    left: x / 2,
    top: (screen.height - y - height) / 2,
    width: width / 2,
    height: height / 2,
  };
  expect(made).toMatchObject([{ type: "image", openlink: "guides", style }]);
  tap(find("close"));
  await run();
  expect(calls).toEqual(["show", "destroy"]);
  await open();
  // A friend's challenge, or the way back to the login.
  emptyScene();
  // Here the scene goes without the page being closed, and the host's button must go with it.
  await run();
  expect(calls).toEqual(["show", "destroy", "show", "destroy"]);
});
