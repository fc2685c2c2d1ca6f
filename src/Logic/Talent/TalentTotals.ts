/*
 * Fills two lists from a map of points by talent id. Talents without points are left out, and an
 * empty list gets one line that says so. When lines are merged, the first talent of an attribute
 * makes the cell and later ones add to its value.
 */
import { Component, type Node, type Prefab } from "@/engine";
import { tab } from "@/Table/table_gen";
import type { TalentTotalCell } from "./TalentTotalCell";
import { talentValue } from "./talent.rules";

const { TalentType_Status, TalentType_Special } = tab.TalentType;
/**
 * An id that has no row in the talent table, which makes a cell show its empty part.
 */
const NONE = -1;

/** What some talents come to: first those that raise a value, then the special ones. */
export class TalentTotals extends Component {
  statusList!: Node;
  specialList!: Node;
  statusPrefab!: Prefab<TalentTotalCell>;
  specialPrefab!: Prefab<TalentTotalCell>;

  /** Points by talent. `merged`: talents that raise the same share a line. */
  show(points: ReadonlyMap<number, number>, merged: boolean): void {
    for (const list of [this.statusList, this.specialList]) list.destroyAllChildren();
    // Keeps the order of the map, which is also the order of the lines.
    const shown = [...points].filter(([, count]) => count > 0);
    const ofType = (type: tab.TalentType) =>
      shown.filter(([id]) => tab.Data.TalentTableByID.getValue(id)?.Type === type);

    const cells: TalentTotalCell[] = [];
    for (const [id, count] of ofType(TalentType_Status)) {
      const attribute = tab.Data.TalentTableByID.getValue(id)?.AttrDesc;
      // Without `merged` this is false, and so every talent gets a line of its own. With it, 2
      // points at 1.5 and 1 point at 2 for one attribute give a single +5%.
      const same = merged && cells.find((cell) => cell.getAttrType() === attribute);
      if (same) same.addValue(talentValue(id, count));
      else cells.push(addCell(this.statusPrefab, this.statusList, id, count));
    }
    // Takes the special prefab even in this list.
    if (cells.length === 0) addCell(this.specialPrefab, this.statusList, NONE);

    const special = ofType(TalentType_Special);
    for (const [id, count] of special) addCell(this.specialPrefab, this.specialList, id, count);
    if (special.length === 0) addCell(this.specialPrefab, this.specialList, NONE);
  }
}

function addCell(
  prefab: Prefab<TalentTotalCell>,
  list: Node,
  id: number,
  points = 0,
): TalentTotalCell {
  const cell = prefab.instantiate();
  list.addChild(cell.node);
  cell.setView(id, points);
  return cell;
}
