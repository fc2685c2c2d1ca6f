import { Role } from "@/Logic/Common/account/Role";
import { GuideController } from "./GuideController";

/** Whether the tutorial leaves room for pop-ups. */
export const isBeyondTutorial = (): boolean =>
  Role.Instance.IsGuideFinished() && !GuideController.isGuiding();
