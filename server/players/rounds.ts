import type { proto } from "@/Protocol/client_protocol";
import { newDay } from "../occasions";
import { addToMail } from "./mails";
import type { Player } from "./Player";
import { keep } from "./PlayerData";
import { eachOnce } from "./rewards";

/** What a player has of a round, with the round's number. */
type Kept<T> = { round: number } & T;

interface Rounds<T> {
  /** Its name, as players know it: it stands on the mail. */
  readonly title: string;
  /** Which round runs, numbered through. */
  readonly now: (player: Player) => number;
  /** What was earned or paid for and not claimed: it comes by mail when the round is over. */
  readonly left: (player: Player, kept: Kept<T>) => readonly proto.RewardSimpleInfo[];
}

/** What was earned and not claimed when its time was over. */
export function mailRest(
  player: Player,
  title: string,
  rewards: readonly proto.RewardSimpleInfo[],
): void {
  const content = "这是你还没有领取的活动奖励。";
  if (rewards.length > 0) addToMail(player, { title, content, rewards: eachOnce(rewards) });
}

/**
 * Keeps what starts anew with each round of an activity:
 *
 *     const fundOf = keepRound("coopFund", { isPaid: false }, { title, now: currentSeason, left });
 */
export function keepRound<T extends object>(
  name: string,
  defaults: T,
  { title, now, left }: Rounds<T>,
): (player: Player) => Kept<T> {
  const fresh = () => ({ round: -1, ...structuredClone(defaults) });
  const data = keep<Record<string, Kept<T>>>({ [name]: fresh() });
  const current = (player: Player): Kept<T> => {
    const all = data(player);
    const kept = all[name]!;
    const round = now(player);
    if (kept.round === round) return kept;
    all[name] = { ...fresh(), round };
    if (kept.round >= 0) mailRest(player, title, left(player, kept));
    return all[name];
  };
  newDay.on((player) => void current(player));
  return current;
}
