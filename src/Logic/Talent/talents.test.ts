/*
 * Tests the talents from the rules up to the screens, and the way to a server that runs inside the
 * test. Most cases use small tables with round numbers, so that sums can be checked by hand.
 * Screens are driven by taps on named nodes, and results are read from the role, the labels or the
 * sent requests.
 */
import { beforeAll, beforeEach, expect, test } from "vitest";
import { Role } from "@/Logic/Common/account/Role";
import { lordPanel } from "@/Logic/Common/portraits/lordPanel.part";
import { openedPopup, openPopup } from "@/Logic/Utils/GameUtils";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import { connect, prepareClient, sent } from "@/testing/client";
import { logIn } from "@/testing/player";
import { ServerInside } from "@/testing/ServerInside";
import { emptyScene, run, tap, textOf } from "@/testing/stage";
import { useRows } from "@/testing/tables";
import type { Talent } from "./Talent";
import { canPlace, talentBonus } from "./talent.rules";

const { TalentType_Special } = tab.TalentType;

const pointsOf = (...tiers: number[][]) =>
  new proto.TalentData({ talentItems: tiers.map((points) => new proto.TalenItem({ points })) });

/**
 * Plain arrays of points, read from the role and not from the screen, to show that a tap changed
 * the data.
 */
const talentOf = (deck: number) =>
  Role.Instance.RoleData.decks[deck]!.talent.talentItems.map(({ points }) => points);

beforeAll(prepareClient);
beforeEach(() => {
  emptyScene();
  // The two tiers to fill take 3 and 17 points, together 20. The last one holds the global talent,
  // and an item of 0 is an empty place.
  useRows({
    TalentTable: [
      { ID: 1, AttrDesc: "attack", AtkDamage: 1.5 },
      { ID: 2, AttrDesc: "speed", AtkSpeed: 1 },
      { ID: 3, AttrDesc: "attack", AtkDamage: 2 },
      { ID: 4, Type: TalentType_Special, Tips: "both", AtkSpeed: 1, CriticalRate: 1 },
      { ID: 5, AttrDesc: "low", LowLvAtk: 1.1 },
      { ID: 100, AttrDesc: "all", AtkDamage: 0.1 },
    ],
    TalentTierTable: [
      { Tier: 1, Item: [1, 2, 0], MaxPoint: 3 },
      { Tier: 2, Item: [3, 4, 5], MaxPoint: 17 },
      { Tier: 3, Item: [100, 0, 0], MaxPoint: 99 },
    ],
    ChallengeTable: [1, 2, 3].map((ID) => ({ ID, TalentPoint: [0, 2, 5, 40][ID]! })),
  });
});

/**
 * The deck gets its points before the tree opens, so that the tree starts from them.
 */
async function openTree(level: number, ...points: number[][]): Promise<Talent> {
  connect();
  Object.assign(logIn({ level }).decks[0]!, { talent: pointsOf(...points) });
  const tree = (await openPopup("prefab/Talent", { showAction: false }))!;
  tree.initView(0);
  await run(0.1);
  return tree;
}

/**
 * Tiers and places count from 1, but children from 0. The path relies on the names given in
 * `talentCells.part`.
 */
const cellAt = ({ tiers }: Talent, tier: number, place: number) =>
  tiers.content!.children[tier - 1]!.find(`Node0${place}/TalentCell/bt_click`, true)!;

// A tap fills a tier up to three places, even when it moves no point. Only the closed tier keeps
// its short list, since that tap is refused before. For the full tier, level 41 is high enough to
// have all 20 points placed.
test.each<[string, number, number[][], [number, number], number[][], string]>([
  ["a free point", 3, [], [1, 1], [[1, 0, 0]], "1"],
  ["one of another talent, if none is free", 2, [[1]], [1, 2], [[0, 1, 0]], "0"],
  ["one of the first other, if the tier is full", 41, [[3], [9, 8]], [2, 3], [[3], [8, 8, 1]], "0"],
  ["none, at its top", 9, [[3]], [1, 1], [[3, 0, 0]], "5"],
  ["none, if all of them are there", 2, [[0, 1]], [1, 2], [[0, 1, 0]], "天赋点不足"],
  ["none, before its tier opens", 9, [[2]], [2, 1], [[2]], "点满上一层"],
])("a talent gets %s", async (_, level, before, [tier, place], after, shown) => {
  const tree = await openTree(level, ...before);
  tap(cellAt(tree, tier, place));
  await run(0.1);
  expect(talentOf(0)).toEqual(after);
  // A number is what the tree shows as left; other text is looked for in the tip.
  if (Number.isNaN(Number(shown))) expect(textOf("BlackTips")).toContain(shown);
  else expect(tree.lbl_left.text).toBe(shown);
});

test("levels beyond the last tier go to the global talent", async () => {
  const tree = await openTree(24, [3], [2]);
  expect(tree.lbl_left.text).toBe("15");
  expect(textOf(tree.tiers.content!.children[2]!)).toContain("3\n+0.3%");
  tree.openSummary();
  await run(0.3);
  // Both attack talents keep their own line here, 3 × 1.5 and 2 × 2, so this summary isn't merged.
  // The empty line stands for the special talents.
  expect(textOf(tree.totals.node).split("\n")).toEqual(
    expect.arrayContaining(["+4.5%", "+4%", "all", "+0.3%", "暂无"]),
  );
});

// Of the 2, 5 and 40 points, 2 don't fill the first tier of 3, 5 fill it but not the next one of
// 17, and 40 fill both.
test.each([
  ["too short for a tier", 1, 0],
  ["with points for the first tier", 2, 1],
  ["with points for all", 3, 3],
])("a challenge %s", async (_, challengeId, rows) => {
  const tree = await openTree(9);
  Role.Instance.challengeData = new proto.Msg_ChallengeGetInfoRsp({
    challengeData: new proto.RoleChallengeData({ challengeId }),
  });
  emptyScene();
  const own = (await openPopup("prefab/Talent", { showAction: false }))!;
  own.initView(0, true);
  await run(0.1);
  // The first tree went with its scene, so what follows is about the new one.
  expect(tree.valid).toBe(false);
  expect(own.tiers.content!.children).toHaveLength(rows);
  // They are about the player's other decks.
  expect([own.decks.node.active, own.actions.node.active]).toEqual([false, false]);
  if (rows === 0) return;
  tap(cellAt(own, 1, 2));
  const { talent } = sent(Ptl.ChallengeSetTalentReq);
  // The request carries the whole tier, filled up with zeros, and not just the place that was
  // tapped.
  expect(talent.talentItems).toEqual(pointsOf([0, 1, 0]).talentItems);
  // Another one may have begun.
  Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_SetChallengeIcon);
  expect(own.isClosing).toBe(true);
});

// The player's own card is at level 4 and the challenge's at 9. The details must show 9 and offer
// no upgrade.
test("the cards of a challenge's talents are told about as it has them", async () => {
  logIn({ items: [{ staticId: 13040, level: 4, count: 100 }] });
  const challengeData = new proto.RoleChallengeData({
    challengeId: 3,
    cards: [new proto.FightCardData({ staticId: 13040, level: 9 })],
  });
  Role.Instance.challengeData = new proto.Msg_ChallengeGetInfoRsp({ challengeData });
  useRows({ ChallengeTable: [{ ID: 3, HeroLv: 9 }] });
  const tree = (await openPopup("prefab/Talent", { showAction: false }))!;
  tree.initView(0, true);
  tap(tree.cards[0]!.node);
  await run(0.1);
  const { info, node_bottom } = openedPopup("prefab/CardDetail")!;
  expect([info.lbl_lv.text, node_bottom.btn_uplv.node.active]).toEqual(["等级 9", false]);
});

test("the summary has a line for all that raise the same, and one for each special talent", async () => {
  logIn();
  const info = (await openPopup("prefab/talentTotalInfo", { showAction: false }))!;
  info.setData(true, pointsOf([2, 1], [1, 1]).talentItems);
  await run();
  const lines = textOf(info.totals.node).split("\n");
  expect(lines.slice(1, 5)).toEqual(["attack", "+5%", "speed", "+1%"]);
  expect(lines.slice(6)).toEqual(["both"]);
  info.setData(true, pointsOf([0, 0]).talentItems);
  await run();
  // Places with 0 points count as no talents, so both lists show the empty line.
  expect(textOf(info.totals.node).match(/暂无/g)).toHaveLength(2);
});

test("fights read what talents add, special and global ones included", () => {
  // Level 31 leaves 10 points for the global talent, worth 1. With 2 × 1.5 and 1 × 2 that makes 6
  // for attack. Speed gets 1 from its own talent and 1 from the special one.
  const bonus = talentBonus(pointsOf([2, 1], [1, 1, 2]).talentItems, 31);
  const expected = { AtkDamage: 6, AtkSpeed: 2, CriticalRate: 1, CriticalDamage: 0, HightLvAtk: 0 };
  expect(bonus).toMatchObject(expected);
  expect(bonus.LowLvAtk).toBeCloseTo(2.2);
});

// Level 5 gives 4 points. Some cases keep within that and fail for another reason: 4 on a tier
// that takes 3, or 5 and -2, whose sum of 3 alone would pass.
test.each<[boolean, string, number[][]]>([
  [true, "nothing", []],
  [true, "all that the level gives", [[2, 1], [1]]],
  [false, "more than that", [[2, 1], [2]]],
  [false, "a tier that isn't open", [[2], [1]]],
  [false, "too much on a tier", [[4]]],
  [false, "less than nothing", [[5, -2]]],
  [false, "a talent that isn't there", [[0, 0, 1]]],
  [false, "the global talent", [[], [], [1]]],
])("%s: %s can be placed", (may, _, points) => {
  expect(canPlace(pointsOf(...points).talentItems, 5)).toBe(may);
});

test("a hero that gets a level from here shows it, and the player's new point comes", async () => {
  useRows();
  const player = await new ServerInside().logIn("trainer");
  player.add({ [proto.ConstItemID.CTI_RoleExp]: 95 });
  await run(0.1);
  const tree = (await openPopup("prefab/Talent", { showAction: false }))!;
  tree.initView(0);
  tap(tree.cards[0]!.node);
  await run(0.1);
  tap("btn_uplv");
  await run(0.3);
  // The open tree has to show both changes without being opened again.
  expect([tree.lbl_left.text, tree.cards[0]!.lbl_lv.text]).toEqual(["1", "2"]);
});

test("the way from the lord to the server, which keeps the talents of each deck", async () => {
  useRows();
  const player = await new ServerInside().logIn("talented");
  player.add({ [proto.ConstItemID.CTI_RoleExp]: 600 });
  await run(0.1);
  Role.Instance.RoleData.rankData.score = 100;
  const lord = lordPanel(emptyScene(), { x: 320, y: 600 });
  lord.initDevilDataOfUUID(player.role.decks[0]!.lord, 0);
  await run();
  expect(lord.lbl_talent_left_count.text).toBe("3");
  tap("btn_learn_skill");
  await run(0.5);
  // One point goes to the second talent of the first deck, one to the first talent of the second
  // deck, then another to the first deck after switching back. This shows that a switch neither
  // loses nor mixes points.
  tap("Node02/TalentCell/bt_click");
  tap("toggle_team_2");
  tap("Node01/TalentCell/bt_click");
  tap("toggle_team_1");
  tap("Node02/TalentCell/bt_click");
  // The app may end here, or a fight begin.
  await run(0.5);
  const [first, second] = player.role.decks.map(({ talent }) => talent.talentItems);
  // Compared with what the server holds, not with the client's copy.
  expect([first, second]).toEqual(
    [
      [0, 2, 0],
      [1, 0, 0],
    ].map((tier) => pointsOf(tier).talentItems),
  );
  tap("close");
  // Of 3 points the first deck used 2. The one on the second deck doesn't count here, as every
  // deck spends the points anew.
  expect(lord.lbl_talent_left_count.text).toBe("1");
});
