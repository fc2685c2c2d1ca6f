/*
 * Shows the days of the sign-in gift, the last reward and the progress towards it. The base class
 * calls setList whenever gift info is drawn, and that rebuilds all three parts. A reward message
 * refreshes only the progress and the purchase button here, so the list is neither reloaded nor
 * scrolled. What state a day is in comes from the manager, and the end of the gift hides the
 * window.
 */
import type { Label, Prefab, ProgressBar, Sprite } from "@/engine";
import type { InfiniteList } from "@/Logic/InfiniteList/InfiniteList";
import { inRows } from "@/Logic/InfiniteList/inRows";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import { countCards, HeroGiftWindow } from "./HeroGiftWindow";
import type { HeroIllustrateGiftNode_itemSign } from "./HeroIllustrateGiftNode_itemSign";
import type { HeroIllustrateGiftNode_items } from "./HeroIllustrateGiftNode_items";
import { heroIllustrateManager } from "./HeroIllustrateManager";
import { HeroIllustrate_getGiftSignList, HeroIllustrateSignStatus } from "./HeroIllustrateUtil";

const PICTURE = "HeroIllustrate/pop/yxtj_qd_tupian";
const DAYS_IN_A_ROW = 5;

/** The sign-in gift: once bought, it has a reward for each day, and one more for all of them. */
export class HeroIllustrateGiftNode extends HeroGiftWindow {
  yxtj_qd_tupian!: Sprite;
  scrollView!: InfiniteList;
  m_cell_prefab!: Prefab<HeroIllustrateGiftNode_items>;
  RewardNode!: HeroIllustrateGiftNode_itemSign;
  progressBar!: ProgressBar;
  lbprogress!: Label;
  lbRewardCount!: Label;

  protected readonly type = tab.HeroGiftType.HeroGiftType_Prometheus;
  protected readonly rules = tab.HelpTitleName.HelpTitleName_Prometheus;
  private data: tab.HeroGiftSignInTable[][] = [];

  override onLoad(): void {
    super.onLoad();
    // Reads the field on every call, because showDays replaces the array instead of changing it.
    this.scrollView.InitRows(() => this.data, this.m_cell_prefab);
    Net.listenLoaclMessage(
      LOCAL_MESSAGE.LocalMsg_HeroGift_RewardBack,
      () => {
        this.showProgress();
        this.setButton();
      },
      this,
    );
    Net.listenLoaclMessage(LOCAL_MESSAGE.LocalMsg_HeroGift_Activity_End, this.hide, this);
    this.qv_Load(PICTURE);
    this.yxtj_qd_tupian.setTexture(PICTURE);
  }

  protected countCards(quality: tab.ItemQuality): number {
    // Only the first reward of a day is passed on. A day without one becomes id 0 with count 0 and
    // adds nothing to the sum.
    return countCards(
      quality,
      HeroIllustrate_getGiftSignList().map(
        ({ HeroGiftSignInRewardId: [id = 0], HeroGiftSignInRewardCount: [count = 0] }) =>
          [id, count] as const,
      ),
    );
  }

  protected setList(): void {
    this.showDays();
    this.showLastReward();
    this.showProgress();
  }

  private showDays(): void {
    const days = HeroIllustrate_getGiftSignList();
    // Has to come before Reload, and Reload before the scroll, which counts in rows of the new
    // data.
    this.data = inRows(days, DAYS_IN_A_ROW);
    this.scrollView.Reload();
    const { keqian } = HeroIllustrateSignStatus;
    // Searches from the end, so the latest day that is keqian is the one brought into view.
    const today = days.findLastIndex(
      ({ ID }) => heroIllustrateManager.getSignStatus(ID) === keqian,
    );
    // The list scrolls by rows, not days: index 12 lies in row 2, as 12 / 5 is rounded down. With
    // no such day the index is -1 and the list isn't scrolled.
    if (today >= 0) this.scrollView.ScrollToCell(Math.floor(today / DAYS_IN_A_ROW), 0.1);
  }

  private showLastReward(): void {
    const { HeroGiftLastRewardID } = tab.Data.GetKeyValue_ConfigTable();
    const reward = tab.Data.HeroGiftSignInTableByID.getValue(HeroGiftLastRewardID);
    // Without a row for the last reward, its cell and count stay as they are.
    if (!reward) return;
    this.RewardNode.setInfo(reward);
    this.RewardNode.ishowDay();
    this.lbRewardCount.text = reward.HeroGiftSignInRewardCount[0] ?? 0;
  }

  private showProgress(): void {
    const total = heroIllustrateManager.totalDays();
    const signed = heroIllustrateManager.getCurDays();
    // A share of the days without the last reward: 5 signed out of 20 give 0.25, and the label
    // reads 5/20.
    this.progressBar.progress = signed / total;
    this.lbprogress.text = `${signed}/${total}`;
  }
}
