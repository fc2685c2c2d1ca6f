import { Component, type Node, type ScrollView } from "@/engine";
import { forEachAccount, ofDevice } from "@/Logic/Common/account/account";
import { Role } from "@/Logic/Common/account/Role";
import { RedDot } from "@/Logic/Common/redDots/RedDot";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";

/* The columns at the sides of the home page, into which its small buttons fold. */

/** Offers, events and tasks, from the top. */
export enum ButtonName_Left {
  recharge = "recharge",
  task = "task",
  SeasonSign = "SeasonSign",
  Activity = "Activity",
  CardLvGift = "CardLvGift",
  heroload = "heroload",
  Rainbow = "Rainbow",
  Achievement = "Achievement",
  SevenSignIn = "SevenSignIn",
  LimitBagGift = "LimitBagGift",
  OverBagGift = "OverBagGift",
  DiscountsGiftBag = "DiscountsGiftBag",
  OneYuanToBuy = "OneYuanToBuy",
  SpecialRate = "SpecialRate",
  CumulativeGift = "CumulativeGift",
  SevenAdvert = "SevenAdvert",
  SpringFestival = "SpringFestival",
  WuYi = "WuYi",
  TreasureDraw = "TreasureDraw",
  FlyKnife = "FlyKnife",
  RedEnvelope = "RedEnvelope",
  Question = "Question",
}

/** All else. */
export enum ButtonName_Right {
  HeroIllustrate = "HeroIllustrate",
  CollectCore = "CollectCore",
  WorldBoss = "WorldBoss",
  mail = "mail",
  BattleLive = "BattleLive",
  RankingList = "RankingList",
  ChangeCard = "ChangeCard",
  BoxSpeedUp = "BoxSpeedUp",
  InviteFriend = "InviteFriend",
  InviteEveryDay = "InviteEveryDay",
  GameClub = "GameClub",
  QQGameClub = "QQGameClub",
  QQClientTask = "QQClientTask",
  QQSaveToDesktop = "QQSaveToDesktop",
}

/** Which buttons have something new: their column tells it while they are out of sight. */
export let QV_ButtonRedMap: Map<string, boolean>;
forEachAccount(() => (QV_ButtonRedMap = new Map()));

export function updateLeftRed(name: ButtonName_Left, red: boolean): void {
  QV_ButtonRedMap.set(name, red);
  Net.pushLoaclMessage(LOCAL_MESSAGE.localMsg_ButtonGroups_LeftRed);
}

export function updateRightRed(name: ButtonName_Right, red: boolean): void {
  QV_ButtonRedMap.set(name, red);
  Net.pushLoaclMessage(LOCAL_MESSAGE.localMsg_ButtonGroups_RightRed);
}

/** For whoever has shown or hidden a button of that column. */
export function refreshLeftList(): void {
  Net.pushLoaclMessage(LOCAL_MESSAGE.localMsg_ButtonGroups_RefreshLeftContent);
}

export function refreshRightList(): void {
  Net.pushLoaclMessage(LOCAL_MESSAGE.localMsg_ButtonGroups_RefreshRightContent);
}

/** By column: 1 for a folded one. It stays so until the client ends. */
const folds = ofDevice(() => new Map<string, 0 | 1>());

/** How high a folded column is, which shows one button, and an open one at most. */
const FOLDED = 84;
const TALLEST = 632;

/** The room that the button takes which folds the column, and that above the others. */
export const HANDLE = 40;
export const RIM = 8;

/** Between two buttons. */
export const GAP = 2;

/** Where not all have room, the last one shows by half: there is more, and no text is cut. */
const PITCH = FOLDED + GAP;
const readable = (room: number): number => (Math.floor(room / PITCH + 0.5) - 0.5) * PITCH;

/** A column of buttons that folds. Its node is as high as it may become. */
export class ButtonGroups extends Component {
  scroll_view!: ScrollView;
  /** The ground, with the button that folds the column. */
  view!: Node;
  /** Shown while it is folded, and while it isn't. */
  pailie_jiantou1!: Node;
  pailie_jiantou2!: Node;
  btnRed!: Node;

  open = true;
  qv_RedKeys: readonly string[] = [];
  statusKey = "";
  /** Seconds until it shows: by then the server has told what there is. */
  delayTime = 1;

  override onLoad(): void {
    this.open = folds().get(this.statusKey) !== 1;
    this.node.opacity = 0;
    this.node.on("resized", this.setViewShow, this);
    this.scroll_view.node.on("scrolling", this.updateRed, this);
    this.node.active = Role.Instance.IsOpenSeasonPage();
  }

  override start(): void {
    this.setViewShow();
    this.scheduleOnce(() => {
      this.node.opacity = 255;
    }, this.delayTime);
  }

  setViewShow(): void {
    const { scroll_view: buttons, view } = this;
    buttons.stop();
    buttons.scrollTo("top");
    const { content } = buttons;
    const room = Math.min(TALLEST, this.node.height - HANDLE - RIM);
    const wanted = this.open ? (content?.height ?? 0) : FOLDED;
    buttons.node.height = wanted > room ? readable(room) : wanted;
    buttons.draggable = wanted > room;
    view.height = RIM + buttons.node.height + HANDLE;
    view.active = content?.children.some(({ active }) => active) ?? false;
    this.pailie_jiantou1.active = !this.open;
    this.pailie_jiantou2.active = this.open;
    this.updateRed();
  }

  onClick(): void {
    this.open = !this.open;
    this.setViewShow();
    folds().set(this.statusKey, this.open ? 0 : 1);
  }

  /** What can be seen speaks for itself. */
  updateRed(): void {
    this.btnRed.active = this.qv_RedKeys.some(
      (key) => QV_ButtonRedMap.get(key) && (!this.open || this.isBeyondEdge(key)),
    );
  }

  private isBeyondEdge(key: string): boolean {
    const { content, node: window } = this.scroll_view;
    const dot = content?.child(`btn${key}`)?.getBelow(RedDot)?.node;
    return dot?.activeInTree === true && !window.contains(dot.toWorld());
  }
}

export class ButtonGroups_Left extends ButtonGroups {
  override onLoad(): void {
    this.statusKey = `${Role.Instance.ID}_ButtonGroups_Left`;
    this.qv_RedKeys = Object.values(ButtonName_Left);
    super.onLoad();
    const { localMsg_ButtonGroups_LeftRed, localMsg_ButtonGroups_RefreshLeftContent } =
      LOCAL_MESSAGE;
    Net.listenLoaclMessage(localMsg_ButtonGroups_LeftRed, this.updateRed, this);
    Net.listenLoaclMessage(localMsg_ButtonGroups_RefreshLeftContent, this.setViewShow, this);
  }
}

export class ButtonGroups_Right extends ButtonGroups {
  override onLoad(): void {
    this.statusKey = `${Role.Instance.ID}_ButtonGroups_Right`;
    this.qv_RedKeys = Object.values(ButtonName_Right);
    super.onLoad();
    const { localMsg_ButtonGroups_RightRed, localMsg_ButtonGroups_RefreshRightContent } =
      LOCAL_MESSAGE;
    Net.listenLoaclMessage(localMsg_ButtonGroups_RightRed, this.updateRed, this);
    Net.listenLoaclMessage(localMsg_ButtonGroups_RefreshRightContent, this.setViewShow, this);
  }
}
