import { SummonDiamondConfirmTip_JumpLayerName } from "@/Logic/SummonCard/SummonDiamondConfirmTip";
import { showShopSection } from "@/Logic/shop/showShopSection";
import { openPopup } from "@/Logic/Utils/GameUtils";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { lobby } from "./lobby";
import { NodeLayerName } from "./NodeLayerName";

const { coin, summon } = SummonDiamondConfirmTip_JumpLayerName;

/* Something can't grow for want of something: the player is offered the way there. */

export function offerGold(): Promise<void> {
  return offer("您的金币不足，是否前往购买？", coin, () => showShopSection("node_jinbi"));
}

export function offerHeroes(): Promise<void> {
  return offer("英雄不足，前往获取？", summon, async () => {
    lobby()?.showNodeLayer(NodeLayerName.SummonCard);
    Net.pushLoaclMessage(LOCAL_MESSAGE.Localmsg_Close_Pop);
  });
}

async function offer(
  text: string,
  jump: SummonDiamondConfirmTip_JumpLayerName,
  go: () => void,
): Promise<void> {
  const tip = await openPopup("prefab/SummonDiamondConfirmTip", { showAction: false });
  tip?.setInfo(text, jump);
  tip?.setCallBack(go);
}
