/*
 * Lets the player take one of two cards and shows what the taken one brings. initData stores the
 * step's score and both cards and starts the opening clip, during which setCardData and
 * enterPageAnimOver are called. A tap goes to pick, which swaps the choice for the result, sends
 * the claim and starts a second clip; the end of that clip brings up the close button. The
 * server's answer reaches hearClaim independently of the clip. node_result.active doubles as the
 * mark that a choice was made, and pick, hearSeason and hearClaim all test it.
 */
import { type Button, ClipPlayer, type Label, type Node } from "@/engine";
import { Role } from "@/Logic/Common/account/Role";
import { getCardVisibleLevel, SetItemNameColor } from "@/Logic/Common/CommonInterface";
import type { CommonItem } from "@/Logic/Common/items/CommonItem";
import { GetNewCard } from "@/Logic/Common/items/GetNewCard";
import type { ProgressBarOfCard } from "@/Logic/Common/items/ProgressBarOfCard";
import { isMissing } from "@/Logic/PullCard/awards";
import { ShowTips, showCardDetail } from "@/Logic/Utils/GameUtils";
import { PopLayer } from "@/Logic/Utils/PopLayer";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import { claimStep } from "./claims";

type Side = readonly [cardId: number, count: number];

/** Of two cards the player takes one. There is no way around the choice. */
export class SeasonRewardSelect extends PopLayer {
  /**
   * An empty spot must not close the pop-up, or the player could leave without choosing.
   */
  override notCloseWhenClickEmpty = 1;

  lbl_title!: Node;
  node_select!: Node;
  /** Left and right, as all lists here. */
  sides!: readonly Node[];
  items!: readonly CommonItem[];
  bars!: readonly ProgressBarOfCard[];
  btn_look!: readonly Button[];

  /** The chosen card. */
  node_result!: Node;
  result_item!: CommonItem;
  result_bar!: ProgressBarOfCard;
  lbl_card_name!: Label;
  lbl_quality!: Label;
  lbl_level!: Label;
  lbl_can_level_up!: Label;
  btn_close!: Button;

  /** The chosen side. */
  _request_reward_idx = 0;
  /** Of the season's step that gives the cards. Without one, the opener sees to the claim. */
  private _score = 0;
  private cards: readonly Side[] = [];
  private afterAnimation: (() => void) | null = null;
  private beforeClose: (() => void) | null = null;

  override onLoad(): void {
    Net.listenLoaclMessage(LOCAL_MESSAGE.LocalMsg_Reconnect, () => this.hide(), this);
    Net.listen(Ptl.GetRankScoreRewardRsp, this.hearClaim, this);
    Net.listen(Ptl.OpenRankRewardRsp, this.hearSeason, this);
    // The handlers look the card up at the moment of the click, so they can be set here, before
    // initData has filled in cards.
    for (const [side, button] of this.btn_look.entries())
      button.onClick = () => showCardDetail(this.cards[side]?.[0] ?? 0);
    const player = this.node_result.get(ClipPlayer);
    if (player) player.whenFinished = () => this.endPick();
  }

  /**
   * Clears both callbacks, so setCloseCallAfter and setClickClose have to be called after this,
   * not before. The close button stays hidden until endPick.
   */
  initData(score: number, left: Side, right: Side): void {
    this._score = score;
    this._request_reward_idx = 0;
    this.cards = [left, right];
    this.afterAnimation = null;
    this.beforeClose = null;
    this.lbl_title.active = true;
    this.node_select.active = true;
    this.node_result.active = false;
    this.setCloseVisible(false);
    this.node.get(ClipPlayer)?.play("SeaSonRewardSelectAppear");
  }

  /** Runs once the player has seen what the choice brings. */
  setCloseCallAfter(callback: () => void): void {
    this.afterAnimation = callback;
  }

  /** Runs before the close button closes the pop-up. */
  setClickClose(callback: () => void): void {
    this.beforeClose = callback;
  }

  setCloseVisible(visible: boolean): void {
    this.btn_close.node.active = visible;
  }

  clickClose(): void {
    // Once closing is under way another tap is dropped, so beforeClose doesn't run again.
    if (this.isClosing) return;
    this.beforeClose?.();
    this.onClickClosed();
  }

  // --- The choice. The first two are called by the animation ---

  setCardData(): void {
    for (const [side, [cardId, count]] of this.cards.entries()) {
      const item = this.items[side];
      if (!item) continue;
      item.showQualityEffect();
      item.initWithStaticId(cardId, tab.RewardType.RewardType_ItemType, count);
      item.setItemNameVisible();
      // Asked for each card separately: one side can be marked new while the other is not.
      item.spr_new_flag.node.active = isMissing(cardId);
      item.setClickCallback(() => this.pick(side));
      this.bars[side]?.setData(cardId);
    }
  }

  enterPageAnimOver(): void {
    for (const side of this.sides) side.get(ClipPlayer)?.play("season_select_card_scale");
  }

  private pick(side: number): void {
    // A side without a card gives undefined here, and the check below then drops the tap.
    const [cardId, count] = this.cards[side] ?? [];
    // Two fingers may press both.
    if (!cardId || this.node_result.active) return;
    this._request_reward_idx = side;
    if (isMissing(cardId)) {
      GetNewCard.hasCardIds.set(cardId, cardId);
      GetNewCard.showVec([cardId]);
    }
    this.lbl_title.active = false;
    this.node_select.active = false;
    // Has to be active before the claim goes out, since hearClaim ignores answers while it is not.
    // It also blocks a second pick.
    this.node_result.active = true;
    this.showResult(cardId, count);
    // With a score of 0 nothing is sent from here, and hearClaim leaves the answer to the opener's
    // claim alone as well.
    if (this._score > 0) claimStep(this._score, side);
    this.node_result
      .get(ClipPlayer)
      ?.play(side === 0 ? "card_left_to_right" : "card_right_to_left");
  }

  private showResult(cardId: number, count = 0): void {
    this.result_item.showQualityEffect();
    this.result_item.initWithStaticId(cardId);
    this.result_bar.setData(cardId, count, this.lbl_can_level_up.node);
    // A card without a row, or a quality without one, leaves its label empty instead of failing.
    const item = tab.Data.ItemTableByID.getValue(cardId);
    const quality = item && tab.Data.QualityTableByQuality.getValue(item.Quality);
    this.lbl_card_name.text = item?.Name ?? "";
    this.lbl_quality.text = quality?.QualityDescrible ?? "";
    for (const label of [this.lbl_card_name, this.lbl_quality]) SetItemNameColor(label, cardId);
    // A card that the player doesn't hold yet has no entry among the items and counts as level 1.
    const level = Role.Instance.RoleItemAtrr.getItemByStaticID(cardId)?.level ?? 1;
    const { LevelTip } = tab.Data.GetKeyValue_ConfigTable();
    this.lbl_level.text = `${getCardVisibleLevel(level, cardId)}${LevelTip}`;
  }

  /**
   * Tied to the end of the result clip and not to the server's answer, so the pop-up can be closed
   * even while the answer is still out.
   */
  private endPick(): void {
    this.setCloseVisible(true);
    this.afterAnimation?.();
  }

  /** What nobody has chosen when a season ends comes by mail. */
  private hearSeason({ fightId: endedSeason }: proto.Msg_OpenRankRewardRsp): void {
    // Closes only while the choice is open and belongs to a step. After a pick the result stays,
    // although the season has ended.
    if (endedSeason && this._score > 0 && !this.node_result.active) this.hide();
  }

  private hearClaim({ result, awards }: proto.Msg_GetRankScoreRewardRsp): void {
    if (this._score <= 0 || !this.node_result.active) return;
    if (result !== proto.Msg_GetRankScoreRewardRsp.ErrorCode.Succeed) {
      ShowTips("RewardChoiceFailed");
      this.hide();
      return;
    }
    // One card was chosen, so the first award of the first pack is the one that counts; an empty
    // answer gives 0.
    const count = awards[0]?.awards[0]?.rewardCount ?? 0;
    const { LocalMsg_PlayCardIncreaseAnim } = LOCAL_MESSAGE;
    this.scheduleOnce(() => Net.pushLoaclMessage(LocalMsg_PlayCardIncreaseAnim, count), 0.3);
  }
}
