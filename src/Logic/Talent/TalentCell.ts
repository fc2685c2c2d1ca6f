/*
 * Draws one talent of a tier and puts a point on it when it is tapped. `setView` stores the tier,
 * the place and the mode, and the taps work from these, so it has to run first. `onAdd` edits the
 * point lists from `Talent` in place, then sends local messages instead of redrawing the cell
 * itself.
 */
import { palette } from "@/art/style";
import { type ClipPlayer, Component, type Label, type Node } from "@/engine";
import { getNumberText } from "@/Logic/Common/CardAttrClass/numberText.rules";
import { ItemTips } from "@/Logic/Common/items/ItemTips";
import { ShowTips } from "@/Logic/Utils/GameUtils/tips";
import { proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import { Talent } from "./Talent";
import type { TalentIcon } from "./TalentIcon";
import { pointsOn, talentValue } from "./talent.rules";

/** A talent, with the points on it. */
export class TalentCell extends Component {
  face!: TalentIcon;
  lbl_count!: Label;
  lbl_value!: Label;
  lbl_desc!: Label;
  /** Around a special talent that is active. */
  glow!: readonly Node[];
  shine!: ClipPlayer;
  light!: ClipPlayer;

  private tier: tab.TalentTierTable | null = null;
  private place = 0;
  private inChallenge = false;

  /** Points on the tier of that number. */
  static getCurFloorTotalPoint(tier: number, inChallenge: boolean): number {
    // Tiers count from 1, the list from 0. A tier that the list doesn't reach yet has 0 points.
    return pointsOn(Talent.getTalentEmlments(inChallenge)?.[tier - 1]);
  }

  /** A tier opens once the one before it is full. */
  static isOpen({ Tier }: tab.TalentTierTable, inChallenge: boolean): boolean {
    // The first tier has no row before it, so it is open from the start.
    const previous = tab.Data.TalentTierTableByTier.getValue(Tier - 1);
    return (
      !previous || TalentCell.getCurFloorTotalPoint(Tier - 1, inChallenge) === previous.MaxPoint
    );
  }

  setView(points: number, tier: tab.TalentTierTable, place: number, inChallenge: boolean): void {
    // Must come before `talent` is read, as that getter looks up the stored tier and place.
    Object.assign(this, { tier, place, inChallenge });
    const { talent } = this;
    if (!talent) return;
    const isSpecial = talent.Type === tab.TalentType.TalentType_Special;
    const isActive = points > 0;
    this.face.show(talent);
    this.face.setGray(!isActive);
    this.lbl_count.text = ` ${points}/${tier.MaxPoint} `;
    this.lbl_value.text = isSpecial ? "" : `+${getNumberText(talentValue(talent.ID, points))}%`;
    this.lbl_desc.text = talent.Tips;
    for (const text of [this.lbl_value, this.lbl_desc])
      text.node.color = isActive ? palette.good : palette.text;
    for (const part of this.glow) part.active = isSpecial && isActive;
    if (isSpecial && isActive) this.shine.play();
    else this.shine.stop();
  }

  private get talent(): tab.TalentTable | undefined {
    return tab.Data.TalentTableByID.getValue(this.tier?.Item[this.place] ?? 0);
  }

  showTips(): void {
    ItemTips.show(this.lbl_desc.node, this.talent?.Tips ?? "");
  }

  /** Points only ever come: from those left, or else from another talent of the tier. */
  onAdd(): void {
    const { tier, place, inChallenge } = this;
    const talents = Talent.getTalentEmlments(inChallenge);
    if (!tier || !talents) return;
    // Stands before the lists are filled up, so that a refused tap leaves them unchanged.
    if (!TalentCell.isOpen(tier, inChallenge)) {
      ShowTips("OnlyActiveOpenTalent");
      return;
    }
    // The lists may be shorter than the table. Missing tiers and places are filled in so that the
    // indices below exist.
    while (talents.length < tier.Tier) talents.push(new proto.TalenItem());
    const { points } = talents[tier.Tier - 1]!;
    while (points.length < tier.Item.length) points.push(0);
    const own = points[place] ?? 0;
    const total = points.reduce((sum, count) => sum + count, 0);
    // At its top the talent stays as it is, yet both messages below still go out.
    if (own < tier.MaxPoint) {
      const hasNoneLeft = Talent._curLeftPoint <= 0;
      // Equal sums mean that no other talent of the tier has a point to give.
      if (hasNoneLeft && total === own) {
        ShowTips("TalentCountNotEnough");
        return;
      }
      if (hasNoneLeft || total >= tier.MaxPoint) {
        // One is always found for counts of 0 or more, since here `total` is above `own`. A full
        // tier of 17 with [9, 8, 0] becomes [8, 8, 1] for the third talent.
        const other = points.findIndex((count, i) => i !== place && count > 0);
        points[other]!--;
      }
      points[place] = own + 1;
      this.flash();
    }
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_TalentRefreshLeftPoint);
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_TalentRefreshCellList, tier.Tier - 1);
  }

  private flash(): void {
    const { light } = this;
    // The light is inactive between taps, so it is switched on to play and off again at the end.
    light.node.active = true;
    light.whenFinished = () => {
      light.node.active = false;
    };
    light.play("PressLight");
  }
}
