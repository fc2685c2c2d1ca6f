/*
 * Puts enemies on the two paths, takes them off again, and plays the server's events about waves,
 * summoning and bosses. Records of the server become enemies through addEnemyData, which turns a
 * position into a share of the path and picks the path by player tag. m_EnemyArray holds those on
 * the board, and livingEnemies is the usual way to go through them. Whether they may walk depends
 * on enemyPaused and isBossEntering, which letWalk checks. Much happens after a delay, so the
 * callbacks look again whether the enemy or the fight is still alive.
 */
import { call, distance, moveTo, runAction, sequence, stopActions, type Vec2 } from "@/engine";
import { Role } from "@/Logic/Common/account/Role";
import type { Effect } from "@/Logic/Fight/Effect";
import { setTexture } from "@/Logic/Utils/GameUtils";
import { PlaySound, Sound } from "@/Logic/Utils/Sound";
import { Stopwatch } from "@/Logic/Utils/Stopwatch";
import type { proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import {
  AnimationType,
  EnemyBornBlue,
  EnemyBornRed,
  FightEnemyDisappearEid,
  FightEnemyFlyToBossEid,
  FightZIndex,
  getZIndexWithPos,
} from "../Config.rules";
import { Enemy } from "../Enemy";
import { FightMsgManager } from "../FightMsgManager";
import type { FightScene } from "../FightScene";
import { FightStatus } from "../fightTypes";

const { EnemyType } = tab;

/** Seconds left from which on the countdown is heard and seen. */
const LAST_SECONDS = 5;

/** With a season like this, players know what bosses do. */
const EXPERIENCED = 2000;

const BOSS_TIP_SECONDS = 3;

/** Of its figure, more or less. */
const BOSS_SIZE = 110;

/** Where the absorbed enemies fly, a second. */
const ORB_SPEED = 200;

/** The enemies on both paths, the waves that bring them, and their bosses. */
export const enemies = {
  // --- Who is there ---

  /** `progress`: the share of the path that lies behind it. Null for one that is there already. */
  addEnemy(
    this: FightScene,
    path: readonly Vec2[],
    instanceId: number,
    tableId: number,
    hp: number,
    mana: number,
    progress = 0,
    speed = 0,
  ): Enemy | null {
    // An ID that is on the board already isn't added twice. An ID of 0 is exempt, so several
    // enemies may carry it at the same time.
    if (instanceId !== 0 && this.getEnemyByInstanceID(instanceId)) return null;
    const enemy = Enemy.create(tableId, instanceId, hp, mana, speed);
    if (!enemy) return null;
    this.groundNode.addChild(enemy.node);
    // A raid boss doesn't walk. It stands at the first point of the path, or at the origin if the
    // path is empty, and so never reaches loseEnemy through walking.
    if (tab.Data.EnemyTableByID.getValue(tableId)?.Type === EnemyType.EnemyType_RaidBoss) {
      enemy.node.position = path[0] ?? { x: 0, y: 0 };
    } else enemy.walkByPath(path, () => this.loseEnemy(enemy), progress);
    this.m_EnemyArray.push(enemy);
    Net.pushLoaclMessage(LOCAL_MESSAGE.AddEnemy, enemy);
    // An entry under this ID makes the new enemy a dying one at once. The entry is compared with
    // undefined because extra mana of 0 still counts. Removing it keeps it from being used a
    // second time.
    const extraMana = this.dyingEnemy.remove(instanceId);
    if (extraMana !== undefined) {
      console.log("addEnemy dying:", instanceId);
      enemy.setDying(extraMana);
    }
    return enemy;
  },

  addEnemyByPlayerTag(
    this: FightScene,
    playerTag: number,
    instanceId: number,
    tableId: number,
    hp: number,
    mana: number,
    progress = 0,
    speed = 0,
  ): Enemy | null {
    const isOwn = playerTag === FightMsgManager.Instance.PlayerTag;
    // In a battle of many only the player's own enemies are on the board. Callers get null for the
    // others and have to skip them.
    if (!isOwn && this.isMultiplePvp()) return null;
    const path = isOwn ? this.bottomPath : this.topPath;
    const enemy = this.addEnemy(path, instanceId, tableId, hp, mana, progress, speed);
    if (!enemy) return null;
    enemy.PlayerTag = playerTag;
    // The tutorial points at them.
    if (isOwn) enemy.node.name = enemy.IsBoss ? "guide_boss" : "FrameTipsTartget";
    if (isOwn && enemy.IsBoss) {
      // Puts the anchor at the middle of the bottom edge, so the size set next extends upwards
      // from the boss's position.
      enemy.node.setAnchor(0.5, 0);
      enemy.node.setSize(BOSS_SIZE, BOSS_SIZE);
    }
    return enemy;
  },

  /** The same from a record of the server. */
  addEnemyData(this: FightScene, data: proto.EnemyData, hp = data.maxHp): Enemy | null {
    const { playerTag, enemyID, enemyTableID, mana, initialPos, speed } = data;
    // The server counts in units of length, the path in shares: 300 on a path of 1200 gives 0.25.
    const progress = initialPos / this.totalPathLen;
    return this.addEnemyByPlayerTag(playerTag, enemyID, enemyTableID, hp, mana, progress, speed);
  },

  getEnemyByInstanceID(this: FightScene, instanceId: number): Enemy | null {
    return this.m_EnemyArray.find(({ InstanceId }) => InstanceId === instanceId) ?? null;
  },

  /** Takes it off the board. Its node stays for whoever has called, to end or to fade. */
  removeEnemy(this: FightScene, enemy: Enemy): void {
    // Makes a new array instead of changing the old one, so a loop that is still running over the
    // old one isn't disturbed.
    this.m_EnemyArray = this.m_EnemyArray.filter((other) => other !== enemy);
    // An enemy whose node is gone is still taken off the list and announced; only the work on the
    // node is left out.
    if (enemy.valid) {
      stopActions(enemy.node);
      enemy.removeAvatar();
      enemy.node.opacity = 0;
    }
    Net.pushLoaclMessage(LOCAL_MESSAGE.RemoveEnemy, enemy);
  },

  /** It has reached the end of the path. */
  loseEnemy(this: FightScene, enemy: Enemy): void {
    // Takes no hearts. Those go in updateEnemyEscape, when the server reports the escape.
    this.removeEnemy(enemy);
    enemy.node.destroy();
  },

  // Clears the board in one go. Unlike removeEnemy it sends no RemoveEnemy message, so listeners
  // aren't told of each enemy.
  removeAllEnemies(this: FightScene): void {
    for (const enemy of this.m_EnemyArray) {
      if (!enemy.valid) continue;
      enemy.removeAvatar();
      enemy.node.destroy();
    }
    this.m_EnemyArray = [];
  },

  removeInvalidEnemy(this: FightScene): void {
    this.m_EnemyArray = this.m_EnemyArray.filter(({ valid }) => valid);
  },

  // Drops invalid enemies from m_EnemyArray before it asks the rest whether they live. The answer
  // is an array of its own, so callers may remove enemies while they go through it.
  livingEnemies(this: FightScene): Enemy[] {
    this.removeInvalidEnemy();
    return this.m_EnemyArray.filter((enemy) => enemy.isAlive());
  },

  // --- Coming and going ---

  updateAddEnemy(this: FightScene, { addEnemy }: proto.FightEvtData): void {
    for (const data of addEnemy?.enemies ?? []) {
      const enemy = this.addEnemyData(data);
      if (!enemy) continue;
      // Beyond the start of the path an enemy pops out of the ground, and popUp sees to its
      // walking. One at the start walks at once, unless all are paused.
      if (data.initialPos > 0) this.popUp(enemy, data);
      else if (this.enemyPaused) enemy.pauseWalk();
    }
  },

  /** It comes out of the ground in the middle of the path. */
  popUp(this: FightScene, enemy: Enemy, { playerTag, initialPos }: proto.EnemyData): void {
    const isOwn = playerTag === FightMsgManager.Instance.PlayerTag;
    const place = this.ConvertPathLenToPos(initialPos, isOwn);
    const floor = getZIndexWithPos(FightZIndex.Floor, place);
    this.addEffect(isOwn ? EnemyBornBlue : EnemyBornRed, place, floor);
    // The enemy is on the board from here on, but shrunk to nothing. It shows after 0.4 seconds
    // and walks 0.1 seconds later, so 0.5 seconds after the event.
    const appear = this.holdBack(enemy);
    this.scheduleOnce(() => {
      if (!enemy.isAlive()) return;
      appear();
      // It stands there for a moment.
      enemy.pauseWalk();
      this.scheduleOnce(() => {
        if (!enemy.isAlive()) return;
        this.letWalk(enemy);
        Net.pushLoaclMessage(LOCAL_MESSAGE.RebornEnemy, enemy);
      }, 0.1);
    }, 0.4);
  },

  /** Unless all are held. */
  letWalk(this: FightScene, enemy: Enemy): void {
    if (!this.enemyPaused && !this.isBossEntering) enemy.resumeWalk();
  },

  /** Hides an enemy that stands still; the answer shows it and lets it walk. */
  holdBack(this: FightScene, enemy: Enemy): () => void {
    // The scale is read before it is set to 0, and the answer restores what was read. Calling this
    // for an enemy that is hidden already would remember 0 and leave it invisible.
    const { scaleX, scaleY } = enemy.node;
    enemy.pauseWalk();
    enemy.node.setScale(0);
    return () => {
      if (!enemy.isAlive()) return;
      enemy.node.setScale(scaleX, scaleY);
      this.letWalk(enemy);
    };
  },

  updateEnemyEscape(this: FightScene, { enemyEscape }: proto.FightEvtData): void {
    // An escape of an enemy that isn't on the board is ignored, and no hearts are lost for it.
    const enemy = enemyEscape && this.getEnemyByInstanceID(enemyEscape.enemyInstanceId);
    if (!enemy) return;
    enemy.escape();
    // Remembers the kind of enemy that last got through on the player's own side.
    if (this.isOwnTag(enemy.PlayerTag)) this.lastThief = enemy.TableID;
    this.hurtPlayer(enemy.PlayerTag, enemyEscape.hurt);
  },

  /** Some enemies leave others behind. */
  updateDeadSummon(this: FightScene, { deadSummon }: proto.FightEvtData): void {
    if (!deadSummon) return;
    const { enemies: summoned, Delay } = deadSummon;
    // May be null if the enemy has gone already. The effect is then left out, but the summoned
    // enemies come all the same.
    const dying = this.getEnemyByInstanceID(deadSummon.enemyIntanceId);
    const row = tab.Data.EnemyTableByID.getValue(dying?.TableID ?? 0);
    dying?.addDieCallback(() => this.showSummoning(row?.DeadSkillID ?? 0, summoned));
    // They appear a tenth of a second before the delay is over: a Delay of 1000 gives 0.9 seconds.
    this.summon(summoned, Delay / 1000 - 0.1);
  },

  updateBossSummon(this: FightScene, { bossSummon }: proto.FightEvtData): void {
    if (!bossSummon) return;
    const { enemies: summoned, Delay } = bossSummon;
    const seconds = Delay / 1000;
    const boss = this.getEnemyByInstanceID(bossSummon.bossIntanceId);
    if (boss) {
      boss.pauseWalk();
      if (boss.hasAnimation(AnimationType.Skill)) boss.setAnimation(AnimationType.Skill, false);
      const skill = tab.Data.EnemyTableByID.getValue(boss.TableID)?.SkillID ?? 0;
      // The effect starts 0.2 seconds ahead of the enemies. With a Delay of 1500 it shows after
      // 1.3 seconds; the boss walks on and the summoned appear after 1.5.
      this.scheduleOnce(() => this.showSummoning(skill, summoned), seconds - 0.2);
      this.scheduleOnce(() => {
        // The fight may have ended or the boss may have died during the delay, and neither may set
        // it walking again.
        if (this.status !== FightStatus.Running || !boss.isAlive()) return;
        boss.resumeWalk();
        boss.setAnimation(AnimationType.Walk, true);
      }, seconds);
    }
    this.summon(summoned, seconds);
    this.PlayBossSkillSound("BossSummonSkill", summoned.length);
  },

  // Adds the enemies at once and delays only their appearance, so an event that names one of them
  // finds it even while it is hidden.
  summon(this: FightScene, summoned: readonly proto.EnemyData[], seconds: number): void {
    for (const data of summoned) {
      const enemy = this.addEnemyData(data);
      // holdBack runs right now and hides the enemy; what gets scheduled is the function it
      // returns.
      if (enemy) this.scheduleOnce(this.holdBack(enemy), seconds);
    }
  },

  /** The effect of a skill, where each of the summoned will stand. */
  showSummoning(this: FightScene, skillId: number, summoned: readonly proto.EnemyData[]): void {
    // A missing skill and a skill without an effect both come out as 0 and show nothing.
    const effect = tab.Data.SkillTableByID.getValue(skillId)?.HitEffectID ?? 0;
    if (effect <= 0 || this.status !== FightStatus.Running) return;
    const { PlayerTag } = FightMsgManager.Instance;
    for (const { playerTag, initialPos } of summoned) {
      const isOwn = playerTag === PlayerTag;
      if (!isOwn && this.isMultiplePvp()) continue;
      this.addEffect(effect, this.ConvertPathLenToPos(initialPos, isOwn));
    }
  },

  // --- Bosses ---

  updateBossWarning(this: FightScene): void {
    console.log("updateBossWarning");
    PlaySound("BossWarning");
    // Removes the banner that countLast has put there under this name, so that it doesn't lie
    // beneath the warning.
    this.node.child("BossCountdown")?.destroy();
    this.playBanner(this.prefabBossWarning);
    // From now on letWalk holds everybody, including summoned enemies that appear only later,
    // until updateBossWalk clears it.
    this.isBossEntering = true;
    for (const enemy of this.livingEnemies()) enemy.pauseWalk();
  },

  /** They take the place of all others, whose health they get. */
  updateBossAppear(this: FightScene, { bossAppear }: proto.FightEvtData): void {
    if (!bossAppear) return;
    PlaySound("BossAppear");
    // On a slow device the countdown may be late.
    this.bossStopwatch = null;
    const { baseHp, enemies: records } = bossAppear;
    // Gathered before the new bosses are added, so it holds only ordinary enemies that were there
    // before.
    const absorbed = this.livingEnemies().filter(({ IsBoss }) => !IsBoss);
    const bosses: Enemy[] = [];
    for (const data of records) {
      // Looks the record up by player tag, which expects the records in the order of the tags. If
      // there is none at that place, the boss's own record serves.
      const ofSide = records[data.playerTag] ?? data;
      // The boss starts with no more than the base health, and what goes beyond it follows as a
      // shield. With a baseHp of 1000 and a maxHp of 1500 it starts at 1000 and gets a shield of
      // 500 half a second later.
      const boss = this.addEnemyData(data, Math.min(baseHp, ofSide.maxHp));
      if (!boss) continue;
      bosses.push(boss);
      this.letAppear(boss);
      this.autoShowBossTip();
    }
    // Set here as well, so everybody stands still even if no warning came before. The pause that
    // follows includes the bosses just added.
    this.isBossEntering = true;
    for (const enemy of this.livingEnemies()) enemy.pauseWalk();
    for (const enemy of absorbed) {
      // An enemy that is dying finishes at once instead of flying. For the rest the boss is looked
      // up by player tag; where there is none, flyIntoBoss shows the disappearing but sends no
      // orb.
      if (enemy.isDying()) enemy.dieNow();
      else this.flyIntoBoss(enemy, bosses[enemy.PlayerTag]);
    }
    this.scheduleOnce(() => {
      for (const [i, boss] of bosses.entries()) {
        if (boss.valid) boss.AddShield((records[i]?.maxHp ?? 0) - baseHp, 1.3);
      }
    }, 0.5);
  },

  async letAppear(this: FightScene, boss: Enemy): Promise<void> {
    // The animations can be asked for only when the avatar is there. The boss may have been
    // removed during the wait, hence the check of valid afterwards.
    await boss.waitAvatarCreated();
    if (boss.valid && boss.hasAnimation(AnimationType.Appear)) {
      boss.setAnimation(AnimationType.Appear, false);
    }
  },

  flyIntoBoss(this: FightScene, enemy: Enemy, boss: Enemy | undefined): void {
    // Read before the node is destroyed, since the effect and the orb both start from here.
    const from = enemy.node.position;
    this.removeEnemy(enemy);
    enemy.node.destroy();
    this.addEffect(FightEnemyDisappearEid, from);
    if (!boss) return;
    const to = boss.node.position;
    this.scheduleOnce(() => this.sendOrb(from, to), 0.2);
  },

  sendOrb(this: FightScene, from: Vec2, to: Vec2, landed?: () => void): void {
    // The time grows with the distance up to 1.7 seconds: 100 takes 0.5, while 400 would take 2
    // and is cut to 1.7. Beyond 340 an orb therefore flies faster than ORB_SPEED.
    const seconds = Math.min(1.7, distance(from, to) / ORB_SPEED);
    this.sendEffect(FightEnemyFlyToBossEid, from, to, seconds, landed);
  },

  /** It flies over the board and ends where it lands. */
  sendEffect(
    this: FightScene,
    effectId: number,
    from: Vec2,
    to: Vec2,
    seconds: number,
    landed?: () => void,
  ): Effect {
    const effect = this.addEffect(effectId, from);
    effect.setDirection(from, to);
    const land = call(() => {
      // The node is gone before landed is called, so the callback must not use the effect. The
      // effect returned below is good only until then.
      effect.node.destroy();
      landed?.();
    });
    runAction(effect.node, sequence(moveTo(seconds, to), land));
    return effect;
  },

  updateBossWalk(this: FightScene): void {
    this.isBossEntering = false;
    // With walking disabled the entering still counts as over, but nobody is set in motion from
    // here.
    if (!this.enableBossWalk) return;
    for (const enemy of this.livingEnemies()) this.letWalk(enemy);
  },

  PlayBossSkillSound(this: FightScene, sound: string, count = 1): void {
    const play = () => Sound.Instance.PlayNonoverlap(sound);
    // Several summoned enemies repeat the sound at intervals of 0.25 seconds; a single one plays
    // it right away.
    if (count > 1) this.schedule(play, 0.25, count);
    else play();
  },

  // --- Waves ---

  updateNewWave(this: FightScene, { newWave }: proto.FightEvtData): void {
    if (!newWave) return;
    const { waveNum, countdown } = newWave;
    const delay = this.bannerDelay();
    console.log(`updateNewWave forecast duration=${delay}, countdown=${countdown}`);
    this.lblRoundNum.text = waveNum;
    this.bossStopwatch = Stopwatch.create(countdown);
    this.bossTipsNode.active = false;
    // Forgets the last number of the previous wave, so the first one of this countdown counts as
    // new.
    this.preCountdown = 0;
    this.currentWave = waveNum;
    this.enablePrecompound = true;
    this.scheduleOnce(() => {
      // The fight may end before the banner is due, and a forecast must not cover its end.
      if (this.status === FightStatus.Running) this.showBossForecast(newWave);
    }, delay);
  },

  /** Seconds. On a slow phone the first wave comes while the opening still plays. */
  bannerDelay(this: FightScene): number {
    // With 2 seconds of the opening left this gives 3 on an empty board and 3.5 if enemies are
    // there already.
    return this.openingLeft() + (this.m_EnemyArray.length > 0 ? 1.5 : 1);
  },

  showBossForecast(this: FightScene, { waveNum, bossId }: proto.FightEvtNewWave): void {
    const boss = tab.Data.EnemyTableByID.getValue(bossId);
    // A boss that isn't in the table gets no banner, and so showUI isn't called from here either.
    if (!boss) return;
    this.showBossInfo(boss);
    const banner = this.prefabBossForecast.instantiate();
    this.node.addChild(banner.node);
    banner.setData(waveNum, boss.Name, boss.Portrait, boss.EnemyDesc, () => this.showUI());
  },

  showBossInfo(this: FightScene, { Name, EnemyDesc, Icon }: tab.EnemyTable): void {
    this.bossname.text = Name;
    this.bossdesc.text = EnemyDesc;
    if (this.lblBossName) this.lblBossName.text = Name;
    setTexture(this.bossIcon, Icon);
  },

  /** What waits for the first banner. */
  showUI(this: FightScene): void {
    for (const node of this.uiNodeArray) node.active = true;
    Net.pushLoaclMessage(LOCAL_MESSAGE.localMsg_PetEvent_CreatePet, this.playerHp);
  },

  /** Until the boss comes. */
  updateCountdown(this: FightScene, dt: number): void {
    const label = this.lblBossCountdown;
    // While the enemies are paused the stopwatch gets no time, so the countdown stands still with
    // them.
    if (this.enemyPaused || !label) return;
    const watch = this.bossStopwatch;
    let isOver = true;
    if (watch) {
      watch.AddCustomElapse(dt);
      const seconds = watch.CustomCountdown();
      // This runs far more often than the number changes. Comparing it with the last one keeps
      // countLast to one call a number, so a sound isn't started again on every update.
      if (seconds !== this.preCountdown && this.bossInfoNode.active) this.countLast(seconds);
      label.text = seconds;
      this.preCountdown = seconds;
      isOver = seconds <= 0;
      if (isOver) this.bossStopwatch = null;
    }
    // The countdown and the boss's name take turns: one is shown while the time runs, the other
    // when it is over or no stopwatch is set.
    if (label.node.parent) label.node.parent.active = !isOver;
    if (this.lblBossName) this.lblBossName.node.active = isOver;
  },

  countLast(this: FightScene, seconds: number): void {
    // The banner appears at exactly 5, and only if none is there. Its name lets this check and
    // updateBossWarning find it.
    if (seconds === LAST_SECONDS && !this.node.child("BossCountdown")) {
      this.playBanner(this.prefabBossCoutdown).name = "BossCountdown";
    }
    // Heard at 5, 4, 3, 2 and 1, but not at 0.
    if (seconds >= 1 && seconds <= LAST_SECONDS) PlaySound("BossCountdown");
  },

  /** Explains the boss to those who haven't seen many. */
  autoShowBossTip(this: FightScene): void {
    const { maxScore } = Role.Instance.RoleData.rankData;
    // A best score of exactly 2000 already counts as experienced. The second check leaves a tip
    // that is showing alone, so two bosses that come together start only one timer.
    if (maxScore >= EXPERIENCED || this.bossTipsNode.active) return;
    this.bossTipsNode.active = true;
    this.scheduleOnce(() => this.hideBossTip(), BOSS_TIP_SECONDS);
  },

  hideBossTip(this: FightScene): void {
    this.bossTipsNode.active = false;
  },
};
