/*
 * Runs the ending for experienced players through its real popup: what a win brings, what the
 * lobby learns, what advice a defeat gives and in which order the stages come. Each test starts
 * from a logged-in player, an empty scene and fresh fighters; end then sends a message and waits
 * for the delayed part. The variables screen and left are shared, so a test reads the popup it
 * opened last.
 */
import { beforeAll, beforeEach, expect, test } from "vitest";
import { Role } from "@/Logic/Common/account/Role";
import { SimpleItem } from "@/Logic/Common/items/SimpleItem";
import { FightMsgManager } from "@/Logic/Fight/FightMsgManager";
import { FailNotDownScore } from "@/Logic/Season/FailNotDownScore";
import { openedPopup, openPopup } from "@/Logic/Utils/GameUtils";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { connect, prepareClient, receive, sent } from "@/testing/client";
import { fighter, openFight, opponent } from "@/testing/fight";
import { logIn } from "@/testing/player";
import { emptyScene, run, tap, textOf } from "@/testing/stage";
import { LastResult, NewFightEndAfterGuide } from "./NewFightEndAfterGuide";
import { OnlyCupItem } from "./OnlyCupItem";

const { RewardType_ItemType, RewardType_BoxType } = tab.RewardType;
/**
 * The item's id. Boxes are numbered on their own, so a box can have the same one.
 */
const GOLD = 1;

/**
 * Turns true when the screen calls its leave callback, which is how a test sees that the player
 * got out.
 */
let left = false;
let screen: NewFightEndAfterGuide;

beforeAll(prepareClient);
beforeEach(() => {
  left = false;
  // A static field outlives the popup, so without this reset a test would start from the result of
  // the one before.
  NewFightEndAfterGuide.fightResultWin = LastResult.None;
  logIn();
  emptyScene();
  connect();
  FightMsgManager.Clear();
  // With 9 wins in 19 earlier fights, this one is the twentieth: a win makes 50%, a loss 45%.
  FightMsgManager.Instance.myFightData = fighter({ pvpWinCount: 9, pvpCount: 19 });
  FightMsgManager.Instance.otherFightData = opponent();
});

async function end(changes: Partial<proto.Msg_FightEnd>): Promise<void> {
  const popup = await openPopup("prefab/NewFightEndAfterGuide");
  screen = popup!;
  screen.setFightEndData(new proto.Msg_FightEnd(changes), () => {
    left = true;
  });
  // The wait goes past the first second, so that the filled-in result can be read.
  await run(1.1);
}

const reward = (rewardType: tab.RewardType, rewardId: number, rewardCount: number) =>
  new proto.RewardSimpleInfo({ rewardType, rewardId, rewardCount });

const extra = (gold: number, rankScore = 0) => new proto.FightExtraReward({ gold, rankScore });

/** The bonus rows that show, and the items below them. */
function prizes() {
  const { Win_award_1, Win_award_2, Win_award_3, Win_award_4, rewardLayout } = screen;
  const rows = [Win_award_1, Win_award_2, Win_award_3, Win_award_4];
  // A cell is either a score or an item, and each keeps its amount in a different label; whichever
  // component is found supplies the text.
  const items = rewardLayout.children.map(
    (node) => node.get(OnlyCupItem)?.cnt.text ?? node.get(SimpleItem)?.ItemsCn.text,
  );
  // A hidden row yields false instead of its text, so an expected "+0" means that the row does
  // show.
  return { rows: rows.map(({ node, lbl_gold }) => node.active && lbl_gold.text), items };
}

const gold = reward(RewardType_ItemType, GOLD, 50);

// Each case lists the message, the four rows, the item cells and the cups for the lobby. Gold adds
// up over the rows: 50 + 10 + 20 = 80. Cups are doubled only in the cell: (20 + 5) * 2 = 50, while
// the lobby gets 25. With 40 tournament points, the 30 for the arena get no cell.
test.each<[string, Partial<proto.Msg_FightEnd>, (string | false)[], string[], number]>([
  ["nothing", {}, [false, false, false, false], [], 0],
  [
    "gold with bonuses",
    { rewards: [gold], continuousWinReward: extra(10), dailyFirstWinReward: extra(20) },
    ["+50", "+10", "+20", false],
    ["x80"],
    0,
  ],
  [
    "a box with the number of gold, which the bonus doesn't go to",
    { rewards: [reward(RewardType_BoxType, GOLD, 1)], continuousWinReward: extra(10) },
    [false, "+10", false, false],
    ["x1"],
    0,
  ],
  [
    "cups that count double",
    { changeCup: 20, continuousWinReward: extra(0, 5), doubleScoreBuff: true },
    [false, "+0", false, false],
    ["x50"],
    25,
  ],
  [
    "tournament score, which leaves no room for the arena's",
    { addPeakMatchScore: 40, addArenaContestScore: 30, rewards: [gold] },
    ["+50", false, false, false],
    ["x40", "x50"],
    0,
  ],
])("a win brings %s", async (_what, changes, rows, items, cups) => {
  await end({ isWin: true, ...changes });
  expect([prizes(), Role.Instance.AddCup]).toEqual([{ rows, items }, cups]);
});

test("what the lobby and both sides learn of a win, a loss and a training", async () => {
  const { ArenaContest, Training } = proto.FightType;
  const outcomes = [];
  // Each round sets the previous result first, so that a value left over from it would be noticed.
  for (const [changes, before] of [
    [{ isWin: true, changeCup: 20, otherChangeCup: 18 }, LastResult.None],
    [{ isWin: true, changeCup: 20, otherChangeCup: 500 }, LastResult.None],
    [{ changeCup: 15, otherChangeCup: 18, watchAdCount: 2 }, LastResult.Won],
    [{ isWin: true, fightType: ArenaContest, addArenaContestScore: 30 }, LastResult.Lost],
    [{ fightType: ArenaContest }, LastResult.None],
    [{ isWin: true, fightType: Training }, LastResult.Training],
  ] as const) {
    NewFightEndAfterGuide.fightResultWin = before;
    await end(changes);
    const { mine_info_node: mine, other_node: other, add_cups, decr_cups } = screen;
    // At most one of the two labels is expected to show; when neither does, the change is
    // undefined.
    const change = [add_cups, decr_cups].find(({ node }) => node.active)?.text;
    const rates = [mine.lbl_winrate.text, other.lbl_winrate.text];
    const { changeCup } = FailNotDownScore;
    const { fightResultWin } = NewFightEndAfterGuide;
    outcomes.push([change, ...rates, other.lbl_cups.text, changeCup, fightResultWin]);
    // Closes the popup before the next round opens its own.
    screen.hide();
    await run(0.3);
  }
  // The opponent's 120 cups move against the player's: 120 - 18 = 102 after a win, 120 + 18 = 138
  // after a loss, and a drop of 500 stops at 0. Only the defeat that cost cups leaves 15 in
  // FailNotDownScore, and the next round finds 0 there again. A training ends with None, even when
  // it was won.
  expect(outcomes).toEqual([
    ["+20", "50.00%", "60%", "102", 0, LastResult.Won],
    ["+20", "50.00%", "60%", "0", 0, LastResult.Won],
    ["-15", "45.00%", "60%", "138", 15, LastResult.Lost],
    ["+30", "50.00%", "60%", "120", 0, LastResult.Won],
    [undefined, "45.00%", "60%", "120", 0, LastResult.Lost],
    [undefined, "50.00%", "60%", "120", 0, LastResult.None],
  ]);
});

test("who loses the first fight hasn't won any", async () => {
  FightMsgManager.Instance.myFightData = fighter();
  await end({});
  // A calculated rate would have two decimals, so "0%" shows that the text for a first fight was
  // used.
  expect(screen.mine_info_node.lbl_winrate.text).toBe("0%");
});

// The columns are towers on the field, silver left, the last thief's id, whether the player gave
// up, and what the first advice must say. Giving up overrides the rest: silver and thief are both
// set in that case, yet the general advice comes first.
test.each<[string, number, number, number, boolean, RegExp]>([
  ["silver that was left", 1, 150, 0, false, /还剩150银币.*强化/],
  ["heroes who were never summoned", 0, 150, 0, false, /还剩150银币.*召唤/],
  ["who took the last heart", 1, 0, 102, false, /钢铁上校/],
  ["nothing of a fight that was given up", 1, 150, 102, true, /^升级英雄/],
])("a defeat tells of %s", async (_what, heroes, mana, thief, isSurrender, reason) => {
  const scene = await openFight({ mana });
  for (let cell = 0; cell < heroes; cell++) scene.buildTower(cell, 11010, 1, true);
  scene.bottomMaster.setCountdown(5, 10);
  scene.lastThief = thief;
  await end({ isSurrender });
  const { texts } = screen.advice;
  expect(texts[0]?.text).toMatch(reason);
  // A set drops duplicates, so a size of 3 means three pieces of advice that all differ.
  expect(new Set(texts.map(({ text }) => text)).size).toBe(3);
});

test("after the comparison comes what was won, and only then the way out", async () => {
  await end({ isWin: true, rewards: [gold] });
  tap("btn_exit_uplv");
  // Leaves time for the panel to rise, which takes 0.4 seconds.
  await run(1);
  // The first button removes the opponent's panel but must not leave the screen yet.
  expect([screen.other_node.node.active, left]).toEqual([false, false]);
  expect(textOf(screen.mine_info_node_win)).toContain("+50");
  tap("btn_yes");
  expect(left).toBe(true);
});

test("the box is the main prize: no other cell is as large", async () => {
  await end({ isWin: true, changeCup: 20, rewards: [reward(RewardType_BoxType, 2, 1), gold] });
  screen.onOK();
  await run(1);
  // Relies on the box being the first child of the row, though the cups are no part of the rewards
  // list.
  const [box, ...others] = screen.rewardLayout.children.map((cell) => cell.worldBox());
  expect(others).toHaveLength(2);
  // The sizes are compared as they appear on the screen, so a scale on the cell counts.
  for (const other of others) expect(box!.width).toBeGreaterThan(1.2 * other.width);
  // The box's right edge may touch its neighbour but not reach over it.
  expect(box!.x + box!.width).toBeLessThanOrEqual(others[0]!.x);
});

test("many rewards stay on their sheet", async () => {
  const goods = [GOLD, GOLD, GOLD].map((id) => reward(RewardType_ItemType, id, 5));
  const box = reward(RewardType_BoxType, 2, 1);
  // Fills the row with a box, two kinds of score and three goods, to see whether it still fits.
  await end({ isWin: true, changeCup: 20, addArenaContestScore: 10, rewards: [box, ...goods] });
  screen.onOK();
  await run(1);
  const sheet = screen.mine_info_node_win.worldBox();
  for (const cell of screen.rewardLayout.children.map((cell) => cell.worldBox())) {
    // Both edges are checked strictly: a cell that only touches the sheet's border fails as well.
    expect(cell.x).toBeGreaterThan(sheet.x);
    expect(cell.x + cell.width).toBeLessThan(sheet.x + sheet.width);
  }
});

test.each(["Training", "FriendPvp", "WorldChannelPvP"] as const)(
  "a %s that was won says why there is no reward",
  async (type) => {
    await end({ isWin: true, fightType: proto.FightType[type] });
    expect(screen.add_cups.node.active).toBe(false);
    tap("btn_exit_uplv");
    await run(1);
    // Looks for the line that the layout keeps hidden until there is nothing to list.
    expect(textOf(screen.mine_info_node_win)).toContain("没有奖励");
  },
);

test("a friend isn't offered as one", async () => {
  await end({});
  // The opponent is asked about first, and the answer hides their button; the player on the near
  // side is asked about too.
  expect(sent(Ptl.CheckPlayerIsMyFriendReq).playerUUID).toBe("other");
  receive(Ptl.CheckPlayerIsMyFriendRsp, { bMyFriend: true });
  expect(screen.btn_add_friend.node.active).toBe(false);
  expect(sent(Ptl.CheckPlayerIsMyFriendReq).playerUUID).toBe("player");
});

test("a fight that was watched tells nothing of cups, and of its players' cores", async () => {
  const my = fighter();
  // Gives the first hero a core level that can be recognised in the card's details.
  my.deckData[0]!.coresLv = [3];
  await openFight({ isWatched: true, my });
  await end({ isWin: true, fightType: proto.FightType.PvP });
  // Checks the whole chain of parents, so it also holds when the label is hidden through a node
  // above it.
  expect(screen.add_cups.node.activeInTree).toBe(false);
  await screen.mine_info_node.cards[0]!.showCardDetail();
  // FighterPanel hands on the cores only where isSelf is false, so seeing level 3 here proves that
  // the near side isn't taken for the viewer's own.
  expect(textOf(openedPopup("prefab/CardDetail")!.CoreNode)).toContain("3级");
});
