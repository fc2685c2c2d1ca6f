/*
 * Checks what the friends' board tells WeChat under both schemes. A pretended host supplies the
 * canvas, and spies collect the outgoing messages in one list, in the order in which they are
 * sent.
 */
import { beforeAll, beforeEach, expect, test, vi } from "vitest";
import { openPopup } from "@/Logic/Utils/GameUtils";
import { SdkManager } from "@/Logic/Utils/SdkManager";
import { tab } from "@/Table/table_gen";
import { connect, prepareClient } from "@/testing/client";
import { runInside } from "@/testing/hosts";
import { logIn } from "@/testing/player";
import { emptyScene, run, tap } from "@/testing/stage";
import { useRows } from "@/testing/tables";

beforeAll(prepareClient);
beforeEach(() => {
  emptyScene();
  connect();
});

/** The friends' board at WeChat, and what WeChat is told of it. */
async function openFriends(scheme: number) {
  useRows({ ConfigTable: { ...tab.Data.GetKeyValue_ConfigTable(), WeChatRankSchemeIdx: scheme } });
  // Starts at 1 by 1, so that a change to the view's size can be seen.
  const canvas = { width: 1, height: 1 };
  const wx = { getOpenDataContext: () => ({ canvas }) };
  runInside({ wx }, tab.ChannelType.ChannelType_WechatGame);
  const sdk = SdkManager.Instance;
  const told: unknown[] = [];
  // Both ways of sending write to the same list. The spies must be in place before the friends'
  // tab is tapped, since that tap already sends.
  vi.spyOn(sdk, "PostMsg").mockImplementation((message) => told.push(message));
  vi.spyOn(sdk, "PostSubContextMsg").mockImplementation((key) => told.push(key));
  logIn();
  const popup = (await openPopup("prefab/RankingListPopLayer", { showAction: false }))!;
  popup.initData();
  await run();
  tap(popup.amongTabs[1]!.node);
  return { popup, canvas, told };
}

test("WeChat is told what to draw, and how large; the alliances stay away", async () => {
  const { popup, canvas, told } = await openFriends(2);
  const { view, spr_loading_bg, node_arrows } = popup.friends;
  const { width, height } = view.node;
  const name = view.view_name;
  expect(canvas).toEqual({ width, height });
  const paging = (args: object) => ({ what: "action_paging", arguments: { ...args, view: name } });
  // Enabling the view announces it first; then come the ranking's name and page 0. splice empties
  // the list, so the next check sees only what follows.
  expect(told.splice(0)).toEqual([
    { what: "action_init_context", arguments: { view: name, bound: { width, height } } },
    { what: name, arguments: { key: "pvpRanking" } },
    paging({ page: 0 }),
  ]);
  expect(popup.boardTabs.map(({ node }) => node.active)).toEqual([true, false, true]);
  expect([spr_loading_bg.active, node_arrows.active]).toEqual([true, true]);
  // Just past the 2 seconds after which the cover goes.
  await run(2.1);
  expect(spr_loading_bg.active).toBe(false);

  tap(popup.boardTabs[2]!.node);
  // Only the first message matters here; splice also drops the paging that comes with it.
  expect(told.splice(0)[0]).toEqual({ what: name, arguments: { key: "pveRanking" } });
  view.pageDown();
  expect(told).toEqual([paging({ offset: 1 })]);

  tap(popup.amongTabs[0]!.node);
  await run();
  // Coming back from the friends' co-operation ranking leads to the first board, not to the third.
  expect(popup.boards.map(({ activeInTree }) => activeInTree)).toEqual([true, false, false]);
  expect(popup.boardTabs[1]!.node.active).toBe(true);
});

test("by the first scheme WeChat needs no more than the ranking's name", async () => {
  const { popup, told } = await openFriends(1);
  // The message left out is the one that announces the view, which is sent under this scheme too.
  // After it comes the bare name, with no paging.
  expect(told.slice(1)).toEqual(["pvpRanking"]);
  expect(popup.friends.node_arrows.active).toBe(false);
});
