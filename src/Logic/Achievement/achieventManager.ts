/*
 * Holds the player's achievement progress, decides which reward steps can be claimed and drives
 * the red dot. A request first builds the step lists from the table, then asks the server; the
 * answer goes to onInfo, which stores it and recomputes the red marks. A granted claim comes back
 * through updateStatus, which edits the stored answer in place rather than asking again. Step
 * lists, counts and boards are all looked up through one record by achievement type, and most
 * getters fall back on curTogType when no type is given.
 */
import { forEachAccount } from "@/Logic/Common/account/account";
import { checkFunctionIsOpen } from "@/Logic/Common/CommonInterface";
import { RedDotType, ReddotManager } from "@/Logic/Common/redDots/ReddotManager";
import type { PopLayer } from "@/Logic/Utils/PopLayer";
import { Ptl, type proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";

type Step = tab.AchievementTable;
type Info = proto.Msg_GetAchievementInfoRsp;

/**
 * The numbers don't follow the player's progress, which runs from cannt to canGet to hasGot, so
 * compare by name and not by size.
 */
export enum AchievenmentRewardStep {
  hasGot = 0,
  canGet = 1,
  cannt = 2,
}

/** A player on a board. Only the count of that board is there. */
export interface AchievementRank {
  readonly roleBaseData: proto.RankingBaseRoleData;
  readonly pvpWinCount?: number;
  readonly roleLv?: number;
  readonly collect?: number;
  readonly top1Count?: number;
}

interface Board {
  readonly roleRank: number;
  readonly ranklist: readonly AchievementRank[];
}

/** What players count all their life long. */
interface Kind {
  readonly title: string;
  readonly rankTitle: string;
  /**
   * Names the manager's field that holds this kind's steps; initRewardTable writes through it and
   * getAchievementArr reads through it.
   */
  readonly steps: "pvpArr" | "roleArr" | "farmArr" | "dtsArr";
  count(info: Info): number;
  board(info: Info): Board;
}

const {
  AchievementType_PvpWinCount,
  AchievementType_RoleLevel,
  AchievementType_FarmCollect,
  AchievementType_TaoShaTop1Count,
} = tab.AchievementType;

/**
 * The Record type demands an entry for each achievement type, so a type added to the table enum
 * fails to compile until it is described here.
 */
const kinds: Readonly<Record<tab.AchievementType, Kind>> = {
  [AchievementType_PvpWinCount]: {
    title: "胜利场数：",
    rankTitle: "对战排行榜",
    steps: "pvpArr",
    count: (info) => info.fightAchievement.winCount,
    board: (info) => info.fightAchievement,
  },
  [AchievementType_RoleLevel]: {
    title: "账号等级：",
    rankTitle: "等级排行榜",
    steps: "roleArr",
    count: (info) => info.levelAchievement.roleLv,
    board: (info) => info.levelAchievement,
  },
  [AchievementType_FarmCollect]: {
    title: "拾取精灵：",
    rankTitle: "拾取排行榜",
    steps: "farmArr",
    count: (info) => info.farmAchievement.collect,
    board: (info) => info.farmAchievement,
  },
  [AchievementType_TaoShaTop1Count]: {
    title: "吃鸡场数",
    rankTitle: "大逃杀排行榜",
    steps: "dtsArr",
    count: (info) => info.taoshaAchievement.top1Count,
    board: (info) => info.taoshaAchievement,
  },
};

/**
 * Object.keys yields strings. Without Number, the strict comparison with a row's AchievementType
 * would match nothing.
 */
const allTypes = Object.keys(kinds).map(Number) as tab.AchievementType[];

/** Keeps how far the player has come, and which steps on that way have a reward to claim. */
class AchievementManager {
  /** The one that is looked at. */
  curTogType: tab.AchievementType = AchievementType_PvpWinCount;
  view: PopLayer | null = null;

  /** The steps of each kind, the lowest first. */
  private pvpArr: readonly Step[] = [];
  private roleArr: readonly Step[] = [];
  private farmArr: readonly Step[] = [];
  private dtsArr: readonly Step[] = [];

  private AchievementInfo: Info | null = null;
  /**
   * Filled by checkRed alone; until the first answer it is empty and getRedStatus reports false.
   */
  private readonly redMap = new Map<tab.AchievementType, boolean>();

  /** Whether the player looks at the achievements: not any more once their scene has ended. */
  get qv_inView(): boolean {
    // With no view the optional chain gives undefined, which is not false, so a missing view
    // counts as not looking.
    return this.view?.isClosing === false;
  }

  checkFunctionIsOpen(): boolean {
    return checkFunctionIsOpen(tab.OpenFunctionName.OpenFunctionName_Achievement);
  }

  // --- The server; `messages.ts` takes the answers ---

  req_Msg_GetAchievementInfoReq(): void {
    // Comes before the gate, so the steps can be listed even while the function is closed and no
    // request goes out.
    this.initRewardTable();
    if (!this.checkFunctionIsOpen()) return;
    // Boards are asked for only while the player is looking; other requests just refresh progress
    // and red dots.
    Net.request(Ptl.GetAchievementInfoReq, { isWithRankInfo: this.qv_inView });
  }

  private initRewardTable(): void {
    // The lists are built once. A filled pvpArr stands for all four, since the loop below fills
    // them together.
    if (this.pvpArr.length > 0) return;
    for (const type of allTypes) {
      const steps = tab.Data.AchievementTable.filter((step) => step.AchievementType === type);
      // filter has made a new array, so sorting it leaves the table's own order alone. The
      // ascending order is what getSpan and findStartIdx rely on.
      this[kinds[type].steps] = steps.sort((a, b) => a.Param - b.Param);
    }
  }

  onInfo(info: Info): void {
    this.AchievementInfo = info;
    this.checkRed();
    // An answer without boards has updated the red dot by now, but sends no events to the screen.
    if (!info.isWithRankInfo) return;
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_Achievement_ServerBack);
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_Achievement_TogChange);
  }

  /**
   * Nothing is marked as claimed here; that waits for updateStatus once the server has agreed.
   */
  req_Msg_GetAchievementAwardReq(achievementId: number): void {
    Net.requestOnce(Ptl.GetAchievementAwardReq, { achievementId });
  }

  updateStatus(id: number): void {
    const claimed = this.AchievementInfo?.haveAwardAchievements;
    // The id may be in the list already, and is then not added twice. Before the first answer
    // there is no list, and the claim is not noted.
    if (claimed && !claimed.includes(id)) claimed.push(id);
    this.checkRed();
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_Achievement_UpdateRewardItem);
  }

  private checkRed(): void {
    for (const type of allTypes) {
      // The type must be passed along: left out, progress would be read for curTogType and
      // measured against another kind's steps.
      const canClaim = this.getAchievementArr(type).some((step) => this.isClaimable(step, type));
      this.redMap.set(type, canClaim);
    }
    const anyRed = [...this.redMap.values()].includes(true);
    ReddotManager.getInstance().UpdateRedDot(RedDotType.Achievement_Red, anyRed);
  }

  getRedStatus(type: tab.AchievementType): boolean {
    return this.redMap.get(type) ?? false;
  }

  // --- How far the player is ---

  getAchievementInfo(): Info | null {
    return this.AchievementInfo;
  }

  getAchievementArr(type = this.curTogType): readonly Step[] {
    return this[kinds[type].steps];
  }

  getAchievementByIdx(index: number): Step | undefined {
    return this.getAchievementArr()[index];
  }

  getProgressNum(type = this.curTogType): number {
    return this.AchievementInfo ? kinds[type].count(this.AchievementInfo) : 0;
  }

  /**
   * The claimed list is asked first, because the count stays above Param after a claim. With Param
   * 10, a count of 9 gives cannt and 12 gives canGet; once the ID is listed, 12 gives hasGot.
   */
  getCurRewardStep({ ID, Param }: Step, type = this.curTogType): AchievenmentRewardStep {
    if (this.AchievementInfo?.haveAwardAchievements.includes(ID))
      return AchievenmentRewardStep.hasGot;
    return this.getProgressNum(type) >= Param
      ? AchievenmentRewardStep.canGet
      : AchievenmentRewardStep.cannt;
  }

  private isClaimable(step: Step, type?: tab.AchievementType): boolean {
    return this.getCurRewardStep(step, type) === AchievenmentRewardStep.canGet;
  }

  /** The step to begin with: the first to claim, or else the one nearest to what is reached. */
  findStartIdx(): number {
    const steps = this.getAchievementArr();
    const claimable = steps.findIndex((step) => this.isClaimable(step));
    if (claimable >= 0) return claimable;
    const count = this.getProgressNum();
    // With Params 10, 20 and 40 the spans end at 15, 30 and 40, so a count of 17 picks index 1. A
    // count of 40 or more finds none, as does an empty list, and the -1 becomes 0.
    const nearest = steps.findIndex((_, i) => count < this.getSpan(i).end);
    return Math.max(nearest, 0);
  }

  /** A step's part of the way: half of what lies between it and its neighbours. */
  getSpan(index: number): { start: number; target: number; end: number } {
    // For Params 10, 20 and 40, index 1 gives start 15, target 20, end 30. The first span starts
    // at 0 and the last ends at its own target, so neighbouring spans meet without gaps.
    const steps = this.getAchievementArr();
    const target = steps[index]?.Param ?? 0;
    const before = steps[index - 1];
    const next = steps[index + 1];
    return {
      start: before ? (before.Param + target) / 2 : 0,
      target,
      end: next ? (target + next.Param) / 2 : target,
    };
  }

  // --- The boards ---

  getBoard(): Board {
    // Before the first answer, callers get rank 0 and an empty list instead of null.
    return this.AchievementInfo
      ? kinds[this.curTogType].board(this.AchievementInfo)
      : { roleRank: 0, ranklist: [] };
  }

  getTitleString(): string {
    return kinds[this.curTogType].title;
  }

  getRankTitleString(): string {
    return kinds[this.curTogType].rankTitle;
  }
}

export let achieventManager: AchievementManager;
// The callback puts a whole new manager in place, dropping view, answer and red marks together.
// Importers see the replacement through the live binding, so don't keep the manager in a variable
// of your own.
forEachAccount(() => (achieventManager = new AchievementManager()));
