import { proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";

/*
 * What things are worth, so that no feature gives or asks too much. Worth is counted in diamonds:
 *
 * - What diamonds buy costs its worth. Money buys three to five times its worth, first purchases
 *   and passes ten times and more. A yuan is ten diamonds.
 * - Ten fights a day, and what else is free, bring 1400 a day, of it 150 in diamonds and 100 in
 *   gold; `shares` says how much of it comes from where. Whoever does all of a feature gets three
 *   times its share at most.
 * - After 1, 7, 30 and 90 days such a player has had 80, 700, 1700 and 2700 cups, and a deck of
 *   level 6, 9, 11 and 13.
 */

const {
  CTI_Gold,
  CTI_Diamond,
  CTI_AllianceMedal,
  CTI_SummonXingshi,
  CTI_ZhaoHuanXingChen,
  CTI_SummonBiochemical,
} = proto.ConstItemID;
const {
  RewardType_ItemType,
  RewardType_BoxType,
  RewardType_SelectCardBySelf,
  RewardType_Farm_JiaSu,
} = tab.RewardType;

/** A copy of a card, by quality. */
const COPIES = [4, 10, 50, 400];

const TICKET = 10;

/** A point in the alliance's shop. */
export const POINT = 0.6;

/** By `ItemTable` id. Other items are worth a diamond, but for what only counts something. */
const ITEMS: Readonly<Record<number, number>> = {
  [CTI_Gold]: 1 / 50,
  [CTI_Diamond]: 1,
  3: 5, // energy
  4: 0, // experience
  5: TICKET,
  8: TICKET,
  12: TICKET,
  13: TICKET,
  [CTI_AllianceMedal]: 0.3,
  [CTI_SummonXingshi]: 100,
  [CTI_ZhaoHuanXingChen]: 100,
  19: 13, // a box of fights for two
  20: 1 / 5, // a sprite
  21: 1 / 6, // an egg hatches ten minutes sooner
  22: 1 / 3,
  23: 1 / 2,
  63: 0, // cups
  64: 25, // treasure ticket
  [CTI_SummonBiochemical]: 30,
  101: TICKET,
  102: 1 / 2, // tournament coin
  105: 100, // blind box
  151: 400, // a golden card by chance
};

/** Emotes, skins and the like, which nobody needs, count nothing. */
export function worthOf({
  rewardType,
  rewardId,
  rewardCount,
}: Pick<proto.RewardSimpleInfo, "rewardType" | "rewardId" | "rewardCount">): number {
  if (rewardType === RewardType_BoxType) return rewardCount * worthOfBox(rewardId);
  // A golden hero of the player's choice.
  if (rewardType === RewardType_SelectCardBySelf) return rewardCount * worthOfItem(151);
  const isItem = rewardType === RewardType_ItemType || rewardType === RewardType_Farm_JiaSu;
  return isItem ? rewardCount * worthOfItem(rewardId) : 0;
}

/** How many diamonds' worth a gift bag holds for a yuan. */
const BAG_WORTH = 40;

/** How many of an item make a gift bag for so many yuan. */
export const countForYuan = (yuan: number, itemId: number): number =>
  Math.round((BAG_WORTH * yuan) / worthOfItem(itemId));

function worthOfItem(id: number): number {
  const item = tab.Data.ItemTableByID.getValue(id);
  if (item?.Type === tab.ItemType.ItemType_Tower) return COPIES[item.Quality] ?? 0;
  return ITEMS[id] ?? 1;
}

/** Weights are out of a thousand. */
const SURE = 1000;

/** By what is in it on average. */
function worthOfBox(id: number): number {
  const box = tab.Data.BoxTableByBoxID.getValue(id);
  if (!box) return 0;
  const cards = box.CardType.map((quality, i) => {
    const chance = Math.min(1, (box.CardWeight[i] ?? 0) / SURE);
    return chance * (box.CardCount[i] ?? 0) * (COPIES[quality] ?? 0);
  });
  const average = (least: number, most: number) => (least + Math.max(least, most)) / 2;
  const items = box.ExtraItemID.map((id, i) => worthOfItem(id) * (box.ExtraItemCount[i] ?? 0));
  const gold = average(box.GoldCount, box.GoldMaxCount) * worthOfItem(CTI_Gold);
  const diamonds = average(box.MinDiamond, box.MaxDiamond);
  return [...cards, ...items, gold, diamonds].reduce((sum, worth) => sum + worth, 0);
}

/** Of a deck as players see it, where each grade of the ladder begins. */
const LEVELS = [1, 2, 4, 6, 8, 9, 10, 12, 14];

/** What a deck has come to with so many cups. */
export function levelAt(cups: number): number {
  const starts = LEVELS.map(
    (_, grade) => tab.Data.RankScoreRewardTable.find(({ FightNum }) => FightNum === grade)?.Score,
  );
  const grade = starts.findLastIndex((start) => start !== undefined && start <= cups);
  const [from = 1, to = from] = LEVELS.slice(Math.max(0, grade));
  const [start = 0, end = Number.POSITIVE_INFINITY] = starts.slice(Math.max(0, grade));
  return Math.round(from + ((to - from) * (cups - start)) / (end - start));
}

// --- What a day brings: `npm run economy` prints it ---

export const shares = {
  fights: 350,
  "season road and pass": 250,
  "sign-ins and shop": 120,
  "cores and the like": 50,
  profile: 30,
  "co-op and raids": 80,
  "challenges and arena": 70,
  "bosses and tournament": 30,
  alliance: 90,
  activities: 50,
  events: 80,
  tasks: 130,
  farm: 60,
};

type Share = keyof typeof shares;

export interface Habits {
  /** A day, half of them won. */
  readonly fights: number;
  readonly hasPass: boolean;
  /** The most that such a player has in a season. */
  readonly cups: number;
}

interface Source {
  readonly name: string;
  readonly share: Share;
  worth(habits: Habits): number;
}

const sources: Source[] = [];

/** Each feature says what it is worth on an average day, without what has to be paid for. */
export function brings(name: string, share: Share, worth: Source["worth"]): void {
  sources.push({ name, share, worth });
}

export const sourcesOf = (share: Share): readonly Source[] =>
  sources.filter((source) => source.share === share);
