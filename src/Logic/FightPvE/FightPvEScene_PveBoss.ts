import {
  after,
  call,
  isValid,
  moveTo,
  type Node,
  type ProgressBar,
  runAction,
  type Sprite,
  sequence,
  type Vec2,
} from "@/engine";
import { AnimationType } from "@/Logic/Fight/Config.rules";
import type { Enemy } from "@/Logic/Fight/Enemy";
import type { FightScene } from "@/Logic/Fight/FightScene";
import { FightStatus } from "@/Logic/Fight/FightScene";
import type { HalfCover } from "@/Logic/Fight/fightTypes";
import { CreateSpine, openPopup, setGray } from "@/Logic/Utils/GameUtils";
import type { proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { type Area, areasOf } from "./areas";
import type { FallenSide } from "./FallenSide";
import { FightPvEScene } from "./FightPvEScene";

/** Figures: what the boss throws, and where it strikes. */
const BOLT = 30027;
const STRIKE = 30028;
const BOLT_SECONDS = 1.2;

/** From the boss's first move to its throw. */
const THROWS = 0.8;

/** How long a new skill is announced. */
const SKILL_SECONDS = 3;

/** Seconds that the boss takes to fall. */
const FALL = 2;

/**
 * Two fight one boss, who stands in the river and gets worse the less life it has left. Whoever
 * loses the last heart comes back after a while, as long as the partner stands.
 */
export class FightPvEScene_PveBoss extends FightPvEScene {
  pveboss_progress!: ProgressBar;
  /** A mark for each stretch of the boss's life, grey once it is gone. */
  pveboss_gradeIcon!: readonly Sprite[];
  /** Announces the skill of the stretch that begins. */
  pveboss_bossSkillNode!: Node;
  pveboss_bossSkillgradeIcon!: readonly Node[];
  bottomFallen!: FallenSide;
  topFallen!: FallenSide;

  override halfCover: HalfCover = {
    flames: 20072,
    roar: 1,
    roarCloser: 0,
    wave: "idle1",
    aside: 25,
    scaleX: -1,
  };

  pveboss: Enemy | null = null;
  pvebossHPPrecent = 1;
  _pveBossHpGradeIndex = 0;

  // --- The boss ---

  override addEnemyByPlayerTag(
    ...enemy: Parameters<FightScene["addEnemyByPlayerTag"]>
  ): Enemy | null {
    const added = super.addEnemyByPlayerTag(...enemy);
    const row = tab.Data.EnemyTableByID.getValue(added?.TableID ?? 0);
    if (row?.Type === tab.EnemyType.EnemyType_RaidBoss) {
      this.pveboss = added;
      this.showBossInfo(row);
      this.changePveBossHp(1);
    }
    return added;
  }

  override changePveBossHp(share: number): void {
    this.pveboss_progress.progress = share;
    this.pvebossHPPrecent = share;
    // The last shots may land when the result shows already.
    if (share > 0 || this.status === FightStatus.End) return;
    this.showGrade(this.pveboss_gradeIcon.length);
    this.pveboss_bossSkillNode.active = false;
    for (const enemy of this.livingEnemies()) enemy.pauseWalk();
    this.status = FightStatus.ShowingEndEffect;
    after(FALL, () => isValid(this) && this.awaitEnd());
  }

  private showGrade(lost: number): void {
    for (const [i, icon] of this.pveboss_gradeIcon.entries()) setGray(icon, i < lost);
  }

  override updateBossChangeHPGrade({ bossChangeHpGreade }: proto.FightEvtData): void {
    if (!bossChangeHpGreade) return;
    const { gradeIndex } = bossChangeHpGreade;
    this._pveBossHpGradeIndex = gradeIndex;
    if (this.pveboss?.isAlive()) this.pveboss.setAnimation(AnimationType.Transform, false);
    this.showGrade(gradeIndex);
    const { pveboss_bossSkillNode: announcement, pveboss_bossSkillgradeIcon: skills } = this;
    for (const [i, skill] of skills.entries()) skill.active = i === gradeIndex;
    announcement.active = gradeIndex < skills.length;
    this.scheduleOnce(() => {
      announcement.active = false;
    }, SKILL_SECONDS);
  }

  // --- Its skills ---

  override letCast(boss: Enemy | null): void {
    if (boss !== this.pveboss) super.letCast(boss);
    else if (boss?.isAlive()) {
      const { Attack, SkillA } = AnimationType;
      boss.setAnimation(this._pveBossHpGradeIndex > 0 ? SkillA : Attack, false);
    }
  }

  override updateBossSkillForecast(event: proto.FightEvtData): void {
    super.updateBossSkillForecast(event);
    const { bossSkillForecast: forecast } = event;
    if (!forecast || forecast.bossId !== this.pveboss?.InstanceId) return;
    this.scheduleOnce(() => this.updatePveBossSkillForecast(forecast), THROWS);
  }

  /** Shows which cells are in for it. */
  updatePveBossSkillForecast(forecast: proto.FightEvtBossSkillForecast): void {
    const { playerTag, gridIndex, applyAllPlayers } = forecast;
    const tags = applyAllPlayers ? [0, 1] : [playerTag];
    for (const tag of tags) {
      for (const area of areasOf(gridIndex, this.gridOf(this.isOwnTag(tag)))) this.strike(area);
    }
  }

  private async strike({ place, animation }: Area): Promise<void> {
    const bolt = await this.addFigure(BOLT, this.pveboss?.getBulletPos());
    if (!bolt) return;
    bolt.play(animation === "idle" ? "idle" : "idle2", true);
    const land = call(() => {
      bolt.node.destroy();
      this.showStrike(place, animation);
    });
    runAction(bolt.node, sequence(moveTo(BOLT_SECONDS, place), land));
  }

  private async showStrike(place: Vec2, animation: string): Promise<void> {
    const mark = await this.addFigure(STRIKE, place);
    if (!mark) return;
    mark.whenCompleted = () => mark.node.destroy();
    mark.play(animation);
  }

  /** Over the board, for as long as the boss stands. */
  private async addFigure(spineId: number, place: Vec2 | undefined) {
    const figure = await CreateSpine(spineId);
    if (!this.valid || !place || !this.pveboss?.isAlive()) return null;
    figure.node.position = place;
    this.effectNode.addChild(figure.node);
    return figure;
  }

  // --- The players ---

  /** Each has hearts of their own. */
  protected override showHearts(): void {}

  private fallenOf(playerTag: number): FallenSide {
    return this.isOwnTag(playerTag) ? this.bottomFallen : this.topFallen;
  }

  override loseLastHeart(playerTag: number): void {
    const { PveBossPlayerRebornCountDownTime } = tab.Data.GetKeyValue_ConfigTable();
    // Aiming hears touches before what lies over the board does.
    if (this.isOwnTag(playerTag)) this.stopAiming();
    if (this.playerHp.every((hearts) => hearts === 0)) super.loseLastHeart(playerTag);
    else this.fallenOf(playerTag).show(PveBossPlayerRebornCountDownTime);
  }

  override updatePlayerReborn({ playerReborn }: proto.FightEvtData): void {
    if (!playerReborn) return;
    const { playerTag, playerHp } = playerReborn;
    this.fallenOf(playerTag).hide();
    this.setPlayerHp(playerTag, playerHp);
  }

  override ResetBySnapshot(board: proto.Msg_FightSnapshotRsp): void {
    super.ResetBySnapshot(board);
    this._pveBossHpGradeIndex = board.pveBossGradeIndex;
    this.showGrade(board.pveBossGradeIndex);
    this.pveboss_bossSkillNode.active = false;
    if (this.pveboss?.isAlive()) {
      const { Hp, MaxHp } = this.pveboss.Attr;
      this.changePveBossHp(Hp / MaxHp);
    }
    for (const [tag, hearts] of board.playerHeart.entries()) {
      const fallen = this.fallenOf(tag);
      fallen.hide();
      if (hearts > 0) continue;
      if (this.isOwnTag(tag)) this.stopAiming();
      fallen.show(board.playerRebornTimeLeft[tag] ?? 0);
    }
  }

  // --- The end ---

  protected override async showResult(end: proto.Msg_FightEnd): Promise<void> {
    const result = await openPopup("prefab/PvEBossFightEnd");
    const { pveboss, pvebossHPPrecent, _pveBossHpGradeIndex } = this;
    result?.setBoss(pveboss?.TableID ?? 0, _pveBossHpGradeIndex, pvebossHPPrecent);
    result?.setFightEndData(end);
  }
}
