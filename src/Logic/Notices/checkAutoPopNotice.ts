import { LastResult, NewFightEndAfterGuide } from "@/Logic/FightEnd/NewFightEndAfterGuide";
import { isBeyondTutorial } from "@/Logic/Guide/isBeyondTutorial";
import { openInTurn } from "@/Logic/Main/openInTurn";
import { ManagerNotice } from "./ManagerNotice";

/** The notice board opens by itself once a day, but not for those who learn or come from a fight. */
export function checkAutoPopNotice(): void {
  const notices = ManagerNotice.getInstance();
  const isDue = () => notices.getFirstLogin() && notices.getAutoPopFlag();
  const isAtRest = isBeyondTutorial() && NewFightEndAfterGuide.fightResultWin === LastResult.None;
  if (isAtRest && isDue()) openInTurn("prefab/NoticePopLayer", { isDue });
}
