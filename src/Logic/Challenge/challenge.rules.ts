import { proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";

/* What the rows of challenges say. Reads nothing but the tables: the server asks here, too. */

const { ChallengeType_ForbidSpecifiedQualityCard, ChallengeType_OutSpecifiedCard } =
  tab.ChallengeType;
const { ChallengeType_OutSpecifiedLord } = tab.ChallengeType;

type Row = tab.ChallengeTable | undefined;

const listedIn = (row: Row, rule: tab.ChallengeType): readonly number[] =>
  row?.Type.includes(rule) ? row.TypeParam : [];

export const isForbidden = (row: Row, card: number): boolean =>
  listedIn(row, ChallengeType_ForbidSpecifiedQualityCard).includes(
    tab.Data.ItemTableByID.getValue(card)?.Quality ?? -1,
  );

/** All rules of a row share one list. */
const givenBy = (row: Row, rule: tab.ChallengeType, type: tab.CardType): number | undefined =>
  listedIn(row, rule).find((id) => tab.Data.CardTableByID.getValue(id)?.Type === type);

/** Stands in the first place of every deck. */
export const givenHero = (row: Row): number | undefined =>
  givenBy(row, ChallengeType_OutSpecifiedCard, tab.CardType.CardType_Hero);

export const givenLord = (row: Row): number | undefined =>
  givenBy(row, ChallengeType_OutSpecifiedLord, tab.CardType.CardType_Lord);

/** What the victories bring, in turn. */
export const rewardsOf = (row: Row): proto.RewardSimpleInfo[] =>
  (row?.ChalAward ?? []).map((text) => {
    const [rewardType = 0, rewardId = 0, rewardCount = 0] = text.split(",").map(Number);
    return new proto.RewardSimpleInfo({ rewardType, rewardId, rewardCount });
  });
