/*
 * Sells boxes that hold copies of one card of the player's choice. One kind is put out by a call
 * to offerOptionalBox and runs for a limited time, the other starts anew every week. The choice is
 * stored on the box, and left asks for it before the box can be bought; deliver then marks the box
 * as bought, which ends its sale. Both kinds go through the same functions, which differ by kind
 * in where the box is kept and what ends it.
 */
import { cardsOfSeason, qualityOfPool } from "@/Logic/cardpool/cardsOfSeason.rules";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { answer } from "../answer";
import { sell } from "../players/deliveries";
import { isOpen } from "../players/gates";
import type { Player } from "../players/Player";
import { keep, keepThisWeek } from "../players/PlayerData";
import { itemReward, times } from "../players/rewards";
import { nextWeek, now, thisWeek } from "../time";

const { RechargeGoodsType_OptionalBox, RechargeGoodsType_WeeklyOptionalBox } =
  tab.RechargeGoodsType;
const { OpenFunctionName_NewCuston } = tab.OpenFunctionName;

/** For one card of the player's choice. */
interface Box {
  /** 0 until there is one. */
  readonly outTimeStamp: number;
  /**
   * 0 until a card is chosen, and so long the box can't be bought.
   */
  cardId: number;
  /**
   * Any value above 0 ends the sale.
   */
  buyTimeStamp: number;
}

const none: Box = { outTimeStamp: 0, cardId: 0, buyTimeStamp: 0 };

const boxOf = keep<{ optionalBox: Box }>({ optionalBox: none });
const weeklyBoxOf = keepThisWeek<{ weeklyOptionalBox: Box }>({ weeklyOptionalBox: none });

/** On the shop's main page, in place of an earlier one. */
export function offerOptionalBox(player: Player): void {
  // A new object, so a card chosen later isn't written into the shared default. It also clears the
  // choice and the purchase of the earlier box.
  boxOf(player).optionalBox = { ...none, outTimeStamp: now() };
}

const kinds = [RechargeGoodsType_OptionalBox, RechargeGoodsType_WeeklyOptionalBox] as const;
type Kind = (typeof kinds)[number];

/** Until it is bought. */
function isForSale(player: Player, kind: Kind): boolean {
  const { outTimeStamp, buyTimeStamp } = kept(player, kind);
  if (buyTimeStamp > 0) return false;
  const { CustomizedBoxTerm } = tab.Data.GetKeyValue_ConfigTable();
  // The weekly box depends on its gate alone, as its outTimeStamp isn't set here. The other ends
  // with its term: put out at 1000 with a term of 500, it is for sale up to 1499.
  return kind === RechargeGoodsType_WeeklyOptionalBox
    ? isOpen(player, OpenFunctionName_NewCuston)
    : now() < outTimeStamp + CustomizedBoxTerm;
}

const kept = (player: Player, kind: Kind): Box =>
  kind === RechargeGoodsType_OptionalBox
    ? boxOf(player).optionalBox
    : weeklyBoxOf(player).weeklyOptionalBox;

/**
 * The kind is known from the recharge, so each row is judged by the recharge that it points to. A
 * table without a fitting row throws.
 */
function rowOf(kind: Kind): tab.OptionalBoxTable {
  const row = tab.Data.OptionalBoxTable.find(
    ({ RechargeID }) => tab.Data.RechargeTableByID.getValue(RechargeID)?.GoodsType === kind,
  );
  if (!row) throw new Error(`There is no box of the kind ${kind}`);
  return row;
}

/**
 * The id is made from the kind, so comparing it with the one that the client sends back finds the
 * kind again.
 */
const shown = (player: Player, kind: Kind): proto.OptionalBoxData =>
  new proto.OptionalBoxData({ id: `box-${kind}`, boxId: rowOf(kind).ID, ...kept(player, kind) });

answer(Ptl.CustomizedInfoReq, (_message, player) => {
  const [main, weekly] = kinds;
  // The main box is left out once it is bought or over. The weekly one is sent in either case,
  // with the time of its purchase.
  player.send(Ptl.CustomizedInfoRsp, {
    optionalBoxes: isForSale(player, main) ? [shown(player, main)] : [],
    nextWeekRefreshTime: nextWeek(),
    weeklyOptionalBoxed: [shown(player, weekly)],
  });
});

// The client calls every box a weekly one: only the id tells.
answer(Ptl.OptionalBoxOptCardReq, ({ id, cardId }, player) => {
  const kind = kinds.find((kind) => shown(player, kind).id === id);
  // An unknown id, a box no longer for sale or a card from outside the pool gets no answer, and an
  // earlier choice stays.
  if (!kind || !isForSale(player, kind)) return;
  const quality = qualityOfPool(rowOf(kind).PoolID);
  if (!cardsOfSeason(player.role.rankData.fightId, quality).includes(cardId)) return;
  kept(player, kind).cardId = cardId;
  player.send(Ptl.OptionalBoxOptCardRsp, { id, cardId });
});

for (const kind of kinds)
  sell(kind, {
    left: (player) => (isForSale(player, kind) && kept(player, kind).cardId > 0 ? 1 : 0),

    // deliver gives what is in the list handed to it and doesn't look at the current choice again.
    contents: (player) => [itemReward(kept(player, kind).cardId, rowOf(kind).CardCount)],

    // Tells one offer from the next: the main box by the time it was put out, the weekly one by
    // its week.
    round: (player) =>
      kind === RechargeGoodsType_OptionalBox ? kept(player, kind).outTimeStamp : thisWeek(),

    deliver(player, _goods, count, contents, isLate) {
      // A late order still brings its cards, but leaves the current box unmarked and so for sale.
      if (!isLate) kept(player, kind).buyTimeStamp = now();
      player.send(Ptl.BuyOptionalBoxNotice, { rewards: player.give(times(count, contents)) });
    },
  });
