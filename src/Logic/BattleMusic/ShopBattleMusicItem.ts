/*
 * Shows one shop offer and starts its purchase. A goods id leads to a goods row, which names the
 * music, the recharge row with its price, and the extra reward. setInfo keeps the goods row, and
 * both toCharge and the tap on the icon read it later, so setInfo has to come first.
 */
import { Component, type Label } from "@/engine";
import type { SimpleItem } from "@/Logic/Common/items/SimpleItem";
import { getFormatPrice, openPopup } from "@/Logic/Utils/GameUtils";
import { proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { BattleMusicViewName } from "./BattleMusicViewName";
import { musicMessage } from "./MusicMessage";
import { showMusicIcon } from "./musicIcon";

/** A battle music in the shop, with what comes on top. */
export class ShopBattleMusicItem extends Component {
  musicItem!: SimpleItem;
  exItem!: SimpleItem;
  lbName!: Label;
  attrvalue!: Label;
  lbPrice!: Label;

  private qv_table: tab.MusicShopTable | null = null;

  setInfo(goodsId: number): void {
    const goods = tab.Data.MusicShopTableByID.getValue(goodsId);
    const music = goods && tab.Data.MusicTableByMusicID.getValue(goods.MusicID);
    // An id without a goods row or a music row leaves the cell untouched, and on a fresh cell
    // toCharge then stays idle.
    if (!goods || !music) return;
    this.qv_table = goods;
    // A missing recharge row gives a price of 0 instead of an error.
    const price = tab.Data.RechargeTableByID.getValue(goods.RechargeID)?.Price ?? 0;
    this.lbPrice.text = `¥ ${getFormatPrice(price)}`;
    showMusicIcon(this.musicItem, music.MusicID, () => this.onCheckMusic());
    const { RewardType: rewardType, RewardId: rewardId, RewardCount: rewardCount } = goods;
    this.exItem.setView(new proto.RewardSimpleInfo({ rewardType, rewardId, rewardCount }));
    this.lbName.text = music.Name;
    this.attrvalue.text = `+${music.CriticalAtkUp}%`;
  }

  toCharge(): void {
    if (this.qv_table) musicMessage.buyMusic(this.qv_table.RechargeID);
  }

  async onCheckMusic(): Promise<void> {
    const music = tab.Data.MusicTableByMusicID.getValue(this.qv_table?.MusicID ?? 0);
    const detail = await openPopup("prefab/BattleMusicInfoViewNode");
    // The popup may come back empty, hence the optional call; true opens the music as a preview.
    if (music) detail?.setView(music, true, BattleMusicViewName.shop);
  }
}
