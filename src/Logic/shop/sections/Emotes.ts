/*
 * Shows the emotes on sale and, while a local message has switched it on, picks a random one to
 * play every few seconds. The choice goes out as a local message with an index, so the cells are
 * not called directly. Purchases are marked in the shared shop data as well as on the cell, which
 * keeps them marked after the next render.
 */
import type { Label, Node } from "@/engine";
import { Role } from "@/Logic/Common/account/Role";
import type { EmotionGoodsNode } from "@/Logic/EmotionStore/EmotionGoodsNode";
import { Countdown } from "@/Logic/Utils/Countdown";
import { setTimeTXT } from "@/Logic/Utils/GameUtils";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { ShopSection } from "./ShopSection";

/** Seconds after which another emote plays. */
const PAUSE = 4;

/** Emotes for diamonds, other ones each day. */
export class Emotes extends ShopSection {
  cells!: readonly EmotionGoodsNode[];
  node_emotion_goods_allBought!: Node;
  lbl_emotion_refresh_time!: Label;

  private readonly untilNew = new Countdown(
    this,
    (left) => setTimeTXT(this.lbl_emotion_refresh_time, left),
    // The daily specials, which change at the same time, ask for the new ones.
    () => {},
  );

  override listen(): void {
    Net.listen(Ptl.BuyEmotionRsp, this.onBought, this);
    Net.listenLoaclMessage(LOCAL_MESSAGE.LocalMsg_SetPlayEmotionTimer, this.setPlaying, this);
  }

  override render({ emotionList, specialNextRefreshTime }: proto.Msg_GetShopInfoRsp): void {
    for (const [i, cell] of this.cells.entries()) {
      const goods = emotionList[i];
      if (goods) cell.initData(goods.emotionID, goods.bBought, i);
      // Goods fill the cells from the front, so the visible ones are always the first; playOne
      // relies on this.
      cell.node.active = goods !== undefined;
    }
    this.node.active = true;
    // Bought emotes remain in the list with their mark, so the label depends on an empty list and
    // not on the marks.
    this.node_emotion_goods_allBought.active = emotionList.length === 0;
    this.untilNew.start(specialNextRefreshTime);
  }

  private setPlaying(on: boolean): void {
    // Both calls must get the same function object, which is why playOne is a field; a closure
    // made on the spot could not be unscheduled.
    if (on) this.schedule(this.playOne, PAUSE);
    else this.unschedule(this.playOne);
  }

  private readonly playOne = (): void => {
    // With 2 of 3 cells showing, the index is 0 or 1. Cells under a hidden parent do not count, so
    // a closed section plays nothing.
    const shown = this.cells.filter(({ node }) => node.activeInTree).length;
    if (shown === 0) return;
    const index = Math.floor(Math.random() * shown);
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_PlayEmotionGoods, index);
  };

  private onBought({ result, goodsIdx }: proto.Msg_BuyEmotionRsp): void {
    if (result !== proto.Msg_BuyEmotionRsp.ErrorCode.Succeed) return;
    const goods = Role.Instance.shopData?.emotionList[goodsIdx];
    if (goods) goods.bBought = true;
    this.cells[goodsIdx]?.changeBuyState(true);
  }
}
