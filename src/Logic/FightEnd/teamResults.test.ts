/*
 * Checks the result screens for two players, and for several result screens that an early tap
 * can't close them. Each test opens the real pop-up by its path, gives it a record where it needs
 * one and reads the nodes it has filled. The session is shared, so it is set up anew before each
 * test.
 */
import { beforeAll, beforeEach, expect, test } from "vitest";
import { FightMsgManager } from "@/Logic/Fight/FightMsgManager";
import { openPopup } from "@/Logic/Utils/GameUtils";
import { proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { connect, prepareClient } from "@/testing/client";
import { fighter, opponent } from "@/testing/fight";
import { logIn } from "@/testing/player";
import { emptyScene, run, tap } from "@/testing/stage";

const { RewardType_ItemType, RewardType_BoxType } = tab.RewardType;

beforeAll(prepareClient);
beforeEach(() => {
  connect();
  logIn({ id: "player" });
  emptyScene();
  // Clearing must come before the two fighters are set, or they might go with it.
  FightMsgManager.Clear();
  FightMsgManager.Instance.myFightData = fighter();
  FightMsgManager.Instance.otherFightData = opponent();
});

/**
 * The position of a value serves as the card id, so `damage(100, 200)` is card 0 with 100 and card
 * 1 with 200.
 */
const damage = (...values: number[]) =>
  new proto.PlayerFightDamageRecord({
    damageRecord: new Map(values.map((value, i) => [i, value])),
  });

// Shares are of the sum of both players: 100 + 200 against 100 is 300 of 400, so 75%. Without any
// damage the sum is 0, and both must show 0.00% rather than the result of a division by zero.
test.each([
  [[100, 200], [100], ["75.00%", "25.00%"]],
  [[0], [0], ["0.00%", "0.00%"]],
])("damages of %j and %j are shares of %j", async (own, other, expected) => {
  const result = await openPopup("prefab/PvEFightEnd");
  const end = { waveNum: 21, myDamage: damage(...own), otherDamage: damage(...other) };
  result!.setFightEndData(new proto.Msg_FightEnd(end));
  const { playerNodeMine, playerNodeOther } = result!;
  const shares = [playerNodeMine, playerNodeOther].map(({ lblDamagePercent: { text } }) => text);
  expect(shares).toEqual(expected);
});

test("a reward that nobody knows leaves no hole", async () => {
  const result = await openPopup("prefab/PvEFightEnd");
  const rewards = [
    { rewardType: RewardType_ItemType, rewardId: 1, rewardCount: 50 },
    { rewardType: RewardType_ItemType, rewardId: 99_999, rewardCount: 1 },
    { rewardType: RewardType_BoxType, rewardId: 2, rewardCount: 1 },
  ].map((reward) => new proto.RewardSimpleInfo(reward));
  result!.setFightEndData(new proto.Msg_FightEnd({ rewards }));
  // Three rewards come in, but id 99999 gets no cell. The two others still count as a reward, so
  // the label for nothing stays hidden.
  expect(result!.rewardLayout.children).toHaveLength(2);
  expect(result!.lbl_nothing.node.active).toBe(false);
});

// The last column tells which grade icons are grey. Grade 2 with life left greys the first two;
// with no life left the third goes grey too.
test.each([
  [0, 0.8, false, [false, false, false]],
  [2, 0.1, true, [true, true, false]],
  [2, 0, false, [true, true, true]],
])(
  "a boss in stretch %i with %f life, supporter: %s",
  async (grade, health, raidSupporter, lost) => {
    const result = await openPopup("prefab/PvEBossFightEnd");
    result!.setBoss(109, grade, health);
    const stones = { rewardType: RewardType_ItemType, rewardId: 16, rewardCount: 5 };
    const rewards = [new proto.RewardSimpleInfo(stones)];
    result!.setFightEndData(new proto.Msg_FightEnd({ raidSupporter, rewards }));
    const { pveboss_gradeIcon, masterawardTxt, otherawardTxt } = result!;
    expect(pveboss_gradeIcon.map(({ node }) => node.grey)).toEqual(lost);
    // Exactly one of the two texts shows, depending on whether the player was the supporter.
    const texts = [masterawardTxt, otherawardTxt].map(({ node }) => node.active);
    expect(texts).toEqual([!raidSupporter, raidSupporter]);
  },
);

test.each([
  ["prefab/PvEFightEnd", "btn_closed"],
  ["prefab/NewFightEndAfterGuide", "btn_exit_uplv"],
  ["prefab/ChapterFightEndFail", "btnOk"],
  ["prefab/ChapterFightEndWin", "btnOk"],
] as const)("a tap that was meant for the fight doesn't close %s", async (path, button) => {
  await openPopup(path);
  // At 0.8 something still covers the button and the tap throws; at 1.1 in all it must get
  // through. Changing the delay of a screen beyond these bounds fails here.
  await run(0.8);
  expect(() => tap(button)).toThrow("lies on top");
  await run(0.3);
  tap(button);
});
