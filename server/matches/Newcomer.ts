import { proto } from "@/Protocol/client_protocol";
import { castLordSkill } from "../fight/lordSkill";
import { merge } from "../fight/merging";
import { build, strengthen } from "../fight/towers";
import { newPlayer } from "../players/newPlayer";
import { FirstFight } from "./FirstFight";

type Tower = readonly [gridIndex: number, deckIndex: number];

/** What the client's script does in a fight, as far as it bears on who wins. */
interface Script {
  readonly free?: readonly Tower[];
  /** The first four stand before the waves come. */
  readonly builds: readonly Tower[];
  /** The first two do. */
  readonly opponent?: readonly Tower[];
  readonly waves: Partial<proto.Msg_FightGuideStartWave>;
  /** By the second since the waves began. */
  readonly lessons?: Readonly<Record<number, (match: FirstFight) => void>>;
}

function addMana(match: FirstFight, mana: number): void {
  match.addMana(new proto.Msg_FightGuideAddMana({ isPlayer: true, mana }));
}

function mergeInto(match: FirstFight, deckIndex: number): void {
  const cells = { srcGridIndex: 1, dstGridIndex: 3 };
  match.merge(new proto.Msg_FightGuideCompoundReq({ isPlayer: true, deckIndex, ...cells }));
}

// biome-ignore format: a list a line
const scripts: readonly Script[] = [
  {
    builds: [[7, 1], [14, 0], [5, 2], [1, 1], [3, 1], [4, 0], [9, 2]],
    waves: { guideWaveID: 100, disableAiEnemy: true, maxWave: 1 },
  },
  {
    free: [[1, 2], [2, 3], [10, 1], [12, 0], [14, 1]],
    builds: [[5, 3], [9, 1], [3, 2], [13, 3], [11, 0]],
    waves: { guideWaveID: 200, disableAiEnemy: true, maxWave: 1 },
    lessons: {
      12: (match) => mergeInto(match, 3),
      32: (match) => {
        addMana(match, 100);
        strengthen(match.fight, match.fight.side(0), 3);
      },
    },
  },
  {
    builds: [
      [6, 1], [13, 3], [8, 4], [3, 3], [2, 2], [9, 2], [4, 0], [10, 0],
      [0, 3], [14, 2], [11, 1], [5, 3], [7, 1], [1, 2], [12, 0],
    ],
    opponent: [[7, 0], [1, 3], [10, 0], [14, 1], [9, 3], [2, 4], [4, 0], [8, 1], [5, 0]],
    waves: { guideWaveID: 300, bossID: 101 },
    lessons: {
      20: ({ fight }) => merge(fight, fight.side(0), 8, 3),
      50: (match) => {
        addMana(match, 200);
        castLordSkill(match.fight, match.fight.side(0));
      },
    },
  },
];

/** In seconds since the waves began, without the pauses. */
interface Outcome {
  readonly end: proto.Msg_FightEnd;
  readonly seconds: number;
  /** When the first boss came, and how long it stood; 0: none has. */
  readonly bossCame: number;
  readonly bossStood: number;
}

/** Plays one of the first fights as someone does who follows the finger and then just builds. */
export function playFirstFight(number: 1 | 2 | 3, seed: number): Outcome {
  const player = newPlayer("newcomer", "newcomer");
  player.role.guideTrunk = 100 * (number - 1);
  const match = new FirstFight(seed, player);
  const { fight } = match;
  const seat = match.seats[0]!;
  const [own, other] = [fight.side(0), fight.side(1)];
  const { free = [], builds, opponent = [], waves, lessons = {} } = scripts[number - 1]!;
  const place = ([gridIndex, deckIndex]: Tower, isPlayer: boolean, isFree = false) =>
    match.build(new proto.Msg_FightGuideBuildReq({ isPlayer, gridIndex, deckIndex, isFree }));

  seat.ready();
  if (free.length > 0) addMana(match, 110);
  for (const tower of free) place(tower, true, true);
  for (const tower of builds.slice(0, 4)) place(tower, true);
  for (const tower of opponent.slice(0, 2)) place(tower, false);
  const [ownRest, otherRest] = [builds.slice(4), opponent.slice(2)];
  match.startWaves(new proto.Msg_FightGuideStartWave(waves));

  let bossCame = 0;
  let bossStood = 0;
  for (;;) {
    match.tick();
    const seconds = fight.waves.time / 1000;
    if (seat.end) return { end: seat.end, seconds, bossCame, bossStood };
    const hasBoss = own.enemies.some(({ isBoss }) => isBoss);
    if (hasBoss && bossCame === 0) bossCame = seconds;
    if (hasBoss && fight.waves.number === 1) bossStood = seconds - bossCame;
    if (!Number.isInteger(seconds)) continue;
    lessons[seconds]?.(match);
    if (own.mana >= own.cost) {
      const tower = ownRest.shift();
      if (tower) place(tower, true);
      else build(fight, own);
    }
    if (seconds % 2 === 0 && other.mana > other.cost) {
      const tower = otherRest.shift();
      if (tower) place(tower, false);
    }
  }
}
