import { Component, type Label, type Node, type Sprite, type Touch } from "@/engine";
import { CardNodeState, getCardVisibleLevel } from "@/Logic/Common/CommonInterface";
import { setGray, setTexture } from "@/Logic/Utils/GameUtils";
import { tab } from "@/Table/table_gen";
import { drawCardFace, drawCardJob } from "./cardFace";
import { openCardPage, showCores } from "./cardPage";

/** How much larger than a level the words are that say where a card can be won. */
const HINT_SCALE = 1;

/** The frame of a head goes around the picture, that of a card lies on its edge. */
const HEAD_FRAME_SCALE = 1.2;

/**
 * Any player's card, by its own id. It is also what players look like to each other: the card that
 * they have chosen as their head, in their frame.
 */
export class PlayerCard extends Component {
  spr_bg!: Sprite;
  spr_portrait!: Sprite;
  spr_frame!: Sprite;
  node_card_level!: Node;
  lbl_lv_fixed_tip!: Label;
  lbl_lv!: Label;
  node_mvp_flag!: Node;
  node_job!: Node;
  spr_job!: Sprite;
  lbl_cardName!: Label;

  private staticId = 0;
  private level = 0;
  private isSelf = false;
  private isHead = true;
  private canTouch = true;
  private callback: (() => void) | null = null;
  private showsLevel = true;
  private coreLevels: readonly number[] = [];

  override onLoad(): void {
    this.spr_job.node.on("touch-end", () => this.showCardDetail(), this);
    this.spr_portrait.node.on("touch-end", (touch) => this.tap(touch), this);
  }

  // --- What it shows ---

  /** Wears what the player has put on this card. `frameId` is the item of an avatar's frame. */
  initData(
    staticId: number,
    level: number,
    isSelf: boolean,
    isHead = false,
    mvp = 0,
    frameId = 0,
  ): void {
    this.show(staticId, level, isSelf, isHead, mvp, frameId);
  }

  /** Without a skin the same as `initData`. */
  initSkinData(staticId: number, skinId: number, level: number, isSelf: boolean): void {
    this.show(staticId, level, isSelf, false, 0, 0, skinOf(skinId));
  }

  /** Wears the skin or, without one, none. */
  initSkinCardData(
    staticId: number,
    skinId: number,
    level: number,
    isSelf: boolean,
    isHead = false,
    mvp = 0,
    frameId = 0,
  ): void {
    this.show(staticId, level, isSelf, isHead, mvp, frameId, skinOf(skinId) ?? null);
  }

  private show(
    staticId: number,
    level: number,
    isSelf: boolean,
    isHead: boolean,
    mvp: number,
    frameId: number,
    skin?: tab.ItemTable | null,
  ): void {
    this.staticId = staticId;
    this.level = level;
    this.isSelf = isSelf;
    this.isHead = isHead;
    this.setMvpFlagVisible(staticId === mvp);
    drawCardFace(this, staticId, skin);
    this.setHeadFrame(tab.Data.ItemTableByID.getValue(frameId)?.Icon);
    this.setCardLevel();
  }

  setHeadandFrame(staticId: number, level: number, isSelf: boolean, frame: string): void {
    this.show(staticId, level, isSelf, true, 0, 0);
    this.setHeadFrame(frame);
  }

  /** Without one, the frame of the card's quality stays. */
  private setHeadFrame(path = ""): void {
    this.spr_frame.node.setScale(path === "" ? 1 : HEAD_FRAME_SCALE);
    setTexture(this.spr_frame, path);
  }

  /** A face of some quality without a card. */
  reset(quality: tab.ItemQuality): void {
    this.isHead = false;
    this.canTouch = true;
    this.spr_portrait.picture = null;
    this.setMvpFlagVisible(false);
    this.hideLevel();
    const row = tab.Data.QualityTableByQuality.getValue(quality);
    setTexture(this.spr_frame, row?.QualityFrame);
    setTexture(this.spr_bg, row?.QualityBG);
  }

  setJOb(): void {
    drawCardJob(this, this.staticId);
  }

  /** Tells cards apart that the player lacks, with the grade from which on they can be won. */
  setRecommendDeckState(owned: boolean): void {
    this.setGray(!owned);
    const rank = tab.Data.CardTableByID.getValue(this.staticId)?.UnlockRankLevel ?? 0;
    this.node_card_level.active = !owned && rank > 0;
    this.lbl_lv_fixed_tip.node.active = false;
    if (rank <= 0) return;
    this.lbl_lv.text = tab.Data.GetKeyValue_ConfigTable().RankTextTip + rank;
    this.node_card_level.setScale(HINT_SCALE);
  }

  // --- Single parts ---

  setCardLevel(): void {
    this.node_card_level.active = this.showsLevel && !this.isHead;
    if (this.node_card_level.active)
      this.lbl_lv.text = getCardVisibleLevel(this.level, this.staticId);
  }

  /** As it is, where `initData` takes the card's own level. */
  setLevel(level: number): void {
    this.lbl_lv.text = level;
    this.lbl_lv_fixed_tip.text = "";
  }

  hideLevel(): void {
    this.node_card_level.active = false;
  }

  /** Before the card is set. */
  setVisibleLevel(visible: boolean): void {
    this.showsLevel = visible;
  }

  setMvpFlagVisible(visible: boolean): void {
    this.node_mvp_flag.active = visible;
  }

  setGray(gray: boolean): void {
    for (const part of [this.spr_frame, this.spr_portrait, this.spr_bg]) setGray(part, gray);
  }

  // --- Touches ---

  setCanTouch(canTouch: boolean): void {
    this.canTouch = canTouch;
  }

  /** Takes the place of the page about the card. */
  setCallback(callback: () => void): void {
    this.callback = callback;
  }

  /** For the page about the card. */
  setOtherCoresLevel(coreLevels: readonly number[]): void {
    this.coreLevels = coreLevels;
  }

  private tap(touch: Touch): void {
    if (this.isHead || !this.canTouch) return;
    if (this.callback) {
      this.callback();
      return;
    }
    touch.stop();
    this.showCardDetail();
  }

  async showCardDetail(): Promise<void> {
    const { staticId, level, isSelf, coreLevels } = this;
    const page = await openCardPage();
    if (!page) return;
    page.setCardData(staticId, CardNodeState.CARD_NODE_STATE_UNOWN, level);
    showCores(page, { staticId, level, isSelf, coreLevels });
  }
}

const skinOf = (skinId: number): tab.ItemTable | undefined =>
  tab.Data.ItemTableByID.getValue(skinId);
