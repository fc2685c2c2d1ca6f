/*
 * Gives season gifts by cups, each with a free part and a part that is paid for. For each row,
 * taken goes from nothing to ReceivedFree to ReceivedAll, and paid notes the purchase separately:
 * the free part has to be taken before the purchase, and the purchase made before the paid part is
 * claimed. A round lasts as long as the player's fightId stays the same; what is then still due is
 * worked out by left.
 */
import { rewardsOf } from "@/Logic/Common/items/rewardsOf.rules";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { answer } from "../answer";
import { brings, worthOf } from "../economy";
import { sell } from "../players/deliveries";
import { isOpen } from "../players/gates";
import { sendMail } from "../players/mails";
import type { Player } from "../players/Player";
import { keepRound } from "../players/rounds";
import { lastSeasonOf, seasonsEnd } from "../players/season";
import { timedActivity } from "../players/timedActivities";

const { Succeed, Failed } = proto.CommonErrorCode;
const { NotReceived, ReceivedFree, ReceivedAll } = proto.SeasonGiftCellAwardState;

/** On its mails. */
const TITLE = "赛季礼包";

type Gift = tab.LimitActivitySeasonGiftTable;

interface Gifts {
  /** By row, what was taken of it. */
  taken: Record<number, proto.SeasonGiftCellAwardState>;
  /**
   * IDs of the rows bought this round. They stay here after the paid part is taken; taken tells
   * that.
   */
  paid: number[];
}

/**
 * The free columns hold single values and are wrapped for rewardsOf; the paid ones are passed as
 * they are.
 */
const freePart = ({ LFreeAwardID, LFreeAwardCnt, LFreeAwardType }: Gift) =>
  rewardsOf([LFreeAwardID], [LFreeAwardCnt], [LFreeAwardType]);

const paidPart = ({ PayAwardID, PayAwardCnt, PayAwardType }: Gift) =>
  rewardsOf(PayAwardID, PayAwardCnt, PayAwardType);

/**
 * A row without an entry counts as not received. The bound is inclusive: 400 cups are enough for a
 * row that needs 400.
 */
const isFreeDue = ({ ID, NeedRankScore }: Gift, { taken }: Gifts, score: number): boolean =>
  (taken[ID] ?? NotReceived) === NotReceived && NeedRankScore <= score;

/** Paid for and not taken, whatever has become of the cups since. */
const isOwed = ({ ID }: Gift, { taken, paid }: Gifts): boolean =>
  paid.includes(ID) && taken[ID] !== ReceivedAll;

const giftsOf = keepRound<Gifts>(
  "seasonGifts",
  { taken: {}, paid: [] },
  {
    title: TITLE,
    now: ({ role }) => role.rankData.fightId,
    left(player, gifts) {
      // The cups come from the last season, as rankData may already hold the new ones. They decide
      // on free parts only if that season is the round's own: for gifts of round 1 with a last
      // season of 3, the free parts lapse, but paid parts are still owed.
      const { number, score } = lastSeasonOf(player).lastSeason;
      return tab.Data.LimitActivitySeasonGiftTable.flatMap((gift) => [
        ...(number === gifts.round && isFreeDue(gift, gifts, score) ? freePart(gift) : []),
        ...(isOwed(gift, gifts) ? paidPart(gift) : []),
      ]);
    },
  },
);

brings("season gifts", "activities", ({ cups }) => {
  const reached = tab.Data.LimitActivitySeasonGiftTable.filter(
    (gift) => gift.NeedRankScore <= cups,
  );
  // Only the free parts count, spread over 30 days: a worth of 600 makes 20 a day.
  return reached.flatMap(freePart).reduce((sum, reward) => sum + worthOf(reward), 0) / 30;
});

timedActivity(tab.LimitActivityID.LimitActivityID_SeasonGift, {
  end: seasonsEnd,
  show(player) {
    const { taken, paid } = giftsOf(player);
    const datas = tab.Data.LimitActivitySeasonGiftTable.map(
      ({ ID }) =>
        new proto.SeasonGiftCell({ ID, GetAwardType: taken[ID], isyPaid: paid.includes(ID) }),
    );
    return { SeasonGift: new proto.SeasonGiftData({ datas }) };
  },
});

answer(Ptl.GetSeasonGiftReq, ({ ID, isLeft }, player) => {
  const gift = tab.Data.LimitActivitySeasonGiftTableByID.getValue(ID);
  const gifts = giftsOf(player);
  const { score } = player.role.rankData;
  const isOffered = isOpen(player, tab.OpenFunctionName.OpenFunctionName_SeasonGift);
  // The free part comes first.
  const isPaidDue = gift && gifts.taken[ID] === ReceivedFree && isOwed(gift, gifts);
  // With isLeft the cups decide; without it, the row must have its free part taken and be paid
  // for, and the cups no longer matter.
  const isDue = gift && (isLeft ? isFreeDue(gift, gifts, score) : isPaidDue);
  if (!isOffered || !isDue) {
    player.send(Ptl.GetSeasonGiftRsp, { result: Failed, ID });
    return;
  }
  const GetAwardType = isLeft ? ReceivedFree : ReceivedAll;
  // Noted before the reward is given, so the same request sent again is no longer due.
  gifts.taken[ID] = GetAwardType;
  const Awards = player.give(isLeft ? freePart(gift) : paidPart(gift));
  player.send(Ptl.GetSeasonGiftRsp, { result: Succeed, ID, GetAwardType, Awards });
});

const giftSold = (goods: tab.RechargeTable) =>
  tab.Data.LimitActivitySeasonGiftTable.find(({ RechargeID }) => RechargeID === goods.ID);

sell(tab.RechargeGoodsType.RechargeGoodsType_SeasonGift, {
  /** Once each, after the free part. */
  left(player: Player, goods) {
    const ID = giftSold(goods)?.ID ?? 0;
    const { taken, paid } = giftsOf(player);
    // Before the free part is taken nothing is for sale, and neither is a row already bought.
    return taken[ID] === ReceivedFree && !paid.includes(ID) ? 1 : 0;
  },
  round: ({ role }) => role.rankData.fightId,
  deliver(player, goods, _count, _contents, isLate) {
    const gift = giftSold(goods);
    if (!gift) throw new Error(`There is no season gift for ${goods.ID}`);
    const { ID } = gift;
    // In time, the purchase is only noted and the player claims the part. Late, it is mailed at
    // once and paid stays untouched, so the row can still be bought in the new season.
    if (!isLate) giftsOf(player).paid.push(ID);
    else sendMail(player, { title: TITLE, content: "这是你购买的礼包。", rewards: paidPart(gift) });
    player.send(Ptl.NoticeSeasonGiftBuy, { result: Succeed, ID });
  },
  refuse: (player, goods) =>
    player.send(Ptl.NoticeSeasonGiftBuy, { result: Failed, ID: giftSold(goods)?.ID }),
});
