/*
 * Brings the client's copy of the star data up to date when the server answers a claim or a
 * purchase of the membership. Both answers go through `change`, which edits the running activity's
 * data, and then a local message tells the rest of the client.
 */
import { ActivityController } from "@/Logic/Activity/ActivityController";
import { Role } from "@/Logic/Common/account/Role";
import { popRewardLayer_Ex, ShowTips } from "@/Logic/Utils/GameUtils";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";

const { LimitActivityID_StarVip } = tab.LimitActivityID;

/** The decks of whoever has no sixth one. */
const USUAL_DECKS = 5;

export default function listen(): void {
  Net.listen(Ptl.StarVipRewardRsp, ({ result, id, Awards }) => {
    if (result !== proto.Msg_StarVipRewardRsp.ErrorCode.Succeed) {
      ShowTips("Msg_DiamondLotteryRsp_error");
      return;
    }
    popRewardLayer_Ex(Awards, undefined, true);
    const isThere = change(({ rewardVips, senior }) => {
      const { SeniorReward, NormalReward } = proto.StarVipAwardStat;
      const taken = rewardVips.find(({ lv }) => lv === id);
      // An entry that exists already means that the normal reward was taken before, so this claim
      // was for the senior one. A member's first claim of a level is entered as `SeniorReward`
      // straight away.
      if (taken) taken.state = SeniorReward;
      else {
        const state = senior ? SeniorReward : NormalReward;
        rewardVips.push(new proto.StarVipAwardInfo({ lv: id, state }));
      }
    });
    if (isThere) Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_StarVip_Refresh_List);
  });

  Net.listen(Ptl.BuyStarSeniorVipRsp, ({ decks }) => {
    // A list of five decks or fewer brings no sixth one and leaves the role's decks as they are.
    if (decks.length > USUAL_DECKS) Role.Instance.updateDecks(decks);
    change((vip) => {
      vip.senior = true;
    });
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_Recharge_Success);
  });
}

/** Answers whether the activity runs. */
const change = (apply: (vip: proto.StarVipData) => void): boolean =>
  ActivityController.getInstance().change(LimitActivityID_StarVip, "starVipData", apply);
