import { Role } from "@/Logic/Common/account/Role";
import { getServerUtcTime } from "@/Logic/Utils/GameUtils";
import { proto } from "@/Protocol/client_protocol";
import { ManagerLocalChatMsg } from "./ManagerLocalChatMsg";

/**
 * Keeps what one of two says who fight together. It comes by way of the fight, once: two lines of
 * the same second are two lines.
 */
export function pushTeamLine(speaker: proto.FightData | null, content: string): void {
  const { allianceIcon, allianceName, name, headId, avatarFrame, titleID, rankScore, roleId } =
    speaker ?? new proto.FightData();
  const line = new proto.ChatMsgData({
    msgType: proto.GlobalMessageType.MemberNormalTxtMsg,
    content,
    msgSenderName: name,
    playerHeadID: headId,
    avatarFrame,
    titleID,
    allianceName,
    allianceIconIdx: allianceIcon,
    rankScore,
    senderUUID: roleId,
    receiverUUID: Role.Instance.ID,
    utcTime: getServerUtcTime(),
  });
  const { FightPrivateChannel } = proto.ChatChannelType;
  ManagerLocalChatMsg.getInstance().pushChatMsg(line, FightPrivateChannel, false, false);
}
