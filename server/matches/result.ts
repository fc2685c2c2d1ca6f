import { proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import type { Fight } from "../fight/Fight";
import type { Player } from "../players/Player";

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
  const score = isWin ? before + CUPS.won : Math.max(0, before - CUPS.lost);
  rankData.oldScore = before;
  rankData.score = score;
  rankData.maxScore = Math.max(rankData.maxScore, score);
  rankData.historyMaxScore = Math.max(rankData.historyMaxScore, score);
  rankData.continuousWin = isWin ? rankData.continuousWin + 1 : 0;
  today.winStreak = Math.max(today.winStreak, rankData.continuousWin);
  data.fights.fought++;
  if (isWin) data.fights.won++;

  const rewards = isWin ? [item(CTI_Gold, GOLD), item(CTI_Lightning, LIGHTNING)] : [];
  player.give(rewards);
  const [myDamage, otherDamage] = fight.sides.map(
    ({ damage }) => new proto.PlayerFightDamageRecord({ damageRecord: damage }),
  );
  return new proto.Msg_FightEnd({
    isWin,
    isSurrender,
    fightType: proto.FightType.PvP,
    roleCup: score,
    changeCup: Math.abs(score - before),
    otherChangeCup: isWin ? CUPS.lost : CUPS.won,
    addLighting: isWin ? LIGHTNING : 0,
    rewards,
    waveNum: fight.waves.number,
    watchAdCount: today.cupsRestored,
    continuousWinCount: rankData.continuousWin,
    ...(myDamage && otherDamage && { myDamage, otherDamage }),
  });
}

const item = (rewardId: number, rewardCount: number): proto.RewardSimpleInfo =>
  new proto.RewardSimpleInfo({
    rewardType: tab.RewardType.RewardType_ItemType,
    rewardId,
    rewardCount,
  });
