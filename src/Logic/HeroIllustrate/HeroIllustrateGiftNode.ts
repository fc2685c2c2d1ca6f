import type { Label, Node, Prefab, ProgressBar, RichText, Sprite } from "@/engine";
import type { InfiniteList } from "@/Logic/InfiniteList/InfiniteList";
import { getFormatPrice, getServerUtcTime, setTimeTXT } from "@/Logic/Utils/GameUtils";
import { PopLayer } from "@/Logic/Utils/PopLayer";
import { textRule } from "@/Logic/Utils/TextRule";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import type { HeroIllustrateGiftNode_itemSign } from "./HeroIllustrateGiftNode_itemSign";
import type { HeroIllustrateGiftNode_items } from "./HeroIllustrateGiftNode_items";
import { heroIllustrateManager } from "./HeroIllustrateManager";
import { HeroIllustrate_getGiftSignList, HeroIllustrateSignStatus } from "./HeroIllustrateUtil";

const { HeroGiftType_Prometheus } = tab.HeroGiftType;
const { ItemQuality_Golden, ItemQuality_Violet } = tab.ItemQuality;

const PICTURE = "HeroIllustrate/pop/yxtj_qd_tupian";
const DAYS_IN_A_ROW = 5;

/** The sign-in gift: once bought, it has a reward for each day, and one more for all of them. */
export class HeroIllustrateGiftNode extends PopLayer {
  yxtj_qd_tupian!: Sprite;
  scrollView!: InfiniteList;
  m_cell_prefab!: Prefab<HeroIllustrateGiftNode_items>;
  btnCharge!: Node;
  price!: Label;
  /** Stands in the button's place once the gift is bought. */
  czjj_yijiesuo!: Node;
  RewardNode!: HeroIllustrateGiftNode_itemSign;
  progressBar!: ProgressBar;
  lbprogress!: Label;
  /** Never shown: it only puts the time into words. */
  lb0!: Label;
  lbcd!: RichText;
  lbRewardCount!: Label;
  goldnumber!: Label;
  violetnumber!: Label;

  private data: tab.HeroGiftSignInTable[][] = [];

  override onLoad(): void {
    this.scrollView.InitRows(() => this.data, this.m_cell_prefab);
    Net.listenLoaclMessage(LOCAL_MESSAGE.LocalMsg_HeroGiftInfoRsp, this.showGift, this);
    Net.listenLoaclMessage(
      LOCAL_MESSAGE.LocalMsg_HeroGift_RewardBack,
      () => {
        this.showProgress();
        this.showPurchase();
      },
      this,
    );
    Net.listenLoaclMessage(LOCAL_MESSAGE.LocalMsg_HeroGift_Activity_End, this.hide, this);
    this.qv_Load(PICTURE);
    this.yxtj_qd_tupian.setTexture(PICTURE);
  }

  /** All else shows once the server has told how the gift stands. */
  override start(): void {
    heroIllustrateManager.req_Msg_HeroGiftInfoReq();
    const price = tab.Data.RechargeTableByID.getValue(this.rechargeID)?.Price ?? 0;
    this.price.text = `￥ ${getFormatPrice(price)}`;
    this.goldnumber.text = this.countCards(ItemQuality_Golden);
    this.violetnumber.text = this.countCards(ItemQuality_Violet);
  }

  private get rechargeID(): number {
    return tab.Data.HeroGiftTableByID.getValue(HeroGiftType_Prometheus)?.RechargeID ?? 0;
  }

  /** How many cards of a quality the days bring. */
  private countCards(quality: tab.ItemQuality): number {
    const { CardTableByID, ItemTableByID } = tab.Data;
    return HeroIllustrate_getGiftSignList()
      .map((day) => [day.HeroGiftSignInRewardId[0], day.HeroGiftSignInRewardCount[0]] as const)
      .filter(([id = 0]) => CardTableByID.containsKey(id))
      .filter(([id = 0]) => ItemTableByID.getValue(id)?.Quality === quality)
      .reduce((sum, [, count = 0]) => sum + count, 0);
  }

  toCharge(): void {
    heroIllustrateManager.buyPack(this.rechargeID);
  }

  onBtnHelp(): void {
    textRule.showRule(tab.HelpTitleName.HelpTitleName_Prometheus);
  }

  // --- How the gift stands ---

  private showGift(): void {
    this.showDays();
    this.showPurchase();
    this.showLastReward();
    this.showProgress();
    this.showTime();
  }

  private showDays(): void {
    const days = HeroIllustrate_getGiftSignList();
    this.data = Array.from({ length: Math.ceil(days.length / DAYS_IN_A_ROW) }, (_, row) =>
      days.slice(row * DAYS_IN_A_ROW, (row + 1) * DAYS_IN_A_ROW),
    );
    this.scrollView.Reload();
    const { keqian } = HeroIllustrateSignStatus;
    const today = days.findLastIndex(
      ({ ID }) => heroIllustrateManager.getSignStatus(ID) === keqian,
    );
    if (today >= 0) this.scrollView.ScrollToCell(Math.floor(today / DAYS_IN_A_ROW), 0.1);
  }

  private showPurchase(): void {
    const isBought = heroIllustrateManager.isBuy(HeroGiftType_Prometheus);
    this.czjj_yijiesuo.active = isBought;
    this.btnCharge.active = !isBought;
  }

  private showLastReward(): void {
    const { HeroGiftLastRewardID } = tab.Data.GetKeyValue_ConfigTable();
    const reward = tab.Data.HeroGiftSignInTableByID.getValue(HeroGiftLastRewardID);
    if (!reward) return;
    this.RewardNode.setInfo(reward);
    this.RewardNode.ishowDay();
    this.lbRewardCount.text = reward.HeroGiftSignInRewardCount[0] ?? 0;
  }

  private showProgress(): void {
    const total = heroIllustrateManager.totalDays();
    const signed = heroIllustrateManager.getCurDays();
    this.progressBar.progress = signed / total;
    this.lbprogress.text = `${signed}/${total}`;
  }

  private showTime(): void {
    this.unschedule(this.countDown);
    if (heroIllustrateManager.isBuy(HeroGiftType_Prometheus)) {
      this.schedule(this.countDown, 1);
      this.countDown();
      return;
    }
    const { HeroGiftValidPeriod } = tab.Data.GetKeyValue_ConfigTable();
    this.lbcd.text = `<color=#f1bd7e>从购买日期算起至第${HeroGiftValidPeriod}日24：00</c>（剩余奖励在活动结束后无法领取）`;
  }

  private countDown(): void {
    const left = heroIllustrateManager.getEndTime(HeroGiftType_Prometheus) - getServerUtcTime();
    if (left <= -1) {
      this.unschedule(this.countDown);
      heroIllustrateManager.req_Msg_HeroGiftInfoReq();
      return;
    }
    setTimeTXT(this.lb0, Math.max(0, left));
    this.lbcd.text = `剩余时间：${this.lb0.text}`;
  }
}
