/** From where a music is looked at. */
export enum BattleMusicViewName {
  shop = 0,
  /** Among the player's own. */
  hero = 1,
}
