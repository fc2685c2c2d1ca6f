import { afterAll, beforeAll, expect, test } from "vitest";
import { coresOf } from "@/Logic/CollectCore/core.rules";
import { FightLoader } from "@/Logic/Fight/FightLoader";
import { FightMsgManager } from "@/Logic/Fight/FightMsgManager";
import { FightStatus } from "@/Logic/Fight/FightScene";
import { proto } from "@/Protocol/client_protocol";
import { prepareClient } from "@/start";
import { tab } from "@/Table/table_gen";
import { pass } from "@/testing/clock";
import { Duel } from "@/testing/Duel";
import { act, changeDeck, drawCards } from "@/testing/randomPlayer";
import { ServerInside } from "@/testing/ServerInside";
import { Random } from "../server/fight/Random";
import { ChallengeFight } from "../server/matches/ChallengeFight";
import { ChapterFight } from "../server/matches/ChapterFight";
import { CooperativeFight } from "../server/matches/CooperativeFight";
import { placeTalents } from "../server/matches/collections";
import { Duel as DuelAtServer } from "../server/matches/Duel";
import type { Match } from "../server/matches/Match";
import { RaidFight } from "../server/matches/RaidFight";
import { RankedFight } from "../server/matches/RankedFight";
import { TrainingFight } from "../server/matches/TrainingFight";
import { WorldBossFight } from "../server/matches/WorldBossFight";
import type { Player } from "../server/players/Player";
import { settings } from "../server/settings";
import { times } from "./Trial";

/*
 * Fights of every kind by random taps: client and server have to see the same board. Half of them go
 * over a bad line and on a device that hangs; in the others the client has to foretell all by itself.
 * `npm run fights:taps` plays a thousand. A fight repeats itself by its seed, which the name of its
 * test tells: `SEED=17 FIGHTS=1 npm run fights:taps`.
 */

const { SEED = "1", FIGHTS = String(times(10, 100)), PART = "0", PARTS = "1" } = process.env;

/** Seconds after which the player gives up. */
const PATIENCE = times(80, 600);

/** Seconds. */
const LONGEST_HANG = 4;
const LONGEST_DELAY = 0.6;

/** Mana for a full board and some merges on it. Nobody earns that much so soon. */
const RICHES = 5000;

const { FightType } = proto;
const terms = { bSenior: false, raidID: 1, robot: null, isRobots: false, whenOver() {} };

/** In which scene they are played, and what they are at the server. */
const kinds: readonly (readonly [
  scene: string,
  type: proto.FightType,
  make: (id: number, player: Player, random: Random) => Match,
])[] = [
  ["FightScene", FightType.PvP, (id, player) => new RankedFight(id, player)],
  [
    "FightScene",
    FightType.FriendPvp,
    (id, player) => new DuelAtServer(id, [player], { ...terms, type: FightType.FriendPvp }),
  ],
  ["FightScene", FightType.Training, (id, player) => new TrainingFight(id, player)],
  ["FightPvEScene_WorldBoss", FightType.ChapterPassNormal, (id, player) => passOf(id, player, 101)],
  ["FightScene", FightType.ChapterPassBoss, (id, player) => passOf(id, player, 105)],
  [
    "FightScene",
    FightType.Challenge,
    (id, player, random) =>
      new ChallengeFight(id, player, random.oneOf([...tab.Data.ChallengeTable])),
  ],
  [
    "FightPvEScene_PveBoss",
    FightType.FriendRaidPveBoss,
    (id, player) => new RaidFight(id, [player], { ...terms, type: FightType.FriendRaidPveBoss }),
  ],
  [
    "FightPvEScene_WorldBoss",
    FightType.SinglePve,
    (id, player, random) =>
      new WorldBossFight(id, player, server.world, random.oneOf([101, 102, 103])),
  ],
  [
    "FightPvEScene",
    FightType.PvE,
    (id, player) => new CooperativeFight(id, [player], { ...terms, type: FightType.PvE }),
  ],
];

let server: ServerInside;

beforeAll(async () => {
  server = new ServerInside();
  await prepareClient();
});
afterAll(() => {
  settings.opponent = [];
});

function passOf(id: number, player: Player, pass: number): ChapterFight {
  const row = tab.Data.ChapterPassTableByChapterPassID.getValue(pass)!;
  return new ChapterFight(id, player, row, server.world.clearRecords);
}

/** What players own besides, of any level. */
function enrich(player: Player, random: Random): void {
  const { role } = player;
  const levelTo = (most: number) => 1 + random.below(most);
  const own = (id: number, level: number) => {
    if (!player.item(id)) player.add({ [id]: 1 });
    return Object.assign(player.item(id)!, { level, active: true, star: 1 });
  };
  role.level = levelTo(28);
  const deck = role.decks[role.deckIndex]!;
  deck.talent = placeTalents(role.level, random);
  for (const id of [...deck.deckItems, deck.lord]) {
    const card = player.itemById(id)!;
    card.level = levelTo(10);
    for (const { ID } of coresOf(card.staticId)) if (random.below(2) === 0) own(ID, levelTo(3));
    const skins = tab.Data.SkinTable.filter(({ CardID }) => CardID === card.staticId);
    if (skins.length > 0 && random.below(2) === 0) card.skinId = random.oneOf(skins).ID;
  }
  for (const { ID } of tab.Data.BiochemicalTable) if (random.below(2) === 0) own(ID, levelTo(10));
  if (random.below(4) > 0) role.petUUId = own(random.oneOf(tab.Data.PetTable).ID, levelTo(20)).id;
}

/** Past all that decides who may fight when. */
function enter(player: Player, seed: number, random: Random, isRich: boolean): void {
  const kind = kinds[seed % (kinds.length + 1)];
  if (!kind) {
    // Each board of such a battle is a match of its own.
    let id = seed;
    server.world.matches.newId = () => id++;
    FightLoader.Instance.MatchPVPDST();
    return;
  }
  const [scene, type, make] = kind;
  FightMsgManager.Clear();
  const match = FightMsgManager.Instance.waitingMatchFight();
  FightLoader.Instance.LoadFightScene(scene, match, type);
  server.world.matches.start([player], (id) => {
    const match = make(id, player, random);
    const { rules } = match.fight;
    if (isRich) match.fight.side(0).mana = rules.purse ?? RICHES;
    return match;
  });
}

const seeds = Array.from({ length: Number(FIGHTS) }, (_, i) => Number(SEED) + i);

test.each(seeds.filter((seed) => seed % Number(PARTS) === Number(PART)))(
  "client and server see the same fight (%i)",
  async (seed) => {
    const random = new Random(seed);
    const some = (most: number): number => random.below(10 * most + 1) / 10;
    server.delay = 0;
    const player = await server.logIn(`u${seed}`);
    Object.assign(player.role.rankData, { score: 2000, historyMaxScore: 2000 });
    changeDeck(player, random);
    enrich(player, random);
    settings.opponent = drawCards(random);
    const isSmooth = random.below(2) === 0;
    const isRich = random.below(2) === 0;
    const line = isSmooth ? { holdUp() {} } : server;
    if (!isSmooth) server.delay = some(LONGEST_DELAY);
    const duel = await Duel.begin(server, player, seed, () => enter(player, seed, random, isRich));
    while (!duel.match.end) {
      // Often several in one frame.
      while (duel.isRunning && random.below(3) === 0) act(duel, line, random);
      if (random.below(200) === 0) line.holdUp(some(LONGEST_HANG));
      if (!isSmooth && random.below(400) === 0) pass(some(LONGEST_HANG));
      await duel.run(0.1);
      // In one fight of some hundred a tower leaves the server's board just as the player builds.
      const most = isSmooth ? 1 : Number.POSITIVE_INFINITY;
      expect(duel.surprises, `after ${duel.match.fight.time} ms`).toBeLessThanOrEqual(most);
      if (duel.match.fight.time > 1000 * PATIENCE) duel.match.giveUp();
    }
    // At least once a second.
    expect(duel.comparisons).toBeGreaterThan(duel.match.fight.time / 1000);
    expect(duel.manaBehind.slice(-300)).toContain(0);
    await duel.run(9);
    expect(duel.scene.status).toBe(FightStatus.End);
  },
  1000 * times(120, 600),
);
