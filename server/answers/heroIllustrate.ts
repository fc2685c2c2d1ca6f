/*
 * Pays a reward for each level tier of a hero collection entry, and tells the client which were
 * taken. The request goes through rewardAt, which either returns the reward or null for any kind
 * of refusal. Only after a reward was given is its level saved under the entry, and that record is
 * what rewardAt checks next time.
 */
import { Ptl, proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { answer } from "../answer";
import { isOpen } from "../players/gates";
import type { Player } from "../players/Player";
import { keep } from "../players/PlayerData";

const { Succeed, Failed } = proto.Msg_HeroIllustrateRewardRsp.ErrorCode;

/** By entry of the hero collection: the levels whose rewards were taken. */
const rewardsOf = keep<{ heroLevelRewards: Record<string, number[]> }>({ heroLevelRewards: {} });

// The client asks after each change of items: the answer must not change any.
answer(Ptl.HeroIllustrateInfoReq, (_message, player) => {
  // The keys of the record are strings, so the entry's ID is turned back into a number. The levels
  // are copied, so the message doesn't share the saved list.
  const rewardIllustrates = Object.entries(rewardsOf(player).heroLevelRewards).map(
    ([id, levels]) => new proto.HeroIllustrateInfo({ id: Number(id), rewardLvs: [...levels] }),
  );
  player.send(Ptl.HeroIllustrateInfoRsp, { rewardIllustrates });
});

answer(Ptl.HeroIllustrateRewardReq, ({ illId, lv }, player) => {
  const reward = rewardAt(player, illId, lv);
  if (!reward) {
    player.send(Ptl.HeroIllustrateRewardRsp, { result: Failed, illId, lv });
    return;
  }
  const awards = player.give([reward]);
  const { heroLevelRewards } = rewardsOf(player);
  // Without this record, the same level could be claimed again. The first claim of an entry starts
  // its list.
  heroLevelRewards[illId] = [...(heroLevelRewards[illId] ?? []), lv];
  player.send(Ptl.HeroIllustrateRewardRsp, { result: Succeed, illId, lv, awards });
});

/** Once all heroes of an open entry have the level, and only once. */
function rewardAt(player: Player, id: number, level: number): proto.RewardSimpleInfo | null {
  const entry = tab.Data.HeroIllustrateTableByID.getValue(id);
  if (!entry || entry.RankScore > player.role.rankData.historyMaxScore) return null;
  if (!isOpen(player, tab.OpenFunctionName.OpenFunctionName_HeroIllustrate)) return null;
  // The position is shared by the three reward lists: with levels [3, 5], level 5 gives tier 1,
  // while level 4 gives -1 and is refused.
  const tier = entry.CardLv.indexOf(level);
  // A hero that the player doesn't have counts as level 0, so one missing card holds back the
  // whole entry.
  const isReached = entry.CardIds.every((card) => (player.item(card)?.level ?? 0) >= level);
  const isTaken = rewardsOf(player).heroLevelRewards[id]?.includes(level);
  if (tier < 0 || !isReached || isTaken) return null;
  return new proto.RewardSimpleInfo({
    rewardType: entry.CardLvRewardType[tier],
    rewardId: entry.CardLvRewardID[tier],
    rewardCount: entry.CardLvRewardCount[tier],
  });
}
