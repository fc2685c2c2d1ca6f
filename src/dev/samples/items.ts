/*
 * Shows the reward item in its many states, for boxes and choices of each quality, and in a range
 * of sizes. The first two samples are tables from a state's name to a function that brings an item
 * into that state; `showStates` makes the items and runs them.
 */
import type { Node } from "@/engine";
import type { SimpleItem } from "@/Logic/NewPlayerGiftBag/SimpleItem";
import { proto } from "@/Protocol/client_protocol";
import { simpleItem } from "@/prefab/kit";
import { tab } from "@/Table/table_gen";
import { logIn } from "@/testing/player";
import type { Samples } from "../samples";

const { RewardType } = tab;
const { ItemQuality_White, ItemQuality_Blue, ItemQuality_Violet, ItemQuality_Golden } =
  tab.ItemQuality;
const qualities = [ItemQuality_White, ItemQuality_Blue, ItemQuality_Violet, ItemQuality_Golden];

/**
 * The count is 1 unless given, as for the box and the choice below.
 */
const reward = (rewardType: tab.RewardType, rewardId: number, rewardCount = 1) =>
  new proto.RewardSimpleInfo({ rewardType, rewardId, rewardCount });

const gold = reward(RewardType.RewardType_ItemType, 1, 12500);
const box = reward(RewardType.RewardType_BoxType, 3);
const choice = reward(RewardType.RewardType_SelectCardBySelf, 0);

/** One item a state, in rows of four, each with the name of the state. */
function showStates(scene: Node, states: Readonly<Record<string, (item: SimpleItem) => void>>) {
  // Places follow the order of the keys: index 5 is the second of the second row, at x 244, y 868.
  for (const [i, [name, put]] of Object.entries(states).entries()) {
    // The name decides the frame too: of the states here only "golden choice" contains "gold".
    const item = simpleItem(scene, {
      x: 92 + (i % 4) * 152,
      y: 1040 - Math.floor(i / 4) * 172,
      goldFrame: name.includes("gold"),
    });
    // The gold comes first as a default, and `put` last, so that a state can show another reward
    // instead or hide the name just set.
    item.setView(gold);
    item.setSpecialName(name);
    put(item);
  }
}

export default {
  marks: (scene) =>
    showStates(scene, {
      plain: () => {},
      "can be received": (item) => item.setCanReceiveVisible(true),
      received: (item) => item.setAleadyGetVisible(true),
      locked: (item) => item.setLockVisible(true),
      selected: (item) => item.setCanSelect(true),
      new: (item) => item.setNewFlagVisible(true),
      ticked: (item) => item.addRightMarkVisible(),
      grey: (item) => item.setGray(true),
      "opposing card": (item) => item.setEnemyView(11010, 7),
      "without a name": (item) => item.setNameVisible(false),
    }),
  "boxes and choices": (scene) => {
    logIn();
    const states: Record<string, (item: SimpleItem) => void> = {
      box: (item) => item.setView(box),
      "plain box": (item) => item.setView(box, true),
      "golden choice": (item) => item.setView(choice),
    };
    // The quality is part of the key, or each round would overwrite the one before. With the three
    // above this makes eleven states.
    for (const quality of qualities) {
      states[`box ${quality}`] = (item) => item.setView(box, false, quality);
      states[`choice ${quality}`] = (item) => item.setView(choice, false, quality);
    }
    showStates(scene, states);
  },
  sizes(scene) {
    // One column, from y 1060 down to 190 in steps of 145.
    for (const [i, size] of [60, 72, 84, 96, 108, 120, 160].entries()) {
      simpleItem(scene, { x: 320, y: 1060 - i * 145, size }).setView(gold);
    }
  },
} satisfies Samples;
