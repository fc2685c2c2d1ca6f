/*
 * Turns what somebody owns into the percentages that a fight reckons with, and makes up plausible
 * belongings for a given number of cups. `collected` adds up bonuses from role, talents, lord,
 * music and battle maps. `collectionAt` supplies the role and talents for that, with core levels
 * worked out per card. Chance comes from the `Random` handed in, so the order of the draws, first
 * the pet and then the talents, is part of the result.
 */
import { battleMapBonus } from "@/Logic/BattleMapStore/battleMapBonus.rules";
import { coreBonus, coresOf, unlockLevelOf } from "@/Logic/CollectCore/core.rules";
import * as criticalDamage from "@/Logic/CollectCore/criticalDamage.rules";
import { gradeOfScore } from "@/Logic/Season/gradeOfScore.rules";
import { damageOfPets } from "@/Logic/shop/pet/pet.rules";
import { normalPoints, openTiers, talentBonus } from "@/Logic/Talent/talent.rules";
import { technologyBonus } from "@/Logic/Technology/technology.rules";
import { proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { levelAt } from "../economy";
import type { Random } from "../fight/Random";
import { isOpenAt } from "../players/gates";

const { BuffType } = tab;
const { OpenFunctionName_CoreUpgrade, OpenFunctionName_Biochemical } = tab.OpenFunctionName;

/** What somebody owns beside items. */
interface Extras {
  readonly music: readonly number[];
  readonly battleMaps: readonly number[];
}

/** What counts for all heroes of a player, and against those of the opponent, in percent. */
export function collected(
  role: proto.RoleData,
  { talentItems }: proto.TalentData,
  lord: proto.FightCardData | undefined,
  { music, battleMaps }: Extras = { music: [], battleMaps: [] },
): Pick<
  proto.FightData,
  "criticalAtkUp" | "attackUp" | "speedUp" | "technologies" | "enemyHealthUp"
> {
  // Without a lord each of these bonuses is 0.
  const ofLord = (type: tab.BuffType) => (lord ? coreBonus(lord.staticId, lord.coresLv, type) : 0);
  // Rows may share a type, so the set makes sure that each type is worked out once.
  const types = new Set(tab.Data.BiochemicalTable.map(({ Type }) => Type));
  return {
    criticalAtkUp:
      criticalDamage.ofPlayer(role) +
      criticalDamage.ofMusic(music) +
      talentBonus(talentItems, role.level).CriticalDamage +
      ofLord(BuffType.BuffType_PassiveCriticalAtkUp),
    attackUp: damageOfPets(role) + ofLord(BuffType.BuffType_PassiveAtkUp),
    speedUp: ofLord(BuffType.BuffType_PassiveAtkSpeedUp),
    technologies: new Map([...types].map((type) => [type, technologyBonus(role.items, type)])),
    enemyHealthUp: battleMapBonus(battleMaps),
  };
}

/** Of the cards of somebody who has everything, as players see it. */
export const TOP_LEVEL = 15;

interface Collection {
  readonly role: proto.RoleData;
  readonly talent: proto.TalentData;
  /** The levels of its cores, by their places; 0: not active. */
  readonly coresOfCard: (cardId: number, level: number) => number[];
}

/** What players of that level usually have come to with so many cups. */
export function collectionAt(cups: number, level: number, random: Random): Collection {
  const shownLevel = levelAt(cups);
  // Capped at 1, so levels above the top one bring nothing more. Level 6 gives 6 / 15 = 0.4 and
  // thus cores of level ceil(1.2) = 2.
  const share = Math.min(1, shownLevel / TOP_LEVEL);
  const coreLevel = isOpenAt(cups, OpenFunctionName_CoreUpgrade) ? Math.ceil(3 * share) : 0;
  const items = [...cardsAt(cups, shownLevel), ...technologiesAt(cups, share)];
  // Not everybody keeps one.
  const pet = random.below(3) === 0 ? random.oneOf(tab.Data.PetTable).ID : null;
  // The draw comes before the level check, so the talents drawn later don't depend on whether the
  // level allows a pet. The id ties the role to the item added below.
  const petUUId = pet && shownLevel > 4 ? "pet" : "";
  if (pet && petUUId) {
    items.push(new proto.ItemData({ id: petUUId, staticId: pet, level: Math.ceil(5 * share) }));
  }
  return {
    role: new proto.RoleData({ level, items, petUUId }),
    talent: placeTalents(level, random),
    // A function, because the level of each card is known only to the caller. Cores that the card
    // hasn't unlocked yet stay at 0.
    coresOfCard: (cardId, cardLevel) =>
      coresOf(cardId).map((core) => (cardLevel >= unlockLevelOf(core) ? coreLevel : 0)),
  };
}

export function cardsAt(cups: number, shownLevel: number): proto.ItemData[] {
  const grade = gradeOfScore(cups);
  return tab.Data.CardTable.flatMap(({ ID: staticId, UnlockRankLevel }) => {
    const quality = tab.Data.ItemTableByID.getValue(staticId)?.Quality;
    const growth = tab.Data.CardUpLevelTable.find(({ Quality }) => Quality === quality);
    // Rarer or not, a card starts some levels up: shown level 6 with an extra of 4 means an own
    // level of 2. Without a row for its quality the result is 0, and the card isn't owned.
    const level = shownLevel - (growth?.ExtraAddLv ?? shownLevel);
    const isOwned = level > 0 && UnlockRankLevel <= grade;
    return isOwned ? [new proto.ItemData({ staticId, level })] : [];
  });
}

function technologiesAt(cups: number, share: number): proto.ItemData[] {
  if (!isOpenAt(cups, OpenFunctionName_Biochemical)) return [];
  const rows = tab.Data.BiochemicalTable;
  // With ten rows and a share of 0.4, the first four are owned, each at level 4.
  return rows
    .slice(0, Math.round(share * rows.length))
    .map(
      ({ ID: staticId }) => new proto.ItemData({ staticId, level: Math.ceil(10 * share), star: 1 }),
    );
}

/** All points that the level gives, on any talents. */
export function placeTalents(roleLevel: number, random: Random): proto.TalentData {
  // Shared by the tiers: what one tier uses up is gone for the next.
  let left = normalPoints(roleLevel);
  const talentItems = openTiers().map(({ MaxPoint, Item }) => {
    const points = Item.map(() => 0);
    // Points fall on the first `count` places, so the ids in use have to stand before the empty
    // ones.
    const count = Item.filter((id) => id > 0).length;
    // Stops at whichever runs out first. Seven points on tiers that take five each give 5 and 2.
    for (let free = MaxPoint; free > 0 && left > 0; free--, left--)
      points[random.below(count)]! += 1;
    return new proto.TalenItem({ points });
  });
  return new proto.TalentData({ talentItems });
}
