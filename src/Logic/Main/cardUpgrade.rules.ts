import { getCardGrowth } from "@/Logic/Utils/GameUtils/growth.rules";
import type { proto } from "@/Protocol/client_protocol";

/** What keeps a card from its next level. */
export enum UpLvBtnState {
  CAN_UP_LEVEL = 1,
  GOLD_NOT_ENOUGH = 2,
  PIECE_NOT_ENOUGH = 3,
  MAX_LEVEL = 4,
}

export interface CardUpgrade {
  readonly state: UpLvBtnState;
  /** Copies beyond the card itself. */
  readonly have: number;
  readonly need: number;
  readonly cost: number;
}

/** At the top, the figures are those of the last step. The server decides by the same rules. */
export function cardUpgrade(
  { staticId, count, level }: Pick<proto.ItemData, "staticId" | "count" | "level">,
  gold: number,
): CardUpgrade | null {
  const growth = getCardGrowth(staticId);
  if (!growth) return null;
  const { copies, topLevel } = growth;
  const step = Math.min(level, topLevel - 1);
  const have = Math.max(0, count - 1);
  const need = copies[step] ?? 0;
  const cost = growth.gold[step] ?? 0;
  const { CAN_UP_LEVEL, GOLD_NOT_ENOUGH, PIECE_NOT_ENOUGH, MAX_LEVEL } = UpLvBtnState;
  let state = CAN_UP_LEVEL;
  if (level >= topLevel) state = MAX_LEVEL;
  else if (have < need) state = PIECE_NOT_ENOUGH;
  else if (gold < cost) state = GOLD_NOT_ENOUGH;
  return { state, have, need, cost };
}
