/*
 * Runs the window of the treasure draw: several pages, one shown at a time, over a record that
 * FunctionDataManager holds and this code only reads. Touches check what they can and send
 * requests; changes come back as local messages, upon which refresh or updateCost reads the record
 * and the ticket count afresh. The machine is chosen by the period and has to exist before the
 * first refresh, which passes the new state on to it. A timer looks once a second whether the day
 * is over, and then the window closes.
 */
import type { Button, Label, Node, Prefab, ProgressBar, Sprite, Toggle } from "@/engine";
import { Role } from "@/Logic/Common/account/Role";
import { ConfirmTips } from "@/Logic/Common/dialogs/ConfirmTips";
import type { SimpleItem } from "@/Logic/Common/items/SimpleItem";
import type { InfiniteList } from "@/Logic/InfiniteList/InfiniteList";
import { FunctionDataManager } from "@/Logic/Main/FunctionDataManager";
import { getServerUtcTime, nextMidnight, setTexture, setTimeTXT } from "@/Logic/Utils/GameUtils";
import { PopLayer } from "@/Logic/Utils/PopLayer";
import { textRule } from "@/Logic/Utils/TextRule";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import type { Good } from "./goods";
import { stepsOfPeriod } from "./period";
import type { TreasureDrawGiftCell } from "./TreasureDrawGiftCell";
import type { TreasureDrawNodeUI } from "./TreasureDrawNodeUI";
import type { TreasureDrawShopCell } from "./TreasureDrawShopCell";
import type { TreasureDrawTaskCell } from "./TreasureDrawTaskCell";
import { countTickets, ticketName } from "./tickets";

/**
 * A state that tasks and cumulative steps have in common; TAKEN follows once the reward was
 * fetched.
 */
const CLAIMABLE = 1;
const TAKEN = 2;
/** Goods side by side. */
const COLUMNS = 3;

/** A machine full of prizes, and where its tickets come from. */
export class TreasureDrawMain extends PopLayer {
  title!: Sprite;
  lbTime!: Label;
  /** The draw, tasks, gifts and the shop, like the pages. */
  tabs!: readonly Toggle[];
  pages!: readonly Node[];
  refreshGroup!: Node;
  lbRefresh!: Label;
  coinGroup!: Node;
  lbCoin!: Label;

  machineArea!: Node;
  mask!: Node;
  mainPrefabs!: readonly Prefab<TreasureDrawNodeUI>[];
  lbCount!: Label;
  steps!: readonly SimpleItem[];
  stepBar!: ProgressBar;
  btnOne!: Button;
  btnTen!: Button;
  lbOne!: Label;
  lbTen!: Label;
  /** The draw, tasks, one draw, ten draws, gifts and the shop. */
  reds!: readonly Node[];

  taskList!: InfiniteList;
  taskCell!: Prefab<TreasureDrawTaskCell>;
  giftList!: InfiniteList;
  giftCell!: Prefab<TreasureDrawGiftCell>;
  shopList!: InfiniteList;
  shopCell!: Prefab<TreasureDrawShopCell>;

  private machine: TreasureDrawNodeUI | null = null;
  /**
   * Set once in onLoad and not moved on, so the window closes at this midnight instead of going on
   * into the new day.
   */
  private dayEnd = 0;

  override onLoad(): void {
    this.dayEnd = nextMidnight();
    // Goes before refresh, which updates the machine; the other way round the prizes would stay
    // unset until the next change.
    this.initMainUI();
    // A function and not a finished array: it reads the record whenever it is called, so a record
    // that has been replaced since is taken into account.
    this.taskList.InitRows(() => this.tasksInOrder(), this.taskCell);
    const { LimitActivityID_TreasureDraw } = tab.LimitActivityID;
    const { ActivityParam: gifts = [] } =
      tab.Data.LimitActivityTableByID.getValue(LimitActivityID_TreasureDraw) ?? {};
    this.giftList.InitRows(() => gifts, this.giftCell);
    this.shopList.InitRows(goodsOnSale, this.shopCell);
    this.showPage(0);
    this.refresh();
    const {
      LocalMsg_TreasureDrawChange,
      LocalMsg_TreasureDrawItemChange,
      LocalMsg_CloseTreasureDraw,
    } = LOCAL_MESSAGE;
    Net.listenLoaclMessage(LocalMsg_TreasureDrawChange, this.onChange, this);
    Net.listenLoaclMessage(LocalMsg_TreasureDrawItemChange, this.updateCost, this);
    Net.listenLoaclMessage(LocalMsg_CloseTreasureDraw, () => this.hide(), this);
    this.schedule(() => this.timeFun(), 1);
    this.timeFun();
  }

  /**
   * Falls back to an empty answer while there is no data, so that the readers can take it apart
   * without a null check.
   */
  private get record(): proto.Msg_GetTreasureDrawDataRsp {
    return FunctionDataManager.Instance.treasureDrawData ?? new proto.Msg_GetTreasureDrawDataRsp();
  }

  /** Each period has its machine. */
  private initMainUI(): void {
    const { LimitActivityTreasureDrawUI } = tab.Data.GetKeyValue_ConfigTable();
    const period = FunctionDataManager.Instance.getTreasureDrawPeriod();
    // Kinds count from 1 and prefabs from 0, so kind 2 takes the second prefab. A period without
    // an entry gets kind 1. A kind without a prefab leaves the machine null, which refresh allows
    // for.
    const kind = LimitActivityTreasureDrawUI[period] || 1;
    setTexture(this.title, `TreasureDraw/pic_hd_hdbz_biaoti${kind}`);
    this.machine = this.mainPrefabs[kind - 1]?.instantiate() ?? null;
    if (!this.machine) return;
    this.machine.setMaskNode(this.mask);
    this.machineArea.addChild(this.machine.node);
  }

  private onChange(): void {
    if (FunctionDataManager.Instance.treasureDrawData) this.refresh();
    else this.hide();
  }

  private refresh(): void {
    const { openDate, endDate, taskData } = this.record;
    this.lbTime.text = openDate && `活动时间：${openDate}-${endDate}`;
    this.machine?.updateUI();
    this.updateAward();
    this.updateCost();
    // The dots passed over here belong to the draw page and its two buttons. They depend on
    // tickets alone, so updateCost sets them.
    const [, tasks, , , gifts, shop] = this.reds;
    if (tasks) tasks.active = taskData.some(({ state }) => state === CLAIMABLE);
    if (gifts) gifts.active = FunctionDataManager.Instance.getTreasureDrawGiftRed();
    if (shop) shop.active = FunctionDataManager.Instance.getTreasureDrawShopRed();
    for (const list of [this.taskList, this.giftList, this.shopList]) list.Reload(true);
  }

  private updateAward(): void {
    const { cnt, rewardData, rewardList } = this.record;
    const steps = stepsOfPeriod();
    this.lbCount.text = cnt;
    // Moves by whole steps and not by draws: with 5 icons and thresholds 10, 20, 30, 40 and 50, a
    // count of 25 has reached two, which gives 0.4.
    this.stepBar.progress =
      steps.filter(({ CumulativeNum }) => CumulativeNum <= cnt).length / this.steps.length;
    for (const [i, item] of this.steps.entries()) {
      const { ID = 0, CumulativeNum = 0 } = steps[i] ?? {};
      const { rewardID: rewardId, rewardType, rewardNum: rewardCount } = rewardList[i] ?? {};
      item.setView(new proto.RewardSimpleInfo({ rewardId, rewardType, rewardCount }), true);
      // States are looked up by the step's ID, while the rewards above go by position.
      const state = rewardData.get(ID);
      item.setExGrowFund(state === CLAIMABLE, state === TAKEN, false, true);
      item.setSpecialName(String(CumulativeNum), "#ffffff");
      item.setClickCallback(
        state === CLAIMABLE ? () => Net.requestOnce(Ptl.GetTreasureDrawRewardReq) : null,
      );
    }
  }

  /**
   * Also runs alone when only the items have changed. With 9 tickets the dots of the page and of
   * the single draw light up; from 10 on the one for ten draws does too.
   */
  private updateCost(): void {
    const tickets = countTickets();
    this.lbOne.text = `${tickets}/1`;
    this.lbTen.text = `${tickets}/10`;
    const [draw, , one, ten] = this.reds;
    for (const dot of [draw, one]) if (dot) dot.active = tickets >= 1;
    if (ten) ten.active = tickets >= 10;
    const { TreasureDrawCoinId } = FunctionDataManager;
    this.lbCoin.text = Role.Instance.RoleItemAtrr.getItemCount(TreasureDrawCoinId);
  }

  /** What can be claimed comes first, and what was claimed last. */
  private tasksInOrder(): proto.TreasureDrawTaskData[] {
    // States 2, 0 and 1 rank as 2, 0 and -1, so the order becomes 1, 0, 2. Sorting a copy keeps
    // the record itself in its order.
    const rank = ({ state }: proto.TreasureDrawTaskData) => (state === CLAIMABLE ? -1 : state);
    return [...this.record.taskData].sort((one, other) => rank(one) - rank(other));
  }

  private timeFun(): void {
    const left = this.dayEnd - getServerUtcTime();
    if (left > 0) setTimeTXT(this.lbRefresh, left);
    else this.hide();
  }

  // --- The player's touches ---

  draw(num: number): void {
    // With too few tickets nothing is sent; the player is asked instead and, on agreeing, led to
    // the gifts.
    if (countTickets() >= num) {
      Net.requestOnce(Ptl.TreasureDrawReq, { num });
      return;
    }
    const question = `${ticketName()}不足,前往获取？`;
    ConfirmTips.show(question, () => this.onGiftClick(), undefined, true);
  }

  onDrawClick(): void {
    this.showPage(0);
  }

  onTaskClick(): void {
    this.showPage(1);
  }

  onGiftClick(): void {
    this.showPage(2);
    FunctionDataManager.Instance.seeTreasureDrawGifts();
  }

  onShopClick(): void {
    this.showPage(3);
  }

  /**
   * The index counts for pages and tabs alike, so both need the same order. The toggle is set here
   * because onLoad and the ticket question get here without a touch on a tab.
   */
  private showPage(shown: number): void {
    for (const [i, page] of this.pages.entries()) page.active = i === shown;
    const toggle = this.tabs[shown];
    if (toggle) toggle.checked = true;
    this.refreshGroup.active = shown === 1 || shown === 2;
    this.coinGroup.active = shown === 3;
  }

  onBtnHelp(): void {
    textRule.showRule(tab.HelpTitleName.HelpTitleName_TreasureDraw);
  }
}

/** In rows, as the shop shows them. */
function goodsOnSale(): Good[][] {
  const period = FunctionDataManager.Instance.getTreasureDrawPeriod();
  const goods = tab.Data.LimitActivityTreasureDrawShopTable.filter(({ Cycle }) => Cycle <= period);
  // Seven goods make three rows of 3, 3 and 1; TreasureDrawShopCell hides the places that a short
  // row leaves empty.
  return Array.from({ length: Math.ceil(goods.length / COLUMNS) }, (_, i) =>
    goods.slice(COLUMNS * i, COLUMNS * (i + 1)),
  );
}
