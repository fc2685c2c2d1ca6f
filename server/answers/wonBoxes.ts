/*
 * Answers what the client asks about won boxes: listing, unlocking, reserving, opening, skipping
 * the wait and choosing a reward. The boxes belong to the player's record, and the handlers name
 * them by position. Opening has two ways in, an unlocked state or a payment through skipWait, and
 * both end in open, which gives the contents and frees the position.
 */
import { diamondsFor, isWorthAnAdvert, secondsToOpen } from "@/Logic/Main/rankBoxes/box.rules";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { answer } from "../answer";
import { useAdvert } from "../players/adverts";
import { choose } from "../players/choices";
import type { Player } from "../players/Player";
import { boxReward } from "../players/rewards";
import { boxesOf, reserveBox, sendBoxes, takeBox, unlockBox } from "../players/wonBoxes";
import { now } from "../time";

const { Unlocked } = proto.RankBoxData.BoxState;
const { AdvertPosType_AccelerateOpenBox } = tab.AdvertPosType;
/**
 * The usual opening and the choice answer with the common codes; skipping has its own, which can
 * also say that diamonds are lacking.
 */
const Opened = proto.CommonErrorCode;
const OpenedNow = proto.Msg_ImmediatelyOpenRankBoxRsp.ErrorCode;

answer(Ptl.GetRankPackageInfoReq, (_message, player) => sendBoxes(player));

// The client asks for the boxes after each of these, and sees there what came of it.
answer(Ptl.UnlockRankBoxReq, ({ boxPosIndex }, player) => {
  unlockBox(player, boxPosIndex);
  player.send(Ptl.UnlockRankBoxRsp);
});

answer(Ptl.ReserveRankBoxReq, ({ boxPosIndex }, player) => {
  reserveBox(player, boxPosIndex);
  player.send(Ptl.ReserveRankBoxRsp);
});

answer(Ptl.OpenRankBoxReq, ({ boxPosIndex }, player) => {
  // A position that is empty or out of range has no state, so it counts as not ready.
  const isReady = boxesOf(player)[boxPosIndex]?.state === Unlocked;
  const rewards = isReady ? open(player, boxPosIndex) : [];
  const result = isReady ? Opened.Succeed : Opened.Failed;
  player.send(Ptl.OpenRankBoxRsp, { result, boxPosIndex, rewards });
});

answer(Ptl.ImmediatelyOpenRankBoxReq, ({ boxPosIndex, openType }, player) => {
  // The payment comes first, and without its success the box stays where it is.
  const result = skipWait(player, boxPosIndex, openType);
  const rewards = result === OpenedNow.Succeed ? open(player, boxPosIndex) : [];
  player.send(Ptl.ImmediatelyOpenRankBoxRsp, { result, rewards });
});

answer(Ptl.BoxAwardSelectReq, ({ awardIndex, selectIndex }, player) => {
  const result = choose(player, awardIndex, selectIndex) ? Opened.Succeed : Opened.Failed;
  player.send(Ptl.BoxAwardSelectRsp, { result });
});

/** Lets the player pay for what a box still takes. */
function skipWait(player: Player, position: number, type: proto.OpenRankBoxType) {
  const box = boxesOf(player)[position];
  const row = box && tab.Data.BoxTableByBoxID.getValue(box.boxId);
  // Without a box at that position, or without a row for it, this ends before anything is charged.
  if (!row) return OpenedNow.Failed;
  // A box that hasn't begun counts with its whole time, so it can be skipped as well.
  const seconds = secondsToOpen(box, row, now(), player.role.rankData.buffEndUTC);
  // The order matters: the time is checked first, so a box that takes too long doesn't use up one
  // of the day's adverts.
  if (type === proto.OpenRankBoxType.ORB_AD)
    return isWorthAnAdvert(seconds) && useAdvert(player, AdvertPosType_AccelerateOpenBox)
      ? OpenedNow.Succeed
      : OpenedNow.Failed;
  // For example 601 s left cost 2 diamonds.
  const price = { [proto.ConstItemID.CTI_Diamond]: diamondsFor(seconds) };
  return player.pay(price) ? OpenedNow.Succeed : OpenedNow.NotEnoughDiamond;
}

function open(player: Player, position: number): proto.RewardSimpleInfo[] {
  // The boxId has to be read before takeBox empties the position. Callers must have checked the
  // state or taken the payment, as nothing is checked here.
  const rewards = player.give([boxReward(boxesOf(player)[position]?.boxId ?? 0)]);
  takeBox(player, position);
  return rewards;
}
