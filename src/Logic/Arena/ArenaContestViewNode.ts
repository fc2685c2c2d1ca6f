/*
 * Runs the arena popup on data held by arenaContestManager. Opening it requests the home data, and
 * local messages then tell which part to redraw: everything, the list or the number of fights. The
 * handlers take nothing from the messages but read getBaseInfo again, so the manager must be up to
 * date before a message is pushed. The manager's auto-show flags carry a wish from one popup to
 * the next and are cleared here once handled.
 */
import { palette } from "@/art/style";
import type { Button, Label, Prefab } from "@/engine";
import { Role } from "@/Logic/Common/account/Role";
import type { PlayerCard } from "@/Logic/Common/portraits/PlayerCard";
import type { RedDot } from "@/Logic/Common/redDots/RedDot";
import { RedDotType } from "@/Logic/Common/redDots/RedDotType";
import type { InfiniteList } from "@/Logic/InfiniteList/InfiniteList";
import { placeText } from "@/Logic/Ranking/placeText";
import {
  getServerUtcTime,
  openPopup,
  ShowTipsOfCustomString,
  setNodeAllGray,
} from "@/Logic/Utils/GameUtils";
import { PopLayer } from "@/Logic/Utils/PopLayer";
import { textRule } from "@/Logic/Utils/TextRule";
import type { proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import type { ArenaContestPlayerItem } from "./ArenaContestPlayerItem";
import type { ArenaContestRewardFormat } from "./ArenaContestRewardFormat";
import { getDailyReward, getWeeklyReward } from "./arena.rules";
import { arenaContestManager } from "./arenaContestManager";

/** The arena: where the player stands, and whom they can attack. */
export class ArenaContestViewNode extends PopLayer {
  head!: PlayerCard;
  lbrank!: Label;
  /**
   * Shows the player's score, set in setOwn.
   */
  lbArenaCoin!: Label;
  dailyNode!: ArenaContestRewardFormat;
  weeklyNode!: ArenaContestRewardFormat;
  listNode!: InfiniteList;
  rankPrefab!: Prefab<ArenaContestPlayerItem>;
  lbCnt!: Label;
  lbmaxCnt!: Label;
  btnRefresh!: Button;
  lbRefresh!: Label;
  shopRed!: RedDot;
  logRed!: RedDot;

  private dataArr: readonly proto.ArenaContestHomeItem[] = [];
  /**
   * Stays -1 until the player's own row has been seen, which keeps onHome from telling of a rise.
   */
  private nowRank = -1;

  override onLoad(): void {
    const { indexCard, avatarFrame } = Role.Instance.RoleData;
    this.head.initData(indexCard, 1, true, true, 0, avatarFrame);
    this.lbmaxCnt.text = `/${tab.Data.GetKeyValue_ConfigTable().ArenaContestDailyFreeCnt}`;
    this.shopRed.watch(RedDotType.ArenaShop_FreeRed);
    this.logRed.watch(RedDotType.ArenaContest_LogRed);
    // The list gets a function and not the array, because setInfo puts a new array into dataArr
    // each time.
    this.listNode.InitRows(() => this.dataArr, this.rankPrefab);
    const { localMsg_ArenaContestHomeRsp, LocalMsg_ArenaContestHomeListRsp } = LOCAL_MESSAGE;
    Net.listenLoaclMessage(localMsg_ArenaContestHomeRsp, this.onHome, this);
    Net.listenLoaclMessage(LocalMsg_ArenaContestHomeListRsp, this.setInfo, this);
    Net.listenLoaclMessage(LOCAL_MESSAGE.LocalMsg_BuyArenaContestFightCntReq, this.setCnt, this);
  }

  override start(): void {
    arenaContestManager.hasShow = true;
    arenaContestManager.req_ArenaContestHomeReq();
    this.schedule(this.timeFun, 1);
    // Called directly as well, so the refresh button is right at once and doesn't depend on the
    // first tick.
    this.timeFun();
    if (arenaContestManager.autoShowShop) this.obBtnShop();
    // Cleared in any case, or the shop would open again on the next visit.
    arenaContestManager.autoShowShop = false;
  }

  /** The server may not have answered yet: what waits for the arena to open would wait in vain. */
  override hideNotifyLocalMsg(): void {
    arenaContestManager.autoShowArena = false;
  }

  /**
   * setInfo must run first, as it updates nowRank. A smaller rank is better: 101 after 120 is a
   * rise, while a missing lastRank counts as 0 and never is one. The flag is cleared after the
   * first answer, rise or not, so a later answer with the same ranks stays quiet.
   */
  private onHome(): void {
    this.setInfo();
    this.setCnt();
    const { nowRank } = this;
    const lastRank = arenaContestManager.getBaseInfo()?.lastRank ?? 0;
    if (arenaContestManager.autoShowArena && nowRank > 0 && nowRank < lastRank)
      this.celebrate(lastRank, nowRank);
    arenaContestManager.autoShowArena = false;
  }

  /**
   * onHome doesn't wait for this; if no popup comes back, the ranks are simply not shown.
   */
  private async celebrate(lastRank: number, nowRank: number): Promise<void> {
    (await openPopup("prefab/ArenaContestUpTipNode"))?.setView(lastRank, nowRank);
  }

  /**
   * Finds the player's row by role id and leaves it out of the list by identity. If the answer has
   * no such row, the own labels and nowRank keep their values and the full list is shown.
   */
  private setInfo(): void {
    const list = arenaContestManager.getBaseInfo()?.list ?? [];
    const own = list.find(({ roleId }) => roleId === Role.Instance.RoleData.id);
    if (own) this.setOwn(own);
    this.dataArr = list.filter((row) => row !== own);
    this.listNode.Reload();
  }

  private setOwn({ curRank, curScore }: proto.ArenaContestHomeItem): void {
    this.nowRank = curRank;
    this.lbrank.text = placeText(curRank);
    arenaContestManager.selfScore = curScore;
    this.lbArenaCoin.text = curScore;
    showReward(this.dailyNode, getDailyReward, curRank);
    showReward(this.weeklyNode, getWeeklyReward, curRank);
  }

  private setCnt(): void {
    const left = arenaContestManager.getBaseInfo()?.availCnt ?? 0;
    this.lbCnt.text = left;
    this.lbCnt.node.color = left === 0 ? palette.bad : palette.good;
  }

  /**
   * An arrow field keeps its this when handed to schedule. Zero still counts as waiting: 0 gives
   * "0s" in grey, and only from -1 on does the caption for new opponents appear.
   */
  private readonly timeFun = (): void => {
    const left = arenaContestManager.getRefreshTime() - getServerUtcTime();
    this.lbRefresh.text = left >= 0 ? `${left}s` : "换一批";
    setNodeAllGray(this.btnRefresh.node, left >= 0);
  };

  // --- Buttons ---

  onBtnRank(): void {
    openPopup("prefab/ArenaContestRankViewNode");
  }

  async onBtnShowReward(): Promise<void> {
    (await openPopup("prefab/ArenaContestRewardViewNode"))?.setList_ARenaContestRewardView();
  }

  obBtnShop(): void {
    openPopup("prefab/ArenaContestShopNode");
  }

  onBtnBuyCnt(): void {
    if (arenaContestManager.isMaxCnt()) ShowTipsOfCustomString("请使用后继续购买");
    else openPopup("prefab/ArenaContestBuyCntNode");
  }

  /**
   * Doesn't check the time here; the manager meets an early request with a tip.
   */
  onBtnChangeList(): void {
    arenaContestManager.req_ArenaContestHomeListReq();
  }

  onBtnLog(): void {
    openPopup("prefab/ArenaContestLogViewNode");
  }

  onBtnDefence(): void {
    openPopup("prefab/ArenaContestSetDefencePop");
  }

  showArenaTip(): void {
    textRule.showRule(tab.HelpTitleName.HelpTitleName_Arenacontest);
  }
}

/** A place that brings nothing shows what the first one would bring. */
function showReward(
  widget: ArenaContestRewardFormat,
  rewardAt: typeof getDailyReward,
  place: number,
): void {
  const reward = rewardAt(place);
  // Only the id is borrowed from the first place, so the widget still has an item to show. The
  // count stays tied to the real reward and becomes 0 without one; with no rows at all, both are
  // 0.
  widget.setInfo((reward ?? rewardAt(1))?.RewardIdAc[0] ?? 0, reward?.RewardCountAc[0] ?? 0);
}
