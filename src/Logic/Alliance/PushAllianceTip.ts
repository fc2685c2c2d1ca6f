/*
 * Fills one banner for two pieces of news. The type decides which of two sentences is visible,
 * while title and badge are set either way, and `play` comes last, when all is in place.
 */
import type { Label, Node, Sprite } from "@/engine";
import { Banner } from "@/Logic/Main/banners/Banner";
import { proto } from "@/Protocol/client_protocol";
import { setAllianceBadge } from "./AllianceCommonInterface";

const { PushJoin, PushExpel } = proto.PushJoinOrExpelType;

/** Tells in the lobby that an alliance has taken the player in, or thrown them out. */
export class PushAllianceTip extends Banner {
  lbl_title!: Label;
  lbl_alliance_name!: Label;
  node_layout_join!: Node;
  node_layout_expel!: Node;
  spr_alliance_badge!: Sprite;

  setView(iconIdx: number, allianceName: string, type: proto.PushJoinOrExpelType): void {
    this.lbl_title.text = allianceName;
    this.lbl_alliance_name.text = allianceName;
    // The name is part of the joining sentence, so it goes when that goes.
    this.lbl_alliance_name.node.active = type === PushJoin;
    this.node_layout_join.active = type === PushJoin;
    this.node_layout_expel.active = type === PushExpel;
    setAllianceBadge(this.spr_alliance_badge, iconIdx);
    this.play();
  }
}
