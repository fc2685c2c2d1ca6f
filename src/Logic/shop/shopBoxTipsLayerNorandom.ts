import type { Label, Node, Prefab, Sprite } from "@/engine";
import type { SimpleItem } from "@/Logic/NewPlayerGiftBag/SimpleItem";
import { setTexture } from "@/Logic/Utils/GameUtils";
import { PopLayer } from "@/Logic/Utils/PopLayer";
import { proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";

const { CTI_Gold, CTI_Diamond } = proto.ConstItemID;

/** What is in a box that always holds the same. */
export class shopBoxTipsLayerNorandom extends PopLayer {
  box!: Sprite;
  boxname!: Label;
  awardNode!: Node;
  itemaward!: Prefab<SimpleItem>;

  setView(boxId: number): void {
    const box = tab.Data.BoxTableByBoxID.getValue(boxId);
    if (!box) return;
    setTexture(this.box, box.ItemBigIcon);
    this.boxname.text = box.BoxName;
    this.awardNode.destroyAllChildren();
    for (const reward of getFixedContents(box)) {
      const item = this.itemaward.instantiate();
      item.setView(reward, true);
      this.awardNode.addChild(item.node);
    }
  }
}

function getFixedContents(box: tab.BoxTable): proto.RewardSimpleInfo[] {
  const goods = [
    [CTI_Gold, box.GoldCount],
    [CTI_Diamond, box.MinDiamond],
    ...box.ExtraItemID.map((id, i) => [id, box.ExtraItemCount[i] ?? 0] as const),
  ] as const;
  return goods
    .filter(([, count]) => count > 0)
    .map(([rewardId, rewardCount]) => new proto.RewardSimpleInfo({ rewardId, rewardCount }));
}
