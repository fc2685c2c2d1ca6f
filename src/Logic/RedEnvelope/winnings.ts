/*
 * Shows the sum of all openings as one reward; an unknown envelope or an answer without openings
 * shows nothing.
 */
import { popRewardLayer_Ex } from "@/Logic/Utils/GameUtils";
import type { proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { sumOf } from "./payouts.rules";

/** The server has given them already. */
export function showWinnings({ redId, bonusId }: proto.Msg_RedEnvelopeOpenRsp): void {
  const envelope = tab.Data.LimitActivityRedEnvelopeTableByID.getValue(redId);
  if (envelope && bonusId.length > 0) popRewardLayer_Ex([sumOf(envelope, bonusId)]);
}
