/*
 * Fills the popup for one emote, plays it after a short wait and sends the purchase on request.
 * initData has to come first: it stores the two ids that the request needs and the comparison of
 * diamonds with the price that onClickBuy goes by. The timer and a tap on the stage both end in
 * playEmotion, which reads the stored id.
 */
import { palette } from "@/art/style";
import type { Label, Node } from "@/engine";
import { Role } from "@/Logic/Common/account/Role";
import { playEmote, showEmote } from "@/Logic/EmotionStore/emotes";
import { ShowTips } from "@/Logic/Utils/GameUtils";
import { PopLayer } from "@/Logic/Utils/PopLayer";
import { Ptl } from "@/Protocol/client_protocol";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";

/** Shows an emote, and asks before it is bought. */
export class BuyEmotionConfirm extends PopLayer {
  lbl_emotion_name!: Label;
  /** A tap on it plays the emote again. */
  node_emotion!: Node;
  node_emotion_idle!: Node;
  node_play_emotion!: Node;
  lbl_cost!: Label;

  private _emotion_id = 0;
  private _goods_idx = 0;
  private _bHaveEnoughDiamond = true;

  override onLoad(): void {
    this.node_emotion.on("touch-end", () => this.playEmotion(), this);
  }

  initData(emotionId: number, goodsIndex: number): void {
    this._emotion_id = emotionId;
    this._goods_idx = goodsIndex;
    const emote = tab.Data.EmojiTableByID.getValue(emotionId);
    this.lbl_emotion_name.text = emote?.Name ?? "";
    const price = tab.Data.GetKeyValue_ConfigTable().BuyEmotionGoodsPrice;
    // Equality is enough: at a price of 200, 199 diamonds fall short and 200 will do. The price's
    // colour and onClickBuy share this result.
    this._bHaveEnoughDiamond = Role.Instance.Diamond >= price;
    this.lbl_cost.text = price;
    this.lbl_cost.node.color = this._bHaveEnoughDiamond ? palette.text : palette.bad;
    showEmote(this.node_emotion_idle, emotionId);
    this.scheduleOnce(() => this.playEmotion(), 0.6);
  }

  private playEmotion(): void {
    playEmote(this.node_play_emotion, this._emotion_id);
  }

  onClickBuy(): void {
    if (this.isClosing) return;
    if (!this._bHaveEnoughDiamond) {
      ShowTips("DiamondNotEnough");
      return;
    }
    Net.requestOnce(Ptl.BuyEmotionReq, {
      goodsIdx: this._goods_idx,
      emotionID: this._emotion_id,
    });
    // The popup goes at once, without waiting for the server's answer.
    this.setVisible(false);
  }
}
