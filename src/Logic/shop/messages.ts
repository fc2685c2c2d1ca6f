/*
 * Routes the server's answers about purchases, cards and pets to the state they change and to the
 * tips or reward popups they cause. Handlers update the managers or the role first and tell the
 * views afterwards, so that whoever hears a local message reads the new state. Those that show
 * rewards hand tellRecharge to the popup; its message also reaches the loop in listen, which asks
 * for the ShenHao gift info again.
 */
import { Role } from "@/Logic/Common/account/Role";
import {
  popRewardLayer_Ex,
  popRewardLayer_Vec_Recycle,
  ShowTips,
  ShowTipsOfCustomString,
} from "@/Logic/Utils/GameUtils";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { shenhaoMrg } from "./ShenHaoManager";
import { shopMainManager } from "./ShopMainManager";

const { Succeed } = proto.CommonErrorCode;
const SummonGift = proto.Msg_BuySummonGiftRsp.ErrorCode;
const LevelUp = proto.Msg_PetLevelUpRsp.ErrorCode;

/** What was paid for and shown may change what the player's spending has opened. */
const tellRecharge = () => Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_Recharge_Success);

export default function listen(): void {
  // Comes with the login, long before anybody opens the shop: spending opens features.
  Net.listen(Ptl.ShenHaoGiftInfoRsp, (info) => shenhaoMrg.setInfo(info));
  Net.listen(Ptl.BuyShenHaoGiftRsp, (answer) => shenhaoMrg.onBought(answer));
  for (const occasion of [
    LOCAL_MESSAGE.LocalMsg_NewDay,
    LOCAL_MESSAGE.LocalMsg_Recharge_Success,
  ] as const)
    Net.listenLoaclMessage(occasion, () => shenhaoMrg.req_Msg_ShenHaoGiftInfoReq());

  Net.listen(Ptl.GetSummonGiftInfoRsp, ({ summonGifts }) => {
    shopMainManager.summonGifts = summonGifts;
    shopMainManager.setView();
  });

  // A bought gift goes into the manager before setView, since setView fills the places from what
  // the manager holds.
  Net.listen(Ptl.BuySummonGiftRsp, ({ result, awards, gift }) => {
    if (result === SummonGift.HasBuy) ShowTips("Msg_BuySummonGiftRsp_HasBuy");
    else if (result !== SummonGift.Succeed) ShowTips("Msg_BuySummonGiftRsp_Failed");
    else {
      popRewardLayer_Ex(awards, tellRecharge);
      shopMainManager.updateInfo(gift);
      shopMainManager.setView();
    }
  });

  // The purchase notice below pushes the same local message with true, so views need one listener
  // for both the first state and a later purchase.
  Net.listen(Ptl.SpecialRateActivityInfoRsp, ({ isBuy }) =>
    Net.pushLoaclMessage(LOCAL_MESSAGE.Localmsg_SpecialRateActivity_IsBuy, isBuy),
  );

  Net.listen(Ptl.BuySpecialRateActivityNotice, ({ awards }) => {
    popRewardLayer_Vec_Recycle(awards, tellRecharge);
    Net.pushLoaclMessage(LOCAL_MESSAGE.Localmsg_SpecialRateActivity_IsBuy, true);
  });

  Net.listen(Ptl.BuyLifeLongCardRsp, onLifelongCard);

  Net.listen(Ptl.ReceiveMonthWeekCardRewardRsp, ({ result, Awards }) => {
    // Hides the common Succeed from the top of the module: this answer has an error enum of its
    // own.
    const { Succeed } = proto.Msg_ReceiveMonthWeekCardRewardRsp.ErrorCode;
    if (result === Succeed) popRewardLayer_Ex(Awards, tellRecharge);
    else ShowTips("UnableToBuy");
  });

  Net.listen(Ptl.BuyPetNotify, ({ result, awards }) => {
    if (result === Succeed) popRewardLayer_Ex(awards, tellRecharge);
  });

  Net.listen(Ptl.SetPetRsp, ({ result, UUID }) => {
    // The role changes only on success, but the tip and the local message go out either way. A
    // listener has to read petUUId and can't take the message as proof of success.
    if (result === Succeed) Role.Instance.RoleData.petUUId = UUID;
    ShowTipsOfCustomString(result === Succeed ? "战宠上阵成功" : "战宠上阵失败");
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_Pet_SetPetRsp);
  });

  Net.listen(Ptl.PetLevelUpRsp, ({ result, petUuid, petLevel }) => {
    if (result === LevelUp.NotEnoughMoney) ShowTipsOfCustomString("材料不足");
    else if (result === LevelUp.MaxLevel) ShowTipsOfCustomString("已达到最高级");
    else if (result !== LevelUp.Succeed) ShowTipsOfCustomString("升级失败");
    else {
      const pet = Role.Instance.RoleItemAtrr.getItemByUUID(petUuid);
      // A pet the role doesn't hold gets no level and no message.
      if (!pet) return;
      pet.level = petLevel;
      Net.pushLoaclMessage(LOCAL_MESSAGE.localMsg_PetEvent_PetUpgrade_Success, petUuid);
    }
  });
}

function onLifelongCard({ result, Awards }: proto.Msg_BuyLifeLongCardRsp): void {
  if (result !== proto.Msg_BuyLifeLongCardRsp.ErrorCode.Succeed) return;
  const { RoleData, shopData } = Role.Instance;
  // The shop's data may not be there yet; then the flag in RoleData alone records the purchase.
  if (shopData?.lifeLongGoods) shopData.lifeLongGoods.bBought = true;
  RoleData.isLifelongPrivilegePass = true;
  // It brings more fights a day.
  Net.request(Ptl.GetPveStatusReq);
  popRewardLayer_Vec_Recycle(Awards, tellRecharge);
}
