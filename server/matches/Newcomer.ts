import { proto } from "@/Protocol/client_protocol";
import { castLordSkill } from "../fight/lordSkill";
import { merge } from "../fight/merging";
import { build, strengthen } from "../fight/towers";
import type { Player } from "../players/Player";
import { FirstFight } from "./FirstFight";

type Place = readonly [gridIndex: number, deckIndex: number];

/** How the client's script directs a fight. */
interface Script {
  readonly free?: readonly Place[];
  /** Four of them are built before the waves come. */
  readonly builds: readonly Place[];
  readonly opponent?: readonly Place[];
  readonly waves: Partial<proto.Msg_FightGuideStartWave>;
  /** What else it has the player do, by the second since the waves began. */
  readonly lessons: Readonly<Record<number, (fight: FirstFight) => void>>;
}

const mana = (amount: number) => new proto.Msg_FightGuideAddMana({ isPlayer: true, mana: amount });

const scripts: readonly Script[] = [
  {
    // biome-ignore format: a list
    builds: [[7, 1], [14, 0], [5, 2], [1, 1], [3, 1], [4, 0], [9, 2]],
    waves: { guideWaveID: 100, disableAiEnemy: true, maxWave: 1 },
    lessons: {},
  },
  {
    // biome-ignore format: a list
    free: [[1, 2], [2, 3], [10, 1], [12, 0], [14, 1]],
    // biome-ignore format: a list
    builds: [[5, 3], [9, 1], [3, 2], [13, 3], [11, 0]],
    waves: { guideWaveID: 200, disableAiEnemy: true, maxWave: 1 },
    lessons: {
      12: (match) => {
        const cells = { srcGridIndex: 1, dstGridIndex: 3 };
        match.merge(new proto.Msg_FightGuideCompoundReq({ isPlayer: true, deckIndex: 3, ...cells }));
      },
      32: (match) => {
        match.addMana(mana(100));
        strengthen(match.fight, match.fight.side(0), 3);
      },
    },
  },
  {
    // biome-ignore format: a list
    builds: [[6, 1], [13, 3], [8, 4], [3, 3], [2, 2], [9, 2], [4, 0], [10, 0], [0, 3], [14, 2], [11, 1], [5, 3], [7, 1], [1, 2], [12, 0]],
    // biome-ignore format: a list
    opponent: [[7, 0], [1, 3], [10, 0], [14, 1], [9, 3], [2, 4], [4, 0], [8, 1], [5, 0]],
    waves: { guideWaveID: 300, bossID: 101 },
    lessons: {
      20: ({ fight }) => merge(fight, fight.side(0), 8, 3),
      50: (match) => {
        match.addMana(mana(200));
        castLordSkill(match.fight, match.fight.side(0));
      },
    },
  },
];

/**
 * Plays the first fights as someone does who follows the finger and then just builds, to see
 * whether they are won. Times are in seconds since the waves began, without the pauses.
 */
export function playFirstFight(seed: number, player: Player) {
  const match = new FirstFight(seed, player);
  const script = scripts[Math.floor(player.role.guideTrunk / 100)];
  if (!script) throw new RangeError("There are three of them");
  const { fight } = match;
  const [side, other] = fight.sides;
  const builds = [...script.builds];
  const opponent = [...(script.opponent ?? [])];
  const buildAt = ([gridIndex, deckIndex]: Place, isPlayer: boolean, isFree = false) =>
    match.build(new proto.Msg_FightGuideBuildReq({ isPlayer, gridIndex, deckIndex, isFree }));

  match.ready();
  if (script.free) match.addMana(mana(110));
  for (const place of script.free ?? []) buildAt(place, true, true);
  for (const place of builds.splice(0, 4)) buildAt(place, true);
  for (const place of opponent.splice(0, 2)) buildAt(place, false);
  match.startWaves(new proto.Msg_FightGuideStartWave(script.waves));

  let bossAt = 0;
  while (!match.end) {
    match.tick();
    const seconds = fight.waves.time / 1000;
    if (bossAt === 0 && side.enemies.some(({ isBoss }) => isBoss)) bossAt = seconds;
    if (match.end || !Number.isInteger(seconds)) continue;
    script.lessons[seconds]?.(match);
    if (side.mana >= side.cost && !process.env.IDLE) {
      const place = builds.shift();
      if (place) buildAt(place, true);
      else build(fight, side);
    }
    const place = opponent[0];
    if (place && seconds % 2 === 0 && other.mana > other.cost) {
      buildAt(place, false);
      opponent.shift();
    }
  }
  const { isWin } = match.end;
  return { isWin, seconds: fight.waves.time / 1000, bossAt, hearts: fight.sides.map(({ hearts }) => hearts), towers: fight.sides.map(({towers})=>towers.filter(Boolean).length), waves: fight.waves.number };
}
