/*
 * Builds the invitation banner and hands its parts to PushFriendFightInvitation, which fills and
 * plays them. The root is pinned to the parent's upper edge, and the clip moves the banner inside
 * it, so heights are measured from that edge. The clip finds its node by the name "banner".
 */
import { fontSizes, palette } from "@/art/style";
import { addClips, addNode, addPart, Clip, LayoutBox, type Node } from "@/engine";
import { iconButton } from "@/kit/button";
import { label } from "@/kit/label";
import { panel } from "@/kit/panel";
import { playerCard } from "@/kit/playerCard";
import { PushFriendFightInvitation } from "./PushFriendFightInvitation";

const HEIGHT = 130;

/** Comes down, stays until its fourth second, and leaves. */
const visit = new Clip(4.4, {
  banner: [
    { at: 0, y: HEIGHT },
    { at: 0.3, y: -HEIGHT / 2 - 16 },
    { at: 4, y: -HEIGHT / 2 - 16 },
    { at: 4.4, y: HEIGHT },
  ],
});

/** A banner at the upper edge of its parent, above which it waits for an invitation. */
export function fightInvitation(parent: Node): PushFriendFightInvitation {
  const edges = { left: 0, right: 0, top: 0 };
  return addPart(parent, PushFriendFightInvitation, { edges, z: 1 }, (it, root) => {
    // Starts where the clip starts, 130 above the edge and out of sight. At rest its middle is at
    // -65 - 16 = -81, which leaves a gap of 16 above it.
    const banner = panel(root, { name: "banner", y: HEIGHT, width: 600, height: HEIGHT });
    // Both mode labels get the same place, so only one may be visible at a time.
    const mode = { x: -165, y: -24, align: "left", color: palette.highlight, bold: true } as const;
    const words = addNode(banner, { x: -165, y: 22, anchor: [0, 0.5] });
    // Names differ in length; the row moves the words after the name along.
    words.add(LayoutBox).setStyle({ kind: "row", spacing: 10 });
    const lbl_player_name = label(words, { fontSize: fontSizes.heading, bold: true });
    label(words, { text: "邀请您。" });
    iconButton(banner, "UI/close", {
      name: "btn_closed",
      x: 245,
      click: () => it.onClose(),
    });
    return {
      node_animation: addClips(root, { pushtasktips: visit }),
      node_player_head: playerCard(banner, { x: -230, size: 92 }),
      lbl_player_name,
      lbl_friend_pvp: label(banner, { ...mode, text: "[切磋]" }).node,
      lbl_friend_pve: label(banner, { ...mode, text: "[合作模式]" }).node,
    };
  });
}
