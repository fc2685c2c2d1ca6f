/*
 * Builds the data with which somebody enters a fight, be it a player or a robot from the ladder. A
 * player's chosen deck gives the cards and talents, to which the role's details, past results and
 * collected bonuses are added. A player without a partner or opponent gets a robot, whose level is
 * moved until its cards are about as strong. That robot is drawn with the match's id as the seed,
 * so the same id and fighter lead to the same draw.
 */
import { coresOf } from "@/Logic/CollectCore/core.rules";
import { getCardVisibleLevel } from "@/Logic/Common/CommonInterface/cardLevel.rules";
import { proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { levelAt } from "../economy";
import { Random } from "../fight/Random";
import { battleMapsOf } from "../players/battleMaps";
import { musicOf } from "../players/music";
import type { Player } from "../players/Player";
import { atLevel, neighbours, type Robot, robotNear } from "../robots";
import { collected, TOP_LEVEL } from "./collections";
import { fightsOf } from "./result";

type Cards = Pick<Partial<proto.FightData>, "deckData" | "lordData">;

/** A card of the player, as it has grown. */
export function cardOf(player: Player, item: proto.ItemData): proto.FightCardData {
  const { staticId, level, skinId } = item;
  // An item that isn't a card stops the fighter from being built at all.
  if (!tab.Data.CardTableByID.containsKey(staticId)) throw new Error(`No card ${staticId}`);
  // Cores that are missing or inactive become 0 instead of being left out, so each level keeps the
  // place of its core.
  const coresLv = coresOf(staticId).map(({ ID }) => {
    const core = player.item(ID);
    return core?.active ? core.level : 0;
  });
  return new proto.FightCardData({ staticId, level, skinId, coresLv });
}

/**
 * Falls back to the first deck if the index points nowhere, and is undefined for a player without
 * decks.
 */
const chosenDeck = ({ role }: Player): proto.DeckData | undefined =>
  role.decks[role.deckIndex] ?? role.decks[0];

function chosenCards(player: Player): Cards {
  const deck = chosenDeck(player);
  // Returns a list so that `flatMap` drops cards the player no longer has: five ids with one
  // unknown give four cards.
  const find = (id: string | undefined): proto.FightCardData[] => {
    const item = player.itemById(id);
    return item ? [cardOf(player, item)] : [];
  };
  const [lordData] = find(deck?.lord);
  return { deckData: (deck?.deckItems ?? []).flatMap(find), ...(lordData && { lordData }) };
}

/** The player with the deck that is chosen. */
export const fighterOf = (player: Player): proto.FightData =>
  fighterWith(player, chosenCards(player));

/**
 * Takes the cards separately, so others than the chosen ones can be brought. The talents come from
 * the chosen deck even then.
 */
export function fighterWith(player: Player, cards: Cards): proto.FightData {
  const { role } = player;
  const { fights } = fightsOf(player);
  const talent = chosenDeck(player)?.talent ?? new proto.TalentData();
  const pet = player.itemById(role.petUUId);
  const { allianceName = "", allianceIcon = 0 } = role.allianceData ?? {};
  return new proto.FightData({
    roleId: role.id,
    name: role.name,
    headId: role.indexCard,
    avatarFrame: role.avatarFrame,
    roleLv: role.level,
    titleID: role.titleID,
    allianceName,
    allianceIcon,
    rankScore: role.rankData.score,
    ...cards,
    ...(pet && { pet: new proto.FightPetData({ staticId: pet.staticId, level: pet.level }) }),
    usedBattleMapID: role.usedBattleMapID,
    pvpWinCount: fights.won,
    pvpCount: fights.fought,
    talent,
    ...collected(role, talent, cards.lordData, {
      music: musicOf(player).music,
      battleMaps: battleMapsOf(player).battleMaps,
    }),
  });
}

/** Whoever comes alone meets the robot, or any that is about as strong. */
export function fightersOf(
  players: readonly Player[],
  robot: Robot | null,
  id: number,
): proto.FightData[] {
  const fighters = players.map(fighterOf);
  const [first] = fighters;
  // Two players need no robot, and an empty list stays empty.
  if (first && fighters.length === 1)
    fighters.push(robot?.fighter ?? opponentOf(first, new Random(id)));
  return fighters;
}

/** How far up and down the ladder opponents come from. */
const REACH = 4;

/** A robot from near the player's place, with cards within a level of the player's. */
export function opponentOf(fighter: proto.FightData, random: Random): proto.FightData {
  // `below(9)` gives 0 to 8, which becomes -4 to 4 places.
  const robot = robotNear(fighter.rankScore, random.below(2 * REACH + 1) - REACH);
  return asStrongAs(fighter, robot);
}

/** So many different ones. */
export const robotsAround = (fighter: proto.FightData, count: number): proto.FightData[] =>
  neighbours(fighter.rankScore, count).map((robot) => asStrongAs(fighter, robot));

function asStrongAs(fighter: proto.FightData, robot: Robot): proto.FightData {
  const ownLevel = meanLevel(fighter);
  let level = levelAt(robot.cups);
  // For a player's mean of 8, a stronger robot sinks until its mean is at most 9, and a weaker one
  // rises until it is at least 7. The limits 1 and `TOP_LEVEL` end the search even if that isn't
  // reached.
  while (level > 1 && meanLevel(atLevel(robot, level)) > ownLevel + 1) level--;
  while (level < TOP_LEVEL && meanLevel(atLevel(robot, level)) < ownLevel - 1) level++;
  return atLevel(robot, level);
}

/**
 * An empty deck gives NaN. Comparisons with it are false, so the robot then keeps its level.
 */
const meanLevel = ({ deckData }: proto.FightData): number =>
  deckData.reduce((sum, { staticId, level }) => sum + getCardVisibleLevel(level, staticId), 0) /
  deckData.length;
