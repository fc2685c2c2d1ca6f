import type { Button, Node, Prefab, ScrollView, Skeleton } from "@/engine";
import type { CommonItem } from "@/Logic/Common/items/CommonItem";
import { shine } from "@/Logic/Common/items/light";
import type { SmallPortrait } from "@/Logic/Common/portraits/SmallPortrait";
import { PopLayer } from "@/Logic/Utils/PopLayer";
import { PlaySound } from "@/Logic/Utils/Sound";
import type { proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";

/** More of one kind would hold up the phone, and nobody counts them. */
const MOST = 50;

/** Shows the cards and gift bags out of the box that two players have won together. */
export class GetItem extends PopLayer {
  m_srv!: ScrollView;
  /** Takes the gift bags. */
  gifts!: Node;
  m_AdDouble!: Button;
  light!: Skeleton;
  pre_Card!: Prefab<SmallPortrait>;
  pre_item!: Prefab<CommonItem>;

  private m_doubleCall: (() => void) | null = null;

  setItemData(rewards: readonly proto.CooperateBoxReward[]): void {
    PlaySound("Reward");
    shine(this.light, tab.ItemQuality.ItemQuality_Golden);
    this.m_srv.content?.destroyAllChildren();
    this.gifts.destroyAllChildren();
    for (const { itemId, itemCount } of rewards) {
      for (let i = 0; i < Math.min(itemCount, MOST); i++) this.addItem(itemId);
    }
  }

  private addItem(id: number): void {
    const type = tab.Data.ItemTableByID.getValue(id)?.Type;
    if (type === tab.ItemType.ItemType_Tower) {
      const card = this.pre_Card.instantiate();
      this.m_srv.content?.addChild(card.node);
      card.initWithStaticId(id, null);
    } else if (type === tab.ItemType.ItemType_GiftBag) {
      const bag = this.pre_item.instantiate();
      this.gifts.addChild(bag.node);
      bag.initWithStaticId(id);
    }
  }

  /** Offers to double it all for an advert. */
  AwardDoubleShow(visible: boolean): void {
    this.m_AdDouble.node.active = visible;
  }

  setAwardDoubleCall(callback: () => void): void {
    this.m_doubleCall = callback;
  }

  onDoulbe(): void {
    this.m_doubleCall?.();
  }
}
