/*
 * Turns a farm into the records that clients read: its base data, one egg, or a nest with the egg
 * in it. nestInfoOf leaves the egg to eggInfoOf.
 */
import { proto } from "@/Protocol/client_protocol";
import { type Egg, look } from "./eggs";
import { bonusOf, type Farm, guestsToday, isUnlocked, levelOf } from "./Farm";

const { Locked, Unlock } = proto.FarmSlot.FarmSlotState;

export const baseInfoOf = (farm: Farm, roleName: string): proto.FarmBaseInfo =>
  new proto.FarmBaseInfo({
    roleName,
    farmName: farm.name,
    farmLevel: levelOf(farm),
    farmExp: farm.exp,
    skinID: farm.skin,
    productSkinID: farm.spriteSkin,
    todayVisit: guestsToday(farm),
    totalLikes: farm.likes,
    ProductionAddition: bonusOf(farm),
  });

/** `reader`: role id of who asks. Owners don't flip their own eggs. */
export function eggInfoOf(farm: Farm, egg: Egg, reader: string): proto.FarmProductInfo {
  const { state, protectTime, nextDrop, inside, outside } = look(egg, bonusOf(farm));
  // Each reader may flip an egg once: whoever is among the flippers gets canSpeedUp false. Their
  // number is also speedUpTimes.
  return new proto.FarmProductInfo({
    state,
    protectTime,
    productID: egg.product,
    finishTime: egg.finishTime,
    nextDropOutTime: nextDrop,
    canSpeedUp: !egg.flippers.includes(reader),
    speedUpTimes: egg.flippers.length,
    innerProductCount: inside,
    outProductCount: outside,
  });
}

/**
 * Nests count from 0, slots from 1: nest 0 is slot 1. A nest without an egg has info null, locked
 * or not.
 */
export function nestInfoOf(farm: Farm, nest: number, reader: string): proto.FarmSlot {
  const egg = farm.nests[nest];
  return new proto.FarmSlot({
    slotID: nest + 1,
    state: isUnlocked(farm, nest) ? Unlock : Locked,
    info: egg ? eggInfoOf(farm, egg, reader) : null,
  });
}
