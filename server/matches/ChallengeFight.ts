/*
 * Sets up a duel between the player's challenge deck and a robot, and books how it ends. The
 * constructor has challengeFight build both sides and the rules from one row of the challenge
 * table, and the rival's cards are drawn from what that row allows. When the match is settled, the
 * win or loss goes into the player's entry, provided it still belongs to the same challenge.
 */
import { givenHero, givenLord, isForbidden } from "@/Logic/Challenge/challenge.rules";
import { proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { Fight } from "../fight/Fight";
import { Random } from "../fight/Random";
import { type Rules, ranked } from "../fight/rules";
import { entryOf, PLACES, recordOf } from "../players/challenges";
import { countFight } from "../players/deeds";
import type { Player } from "../players/Player";
import { cardAt, robotNear } from "../robots";
import { fighterOf } from "./fighters";
import { Match, OPPONENT } from "./Match";
import type { Result } from "./result";
import type { Seat } from "./Seat";

const { ChallengeType_ManaLimit, ChallengeType_ManaDouble } = tab.ChallengeType;
const { CardType_Hero, CardType_Lord } = tab.CardType;

/** What a purse holds in some challenges. */
const PURSE = 200;

/** A duel under the challenge's rules, which hold for both decks. */
export class ChallengeFight extends Match {
  readonly type = proto.FightType.Challenge;
  private readonly term: number;

  constructor(
    id: number,
    player: Player,
    private readonly row: tab.ChallengeTable,
  ) {
    super(id, [player], challengeFight(id, player, row));
    // Kept from the start, so that settle can tell whether the entry has moved on to another term
    // during the fight.
    this.term = entryOf(player).term;
  }

  protected override get ofItsKind() {
    return { ChallengeId: this.row.ID };
  }

  protected override settle({ player }: Seat, result: Result) {
    // Counted whatever the term, unlike the wins and losses below.
    countFight(player, result.isWin);
    const entry = entryOf(player);
    // The challenge may have ended meanwhile.
    if (entry.term === this.term) {
      if (result.isWin) entry.wins++;
      else entry.losses++;
    }
    return {};
  }
}

/** Who it is, without what they have grown. */
function faceOf(fighter: proto.FightData): Partial<proto.FightData> {
  // Decks, lord and talent are left out on purpose: callers spread this first and add those of the
  // challenge, so nothing from the usual deck slips in.
  const { roleId, name, headId, avatarFrame, titleID, allianceName, allianceIcon } = fighter;
  const { roleLv, rankScore, usedBattleMapID } = fighter;
  const face = { roleId, name, headId, avatarFrame, titleID, allianceName, allianceIcon };
  return { ...face, roleLv, rankScore, usedBattleMapID };
}

function challengeFight(id: number, player: Player, row: tab.ChallengeTable): Fight {
  const { cards, lord, talent } = recordOf(player);
  // The card itself comes from the challenge record. Only the skin is the player's own, or 0 if
  // they don't have that card.
  const dress = (card: proto.FightCardData) =>
    new proto.FightCardData({ ...card, skinId: player.item(card.staticId)?.skinId ?? 0 });
  const fighter = new proto.FightData({
    ...faceOf(fighterOf(player)),
    deckData: cards.map(dress),
    ...(lord && { lordData: dress(lord) }),
    talent,
  });
  // Starts from the ranked rules; bounty is always set anew, but purse is replaced only under a
  // mana limit.
  const rules: Rules = {
    ...ranked,
    bounty: row.Type.includes(ChallengeType_ManaDouble) ? 2 : 1,
    ...(row.Type.includes(ChallengeType_ManaLimit) && { purse: PURSE }),
  };
  // Made from the match's id, which also goes to the Fight.
  const random = new Random(id);
  return new Fight([fighter, rivalOf(fighter.rankScore, row, random)], id, [OPPONENT], rules);
}

/** A robot with any deck that the challenge allows. */
function rivalOf(cups: number, row: tab.ChallengeTable, random: Random): proto.FightData {
  // below(9) gives 0 to 8, so the second argument lies between -4 and 4.
  const { fighter } = robotNear(cups, random.below(9) - 4);
  const draw = (type: tab.CardType, count: number, given?: number): proto.FightCardData[] => {
    // The given card is kept out of the pool because it is already in the hand, and splice takes
    // out what it draws, so no card comes twice.
    const cards = tab.Data.CardTable.filter(
      ({ ID, Type }) => Type === type && ID !== given && !isForbidden(row, ID),
    ).map(({ ID }) => ID);
    const drawn = given ? [given] : [];
    // The pool must hold enough allowed cards, since the loop ends only when count is reached.
    // With a given card and a count of 5, four are drawn.
    while (drawn.length < count) drawn.push(...cards.splice(random.below(cards.length), 1));
    return drawn.map((card) => cardAt(card, row.HeroLv));
  };
  const [lordData] = draw(CardType_Lord, 1, givenLord(row));
  return new proto.FightData({
    ...faceOf(fighter),
    deckData: draw(CardType_Hero, PLACES, givenHero(row)),
    ...(lordData && { lordData }),
  });
}
