/*
 * Opens fights of three kinds for tests. Each function passes its defaults to `openFight` and then
 * checks the class of the scene that comes back, so a test gets a scene of the exact type or a
 * rejected promise, not a wrong scene that fails later. The caller's setting is spread last and
 * therefore wins over every default.
 */
import { FightPvEScene } from "@/Logic/FightPvE/FightPvEScene";
import { FightPvEScene_PveBoss } from "@/Logic/FightPvE/FightPvEScene_PveBoss";
import { FightPvEScene_WorldBoss } from "@/Logic/FightPvE/FightPvEScene_WorldBoss";
import { proto } from "@/Protocol/client_protocol";
import { openFight, play, type Setting } from "./fight";

const { PvE, FriendRaidPveBoss, ChapterPassNormal } = proto.FightType;

/** Two against the waves. */
export async function openTeamFight(setting: Setting = {}): Promise<FightPvEScene> {
  const scene = await openFight({ type: PvE, scene: "FightPvEScene", ...setting });
  if (scene instanceof FightPvEScene) return scene;
  throw new Error("Another kind of fight opened");
}

/** One alone, at a pass of a chapter. */
export async function openPass(setting: Setting = {}): Promise<FightPvEScene_WorldBoss> {
  const pass = { type: ChapterPassNormal, scene: "FightPvEScene_WorldBoss", passId: 101 };
  // `other: null` comes before the caller's setting, so a test can still put someone there.
  const scene = await openFight({ ...pass, other: null, ...setting });
  if (scene instanceof FightPvEScene_WorldBoss) return scene;
  throw new Error("Another kind of fight opened");
}

/** Two against the boss of a raid, which is there already and has 1000 life. */
export async function openRaid(setting: Setting = {}): Promise<FightPvEScene_PveBoss> {
  const raid = { type: FriendRaidPveBoss, scene: "FightPvEScene_PveBoss" };
  const scene = await openFight({ ...raid, ...setting });
  if (!(scene instanceof FightPvEScene_PveBoss)) throw new Error("Another kind of fight opened");
  const boss = new proto.EnemyData({ enemyID: 1, enemyTableID: 109, maxHp: 1000 });
  const addEnemy = new proto.FightEvtAddEnmey({ enemies: [boss] });
  // The boss enters through an event on the open scene, so the class check has to come first and
  // the caller receives the scene with its boss already played in.
  play(scene, { evt: proto.FightEvtNum.AddEnemy, addEnemy });
  return scene;
}
