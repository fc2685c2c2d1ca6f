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

/** What the player wins or loses by a ranked fight, as the client is told. */
export function settle(
  player: Player,
  fight: Fight,
  { isWin, isSurrender }: Pick<proto.Msg_FightEnd, "isWin" | "isSurrender">,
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
  const [myDamage, otherDamage] = fight.sides.map(
    ({ damage }) => new proto.PlayerFightDamageRecord({ damageRecord: damage }),
  );
  return new proto.Msg_FightEnd({
    isWin,
    isSurrender,
    fightType: proto.FightType.PvP,
    roleCup: rankData.score,
    changeCup: Math.abs(rankData.score - before),
    otherChangeCup: isWin ? CUPS.lost : CUPS.won,
    addLighting: isWin ? LIGHTNING : 0,
    rewards,
    waveNum: fight.waves.number,
    watchAdCount: today.cupsRestored,
    continuousWinCount: rankData.continuousWin,
    ...(myDamage && otherDamage && { myDamage, otherDamage }),
  });
}
