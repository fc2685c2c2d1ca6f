import { proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { brings, worthOf } from "../economy";
import type { Fight } from "../fight/Fight";
import { rankedFight } from "../occasions";
import { advertsUsed } from "../players/adverts";
import { countFight } from "../players/deeds";
import { energyOfVictory } from "../players/doubleEnergy";
import type { Player } from "../players/Player";
import { keep } from "../players/PlayerData";
import { boxReward, itemReward } from "../players/rewards";
import { addCups, currentSeason } from "../players/season";
import { countVictory } from "../players/tournament";
import { addWonBox } from "../players/wonBoxes";

const { CTI_Gold, CTI_Lightning } = proto.ConstItemID;
const { AdvertPosType_ResumeSeasonScore } = tab.AdvertPosType;

const CUPS = { won: 25, lost: 15 };
const GOLD = 60;

brings(
  "gold for wins",
  "fights",
  ({ fights }) => (fights / 2) * worthOf(itemReward(CTI_Gold, GOLD)),
);

/** Ranked ones. */
export const fightsOf = keep<{ fights: { fought: number; won: number } }>({
  fights: { fought: 0, won: 0 },
});

/** `isSurrender`: it ended before anybody had lost all hearts. */
export type Result = Pick<proto.Msg_FightEnd, "isWin" | "isSurrender">;

/** What the client is told of any fight, from the side of that number. */
export function recordOf({ sides, waves }: Fight, tag = 0): Partial<proto.Msg_FightEnd> {
  const ownFirst = sides.toSorted(
    (one, other) => Number(other.tag === tag) - Number(one.tag === tag),
  );
  const [myDamage, otherDamage] = ownFirst.map(
    ({ damage }) => new proto.PlayerFightDamageRecord({ damageRecord: damage }),
  );
  // Whoever fights alone has nobody beside them.
  return {
    waveNum: waves.number,
    ...(myDamage && { myDamage }),
    ...(otherDamage && { otherDamage }),
  };
}

/** What the player wins or loses by a ranked fight, as the client is told. */
export function settleRanked(player: Player, isWin: boolean) {
  const { rankData } = player.role;
  const { fights } = fightsOf(player);
  const before = rankData.score;
  // A season that is over keeps its places, whoever fights on in it.
  if (rankData.fightId === currentSeason()) addCups(rankData, isWin ? CUPS.won : -CUPS.lost);
  rankData.continuousWin = isWin ? rankData.continuousWin + 1 : 0;
  fights.fought++;
  if (isWin) fights.won++;
  countFight(player, isWin);
  rankedFight.happen(player);

  const box = isWin ? addWonBox(player) : null;
  const energy = energyOfVictory();
  const inSelection = isWin ? countVictory(player) : { points: 0, rewards: [] };
  const rewards = isWin
    ? [itemReward(CTI_Gold, GOLD), itemReward(CTI_Lightning, energy), ...inSelection.rewards]
    : [];
  player.give(rewards);
  return {
    changeCup: Math.abs(rankData.score - before),
    otherChangeCup: isWin ? CUPS.lost : CUPS.won,
    addLighting: isWin ? energy : 0,
    // The box is only shown: it's in its place already.
    rewards: box === null ? rewards : [boxReward(box), ...rewards],
    watchAdCount: advertsUsed(player, AdvertPosType_ResumeSeasonScore),
    continuousWinCount: rankData.continuousWin,
    addPeakMatchScore: inSelection.points,
  };
}
