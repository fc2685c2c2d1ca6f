/*
 * Shows one opponent as a portrait while they fight, and as a knocked-out mark with their place
 * afterwards. `setView` fills an empty seat after a flash, and `refresh` updates a face that sits
 * there already. Local messages about defeats and hits reach all faces, so each compares the
 * number with its own `info`.
 */
import { Component, type Label, type Node, type Skeleton } from "@/engine";
import type { PlayerCard } from "@/Logic/Common/portraits/PlayerCard";
import type { proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { buildFlash } from "../buildFlash";
import { FightInstance } from "../FightScene";

/** The face of another player, in a battle of many. */
export class DSTPlayerNode extends Component {
  headNode!: PlayerCard;
  KOicon!: Node;
  rank!: Label;
  hurtspineNode!: Skeleton;

  info: proto.MultiPvpPlayer | null = null;

  override onLoad(): void {
    // Nothing shows until `setView` has run its flash; the hit effect also stays hidden between
    // hits.
    for (const { node } of [this.headNode, this.hurtspineNode]) node.active = false;
    this.KOicon.active = false;
    this.headNode.node.on("touch-end", () => this.choose(), this);
    this.hurtspineNode.whenCompleted = () => {
      this.hurtspineNode.node.active = false;
    };
    const { DST_PlayerDeadMesage, DST_PlayerDamageMsg } = LOCAL_MESSAGE;
    Net.listenLoaclMessage(
      DST_PlayerDeadMesage,
      ({ num }) => {
        if (num === this.info?.num) this.showState();
      },
      this,
    );
    Net.listenLoaclMessage(
      DST_PlayerDamageMsg,
      (num) => {
        if (num === this.info?.num) this.flinch();
      },
      this,
    );
  }

  /** The player comes with a flash. */
  async setView(player: proto.MultiPvpPlayer): Promise<void> {
    this.info = player;
    const hasFlash = await buildFlash(this.node, "appear_0");
    // The node may be gone by the time the flash is built. With a flash the portrait waits 0.2
    // seconds, without one it comes with no delay.
    if (this.valid) this.scheduleOnce(() => this.showHead(player), hasFlash ? 0.2 : 0);
  }

  private showHead(player: proto.MultiPvpPlayer): void {
    const { headID, avatarFrame } = player.baseInfo;
    this.headNode.initData(headID, 1, false, true, 0, avatarFrame);
    // Reads `info`, not `player`, so a `refresh` during the flash is not overwritten by older
    // data.
    this.showState();
  }

  /** The same player, as things stand now. */
  refresh(player: proto.MultiPvpPlayer): void {
    this.info = player;
    this.showState();
  }

  /** A face, or the place that the player has come to. */
  private showState(): void {
    const { rank = 0 } = this.info ?? {};
    // Rank 0 is somebody still fighting and rank 1 the winner, so both keep their portrait; rank
    // 36 shows the mark with "36".
    const isOut = rank > 1;
    this.headNode.node.active = !isOut;
    this.KOicon.active = isOut;
    this.rank.text = rank;
  }

  private flinch(): void {
    this.hurtspineNode.node.active = true;
    this.hurtspineNode.play("idle");
  }

  private choose(): void {
    if (this.info) FightInstance?.DSTSelectPlayer(this.info.num);
  }
}
