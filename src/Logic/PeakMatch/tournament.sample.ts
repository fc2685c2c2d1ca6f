/*
 * Puts each tournament screen on show with made-up data and without a server's answer. A sample
 * mostly calls `enter`, which logs in and stores base info with times relative to now, then opens
 * a popup and pushes the local message that would otherwise follow a reply. The popup must be open
 * before the push, since it learns of the data by listening.
 */
import type { Samples } from "@/dev/samples";
import { whenDrawn } from "@/engine";
import { Role } from "@/Logic/Common/account/Role";
import { openPopup } from "@/Logic/Utils/GameUtils";
import { getServerUtcTime } from "@/Logic/Utils/GameUtils/time";
import { proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { lendTitleBadges, openLobby } from "@/testing/lobby";
import { logIn } from "@/testing/player";
import { peakMatchManager } from "./peakMatchManager";

const { Top64, Top32, Top16, Top8, Top4, Top2 } = proto.PeakMatchTopType;
const { NoCert, NoReady } = proto.PeakMatchPlayerStatus;

const names = ["陪练海棠178", "小红", "不爱吃香菜的猫", "阿强", "Luna77"];
const heads = [14050, 13040, 12041, 11010, 14170, 12050, 13050];
const items = [{ staticId: proto.ConstItemID.CTI_PeakMatchCoin, count: 145 }];

const HOUR = 3600;

/** A round begins in so many hours; the stages before are over. */
function enter(next: proto.PeakMatchTopType | "selection", hours = 3): void {
  // Comes before the pairing is made, because `player` reads the id of whoever is logged in.
  logIn({ items });
  const round = next === "selection" ? -2 : next;
  // Rounds are a day apart and their enum values count the days. For the selection `round` is -2,
  // so with 3 hours it began at -3, which is 21 hours ago, and ends at -2, in 3 hours.
  const start = (index: number) => getServerUtcTime() + (hours + 24 * (index - round)) * HOUR;
  const time = (rounds: number[], end: number) =>
    new proto.PeakMatchTime({ startTime: rounds.map(start), OverTime: start(end) });
  peakMatchManager.setBaseInfo(
    new proto.Msg_GetPeakMatchInfoRsp({
      term: 12,
      roleStatus: NoReady,
      selectTime: time([-3], -2),
      outTime: time([Top64, Top32, Top16], 2.5),
      championTime: time([Top8, Top4, Top2], 6),
      ...(next !== "selection" && { pkInfo: pairing(next, 0, null) }),
    }),
  );
}

/**
 * Number 3 is the logged-in player; the others get made-up ids. Names repeat after five and heads
 * after seven, so numbers 0 and 5 share a name but not a head.
 */
const player = (i: number) =>
  new proto.PeakMatchPlayer({
    roleId: i === 3 ? Role.Instance.RoleData.id : `p${i}`,
    name: names[i % 5],
    playerHeadID: heads[i % 7],
    playeravatarFrame: 301 + (i % 4),
    playerStatus: NoReady,
  });

/** Of whom stands at those places; one of them may have won already. */
function pairing(topType: proto.PeakMatchTopType, first: number, winner: 0 | 1 | null) {
  // The opponent stands three places on, so a pairing that begins at 0 sets p0 against the
  // logged-in player.
  const players = [player(first), player(first + 3)];
  // With two players, `1 - winner` is the place of the other one, who is then marked as out.
  const loser = winner === null ? undefined : players[1 - winner];
  if (loser) loser.playerStatus = NoCert;
  const winerId = winner === null ? "" : players[winner]?.roleId;
  return new proto.PeakMatchPkInfo({ id: `${topType}-${first}`, topType, players, winerId });
}

/** After its first round. */
function zone(first: number): proto.PeakMatchZoneInfo {
  // Adding to the enum value gives the next rounds, so `first` must have two rounds after it.
  const [one, two, three] = [first, first + 1, first + 2] as const;
  return new proto.PeakMatchZoneInfo({
    outSideList: [0, 1, 2, 4].map((i) => pairing(one, i, i % 2 === 0 ? 0 : 1)),
    midList: [pairing(two, 0, 0), pairing(two, 4, null)],
    innerMatch: new proto.PeakMatchPkInfo({ topType: three, players: [player(0)] }),
  });
}

/**
 * Scores fall by 70 a place, so the last of twelve still has 430.
 */
const ranking = (count: number) =>
  Array.from(
    { length: count },
    (_, i) =>
      new proto.PeakMatchRankCell({
        peakScore: 1200 - 70 * i,
        roleBaseData: new proto.RankingBaseRoleData({
          roleUUID: `p${i}`,
          roleName: names[i % 5],
          headID: heads[i % 7],
          avatarFrame: 301 + (i % 4),
          titleID: [401, 0, 102, 0, 201][i % 5],
          allianceName: i % 2 ? "星光学院" : "",
          allianceIconIdx: i,
        }),
      }),
  );

/** Its tabs listen from its first frame on. */
async function open() {
  const view = await openPopup("prefab/PeakMatchViewNode");
  await whenDrawn();
  return view;
}

function showBracket(): void {
  // The ids have the form that `pairing` gives. The three bets differ in outcome: p0 has won, p1
  // has lost to p4, and the match of p4 in the next round is undecided.
  const bets = [
    [Top64, 0, 0],
    [Top64, 1, 1],
    [Top32, 4, 4],
  ].map(([round, first, backed]) => ({ pkId: `${round}-${first}`, betRoleId: `p${backed}` }));
  const answer = new proto.Msg_GetPeakMatchOutInfoRsp({
    zones: [zone(Top64)],
    bets: bets.map((bet) => new proto.PeakMatchBetInfo(bet)),
  });
  // Stored before the message goes out, so that a listener who asks the manager finds the same
  // answer.
  peakMatchManager.outMsg = answer;
  Net.pushLoaclMessage(LOCAL_MESSAGE.Msg_GetPeakMatchOutInfoRsp_Success, answer);
}

export default {
  "the button": async () => {
    await openLobby({ items });
    enter(Top32);
  },
  selection: async () => {
    enter("selection");
    lendTitleBadges();
    await open();
    Net.pushLoaclMessage(
      LOCAL_MESSAGE.Msg_GetPeakMatchSelectInfoRsp_Success,
      new proto.Msg_GetPeakMatchSelectInfoRsp({ ranklist: ranking(12), selfPeakScore: 20 }),
    );
  },
  knockout: async () => {
    enter(Top32);
    await open();
    showBracket();
  },
  "before the first round": async () => {
    enter(Top64);
    await open();
  },
  finals: async () => {
    enter(Top4);
    await open();
    const answer = new proto.Msg_GetPeakMatchChampionInfoRsp({ zone: zone(Top8) });
    Net.pushLoaclMessage(LOCAL_MESSAGE.Msg_GetPeakMatchChampionInfoRsp_Success, answer);
  },
  ranking: async () => {
    enter(Top32);
    lendTitleBadges();
    const view = await open();
    view?.choose(view.toggle_rank);
    // Only two are ranked in the last list, which shows a podium with an empty step.
    Net.pushLoaclMessage(
      LOCAL_MESSAGE.Msg_GetPeakMatchRanklistRsp_Success,
      new proto.Msg_GetPeakMatchRanklistRsp({ ranklist: ranking(12), lastRanklist: ranking(2) }),
    );
  },
  "get ready": async () => {
    enter(Top16);
    (await openPopup("prefab/PeakMatchReadyViewNode"))?.setTime(getServerUtcTime() + 500);
  },
  "to the fight": async () => {
    enter(Top16);
    // The round began 20 seconds ago, so the countdown is already under way.
    (await openPopup("prefab/PeakMatchWillStartViewNode"))?.setTime(getServerUtcTime() - 20);
  },
  "giving up": async () => {
    logIn();
    await openPopup("prefab/PeakMatchGiveUpConfirmNode");
  },
  "a round won": async () => {
    enter(Top16);
    const info = peakMatchManager.getBaseInfo()!;
    (await openPopup("prefab/PeakMatchNoticeWinViewNode"))?.setView(500, info);
  },
  champion: async () => {
    logIn();
    (await openPopup("prefab/PeakMatchChampionViewNode"))?.setView(12, "mainScene");
  },
  "a bet": async () => {
    enter(Top32);
    (await openPopup("prefab/PeakMatchBetViewNode"))?.setView(pairing(Top32, 4, null));
    // Numbers 4 and 7 are the players of the pairing that begins at 4. Their support is 7 and 10,
    // which makes shares of 41 and 58.
    const known = (i: number) =>
      new proto.PeakMatchBetPlayerInfo({
        roleId: `p${i}`,
        supportCount: 3 + i,
        winRate: 61 - i,
        winCount: 812 + 40 * i,
        score: 2400,
        talentLv: 20 + i,
        inPeakMatchCount: 9 - i,
        bestTop: Top8,
      });
    Net.pushLoaclMessage(
      LOCAL_MESSAGE.LocalMsg_PeakMatch_BetInfoBack,
      new proto.Msg_PeakMatchPkInfoRsp({
        pkId: `${Top32}-4`,
        player0: known(4),
        player1: known(7),
      }),
    );
  },
  "bets are open": async () => {
    logIn();
    (await openPopup("prefab/PeakMatchBetTipNode"))?.setView(Top32);
  },
  "own bets": async () => {
    enter(Top32);
    await openPopup("prefab/PeakMatchBetHistoryViewNode");
    showBracket();
  },
} satisfies Samples;
