import { BattleLayer } from "@/Logic/Main/BattleLayer";
import { getPveMaxCount } from "@/Logic/Utils/GameUtils/modes";

/** How many fights for two still bring their reward today. */
export const fightsLeft = (): number => getPveMaxCount() - BattleLayer.pveCount;
