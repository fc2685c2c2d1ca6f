/*
 * Lays out the log of arena fights and the template of its rows. Each row holds both results, one
 * over the other, and leaves it to ArenaContestLogItem to show the right one.
 */
import { addNode, type Node, prefab } from "@/engine";
import { amount, heading, label, list, picture, popup, remark, row, strong } from "@/kit";
import { rankingPlayer } from "@/Logic/Ranking/rankingRow.part";
import { ArenaContestLogItem } from "./ArenaContestLogItem";
import { ArenaContestLogViewNode } from "./ArenaContestLogViewNode";

const WIDTH = 572;
const CELL = 172;
/**
 * 172 / 2 - 32 = 54 above the middle of the cell, the line that the result, the score and the time
 * share.
 */
const HEAD = CELL / 2 - 32;

const fight = prefab(ArenaContestLogItem, { width: WIDTH, height: CELL }, (_, root) => {
  // Puts ground and title under one node, so that a single `active` switches the whole result on
  // or off.
  const result = (path: string, text: string): Node => {
    const node = addNode(root);
    picture(node, path, { width: WIDTH, height: CELL, fit: "sliced" });
    label(node, { ...heading, text, y: HEAD });
    return node;
  };
  const shtj_sheng = result("battleLog/won", "胜利");
  const shtj_bai = result("battleLog/lost", "失败");
  const score = row(root, { x: -262, y: HEAD, anchor: [0, 0.5], spacing: 6 });
  picture(root, "fightType/25", { y: -30, width: 56, height: 56 });
  return {
    shtj_sheng,
    shtj_bai,
    attacker: rankingPlayer(root, { x: -236, y: -30 }),
    defender: rankingPlayer(root, { x: 76, y: -30 }),
    lbtime: label(root, { ...strong, x: 262, y: HEAD, align: "right", fontSize: 20 }),
    lbScoretxt: label(score, strong),
    lbScore: label(score, amount),
  };
});

/**
 * The note for an empty log starts hidden, so that it doesn't claim there were no fights before
 * the first answer has come.
 */
export default popup(ArenaContestLogViewNode, { title: "日 志", size: [604, 940] }, (_, body) => ({
  list: list(body, { y: -18, width: WIDTH, height: 840, spacing: 12 }),
  cell: fight,
  nothing: label(body, { ...remark, text: "还没有战斗记录", active: false }).node,
}));
