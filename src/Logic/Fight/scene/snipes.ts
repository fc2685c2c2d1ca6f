/*
 * Shows the shots that towers aim at other towers, as the server announces them in pairs of
 * events: a forecast, then a hit. The forecast starts turning, marks and bolts by timers, and the
 * hit event alone brings the struck tower's new level or shape, so no bolt that lands here decides
 * anything. In a battle of many, either end may be a player without a board here, and the bolt
 * then starts from or goes to that player's face. A forecast against an own cell also takes a
 * reference on that cell's gate, which the hit gives back.
 */
import { distance, type Vec2 } from "@/engine";
import type { proto } from "@/Protocol/client_protocol";
import { Bullet } from "../Bullet";
import {
  AddCompoundOneEid,
  AddCompoundTwoEid,
  AnimationType,
  EffectYDNReflect,
  FightZIndex,
  LockOnEid,
  SpineFailEid,
  SpineSucceedEid,
  YDNLockOnEid,
  YDNLockOnEidBeHIt,
} from "../Config.rules";
import { FightMsgManager } from "../FightMsgManager";
import type { FightScene } from "../FightScene";
import type { Tower } from "../Tower";

/** From the mark on a cell to the bolt that strikes it. */
const BOLT_SECONDS = 2;

/** A second. */
const SHOT_SPEED = 900;

/** Towers that aim at others: snipers, and bolts that change what they hit. */
export const snipes = {
  updateSnipePrepare(this: FightScene, { snipePrepare }: proto.FightEvtData): void {
    if (!snipePrepare) return;
    const { srcTag, srcGridIdx, dstTag, dstGridIdx, comsumedTowerID } = snipePrepare;
    const { srcMultiPvpPlayerNum: source, dstMultiPvpPlayerNum: target } = snipePrepare;
    // With both ends off this board only the faces are involved. An own shot at another player
    // goes on to snipingTower but takes no gate, as the cell isn't on this board.
    if (this.isOtherPlayer(target)) {
      if (this.isOtherPlayer(source)) {
        this.flyDSTFromSrcPlayer2DstPlayer(source, target);
        return;
      }
    } else if (this.isOwnTag(dstTag)) this.enablePreArray[dstGridIdx]?.addRef();
    this.snipingTower(srcTag, srcGridIdx, dstTag, dstGridIdx, comsumedTowerID, source, target);
  },

  /** The sniper turns, aims and shoots; the mark on its target lasts as long as that takes. */
  snipingTower(
    this: FightScene,
    srcTag: number,
    srcGridIdx: number,
    dstTag: number,
    dstGridIdx: number,
    comsumedTowerID: number,
    srcPlayerNum = -1,
    dstPlayerNum = -1,
  ): void {
    // The player number goes along because the same tag and cell can belong to a player whose
    // board isn't shown. Without a place nothing is drawn, and the consumed tower isn't removed
    // either.
    const target = this.getGridPos(dstTag, dstGridIdx, dstPlayerNum);
    if (!target) return;
    if (this.isOtherPlayer(srcPlayerNum)) {
      const face = this.getDSTPlayerNodePosOnGround(srcPlayerNum);
      const shoot = () => this.flyDSTFromSrcPos2TargetPos(face, target, dstPlayerNum);
      this.scheduleOnce(shoot, 1);
      this.showMark(LockOnEid, target, 3.5);
      return;
    }
    const shooter = this.towersOf(this.isOwnTag(srcTag))[srcGridIdx];
    const skill = shooter?.getCompoundSkill();
    if (shooter) {
      shooter.calculateDirection(target);
      const seconds = shooter.setAnimation(AnimationType.Skill, false);
      // The shooter may be gone by the time the timer fires. The flight time comes from the
      // distance: 450 units at 900 a second strike after 0.5 s.
      const shoot = () => {
        if (!shooter.valid) return;
        shooter.SnipingPos(target);
        const from = shooter.node.position;
        this.strikePlayer(from, target, distance(from, target) / SHOT_SPEED, dstPlayerNum);
      };
      // The shot leaves 0.8 s before the animation ends: 2 s of animation give a delay of 1.2 s,
      // and one shorter than 0.8 s shoots at once.
      this.scheduleOnce(shoot, Math.max(0, seconds - 0.8));
    }
    // A PrepareEffectID of 0 falls back to the common mark, while the length still comes from the
    // skill's CD in milliseconds: 3000 gives 3 s.
    this.showMark(skill?.PrepareEffectID || LockOnEid, target, skill ? skill.CD / 1000 : 3.5);
    const towers = this.towersOf(this.isOwnTag(srcTag));
    const consumed = towers.findIndex((tower) => tower?.InstanceId === comsumedTowerID);
    this.deleteTower(consumed, this.isOwnTag(srcTag), true);
  },

  // Stretches or squeezes the animation to fill the given seconds: one of 7 s shown for 3.5 s runs
  // at a timeScale of 2. With 0 seconds the speed stays as it is, which also avoids a division by
  // zero.
  async showMark(this: FightScene, effectId: number, place: Vec2, seconds: number): Promise<void> {
    const mark = this.addEffect(effectId, place);
    const spine = await mark.getSpine();
    if (spine && seconds > 0) spine.timeScale = spine.durationOf(mark.getAnimeName()) / seconds;
  },

  updateSnipeHit(this: FightScene, { snipeHit }: proto.FightEvtData): void {
    console.log("updateSnipeHit");
    if (!snipeHit) return;
    const { dstTag, dstGridIdx, towerInsID, compoundLv } = snipeHit;
    const isOwn = this.isOwnTag(dstTag);
    // Before the search for the tower, so that the cell's gate opens even if the tower has gone
    // meanwhile.
    if (isOwn) this.enablePreArray[dstGridIdx]?.decRef();
    const tower = this.findStruck(towerInsID, dstTag);
    if (!tower) return;
    // Taken before levelTower gets the new level. From level 4 to 3 the change is -1 and the snipe
    // succeeded; 0 keeps the failure effect; 1 shows one level gained, 2 or more shows two.
    const change = compoundLv - tower.Level;
    let effect = SpineFailEid;
    if (change < 0) effect = SpineSucceedEid;
    else if (change > 0) effect = change > 1 ? AddCompoundTwoEid : AddCompoundOneEid;
    this.addEffect(effect, tower.node.position);
    this.levelTower(tower, compoundLv, isOwn);
    if (this.selectedTowerIdx >= 0) this.showGridSelect(this.selectedTowerIdx);
  },

  /** A tower changes its shape and throws a bolt that changes the tower it hits. */
  updateTowerReboundThenChange(
    this: FightScene,
    { reflectSkillForecast }: proto.FightEvtData,
  ): void {
    // The timeline is 1 s of preparation, then BOLT_SECONDS of flight: the mark and the bolt
    // appear at 1 s, the impact at 1 + 2 = 3 s. Change these delays together, or the impact no
    // longer meets the bolt.
    if (!reflectSkillForecast) return;
    const { srcTag, srcGridIdx, dstTag, dstGridIdx } = reflectSkillForecast;
    const { srcMultiPvpPlayerNum: source, dstMultiPvpPlayerNum: player } = reflectSkillForecast;
    const isByOther = this.isOtherPlayer(source);
    if (isByOther && this.isOtherPlayer(player)) {
      this.flyDSTFromSrcPlayer2DstPlayer(source, player);
      return;
    }
    const from = this.getGridPos(srcTag, srcGridIdx, source);
    const target = this.getGridPos(dstTag, dstGridIdx, player);
    if (!from || !target) return;
    // A shooter from another board has no tower here, so the scene itself throws the bolt from the
    // face.
    const tower = isByOther ? null : this.towersOf(this.isOwnTag(srcTag))[srcGridIdx];
    if (isByOther) this.scheduleOnce(() => this.ReflectPos(from, target), 1);
    if (tower) {
      this.transformTowards(tower, target, () => tower.atkValueChange(0, 1));
      tower.scheduleOnce(() => tower.ReflectPos(target), 1);
    }
    this.scheduleOnce(() => {
      const mark = this.addEffect(YDNLockOnEid, target);
      this.scheduleOnce(() => mark.valid && mark.node.destroy(), BOLT_SECONDS);
    }, 1);
    this.scheduleOnce(() => this.addEffect(YDNLockOnEidBeHIt, target), 1 + BOLT_SECONDS);
    this.strikePlayer(from, target, 1 + BOLT_SECONDS, player);
  },

  // Plays the change of shape once and then idles. The callback runs only if the tower still
  // exists when the animation ends.
  transformTowards(this: FightScene, tower: Tower, target: Vec2, then?: () => void): void {
    tower.TransformAnotherAvata = true;
    const seconds = tower.setAnimation(AnimationType.Transform, false);
    this.scheduleOnce(() => {
      if (!tower.valid) return;
      tower.setAnimation(AnimationType.Idle, true);
      then?.();
    }, seconds);
    tower.calculateDirection(target);
  },

  // The new tower comes with this event and is put in place at once, whether or not the bolt drawn
  // here has arrived.
  updateTowerReflectSkillHit(this: FightScene, { reflectSkillHit }: proto.FightEvtData): void {
    if (reflectSkillHit) this.changeTower(reflectSkillHit.tower);
  },

  // The bolt flies for a fixed time, not at a fixed speed, so it lands together with the impact
  // effect at whatever distance.
  ReflectPos(this: FightScene, from: Vec2, to: Vec2): void {
    const bullet = Bullet.create(EffectYDNReflect, 0, false, -1);
    bullet.setStraightFlyTime(BOLT_SECONDS);
    this.bulletNode.addChild(bullet.node, FightZIndex.Bullet);
    bullet.runPos(from, to);
  },

  // Compares with the session's tag at the moment of the call, since a snapshot sets PlayerTag
  // anew.
  isOwnTag(this: FightScene, tag: number): boolean {
    return tag === FightMsgManager.Instance.PlayerTag;
  },
};
