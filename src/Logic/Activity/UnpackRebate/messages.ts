import { MainMessage } from "@/Logic/Common/account/MainMessage";
import {
  openedPopup,
  popRewardLayer_Ex,
  ShowTips,
  selectCardBySelf,
} from "@/Logic/Utils/GameUtils";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import { ActivityController } from "../ActivityController";

const Rebate = proto.Msg_ReceiveUnpackRebateCardRsp.ErrorCode;
const FreePick = proto.Msg_SelectCardBySelfRsp.ErrorCode;
const { LimitActivityID_UnpackRebate: ID } = tab.LimitActivityID;

/** A chosen card is shown and counted even if the picker has closed meanwhile. */
export default function listen(): void {
  Net.listen(Ptl.ReceiveUnpackRebateCardRsp, ({ result, Awards }) => {
    const activities = ActivityController.getInstance();
    if (result === Rebate.Succeed) {
      const { unpackRebateInfo } = activities.getActivityDataByID(ID);
      activities.changeUnpackRebateData((unpackRebateInfo?.unpackRebateCount ?? 1) - 1);
      activities.updateReddot(ID);
      popRewardLayer_Ex(Awards, () => picker()?.hide());
      return;
    }
    if (result === Rebate.ReceiveCountNotEnough) {
      ShowTips("OpenBoxCountUsedUp");
      picker()?.hide();
    }
    // An earlier answer may have got lost.
    activities.reqLimitActivity();
  });

  Net.listen(Ptl.SelectCardBySelfRsp, ({ result, Awards, leftTimes }) => {
    if (result !== FreePick.Succeed) {
      ShowTips("OpenBoxCountUsedUp");
      return;
    }
    MainMessage.Instance.PushSelectCardBySelfTimeLeft = leftTimes;
    popRewardLayer_Ex(Awards, () => {
      // Fills an open picker anew: the season may have changed what is on offer.
      if (leftTimes > 0 && picker()) selectCardBySelf();
      else picker()?.hide();
    });
  });
}

const picker = () => openedPopup("prefab/UnpackRebateSelectCardLayer");
