/*
 * Keeps the members' requests as JSON in the content of the alliance's messages, and finds,
 * replaces and updates them there. `replaceAllianceSupportInfo` takes in a request as the server
 * tells of it, `maintainSupportCardInfo` a single gift. Both look for the applicant's message, and
 * a changed request is written back as a whole new message. Views learn of a change through a
 * local message, whose flag tells whether the rows themselves have changed or just the content of
 * one.
 */
import { parseContent } from "@/Logic/Chat/cells/parseContent";
import { proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { AllianceDataCacheManager } from "../AllianceDataCacheManager";
import { ManagerAllianceInnerMsg } from "../ManagerAllianceInnerMsg";

/* Requests for cards stand among the alliance's messages, one of each member at most. */

const { MemberRequestSupportMsg } = proto.GlobalMessageType;

/** What such a message holds. */
export interface AllianceSupportChat {
  DonorInfoList: { roleID: string; count: number }[];
  ApplicantID: string;
  ApplicantName: string;
  RequestCardID: number;
  CurrentGainCount: number;
  RequestSupportUpperLimit: number;
  RequestTimestamp: number;
}

const messages = (): proto.ChatMsgData[] =>
  ManagerAllianceInnerMsg.getInstance().getLocalMsgCache();

export const parseSupportMsg = ({
  msgType,
  content,
}: proto.ChatMsgData): AllianceSupportChat | null =>
  msgType === MemberRequestSupportMsg ? parseContent<AllianceSupportChat>(content) : null;

/**
 * -1 if the member has none. Only the first match counts, so there must never be two of one
 * member.
 */
const indexOfRequest = (applicantID: string): number =>
  messages().findIndex((message) => parseSupportMsg(message)?.ApplicantID === applicantID);

/**
 * Null without a request, as index -1 finds no message.
 */
export function requestOf(applicantID: string): AllianceSupportChat | null {
  const message = messages()[indexOfRequest(applicantID)];
  return message ? parseSupportMsg(message) : null;
}

/** Empty as long as the members aren't known. */
export function memberName(id: string): string {
  const members = AllianceDataCacheManager.getInstance().allianceInfo?.memberInfo ?? [];
  return members.find(({ roleID }) => roleID === id)?.roleName ?? "";
}

const messageOf = (request: AllianceSupportChat): proto.AllianceMsgData =>
  new proto.AllianceMsgData({
    msgType: MemberRequestSupportMsg,
    msgSenderName: request.ApplicantName,
    senderUUID: request.ApplicantID,
    utcTime: request.RequestTimestamp,
    content: JSON.stringify(request),
  });

/** Goes to the end, in place of the member's last one; one that is full goes altogether. */
export function replaceAllianceSupportInfo(request: proto.AllianceCardRequestInfo): void {
  const { roleID, cardID, curNumber, maxNumber, requestTime, donateInfo } = request;
  const index = indexOfRequest(roleID);
  // Needs `getLocalMsgCache` to give the cache itself; taking the message out of a copy would
  // leave the old request standing.
  if (index >= 0) messages().splice(index, 1);
  // Checked after the removal, so that a request told of as 15 of 15 also loses its old row.
  if (curNumber >= maxNumber) {
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_NotifyUpdateAllianceViewList, true);
    return;
  }
  // May be empty: the request goes in nevertheless, and the query below is to bring the missing
  // member.
  const ApplicantName = memberName(roleID);
  const cache = AllianceDataCacheManager.getInstance();
  // Somebody who has joined since.
  if (!ApplicantName && cache.allianceInfo) cache.query();
  const message = messageOf({
    DonorInfoList: donateInfo.map(({ donateRoleID, count }) => ({ roleID: donateRoleID, count })),
    ApplicantID: roleID,
    ApplicantName,
    RequestCardID: cardID,
    CurrentGainCount: curNumber,
    RequestSupportUpperLimit: maxNumber,
    RequestTimestamp: requestTime,
  });
  ManagerAllianceInnerMsg.getInstance().pushChatMsg(message, false);
}

/** Somebody has given a card. */
export function maintainSupportCardInfo({
  applicantID,
  donateID,
  curGainSupportCnt,
}: proto.Msg_PushSupportInfo): void {
  // Remembered for writing back, as the changed request has to go to the same place.
  const index = indexOfRequest(applicantID);
  const request = requestOf(applicantID);
  if (!request) return;
  const donor = request.DonorInfoList.find(({ roleID }) => roleID === donateID);
  // One message stands for one card: a donor's first gift adds an entry with 1, the second makes
  // it 2.
  if (donor) donor.count++;
  else request.DonorInfoList.push({ roleID: donateID, count: 1 });
  // The total is the server's and isn't counted up here, so a gift that was missed doesn't leave
  // it wrong.
  request.CurrentGainCount = curGainSupportCnt;
  // The row keeps its place and stays even when it is full, hence the `false` below.
  messages()[index] = messageOf(request);
  Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_NotifyUpdateAllianceViewList, false);
}
