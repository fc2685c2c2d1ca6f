import { type BoneFrame, Picture, type PictureData } from "@/engine";
import coins from "../pictures/coins";
import gems from "../pictures/gems";
import goods from "../pictures/goods";
import tasks from "../pictures/tasks";
import type { SkeletonKind } from "../skeletons";
import { palette } from "../style";
import { rays } from "./bursts";

/** What flies to where it is counted. */
const flying: Readonly<Record<string, () => PictureData | undefined>> = {
  "spine/fly/gold": () => coins["ItemIcon/gold"],
  "spine/fly/diamond": () => gems["ItemIcon/diamond"],
  "spine/fly/roleExp": () => goods["ItemIcon/role_exp"],
  "spine/fly/taskScore": () => tasks["task/score"],
};

/** Where the pieces gather before they leave, from the hindmost to the foremost. */
const places = [
  [-52, 26],
  [50, 30],
  [0, 58],
  [-34, -34],
  [40, -30],
  [0, 0],
] as const;

/** When the figure is carried away, and when it arrives. */
const LEAVES = 0.66;
const ARRIVES = 1;

const swarm: SkeletonKind = (path) => {
  const data = flying[path]?.();
  if (!data) return null;
  const picture = new Picture(data);
  const frames = ([x, y]: readonly [number, number], i: number): readonly BoneFrame[] => [
    { at: 0, x: 0, y: 0, scale: 0.1, angle: -40 },
    { at: 0.22 + 0.03 * i, x: 1.15 * x, y: 1.15 * y + 12, scale: 0.62, angle: 8 },
    { at: LEAVES, x, y, scale: 0.55, angle: 0 },
    { at: ARRIVES, x: 0, y: 0, scale: 0.42 },
    { at: ARRIVES + 0.1, scale: 0.2, opacity: 1 },
    { at: ARRIVES + 0.12, opacity: 0 },
  ];
  const named = <T>(make: (place: readonly [number, number], i: number) => T) =>
    Object.fromEntries(places.map((place, i) => [`piece${i}`, make(place, i)]));
  return {
    bones: named(() => ({})),
    pieces: named((_, i) => ({ bone: `piece${i}`, picture })),
    animations: { idle: { duration: ARRIVES + 0.12, bones: named(frames) } },
  };
};

/** Flashes when an emote has come to the tab that keeps it, which takes as long as this. */
const LANDS = 1.39;

const landing: SkeletonKind = (path) => {
  if (path !== "spine/fly/landing") return null;
  const flash = [
    { at: LANDS, scale: 0.15, opacity: 1, angle: 0 },
    { at: LANDS + 0.2, scale: 0.6 },
    { at: LANDS + 0.5, scale: 0.5, opacity: 0, angle: 45 },
  ];
  return {
    bones: { flash: {} },
    pieces: { flash: { bone: "flash", picture: rays(palette.yellow) } },
    animations: { idle: { duration: LANDS + 0.5, bones: { flash } } },
  };
};

const flights: SkeletonKind = (path) => swarm(path) ?? landing(path);

export default flights;
