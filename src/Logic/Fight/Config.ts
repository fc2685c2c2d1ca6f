/** Layers of the board. Within one, what stands lower is drawn over what stands higher. */
export enum FightZIndex {
  Floor = 0,
  Enemy = 5000,
  Effect = 10000,
  Bullet = 15000,
  Tips = 20000,
}
