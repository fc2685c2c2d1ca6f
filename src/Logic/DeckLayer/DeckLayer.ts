import { Component, type Vec2 } from "@/engine";
import type { BattleMapStore } from "@/Logic/BattleMapStore/BattleMapStore";
import { ManagerNewBattleMap } from "@/Logic/BattleMapStore/ManagerNewBattleMap";
import { ManagerLocalChatMsg } from "@/Logic/Chat/ManagerLocalChatMsg";
import { collectCoreManager } from "@/Logic/CollectCore/collectCoreManager";
import { Role } from "@/Logic/Common/account/Role";
import { CardNodeState } from "@/Logic/Common/CommonInterface/constants.rules";
import { GetNewCard } from "@/Logic/Common/items/GetNewCard";
import { RedDotType, ReddotManager } from "@/Logic/Common/redDots/ReddotManager";
import { ManagerNewEmotionRedDot } from "@/Logic/EmotionStore/ManagerNewEmotionRedDot";
import { updateBiochemTechRed } from "@/Logic/Technology/technologyDots";
import { ShowTips } from "@/Logic/Utils/GameUtils";
import { openedPopup } from "@/Logic/Utils/GameUtils/popups";
import { Waiting } from "@/Logic/Utils/Waiting";
import { WaitingTag } from "@/Logic/Utils/WaitingTag";
import { Ptl, proto } from "@/Protocol/client_protocol";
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

  /** Of the deck that shows; it runs ahead of the player's current one until the server agrees. */
  private _teamIndex = 0;
  /** Another screen has set the deck, to be drawn when the page comes to front. */
  _teamIndexDirty = false;

  private aiGuideData: readonly proto.TutorialAIVideoRewardItem[] = [];

  override onLoad(): void {
    DeckLayer.decklayerInstance = this;
    this.placement.onDrop = (card, isLord, point) => {
      if (isLord) this.changeLord(card, point);
      else this.changeHero(card, point);
    };
    this.listen();
    this.setTeamIdx(Role.Instance.DeckIndex);
    this.draw();
    // Rewards present only what the player didn't have before.
    for (const { staticId } of Role.Instance.RoleData.items)
      if (tab.Data.CardTableByID.containsKey(staticId))
        GetNewCard.hasCardIds.set(staticId, staticId);
    this.checkNewEmotion();
    this.requestBattleMapInfo();
    Net.request(Ptl.GetTutorialAIVideoRewardReq);
    updateBiochemTechRed();
  }

  override onDestroy(): void {
    if (DeckLayer.decklayerInstance === this) DeckLayer.decklayerInstance = null;
  }

  private listen(): void {
    Net.listenLoaclMessage(LOCAL_MESSAGE.LocalMsg_ResetDeckLayer, this.onFront, this);
    Net.listenLoaclMessage(LOCAL_MESSAGE.LocalMsg_Reconnect, this.draw, this);
    Net.listenLoaclMessage(LOCAL_MESSAGE.LocalMsg_UpdateItemData, this.draw, this);
    Net.listenLoaclMessage(LOCAL_MESSAGE.LocalMsg_RefreshDevilInfo, this.refreshDevilsInfo, this);
    Net.listenLoaclMessage(LOCAL_MESSAGE.Localmsg_NextRightHeroID, this.showNextCard, this);
    Net.listen(Ptl.ChangeTeamIndexRsp, this.onChangeTeamIndexRsp, this);

    for (const event of [
      LOCAL_MESSAGE.LocalMsg_NewSeasonJustBeginning,
      LOCAL_MESSAGE.LocalMsg_RefreshGetNewBattleMap,
      LOCAL_MESSAGE.LocalMsg_Reconnect,
    ] as const) {
      Net.listenLoaclMessage(event, this.requestBattleMapInfo, this);
    }
    Net.listen(Ptl.GetBattleMapRsp, this.onGetBattleMapRsp, this);
    Net.listen(Ptl.GetTutorialAIVideoRewardRsp, this.onAiGuideData, this);
    Net.listen(Ptl.ChatSendShareCardsRsp, this.onShared, this);
  }

  // --- The deck that shows ---

  private get deck(): proto.DeckData | undefined {
    return Role.Instance.RoleData.decks[this._teamIndex];
  }

  getTeamIdx(): number {
    return this._teamIndex;
  }

  /** False if there is no such deck. Draws nothing. */
  setTeamIdx(index: number): boolean {
    const exists = Role.Instance.RoleData.decks[index] !== undefined;
    if (exists) this._teamIndex = index;
    return exists;
  }

  /** The player's choice. */
  onTeam(index: number): void {
    if (index !== this._teamIndex) this.selectTeam(index);
  }

  /** Shows another deck, and makes it the player's current one. */
  selectTeam(index: number): void {
    if (!this.setTeamIdx(index)) return;
    this.refreshTeam();
    Net.request(Ptl.ChangeTeamIndexReq, { deckIndex: index });
    Waiting.Show(WaitingTag.ChangeTeamIndex);
  }

  private onChangeTeamIndexRsp({ result }: proto.Msg_ChangeTeamIndexRsp): void {
    Waiting.Hide(WaitingTag.ChangeTeamIndex);
    if (result === proto.Msg_ChangeTeamIndexRsp.ErrorCode.Succeed)
      Role.Instance.DeckIndex = this._teamIndex;
  }

  private onShared({ result, channel, cd }: proto.Msg_ChatSendShareCardsRsp): void {
    const { Succeed, CD } = proto.Msg_ChatSendShareCardsRsp.ErrorCode;
    if (result === CD) ShowTips("ChatCD");
    if (result !== Succeed) return;
    ShowTips("ChatShareCardSuccessTip");
    if (channel === proto.ChatChannelType.WorldChannel)
      ManagerLocalChatMsg.getInstance().ChatCD = cd;
  }

  /** The deck is another one, or has changed. */
  refreshTeam(): void {
    this.draw();
    this.team.fadeIn();
  }

  private draw(): void {
    const { deck } = this;
    if (!deck) return;
    this.team.show(deck, this._teamIndex);
    this.lists.show(deck);
    this.actions.deckIndex = this._teamIndex;
  }

  private refreshDevilsInfo(lord: string): void {
    if (!this.deck) return;
    this.deck.lord = lord;
    this.draw();
  }

  /** The player comes to this page. */
  private onFront(): void {
    this.lists.scroll_view.stop();
    const { showCoreUpgrade } = collectCoreManager;
    collectCoreManager.showCoreUpgrade = false;
    this.tabs.switchToggle(ToggleType.ToggleType_Card);
    if (showCoreUpgrade) this.tabs.choose(ToggleType.ToggleType_Recommend);
    if (this._teamIndexDirty) this.draw();
    this._teamIndexDirty = false;
  }

  // --- Other cards for it ---

  /** The player wants an owned card in the deck, and chooses its place next. */
  onSelectCard(uuid: string): void {
    this.placement.onSelectCard(uuid);
  }

  private changeHero(cardUuid: string, point: Vec2): void {
    const cardIndex = this.team.placeAt(point);
    if (cardIndex < 0) return;
    const deckIndex = this._teamIndex;
    Net.request(Ptl.ChangeDecksReq, { deckIndex, cardIndex, cardUuid });
  }

  private changeLord(cardUUID: string, point: Vec2): void {
    if (!this.team.isLordAt(point)) return;
    const deckIndex = Role.Instance.DeckIndex;
    Net.request(Ptl.SetLordReq, { deckIndex, cardUUID });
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

  // --- For the shop and the guide to heroes ---

  requestBattleMapInfo(): void {
    if (!Role.Instance.IsGuideFinished()) return;
    Net.request(Ptl.GetBattleMapReq);
  }

  private onGetBattleMapRsp({ alreadyHoldMaps }: proto.Msg_GetBattleMapRsp): void {
    const news = ManagerNewBattleMap.getInstance();
    if (alreadyHoldMaps.some((id) => news.checkIsNewMap(id)))
      ReddotManager.getInstance().UpdateRedDot(RedDotType.HasNewMap, true);
    if (this.tabs.isShown(ToggleType.ToggleType_FightSkin))
      this.battleMaps.initData(alreadyHoldMaps);
    // The shop offers the map of the season to those who don't have it.
    const { fightId } = Role.Instance.RoleData.rankData;
    const map = tab.Data.BattleMapTable.find(({ SeasonID }) => SeasonID === fightId);
    if (map && !alreadyHoldMaps.includes(map.ID))
      Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_ShopBattleMapShop, map.ID);
  }

  private onAiGuideData({ result, videoReward }: proto.Msg_GetTutorialAIVideoRewardRsp): void {
    if (result !== proto.CommonErrorCode.Succeed) return;
    this.aiGuideData = videoReward;
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_refreshAiguideList);
  }

  getAiGuideData(): readonly proto.TutorialAIVideoRewardItem[] {
    return this.aiGuideData;
  }
}

const staticIdOf = (card: string | number | null): number | undefined =>
  typeof card === "string"
    ? Role.Instance.RoleItemAtrr.getItemByUUID(card)?.staticId
    : (card ?? undefined);
