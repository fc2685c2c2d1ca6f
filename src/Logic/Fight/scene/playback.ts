import { now, reportError, wallClock } from "@/engine";
import { proto } from "@/Protocol/client_protocol";
import { FightMsgManager } from "../FightMsgManager";
import type { FightScene } from "../FightScene";
import { FightStatus } from "../fightTypes";

const Evt = proto.FightEvtNum;

/** Frames that wait, and milliseconds from the first to the last, that are too much to catch up. */
const BACKLOG = { frames: 2, milliseconds: 4000 };

/** Seconds by which enemies may stay behind the server. */
const LAG = 1;

/** Seconds between two of the server's frames. */
const INTERVAL = 0.1;

/** Seconds without a touch after which a spectator's buttons go. */
const IDLE = 5;

type Handler = (scene: FightScene, event: proto.FightEvtData) => void;

/** Who shows what. Handlers may be replaced on a scene, so they are looked up each time. */
const handlers: Readonly<Record<Exclude<proto.FightEvtNum, proto.FightEvtNum.FlameBurn>, Handler>> =
  {
    [Evt.AddEnemy]: (scene, event) => scene.updateAddEnemy(event),
    [Evt.BuidTower]: (scene, event) => scene.updateBuidTower(event),
    [Evt.AttackEnemy]: (scene, event) => scene.updateAttackEnemy(event),
    [Evt.EnemyEscape]: (scene, event) => scene.updateEnemyEscape(event),
    [Evt.Compound]: (scene, event) => scene.updateCompound(event),
    [Evt.Strength]: (scene, event) => scene.updateStrength(event),
    [Evt.BossAppear]: (scene, event) => scene.updateBossAppear(event),
    [Evt.BossWalk]: (scene) => scene.updateBossWalk(),
    [Evt.BossSummon]: (scene, event) => scene.updateBossSummon(event),
    [Evt.NewWave]: (scene, event) => scene.updateNewWave(event),
    [Evt.ProduceMana]: (scene, event) => scene.updateProduceMana(event),
    [Evt.ChangeTower]: (scene, event) => scene.updateChangeTower(event),
    [Evt.TowerBuff]: (scene, event) => scene.updateTowerBuff(event.towerBuff?.buffDatas ?? []),
    [Evt.AttackRangeEnemies]: (scene, event) => scene.updateAttackRangeEnemies(event),
    [Evt.DeadSummon]: (scene, event) => scene.updateDeadSummon(event),
    [Evt.PoisonExplosion]: (scene, event) => scene.updateExplosion(event),
    [Evt.TowerAtkCdChange]: (scene, event) => scene.updateTowerAtkCdChange(event),
    [Evt.Consume]: (scene, event) => scene.updateConsume(event),
    [Evt.LordSkill]: (scene, event) => scene.updateLordSkill(event),
    [Evt.AddCompoundLv]: (scene, event) => scene.updateAddCompoundLv(event),
    [Evt.BossWarning]: (scene) => scene.updateBossWarning(),
    [Evt.SwitchTower]: (scene, event) => scene.updateSwitchTower(event),
    [Evt.BossSummonSlimeForecast]: (scene, event) => scene.updateBossSummonSlimeForecast(event),
    [Evt.SnipePrepare]: (scene, event) => scene.updateSnipePrepare(event),
    [Evt.SnipeHit]: (scene, event) => scene.updateSnipeHit(event),
    [Evt.BossSkillForecast]: (scene, event) => scene.updateBossSkillForecast(event),
    [Evt.BossSkillHit]: (scene, event) => scene.updateBossSkillHit(event),
    [Evt.ShieldForcast]: (scene, event) => scene.updateTowerShieldOnce(event),
    [Evt.TransformTime]: (scene, event) => scene.updateTransformTime(event),
    [Evt.BuffForcast]: (scene, event) => scene.updateBuffForcast(event),
    [Evt.TowerDiedAddMoney]: (scene, event) => scene.updateTowerDiedAddMoney(event),
    [Evt.ReflectSkillForecast]: (scene, event) => scene.updateTowerReboundThenChange(event),
    [Evt.ReflectSkillHit]: (scene, event) => scene.updateTowerReflectSkillHit(event),
    [Evt.ThrowPoisonPond]: (scene, event) => scene.updateTowerThrowPoisonPond(event),
    [Evt.GridBuff]: (scene, event) => scene.updateTowerGroundBuff(event),
    [Evt.SplashAttackEnemies]: (scene, event) => scene.updateSplash(event),
    [Evt.PlayerReborn]: (scene, event) => scene.updatePlayerReborn(event),
    [Evt.BossChangeHpGrade]: (scene, event) => scene.updateBossChangeHPGrade(event),
    [Evt.BlackHoleAbsorb]: (scene, event) => scene.updateBlackHoleAbsorb(event),
    [Evt.BlackHoleRelease]: (scene, event) => scene.updateBlackHoleRelease(event),
    [Evt.ClearBuffSleep]: (scene, event) => scene.ClearBuffSleep(event),
    [Evt.SuperModeTime]: (scene, event) => scene.updateSuperModeTime(event),
    [Evt.SuperModeFlag]: (scene, event) => scene.updateSuperModeFlag(event),
    [Evt.FlameDamage]: (scene, event) => scene.updateFlameDamage(event.flameDamage),
    [Evt.SpeedEnemy]: (scene, event) => scene.updateSpeedEnemy(event),
    [Evt.EnergyRelease]: (scene, event) => scene.updateEnergyRelease(event),
    [Evt.KillAll]: (scene, event) => scene.updatePetSkill(event.killAll),
  };

/** What counts for the damage shown beside the board. */
const hits: readonly proto.FightEvtNum[] = [
  Evt.AttackEnemy,
  Evt.AttackRangeEnemies,
  Evt.PoisonExplosion,
  Evt.SplashAttackEnemies,
];

/** Plays what the server simulates, frame by frame. */
export const playback = {
  updateEvent(this: FightScene, dt: number): void {
    this.updateDt(dt);
    if (this.status !== FightStatus.Running) return;
    this.makeUpForHangs(dt);
    this.recoredNoOperationTime += dt;
    if (this.recoredNoOperationTime > IDLE && this.lookFight_ChatAndBackNode) {
      this.lookFight_ChatAndBackNode.active = false;
    }
    this.recoredFightingTime += dt;
    // A slow device has fewer frames than the server. It keeps up all the same.
    for (let left = dt; left >= 0 && this.status === FightStatus.Running; left -= INTERVAL)
      this.playFrame();
  },

  playFrame(this: FightScene): void {
    const session = FightMsgManager.Instance;
    const frame = session.PopEvent();
    if (!frame) return;
    for (const [tag, mana] of frame.mana.entries()) {
      if (tag === session.PlayerTag) session.Mana = mana;
      else session.OtherMana = mana;
    }
    this.setDSTPowerbar(frame.eneygy);
    this.isInFrame = true;
    for (const event of frame.data) this.playEvent(event);
    this.isInFrame = false;
    this.forgetWhatIsDone();
    // Scripts give mana of which the server may not have heard yet.
    if (this.currentMana > session.Mana && !this.isPvPRookie()) this.setMana(session.Mana);
    const late = session.GetLastEventTS() - frame.timestamp;
    if (session.EventCount() > BACKLOG.frames && late > BACKLOG.milliseconds) {
      this.RequestSnapshot();
    }
  },

  /** A frame counts for 0.2 s at most. After a longer one everything here stays late. */
  makeUpForHangs(this: FightScene, dt: number): void {
    const time = now();
    this.secondsLost += time - this.lastFrameAt - dt;
    this.lastFrameAt = time;
    if (this.secondsLost < LAG) return;
    this.secondsLost = 0;
    if (!this.showPrologue) this.RequestSnapshot();
  },

  /** An event that can't be shown doesn't keep the next ones from being shown. */
  playEvent(this: FightScene, event: proto.FightEvtData): void {
    if (event.evt === Evt.FlameBurn) return;
    try {
      handlers[event.evt]?.(this, event);
    } catch (error) {
      reportError(error, `fight event ${Evt[event.evt]}`);
    }
    if (hits.includes(event.evt)) this.addFightdata(event, event.evt);
  },

  addFightdata(this: FightScene, data: proto.FightEvtData, type: proto.FightEvtNum): void {
    this.fightDtaArr.push({ type, data, time: wallClock() });
  },
};
