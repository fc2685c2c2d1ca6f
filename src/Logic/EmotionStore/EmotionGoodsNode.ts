/*
 * Shows one emote for sale and opens the question whether to buy it. initData fills the cell and
 * may be called again for a refresh; the moving figure follows after a pause. A local message
 * makes the cell with the matching index play its emote, on a second holder above the idle
 * figure's own fields.
 */
import { Component, type Label, type Node } from "@/engine";
import { ShopMain } from "@/Logic/shop/ShopMain";
import { openPopup } from "@/Logic/Utils/GameUtils";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import { playEmote, showEmote } from "./emotes";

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

  /**
   * No emote yet: the first initData with another id counts as new and builds the figure.
   */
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
    // A refresh with the same emote, such as after buying, ends here and keeps the figure that is
    // already moving.
    if (!isNew) return;
    this.idle.destroyAllChildren();
    // The id is read when the timer fires, so a cell given another emote during the pause shows
    // the later one.
    this.scheduleOnce(() => showEmote(this.idle, this.emotionID), PAUSE);
  }

  changeBuyState(isBought: boolean): void {
    this.bought.active = isBought;
    this.price.active = !isBought;
  }

  /** One of the shop's emotes at a time calls for attention. */
  private play(index: number): void {
    // The message reaches every cell that listens, so each compares the index with its own; a
    // hidden one stays still. The emote plays without its sound.
    if (index === this.index && this.node.activeInTree)
      playEmote(this.preview, this.emotionID, false);
  }

  async onClick(): Promise<void> {
    // The visible mark doubles as the state: what is bought can't be bought again.
    if (this.bought.active) return;
    ShopMain.oripos = this.node.toWorld();
    const question = await openPopup("prefab/BuyEmotionConfirm");
    question?.initData(this.emotionID, this.index);
  }
}
