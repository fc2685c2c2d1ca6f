import type { Prefab } from "@/engine";
import { Role } from "@/Logic/Common/account/Role";
import type { CellDelegate } from "@/Logic/InfiniteList/CellDelegate";
import { proto } from "@/Protocol/client_protocol";
import {
  createAllianceFarmMsgModel,
  createAlliancePersonelMsgModel,
  createAlliancePvpDetailModel,
  createAlliancePvpInvitationModel,
  createEmotionMsgModel,
  createNormalTxtMsgModel,
  createShareCardsModel,
  createShareMaterialModel,
} from "./ChatCellCommonFunc";
import { GenMapKey, GetChatTimestampData } from "./ChatCommonInterface";
import type { AlliancePersonelChangeMsgBarPfb } from "./cells/AlliancePersonelChangeMsgBarPfb";
import type { ChatEmotion } from "./cells/ChatEmotion";
import type { ChatFightDetail } from "./cells/ChatFightDetail";
import type { ChatFightInvitation } from "./cells/ChatFightInvitation";
import type { ChatNormalText } from "./cells/ChatNormalText";
import type { ChatShareCardsDetail } from "./cells/ChatShareCardsDetail";
import type { ChatShareMaterialDetail } from "./cells/ChatShareMaterialDetail";
import type { MessageCell } from "./cells/MessageCell";
import { ManagerLocalChatMsg } from "./ManagerLocalChatMsg";
import { ManagerPrivateChatMsg } from "./ManagerPrivateChatMsg";

const Kind = proto.GlobalMessageType;

/** A template for each kind of message; the player's own look apart from others'. */
export interface MessageTemplates {
  pfb_self_txt_msg: Prefab<ChatNormalText>;
  pfb_other_txt_msg: Prefab<ChatNormalText>;
  pfb_self_txt_no_head_msg: Prefab<ChatNormalText>;
  pfb_other_txt_no_head_msg: Prefab<ChatNormalText>;
  pfb_self_emotion_msg: Prefab<ChatEmotion>;
  pfb_other_emotion_msg: Prefab<ChatEmotion>;
  pfb_self_fight_record_msg: Prefab<ChatFightDetail>;
  pfb_other_fight_record_msg: Prefab<ChatFightDetail>;
  pfb_fight_invitation_msg: Prefab<ChatFightInvitation>;
  pfb_self_share_cards_msg: Prefab<ChatShareCardsDetail>;
  pfb_other_share_cards_msg: Prefab<ChatShareCardsDetail>;
  pfb_self_share_material_msg: Prefab<ChatShareMaterialDetail>;
  pfb_other_share_material_msg: Prefab<ChatShareMaterialDetail>;
  pfb_alliance_inner_msg: Prefab<AlliancePersonelChangeMsgBarPfb>;
  pfb_self_fixpeggegg_obj: Prefab<ChatNormalText>;
  pfb_other_fixpeggegg_obj: Prefab<ChatNormalText>;
}

type MakeCell = (message: proto.ChatMsgData, index: number) => MessageCell | null;

/** Of a view that is never shown: how high messages turned out in it. */
interface Gauge {
  readonly cell: MessageCell;
  readonly heights: WeakMap<proto.ChatMsgData, number>;
}

/** Tells the chat's list how each message shows. */
export class MessageRows implements CellDelegate<MessageCell> {
  private readonly _msg_cell_map: ReadonlyMap<proto.GlobalMessageType, MakeCell>;
  private readonly gauges = new Map<string, Gauge>();

  constructor(
    private readonly messages: () => readonly proto.ChatMsgData[],
    templates: MessageTemplates,
  ) {
    this._msg_cell_map = cellsOf(templates);
  }

  getCellNumber(): number {
    return this.messages().length;
  }

  getCellData(index: number): proto.ChatMsgData {
    return this.messages()[index]!;
  }

  getCellSize(index: number): number {
    const message = this.getCellData(index);
    return fixedHeights[message.msgType] ?? this.measure(message, index);
  }

  /** A text has its view for itself: no other is as high. */
  getCellIdentifer(index: number): string {
    const { msgType, senderUUID } = this.getCellData(index);
    if (msgType === Kind.MemberNormalTxtMsg) return `${msgType}_${senderUUID}_${index}`;
    return `${msgType}_${isOwn(senderUUID) ? "_self" : "_other"};`;
  }

  getCellView(index: number): MessageCell | null {
    const message = this.getCellData(index);
    const makeCell = this._msg_cell_map.get(message.msgType);
    if (!makeCell) console.log("没有定义的消息类型", message.msgType);
    return makeCell?.(message, index) ?? null;
  }

  /**
   * Each message once, by a few views for all: the list itself would make one for each whenever
   * somebody says something.
   */
  private measure(message: proto.ChatMsgData, index: number): number {
    const { msgType, senderUUID } = message;
    const hasHead = GetChatTimestampData(index, ...place())?.bVisibleHead ?? true;
    const look = `${msgType} ${isOwn(senderUUID)} ${hasHead}`;
    let gauge = this.gauges.get(look);
    if (!gauge) {
      const cell = this.getCellView(index);
      if (!cell) return 0;
      gauge = { cell, heights: new WeakMap() };
      this.gauges.set(look, gauge);
    }
    const known = gauge.heights.get(message);
    if (known !== undefined) return known;
    gauge.cell.dataIndex = index;
    gauge.cell.UpdateContent(message);
    const height = gauge.cell.GetCellSize();
    gauge.heights.set(message, height);
    return height;
  }

  destroy(): void {
    for (const { cell } of this.gauges.values()) cell.node.destroy();
    this.gauges.clear();
  }
}

const isOwn = (roleID: string): boolean => roleID === Role.Instance.ID;

/** The open channel, and the key of the open conversation. */
function place(): [channel: proto.ChatChannelType, key: string] {
  const { CurrentPrivateObj } = ManagerPrivateChatMsg.getInstance();
  const { CurrentChannel } = ManagerLocalChatMsg.getInstance();
  return [CurrentChannel, CurrentPrivateObj && GenMapKey(CurrentPrivateObj)];
}

const fixedHeights: Partial<Record<proto.GlobalMessageType, number>> = {
  [Kind.MemberEmotionMsg]: 150,
  [Kind.MemberFriendlyMatchInviteMsg]: 220,
  [Kind.MemberInfiniteDefenseInviteMsg]: 220,
  [Kind.AlliancePvpInvitation]: 220,
  [Kind.ShareSelfCardGroup]: 150,
  [Kind.AllianceStudyExchange]: 180,
};

function cellsOf(pfb: MessageTemplates): ReadonlyMap<proto.GlobalMessageType, MakeCell> {
  const texts = [
    pfb.pfb_other_txt_msg,
    pfb.pfb_self_txt_msg,
    pfb.pfb_other_txt_no_head_msg,
    pfb.pfb_self_txt_no_head_msg,
  ];
  const emotions = [pfb.pfb_other_emotion_msg, pfb.pfb_self_emotion_msg];
  const records = [pfb.pfb_other_fight_record_msg, pfb.pfb_self_fight_record_msg];
  const invitations = [pfb.pfb_fight_invitation_msg];
  const decks = [pfb.pfb_other_share_cards_msg, pfb.pfb_self_share_cards_msg];
  const materials = [pfb.pfb_other_share_material_msg, pfb.pfb_self_share_material_msg];
  const farms = [pfb.pfb_other_fixpeggegg_obj, pfb.pfb_self_fixpeggegg_obj];
  const record: MakeCell = (message) => createAlliancePvpDetailModel(message, records);
  const news: MakeCell = (message) =>
    createAlliancePersonelMsgModel(message, pfb.pfb_alliance_inner_msg);
  return new Map<proto.GlobalMessageType, MakeCell>([
    [
      Kind.MemberNormalTxtMsg,
      (message, index) => createNormalTxtMsgModel(message, texts, index, place()[1]),
    ],
    [Kind.MemberEmotionMsg, (message) => createEmotionMsgModel(message, emotions)],
    [Kind.MemberFriendlyMatchInviteMsg, record],
    [Kind.MemberInfiniteDefenseInviteMsg, record],
    [
      Kind.AlliancePvpInvitation,
      (message) => createAlliancePvpInvitationModel(message, invitations),
    ],
    [Kind.ShareSelfCardGroup, (message) => createShareCardsModel(message, decks)],
    [Kind.AllianceStudyExchange, (message) => createShareMaterialModel(message, materials)],
    [Kind.AllianceFarmSeekHelpReq, (message) => createAllianceFarmMsgModel(message, farms)],
    [Kind.JoinAllianceMsg, news],
    [Kind.AllianceSetPostRankMsg, news],
    [Kind.AllianceExpelMsg, news],
    [Kind.ExitAllianceMsg, news],
    [Kind.CreateAllianceMsg, news],
    [Kind.AllianceLevelUp, news],
    [Kind.AllianceHotSpring_MemberGetBox, news],
  ]);
}
