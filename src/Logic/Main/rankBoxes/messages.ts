import {
  openPopup,
  popRewardLayer_Ex,
  ShowTips,
  ShowTipsOfCustomString,
} from "@/Logic/Utils/GameUtils";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import { askForBoxes, noteAdverts } from "./rankBoxes";

/** What comes of a box shows in the next list. Whatever asked for it may be gone by now. */
export default function listen(): void {
  Net.listen(Ptl.GetRankPackageInfoRsp, noteAdverts);
  Net.listen(Ptl.UnlockRankBoxRsp, askForBoxes);
  Net.listen(Ptl.ReserveRankBoxRsp, askForBoxes);

  Net.listen(Ptl.OpenRankBoxRsp, ({ result, boxPosIndex, rewards }) => {
    if (result !== proto.CommonErrorCode.Succeed) return;
    popRewardLayer_Ex(rewards);
    Net.pushLoaclMessage(LOCAL_MESSAGE.RankBoxOpen, boxPosIndex);
    askForBoxes();
  });

  // For diamonds or an advert.
  Net.listen(Ptl.ImmediatelyOpenRankBoxRsp, ({ result, rewards }) => {
    const { Succeed, NotEnoughDiamond } = proto.Msg_ImmediatelyOpenRankBoxRsp.ErrorCode;
    if (result === Succeed) {
      const { LocalMsg_TodayAD_Check_ADTicket } = LOCAL_MESSAGE;
      popRewardLayer_Ex(rewards, () => Net.pushLoaclMessage(LocalMsg_TodayAD_Check_ADTicket));
    } else if (result === NotEnoughDiamond) ShowTips("DiamondNotEnough");
    else ShowTipsOfCustomString(`错误码:${result}`);
    askForBoxes();
  });

  Net.listen(Ptl.LookADAddBoxSpeedUpTimeRsp, async ({ reward }) => {
    popRewardLayer_Ex(reward, () =>
      Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_TodayAD_Check_ADTicket),
    );
    if (!reward.some(({ rewardType }) => rewardType === tab.RewardType.RewardType_BagSpeedUp))
      return;
    // More time is no thing that the rewards' pop-up could show.
    const effect = await openPopup("prefab/UnlockAccelerateEffect");
    effect?.initData(1);
  });
}
