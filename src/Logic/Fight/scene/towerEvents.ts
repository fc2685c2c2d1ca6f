/*
 * Brings the server's news about standing towers into the scene: mana, buffs, timers, changes of
 * shape, things thrown and black holes. The handlers of single events return at once when their
 * field is missing. Towers are found by instance id or, where an event names a cell, through
 * towerAt, which also drops news for a side or cell that shouldn't take it. Buffs without a tower
 * wait in towerBuffDict until checkNewTowerBuff collects them. Figures over a whole half are
 * loaded once through coverHalf, and the stored promise serves later events.
 */
import { fadeTo, runAction, type Skeleton } from "@/engine";
import { checkFunctionIsOpen } from "@/Logic/Common/CommonInterface/gates";
import { CreateSpine } from "@/Logic/Utils/GameUtils";
import { PlaySound } from "@/Logic/Utils/Sound";
import type { proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import {
  AnimationType,
  FightEnemyDisappearEid,
  ThrowPoisonEffectId,
  TowerShieldOnce,
} from "../Config.rules";
import { FightMsgManager } from "../FightMsgManager";
import type { FightScene } from "../FightScene";
import type { Tower } from "../Tower";

/** How long shields and bolts fly, and the skills whose bolts take a second. */
const BOLT_SECONDS = 2;
const quickBolts: readonly number[] = [20059, 20060];

/** 菇菇 */
const POND_THROWER = 13110;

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
    // An id of -1 means that no tower made the mana, so the number rises from the mana label, and
    // only for the player's own side.
    if (towerInstanceID === -1) {
      if (this.isOwnTag(playerTag)) this.ShowAddMana(mana, this.lblMana.node.toWorld());
      return;
    }
    const tower = this.getTowerByInstanceID(towerInstanceID);
    if (tower) this.ShowAddMana(mana, tower.node.position);
  },

  /** Buffs may arrive before their tower does. */
  checkNewTowerBuff(this: FightScene, tower: Tower): void {
    // Removing hands the waiting buffs out and forgets them in one step, so they are applied once.
    // An instance id of 0 is not looked up.
    const buffs = tower.InstanceId === 0 ? undefined : this.towerBuffDict.remove(tower.InstanceId);
    if (!buffs) return;
    console.log(`!!! checkNewTowerBuff: towerIns:${tower.InstanceId}, buffLen=${buffs.length}`);
    tower.ClearBuff();
    for (const buff of buffs) tower.AddBuff(buff);
  },

  /** Each entry holds all buffs of a tower. */
  updateTowerBuff(
    this: FightScene,
    entries: readonly proto.TowerBuffData[],
    restored = false,
  ): void {
    // Restoring a fight sets buffs that aren't news, so nothing is told about them.
    const tells = !restored && this.tellsOfBuffs();
    for (const { towerInstanceID, buff } of entries) {
      const tower = this.getTowerByInstanceID(towerInstanceID);
      if (!tower) {
        // Replaces what was waiting before instead of joining it, which is right because an entry
        // is the tower's whole list.
        this.towerBuffDict.setValue(towerInstanceID, buff);
        continue;
      }
      // Has to be read before ClearBuff, as the words compare the sums from before and after the
      // exchange.
      const before = tower.buffs.sums;
      tower.ClearBuff();
      for (const entry of buff) tower.AddBuff(entry);
      if (!tells) continue;
      const now = tower.buffs.sums;
      // One at a time can be read.
      tower.atkValueChange(before.attack, now.attack) ||
        tower.speedValueChange(before.speed, now.speed) ||
        tower.critValueChange(before.criticalDamage, now.criticalDamage) ||
        tower.critrateValueChange(before.criticalRate, now.criticalRate);
    }
  },

  /** Words for those who don't know the signs yet. */
  tellsOfBuffs(this: FightScene): boolean {
    const { OpenFunctionName_FightCardAttrTips } = tab.OpenFunctionName;
    // The words stop once this function has opened for the player.
    return this.bGameSettingShowTXTTips && !checkFunctionIsOpen(OpenFunctionName_FightCardAttrTips);
  },

  updateTowerAtkCdChange(this: FightScene, { towerAtkCdChange }: proto.FightEvtData): void {
    if (!towerAtkCdChange) return;
    const tower = this.getTowerByInstanceID(towerAtkCdChange.towerInstanceID);
    if (tower) tower.finnalAtkDuration = towerAtkCdChange.atkDuration;
  },

  // --- Changes of shape, and sleep ---

  towerAt(this: FightScene, playerTag: number, cell: number): Tower | null {
    const isOwn = this.isOwnTag(playerTag);
    // Null stands for a hidden side, a cell that isn't up to date and an empty cell alike; the
    // callers then let the event pass without effect.
    if (!this.showsSide(playerTag) || !this.isUpToDate(playerTag, cell)) return null;
    return this.towersOf(isOwn)[cell] ?? null;
  },

  updateTransformTime(this: FightScene, { transformTime }: proto.FightEvtData): void {
    if (!transformTime) return;
    const { playerTag, gridIdx, countdown, duration } = transformTime;
    this.towerAt(playerTag, gridIdx)?.setCountdown(countdown, duration);
  },

  updateSuperModeTime(this: FightScene, { superModeTime }: proto.FightEvtData): void {
    if (!superModeTime) return;
    const { playerTag, gridIdx, countdown, duration } = superModeTime;
    const tower = this.towerAt(playerTag, gridIdx);
    if (!tower) return;
    console.log("创建觉醒倒计时");
    // Converts to seconds: a countdown of 4500 out of 10000 is passed on as 4.5 out of 10.
    tower.CreateTransFormTimeAndStart(countdown / 1000, duration / 1000);
  },

  updateSuperModeFlag(this: FightScene, { superModeFlag }: proto.FightEvtData): void {
    if (!superModeFlag) return;
    const { playerTag, gridIdx, superMode } = superModeFlag;
    const tower = this.towerAt(playerTag, gridIdx);
    if (!tower) return;
    console.log("改变塔的攻击动作");
    tower.TransformAnotherAvata = superMode;
    // Only entering the mode restarts the idle animation. Leaving it just resets the flag, and the
    // animation that is playing goes on.
    if (superMode) tower.setAnimation(AnimationType.Idle, true);
  },

  ClearBuffSleep(this: FightScene, { clearBuffSleep }: proto.FightEvtData): void {
    if (clearBuffSleep) this.getTowerByInstanceID(clearBuffSleep.tower.towerID)?.clearBuffSleep();
  },

  // --- What towers throw ---

  updateTowerShieldOnce(this: FightScene, { shieldForcast }: proto.FightEvtData): void {
    if (!shieldForcast) return;
    const { srcShield, dstShield } = shieldForcast;
    // With several players, only shields thrown from the player's own side are drawn.
    if (this.isMultiplePvp() && !this.isOwnTag(srcShield.playerTag)) return;
    const from = this.getGridPos(srcShield.playerTag, srcShield.gridIdx);
    for (const { playerTag, gridIdx } of dstShield) {
      const to = this.getGridPos(playerTag, gridIdx);
      if (from && to) this.sendEffect(TowerShieldOnce, from, to, BOLT_SECONDS);
    }
  },

  updateBuffForcast(this: FightScene, { buffForcast }: proto.FightEvtData): void {
    if (!buffForcast) return;
    const { skillID, srcGrid, dstGrids } = buffForcast;
    const { srcMultiPvpPlayerNum: source, dstMultiPvpPlayerNum: target } = buffForcast;
    // An unknown skill falls back to an empty row and so to two zeros. Without a bolt the method
    // ends below, before anything is struck; without a hit effect the bolt still flies.
    const { BulletEffectID = 0, HitEffectID = 0 } = tab.Data.SkillTableByID.getValue(skillID) ?? {};
    const from = this.getGridPos(srcGrid.playerTag, srcGrid.gridIdx, source);
    if (BulletEffectID === 0 || !from) return;
    const seconds = quickBolts.includes(skillID) ? 1 : BOLT_SECONDS;
    for (const { playerTag, gridIdx } of dstGrids) {
      const to = this.getGridPos(playerTag, gridIdx, target);
      if (!to) continue;
      this.strikePlayer(from, to, seconds, target);
      const bolt = this.sendEffect(BulletEffectID, from, to, seconds, () => {
        if (HitEffectID > 0) this.addEffect(HitEffectID, to);
      });
      // Past 90 degrees either way the bolt points left and would fly upside down, so it is
      // flipped: 150 is flipped, -60 is not.
      if (Math.abs(bolt.node.angle) > 90) bolt.node.scaleY = -1;
    }
  },

  updateTowerThrowPoisonPond(this: FightScene, { throwPoisonPond }: proto.FightEvtData): void {
    if (!throwPoisonPond) return;
    const { playerTag, towerId, poisonPondCentre, duration } = throwPoisonPond;
    const isOwn = this.isOwnTag(playerTag);
    const tower = this.getTowerByInstanceID(towerId);
    const card = tab.Data.CardTableByID.getValue(POND_THROWER);
    if (!tower || !card) return;
    const centre = this.ConvertPathLenToPos(poisonPondCentre, isOwn);
    // Turns the tower towards the pond before the attack starts.
    tower.calculateDirection(centre);
    tower.setAnimation(AnimationType.Attack, false);
    // With several players, another side's throw ends here: the tower plays its attack, but no
    // bullet or pond is drawn.
    if (!isOwn && this.isMultiplePvp()) return;
    // Three waits follow one another: the wind-up, the flight and the life of the pond. With a
    // BulletDuration of 300, a flight of 0.8 seconds and a duration of 5000, the bullet leaves at
    // 0.3, the pond appears at 1.1 and goes at 6.1 seconds.
    this.scheduleOnce(() => {
      // The tower may have been merged away during the wind-up, and then there is no place to
      // throw from.
      if (!tower.valid) return;
      const from = tower.getBulletPos();
      const bullet = this.addBulletByPos(card.AttackSkill, from, centre, 0, false, null);
      this.scheduleOnce(() => {
        const pond = this.addEffect(ThrowPoisonEffectId, centre);
        // The pond may be gone before its time is up, so it is checked before it is destroyed.
        this.scheduleOnce(() => pond.valid && pond.node.destroy(), duration / 1000);
      }, bullet.getFlyTimeByPos());
    }, card.BulletDuration / 1000);
  },

  // --- Black holes ---

  /** The tower pulls an enemy off the path. */
  updateBlackHoleAbsorb(this: FightScene, { blackHoleAbsorb }: proto.FightEvtData): void {
    const enemy = blackHoleAbsorb && this.getEnemyByInstanceID(blackHoleAbsorb.enemyID);
    if (!enemy) return;
    // Read before the enemy is given up, because the effects below start from this place when the
    // enemy has already left. The enemy goes even if the tower or its cell can't be found.
    const from = enemy.node.position;
    this.loseEnemy(enemy);
    const { towerID, playerTag, gridIndex, blackHoleCount } = blackHoleAbsorb.tower;
    const tower = this.getTowerByInstanceID(towerID);
    const to = this.getGridPos(playerTag, gridIndex);
    if (!tower || !to) return;
    // The number on the tower changes when the orb lands, not when the event comes. The tower is
    // checked again, since it may vanish during the flight.
    const arrive = () => {
      if (!tower.valid) return;
      this.addEffect(FightEnemyDisappearEid, to);
      tower.setBlackHoleAbsorbNumber(blackHoleCount);
    };
    const delay = (tower.Table.BulletDuration || 0.5) / 1000;
    this.scheduleOnce(() => this.addEffect(FightEnemyDisappearEid, from), delay);
    this.scheduleOnce(() => tower.valid && this.sendOrb(from, to, arrive), delay + 0.2);
  },

  /** They arrive on another path after a flight. */
  updateBlackHoleRelease(this: FightScene, { blackHoleRelease }: proto.FightEvtData): void {
    if (!blackHoleRelease) return;
    const { tower: record, enemies, mana } = blackHoleRelease;
    const { srcMultiPvpPlayerNum: source, dstMultiPvpPlayerNum: target } = blackHoleRelease;
    console.log("黑洞释放数量", record.blackHoleCount);
    const from = this.getGridPos(record.playerTag, record.gridIndex, source);
    if (!from) return;
    this.sendEnemies(from, enemies, target);
    // The flight of the enemies is shown for any source, but the tower's level, its number and the
    // mana are left alone when the source is another player.
    if (this.isOtherPlayer(source)) return;
    const tower = this.getTowerByInstanceID(record.towerID);
    tower?.setCompoundLv(record.towerCompound);
    tower?.setBlackHoleAbsorbNumber(0);
    if (mana > 0) {
      this.addMana(mana);
      PlaySound("CompoundMana");
      this.showMana(mana, from);
    }
  },

  // --- What covers a whole half ---

  updateFlameDamage(this: FightScene, damage?: proto.FightEvtFlameDamage | null): void {
    // Nothing is drawn or loaded until there is damage above zero.
    if (!damage || damage.flameDamage <= 0) return;
    const { playerTag, flameDamage } = damage;
    const isOwn = this.isOwnTag(playerTag);
    const label = isOwn ? this.VarkelDamageTxt : this.VarkelDamageTxt_top;
    if (label) {
      label.text = flameDamage;
      if (label.node.parent) label.node.parent.active = true;
    }
    const grades = tab.Data.GetKeyValue_ConfigTable().VarkelHeroDamageGrade;
    // One grade more for each limit that is exceeded. With limits of 100 and 500, damage of 300
    // gives grade 2 and plays "2jie"; exactly 100 is still grade 1.
    const grade = 1 + grades.filter((most) => flameDamage > most).length;
    const side = isOwn ? "VarkelEffectLoadspine_mine" : "VarkelEffectLoadspine_other";
    // Keeps the promise and not the figure, so an event that comes during loading waits for the
    // same figure instead of adding a second. Waiting events then play in the order they came, and
    // the last grade stays.
    this[side] ??= this.coverHalf(this.halfCover.flames, isOwn);
    this[side].then((flames) => flames?.play(`${grade}jie`, true));
  },

  updatePetSkill(this: FightScene, skill?: proto.FightEvtKillAll | null): void {
    if (!skill) return;
    const isOwn = this.isOwnTag(skill.playerTag);
    const { myFightData, otherFightData } = FightMsgManager.Instance;
    const { pet } = (isOwn ? myFightData : otherFightData) ?? {};
    const spines = tab.Data.PetTableByID.getValue(pet?.staticId ?? 0)?.SkillSpineID ?? [];
    const { roar, roarCloser } = this.halfCover;
    // A side without pet data, or a pet without a spine at this position, shows nothing.
    const spineId = spines[roar];
    if (!spineId) return;
    const side = isOwn ? "petSkillSpine_mine" : "petSkillSpine_other";
    // Loaded at the first event and kept for the side; later events only play it again.
    this[side] ??= this.coverHalf(spineId, isOwn, roarCloser);
    this[side].then((figure) => figure?.play("idle"));
  },

  /** A figure that spreads from the shore over a side's half; the other's is upside down. */
  async coverHalf(
    this: FightScene,
    spineId: number,
    isOwn: boolean,
    closer = 0,
  ): Promise<Skeleton | null> {
    // The figure is placed relative to one fixed cell of the side's grid.
    const cell = this.gridOf(isOwn)[isOwn ? 2 : 12];
    const figure = await CreateSpine(spineId).catch(() => null);
    // The scene may have been closed while the spine was loading. A failed load also arrives here,
    // as null, so callers get null instead of an error.
    if (!figure || !cell || !this.valid) return null;
    const { aside, scaleX } = this.halfCover;
    // A larger closer brings the figure nearer to the cell's height on both sides: with 40 the own
    // offset goes from 170 to 130, the other's from -320 to -280.
    const above = isOwn ? 170 - closer : closer - 320;
    figure.node.setPosition(cell.x + aside, cell.y + above);
    figure.node.setScale(scaleX, isOwn ? 1 : -1);
    this.groundNode.addChild(figure.node);
    // Made invisible in the same step in which it is added, so it doesn't flash up before fading
    // in over one second.
    figure.node.opacity = 0;
    runAction(figure.node, fadeTo(1, 255));
    return figure;
  },
};
