/*
 * Lays out one row of the friend list as a prefab, from which the list makes its cells. A tap on
 * the row opens what can be done with the friend, while the chat button and the box to tick have
 * handlers of their own. FriendInfoBarPfb gets the nodes and fills them.
 */
import { fontSizes } from "@/art/style";
import { addNode, Button, prefab, Sprite } from "@/engine";
import { amount, button, checkBox, inset, label, picture, redDot } from "@/kit";
import { rankingPlayer } from "@/Logic/Ranking/rankingRow.part";
import { FriendInfoBarPfb } from "./FriendInfoBarPfb";

/**
 * Exported because the page makes its list just as wide.
 */
export const ROW_WIDTH = 592;
const ROW = 112;
/** Where the chat button stands, or the box to tick in its place. */
const ACTION = { x: 238 };

export const friendRow = prefab(FriendInfoBarPfb, { width: ROW_WIDTH, height: ROW }, (it, root) => {
  inset(root, { width: ROW_WIDTH, height: ROW });
  // The button is on the root itself, so the row can be tapped anywhere that its own controls
  // don't take the tap.
  root.add(Button).onClick = () => it.onClickOpenFriendInfo();
  const title = addNode(root, { x: 44, y: 18 });
  // The number of the grade hangs from this node, 22 below its centre, so both move together.
  const grade = addNode(root, { x: 144, y: 16, width: 64, height: 64 });
  const tog_delete = checkBox(root, {
    name: "tog_delete",
    ...ACTION,
    change: () => it.onClickTog(),
  });
  return {
    player: rankingPlayer(root, { x: -242, head: 76 }),
    lbl_title: label(title),
    lbl_online_state: label(root, { x: 38, y: -20, width: 112, height: 26, fontSize: 19 }),
    spr_grade: grade.add(Sprite),
    spr_grade_number: addNode(grade, { y: -22, width: 26, height: 26 }).add(Sprite),
    spr_score_flag: picture(root, "ItemIcon/season_score", {
      x: 118,
      y: -34,
      width: 28,
      height: 28,
    }),
    lbl_season_score: label(root, { ...amount, x: 136, y: -34, align: "left", fontSize: 22 }),
    spr_new_friend: redDot(root, { x: -210, y: 36, z: 1 }).node,
    btn_private_chat: button(root, "私聊", {
      ...ACTION,
      width: 96,
      height: 70,
      color: "blue",
      fontSize: fontSizes.text,
      click: () => it.onClickPrivateChat(),
    }),
    tog_delete,
  };
});
