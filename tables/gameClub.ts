/*
 * Lists the rewards for visiting and for sharing, each with a daily row and a row for total days.
 * The columns of a row are lists side by side, so they are all made from the same steps in the
 * same order.
 */
import { QQShareType, RewardType, VisitType } from "@/Table/enums";
import type { Rows } from ".";

const { RewardType_ItemType, RewardType_SelectCardBySelf } = RewardType;
const [GOLD, DIAMOND, ADVERT_TICKET, SUMMON_STONE] = [1, 2, 5, 14];

/** For so many days. */
const ladder = [
  { day: 1, id: GOLD, count: 1000 },
  { day: 3, id: DIAMOND, count: 50 },
  { day: 7, id: ADVERT_TICKET, count: 5 },
  { day: 14, id: DIAMOND, count: 100 },
  { day: 30, id: SUMMON_STONE, count: 3 },
];

/** A golden hero of the player's choice. */
const choice = { day: 60, id: 151, count: 1 };

/**
 * Goes by the id alone, so a step of `ladder` with id 151 would count as the hero of choice, too.
 */
const kindOf = ({ id }: typeof choice): RewardType =>
  id === choice.id ? RewardType_SelectCardBySelf : RewardType_ItemType;

/**
 * Makes both lists from the same rows to keep them in step: day 3 of sharing reads "累计分享游戏3天".
 */
const days = (rows: readonly (typeof choice)[], text: string) => ({
  DayCount: rows.map(({ day }) => day),
  Describe: rows.map(({ day }) => `${text}${day}天`),
});

/**
 * Sharing has the sixth step, at day 60; visiting stops at day 30.
 */
const shared = [...ladder, choice];

/** What the hosts' players get for coming back to the game's pages there. */
export default {
  GameClub: [
    {
      CbVisitTypeID: VisitType.VisitType_DailyVisit,
      DayCount: [1],
      CbRewardType: [RewardType_ItemType],
      CbRewardId: [DIAMOND],
      CbRewardCount: [10],
      Describe: ["每日首次访问游戏圈"],
    },
    {
      CbVisitTypeID: VisitType.VisitType_TotalVisit,
      ...days(ladder, "累计访问游戏圈"),
      CbRewardType: ladder.map(kindOf),
      CbRewardId: ladder.map(({ id }) => id),
      CbRewardCount: ladder.map(({ count }) => count),
    },
  ],
  QQShare: [
    {
      QQShareTypeID: QQShareType.QQShareType_DailyShare,
      DayCount: [1],
      QsRewardType: [RewardType_ItemType],
      QsRewardId: [DIAMOND],
      QsRewardCount: [10],
      Describe: ["每日首次分享游戏"],
    },
    {
      QQShareTypeID: QQShareType.QQShareType_TotalShare,
      ...days(shared, "累计分享游戏"),
      QsRewardType: shared.map(kindOf),
      QsRewardId: shared.map(({ id }) => id),
      QsRewardCount: shared.map(({ count }) => count),
    },
  ],
} satisfies Rows;
