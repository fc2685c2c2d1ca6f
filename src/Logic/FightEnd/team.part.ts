/*
 * Builds the nodes that results for two share and returns them under the field names of the
 * screen, which fills them later. Taps go back to the screen through `it`, so no game logic is
 * kept here.
 */
import { addNode, LayoutBox, type Node } from "@/engine";
import { button, label, panel, remark, row } from "@/kit";
import { CELL, prizeSheet, rewardCell, teamPlayer } from "./results.part";
import type { TeamFightEnd } from "./TeamFightEnd";

const PLAYER = 146;

/**
 * Separate from `addTeam` so that a screen can make the row itself, put buttons of its own in it
 * and pass it on.
 */
export const buttonRow = (root: Node): Node => row(root, { y: -480, spacing: 16 });

/** What a result for two has below its headline: who fought, what it brought, and the way back. */
export function addTeam(it: TeamFightEnd, root: Node, buttons = buttonRow(root)) {
  const players = panel(root, { y: 92, width: 612, height: 236 });
  const friend = { y: -72, width: 150, height: 60, fontSize: 22, color: "green" } as const;
  const rewards = prizeSheet(root, { y: -208 });
  // Four cells and the three gaps of 20 between them: 4 * CELL + 60 holds exactly one full line of
  // the grid.
  const rewardLayout = addNode(rewards, { width: 4 * CELL + 60 });
  rewardLayout.add(LayoutBox).setStyle({ kind: "grid", spacing: [20, 10] });
  return {
    playerNodeMine: teamPlayer(players, { x: -PLAYER, y: 30 }),
    playerNodeOther: teamPlayer(players, { x: PLAYER, y: 30 }),
    btn_left_add_friend: button(players, "加好友", {
      ...friend,
      x: -PLAYER,
      click: () => it.onAddWatched(),
    }),
    btn_add_friend: button(players, "加好友", {
      ...friend,
      x: PLAYER,
      click: () => it.onAddFriend(),
    }),
    rewardLayout,
    prefabReward: rewardCell,
    lbl_nothing: label(rewards, { ...remark, text: "这次没有奖励", active: false }),
    node_awardtxt: rewards,
    btn_closed: button(buttons, "返回大厅", {
      name: "btn_closed",
      width: 260,
      click: () => it.onCloseClick(),
    }),
  };
}
