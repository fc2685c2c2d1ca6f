/*
 * Handles the server's answers to swaps and to black market requests. A refusal ends in a tip; a
 * success shows the rewards, brings farmManager up to date and tells the open popups by local
 * messages. Bought skins are also put on.
 */
import {
  isFarmProductSkin,
  isFarmSkin,
  popRewardLayer_Ex,
  ShowTips,
} from "@/Logic/Utils/GameUtils";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { farmManager } from "../FarmManager";

const Swapped = proto.Msg_FarmShopExchangeRsp.ErrorCode;
const Bought = proto.Msg_FarmBlackMarketBuyRsp.ErrorCode;

/**
 * Needs an entry for each code but Succeed, since the handler looks up whatever remains after that
 * check.
 */
const swapRefusals = {
  [Swapped.ItemNotEnough]: "Farm_Exchange_Less",
  [Swapped.CardNotExist]: "CardNotExist",
  [Swapped.Failed]: "Farm_Exchange_Fail",
} as const;

const refusals = {
  [Bought.Failed]: "Msg_FarmBlackMarketBuyRsp_failed",
  [Bought.NotEnoughMoney]: "DiamondNotEnough",
  [Bought.SellOut]: "Msg_FarmBlackMarketBuyRsp_SellOut",
} as const;

export default function listen(): void {
  Net.listen(Ptl.FarmShopExchangeRsp, ({ result, rewards }) => {
    if (result !== Swapped.Succeed) {
      ShowTips(swapRefusals[result]);
      return;
    }
    popRewardLayer_Ex(rewards);
    // Makes the swap popup hide; a refusal returns earlier and leaves it open.
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_Farm_Exchange_Succeed);
  });

  Net.listen(Ptl.FarmBlackMarketInfoRsp, ({ goodsList }) => {
    // Stored before the message goes out, because the market's list reads the manager. The
    // manager's own list is passed on, as its order can differ from the answer's: owned goods come
    // last.
    farmManager.setGoodsList(goodsList);
    const { LocalMsg_Msg_FarmBlackMarketInfoRsp } = LOCAL_MESSAGE;
    Net.pushLoaclMessage(LocalMsg_Msg_FarmBlackMarketInfoRsp, farmManager.goodsList);
    farmManager.CheckFarmBlackMarketRed();
  });

  // What was paid for with money comes by itself.
  Net.listen(Ptl.FarmBlackMarketBuyRsp, ({ result, id, amount, rewardList }) => {
    if (result !== Bought.Succeed) {
      ShowTips(refusals[result]);
      return;
    }
    popRewardLayer_Ex(rewardList, undefined, true);
    // A purchaseType other than zero means money. An id the manager doesn't know counts as not
    // paid with money.
    if (farmManager.getGoodByID(id)?.purchaseType)
      Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_Recharge_Success);
    for (const { rewardId } of rewardList) wear(rewardId);
    // The count must rise before the message and the check after it: both the cells and the red
    // dot depend on what is left.
    farmManager.updateGoodInfo(id, amount);
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_Msg_FarmBlackMarketBuyRsp, id);
    farmManager.CheckFarmBlackMarketRed();
  });
}

/** A new skin shows at once. */
function wear(itemId: number): void {
  // Asks for the skins owned and then for the change. Rewards of neither kind are passed over.
  if (isFarmSkin(itemId)) {
    farmManager.req_Msg_GetFarmSkinInfoReq();
    farmManager.req_Msg_FarmSkinChangeReq(itemId);
  } else if (isFarmProductSkin(itemId)) {
    farmManager.req_Msg_GetFarmProductSkinInfoReq();
    farmManager.req_Msg_FarmProductSkinChangeReq(itemId);
  }
}
