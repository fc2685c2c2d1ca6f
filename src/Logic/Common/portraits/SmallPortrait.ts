import { ClipPlayer, Component, type Label, type Node, type Sprite } from "@/engine";
import { ChallengeMain } from "@/Logic/Challenge/ChallengeMain";
import { Role } from "@/Logic/Common/account/Role";
import { CardNodeState, getCardVisibleLevel } from "@/Logic/Common/CommonInterface";
import { ManagerNewCardRedDot } from "@/Logic/Common/redDots/ManagerNewCardRedDot";
import type { CardCopies } from "@/Logic/Main/CardCopies";
import { cardUpgrade } from "@/Logic/Main/cardUpgrade.rules";
import { openPopup, ShowTips, setGray } from "@/Logic/Utils/GameUtils";
import type { proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import { drawCardFace, drawCardJob } from "./cardFace";
import { openCardPage } from "./cardPage";

const {
  CARD_NODE_STATE_IN_TEAM,
  CARD_NODE_STATE_OWN,
  CARD_NODE_STATE_UNOWN,
  CARD_NODE_STATE_SUPPORT,
  CARD_NODE_STATE_LOCKED,
  CARD_NODE_STATE_CHANGECARD,
} = CardNodeState;

/** In these a tap tells about the card; in the others it belongs to the screen. */
const telling: readonly (CardNodeState | null)[] = [
  CARD_NODE_STATE_IN_TEAM,
  CARD_NODE_STATE_OWN,
  CARD_NODE_STATE_UNOWN,
  CARD_NODE_STATE_LOCKED,
];

/**
 * A card as the player's collection and decks show it: one that the player has, by the id of its
 * item, or any, by its own id. What a touch does depends on how the card stands there.
 */
export class SmallPortrait extends Component {
  spr_frame!: Sprite;
  spr_portrait!: Sprite;
  spr_bg!: Sprite;
  /** In place of a card. */
  node_empty!: Node;
  /** Holds both texts. */
  node_level!: Node;
  lbl_lv_fixed_tip!: Label;
  lbl_lv!: Label;
  copies!: CardCopies;
  spr_new_card!: Node;
  spr_lock!: Node;
  node_job!: Node;
  spr_job!: Sprite;
  lbl_cardName!: Label;

  /** The page that opens from here can't put the card into a deck. */
  hideBtnUse = false;

  private uuid = "";
  private staticId = 0;
  private level = 0;
  private limitLv = 0;
  private state: CardNodeState | null = null;
  private hidesCopies = false;
  private isInChallenge = false;
  /** The challenge says which lord fights, and it is this one. */
  private isFixed = false;
  /** Copies for the machine that turns cards into others. */
  private offered = 0;

  override onLoad(): void {
    Net.listenLoaclMessage(LOCAL_MESSAGE.LocalMsg_CancleSelect, this.takeBack, this);
    Net.listenLoaclMessage(LOCAL_MESSAGE.CheckCardLvUp, this.tellIfReady, this);
    Net.listenLoaclMessage(LOCAL_MESSAGE.LocalMsg_UpdateSkinRed, this.onSkinSeen, this);
    this.node.on("touch-start", () => this.press(), this);
    this.node.on("touch-end", () => this.release(), this);
  }

  // --- What it shows ---

  initData(uuid: string, state: CardNodeState | null, limitLv = 0): void {
    if (!Role.Instance.RoleItemAtrr.getItemByUUID(uuid)) return;
    this.state = state;
    this.limitLv = limitLv;
    this.resetDataOfUUID(uuid);
  }

  resetDataOfUUID(uuid: string): void {
    const item = Role.Instance.RoleItemAtrr.getItemByUUID(uuid);
    if (!item) return;
    this.uuid = uuid;
    this.staticId = item.staticId;
    this.level = item.level;
    this.refreshPage();
  }

  initWithStaticId(staticId: number, state: CardNodeState | null, level = 1, limitLv = 0): void {
    this.state = state;
    this.limitLv = limitLv;
    this.level = limitLv > 0 ? Math.min(level, limitLv) : level;
    this.resetDataOfStaticId(staticId);
  }

  resetDataOfStaticId(staticId: number): void {
    this.uuid = "";
    this.staticId = staticId;
    this.refreshPage();
  }

  /** A place without a card. */
  setEmptyInfo(): void {
    this.uuid = "";
    this.staticId = 0;
    this.spr_portrait.picture = null;
    this.node_empty.active = true;
    for (const part of [this.copies.node, this.node_level, this.spr_new_card, this.node_job]) {
      part.active = false;
    }
  }

  refreshPage(): void {
    const { state, staticId } = this;
    const isMissing = state === CARD_NODE_STATE_UNOWN;
    if (state === CARD_NODE_STATE_IN_TEAM) this.markSeen();
    this.node_empty.active = false;
    drawCardFace(this, staticId);
    for (const part of [this.spr_portrait, this.spr_frame, this.spr_bg]) setGray(part, isMissing);
    if (isMissing) this.showUnlockRank();
    else this.showLevel();
    this.spr_new_card.active = this.isNew();
    drawCardJob(this, staticId);
    this.setLockSpriteVisible(state === CARD_NODE_STATE_LOCKED);
    this.showCopies();
  }

  private get card(): tab.CardTable | undefined {
    return tab.Data.CardTableByID.getValue(this.staticId);
  }

  private get item(): proto.ItemData | undefined {
    return Role.Instance.RoleItemAtrr.getItemByUUID(this.uuid);
  }

  private get isLord(): boolean {
    return this.card?.Type === tab.CardType.CardType_Lord;
  }

  private showLevel(): void {
    this.node_level.active = this.level > 0;
    this.lbl_lv_fixed_tip.node.active = true;
    this.lbl_lv.text = this.limitLv || getCardVisibleLevel(this.level, this.staticId);
  }

  /** From which grade on the card can be won, until that is reached. */
  private showUnlockRank(): void {
    const rank = this.card?.UnlockRankLevel ?? 0;
    this.node_level.active = Role.Instance.RoleGrade < rank;
    this.lbl_lv_fixed_tip.node.active = false;
    this.lbl_lv.text = tab.Data.GetKeyValue_ConfigTable().RankTextTip + rank;
  }

  /** Outside the collection only cards of the store are news; a new skin is always. */
  private isNew(): boolean {
    const { card, staticId } = this;
    if (!card || this.isInChallenge) return false;
    const marks = ManagerNewCardRedDot.getInstance();
    const isNews =
      this.state === CARD_NODE_STATE_OWN ||
      (card.SkinID.length === 0 && tab.Data.NewCardOfStoreTableByID.containsKey(staticId));
    return (isNews && marks.checkIsNewCard(staticId)) || marks.checkIsNewCardSkin(card.SkinID);
  }

  private markSeen(): void {
    ManagerNewCardRedDot.getInstance().signCardState(this.staticId, false);
  }

  private showCopies(): void {
    const { item } = this;
    const upgrade = item && cardUpgrade(item, Role.Instance.Gold);
    this.copies.node.active = upgrade != null && !this.hidesCopies;
    if (!upgrade) return;
    this.copies.show(upgrade);
    this.tellIfReady();
  }

  /** The tutorial looks for a card that can be levelled up. */
  private tellIfReady(): void {
    const { copies, item } = this;
    const isReady = copies.node.active && copies.spr_up_arrow.active && item !== undefined;
    if (isReady) Net.pushLoaclMessage(LOCAL_MESSAGE.CanCardLvUp, this.node);
  }

  // --- Single parts ---

  /** From the next refresh on. */
  hideProgressNode(hide = true): void {
    this.hidesCopies = hide;
  }

  setCardNodeState(state: CardNodeState | null): void {
    this.state = state;
    if (state === CARD_NODE_STATE_IN_TEAM) this.markSeen();
  }

  setChallengeFlag(inChallenge: boolean): void {
    this.isInChallenge = inChallenge;
    this.spr_new_card.active = false;
    if (!this.isLord) return;
    this.isFixed = ChallengeMain.lockLordID;
    this.setLockSpriteVisible(this.isFixed || this.state === CARD_NODE_STATE_LOCKED);
  }

  setLockSpriteVisible(visible: boolean): void {
    this.spr_lock.active = visible;
  }

  private onSkinSeen(cardId: number): void {
    if (cardId === this.staticId) this.spr_new_card.active = this.isNew();
  }

  hideUse(): void {
    this.hideBtnUse = true;
  }

  /** Shakes while another card may take its place. */
  playExchangeAni(play = true): void {
    const player = this.node.get(ClipPlayer);
    if (play) player?.play();
    else {
      player?.stop();
      this.node.angle = 0;
    }
  }

  /** Runs besides what a touch does anyway. */
  setClickCallback(callback: () => void): void {
    this.node.on("touch-end", () => callback(), this);
  }

  /** Empty for a card that is shown by its own id. */
  getUUID(): string {
    return this.uuid;
  }

  // --- Touches ---

  private press(): void {
    const { uuid } = this;
    switch (this.state) {
      case CARD_NODE_STATE_OWN:
        Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_NotifySelectCardUUID, {
          uuid,
          bDevilCard: this.isLord,
        });
        break;
      default:
        Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_NotifyCleanWatchTime);
    }
  }

  /** What is offered is gone from the copies on the bar. */
  private offer(copies: number): void {
    const upgrade = this.item && cardUpgrade(this.item, Role.Instance.Gold);
    if (!upgrade) return;
    const { have, need } = upgrade;
    this.offered = Math.min(copies, have);
    this.copies.lbl_exp.text = `${have - this.offered}/${need}`;
  }

  private takeBack(uuid: string): void {
    if (this.state === CARD_NODE_STATE_CHANGECARD && uuid !== "" && uuid === this.uuid)
      this.offer(0);
  }

  private async release(): Promise<void> {
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_NotifyCleanWatchTime);
    const { item, card, state, uuid } = this;
    // Not at the start of a touch, which may turn out to scroll.
    if (state === CARD_NODE_STATE_CHANGECARD) {
      this.offer(1);
      Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_SelectCard, { costcount: this.offered, uuid });
      return;
    }
    if (state === CARD_NODE_STATE_SUPPORT) {
      await askAlliance(uuid);
      return;
    }
    if (!telling.includes(state) || !(item || card?.PortraitSpineID)) return;
    if (Role.Instance.IsGuideFinished()) {
      this.markSeen();
      this.spr_new_card.active = this.isNew();
    }
    if (this.isInChallenge && this.isFixed) ShowTips("TheChallengeNotChangeEvil");
    else await this.showDetail();
  }

  private async showDetail(): Promise<void> {
    const { uuid, staticId, state, level } = this;
    const page = await openCardPage();
    if (!page || state === null) return;
    if (this.isInChallenge) {
      page.setCardUUID(uuid);
      page.setCardData(staticId, state, ChallengeMain.getLimitLv(), true);
      return;
    }
    page.hideUse(this.hideBtnUse);
    page.setCardData(uuid || staticId, state, level, false);
    page.showSelfCores(true);
  }
}

async function askAlliance(uuid: string): Promise<void> {
  const question = await openPopup("prefab/ConfirmAllianceSupportPfb");
  question?.initData(uuid);
}
