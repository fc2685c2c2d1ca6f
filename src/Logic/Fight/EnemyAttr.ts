/** How an enemy stands. */
export interface EnemyAttr {
  Hp: number;
  MaxHp: number;
  /** One layer of the world boss's bar. */
  progressHp: number;
  /** Along its path, a second. */
  WalkSpeed: number;
  /** What its death brings to whose path it walked. */
  Mana: number;
}
