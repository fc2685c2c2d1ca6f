import type { proto } from "@/Protocol/client_protocol";
import type { FightScene } from "../FightScene";
import type { Tower } from "../Tower";

/** What happens to towers beyond building and merging. */
export const towerEvents = {
  /** Only the player's own mana shows. */
  addManaByTag(this: FightScene, playerTag: number, amount: number): void {
    if (this.isOwnTag(playerTag)) this.addMana(amount);
  },

  updateProduceMana(this: FightScene, { produce }: proto.FightEvtData): void {
    if (!produce) return;
    const { playerTag, towerInstanceID, mana } = produce;
    this.addManaByTag(playerTag, mana);
    if (towerInstanceID === -1) {
      if (this.isOwnTag(playerTag)) this.ShowAddMana(mana, this.lblMana.node.toWorld());
      return;
    }
    const tower = this.getTowerByInstanceID(towerInstanceID);
    if (tower) this.ShowAddMana(mana, tower.node.position);
  },

  /** Buffs may arrive before their tower does. */
  checkNewTowerBuff(this: FightScene, tower: Tower): void {
    const buffs = tower.InstanceId === 0 ? undefined : this.towerBuffDict.remove(tower.InstanceId);
    if (!buffs) return;
    tower.ClearBuff();
    for (const buff of buffs) tower.AddBuff(buff);
  },

  /** Each entry holds all buffs of a tower. */
  updateTowerBuff(
    this: FightScene,
    entries: readonly proto.TowerBuffData[],
    _restored = false,
  ): void {
    for (const { towerInstanceID, buff } of entries) {
      const tower = this.getTowerByInstanceID(towerInstanceID);
      if (!tower) {
        this.towerBuffDict.setValue(towerInstanceID, buff);
        continue;
      }
      tower.ClearBuff();
      for (const entry of buff) tower.AddBuff(entry);
    }
  },

  updateFlameDamage(this: FightScene, _damage?: proto.FightEvtFlameDamage | null): void {},
  updatePetSkill(this: FightScene, _skill?: proto.FightEvtKillAll | null): void {},
  updateSuperModeFlag(this: FightScene, _event: proto.FightEvtData): void {},
  updateSuperModeTime(this: FightScene, _event: proto.FightEvtData): void {},
  ClearBuffSleep(this: FightScene, _event: proto.FightEvtData): void {},
  /** The tower pulls an enemy off the path. */
  updateBlackHoleAbsorb(this: FightScene, { blackHoleAbsorb }: proto.FightEvtData): void {
    const enemy = blackHoleAbsorb && this.getEnemyByInstanceID(blackHoleAbsorb.enemyID);
    if (!enemy) return;
    this.loseEnemy(enemy);
    const { towerID, blackHoleCount } = blackHoleAbsorb.tower;
    this.getTowerByInstanceID(towerID)?.setBlackHoleAbsorbNumber(blackHoleCount);
  },

  /** They arrive on another path after a flight. */
  updateBlackHoleRelease(this: FightScene, { blackHoleRelease }: proto.FightEvtData): void {
    if (!blackHoleRelease) return;
    const { tower, enemies } = blackHoleRelease;
    this.getTowerByInstanceID(tower.towerID)?.setBlackHoleAbsorbNumber(0);
    this.scheduleOnce(() => {
      for (const data of enemies) this.addEnemyData(data, data.hp);
    }, 1);
  },

  updateTransformTime(this: FightScene, _event: proto.FightEvtData): void {},
  updateTowerAtkCdChange(this: FightScene, _event: proto.FightEvtData): void {},
  updateTowerShieldOnce(this: FightScene, _event: proto.FightEvtData): void {},
  updateTowerThrowPoisonPond(this: FightScene, _event: proto.FightEvtData): void {},
  updateBuffForcast(this: FightScene, _event: proto.FightEvtData): void {},
};
