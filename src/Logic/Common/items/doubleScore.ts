import type { Node } from "@/engine";
import { Role } from "@/Logic/Common/account/Role";
import { getTimeText } from "@/Logic/Utils/GameUtils";
import { ItemTips } from "./ItemTips";

/** Tells how long the score of ranked fights goes on counting double. */
export function showDoubleScoreTips(anchor: Node): void {
  const left = getTimeText(Math.max(0, Role.Instance.getDoubleTime()));
  ItemTips.show(anchor, `在持续时间内，获得积分双倍\n剩余时间：${left}`);
}
