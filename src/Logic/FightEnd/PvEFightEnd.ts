/*
 * Shows which wave two players reached and what share of the damage each of them dealt.
 * TeamFightEnd deals with the outcome and the rewards before the wave and the shares are filled in
 * here. The button for the video stays hidden until setShowState is called.
 */
import type { Button, Label } from "@/engine";
import { Role } from "@/Logic/Common/account/Role";
import { FightMsgManager } from "@/Logic/Fight/FightMsgManager";
import type { proto } from "@/Protocol/client_protocol";
import { canShareVideo, damagesOf, openStatistics, shareVideo } from "./results";
import { TeamFightEnd } from "./TeamFightEnd";

/**
 * The total of one side over all entries of its record; a record without entries gives 0.
 */
const damageIn = (record: proto.PlayerFightDamageRecord): number =>
  damagesOf(record).reduce((sum, { damageVal }) => sum + damageVal, 0);

/** How far two have come together against the waves. */
export class PvEFightEnd extends TeamFightEnd {
  lblWave!: Label;
  btn_fight_data!: Button;
  node_share_btn!: Button;

  private msg_data: proto.Msg_FightEnd | null = null;
  private canBShow = false;

  override onLoad(): void {
    super.onLoad();
    this.btn_fight_data.node.active = Role.Instance.IsGuideFinished();
    this.node_share_btn.node.active = false;
  }

  /** Whether the fight was long enough for its video to be shared. */
  setShowState(canShare: boolean): void {
    this.canBShow = canShare;
    // This has to come after onLoad, which hides the button again.
    this.node_share_btn.node.active = canShareVideo(canShare);
  }

  override setFightEndData(end: proto.Msg_FightEnd): void {
    super.setFightEndData(end);
    this.msg_data = end;
    this.lblWave.text = end.waveNum;
    const { myFightData, otherFightData } = FightMsgManager.Instance;
    const [own, other] = [damageIn(end.myDamage), damageIn(end.otherDamage)];
    for (const [panel, fighter, damage] of [
      [this.playerNodeMine, myFightData, own],
      [this.playerNodeOther, otherFightData, other],
    ] as const) {
      if (!fighter) continue;
      // Damage of 300 and 100 gives 75.00% and 25.00%. If nobody did any, the divisor becomes 1
      // and both show 0.00% instead of NaN. A missing fighter's damage still counts in the total.
      const share = (100 * damage) / (own + other || 1);
      panel.setData(fighter.headId, fighter.name, `${share.toFixed(2)}%`, fighter.avatarFrame);
    }
  }

  onClickOpenDamage(): void {
    if (this.msg_data) openStatistics(this.msg_data, false);
  }

  onClickSharedVideo(): void {
    shareVideo(this.canBShow);
  }
}
