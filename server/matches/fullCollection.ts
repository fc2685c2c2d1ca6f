/*
 * Compares two made-up fighters with the same heroes at the same level, one with a full collection
 * and one with bare cards. No fight is played: a `Fight` is set up for its two sides, and the
 * strength of each hero is worked out from a tower's blow and the side's growth. This is repeated
 * for 50 random spreads of talents, and the best outcome counts, both for the average and for the
 * single hero.
 */
import { coresOf } from "@/Logic/CollectCore/core.rules";
import { proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { CRITICAL_DAMAGE } from "../fight/balance";
import { Fight } from "../fight/Fight";
import { Random } from "../fight/Random";
import type { Side } from "../fight/Side";
import { Tower } from "../fight/Tower";
import { cardsAt, collected, placeTalents, TOP_LEVEL } from "./collections";

const { CardType_Hero, CardType_Lord } = tab.CardType;

/** Merged low and high: talents tell them apart. */
const MERGED = [3, 5];

/**
 * By how many percent somebody who has collected everything does better with the same cards than
 * somebody who has nothing but them: the more damage, and the less that their enemies can take.
 * On average, and with the hero that gains the most.
 */
export function fullAdvantage(roleLevel: number): { mean: number; most: number } {
  const deck = tab.Data.CardTable.filter(({ Type }) => Type === CardType_Hero).map(({ ID }) => ID);
  // Which talents are best is tried out.
  const tries = Array.from({ length: 50 }, (_, seed) => {
    // The seeds are fixed, so the same tables give the same result on each run.
    const talent = placeTalents(roleLevel, new Random(seed));
    const { sides } = new Fight([whoHasAll(deck, roleLevel, talent), whoHasNothing(deck)], 1, []);
    const [rich, poor] = sides as [Side, Side];
    // One ratio per hero and merge level, rich over poor. The same slot holds the same hero on
    // both sides.
    return MERGED.flatMap((level) =>
      deck.map((_, slot) => strengthOf(rich, slot, level) / strengthOf(poor, slot, level)),
    );
  });
  const meanOf = (ratios: readonly number[]) =>
    ratios.reduce((sum, ratio) => sum + ratio, 0) / ratios.length;
  // Takes the best ratio, not the average: 1.1 and 1.2 give 20 percent.
  const percent = (ratios: readonly number[]) => 100 * (Math.max(...ratios) - 1);
  // For `mean` each try is averaged first and the best try wins. For `most` the best single ratio
  // of all tries does.
  return { mean: percent(tries.map(meanOf)), most: percent(tries.flat()) };
}

function strengthOf(side: Side, slot: number, level: number): number {
  const card = side.fighter.deckData[slot]!;
  // The tower is built just to read its blow and is never placed on the side.
  const { damage, power, interval, criticalRate } = new Tower(
    1,
    side,
    card,
    card.staticId,
    level,
    0,
  ).blow;
  const { criticalDamage, bossDamage, enemyHealth, enemySpeed } = side.growth;
  // What a critical blow adds to a plain one. A factor of 2 with 50 percent on top adds 1.5, and
  // at a rate of 20 percent the average blow is worth 1 + 0.2 * 1.5 = 1.3.
  const critical = CRITICAL_DAMAGE - 1 + (side.fighter.criticalAtkUp + criticalDamage) / 100;
  const often = 1 + (criticalRate / 100) * critical;
  // Bosses take about half of all blows.
  const perSecond = (damage * power * often * (1 + bossDamage / 200)) / interval;
  // Weaker or slower enemies count like more damage: health at -10 percent divides by 0.9, which
  // is about 1.11 times the strength.
  return perSecond / ((1 + enemyHealth / 100) * (1 + enemySpeed / 100));
}

const cardsOf = (deck: readonly number[], level: number, hasCores: boolean) =>
  deck.map((staticId) => {
    const coresLv = hasCores ? coresOf(staticId).map(() => coreLevels()) : [];
    return new proto.FightCardData({ staticId, level, coresLv });
  });

/**
 * The longest cost list of any row sets the level, and each core gets that same one.
 */
const coreLevels = () =>
  Math.max(...tab.Data.CoreUpLevelTable.map(({ GoldCount }) => GoldCount.length));

/**
 * Level 5 as for the rich one, so that the cards themselves cancel out in the ratio.
 */
const whoHasNothing = (deck: readonly number[]) =>
  new proto.FightData({ deckData: cardsOf(deck, 5, false) });

function whoHasAll(deck: readonly number[], roleLv: number, talent: proto.TalentData) {
  const technologies = tab.Data.BiochemicalTable.map(({ ID: staticId, Value }) => {
    // The number of rows serves as the top level, and the last index of `Value` as the top star.
    const level = tab.Data.BiochemicalUpLevelTable.length;
    return new proto.ItemData({ staticId, level, star: Value.length - 1 });
  });
  const pets = tab.Data.PetTable.map(
    ({ ID }) =>
      new proto.ItemData({ id: `${ID}`, staticId: ID, level: tab.Data.PetLevelTable.length }),
  );
  // Sorts a copy, because sorting in place would reorder the shared table. The 0 keeps a pet
  // without any percentages from yielding -Infinity.
  const strongest = [...tab.Data.PetTable].sort(
    (one, other) => Math.max(0, ...other.AttackUpPercent) - Math.max(0, ...one.AttackUpPercent),
  )[0]!;
  // So many cups that no rank should keep a card locked.
  const cards = cardsAt(Number.MAX_SAFE_INTEGER, TOP_LEVEL);
  const role = new proto.RoleData({
    level: roleLv,
    items: [...cards, ...technologies, ...pets],
    petUUId: `${strongest.ID}`,
    cardSkin: new Map(tab.Data.SkinTable.map(({ ID }) => [ID, 1])),
  });
  const lords = tab.Data.CardTable.filter(({ Type }) => Type === CardType_Lord);
  const [lordData] = cardsOf([lords[0]!.ID], 5, true);
  const music = tab.Data.MusicTable.map(({ MusicID }) => MusicID);
  const battleMaps = tab.Data.BattleMapTable.map(({ ID }) => ID);
  const deckData = cardsOf(deck, 5, true);
  return new proto.FightData({
    roleLv,
    deckData,
    lordData: lordData!,
    talent,
    ...collected(role, talent, lordData, { music, battleMaps }),
  });
}
