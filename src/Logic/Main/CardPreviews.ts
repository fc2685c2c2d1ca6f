/*
 * Each click moves one of two counters a step on, redraws its button and sends the new value out
 * as a local message. The counters live only in this component, and nothing here goes to the
 * server. Resetting takes both back to their start values.
 */
import { type Button, Component, type Node, type Skeleton, type Sprite } from "@/engine";
import { CardDisplayType } from "@/Logic/Common/CommonInterface";
import { setTexture } from "@/Logic/Utils/GameUtils";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";

const NO_STARS = 0;
const UNMERGED = 1;

/** Two buttons that try out what stars and merging make of a card; its attributes hear of it. */
export class CardPreviews extends Component {
  btn_strength!: Button;
  btn_synthesis!: Button;
  spr_strength!: Sprite;
  spr_synthesis!: Sprite;
  /** A child for each star. */
  node_star!: Node;
  sp_strength!: Skeleton;

  private strength = NO_STARS;
  private synthesis = UNMERGED;

  /**
   * Draws the start values directly instead of through the setters, so that no messages go out on
   * load.
   */
  override onLoad(): void {
    this.sp_strength.node.active = false;
    this.showStars();
    this.showMerges();
  }

  /** After the last star, none. */
  onClickStrength(): void {
    const { CardStrenghtMaxLv } = tab.Data.GetKeyValue_ConfigTable();
    // With a maximum of 3 the clicks give 1, 2, 3, 0 and then 1 again.
    this.setStrength(this.strength < CardStrenghtMaxLv ? this.strength + 1 : NO_STARS);
  }

  onClickSynthesis(): void {
    const { CardSynthesisMaxLv } = tab.Data.GetKeyValue_ConfigTable();
    // This round begins at 1 instead of 0: with a maximum of 3 it runs 2, 3, 1.
    this.setSynthesis(this.synthesis < CardSynthesisMaxLv ? this.synthesis + 1 : UNMERGED);
  }

  resetStrengthAndSynthesisBtn(): void {
    // A counter already at its start value is left alone, which spares a needless update message.
    // The reset message follows in either case, after those updates.
    if (this.strength !== NO_STARS) this.setStrength(NO_STARS);
    if (this.synthesis !== UNMERGED) this.setSynthesis(UNMERGED);
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_ResetCardState);
  }

  private setStrength(level: number): void {
    this.strength = level;
    this.showStars();
    // Going back to no stars plays no effect.
    if (level > NO_STARS) this.sparkle();
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_UpdateCardStrengthLv, {
      displayState: CardDisplayType.CARD_DISPLAY_TYPE_STAR_UPLV,
      curLv: level,
    });
  }

  private setSynthesis(level: number): void {
    this.synthesis = level;
    this.showMerges();
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_UpdateCardSynthesisLv, {
      displayState: CardDisplayType.CARD_DISPLAY_TYPE_SYNTHESIS,
      curLv: level,
    });
  }

  private showStars(): void {
    const { strength, node_star } = this;
    const row = tab.Data.CardStrengthLvTableByLevel.getValue(strength);
    setTexture(this.spr_strength, row?.IconPath);
    node_star.active = strength > NO_STARS;
    // The index counts from 0, so a strength of 2 lights children 0 and 1 and turns the others
    // off.
    for (const [i, star] of node_star.children.entries()) star.active = i < strength;
  }

  private showMerges(): void {
    const row = tab.Data.CardSynthesisLvTableByLevel.getValue(this.synthesis);
    setTexture(this.spr_synthesis, row?.IconPath);
  }

  private sparkle(): void {
    const { sp_strength: light } = this;
    light.node.active = true;
    // Set before playing, so that the node is hidden again as soon as the effect has run through.
    light.whenCompleted = () => {
      light.node.active = false;
    };
    light.play("idle2");
  }
}
