/*
 * Carries the server's answers about a bound phone into the activity's record and tells the player
 * of the outcome. The answers that alter the state go through change, which also decides on the
 * red dot.
 */
import { ActivityController } from "@/Logic/Activity/ActivityController";
import { popRewardLayer_Ex, ShowTipsOfCustomString } from "@/Logic/Utils/GameUtils";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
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
    // bgetaward isn't touched here: a player who took the reward, unbound and binds again has
    // nothing more due.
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

  Net.listenLoaclMessage(LOCAL_MESSAGE.LocalMsg_unboundPhoneMsg, () => {
    const phone = phoneOfPlayer();
    if (phone) phone.bbound = false;
  });
}

const phoneOfPlayer = (): proto.Boundphone | null => {
  const { LimitActivityID_PhoneNumber: ID } = tab.LimitActivityID;
  return ActivityController.getInstance().getActivityDataByID(ID).boundphoneinfo;
};

/**
 * Merges just the given fields, so the others keep their values; without a record nothing happens.
 * The dot is asked for while the phone is bound and the reward not yet taken.
 */
function change(state: Partial<proto.Boundphone>): void {
  const phone = phoneOfPlayer();
  if (!phone) return;
  Object.assign(phone, state);
  const activities = ActivityController.getInstance();
  if (phone.bbound && !phone.bgetaward) activities.reddotPhoneNumber();
  else activities.markPhoneNumberFlag();
}
