import { Role } from "@/Logic/Common/Role";
import { FightMsgManager } from "@/Logic/Fight/FightMsgManager";
import { GuideController } from "@/Logic/Guide/GuideController";

/** Whether the player comes from a fight that others fought. */
export const hasOnlyWatched = (): boolean => FightMsgManager.Instance.battleLiveFightType !== null;

/** Whether the tutorial leaves room for pop-ups. */
export const isBeyondTutorial = (): boolean =>
  Role.Instance.IsGuideFinished() && !GuideController.isGuiding();
