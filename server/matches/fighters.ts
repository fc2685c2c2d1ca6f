import * as criticalDamage from "@/Logic/CollectCore/criticalDamage";
import { gradeOfScore } from "@/Logic/Season/gradeOfScore";
import { proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import type { Random } from "../fight/Random";
import { randomName } from "../players/names";
import type { Player } from "../players/Player";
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
    return [new proto.FightCardData({ staticId, level, skinId })];
  };
  const [lordData] = cardOf(deck?.lord);
  const pet = player.itemById(role.petUUId);
  return new proto.FightData({
    roleId: role.id,
    name: role.name,
    headId: role.head,
    avatarFrame: role.headFrame,
    roleLv: role.level,
    titleID: role.titleID,
    rankScore: role.rankData.score,
    deckData: (deck?.deckItems ?? []).flatMap(cardOf),
    ...(lordData && { lordData }),
    ...(pet && { pet: new proto.FightPetData({ staticId: pet.staticId, level: pet.level }) }),
    usedBattleMapID: role.usedBattleMapID,
    pvpWinCount: fights.won,
    pvpCount: fights.fought,
    criticalAtkUp: criticalDamage.ofPlayer(role),
  });
}

/** Somebody of the server's own, as strong as the player. */
export function opponentOf(fighter: proto.FightData, random: Random): proto.FightData {
  const { lordData, roleLv, rankScore, criticalAtkUp, deckData: cards } = fighter;
  const grade = gradeOfScore(rankScore);
  const heroes = tab.Data.CardTable.filter(
    ({ ID, Type, UnlockRankLevel }) =>
      cards.some(({ staticId }) => staticId === ID) ||
      (Type === CardType_Hero && UnlockRankLevel <= grade),
  ).map(({ ID }) => ID);
  const deckData = cards.map(({ staticId, level }) => {
    const hero = random.oneOf(heroes.filter((id) => qualityOf(id) === qualityOf(staticId)));
    heroes.splice(heroes.indexOf(hero), 1);
    return new proto.FightCardData({ staticId: hero, level });
  });
  const lords = tab.Data.CardTable.filter(
    ({ ID, Type, UnlockRankLevel }) =>
      ID === lordData.staticId || (Type === CardType_Lord && UnlockRankLevel <= grade),
  );
  const lord = random.oneOf(lords).ID;
  const pvpCount = 20 + random.below(200);
  return new proto.FightData({
    roleId: `r${random.below(1e8)}`,
    name: randomName(),
    headId: random.oneOf(tab.Data.HeadTable).headId,
    avatarFrame: random.oneOf(tab.Data.HeadFramTable).headFramId,
    roleLv: Math.max(1, roleLv + random.below(3) - 1),
    rankScore: Math.max(0, rankScore + random.below(41) - 20),
    deckData,
    lordData: new proto.FightCardData({ staticId: lord, level: lordData.level }),
    ...(fighter.pet && {
      pet: new proto.FightPetData({
        staticId: random.oneOf(tab.Data.PetTable).ID,
        level: fighter.pet.level,
      }),
    }),
    usedBattleMapID: random.oneOf(tab.Data.BattleMapTable).ID,
    pvpWinCount: Math.round((pvpCount * (40 + random.below(20))) / 100),
    pvpCount,
    criticalAtkUp,
  });
}

const qualityOf = (card: number) => tab.Data.ItemTableByID.getValue(card)?.Quality;
