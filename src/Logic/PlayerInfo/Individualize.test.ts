/*
 * Tests the choice of heads, frames and titles against a server that runs inside the test. `enter`
 * logs a player in and gives them a few things, `open` shows the popup, and taps do the rest. What
 * is worn is then compared on both sides: `role` is the server's record, `Role.Instance` the
 * client's. The last tests look at the lists of titles by themselves.
 */
import { beforeAll, expect, test } from "vitest";
import type { Node } from "@/engine";
import { Role } from "@/Logic/Common/account/Role";
import { SimpleItem } from "@/Logic/Common/items/SimpleItem";
import { GetPopLayer, openedPopup, openPopup } from "@/Logic/Utils/GameUtils";
import type { proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { prepareClient } from "@/testing/client";
import { lendTitleBadges } from "@/testing/lobby";
import { ServerInside } from "@/testing/ServerInside";
import { clock, emptyScene, find, run, tap, textOf } from "@/testing/stage";
import type { Player } from "../../../server/players/Player";
import { titlesOf } from "../../../server/players/titles";
import { openProfile } from "./openProfile";
import { TitleCell } from "./TitleCell";

beforeAll(prepareClient);

async function enter(): Promise<Player> {
  const player = await new ServerInside().logIn("dandy");
  // One head and one frame are owned, so each kind has something to pick and something to be
  // refused. The same goes for titles, where 102 is missing.
  player.add({ 14050: 1, 304: 1 });
  titlesOf(player).titles = [101, 402];
  await run(0.1);
  return player;
}

async function open(): Promise<void> {
  // The badges must be there before the popup draws any title.
  lendTitleBadges();
  const wardrobe = await openPopup("prefab/Individualize");
  wardrobe?.setSelfTitle(Role.Instance.RoleData.titleID);
  await run(0.5);
}

const isOpen = () => GetPopLayer("prefab/Individualize") !== null;
/** The last one. */
const tip = () => textOf("BlackTips").split("\n").at(-1);

async function press(name: string): Promise<void> {
  tap(name);
  await run(0.4);
}

test.each([
  {
    what: "head",
    tab: "togHeads",
    owned: 14050,
    missing: 14170,
    refusal: "只能选择已经拥有的英雄",
    reminder: "请选择头像！",
  },
  {
    what: "frame",
    tab: "togFrames",
    owned: 304,
    missing: 303,
    refusal: "未获得该头像框",
    reminder: "请选择头像框！",
  },
] as const)("a $what is put on once it is picked, if it is owned", async (face) => {
  const { role } = await enter();
  await open();
  await press(face.tab);
  // The popup holds the same id more than once. Asking for a visible, touchable item leaves out
  // the hidden list and the icon in the preview.
  const item = (id: number) =>
    find("window")
      .getAllBelow(SimpleItem)
      .find((each) => each.node.activeInTree && each.node.touchable && each.getItemId() === id)!;
  const worn = ({ indexCard, avatarFrame }: proto.RoleData) =>
    face.what === "head" ? indexCard : avatarFrame;
  const before = worn(role);

  tap(item(face.missing).ItemsIcon.node);
  await run(0.4);
  expect(tip()).toBe(face.refusal);
  await press("btn_use");
  // The tap on what isn't owned picked nothing, so the button asks for a choice and the server's
  // record stays as it was.
  expect([tip(), worn(role)]).toEqual([face.reminder, before]);

  tap(item(face.owned).ItemsIcon.node);
  tap("btn_use");
  // A second tap before the answer to the first must do no harm: the item is worn and the popup
  // closes.
  tap("btn_use");
  await run(0.5);
  expect([worn(role), worn(Role.Instance.RoleData), isOpen()]).toEqual([
    face.owned,
    face.owned,
    false,
  ]);
});

const titleCell = (id: number): TitleCell =>
  find("window")
    .getAllBelow(TitleCell)
    .find(({ titleName }) => titleName.node.child(String(id)))!;

/**
 * Titles 101 and 402 are owned, 102 is not.
 */
const marked = (): boolean[] => [101, 102, 402].map((id) => titleCell(id).selecttog.checked);

test("a title is worn if it is owned; one of the season tells when it ends", async () => {
  const { role } = await enter();
  await open();
  tap("togTitles");
  tap("btn_use");
  await run(0.4);
  expect(tip()).toBe("请选择称号！");

  tap(titleCell(102).selecttog.node);
  await press("btn_use");
  // Unlike a face, a missing title can be marked; it is refused only when it is to be used.
  expect([tip(), marked(), role.titleID]).toEqual(["未获得选择的称号！", [false, true, false], 0]);
  expect(textOf("preview")).not.toContain("到期时间");

  // This title may be in another group than 102, yet the mark must move and not double.
  tap(titleCell(402).selecttog.node);
  expect(marked()).toEqual([false, false, true]);
  expect(textOf("preview")).toMatch(/赛季亚军\n赛季排行获得\n到期时间: \d+天/);
  tap("btn_use");
  tap("btn_use");
  await run(0.5);
  expect([role.titleID, Role.Instance.RoleData.titleID, isOpen()]).toEqual([402, 402, false]);

  await open();
  await press("togTitles");
  // Opened anew, the popup marks the title now worn, which `open` passes in from the client's
  // record.
  expect(marked()).toEqual([false, false, true]);
});

test("titles that come once the player looks at heads again stay out of sight", async () => {
  await enter();
  Role.Instance.RoleData.titleID = 101;
  await open();
  const before = textOf("preview");
  tap("togTitles");
  // Goes back before the titles have had time to arrive, so the late ones must not write over the
  // head in the preview.
  tap("togFaces");
  await run(0.5);
  expect(textOf("preview")).toBe(before);
});

test("a tap on another player's title lists all by what they were won for", async () => {
  await enter();
  lendTitleBadges();
  await openProfile("r199");
  await run(0.5);
  tap("node_title");
  await run(0.5);
  const { titleGroups } = openedPopup("prefab/SelectTitle")!;
  const { fight_layout, level_layout, fuhua_layout } = titleGroups;
  // A group counts as shown when it is visible and has something in it.
  const isShown = ({ activeInTree, children }: Node) => activeInTree && children.length > 0;
  expect([fight_layout, level_layout, fuhua_layout].map(isShown)).toEqual([true, true, false]);
});

test("titles of a season stand with the fights'; unknown ones are left out", async () => {
  emptyScene();
  lendTitleBadges();
  const list = (await openPopup("prefab/SelectTitle"))!;
  // The table of titles has no 9999, so one cell is expected and not two. This list is only for
  // looking, so its cell has no visible toggle.
  list.setView([402, 9999], 402, true);
  await run(0.3);
  expect(list.titleGroups.fight_layout.children).toHaveLength(1);
  expect(titleCell(402).spTime.activeInTree).toBe(true);
  expect(titleCell(402).selecttog.node.activeInTree).toBe(false);
});

test("a list that is filled anew while it still grows holds each title once", async () => {
  emptyScene();
  const { titleGroups } = (await openPopup("prefab/SelectTitle"))!;
  // Each cell moves the clock on by 2 milliseconds, so the filling uses up its time and spreads
  // over several frames.
  const fill = () => titleGroups.fill(tab.Data.TitleTable, () => clock.moveTo(clock.now() + 0.002));
  fill();
  await run(0.05);
  // Starts while the first filling is still under way. If that one went on, there would be more
  // cells than titles in the table.
  fill();
  await run(3);
  expect(find("window").getAllBelow(TitleCell)).toHaveLength(tab.Data.TitleTable.length);
});
