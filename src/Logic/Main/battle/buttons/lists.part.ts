/*
 * Holds the two tables that describe the buttons at the left and right of the home page, and
 * builds the buttons from them. Each add function walks the names of its column, takes the line
 * for each name and hands it to addSideButton with a small Column object. Through that object the
 * button asks for a new layout when it is enabled or disabled, and its dot reports red or not red.
 * The tables hold no state; what shows is decided later, by the components, by feature checks or
 * by a manager named in `shownBy`.
 */
import type { Node } from "@/engine";
import { AchievementButton } from "@/Logic/Achievement/AchievementButton";
import { SevenAdvertButton } from "@/Logic/Activity/SevenAdvert/SevenAdvertButton";
import { SevenSignInButton } from "@/Logic/Activity/SevenSignIn/SevenSignInButton";
import { SpringFestivalButton } from "@/Logic/Activity/SpringFestival/SpringFestivalButton";
import { ActivityButton } from "@/Logic/Activity/window/ActivityButton";
import { QQSaveToDesktopButton } from "@/Logic/AddAppToDesktop/QQSaveToDesktopButton";
import { LiveRoomsEntry } from "@/Logic/BattleLive/LiveRoomsEntry";
import { CardLvGiftButton } from "@/Logic/CardLvGift/CardLvGiftButton";
import { RedDotType } from "@/Logic/Common/redDots/RedDotType";
import { CumulativeGiftButton } from "@/Logic/CumulativeGift/CumulativeGiftButton";
import { HeroRoadButton } from "@/Logic/DayTasks/HeroLoad/HeroRoadButton";
import { MayDayButton } from "@/Logic/DayTasks/WuYi/MayDayButton";
import { QQGameClubButton } from "@/Logic/GameClub/QQGameClubButton";
import { InviteButton } from "@/Logic/InviteFriends/InviteButton";
import { InviteEveryDayButton } from "@/Logic/InviteFriends/InviteEveryDayButton";
import { FunctionDataManager } from "@/Logic/Main/FunctionDataManager";
import { ChargeButton } from "@/Logic/NewPlayerGiftBag/ChargeButton";
import { DiscountsButton } from "@/Logic/Offers/DiscountsButton";
import { LimitBagGiftButton } from "@/Logic/Offers/LimitBagGiftButton";
import { OneYuanButton } from "@/Logic/Offers/OneYuanButton";
import { OverBagGiftButton } from "@/Logic/Offers/OverBagGiftButton";
import { SpecialRateButton } from "@/Logic/Offers/SpecialRateButton";
import { QQClientTaskButton } from "@/Logic/QQTasks/QQClientTaskButton";
import { QuestionButton } from "@/Logic/QuestionnaireSurvey/QuestionButton";
import { RainbowButton } from "@/Logic/RainbowTask/RainbowButton";
import { RankingListButton } from "@/Logic/Ranking/RankingListButton";
import { SeasonSignButton } from "@/Logic/SeasonSign/SeasonSignButton";
import { TaskButton } from "@/Logic/Task/TaskButton";
import { SdkManager } from "@/Logic/Utils/SdkManager";
import { WorldBossButton } from "@/Logic/WorldBoss/WorldBossButton";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { tab } from "@/Table/table_gen";
import {
  ButtonName_Left,
  ButtonName_Right,
  refreshLeftList,
  refreshRightList,
  updateLeftRed,
  updateRightRed,
} from "../ButtonGroups";
import { addSideButton, type ButtonLine } from "./SideButton.part";

/**
 * Read while this module loads, as both tables below use it at once. The table module must
 * therefore be evaluated before this one.
 */
const Feature = tab.OpenFunctionName;

/*
 * Every button of the home page's sides, a line each. `feature` opens it. Offers and activities show
 * with the first record that the server sends.
 */

const left: Readonly<Record<ButtonName_Left, ButtonLine>> = {
  recharge: {
    name: "新手礼包",
    screen: "prefab/NewPlayerBagGiftPage",
    showAction: false,
    feature: Feature.OpenFunctionName_RookieGiftBag,
    forMoney: true,
    dots: [
      RedDotType.NewPlayerStageNode_Red,
      RedDotType.SevenDayValuePack_Red,
      RedDotType.Charge_Red,
    ],
    component: ChargeButton,
  },
  task: {
    name: "每日任务",
    screen: "prefab/TaskDetailLayer",
    showAction: false,
    feature: Feature.OpenFunctionName_TaskEvery,
    component: TaskButton,
  },
  SeasonSign: {
    name: "赛季签到",
    screen: "prefab/SeasonSignView",
    feature: Feature.OpenFunctionName_SeasonSign,
    dots: [RedDotType.Season_Sign_Red],
    component: SeasonSignButton,
  },
  Activity: {
    name: "精彩活动",
    screen: "prefab/ActivityLayer",
    forMoney: true,
    openedBy: LOCAL_MESSAGE.LocalMsg_Show_Activity,
    component: ActivityButton,
  },
  CardLvGift: {
    name: "升级礼包",
    screen: "prefab/CardLvGiftViewNode",
    feature: Feature.OpenFunctionName_CardLvGift,
    forMoney: true,
    dots: [RedDotType.CardLvGift_Red],
    component: CardLvGiftButton,
  },
  heroload: {
    name: "英雄之路",
    screen: "prefab/HeroLoadLayer",
    feature: Feature.OpenFunctionName_HeroLoad,
    component: HeroRoadButton,
  },
  Rainbow: { name: "彩虹任务", screen: "prefab/RainbowTaskLayer", component: RainbowButton },
  Achievement: {
    name: "成就",
    screen: "prefab/AchievementViewNode",
    feature: Feature.OpenFunctionName_Achievement,
    dots: [RedDotType.Achievement_Red],
    component: AchievementButton,
  },
  SevenSignIn: {
    name: "七日签到",
    screen: "prefab/SevenSignInMainPage",
    feature: Feature.OpenFunctionName_SevenSignIn,
    component: SevenSignInButton,
  },
  LimitBagGift: {
    name: "限时礼包",
    screen: "prefab/LimitBagGift",
    forMoney: true,
    component: LimitBagGiftButton,
  },
  OverBagGift: {
    name: "超值礼包",
    screen: "prefab/OverBagGiftLayer",
    forMoney: true,
    component: OverBagGiftButton,
  },
  DiscountsGiftBag: {
    name: "每日特惠",
    screen: "prefab/DiscountsGiftBag",
    forMoney: true,
    component: DiscountsButton,
  },
  OneYuanToBuy: {
    name: "一元购",
    screen: "prefab/OneYuanToBuy",
    forMoney: true,
    component: OneYuanButton,
  },
  SpecialRate: {
    name: "超值传说",
    screen: "prefab/ActivityChaoZhiChuanShuo",
    forMoney: true,
    component: SpecialRateButton,
  },
  CumulativeGift: {
    name: "累充礼包",
    screen: "prefab/CumulativeGiftNode",
    feature: Feature.OpenFunctionName_CumulativeGift,
    forMoney: true,
    dots: [RedDotType.CumulativeGift_Red],
    component: CumulativeGiftButton,
  },
  SevenAdvert: {
    name: "七日好礼",
    screen: "prefab/SevenADvertMainPage",
    feature: Feature.OpenFunctionName_SevenADvert,
    bar: true,
    component: SevenAdvertButton,
  },
  SpringFestival: {
    name: "新春签到",
    screen: "prefab/SpringFestivalPage",
    feature: Feature.OpenFunctionName_SpringFestivalSignIn,
    component: SpringFestivalButton,
  },
  WuYi: { name: "五一活动", screen: "prefab/WuYiLayer01", component: MayDayButton },
  TreasureDraw: {
    name: "寻宝",
    screen: "prefab/TreasureDrawMain",
    // A line with `shownBy` starts hidden: SideButton.onLoad sets the node inactive whenever this
    // function is given, then passes the node to it. From then on the manager alone turns the
    // button on, so a `feature` or `forMoney` added here would not keep it hidden. The arrow also
    // puts off reading `Instance` until the button loads, instead of while this table is being
    // built.
    shownBy: (button) => FunctionDataManager.Instance.reqTreasureDraw(button),
  },
  FlyKnife: {
    name: "飞刀",
    screen: "prefab/FlyKnifeNode",
    // The manager gets the bare node, not the component. It has to find the dot by its place among
    // the children, which is why addSideButton keeps the dot second.
    shownBy: (button) => FunctionDataManager.Instance.reqFlyKnife(button),
  },
  RedEnvelope: {
    name: "红包",
    screen: "prefab/RedEnvelope",
    shownBy: (button) => FunctionDataManager.Instance.reqRedEnvelope(button),
  },
  Question: {
    name: "问卷调查",
    screen: "prefab/QuestionnaireSurveyLayer",
    feature: Feature.OpenFunctionName_QuestionnaireSurvey,
    component: QuestionButton,
  },
};

/**
 * The Record type demands a line for each name in the enum, so a new name without a line doesn't
 * compile. Lines without a `component`, such as ChangeCard or mail, run as a plain SideButton.
 * That class checks `feature` and `forMoney` once, in onLoad, and has no later check of its own: a
 * button that must appear or go during a session needs a component or a `shownBy`.
 */
const right: Readonly<Record<ButtonName_Right, ButtonLine>> = {
  HeroIllustrate: {
    name: "英雄图鉴",
    screen: "prefab/HeroIllustrateViewNode",
    feature: Feature.OpenFunctionName_HeroIllustrate,
    dots: [RedDotType.HeroIllustrate_Red, RedDotType.HeroIllustrate_NewItem_Red],
  },
  CollectCore: {
    name: "核心收集",
    screen: "prefab/CollectCoreViewNode",
    feature: Feature.OpenFunctionName_CoreUpgrade,
    dots: [RedDotType.CollectCore_Red],
  },
  WorldBoss: {
    name: "世界首领",
    screen: "prefab/WorldBossView",
    feature: Feature.OpenFunctionName_WorldBossOpen,
    dots: [RedDotType.Has_World_Boss],
    openedBy: LOCAL_MESSAGE.LocalMsg_Auto_Show_WorldBoss_View,
    component: WorldBossButton,
  },
  mail: {
    name: "邮件",
    screen: "prefab/MailBoxPopLayer",
    dots: [RedDotType.NewMail],
  },
  BattleLive: {
    name: "观战",
    screen: "prefab/BattleLiveLayer",
    feature: Feature.OpenFunctionName_BattleLive,
    component: LiveRoomsEntry,
  },
  RankingList: {
    name: "排行榜",
    screen: "prefab/RankingListPopLayer",
    feature: Feature.OpenFunctionName_RankList,
    component: RankingListButton,
  },
  ChangeCard: {
    name: "卡牌转换",
    screen: "prefab/ChangeCardMachine",
    feature: Feature.OpenFunctionName_ChangeCard,
  },
  BoxSpeedUp: { name: "宝箱加速", screen: "prefab/BoxSpeedUp" },
  InviteFriend: {
    name: "邀请好友",
    screen: "prefab/InviteFriends",
    feature: Feature.OpenFunctionName_InviteFriend,
    component: InviteButton,
  },
  InviteEveryDay: {
    name: "每日邀请",
    screen: "prefab/InviteFriendsEveryDay",
    feature: Feature.OpenFunctionName_EveryDayInviteFriend,
    component: InviteEveryDayButton,
  },
  GameClub: {
    name: "游戏圈",
    screen: "prefab/GameClubViewNode",
    showAction: false,
    openedBy: LOCAL_MESSAGE.LocalMsg_WX_GameClub,
    // Unlike the managers' requests above, this one decides on the spot. onLoad has just set the
    // node inactive because `shownBy` exists, and this line turns it on again on WeChat and leaves
    // it off elsewhere. The listener for `openedBy` is set before that on either kind of channel,
    // and press doesn't look at whether the button shows.
    shownBy: (button) => {
      button.active = SdkManager.Instance.isWechat();
    },
  },
  QQGameClub: {
    name: "游戏圈",
    screen: "prefab/QQGameClubViewNode",
    showAction: false,
    dots: [RedDotType.QQGameClub_Red],
    component: QQGameClubButton,
  },
  QQClientTask: {
    name: "QQ任务",
    screen: "prefab/QQGameClientTask",
    dots: [RedDotType.QQClientTask_Red],
    component: QQClientTaskButton,
  },
  QQSaveToDesktop: {
    name: "添加桌面",
    screen: "prefab/AddAppToDesktop",
    showAction: false,
    component: QQSaveToDesktopButton,
  },
};

/**
 * Creates the buttons in the order of the enum's values, not of the lines in the table, so moving
 * a line changes nothing on the page. One key serves three ends: "task" picks left.task, names the
 * node "btntask" and, as the line has no icon, loads "sideButtons/task". Renaming a value means
 * renaming the picture too. The enum must keep string values, since Object.values of a numeric one
 * would also yield the member names.
 */
export function addLeftButtons(to: Node): void {
  for (const key of Object.values(ButtonName_Left))
    addSideButton(to, key, left[key], {
      // The key is bound here because a ColumnDot knows only its column, not the button that it
      // belongs to. Each button gets an object of its own, shared with its dot. The refresh needs
      // no key, as it concerns the whole list.
      setRed: (red) => updateLeftRed(key, red),
      refresh: refreshLeftList,
    });
}

/**
 * Works as addLeftButtons does, but with the right column's names, lines and red marks. The two
 * must not be mixed: a right key given to updateLeftRed would mark the wrong column.
 */
export function addRightButtons(to: Node): void {
  for (const key of Object.values(ButtonName_Right))
    addSideButton(to, key, right[key], {
      setRed: (red) => updateRightRed(key, red),
      refresh: refreshRightList,
    });
}
