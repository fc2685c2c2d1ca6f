import {
  type ClipPlayer,
  Component,
  type Label,
  type Node,
  type ProgressBar,
  type Skeleton,
  type Sprite,
} from "@/engine";
import { loadPvpCardInfoState } from "@/Logic/Common/CommonInterface/displaySettings";
import { setTexture } from "@/Logic/Utils/GameUtils";
import { Stopwatch } from "@/Logic/Utils/Stopwatch";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import { FightMsgManager } from "./FightMsgManager";
import { FightInstance } from "./FightScene";

const { LocalMsg_NotifyExpandEnemyCardInfo, LocalMsg_NotifyClosedEnemyCardInfo } = LOCAL_MESSAGE;

type TapAction = (cardId: number, index: number) => void;

const MAX_STRENGTH = 4;

/** The last seconds of a countdown show as digits, too. */
const DIGITS_FROM = 5;

/**
 * A card of a deck, beside the board. The player's own strengthen the card's towers, or cast the
 * lord's skill; the opponent's tell about the card.
 */
export class FightPortrait extends Component {
  /** The opponent's. */
  bTop = false;
  cardId = 0;
  /** In the deck; 6 for a lord. */
  index = 0;
  private callback: TapAction | null = null;
  private StrengthLv = 0;
  private Cost = 0;
  private Mana = 0;
  totalLv = 0;
  private quality: tab.ItemQuality | null = null;
  private watch: Stopwatch | null = null;

  spPortrait!: Sprite;
  spBg?: Sprite;
  lblLevel?: Label;
  /** Its parent is the badge. */
  lblCost?: Label;
  lblStrengthMax?: Label;
  /** A child for each star. */
  nodeStar?: Node;
  spineStrength?: Skeleton;
  grayMask?: Node;
  pbCountdown?: ProgressBar;
  lblCountdown?: Label;
  lblTotalLv?: Label;
  spTotalLvYellow?: Sprite;
  spTotalLvRed?: Sprite;
  animTotalLv?: ClipPlayer;
  spr_select?: Sprite;
  spr_select_gold?: Sprite;
  btn_watch?: Node;
  /** What the finger points at. */
  rootNode?: Node;

  override onLoad(): void {
    hide(this.lblStrengthMax?.node, this.nodeStar, this.costBadge, this.pbCountdown?.node);
    hide(this.lblTotalLv?.node.parent, this.spineStrength?.node);
    hide(this.spr_select?.node, this.spr_select_gold?.node);
    this.setStrength(0, false);
    this.node.on("touch-end", this.onTap, this);
    if (this.bTop) {
      this.spPortrait.node.on("touch-start", this.onTouchCard, this);
      Net.listenLoaclMessage(
        LocalMsg_NotifyClosedEnemyCardInfo,
        ({ idx }) => this.mark(idx === this.index),
        this,
      );
    }
    if (this.btn_watch) this.btn_watch.active = loadPvpCardInfoState();
  }

  override onDestroy(): void {
    this.callback = null;
  }

  private get costBadge(): Node | null {
    return this.lblCost?.node.parent ?? null;
  }

  async setCardData(cardId: number, level: number, index: number, skinId: number): Promise<void> {
    this.cardId = cardId;
    this.index = index;
    const { ItemTableByID, QualityTableByQuality, CardUpLevelTableByQuality } = tab.Data;
    const item = ItemTableByID.getValue(cardId);
    if (!item) {
      if (this.lblLevel) this.lblLevel.text = level;
      return;
    }
    this.quality = item.Quality;
    const extra = CardUpLevelTableByQuality.getValue(item.Quality)?.ExtraAddLv ?? 0;
    if (this.lblLevel) this.lblLevel.text = level + extra;
    const picture = ItemTableByID.getValue(skinId)?.Icon || item.Icon;
    const frame = QualityTableByQuality.getValue(item.Quality)?.QualityFrame;
    await Promise.all([setTexture(this.spPortrait, picture), setTexture(this.spBg, frame)]);
  }

  setClickCallback(callback: TapAction): void {
    this.callback = callback;
  }

  private get isCountingDown(): boolean {
    const bar = this.pbCountdown;
    return Boolean(bar?.node.active && bar.progress > 0);
  }

  private onTap(): void {
    if (!this.isCountingDown) this.callback?.(this.cardId, this.index);
  }

  // --- Strength and cost ---

  setStrength(level: number, animate: boolean): void {
    this.StrengthLv = level;
    if (this.lblStrengthMax) this.lblStrengthMax.node.active = level === MAX_STRENGTH;
    if (this.nodeStar) {
      this.nodeStar.active = level > 0;
      for (const [i, star] of this.nodeStar.children.entries()) star.active = i < level;
    }
    const isWatching = FightMsgManager.Instance.battleLiveFightType !== null;
    const cost = tab.Data.GetKeyValue_ConfigTable().FightStrengthCost[level];
    this.setCostNodeVisible(cost !== undefined && !isWatching);
    this.setLordSkillCost(cost ?? 0);
    if (animate) this.playStrength();
  }

  private playStrength(): void {
    const spine = this.spineStrength;
    if (!spine) return;
    spine.node.active = true;
    spine.whenCompleted = () => hide(spine.node);
    spine.play("idle2");
  }

  setLordSkillCost(cost: number): void {
    this.Cost = cost;
    if (this.lblCost) this.lblCost.text = cost;
  }

  setCostNodeVisible(visible: boolean): void {
    if (this.costBadge) this.costBadge.active = visible;
  }

  /** Whether a tap on it would do something. */
  get isReady(): boolean {
    const isOut = this.Mana < this.Cost || this.StrengthLv === MAX_STRENGTH;
    return !this.isCountingDown && !isOut;
  }

  updateStatus(mana: number): void {
    this.Mana = mana;
    if (this.grayMask) this.grayMask.active = !this.isReady;
  }

  // --- Countdown ---

  /** Both in seconds. */
  setCountdown(remaining: number, total: number): void {
    this.unscheduleAll();
    const bar = this.pbCountdown;
    if (!bar) return;
    bar.node.active = remaining > 0;
    bar.progress = remaining > 0 ? remaining / total : 0;
    hide(this.lblCountdown?.node.parent);
    if (remaining <= 0) return;
    const watch = Stopwatch.create(total);
    watch.AddCustomElapse(total - remaining);
    this.watch = watch;
    this.showDigits(watch.CustomCountdown());
    this.schedule((dt) => this.countDown(dt), 0.05);
  }

  private countDown(dt: number): void {
    const { watch, pbCountdown: bar } = this;
    if (!watch || !bar) return;
    watch.AddCustomElapse(dt);
    this.showDigits(watch.CustomCountdown());
    bar.progress = watch.CustomProgress();
    if (bar.progress > 0) return;
    hide(bar.node, this.lblCountdown?.node.parent);
    this.watch = null;
    this.updateStatus(this.Mana);
    this.unscheduleAll();
  }

  private showDigits(seconds: number): void {
    const label = this.lblCountdown;
    if (!label) return;
    const badge = label.node.parent;
    if (badge) badge.active = seconds <= DIGITS_FROM;
    label.text = seconds;
  }

  /** Full and still, until the server has answered. */
  PreShowCountdown(visible: boolean): void {
    const bar = this.pbCountdown;
    if (!bar) return;
    bar.node.active = visible;
    bar.progress = 1;
    hide(this.lblCountdown?.node.parent);
  }

  /** Says no for a moment. */
  setErrCountdown(): void {
    if (!this.isCountingDown) this.setCountdown(0.9, 1);
  }

  // --- The sum of its towers' levels ---

  setTotalLv(total: number): void {
    const label = this.lblTotalLv;
    if (!label || total === this.totalLv) return;
    if (label.node.parent) label.node.parent.active = total > 0;
    label.text = total;
    if (total > this.totalLv) this.animTotalLv?.play();
    this.totalLv = total;
  }

  setTotalLvBg(red: boolean): void {
    if (this.spTotalLvRed) this.spTotalLvRed.node.active = red;
    if (this.spTotalLvYellow) this.spTotalLvYellow.node.active = !red;
  }

  // --- Card information ---

  private mark(marked: boolean): void {
    const isGolden = this.quality === tab.ItemQuality.ItemQuality_Golden;
    if (this.spr_select) this.spr_select.node.active = marked && !isGolden;
    if (this.spr_select_gold) this.spr_select_gold.node.active = marked && isGolden;
  }

  private onTouchCard(): void {
    this.mark(true);
    const card = { cardID: this.cardId, idx: this.index };
    Net.pushLoaclMessage(LocalMsg_NotifyExpandEnemyCardInfo, card);
  }

  /** The "?" on it: while that explains nothing, it's a part of the portrait. */
  onTapInfo(): void {
    if (FightInstance?.enableWatchCardInfo) this.onClickSelfCardInfo();
    else this.onTap();
  }

  onClickSelfCardInfo(): void {
    if (!FightInstance?.enableWatchCardInfo) return;
    const card = { cardID: this.cardId, cardLv: Number(this.lblLevel?.text ?? 0) };
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_NotifyFightSelfCardInfo, card);
  }
}

function hide(...nodes: readonly (Node | null | undefined)[]): void {
  for (const node of nodes) if (node) node.active = false;
}
