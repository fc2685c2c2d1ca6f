import { Component, type Vec2 } from "@/engine";
import type { BattleMapStore } from "@/Logic/BattleMapStore/BattleMapStore";
import { collectCoreManager } from "@/Logic/CollectCore/collectCoreManager";
import { chooseDeck, chosenDeck } from "@/Logic/Common/account/chosenDeck";
import { Role } from "@/Logic/Common/account/Role";
import { CardNodeState } from "@/Logic/Common/CommonInterface/constants.rules";
import { GetNewCard } from "@/Logic/Common/items/GetNewCard";
import { RedDotType, ReddotManager } from "@/Logic/Common/redDots/ReddotManager";
import { ManagerNewEmotionRedDot } from "@/Logic/EmotionStore/ManagerNewEmotionRedDot";
import { updateBiochemTechRed } from "@/Logic/Technology/technologyDots";
import { openedPopup } from "@/Logic/Utils/GameUtils/popups";
import { Waiting } from "@/Logic/Utils/Waiting";
import { WaitingTag } from "@/Logic/Utils/WaitingTag";
import { Ptl, type proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import type { CardLists } from "./CardLists";
import type { CardPlacement } from "./CardPlacement";
import type { DeckActions } from "./DeckActions";
import { type DeckTabs, ToggleType } from "./DeckTabs";
import { steppingOrder } from "./deckCards";
import type { ShownDeck } from "./ShownDeck";

const { CARD_NODE_STATE_IN_TEAM, CARD_NODE_STATE_OWN, CARD_NODE_STATE_UNOWN } = CardNodeState;

/** The lobby's page of heroes and decks. */
export class DeckLayer extends Component {
  /** Null outside the lobby. */
  static decklayerInstance: DeckLayer | null = null;

  /** What the card detail shows: the id of an owned item, or that of a card. */
  static decklayerCurrentCardId: string | number | null = null;

  tabs!: DeckTabs;
  team!: ShownDeck;
  lists!: CardLists;
  battleMaps!: BattleMapStore;
  placement!: CardPlacement;
  actions!: DeckActions;

  override onLoad(): void {
    DeckLayer.decklayerInstance = this;
    this.placement.onDrop = (card, isLord, point) => {
      if (isLord) this.changeLord(card, point);
      else this.changeHero(card, point);
    };
    this.listen();
    this.draw();
    // Rewards present only what the player didn't have before.
    for (const { staticId } of Role.Instance.RoleData.items)
      if (tab.Data.CardTableByID.containsKey(staticId))
        GetNewCard.hasCardIds.set(staticId, staticId);
    // What is new behind the tabs.
    this.checkNewEmotion();
    updateBiochemTechRed();
    Net.pushLoaclMessage(LOCAL_MESSAGE.localMsg_PetRed_ChackNew);
  }

  override onDestroy(): void {
    if (DeckLayer.decklayerInstance === this) DeckLayer.decklayerInstance = null;
  }

  private listen(): void {
    Net.listenLoaclMessage(LOCAL_MESSAGE.LocalMsg_ResetDeckLayer, this.onFront, this);
    // The answer to a purchase may have got lost.
    Net.listenLoaclMessage(LOCAL_MESSAGE.LocalMsg_Reconnect, this.checkNewEmotion, this);
    Net.listenLoaclMessage(LOCAL_MESSAGE.LocalMsg_UpdateItemData, this.draw, this);
    Net.listenLoaclMessage(LOCAL_MESSAGE.LocalMsg_RefreshDevilInfo, this.onNewLord, this);
    // Heroes that are still to be won tell from which grade on.
    Net.listenLoaclMessage(LOCAL_MESSAGE.LocalMsg_RoleGradeChanged, this.draw, this);
    Net.listenLoaclMessage(LOCAL_MESSAGE.Localmsg_NextRightHeroID, this.showNextCard, this);
    const { node_devil_info_panel } = this.team;
    Net.listenLoaclMessage(
      LOCAL_MESSAGE.LocalMsg_OpenTalent,
      () => node_devil_info_panel.openTalents(),
      this,
    );
  }

  // --- The deck that shows ---

  private get deck(): proto.DeckData | undefined {
    return Role.Instance.RoleData.decks[this.getTeamIdx()];
  }

  getTeamIdx(): number {
    return chosenDeck();
  }

  /** The player's choice. */
  onTeam(index: number): void {
    if (index !== this.getTeamIdx()) this.selectTeam(index);
  }

  /** Shows another deck, and makes it the player's current one. */
  selectTeam(index: number): void {
    if (!Role.Instance.RoleData.decks[index]) return;
    chooseDeck(index);
    Waiting.Show(WaitingTag.ChangeTeamIndex);
    this.refreshTeam();
  }

  /** The deck is another one, or has changed. */
  refreshTeam(): void {
    this.draw();
    this.team.fadeIn();
  }

  private draw(): void {
    const { deck } = this;
    if (!deck) return;
    this.team.show(deck, this.getTeamIdx());
    this.lists.show(deck);
    this.actions.deckIndex = this.getTeamIdx();
  }

  private onNewLord(): void {
    this.draw();
    this.team.playSwitchDevilEffect();
  }

  /** The player comes to this page. */
  private onFront(): void {
    this.lists.scroll_view.stop();
    this.placement.cleanTouchInfo();
    const { showCoreUpgrade } = collectCoreManager;
    collectCoreManager.showCoreUpgrade = false;
    this.tabs.switchToggle(ToggleType.ToggleType_Card);
    if (showCoreUpgrade) this.tabs.choose(ToggleType.ToggleType_Recommend);
    // Another screen may have chosen or bought a deck.
    this.draw();
  }

  // --- Other cards for it ---

  /** The player wants an owned card in the deck, and chooses its place next. */
  onSelectCard(uuid: string): void {
    this.placement.onSelectCard(uuid);
  }

  private changeHero(cardUuid: string, point: Vec2): void {
    const cardIndex = this.team.placeAt(point);
    if (cardIndex < 0) return;
    const deckIndex = this.getTeamIdx();
    Net.request(Ptl.ChangeDecksReq, { deckIndex, cardIndex, cardUuid });
  }

  private changeLord(cardUUID: string, point: Vec2): void {
    if (!this.team.isLordAt(point)) return;
    Net.request(Ptl.SetLordReq, { deckIndex: this.getTeamIdx(), cardUUID });
  }

  // --- The card detail goes from card to card ---

  private showNextCard(way: 1 | -1): void {
    const detail = openedPopup("prefab/CardDetail");
    const { deck } = this;
    const { cards } = this.lists;
    if (!detail || !deck || !cards || !this.isInFront()) return;
    const order = steppingOrder(deck, cards);
    const shown = staticIdOf(DeckLayer.decklayerCurrentCardId);
    const card = order[order.findIndex((other) => staticIdOf(other) === shown) + way];
    if (card === undefined) return;

    const item = Role.Instance.RoleItemAtrr.getItemByStaticID(staticIdOf(card) ?? 0);
    const isInDeck = item && [...deck.deckItems, deck.lord].includes(item.id);
    const ownState = isInDeck ? CARD_NODE_STATE_IN_TEAM : CARD_NODE_STATE_OWN;
    detail.setCardUUID(item?.id ?? "");
    detail.setCardData(card, item ? ownState : CARD_NODE_STATE_UNOWN, item?.level);
    detail.showSelfCores(true);
  }

  /** The lobby hides the pages that are off the screen. */
  private isInFront(): boolean {
    return this.node.activeInTree && this.node.parent?.opacity === 255;
  }

  private checkNewEmotion(): void {
    const news = ManagerNewEmotionRedDot.getInstance();
    if (Role.Instance.RoleData.emotions.some((id) => news.checkIsNewEmotion(id)))
      ReddotManager.getInstance().UpdateRedDot(RedDotType.HasNewEmotion, true);
  }
}

const staticIdOf = (card: string | number | null): number | undefined =>
  typeof card === "string"
    ? Role.Instance.RoleItemAtrr.getItemByUUID(card)?.staticId
    : (card ?? undefined);
