import { proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";

/* What client and server reckon alike about the season pass. */

type PassRecord = Omit<proto.Msg_BossBoxInfoRsp, "OpenPassObCardId">;

/** A season's levels, from 0 up without a gap: a level's place is its number. */
export const levelsOf = (season: number): tab.BossBoxTable[] =>
  tab.Data.BossBoxTable.filter(({ BelongSeasonID }) => BelongSeasonID === season);

export const freeReward = ({ ItemType, ItemId, ItemCnt }: tab.BossBoxTable) =>
  new proto.RewardSimpleInfo({ rewardType: ItemType, rewardId: ItemId, rewardCount: ItemCnt });

/** What only the pass brings. */
export const passReward = ({ PassItemType, PassItemId, PassItemCnt }: tab.BossBoxTable) =>
  new proto.RewardSimpleInfo({
    rewardType: PassItemType,
    rewardId: PassItemId,
    rewardCount: PassItemCnt,
  });

/** At its start the pass brings a hero of the player's choice. */
export const isHeroChoice = ({ BossBoxLv, PassItemType }: tab.BossBoxTable): boolean =>
  BossBoxLv === 0 && PassItemType === tab.RewardType.RewardType_SelectCardBySelf;

/** `lock`: the first level that a later day opens; -1 for none. */
export const isOpenToday = (level: number, lock: number): boolean => lock < 0 || level < lock;

/** The levels whose free reward, or that of the pass, can be claimed. */
export function waitingLevels(
  { lv, nextDayUnLockLv: lock, getNormalRewardLv, getPassCheckRewardLv }: PassRecord,
  hasPass: boolean,
): { free: number[]; paid: number[] } {
  const levels = Math.min(lv + 1, tab.Data.BossBoxTable.length);
  const open = Array.from({ length: levels }, (_, level) => level).filter((level) =>
    isOpenToday(level, lock),
  );
  return {
    free: open.filter((level) => !getNormalRewardLv.includes(level)),
    paid: hasPass ? open.filter((level) => !getPassCheckRewardLv.includes(level)) : [],
  };
}

/** Whoever has the pass and all its levels goes on collecting: for gold, at the season's end. */
export function goldInBag({ lv, exp }: PassRecord, hasPass: boolean, topLevel: number): number {
  if (!hasPass || topLevel < 0 || lv < topLevel) return 0;
  const { BossBoxEveryLvNeedSoul, BossBoxEveryLvGoldNum, BossBoxMaxGoldLimit } =
    tab.Data.GetKeyValue_ConfigTable();
  const rounds = Math.floor(exp / (BossBoxEveryLvNeedSoul || 1));
  return Math.min(rounds * BossBoxEveryLvGoldNum, BossBoxMaxGoldLimit);
}

/** What the player works on: a level, with the energy it has. At the top it is that one for ever. */
export function nextLevel(
  record: PassRecord,
  hasPass: boolean,
  topLevel: number,
): { level: number; energy: number } {
  const { lv, exp, nextDayUnLockLv: lock } = record;
  const { BossBoxEveryLvNeedSoul: need, BossBoxMaxGoldLimit } = tab.Data.GetKeyValue_ConfigTable();
  const level = Math.min(lv + 1, topLevel);
  // All that was won since then waits with it.
  if (lock >= 0 && lock <= lv)
    return { level: Math.min(lock, level), energy: exp + need * (lv - lock + 1) };
  if (lv < topLevel) return { level, energy: exp };
  const isCollecting = hasPass && goldInBag(record, hasPass, topLevel) < BossBoxMaxGoldLimit;
  return { level, energy: isCollecting ? exp % need : need };
}
