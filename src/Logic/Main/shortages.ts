/*
 * Asks a player who lacks gold, heroes, cores or technologies whether to go where these can be
 * had. Most of the questions go through `offer`, which opens one common pop-up and gives it a
 * text, a target and the jump to make; `askAboutGold` uses the general confirmation instead. The
 * jumps themselves belong to the shop, the lobby and the summoning code.
 */
import { goCollectCores } from "@/Logic/CollectCore/goCollectCores";
import { ConfirmTips } from "@/Logic/Common/dialogs/ConfirmTips";
import { goSummonTechnologies } from "@/Logic/SummonCard/goSummonTechnologies";
import { SummonDiamondConfirmTip_JumpLayerName } from "@/Logic/SummonCard/SummonDiamondConfirmTip";
import { showShopSection } from "@/Logic/shop/showShopSection";
import { shoppage1manager } from "@/Logic/shop/weekly/shoppage1manager";
import { openPopup, ShowTipsOfCustomString } from "@/Logic/Utils/GameUtils";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { lobby } from "./lobby";
import { NodeLayerName } from "./NodeLayerName";

const { coin, summon, core, tech } = SummonDiamondConfirmTip_JumpLayerName;

/* Something can't grow for want of something: the player is offered the way there. */

export function offerGold(): Promise<void> {
  return offer("您的金币不足，是否前往购买？", coin, () => showShopSection("node_jinbi"));
}

/** The same as a question like others, where less depends on it. */
export function askAboutGold(): Promise<void> {
  return ConfirmTips.show("GoldNotEnoughBuy", () => {
    // Checked inside the callback, so the question appears even if the shop is closed, and the
    // answer is then a tip.
    if (shoppage1manager.checkFunctionIsOpen()) showShopSection("node_jinbi");
    else ShowTipsOfCustomString("功能未开启");
  });
}

export function offerHeroes(): Promise<void> {
  return offer("英雄不足，前往获取？", summon, async () => {
    // Without a lobby there is no layer to show, but the message after it is still sent.
    lobby()?.showNodeLayer(NodeLayerName.SummonCard);
    Net.pushLoaclMessage(LOCAL_MESSAGE.Localmsg_Close_Pop);
  });
}

export function offerCores(): Promise<void> {
  return offer("核心不足，是否前往获取？", core, goCollectCores);
}

/** `text`: for what they are missing. */
export function offerTechnologies(text: string): Promise<void> {
  return offer(text, tech, goSummonTechnologies);
}

async function offer(
  text: string,
  jump: SummonDiamondConfirmTip_JumpLayerName,
  go: () => void,
): Promise<void> {
  // The promise settles once the pop-up is set up, not when the player answers, so awaiting an
  // offer doesn't mean that `go` has run. If the pop-up doesn't open, nothing is offered.
  const tip = await openPopup("prefab/SummonDiamondConfirmTip", { showAction: false });
  tip?.setInfo(text, jump);
  tip?.setCallBack(go);
}
