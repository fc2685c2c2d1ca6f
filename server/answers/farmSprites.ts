/*
 * Gathers sprites, spends them on cards, and runs the lucky cat that puts sprites aside. A pick-up
 * goes to gatherAtHome or gatherAt; both only work out a result and an amount, and the handler
 * credits the currency in one place. The harvest at home also fills the cat's store, which the
 * player can empty only while the cat is active, and a purchase prolongs that time.
 */
import { cardsOfSeason } from "@/Logic/cardpool/cardsOfSeason.rules";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { answer } from "../answer";
import { brings, worthOf } from "../economy";
import { farmOf, harvest, hasFarm, hasFarmAt, levelOf, pickUp, spritesOf } from "../farm/Farm";
import { farmerToday, PICK_UPS } from "../farm/farmer";
import { farmAt, ownFarm, tellOfChange } from "../farm/places";
import { gain } from "../occasions";
import { countDeed } from "../players/deeds";
import { sell } from "../players/deliveries";
import type { Player } from "../players/Player";
import { keep } from "../players/PlayerData";
import { itemReward } from "../players/rewards";
import { now } from "../time";
import type { World } from "../World";

const Picked = proto.Msg_FarmAutoPickUpRsp.ErrorCode;
const Exchanged = proto.Msg_FarmShopExchangeRsp.ErrorCode;
const Received = proto.Msg_ReceiveFarmStoreRsp.ErrorCode;
const Activated = proto.Msg_FarmStoreBuyRsp.ErrorCode;
const { CTI_FarmCurrency } = proto.ConstItemID;
const { TaskFinishType_FarmHatchCount, TaskFinishType_FarmPickUpWizard } = tab.TaskFinishType;

const config = () => tab.Data.GetKeyValue_ConfigTable();

/** The lucky cat: it keeps what was put into it also while it isn't active. */
const catOf = keep<{ luckyCat: { sprites: number; until: number } }>({
  luckyCat: { sprites: 0, until: 0 },
});

// Four nests on average, with an egg of eight hours twice a day.
brings("nests", "farm", ({ cups }) => {
  // A missing row counts as 0, so the nests are then worth nothing. Otherwise 4 nests with 2 eggs
  // each make 8 times the worth of one egg's sprites per day.
  const { ProduceAmount = 0 } = tab.Data.FarmProductTableByID.getValue(4) ?? {};
  return hasFarmAt(cups) ? 4 * 2 * worthOf(itemReward(CTI_FarmCurrency, ProduceAmount)) : 0;
});

// The handlers below don't touch spritesGained themselves; it grows only here, by the farm
// currency among the amounts that gain announces.
gain.on((player, amounts) => {
  for (const [id, count] of amounts)
    if (id === CTI_FarmCurrency) spritesOf(player).spritesGained += count;
});

// --- Getting them ---

interface Gathered {
  readonly result: proto.Msg_FarmAutoPickUpRsp.ErrorCode;
  /**
   * Credited by the handler whatever the result says, so a refusal that is to bring nothing has to
   * carry 0.
   */
  readonly sprites: number;
}

function gatherAtHome(player: Player): Gathered {
  const { eggs, sprites } = harvest(ownFarm(player));
  // Without eggs neither the cat nor the hatching deed gets anything.
  if (eggs === 0) return { result: Picked.Failed, sprites };
  const { luckyCat } = catOf(player);
  // The cat's share comes on top and isn't taken from the player: of 101 sprites the player gets
  // 101 and the cat 50 more. What exceeds the limit is lost: with a limit of 1000 and 980 in
  // store, only 20 of those 50 are kept.
  const half = Math.floor(sprites / 2);
  luckyCat.sprites = Math.min(config().FarmStoreLimitAmount, luckyCat.sprites + half);
  countDeed(player, TaskFinishType_FarmHatchCount, eggs);
  return { result: Picked.Succeed, sprites };
}

/** All that lies outside. */
function gatherAt(roleID: string, player: Player, world: World): Gathered {
  const day = farmerToday(player);
  // Who has no farm can't gather at others' either.
  const place = hasFarm(player) ? farmAt(world, player, roleID) : null;
  if (!place) return { result: Picked.Failed, sprites: 0 };
  if (day.farmPickUps >= PICK_UPS) return { result: Picked.SelfTopLimit, sprites: 0 };
  // Comes after the checks, so a refused visitor leaves the other farm untouched.
  const sprites = pickUp(place.farm);
  // Somebody else was faster.
  if (sprites === 0) return { result: Picked.TargetTopLimit, sprites };
  // Counted only now, so coming too late doesn't use up one of the day's pick-ups.
  day.farmPickUps++;
  tellOfChange(player, place, { sprites });
  countDeed(player, TaskFinishType_FarmPickUpWizard);
  return { result: Picked.Succeed, sprites };
}

answer(Ptl.FarmAutoPickUpReq, ({ roleID }, player, world) => {
  const isAtHome = roleID === player.role.id;
  const { result, sprites } = isAtHome ? gatherAtHome(player) : gatherAt(roleID, player, world);
  player.add({ [CTI_FarmCurrency]: sprites });
  // This is the player's own farm also after a visit elsewhere, read after the gathering so that
  // experience and level are current.
  const farm = farmOf(player);
  player.send(Ptl.FarmAutoPickUpRsp, {
    result,
    roleID,
    amount: sprites,
    farmExp: farm.exp,
    farmLevel: levelOf(farm),
  });
});

// --- Spending them ---

/** Golden heroes come with their season. */
function canExchange(player: Player, cardID: number, exchangeID: number): boolean {
  const card = tab.Data.CardTableByID.getValue(cardID);
  const quality = tab.Data.ItemTableByID.getValue(cardID)?.Quality;
  // Only a card that the player already owns can be exchanged for, and special cards never.
  if (!card || card.Type === tab.CardType.CardType_Special || !player.item(cardID)) return false;
  const isInPool =
    quality !== tab.ItemQuality.ItemQuality_Golden ||
    cardsOfSeason(player.role.rankData.fightId, quality).includes(cardID);
  // Each exchange serves a single quality, one below its ID: exchange 3 takes only cards of
  // quality 2.
  return isInPool && quality === exchangeID - 1;
}

answer(Ptl.FarmShopExchangeReq, ({ exchangeID, amount, cardID }, player) => {
  const reply = (result: proto.Msg_FarmShopExchangeRsp.ErrorCode) =>
    player.send(Ptl.FarmShopExchangeRsp, { result });
  // An unknown exchange gets the price 0 and is refused below, so it can't hand out cards for
  // nothing.
  const price = tab.Data.FarmShopExchangeTableByID.getValue(exchangeID)?.CostItemCount ?? 0;
  if (price <= 0 || amount < 1) return reply(Exchanged.Failed);
  if (!canExchange(player, cardID, exchangeID)) return reply(Exchanged.CardNotExist);
  // The whole amount is paid at once: 3 cards at 200 cost 600. If pay refuses, no card is given.
  if (!player.pay({ [CTI_FarmCurrency]: amount * price })) return reply(Exchanged.ItemNotEnough);
  const rewards = player.give([itemReward(cardID, amount)]);
  player.send(Ptl.FarmShopExchangeRsp, { result: Exchanged.Succeed, rewards });
});

// --- The lucky cat ---

answer(Ptl.GetFarmStoreInfoReq, (_message, player) => {
  const { sprites: amount, until: activeTime } = catOf(player).luckyCat;
  player.send(Ptl.GetFarmStoreInfoRsp, { amount, activeTime });
});

answer(Ptl.ReceiveFarmStoreReq, (_message, player) => {
  const { luckyCat } = catOf(player);
  const { sprites: amount } = luckyCat;
  // The last moment still counts, as until may equal now. An empty store is reported as Failed
  // even when the cat isn't active as well.
  if (luckyCat.until < now() || amount === 0) {
    const result = amount === 0 ? Received.Failed : Received.NotActive;
    player.send(Ptl.ReceiveFarmStoreRsp, { result });
    return;
  }
  // The amount was copied out above, so the store can be emptied before the sprites are credited.
  luckyCat.sprites = 0;
  player.add({ [CTI_FarmCurrency]: amount });
  player.send(Ptl.ReceiveFarmStoreRsp, { result: Received.Succeed, amount });
});

sell(tab.RechargeGoodsType.RechargeGoodsType_FarmStore, {
  // Whoever has a farm can buy without limit, others not at all.
  left: (player) => (hasFarm(player) ? Number.MAX_SAFE_INTEGER : 0),
  deliver(player, _goods, count) {
    const { luckyCat } = catOf(player);
    // Time that is left isn't lost. With a duration of 500 and two bought at 1000, an until of
    // 1600 becomes 2600, while one that ran out at 400 becomes 2000.
    luckyCat.until = Math.max(now(), luckyCat.until) + count * config().FarmStoreActiveDuration;
    player.send(Ptl.FarmStoreBuyRsp, { result: Activated.Succeed, activeTime: luckyCat.until });
  },
});
