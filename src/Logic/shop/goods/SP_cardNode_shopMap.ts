/*
 * Fills the offer from the row of a battle map and the row of the recharge goods it points to.
 * `setView` stores both ids, and the two taps use them later to start the payment or open the
 * details.
 */
import { Component, type Label, type Sprite } from "@/engine";
import { getFormatPrice, openPopup, setTexture } from "@/Logic/Utils/GameUtils";
import { SdkManager } from "@/Logic/Utils/SdkManager";
import { tab } from "@/Table/table_gen";

/** Offers the battle map of the season. */
export class SP_cardNode_shopMap extends Component {
  nameLabel!: Label;
  desc!: Label;
  icon!: Sprite;
  price!: Label;
  attribute!: Label;

  private mapId = 0;
  /**
   * 0 until `setView` finds a map.
   */
  private rechargeID = 0;

  setView(mapId: number): void {
    const map = tab.Data.BattleMapTableByID.getValue(mapId);
    // An unknown map leaves the texts and ids as they were.
    if (!map) return;
    this.mapId = mapId;
    this.rechargeID = map.ShopRechargeID;
    this.nameLabel.text = map.Name;
    this.desc.text = map.Desc;
    setTexture(this.icon, map.SmallIcon);
    // With an `OtherEnemyHpUpPercent` of 20 the text ends in "+20%".
    this.attribute.text = `${map.AttrDescrip}+${map.OtherEnemyHpUpPercent}%`;
    const goods = tab.Data.RechargeTableByID.getValue(this.rechargeID);
    if (goods) this.price.text = `￥${getFormatPrice(goods.Price)}`;
  }

  onClickBuy(): void {
    const goods = tab.Data.RechargeTableByID.getValue(this.rechargeID);
    // Without a row for the goods no payment is started.
    if (goods) SdkManager.Instance.sendPayStartMsg(goods.ID);
  }

  async onDetailClick(): Promise<void> {
    const map = await openPopup("prefab/BattleMapSimpleShowLayer");
    // The window has to be open before it can be told its map, and it may come back as nothing.
    map?.setMap(this.mapId);
  }
}
