import type { Node } from "@/engine";
import type { PrivateObj } from "@/Logic/Chat/ManagerPrivateChatMsg";
import type { Enemy } from "@/Logic/Fight/Enemy";
import type { Gateway } from "@/Logic/Login/LoginData";
import type { NodeLayerName } from "@/Logic/Main/NodeLayerName";
import type { SimpleItem } from "@/Logic/NewPlayerGiftBag/SimpleItem";
import type { ShopToggle } from "@/Logic/shop/ShopToggle";
import type { tab } from "@/Table/table_gen";
import type { proto } from "./client_protocol";
import type { LOCAL_MESSAGE } from "./LocalMessage";

/** What a listener of an event gets. An event that isn't named in `LocalPayload` carries nothing. */
export type PayloadOf<Id extends LOCAL_MESSAGE> = Id extends keyof LocalPayload
  ? LocalPayload[Id]
  : undefined;

/** By event: what it carries. A feature whose event carries something adds its line. */
export interface LocalPayload extends Record<RedDotEvent, RedDot> {
  // Scenes, pop-ups, login
  [LOCAL_MESSAGE.SceneLoaded]: string;
  /** The name of the pop-up's node: its prefab path with "_" for "/". */
  [LOCAL_MESSAGE.PopLayer]: string;
  [LOCAL_MESSAGE.DestroyPopLayer]: string;
  [LOCAL_MESSAGE.OpenSeasonPageLayer]: string;
  /** The delay is in seconds. */
  [LOCAL_MESSAGE.localMsg_AutoPop_Spread]: { type: number; time: number };
  [LOCAL_MESSAGE.LocalMsg_MultipleNode_Select]: Gateway;
  /** 0: shared. */
  [LOCAL_MESSAGE.LocalMsg_NotifyWxShareResult]: number;
  [LOCAL_MESSAGE.localMsg_TarnSDK_PKG]: { pkgValue: string };
  [LOCAL_MESSAGE.localMsg_TarnSDK_lOGIN_Success]: { userID: string; token: string };

  /** The player's identity number: it must never reach a log. */
  [LOCAL_MESSAGE.LocalMsg_NotifyRealNameRegister]: string;
  /** The new one. */
  [LOCAL_MESSAGE.LocalMsg_ChangeNameSuccess]: string;
  /** The title. */
  [LOCAL_MESSAGE.LocalMsg_TitleSelectClick]: number;

  // The lobby's pages
  /** Whether the tabs stand before the pages or behind them. */
  [LOCAL_MESSAGE.LocalMsg_ShowNavigationNode]: boolean;
  [LOCAL_MESSAGE.LocalMsg_SelecetNavigationBtn]: NodeLayerName;
  [LOCAL_MESSAGE.LocalMsg_ShowChallengeToFight]: proto.ChallengeInfo;
  [LOCAL_MESSAGE.MainScenePage]: NodeLayerName;
  /** Whether the player can turn the pages. */
  [LOCAL_MESSAGE.EnablePageViewTouch]: boolean;
  [LOCAL_MESSAGE.GuideEnablePageViewEvent]: boolean;
  /** The boxes won in fights. */
  [LOCAL_MESSAGE.OnPackageInfo]: proto.Msg_GetRankPackageInfoRsp;
  /** Of these, the position of one that can be opened, and of one that was. */
  [LOCAL_MESSAGE.RankBoxUnlocked]: number;
  [LOCAL_MESSAGE.RankBoxOpen]: number;

  // Events with tasks for each day
  [LOCAL_MESSAGE.LocalMsg_HeroLoadGetAward]: proto.Msg_ReceiveHeroLoadTaskRewardRsp;
  [LOCAL_MESSAGE.LocalMsg_HeroLoadGetScoreAward]: proto.Msg_ReceiveHeroLoadTaskStepRewardRsp;
  [LOCAL_MESSAGE.LocalMsg_WuYiGetAward]: proto.Msg_ReceiveWuYiTaskRewardRsp;
  [LOCAL_MESSAGE.LocalMsg_WuYiGetScoreAward]: proto.Msg_ReceiveWuYiTaskStepRewardRsp;

  // Battles of many
  /** Who is out. */
  [LOCAL_MESSAGE.DST_PlayerDeadMesage]: proto.MultiPvpPlayer;
  /** The number of a player whom something has struck. */
  [LOCAL_MESSAGE.DST_PlayerDamageMsg]: number;

  // Hero collection and hero gifts
  /** The entry. */
  [LOCAL_MESSAGE.LocalMsg_Refresh_HeroIllustrate_View]: number;
  [LOCAL_MESSAGE.LocalMsg_Refresh_HeroIllustrate_item_Red]: number;
  [LOCAL_MESSAGE.LocalMsg_HeroGift_SkyNetAni_Start]: proto.Msg_HeroGiftSkynetRewardRsp;
  /** `ID` of the cell. */
  [LOCAL_MESSAGE.LocalMsg_HeroGift_SkyNetAni]: number;
  /** `ID` of the cell. */
  [LOCAL_MESSAGE.LocalMsg_HeroGift_SkyNetAni_Scalx]: number;
  [LOCAL_MESSAGE.LocalMsg_GeroGift_EnergyBox_Select]: tab.ItemQuality;
  [LOCAL_MESSAGE.LocalMsg_GeroGift_EnergyBox_BeginAni]: proto.Msg_HeroGiftEnergyBoxRewardRsp;

  // The season pass
  /** The row of a level that was bought. */
  [LOCAL_MESSAGE.LocalMsg_BossboxOpenNow]: number;
  /** The level to scroll to. */
  [LOCAL_MESSAGE.LocalMsg_BossboxPreviewtips]: number;

  // Shop
  [LOCAL_MESSAGE.LocalMsg_Select_ShopToggle]: ShopToggle;
  [LOCAL_MESSAGE.LocalMsg_SetPlayEmotionTimer]: boolean;
  /** Whether the others' emotes are silenced. */
  [LOCAL_MESSAGE.LocalMsg_NotifyUpdateSilentState]: boolean;
  [LOCAL_MESSAGE.LocalMsg_JumpShop]: ShopSection | undefined;
  [LOCAL_MESSAGE.LocalMsg_AutoScrollAssignPos]: ShopSection | undefined;
  [LOCAL_MESSAGE.LocalMsg_SetShopReddotVisible]: { bshow: boolean; name: "select" | "spcard" };
  [LOCAL_MESSAGE.LocalMsg_UpdateSummonCardBtnReddot]: {
    pos: "tencard" | "tencarddemond" | "boxaward" | "SummonCard_XingChen_One";
    bred: boolean;
  };
  /** Whether it is lit. */
  [LOCAL_MESSAGE.LocalMsg_StarVipSummonCardRed]: boolean;
  /** The id of the card that the player marks, of many. */
  [LOCAL_MESSAGE.LocalMsg_NotifyUnpackRebateSelectCard]: number;
  /** The id of the chosen card. */
  [LOCAL_MESSAGE.LocalMsg_On_Select_SelfCard]: number;
  /** Whether the player takes ten at a time. */
  [LOCAL_MESSAGE.LocalMsg_NotifyItemCnt]: boolean;
  [LOCAL_MESSAGE.LocalMsg_Shop_ScrollToContentNode]: { nodename: string; offsetY: number };
  /** The id of one whose time is over. */
  [LOCAL_MESSAGE.LocalMsg_ShopSummonGift_Remove]: string;
  /** Whether the boxes for a card of the player's choice show. */
  [LOCAL_MESSAGE.LocalMsg_Shop_ShowCustomizedNode]: boolean;
  /** The place of the emote that plays. */
  [LOCAL_MESSAGE.LocalMsg_PlayEmotionGoods]: number;
  /** The chosen emote's place among the player's. */
  [LOCAL_MESSAGE.LocalMsg_NotifySwitchEmotion]: number;
  /** The pack that was bought. */
  [LOCAL_MESSAGE.LocalMsg_BuyVoucherPush]: number;
  /** The id of the pet's item. */
  [LOCAL_MESSAGE.localMsg_PetEvent_PetUpgrade_Success]: string;
  /** A technology that has grown. */
  [LOCAL_MESSAGE.LocalMsg_UpdateBiochemItem]: string;
  /** Of the player's own pets on the deck page. */
  [LOCAL_MESSAGE.localMsg_PetList_Height]: number;
  [LOCAL_MESSAGE.LocalMsg_GetNewBattleMap]: { bVisible: boolean; extraParam: number };

  // Cards and fights
  /** The id of an owned card. */
  [LOCAL_MESSAGE.LocalMsg_ChallengeDeck_onSelectCard]: string;
  /** One on or one back in the order of the shown deck. */
  [LOCAL_MESSAGE.Localmsg_NextRightHeroID]: 1 | -1;
  /** The id of a card. */
  [LOCAL_MESSAGE.LocalMsg_Card_Level_Upgrade]: number;
  /** The same: another skin of it is worn, or one was looked at. */
  [LOCAL_MESSAGE.LocalMsg_UpdateSkinRed]: number;
  [LOCAL_MESSAGE.LocalMsg_UpdateCardStrengthLv]: { displayState: number; curLv: number };
  [LOCAL_MESSAGE.LocalMsg_UpdateCardSynthesisLv]: { displayState: number; curLv: number };
  [LOCAL_MESSAGE.LocalMsg_NotifySelectCardUUID]: { uuid: string; bDevilCard: boolean };
  [LOCAL_MESSAGE.LocalMsg_SelectCard]: { costcount: number; uuid: string };
  /** The place of a tier of talents in their list. */
  [LOCAL_MESSAGE.LocalMsg_TalentRefreshCellList]: number;
  [LOCAL_MESSAGE.LocalMsg_EnableTalentScroll]: boolean;
  /** The id of an owned card whose offered copy comes back. */
  [LOCAL_MESSAGE.LocalMsg_CancleSelect]: string;
  /** What shows a card that has the copies for its next level. */
  [LOCAL_MESSAGE.CanCardLvUp]: Node;
  /** How many copies of a card came in. */
  [LOCAL_MESSAGE.LocalMsg_PlayCardIncreaseAnim]: number;
  /** The id of the owned lord that leads the deck from now on. */
  [LOCAL_MESSAGE.LocalMsg_RefreshDevilInfo]: string;
  [LOCAL_MESSAGE.LocalMsg_ChallengeRefreshDevilInfo]: string;
  /** The id of the lord as a card. */
  [LOCAL_MESSAGE.LocalMsg_Set_MoWang]: number;
  /** The id of a core's item. */
  [LOCAL_MESSAGE.LocalMsg_Core_Upgrade_Success]: string;
  /** What the draws of cores gave. */
  [LOCAL_MESSAGE.LocalMsg_CollectCore_Fly_Resoult]: proto.Msg_CollectCoreRsp;
  /** How near the player is to a core of their own choice. */
  [LOCAL_MESSAGE.LocalMsg_CollectCore_Progress_Change]: number;
  /** The core that the player chooses, 0 for none. */
  [LOCAL_MESSAGE.LocalMsg_CollectCore_OnSelect]: number;
  /** The card whose cores the deck page is to show. */
  [LOCAL_MESSAGE.LocalMsg_DeckLayer_CoreUpgrade_ScrollToIdx]: number;
  /** The battle map of this season, which the player doesn't have. */
  [LOCAL_MESSAGE.LocalMsg_ShopBattleMapShop]: number;
  [LOCAL_MESSAGE.LocalMsg_UpdateRedColorBufferFrame]: CellFrame;
  [LOCAL_MESSAGE.LocalMsg_UpdateBlueColorBufferFrame]: CellFrame;
  [LOCAL_MESSAGE.LocalMsg_NotifyFightSelfCardInfo]: { cardID: number; cardLv: number };
  [LOCAL_MESSAGE.LocalMsg_NotifyExpandEnemyCardInfo]: { cardID: number; idx: number };
  /** -1 and -1 once no card shows. */
  [LOCAL_MESSAGE.LocalMsg_NotifyClosedEnemyCardInfo]: { cardID: number; idx: number };

  [LOCAL_MESSAGE.AddEnemy]: Enemy;
  [LOCAL_MESSAGE.RemoveEnemy]: Enemy;
  /** It came out of the ground in the middle of the path. */
  [LOCAL_MESSAGE.RebornEnemy]: Enemy;
  [LOCAL_MESSAGE.RemoveEnemyBoss]: Enemy;
  /** Whether the player has won. */
  [LOCAL_MESSAGE.FightEnd]: boolean;

  // The tutorial
  /** The id of its text. */
  [LOCAL_MESSAGE.DialogueStart]: number;
  [LOCAL_MESSAGE.CheckTeacherGuide]: number;
  /** Whether the hint shows. */
  [LOCAL_MESSAGE.LocalMsg_NotifyGuideWalkPath]: boolean;
  [LOCAL_MESSAGE.LocalMsg_NotifyGuideTransferArrow]: boolean;
  [LOCAL_MESSAGE.EnableFightTips]: boolean;
  /** The hearts of both sides, by player tag. */
  [LOCAL_MESSAGE.localMsg_PetEvent_Update_PlayerHp]: readonly number[];
  [LOCAL_MESSAGE.localMsg_PetEvent_CreatePet]: readonly number[];

  // Alliance and friends
  /** The badge that the player has picked. */
  [LOCAL_MESSAGE.LocalMsg_UpdateSelectAllianceIconIdx]: number;
  [LOCAL_MESSAGE.LocalMsg_UpdateAllianceBaseInfo]: proto.AllianceBaseInfo;
  /** The help beside a member's request for cards. */
  [LOCAL_MESSAGE.LocalMsg_NotifyClickSupportHelpBtn]: { bExpand: boolean; applicantID: string };
  [LOCAL_MESSAGE.LocalMsg_NotifyOpenFriendInfo]: {
    friendID: string;
    selfNode: Node;
    name: string;
    bOnline: boolean;
    hasFarm: boolean;
  };
  /** Whom the player wants to ask for help. */
  [LOCAL_MESSAGE.LocalMsg_TransmitFriendRoleID]: string;
  [LOCAL_MESSAGE.LocalMsg_AllianceHotspring_AddToPool]: {
    info: proto.AllianceHotspringInfo;
    poolType: proto.AllianceHotspringType;
  };
  /** Who has left. */
  [LOCAL_MESSAGE.LocalMsg_AllianceHotspring_RemoveFromPool]: string;
  [LOCAL_MESSAGE.LocalMsg_AllianceHotspring_MovePostion]: {
    uid: string;
    poolType: proto.AllianceHotspringType;
  };
  /** Whether messages came or went; otherwise only those on the screen have changed. */
  [LOCAL_MESSAGE.LocalMsg_NotifyUpdateChatViewList]: boolean;
  [LOCAL_MESSAGE.LocalMsg_NotifySelectPrivateObjName]: PrivateObj;
  /** The partner's role. */
  [LOCAL_MESSAGE.LocalMsg_NewPrivateMsg]: string;
  [LOCAL_MESSAGE.LocalMsg_ChatNodeReddotVisible]: boolean;
  /** The emote, and the phrase. */
  [LOCAL_MESSAGE.Localmsg_FightChatMsgEmoji]: number;
  [LOCAL_MESSAGE.Localmsg_FightChatMsgEmojiTXT]: number;
  [LOCAL_MESSAGE.LocalMsg_NotifyUpdateAllianceViewList]: boolean;
  /** Both open a tab of the alliance window. */
  [LOCAL_MESSAGE.localMsg_Society_SelectItem]: number;
  [LOCAL_MESSAGE.LocalMsg_OpenAllianceTog]: number;

  /** The material that the player has tapped. */
  [LOCAL_MESSAGE.LocalMsg_AllianceStudyChangeSelect]: SimpleItem;
  /** 1: the player has claimed a reward. */
  [LOCAL_MESSAGE.LocalMsg_UpdateAllianceStudyTaskAward]: 1 | undefined;

  // Tasks and events
  /** The `taskId` of a daily task. */
  [LOCAL_MESSAGE.LocalMsg_TaskFlyScore]: number;
  [LOCAL_MESSAGE.LocalMsg_TaskNodeToHide]: number;
  /** The gift's `UUId`. */
  [LOCAL_MESSAGE.LocalMsg_TaskGiftFlyScore]: string;
  /** Whether there are rewards to take. */
  [LOCAL_MESSAGE.LocalMsg_RefreshRainbowRedDot]: boolean;
  /** A task alone has no star level yet. */
  [LOCAL_MESSAGE.LocalMsg_NotifyRainbowTaskProgress]: RainbowTask | proto.RainbowTaskData;
  [LOCAL_MESSAGE.LocalMsg_NotifyRefreshRainbowTask]: RainbowTask;
  /** The star level that has just opened. */
  [LOCAL_MESSAGE.LocalMsg_NotifyPlayOpenTaskEffect]: number;
  /** Whether the offer of a legend is bought. */
  [LOCAL_MESSAGE.Localmsg_SpecialRateActivity_IsBuy]: boolean;
  [LOCAL_MESSAGE.LocalMsg_NotifyRefreshEveryDayDiscountsGiftBag]: proto.Msg_GetDiscountsGiftBagInfoRsp;
  /** The id of the activity. */
  [LOCAL_MESSAGE.Activity_NewActivityOpen]: number;
  [LOCAL_MESSAGE.Activity_ChangeActivityData]: number;
  [LOCAL_MESSAGE.Activity_RefreshReddotVisible]: number;
  [LOCAL_MESSAGE.Activity_GrowFundGetAwardRsp]: proto.Msg_GrowFundGetAwardRsp;
  [LOCAL_MESSAGE.Localmsg_DiamondLottery_Success]: proto.Msg_DiamondLotteryRsp;
  /** The row of the gift. */
  [LOCAL_MESSAGE.LocalMsg_Activity_RefreshSeasonGift]: number;
  [LOCAL_MESSAGE.LocalMsg_CardLvGift_ShowButton]: boolean;
  /** The level that the gift is for. */
  [LOCAL_MESSAGE.LocalMsg_CardLvGift_RefreshItem]: number;
  /** The position of the option that took the place of all others, from 1. */
  [LOCAL_MESSAGE.LocalMsg_NotifyRefreshQuestionState]: number;
  [LOCAL_MESSAGE.LocalMsg_RecordQuestionClick]: {
    bSelect: boolean;
    questionType: tab.QuestionnaireType;
  };
  /** The id of an item that the treasure draw takes. */
  [LOCAL_MESSAGE.LocalMsg_TreasureDrawItemChange]: number;

  // Knockout tournament
  [LOCAL_MESSAGE.Msg_GetPeakMatchSelectInfoRsp_Success]: proto.Msg_GetPeakMatchSelectInfoRsp;
  [LOCAL_MESSAGE.Msg_GetPeakMatchOutInfoRsp_Success]: proto.Msg_GetPeakMatchOutInfoRsp;
  [LOCAL_MESSAGE.Msg_GetPeakMatchChampionInfoRsp_Success]: proto.Msg_GetPeakMatchChampionInfoRsp;
  [LOCAL_MESSAGE.Msg_GetPeakMatchRanklistRsp_Success]: proto.Msg_GetPeakMatchRanklistRsp;
  /** When the player's round starts, in seconds since the epoch. */
  [LOCAL_MESSAGE.Msg_PeakMatch_ShowReadyView]: number;
  [LOCAL_MESSAGE.Msg_PeakMatch_ShowFightWillStart]: number;
  /** The id of the goods. */
  [LOCAL_MESSAGE.LocalMsg_PeakMatchStore_RefreshBuy]: number;
  /** The id of the pairing. */
  [LOCAL_MESSAGE.LocalMsg_PeakMatch_UpdateBetInfo]: string;
  [LOCAL_MESSAGE.LocalMsg_PeakMatch_CloseBetView]: string;
  [LOCAL_MESSAGE.LocalMsg_PeakMatch_AutoShowBetTip]: proto.PeakMatchTopType;
  [LOCAL_MESSAGE.LocalMsg_PeakMatch_BetInfoBack]: proto.Msg_PeakMatchPkInfoRsp;

  /** The id of a mail that was read. */
  [LOCAL_MESSAGE.LocalMsg_NotifyMailStateChange]: number;

  // World boss
  [LOCAL_MESSAGE.LocalMsg_WorldBossCompass_Lottery_Success]: proto.Msg_WorldBossCompassLotteryRsp;
  /** The number of the wheel's place that lights up; -1 for none. */
  [LOCAL_MESSAGE.LocalMsg_WorldBossCompass_SelectItem]: number;

  // Arena
  /** The deck that is to defend. */
  [LOCAL_MESSAGE.LocalMsg_FightCardGroupNode_TeamIdx_Change]: number;
  [LOCAL_MESSAGE.LocalMsg_ArenaContestFightLogRsp]: proto.Msg_ArenaContestFightLogRsp;
  [LOCAL_MESSAGE.LocalMsg_ArenaContestRankRsp]: proto.Msg_ArenaContestRankRsp;
  [LOCAL_MESSAGE.LocalMsg_ArenaContest_ShopInfo_Back]: proto.Msg_ArenaContestShopInfoRsp;
  [LOCAL_MESSAGE.LocalMsg_ArenaContest_Shop_BuySuccess]: proto.Msg_BuyArenaContestShopRsp;

  // Farm
  /** The product that the player chooses to lay. */
  [LOCAL_MESSAGE.LocalMsg_Select_ProduceID_Back]: number;
  [LOCAL_MESSAGE.LocalMsg_Produce_Back]: { slotID: number; productID: number };
  /** These name a nest of the shown farm. */
  [LOCAL_MESSAGE.LocalMsg_Farm_Refresh_Slot]: number;
  [LOCAL_MESSAGE.LocalMsg_Farm_Remove_Slot]: number;
  [LOCAL_MESSAGE.LocalMsg_Farm_Speed_Up]: number;
  [LOCAL_MESSAGE.LocalMsg_Farm_Speed_Up_Notice]: number;
  [LOCAL_MESSAGE.LocalMsg_Farm_ProducingEnd]: number;
  [LOCAL_MESSAGE.LocalMsg_Farm_BG_Button]: number;
  [LOCAL_MESSAGE.LocalMsg_Msg_FarmOwnerSpeedUpRsp]: number;
  [LOCAL_MESSAGE.LocalMsg_Farm_Pick_Up]: { slotID: number; inner: boolean };
  /** How many sprites were collected. */
  [LOCAL_MESSAGE.LocalMsg_Farm_Pick_Succeed]: number;
  /** What others did at the player's farm, in words. */
  [LOCAL_MESSAGE.LocalMsg_PushFarmStatusNotify]: string;
  [LOCAL_MESSAGE.LocalMsg_Farm_Reset_View]: { roleID: string; roleName: string };
  [LOCAL_MESSAGE.LocalMsg_Farm_RecordList_Succeed]: proto.FarmRecodInfo[];
  /** The newest first. */
  [LOCAL_MESSAGE.LocalMsg_Farm_FarmVisitRecordRsp]: proto.FarmVisitRecordInfoData[];
  [LOCAL_MESSAGE.LocalMsg_Msg_FarmBlackMarketInfoRsp]: proto.BlackMarketGoodsInfo[];
  /** The id of the good. */
  [LOCAL_MESSAGE.LocalMsg_Msg_FarmBlackMarketBuyRsp]: number;
  /** The ids of skins: the one worn, and those that the player looks at. */
  [LOCAL_MESSAGE.LocalMsg_Farm_Change_Slot_Sprite]: number;
  [LOCAL_MESSAGE.LocalMsg_FarmSkin_ChangeSelect]: number;
  [LOCAL_MESSAGE.LocalMsg_FarmSkin_ChangeProduct_Select]: number;
  [LOCAL_MESSAGE.LocalMsg_Msg_GetFarmStoreInfoRsp]: { getSprite: boolean; amount: number };
}

interface ShopSection {
  shopItem: number;
  bPlayEffect: boolean;
}

/** A frame around a tower's cell on the board. */
interface CellFrame {
  index: number;
  bVisible: boolean;
  bBottom: boolean;
}

interface RainbowTask {
  data: proto.RainbowTaskData;
  taskStarLv: number;
}

/** Whether a red dot shows. */
export interface RedDot {
  bVisible: boolean;
  extraParam?: number | null;
  /** The event itself, when a stored state is told again. */
  msg?: LOCAL_MESSAGE;
}

/** Raised by the red-dot service alone. */
export type RedDotEvent =
  | LOCAL_MESSAGE.LocalMsg_UpdateAllianceBtnReddot
  | LOCAL_MESSAGE.LocalMsg_UpdateAllianceSupportReddot
  | LOCAL_MESSAGE.LocalMsg_NewCard
  | LOCAL_MESSAGE.LocalMsg_NotifyNewFightInvitation
  | LOCAL_MESSAGE.LocalMsg_NotifyNewMail
  | LOCAL_MESSAGE.LocalMsg_NewFriendApply
  | LOCAL_MESSAGE.LocalMsg_NewTalent
  | LOCAL_MESSAGE.LocalMsg_UpdateSevenSignInActivityRedDot
  | LOCAL_MESSAGE.LocalMsg_NewEmotion
  | LOCAL_MESSAGE.LocalMsg_NewBattleMap
  | LOCAL_MESSAGE.LocalMsg_NewAlliance_Have_AD_Time
  | LOCAL_MESSAGE.LocalMsg_Has_WorldBoss
  | LOCAL_MESSAGE.LocalMsg_Season_Sign_Red
  | LOCAL_MESSAGE.LocalMsg_ChanllgeActive_Refresh_Red
  | LOCAL_MESSAGE.LocalMsg_NewPlayerStageNode_Red
  | LOCAL_MESSAGE.LocalMsg_SevenDayValuePack_Red
  | LOCAL_MESSAGE.LocalMsg_Charge_Red
  | LOCAL_MESSAGE.LocalMsg_CumulativeGift_Red
  | LOCAL_MESSAGE.LocalMsg_CollectCore_Red
  | LOCAL_MESSAGE.LocalMsg_Core_Upgrade_Red
  | LOCAL_MESSAGE.LocalMsg_AllianceShop_Free_Red
  | LOCAL_MESSAGE.LocalMsg_HeroIllustrate_Red
  | LOCAL_MESSAGE.LocalMsg_HeroIllustrate_Gift_Red
  | LOCAL_MESSAGE.LocalMsg_Farm_Red
  | LOCAL_MESSAGE.LocalMsg_Pve_Reward_Red
  | LOCAL_MESSAGE.LocalMsg_Farm_Pick_Other
  | LOCAL_MESSAGE.LocalMsg_ShopPage2_Week_Free
  | LOCAL_MESSAGE.LocalMsg_HeroIllustrate_NewItem_Red
  | LOCAL_MESSAGE.LocalMsg_FarmBlackMarketRed
  | LOCAL_MESSAGE.LocalMsg_FarmStoreRed
  | LOCAL_MESSAGE.LocalMsg_Pvp_Reward_Red
  | LOCAL_MESSAGE.LocalMsg_Achievement_Red
  | LOCAL_MESSAGE.LocalMsg_Hotspring_Free_Red
  | LOCAL_MESSAGE.LocalMsg_GameClub_Red
  | LOCAL_MESSAGE.LocalMsg_QQGameClub_Red
  | LOCAL_MESSAGE.LocalMsg_QQClientTask_Red
  | LOCAL_MESSAGE.LocalMsg_ArenaContest_CntRed
  | LOCAL_MESSAGE.LocalMsg_ArenaContest_LogRed
  | LOCAL_MESSAGE.localMsg_PetRed_New
  | LOCAL_MESSAGE.LocalMsg_NewCardSummon_Red
  | LOCAL_MESSAGE.LocalMsg_CardLvGift_Red
  | LOCAL_MESSAGE.localMsg_ArenaShop_FreeRed
  | LOCAL_MESSAGE.localMsg_FarmLvGiftRed
  | LOCAL_MESSAGE.LocalMsg_PvpDTS_Reward_Red
  | LOCAL_MESSAGE.localMsg_BiochemRed
  | LOCAL_MESSAGE.LocalMsg_AllianceStudyRed;
