import { Component, changedByTap, type Node, type Touch, type Vec2 } from "@/engine";
import { Role } from "@/Logic/Common/account/Role";
import { CardNodeState } from "@/Logic/Common/CommonInterface";
import type { SmallPortrait } from "@/Logic/Common/portraits/SmallPortrait";
import { isBeyondTutorial } from "@/Logic/Guide/isBeyondTutorial";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import type { CardLists } from "./CardLists";
import type { ShownDeck } from "./ShownDeck";

/** Of the card under the finger: what lies below it can be seen. */
const HELD = 128;

/**
 * Brings a card into the deck. Either the player holds one of the list until it comes loose and
 * drags it to its place, or it was chosen elsewhere and the next touch says where it goes.
 */
export class CardPlacement extends Component {
  team!: ShownDeck;
  lists!: CardLists;
  /** The card on its way. */
  pfb_select_card!: SmallPortrait;
  /** In place of the lists, while a chosen card waits for its place. */
  node_use!: Node;
  /** Where it waits. */
  node_temp!: Node;

  /** The level that the card on its way shows, if not its own. */
  limitLv = 0;

  /** Somebody let go of a card over the deck. */
  onDrop: (card: string, isLord: boolean, point: Vec2) => void = () => {};

  /** The first one on the page; others don't count. */
  private finger: Touch | null = null;
  /** The card on its way, by the id of its item. */
  private card: string | null = null;
  private isLord = false;
  private lift = () => {};

  override onLoad(): void {
    this.node.on("capture:touch-start", this.onTouchStart, this);
    this.node.on("capture:touch-move", this.onTouchMove, this);
    this.node.on("touch-over", this.onTouchOver, this);
    this.lists.scroll_view.node.on("scrolling", this.resetWatchTime, this);
    Net.listenLoaclMessage(
      LOCAL_MESSAGE.LocalMsg_NotifySelectCardUUID,
      ({ uuid }) => this.watch(uuid),
      this,
    );
    Net.listenLoaclMessage(LOCAL_MESSAGE.LocalMsg_NotifyCleanWatchTime, this.resetWatchTime, this);
    Net.listenLoaclMessage(
      LOCAL_MESSAGE.LocalMsg_ResumeDeckLayerDefault,
      () => {
        if (isBeyondTutorial()) this.cleanTouchInfo();
      },
      this,
    );
  }

  override onDisable(): void {
    this.cleanTouchInfo();
  }

  /** A card that was chosen elsewhere. */
  onSelectCard(uuid: string): void {
    if (!Role.Instance.RoleItemAtrr.getItemByUUID(uuid)) return;
    this.lists.node.active = false;
    this.node_use.active = true;
    this.arm(uuid, this.node_temp.toWorld(), 255);
  }

  // --- Holding a card ---

  private onTouchStart(touch: Touch): void {
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_NotifyCloseCopyDeck);
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_HideCriticalAtk_Tip);
    this.finger ??= touch;
  }

  /** The finger is on one of the player's cards. */
  private watch(uuid: string): void {
    const { IsOpenDragExChangeCard, DragExChangeCardIntervalTime } =
      tab.Data.GetKeyValue_ConfigTable();
    const touch = this.finger;
    if (!touch || this.card || !IsOpenDragExChangeCard || !Role.Instance.IsGuideFinished()) return;
    this.resetWatchTime();
    this.lift = () => {
      // From here on neither the card hears of the finger, nor what scrolls around it.
      touch.takeOver(this.node);
      this.arm(uuid, touch.point, HELD);
    };
    this.scheduleOnce(this.lift, DragExChangeCardIntervalTime);
  }

  private resetWatchTime(): void {
    this.unschedule(this.lift);
  }

  private onTouchMove(touch: Touch): void {
    if (this.card && touch === this.finger) this.moveTo(touch.point);
  }

  private onTouchOver(touch: Touch): void {
    if (touch !== this.finger) return;
    this.finger = null;
    this.resetWatchTime();
    const { card, isLord } = this;
    if (!card) return;
    this.cleanTouchInfo();
    // A second tap isn't meant for the card that was there.
    changedByTap();
    this.onDrop(card, isLord, touch.point);
  }

  // --- The card on its way ---

  private arm(uuid: string, point: Vec2, opacity: number): void {
    const item = Role.Instance.RoleItemAtrr.getItemByUUID(uuid);
    if (!item) return;
    this.card = uuid;
    this.isLord =
      tab.Data.CardTableByID.getValue(item.staticId)?.Type === tab.CardType.CardType_Lord;
    this.pfb_select_card.initData(uuid, CardNodeState.CARD_NODE_STATE_NONE, this.limitLv);
    this.pfb_select_card.node.opacity = opacity;
    this.pfb_select_card.node.active = true;
    this.moveTo(point);
    this.team.awaitCard(true, this.isLord);
    Net.pushLoaclMessage(LOCAL_MESSAGE.EnablePageViewTouch, false);
  }

  private moveTo(point: Vec2): void {
    this.pfb_select_card.node.position = this.node.toLocal(point);
  }

  /** Everything is as it was before a card was held. */
  cleanTouchInfo(): void {
    this.resetWatchTime();
    if (!this.card) return;
    this.card = null;
    this.pfb_select_card.node.active = false;
    this.node_use.active = false;
    this.lists.node.active = true;
    this.team.awaitCard(false, this.isLord);
    Net.pushLoaclMessage(LOCAL_MESSAGE.EnablePageViewTouch, true);
  }
}
