/*
 * Works out from a summon's type how many cards it draws and how many stones it takes.
 */
import { proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";

const { SummonOne, SummonTen, SummonHundred } = proto.SummonCardType;

/** How many cards are drawn at once. */
export const drawsOf = (type: proto.SummonCardType): number =>
  ({ [SummonOne]: 1, [SummonTen]: 10, [SummonHundred]: 100 })[type] ?? 0;

/** In summon stones. */
export function costOf(type: proto.SummonCardType): number {
  const { OneSummonCardStone, TenSummonCardStone } = tab.Data.GetKeyValue_ConfigTable();
  if (type === SummonOne) return OneSummonCardStone;
  // A hundred is priced as ten tens: at 10 stones for ten, it takes 100.
  return type === SummonTen ? TenSummonCardStone : 10 * TenSummonCardStone;
}
