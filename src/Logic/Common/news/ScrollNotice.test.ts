/*
 * Checks when the banner shows a notice and when it holds one back. Each test starts with a fresh
 * banner in an empty scene, feeds it server messages through `announce`, lets time pass with `run`
 * and reads the result from `shown`.
 */
import { beforeAll, beforeEach, expect, test } from "vitest";
import { keepAcrossScenes } from "@/engine";
import { MainScene } from "@/Logic/Main/MainScene";
import { NodeLayerName } from "@/Logic/Main/NodeLayerName";
import { getServerUtcTime, openPopup } from "@/Logic/Utils/GameUtils";
import { Ptl, type proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { connect, prepareClient, receive } from "@/testing/client";
import { openLobby } from "@/testing/lobby";
import { emptyScene, run, tap } from "@/testing/stage";
import { ScrollNotice } from "./ScrollNotice";
import scrollNotice from "./ScrollNotice.layout";

let banner: ScrollNotice;

beforeAll(prepareClient);
beforeEach(() => {
  connect();
  open();
});

function open(scene?: string): void {
  banner = scrollNotice.instantiate();
  emptyScene(scene).addChild(banner.node);
}

/** Times count from now. */
function announce(notice: Partial<proto.ScrollNoticeInfo>): void {
  const now = getServerUtcTime();
  const { beginTimeUTC = 0, endTimeUTC = 9999 } = notice;
  // The begin and end in `notice` are offsets in seconds. The sums are spread last into the
  // message below, so that they replace the raw offsets.
  const times = { beginTimeUTC: now + beginTimeUTC, endTimeUTC: now + endTimeUTC };
  const notices = [{ ID: 1, playInterval: 60, contentTXT: "你好", ...notice, ...times }];
  receive(Ptl.ScrollNoticeRsp, { notices } as Partial<proto.Msg_ScrollNoticeRsp>);
}

/**
 * An empty string stands for a hidden banner, whatever text it still holds.
 */
const shown = () => (banner.bgnode.activeInTree ? banner.txt.text : "");

test("a notice begins in its time, and runs past again until it ends", async () => {
  announce({ beginTimeUTC: 30, endTimeUTC: 100 });
  const seen: boolean[] = [];
  // The looks fall at 29, 32, 52, 92 and 152 seconds. The notice begins at 30, has run past by 52,
  // comes again at 90, and at 150 it is beyond its end at 100.
  for (const wait of [29, 3, 20, 40, 60]) {
    await run(wait);
    seen.push(shown() !== "");
  }
  expect(seen).toEqual([false, true, false, true, false]);
});

test("one that was closed leaves the player alone for a while", async () => {
  const { ScrollNoticeHideTime } = tab.Data.GetKeyValue_ConfigTable();
  announce({});
  tap("close");
  announce({ ID: 2, playInterval: 1, contentTXT: "再来" });
  // Looks 2 seconds before the pause is over and 2 seconds after it.
  await run(ScrollNoticeHideTime - 2);
  expect(shown()).toBe("");
  await run(4);
  expect(shown()).toBe("再来");
});

test("a text waits while a pop-up is open, also one that runs already", async () => {
  announce({});
  await run(1);
  expect(shown()).toBe("你好");
  const popup = await openPopup("prefab/ItemDesPop");
  announce({ ID: 2, contentTXT: "再来" });
  // There is no wait before this, because a new notice makes the banner check at once whether it
  // must hide.
  expect(shown()).toBe("");
  await run(30);
  popup?.hide();
  await run(1.2);
  expect(shown()).toBe("你好");
  await run(4);
  expect(shown()).toBe("再来");
});

test("a text that comes due in a fight waits for its end, and leaves the login alone", async () => {
  // The banner has to outlive the change of scenes below.
  keepAcrossScenes(banner.node);
  announce({});
  await run(30);
  emptyScene("FightPvEScene");
  // The interval of 60 seconds runs out here, 70 seconds after the announcement, so the text comes
  // due in the middle of the fight.
  await run(40);
  expect(shown()).toBe("");
  emptyScene("MainScene");
  await run(1.2);
  expect(shown()).toBe("你好");
  emptyScene("LoginScene");
  await run(1.2);
  expect(shown()).toBe("");
});

test("neither the lobby's menu is covered nor what its other pages have there", async () => {
  const lobby = await openLobby();
  await run();
  // From here on `shown` reads the lobby's own banner instead of the one opened before the test.
  banner = MainScene.scrollNotice!.get(ScrollNotice)!;
  announce({});
  await run(0.5);
  expect(shown()).toBe("你好");
  tap("morebutton");
  await run(0.5);
  expect(shown()).toBe("");
  tap("morebutton");
  await run(0.5);
  expect(shown()).toBe("你好");
  for (const [page, text] of [
    [NodeLayerName.DeckLayer, ""],
    [NodeLayerName.BattleLayer, "你好"],
  ] as const) {
    lobby.showNodeLayer(page);
    await run(1);
    expect(shown()).toBe(text);
  }
});
