import {
  type Button,
  ClipPlayer,
  type Label,
  type Node,
  type Skeleton,
  type Toggle,
} from "@/engine";
import type { TipKey } from "@/generated/tips";
import { ChallengeMain } from "@/Logic/Challenge/ChallengeMain";
import type { CoreInfoItem } from "@/Logic/CollectCore/CoreInfoItem";
import { collectCoreManager } from "@/Logic/CollectCore/collectCoreManager";
import { chosenDeck } from "@/Logic/Common/account/chosenDeck";
import { Role } from "@/Logic/Common/account/Role";
import { getCardVisibleLevel } from "@/Logic/Common/CommonInterface/cardLevel.rules";
import { CardNodeState } from "@/Logic/Common/CommonInterface/constants.rules";
import { DeckLayer } from "@/Logic/DeckLayer/DeckLayer";
import { conditionOf, isGiftOpen } from "@/Logic/Offers/levelGifts.rules";
import { openPopup } from "@/Logic/Utils/GameUtils/popups";
import { ShowTips } from "@/Logic/Utils/GameUtils/tips";
import { PopLayer } from "@/Logic/Utils/PopLayer";
import { PlaySound } from "@/Logic/Utils/Sound";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import type { CardAttrList } from "./CardAttrList";
import type { CardButtons } from "./CardButtons";
import type { CardCopies } from "./CardCopies";
import type { CardFigure } from "./CardFigure";
import type { CardInfo } from "./CardInfo";
import type { CardLevelReward } from "./CardLevelReward";
import type { CardMilestones } from "./CardMilestones";
import type { CardPreviews } from "./CardPreviews";
import { type CardUpgrade, cardUpgrade, UpLvBtnState } from "./cardUpgrade.rules";
import { lobby } from "./lobby";
import { MoveScrollLeftRight } from "./MoveScrollLeftRight";
import { offerGold, offerHeroes } from "./shortages";

const { CARD_NODE_STATE_OWN, CARD_NODE_STATE_UNOWN } = CardNodeState;
const { CAN_UP_LEVEL, GOLD_NOT_ENOUGH, PIECE_NOT_ENOUGH, MAX_LEVEL } = UpLvBtnState;
const { Succeed, NotEnoughMoney, NotEnoughPiece, MaxLevel, OperatorFailed } =
  proto.Msg_CardLevelUpRsp.ErrorCode;

/** The page at rest, and what it goes through when its card gets a new level. */
enum Stage {
  Normal,
  /** The server has agreed, and the card itself is on its way. */
  Waiting,
  /** Lights around the figure. */
  Flashing,
  /** What has grown, row by row. */
  Listing,
  Risen,
}

/** The card comes right behind the server's answer; nobody waits longer for it, in seconds. */
const PATIENCE = 4;

/** To take in what has grown, before the next pop-up covers it. */
const MOMENT = 0.8;

const refusals: Readonly<Record<number, TipKey>> = {
  [NotEnoughMoney]: "GoldNotEnough",
  [NotEnoughPiece]: "PieceNotEnough",
  [MaxLevel]: "ReachMaxLevel",
  [OperatorFailed]: "InvalidOperator",
};

/** All about a card, and the place where it gets its next level. */
export class CardDetail extends PopLayer {
  /** The stored level of the card that was read last: its attributes are those of this level. */
  static _curCardLevel = 0;

  // It fills the screen: there is nothing beside it.
  override notCloseWhenClickEmpty = 1;
  override showGrayMas = false;

  /** The figure with what it stands on. */
  podium!: Node;
  CoreNode!: Node;
  cores!: readonly CoreInfoItem[];
  figure!: CardFigure;
  info!: CardInfo;
  copies!: CardCopies;
  reward!: CardLevelReward;
  attributes!: CardAttrList;
  milestones!: CardMilestones;
  node_bottom!: CardButtons;
  node_synthesis_strength!: CardPreviews;
  sp_uplv!: Skeleton;

  node_top_bar!: Node;
  heroSkin!: Node;
  /** Leads to what the hero is offered for its next levels. */
  heroDiscount!: Node;
  skinRed!: Node;
  spr_show_on!: Node;
  spr_ui_hidden!: Node;
  btn_back!: Button;
  node_panel!: Node;
  node_card_info!: Node;
  node_tabs!: Node;
  tog_attr!: Toggle;
  tog_preview!: Toggle;

  /** In place of all about the card, once it has a new level. */
  node_uplv!: Node;
  lbl_uplv_name!: Label;
  lbl_cur_lv!: Label;
  lbl_next_lv!: Label;

  private uuid = "";
  private staticId = 0;
  private level = 0;
  private state = CARD_NODE_STATE_UNOWN;
  private challenge = false;
  private useForbidden = false;
  private ofOther = false;
  /** The card's places for cores belong on the page. */
  private showsCores = false;
  /** The podium's height while no cores lie below it. */
  private ground = 0;

  private stage = Stage.Normal;
  /** Null for a card that the player doesn't have. */
  private upgrade: CardUpgrade | null = null;
  /** Up to which level the player has seen what the card brought; and their own last level. */
  private rewardedLevel = 0;
  private roleLevel = 0;
  private interfaceHidden = false;

  override onLoad(): void {
    this.ground = this.podium.y;
    this.node
      .add(MoveScrollLeftRight)
      .setCallback((distance) => this.onScrollMoveCallback(distance));
    Net.listen(Ptl.CardLevelUpRsp, this.onCardLevelUpRsp, this);
    Net.listen(Ptl.ChangeShowCardRsp, this.markShown, this);
    Net.listenLoaclMessage(LOCAL_MESSAGE.LocalMsg_UpdateItemData, this.onItemsChanged, this);
    Net.listenLoaclMessage(LOCAL_MESSAGE.LocalMsg_Reconnect, this.readAgain, this);
    // The gift that a new level has opened may pay for the next one.
    Net.listenLoaclMessage(LOCAL_MESSAGE.LocalMsg_UpdateCardGiftInfo, this.reckonAnew, this);
    Net.listenLoaclMessage(LOCAL_MESSAGE.LocalMsg_JumpShop, () => this.hide(), this);
    Net.listenLoaclMessage(LOCAL_MESSAGE.LocalMsg_UpdateSkinRed, this.onSkinChanged, this);
  }

  // --- For whoever opens it ---

  /** A number names any card, at a level; a text names one that the player has. */
  setCardData(
    card: number | string,
    state = CARD_NODE_STATE_UNOWN,
    level = 1,
    challenge = false,
  ): void {
    DeckLayer.decklayerCurrentCardId = card;
    this.unscheduleAll();
    this.stage = Stage.Normal;
    this.state = state;
    this.challenge = challenge;
    this.ofOther = false;
    this.showsCores = false;
    if (typeof card === "string") {
      this.uuid = card;
      this.resetCardData();
    } else {
      // What was swiped away may have been another card of the player's.
      if (this.item?.staticId !== card) this.uuid = "";
      // That of a challenge is the one that players read.
      const own = challenge ? Math.max(1, level - getCardVisibleLevel(0, card)) : level;
      this.resetCardData(card, own);
    }
    this.rewardedLevel = this.level;
    this.roleLevel = Role.Instance.RoleData.level;
    const row = tab.Data.CardTableByID.getValue(this.staticId);
    if (row) this.attributes.createAttrBar(row, state, this.level);
    this.showNormalElements();
  }

  /** Before `setCardData` with a number: that card is the player's own, but shown at another level. */
  setCardUUID(uuid: string): void {
    this.uuid = uuid;
  }

  /** The same, after `setCardData`. */
  setUUid(uuid: string): void {
    this.uuid = uuid;
  }

  /** Before `setCardData`: the card can't be put into a deck from here. */
  hideUse(hidden = true): void {
    this.useForbidden = hidden;
  }

  /** The card is another player's: what the own copies would make of it means nothing. */
  showOtherCores(coreLevels: readonly number[], cardLevel: number): void {
    this.ofOther = true;
    this.showsCores = true;
    const cores = collectCoreManager.getCores(this.staticId);
    for (const [i, slot] of this.cores.entries())
      slot.showOtherCores(cores[i], coreLevels[i] ?? 0, cardLevel);
    this.arrange();
  }

  /** After `setCardData`: the cores of the player's own card, if that feature is open. */
  showSelfCores(mayUpgrade: boolean): void {
    const { item } = this;
    this.showsCores = item !== undefined && collectCoreManager.checkFunctionIsOpen();
    const cores = collectCoreManager.getCores(item?.staticId ?? 0);
    if (item && this.showsCores)
      for (const [i, slot] of this.cores.entries())
        slot.setBaseInfo(cores[i], item.level, mayUpgrade);
    this.arrange();
  }

  // --- The card ---

  private get item(): proto.ItemData | undefined {
    return Role.Instance.RoleItemAtrr.getItemByUUID(this.uuid);
  }

  private get isOwned(): boolean {
    return this.state !== CARD_NODE_STATE_UNOWN;
  }

  private get isLord(): boolean {
    return tab.Data.CardTableByID.getValue(this.staticId)?.Type === tab.CardType.CardType_Lord;
  }

  private resetCardData(staticId = this.item?.staticId ?? 0, level = this.item?.level ?? 0): void {
    this.staticId = staticId;
    this.level = level;
    CardDetail._curCardLevel = level;
    this.markShown();
    this.refreshPage();
  }

  private refreshPage(): void {
    const card = tab.Data.CardTableByID.getValue(this.staticId);
    if (!card) return;
    const skinId = this.item?.skinId ?? 0;
    const limit = this.challenge ? ChallengeMain.getLimitLv() : Number.POSITIVE_INFINITY;
    const shownLevel = Math.min(getCardVisibleLevel(this.level, this.staticId), limit);
    this.info.show(card, String(shownLevel), skinId);
    this.figure.setCardSpine(card, tab.Data.SkinTableByID.getValue(skinId));
    this.milestones.setLevelUpPreview(card, this.level, this.visible);
    this.skinRed.active = card.SkinID.some((skin) => Role.Instance.isCardSkinRed(skin));
    this.refreshUpgrade();
  }

  /** As players see it. */
  private readonly visible = (level: number): string =>
    String(getCardVisibleLevel(level, this.staticId));

  /** What the next level takes, by the player's own copies. */
  private refreshUpgrade(): void {
    const own = Role.Instance.RoleItemAtrr.getItemByStaticID(this.staticId);
    this.upgrade = own ? cardUpgrade(own, Role.Instance.Gold) : null;
    if (this.upgrade) this.copies.show(this.upgrade, true);
  }

  /** Copies may come in while the page is open. */
  private onItemsChanged(): void {
    if (this.stage === Stage.Waiting) this.celebrate();
    else if (this.stage === Stage.Normal) this.reckonAnew();
  }

  private reckonAnew(): void {
    this.refreshUpgrade();
    this.arrange();
  }

  /** An answer may have got lost with the line. */
  private readAgain(): void {
    const { uuid, state, showsCores } = this;
    if (uuid === "" || !this.isOwned || this.challenge) return;
    this.setCardData(uuid, state);
    if (showsCores) this.showSelfCores(true);
  }

  private onSkinChanged(cardId: number): void {
    if (cardId !== this.staticId) return;
    this.refreshPage();
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_UplvCardSuccess);
  }

  // --- What shows when ---

  private showNormalElements(): void {
    this.stage = Stage.Normal;
    this.interfaceHidden = false;
    this.sp_uplv.node.active = false;
    this.node_synthesis_strength.resetStrengthAndSynthesisBtn();
    this.arrange();
  }

  private arrange(): void {
    const { stage, state, challenge, isOwned, isLord, interfaceHidden, upgrade } = this;
    const isNormal = stage === Stage.Normal;
    const isRisen = stage === Stage.Risen;
    const isAtRest = isNormal && !interfaceHidden;
    const isRising = stage === Stage.Listing || isRisen;

    this.spr_ui_hidden.active = interfaceHidden;
    this.btn_back.node.active = isNormal || isRisen;
    this.info.node.active = isNormal;
    this.node_top_bar.active = isNormal && isOwned;
    const skins = tab.Data.CardTableByID.getValue(this.staticId)?.SkinID ?? [];
    this.heroSkin.active = isNormal && skins.length > 0;
    const { item } = this;
    this.heroDiscount.active = isNormal && item !== undefined && isGiftOpen(item);
    this.node_synthesis_strength.node.active = isAtRest && !isLord;
    this.node_panel.active = isAtRest || isRising;
    const withCores = isAtRest && this.showsCores;
    this.CoreNode.active = withCores;
    this.podium.y = this.ground + (withCores ? 108 : 0);
    this.podium.setScale(withCores ? 0.74 : 1);
    this.node_card_info.active = isNormal;
    this.node_tabs.active = isNormal;
    this.node_uplv.active = isRising;
    this.attributes.node.active = isRising || this.tog_attr.checked;
    this.milestones.node.active = isNormal && this.tog_preview.checked;
    this.copies.node.active = upgrade !== null && !this.ofOther;
    const hasReward = this.reward.setRewardInfo(this.staticId, this.level);
    this.reward.node.active = isNormal && isOwned && hasReward;
    this.node_bottom.node.active = isAtRest || isRisen;
    const isFixed = challenge && isLord && ChallengeMain.lockLordID;
    this.node_bottom.show({
      upgrade: isOwned && !challenge ? upgrade : null,
      isLord,
      canUse: isNormal && state === CARD_NODE_STATE_OWN && !this.useForbidden && !isFixed,
      hasRisen: !isNormal,
    });
  }

  /** Whether it stands on the lobby's first page. */
  private markShown(): void {
    this.spr_show_on.active = this.staticId === Role.Instance.RoleData.showCardID;
  }

  onToggleClickAttr(): void {
    this.arrange();
  }

  onToggleClickLvUp(): void {
    this.arrange();
  }

  /** Leaves the figure alone on the page, and brings the rest back. */
  onClickHideUI(): void {
    this.interfaceHidden = !this.interfaceHidden;
    this.arrange();
  }

  // --- What the player does with the card ---

  async onClickUseCard(): Promise<void> {
    const { uuid, challenge } = this;
    if (uuid === "") return;
    this.hide();
    lobby()?.selectCard(uuid, challenge);
  }

  onClickUsedDevil(): void {
    const { uuid } = this;
    if (this.challenge) {
      Net.request(Ptl.ChallengeSetLordReq, { cardUuid: uuid });
    } else {
      Net.request(Ptl.SetLordReq, { deckIndex: chosenDeck(), cardUUID: uuid });
    }
    this.hide();
  }

  /** The card is to stand on the lobby's first page. */
  onClickUseLiHui(): void {
    const { staticId: cardID } = this;
    if (Role.Instance.RoleData.showCardID !== cardID)
      Net.request(Ptl.ChangeShowCardReq, { cardID });
  }

  async onHeroSkin(): Promise<void> {
    const skins = await openPopup("prefab/CardSkin");
    skins?.initData(this.staticId);
  }

  onClickClose(): void {
    this.onExitUpLv();
  }

  onExitGoback(): void {
    this.onClickClosed();
  }

  onScrollMoveCallback(distance: number): void {
    if (this.stage !== Stage.Normal || Net.isAwaited(Ptl.CardLevelUpRsp)) return;
    Net.pushLoaclMessage(LOCAL_MESSAGE.Localmsg_NextRightHeroID, distance > 0 ? 1 : -1);
  }

  // --- The next level ---

  onClickUpLv(): void {
    switch (this.upgrade?.state) {
      case PIECE_NOT_ENOUGH:
        offerHeroes();
        break;
      case GOLD_NOT_ENOUGH:
        offerGold();
        break;
      case MAX_LEVEL:
        ShowTips("ReachMaxLevel");
        break;
      case CAN_UP_LEVEL:
        // A second tap would pay for a second level.
        Net.requestOnce(Ptl.CardLevelUpReq, { cardUuid: this.uuid });
    }
  }

  private onCardLevelUpRsp({ result, cardUuid }: proto.Msg_CardLevelUpRsp): void {
    // A late answer may be for the card that showed before.
    if (cardUuid !== this.uuid) return;
    const refusal = refusals[result];
    if (refusal) ShowTips(refusal);
    if (result !== Succeed) return;
    this.node_synthesis_strength.resetStrengthAndSynthesisBtn();
    this.stage = Stage.Waiting;
    this.arrange();
    this.scheduleOnce(this.onExitUpLv, PATIENCE);
  }

  private celebrate(): void {
    this.unschedule(this.onExitUpLv);
    this.stage = Stage.Flashing;
    this.resetCardData();
    this.attributes.keepRisen(this.level);
    this.lbl_uplv_name.text = this.info.lbl_name.text;
    this.lbl_uplv_name.node.color = this.info.lbl_name.node.color;
    this.lbl_cur_lv.text = this.visible(this.level - 1);
    this.lbl_next_lv.text = this.visible(this.level);
    this.sp_uplv.node.active = true;
    this.sp_uplv.play("idle");
    this.sp_uplv.queue("idle2", true);
    this.figure.leap();
    PlaySound("LevelUp");
    this.arrange();
    this.scheduleOnce(() => {
      this.enter(Stage.Listing);
      this.node_uplv.get(ClipPlayer)?.play();
    }, 0.5);
    this.scheduleOnce(() => this.attributes.lightUp(() => this.onAllShown()), 1);
  }

  private enter(stage: Stage): void {
    this.stage = stage;
    this.arrange();
  }

  private onAllShown(): void {
    this.enter(Stage.Risen);
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_NotifyCardUpLvAniOver);
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_Card_Level_Upgrade, this.staticId);
    // By then the next level may have come.
    const { level } = this;
    this.scheduleOnce(async () => {
      await this.milestones.announce(level, this.visible);
      this.showCardLevelGift(level);
    }, MOMENT);
  }

  /** With the level from which on it can be bought, an offer opens by itself. */
  private showCardLevelGift(level: number): void {
    const { item } = this;
    if (item && isGiftOpen(item) && conditionOf(item)?.CardLevel === level) this.onHeroDiscount();
  }

  async onHeroDiscount(): Promise<void> {
    const { item } = this;
    const offer = item && (await openPopup("prefab/HeroDiscountGift"));
    if (item) offer?.initData(item);
  }

  /** One step back: to all about the card, where what its new levels have brought flies in. */
  onExitUpLv(): void {
    if (this.stage === Stage.Normal) {
      this.onClickClosed();
      return;
    }
    this.resetCardData();
    this.attributes.showAll();
    this.showNormalElements();
    if (this.level === this.rewardedLevel) return;
    this.reward.fly(this.staticId, this.rewardedLevel, this.level);
    this.rewardedLevel = this.level;
    this.showRoleLevel();
  }

  private async showRoleLevel(): Promise<void> {
    const { level } = Role.Instance.RoleData;
    if (level <= this.roleLevel) return;
    this.roleLevel = level;
    const celebration = await openPopup("prefab/PlayerUpLevel", { showAction: false });
    celebration?.playRoleUpLevelEffect();
  }
}
