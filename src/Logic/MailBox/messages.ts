/*
 * Takes the server's answers about mails: lists, removals and claims go into MailManager, while
 * rewards and tips are shown from here. The listeners have no owner, so they work whether the box
 * is open or not. A failed claim changes no mail here but fetches the list again.
 */
import type { TipKey } from "@/generated/tips";
import { RedDotType, ReddotManager } from "@/Logic/Common/redDots/ReddotManager";
import { tellOfCups } from "@/Logic/Season/tellOfCups";
import { popRewardLayer_Ex, popRewardLayer_Vec_Recycle, ShowTips } from "@/Logic/Utils/GameUtils";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { Net } from "@/Protocol/Net";
import { MailManager } from "./MailManager";

const { MailState_AlreadyReceive } = proto.MailState;
const One = proto.Msg_ReceiveMailRewardRsp.ErrorCode;
const All = proto.Msg_AutoReceiveMailRewardRsp.ErrorCode;

/**
 * Results that aren't named here give no tip, but the list is still fetched again.
 */
const refusals: Readonly<Partial<Record<proto.Msg_ReceiveMailRewardRsp.ErrorCode, TipKey>>> = {
  [One.AlreadyReceive]: "MailRewardReceived",
  [One.PastDue]: "MailRewardPastDue",
  [One.Inexistence]: "MailInexistence",
};

/**
 * Looked up for each message, since the instance goes with the account.
 */
const manager = () => MailManager.getInstance();

export default function listen(): void {
  // Sets only the red dot; an open box asks for the list itself.
  Net.listen(Ptl.PushNewMailTip, ({ bNewMail }) => {
    ReddotManager.getInstance().UpdateRedDot(RedDotType.NewMail, bNewMail);
  });

  Net.listen(Ptl.GetMailInfoListRsp, ({ mailInfoList }) => manager().setMails(mailInfoList));

  Net.listen(Ptl.RemoveReadMailRsp, ({ mailIDList }) => manager().remove(mailIDList));

  Net.listen(Ptl.ReceiveMailRewardRsp, ({ result, mailID, reward }) => {
    if (result !== One.Succeed) {
      const refusal = refusals[result];
      if (refusal) ShowTips(refusal);
      askAgain();
      return;
    }
    popRewardLayer_Ex(reward);
    manager().handle([mailID], MailState_AlreadyReceive);
    tellOfCups(reward);
  });

  Net.listen(Ptl.AutoReceiveMailRewardRsp, ({ result, mailIDList, rewardList }) => {
    // Goes on into the next test, so this case gets the tip and a new list.
    if (result === All.NotReceiveReward) ShowTips("MailInexistence");
    if (result !== All.Succeed) {
      askAgain();
      return;
    }
    // The pop-up takes the rewards in their groups, tellOfCups in one flat list: [a, b] and [c]
    // become [a, b, c].
    const rewards = rewardList.flatMap(({ awards }) => awards);
    popRewardLayer_Vec_Recycle(rewardList, () => tellOfCups(rewards));
    manager().handle(mailIDList, MailState_AlreadyReceive);
  });
}

/** What was claimed in vain stood in a list that is out of date. */
const askAgain = (): void => Net.request(Ptl.GetMailInfoListReq);
