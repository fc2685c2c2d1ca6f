/*
 * Runs the room where stones are spent on draws. A button checks the stones and sends a request;
 * the answer comes back as a local message to addItems, which plays the chest's opening and then
 * deals the things out on a timer, five to a row. While that goes on, inAni holds back further
 * draws and keeps the list from being emptied. Stones and level arrive by messages of their own,
 * and either one redraws the costs on both buttons.
 */
import { palette } from "@/art/style";
import type { Label, Node, Prefab, ScrollView, Skeleton } from "@/engine";
import { Role } from "@/Logic/Common/account/Role";
import { ConfirmTips } from "@/Logic/Common/dialogs/ConfirmTips";
import { openPopup, ShowTipsOfCustomString } from "@/Logic/Utils/GameUtils";
import { PopLayer } from "@/Logic/Utils/PopLayer";
import { textRule } from "@/Logic/Utils/TextRule";
import { proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import type { CollectCoreViewItem } from "./CollectCoreViewItem";
import { collectCoreManager } from "./collectCoreManager";

const { CTI_YuanShi } = proto.ConstItemID;

/** Results in a row. */
const ROW = 5;

/** The room where source stones open a chest of cores. */
export class CollectCoreViewNode extends PopLayer {
  override notCloseWhenClickEmpty = 1;

  box!: Skeleton;
  lbyuanshi!: Label;
  desNode!: Node;
  lbdes!: Label;
  lblv!: Label;
  scroll_view!: ScrollView;
  /** Tells what the shelf is for. */
  hint!: Node;
  itemPrefab!: Prefab<CollectCoreViewItem>;
  lbcounts!: readonly Label[];
  lbcosts!: readonly Label[];

  /** What the last draws gave is on its way out of the chest. */
  private inAni = false;
  /**
   * Still in the chest; addOneItem takes them from the front.
   */
  private newItems: readonly proto.ItemData[] = [];
  /**
   * Already out, of the last draw only. It starts empty for each draw, so each draw begins a new
   * row.
   */
  private localItems: readonly proto.ItemData[] = [];
  /**
   * Rows of earlier draws stay here too, until the list is emptied.
   */
  private rows: CollectCoreViewItem[] = [];

  override onLoad(): void {
    Net.listenLoaclMessage(LOCAL_MESSAGE.LocalMsg_Refresh_ItemAttr, this.setlbyuanshi, this);
    Net.listenLoaclMessage(LOCAL_MESSAGE.LocalMsg_CollectCore_Progress_Change, this.setLv, this);
    Net.listenLoaclMessage(
      LOCAL_MESSAGE.LocalMsg_CollectCore_Refresh_List,
      this.setListEmpty,
      this,
    );
    Net.listenLoaclMessage(LOCAL_MESSAGE.LocalMsg_CollectCore_Fly_Resoult, this.addItems, this);
    this.desNode.active = false;
    this.lbdes.text = tab.Data.ItemTableByID.getValue(CTI_YuanShi)?.Desc ?? "";
  }

  override start(): void {
    this.setlbyuanshi();
    this.setLv();
    // The listeners are set on load, so a draw may already be running; its animation must not be
    // cut off.
    if (!this.inAni) this.rest();
    Net.keepUpToDate(collectCoreManager.req_Msg_CollectCoreInfoReq, this);
  }

  // --- What the draws cost ---

  private setlbyuanshi(): void {
    this.lbyuanshi.text = this.stones;
    // Whether a cost is shown as too high depends on the stones, so the buttons follow.
    this.setButtonCnt();
  }

  private setLv(): void {
    this.lblv.text = `${collectCoreManager.getCoreLvByExp()}级`;
    // The price of a draw depends on the level.
    this.setButtonCnt();
  }

  /** Of the left and the right button. */
  private get counts(): readonly [left: number, right: number] {
    const { Collectcore_LeftCnt, Collectcore_RightCnt } = tab.Data.GetKeyValue_ConfigTable();
    return [Collectcore_LeftCnt, Collectcore_RightCnt];
  }

  private get stones(): number {
    return Role.Instance.RoleItemAtrr.getItemCount(CTI_YuanShi);
  }

  /**
   * The price per draw comes from the row of the present level; without a row it counts as 0.
   */
  private costOf(draws: number): number {
    const level = collectCoreManager.getCoreLvByExp();
    const row = tab.Data.CollectCoreStallTableByID.getValue(level);
    return draws * (row?.CostItemCount ?? 0);
  }

  checkCost(draws: number): boolean {
    return this.stones >= this.costOf(draws);
  }

  /**
   * Index 0 is the left button and 1 the right, in counts as in both lists of labels.
   */
  private setButtonCnt(): void {
    for (const [i, draws] of this.counts.entries()) {
      const cost = this.lbcosts[i]!;
      this.lbcounts[i]!.text = `开启${draws}次`;
      cost.text = this.costOf(draws);
      cost.node.color = this.checkCost(draws) ? palette.text : palette.bad;
    }
  }

  // --- Drawing ---

  onTouchLeft(): void {
    this.draw(this.counts[0]);
  }

  onTouchRight(): void {
    this.draw(this.counts[1]);
  }

  /**
   * Three ways out: a word of patience while things come out, the request if the stones suffice,
   * or else an offer to go and get more. No stones are taken off here; the label follows the item
   * message.
   */
  private draw(draws: number): void {
    if (this.inAni) ShowTipsOfCustomString("请稍等");
    else if (this.checkCost(draws)) collectCoreManager.req_Msg_CollectCoreReq(draws);
    else ConfirmTips.show("源石不足，前往获取？", () => this.toActivity(), undefined, true);
  }

  /** The chest opens; then it throws out one thing after the other. */
  private addItems({ items }: proto.Msg_CollectCoreRsp): void {
    const { box } = this;
    // Set before the animation, so that the time it takes to open is covered as well.
    this.inAni = true;
    // A skeleton without this animation would never report its end, so the things come out at
    // once.
    if (!box.has("open")) {
      this.reveal(items);
      return;
    }
    box.whenCompleted = () => {
      // Taken off before the loop starts, so that the end of a loop can't set off the reveal a
      // second time.
      box.whenCompleted = null;
      box.play("loop", true);
      this.reveal(items);
    };
    box.play("open");
  }

  private reveal(items: readonly proto.ItemData[]): void {
    this.newItems = items;
    this.localItems = [];
    // Goes on until addOneItem finds nothing left and takes itself off the schedule.
    this.schedule(this.addOneItem, 0.1, undefined, 0.01);
  }

  /**
   * Three things take four calls: the fourth finds none, stops the timer, lets the buttons work
   * again and puts the chest to rest. An empty answer ends the same way on its first call.
   */
  private addOneItem(): void {
    const [item, ...others] = this.newItems;
    this.newItems = others;
    if (item) {
      this.addList(item);
      return;
    }
    this.unschedule(this.addOneItem);
    this.inAni = false;
    this.rest();
  }

  private addList(item: proto.ItemData): void {
    this.localItems = [...this.localItems, item];
    // Where the current row begins. The sixth thing gives 5 * floor(5 / 5) = 5, which is its own
    // index, so it opens a row; the seventh gives 5 again and joins it.
    const start = ROW * Math.floor((this.localItems.length - 1) / ROW);
    if (start === this.localItems.length - 1) this.addRow();
    // The row gets all of its things so far; it skips the cells that are already filled and shows
    // only the new one.
    this.rows.at(-1)?.setView(this.localItems.slice(start));
  }

  private addRow(): void {
    this.hint.active = false;
    const row = this.itemPrefab.instantiate();
    // Must be last in the list by the time addList goes on, as it fills the last row.
    this.rows.push(row);
    this.scroll_view.content?.addChild(row.node);
    this.scroll_view.scrollTo("bottom", 0.1);
  }

  private setListEmpty(): void {
    // The collection may be told anew, as at midnight, while things still come out.
    if (this.inAni) return;
    // Back to the top, since addRow had scrolled to the bottom.
    this.scroll_view.scrollTo("top");
    for (const { node } of this.rows) node.destroy();
    this.rows = [];
    this.hint.active = true;
  }

  /** The chest is livelier while there are stones for it. */
  getspinIdleName(): string {
    // The smaller draw decides. With 1 and 10 draws at 100 stones each, 150 stones are enough for
    // the lively one.
    return this.checkCost(Math.min(...this.counts)) ? "idle2" : "idle";
  }

  /**
   * Called when the room opens and when a draw has come to its end.
   */
  private rest(): void {
    this.box.play(this.getspinIdleName(), true);
  }

  // --- Other buttons ---

  setDesTips(): void {
    this.desNode.active = !this.desNode.active;
  }

  onBtnHelp(): void {
    textRule.showRule(tab.HelpTitleName.HelpTitleName_CollectCore);
  }

  onBtnLvHelp(): void {
    openPopup("prefab/CollectCoreLevelDetail");
  }

  toActivity(): void {
    collectCoreManager.toActivity();
  }
}
