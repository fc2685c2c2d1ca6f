/*
 * Lays out the window of friend requests and the prefab for its rows. The window gets the prefab
 * along with its labels and list, and fills the rows through it.
 */
import { fontSizes } from "@/art/style";
import { prefab } from "@/engine";
import { amount, button, heading, inset, label, list, popup, remark, row } from "@/kit";
import { rankingPlayer } from "@/Logic/Ranking/rankingRow.part";
import { FriendApplyInfoPfb } from "./FriendApplyInfoPfb";
import { FriendApplyManagerPopLayer } from "./FriendApplyManagerPopLayer";

const WIDTH = 556;
const ROW = 112;
const HEIGHT = 860;

const application = prefab(FriendApplyInfoPfb, { width: WIDTH, height: ROW }, (it, root) => {
  inset(root, { width: WIDTH, height: ROW });
  // Both buttons are 104 wide, so at 106 and 216 they span 54 to 158 and 164 to 268, inside the
  // row's right edge at 278.
  const size = { width: 104, height: 70, fontSize: fontSizes.text };
  button(root, "拒绝", { ...size, x: 106, color: "red", click: () => it.answer(false) });
  button(root, "同意", { ...size, x: 216, color: "green", click: () => it.answer(true) });
  // The cell hides this node, and the label goes with it.
  const node_time = row(root, { x: 160, y: 42, spacing: 4 });
  return {
    player: rankingPlayer(root, { x: -222, head: 76 }),
    node_time,
    lbl_time: label(node_time, remark),
  };
});

const options = { title: "好友申请", size: [592, HEIGHT] } as const;

export default popup(FriendApplyManagerPopLayer, options, (_, body) => {
  // Sits at 430 - 76 = 354. The list is 720 high around -46, so it ends at 314, below this row.
  const count = row(body, { y: HEIGHT / 2 - 76, spacing: 10 });
  label(count, { ...heading, text: "申请人数" });
  return {
    lbl_apply_count: label(count, { ...amount, fontSize: fontSizes.heading }),
    list_view: list(body, { y: -46, width: WIDTH, height: HEIGHT - 140, spacing: 8 }),
    lbl_empty_tip: label(body, { ...remark, fontSize: fontSizes.text, text: "暂无好友申请" }),
    row: application,
  };
});
