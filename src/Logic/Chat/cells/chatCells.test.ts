/*
 * Feeds messages to the chat cells and checks what they show, what they send and how they refuse.
 * Before each test both players sign in, the scene is emptied, the connection opened and the world
 * channel chosen. show() puts a single cell on the stage, tap() presses its nodes by name, and
 * sent() and unread() tell which requests went out. Tests that need table rows or a changed role
 * set them before the tap, since the checks run at that moment.
 */
import { beforeAll, beforeEach, expect, test } from "vitest";
import type { Node, Prefab } from "@/engine";
import { Role } from "@/Logic/Common/account/Role";
import type { InfiniteCell } from "@/Logic/InfiniteList/InfiniteCell";
import { getServerUtcTime, openedPopup } from "@/Logic/Utils/GameUtils";
import { Waiting } from "@/Logic/Utils/Waiting";
import { WaitingTag } from "@/Logic/Utils/WaitingTag";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { OpenFunctionName, OpenFunctionType } from "@/Table/enums";
import { connect, disconnect, prepareClient, sent, unread } from "@/testing/client";
import { logIn } from "@/testing/player";
import { emptyScene, expectError, find, run, tap, textOf } from "@/testing/stage";
import { useRows } from "@/testing/tables";
import {
  createEmotionMsgModel,
  createNormalTxtMsgModel,
  RequestPvePathType,
  SignRequestPvEPath,
} from "../ChatCellCommonFunc";
import { ManagerLocalChatMsg } from "../ManagerLocalChatMsg";
import { ManagerPrivateChatMsg, type PrivateObj } from "../ManagerPrivateChatMsg";
import { messageCells as cells } from "./messageCells.part";
import { pfb_private_obj } from "./partnerCell.part";

const { WorldChannel, AllianceChannel, FightPrivateChannel } = proto.ChatChannelType;
const Kind = proto.GlobalMessageType;
const { FightType } = proto;

let scene: Node;

beforeAll(prepareClient);
// "me" signs in last and is the one who plays, so messages from "other" count as another player's.
beforeEach(() => {
  logIn({ id: "other" });
  logIn({ id: "me" });
  scene = emptyScene();
  connect();
  // The channel is kept on a shared instance and some tests change it, so it is set back here.
  chat().CurrentChannel = WorldChannel;
});

const chat = () => ManagerLocalChatMsg.getInstance();

/**
 * A plain text from the other player, sent just now and without an alliance; the given fields
 * replace any of this.
 */
const message = (fields: Partial<proto.ChatMsgData>) =>
  new proto.ChatMsgData({
    msgType: Kind.MemberNormalTxtMsg,
    senderUUID: "other",
    msgSenderName: "小红",
    playerHeadID: 14010,
    utcTime: getServerUtcTime(),
    ...fields,
  });

function show<Row, Cell extends InfiniteCell<Row>>(template: Prefab<Cell>, row: Row): Cell {
  // Nodes are looked up by name, so the former cell has to go: two nodes called "cell" or
  // "btn_receive" would make a tap ambiguous.
  scene.destroyAllChildren();
  const cell = template.instantiate();
  cell.node.name = "cell";
  cell.node.setPosition(320, 800);
  scene.addChild(cell.node);
  cell.UpdateContent(row);
  return cell;
}

/**
 * Tips pile up as lines of one text; the last line is the newest.
 */
const tip = () => textOf("BlackTips").split("\n").at(-1);

// --- Words ---

test("a text's row is as high as its text, whatever it showed before", () => {
  const cell = show(cells.pfb_other_txt_msg, message({ content: "短" }));
  const height = cell.GetCellSize();
  // Measured with a single line on show, so this is the height of one line, by which the longer
  // text is divided below.
  const line = cell.lbl_content.node.height;
  cell.UpdateContent(message({ content: "长".repeat(40) }));
  const lines = cell.lbl_content.node.height / line;
  expect(lines).toBeGreaterThanOrEqual(3);
  // The first line is already part of the row's height, so just the further ones are added. With a
  // row of 100 and lines of 30, three lines make 100 + 2 * 30 = 160.
  expect(cell.GetCellSize()).toBe(height + (lines - 1) * line);
  // Back to the short text: the height must be counted from the starting values, not from what the
  // long text left behind.
  cell.UpdateContent(message({ content: "短" }));
  expect(cell.GetCellSize()).toBe(height);
});

test("markup of others shows as they typed it", () => {
  // If the label took this for markup, the tags would vanish from the text that is read back.
  const content = "<size=99>大</size>";
  expect(textOf(show(cells.pfb_other_txt_msg, message({ content })).node)).toContain(content);
});

test("everybody's alliance shows but in the alliance", () => {
  // The message names no alliance, so the placeholder stands in its brackets. In the alliance
  // channel even the brackets are gone.
  expect(textOf(show(cells.pfb_other_txt_msg, message({})).node)).toContain("【暂无公会】");
  chat().CurrentChannel = AllianceChannel;
  expect(textOf(show(cells.pfb_other_txt_msg, message({})).node)).not.toContain("【");
});

test("lines that go on from the one before have no head, but in a fight all do", () => {
  const { pfb_other_txt_msg, pfb_self_txt_msg } = cells;
  const { pfb_other_txt_no_head_msg, pfb_self_txt_no_head_msg } = cells;
  const heads = (channel: proto.ChatChannelType) => {
    chat().CurrentChannel = channel;
    const said = ["other", "other", "me", "me"].map((senderUUID, i) =>
      message({ senderUUID, utcTime: 100 + i }),
    );
    // All lines are stored before the first cell is made. The factory is given one line and its
    // index, so it has to find the line before it in the channel's store.
    for (const line of said) chat().pushChatMsg(line, channel);
    // Templates are told apart by their position: other and own with a head, then other and own
    // without.
    const templates = [
      pfb_other_txt_msg,
      pfb_self_txt_msg,
      pfb_other_txt_no_head_msg,
      pfb_self_txt_no_head_msg,
    ];
    // Templates without a head never set node_player_head, so it is undefined there and counts as
    // false below.
    return said.map((line, i) => createNormalTxtMsgModel(line, templates, i)?.node_player_head);
  };
  // The speakers are other, other, me, me: the first and third lines begin a new speaker and get a
  // head, the second and fourth go on.
  expect(heads(WorldChannel).map(Boolean)).toEqual([true, false, true, false]);
  expect(heads(FightPrivateChannel).map(Boolean)).toEqual([true, true, true, true]);
});

test.each([
  ["a second ago", 1, true],
  ["two seconds ago", 2, false],
  ["ahead of the player's clock", -1, false],
])("an emote that came %s plays by itself: %s", async (_, ago, plays) => {
  const { pfb_other_emotion_msg, pfb_self_emotion_msg } = cells;
  // A negative age puts the message into the future: -1 gives a time one second ahead of the
  // clock, which must not count as fresh.
  const emote = message({ content: "1", utcTime: getServerUtcTime() - ago });
  const cell = createEmotionMsgModel(emote, [pfb_other_emotion_msg, pfb_self_emotion_msg])!;
  scene.addChild(cell.node);
  cell.UpdateContent(emote);
  await run(0.1);
  expect(cell.node_play.children.map(({ name }) => name)).toEqual(plays ? ["MyEmojiPlayer"] : []);
  await run(10);
  // Whether it played or not, the end is the same: the player is gone and the still icon is fully
  // visible.
  expect([cell.node_play.children, cell.node_emotion.nodeIcon.opacity]).toEqual([[], 255]);
});

// The last two rows are the odd ones: broken JSON leaves the text as it was, while a kind without
// a wording here empties it.
test.each([
  [Kind.JoinAllianceMsg, "", "小红玩家已加入公会"],
  [Kind.AllianceSetPostRankMsg, '{"roleName":"小刚","postRank":2}', "小红将小刚变更为副首领"],
  [Kind.AllianceExpelMsg, "小刚", "小刚玩家已被驱逐出公会"],
  [Kind.AllianceLevelUp, "5", "恭喜大家,公会已升至5级"],
  [Kind.AllianceSetPostRankMsg, "{", "before"],
  [Kind.AllianceDevilRewardMsg, "", ""],
])("news of the alliance, kind %i with '%s': %s", (msgType, content, text) => {
  const cell = show(cells.pfb_alliance_inner_msg, message({ msgType: Kind.ExitAllianceMsg }));
  // Put in by hand, so that a text left alone can be told from one that was cleared.
  cell.lbl_message.text = "before";
  cell.UpdateContent(message({ msgType, content }));
  expect(cell.lbl_message.text).toBe(text);
});

// --- Shared decks ---

test("of a deck that another player sends, only a title and six cards are taken", () => {
  // The text, the null and the object are dropped. Of the whole numbers the first six stay: 11010,
  // 99, 12050, 13050, 13090 and 14050. No card has the number 99, so five views are shown.
  const ids = [11010, "12050", null, { id: 1 }, 99, 12050, 13050, 13090, 14050, 20007, 11030];
  const sent = (deck: unknown) =>
    message({ msgType: Kind.ShareSelfCardGroup, content: JSON.stringify(deck) });
  const cell = show(cells.pfb_other_share_cards_msg, sent({ Title: { x: 1 }, CardIDList: ids }));
  const { lbl_title, node_cards } = cell.node_cards_info;
  const shown = () => node_cards.filter(({ node }) => node.active).length;
  // One of the first six numbers is no card's.
  expect([lbl_title.text, shown()]).toEqual(["", 5]);
  // The ids come as a text instead of an array, which counts as an empty deck and hides all six
  // views.
  cell.UpdateContent(sent({ Title: "强", CardIDList: "11010" }));
  expect([lbl_title.text, shown()]).toEqual(["强", 0]);
  // Announced before the update that causes it. The broken message then leaves the former title
  // standing.
  expectError(/分享卡组聊天JSON数据格式错误/);
  cell.UpdateContent(message({ content: "{" }));
  expect(lbl_title.text).toBe("强");
});

// --- Invitations ---

const inviter = (level: number) => {
  const card = (staticId: number) => new proto.FightCardData({ staticId, level });
  return new proto.AllianceFightPlayerInfo({
    roleID: "other",
    roleName: "小红",
    indexCard: 14010,
    pvpCardInfo: new proto.PlayerPvpCardInfo({ cardLists: [11010, 12050].map(card) }),
    devilInfo: card(20007),
  });
};

function invite(type: proto.FightType, fields: Partial<proto.AllianceFightInviteStruct> = {}) {
  const startTime = getServerUtcTime();
  const playerInfo = inviter(1);
  const invitation = { roomID: 17, type, startTime, playerInfo, ...fields };
  const { AlliancePvpInvitation: msgType } = Kind;
  const told = message({ msgType, senderUUID: "17", content: JSON.stringify(invitation) });
  // The message also goes into the channel's store, not just into the cell, because an invitation
  // that runs out is removed from there.
  chat().pushChatMsg(told, WorldChannel);
  return show(cells.pfb_fight_invitation_msg, told);
}

test("an invitation is accepted once, and again after the connection was lost", async () => {
  invite(FightType.WorldChannelPvP);
  expect(textOf("cell")).toContain("友谊赛");
  tap("btn_receive");
  tap("btn_receive");
  const { type, roomID, channel } = sent(Ptl.AllianceFightAcceptReq);
  expect([type, roomID, channel]).toEqual([FightType.WorldChannelPvP, 17, WorldChannel]);
  // sent() has taken the first request, so a second one from the double tap would still be listed
  // here.
  expect(unread()).not.toContain("AllianceFightAcceptReq");
  // The lost connection releases the button; otherwise an acceptance that never got through would
  // block it for good.
  disconnect();
  connect();
  tap("btn_receive");
  sent(Ptl.AllianceFightAcceptReq);
});

test("one that has run out leaves the chat and can't be accepted", async () => {
  // Begun 118 seconds ago: after one more second it is still stored, after three it is gone. The
  // limit thus lies between 119 and 121 seconds.
  invite(FightType.WorldChannelPvP, { startTime: getServerUtcTime() - 118 });
  await run(1);
  expect(chat().getLocalMsgCache(WorldChannel)).toHaveLength(1);
  await run(2);
  expect(chat().getLocalMsgCache(WorldChannel)).toHaveLength(0);
  tap("btn_receive");
  expect(unread()).not.toContain("AllianceFightAcceptReq");
});

/**
 * Asks for season level 0, which is reached from the start, so the function counts as open.
 */
const open = (FunctionName: OpenFunctionName) => ({
  FunctionName,
  LimitType: OpenFunctionType.OpenFunctionType_SeasonLevel,
  OpenCondition: 0,
});
const opened = [
  open(OpenFunctionName.OpenFunctionName_CooperationModel),
  open(OpenFunctionName.OpenFunctionName_RaidPveBoss),
];

// Each case gets past the check that refused the one before: first the mode is closed, then it is
// open but a card is banned, then no card is banned but the levels are too low.
test.each([
  ["before it opens", {}, 1, "合作模式尚未开启"],
  [
    "with a banned card",
    { OpenFunctionLimitTable: opened, PveBannedCardTable: [{ CardID: 20001 }] },
    1,
    "当前卡组含有合作模式禁用的卡牌",
  ],
  [
    "with weaker cards than asked for",
    { OpenFunctionLimitTable: opened },
    2,
    "卡组中有卡牌低于邀请者要求的等级",
  ],
])("nobody joins a defence %s", async (_, rows, level, refusal) => {
  useRows(rows);
  invite(FightType.WorldChannelPvE, { bCardLvLimit: true, playerInfo: inviter(level) });
  tap("btn_receive");
  await run();
  expect(tip()).toBe(refusal);
  // The refusal comes before any question to the server.
  expect(unread()).not.toContain("GetPveStatusReq");
});

test("who is kept out of fights in company doesn't accept a duel either", async () => {
  // The ban is a moment in server time, here a minute ahead, so it is still running when the
  // button is tapped.
  Role.Instance.beReportedEndUTC = getServerUtcTime() + 60;
  invite(FightType.WorldChannelPvP);
  tap("btn_receive");
  await run();
  expect(unread()).not.toContain("AllianceFightAcceptReq");
});

test("who joins a defence or a raid asks first how many are left", async () => {
  const raid = { ID: 3, RoleLevel: 6, BossLevelDesc: "困难" };
  useRows({ OpenFunctionLimitTable: opened, RaidPveTable: [raid] });
  invite(FightType.WorldChannelRaidPveBoss, { raidID: 3 });
  expect(textOf("cell")).toContain("【困难】");
  tap("btn_receive");
  await run();
  expect(tip()).toBe("您未解锁该难度，无法加入");
  // The raid asks for level 6, and exactly 6 is enough.
  Role.Instance.RoleData.level = 6;
  tap("btn_receive");
  sent(Ptl.GetRaidPveBossStatusReq);
  // Nothing answers the request here, so the wait it began is ended by hand before the next
  // invitation is tapped.
  Waiting.Hide(WaitingTag.GetPveBossStatus);

  invite(FightType.WorldChannelPvE, { bCardLvLimit: true, roomID: 18 });
  tap("btn_receive");
  sent(Ptl.GetPveStatusReq);
  Waiting.Hide(WaitingTag.GetPveStatus);
  const question = SignRequestPvEPath.getInstance();
  const { RECEIVE_PVE_INVITATION } = RequestPvePathType;
  // What the question was for and which room to join are kept outside the cell, for when the
  // answer comes. Room 18 differs from the default 17, which shows that it was taken from this
  // invitation.
  expect([question.getPvePath(), question.getSaveRoomID()]).toEqual([RECEIVE_PVE_INVITATION, 18]);
});

test("a fight's record tells when it is over", () => {
  const record = (overData: object | null) =>
    message({
      msgType: Kind.MemberFriendlyMatchInviteMsg,
      content: JSON.stringify({ type: FightType.WorldChannelPvP, player1: inviter(1), overData }),
    });
  // One cell shows both states in turn, so the second update must also hide what the first one
  // showed.
  const cell = show(cells.pfb_other_fight_record_msg, record(null));
  expect(textOf(cell.node)).toContain("对战中");
  cell.UpdateContent(record({}));
  expect(textOf(cell.node)).toContain("已结束");
  expect(textOf(cell.node)).not.toContain("对战中");
});

// --- Others ---

test("an exchange of materials is for others, while it is open", async () => {
  const offer = (senderUUID: string, exchanged: number) =>
    message({ msgType: Kind.AllianceStudyExchange, senderUUID, content: `5|1|2|${exchanged}` });
  const cell = show(cells.pfb_other_share_material_msg, offer("other", 1));
  tap("node_offer");
  await run();
  expect(tip()).toBe("这个材料已经被交换");
  cell.UpdateContent(offer("me", 0));
  tap("node_offer");
  await run(0.1);
  // A tap on one's own open offer brings no different tip: the last one still reads as before.
  expect(tip()).toBe("这个材料已经被交换");
  cell.UpdateContent(offer("other", 0));
  tap("node_offer");
  await run(0.1);
  // From "5|1|2|0" come the message id "5", which stays a text, and the items 1 and 2 as numbers.
  expect(openedPopup("prefab/newAlliance/NewAllianceStudyChange")).toMatchObject({
    viewType: 1,
    getItemId: 1,
    needItemId: 2,
    msgId: "5",
  });
});

test("a partner's dot lights for their own news; a tap opens the talk, one on the head the profile", async () => {
  const partner: PrivateObj = {
    uuid: "a",
    name: "小红",
    allianceName: "",
    allianceIconIdx: 3,
    headID: 14010,
    timestamp: 0,
    bOnline: false,
    bNewMsg: false,
  };
  const cell = show(pfb_private_obj, partner);
  // Without an alliance the badge is hidden, and a partner who is offline has a grey portrait.
  expect([cell.spr_alliance_badge.node.active, cell.player_head.spr_portrait.node.grey]).toEqual([
    false,
    true,
  ]);
  // The news carries the id of the partner it came from; "b" is somebody else, so this dot stays
  // dark.
  Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_NewPrivateMsg, "b");
  expect(cell.spr_red_dot.active).toBe(false);
  Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_NewPrivateMsg, "a");
  expect(cell.spr_red_dot.active).toBe(true);

  const talks = ManagerPrivateChatMsg.getInstance();
  tap("player_head");
  await run(0.1);
  // The head lies over the chat button, so a tap on it must ask for the profile and leave the
  // current talk empty.
  expect([sent(Ptl.PlayerInfoReq).roleId, talks.CurrentPrivateObj]).toEqual(["a", ""]);
  find("prefab_PlayerInfo").destroy();
  // Opening the talk clears the mark on the partner object itself, not just the dot, so the list's
  // data changes with it.
  partner.bNewMsg = true;
  tap("btn_chat");
  expect([talks.CurrentPrivateObj, partner.bNewMsg, cell.spr_red_dot.active]).toEqual([
    "a",
    false,
    false,
  ]);
});
