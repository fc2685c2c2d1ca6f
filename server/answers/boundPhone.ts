/*
 * Records that a player has bound a phone number and pays the reward for it once. Two kept flags
 * carry the state, one for the binding and one for the reward, and they are shown both in the
 * timed activity and in the answers here.
 */
import { rewardsOf } from "@/Logic/Common/items/rewardsOf.rules";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { answer } from "../answer";
import { give } from "../players/give";
import { keep } from "../players/PlayerData";
import { timedActivity } from "../players/timedActivities";

const { Succeed, Failed } = proto.CommonErrorCode;

const phoneOf = keep({ isPhoneBound: false, isPhoneRewarded: false });

timedActivity(tab.LimitActivityID.LimitActivityID_PhoneNumber, {
  show(player) {
    const { isPhoneBound: bbound, isPhoneRewarded: bgetaward } = phoneOf(player);
    return { boundphoneinfo: new proto.Boundphone({ bbound, bgetaward }) };
  },
});

answer(Ptl.BoundPhoneInfoReq, (_, player) => {
  const { isPhoneBound: isbound, isPhoneRewarded: isGetAward } = phoneOf(player);
  player.send(Ptl.BoundPhoneInfoRsp, { isbound, isGetAward });
});

// The host has checked the number and keeps it; nothing here needs to know it.
answer(Ptl.DoBoundPhoneReq, ({ phoneNo }, player) => {
  const phone = phoneOf(player);
  // Exactly eleven digits, with nothing before or after. A wrong number changes nothing, so a
  // player bound earlier gets Failed together with isbound true.
  const isNumber = /^\d{11}$/.test(phoneNo);
  if (isNumber) phone.isPhoneBound = true;
  player.send(Ptl.DoBoundPhoneRsp, {
    result: isNumber ? Succeed : Failed,
    isbound: phone.isPhoneBound,
  });
});

answer(Ptl.DoUnBoundPhoneReq, (_, player) => {
  // The reward flag stays set: otherwise unbinding and binding again would pay a second time.
  phoneOf(player).isPhoneBound = false;
  player.send(Ptl.DoUnBoundPhoneRsp, { result: Succeed });
});

answer(Ptl.BoundPhoneReq, (_, player) => {
  const phone = phoneOf(player);
  // The reward needs a current binding, so a player who unbinds before claiming is refused until
  // the phone is bound again.
  if (!phone.isPhoneBound || phone.isPhoneRewarded) {
    player.send(Ptl.BoundPhoneRsp, { result: Failed });
    return;
  }
  phone.isPhoneRewarded = true;
  // The rewards of all rows are joined and given together.
  const rewards = tab.Data.BoundPhone.flatMap((row) =>
    rewardsOf(row.RewardIDArrbound, row.RewardCountArrbound, row.RewardTypebound),
  );
  player.send(Ptl.BoundPhoneRsp, { result: Succeed, awards: give(player, rewards) });
});
