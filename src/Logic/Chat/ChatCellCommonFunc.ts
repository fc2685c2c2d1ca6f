/*
 * Picks the template for a chat message and makes a cell from it; filling the cell is left to the
 * caller. Most kinds go through `make`, which tells the player's own messages from others'. Normal
 * text also asks the grouping whether the sender's head is to be shown.
 */
import type { Prefab } from "@/engine";
import { Role } from "@/Logic/Common/account/Role";
import type { proto } from "@/Protocol/client_protocol";
import { GetChatTimestampData } from "./ChatCommonInterface";
import type { AlliancePersonelChangeMsgBarPfb } from "./cells/AlliancePersonelChangeMsgBarPfb";
import type { ChatEmotion } from "./cells/ChatEmotion";
import type { ChatFightDetail } from "./cells/ChatFightDetail";
import type { ChatFightInvitation } from "./cells/ChatFightInvitation";
import type { ChatNormalText } from "./cells/ChatNormalText";
import type { ChatShareCardsDetail } from "./cells/ChatShareCardsDetail";
import type { ChatShareMaterialDetail } from "./cells/ChatShareMaterialDetail";
import type { MessageCell } from "./cells/MessageCell";
import { ManagerLocalChatMsg } from "./ManagerLocalChatMsg";

export { RequestPvePathType, SignRequestPvEPath } from "./SignRequestPvEPath";

/* Make the view of a message, each for some kinds: the player's own look apart from others'. */

/** The place of a view in the list of templates that a screen has for it. */
export enum SelfOrOther {
  /**
   * The numbers are indexes into the template lists, so each list has to keep this order. Kinds
   * without grouping use just the first two.
   */
  Other = 0,
  Self = 1,
  OtherNoneHead = 2,
  SelfNoneHead = 3,
}

type Templates<Cell extends MessageCell> = readonly Prefab<Cell>[];

const whose = ({ senderUUID }: proto.ChatMsgData): SelfOrOther =>
  senderUUID === Role.Instance.ID ? SelfOrOther.Self : SelfOrOther.Other;

/**
 * Null if the list has no template at that place, so callers have to check.
 */
const make = <Cell extends MessageCell>(
  message: proto.ChatMsgData,
  templates: Templates<Cell>,
): Cell | null => templates[whose(message)]?.instantiate() ?? null;

/** `index`: in the open list; `key` names the conversation if it is a private one. */
export function createNormalTxtMsgModel(
  message: proto.ChatMsgData,
  templates: Templates<ChatNormalText>,
  index: number,
  key = "",
): ChatNormalText | null {
  const { CurrentChannel } = ManagerLocalChatMsg.getInstance();
  // Looks in the channel that is open now, so `index` has to count in that channel's list.
  const group = GetChatTimestampData(index, CurrentChannel, key);
  const isOwn = whose(message) === SelfOrOther.Self;
  // A message without grouping data is shown with its head.
  if (!group || group.bVisibleHead) return make(message, templates);
  const { SelfNoneHead, OtherNoneHead } = SelfOrOther;
  // Inside a group the head is left out: the player's own message takes template 3, another's
  // takes template 2. A list that ends before these gives null.
  return templates[isOwn ? SelfNoneHead : OtherNoneHead]?.instantiate() ?? null;
}

export const createEmotionMsgModel = (
  message: proto.ChatMsgData,
  templates: Templates<ChatEmotion>,
): ChatEmotion | null => make(message, templates);

export const createAlliancePvpDetailModel = (
  message: proto.ChatMsgData,
  templates: Templates<ChatFightDetail>,
): ChatFightDetail | null => make(message, templates);

/**
 * An invitation looks the same whoever sent it, so the first template serves for both sides.
 */
export const createAlliancePvpInvitationModel = (
  _message: proto.ChatMsgData,
  [template]: Templates<ChatFightInvitation>,
): ChatFightInvitation | null => template?.instantiate() ?? null;

export const createShareCardsModel = (
  message: proto.ChatMsgData,
  templates: Templates<ChatShareCardsDetail>,
): ChatShareCardsDetail | null => make(message, templates);

export const createShareMaterialModel = (
  message: proto.ChatMsgData,
  templates: Templates<ChatShareMaterialDetail>,
): ChatShareMaterialDetail | null => make(message, templates);

/**
 * Uses the cells of normal text but skips the grouping, so the head is not left out here.
 */
export const createAllianceFarmMsgModel = (
  message: proto.ChatMsgData,
  templates: Templates<ChatNormalText>,
): ChatNormalText | null => make(message, templates);

/**
 * Takes a single template instead of a list, and so has no null to return.
 */
export const createAlliancePersonelMsgModel = (
  _message: proto.ChatMsgData,
  template: Prefab<AlliancePersonelChangeMsgBarPfb>,
): AlliancePersonelChangeMsgBarPfb => template.instantiate();
