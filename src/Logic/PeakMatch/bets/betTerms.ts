import { tab } from "@/Table/table_gen";

/** What a bet on a round costs, and how many are allowed; none without a row. */
export const betTerms = (round: number): { BetCost: number; BetCount: number } =>
  tab.Data.PeakMatchConfigTableByTopType.getValue(round) ?? { BetCost: 0, BetCount: 0 };
