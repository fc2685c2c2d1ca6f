/*
 * Fills in the details of one egg in the current farmer's nest, and on the player's own farm runs
 * the cool-down of the help button. setView looks the slot up through farmManager, so the farmer
 * must be set before it is called. The cool-down is worked out anew from the stored
 * nextSeekHelpTime, both once a second and when the server answers. onHelp then goes by what the
 * button shows.
 */
import { palette } from "@/art/style";
import type { Button, Label, Sprite } from "@/engine";
import { Role } from "@/Logic/Common/account/Role";
import {
  getServerUtcTime,
  ShowTipsOfCustomString,
  setTextTime_2,
  setTexture,
  setTimeTXT,
} from "@/Logic/Utils/GameUtils";
import { PopLayer } from "@/Logic/Utils/PopLayer";
import { Ptl } from "@/Protocol/client_protocol";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import { farmManager } from "../FarmManager";

/**
 * The flips so far, while more are possible.
 */
const SOME = "#ffe56e";
const WHITE = "#ffffff";

/** The cool-down has no room for hours. */
const LONGEST = 3599;

/** How an egg in a nest is getting on. Owners can ask their alliance to flip it. */
export class FarmProduceDetailNode extends PopLayer {
  egg!: Sprite;
  lbSlotID!: Label;
  lbAmount!: Label;
  /** What the farm's skins bring on top. */
  lbBonus!: Label;
  lbTime!: Label;
  lbSaved!: Label;
  lbFlips!: Label;
  lbMostFlips!: Label;
  btnHelp!: Button;
  lbHelp!: Label;
  /** Until the player may ask again. */
  lbCoolDown!: Label;

  /**
   * showCoolDown takes nothing from the response: it reads the time that the listener in
   * messages.ts stores in the player's farm info. If that came later, the next tick would catch
   * up.
   */
  override onLoad(): void {
    Net.listen(Ptl.FarmSeekHelpRsp, this.showCoolDown, this);
  }

  setView(slotID: number): void {
    const info = farmManager.getFarmSlot(farmManager.getCurFarmer(), slotID)?.info;
    // An empty slot and a product that the table doesn't know both end without a row.
    const row = info && tab.Data.FarmProductTableByID.getValue(info.productID);
    // It may have been cleared by now.
    if (!row) {
      this.hide();
      return;
    }
    setTexture(this.egg, row.Icon);
    this.lbSlotID.text = slotID;
    this.lbAmount.text = row.ProduceAmount;
    // Multiplies before it divides, to keep whole percents exact, then rounds up: 25 percent of 10
    // is 2.5 and shows as "+3".
    const extra = Math.ceil((this.bonus * row.ProduceAmount) / 100);
    this.lbBonus.text = extra > 0 ? `+${extra}` : "";
    // An egg whose time is over shows zero, not a negative time.
    setTimeTXT(this.lbTime, Math.max(0, info.finishTime - getServerUtcTime()));
    this.showFlips(info.speedUpTimes, row);

    const isOwn = farmManager.isSelfFarm();
    this.btnHelp.node.active = isOwn;
    // Visitors get neither the button nor its timer.
    if (!isOwn) return;
    this.schedule(this.showCoolDown, 1);
    // Sets the button right at once instead of leaving it to the timer.
    this.showCoolDown();
  }

  /** Percent more sprites. */
  private get bonus(): number {
    // The player's own addition comes from farmManager, a neighbour's from their farm's base info,
    // or 0 while that isn't there.
    if (farmManager.isSelfFarm()) return farmManager.getProductionAddition();
    const shown = farmManager.getFarmBaseInfo(farmManager.getCurFarmer());
    return shown?.baseInfo.ProductionAddition ?? 0;
  }

  private showFlips(flips: number, row: tab.FarmProductTable): void {
    const { SpeedUpDuration, SpeedUpTopLimit } = row;
    // At the limit both numbers turn to the warning colour.
    const isFull = flips >= SpeedUpTopLimit;
    this.lbSaved.text = farmManager.setTimeTXTString(SpeedUpDuration * flips);
    this.lbFlips.text = flips;
    this.lbFlips.node.color = isFull ? palette.bad : SOME;
    this.lbMostFlips.text = `/${SpeedUpTopLimit}`;
    this.lbMostFlips.node.color = isFull ? palette.bad : WHITE;
  }

  // --- The alliance's help ---

  private showCoolDown(): void {
    // Without farm info the time counts as 0, which is long past, so the player may ask.
    const left = (farmManager.getSelfFarmInfo()?.nextSeekHelpTime ?? 0) - getServerUtcTime();
    // Zero still counts as cooling down, so the button is free only once the time has passed.
    const isCoolingDown = left >= 0;
    this.lbHelp.node.active = !isCoolingDown;
    this.lbCoolDown.node.active = isCoolingDown;
    this.btnHelp.node.grey = isCoolingDown;
    if (isCoolingDown) setTextTime_2(this.lbCoolDown, Math.min(left, LONGEST));
  }

  onHelp(): void {
    // The visible cool-down label is the state that counts here, so showCoolDown has to keep it up
    // to date. While a request is under way, requestOnce holds back a second one.
    if (!Role.Instance.isInAlliance) ShowTipsOfCustomString("请先加入公会");
    else if (this.lbCoolDown.node.active) ShowTipsOfCustomString("求助太频繁了");
    else Net.requestOnce(Ptl.FarmSeekHelpReq);
  }
}
