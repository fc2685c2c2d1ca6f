/*
 * Creates bullets on the scene's bullet layer, at once or after a delay. The delayed methods wait
 * on a timer of the scene and then hand over to the immediate ones, except for the attack on all
 * enemies, which shows an effect in place of a bullet and deals its hits directly. Towers and
 * targets can vanish during the wait, so validity is tested when the timer fires and not when it
 * is set.
 */
import type { Node, Vec2 } from "@/engine";
import type { proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { Bullet, BulletRangeAtk, type RangeAtkData } from "../Bullet";
import { FightZIndex } from "../Config.rules";
import type { Enemy } from "../Enemy";
import type { FightScene } from "../FightScene";
import type { Tower } from "../Tower";

type EnemyBuff = proto.EnemyBuffData | null | undefined;

/** From the flash of an attack on all enemies until it strikes. */
const STRIKE_AFTER = 0.5;

/** Shots under way. Delays are in seconds. */
export const bullets = {
  addBullet(
    this: FightScene,
    skillId: number,
    from: Vec2,
    tower: Tower,
    target: Node,
    damage: number,
    isCritical: boolean,
    buff: EnemyBuff,
  ): void {
    // Without its target the shot is dropped, and its damage and buff with it.
    if (!target.valid) return;
    const bullet = Bullet.create(skillId, damage, isCritical, tower.CardId, tower.skinId);
    bullet.buffEvtData = buff;
    this.bulletNode.addChild(bullet.node, FightZIndex.Bullet);
    bullet.run(from, target);
  },

  addBulletByPos(
    this: FightScene,
    skillId: number,
    from: Vec2,
    to: Vec2,
    damage: number,
    isCritical: boolean,
    buff: EnemyBuff,
  ): Bullet {
    // No tower is given here, so -1 takes the place of its card ID and no skin is passed.
    const bullet = Bullet.create(skillId, damage, isCritical, -1);
    bullet.buffEvtData = buff;
    this.bulletNode.addChild(bullet.node, FightZIndex.Bullet);
    bullet.runPos(from, to);
    return bullet;
  },

  /** `target`: an enemy's node, or a place. */
  addBulletRangeAtk(
    this: FightScene,
    skillId: number,
    from: Vec2,
    target: Node | Vec2,
    radius: number,
    hits: readonly RangeAtkData[],
  ): void {
    // A node has a `valid` field and a mere place has none, which tells the two apart.
    const isNode = "valid" in target;
    if (isNode && !target.valid) return;
    const bullet = BulletRangeAtk.createRange(skillId, radius, hits);
    this.bulletNode.addChild(bullet.node, FightZIndex.Bullet);
    if (isNode) bullet.run(from, target);
    else bullet.runPos(from, target);
  },

  /** It leaves from wherever the tower stands by then. */
  addBulletLater(
    this: FightScene,
    delay: number,
    tower: Tower,
    skillId: number,
    from: Vec2,
    target: Node,
    damage: number,
    isCritical: boolean,
    buff: EnemyBuff,
  ): void {
    this.scheduleOnce(() => {
      const start = tower.valid ? tower.getBulletPos() : from;
      this.addBullet(skillId, start, tower, target, damage, isCritical, buff);
    }, delay);
  },

  addBulletRangeAtkLater(
    this: FightScene,
    delay: number,
    tower: Tower,
    skillId: number,
    from: Vec2,
    center: Enemy,
    radius: number,
    hits: readonly RangeAtkData[],
  ): void {
    // Kept for the case that the enemy is gone when the timer fires. The shot then flies to this
    // place, as others may still stand within the radius.
    const place = center.node.position;
    this.scheduleOnce(() => {
      const start = tower.valid ? tower.getBulletPos() : from;
      const target = center.valid ? center.node : place;
      this.addBulletRangeAtk(skillId, start, target, radius, hits);
    }, delay);
  },

  addBulletAllAtkLater(
    this: FightScene,
    delay: number,
    skillId: number,
    place: Vec2,
    hits: readonly proto.FightAttackData[],
  ): void {
    this.scheduleOnce(() => {
      const effectId = tab.Data.SkillTableByID.getValue(skillId)?.BulletEffectID ?? 0;
      // Without an effect there is nothing to wait for. After a delay of 1 second the hits land at
      // once here, but at 1.5 seconds when an effect is shown first.
      if (effectId <= 0) {
        this.doAttackRangeEnemies(hits);
        return;
      }
      this.addEffect(effectId, place);
      this.scheduleOnce(() => this.doAttackRangeEnemies(hits), STRIKE_AFTER);
    }, delay);
  },
};
