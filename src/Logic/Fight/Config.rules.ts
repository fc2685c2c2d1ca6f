import type { Vec2 } from "@/engine/geometry";

/* What the whole fight shares. Effects are rows of the effect table, unless told otherwise. */

/** A figure of its own: the burst beneath a tower that is built or merged. */
export const FightBuildEffectID = 20000;
export const FightDropMoneyEffectID = 20001;
export const FightBeginEffectID = 20002;
export const FightPlayerInfoEffectID = 20004;
export const FightStrengthEid = 20006;
export const BossChangeCardEid = 20011;
export const FightEnemyDisappearEid = 20012;
export const FightEnemyFlyToBossEid = 20013;
export const EnemyBornRed = 20014;
export const EnemyBornBlue = 20015;
export const FightDropGoldEid = 20025;
export const PvePlayerInfoEffectID = 20028;
export const BossChangeWoodEid = 20035;
export const AddCompoundOneEid = 20036;
export const AddCompoundTwoEid = 20037;
export const LockOnEid = 20039;
/** A skill: how a reflected shot flies. */
export const EffectYDNReflect = 20045;
export const SpineSucceedEid = 20052;
export const SpineFailEid = 20053;
export const TowerShieldOnce = 20064;
/** A figure of its own, under an enemy that runs. */
export const BuffEnemySpeedUpID = 20070;
export const YDNLockOnEid = 20079;
export const YDNLockOnEidBeHIt = 20080;
export const ThrowPoisonEffectId = 20081;
export const PoisonExplosionEid = 30019;
/** A figure of its own: the slime that a boss throws onto a cell. */
export const SlimeSpineID = 11040;

export const MaxTowerCompoundLv = 7;

/** Layers of the board. Within one, what stands lower is drawn over what stands higher. */
export enum FightZIndex {
  Floor = 0,
  Enemy = 5000,
  Effect = 10000,
  Bullet = 15000,
  Tips = 20000,
}

export function getZIndexWithPos(band: FightZIndex, { x, y }: Vec2): number {
  return band - 2 * y - x;
}

export enum AnimationType {
  /** No effect when a tower is built. */
  None = 0,
  Idle = 1,
  Walk = 2,
  Attack = 3,
  Die = 4,
  Skill = 5,
  Appear = 6,
  TowerAppear = 7,
  TowerDisappear = 8,
  TowerCompound = 9,
  Transform = 10,
  SkillA = 11,
}

/** Clockwise from the right; the number ends the name of an animation that has a direction. */
export enum AnimationDirection {
  RIGHT = 0,
  RIGHTBOTTOM = 1,
  BOTTOM = 2,
  LEFT_BOTTOM = 3,
  LEFT = 4,
  LEFTTOP = 5,
  TOP = 6,
  RIGHTTOP = 7,
  /** None. */
  MAX = 8,
}

/** All directions in which a figure may look at something, the best first. */
export function getAnimationDirection(from: Vec2, to?: Vec2): AnimationDirection[] {
  const { x, y } = to ? { x: to.x - from.x, y: to.y - from.y } : from;
  if (x === 0 && y === 0) return [AnimationDirection.MAX];
  const degrees = (Math.atan2(-y, x) * 180) / Math.PI;
  const angle = degrees < 0 ? degrees + 360 : degrees;
  const nearest = Math.floor(angle / 45) + (angle % 45 > 22 ? 1 : 0);
  const side = angle > 45 * nearest ? 1 : -1;
  const steps = [0, 1, -1, 2, -2, 3, -3, 4];
  const directions = steps.map((step) => (nearest + side * step + 8) % 8);
  return [...directions, AnimationDirection.MAX];
}
