/*
 * Puts the season pass on sale in one of two offers, chosen by how much of the season is left. The
 * start fills the title, both prices and the reward cells once; after that the countdown's tick
 * calls the same switch, so the offer can change while the popup is open. Buying only starts the
 * payment, and the popup closes when the answer to the purchase arrives or a season ends.
 */
import type { Button, Label, Node, Prefab, RichText } from "@/engine";
import type { CommonItem } from "@/Logic/Common/items/CommonItem";
import { ItemState } from "@/Logic/Common/SeasonRankCommonFunc";
import { showItemTips } from "@/Logic/Utils/GameUtils";
import { PopLayer } from "@/Logic/Utils/PopLayer";
import { sendPayStartMsg } from "@/Logic/Utils/SdkManager/purchases";
import { Ptl, type proto } from "@/Protocol/client_protocol";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import { passReward } from "./pass.rules";
import { PASS, PASS_WITH_LEVELS } from "./passGoods.rules";
import type { SeasonCountdown } from "./SeasonCountdown";
import { passLevels, passSeason, priceOfPass, secondsOfSeason, sumUp } from "./seasonPass";

const HOUR = 3600;

/** In yuan, at the shop's prices. */
const WORTH = 360;

/** Stands for the quality of rewards that aren't items, so that they come first. */
const BEST = 100;

const coloured = (word: string) => `<color=#7FAD4D>${word}</color>`;

/** Sells the season pass, and shows all that it brings. */
export class BossBox_EvilPassBuyPop extends PopLayer {
  /** How many times the price. */
  worth!: Label;
  lbtitle!: Label;
  seasontimeleft!: SeasonCountdown;
  commonNode!: Node;
  /** In place of the other offer while the season ends. */
  less_3_desNode!: Node;
  lb_des_88_0!: RichText;
  lb_des_88_1!: RichText;
  lbl_rmb!: Label;
  bt_buy_88!: Button;
  lbl_rmb_88!: Label;
  itemsNode!: Node;
  itemCellPrefab!: Prefab<CommonItem>;

  override onLoad(): void {
    Net.listen(Ptl.BuyDemonPassRsp, () => this.hide(), this);
    Net.listen(
      Ptl.OpenRankRewardRsp,
      ({ fightId: endedSeason }) => {
        // With a fightId of 0 no season has ended, and the popup stays open.
        if (endedSeason) this.hide();
      },
      this,
    );
    this.seasontimeleft.tick = (left) => this.isShowRightBtn(left);
  }

  override start(): void {
    const season = tab.Data.RankFightTableById.getValue(passSeason());
    // Without a row for the season the title stays as it is and the offer waits for the first
    // tick; prices and rewards are filled all the same.
    if (season) {
      this.lbtitle.text = `${season.Name}特权通行证`;
      this.isShowRightBtn(secondsOfSeason());
    }
    this.setRMB();
    this.showItemCell();
  }

  private setRMB(): void {
    const [price, latePrice] = [priceOfPass(PASS), priceOfPass(PASS_WITH_LEVELS)];
    this.lbl_rmb.text = price;
    this.lbl_rmb_88.text = latePrice;
    this.lb_des_88_0.text = `${price}元购买通行证立即${coloured("解锁")}所有豪华奖励。`;
    this.lb_des_88_1.text = `赛季即将结束，${latePrice}元购买通行证立即${coloured("获得")}所有豪华奖励。`;
  }

  isShowRightBtn(secondsLeft: number): void {
    const { BuyVipDemonPassCountdown: hours } = tab.Data.GetKeyValue_ConfigTable();
    // The table gives hours and the countdown seconds: with 48 hours the limit is 172800, and
    // exactly 172800 already counts as late.
    const isLate = secondsLeft <= hours * HOUR;
    // Rounded down, so that the claim never exceeds the true ratio: at a price of 50, 360 / 50 =
    // 7.2 is shown as 7倍.
    this.worth.text = `${Math.floor(WORTH / Number(priceOfPass(isLate ? PASS_WITH_LEVELS : PASS)))}倍`;
    this.bt_buy_88.node.active = isLate;
    this.less_3_desNode.active = isLate;
    this.commonNode.active = !isLate;
  }

  private showItemCell(): void {
    for (const reward of rewardsOfPass()) {
      const item = this.itemCellPrefab.instantiate();
      this.itemsNode.addChild(item.node);
      const { rewardId, rewardType, rewardCount } = reward;
      item.initWithStaticId(rewardId, rewardType, rewardCount, ItemState.LOCK, false, true, false);
      // The cell is built in the locked state and its lock then hidden, since nothing can be
      // claimed here.
      item.hideLock();
      item.setClickCallback(() => this.showInfoTip(reward, item.node));
    }
  }

  showInfoTip(reward: proto.RewardSimpleInfo, anchor: Node): void {
    showItemTips(reward, anchor);
  }

  buyEvilPass(): void {
    sendPayStartMsg(PASS);
  }

  onBuy_88(): void {
    sendPayStartMsg(PASS_WITH_LEVELS);
  }
}

/** Each thing once, the best first. */
function rewardsOfPass(): proto.RewardSimpleInfo[] {
  const quality = ({ rewardId }: proto.RewardSimpleInfo) =>
    tab.Data.ItemTableByID.getValue(rewardId)?.Quality ?? BEST;
  // Descending: qualities 2, 100 and 4 come out as 100, 4, 2.
  return sumUp(passLevels().map(passReward)).sort((a, b) => quality(b) - quality(a));
}
