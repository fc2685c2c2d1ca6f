/*
 * Builds the two row prefabs of the mail list, one for system mail and one for alliance mail. Both
 * come from one builder and differ in the sender alone. The builder adds the nodes, ties their
 * taps to MailInfoBar and returns the fields that this class fills later.
 */
import { fontSizes } from "@/art/style";
import { addNode, Button, type Node, type Prefab, prefab, Sprite } from "@/engine";
import {
  heading,
  inset,
  label,
  picture,
  playerCard,
  redDot,
  remark,
  row,
  simpleItem,
  speedUpBadge,
} from "@/kit";
import { MailInfoBar } from "./MailInfoBar";

export const WIDTH = 562;
const HEIGHT = 164;

/** A player's head or an alliance's badge. */
type Sender = Pick<MailInfoBar, "node_player_head" | "spr_alliance_icon">;

/**
 * Shared by both prefabs, so face and badge stand at the same place.
 */
const SENDER = { x: -232, y: 14 } as const;

/**
 * The sender is passed as a function because its node needs the root, which exists only once the
 * builder runs.
 */
const mailRow = (sender: (root: Node) => Sender): Prefab<MailInfoBar> =>
  prefab(MailInfoBar, { width: WIDTH, height: HEIGHT }, (it, root) => {
    root.add(Button).onClick = () => it.onClickOpenMail();
    inset(root, { width: WIDTH, height: HEIGHT });
    const left = { x: -176, align: "left" } as const;
    // Anchored at its right end, so a longer countdown grows to the left.
    const node_time = row(root, { x: 268, y: -60, anchor: [1, 0.5], spacing: 4 });
    label(node_time, { ...remark, text: "剩余" });
    // Reward and speed-up badge are added below this node, so hiding or greying it in
    // UpdateContent takes them along.
    const claim = addNode(root, {
      name: "btn_receive_reward",
      x: 214,
      y: 14,
      width: 96,
      height: 96,
    });
    const btn_receive_reward = claim.add(Button);
    btn_receive_reward.onClick = () => it.onClickReceive();
    const reward = simpleItem(claim, { size: 88, named: false, touchable: false });
    const { badge, hours } = speedUpBadge(claim, { y: -28, scale: 0.46 });
    // Lies over the claim button's place; UpdateContent shows one of the two, never both.
    const letter = { x: 214, y: 10, width: 76, height: 76 };
    const small = { ...left, width: 320, fontSize: fontSizes.small } as const;
    return {
      ...sender(root),
      lbl_title: label(root, { ...heading, ...left, y: 54, width: 320, height: 38 }),
      lbl_content: label(root, { ...small, y: 1, height: 68 }),
      lbl_sender_name: label(root, { ...remark, ...left, y: -60 }),
      node_time,
      lbl_cut_down: label(node_time, remark),
      btn_receive_reward,
      reward,
      node_buff: badge,
      lbl_buff_time: hours,
      spr_letter: addNode(root, letter).add(Sprite),
      spr_red_dot: redDot(root, { x: 258, y: 60 }).node,
      spr_already_dispose: picture(root, "UI/item_tick", { x: 252, y: 54, scale: 0.75 }).node,
    };
  });

export const systemMail = mailRow((root) => ({
  node_player_head: playerCard(root, { ...SENDER, size: 84 }),
}));

export const allianceMail = mailRow((root) => ({
  spr_alliance_icon: addNode(root, { ...SENDER, width: 72, height: 72 }).add(Sprite),
}));
