/*
 * Takes in what the server says about requests and gifts. Answers to the player's own actions
 * change the role's donate data, that is the pause between requests and the day's score; news of
 * the members' requests goes on to the functions that keep them among the messages. The data is
 * changed first and the local message pushed after it, because the views read the data anew when
 * they hear it.
 */
import type { TipKey } from "@/generated/tips";
import { Role } from "@/Logic/Common/account/Role";
import { lobbyNews } from "@/Logic/Main/lobbyNews";
import { ShowTips } from "@/Logic/Utils/GameUtils";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { checkRedDotOfCanSupport } from "../AllianceCommonInterface";
import { maintainSupportCardInfo, replaceAllianceSupportInfo, requestOf } from "./requests";
import { getSupportGainScore } from "./support.rules";

const Requested = proto.Msg_AllianceCardRequestDonateRsp.ErrorCode;
const Given = proto.Msg_AllianceDonateCardRsp.ErrorCode;

/**
 * A result without an entry, success among them, shows no tip.
 */
const requestRefusals: Readonly<Record<number, TipKey>> = {
  [Requested.CardNotExist]: "CardNotExist",
  [Requested.RequestCooldown]: "RequestCD",
};
const giftRefusals: Readonly<Record<number, TipKey>> = {
  [Given.CardNotEnough]: "CardNotEnough",
  [Given.DonateTopLimit]: "OverSupportLimit",
  [Given.DonateScoreTopLimit]: "OverSupportScoreLimit",
};

export default function listen(): void {
  Net.listen(Ptl.AllianceCardRequestDonateRsp, ({ result, nextRequestUTC }) => {
    const refusal = requestRefusals[result];
    if (refusal) ShowTips(refusal);
    // A refusal leaves the pause as it was.
    if (result !== Requested.Succeed) return;
    donateData().nextCardRequestTime = nextRequestUTC;
    checkRedDotOfCanSupport();
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_NotifyUpdateAllianceSupportCD);
  });

  Net.listen(Ptl.AllianceDonateCardRsp, ({ result, applicantID }) => {
    const refusal = giftRefusals[result];
    if (refusal) ShowTips(refusal);
    // What a gift is worth depends on the card, which is looked up in the applicant's cached
    // request. If that request is gone by now, the score stays as it is.
    const card = requestOf(applicantID)?.RequestCardID;
    if (result !== Given.Succeed || card === undefined) return;
    donateData().todayDonateScore += getSupportGainScore(card, Role.Instance.RoleGrade);
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_UpdateSupportScore);
  });

  Net.listen(Ptl.PushRequestSupportInfo, ({ cardRequestInfo }) => {
    if (cardRequestInfo) replaceAllianceSupportInfo(cardRequestInfo);
  });

  Net.listen(Ptl.PushSupportInfo, (gift) => {
    // Brings the request of whichever member it is up to date; only gifts to the player go on to
    // the lobby.
    maintainSupportCardInfo(gift);
    const { applicantID, donorName, cardID, curGainSupportCnt } = gift;
    if (applicantID !== Role.Instance.ID) return;
    lobbyNews.allianceSupportPushMsgList.push({ donorName, cardID, curGainSupportCnt });
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_NotifyDealSupportPushMsg);
  });

  Net.listenLoaclMessage(LOCAL_MESSAGE.LocalMsg_NewDay, () => {
    // Only the day's score starts again; the pause between requests runs on.
    donateData().todayDonateScore = 0;
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_UpdateSupportScore);
  });
}

/**
 * Creates the data if the role has none and stores it there, so that what the callers write into
 * it is kept.
 */
function donateData(): proto.AllianceDonateData {
  const { RoleData } = Role.Instance;
  RoleData.donateData ??= new proto.AllianceDonateData();
  return RoleData.donateData;
}
