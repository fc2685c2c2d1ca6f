import { Component, type Label, type Node, type Sprite } from "@/engine";
import { getFormatPrice, showPopLayer } from "@/Logic/Utils/GameUtils";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import { heroIllustrateManager } from "./HeroIllustrateManager";

/** A hero gift in the shop; a tap opens it. */
export class HeroillShopItem extends Component {
  icon!: Sprite;
  /** The discount. */
  lbzk!: Label;
  redNode!: Node;
  btnUnlock!: Node;
  lbprice!: Label;
  unlocked!: Node;

  private data: tab.HeroGiftTable | null = null;

  override onLoad(): void {
    const { LocalMsg_HeroIllustrate_Gift_Red, LocalMsg_HeroGiftInfoRsp } = LOCAL_MESSAGE;
    // A gift that has ended is dropped after its end was told: the dots follow then.
    for (const event of [LocalMsg_HeroIllustrate_Gift_Red, LocalMsg_HeroGiftInfoRsp]) {
      Net.listenLoaclMessage(event, this.refresh, this);
    }
  }

  setInfo(type: tab.HeroGiftType): void {
    this.data = tab.Data.HeroGiftTableByID.getValue(type) ?? null;
    if (this.data) this.icon.setTexture(this.data.Icon);
    this.refresh();
  }

  private refresh(): void {
    this.setRed();
    this.setBuyStatus();
  }

  setBuyStatus(): void {
    if (!this.data) return;
    const { ID, RechargeID, ZC } = this.data;
    const isBought = heroIllustrateManager.isBuy(ID);
    this.unlocked.active = isBought;
    this.btnUnlock.active = !isBought;
    const price = tab.Data.RechargeTableByID.getValue(RechargeID)?.Price ?? 0;
    this.lbprice.text = `￥ ${getFormatPrice(price)}`;
    this.lbzk.text = `${ZC}折`;
  }

  setRed(): void {
    this.redNode.active = this.data ? heroIllustrateManager.getGiftRedStatus(this.data.ID) : false;
  }

  onClick(): void {
    if (this.data) showPopLayer(this.data.Prefab);
  }
}
