import { proto } from "@/Protocol/client_protocol";

const { NormalAllianceHotspring, SpeicalAllianceHotspring } = proto.AllianceHotspringType;

/* Where there is water, for the layout and for the server, which checks each move. */

export const POOL_WIDTH = 560;

/** Of the layers in which people move; below the last of them there is no water any more. */
export const poolHeights = {
  [NormalAllianceHotspring]: 470,
  [SpeicalAllianceHotspring]: 290,
} as const;

/** Of whoever bathes, from the middle and, downwards, from the top. */
export interface Spot {
  readonly x: number;
  readonly y: number;
}

/** Nobody comes nearer to the sides and the top. */
const SIDE = 70;
const TOP = 120;
/** How near to the bottom of each pool they come. */
export const bottoms = { [NormalAllianceHotspring]: 210, [SpeicalAllianceHotspring]: 100 } as const;

const clamp = (value: number, least: number, most: number): number =>
  Math.trunc(Math.max(least, Math.min(most, value)));

/** The nearest place in the water. */
export const inWater = (pool: proto.AllianceHotspringType, { x, y }: Spot): Spot => ({
  x: clamp(x, SIDE - POOL_WIDTH / 2, POOL_WIDTH / 2 - SIDE),
  y: clamp(y, bottoms[pool] - poolHeights[pool], -TOP),
});
