import type { proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";

/** Whether a machine turns copies of a card into others. The server decides by the same rule. */
export function takesCard(
  { CardQuality, CardNeedLv }: tab.ChangeCardTable,
  { staticId, level }: Pick<proto.ItemData, "staticId" | "level">,
): boolean {
  const card = tab.Data.CardTableByID.getValue(staticId);
  const quality = tab.Data.ItemTableByID.getValue(staticId)?.Quality;
  const isPlain = card !== undefined && card.Type !== tab.CardType.CardType_Special;
  return isPlain && quality === CardQuality && level >= CardNeedLv;
}
