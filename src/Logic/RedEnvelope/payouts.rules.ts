import { rewardOf } from "@/Logic/Common/items/rewardsOf.rules";
import type { proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";

export const OPENINGS = 10;

type Envelope = tab.LimitActivityRedEnvelopeTable;

const itemOfRow = (row: number): number =>
  tab.Data.LimitActivityRedEnvelopeConditionTableByID.getValue(row)?.ItemID ?? 0;

/** What winners are listed for. */
export const loggedItem = (): number => itemOfRow(1);

/** What an envelope pays in. */
export const itemOf = ({ RewardType }: Envelope): number =>
  RewardType === 0 ? loggedItem() : itemOfRow(10);

/** What one opening pays. */
export function amountOf({ Num }: Envelope, bonusId: number): number {
  const row = tab.Data.LimitActivityRedEnvelopeConditionTableByID.getValue(bonusId);
  return ((row?.ItemNum ?? 0) * Num) / 10;
}

/** What all openings pay together: all in one item. */
export const sumOf = (envelope: Envelope, bonusIds: readonly number[]): proto.RewardSimpleInfo =>
  rewardOf({
    RewardID: itemOfRow(bonusIds[0] ?? 0),
    RewardType: tab.RewardType.RewardType_ItemType,
    RewardCount: bonusIds.reduce((sum, id) => sum + amountOf(envelope, id), 0),
  });
