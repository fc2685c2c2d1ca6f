/*
 * Flies hits from a start to an enemy or a place and applies them on landing. A bullet is created
 * with its skill and damage, optionally given a speed or flight time, and then sent off by `run`
 * or `runPos`; the skill's `BulletTrace` decides between curve, straight line and immediate hit.
 * Every flight ends in `onHit`, which the single and the ranged bullet fill differently, and which
 * destroys the node. Damage is never calculated here, only handed on.
 */
import {
  type Action,
  angleTo,
  bezierTo,
  Component,
  call,
  distance,
  moveTo,
  Node,
  runAction,
  sequence,
  type Vec2,
} from "@/engine";
import type { proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { BezierToNode, FollowNode, MoveToNode } from "./CustomActions";
import { Effect } from "./Effect";
import { Enemy } from "./Enemy";
import { FightInstance } from "./FightScene";

const { SkillTrace } = tab;

type EnemyBuff = proto.EnemyBuffData | null | undefined;

/** More hit effects of a kind than this wouldn't be told apart. */
const MOST_HIT_EFFECTS = 2;

/** One of the hits that land together. */
export interface RangeAtkData {
  readonly enemy: Enemy;
  readonly damage: number;
  readonly isCritical: boolean;
  readonly buff: EnemyBuff;
  readonly skillID: number;
}

/** Carries a hit that the server has worked out to the enemy that it is for. */
export class Bullet extends Component {
  protected skillTable!: tab.SkillTable;
  protected target: Node | null = null;
  protected targetPos: Vec2 = { x: 0, y: 0 };
  private startPos: Vec2 = { x: 0, y: 0 };
  private speed = 900;
  /** Seconds; 0: as long as the way takes. */
  private flytime = 0;
  private damage = 0;
  private isCritical = false;
  /**
   * Set from outside after `create` and before the bullet lands. It goes with the single hit;
   * ranged hits bring their own buffs.
   */
  buffEvtData: EnemyBuff = null;

  static create(
    skillId: number,
    damage: number,
    isCritical: boolean,
    cardId: number,
    skinId = 0,
  ): Bullet {
    const bullet = new Node().add(Bullet);
    // A skin counts only together with a card.
    bullet.init(skillId, cardId > 0 ? skinId : 0);
    bullet.damage = damage;
    bullet.isCritical = isCritical;
    return bullet;
  }

  protected init(skillId: number, skinId = 0): void {
    const skill = tab.Data.SkillTableByID.getValue(skillId);
    if (!skill) throw new Error(`cannot find skill: ${skillId}`);
    this.skillTable = skill;
    // A skill without a bullet effect still flies and hits, but nothing is drawn for it.
    if (skill.BulletEffectID <= 0) return;
    // The skin's effect goes before the skill's own. An unknown skin, or one without an effect,
    // gives 0 and leaves the skill's.
    const ofSkin = tab.Data.SkinTableByID.getValue(skinId)?.BulletEffectID ?? 0;
    this.node.addChild(Effect.create(ofSkin > 0 ? ofSkin : skill.BulletEffectID).node);
  }

  setSpeed(speed: number): void {
    this.speed = speed;
  }

  setStraightFlyTime(seconds: number): void {
    this.flytime = seconds;
  }

  /** Follows an enemy. */
  run(from: Vec2, target: Node): void {
    if (!target.valid) return;
    this.target = target;
    const [control1, control2, seconds] = this.setOut(from, target.position);
    const { BulletTrace } = this.skillTable;
    const to = this.targetPos;
    if (BulletTrace === SkillTrace.SkillTrace_Curve) {
      this.fly(BezierToNode(seconds, target, [control1, control2, to]));
    } else if (BulletTrace === SkillTrace.SkillTrace_Straight) {
      this.fly(MoveToNode(seconds, target));
    } else this.onHit();
  }

  /**
   * Flies to a fixed place and sets no target. A plain bullet therefore harms nobody on arrival,
   * while a ranged one still deals its list of hits.
   */
  runPos(from: Vec2, to: Vec2): void {
    const [control1, control2, seconds] = this.setOut(from, to);
    const { BulletTrace } = this.skillTable;
    if (BulletTrace === SkillTrace.SkillTrace_Curve) {
      this.fly(bezierTo(seconds, control1, control2, to));
    } else if (BulletTrace === SkillTrace.SkillTrace_Straight) this.fly(moveTo(seconds, to));
    else this.onHit();
  }

  /** Answers the bend of a curve, and how long the flight takes. */
  private setOut(from: Vec2, to: Vec2): [Vec2, Vec2, number] {
    this.startPos = from;
    this.targetPos = to;
    this.node.position = from;
    const way = distance(from, to);
    this.node.angle = angleTo(from, to);
    const isCurve = this.skillTable.BulletTrace === SkillTrace.SkillTrace_Curve;
    // A set flight time replaces the calculated one for straight flights only. At speed 900 a way
    // of 900 takes 1 second straight and 1.5 seconds curved, with both control points raised by
    // 360.
    const straight = this.flytime || way / this.speed;
    const height = 0.4 * way;
    return [
      { x: from.x, y: from.y + height },
      { x: to.x, y: to.y + height },
      isCurve ? (1.5 * way) / this.speed : straight,
    ];
  }

  private fly(flight: Action): void {
    runAction(
      this.node,
      sequence(
        flight,
        call(() => this.onHit()),
      ),
    );
  }

  /** Seconds that a straight flight takes. */
  getFlyTimeByPos(): number {
    // Meaningful only after `run` or `runPos` has set both places; before that they coincide and
    // the answer is 0. A set flight time isn't considered.
    return distance(this.startPos, this.targetPos) / this.speed;
  }

  protected onHit(): void {
    // The target may have died or been removed during the flight. Then the hit is dropped, but the
    // bullet still goes.
    const enemy = this.target?.valid ? this.target.get(Enemy) : null;
    if (enemy?.isAlive()) {
      this.damageEnemy(enemy, this.damage, this.isCritical, this.buffEvtData);
      this.showHit(enemy);
    }
    this.node.destroy();
  }

  private showHit(enemy: Enemy): void {
    const { HitEffectID } = this.skillTable;
    const scene = FightInstance;
    // While two effects of this kind are running, a third hit does its damage without showing one.
    if (!scene || HitEffectID <= 0 || scene.getEffectCount(HitEffectID) >= MOST_HIT_EFFECTS) return;
    const effect = scene.addEffect(HitEffectID, enemy.node.position);
    runAction(effect.node, FollowNode(enemy.node));
  }

  damageEnemy(enemy: Enemy, damage: number, isCritical: boolean, buff: EnemyBuff): void {
    // Checked for each hit, since an earlier one in the same ranged list may have killed this
    // enemy.
    if (!enemy.isAlive()) return;
    enemy.changeHp(-damage, isCritical);
    if (buff) enemy.setBuff(buff);
  }
}

/** Carries several hits, which land together. */
export class BulletRangeAtk extends Bullet {
  private atkDatas: readonly RangeAtkData[] = [];
  private radius = 0;

  static createRange(
    skillId: number,
    radius: number,
    hits: readonly RangeAtkData[],
  ): BulletRangeAtk {
    const bullet = new Node().add(BulletRangeAtk);
    bullet.init(skillId);
    bullet.radius = radius;
    bullet.atkDatas = hits;
    return bullet;
  }

  protected override onHit(): void {
    for (const { enemy, damage, isCritical, buff } of this.atkDatas) {
      this.damageEnemy(enemy, damage, isCritical, buff);
    }
    const { HitEffectID, RangeID } = this.skillTable;
    if (HitEffectID > 0) {
      const effect = FightInstance?.addEffect(HitEffectID, this.node.position);
      const usual = tab.Data.SkillLvUpTableByID.getValue(RangeID)?.BaseValue ?? 0;
      // The effect is drawn for the usual radius and scaled to the actual one: 150 against 100
      // gives 1.5. Without a usual radius it keeps its size, which also avoids dividing by zero.
      if (usual > 0) effect?.node.setScale(this.radius / usual);
    }
    this.node.destroy();
  }
}
