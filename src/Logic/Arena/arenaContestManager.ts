import { forEachAccount } from "@/Logic/Common/account/account";
import { Role } from "@/Logic/Common/account/Role";
import { checkFunctionIsOpen } from "@/Logic/Common/CommonInterface/gates";
import { RedDotType, ReddotManager } from "@/Logic/Common/redDots/ReddotManager";
import { lobby } from "@/Logic/Main/lobby";
import { NodeLayerName } from "@/Logic/Main/NodeLayerName";
import { peakMatchManager } from "@/Logic/PeakMatch/peakMatchManager";
import { getServerUtcTime, openPopup, ShowTipsOfCustomString } from "@/Logic/Utils/GameUtils";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import { getBuyCost } from "./arena.rules";

/**
 * The arena: a ladder on which players attack the decks that others have left for their defence.
 * `messages.ts` takes the server's answers.
 */
class ArenaContestManager {
  /** The player's own points, as the arena showed them last. */
  selfScore = 0;
  /** The player comes from a fight in the arena, and shall find it open. */
  autoShowArena = false;
  /** The player has been in the arena. */
  hasShow = false;
  /** The arena is to open with its shop. */
  autoShowShop = false;

  private baseInfo: proto.Msg_ArenaContestHomeRsp | null = null;
  /** What the shop sells today. */
  private goods: readonly proto.ArenaContestShopInfo[] = [];

  functionIsOpen(): boolean {
    return checkFunctionIsOpen(tab.OpenFunctionName.OpenFunctionName_Arenacontest);
  }

  getBaseInfo(): proto.Msg_ArenaContestHomeRsp | null {
    return this.baseInfo;
  }

  setBaseInfo(info: proto.Msg_ArenaContestHomeRsp): void {
    this.baseInfo = info;
    this.setCntRed();
  }

  getRefreshTime(): number {
    return this.baseInfo?.refreshTime ?? 0;
  }

  /** More fights can be bought once some of the day's are used up. */
  isMaxCnt(): boolean {
    const { ArenaContestDailyFreeCnt: most } = tab.Data.GetKeyValue_ConfigTable();
    return (this.baseInfo?.availCnt ?? most) >= most;
  }

  /** Without an id there is no profile to open, and the player is told so. */
  isRobat(roleId: string): boolean {
    if (roleId === "") ShowTipsOfCustomString("这是机器人无法查看");
    return roleId === "";
  }

  // --- The deck for defence ---

  /** Five heroes and the lord; empty while there is no such deck. */
  getDefends(): number[] {
    const { defendDeckData, defendLordData } = Role.Instance.RoleData;
    if (defendDeckData.length === 0) return [];
    return [...defendDeckData, defendLordData].map(({ staticId }) => staticId);
  }

  /** In whatever order. */
  checkIsSame(deck: readonly number[], other: readonly number[]): boolean {
    const isAsLong = deck.length > 0 && deck.length === other.length;
    return isAsLong && deck.every((id) => other.includes(id));
  }

  // --- Red dots ---

  private setCntRed(): void {
    const isNews = !this.hasShow && (this.baseInfo?.availCnt ?? 0) > 0;
    ReddotManager.getInstance().UpdateRedDot(RedDotType.ArenaContest_CntRed, isNews);
  }

  setLogRed(visible: boolean): void {
    ReddotManager.getInstance().UpdateRedDot(RedDotType.ArenaContest_LogRed, visible);
  }

  // --- The shop ---

  setGoods(goods: readonly proto.ArenaContestShopInfo[]): void {
    this.goods = goods;
    const isFree = goods.some(({ price, curCnt, maxCnt }) => price === 0 && curCnt < maxCnt);
    ReddotManager.getInstance().UpdateRedDot(RedDotType.ArenaShop_FreeRed, isFree);
  }

  countPurchase({ id, curCnt }: proto.Msg_BuyArenaContestShopRsp): void {
    const good = this.goods.find((other) => other.id === id);
    if (good) good.curCnt = curCnt;
    this.setGoods(this.goods);
  }

  // --- Requests ---

  /** Whenever the lobby has opened. */
  checkAutoShowArena(): void {
    if (!this.functionIsOpen()) return;
    if (this.autoShowArena) {
      lobby()?.showNodeLayer(NodeLayerName.ChallengLayer);
      openPopup("prefab/ArenaContestViewNode");
    } else this.req_ArenaContestHomeReq();
    this.req_Msg_ArenaContestShopInfoReq();
  }

  req_ArenaContestHomeReq(): void {
    if (this.functionIsOpen()) Net.request(Ptl.ArenaContestHomeReq);
  }

  /** Without the tip it is no wish of the player's, and needn't wait. */
  req_ArenaContestHomeListReq(showRefreshTip = true): void {
    if (!showRefreshTip) Net.request(Ptl.ArenaContestHomeListReq);
    else if (getServerUtcTime() < this.getRefreshTime()) ShowTipsOfCustomString("刷新太频繁了");
    else Net.requestOnce(Ptl.ArenaContestHomeListReq, { showRefreshTip });
  }

  /** Asks who else attacks the opponent, which leads on to the fight. */
  req_Msg_ArenaContestGetFightListReq(roleID: string, robotID: number, rank: number): void {
    if (peakMatchManager.isInPeakMatch()) return;
    if (this.getDefends().length === 0) {
      ShowTipsOfCustomString("请先选择防守阵容");
      openPopup("prefab/ArenaContestSetDefencePop");
    } else if ((this.baseInfo?.availCnt ?? 0) < 1) openPopup("prefab/ArenaContestBuyCntNode");
    else Net.requestOnce(Ptl.ArenaContestGetFightListReq, { roleID, robotID, rank });
  }

  req_BuyArenaContestFightCntReq(): void {
    if (getBuyCost(this.baseInfo?.buyCnt ?? 0) > Role.Instance.Diamond)
      openPopup("prefab/SummonDiamondConfirmTip", { showAction: false });
    else Net.requestOnce(Ptl.BuyArenaContestFightCntReq);
  }

  req_ChangeDefendDecksReq(deckItems: string[], lord: string): void {
    const data = new proto.DeckData({ deckItems, lord });
    Net.request(Ptl.ChangeDefendDecksReq, { data });
  }

  req_ArenaContestRankReq(): void {
    Net.request(Ptl.ArenaContestRankReq);
  }

  req_ArenaContestFightLogReq(): void {
    Net.request(Ptl.ArenaContestFightLogReq);
  }

  req_Msg_ArenaContestShopInfoReq(): void {
    Net.request(Ptl.ArenaContestShopInfoReq);
  }

  req_Msg_BuyArenaContestShopReq(id: number): void {
    Net.requestOnce(Ptl.BuyArenaContestShopReq, { id });
  }
}

export let arenaContestManager: ArenaContestManager;
forEachAccount(() => (arenaContestManager = new ArenaContestManager()));
