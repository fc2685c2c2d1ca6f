/*
 * Offers each player a few gift bags a day and a special one for a new best grade, and delivers
 * them once paid for. Looks, refreshes, sales and occasions share the state kept per player. Day
 * bags are drawn on demand by a look or a paid refresh, while a ranked fight puts the special bag
 * in place. An order names a recharge row, from which the sale finds the player's bag and its
 * remaining count. The first login must note the grade already reached, or the next ranked fight
 * would celebrate it as new.
 */
import { rewardsOf } from "@/Logic/Common/items/rewardsOf.rules";
import { gradeOfScore } from "@/Logic/Season/gradeOfScore.rules";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { answer } from "../answer";
import { draw } from "../draw";
import { login, rankedFight } from "../occasions";
import { advertsUsed, useAdvert } from "../players/adverts";
import { sell } from "../players/deliveries";
import { isOpen } from "../players/gates";
import { giveInGroups } from "../players/give";
import type { Player } from "../players/Player";
import { keep } from "../players/PlayerData";
import { times } from "../players/rewards";
import { now, startOf, today } from "../time";

const { Succeed, AdvNotEnough, DiamondNotEnough, GiftNotExist } =
  proto.Msg_RefreshDayGiftBagRsp.ErrorCode;
const { GiftBuyTimesNotEnough } = proto.Msg_BuyGiftDayRsp.ErrorCode;
const { RechargeGoodsType_DailyGiftBag } = tab.RechargeGoodsType;
const { GiftBagAwardType_RandomAward } = tab.GiftBagAwardType;
const { OpenFunctionName_GiftBag } = tab.OpenFunctionName;
const { AdvertPosType_ChangeEveryDayGiftBag: ADVERT } = tab.AdvertPosType;

const A_DAY = 3;
const DAY = 24 * 3600;

/** Each for a few of the grades, from the first that sells gift bags. */
const SPECIAL = [8111, 8112, 8113];
const GRADES_EACH = 3;
const FIRST_GRADE = 2;

interface Bag {
  readonly id: number;
  /**
   * Counts what was delivered, not what was ordered.
   */
  bought: number;
}

/**
 * With day 0 the first look finds the bags out of date and draws some; with end 0 no special bag
 * is running.
 */
const bagsOf = keep<{
  dayBags: { day: number; bags: Bag[] };
  specialBag: Bag & { readonly end: number };
  /** The best grade that was celebrated by one; -1 before the first login. */
  bagGrade: number;
}>({
  dayBags: { day: 0, bags: [] },
  specialBag: { id: 0, bought: 0, end: 0 },
  bagGrade: -1,
});

const rowOf = ({ id }: Bag) => tab.Data.GiftBagTableByGiftBagID.getValue(id);

/**
 * Special bags may share the goods type, so they are left out by id; otherwise the daily draw
 * could bring them.
 */
const isForDays = ({ GiftBagID, RechargeID }: tab.GiftBagTable): boolean =>
  tab.Data.RechargeTableByID.getValue(RechargeID)?.GoodsType === RechargeGoodsType_DailyGiftBag &&
  !SPECIAL.includes(GiftBagID);

/** Others than those that are there, since the player wants them changed. */
function drawBags(player: Player): void {
  const { dayBags } = bagsOf(player);
  // This has to be read before the bags are replaced below. It also holds on a new day: the bags
  // last shown don't come back in the next draw.
  const others = tab.Data.GiftBagTable.filter(
    (row) => isForDays(row) && !dayBags.bags.some(({ id }) => id === row.GiftBagID),
  );
  dayBags.day = today();
  dayBags.bags = draw(others, A_DAY).map(({ GiftBagID }) => ({ id: GiftBagID, bought: 0 }));
}

/**
 * A list of one or none, so that `flatMap` drops a bag whose row is no longer in the table.
 */
const shown = (bag: Bag): proto.GiftBagCell[] => {
  const row = rowOf(bag);
  if (!row) return [];
  const cell = {
    GiftID: bag.id,
    MaxBuyTimes: row.LimitBuyTimes,
    BuyedTimes: bag.bought,
    Reward: rewardsOf(row.AwardIDSet, row.AwardCountSet, row.AwardTypeSet),
  };
  return [new proto.GiftBagCell(cell)];
};

function dayBagsOf(player: Player): proto.DayGiftBagInfo {
  const { dayBags } = bagsOf(player);
  // Nothing runs at midnight: the day's bags are drawn when they are first asked for. After a paid
  // refresh the day is already today's, so this doesn't draw a second time.
  if (dayBags.day !== today()) drawBags(player);
  return new proto.DayGiftBagInfo({
    GiftBags: dayBags.bags.flatMap(shown),
    ResetUTC: startOf(today() + 1),
    AdvRefreshTimes: advertsUsed(player, ADVERT),
  });
}

answer(Ptl.GetGiftBagReq, (_message, player) => {
  if (!isOpen(player, OpenFunctionName_GiftBag)) {
    // Without any data the client gets null for the day bags.
    player.send(Ptl.GetGiftBagRsp);
    return;
  }
  const { specialBag } = bagsOf(player);
  const exGratiaGiftBag = new proto.ExGratiaGiftBagInfo({
    GiftBags: specialBag.end > now() ? shown(specialBag) : [],
    EndTime: specialBag.end,
  });
  player.send(Ptl.GetGiftBagRsp, { dayGiftBag: dayBagsOf(player), exGratiaGiftBag });
});

answer(Ptl.RefreshDayGiftBagReq, ({ bAVDRefresh }, player) => {
  const result = payRefresh(player, bAVDRefresh);
  if (result === Succeed) drawBags(player);
  const dayGiftBag = result === Succeed ? dayBagsOf(player) : undefined;
  player.send(Ptl.RefreshDayGiftBagRsp, { result, dayGiftBag });
});

/**
 * Charges as it checks: a `Succeed` means that the advert or the diamonds are spent, so it is
 * called once per request and the draw must follow.
 */
function payRefresh(player: Player, byAdvert: boolean) {
  if (!isOpen(player, OpenFunctionName_GiftBag)) return GiftNotExist;
  if (byAdvert) return useAdvert(player, ADVERT) ? Succeed : AdvNotEnough;
  const { DailyGiftBagDiamondRefreshCost } = tab.Data.GetKeyValue_ConfigTable();
  const price = { [proto.ConstItemID.CTI_Diamond]: DailyGiftBagDiamondRefreshCost };
  return player.pay(price) ? Succeed : DiamondNotEnough;
}

/** Of those that are for sale. */
function bagOf(player: Player, { ID }: tab.RechargeTable): Bag | undefined {
  const { dayBags, specialBag } = bagsOf(player);
  // The special bag is for sale only until its end, the same test that decides whether it is
  // shown.
  const bags = specialBag.end > now() ? [...dayBags.bags, specialBag] : dayBags.bags;
  return bags.find((bag) => rowOf(bag)?.RechargeID === ID);
}

sell(RechargeGoodsType_DailyGiftBag, {
  // With a limit of 3 and 1 bought, 2 are left. A bag that isn't on offer has none left, which is
  // why a replaced one can't be ordered.
  left(player, goods) {
    const bag = bagOf(player, goods);
    return bag ? (rowOf(bag)?.LimitBuyTimes ?? 0) - bag.bought : 0;
  },

  /** That of a new grade lasts for a day from then on. */
  round: (player, goods) => (bagOf(player, goods) === bagsOf(player).specialBag ? 0 : today()),

  deliver(player, goods, count, _contents, isLate) {
    // It may be gone since it was ordered.
    const bag = bagOf(player, goods);
    // A late payment leaves the count alone, so it doesn't use up purchases of the bag on offer
    // now.
    if (bag && !isLate) bag.bought += count;
    // Searches the whole table and not the player's bags, so that a bag replaced since the order
    // is still paid out.
    const row = tab.Data.GiftBagTable.find(({ RechargeID }) => RechargeID === goods.ID);
    if (!row) throw new Error(`There is no gift bag for ${goods.ID}`);
    const rewards = rewardsOf(row.AwardIDSet, row.AwardCountSet, row.AwardTypeSet);
    // A random bag draws one reward for each unit, every time from the full list: a count of 3
    // makes three draws, which may repeat. Other bags give all their rewards `count` times.
    const given =
      row.GiftBAwardType === GiftBagAwardType_RandomAward
        ? Array.from({ length: count }, () => draw(rewards, 1)).flat()
        : times(count, rewards);
    player.send(Ptl.BuyGiftDayRsp, { awards: giveInGroups(player, given) });
  },

  refuse: (player) => player.send(Ptl.BuyGiftDayRsp, { result: GiftBuyTimesNotEnough }),
});

const bestGrade = ({ role }: Player): number => gradeOfScore(role.rankData.historyMaxScore);

login.on((player) => {
  const kept = bagsOf(player);
  // Happens once, as a grade is never below 0 afterwards; later logins leave the kept grade alone.
  if (kept.bagGrade < 0) kept.bagGrade = bestGrade(player);
});

// A new best grade is celebrated for a day.
rankedFight.on((player) => {
  const kept = bagsOf(player);
  const grade = bestGrade(player);
  // Leaves before the grade is noted, so a grade reached while the function is closed is still
  // celebrated by the first ranked fight after it opens.
  if (grade <= kept.bagGrade || !isOpen(player, OpenFunctionName_GiftBag)) return;
  kept.bagGrade = grade;
  // Grades 2 to 4 give place 0, 5 to 7 place 1 and 8 to 10 place 2. Grade 11 would give 3 and is
  // held at the last bag.
  const place = Math.floor((grade - FIRST_GRADE) / GRADES_EACH);
  const id = SPECIAL[Math.min(place, SPECIAL.length - 1)] ?? 0;
  // Replaces a special bag that is still running, with a fresh count and a full day.
  kept.specialBag = { id, bought: 0, end: now() + DAY };
  player.send(Ptl.PushNewExGiftBag);
});
