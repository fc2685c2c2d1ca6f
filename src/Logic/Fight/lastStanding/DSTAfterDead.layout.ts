/*
 * Lays out the ranking popup, a long list over a button that leaves, together with the template
 * from which its rows are made. What the two builders return is what the popup and its cells work
 * with.
 */
import { addNode, prefab } from "@/engine";
import { button, caption, heading, label, list, picture, popup, remark } from "@/kit";
import { ROW_WIDTH, rankingPlace, rankingPlayer } from "@/Logic/Ranking/rankingRow.part";
import { DSTAfterDead } from "./DSTAfterDead";
import { DSTAfterDeadCell } from "./DSTAfterDeadCell";

const ranktemplate = prefab(DSTAfterDeadCell, { width: ROW_WIDTH, height: 96 }, (_, root) => {
  const place = rankingPlace(root);
  // Holds all that needs a player, so one switch hides it; the place hangs on `root` and stays
  // visible in an open row.
  const rootnode = addNode(root);
  const kills = addNode(rootnode, { x: 236 });
  picture(kills, "fight/swords", { x: -20, width: 34, height: 34 });
  return {
    place,
    rootnode,
    player: rankingPlayer(rootnode, { x: -158 }),
    turnnumber: label(rootnode, { ...caption, x: 140 }),
    killnumber: label(kills, { ...heading, x: 18 }),
    node_open: label(root, { ...remark, text: "仍在战斗…", x: -110 }).node,
  };
});

export default popup(DSTAfterDead, { title: "战斗排名", size: [604, 960] }, (it, body) => {
  // Reaches up to -362, which leaves 16 below the list's lower end at -346.
  const below = { name: "btnLeave", y: -408, width: 300, height: 92 };
  button(body, "返回大厅", { ...below, click: () => it.onclose() });
  return {
    list: list(body, { y: 34, width: ROW_WIDTH, height: 760, spacing: 8 }),
    ranktemplate,
  };
});
