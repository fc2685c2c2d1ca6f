import { proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";

const { SummonOne, SummonTen, SummonHundred } = proto.SummonCardType;

/** How many cards are drawn at once. */
export const drawsOf = (type: proto.SummonCardType): number =>
  ({ [SummonOne]: 1, [SummonTen]: 10, [SummonHundred]: 100 })[type] ?? 0;

/** What a summon takes: stones, or else diamonds. */
export function priceOf(type: proto.SummonCardType): { stones: number; diamonds: number } {
  const { OneSummonCardStone, TenSummonCardStone, OneSummonCardDiamond, TenSummonCardDiamond } =
    tab.Data.GetKeyValue_ConfigTable();
  if (type === SummonOne) return { stones: OneSummonCardStone, diamonds: OneSummonCardDiamond };
  const tens = type === SummonTen ? 1 : 10;
  return { stones: tens * TenSummonCardStone, diamonds: tens * TenSummonCardDiamond };
}

/** In summon stones. */
export const costOf = (type: proto.SummonCardType): number => priceOf(type).stones;
