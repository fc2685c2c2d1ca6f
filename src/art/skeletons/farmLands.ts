/*
 * Finds the builder of a landscape by its exact path and calls it only when that path is asked
 * for, so nothing is built while the table is set up; unknown paths give null.
 */
import type { SkeletonParts } from "@/engine";
import { autumn } from "../farm/lands/autumn";
import { beach } from "../farm/lands/beach";
import { blossom } from "../farm/lands/blossom";
import { snow } from "../farm/lands/snow";
import type { SkeletonKind } from "../skeletons";

/** The moving landscapes that are for sale. */
const landscapes: Readonly<Record<string, () => SkeletonParts>> = {
  "spine/farm/skin/beach": beach,
  "spine/farm/skin/snow": snow,
  "spine/farm/skin/blossom": blossom,
  "spine/farm/skin/autumn": autumn,
};

const farmLands: SkeletonKind = (path) => landscapes[path]?.() ?? null;

export default farmLands;
