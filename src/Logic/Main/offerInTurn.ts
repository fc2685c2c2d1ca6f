import { after, isValid, runningScene } from "@/engine";
import {
  type ComponentOf,
  getLocalData,
  type ScreenPath,
  setLocalData,
} from "@/Logic/Utils/GameUtils";
import { autoPop } from "./AutoPop/AutoPop";
import { getTime } from "./dayMarks";
import { openInTurn, type Turn } from "./openInTurn";

const OFFERED_ON = "offered_on_";

/** Seconds between two looks whether the calendars are through. */
const PAUSE = 0.3;

/**
 * The same as `openInTurn` for what costs money and isn't asked for: it comes after the free
 * calendars, and once a day.
 */
export async function offerInTurn<P extends ScreenPath>(
  path: P,
  { isDue = () => true, ...options }: Turn = {},
): Promise<ComponentOf<P> | null> {
  const lobby = runningScene();
  while (isValid(lobby) && !autoPop.seasonBack) await new Promise<void>((go) => after(PAUSE, go));
  if (!isValid(lobby)) return null;
  const isFree = () => getLocalData(OFFERED_ON, "", true) !== getTime();
  const offer = await openInTurn(path, { ...options, isDue: () => isFree() && isDue() });
  if (offer) setLocalData(OFFERED_ON, getTime(), true);
  return offer;
}
