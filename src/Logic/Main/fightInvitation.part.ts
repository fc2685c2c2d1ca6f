/*
 * Builds the banner for a friend's invitation to a fight, with the friend's card on the left and
 * two rows of text beside it. The upper row names the friend, the lower one the kind of fight and
 * where to answer. The parts that change are returned to `PushFriendFightInvitation`.
 */
import { fontSizes } from "@/art/style";
import { addPart, type Node } from "@/engine";
import { label } from "@/kit/label";
import { row } from "@/kit/lines";
import { playerCard } from "@/kit/playerCard";
import { amount, remark } from "@/kit/texts";
import { bannerFrame, bannerPlace } from "@/Logic/Main/banners/banner.part";
import { PushFriendFightInvitation } from "./PushFriendFightInvitation";

export function fightInvitation(parent: Node): PushFriendFightInvitation {
  return addPart(parent, PushFriendFightInvitation, bannerPlace, (it, root) => {
    const { face, node_animation } = bannerFrame(it, root);
    // Anchored at its left edge, so a longer name grows to the right and not over the card.
    const words = row(face, { x: -165, y: 22, anchor: [0, 0.5], spacing: 10 });
    const lbl_player_name = label(words, { fontSize: fontSizes.heading, bold: true });
    label(words, { text: "邀请您。" });
    const mode = row(face, { x: -165, y: -24, anchor: [0, 0.5], spacing: 10 });
    // All three kinds of fight are built into the same row; handing over their nodes leaves the
    // choice to the component.
    const parts = {
      node_animation,
      node_player_head: playerCard(face, { x: -230, size: 92 }),
      lbl_player_name,
      lbl_friend_pvp: label(mode, { ...amount, text: "[切磋]" }).node,
      lbl_friend_pve: label(mode, { ...amount, text: "[合作模式]" }).node,
      lbl_friend_raid: label(mode, { ...amount, text: "[恶魔战役]" }).node,
    };
    label(mode, { ...remark, text: "请到好友页答复" });
    return parts;
  });
}
