/*
 * Shows what the lifelong card brings at once and by daily mail, and starts its payment. setView
 * spreads the server's data over the labels and keeps the recharge ID and the map for later taps.
 * Whether the card is bought is kept nowhere but in which of two nodes is active, and buy reads it
 * from there.
 */
import { Component, type Label, type Node, type Sprite } from "@/engine";
import { getFormatPrice, setTexture, showItemTips } from "@/Logic/Utils/GameUtils";
import { SdkManager } from "@/Logic/Utils/SdkManager";
import { proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";

const { RewardType_ItemType, RewardType_BattleMap } = tab.RewardType;
const { CTI_Gold, CTI_Diamond } = proto.ConstItemID;

/** A card that is bought once, and brings something every day from then on. */
export class LongLifeCardPfb extends Component {
  goldcnt!: Label;
  demondcnt!: Label;
  map!: Sprite;
  emailAward_1_count!: Label;
  emailAward_2_count!: Label;
  price!: Label;
  aleadyBuyed!: Node;
  BuyNode!: Node;

  private rechargeID = 0;
  private mapReward: proto.RewardSimpleInfo | null = null;

  override onLoad(): void {
    this.map.node.on("touch-end", () => showItemTips(this.mapReward, this.map.node), this);
  }

  setView({ rechargeID, award, price, mailAward, bBought }: proto.LifeLongGoodsInfo): void {
    this.rechargeID = rechargeID;
    const countOf = (id: number) =>
      award.find(
        ({ rewardType, rewardId }) => rewardType === RewardType_ItemType && rewardId === id,
      )?.rewardCount ?? 0;
    this.goldcnt.text = `金币x${countOf(CTI_Gold)}`;
    this.demondcnt.text = `钻石x${countOf(CTI_Diamond)}`;
    this.mapReward = award.find(({ rewardType }) => rewardType === RewardType_BattleMap) ?? null;
    const map = tab.Data.BattleMapTableByID.getValue(this.mapReward?.rewardId ?? 0);
    setTexture(this.map, map?.SmallIcon);
    this.price.text = getFormatPrice(price);
    // Taken by position, not by item. The icons beside them are fixed in longLifeCardPfb, gold
    // before diamond, so the server's order has to match.
    this.emailAward_1_count.text = `x${mailAward[0]?.rewardCount ?? 0}`;
    this.emailAward_2_count.text = `x${mailAward[1]?.rewardCount ?? 0}`;
    this.setBought(bBought);
  }

  callAleadyBuyed(): void {
    this.setBought(true);
  }

  private setBought(bought: boolean): void {
    this.aleadyBuyed.active = bought;
    this.BuyNode.active = !bought;
  }

  buy(): void {
    if (!this.aleadyBuyed.active) SdkManager.Instance.sendPayStartMsg(this.rechargeID);
  }
}
