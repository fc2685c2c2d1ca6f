/*
 * Shows the lobby as a whole, for a newcomer and at the first grade, also with red dots or an open
 * menu. Dots and menu are set once `openLobby` is through, because they need a lobby that is
 * there.
 */
import type { Samples } from "@/dev/samples";
import { RedDotType, ReddotManager } from "@/Logic/Common/redDots/ReddotManager";
import { openLobby } from "@/testing/lobby";
import { BattleLayer } from "./BattleLayer";

/** At the first grade, with which all pages are open. */
const rankData = { score: 100, historyMaxScore: 100 };

export default {
  "first grade": () => openLobby({ rankData }),
  "red dots": async () => {
    await openLobby({ gold: 1234567, diamond: 98765, level: 60, rankData });
    for (const type of [RedDotType.HasNewCard, RedDotType.Farm_Red, RedDotType.ArenaContest_LogRed])
      ReddotManager.getInstance().UpdateRedDot(type, true);
  },
  "more buttons": async () => {
    await openLobby({ rankData });
    BattleLayer.instance!.more.gametipsnode.active = true;
  },
  newcomer: () => openLobby(),
} satisfies Samples;
