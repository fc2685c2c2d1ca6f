/*
 * Fills the chat with invented talk and opens its page in seven states, one function per state.
 * Each function first logs a player in through comeIn, directly or by way of talk, pushes messages
 * into the stores where its state needs them, and only then opens the page and selects what it
 * shows. Times are counted back from the server's clock at the moment of the call, so messages
 * keep their age whenever a sample runs.
 */
import type { Samples } from "@/dev/samples";
import { getServerUtcTime, openPopup } from "@/Logic/Utils/GameUtils";
import { proto } from "@/Protocol/client_protocol";
import { logIn } from "@/testing/player";
import type { ChatMainPage } from "./ChatMainPage";
import { ManagerLocalChatMsg } from "./ManagerLocalChatMsg";
import { ManagerPrivateChatMsg, type PrivateObj } from "./ManagerPrivateChatMsg";

const { WorldChannel, PrivateChannel } = proto.ChatChannelType;
const {
  MemberNormalTxtMsg,
  MemberEmotionMsg,
  ShareSelfCardGroup,
  AlliancePvpInvitation,
  MemberFriendlyMatchInviteMsg,
} = proto.GlobalMessageType;

/**
 * Order and length matter: the first five cards become the inviter's cardLists, and the sixth,
 * 20007, is taken by index as devilInfo.
 */
const deck = [11010, 12050, 13050, 13090, 14050, 20007];

/**
 * The keys double as role IDs: line sends them as senderUUID and partner uses them as uuid, so a
 * conversation and its partner match by key.
 */
const people = {
  player: { msgSenderName: "小明", playerHeadID: 11010, titleID: 0, allianceName: "" },
  hong: { msgSenderName: "小红", playerHeadID: 14010, titleID: 0, allianceName: "星火" },
  gang: { msgSenderName: "守塔人阿刚", playerHeadID: 13050, titleID: 0, allianceName: "" },
} as const;

type Who = keyof typeof people;

/** `ago`: seconds. */
const line = (who: Who, ago: number, content: string, fields: Partial<proto.ChatMsgData> = {}) =>
  new proto.ChatMsgData({
    msgType: MemberNormalTxtMsg,
    senderUUID: who,
    utcTime: getServerUtcTime() - ago,
    avatarFrame: 302,
    content,
    ...people[who],
    ...fields,
  });

const cards = deck.map((staticId) => new proto.FightCardData({ staticId, level: 7 }));

const inviter = new proto.AllianceFightPlayerInfo({
  roleID: "hong",
  roleName: people.hong.msgSenderName,
  allianceName: people.hong.allianceName,
  indexCard: people.hong.playerHeadID,
  avatarFrame: 302,
  pvpCardInfo: new proto.PlayerPvpCardInfo({ cardLists: cards.slice(0, 5) }),
  devilInfo: cards[5],
});

/**
 * The room's number stands in for the sender, and the same moment is used for utcTime and
 * startTime. fight("18", 200, ...) gives senderUUID "18", roomID 18 and both times 200 seconds
 * ago.
 */
const fight = (room: string, ago: number, msgType: proto.GlobalMessageType, of: object) => {
  const startTime = getServerUtcTime() - ago;
  const type = proto.FightType.WorldChannelPvP;
  return new proto.ChatMsgData({
    msgType,
    senderUUID: room,
    utcTime: startTime,
    content: JSON.stringify({ roomID: Number(room), type, startTime, ...of }),
  });
};

const partner = (who: Who, fields: Partial<PrivateObj> = {}): PrivateObj => ({
  uuid: who,
  name: people[who].msgSenderName,
  allianceName: people[who].allianceName,
  allianceIconIdx: 1,
  headID: people[who].playerHeadID,
  timestamp: getServerUtcTime(),
  bOnline: true,
  bNewMsg: false,
  ...fields,
});

async function open(): Promise<ChatMainPage> {
  const page = await openPopup("prefab/ChatMainPage", { showAction: false });
  return page!;
}

/** Somebody who has heard nothing yet. */
function comeIn(): void {
  // Passing through another id first makes the next login a change of player, so what an earlier
  // sample pushed isn't carried over.
  logIn({ id: "other" });
  logIn({ emotions: [1, 2, 3, 4, 13, 14, 15, 16] });
}

/**
 * Leaves two conversations, with hong and with gang. The player's own lines need a receiverUUID,
 * since their sender doesn't tell whose conversation they belong to.
 */
function talk(): void {
  comeIn();
  const talks = ManagerPrivateChatMsg.getInstance();
  for (const message of [
    line("hong", 400, "在吗？"),
    line("player", 380, "在的！", { receiverUUID: "hong" }),
    line("hong", 340, "一起切磋一局？我刚升到三阶，想试试新的卡组，听说毒法师和冰女很配。"),
    line("hong", 330, "3", { msgType: MemberEmotionMsg }),
    line("player", 60, "来！", { receiverUUID: "hong" }),
    line("gang", 30, "你好！"),
  ])
    talks.pushChatMsg(message);
}

export default {
  "world channel": async () => {
    comeIn();
    const chat = ManagerLocalChatMsg.getInstance();
    // Listed from oldest to newest, as they are appended in this order. The gaps show the
    // grouping: gang's lines at 900 and 880 are 20 seconds apart and belong together, while the
    // shared deck and the two fights interrupt any group.
    for (const message of [
      line("gang", 900, "大家好！"),
      line("gang", 880, "今天的首领好难打，有没有人知道用什么卡组比较好？我试了三次都没过。"),
      line("hong", 700, "多放减速。"),
      line("hong", 690, "2", { msgType: MemberEmotionMsg }),
      line("player", 500, "谢谢分享！"),
      line("player", 495, "我也试试。"),
      line("hong", 300, JSON.stringify({ Title: "毒冰流", CardIDList: deck }), {
        msgType: ShareSelfCardGroup,
      }),
      fight("18", 200, MemberFriendlyMatchInviteMsg, { player1: inviter, overData: {} }),
      fight("19", 20, AlliancePvpInvitation, { playerInfo: inviter }),
      line("gang", 5, "过了！"),
    ])
      chat.pushChatMsg(message, WorldChannel);
    (await open()).initData(WorldChannel);
  },
  "nothing said yet": async () => {
    comeIn();
    (await open()).initData(WorldChannel);
  },
  partners: async () => {
    talk();
    (await open()).initData(PrivateChannel);
  },
  "a conversation": async () => {
    talk();
    // Goes straight into the conversation; the uuid "hong" has to be the one under which talk has
    // filed its lines.
    (await open()).initPrivateObj(partner("hong"));
  },
  "invitations unfolded": async () => {
    comeIn();
    const page = await open();
    page.initData(WorldChannel);
    page.onClickExpandSupportPage();
  },
  "emotes to choose from": async () => {
    comeIn();
    const page = await open();
    page.initData(WorldChannel);
    page.setEmojiSelectorNodeVisible(true);
  },
  "the channel rests": async () => {
    comeIn();
    // ChatCD is a moment on the server's clock, not a duration: here the pause ends eight seconds
    // from now. It is set before the page opens, so that the page starts out resting.
    ManagerLocalChatMsg.getInstance().ChatCD = getServerUtcTime() + 8;
    (await open()).initData(WorldChannel);
  },
} satisfies Samples;
