import type { proto } from "@/Protocol/client_protocol";
import { login } from "../occasions";
import type { Player } from "./Player";
import { keep } from "./PlayerData";

interface Side {
  staticId: number;
  count: number;
}

/** The player gets one of them. */
type Choice = [Side, Side];

/** What the player has still to choose from, by opened box; null where that is done. */
const choicesOf = keep<{ choices: (Choice | null)[][] }>({ choices: [] });

/** Of each pair the player will get one, by `choose`. */
export function offerChoices(
  player: Player,
  pairs: readonly (readonly [proto.RewardSimpleInfo, proto.RewardSimpleInfo])[],
): void {
  if (pairs.length === 0) return;
  const side = ({ rewardId, rewardCount }: proto.RewardSimpleInfo) => ({
    staticId: rewardId,
    count: rewardCount,
  });
  choicesOf(player).choices.push(pairs.map(([one, other]) => [side(one), side(other)]));
}

/** Of the oldest box that isn't done with. False if there is no such pair, or no such side. */
export function choose(player: Player, pair: number, side: number): boolean {
  const { choices } = choicesOf(player);
  const [box] = choices;
  const chosen = box?.[pair]?.[side];
  if (!box || !chosen) return false;
  box[pair] = null;
  if (box.every((choice) => choice === null)) choices.shift();
  player.add({ [chosen.staticId]: chosen.count });
  return true;
}

/** Whoever left without choosing gets the first of each pair. */
export function settleChoices(player: Player): void {
  const kept = choicesOf(player);
  const open = kept.choices.flat().filter((choice): choice is Choice => choice !== null);
  kept.choices = [];
  for (const [{ staticId, count }] of open) player.add({ [staticId]: count });
}

login.on(settleChoices);
