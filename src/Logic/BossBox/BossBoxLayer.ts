/*
 * Runs the season pass screen: it asks the server for the pass, draws the head and the list from
 * Role, and moves the list to what matters next. Answers come in through the listeners of onLoad;
 * BossBoxInfoRsp redraws everything, while a claim or an unlock updates what is there. The list's
 * row index doubles as the level number, and all scrolling depends on that.
 */
import {
  type Label,
  type Node,
  type Prefab,
  type ProgressBar,
  rectContains,
  type Sprite,
  type Touch,
} from "@/engine";
import { Role } from "@/Logic/Common/account/Role";
import { checkRechargeInterfaceIsOpen } from "@/Logic/Common/CommonInterface";
import type { InfiniteCell } from "@/Logic/InfiniteList/InfiniteCell";
import type { InfiniteList } from "@/Logic/InfiniteList/InfiniteList";
import { openPopup, setTexture } from "@/Logic/Utils/GameUtils";
import { PopLayer } from "@/Logic/Utils/PopLayer";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import type { BossBoxBuyEvilPassNode } from "./BossBoxBuyEvilPassNode";
import type { BossBoxGoldBag } from "./BossBoxGoldBag";
import { bossboxmanager } from "./BossBoxManager";
import type { BossboxLvInfoCell, PassRow } from "./BossboxLvInfoCell";
import { BossboxOpenNow } from "./BossboxOpenNow";
import type { BossboxPreviewTips } from "./BossboxPreviewTips";
import { ManagerDoubleEnergy } from "./ManagerDoubleEnergy";
import { waitingLevels } from "./pass.rules";
import type { SeasonCountdown } from "./SeasonCountdown";
import { goldOfPass, passLevels, passSeason, showNextLevel } from "./seasonPass";

const { Succeed } = proto.CommonErrorCode;

type Row = PassRow | "gold bag" | "offer";

/** The season pass: its levels with their rewards, free ones and those of whoever bought it. */
export class BossBoxLayer extends PopLayer {
  seasonTitle!: Label;
  seasonBg!: Sprite;
  seasonTime!: SeasonCountdown;
  /** Buys the pass, while it isn't owned. */
  shouldBuynode1!: Node;
  notBuynode1!: Node;

  nextNode!: Node;
  nextTipsNode!: Node;
  nextLevel!: Label;
  nextLevelIcon_node!: Sprite;
  GoldSpineNode!: Node;
  normal_progressbar!: ProgressBar;
  normal_progresstxt!: Label;
  aleadygetallaward!: Label;
  spr_normal_energy!: Node;
  spr_double_energy!: Node;

  list!: InfiniteList;
  levelCell!: Prefab<BossboxLvInfoCell>;
  goldBagCell!: Prefab<BossBoxGoldBag>;
  offerCell!: Prefab<BossBoxBuyEvilPassNode>;
  previewtip!: BossboxPreviewTips;

  private levels: readonly PassRow[] = [];
  private rows: readonly Row[] = [];
  /**
   * The level to scroll to at the next autoScrollToRightPos, or -1 for none.
   */
  private jumpLevel = -1;

  override onLoad(): void {
    // The capture phase lets the layer see a touch before the node beneath it handles it, so the
    // tips also close when the touch lands on a button.
    this.node.on("capture:touch-start", this.onTouchBegan, this);
    this.list.node.on("scrolling", this.onScrollMove, this);
    this.list.node.on("scroll-ended", this.onScrollMove, this);
    this.seasonTime.tick = (left) => {
      // At 0 nothing is asked yet; the request waits until the countdown is a second past the end.
      if (left <= -1) askForPass();
    };
    Net.listen(Ptl.BossBoxInfoRsp, this.showPass, this);
    Net.listen(Ptl.BossBoxGetLvRewardRsp, this.showClaim, this);
    Net.listen(Ptl.BossBoxUnlockLvRsp, this.showUnlock, this);
    Net.listenLoaclMessage(
      LOCAL_MESSAGE.LocalMsg_BossboxPreviewtips,
      (level) => this.list.ScrollToCell(level),
      this,
    );
  }

  override start(): void {
    // Taken from what Role already knows, ahead of the server's answer. onEvilBtn checks this
    // node, so it must be set before the offer at the end of start.
    const isForSale = checkRechargeInterfaceIsOpen() && !Role.Instance.evilData;
    this.shouldBuynode1.active = isForSale;
    Net.keepUpToDate(askForPass, this);
    this.showDoubleEnergy();
    this.schedule(this.showDoubleEnergy, 1);
    if (isForSale && bossboxmanager.autoShow()) this.onEvilBtn();
  }

  private onTouchBegan({ point }: Touch): void {
    const { nextNode, nextTipsNode: tips } = this;
    const isIn = (node: Node) => rectContains(node.worldBox(), point);
    // A touch on the next reward opens the tips, one inside open tips keeps them, and any other
    // closes them. Hidden tips don't count as touched, though their box still has a place.
    tips.active = isIn(nextNode) || (tips.active && isIn(tips));
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_NotifyClosedBoxTips);
  }

  async onEvilBtn(): Promise<void> {
    if (!this.shouldBuynode1.active) return;
    // The season is noted only once the popup has really opened, so a failed opening leaves the
    // automatic offer for the next visit. Opening it by the button counts as well.
    if (await openPopup("prefab/BossBox_EvilPassBuyPop")) bossboxmanager.setCache();
  }

  /** Energy counts twice at the moment. */
  private showDoubleEnergy(): void {
    const isDouble = ManagerDoubleEnergy.getInstance().secondsLeft() > 0;
    // Both icons stay active and change by opacity; the check repeats each second, so the icon
    // follows the start and end of the double time.
    this.spr_double_energy.opacity = isDouble ? 255 : 0;
    this.spr_normal_energy.opacity = isDouble ? 0 : 255;
  }

  // --- The pass as the server tells it ---

  private showPass(): void {
    this.initTopInfo();
    this.initView();
  }

  initTopInfo(): void {
    const { bossBoxData: record, evilData: hasPass } = Role.Instance;
    // While recharging is closed and the pass isn't owned, neither the button nor the "bought"
    // label shows.
    this.shouldBuynode1.active = !hasPass && checkRechargeInterfaceIsOpen();
    this.notBuynode1.active = hasPass;
    const season = tab.Data.RankFightTableById.getValue(passSeason());
    if (season) {
      this.seasonTitle.text = season.Name;
      setTexture(this.seasonBg, season.SeasonBG);
    }
    this.seasonTime.restart();
    const topLevel = passLevels().length - 1;
    // Without a record or levels there is no progress to draw; title, countdown and buy button are
    // already up to date by then.
    if (!record || topLevel < 0) return;
    // Levels count from 0, so with 31 of them topLevel is 30 and gold collecting begins at lv 30,
    // for owners of the pass only.
    const isCollecting = hasPass && record.lv >= topLevel;
    const isFull =
      isCollecting && goldOfPass() >= tab.Data.GetKeyValue_ConfigTable().BossBoxMaxGoldLimit;
    showNextLevel(
      {
        level: this.nextLevel,
        badge: this.nextLevelIcon_node,
        bar: this.normal_progressbar,
        energy: this.normal_progresstxt,
      },
      record,
    );
    this.GoldSpineNode.active = isCollecting;
    this.nextLevelIcon_node.node.active = !isCollecting;
    // The "all claimed" text takes the place of the energy numbers on the bar, so exactly one of
    // the two is active.
    this.aleadygetallaward.node.active = isFull;
    this.normal_progresstxt.node.active = !isFull;
  }

  initView(): void {
    // The first level is compared by reference. As long as passLevels gives the same object, the
    // old rows and their chosen hero stay; a different one starts fresh rows with hero 0.
    const levels = passLevels();
    // What the player has chosen stays with its row.
    if (this.levels[0]?.level !== levels[0])
      this.levels = levels.map((level) => ({ level, hero: 0 }));
    // Levels must come first, so that row 7 is level 7 for ScrollToCell. With 31 levels the gold
    // bag is row 31, and the offer, missing for owners, is row 32.
    this.rows = [...this.levels, "gold bag", ...(Role.Instance.evilData ? [] : ["offer" as const])];
    this.list.InitRows(
      () => this.rows,
      (row) => this.cellFor(row),
    );
    // No claim came before this, so with nothing waiting the list still moves to the current
    // level.
    this.scheduleOnce(() => this.autoScrollToRightPos(false), 0.2);
  }

  private cellFor(row: Row): Prefab<InfiniteCell<Row>> {
    if (row === "gold bag") return this.goldBagCell;
    return row === "offer" ? this.offerCell : (this.levelCell as Prefab<InfiniteCell<Row>>);
  }

  // --- Where the list stands ---

  jumpToPosition(level: number): void {
    // Only notes the level; the scrolling happens in the next autoScrollToRightPos.
    this.jumpLevel = level;
  }

  autoScrollToRightPos(hasClaimed: boolean): void {
    const { bossBoxData: record, evilData } = Role.Instance;
    if (record) {
      const { free, paid } = waitingLevels(record, evilData);
      // The lowest waiting level wins: free [4] and paid [2, 4] give 2. With both empty Math.min
      // returns Infinity, which the isFinite check below sorts out.
      const waiting = Math.min(...free, ...paid);
      // With nothing waiting, a time lock holds the list back: lv 12 with lock 9 goes to 9, and
      // lock 0 means no lock and goes to 12. After a claim the list stays where it is.
      const { lv, nextDayUnLockLv: lock } = record;
      if (Number.isFinite(waiting)) this.list.ScrollToCell(waiting);
      else if (!hasClaimed) this.list.ScrollToCell(lock > 0 ? Math.min(lv, lock) : lv);
      this.onScrollMove();
    }
    if (this.jumpLevel < 0) return;
    const level = this.jumpLevel;
    // Cleared before the delayed scroll, so a jump happens once. The delay puts it after the
    // scroll above, and the jump has the last word.
    this.jumpLevel = -1;
    this.scheduleOnce(() => this.list.ScrollToCell(level), 0.3);
  }

  /** Points out the best of what comes below. */
  onScrollMove(): void {
    // Gives -1 when no row is visible, which the next line raises to 0.
    const last = this.rows.findLastIndex((_, row) => this.list.IsCellVisible(row));
    // The search starts at the last visible row itself. With row 6 last and flags on levels 5 and
    // 10, it finds 10; once the gold bag is in view the slice is empty and the strip hides.
    const next = this.levels.slice(Math.max(0, last)).find(({ level }) => level.PreviewFlag > 0);
    this.previewtip.node.active = next !== undefined;
    if (next) this.previewtip.setView(next.level.BossBoxLv);
    else this.previewtip.setCurLevel(-1);
  }

  // --- Rewards ---

  private showClaim({ result }: proto.Msg_BossBoxGetLvRewardRsp): void {
    if (result !== Succeed) return;
    // The cells are reloaded first, then the list moves on to the next waiting reward, if there is
    // one.
    this.list.Reload(true);
    this.autoScrollToRightPos(true);
  }

  private async showUnlock({ result, lv }: proto.Msg_BossBoxUnlockLvRsp): Promise<void> {
    if (result !== Succeed) return;
    const celebration = await openPopup("prefab/BossboxUnlockSuccess");
    celebration?.setCloseCallBack(() => {
      // The celebration can outlive this layer, and its nodes must not be touched after that.
      if (!this.valid) return;
      this.initTopInfo();
      this.list.Refresh();
      this.list.ScrollToCell(lv);
      // Sent last, when the head and the cells already show the unlocked level.
      Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_BossboxOpenNow, BossboxOpenNow.ID);
    });
    celebration?.setView(lv);
  }
}

/**
 * Uses nothing of the layer, so it can be passed around as a bare callback; the answer arrives in
 * showPass.
 */
function askForPass(): void {
  Net.request(Ptl.BossBoxInfoReq);
}
