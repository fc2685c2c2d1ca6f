/*
 * Fills the ranking popups with invented players, alliances and pairs to look at. The samples hand
 * made-up answers straight to a board's show or to the hall's showPlayers, instead of passing them
 * through the connection. Small builders derive names, heads and scores from a place or an index,
 * so a sample looks the same each time.
 */
import type { Samples } from "@/dev/samples";
import { openPopup } from "@/Logic/Utils/GameUtils";
import { proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { fighter, opponent } from "@/testing/fight";
import { lendTitleBadges } from "@/testing/lobby";
import { logIn } from "@/testing/player";
import { RankingAllianceTemplate } from "./RankingAllianceTemplate";
import { RankingCooperationTemplate } from "./RankingCooperationTemplate";
import { Board } from "./RankingListPopLayer";
import { RankingPvpTemplate } from "./RankingPvpTemplate";

const noAction = { showAction: false } as const;
const heads = [14050, 13040, 12041, 11010, 14170, 12050, 13050];
const alliances = ["星光学院", "守塔人", "", "月下茶会"];

/** The one of a place. */
function player(place: number): proto.RankingBaseRoleData {
  const allianceName = alliances[place % alliances.length]!;
  return new proto.RankingBaseRoleData({
    roleUUID: `player ${place}`,
    roleName: ["小红", "阿强", "不爱吃香菜的猫", "陪练海棠1234", "Luna77"][place % 5],
    titleID: [0, 401, 102, 403, 0, 201][place % 6],
    headID: heads[place % heads.length],
    avatarFrame: [302, 304, 303, 303, 305][place] ?? 301,
    allianceIconIdx: place % 12,
    allianceName,
  });
}

/**
 * The steps between scores widen: 3120, 3103, 3052 and so on, down to 2032 for the ninth. The
 * default 2400 of the player thus falls between 2508 and 2287, at place 8, and 3110 at place 2.
 */
const season = (count: number): proto.RankingOfRoleData[] =>
  Array.from(
    { length: count },
    (_, i) =>
      new proto.RankingOfRoleData({ roleData: player(i + 1), seasonScore: 3120 - 17 * i * i }),
  );

async function boards(score = 2400) {
  lendTitleBadges();
  logIn({
    titleID: 101,
    rankData: { fightId: 2, score },
    items: [{ staticId: 14050, level: 3 }],
  });
  const popup = (await openPopup("prefab/RankingListPopLayer", noAction))!;
  popup.initData();
  return popup;
}

async function ofSeason(best: number, score?: number): Promise<void> {
  // An undefined score takes the default of boards.
  const { node } = await boards(score);
  node.getBelow(RankingPvpTemplate)?.show(
    new proto.Msg_GetPvpRankingListRsp({
      roleRankingData: season(9),
      preTop3RankingList: season(best),
    }),
  );
}

/**
 * liked holds indices from 0: hall(3, 1) shows three players, of whom the second has been liked
 * already.
 */
async function hall(count: number, ...liked: number[]): Promise<void> {
  lendTitleBadges();
  logIn({ rankData: { score: 700 } });
  const popup = await openPopup("prefab/RankListLikePopLayer", noAction);
  const best = season(count);
  popup?.showPlayers(
    new proto.Msg_GetPvpRankListLikesInfoRsp({
      selfRank: 8,
      preTop3RankingList: best,
      preTop3LikesRecord: best.map(
        (_, i) => new proto.PrePvpRankListLikesInfo({ gold: 100, like: liked.includes(i) }),
      ),
    }),
  );
}

export default {
  "the season": () => ofSeason(3),
  "the season, and I am second": () => ofSeason(3, 3110),
  "the first season": () => ofSeason(0),
  async alliances() {
    const popup = await boards();
    // The board is chosen before its answer is handed over, so that it is the one in view.
    popup.selectBoard(Board.AllianceToggle);
    // Scores run from 29550 down to 17550. Each level is given to two alliances in turn, from 6
    // down to 2, which the ninth has alone. i % 2 keeps to the first two names and so avoids the
    // empty one.
    const rankingList = Array.from({ length: 9 }, (_, i) => {
      const score = 29_550 - 1500 * i;
      return new proto.RankingOfAllianceData({
        name: alliances[i % 2],
        icon: i,
        level: 6 - Math.floor(i / 2),
        numberOfMember: 20 - i,
        score,
        rankData: new proto.RankData({ score }),
      });
    });
    const answer = new proto.Msg_GetAllianceRankingListRsp({ rankingList });
    popup.node.getBelow(RankingAllianceTemplate)?.show(answer);
  },
  async "co-operation"() {
    const popup = await boards();
    popup.selectBoard(Board.CooperationToggle);
    const { deckData, lordData } = fighter();
    // The heroes first and the lord last, as the cards of a row are filled in this order.
    const fights = [...deckData, lordData];
    const partner = opponent();
    // Pair i takes the places 2i + 1 and 2i + 2, so ten different players appear. The rounds go
    // from 61 down to 45.
    const rankingList = Array.from(
      { length: 5 },
      (_, i) =>
        new proto.CooperationBothRankingData({
          leftPlayerData: new proto.CooperationRankingBaseData({
            roleData: player(2 * i + 1),
            cardLists: fights,
          }),
          rightPlayerData: new proto.CooperationRankingBaseData({
            roleData: player(2 * i + 2),
            cardLists: [...partner.deckData, partner.lordData],
          }),
          maxRoundCount: 61 - 4 * i,
        }),
    );
    const answer = new proto.Msg_GetCooperationRankingListRsp({ rankingList });
    popup.node.getBelow(RankingCooperationTemplate)?.show(answer);
  },
  "likes hall": () => hall(3, 1),
  "likes hall of two": () => hall(2),
  async "ending rewards"() {
    // The rewards open above the hall, whose answer has put the player at rank 8.
    await hall(3);
    const awards = await openPopup("prefab/RankListLikeAwardPopLayer", noAction);
    awards?.setView(tab.Data.RankListEndingRewardTable, 0);
  },
  async "ending rewards of the tournament"() {
    logIn();
    const awards = await openPopup("prefab/RankListLikeAwardPopLayer", noAction);
    // The first four ranges only, in the tournament's view.
    awards?.setView(tab.Data.RankListEndingRewardTable.slice(0, 4), 1);
  },
} satisfies Samples;
