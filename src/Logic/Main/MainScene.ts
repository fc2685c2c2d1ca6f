import {
  addGradually,
  Component,
  isValid,
  keepAcrossScenes,
  load,
  MAX_Z_ORDER,
  type Node,
  type PageView,
  Prefab,
  runningScene,
  screen,
  whenDrawn,
} from "@/engine";
import {
  DefaultEnterPageType,
  FightFromWhichLayer,
} from "@/Logic/Alliance/AllianceCommonInterface";
import { HotspringManager } from "@/Logic/Alliance/hotspring/HotspringManager";
import { Role } from "@/Logic/Common/account/Role";
import type { ScrollNotice } from "@/Logic/Common/news/ScrollNotice";
import type { DeckLayer } from "@/Logic/DeckLayer/DeckLayer";
import { ShopMain } from "@/Logic/shop/ShopMain";
import { LoadResAsync } from "@/Logic/Utils/GameUtils/resources";
import { SdkManager } from "@/Logic/Utils/SdkManager";
import { PlaySound, Sound } from "@/Logic/Utils/Sound";
import { Ptl } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import { Analytics, CAEvtID, CAEvtName } from "@/Update/Analytics";
import { keepTrying } from "@/Update/keepTrying";
import { BattleLayer } from "./BattleLayer";
import { type Lobby, lobby, scrollNotice, setLobby, setScrollNotice } from "./lobby";
import type { NavigationButton } from "./NavigationButton";
import { NodeLayerName } from "./NodeLayerName";

interface Page {
  /** How the lobby remembers it, to open with it the next time. */
  readonly type: DefaultEnterPageType;
  /** Tells the tabs that the page shows. */
  arrive(tabs: NavigationButton): void;
  /** Opens the lobby with it, where that is more than an arrival. */
  enter?(tabs: NavigationButton): void;
  /** Something leads there though the page shows already: another part of it may be meant. */
  arriveAgain?(): void;
}

const pages: Readonly<Record<NodeLayerName, Page>> = {
  [NodeLayerName.ShopLayer]: {
    type: DefaultEnterPageType.ShopType,
    arrive: (tabs) => tabs.checkShop(),
  },
  [NodeLayerName.DeckLayer]: {
    type: DefaultEnterPageType.HeroType,
    arrive: (tabs) => tabs.checkDeck(),
    arriveAgain: () => Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_ResetDeckLayer),
  },
  [NodeLayerName.BattleLayer]: {
    type: DefaultEnterPageType.FightType,
    arrive: (tabs) => tabs.checkBattle(),
    enter: (tabs) => tabs.onClickBattle(false),
  },
  [NodeLayerName.Alliance]: {
    type: DefaultEnterPageType.SocialType,
    arrive: (tabs) => tabs.checkAlliance(),
  },
  [NodeLayerName.ChallengLayer]: {
    type: DefaultEnterPageType.ChallengeType,
    arrive: (tabs) => tabs.checkChallenge(),
    enter: (tabs) => tabs.onClickActivity(),
  },
  [NodeLayerName.SummonCard]: {
    type: DefaultEnterPageType.SummonCardType,
    arrive: (tabs) => tabs.checkSummonCard(),
    arriveAgain: () => Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_Show_SummonCard_layer),
  },
};

const names = Object.values(NodeLayerName);

/** Those that the lobby begins without. */
const laterPages = [
  NodeLayerName.ChallengLayer,
  NodeLayerName.Alliance,
  NodeLayerName.SummonCard,
  NodeLayerName.ShopLayer,
];

/** What is seen of a page at the very edge of the screen doesn't count. */
const EDGE = 5;

/**
 * The lobby: pages side by side, with the player's belongings above and the tabs below. It ends
 * with each fight and is made anew after it.
 */
export class MainScene extends Component implements Lobby {
  /** Null outside the lobby. */
  static get Instance(): MainScene | null {
    const running = lobby();
    return running instanceof MainScene ? running : null;
  }

  /** The banner of server notices: from the first lobby on, in every scene. */
  static get scrollNotice(): Node | null {
    return scrollNotice();
  }
  static set scrollNotice(node: Node | null) {
    setScrollNotice(node);
  }

  /** The top bar. */
  roleinfo!: Node;
  navigation!: NavigationButton;
  pageView!: PageView;
  /** The page that fights start from. */
  nodeBattle!: Node;
  /** The page of heroes and decks. */
  deck_script!: DeckLayer;
  scrollNoticeNode!: Prefab<ScrollNotice>;

  /** Until the battle page has shown, pages don't slide. */
  private battleShown = false;
  private touchEnabled = true;
  private horMoveEnabled = true;

  override onLoad(): void {
    setLobby(this);
    Sound.Instance.setFightEffectVolume(1);
    this.navigation.showPage = (page) => this.turnTo(page);
    this.pageView.node.on("page-turned", this.pagechange, this);
    this.pageView.node.on("scrolling", this.onScrolling, this);
    this.pageView.node.on("scroll-ended", this.onScrollEnded, this);
    this.node.on("capture:touch-start", hideTips, this);
    this.listen();
    this.addPages();
  }

  private listen(): void {
    Net.listenLoaclMessage(
      LOCAL_MESSAGE.LocalMsg_ShowNavigationNode,
      (inFront) => {
        this.navigation.node.zIndex = inFront ? 999 : -99;
      },
      this,
    );
    Net.listenLoaclMessage(
      LOCAL_MESSAGE.LocalMsg_ShowChallengeNode,
      () => {
        Analytics.Instance.EventSuccess(CAEvtID.EventTracking, CAEvtName.ClickActivity);
        const page = NodeLayerName.ChallengLayer;
        Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_SelecetNavigationBtn, page);
      },
      this,
    );
    Net.listenLoaclMessage(LOCAL_MESSAGE.EnablePageViewTouch, this.setPageViewScroll, this);
    Net.listenLoaclMessage(
      LOCAL_MESSAGE.GuideEnablePageViewEvent,
      (on) => {
        this.setPageViewScroll(on);
        this.setHorMoveEnabled(on);
      },
      this,
    );
    Net.listenLoaclMessage(
      LOCAL_MESSAGE.LocalMsg_ResumeDeckLayerDefault,
      () => {
        this.checkPageVisible();
        HotspringManager.getInstance().setAllianceHotStatus(false);
      },
      this,
    );
    Net.listenLoaclMessage(
      LOCAL_MESSAGE.CheckMainScenePage,
      () => {
        // A turn under way may lead elsewhere.
        this.pageView.stop();
        Net.pushLoaclMessage(LOCAL_MESSAGE.MainScenePage, this.currentPage);
      },
      this,
    );
    // With the login the client has forgotten it.
    Net.listenLoaclMessage(LOCAL_MESSAGE.LocalMsg_Reconnect, this.rememberPage, this);
  }

  /** The one that shows comes first, and the others while the player looks at the lobby. */
  private async addPages(): Promise<void> {
    const shown = FightFromWhichLayer.getInstance().DefaultEnterPageState;
    const isShown = (name: NodeLayerName) => pages[name].type === shown;
    for (const name of laterPages.filter(isShown)) await this.addPage(name);
    await whenDrawn();
    for (const name of laterPages) if (!isShown(name)) await this.addPage(name);
  }

  private async addPage(name: NodeLayerName): Promise<void> {
    if (!this.valid) return;
    const path = `prefab/${name}`;
    // On a line that is down it would be missing for as long as the lobby stands.
    await keepTrying(() => load(Prefab, path));
    const page = this.valid && (await LoadResAsync(path, Prefab));
    const place = this.valid && this.pageView.content?.child(name);
    if (!page || !place) return;
    const component = await addGradually(place, page);
    if (!(component instanceof ShopMain)) return;
    component.getInners();
    this.navigation.checkShopToggleIsCheck();
  }

  override start(): void {
    PlaySound("BGM_Main");
    this.battleShown = false;
    this.enterRememberedPage();
    this.checkPageVisible();
    const sdk = SdkManager.Instance;
    if (
      sdk.getChannelType() === tab.ChannelType.ChannelType_TikTok &&
      Role.Instance.IsGuideFinished()
    ) {
      sdk.setTikTokKFVisible(true);
      sdk.setRecoreVideoFlag(0);
    }
    this.addScrollNotice();
  }

  private enterRememberedPage(): void {
    const memory = FightFromWhichLayer.getInstance();
    const type = memory.DefaultEnterPageState;
    const page = names.map((name) => pages[name]).find((page) => page.type === type);
    if (page) (page.enter ?? page.arrive)(this.navigation);
    memory.DefaultEnterPageState = type;
  }

  private addScrollNotice(): void {
    if (isValid(MainScene.scrollNotice)) return;
    const { node } = this.scrollNoticeNode.instantiate();
    runningScene()?.addChild(node, MAX_Z_ORDER - 100);
    keepAcrossScenes(node);
    MainScene.scrollNotice = node;
    Net.request(Ptl.ScrollNoticeReq);
  }

  override onDestroy(): void {
    if (lobby() === this) setLobby(null);
  }

  // --- Pages ---

  private get currentPage(): NodeLayerName {
    const { currentPage } = this.pageView;
    return names.find((name) => name === currentPage?.name) ?? NodeLayerName.BattleLayer;
  }

  showNodeLayer(name: NodeLayerName): void {
    if (this.navigation.curindex === name) pages[name].arriveAgain?.();
    this.turnTo(name);
  }

  private turnTo(name: NodeLayerName): void {
    const isBattle = name === NodeLayerName.BattleLayer;
    if (this.battleShown) {
      this.pageView.turnTo(name);
      if (isBattle) Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_CheckNext_AutoPop);
      return;
    }
    this.pageView.turnTo(name, 0);
    this.checkPageVisible();
    this.battleShown = isBattle;
  }

  /** Another page shows, whatever turned to it. */
  pagechange(): void {
    const page = this.currentPage;
    BattleLayer.instance?.more.fold();
    pages[page].arrive(this.navigation);
    this.navigation.settleOn(page);
    this.rememberPage();
    Net.pushLoaclMessage(LOCAL_MESSAGE.MainScenePage, page);
  }

  /** For the lobby after the next fight. */
  private rememberPage(): void {
    FightFromWhichLayer.getInstance().DefaultEnterPageState = pages[this.currentPage].type;
  }

  private onScrolling(): void {
    if (!Role.Instance.IsGuideFinished()) return;
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_NotifyCleanWatchTime);
    this.checkPageVisible();
  }

  private onScrollEnded(): void {
    this.checkPageVisible();
    // The player may have held up a turn that a tab began.
    if (this.navigation.curindex !== this.currentPage) this.pagechange();
  }

  /** What can't be seen isn't drawn. */
  private checkPageVisible(): void {
    for (const page of this.pageView.pages) {
      const { x, width } = page.worldBox();
      page.opacity = x > screen.width - EDGE || x + width < EDGE ? 0 : 255;
    }
  }

  /** Whether the player can turn the pages. What is dragged on them stops it for a moment. */
  setPageViewScroll(enabled: boolean): void {
    this.touchEnabled = enabled;
    this.updateSwiping();
  }

  /** The same, for what takes longer. */
  setHorMoveEnabled(enabled: boolean): void {
    this.horMoveEnabled = enabled;
    this.updateSwiping();
  }

  private updateSwiping(): void {
    this.pageView.draggable = this.touchEnabled && this.horMoveEnabled;
  }

  // --- For other screens ---

  selectCard(uuid: string, challenge = false): void {
    if (challenge) Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_ChallengeDeck_onSelectCard, uuid);
    else this.deck_script.onSelectCard(uuid);
  }

  refreshDeckLayer(): void {
    this.deck_script.refreshTeam();
  }

  getRoleInfo(): Node {
    return this.roleinfo;
  }

  getBattleNode(): Node {
    return this.nodeBattle;
  }

  get showsSky(): boolean {
    const isMenuOpen = BattleLayer.instance?.more.gametipsnode.activeInTree ?? false;
    return this.currentPage === NodeLayerName.BattleLayer && !isMenuOpen;
  }

  getBottomNodeOfDeck(): Node {
    return this.navigation.getDeckToggleNode();
  }

  checkCurrentIsAlliancePage(): boolean {
    return this.navigation.checkCurrentIsAlliancePage();
  }
}

/** Before the touch itself does anything. */
function hideTips(): void {
  Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_HideRoleInfoResourcesTips);
  Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_NotifyClosedBoxTips);
}
