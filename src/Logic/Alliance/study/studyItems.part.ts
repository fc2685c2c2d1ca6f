/*
 * Builds a row of item slots 90 apart, centred in its root: with five slots, x would run from -180
 * to 180.
 */
import { prefab } from "@/engine";
import { simpleItem } from "@/kit";
import { ITEMS_IN_A_ROW, NewAllianceStudyStageCell } from "./NewAllianceStudyStageCell";

export const ITEMS_WIDTH = 540;

export const studyItems = prefab(
  NewAllianceStudyStageCell,
  { width: ITEMS_WIDTH, height: 100 },
  (_, root) => ({
    slots: Array.from({ length: ITEMS_IN_A_ROW }, (_, i) =>
      simpleItem(root, { x: 90 * (i - (ITEMS_IN_A_ROW - 1) / 2), size: 82, named: false }),
    ),
  }),
);
