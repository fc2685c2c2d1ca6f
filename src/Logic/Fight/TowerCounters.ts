/*
 * Shows small numbers beside a tower's level, such as a count, a percentage or the enemies it
 * holds. The constructor reads the tower's table row and makes only the displays whose ID there is
 * above 0; labels exist at once, while percentages wait for a prefab. The setters can therefore be
 * called on any tower and before loading ends: they keep the count and pass over a display that
 * isn't there. Percentages and the limit depend on the tower's present levels, so they need a
 * refresh when these change.
 */
import { palette, textOutline } from "@/art/style";
import { Label, Node, runAction, scaleTo, sequence, stopActions, type Vec2 } from "@/engine";
import { SkillLvUpAttr } from "@/Logic/Common/CardAttrClass/SkillLvUpAttr.rules";
import { CardDisplayType } from "@/Logic/Common/CommonInterface/constants.rules";
import { LoadPreNode } from "@/Logic/Utils/GameUtils";
import { tab } from "@/Table/table_gen";
import type { Tower } from "./Tower";
import { TowerCompoundLv } from "./TowerCompoundLv";

const { CardExtraAttrType } = tab;
const { CARD_DISPLAY_TYPE_SYNTHESIS } = CardDisplayType;

/** Beside the level: no card has more than one. */
const PLACE: Vec2 = { x: -6, y: -28 };

/** Numbers that some cards carry on the board besides their level. */
export class TowerCounters {
  /**
   * The last count, by which setSameCount tells a rise from a fall.
   */
  private sameCount = 0;
  /**
   * Kept so that a count that comes before the prefab is shown once it has loaded.
   */
  private sameDamageUpCount = 0;
  private blackHoleCount = 0;
  private lblSameCount: Label | null = null;
  private lblBlackHole: Label | null = null;
  private sameLvDamageUp: TowerCompoundLv | null = null;
  private flameGain: TowerCompoundLv | null = null;

  constructor(private readonly tower: Tower) {
    const { BlackHoleAbsorbSkill, SameLvSkill, SameLvSelfSkill, FlameGainID } = tower.Table;
    if (BlackHoleAbsorbSkill > 0) this.lblBlackHole = this.addCounter();
    if (SameLvSkill > 0) this.lblSameCount = this.addCounter();
    if (SameLvSelfSkill > 0) this.loadSameLvDamageUp();
    if (FlameGainID > 0) this.loadFlameGain();
  }

  private addCounter(): Label {
    const label = new Node().add(Label);
    label.setStyle({ fontSize: 26, lineHeight: 26, bold: true, outline: textOutline });
    label.node.position = PLACE;
    label.node.color = palette.highlight;
    // The size at rest, to which the pop in setSameCount returns.
    label.node.setScale(0.75);
    this.tower.addSign(label.node);
    return label;
  }

  private async loadPercentage(): Promise<TowerCompoundLv | null> {
    const percentage = await LoadPreNode("prefab/TowerCompoundLv", TowerCompoundLv);
    // Nothing is added to a tower that has gone during the load; the callers then keep null and
    // their display stays away.
    if (!percentage || !this.tower.valid) return null;
    percentage.node.position = PLACE;
    this.tower.addSign(percentage.node);
    return percentage;
  }

  private async loadSameLvDamageUp(): Promise<void> {
    this.sameLvDamageUp = await this.loadPercentage();
    if (this.sameDamageUpCount > 0) this.setSameLvDamageUp(this.sameDamageUpCount);
  }

  private async loadFlameGain(): Promise<void> {
    this.flameGain = await this.loadPercentage();
    // Refreshes made before the prefab came had no label to write to, so the value is worked out
    // again here.
    this.refreshFlameGain();
  }

  /** What a row of the level-up table comes to for the tower as it stands. */
  private valueOf(rowId: number, type: tab.CardExtraAttrType): number | null {
    const row = tab.Data.SkillLvUpTableByID.getValue(rowId);
    // Without a row each caller decides: the damage bonus goes blank, the flame gain keeps its
    // text and the black hole its colour.
    if (!row) return null;
    const { CardId, cardLv, strengthLv, Level } = this.tower;
    return new SkillLvUpAttr(CardId, type).calcAttrFromSkillLvUpTab(
      row,
      cardLv,
      strengthLv,
      Level,
      CARD_DISPLAY_TYPE_SYNTHESIS,
      false,
    );
  }

  /** How many of its level stand on its side. */
  setSameCount(count: number): void {
    const label = this.lblSameCount;
    if (label) {
      // A tower alone on its side shows no number.
      label.node.active = count > 1;
      label.text = `x${count}`;
      // Only a rise pops: from 2 to 3 it does, from 3 to 2 just the text changes.
      if (count > 1 && count > this.sameCount) {
        // A pop still running would pull at the scale together with the new one.
        stopActions(label.node);
        // Larger, it would touch the levels beside it.
        runAction(label.node, sequence(scaleTo(0.25, 1), scaleTo(0.25, 0.75)));
      }
    }
    this.sameCount = count;
  }

  setSameLvDamageUp(count: number): void {
    this.sameDamageUpCount = count;
    // The way to the value goes from the tower's skill to that skill's buff, and from there to a
    // row of the level-up table; a gap on the way looks up row 0.
    const skill = tab.Data.SkillTableByID.getValue(this.tower.Table.SameLvSelfSkill);
    const buff = tab.Data.BuffTableByID.getValue(skill?.BuffID ?? 0);
    const type = CardExtraAttrType.CardExtraAttrType_SameLevelDamageUp;
    const value = this.valueOf(buff?.ValueID ?? 0, type);
    // One decimal is kept even for whole numbers: 12 becomes "12.0%".
    this.sameLvDamageUp?.setData(value === null ? "" : `${value.toFixed(1)}%`);
  }

  /** The tower's strength has changed. */
  refreshSameLvDamageUp(): void {
    this.setSameLvDamageUp(this.sameDamageUpCount);
  }

  refreshFlameGain(): void {
    const type = CardExtraAttrType.CardExtraAttrType_VarkelFireSea;
    const value = this.valueOf(this.tower.Table.FlameGainID, type);
    if (value !== null) this.flameGain?.setData(`${value.toFixed(1)}%`);
  }

  /** How many enemies it holds. Red once there is no room for more. */
  setBlackHoleAbsorbNumber(count = this.blackHoleCount): void {
    // Called without a count, it keeps the old one and only checks it against the limit again,
    // which may have changed with the tower's level.
    this.blackHoleCount = count;
    const label = this.lblBlackHole;
    if (!label) return;
    label.text = count === 0 ? "" : count;
    const skill = tab.Data.SkillTableByID.getValue(this.tower.Table.BlackHoleAbsorbSkill);
    const type = CardExtraAttrType.CardExtraAttrType_AbsorbLimit;
    const limit = this.valueOf(skill?.BlackHoleAbsortCountID ?? 0, type);
    // With a limit of 5, four enemies still get the good colour and the fifth brings the bad one.
    if (limit !== null) label.node.color = count < limit ? palette.good : palette.bad;
  }
}
