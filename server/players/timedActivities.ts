import { Ptl, proto } from "@/Protocol/client_protocol";
import type { tab } from "@/Table/table_gen";
import type { Player } from "./Player";

/** For those without end: 0 would get no tab. */
const FOR_EVER = -1;

interface TimedActivity {
  /** Its own part of the record. */
  readonly show: (player: Player) => Partial<proto.ActivityInfo>;
  /** When its round ends; nothing: never. */
  readonly end?: (player: Player) => number;
  /** For what has no gate in the client. */
  readonly isFor?: (player: Player) => boolean;
}

const activities = new Map<tab.LimitActivityID, TimedActivity>();

/** Puts an activity on the list that the client shows in one window. Each feature adds its own. */
export function timedActivity(id: tab.LimitActivityID, activity: TimedActivity): void {
  if (activities.has(id)) throw new Error(`Activity ${id} runs twice`);
  activities.set(id, activity);
}

export const activitiesFor = (player: Player): proto.ActivityInfo[] =>
  [...activities.keys()].flatMap((id) => recordOf(player, id) ?? []);

function recordOf(player: Player, ID: tab.LimitActivityID): proto.ActivityInfo | null {
  const { show, end, isFor } = activities.get(ID) ?? {};
  if (!show || (isFor && !isFor(player))) return null;
  return new proto.ActivityInfo({ ID, endTimeUTC: end?.(player) ?? FOR_EVER, ...show(player) });
}

/** For what changes while the player may be looking at it; all others ask for the list themselves. */
export function tellActivity(player: Player, id: tab.LimitActivityID): void {
  const changeInfo = recordOf(player, id);
  if (changeInfo) player.send(Ptl.ChangeActivityRsp, { changeInfo });
}
