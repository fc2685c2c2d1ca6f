import type { Label, Sprite } from "@/engine";
import { Role } from "@/Logic/Common/account/Role";
import { getServerUtcTime, setTexture } from "@/Logic/Utils/GameUtils";
import type { proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { goldInBag, levelsOf, nextLevel } from "./pass.rules";

/* The player's own pass, as all its screens show it. */

export const passSeason = (): number => Role.Instance.RoleData.rankData.fightId;

/** The levels of the present season; a level's place is its number. */
export const passLevels = (): tab.BossBoxTable[] => levelsOf(passSeason());

export const priceOfPass = (id: number): string =>
  String(tab.Data.RechargeTableByID.getValue(id)?.Price ?? "");

export function goldOfPass(): number {
  const { bossBoxData, evilData } = Role.Instance;
  return bossBoxData ? goldInBag(bossBoxData, evilData, passLevels().length - 1) : 0;
}

/** The pass takes the lock from all levels, whatever the record says. */
export function storePass(record: proto.Msg_BossBoxInfoRsp): void {
  if (Role.Instance.evilData) record.nextDayUnLockLv = -1;
  Role.Instance.bossBoxData = record;
}

/** One entry an id, with all that there is of it. */
export function sumUp(rewards: readonly proto.RewardSimpleInfo[]): proto.RewardSimpleInfo[] {
  const sums = new Map<number, proto.RewardSimpleInfo>();
  for (const reward of rewards) {
    const sum = sums.get(reward.rewardId);
    if (sum) sum.rewardCount += reward.rewardCount;
    else sums.set(reward.rewardId, reward);
  }
  return [...sums.values()].sort((a, b) => a.rewardId - b.rewardId);
}

interface LevelDisplay {
  level: Label;
  badge: Sprite;
  bar: { progress: number };
  energy: Label;
}

/** Badges are those of the first season's rows, whose ids are the levels. */
export function showBadge(badge: Sprite, level: number): void {
  const icon = tab.Data.BossBoxTableByID.getValue(level)?.indexIcon;
  if (icon) setTexture(badge, icon);
}

/** What the player works on. */
export function showNextLevel(display: LevelDisplay, record: proto.Msg_BossBoxInfoRsp): void {
  const { level, energy } = nextLevel(record, Role.Instance.evilData, passLevels().length - 1);
  const { BossBoxEveryLvNeedSoul: need } = tab.Data.GetKeyValue_ConfigTable();
  display.level.text = level;
  showBadge(display.badge, level);
  display.bar.progress = energy / need;
  display.energy.text = `${energy}/${need}`;
}

/** Not positive once the season is over, nor without one. */
export const secondsOfSeason = (): number =>
  (tab.Data.RankFightTableById.getValue(passSeason())?.EndTime ?? 0) - getServerUtcTime();
