/*
 * Shows how far the player's payments have brought them through the star levels and lists the
 * levels with their rewards. `onLoad` gives the list a getter for the rows and begins to follow
 * the count of one item. `refreshView` then redraws the rest from the activity's record: first the
 * membership, price and progress, then the rows, which it fetches anew from `ActivityController`.
 * The charge button only starts a payment, and the page changes once the activity's data has.
 */
import type { Label, Node, Prefab, ProgressBar } from "@/engine";
import { ActivityController } from "@/Logic/Activity/ActivityController";
import { ActivityPage } from "@/Logic/Activity/window/ActivityPage";
import { Role } from "@/Logic/Common/account/Role";
import type { InfiniteList } from "@/Logic/InfiniteList/InfiniteList";
import { SdkManager } from "@/Logic/Utils/SdkManager";
import { textRule } from "@/Logic/Utils/TextRule";
import { proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import type { ActStarVipItemCell } from "./ActStarVipItemCell";

/** Whoever pays reaches star levels; members get more of each. */
export class ActStarVipNode extends ActivityPage {
  scrollView!: InfiniteList;
  m_cell_prefab!: Prefab<ActStarVipItemCell>;
  progressBar!: ProgressBar;
  lbProgress!: Label;
  lbNextLevel!: Label;
  /** What is missing to the next level. */
  desNode!: Node;
  lbLessCount!: Label;
  /** The last level is reached. */
  spr_manji!: Node;
  btnCharge!: Node;
  lbprice!: Label;
  lbtext!: Node;
  /** In place of the button, for members. */
  release_lock!: Node;
  lbExtCount1!: Label;

  protected readonly id = tab.LimitActivityID.LimitActivityID_StarVip;

  private readonly activities = ActivityController.getInstance();
  private levels: tab.StarVipTable[] = [];

  override onLoad(): void {
    super.onLoad();
    // The getter matters: `refreshList` puts a new array into `levels`, and a list given the array
    // itself would keep the first, empty one.
    this.scrollView.InitRows(() => this.levels, this.m_cell_prefab);
    // Called once by hand, since the message tells only of later changes.
    this.setYuanShiCount();
    Net.listenLoaclMessage(LOCAL_MESSAGE.LocalMsg_Refresh_ItemAttr, this.setYuanShiCount, this);
  }

  private setYuanShiCount(): void {
    const { CTI_ZhaoHuanXingChen } = proto.ConstItemID;
    this.lbExtCount1.text = Role.Instance.RoleItemAtrr.getItemCount(CTI_ZhaoHuanXingChen);
  }

  protected refreshView(): void {
    this.setUpInfo();
    this.refreshList();
  }

  private refreshList(): void {
    this.levels = this.activities.getStarVipDataArr();
    this.scrollView.Reload();
    // The index belongs to the new array, so the rows are reloaded before the list scrolls to it.
    this.scrollView.ScrollToCell(this.activities.findTopIdx(this.levels));
  }

  private setUpInfo(): void {
    // Without star data the player counts as someone who has paid nothing and is no member.
    const { rmb = 0, senior = false } = this.record.starVipData ?? {};
    const { StarVipChargeID } = tab.Data.GetKeyValue_ConfigTable();
    this.release_lock.active = senior;
    this.lbtext.active = !senior;
    this.btnCharge.active = !senior;
    this.lbprice.text = `￥ ${tab.Data.RechargeTableByID.getValue(StarVipChargeID)?.Price ?? 0}`;

    const next = this.activities.getStarLevel(rmb);
    const moneyFor = (level: number) => tab.Data.StarVipTableByID.getValue(level)?.Rmb ?? 0;
    // Progress counts from the level before, not from zero. With nothing paid, `next` is 1: level
    // 1 asks for 6 and level 0 gives 0, so the label reads "0/6".
    const span = moneyFor(next) - moneyFor(next - 1);
    const progress = rmb - moneyFor(next - 1);
    const isFull = progress >= span;
    this.lbNextLevel.text = next;
    this.desNode.active = !isFull;
    this.spr_manji.active = isFull;
    this.lbProgress.text = isFull ? progress : `${progress}/${span}`;
    this.lbLessCount.text = span - progress;
    // Past the last sum the quotient could exceed 1, so a full bar is set outright.
    this.progressBar.progress = isFull ? 1 : progress / span;
  }

  toCharge(): void {
    SdkManager.Instance.sendPayStartMsg(tab.Data.GetKeyValue_ConfigTable().StarVipChargeID);
  }

  onBtnHelp(): void {
    textRule.showRule(tab.HelpTitleName.HelpTitleName_ActStarVip);
  }
}
