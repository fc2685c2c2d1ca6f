/** The pages of the lobby. */
export enum DefaultEnterPageType {
  ShopType = 0,
  HeroType = 1,
  FightType = 2,
  SocialType = 3,
  ChallengeType = 4,
  SummonCardType = 5,
}

/** Remembers which page the lobby opens with; a fight ends the lobby, and the way back makes it anew. */
export class FightFromWhichLayer {
  private static instance: FightFromWhichLayer | null = null;

  static getInstance(): FightFromWhichLayer {
    FightFromWhichLayer.instance ??= new FightFromWhichLayer();
    return FightFromWhichLayer.instance;
  }

  DefaultEnterPageState = DefaultEnterPageType.FightType;
}
