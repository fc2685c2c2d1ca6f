/*
 * Two samples for looking at the club popups, each with a logged-in player on the third day whose
 * reward for day 1 is claimed.
 */
import type { Samples } from "@/dev/samples";
import { openPopup } from "@/Logic/Utils/GameUtils";
import { logIn } from "@/testing/player";
import { gameclub } from "./GameClubManager";
import { QQgameclub } from "./QQGameClubManager";

const days = { dayCount: 3, receivedDailyReward: false };
const noAction = { showAction: false } as const;

export default {
  async "visits to the club"() {
    logIn();
    await openPopup("prefab/GameClubViewNode", noAction);
    // Set after the popup has opened, because its `start` asks for the days itself.
    gameclub.setDays({ ...days, isToday: true, receivedTotalReward: [1] });
  },
  async "shared on QQ"() {
    logIn();
    await openPopup("prefab/QQGameClubViewNode", noAction);
    QQgameclub.setDays({ ...days, isToday: false, receivedTotalReward: [1] });
  },
} satisfies Samples;
