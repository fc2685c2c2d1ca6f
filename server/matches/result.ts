import { proto } from "@/Protocol/client_protocol";
import type { Fight } from "../fight/Fight";
import type { Player } from "../players/Player";
import { itemReward } from "../players/rewards";
import { addCups } from "../players/season";
import { addWonBox } from "../players/wonBoxes";

const { CTI_Gold, CTI_Lightning } = proto.ConstItemID;

const CUPS = { won: 25, lost: 15 };
const GOLD = 60;
const LIGHTNING = 5;

/** `isSurrender`: it ended before anybody had lost all hearts. */
export type Result = Pick<proto.Msg_FightEnd, "isWin" | "isSurrender">;

/** What the client is told of any fight. */
export function recordOf({ sides, waves }: Fight): Partial<proto.Msg_FightEnd> {
  const [myDamage, otherDamage] = sides.map(
    ({ damage }) => new proto.PlayerFightDamageRecord({ damageRecord: damage }),
  );
  return { waveNum: waves.number, ...(myDamage && otherDamage && { myDamage, otherDamage }) };
}

/** What the player wins or loses by a ranked fight, as the client is told. */
export function settleRanked(
  player: Player,
  fight: Fight,
  { isWin, isSurrender }: Result,
): proto.Msg_FightEnd {
  const { role, data, today } = player;
  const { rankData } = role;
  const before = rankData.score;
  addCups(rankData, isWin ? CUPS.won : -CUPS.lost);
  rankData.continuousWin = isWin ? rankData.continuousWin + 1 : 0;
  today.winStreak = Math.max(today.winStreak, rankData.continuousWin);
  data.fights.fought++;
  if (isWin) data.fights.won++;
  if (isWin) addWonBox(player);

  const rewards = isWin ? [itemReward(CTI_Gold, GOLD), itemReward(CTI_Lightning, LIGHTNING)] : [];
  player.give(rewards);
  return new proto.Msg_FightEnd({
    ...recordOf(fight),
    isWin,
    isSurrender,
    fightType: proto.FightType.PvP,
    roleCup: rankData.score,
    changeCup: Math.abs(rankData.score - before),
    otherChangeCup: isWin ? CUPS.lost : CUPS.won,
    addLighting: isWin ? LIGHTNING : 0,
    rewards,
    watchAdCount: today.cupsRestored,
    continuousWinCount: rankData.continuousWin,
  });
}
