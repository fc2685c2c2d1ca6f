/*
 * Lays out the popup for watching fights and the row of its list. `fighter` builds one half of a
 * row, and `room` hands the parts of both halves to `BattleLiveCell` under the names of its
 * fields. Texts that exclude each other, such as the captions of the filter, lie on the same spot,
 * and the classes decide which of them is active.
 */
import { palette } from "@/art/style";
import { Button, type Node, prefab } from "@/engine";
import {
  amount,
  button,
  heading,
  inset,
  label,
  list,
  picture,
  playerCard,
  popup,
  remark,
  row,
  strong,
} from "@/kit";
import { BattleLive } from "./BattleLive";
import { BattleLiveCell } from "./BattleLiveCell";

const WIDTH = 572;
const HEIGHT = 1000;
const ROW = 316;

/** `side`: -1 is the left half of a row, 1 the right one. */
function fighter(it: BattleLiveCell, root: Node, side: -1 | 1) {
  // Multiplying by `side` mirrors a place: the head stands at -240 on the left and at 240 on the
  // right.
  const head = playerCard(root, { x: side * 240, y: 112, size: 64 });
  // The left half is player 0, in keeping with the order in which `UpdateContent` takes the
  // players.
  head.node.add(Button).onClick = () => it.openProfile(side < 0 ? 0 : 1);
  const line = { x: side * 196, align: side < 0 ? "left" : "right" } as const;
  // The anchor lies on the outer edge, 0 on the left and 1 on the right, so a longer score grows
  // towards the middle and stays in line with the name.
  const cups = row(root, { x: line.x, y: 96, anchor: [side < 0 ? 0 : 1, 0.5], spacing: 4 });
  picture(cups, "ItemIcon/season_score", { width: 26, height: 26 });
  // Two lines of three, 76 apart around ±148: x is -224, -148, -72 on the left and 72, 148, 224 on
  // the right. Cards 3 to 5 go to the lower line. Both halves count from left to right, so card 5,
  // the lord's, is at the lower right in each.
  const card = (i: number) =>
    playerCard(root, { x: side * 148 + ((i % 3) - 1) * 76, y: i < 3 ? 34 : -42, size: 68 });
  return {
    head,
    name: label(root, { ...strong, ...line, y: 126, width: 180, height: 30, fontSize: 24 }),
    score: label(cups, { ...amount, fontSize: 22 }),
    team: Array.from({ length: 6 }, (_, i) => card(i)),
    mark: picture(root, "UI/tag_best", { x: side * 240, y: 146, z: 2, scale: 0.8 }).node,
  };
}

const room = prefab(BattleLiveCell, { width: WIDTH, height: ROW }, (it, root) => {
  inset(root, { width: WIDTH, height: ROW });
  const left = fighter(it, root, -1);
  const right = fighter(it, root, 1);
  // The three kinds share one place between the teams; `UpdateContent` switches them by the type
  // of the fight.
  const kind = (text: string, color: string) =>
    label(root, { ...heading, text, y: -4, width: 52, color }).node;
  // Common height of the lowest line, with the watchers on the left and the button on the right.
  const y = -118;
  label(root, { ...remark, text: "观看人数：", x: -262, y, align: "left" });
  button(root, "观战", { x: 178, y, width: 176, height: 68, click: () => it.clickWatch() });
  return {
    lbl_PlayerName: left.name,
    lbl_PlayerScore: left.score,
    node_PlayerHead: left.head,
    teamNode: left.team,
    left_battleLiveCellMark: left.mark,
    r_lbl_PlayerName: right.name,
    r_lbl_PlayerScore: right.score,
    r_node_PlayerHead: right.head,
    r_teamNode: right.team,
    right_battleLiveCellMark: right.mark,
    lbl_watchNumber: label(root, { ...amount, x: -150, y, align: "left" }),
    node_fight: kind("VS", palette.highlight),
    node_hezuo: kind("合作", palette.green),
    node_pveboss: kind("首领", palette.red),
  };
});

export default popup(
  BattleLive,
  { title: "观战", size: [604, HEIGHT], close: (it) => it.onCloseClick() },
  (it, body) => {
    // The button has no text of its own, as the four captions below are laid on it. Its node is
    // kept as their parent.
    const filter = button(body, "", {
      name: "filter",
      color: "blue",
      x: 180,
      y: HEIGHT / 2 - 92,
      width: 212,
      height: 68,
      click: () => it.onClickSwitchType(),
    }).node;
    // Only the caption for all fights starts active, which matches `curshowType` 0; from then on
    // `onClickSwitchType` does the switching.
    const caption = (text: string, active = false) =>
      label(filter, { ...heading, text, y: 5, active }).node;
    return {
      node_allbattletxt: caption("全部战斗", true),
      node_battletxt: caption("对战"),
      node_hezuotxt: caption("合作"),
      node_pvebosstxt: caption("恶魔战役"),
      scrlist: list(body, { y: -58, width: WIDTH, height: HEIGHT - 150, spacing: 10 }),
      copyprefab: room,
      nobattle: label(body, { ...remark, text: "现在没有可以观看的战斗", active: false }).node,
    };
  },
);
