import { ActivityController } from "@/Logic/Activity/ActivityController";
import { popRewardLayer_Ex, ShowTipsOfCustomString } from "@/Logic/Utils/GameUtils";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";

const { Succeed } = proto.CommonErrorCode;

export default function listen(): void {
  Net.listen(Ptl.BoundPhoneInfoRsp, ({ isbound: bbound, isGetAward: bgetaward }) =>
    change({ bbound, bgetaward }),
  );

  Net.listen(Ptl.DoBoundPhoneRsp, ({ result, isbound }) => {
    if (result !== Succeed) return;
    ShowTipsOfCustomString("绑定成功！");
    change({ bbound: isbound });
  });

  Net.listen(Ptl.BoundPhoneRsp, ({ result, awards }) => {
    if (result !== Succeed) {
      ShowTipsOfCustomString("已领取奖励");
      return;
    }
    popRewardLayer_Ex(awards);
    change({ bgetaward: true });
  });
}

function change(state: Partial<proto.Boundphone>): void {
  const activities = ActivityController.getInstance();
  const { LimitActivityID_PhoneNumber: ID } = tab.LimitActivityID;
  const { boundphoneinfo: phone } = activities.getActivityDataByID(ID);
  if (!phone) return;
  Object.assign(phone, state);
  if (phone.bbound && !phone.bgetaward) activities.reddotPhoneNumber();
  else activities.markPhoneNumberFlag();
}
