/*
 * Keeps the lobby's tabs, the chosen page and the shown page in step. A tap runs a handler that
 * passes the gate, if there is one, then turns the lobby through showPage and moves curindex. When
 * the lobby reports an arrival, the check methods run the same handlers, but only if the tab
 * wasn't marked yet, so a tap isn't handled twice. After that settleOn has the last word, as a
 * swipe may lead past a gate. MainScene has to set showPage before tabs can turn anything.
 */
import { Component, type Node, type Sprite, type Toggle } from "@/engine";
import {
  DefaultEnterPageType,
  FightFromWhichLayer,
} from "@/Logic/Alliance/AllianceCommonInterface";
import { Role } from "@/Logic/Common/account/Role";
import { CheckFunctionIsOpenWithTip, checkSeasonLevel } from "@/Logic/Common/CommonInterface";
import type { RedDot } from "@/Logic/Common/redDots/RedDot";
import { RedDotType, ReddotManager } from "@/Logic/Common/redDots/ReddotManager";
import { ShopToggle } from "@/Logic/shop/ShopToggle";
import { ShowTips, ShowTipsOfCustomString, setTexture } from "@/Logic/Utils/GameUtils";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import type { PayloadOf } from "@/Protocol/LocalPayload";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import { Analytics, CAEvtID, CAEvtName } from "@/Update/Analytics";
import { NodeLayerName } from "./NodeLayerName";

const { FightType, SocialType, ChallengeType, SummonCardType } = DefaultEnterPageType;

/**
 * MainScene opens with this page the next time. What a handler writes here is provisional: once a
 * page has arrived, MainScene writes that page's type over it.
 */
function remember(page: DefaultEnterPageType): void {
  FightFromWhichLayer.getInstance().DefaultEnterPageState = page;
}

/**
 * The tabs of the lobby. A tab may refuse; then the one before is marked again. Each tells its page
 * that it was chosen, and the others that they were left.
 */
export class NavigationButton extends Component {
  toggleShop!: Toggle;
  toggleDeck!: Toggle;
  toggleBattle!: Toggle;
  toggleAlliance!: Toggle;
  toggleSummonCard!: Toggle;
  toggleChalleng!: Toggle;

  spr_shop_reddot!: RedDot;
  spr_deck_reddot!: RedDot;
  spr_alliance_reddot!: RedDot;
  node_summon_card_reddot!: RedDot;
  node_challang_reddot!: RedDot;

  /** The challenge that runs, on its tab. */
  challengenode!: Node;
  challengeIcon!: Sprite;

  /** Turns the lobby to a page. */
  showPage: (page: NodeLayerName) => void = () => {};

  /** The page that counts as chosen. */
  curindex = NodeLayerName.BattleLayer;

  override onLoad(): void {
    // Hidden until setChallengeIcon finds a challenge to show.
    this.challengenode.active = false;
    Net.listenLoaclMessage(LOCAL_MESSAGE.LocalMsg_JumpShop, this.onClickShopForJump, this);
    Net.listenLoaclMessage(LOCAL_MESSAGE.LocalMsg_SetChallengeIcon, this.setChallengeIcon, this);
    this.watchReddots();
  }

  // --- Taps ---

  onTouchShop(): void {
    // The page turns in any case that the gate allows, as onClickShop runs first. Only the scroll
    // to the daily offer depends on the flag of the dot.
    if (!this.onClickShop() || !this.spr_shop_reddot.isFlagged) return;
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_Select_ShopToggle, ShopToggle.tog0);
    const offer = { nodename: "node_everyday_select", offsetY: 0 };
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_Shop_ScrollToContentNode, offer);
  }

  onClickShop(): boolean {
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_NotifyCloseCopyDeck);
    // If the gate refuses, this stays, and the next lobby opens with the battle page. If it lets
    // the player in, the arrival replaces it with the shop.
    remember(FightType);
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_ResumeDeckLayerDefault);
    if (this.refusesNewcomer()) return false;
    Analytics.Instance.EventSuccess(CAEvtID.EventTracking, CAEvtName.ClickShop);
    this.turnTo(NodeLayerName.ShopLayer);
    return true;
  }

  /** Something sends the player to a part of the shop. */
  private onClickShopForJump(part: PayloadOf<LOCAL_MESSAGE.LocalMsg_JumpShop>): void {
    // No tap has marked the tab here, so it is done by hand. The part is announced below even
    // after a refusal.
    if (this.onClickShop()) this.toggleShop.checked = true;
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_AutoScrollAssignPos, part);
  }

  onClickDeck(): void {
    remember(FightType);
    this.turnTo(NodeLayerName.DeckLayer);
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_ResetDeckLayer);
  }

  /**
   * MainScene passes false when the lobby opens with this page; a tap or a swipe asks for the
   * season info again.
   */
  onClickBattle(refresh = true): void {
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_NotifyCloseCopyDeck);
    remember(FightType);
    this.turnTo(NodeLayerName.BattleLayer);
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_ResumeDeckLayerDefault);
    if (refresh) this.refreshSeasonInfo();
  }

  onClickAlliance(): void {
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_NotifyCloseCopyDeck);
    // Written before the gate, unlike for the shop: after a refusal the next lobby still tries
    // this page, and the gate decides again.
    remember(SocialType);
    if (this.refusesNewcomer() || this.curindex === NodeLayerName.Alliance) return;
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_ResumeDeckLayerDefault);
    this.turnTo(NodeLayerName.Alliance);
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_NotifyOpenAlliance);
  }

  /**
   * Nothing is remembered on a refusal, since that happens only in onClickActivity. The lobby
   * calls that one directly when it opens with the page, so this gate is for taps alone.
   */
  onClickChalleng(): void {
    const gate = CheckFunctionIsOpenWithTip(tab.OpenFunctionName.OpenFunctionName_ChapterPass);
    if (gate.bArrive) {
      this.onClickActivity();
      return;
    }
    ShowTipsOfCustomString(gate.tip);
    this.mark(this.curindex);
  }

  /** The challenge tab, past its gate. */
  onClickActivity(): void {
    remember(ChallengeType);
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_NotifyCloseCopyDeck);
    // Also if a swipe has led there.
    Role.Instance.enterChallenges();
    ReddotManager.getInstance().UpdateRedDot(RedDotType.ChanllgeActive_Refresh_Red, false);
    const page = NodeLayerName.ChallengLayer;
    // What stands above also has to happen on an arrival by swipe. There checkChallenge has set
    // curindex already, so the event, the messages and the turn below are left out.
    if (this.curindex === page) return;
    Analytics.Instance.EventSuccess(CAEvtID.EventTracking, CAEvtName.ClickActivity);
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_ResumeDeckLayerDefault);
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_SelecetNavigationBtn, page);
    // When the lobby opens with this page, no tap has marked the tab.
    this.mark(page);
    this.turnTo(page);
  }

  onClickSummonCard(): void {
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_NotifyCloseCopyDeck);
    remember(SummonCardType);
    // A second press ends here. To show the layer again on the page itself, MainScene sends the
    // message below from arriveAgain.
    if (this.refusesNewcomer() || this.curindex === NodeLayerName.SummonCard) return;
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_ResumeDeckLayerDefault);
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_Show_SummonCard_layer);
    this.turnTo(NodeLayerName.SummonCard);
  }

  /** Some pages open with the first grade, and stay open. */
  private refusesNewcomer(): boolean {
    if (checkSeasonLevel(1)) return false;
    ShowTips("OpenConditionOfRankLv");
    // The tap has moved the mark already, but curindex still holds the page before. From the
    // battle page, a refused tap on the shop marks the shop and then the battle tab again.
    this.mark(this.curindex);
    return true;
  }

  /**
   * Gates must be passed before this: once curindex has moved, a refusal can't find the way back
   * to the former tab.
   */
  private turnTo(page: NodeLayerName): void {
    this.showPage(page);
    this.curindex = page;
  }

  // --- The lobby opens with a page, or has turned to one by itself ---

  checkShop(): void {
    if (this.mark(NodeLayerName.ShopLayer)) this.onClickShop();
  }

  checkDeck(): void {
    // After a swipe the tab is unmarked and the whole handler runs. After a tap it has run
    // already, and only the recommendations are refreshed.
    if (this.mark(NodeLayerName.DeckLayer)) this.onClickDeck();
    else Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_RefreshRecommendLayer);
  }

  checkBattle(): void {
    if (this.mark(NodeLayerName.BattleLayer)) this.onClickBattle();
  }

  checkAlliance(): void {
    if (this.mark(NodeLayerName.Alliance)) this.onClickAlliance();
  }

  checkChallenge(): void {
    const page = NodeLayerName.ChallengLayer;
    // The player hasn't pressed anything: the page is there already.
    this.curindex = page;
    // A tapped tab is marked already, and its handler has done all this.
    if (!this.mark(page)) return;
    this.onClickActivity();
    // With curindex set above, onClickActivity returns before it would send this itself.
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_SelecetNavigationBtn, page);
  }

  checkSummonCard(): void {
    if (this.mark(NodeLayerName.SummonCard)) this.onClickSummonCard();
  }

  /** Whatever its gate says, this page shows now. */
  settleOn(page: NodeLayerName): void {
    // Has to come after the check methods, which may have put the mark back. A newcomer who swipes
    // from the challenges to the alliance is refused there, and the challenge tab is marked again;
    // this marks the alliance after all.
    this.curindex = page;
    this.mark(page);
    this.checkShopToggleIsCheck();
  }

  /** False if the tab was marked already. */
  private mark(page: NodeLayerName): boolean {
    const toggle = this.toggleDict[page];
    if (toggle.checked) return false;
    toggle.checked = true;
    return true;
  }

  /**
   * Put together at each use, since the toggles are assigned only after construction. The Record
   * type demands a tab for every page.
   */
  private get toggleDict(): Record<NodeLayerName, Toggle> {
    return {
      [NodeLayerName.ShopLayer]: this.toggleShop,
      [NodeLayerName.DeckLayer]: this.toggleDeck,
      [NodeLayerName.BattleLayer]: this.toggleBattle,
      [NodeLayerName.Alliance]: this.toggleAlliance,
      [NodeLayerName.SummonCard]: this.toggleSummonCard,
      [NodeLayerName.ChallengLayer]: this.toggleChalleng,
    };
  }

  // --- For the pages ---

  checkCurrentIsAlliancePage(): boolean {
    return this.toggleAlliance.checked;
  }

  getDeckToggleNode(): Node {
    return this.toggleDeck.node;
  }

  refreshSeasonInfo(): void {
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_RereshSeasonInfo);
  }

  /** The shop plays its emotes only while it shows. */
  checkShopToggleIsCheck(): void {
    // MainScene calls this too when the shop has been added, as a shop that loads late has missed
    // the earlier message.
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_SetPlayEmotionTimer, this.toggleShop.checked);
  }

  private setChallengeIcon(): void {
    const id = Role.Instance.challengeData?.challengeData?.challengeId;
    // Without an id, or with one that the table doesn't know, the icon is hidden and its picture
    // left alone.
    const challenge = id && tab.Data.ChallengeTableByID.getValue(id);
    this.challengenode.active = Boolean(challenge);
    if (challenge) setTexture(this.challengeIcon, challenge.ChalIcon);
  }

  /**
   * A dot shows while at least one of its types is on, so a new mark for a page has to be listed
   * with its tab here.
   */
  private watchReddots(): void {
    this.spr_shop_reddot.watch(RedDotType.ShopPage2_Week_Free, RedDotType.HeroIllustrate_Gift_Red);
    this.node_summon_card_reddot.watch(RedDotType.NewCardSummon_Red);
    this.spr_deck_reddot.watch(
      RedDotType.HasNewCard,
      RedDotType.HasNewCardSkin,
      RedDotType.NewTalent,
      RedDotType.HasNewMap,
      RedDotType.HasNewEmotion,
      RedDotType.CoreUpgrade_Red,
      RedDotType.PetRed_New,
      RedDotType.BiochemRed,
    );
    this.node_challang_reddot.watch(
      RedDotType.ChanllgeActive_Refresh_Red,
      RedDotType.ArenaContest_CntRed,
      RedDotType.ArenaContest_LogRed,
      RedDotType.ArenaShop_FreeRed,
    );
    this.spr_alliance_reddot.watch(
      RedDotType.AllianceApplyInfo,
      RedDotType.NewAllianceInnerMsg,
      RedDotType.NewAlliance_JuanXian_AD,
      RedDotType.AllianceShop_Free_Red,
      RedDotType.AllianceStudyRed,
      RedDotType.NewFriendApply,
      RedDotType.GameClub_Red,
      RedDotType.Farm_Red,
      RedDotType.FarmBlackMarketRed,
      RedDotType.FarmStoreRed,
      RedDotType.FarmLvGiftRed,
    );
    // The shop and summon dots also take flags by name, straight from messages and not through a
    // RedDotType.
    Net.listenLoaclMessage(
      LOCAL_MESSAGE.LocalMsg_SetShopReddotVisible,
      ({ name, bshow }) => this.spr_shop_reddot.setFlag(name, bshow),
      this,
    );
    Net.listenLoaclMessage(
      LOCAL_MESSAGE.LocalMsg_UpdateSummonCardBtnReddot,
      ({ pos, bred }) => this.node_summon_card_reddot.setFlag(pos, bred),
      this,
    );
  }
}
