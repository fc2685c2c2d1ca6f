/*
 * Builds the role of a new account and fills it with its first goods, heroes and decks. The order
 * matters: the role needs its rank data before the tutorial can be skipped, and the player needs
 * the items before a deck can refer to them.
 */
import { proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { settings } from "../settings";
import { now } from "../time";
import { Player } from "./Player";
import { currentSeason, firstScore } from "./season";
import { start } from "./start";

const { CardType_Hero } = tab.CardType;

export function newPlayer(id: string, name: string): Player {
  const { InitialCards, InitBattleMap } = tab.Data.GetKeyValue_ConfigTable();
  const role = new proto.RoleData({
    id,
    name,
    level: 1,
    createRoleUTC: now(),
    indexCard: InitialCards[0],
    avatarFrame: start.frame,
    usedBattleMapID: InitBattleMap,
    fightMusicId: 1,
    LiveFight: true,
    rankData: new proto.RankData({ fightId: currentSeason() }),
    donateData: new proto.AllianceDonateData(),
  });
  // With the tutorial switched off, or with a start behind it, the role gets its progress and
  // first score here. Otherwise it keeps neither and begins at the start.
  if (!settings.tutorial) skipTutorial(role, start.tutorial);
  else if (settings.behindTutorial) skipTutorial(role, start.behindTutorial);

  const player = new Player(role);
  player.add(start.goods);
  for (const card of InitialCards) player.add({ [card]: start.copies });
  const heroes = tab.Data.CardTable.filter(({ Type }) => Type === CardType_Hero);
  // The initial cards are left out, so the further heroes are new ones: the first of the table, in
  // its order, with one copy each.
  const others = heroes.map(({ ID }) => ID).filter((card) => !InitialCards.includes(card));
  for (const card of others.slice(0, start.furtherHeroes)) player.add({ [card]: 1 });
  player.add({ [start.lord]: 1, [start.frame]: 1 });

  // Each deck is built anew, so changing one leaves the others as they are.
  role.decks = Array.from({ length: start.decks }, () => firstDeck(player));
  return player;
}

/** What stands in a deck until the player changes it. */
export function firstDeck(player: Player): proto.DeckData {
  const { InitialCards } = tab.Data.GetKeyValue_ConfigTable();
  // Turns a card into the id of the player's item. The player must own every initial card and the
  // lord, or this throws.
  const item = (staticId: number) => player.item(staticId)!.id;
  return new proto.DeckData({ deckItems: InitialCards.map(item), lord: item(start.lord) });
}

/** Some features open with the first grade of the ladder, which is won in the tutorial. */
function skipTutorial(role: proto.RoleData, { trunk, branches }: typeof start.tutorial): void {
  role.guideTrunk = trunk;
  // A copy, so that the role's progress doesn't write into the shared start values.
  role.guideBranch = [...branches];
  const score = firstScore();
  // The highest scores must match too, as if the score had been won.
  Object.assign(role.rankData, { score, maxScore: score, historyMaxScore: score });
}
