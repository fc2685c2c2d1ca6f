/** The pages of the lobby, by the names of their nodes. */
export enum NodeLayerName {
  ShopLayer = "ShopLayer",
  DeckLayer = "DeckLayer",
  BattleLayer = "BattleLayer",
  Alliance = "AllianceLayer",
  ChallengLayer = "ChallengLayer",
  SummonCard = "SummonCardLayer",
}
