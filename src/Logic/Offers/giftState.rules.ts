import { tab } from "@/Table/table_gen";

/** Of a gift in a chain. */
export enum GiftState {
  Locked = 0,
  Available = 1,
  Taken = 2,
}

export const giftsOf = (chain: number): tab.LimitedTimeGiftTable[] =>
  tab.Data.LimitedTimeGiftTable.filter(({ ConditionID }) => ConditionID === chain);
