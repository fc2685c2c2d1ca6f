/*
 * Turns the server's reports of hits and lord skills into shots, health changes and effects. Each
 * report of hits first marks the enemies that are to die, then looks for the tower and target to
 * show it with. If these are found, the tower or target takes the hits over; if not, they are
 * mostly applied directly, so that health still follows the server. Lord skills take a separate
 * way, through banners and spines laid on the ground.
 */
import type { Skeleton } from "@/engine";
import { CreateSpine } from "@/Logic/Utils/GameUtils";
import { PlaySound } from "@/Logic/Utils/Sound";
import type { proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import type { RangeAtkData } from "../Bullet";
import { FightMsgManager } from "../FightMsgManager";
import type { FightScene } from "../FightScene";

type Hits = readonly proto.FightAttackData[];

/** The lords' waves that run over a half of the board. */
const SHOCKWAVE = 97;
const FIRE = 98;
const SHOCKWAVE_SPINE = 30030;
const FIRE_SPINE = 30031;
/** The cell from which they spread. */
const MIDDLE_CELL = 12;

/** Hits, as the server worked them out. They count when the shot arrives. */
export const attacks = {
  /** The server has some enemies dead already. */
  checkEnemyDying(this: FightScene, hits: Hits): void {
    // Works on marks only and takes no health: the damage of the same hits follows separately,
    // perhaps after a flight.
    for (const { dead, enmeyId, extraMana } of hits) {
      if (!dead) continue;
      const enemy = this.getEnemyByInstanceID(enmeyId);
      if (enemy) {
        enemy.setDying(extraMana);
        continue;
      }
      console.log("checkEnemyDying cannot find enemy:", enmeyId);
      // For an enemy that is not found, the extra mana is kept under its id, so that the mark
      // isn't lost.
      this.dyingEnemy.setValue(enmeyId, extraMana);
    }
  },

  updateAttackEnemy(this: FightScene, { attackEnemy }: proto.FightEvtData): void {
    const hits = attackEnemy?.attacks ?? [];
    // Has to come before the shots, as an enemy may be doomed while the bullet is still on its
    // way.
    this.checkEnemyDying(hits);
    for (const hit of hits) {
      const { towerId, enmeyId, damage, isCritical, buff, skillID } = hit;
      const enemy = this.getEnemyByInstanceID(enmeyId);
      if (!enemy) continue;
      // A towerId of 0 means that no tower is behind the hit, so its absence isn't worth a
      // warning.
      const tower = towerId === 0 ? null : this.getTowerByInstanceID(towerId);
      if (tower?.hasAttackSkill() && this.checkIsMyEnemy(tower, enemy)) {
        tower.AttackEnemy(enemy, damage, isCritical, buff, skillID);
        continue;
      }
      if (tower) console.warn(`found tower but atk=0, insID=${towerId}, cardID=${tower.CardId}`);
      else if (towerId !== 0) console.warn("cannot find tower:", towerId);
      // No tower can show this hit, so it counts at once; skipping it would leave the enemy with
      // more health than on the server.
      this.doAttackRangeEnemies([hit]);
    }
  },

  /** At once, without a shot. */
  doAttackRangeEnemies(this: FightScene, hits: Hits): void {
    // Damage comes as a positive number and is negated for changeHp. Unlike hurtEnemies, this
    // passes on the buffs as well.
    for (const { enmeyId, damage, isCritical, buff } of hits) {
      const enemy = this.getEnemyByInstanceID(enmeyId);
      enemy?.changeHp(-damage, isCritical);
      if (buff) enemy?.setBuff(buff);
    }
  },

  updateAttackRangeEnemies(this: FightScene, { atkRangeEnemies }: proto.FightEvtData): void {
    const { attacks: hits = [], targetEnemyID = 0, range = 0 } = atkRangeEnemies ?? {};
    const [first] = hits;
    // The first hit names the tower for the whole report, so an empty one has nothing to go by.
    if (!first) return;
    this.checkEnemyDying(hits);
    const tower = this.getTowerByInstanceID(first.towerId);
    const target = this.getEnemyByInstanceID(targetEnemyID);
    if (tower?.hasAttackSkill()) {
      if (target && this.checkIsMyEnemy(tower, target)) {
        // The tower now owns these hits; going on to the end would take the health twice.
        tower.AttackRangeEnemies(target, range, this.findTargets(hits));
        return;
      }
      const { SkillType_AllAttack } = tab.SkillType;
      // Without a target, only a skill that attacks all can still be shown by the tower. Any other
      // case falls through and is applied directly.
      if (targetEnemyID === 0 && tower.getAttackSkill()?.Type === SkillType_AllAttack) {
        tower.AttackAllEnemies(hits);
        return;
      }
      console.log("AttackRange cannot find targetEnemy:", targetEnemyID);
    } else if (tower) {
      const { towerId } = first;
      console.log(`AttackRange found tower but atk=0, insID=${towerId}, cardID=${tower.CardId}`);
    } else console.log("AttackRange cannot find tower:", first.towerId);
    this.doAttackRangeEnemies(hits);
  },

  findTargets(this: FightScene, hits: Hits): RangeAtkData[] {
    // Enemies that are gone drop out here, so the result may be shorter than the hits, or empty.
    return hits.flatMap(({ enmeyId, damage, isCritical, buff, skillID }) => {
      const enemy = this.getEnemyByInstanceID(enmeyId);
      return enemy ? [{ enemy, damage, isCritical, buff, skillID }] : [];
    });
  },

  updateExplosion(this: FightScene, { poisonExplosion }: proto.FightEvtData): void {
    if (!poisonExplosion || poisonExplosion.attacks.length === 0) return;
    const { attacks: hits, targetEnemyID } = poisonExplosion;
    this.checkEnemyDying(hits);
    const target = this.getEnemyByInstanceID(targetEnemyID);
    if (target) {
      // The target receives the whole report and deals with the hits itself, hence the return
      // before hurtEnemies.
      target.setExplosion(poisonExplosion);
      return;
    }
    console.log("DeadExplosion cannot find target:", targetEnemyID);
    this.hurtEnemies(hits);
  },

  updateSplash(this: FightScene, { splashAttack }: proto.FightEvtData): void {
    const first = splashAttack?.attacks[0];
    if (!splashAttack || !first) return;
    const { attacks: hits, targetEnemyID } = splashAttack;
    this.checkEnemyDying(hits);
    const tower = this.getTowerByInstanceID(first.towerId);
    // BulletDuration is in milliseconds, the timer in seconds: 400 gives 0.4 + 0.3, so 0.7 s.
    // Without the tower there is no shot to wait for, and the delay is 0.
    const delay = tower ? tower.Table.BulletDuration / 1000 + 0.3 : 0;
    const target = this.getEnemyByInstanceID(targetEnemyID);
    // Only logged: the hits carry their own enemy ids and don't need the target.
    if (!target) console.log("DeadSplash cannot find target:", targetEnemyID);
    // The enemies are looked up when the timer fires, so one removed in the meantime is passed
    // over.
    this.scheduleOnce(() => this.hurtEnemies(hits), delay);
  },

  /** Takes health, without a shot or an effect. */
  hurtEnemies(this: FightScene, hits: Hits): void {
    for (const { enmeyId, damage, isCritical } of hits) {
      this.getEnemyByInstanceID(enmeyId)?.changeHp(-damage, isCritical);
    }
  },

  // --- Lords ---

  updateLordSkill(this: FightScene, { lordSkill }: proto.FightEvtData): void {
    if (!lordSkill) return;
    const { PlayerTag } = FightMsgManager.Instance;
    const { playerTag, skillID, shockwaveFireON } = lordSkill;
    const isOwn = playerTag === PlayerTag;
    const isWatching = this.isLookModel();
    // A spectator sees the banner for either side and any skill. A player sees it only for the
    // other's skills that are neither the shockwave nor the fire.
    if (isWatching) this.announceLordSkill(isOwn);
    if (skillID === SHOCKWAVE) {
      this.scheduleOnce(() => {
        this.lordSkillTop.node.active = false;
      }, 1);
      this.playShockwave(isOwn);
    } else if (skillID === FIRE) this.switchFire(isOwn, shockwaveFireON);
    else if (!isWatching && !isOwn) this.announceLordSkill(false);
  },

  /** The banner with the lord's portrait and the name of the skill. */
  announceLordSkill(this: FightScene, isOwn: boolean): void {
    const { myFightData, otherFightData } = FightMsgManager.Instance;
    // Missing fight data or a missing lord becomes 0; if the table has no row for it, neither
    // sound nor banner comes.
    const lord = (isOwn ? myFightData : otherFightData)?.lordData?.staticId ?? 0;
    const row = tab.Data.LordSkillTableByLordID.getValue(lord);
    if (!row) return;
    PlaySound("LordSkill");
    this.showLordSkillTip(row, isOwn);
  },

  showLordSkillTip(this: FightScene, row: tab.LordSkillTable, isOwn: boolean): void {
    const tip = isOwn ? this.lordSkillBottom : this.lordSkillTop;
    tip.node.active = true;
    // The banner hides itself through this callback, once the tip reports back.
    tip.setTip(row.TipType, row.TipPortrait, isOwn, () => {
      tip.node.active = false;
    });
  },

  async playShockwave(this: FightScene, isOwn: boolean): Promise<void> {
    const wave = await this.addShockwave(SHOCKWAVE_SPINE, isOwn, false);
    // A wave runs once and must remove itself, as no field keeps hold of it.
    if (wave) wave.whenCompleted = () => wave.node.destroy();
  },

  /** Burns until it is put out. */
  async switchFire(this: FightScene, isOwn: boolean, on: boolean): Promise<void> {
    // Each side has its own field, so that putting out one fire leaves the other burning.
    const side = isOwn ? "LeihuoSpine" : "LeihuoSpinetop";
    if (on) {
      // May be null where no wave could be added; putting it out then does nothing.
      this[side] = await this.addShockwave(FIRE_SPINE, isOwn, true);
      return;
    }
    this[side]?.node.destroy();
    this[side] = null;
  },

  async addShockwave(
    this: FightScene,
    spineId: number,
    isOwn: boolean,
    loops: boolean,
  ): Promise<Skeleton | null> {
    // With many players the upper half shows no waves, so only the own ones are loaded.
    if (!isOwn && this.isMultiplePvp()) return null;
    const spine = await CreateSpine(spineId);
    const cell = (isOwn ? this.bottomGrid : this.topGrid)[MIDDLE_CELL];
    // The scene may have been closed while the spine was loading, so this is checked only after
    // the wait.
    if (!this.valid || !cell) return null;
    const { scaleX, wave } = this.halfCover;
    spine.node.setPosition(cell.x, cell.y - 20);
    // The negative scale turns the wave upside down for the upper half, the mirror image of the
    // own one.
    spine.node.setScale(scaleX, isOwn ? 1 : -1);
    this.groundNode.addChild(spine.node);
    spine.play(wave, loops);
    return spine;
  },
};
