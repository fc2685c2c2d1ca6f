/*
 * Shows how a fight against the boss ended and leads back to the lobby. `setFightEndData` fills in
 * outcome and damage at once, and the player's plate and the confirm button follow after
 * `SUSPENSE`. Confirming returns to the main scene, where `worldBossDataManager.isComingBack`
 * stays set for `ARRIVAL` seconds before a message asks for the boss view.
 */
import { after, type Button, type Label, type Node, type Sprite } from "@/engine";
import { FightMsgManager } from "@/Logic/Fight/FightMsgManager";
import type { AdviceList } from "@/Logic/FightEnd/AdviceList";
import type { FightShowPlayer } from "@/Logic/FightEnd/FightShowPlayer";
import { leaveToLobby, playOutcome } from "@/Logic/FightEnd/results";
import { setTexture, showMainScene } from "@/Logic/Utils/GameUtils";
import { PopLayer } from "@/Logic/Utils/PopLayer";
import { Sound } from "@/Logic/Utils/Sound";
import type { proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import { worldBossDataManager } from "./WorldBossDataManger";

/** Seconds until who fought, and the way on, follow the outcome. */
const SUSPENSE = 1;
/** Seconds in which the lobby settles. */
const ARRIVAL = 0.5;

/** What a fight against the world's boss has done to it. */
export class WorldBossFightEnd extends PopLayer {
  override notCloseWhenClickEmpty = 1;

  win!: Node;
  lose!: Node;
  plate!: Node;
  pre_player!: FightShowPlayer;
  lbdamage!: Label;
  killed!: Node;
  /** Where the boss stands once it is killed. */
  advice!: AdviceList;
  lbname!: Label;
  spBoss!: Sprite;
  btnConfirm!: Button;

  override onLoad(): void {
    // The layout creates the button visible. It stays away until the plate appears, so nobody can
    // leave before that.
    this.btnConfirm.node.active = false;
  }

  setFightEndData(end: proto.Msg_FightEnd): void {
    const { isWin, fightType, killedBoss, myDamage, isSurrender } = end;
    Sound.Instance.StopAll();
    playOutcome(isWin);
    this.win.active = isWin;
    this.lose.active = !isWin;
    // The record holds several amounts, and the label shows their total: 300 and 200 give 500, an
    // empty record gives 0.
    this.lbdamage.text = [...myDamage.damageRecord.values()].reduce((sum, one) => sum + one, 0);
    // If no boss was killed, the list is empty and 0 is looked up. Without a row for the id, the
    // killed part stays hidden, and a lost fight gets advice instead.
    const boss = tab.Data.EnemyTableByID.getValue(killedBoss[0] ?? 0);
    this.killed.active = boss !== undefined;
    if (boss) {
      this.lbname.text = boss.Name;
      setTexture(this.spBoss, boss.Portrait);
    } else if (!isWin) this.advice.show(isSurrender);
    leaveToLobby(fightType, 0, 0);
    this.scheduleOnce(() => {
      const { myFightData } = FightMsgManager.Instance;
      // Without fight data the plate still appears, with empty names and no alliance icon.
      const { name = "", allianceName = "", allianceIcon } = myFightData ?? {};
      this.pre_player.setData(name, allianceName, allianceIcon);
      this.plate.active = true;
      this.btnConfirm.node.active = true;
    }, SUSPENSE);
  }

  /** To where the fight began. */
  onBtnConfirm(): void {
    showMainScene(() => {
      // Set once the main scene is there, and cleared before the message goes out, so whoever
      // handles that message already finds it false.
      worldBossDataManager.isComingBack = true;
      after(ARRIVAL, () => {
        worldBossDataManager.isComingBack = false;
        Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_Auto_Show_WorldBoss_View);
      });
    });
  }
}
