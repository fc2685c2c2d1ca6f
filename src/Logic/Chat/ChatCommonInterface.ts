import { Role } from "@/Logic/Common/account/Role";
import { proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { CorrectNewChatInfoTimestamp, GroupChatTimestampData } from "./grouping";

export {
  CorrectNewChatInfoTimestamp,
  CreateChatTimestampData,
  GetChatTimestampData,
  GroupChatTimestampData,
} from "./grouping";

/** Names the player's conversation with a partner. */
export const GenMapKey = (partnerID: string): string => `${Role.Instance.ID}_${partnerID}`;

/** Whether the current deck or its lord may not defend together with others. */
export function CheckHaveBannedCard(): boolean {
  const role = Role.Instance;
  const cards = role.getCurrentDeck().map(({ staticId }) => staticId);
  return [role.getCurrentLord(), ...cards].some((id) =>
    tab.Data.PveBannedCardTableByCardID.containsKey(id),
  );
}

/** Oldest first, with what belongs together in groups. */
export function sortChatMsgList(
  list: proto.ChatMsgData[] | null,
  channel: proto.ChatChannelType,
  key = "",
): void {
  if (!list) return;
  list.sort((a, b) => a.utcTime - b.utcTime);
  GroupChatTimestampData(list, channel, key);
  // Nobody follows whose time would tell.
  if (list.length === 1) CorrectNewChatInfoTimestamp(0, list, channel, key);
}

export const sortPrivateChatMsgList = (list: proto.ChatMsgData[] | null, key: string): void =>
  sortChatMsgList(list, proto.ChatChannelType.PrivateChannel, key);
