import { FightMsgManager } from "@/Logic/Fight/FightMsgManager";

/** Whether the player comes from a fight that others fought. */
export const hasOnlyWatched = (): boolean => FightMsgManager.Instance.battleLiveFightType !== null;
