import { FightPvEScene } from "@/Logic/FightPvE/FightPvEScene";
import { FightPvEScene_PveBoss } from "@/Logic/FightPvE/FightPvEScene_PveBoss";
import { proto } from "@/Protocol/client_protocol";
import { openFight, play, type Setting } from "./fight";

const { PvE, FriendRaidPveBoss } = proto.FightType;

/** Two against the waves. */
export async function openTeamFight(setting: Setting = {}): Promise<FightPvEScene> {
  const scene = await openFight({ type: PvE, scene: "FightPvEScene", ...setting });
  if (scene instanceof FightPvEScene) return scene;
  throw new Error("Another kind of fight opened");
}

/** Two against the boss of a raid, which is there already and has 1000 life. */
export async function openRaid(setting: Setting = {}): Promise<FightPvEScene_PveBoss> {
  const raid = { type: FriendRaidPveBoss, scene: "FightPvEScene_PveBoss" };
  const scene = await openFight({ ...raid, ...setting });
  if (!(scene instanceof FightPvEScene_PveBoss)) throw new Error("Another kind of fight opened");
  const boss = new proto.EnemyData({ enemyID: 1, enemyTableID: 109, maxHp: 1000 });
  const newWave = new proto.FightEvtNewWave({ waveNum: 1, bossId: 109 });
  play(
    scene,
    {
      evt: proto.FightEvtNum.AddEnemy,
      addEnemy: new proto.FightEvtAddEnmey({ enemies: [boss] }),
    },
    { evt: proto.FightEvtNum.NewWave, newWave },
  );
  return scene;
}
