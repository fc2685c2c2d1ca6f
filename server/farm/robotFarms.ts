import { proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { Random } from "../fight/Random";
import type { Player } from "../players/Player";
import { keep } from "../players/PlayerData";
import { cupsOfRobot } from "../robots";
import { now, startOf, today } from "../time";
import { type Egg, kindOf, newEgg } from "./eggs";
import { emptyFarm, type Farm, hasFarmAt, isUnlocked } from "./Farm";
import { farmerOf } from "./farmer";

/*
 * A robot's farm is what its number and the clock say: every fifteen hours the robot comes home,
 * harvests and lays eggs. Only what a player has changed there is kept, with that player.
 */

const HOUR = 3600;
const ROUND = 15 * HOUR;

/** Hatched and safe after ten hours: a third of the time some ten sprites have left the first nest. */
const FIRST_EGG = 4;

const CUPS_A_LEVEL = 150;

/** As many as anybody has friends: there are robots without end. */
const MOST_CHANGED = 50;

const { CTI_Farm_Skin_1, CTI_Farm_Sprite_Skin_Default } = proto.ConstItemID;

interface Change {
  /** When the robot had come home. */
  readonly since: number;
  /** By nest. */
  readonly eggs: Readonly<Record<number, Egg>>;
}

const changesBy = keep<{ robotFarms: Record<string, Change> }>({ robotFarms: {} });

const numberOf = (id: string): number => Number(id.slice(1));

/** The last one. */
function homecomingOf(id: string): number {
  const ahead = new Random(numberOf(id)).below(ROUND);
  return now() - ((now() + ahead) % ROUND);
}

/** That it has ever harvested. */
export function spritesOfRobot(id: string): number {
  const level = hasFarmAt(cupsOfRobot(id)) ? cupsOfRobot(id) / CUPS_A_LEVEL : 0;
  return tab.Data.FarmLevelExpTable.findLast(({ Level }) => Level <= level)?.Exp ?? 0;
}

/** As that player finds it. */
export function robotFarm(visitor: Player, id: string): Farm {
  const farm = { ...emptyFarm(), exp: spritesOfRobot(id) };
  if (!hasFarmAt(cupsOfRobot(id))) return farm;
  const number = numberOf(id);
  const since = homecomingOf(id);
  const change = changesBy(visitor).robotFarms[id];
  for (const nest of farm.nests.keys()) {
    const egg = (change?.since === since && change.eggs[nest]) || eggIn(nest, since, id);
    const isLaid = egg.finishTime - kindOf(egg).ProduceDuration <= now();
    if (isLaid && isUnlocked(farm, nest)) farm.nests[nest] = egg;
  }
  if (number % 3 === 0) farm.skin = CTI_Farm_Skin_1 + (number % 4);
  if (farm.skin) farm.skins.push(farm.skin);
  farm.spriteSkin = CTI_Farm_Sprite_Skin_Default + (number % 3);
  farm.likes = (number % 50) + (farmerOf(visitor).liked.includes(id) ? 1 : 0);
  const guests = Math.floor((5 * (now() - startOf(today()))) / (24 * HOUR));
  farm.guests = {
    day: today(),
    ids: Array.from({ length: guests }, (_, i) => `r${number + 1 + i}`),
  };
  return farm;
}

/**
 * All but the first hatch when the robot is about to come home, and are safe until then, also if the
 * player has flipped them.
 */
function eggIn(nest: number, since: number, id: string): Egg {
  const longest = tab.Data.FarmProductTable.findLast(
    ({ UnlockScore, ProduceDuration }) =>
      UnlockScore <= cupsOfRobot(id) && 1.25 * ProduceDuration <= ROUND,
  );
  const product = nest === 0 ? FIRST_EGG : (longest?.ID ?? FIRST_EGG);
  const { ProduceDuration, SpeedUpDuration } = kindOf({ product });
  const hatchedAfter = nest === 0 ? ProduceDuration : ROUND + SpeedUpDuration - ProduceDuration / 4;
  return newEgg(product, since + hatchedAfter);
}

/** Until the robot comes home. */
export function keepChanges(visitor: Player, id: string, { nests }: Farm): void {
  const kept = changesBy(visitor);
  const eggs = Object.fromEntries(
    [...nests.entries()].flatMap(([nest, egg]) =>
      egg && (egg.flippers.length > 0 || egg.taken > 0) ? [[nest, egg]] : [],
    ),
  );
  const others = Object.entries(kept.robotFarms).filter(
    ([other, { since }]) => other !== id && homecomingOf(other) === since,
  );
  const change = { since: homecomingOf(id), eggs };
  kept.robotFarms = Object.fromEntries([...others, [id, change]].slice(-MOST_CHANGED));
}
