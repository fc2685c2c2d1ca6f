import { addNode, LayoutBox, type Node } from "@/engine";
import { button, label, panel, remark, ribbon } from "@/kit";
import { CELL, rewardCell, teamPlayer } from "./results.part";
import type { TeamFightEnd } from "./TeamFightEnd";

const PLAYER = 146;
const BOTTOM = -480;

/** What a result for two has below its headline: who fought, what it brought, and the way back. */
export function addTeam(it: TeamFightEnd, root: Node) {
  const players = panel(root, { y: 92, width: 612, height: 236 });
  const friend = { y: -72, width: 150, height: 60, fontSize: 22, color: "green" } as const;
  const rewards = panel(root, { y: -208, width: 612, height: 296 });
  ribbon(rewards, "战斗奖励", 146);
  const rewardLayout = addNode(rewards, { y: -14, width: 4 * CELL + 60 });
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
    btn_closed: button(root, "返回大厅", {
      name: "btn_closed",
      y: BOTTOM,
      width: 260,
      click: () => it.onCloseClick(),
    }),
  };
}
