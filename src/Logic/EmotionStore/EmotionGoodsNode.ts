import { Component, isValid, type Label, type Node } from "@/engine";
import { EmojiPlayer } from "@/Logic/Common/EmojiPlayer";
import { ShopMain } from "@/Logic/shop/ShopMain";
import { CreateSpine, openPopup } from "@/Logic/Utils/GameUtils";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";

/** Before it begins to move: the shop has enough to build when it opens. */
const PAUSE = 2;

/** An emote that the shop sells. */
export class EmotionGoodsNode extends Component {
  bought!: Node;
  price!: Node;
  lbcost!: Label;
  lbname!: Label;
  idle!: Node;
  preview!: Node;

  private emotionID = 0;
  private index = 0;

  override onLoad(): void {
    Net.listenLoaclMessage(LOCAL_MESSAGE.LocalMsg_PlayEmotionGoods, this.play, this);
  }

  initData(emotionID: number, isBought: boolean, index: number): void {
    const isNew = emotionID !== this.emotionID;
    this.emotionID = emotionID;
    this.index = index;
    this.changeBuyState(isBought);
    this.lbcost.text = tab.Data.GetKeyValue_ConfigTable().BuyEmotionGoodsPrice;
    const emote = tab.Data.EmojiTableByID.getValue(emotionID);
    if (emote) this.lbname.text = emote.Name;
    if (!isNew) return;
    this.idle.destroyAllChildren();
    this.scheduleOnce(() => this.showIdle(), PAUSE);
  }

  changeBuyState(isBought: boolean): void {
    this.bought.active = isBought;
    this.price.active = !isBought;
  }

  private async showIdle(): Promise<void> {
    const id = this.emotionID;
    const emote = tab.Data.EmojiTableByID.getValue(id);
    const figure = emote && (await CreateSpine(emote.SpineID));
    if (!figure) return;
    if (!isValid(this) || id !== this.emotionID) {
      figure.node.destroy();
      return;
    }
    this.idle.destroyAllChildren();
    this.idle.addChild(figure.node);
    figure.play("idle", true);
  }

  /** One of the shop's emotes at a time calls for attention. */
  private async play(index: number): Promise<void> {
    if (index !== this.index || !this.node.activeInTree) return;
    const player = await EmojiPlayer.play(this.emotionID, false);
    if (!player) return;
    if (!isValid(this)) {
      player.node.destroy();
      return;
    }
    player.node.name = `emojiPlayer${this.emotionID}`;
    this.preview.destroyAllChildren();
    this.preview.addChild(player.node);
  }

  async onClick(): Promise<void> {
    if (this.bought.active) return;
    ShopMain.oripos = this.node.toWorld();
    const question = await openPopup("prefab/BuyEmotionConfirm");
    question?.initData(this.emotionID, this.index);
  }
}
