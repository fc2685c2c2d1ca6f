/** The parts of the shop. */
export enum ShopToggle {
  tog0 = 0,
  tog1 = 1,
  tog2 = 2,
  /** Pets and battle music. */
  tog3 = 3,
  togPeakMatch = 4,
}
