/*
 * Fills chat lists with made-up messages so that the cells can be looked at in their different
 * states. A scene hands show() pairs of a template and a message; show() signs in, sets the
 * channel and gives the pairs to a list. The messages come from from() or from helpers built on
 * it, which pack the content as the cells expect it. Partners aren't messages and have a list of
 * their own, and the sharing of a deck opens its popup instead.
 */
import type { Samples } from "@/dev/samples";
import type { Node, Prefab } from "@/engine";
import { inset, list, panel } from "@/kit";
import scrollNotice from "@/Logic/Common/news/ScrollNotice.layout";
import type { InfiniteCell } from "@/Logic/InfiniteList/InfiniteCell";
import { setScrollNotice } from "@/Logic/Main/lobby";
import { getServerUtcTime, openPopup } from "@/Logic/Utils/GameUtils";
import { proto } from "@/Protocol/client_protocol";
import { logIn } from "@/testing/player";
import { ManagerLocalChatMsg } from "../ManagerLocalChatMsg";
import type { PrivateObj } from "../ManagerPrivateChatMsg";
import { messageCells as cells } from "./messageCells.part";
import { pfb_private_obj } from "./partnerCell.part";

const Kind = proto.GlobalMessageType;
const { FightType } = proto;

const short = "好的！";
/**
 * The last stretch is Latin letters without a space, so this text also shows how a long word is
 * wrapped.
 */
const long =
  "今天的首领真难打，有没有人知道用什么卡组比较好？我试了三次都没过，最后一波总是差一点点。Thanksalotforyourhelp!";

/**
 * The given fields are spread last and win over the defaults. A sender of "me" gets the player's
 * own name and head, with no title and no alliance. The time lies 60 seconds back, too old for an
 * emote to play by itself, so a scene that wants one to play must pass the present time.
 */
const from = (senderUUID: string, fields: Partial<proto.ChatMsgData>) =>
  new proto.ChatMsgData({
    msgType: Kind.MemberNormalTxtMsg,
    senderUUID,
    msgSenderName: senderUUID === "me" ? "小明" : "守塔人阿刚哥",
    playerHeadID: senderUUID === "me" ? 11010 : 14010,
    avatarFrame: 302,
    titleID: senderUUID === "me" ? 0 : 102,
    allianceName: senderUUID === "me" ? "" : "星火燎原公会",
    utcTime: getServerUtcTime() - 60,
    content: short,
    ...fields,
  });

/**
 * The template is chosen by hand here, so a row has to pair a message with a template that can
 * read its content.
 */
type Row = readonly [Prefab<InfiniteCell<proto.ChatMsgData>>, proto.ChatMsgData];

function show(scene: Node, rows: readonly Row[], channel = proto.ChatChannelType.WorldChannel) {
  const notices = scrollNotice.instantiate().node;
  // Titles take their badge from it.
  setScrollNotice(notices);
  logIn({ id: "me" });
  // Set before the rows are filled: in the alliance channel the cells leave out the speaker's
  // alliance.
  ManagerLocalChatMsg.getInstance().CurrentChannel = channel;
  const ground = inset(panel(scene, { x: 320, y: 568, width: 608, height: 1080 }), {
    width: 580,
    height: 1050,
  });
  // Rows differ in height, from 40 for alliance news to 220 for a fight, and texts grow with their
  // lines, so the list can't count on one size.
  const view = list(ground, { width: 560, height: 1030, spacing: 8, bDynamicSize: true });
  // Both callbacks read the same array, so index i finds the template that belongs to message i.
  view.InitRows(
    () => rows.map(([, message]) => message),
    (_, i) => rows[i]![0],
  );
}

/**
 * The order matters: the first five are the cards, the sixth is the lord.
 */
const deck = [11010, 12050, 13050, 13090, 14050, 20007];
const cards = deck.map((staticId) => new proto.FightCardData({ staticId, level: 7 }));

const player = (roleID: string) =>
  new proto.AllianceFightPlayerInfo({
    roleID,
    roleName: "守塔人阿刚哥",
    indexCard: 14010,
    avatarFrame: 302,
    allianceName: "星火燎原公会",
    pvpCardInfo: new proto.PlayerPvpCardInfo({ cardLists: cards.slice(0, 5) }),
    devilInfo: cards[5],
  });

/**
 * The sender is the room's number as text; who invites is told inside the content. The start is
 * the present moment, so the invitation is still open when the scene appears.
 */
const invitation = (type: proto.FightType, fields: Partial<proto.AllianceFightInviteStruct> = {}) =>
  from("17", {
    msgType: Kind.AlliancePvpInvitation,
    content: JSON.stringify({
      roomID: 17,
      type,
      startTime: getServerUtcTime(),
      playerInfo: player("other"),
      ...fields,
    }),
  });

/**
 * Null means that the fight is still going on. An object, even an empty one, means that it is
 * over.
 */
const record = (overData: object | null) =>
  from("18", {
    msgType: Kind.MemberFriendlyMatchInviteMsg,
    content: JSON.stringify({
      type: FightType.WorldChannelPvP,
      player1: player("other"),
      overData,
    }),
  });

const shared = (who: string, Title: string) =>
  from(who, {
    msgType: Kind.ShareSelfCardGroup,
    content: JSON.stringify({ Title, CardIDList: deck }),
  });

/**
 * By default a partner is online, has no alliance and nothing unread. The name doubles as the id,
 * so two partners in one list need different names.
 */
const partner = (name: string, fields: Partial<PrivateObj> = {}): PrivateObj => ({
  uuid: name,
  name,
  allianceName: "",
  allianceIconIdx: 3,
  headID: 14010,
  avatar_frame: 302,
  timestamp: 0,
  bOnline: true,
  bNewMsg: false,
  ...fields,
});

/**
 * Keys are the scenes' titles, values the functions that fill them. The check against Samples at
 * the end also gives each scene parameter its type.
 */
export default {
  "sharing a deck": async () => {
    logIn();
    const dialog = await openPopup("prefab/ConfirmShareCards");
    dialog?.initData(0);
  },
  texts: (scene) =>
    show(scene, [
      [cells.pfb_other_txt_msg, from("a", {})],
      [cells.pfb_other_txt_no_head_msg, from("a", { content: long })],
      [cells.pfb_self_txt_msg, from("me", {})],
      [cells.pfb_self_txt_no_head_msg, from("me", { content: long })],
      [cells.pfb_other_txt_msg, from("a", { content: long })],
      [cells.pfb_self_txt_msg, from("me", { content: long })],
      [cells.pfb_other_txt_no_head_msg, from("a", {})],
    ]),
  "emotes and decks": (scene) =>
    show(scene, [
      [cells.pfb_other_emotion_msg, from("a", { content: "1" })],
      [cells.pfb_self_emotion_msg, from("me", { content: "2" })],
      [cells.pfb_other_emotion_msg, from("a", { content: "3", utcTime: getServerUtcTime() })],
      [cells.pfb_other_share_cards_msg, shared("a", "打首领必胜卡组快来试试")],
      [cells.pfb_self_share_cards_msg, shared("me", "我的卡组")],
    ]),
  fights: (scene) =>
    show(scene, [
      [cells.pfb_fight_invitation_msg, invitation(FightType.WorldChannelPvP)],
      [
        cells.pfb_fight_invitation_msg,
        invitation(FightType.WorldChannelPvE, { bSenior: true, bCardLvLimit: true }),
      ],
      [cells.pfb_other_fight_record_msg, record(null)],
      [cells.pfb_other_fight_record_msg, record({})],
    ]),
  "in the alliance": (scene) => {
    // Without "as const" the pair would be inferred as an array of either type and wouldn't fit a
    // Row.
    const news = (msgType: proto.GlobalMessageType, content = "") =>
      [cells.pfb_alliance_inner_msg, from("a", { msgType, content })] as const;
    const { AllianceFarmSeekHelpReq, AllianceStudyExchange } = Kind;
    // The four parts are the offer's id, the item to get, the item needed in return, and whether
    // the exchange has been made: "5|1|2|0" is still open, "5|1|2|1" is done.
    const offer = (who: string, exchanged: number) =>
      from(who, { msgType: AllianceStudyExchange, content: `5|1|2|${exchanged}` });
    show(
      scene,
      [
        news(Kind.JoinAllianceMsg),
        news(
          Kind.AllianceSetPostRankMsg,
          JSON.stringify({ roleName: "小红帽爱冒险", postRank: 2 }),
        ),
        news(Kind.AllianceExpelMsg, "小红帽爱冒险"),
        news(Kind.AllianceLevelUp, "5"),
        [cells.pfb_other_fixpeggegg_obj, from("a", { msgType: AllianceFarmSeekHelpReq })],
        [cells.pfb_self_fixpeggegg_obj, from("me", { msgType: AllianceFarmSeekHelpReq })],
        [cells.pfb_other_share_material_msg, offer("a", 0)],
        [cells.pfb_self_share_material_msg, offer("me", 1)],
      ],
      proto.ChatChannelType.AllianceChannel,
    );
  },
  partners: (scene) => {
    logIn({ id: "me" });
    const ground = inset(panel(scene, { x: 320, y: 568, width: 608, height: 560 }), {
      width: 580,
      height: 530,
    });
    const partners = [
      partner("守塔人阿刚哥", { allianceName: "星火燎原公会", bNewMsg: true }),
      partner("小红"),
      partner("小明", { allianceName: "夜行者", bOnline: false }),
    ];
    // One template serves the whole list, so it is passed as it is instead of a function of the
    // index. Rows have a fixed height: three of 105 with two gaps of 8 take 331 of the 510.
    list(ground, { width: 560, height: 510, spacing: 8 }).InitRows(() => partners, pfb_private_obj);
  },
} satisfies Samples;
