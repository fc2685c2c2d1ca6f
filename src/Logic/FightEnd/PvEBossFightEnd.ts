import type { Label, ProgressBar, Sprite } from "@/engine";
import { FightMsgManager } from "@/Logic/Fight/FightMsgManager";
import { setGray, setTexture } from "@/Logic/Utils/GameUtils";
import type { proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { TeamFightEnd } from "./TeamFightEnd";

/** How much of a raid's boss two have brought down. */
export class PvEBossFightEnd extends TeamFightEnd {
  enemyIcon!: Sprite;
  enemyName!: Label;
  pveboss_progress!: ProgressBar;
  pveboss_gradeIcon!: readonly Sprite[];
  /** Whoever called for help has paid for the fight, and gets more. */
  masterawardTxt!: Label;
  otherawardTxt!: Label;

  /** `grade`: how many stretches of its life are gone; `health`: what is left, from 0 to 1. */
  setBoss(id: number, grade: number, health: number): void {
    const row = tab.Data.EnemyTableByID.getValue(id);
    if (row) {
      setTexture(this.enemyIcon, row.Icon);
      this.enemyName.text = row.Name;
    }
    const last = this.pveboss_gradeIcon.length - 1;
    for (const [i, icon] of this.pveboss_gradeIcon.entries()) {
      setGray(icon, i < grade || (i === last && health <= 0));
    }
    this.pveboss_progress.progress = health;
  }

  override setFightEndData(end: proto.Msg_FightEnd): void {
    super.setFightEndData(end);
    const hasReward = !this.isWatching && !this.lbl_nothing.node.active;
    this.masterawardTxt.node.active = hasReward && !end.raidSupporter;
    this.otherawardTxt.node.active = hasReward && end.raidSupporter;
    const { myFightData, otherFightData } = FightMsgManager.Instance;
    for (const [panel, fighter] of [
      [this.playerNodeMine, myFightData],
      [this.playerNodeOther, otherFightData],
    ] as const) {
      if (!fighter) continue;
      panel.setData(fighter.headId, fighter.name, "", fighter.avatarFrame);
      panel.setAllicanceInfo(fighter.allianceIcon, fighter.allianceName);
    }
  }
}
