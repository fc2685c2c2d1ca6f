/*
 * Builds the two alliance banners of the lobby on the frame that banners share. Each builder draws
 * on the frame's `face` and returns the parts that the banner's `setView` fills later, along with
 * the frame's `node_animation`. Texts start at the same left edge in both.
 */
import { fontSizes } from "@/art/style";
import { addNode, addPart, type Node, Sprite } from "@/engine";
import { amount, caption, label, playerCard, progressBar, row } from "@/kit";
import { bannerFrame, bannerPlace } from "@/Logic/Main/banners/banner.part";
import { PushAllianceSupportInfo } from "./PushAllianceSupportInfo";
import { PushAllianceTip } from "./PushAllianceTip";

/**
 * Anchored at its left end, so that a longer name grows to the right and away from the picture.
 */
const firstLine = { x: -165, y: 24, anchor: [0, 0.5] as const, spacing: 10 };
const name = { fontSize: fontSizes.heading, bold: true };

export function allianceTip(parent: Node): PushAllianceTip {
  return addPart(parent, PushAllianceTip, bannerPlace, (it, root) => {
    const { face, node_animation } = bannerFrame(it, root);
    // Both sentences take this same place, because `setView` shows one and hides the other.
    const secondLine = { ...firstLine, y: -24 };
    const node_layout_join = row(face, secondLine);
    label(node_layout_join, { text: "您已成为" });
    // Stands between two fixed texts, which makes one sentence of the three.
    const lbl_alliance_name = label(node_layout_join, amount);
    label(node_layout_join, { text: "的成员" });
    const node_layout_expel = row(face, secondLine);
    label(node_layout_expel, { text: "您已被移出公会" });
    return {
      node_animation,
      lbl_title: label(face, { ...name, x: -165, y: 24, align: "left" }),
      lbl_alliance_name,
      node_layout_join,
      node_layout_expel,
      spr_alliance_badge: addNode(face, { x: -230, width: 92, height: 92 }).add(Sprite),
    };
  });
}

export function allianceSupport(parent: Node): PushAllianceSupportInfo {
  return addPart(parent, PushAllianceSupportInfo, bannerPlace, (it, root) => {
    const { face, node_animation } = bannerFrame(it, root);
    const words = row(face, firstLine);
    const lbl_donor_name = label(words, name);
    label(words, { text: "捐赠了卡牌" });
    // Centre 12 less half of 354 is -165, so the bar begins right below the donor's name.
    const progress_bar = progressBar(face, { x: 12, y: -26, width: 354, height: 32 });
    return {
      node_animation,
      node_card: playerCard(face, { x: -230, size: 92 }),
      lbl_donor_name,
      progress_bar,
      lbl_progress: label(progress_bar.node, caption),
    };
  });
}
