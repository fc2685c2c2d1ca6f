/*
 * Shows the friend screens with made-up people: the page in several states, the applications and
 * the dialogs. Samples of the page build it into the scene they are given, through open; the
 * others log in and open a popup. The people are shared, while whatever depends on the time is
 * made anew for each sample.
 */
import type { Samples } from "@/dev/samples";
import { after, type Node } from "@/engine";
import { AllianceDataCacheManager, AllianceType } from "@/Logic/Alliance/AllianceDataCacheManager";
import { lobbyNews } from "@/Logic/Main/lobbyNews";
import { getServerUtcTime, openPopup } from "@/Logic/Utils/GameUtils";
import { proto } from "@/Protocol/client_protocol";
import { fighter } from "@/testing/fight";
import { lendTitleBadges } from "@/testing/lobby";
import { logIn } from "@/testing/player";
import { FriendInfoBarPfb } from "./FriendInfoBarPfb";
import type { FriendPagePfb } from "./FriendPagePfb";
import { friendPage } from "./friendPage.part";

/**
 * In seconds, like the server's time it is taken from.
 */
const day = 86400;

/**
 * The extra fields come last, so they can replace a default, as the frame 303 does for one of the
 * people.
 */
const person = (
  roleID: string,
  roleName: string,
  headID: number,
  seasonScore: number,
  fields: Partial<proto.FriendBaseInfo> = {},
) =>
  new proto.FriendBaseInfo({ roleID, roleName, headID, seasonScore, avatarFrame: 302, ...fields });

/**
 * Varied on purpose of layout: scores from 64 to 2970, and rows with an alliance, a title, both or
 * neither.
 */
const people = [
  person("hong", "小红", 14010, 1640, { allianceName: "星光学院", allianceIconIdx: 3, title: 101 }),
  person("gang", "守塔人阿刚", 13050, 820),
  person("cat", "不爱吃香菜的猫", 11010, 2103, { avatarFrame: 303, title: 401 }),
  person("luna", "Luna77", 13040, 130, { allianceName: "月下茶会", allianceIconIdx: 5 }),
  person("old", "陪练海棠1234", 12050, 2970, { title: 301 }),
  person("ming", "小明的爸爸", 12010, 64),
];

/**
 * A function, so that the times count from when the sample is opened. Logins lie 1.3 days apart,
 * which puts the sixth person's 6.5 days back, and the first three are online.
 */
const friends = () =>
  people.map((baseInfo, i) => {
    const lastLoginTime = getServerUtcTime() - i * 1.3 * day;
    // Copies the base info, because people is also used for the applications and mustn't be
    // changed.
    return new proto.FriendInfoData({
      baseInfo: new proto.FriendBaseInfo({ ...baseInfo, lastLoginTime }),
      bOnline: i < 3,
    });
  });

function open(scene: Node, list: proto.FriendInfoData[]): FriendPagePfb {
  logIn({ rankData: { score: 640, historyMaxScore: 640 } });
  lendTitleBadges();
  AllianceDataCacheManager.getInstance().allianceType = AllianceType.friend;
  const page = friendPage(scene, { left: 8, right: 8, top: 60, bottom: 60 });
  page.node.active = true;
  page.initData();
  // Hands the friends over directly, where the running game gets them with the server's answer.
  page.showFriends(list);
  return page;
}

/**
 * Sent 20 seconds ago, so part of the time to answer is already gone. The inviter is the first of
 * the friends.
 */
const invitation = () =>
  new proto.FriendFightInvitationData({
    roomID: 1,
    type: proto.FightType.FriendPvp,
    roleID: "hong",
    roleName: "小红",
    headID: 14010,
    avatarFrame: 302,
    invitationTime: getServerUtcTime() - 20,
    message: "一起来战斗吧！输了的人明天请吃冰棍。",
    PlayerInfo: new proto.AllianceFightPlayerInfo({
      pvpCardInfo: new proto.PlayerPvpCardInfo({ cardLists: fighter().deckData }),
      devilInfo: fighter().lordData,
    }),
  });

export default {
  "the page": (scene) => void open(scene, friends()),
  "what can be done with one": (scene) => {
    const page = open(scene, friends());
    // The list needs a moment to make its rows. If there is none yet, nothing is tapped.
    after(0.1, () => page.node.getBelow(FriendInfoBarPfb)?.onClickOpenFriendInfo());
  },
  "no friends yet": (scene) => void open(scene, []),
  "somebody invites": (scene) => {
    const page = open(scene, friends());
    // The page takes a pending invitation from lobbyNews, so it has to be set before initData runs
    // once more.
    lobbyNews.current_friend_fight_invitation = invitation();
    page.initData();
  },
  "some to delete": (scene) => open(scene, friends()).onClickDelete(),
  applications: async () => {
    logIn();
    const applications = await openPopup("prefab/FriendApplyManagerPopLayer");
    applications?.showApplications(
      people.map((baseInfo) => new proto.FriendApplyData({ baseInfo })),
    );
  },
  "one to delete": async () => {
    logIn();
    const dialog = await openPopup("prefab/DeleteFriendConfirmPopLayer");
    dialog?.initData("gang", "守塔人阿刚");
  },
  "an invitation to a friend": async () => {
    logIn();
    const dialog = await openPopup("prefab/InvitationFightConfirm");
    dialog?.setFightType(proto.FightType.FriendPvp, "hong");
  },
  "an invitation to a raid": async () => {
    logIn();
    const dialog = await openPopup("prefab/InvitationFightConfirm");
    dialog?.setFightType(proto.FightType.FriendRaidPveBoss, "hong");
  },
  "an invitation to everybody": async () => {
    logIn();
    const dialog = await openPopup("prefab/InvitationFightConfirm");
    // Without a friend's ID this goes to the open channel. It is also the kind that offers the
    // level limit, whose help is opened next.
    dialog?.setFightType(proto.FightType.WorldChannelPvE);
    dialog?.onClickHelp();
  },
} satisfies Samples;
