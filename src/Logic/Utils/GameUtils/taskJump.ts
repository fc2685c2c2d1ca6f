/*
 * Turns the finish type of a task into a jump to the place where it can be done: a page of the
 * lobby, a pop-up or the player's own farm. Where the page alone isn't enough, a local message
 * follows the page change and opens the right part of it. Some targets are gated, and there the
 * check comes first and a tip replaces the jump. A type without a case does nothing.
 */
import { after } from "@/engine";
import {
  AllianceDataCacheManager,
  AllianceType,
  NewAllianceTog,
} from "@/Logic/Alliance/AllianceDataCacheManager";
import { Role } from "@/Logic/Common/account/Role";
import { checkFunctionIsOpen, checkSeasonLevel } from "@/Logic/Common/CommonInterface/gates";
import { farmManager } from "@/Logic/Farm/FarmManager";
import { lobby } from "@/Logic/Main/lobby";
import { NodeLayerName } from "@/Logic/Main/NodeLayerName";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import { openPopup } from "./popups";
import { ShowTips, ShowTipsOfCustomString } from "./tips";

const { TaskFinishType } = tab;

/** Takes the player to where a task is done. */
export async function taskJump(type: tab.TaskFinishType): Promise<void> {
  switch (type) {
    case TaskFinishType.TaskFinishType_FightCount:
    case TaskFinishType.TaskFinishType_FightWinCount:
    case TaskFinishType.TaskFinishType_CallCardCount:
    case TaskFinishType.TaskFinishType_UseDevilSkillCount:
    case TaskFinishType.TaskFinishType_HistoryRankGradeStatistics:
    case TaskFinishType.TaskFinishType_StrengthTimes:
    case TaskFinishType.TaskFinishType_FriendorAllianceMemFightCount:
      await showPage(NodeLayerName.BattleLayer);
      // Pushed after the page change, so that the battle page has been asked for before the fight
      // is entered.
      Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_EnterFight);
      return;

    case TaskFinishType.TaskFinishType_TeamworkCount:
    case TaskFinishType.TaskFinishType_TeamworkWave:
    case TaskFinishType.TaskFinishType_FriendorAllianceMemCooperCount:
      await showPage(NodeLayerName.BattleLayer);
      Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_EnterCooperationFight);
      return;

    case TaskFinishType.TaskFinishType_CardLevelNumberStatistics:
    case TaskFinishType.TaskFinishType_HeroZhaoHuanChouKa:
      return showPage(NodeLayerName.SummonCard);

    case TaskFinishType.TaskFinishType_RoleLevelStatistics:
    case TaskFinishType.TaskFinishType_CardLvUpCount:
      return showPage(NodeLayerName.DeckLayer);

    case TaskFinishType.TaskFinishType_AddTalentCount:
      await showPage(NodeLayerName.DeckLayer);
      Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_OpenTalent);
      return;

    case TaskFinishType.TaskFinishType_RechargeCount:
    case TaskFinishType.TaskFinishType_RechargeAmount:
    case TaskFinishType.TaskFinishType_RefreshShopDailySpecialGoodCount:
      return showPage(NodeLayerName.ShopLayer);

    case TaskFinishType.TaskFinishType_JoinAllianceCount:
      return showSocialPage(AllianceType.alliance);

    case TaskFinishType.TaskFinishType_AddGameFriendCount:
      return showSocialPage(AllianceType.friend);

    case TaskFinishType.TaskFinishType_AllianceDonateTimes:
      // Without an alliance there is nothing to donate to, so the jump ends here, before any
      // pop-up is closed or page changed.
      if (!Role.Instance.isInAlliance) return ShowTips("NoAllianceTip");
      // Every PopLayer that has been shown listens for this and hides, so none stays open over the
      // alliance page.
      Net.pushLoaclMessage(LOCAL_MESSAGE.Localmsg_Close_Pop);
      return showSocialPage(AllianceType.alliance, () =>
        AllianceDataCacheManager.getInstance().showAllianceDonate(),
      );

    case TaskFinishType.TaskFinishType_AllianceHotspringAction:
      if (!Role.Instance.isInAlliance) return ShowTips("NoAllianceTip");
      // The callback waits until the alliance part has been selected, since the hot spring is a
      // tab within that part.
      return showSocialPage(AllianceType.alliance, () =>
        Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_OpenAllianceTog, NewAllianceTog.hotspring),
      );

    case TaskFinishType.TaskFinishType_FarmStrokeEgg:
    case TaskFinishType.TaskFinishType_FarmPickUpWizard:
    case TaskFinishType.TaskFinishType_FarmHatchCount:
      return showOwnFarm();

    case TaskFinishType.TaskFinishType_DailyTaskCount:
      if (!checkSeasonLevel(1)) return ShowTipsOfCustomString("每日任务未开启");
      await openPopup("prefab/TaskDetailLayer", { showAction: false });
      return;

    case TaskFinishType.TaskFinishType_WatchFightCount:
      if (!checkFunctionIsOpen(tab.OpenFunctionName.OpenFunctionName_BattleLive))
        return ShowTipsOfCustomString("观战未开启");
      // The last case ends without a return; a case added below it needs one here, or this type
      // would run on into it.
      await openPopup("prefab/BattleLiveLayer");
  }
}

/**
 * Nothing is awaited inside, so the promise resolves once the change has been asked for, not when
 * the page has finished turning. Whoever needs the finished page must wait as showSocialPage does.
 */
async function showPage(page: NodeLayerName): Promise<void> {
  // With no lobby the call is skipped silently, yet the callers go on and still push their
  // messages.
  lobby()?.showNodeLayer(page);
}

/** Its parts can be reached once the page has turned. */
const PAGE_TURN = 0.3;

/**
 * Resolves as soon as the timer is set. The selection of the part and `then` come later, so
 * awaiting this function doesn't mean that the part is already open.
 */
export async function showSocialPage(part: AllianceType, then?: () => void): Promise<void> {
  await showPage(NodeLayerName.Alliance);
  after(PAGE_TURN, () => {
    // Ends the turn: with the page's arrival comes its list of parts, which would cover this one.
    Net.pushLoaclMessage(LOCAL_MESSAGE.CheckMainScenePage);
    Net.pushLoaclMessage(LOCAL_MESSAGE.localMsg_Society_SelectItem, part);
    // Last in the order: what it opens belongs to the part selected just before.
    then?.();
  });
}

/**
 * Visits the farm through the same manager that can show other players' farms, so the player has
 * to be entered as the farmer first. If the score isn't high enough, the manager stays untouched.
 */
async function showOwnFarm(): Promise<void> {
  const { ID, Name, RoleData } = Role.Instance;
  if (!farmManager.isOpenFarm(RoleData.rankData.historyMaxScore))
    return ShowTips("OtherPlayer_lockFarm");
  // jumpFarm takes no arguments: ID and name must be set before it, or it would go by whatever
  // farmer was set last.
  farmManager.setFarmer(ID);
  farmManager.roleName = Name;
  await farmManager.jumpFarm();
}
