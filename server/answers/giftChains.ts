/*
 * Runs chains of gifts that are open for a limited time and are had strictly in order, free ones
 * by a claim and the others by a purchase. When the player is at rest, newly earned chains are
 * handed on as offers; a chain gets its end only when its offer comes up. From then on the one
 * count `taken` decides what is shown, what can be claimed and what is for sale.
 */
import { rewardsOf } from "@/Logic/Common/items/rewardsOf.rules";
import { GiftState, giftsOf } from "@/Logic/Offers/giftState.rules";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { answer } from "../answer";
import { atRest } from "../occasions";
import { timesDone } from "../players/deeds";
import { sell } from "../players/deliveries";
import { offer, onOffer } from "../players/newOffers";
import type { Player } from "../players/Player";
import { keep } from "../players/PlayerData";
import { now } from "../time";

const { Successed, Failed } = proto.Msg_GetLimitedTimeGiftRewardRsp.ErrorCode;
const { TaskFinishType_FightWinCount, TaskFinishType_HeroZhaoHuanChouKa } = tab.TaskFinishType;

/** Seconds. */
const DURATION = 3 * 24 * 3600;

/** By chain: when it is earned. */
const conditions: Readonly<Record<number, (player: Player) => boolean>> = {
  1: (player) => timesDone(player, TaskFinishType_FightWinCount) >= 10,
  2: (player) => timesDone(player, TaskFinishType_HeroZhaoHuanChouKa) >= 50,
  3: ({ role }) => role.level >= 10,
};

interface Chain {
  readonly id: number;
  readonly end: number;
  /**
   * Both how many gifts were had and the index of the next one.
   */
  taken: number;
}

/**
 * An id stays in `earnedChains` for good, so no chain is earned twice. Ended chains stay in
 * `giftChains` too and are filtered out on reading.
 */
const chainsOf = keep<{ earnedChains: number[]; giftChains: Chain[] }>({
  earnedChains: [],
  giftChains: [],
});

function earn(player: Player): void {
  const { earnedChains } = chainsOf(player);
  for (const [id, isMet] of Object.entries(conditions)) {
    if (earnedChains.includes(Number(id)) || !isMet(player)) continue;
    // Noted before the chain begins, or each later rest would offer it again while it waits.
    earnedChains.push(Number(id));
    offer(player, "chain", Number(id));
  }
}
atRest.on(earn);

// May run days after the chain was earned, so the time is counted from here and the player gets
// all of it.
onOffer("chain", (player, id) => {
  const chain = { id, end: now() + DURATION, taken: 0 };
  chainsOf(player).giftChains.push(chain);
  player.send(Ptl.NewLimitedTimeGiftRewardPush, { newGift: infoOf(chain) });
});

/**
 * With one of three gifts taken, the states are Taken, Available and Locked.
 */
const infoOf = ({ id, end, taken }: Chain): proto.LimitedTimeGiftInfo =>
  new proto.LimitedTimeGiftInfo({
    giftType: id,
    endTimeUtc: end,
    giftStatus: new Map(
      giftsOf(id).map(({ ID }, i) => [
        ID,
        i < taken ? GiftState.Taken : i === taken ? GiftState.Available : GiftState.Locked,
      ]),
    ),
  });

/**
 * A chain closes at the second of its end, or earlier once its last gift is taken.
 */
const openChains = (player: Player): Chain[] =>
  chainsOf(player).giftChains.filter(
    ({ id, end, taken }) => now() < end && taken < giftsOf(id).length,
  );

/** The chain whose next gift it is. */
const chainFor = (player: Player, giftId: number): Chain | undefined =>
  openChains(player).find(({ id, taken }) => giftsOf(id)[taken]?.ID === giftId);

/**
 * Claims and purchases both end here, so the client gets the same answer for either.
 */
function take(player: Player, chain: Chain, giftId: number): void {
  const gift = tab.Data.LimitedTimeGiftTableByID.getValue(giftId);
  if (!gift) return;
  // Must precede `infoOf`, so that the answer already shows the next gift as available.
  chain.taken++;
  const { LTAwardID, LTAwardCnt, LTAwardType } = gift;
  const rewards = player.give(rewardsOf(LTAwardID, LTAwardCnt, LTAwardType));
  player.send(Ptl.GetLimitedTimeGiftRewardRsp, {
    result: Successed,
    rewards,
    giftId,
    giftStatus: infoOf(chain),
  });
}

answer(Ptl.GetLimitedTimeGiftDataReq, (_message, player) => {
  player.send(Ptl.GetLimitedTimeGiftDataRsp, { data: openChains(player).map(infoOf) });
});

answer(Ptl.GetLimitedTimeGiftRewardReq, ({ giftId }, player) => {
  const chain = chainFor(player, giftId);
  // An unknown gift gives undefined, not 0, and is refused like one that has to be bought.
  const isFree = tab.Data.LimitedTimeGiftTableByID.getValue(giftId)?.LTRechargeID === 0;
  if (chain && isFree) take(player, chain, giftId);
  else player.send(Ptl.GetLimitedTimeGiftRewardRsp, { result: Failed, giftId });
});

sell(tab.RechargeGoodsType.RechargeGoodsType_LimitedTime, {
  // Never more than one, as each gift is sold once and only when it is next.
  left: (player, { ID }) => (chainFor(player, ID) ? 1 : 0),
  deliver(player, { ID }) {
    // It counts when it was ordered: by now the chain may have ended.
    const chain = chainsOf(player).giftChains.find(
      ({ id, taken }) => giftsOf(id)[taken]?.ID === ID,
    );
    if (chain) take(player, chain, ID);
  },
});
