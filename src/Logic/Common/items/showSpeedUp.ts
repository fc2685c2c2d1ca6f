import type { Label, Node } from "@/engine";
import { tab } from "@/Table/table_gen";

const HOUR = 3600;

/** Shows the badge with the hours for which a reward opens boxes faster; other rewards have none. */
export function showSpeedUp(badge: Node, hours: Label, id: number, type: tab.RewardType): void {
  const speedUp =
    type === tab.RewardType.RewardType_BagSpeedUp
      ? tab.Data.BagSpeedUpTableByID.getValue(id)
      : undefined;
  badge.active = speedUp !== undefined;
  hours.text = Math.floor((speedUp?.BagSpeedUpTime ?? 0) / HOUR);
}
