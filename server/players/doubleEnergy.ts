import { settings } from "../settings";
import { isWeekend, now, startOf, today } from "../time";

const HOUR = 3600;

/** What a won fight brings usually. */
export const ENERGY = 5;

const serverStart = now();

/** When victories bring twice the energy: the time that runs, or else the next. */
export function doubleEnergy(): { startUTC: number; overUTC: number } {
  const overUTC = serverStart + settings.doubleEnergy * HOUR;
  if (settings.doubleEnergy > 0 && now() < overUTC) return { startUTC: serverStart, overUTC };
  let saturday = today();
  if (isWeekend(saturday - 1) && isWeekend(saturday)) saturday--;
  while (!isWeekend(saturday)) saturday++;
  return { startUTC: startOf(saturday), overUTC: startOf(saturday + 2) };
}

export const energyOfVictory = (): number =>
  doubleEnergy().startUTC <= now() ? 2 * ENERGY : ENERGY;
