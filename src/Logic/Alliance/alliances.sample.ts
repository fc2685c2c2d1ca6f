/*
 * Sets up each alliance screen with made-up server data, so that it can be looked at alone or used
 * by a test. Most entries call belong, which logs the player in and puts one fixed alliance into
 * the cache; they then open a tab or a popup and, where the view needs more, play the server's
 * answer with serverSays. Entries that take a scene build the window in it, while the others open
 * a popup by its path. The builders are functions, so times relative to the server's clock are
 * worked out afresh on each call.
 */
import type { Samples } from "@/dev/samples";
import { atOnce, type Node } from "@/engine";
import { ManagerLocalChatMsg } from "@/Logic/Chat/ManagerLocalChatMsg";
import { Role } from "@/Logic/Common/account/Role";
import { getServerUtcTime, openPopup } from "@/Logic/Utils/GameUtils";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { logIn } from "@/testing/player";
import { serverSays } from "@/testing/serverSays";
import { AllianceDataCacheManager, NewAllianceTog } from "./AllianceDataCacheManager";
import { allianceWindow } from "./allianceWindow.part";
import { noneAlliancePage } from "./noneAlliancePage.part";

/**
 * Stands in both the player's own data and the alliance's base info, which have to name the same
 * alliance for the player to belong to it.
 */
const ID = "a1";
/** As in the lobby, between its bars. */
const sheet = { left: 8, right: 8, top: 140, bottom: 116 };

/**
 * The place in this list matters: members, talk and bathe all treat entry 1 as the logged-in
 * player, and talk refers to speakers by index. The cups are deliberately out of order, so a
 * sorted list can be told from an unsorted one.
 */
const people: [name: string, head: number, cups: number, rank: number, medals: number][] = [
  ["薄荷糖守塔人", 14010, 2310, 1, 64],
  ["小红", 13050, 1640, 2, 40],
  ["不爱吃香菜的猫", 11010, 2103, 3, 22],
  ["Luna77", 13040, 930, 4, 0],
  ["陪练海棠1234", 12050, 1970, 4, 12],
  ["小明的爸爸", 12010, 464, 4, 0],
  ["守夜人阿福", 12020, 1210, 4, 30],
];

/**
 * Times are in seconds, so each member was last seen two and a half hours before the one above:
 * entry 2 gives 9000 * 2 = 18000, which is five hours. Entries 0, 3 and 6 are online.
 */
const members = () =>
  people.map(
    ([roleName, indexCard, rankScore, postRank, todayMedal], i) =>
      new proto.AllianceMemberInfo({
        roleName,
        indexCard,
        rankScore,
        postRank,
        todayMedal,
        avatarFrame: 302,
        roleID: i === 1 ? Role.Instance.ID : `member${i}`,
        isOnline: i % 3 === 0,
        lastLoginTime: getServerUtcTime() - 9000 * i,
      }),
  );

/**
 * The rows mix text and numbers, so each element has the type string | number; String and Number
 * narrow it again for the message's fields. The last value is how many seconds ago the application
 * was made.
 */
const applications = () =>
  [
    ["爬塔的蜗牛", 640, 300],
    ["Momo", 1210, 7200],
  ].map(
    ([roleName, seasonScore, ago], i) =>
      new proto.AllianceApplyInfo({
        roleID: `applicant${i}`,
        roleName: String(roleName),
        seasonScore: Number(seasonScore),
        applyTime: getServerUtcTime() - Number(ago),
      }),
  );

/**
 * The score is the sum of the seven members' cups, 2310 + 1640 + 2103 + 930 + 1970 + 464 + 1210 =
 * 10627, and has to be changed along with them.
 */
const alliance = () =>
  new proto.AllianceInfo({
    baseInfo: new proto.AllianceBaseInfo({
      allianceID: ID,
      name: "星光守望者",
      icon: 3,
      level: 3,
      exp: 3400,
      joinType: 1,
      joinMinScore: 400,
      instruction: "每天都来坐坐，一起守塔，一起进步。",
    }),
    memberInfo: members(),
    applyInfo: applications(),
    score: 10627,
    totalSupport: 318,
  });

/**
 * Covers the different states of an offer: the first costs nothing, the second is used up with 3
 * of 3 bought, and the last three unlock at levels 4, 6 and 8, above the alliance's level 3. With
 * the 180 points of the shop sample, 167 can be paid but 667 can't.
 */
const goods = () =>
  [
    [1, 200, 0, 1],
    [1, 1000, 33, 1],
    [11010, 5, 33, 1],
    [12010, 2, 33, 1],
    [5, 2, 33, 2],
    [103, 20, 33, 3],
    [13040, 1, 83, 4],
    [14, 1, 167, 6],
    [14010, 1, 667, 8],
  ].map(
    ([rewardId, rewardCount, itemCount, unlockLevel], i) =>
      new proto.AllianceShopGoodsInfo({
        goods: new proto.RewardSimpleInfo({ rewardId, rewardCount }),
        cost: new proto.ItemSimpleInfo({ itemCount }),
        buyTimes: i === 1 ? 3 : 0,
        maxBuyTimes: i === 0 ? 1 : 3,
        unlockLevel,
      }),
  );

/** With a deputy's post, unless told otherwise. */
function belong(PostRank = 2): proto.AllianceInfo {
  // Name and score repeat entry 1 of people, so the player's own data agrees with the row in the
  // member list.
  logIn({
    name: "小红",
    rankData: { score: 1640, historyMaxScore: 1640 },
    allianceData: new proto.RoleAllianceData({
      allianceID: ID,
      PostRank,
      allianceName: "星光守望者",
    }),
  });
  // The caller gets the same object that the cache was given, and can pass it on to a popup.
  const info = alliance();
  AllianceDataCacheManager.getInstance().take(info);
  return info;
}

/**
 * initData takes no argument, so the wanted tab is left in the cache before it is called.
 */
function openWindow(scene: Node, page: NewAllianceTog): void {
  const window = atOnce(allianceWindow(scene, sheet));
  window.node.active = true;
  AllianceDataCacheManager.getInstance().showAllianceTog = page;
  window.initData();
}

/**
 * Every value falls with the index: levels run from 6 to 1, members from 21 to 6. A seventh name
 * would get level 0.
 */
const others = () =>
  ["星光守望者", "月下茶会", "铁塔联盟", "深海灯塔", "Cloud9", "风车与猫"].map(
    (name, i) =>
      new proto.AllianceSimpleInfo({
        allianceID: `a${i}`,
        name,
        icon: i * 4,
        level: 6 - i,
        numberOfMember: 21 - 3 * i,
        score: 31200 - 4100 * i,
      }),
  );

/** What has happened, and what was said. */
function talk(): void {
  const { JoinAllianceMsg, AllianceSetPostRankMsg, AllianceLevelUp, MemberNormalTxtMsg } =
    proto.GlobalMessageType;
  // A change of rank carries JSON with the name and the new rank, while a new level is sent as the
  // bare number in text.
  const promotion = JSON.stringify({ roleName: "守夜人阿福", postRank: 3 });
  const lines: [type: proto.GlobalMessageType, speaker: number, content: string][] = [
    [JoinAllianceMsg, 3, ""],
    [MemberNormalTxtMsg, 3, "大家好，请多关照！"],
    [MemberNormalTxtMsg, 0, "欢迎欢迎，有空一起切磋"],
    [AllianceSetPostRankMsg, 0, promotion],
    [AllianceLevelUp, 0, "3"],
    [MemberNormalTxtMsg, 1, "升级啦！"],
  ];
  for (const [i, [msgType, speaker, content]] of lines.entries()) {
    const [msgSenderName, playerHeadID] = people[speaker]!;
    // Must match the IDs that members gives out. For entry 1 that is the logged-in player's, so
    // belong has to run before talk.
    const senderUUID = speaker === 1 ? Role.Instance.ID : `member${speaker}`;
    // All lines are about ten minutes old and one second apart, which keeps their order in time
    // the same as in the list.
    const utcTime = getServerUtcTime() - 600 + i;
    const who = { msgSenderName, playerHeadID, senderUUID, avatarFrame: 302 };
    const message = new proto.ChatMsgData({ ...who, msgType, content, utcTime });
    ManagerLocalChatMsg.getInstance().pushChatMsg(message, proto.ChatChannelType.AllianceChannel);
  }
}

/** The player among them. */
function bathe(): void {
  // The index counts within one pool, so both pools start at x = -210 and go on in steps of 105.
  // The third bather's time is already over: 700 - 800 puts the end 100 seconds in the past. The
  // second pool has only two bathers, so this happens just once.
  const bather = ([nickName, headIcon]: (typeof people)[number], i: number) =>
    new proto.AllianceHotspringInfo({
      roleid: nickName === people[1]![0] ? Role.Instance.ID : nickName,
      nickName,
      headIcon,
      posX: 105 * i - 210,
      posY: -120 - 20 * (i % 4),
      endTime: getServerUtcTime() + 700 - (i === 2 ? 800 : 0),
    });
  // The three boxes show nobody, three members and seven members as having taken something.
  serverSays(Ptl.AllianceHotspringHomeRsp, {
    WantHotspringInfo: true,
    normalCount: 1,
    speicalCount: 1,
    availCount: 2,
    normal: people.slice(0, 5).map(bather),
    speical: people.slice(5).map(bather),
    boxList: [0, 3, 7].map(
      (taken) =>
        new proto.AllianceHotspringBoxInfo({
          uuid: `box${taken}`,
          boxId: 60,
          roleidList: Array.from({ length: taken }, (_, i) => `member${i}`),
        }),
    ),
  });
}

/**
 * With satisfies, the exact keys and the signature of each entry are kept, so a test can call
 * samples["the boxes"](scene) without checking for undefined.
 */
export default {
  "the chat's tab": (scene) => {
    belong();
    // The messages are in the store before the window opens, so the chat finds them when it is
    // first drawn.
    talk();
    openWindow(scene, NewAllianceTog.chat);
  },
  "the members": (scene) => {
    belong();
    openWindow(scene, NewAllianceTog.players);
  },
  "the shop": (scene) => {
    belong();
    openWindow(scene, NewAllianceTog.shop);
    serverSays(Ptl.GetAllianceShopInfoRsp, { contributePoint: 180, shopInfo: goods() });
  },
  "the boxes": (scene) => {
    belong();
    openWindow(scene, NewAllianceTog.box);
    serverSays(Ptl.GetAllianceBoxInfoRsp, {
      todayMedalAmount: 60,
      medalAmount: 380,
      receivedLeftRewardIds: [],
      receivedRightRewardIds: [1],
    });
  },
  "the hot spring": (scene) => {
    belong();
    openWindow(scene, NewAllianceTog.hotspring);
    bathe();
  },
  "into the hot spring": async () => {
    belong();
    await openPopup("prefab/AllianceHotspring_ToHotViewNode");
  },
  "out of the hot spring": async () => {
    belong();
    bathe();
    await openPopup("prefab/AllianceHotspring_LeaveHotViewNode");
  },
  donating: async () => {
    belong();
    await openPopup("prefab/NewAlliance_JuanXian");
    const offer = { curTimes: 1, maxTimes: 3 };
    serverSays(Ptl.SyncRoleAllianceContributeInfoRsp, {
      contributeInfo: [1, 2].map((type) => new proto.AllianceContributeCell({ type, ...offer })),
    });
  },
  "where medals come from": async () => {
    belong();
    await openPopup("prefab/NewAlliance_boxMedalPop");
    // Gives progress 40, 60 and 20 of 60, so the second source has reached its limit.
    const medalProgress = [2, 3, 1].map(
      (type) => new proto.AllianceMedalProgressInfo({ type, progress: 20 * type, topLimit: 60 }),
    );
    // Has to follow the awaited popup, which starts listening for this message only in its onLoad.
    serverSays(Ptl.SyncRoleAllianceContributeInfoRsp, { medalProgress });
  },
  "for who has none": (scene) => {
    logIn({ rankData: { score: 640, historyMaxScore: 640 } });
    const page = noneAlliancePage(scene, sheet);
    page.node.active = true;
    AllianceDataCacheManager.getInstance().setAllianceInfoList(others());
    // The page was built before the list reached the cache, so it is told to draw its rows again.
    page.list_view.Reload(true);
  },
  "the own one in detail": async () => {
    const info = belong();
    AllianceDataCacheManager.getInstance().listing = ID;
    (await openPopup("prefab/AllianceDetailPopLayer"))?.fill(info);
  },
  "another one in detail": async () => {
    // The same alliance serves as a foreign one here: without belong, the player's data doesn't
    // name it.
    logIn({ rankData: { score: 640, historyMaxScore: 640 } });
    (await openPopup("prefab/AllianceDetailPopLayer"))?.fill(alliance());
  },
  founding: async () => {
    logIn({ rankData: { score: 640, historyMaxScore: 640 } });
    await openPopup("prefab/CreateAlliancePfb");
  },
  settings: async () => {
    const { baseInfo } = belong();
    (await openPopup("prefab/ManagerAlliancePopLayer"))?.setData(baseInfo);
  },
  applications: async () => {
    belong();
    await openPopup("prefab/ManagerAllianceJoinMsgPopLayer");
  },
} satisfies Samples;
