/*
 * Turns the result of a refused sign-in claim into a tip; a result that is none of the three shows
 * nothing.
 */
import { ShowTips } from "@/Logic/Utils/GameUtils";
import { proto } from "@/Protocol/client_protocol";

const Claim = proto.Msg_ReceiveSevenDaySignInRewardRsp.ErrorCode;

/** All calendars number their results alike. */
export function refuseClaim(result: number): void {
  if (result === Claim.AlreadyReceived) ShowTips("MailRewardReceived");
  else if (result === Claim.ActivityOver) ShowTips("ActivityOver");
  else if (result === Claim.UnReachReceiveCond) ShowTips("UnReachReceivedCond");
}
