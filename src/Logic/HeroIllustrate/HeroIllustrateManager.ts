/** Keeps the hero collection and its rewards. */
class HeroIllustrateManager {
  /** Later entries count as new against those that are open now. */
  setDefaultOldArr(): void {}
}

export const heroIllustrateManager = new HeroIllustrateManager();
