import { tab } from "@/Table/table_gen";

/* What a grade allows, for client and server. */

const { ItemQuality_White, ItemQuality_Blue, ItemQuality_Violet } = tab.ItemQuality;

interface Limits {
  /** Copies that a request brings. */
  readonly request: number;
  /** Copies of them that one member may give. */
  readonly member: number;
  /** What a copy adds to the member's score of the day. */
  readonly score: number;
}

const rowOf = (grade: number): tab.AllianceSupportCardLimitTable | undefined =>
  tab.Data.AllianceSupportCardLimitTableBySeasonLv.getValue(grade);

function limitsOf(cardId: number, grade: number): Limits {
  const item = tab.Data.ItemTableByID.getValue(cardId);
  const row = rowOf(grade);
  if (!item || !row) return { request: 1, member: 1, score: 0 };
  switch (item.Quality) {
    case ItemQuality_White:
      return {
        request: row.NormalCardRequestCount,
        member: row.NormalCardSupportLimitCount,
        score: row.NormalSupportGetScore,
      };
    case ItemQuality_Blue:
      return {
        request: row.UnCommonCardRequestCount,
        member: row.UnCommonCardSupportLimitCount,
        score: row.UnCommonSupportGetScore,
      };
    case ItemQuality_Violet:
      return {
        request: row.EpicCardRequestCount,
        member: row.EpicCardSupportLimitCount,
        score: row.EpicSupportGetScore,
      };
    default:
      return { request: 0, member: 0, score: 0 };
  }
}

export const getRequestSupportUpperCount = (cardId: number, grade: number): number =>
  limitsOf(cardId, grade).request;

export const getSupportUpperLimitCount = (cardId: number, grade: number): number =>
  limitsOf(cardId, grade).member;

export const getSupportGainScore = (cardId: number, grade: number): number =>
  limitsOf(cardId, grade).score;

/** The most that a member's score of a day can come to. */
export const getSupportScoreUpper = (grade: number): number => rowOf(grade)?.SupportScoreUpper ?? 1;

/** Common heroes and lords. */
export function canBeRequested(cardId: number): boolean {
  const card = tab.Data.CardTableByID.getValue(cardId);
  const item = tab.Data.ItemTableByID.getValue(cardId);
  if (!card || !item) return false;
  return card.Type !== tab.CardType.CardType_Special && item.Quality <= ItemQuality_Blue;
}
