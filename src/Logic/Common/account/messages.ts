/*
 * Brings the server's messages about the player's money, level, tutorial, items, time and sharing
 * into the client. Handlers that change the player write to `Role` first and push a local message
 * afterwards, so whoever hears it reads the new values. They ask for `Role.Instance` when a
 * message arrives, since a login replaces that object. Item changes also go through
 * `pushItemChange`, which tells the features concerned.
 */
import { storage } from "@/engine";
import { ManagerNewCardRedDot } from "@/Logic/Common/redDots/ManagerNewCardRedDot";
import { ManagerShareType } from "@/Logic/Common/sharing/ManagerShareType";
import { FunctionDataManager } from "@/Logic/Main/FunctionDataManager";
import { popRewardLayer_Ex, ShowTips } from "@/Logic/Utils/GameUtils";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import { Analytics, CAEvtID, CAEvtName } from "@/Update/Analytics";
import { Native2JsInterface, TarnUserExtraData } from "./Native2JsInterface";
import { Role } from "./Role";

const { AlreadyReceivedReward, NoneFirstWinOfToday, Succeed } =
  proto.Msg_AfterSharedRewardRsp.ErrorCode;

/** What the player has, and how far they are. */
export default function listen(): void {
  // The message carries the new total, not a difference, so it replaces the old one.
  Net.listen(Ptl.SyncRoleGold, ({ gold }) => {
    Role.Instance.RoleData.gold = gold;
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_UpdateGold);
  });

  Net.listen(Ptl.SyncRoleDiamond, ({ diamond }) => {
    Role.Instance.RoleData.diamond = diamond;
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_updateDiamond);
  });

  Net.listen(Ptl.SyncRoleExpAndLevel, ({ exp, level }) => {
    const role = Role.Instance.RoleData;
    // Compared before the record is overwritten; afterwards the two would always be equal.
    // `levelChanged` in turn must run after the write, as it reads the level from the record.
    const isNewLevel = level !== role.level;
    role.exp = exp;
    role.level = level;
    if (isNewLevel) levelChanged();
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_UpdateRoleExpAndLevel);
  });

  // `FinishGuide` has usually recorded the step before it asked, so the check for a branch step
  // keeps the answer from adding it twice. Nothing is sent from here.
  Net.listen(Ptl.GuideSetStepRsp, ({ isTrunk, guideStepID }) => {
    const role = Role.Instance.RoleData;
    // The server has the last word, even if that is an earlier step.
    if (isTrunk) role.guideTrunk = guideStepID;
    else if (!role.guideBranch.includes(guideStepID)) role.guideBranch.push(guideStepID);
  });

  Net.listen(Ptl.UpdateItemData, ({ updateItems }) => {
    // Must come before `updataItem`: once the inventory holds the items, none of these cards would
    // look new.
    const newCards = updateItems.filter(isNewCard);
    for (const { staticId } of newCards)
      ManagerNewCardRedDot.getInstance().signCardState(staticId, true);
    Role.Instance.RoleItemAtrr.updataItem(updateItems);
    pushItemChange(updateItems);
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_UpdateItemData);
  });

  Net.listen(Ptl.RemoveItemData, ({ removeItemUuids }) => {
    const { RoleItemAtrr } = Role.Instance;
    // The message names only ids, so the items are looked up while the inventory still has them.
    // Ids that it doesn't know are left out.
    const removed = removeItemUuids.flatMap((uuid) => RoleItemAtrr.getItemByUUID(uuid) ?? []);
    RoleItemAtrr.removeItem(removeItemUuids);
    pushItemChange(removed);
  });

  // Not forced, so a message that took longer can't spoil a better measurement: after an offset of
  // 5, one of 3 changes nothing.
  Net.listen(Ptl.CheckServerUTCTime, ({ serverUTC }) => {
    Role.Instance.makeClientToServerTimeOffset(serverUTC, false);
  });

  // Forced, so this time replaces the old offset even when it is smaller. The best wave needs
  // `resetDailyWaveMax`, because the setter of `DailyWaveMax` only ever raises it.
  // `LocalMsg_NewDay` comes last, when both are up to date.
  Net.listen(Ptl.PushDailyRefresh, ({ timestamp }) => {
    Role.Instance.makeClientToServerTimeOffset(timestamp, true);
    Role.Instance.resetDailyWaveMax();
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_NewDay);
  });

  Net.listen(Ptl.PushSharedOfToday, ({ sharedList }) => {
    ManagerShareType.getInstance().initShareTypeData(sharedList);
  });

  // Only a success opens the reward and is counted. The two refusals named here show a tip, and
  // other results pass in silence.
  Net.listen(Ptl.AfterSharedRewardRsp, ({ result, reward }) => {
    if (result === Succeed) {
      popRewardLayer_Ex(reward);
      Analytics.Instance.EventSuccess(CAEvtID.EventTracking, CAEvtName.ClickShareFirst);
    } else if (result === AlreadyReceivedReward) ShowTips("AleadyGet");
    else if (result === NoneFirstWinOfToday) ShowTips("NotFirstWindOfToday");
  });

  // Kept on `Role` and not in the record, so after a new login it is 0 until the server sends it
  // again.
  Net.listen(Ptl.PushPveForbidInfo, ({ unsealUTC }) => {
    Role.Instance.beReportedEndUTC = unsealUTC;
  });
}

/**
 * Expects the new level in the record. The card explanations are switched off only on reaching the
 * configured level itself, so later levels don't undo what the player has chosen since.
 */
function levelChanged(): void {
  Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_UpdateNewLevel);
  Net.pushLoaclMessage(LOCAL_MESSAGE.localMsg_CheckNewFunction);
  const { id, level } = Role.Instance.RoleData;
  const app = Native2JsInterface.getInstance();
  app.setRoleLevel(level);
  app.submitExtendData(TarnUserExtraData.TYPE_LEVEL_UP);
  // By now the player knows the cards; the settings can bring the explanations back.
  if (level === tab.Data.GetKeyValue_ConfigTable().BattleAuxiliaryCloseLevel)
    storage.set(`fight_card_info_key${id}`, "close");
}

/** To be asked before the inventory has it. */
function isNewCard({ id, staticId }: proto.ItemData): boolean {
  // New is a card that has a row in `CardTable`, of which the inventory holds no copy, and whose
  // item isn't in the current deck. A missing deck rules nothing out.
  const { RoleData, RoleItemAtrr, DeckIndex } = Role.Instance;
  return (
    tab.Data.CardTableByID.containsKey(staticId) &&
    !RoleItemAtrr.getItemByStaticID(staticId) &&
    !RoleData.decks[DeckIndex]?.deckItems.includes(id)
  );
}

/** Tells the features whose items were added, changed or removed. */
function pushItemChange(items: readonly proto.ItemData[]): void {
  // Keyed by `staticId`, so of several items of one kind only the last is passed on.
  const changed = new Map(items.map((item) => [item.staticId, item]));
  FunctionDataManager.Instance.updateItem(changed);
  const isForTechnology = (id: number): boolean =>
    id === proto.ConstItemID.CTI_BiochemicalLvUpItem ||
    tab.Data.ItemTableByID.getValue(id)?.Type === tab.ItemType.ItemType_Biochemical;
  // One message is enough, however many of the items match.
  if ([...changed.keys()].some(isForTechnology))
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_UpdateBiochemDatas);
}
