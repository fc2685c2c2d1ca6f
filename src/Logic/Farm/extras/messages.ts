/*
 * Takes the server's answers about the farm's name, the cat and the level gifts into farmManager,
 * then tells the player by tips and rewards, or open views by local messages. Where an answer
 * carries a result, it is checked before any state changes. The cat's record is replaced whole, so
 * its handlers copy over whatever the answer doesn't bring.
 */
import { openedPopup, popRewardLayer_Ex, ShowTips } from "@/Logic/Utils/GameUtils";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { farmManager } from "../FarmManager";

const Renamed = proto.Msg_FarmChangeNameRsp.ErrorCode;
const Received = proto.Msg_ReceiveFarmStoreRsp.ErrorCode;
const Activated = proto.Msg_FarmStoreBuyRsp.ErrorCode;
const { Succeed } = proto.CommonErrorCode;

const renameRefusals = {
  [Renamed.Failed]: "Msg_FarmChangeNameRsp_Faild",
  [Renamed.SensitiveWordError]: "Msg_FarmChangeNameRsp_Faild",
  [Renamed.NotEnoughMoney]: "DiamondNotEnough",
  [Renamed.LengthInvalid]: "Msg_FarmChangeNameRsp_LengthInvalid",
} as const;

/** The farm's name, the lucky cat and the gifts for levels. */
export default function listen(): void {
  Net.listen(Ptl.FarmChangeNameRsp, ({ result, farmName }) => {
    if (result !== Renamed.Succeed) {
      ShowTips(renameRefusals[result]);
      return;
    }
    const { selfFarmInfo } = farmManager;
    // The comparison needs the old name, so it has to come before the new one is written below. A
    // farm without a name compares as `USUAL_NAME`, so choosing just that leaves the free change
    // unused.
    const ownId = farmManager.getSelfID();
    // Who keeps the old name hasn't used the free choice up.
    if (selfFarmInfo && farmName !== farmManager.getFarmName(ownId))
      selfFarmInfo.freeChangeName = false;
    const own = farmManager.getFarmBaseInfo(ownId);
    if (own) own.baseInfo.farmName = farmName;
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_Farm_ChangeName);
  });

  listenToCat();
  listenToGifts();
}

function listenToCat(): void {
  Net.listen(Ptl.GetFarmStoreInfoRsp, (info) => farmManager.setFarmRestoreInfo(info));

  Net.listen(Ptl.ReceiveFarmStoreRsp, ({ result, amount }) => {
    if (result === Received.Failed) ShowTips("Msg_ReceiveFarmStoreRsp_Failed");
    else if (result === Received.NotActive) ShowTips("Msg_ReceiveFarmStoreRsp_NotActive");
    else {
      // Giving its sprites out doesn't end the cat's active time, so that is kept, or 0 if nothing
      // was known.
      const { activeTime = 0 } = farmManager.getFarmRestoreInfo() ?? {};
      const emptied = new proto.Msg_GetFarmStoreInfoRsp({ activeTime });
      // The new record no longer holds the amount, so it goes along separately.
      farmManager.setFarmRestoreInfo(emptied, true, amount);
      // An open popup tells the amount itself once its sprites have flown; telling it here as well
      // would show the tip twice.
      if (!openedPopup("prefab/FarmStoreViewNode")) farmManager.tellReceived(amount);
    }
  });

  // It is paid for with money, and comes by itself.
  Net.listen(Ptl.FarmStoreBuyRsp, ({ result, activeTime }) => {
    if (result !== Activated.Succeed) {
      ShowTips("Msg_FarmStoreBuyRsp_Failed");
      return;
    }
    // The answer brings only the new end. A cat that held 35 sprites before the payment must still
    // hold 35 after it.
    const { amount = 0 } = farmManager.getFarmRestoreInfo() ?? {};
    farmManager.setFarmRestoreInfo(new proto.Msg_GetFarmStoreInfoRsp({ amount, activeTime }));
    ShowTips("Msg_FarmStoreBuyRsp_Succeed");
  });
}

function listenToGifts(): void {
  Net.listen(Ptl.FarmRewardHomeRsp, (info) => {
    if (info.result !== Succeed) return;
    // Stored before the message goes out, so that whoever redraws on it reads the new list.
    farmManager.farmlvgiftInfo = info;
    Net.pushLoaclMessage(LOCAL_MESSAGE.localMsg_FarmLvGift_RefreshItem);
    farmManager.checkFarmLvGiftRed();
  });

  Net.listen(Ptl.ReceiveFarmRewardRsp, ({ result, id, Awards }) => {
    if (result !== Succeed) return;
    popRewardLayer_Ex(Awards);
    // The rewards are shown even if the list was never loaded or lacks this id; only the status
    // change is skipped then. It is made in place, ahead of the refresh and the red dot check.
    const gift = farmManager.farmlvgiftInfo?.list.find((entry) => entry.id === id);
    if (gift) gift.status = proto.ActivityRewardStatus.AReceived;
    Net.pushLoaclMessage(LOCAL_MESSAGE.localMsg_FarmLvGift_RefreshItem);
    farmManager.checkFarmLvGiftRed();
  });
}
