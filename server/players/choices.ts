import type { proto } from "@/Protocol/client_protocol";
import type { Player } from "./Player";
import type { Choice } from "./PlayerData";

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
  player.data.choices.push(pairs.map(([one, other]) => [side(one), side(other)]));
}

/** Of the oldest box that isn't done with. False if there is no such pair, or no such side. */
export function choose(player: Player, pair: number, side: number): boolean {
  const { choices } = player.data;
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
  const open = player.data.choices.flat().filter((choice): choice is Choice => choice !== null);
  player.data.choices = [];
  for (const [{ staticId, count }] of open) player.add({ [staticId]: count });
}
