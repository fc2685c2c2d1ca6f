/*
 * Opens the world boss's screens with made-up data, one sample for each state worth looking at.
 * view describes a boss by two end times relative to now and fills the manager before the popup
 * opens, since WorldBossView draws from it while loading. result shows the end of a fight, won or
 * lost, and the remaining samples open their popups directly.
 */
import type { Samples } from "@/dev/samples";
import { FightMsgManager } from "@/Logic/Fight/FightMsgManager";
import { getServerUtcTime, openPopup } from "@/Logic/Utils/GameUtils";
import { proto } from "@/Protocol/client_protocol";
import { fightEnd, fighter } from "@/testing/fight";
import { logIn } from "@/testing/player";
import { worldBossDataManager } from "./WorldBossDataManger";

const MINUTE = 60;

/** It can be fought for so many minutes more, and its boxes taken for as many after that. */
async function view(minutes: readonly [fight: number, boxes: number], own = {}): Promise<void> {
  logIn({
    items: [
      { staticId: 12, count: 2 },
      { staticId: 13, count: 1 },
      { staticId: 101, count: 3 },
    ],
  });
  const now = getServerUtcTime();
  const [fight, boxes] = minutes;
  // own comes last, so a FightCount given there replaces the 1.
  worldBossDataManager.roleInfo = new proto.RoleWorldBossInfo({ FightCount: 1, ...own });
  // Both ends count from now: [-5, 60] means a fight over for 5 minutes and boxes left for 55,
  // while [-120, 60] puts both ends in the past, so no boss remains.
  worldBossDataManager.worldBossInfo = new proto.WorldBossInfo({
    term: 42,
    bossId: 104,
    summonRoleName: "海棠",
    challengeEndTimestamp: now + fight * MINUTE,
    rewardEndTimestamp: now + (fight + boxes) * MINUTE,
  });
  await openPopup("prefab/WorldBossView");
}

const person = (roleName: string, headID: number, allianceName = "") =>
  new proto.RankingBaseRoleData({ roleName, headID, avatarFrame: 302, allianceName });

async function result(isWin: boolean): Promise<void> {
  logIn();
  // Clears what an earlier sample may have left before the new data is set.
  FightMsgManager.Clear();
  FightMsgManager.Instance.myFightData = fighter({ name: "小明", allianceName: "星火" });
  const damageRecord = new Map([
    [11020, 3200],
    [13040, 12_450],
  ]);
  const popup = await openPopup("prefab/WorldBossFightEnd");
  popup?.setFightEndData(
    fightEnd({
      isWin,
      killedBoss: isWin ? [104] : [],
      myDamage: new proto.PlayerFightDamageRecord({ damageRecord }),
    }),
  );
}

export default {
  "none stands": () => view([-120, 60]),
  "it stands": () => view([34, 60]),
  "no fight left": () => view([34, 60], { FightCount: 3 }),
  boxes: () => view([-5, 60], { killedBossCount: 2, leftDropBoxCount: 1 }),
  "boxes taken": () => view([-5, 60], { IsRewardDropBox: true }),
  compass: async () => {
    logIn({ items: [{ staticId: 101, count: 3 }] });
    await openPopup("prefab/WorldBossCompassViewNode");
  },
  damage: async () => {
    logIn();
    const ranking = await openPopup("prefab/WorldBoss_DamageRankView");
    const rows = [
      [person("远山", 14010, "星火"), 182_300, 3, 5],
      [person("小明", 13040), 96_400, 1, 3],
      [person("银杏", 12041, "山海"), 61_000, 0, 3],
      [person("青竹", 11010), 22_850, 0, 2],
    ] as const;
    // Handed straight to showRoles in place of a server's answer, by falling damage, as the view
    // doesn't sort.
    ranking?.showRoles(
      rows.map(
        ([roleInfo, Damage, WinCount, ChallengeCount]) =>
          new proto.WorldBossDamageRankRole({ roleInfo, Damage, WinCount, ChallengeCount }),
      ),
    );
  },
  rewards: () => openPopup("prefab/WorldBoss_RewardRankView"),
  won: () => result(true),
  lost: () => result(false),
} satisfies Samples;
