import { givenHero, givenLord, isForbidden, rewardsOf } from "@/Logic/Challenge/challenge.rules";
import { proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { login, newDay } from "../occasions";
import { cardAt } from "../robots";
import { now, startOf } from "../time";
import { sendMail } from "./mails";
import type { Player } from "./Player";
import { keep } from "./PlayerData";

const { CardType } = tab;

/** Days. */
const LENGTH = 3;
/** Of those to come, so many are announced. */
const ANNOUNCED = 3;
export const PLACES = 5;

/** Clients ask at the very second of a change, by clocks of their own. */
const SLACK = 2;

/** Terms are numbered through. */
const term = (): number =>
  Math.floor((now() + SLACK - startOf(0)) / (startOf(LENGTH) - startOf(0)));

const challengeIn = (number: number): tab.ChallengeTable | undefined => {
  const { ChallengeTable } = tab.Data;
  return ChallengeTable[number % ChallengeTable.length];
};

export const runningChallenge = (): tab.ChallengeTable | undefined => challengeIn(term());

/** The one that runs comes first. */
export const schedule = (): proto.ChallengeInfo[] =>
  Array.from({ length: 1 + ANNOUNCED }, (_, i) => {
    const number = term() + i;
    return new proto.ChallengeInfo({
      challengeId: challengeIn(number)?.ID ?? 0,
      startUTC: startOf(LENGTH * number),
      endUTC: startOf(LENGTH * (number + 1)),
    });
  });

interface Entry {
  term: number;
  wins: number;
  losses: number;
  claimed: number;
  /** By `CardTable` id; 0: nobody. */
  cards: number[];
  lord: number;
  talents: number[][];
}

const kept = keep<{ challenge: Entry }>({
  challenge: { term: 0, wins: 0, losses: 0, claimed: 0, cards: [], lord: 0, talents: [] },
});

/** How the player stands in the challenge that runs. The last one's rewards come with the change. */
export function entryOf(player: Player): Entry {
  const data = kept(player);
  if (data.challenge.term === term()) return data.challenge;
  giveRest(player, data.challenge);
  const row = runningChallenge();
  data.challenge = {
    term: term(),
    wins: 0,
    losses: 0,
    claimed: 0,
    talents: [],
    ...(row ? firstDeck(player, row) : { cards: [], lord: 0 }),
  };
  return data.challenge;
}

function giveRest(player: Player, { term: number, wins, claimed }: Entry): void {
  const rewards = rewardsOf(challengeIn(number)).slice(claimed, wins);
  if (rewards.length === 0) return;
  sendMail(player, {
    title: "挑战奖励",
    content: "上一期挑战已经结束，这是你赢得却没有领取的奖励。",
    rewards,
  });
}

// Whoever isn't there gets them with the next login.
newDay.on((player) => void entryOf(player));
login.on((player) => void entryOf(player));

/** From the deck in use, else from the player's other cards, as the rules allow. */
function firstDeck(player: Player, row: tab.ChallengeTable): Pick<Entry, "cards" | "lord"> {
  const { role } = player;
  const deck = role.decks[role.deckIndex];
  const idsOf = (uuids: readonly string[]) =>
    uuids.flatMap((uuid) => player.itemById(uuid)?.staticId ?? []);
  const owned = role.items.map(({ staticId }) => staticId);
  const fitting = (ids: readonly number[], type: tab.CardType) =>
    [...new Set(ids)].filter(
      (id) => tab.Data.CardTableByID.getValue(id)?.Type === type && !isForbidden(row, id),
    );
  const first = givenHero(row);
  const heroes = fitting([...idsOf(deck?.deckItems ?? []), ...owned], CardType.CardType_Hero);
  const chosen = heroes.filter((id) => id !== first);
  const cards = first ? [first, ...chosen] : chosen;
  const [lord = 0] = fitting([...idsOf(deck ? [deck.lord] : []), ...owned], CardType.CardType_Lord);
  return {
    cards: Array.from({ length: PLACES }, (_, place) => cards[place] ?? 0),
    lord: givenLord(row) ?? lord,
  };
}

/** All fight at the challenge's level, without what they have grown. */
export function recordOf(player: Player): proto.RoleChallengeData {
  const row = runningChallenge();
  const { wins, losses, claimed, cards, lord, talents } = entryOf(player);
  const cardOf = (id: number) =>
    id > 0 ? cardAt(id, row?.HeroLv ?? 1) : new proto.FightCardData();
  return new proto.RoleChallengeData({
    challengeId: row?.ID ?? 0,
    winCount: wins,
    failCount: losses,
    awardCount: claimed,
    cards: cards.map(cardOf),
    ...(lord > 0 && { lord: cardOf(lord) }),
    talent: new proto.TalentData({
      talentItems: talents.map((points) => new proto.TalenItem({ points: [...points] })),
    }),
  });
}
