import { proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { now } from "../time";

const { Producing, Protected, ProduceFinish } = proto.FarmProductInfo.FarmProductState;

/** What lies in a nest. How far it has come follows from the clock. */
export interface Egg {
  readonly product: number;
  finishTime: number;
  /** Each may flip it once. */
  readonly flippers: string[];
  /** Sprites that others have picked up. */
  taken: number;
}

/** Seconds between two sprites that leave the nest. */
const DROP = 300;

export const newEgg = (product: number, finishTime: number): Egg => ({
  product,
  finishTime,
  flippers: [],
  taken: 0,
});

export function kindOf({ product }: Pick<Egg, "product">): tab.FarmProductTable {
  const row = tab.Data.FarmProductTableByID.getValue(product);
  if (!row) throw new Error(`There is no egg ${product}`);
  return row;
}

export const isHatching = ({ finishTime }: Egg, time = now()): boolean => time < finishTime;

export const isFull = (egg: Egg): boolean => egg.flippers.length >= kindOf(egg).SpeedUpTopLimit;

/** `bonus`: percent more sprites. */
export function look(egg: Egg, bonus: number, time = now()) {
  const { ProduceAmount, ProduceDuration } = kindOf(egg);
  const sprites = ProduceAmount + Math.ceil((bonus * ProduceAmount) / 100);
  const protectTime = egg.finishTime + ProduceDuration / 4;
  // The owner can only harvest a nest that holds something.
  const most = Math.min(sprites - 1, Math.floor(sprites / 3));
  const gone = Math.min(most, Math.max(0, Math.floor((time - protectTime) / DROP)));
  const state = time < protectTime ? Protected : ProduceFinish;
  return {
    state: isHatching(egg, time) ? Producing : state,
    protectTime,
    inside: sprites - gone,
    outside: gone - egg.taken,
    nextDrop: gone < most ? protectTime + (gone + 1) * DROP : 0,
    /** When others find something. */
    pickableFrom: egg.taken < most ? protectTime + (egg.taken + 1) * DROP : Infinity,
  };
}

export function hurry(egg: Egg, seconds: number, time = now()): void {
  egg.finishTime = Math.max(time, egg.finishTime - seconds);
}

/** Answers how many seconds it saves. */
export function flip(egg: Egg, by: string, time = now()): number {
  const { SpeedUpDuration } = kindOf(egg);
  egg.flippers.push(by);
  hurry(egg, SpeedUpDuration, time);
  return SpeedUpDuration;
}
