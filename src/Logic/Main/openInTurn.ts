import { after, isValid, reportError, runningScene } from "@/engine";
import { AiGuidePopLayer } from "@/Logic/AiGuide/AiGuidePopLayer";
import { arenaContestManager } from "@/Logic/Arena/arenaContestManager";
import { ChapterProgress } from "@/Logic/Chapter/ChapterProgress";
import { atStart } from "@/Logic/Common/account/account";
import { isBeyondTutorial } from "@/Logic/Guide/isBeyondTutorial";
import {
  type ComponentOf,
  isAway,
  isPopupOpen,
  openPopup,
  type ScreenPath,
} from "@/Logic/Utils/GameUtils/popups";
import { worldBossDataManager } from "@/Logic/WorldBoss/WorldBossDataManger";

/** Seconds between two looks, so that the player sees the lobby in between. */
const PAUSE = 0.3;

let lastInLine: Promise<unknown>;
atStart(() => (lastInLine = Promise.resolve()));

export interface Turn {
  /** Asked when its turn has come: what has ended by then stays closed. */
  isDue?: () => boolean;
  /** They wait for it, too. */
  beforeRewards?: boolean;
  showAction?: boolean;
}

/**
 * Opens a pop-up that the player didn't ask for: once no other is open and no lesson runs, one
 * after the other. Null if it didn't open, be it that the player has left the lobby by then; only
 * what did open counts as shown.
 */
export function openInTurn<P extends ScreenPath>(
  path: P,
  { isDue = () => true, beforeRewards = false, ...options }: Turn = {},
): Promise<ComponentOf<P> | null> {
  const lobby = runningScene();
  const turn = lastInLine.then(async () => {
    // Between two pop-ups, or two lessons, the next lesson goes first: it looks more often.
    // So do rewards that come with it.
    for (let looks = !isFree() ? 0 : beforeRewards ? 2 : 1; isValid(lobby) && looks < 2; ) {
      await new Promise<void>((go) => after(PAUSE, go));
      looks = isFree() ? looks + 1 : 0;
    }
    return isValid(lobby) && isDue() ? openPopup(path, options) : null;
  });
  lastInLine = turn.catch((error) => reportError(error, path));
  return turn;
}

const isFree = (): boolean => isBeyondTutorial() && !isPopupOpen() && !isAway() && !isComingBack();

/** Whether the screen that the last fight began in will open in a moment. */
export const isComingBack = (): boolean =>
  !ChapterProgress.getInstance().bNoramlClose ||
  arenaContestManager.autoShowArena ||
  worldBossDataManager.isComingBack ||
  AiGuidePopLayer.bopen;
