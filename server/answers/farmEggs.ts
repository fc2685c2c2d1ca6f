/*
 * Takes an egg through its time in the nest: it is laid, cleared away, or hurried by diamonds, by
 * items or by a visitor's flip. An egg holds the time at which it is finished, and hurrying acts
 * on the egg itself. Slots in messages count from 1 and nests from 0. Each request is checked in
 * full before anything is paid, and the farm changes only after the payment.
 */
import { Ptl, proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { answer } from "../answer";
import { type Egg, flip, hurry, isFull, isHatching, newEgg } from "../farm/eggs";
import { hasFarm, isUnlocked } from "../farm/Farm";
import { eggInfoOf } from "../farm/info";
import { farmAt, ownFarm, tellOfChange } from "../farm/places";
import { countDeed } from "../players/deeds";
import type { Player } from "../players/Player";
import { now } from "../time";

const Produced = proto.Msg_FarmProduceRsp.ErrorCode;
const Cleared = proto.Msg_FarmClearRsp.ErrorCode;
const Bought = proto.Msg_FarmOwnerSpeedUpRsp.ErrorCode;
const Used = proto.Msg_FarmOwnerAccelerateItemRsp.ErrorCode;
const Flipped = proto.Msg_FarmProductSpeedUpRsp.ErrorCode;
const { CTI_Diamond } = proto.ConstItemID;
const { TaskFinishType_FarmStrokeEgg } = tab.TaskFinishType;

/** Seconds by which what the client showed may be off. */
const TOLERANCE = 2;

const config = () => tab.Data.GetKeyValue_ConfigTable();

/** What is finished can't be hurried or cleared: it may have hatched while the player was asked. */
function hatchingEgg(player: Player, slotID: number): Egg | null {
  // Slot 0 or one past the end finds no egg, and so gives null like an empty nest.
  const egg = ownFarm(player).nests[slotID - 1];
  return egg && isHatching(egg) ? egg : null;
}

answer(Ptl.FarmProduceReq, ({ slotID, productID }, player) => {
  const farm = ownFarm(player);
  const nest = slotID - 1;
  const row = tab.Data.FarmProductTableByID.getValue(productID);
  // The best score ever reached counts, not the present one, so a product once unlocked stays so
  // when the score falls. The nest must be empty, or the egg in it would be lost.
  const mayLay =
    row &&
    hasFarm(player) &&
    row.UnlockScore <= player.role.rankData.historyMaxScore &&
    isUnlocked(farm, nest) &&
    !farm.nests[nest];
  if (!mayLay) {
    player.send(Ptl.FarmProduceRsp, { result: Produced.Failed, slotID, productID });
    return;
  }
  const egg = newEgg(productID, now() + row.ProduceDuration);
  farm.nests[nest] = egg;
  const info = eggInfoOf(farm, egg, player.role.id);
  player.send(Ptl.FarmProduceRsp, { result: Produced.Succeed, slotID, productID, info });
});

answer(Ptl.FarmClearReq, ({ slotID }, player) => {
  // The egg is looked up first, so an empty nest or a finished egg costs nothing.
  const isCleared =
    hatchingEgg(player, slotID) !== null && player.pay({ [CTI_Diamond]: config().FarmRemoveCost });
  if (isCleared) ownFarm(player).nests[slotID - 1] = null;
  player.send(Ptl.FarmClearRsp, { result: isCleared ? Cleared.Succeed : Cleared.Failed, slotID });
});

/** What finishing costs with so many seconds left. */
const priceFor = (seconds: number): number =>
  Math.max(1, Math.ceil(seconds / config().FarmDiamondAccelerateUnitTime));

answer(Ptl.FarmOwnerSpeedUpReq, ({ slotID, amount }, player) => {
  const reply = (result: proto.Msg_FarmOwnerSpeedUpRsp.ErrorCode) =>
    player.send(Ptl.FarmOwnerSpeedUpRsp, { result, slotID });
  const egg = hatchingEgg(player, slotID);
  // The client sends the price that it showed, while the time went on. At one diamond per 60
  // seconds and 121 seconds left, 119 seconds cost 2 and 123 cost 3, so both amounts are right.
  const left = egg ? egg.finishTime - now() : 0;
  const isRight = priceFor(left - TOLERANCE) <= amount && amount <= priceFor(left + TOLERANCE);
  if (!egg || !isRight) return reply(Bought.Failed);
  // The player pays what was shown, even where the server's own sum is one more or less.
  if (!player.pay({ [CTI_Diamond]: amount })) return reply(Bought.NotEnoughMoney);
  // The time that is left, all of it: whatever was paid within the tolerance, the egg is finished
  // now.
  hurry(egg, left);
  reply(Bought.Succeed);
});

answer(Ptl.FarmOwnerAccelerateItemReq, ({ slotID, itemID, amount }, player) => {
  const reply = (result: proto.Msg_FarmOwnerAccelerateItemRsp.ErrorCode) =>
    player.send(Ptl.FarmOwnerAccelerateItemRsp, { result, slotID, itemID, amount });
  const egg = hatchingEgg(player, slotID);
  // Only items with a row here hurry an egg. Without this check any item could be named as the
  // payment.
  const row = tab.Data.FarmAccelerateTableByID.getValue(itemID);
  if (!egg || !row || amount < 1) return reply(Used.Failed);
  if (!player.pay({ [itemID]: amount })) return reply(Used.NotEnoughItem);
  // The seconds add up: three items of 600 take off 1800.
  hurry(egg, amount * row.AccelerateTime);
  reply(Used.Succeed);
});

/** However often the client asks for it, each visitor flips an egg once. */
answer(Ptl.FarmProductSpeedUpReq, ({ roleID, slotID }, player, world) => {
  const { id } = player.role;
  const place = farmAt(world, player, roleID);
  const egg = place?.farm.nests[slotID - 1];
  const refuse = (result: proto.Msg_FarmProductSpeedUpRsp.ErrorCode) =>
    player.send(Ptl.FarmProductSpeedUpRsp, { result, roleID, slotID });
  // The order decides which reason the visitor is told. An egg that is finished says so even to
  // someone who has flipped it before.
  if (!place || roleID === id || !hasFarm(player)) return refuse(Flipped.Failed);
  if (!egg) return refuse(Flipped.NotExist);
  if (!isHatching(egg)) return refuse(Flipped.Finished);
  if (egg.flippers.includes(id)) return refuse(Flipped.Failed);
  if (isFull(egg)) return refuse(Flipped.SlotTopLimit);
  // The egg is flipped while the arguments are put together, so the change is made before anyone
  // is told, and the seconds are those that the flip gave.
  tellOfChange(player, place, { nest: slotID - 1, seconds: flip(egg, id) });
  countDeed(player, TaskFinishType_FarmStrokeEgg);
  // Only now, so that the reply shows the egg after the flip.
  const info = eggInfoOf(place.farm, egg, id);
  player.send(Ptl.FarmProductSpeedUpRsp, { result: Flipped.Succeed, roleID, slotID, info });
});
