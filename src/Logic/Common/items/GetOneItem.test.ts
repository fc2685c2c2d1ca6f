/*
 * Drives the reward pop-up through the calls that open it, `showOneAward` and
 * `popRewardLayer_Vec_Recycle`, and checks what a player would see or hear. Rewards that follow
 * each other land in one and the same pop-up, so the tests look for what could leak from one to
 * the next: close functions, taps and pictures. Waits are in seconds and are measured against the
 * half second that `onclose` leaves before it hides the pop-up.
 */
import { beforeAll, beforeEach, expect, test } from "vitest";
import { GetPopLayer, popRewardLayer_Vec_Recycle, showOneAward } from "@/Logic/Utils/GameUtils";
import { proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { prepareClient } from "@/testing/client";
import { logIn } from "@/testing/player";
import { emptyScene, find, middleOf, run, tap, tapInHaste, textOf } from "@/testing/stage";
import { GetNewCard } from "./GetNewCard";
import { GetOneItem } from "./GetOneItem";

const { RewardType_ItemType, RewardType_Emotion, RewardType_Core, RewardType_Title } =
  tab.RewardType;

const WHITE = 11000;
const BLUE = 12000;

beforeAll(prepareClient);
beforeEach(() => {
  emptyScene();
  logIn();
  // Static, like `hasCardIds`, so an empty scene doesn't reset it. A card that an earlier test
  // left in `hasCardIds` would not be presented again.
  GetNewCard.showIDSVec = [];
  GetNewCard.hasCardIds.clear();
});

const popup = () => GetPopLayer("prefab/GetOneItem")!;

async function show(
  rewardId: number,
  rewardCount = 1,
  rewardType = RewardType_ItemType,
  done?: () => void,
): Promise<void> {
  await showOneAward([new proto.RewardSimpleInfo({ rewardId, rewardType, rewardCount })], done);
  await run(0.6);
}

test("each close function runs once, however often the button is tapped", async () => {
  const heard: string[] = [];
  await show(1, 1, RewardType_ItemType, () => heard.push("gold"));
  const open = popup();
  // Another reward comes before the player has closed the first.
  await show(2, 1, RewardType_ItemType, () => heard.push("diamonds"));
  expect(popup()).toBe(open);
  tap("btnOk");
  // The first tap has set the opacity to 0, and `onclose` returns early on that.
  tap("btnOk");
  await run(0.3);
  tap("btnOk");
  expect(heard).toEqual(["gold", "diamonds"]);
  // Now 0.6 s after the first tap, past the 0.5 s after which the pop-up hides.
  await run(0.3);
  expect(popup()).toBeNull();
});

test("a hasty second tap doesn't close the next reward of a run unseen", async () => {
  const packs = [10, 20, 30].map((rewardCount) => ({
    awards: [new proto.RewardSimpleInfo({ rewardId: 1, rewardCount })],
  }));
  popRewardLayer_Vec_Recycle(packs);
  await run(0.6);
  // Taken once, before the taps: they go to a spot on the screen, whichever reward is there by
  // then.
  const there = middleOf(find("btnOk"));
  for (let taps = 0; taps < 2; taps++) {
    tapInHaste(there);
    await run(0.1);
  }
  // The first tap turns 10 into 20. Had the second one counted as well, x30 would show.
  expect(textOf(popup())).toContain("x20");
});

test("a reward in the same pop-up keeps nothing of the one before", async () => {
  await show(110101, 3, RewardType_Core);
  const item = popup().get(GetOneItem)!;
  const shown = () =>
    [item.CoreItem, item.node_normal_item, item.node_emotion_item].map(({ active }) => active);
  expect([shown(), textOf(popup())]).toEqual([[true, false, false], expect.stringContaining("x3")]);
  await show(1, 1, RewardType_Emotion);
  expect([shown(), item.itemname.text]).toEqual([[false, false, true], "你好"]);
  await show(101, 1, RewardType_Title);
  // A title takes the place of the icon only; the node around it stays on.
  expect([shown(), item.icon.node.active]).toEqual([[false, true, false], false]);
  await show(2);
  expect([shown(), item.icon.node.active]).toEqual([[false, true, false], true]);
  // A count of 1 switches the label off, so the x3 of the core is gone too.
  expect(textOf(popup())).not.toContain("x");
});

test("a hero of some quality is presented with the first card, and only then", async () => {
  await show(WHITE);
  // Below blue there is no presentation, but the card is remembered all the same, as the last line
  // shows.
  expect(GetPopLayer("prefab/GetNewCard")).toBeNull();
  await show(BLUE);
  expect(textOf("prefab_GetNewCard")).toContain(tab.Data.CardTableByID.getValue(BLUE)!.Name);
  tap("btn_exit_uplv");
  await run(0.3);
  await show(BLUE);
  expect(GetPopLayer("prefab/GetNewCard")).toBeNull();
  expect([...GetNewCard.hasCardIds.keys()]).toEqual([WHITE, BLUE]);
});
