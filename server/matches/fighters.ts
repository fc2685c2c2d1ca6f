import { coresOf } from "@/Logic/CollectCore/coreRules";
import { gradeOfScore } from "@/Logic/Season/gradeOfScore";
import { proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import type { Random } from "../fight/Random";
import { musicOf } from "../players/music";
import { randomName } from "../players/names";
import type { Player } from "../players/Player";
import { collected, collectionAt } from "./collections";
import { fightsOf } from "./result";

const { CardType_Hero, CardType_Lord } = tab.CardType;

/** The player with the deck that is chosen. */
export function fighterOf(player: Player): proto.FightData {
  const { role } = player;
  const { fights } = fightsOf(player);
  const deck = role.decks[role.deckIndex] ?? role.decks[0];
  const cardOf = (id: string | undefined): proto.FightCardData[] => {
    const item = player.itemById(id);
    if (!item) return [];
    const { staticId, level, skinId } = item;
    const coresLv = coresOf(staticId).map(({ ID }) => {
      const core = player.item(ID);
      return core?.active ? core.level : 0;
    });
    return [new proto.FightCardData({ staticId, level, skinId, coresLv })];
  };
  const [lordData] = cardOf(deck?.lord);
  const talent = deck?.talent ?? new proto.TalentData();
  const pet = player.itemById(role.petUUId);
  return new proto.FightData({
    roleId: role.id,
    name: role.name,
    headId: role.indexCard,
    avatarFrame: role.avatarFrame,
    roleLv: role.level,
    titleID: role.titleID,
    rankScore: role.rankData.score,
    deckData: (deck?.deckItems ?? []).flatMap(cardOf),
    ...(lordData && { lordData }),
    ...(pet && { pet: new proto.FightPetData({ staticId: pet.staticId, level: pet.level }) }),
    usedBattleMapID: role.usedBattleMapID,
    pvpWinCount: fights.won,
    pvpCount: fights.fought,
    talent,
    ...collected(role, talent, lordData, musicOf(player).music),
  });
}

/**
 * Somebody of the server's own, with cards like the player's. The rest is what players usually have
 * at its cups: whoever has collected more feels it.
 */
export function opponentOf(fighter: proto.FightData, random: Random): proto.FightData {
  const { lordData, deckData: cards } = fighter;
  const rankScore = Math.max(0, fighter.rankScore + random.below(41) - 20);
  const grade = gradeOfScore(fighter.rankScore);
  const { role, talent, coresOfCard } = collectionAt(rankScore, random);
  const heroes = tab.Data.CardTable.filter(
    ({ ID, Type, UnlockRankLevel }) =>
      cards.some(({ staticId }) => staticId === ID) ||
      (Type === CardType_Hero && UnlockRankLevel <= grade),
  ).map(({ ID }) => ID);
  const deckData = cards.map(({ staticId, level }) => {
    const hero = random.oneOf(heroes.filter((id) => qualityOf(id) === qualityOf(staticId)));
    heroes.splice(heroes.indexOf(hero), 1);
    return new proto.FightCardData({ staticId: hero, level, coresLv: coresOfCard(hero, level) });
  });
  const lords = tab.Data.CardTable.filter(
    ({ ID, Type, UnlockRankLevel }) =>
      ID === lordData.staticId || (Type === CardType_Lord && UnlockRankLevel <= grade),
  );
  const staticId = random.oneOf(lords).ID;
  const { level } = lordData;
  const coresLv = coresOfCard(staticId, level);
  const lord = new proto.FightCardData({ staticId, level, coresLv });
  const pet = role.items.find(({ id }) => id === role.petUUId);
  const pvpCount = 20 + random.below(200);
  return new proto.FightData({
    roleId: `r${random.below(1e8)}`,
    name: randomName(),
    headId: random.oneOf(tab.Data.HeadTable).headId,
    avatarFrame: random.oneOf(tab.Data.HeadFramTable).headFramId,
    roleLv: role.level,
    rankScore,
    deckData,
    lordData: lord,
    ...(pet && { pet: new proto.FightPetData({ staticId: pet.staticId, level: pet.level }) }),
    usedBattleMapID: random.oneOf(tab.Data.BattleMapTable).ID,
    pvpWinCount: Math.round((pvpCount * (40 + random.below(20))) / 100),
    pvpCount,
    talent,
    ...collected(role, talent, lord),
  });
}

const qualityOf = (card: number) => tab.Data.ItemTableByID.getValue(card)?.Quality;
