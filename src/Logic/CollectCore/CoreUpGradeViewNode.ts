/*
 * Shows a core's effect, and for the player's own core sends the request to activate or raise it.
 * setView stores the core and goes one of two ways: another player's is drawn once from the level
 * passed in, while an own one is drawn by setInfo from collectCoreManager, and again whenever the
 * items change. Taps only send requests and alter nothing here; the new state arrives through the
 * messages that the view listens to. Lock and ownership are read from the icon, so it must know
 * the core before setInfo runs.
 */
import {
  type Button,
  changedByTap,
  type Label,
  type Node,
  type Skeleton,
  type Sprite,
} from "@/engine";
import { Role } from "@/Logic/Common/account/Role";
import { getNumberText } from "@/Logic/Common/CardAttrClass/numberText.rules";
import { offerCores, offerGold } from "@/Logic/Main/shortages";
import {
  getColorByQuality,
  grayButtonButTouchEnable,
  ShowTips,
  setTexture,
} from "@/Logic/Utils/GameUtils";
import { PopLayer } from "@/Logic/Utils/PopLayer";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import type { CoreInfoItem } from "./CoreInfoItem";
import { CoreInfoItemStatus, collectCoreManager } from "./collectCoreManager";
import { coreEffect, coreSteps } from "./core.rules";
import { showCoreGlow } from "./coreGlow";
import { goCollectCores } from "./goCollectCores";

const { ItemQuality_White } = tab.ItemQuality;

/** Values that are times, in milliseconds; all others are percents. */
const TIMES: readonly number[] = [1030, 1031, 1032];

/** Where the player activates a core and raises it, or just looks at one. */
export class CoreUpGradeViewNode extends PopLayer {
  lbl_name!: Label;
  icon!: CoreInfoItem;
  glow!: Skeleton;
  sp_uplv!: Skeleton;
  spr_attr!: Sprite;
  lbl_attr!: Label;
  lbl_value!: Label;
  lbl_unit!: Label;
  node_cost!: Node;
  lbl_cost!: Label;
  btn_active!: Button;
  btn_uplv!: Button;
  lbl_uplv!: Label;
  btn_get!: Button;
  btn_ok!: Button;

  private coreTable: tab.CoreTable | null = null;
  /**
   * The level that setAttr works with: the one passed in for another player's core, the player's
   * own otherwise.
   */
  private corelevel = 0;

  override onLoad(): void {
    this.sp_uplv.whenCompleted = () => {
      this.sp_uplv.node.active = false;
    };
    Net.listenLoaclMessage(LOCAL_MESSAGE.LocalMsg_Core_Upgrade_Success, this.celebrate, this);
  }

  /** `level`: of another player's core, which can't be raised. */
  setView(core: tab.CoreTable, cardLevel: number, canUpgrade: boolean, level = 0): void {
    this.coreTable = core;
    this.sp_uplv.node.active = false;
    // setCoreBgAni does nothing while the glow is active, so a glow left from another core has to
    // go first.
    this.glow.node.active = false;
    this.icon.disableButton();
    this.lbl_name.text = core.Name;
    this.lbl_name.node.color = getColorByQuality(this.quality);
    this.btn_ok.node.active = !canUpgrade;
    this.btn_get.node.active = canUpgrade;
    if (!canUpgrade) {
      this.icon.showOtherCores(core, level, cardLevel);
      for (const part of [this.btn_active.node, this.btn_uplv.node, this.node_cost])
        part.active = false;
      // Goes before setAttr, which works out the effect from it.
      this.corelevel = level;
      this.setAttr();
      return;
    }
    this.icon.setBaseInfo(core, cardLevel, true);
    this.setInfo();
    this.setCoreBgAni();
    // Listened to for an own core only, because setInfo would draw the player's own state over
    // another player's core.
    Net.listenLoaclMessage(LOCAL_MESSAGE.LocalMsg_Refresh_ItemAttr, this.onItemsChanged, this);
  }

  /**
   * The quality of the card that the core belongs to, not of the core's own item; white if there
   * is no row.
   */
  private get quality(): tab.ItemQuality {
    const item = tab.Data.ItemTableByID.getValue(this.coreTable?.CardID ?? 0);
    return item?.Quality ?? ItemQuality_White;
  }

  private onItemsChanged(): void {
    // The icon goes first, as setInfo reads lock and ownership from it.
    this.icon.setStatus();
    this.setInfo();
  }

  private celebrate(): void {
    this.sp_uplv.node.active = true;
    this.sp_uplv.play("idle");
    this.setCoreBgAni();
  }

  private get isLocked(): boolean {
    return this.icon.coreStatus === CoreInfoItemStatus.lock;
  }

  /** What the next level takes; null at the top. */
  private get next(): { copies: number; gold: number } | null {
    const { coreTable: core } = this;
    const steps = core && coreSteps(core.CardID);
    if (!core || !steps) return null;
    const { level } = collectCoreManager.getCoreItem(core.ID);
    // Indexed by the present level: with GoldCount [0, 500], level 1 finds 500 as the price of
    // level 2, and level 2 finds nothing, which means the top. Gold alone decides where the top
    // is; a missing number of copies counts as 0.
    const gold = steps.GoldCount[level];
    return gold === undefined ? null : { gold, copies: steps.Count[level] ?? 0 };
  }

  /** Draws the player's own core. */
  setInfo(): void {
    if (!this.coreTable) return;
    const { active, level } = collectCoreManager.getCoreItem(this.coreTable.ID);
    const { next, isLocked } = this;
    const { haveCore } = this.icon;
    this.btn_active.node.active = !active;
    this.btn_uplv.node.active = active;
    this.node_cost.active = active && next !== null;
    // Grey buttons still take taps, so that onBtnActive and onClick can tell the player what is
    // lacking.
    grayButtonButTouchEnable(this.btn_active, !haveCore || isLocked);
    grayButtonButTouchEnable(this.btn_uplv, !haveCore || isLocked || !next);
    this.lbl_cost.text = next?.gold ?? "";
    this.lbl_uplv.text = next ? "升 级" : "已满级";
    this.corelevel = level;
    this.setAttr();
  }

  /** The one thing that the core makes better. */
  setAttr(): void {
    const { coreTable: core } = this;
    const effect = core && coreEffect(core, this.corelevel);
    if (!effect) return;
    setTexture(this.spr_attr, core.PropertyIcon);
    this.lbl_attr.text = core.PropertyDescription;
    const isTime = TIMES.includes(effect.valueId);
    // A time of 1500 reads 1.5 here, with seconds as its unit below. Any other value is taken as a
    // percent already and only rounded.
    this.lbl_value.text = isTime ? effect.value / 1000 : roundUp(effect.value);
    this.lbl_unit.text = isTime ? "秒" : "%";
  }

  /** Once the core works. */
  setCoreBgAni(): void {
    const { coreTable: core } = this;
    // A running glow is left alone, so this can be called after each upgrade without starting it
    // again.
    if (!core || this.glow.node.active || this.isLocked) return;
    if (collectCoreManager.getCoreItem(core.ID).active) showCoreGlow(this.glow, this.quality);
  }

  onClick(): void {
    // By a second tap, the next level costs more already.
    changedByTap();
    if (!this.coreTable || this.tellWhatLacks()) return;
    const { next } = this;
    // One copy is the core itself and can't be spent: of 3 copies 2 are free, enough for a level
    // that takes 2, while of 2 copies only 1 is. Copies are checked before gold, so a player short
    // of both is offered cores.
    const { id, count } = collectCoreManager.getCoreItem(this.coreTable.ID);
    if (!next) ShowTips("Msg_CoreLevelUpRsp_MaxLevel");
    else if (count - 1 < next.copies) offerCores();
    else if (Role.Instance.Gold < next.gold) offerGold();
    else collectCoreManager.req_Msg_CoreLevelUpReq(id);
  }

  onBtnActive(): void {
    if (!this.coreTable || this.tellWhatLacks()) return;
    // The request wants the id of the held item, not the table's id. The empty item that
    // getCoreItem gives for a missing core has none, hence the check for ownership above.
    collectCoreManager.Msg_CoreActiveReq(collectCoreManager.getCoreItem(this.coreTable.ID).id);
  }

  /**
   * True means that a tip was shown and the caller must stop. The lock is told first, because a
   * core can be held while its place is still closed.
   */
  private tellWhatLacks(): boolean {
    if (this.isLocked) ShowTips("CoreInfoItemStatus_lock");
    else if (!this.icon.haveCore) ShowTips("CoreInfoItemStatus_lessCount");
    else return false;
    return true;
  }

  toGetCore(): void {
    goCollectCores();
  }
}

/** To two decimals; the noise of binary numbers mustn't count as more. */
const roundUp = (value: number): number => Math.ceil(Number(getNumberText(value * 100))) / 100;
