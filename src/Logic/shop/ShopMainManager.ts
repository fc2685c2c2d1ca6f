/** Where a pet is looked at from. */
export enum CheckPetInfoFromView {
  none = 0,
  shop = 1,
  decklayer = 2,
  arenaShop = 3,
  activity = 4,
}
