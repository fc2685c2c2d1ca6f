/** What a card is chosen for. */
export enum unpackType {
  Rebate = 0,
  /** A golden card for free, or one of an offer. */
  BoxGoldCard = 1,
  QQBoxGoldCard = 2,
}
