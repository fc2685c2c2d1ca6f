import { beforeAll, expect, test } from "vitest";
import { Role } from "@/Logic/Common/account/Role";
import { RedDotType, ReddotManager } from "@/Logic/Common/redDots/ReddotManager";
import { openedPopup } from "@/Logic/Utils/GameUtils";
import { ChannelType } from "@/Table/enums";
import { prepareClient } from "@/testing/client";
import { enterLobby } from "@/testing/enterLobby";
import { runInside } from "@/testing/hosts";
import { leavePopups, press } from "@/testing/press";
import { ServerInside } from "@/testing/ServerInside";
import { emptyScene, run, tap } from "@/testing/stage";
import { willingHost } from "@/testing/willingHosts";
import { GameClubItemNode, QQGameClubItemNode } from "./ClubItemNode";

beforeAll(prepareClient);

const isRed = (type: RedDotType) => ReddotManager.getInstance().GetRedDotVisible(type);

test("a visit to the page at WeChat counts once a day, and each reward comes once", async () => {
  const { host, clubButton } = willingHost("visitor");
  runInside({ wx: host }, ChannelType.ChannelType_WechatGame);
  await enterLobby(new ServerInside(), "visitor", 0);
  await press("游戏圈");
  const page = openedPopup("prefab/GameClubViewNode")!;
  expect([page.daily.btnGet.active, page.daily.lbprogress.text]).toEqual([false, "0/1"]);
  expect(isRed(RedDotType.GameClub_Red)).toBe(true);

  clubButton.tap();
  // The second visit of the day must not count: the ladder would show "2/3" further down instead
  // of "1/3".
  clubButton.tap();
  await run(0.5);
  const before = Role.Instance.Diamond;
  tap(page.daily.btnGet);
  // Tapped again before the answer can be there. The sum below allows for one reward of 10, not
  // 20.
  tap(page.daily.btnGet);
  await run(0.5);
  expect([Role.Instance.Diamond, page.daily.spr_already_received.active]).toEqual([
    before + 10,
    true,
  ]);
  // The host's button would lie over the reward.
  expect(() => clubButton.tap()).toThrow("not on the screen");
  await press("确 定");
  clubButton.tap();

  const days = () =>
    page.scrollView.node.getAllBelow(GameClubItemNode).map(({ lbprogress }) => lbprogress.text);
  // One visit fills the row for day 1 and is the first of three for the next row.
  expect(days().slice(0, 2)).toEqual(["1/1", "1/3"]);
  await press("领取");
  // The claimed row has left the list, so the row for day 3 is now the first.
  expect(days()[0]).toBe("1/3");
  // The player is called into a fight.
  emptyScene();
  // Emptying the scene destroys the popup, and its `onDestroy` has to take the host's button
  // along.
  expect(() => clubButton.tap()).toThrow("not on the screen");
});

test("the social page leads there, too", async () => {
  const { host, clubButton } = willingHost("friend");
  runInside({ wx: host }, ChannelType.ChannelType_WechatGame);
  await enterLobby(new ServerInside(), "friend", 0);
  tap("toggleAlliance");
  await press("游戏圈");
  clubButton.tap();
});

test("on QQ the game itself is shared: what was claimed stays in the list", async () => {
  runInside({ qq: willingHost("").host }, ChannelType.ChannelType_Shouq);
  await enterLobby(new ServerInside(), "penguin", 0);
  await press("游戏圈");
  const page = openedPopup("prefab/QQGameClubViewNode")!;
  // The daily item comes first because the layout adds it before the scroll area.
  const [daily, first] = page.node.getAllBelow(QQGameClubItemNode);
  expect([daily!.lbprogress.text, first!.btnGet.active]).toEqual(["0/1", false]);
  await press("分 享");
  await run(4);
  expect([daily!.lbprogress.text, first!.btnGet.active]).toEqual(["1/1", true]);
  // The same nodes can be used through both rounds, since `setList` refills rows instead of making
  // new ones.
  for (const row of [first, daily]) {
    const { Diamond, Gold } = Role.Instance;
    tap(row!.btnGet);
    await press("确 定");
    // A change in either of the two is enough, as the rewards may differ in kind.
    expect([Role.Instance.Diamond, Role.Instance.Gold]).not.toEqual([Diamond, Gold]);
    expect(row!.spr_already_received.active).toBe(true);
  }
  await leavePopups();
});
