/*
 * Checks how granted rewards are shown and when the caller hears that they were closed. The real
 * pop-ups open on an empty scene for a freshly logged-in player; a wrapper around `showAward_Ex`
 * notes the id of each reward in `shown`, while the tests collect the callback codes themselves.
 * Comparing both lists after each closing shows what a series waits for.
 */
import { beforeAll, beforeEach, expect, test, vi } from "vitest";
import { runningScene } from "@/engine";
import { UnpackRebateSelectCardLayer } from "@/Logic/Activity/UnpackRebate/UnpackRebateSelectCardLayer";
import { Role } from "@/Logic/Common/account/Role";
import { GetOneItem } from "@/Logic/Common/items/GetOneItem";
import { PullCardResult } from "@/Logic/PullCard/PullCardResult";
import { proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { prepareClient } from "@/testing/client";
import { logIn } from "@/testing/player";
import { emptyScene, run } from "@/testing/stage";
import { GetPopLayer, popRewardLayer_Ex, popRewardLayer_Vec_Recycle } from ".";

const { RewardType_ItemType, RewardType_BagSpeedUp, RewardType_SelectCardBySelf } = tab.RewardType;
const { RewardType_CardSkinType } = tab.RewardType;

const ONE = "prefab/GetOneItem";
const SEVERAL = "prefab/PullCardResult";
const PICKER = "prefab/UnpackRebateSelectCardLayer";

/** What the single-reward pop-up was given to show. */
let shown: number[] = [];

beforeAll(async () => {
  await prepareClient();
  // Taken before the spy replaces it; looked up inside the mock, it would be the mock itself and
  // recurse without end.
  const { showAward_Ex: show } = GetOneItem.prototype;
  vi.spyOn(GetOneItem.prototype, "showAward_Ex").mockImplementation(function (
    this: GetOneItem,
    reward,
  ) {
    show.call(this, reward);
    shown.push(reward?.rewardId ?? 0);
  });
});

beforeEach(() => {
  emptyScene();
  logIn();
  shown = [];
});

const reward = (rewardId: number, rewardType = RewardType_ItemType) =>
  new proto.RewardSimpleInfo({ rewardId, rewardType, rewardCount: 1 });

const one = (): GetOneItem => GetPopLayer(ONE)!.get(GetOneItem)!;

async function press(): Promise<void> {
  one().onclose();
  await run(0.1);
}

test("one reward has a pop-up of its own, several share another; each tells when it is closed", async () => {
  const codes: number[] = [];
  await popRewardLayer_Ex([reward(1)], (code) => codes.push(code));
  await run(0.3);
  expect([shown, codes]).toEqual([[1], []]);
  await press();
  expect(codes).toEqual([0]);
  await run(1);
  expect(GetPopLayer(ONE)).toBeNull();

  await popRewardLayer_Ex([reward(1), reward(2)], (code) => codes.push(code));
  await run(0.3);
  GetPopLayer(SEVERAL)!.get(PullCardResult)!.hide();
  await run(0.3);
  expect(codes).toEqual([0, 1]);
});

test("a series shows single rewards in one pop-up, and is not held up by packs that show nothing", async () => {
  const codes: number[] = [];
  // The empty pack and the lone speed-up are skipped at once, so closing reward 1 leads straight
  // to reward 2. The lone choice of a card opens the picker instead, and reward 3 waits until that
  // is closed.
  const packs = [
    [reward(1)],
    [],
    [reward(1, RewardType_BagSpeedUp)],
    [reward(2)],
    [reward(0, RewardType_SelectCardBySelf)],
    [reward(3)],
  ].map((awards) => ({ awards }));
  // Not awaited, because the promise settles only after the last pack has been closed, which the
  // presses below bring about.
  popRewardLayer_Vec_Recycle(packs, (code) => codes.push(code));
  await run(0.3);
  const first = one();
  await press();
  // The same instance as before: the callback of the first closing lets the next reward reuse the
  // pop-up while it still counts as open.
  expect([one(), shown]).toEqual([first, [1, 2]]);

  await press();
  expect(shown).toEqual([1, 2]);
  GetPopLayer(PICKER)!.get(UnpackRebateSelectCardLayer)!.hide();
  await run(0.3);
  expect([shown, codes]).toEqual([[1, 2, 3], []]);
  await press();
  // The series answers once, at its very end, and the caller's array keeps its six packs.
  expect([codes, packs.length]).toEqual([[0], 6]);
});

test("a skin belongs to the player before it shows", async () => {
  await popRewardLayer_Ex([reward(30001, RewardType_CardSkinType)]);
  expect(Role.Instance.RoleData.cardSkin.get(30001)).toBe(0);
});

test("without any reward nothing shows, and nobody is told", async () => {
  const codes: number[] = [];
  // Both return before `onDone` is reached. An empty series does so too, whereas one made up of
  // empty packs would answer 0.
  for (const rewards of [null, []]) await popRewardLayer_Ex(rewards, (code) => codes.push(code));
  await popRewardLayer_Vec_Recycle([], (code) => codes.push(code));
  await run(0.1);
  expect([codes, runningScene()?.children]).toEqual([[], []]);
});
