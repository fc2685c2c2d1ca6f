/*
 * Lets the player pick how many levels to buy with diamonds and sends the order. The start works
 * out the limit; slider and step buttons then go through setCount, which renews target level,
 * price and reward list together. Levels are indexes into passLevels, so the first one to buy is
 * at level + 1. The popup closes on sending, without waiting for the answer.
 */
import type { Button, Label, Node, Prefab, Slider } from "@/engine";
import { Role } from "@/Logic/Common/account/Role";
import type { SimpleItem } from "@/Logic/Common/items/SimpleItem";
import { ShowTips } from "@/Logic/Utils/GameUtils";
import { PopLayer } from "@/Logic/Utils/PopLayer";
import { showCount } from "@/Logic/Utils/showCount";
import { Ptl } from "@/Protocol/client_protocol";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import { freeReward, passReward } from "./pass.rules";
import { passLevels, sumUp } from "./seasonPass";

/** Buys levels of the season pass. */
export class BossboxOpenNow extends PopLayer {
  /** The row of the level that was bought last. */
  static ID = 0;

  curTotal!: Label;
  /** The level that the player gets to. */
  curUsedCnt!: Label;
  totalPrice!: Label;
  slider!: Slider;
  progressNode!: Node;
  descBtn!: Button;
  addBtn!: Button;
  awardNode!: Node;
  itemaward!: Prefab<SimpleItem>;

  private level = 0;
  private most = 0;
  private count = 0;
  private cost = 0;

  override onLoad(): void {
    // Static, so a level bought through an earlier popup would still be here; 0 stands for none.
    BossboxOpenNow.ID = 0;
    this.cost = tab.Data.GetKeyValue_ConfigTable().BossBoxUnlockLvCost;
  }

  override start(): void {
    const { bossBoxData: record, evilData: hasPass, Diamond } = Role.Instance;
    if (!record) return;
    const levels = passLevels().length;
    const lock = record.nextDayUnLockLv;
    this.level = record.lv;
    // The last row's index, or the level before the locked one, less the level already held. With
    // 31 rows and lv 10, a pass gives 20; without it, a lock at 15 gives 4, up to level 14. A
    // negative lock opens the whole track.
    this.most = Math.max(0, (hasPass || lock < 0 ? levels : lock) - record.lv - 1);
    this.curTotal.text = Diamond;
    const first = Math.min(1, this.most);
    // Starts at one level, or at 0 if none is left to buy or the diamonds do not cover it.
    this.setCount(Diamond < this.cost * first ? Math.floor(Diamond / this.cost) : first);
  }

  onSlide(position: number): void {
    // Rounding down means that the last level needs the slider at its very end: 0.99 of 20 gives
    // 19.
    this.setCount(Math.floor(position * this.most));
  }

  onClickAdd(): void {
    this.setCount(Math.min(this.most, this.count + 1));
  }

  onClickDesc(): void {
    this.setCount(Math.max(0, this.count - 1));
  }

  private setCount(count: number): void {
    this.count = count;
    this.curUsedCnt.text = `${this.level + count}级`;
    this.totalPrice.text = this.cost * count;
    showCount(this, count, this.most);
    this.showRewards();
  }

  private showRewards(): void {
    // At level 10 with a count of 3 this takes rows 11, 12 and 13.
    const levels = passLevels().slice(this.level + 1, this.level + this.count + 1);
    const ofPass = Role.Instance.evilData ? levels.map(passReward) : [];
    this.awardNode.destroyAllChildren();
    for (const reward of sumUp([...levels.map(freeReward), ...ofPass])) {
      const item = this.itemaward.instantiate();
      this.awardNode.addChild(item.node);
      item.setView(reward, true);
    }
  }

  onClickBuy(): void {
    // The slider is limited by levels and not by diamonds, so the price has to be checked here.
    if (this.count === 0 || Role.Instance.Diamond < this.cost * this.count) {
      ShowTips("DiamondNotEnough");
      return;
    }
    const lv = this.level + this.count;
    BossboxOpenNow.ID = passLevels()[lv]?.ID ?? 0;
    Net.requestOnce(Ptl.BossBoxUnlockLvReq, { lv });
    this.hide();
  }
}
