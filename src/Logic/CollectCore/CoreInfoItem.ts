/*
 * Draws one core slot of a card and opens the upgrade view on click. There are two ways in:
 * setBaseInfo for the player's own core, whose state comes from collectCoreManager, and
 * showOtherCores for another player's, whose level is handed in. For an own core, messages about
 * core and card upgrades lead back to setStatus, which works out the whole picture anew. Both ways
 * leave the table row and the levels in fields, where onClick finds them.
 */
import {
  type Button,
  Component,
  type Label,
  type Node,
  type ProgressBar,
  type Sprite,
} from "@/engine";
import { Role } from "@/Logic/Common/account/Role";
import { getCardVisibleLevel } from "@/Logic/Common/CommonInterface/cardLevel.rules";
import { getColorByQuality, openPopup, setNodeAllGray, setTexture } from "@/Logic/Utils/GameUtils";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import { CoreInfoItemStatus, collectCoreManager } from "./collectCoreManager";
import { coreSteps, unlockLevelOf } from "./core.rules";

const WHITE = "#ffffff";

/** One of a card's places for cores: the player's own, or another player's. */
export class CoreInfoItem extends Component {
  button!: Button;
  /** Grey while the core does nothing. */
  face!: Node;
  ground!: Sprite;
  portrait!: Sprite;
  badge!: Sprite;
  lbl_name!: Label;
  lock!: Node;
  missing!: Node;
  red!: Node;
  /** Copies towards the next level. */
  progress!: ProgressBar;
  lbl_progress!: Label;
  full!: Node;
  up_arrow!: Node;
  /** In the arrow's place, until there are enough. */
  quality_frame!: Sprite;
  lbl_count!: Label;

  /**
   * Tells only whether the card's level is high enough; owning the core and having it active are
   * separate questions.
   */
  coreStatus = CoreInfoItemStatus.lock;
  /** At least one copy. */
  haveCore = false;

  private coreTable: tab.CoreTable | null = null;
  /**
   * Empty for another player's core, so that no upgrade message matches it.
   */
  private coreUuid = "";
  private cardLevel = 0;
  /**
   * 0 while the core isn't active, whatever level its item has.
   */
  private corelevel = 0;
  private canUpgrade = true;

  override onLoad(): void {
    Net.listenLoaclMessage(
      LOCAL_MESSAGE.LocalMsg_Core_Upgrade_Success,
      (uuid) => {
        if (uuid !== "" && uuid === this.coreUuid) this.setStatus();
      },
      this,
    );
    Net.listenLoaclMessage(
      LOCAL_MESSAGE.LocalMsg_Card_Level_Upgrade,
      (cardId) => {
        if (cardId === this.coreTable?.CardID) this.refreshCardLevel();
      },
      this,
    );
  }

  /** The player's own. */
  setBaseInfo(core: tab.CoreTable | undefined, cardLevel: number, canUpgrade: boolean): void {
    // Kept even when there is no core; the rest of the slot then stays as it was.
    this.cardLevel = cardLevel;
    if (!core) return;
    // Must come first, since setCardLevel does nothing until the table row is set.
    this.showCore(core);
    this.canUpgrade = canUpgrade;
    this.setCardLevel(cardLevel);
  }

  /**
   * Reads the level anew from the player's own cards; the message only names the card.
   */
  refreshCardLevel(): void {
    this.setCardLevel(Role.Instance.RoleItemAtrr.getCardLevel(this.coreTable?.CardID ?? 0));
  }

  private setCardLevel(level: number): void {
    const { coreTable: core } = this;
    if (!core) return;
    const { lock, unlock } = CoreInfoItemStatus;
    this.cardLevel = level;
    // The level itself is enough: a core that needs 10 is open at 10 and locked at 9.
    this.coreStatus = unlockLevelOf(core) > level ? lock : unlock;
    this.setStatus();
  }

  /** Draws the player's own core as it is now. */
  setStatus(): void {
    const { coreTable: core } = this;
    const steps = core && coreSteps(core.CardID);
    if (!core || !steps) return;
    const { id, count, level, active } = collectCoreManager.getCoreItem(core.ID);
    const isLocked = this.coreStatus === CoreInfoItemStatus.lock;
    // Taken anew on each pass, so that later upgrade messages are compared with the item as it is
    // now.
    this.coreUuid = id;
    this.corelevel = active ? level : 0;
    this.haveCore = count > 0;
    this.missing.active = !this.haveCore;
    this.lock.active = isLocked;
    this.progress.node.active = this.haveCore;
    // The dot marks a core that can be made active now: at least one copy, the card's level
    // reached, and not active yet.
    this.red.active = this.haveCore && !isLocked && !active;
    const isIdle = isLocked || !this.haveCore || !active;
    setNodeAllGray(this.face, isIdle);
    setNodeAllGray(this.progress.node, isIdle);

    // Cleared first, because an unlocked core that is missing or not active gets no text below.
    this.setName("");
    if (isLocked) {
      this.setName(`英雄等级${getCardVisibleLevel(unlockLevelOf(core), core.CardID)}`);
    } else if (this.haveCore && active) this.setLevelName(level);
    // Count holds the copies needed for each step, found by the present level. With five entries
    // the last step is Count[4], and a core at level 5 has none left.
    const isAtTop = level === steps.Count.length;
    // Locked or at the top, the bare number of copies is shown. An active core doesn't count its
    // first copy: 4 copies with 5 needed read 3/5. One that isn't active yet needs a single copy,
    // so 2 copies read 2/1.
    if (isLocked || isAtTop) this.showCount(count);
    else if (active) this.showProgress(count - 1, steps.Count[level] ?? 0);
    else this.showProgress(count, 1);
  }

  /**
   * There is nothing to strive for here, so the bar is emptied and the frame stands in for the
   * arrow.
   */
  private showCount(count: number): void {
    this.lbl_progress.text = "";
    this.lbl_count.text = count;
    this.progress.progress = 0;
    this.markEnough(false);
  }

  private showProgress(have: number, need: number): void {
    this.lbl_progress.text = `${have}/${need}`;
    this.lbl_count.text = "";
    // Copies beyond the need don't push the bar past its end, and a need of 0 counts as full
    // instead of dividing by it.
    this.progress.progress = need > 0 ? Math.min(1, have / need) : 1;
    this.markEnough(have >= need);
  }

  /**
   * The arrow and the frame share a place, so exactly one of them is on.
   */
  private markEnough(enough: boolean): void {
    this.full.active = enough;
    this.up_arrow.active = enough;
    this.quality_frame.node.active = !enough;
  }

  /** Another player's, at a level; 0 for one that isn't active. */
  showOtherCores(core: tab.CoreTable | undefined, level: number, cardLevel: number): void {
    if (!core) return;
    this.showCore(core);
    this.cardLevel = cardLevel;
    this.corelevel = level;
    // The slot may have shown an own core before; its id must not go on matching upgrade messages.
    this.coreUuid = "";
    this.canUpgrade = false;
    setNodeAllGray(this.face, level === 0);
    // The lock is only for a core that isn't active: at level 0 with 30 needed and the card at 20
    // it shows, while an active core shows none.
    this.lock.active = level === 0 && unlockLevelOf(core) > cardLevel;
    if (level > 0) this.setLevelName(level);
    else this.setName("未激活");
    // Copies are the owner's affair, so nothing that speaks of them is shown.
    for (const part of [this.missing, this.red, this.progress.node]) part.active = false;
  }

  private showCore(core: tab.CoreTable): void {
    // Set before the background is drawn, because the quality getter reads the card from it.
    this.coreTable = core;
    setTexture(this.portrait, core.CoreCardIcon);
    this.setCoreBG(this.quality, core.CoreIdx);
  }

  /**
   * The slot's number is part of the badge's picture: quality 4 in slot 2 asks for core_level_4_2.
   * The ground depends on the quality alone.
   */
  setCoreBG(quality: tab.ItemQuality, slot: number): void {
    setTexture(this.ground, `CollectCore/core_lingxing_${quality}`);
    for (const badge of [this.badge, this.quality_frame])
      setTexture(badge, `CollectCore/core_level_${quality}_${slot}`);
  }

  private get quality(): tab.ItemQuality {
    // It is the card's quality, not one of the core's own; without an item for the card it falls
    // back to white.
    const item = tab.Data.ItemTableByID.getValue(this.coreTable?.CardID ?? 0);
    return item?.Quality ?? tab.ItemQuality.ItemQuality_White;
  }

  /**
   * White unless told otherwise, so a text set after a level doesn't keep the quality's colour.
   */
  private setName(text: string, color = WHITE): void {
    this.lbl_name.text = text;
    this.lbl_name.node.color = color;
  }

  private setLevelName(level: number): void {
    this.setName(`${level}级`, getColorByQuality(this.quality));
  }

  async onClick(): Promise<void> {
    // The values are taken before the wait, so the view gets the state at the time of the click
    // even if the slot changes while it opens.
    const { coreTable: core, cardLevel, canUpgrade, corelevel } = this;
    if (!core) return;
    const view = await openPopup("prefab/CoreUpGradeViewNode");
    // The popup may come back as nothing, and then there is no view to fill.
    view?.setView(core, cardLevel, canUpgrade, corelevel);
  }

  disableButton(): void {
    this.button.interactable = false;
  }
}
