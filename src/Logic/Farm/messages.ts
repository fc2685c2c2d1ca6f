/*
 * Listens to the server's farm answers and notices, and turns them into changes of the farms kept
 * in farmManager, local messages for the views and tips for the player. Nothing is handled until
 * the default function has run. New data is stored before it is announced, so a view that reads
 * farmManager on the message finds the new state. Storing happens for whichever farm the answer
 * names, while most announcements wait on isShown. Where an answer doesn't carry the nest's new
 * state, askForNest requests it and onFarm takes it in from there.
 */
import type { TipKey } from "@/generated/tips";
import { openPopup, ShowTips, ShowTipsOfCustomString } from "@/Logic/Utils/GameUtils";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import { farmManager } from "./FarmManager";

const { Producing } = proto.FarmProductInfo.FarmProductState;
const Flipped = proto.Msg_FarmProductSpeedUpRsp.ErrorCode;
const Picked = proto.Msg_FarmPickUpRsp.ErrorCode;
const Collected = proto.Msg_FarmAutoPickUpRsp.ErrorCode;
const Paid = proto.Msg_FarmOwnerSpeedUpRsp.ErrorCode;
const Used = proto.Msg_FarmOwnerAccelerateItemRsp.ErrorCode;

/**
 * Tips by result code. The groups collect, pay and use have no entry for Succeed, because their
 * handlers deal with success apart and look up only what is left.
 */
const tips = {
  flip: {
    [Flipped.Succeed]: "FarmProductSpeedUpRsp_Succeed",
    [Flipped.Finished]: "FarmProductSpeedUpRsp_Finished",
    [Flipped.SlotTopLimit]: "FarmProductSpeedUpRsp_SlotTopLimit",
    [Flipped.NotExist]: "FarmProductSpeedUpRsp_NotExist",
    [Flipped.Failed]: "FarmProductSpeedUpRsp_already",
  },
  pickUp: {
    [Picked.Succeed]: "FarmPickUpRsp_Succeed",
    [Picked.NotExist]: "FarmPickUpRsp_NotExist",
    [Picked.SelfTopLimit]: "FarmPickUpRsp_SelfTopLimit",
    [Picked.TargetTopLimit]: "FarmPickUpRsp_TargetTopLimit",
    [Picked.Failed]: "FarmPickUpRsp_Failed",
  },
  collect: {
    [Collected.SelfTopLimit]: "FarmPickUpRsp_SelfTopLimit",
    [Collected.TargetTopLimit]: "FarmPickUpRsp_TargetTopLimit",
    [Collected.Failed]: "FarmPickUpRsp_Failed",
  },
  pay: {
    [Paid.Failed]: "Msg_FarmOwnerSpeedUpRsp_Failed",
    [Paid.NotEnoughMoney]: "DiamondNotEnough",
  },
  use: {
    [Used.Failed]: "Msg_FarmOwnerSpeedUpRsp_Failed",
    [Used.NotEnoughItem]: "FarmAccelerate_less",
  },
} as const satisfies Record<string, Record<number, TipKey>>;

/**
 * Compared when the answer arrives, not when the question was sent: the player may have moved on
 * to another farm in between.
 */
const isShown = (roleId: string): boolean => farmManager.getCurFarmer() === roleId;

/**
 * Slot 0 stands for the whole farm, any other number for that one nest; onFarm tells the answers
 * apart in the same way.
 */
const askForNest = (roleId: string, slotId: number): void =>
  farmManager.req_Msg_GetFarmInfoReq(roleId, slotId);

/** Farms and their nests. Each answer belongs to the farm it was asked for, whichever is shown. */
export default function listen(): void {
  Net.listen(Ptl.GetFarmInfoRsp, onFarm);
  listenToOwner();
  listenToVisitors();

  // At midnight the market has something free again.
  Net.listenLoaclMessage(LOCAL_MESSAGE.LocalMsg_NewDay, askAgain);
  // Whatever was asked for meanwhile is lost, and nothing asks again by itself.
  Net.listenLoaclMessage(LOCAL_MESSAGE.LocalMsg_Reconnect, askAgain);
}

function askAgain(): void {
  // Both can apply: with the own farm open and a neighbour's on show, each is asked for. With the
  // own farm on show, the second line is skipped, so it isn't requested twice.
  if (farmManager.selfIsOpenFarm()) farmManager.askForOwnFarm();
  if (!farmManager.isSelfFarm()) askForNest(farmManager.getCurFarmer(), 0);
}

function onFarm(answer: proto.Msg_GetFarmInfoRsp): void {
  const { result, roleID, slotID, farmInfo } = answer;
  if (result !== proto.Msg_GetFarmInfoRsp.ErrorCode.Succeed) {
    ShowTips("GetFarmInfoRsp_error");
    return;
  }
  farmManager.selfFarmInfo = answer;
  if (slotID === 0) {
    farmManager.takeFarm(roleID, farmInfo);
    if (isShown(roleID)) Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_FarmInfo_Back);
    if (roleID === farmManager.getSelfID()) farmManager.req_Msg_FarmRewardHomeReq();
  } else {
    // The answer for a single nest has it at index 0, whatever its slot number. No entry, or one
    // without info, is stored as null, which is also how a cleared nest is stored.
    farmManager.setFarmSlots(roleID, slotID, farmInfo.farmSlotList[0]?.info ?? null);
    if (isShown(roleID)) Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_Farm_Refresh_Slot, slotID);
  }
  // Must follow the storing, since it reads the stored slots. It also keeps the waiting going:
  // cdFun stops its timer before it asks, and this call starts the next one.
  farmManager.checkSelfFarmRed();
}

/** What the player does with their own eggs. */
function listenToOwner(): void {
  Net.listen(Ptl.FarmProduceRsp, ({ result, slotID, productID, info }) => {
    const own = farmManager.getSelfID();
    if (result !== proto.Msg_FarmProduceRsp.ErrorCode.Succeed) {
      // The refusal carries no usable nest, so the server's state of it is fetched in place of a
      // guess.
      askForNest(own, slotID);
      ShowTips("FarmProduceRsp_error");
      return;
    }
    farmManager.setFarmSlots(own, slotID, info);
    if (isShown(own))
      Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_Produce_Back, { slotID, productID });
    // The new egg may be the first to hatch, so the time waited for is worked out again.
    farmManager.checkSelfFarmRed();
    farmManager.setLastSelect(productID);
  });

  Net.listen(Ptl.FarmClearRsp, ({ result, slotID }) => {
    if (result === proto.Msg_FarmClearRsp.ErrorCode.Succeed) empty(farmManager.getSelfID(), slotID);
    else ShowTips("FarmClearRsp_error");
  });

  Net.listen(Ptl.FarmOwnerSpeedUpRsp, ({ result, slotID }) => {
    if (result !== Paid.Succeed) ShowTips(tips.pay[result]);
    else {
      onSpedUp(slotID);
      if (farmManager.isSelfFarm())
        Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_Msg_FarmOwnerSpeedUpRsp, slotID);
    }
  });

  Net.listen(Ptl.FarmOwnerAccelerateItemRsp, ({ result, slotID, itemID, amount }) => {
    if (result !== Used.Succeed) {
      ShowTips(tips.use[result]);
      return;
    }
    onSpedUp(slotID);
    // The time for one item, multiplied by how many were used: 600 each and 3 items give 1800. An
    // item that the table doesn't know counts as 0.
    const each = tab.Data.FarmAccelerateTableByID.getValue(itemID)?.AccelerateTime ?? 0;
    const time = farmManager.setTimeTXTString(each * amount);
    tell(`${slotID}号位精灵蛋减少孵化时间${time}`);
  });
}

/** The player has paid: how long it still takes, the server tells. */
function onSpedUp(slotId: number): void {
  const own = farmManager.getSelfID();
  const info = farmManager.getFarmSlot(own, slotId)?.info;
  // The mark is put on the info object held at this moment, before the new one is requested. An
  // empty nest has nothing to mark.
  if (info) farmManager.settled.add(info);
  askForNest(own, slotId);
}

/**
 * Serves both a successful clearing and the answers that say the egg no longer exists. The red dot
 * is checked even if the farm isn't on show, as it depends on the player's own nests alone.
 */
function empty(roleId: string, slotId: number): void {
  farmManager.setFarmSlots(roleId, slotId, null);
  if (isShown(roleId)) Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_Farm_Remove_Slot, slotId);
  farmManager.checkSelfFarmRed();
}

/** What the player does at others' farms, and others at theirs; and collecting sprites at both. */
function listenToVisitors(): void {
  Net.listen(Ptl.FarmProductSpeedUpRsp, ({ result, roleID, slotID, info }) => {
    ShowTips(tips.flip[result]);
    // NotExist empties the nest and Succeed brings its new info. Failed changes nothing; after
    // Finished or SlotTopLimit the stored nest is out of date and is asked for again.
    if (result === Flipped.NotExist) empty(roleID, slotID);
    else if (result === Flipped.Succeed) {
      farmManager.setFarmSlots(roleID, slotID, info);
      if (isShown(roleID)) Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_Farm_Speed_Up, slotID);
    } else if (result !== Flipped.Failed) askForNest(roleID, slotID);
  });

  Net.listen(Ptl.FarmPickUpRsp, ({ result, roleID, slotID, info, inner }) => {
    ShowTips(tips.pickUp[result]);
    if (result === Picked.NotExist) empty(roleID, slotID);
    // NotExist has been dealt with above and ends here too, together with the refusals that leave
    // the nest as it was.
    if (result !== Picked.Succeed) return;
    farmManager.setFarmSlots(roleID, slotID, info);
    if (isShown(roleID))
      Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_Farm_Pick_Up, { slotID, inner });
    farmManager.checkSelfFarmRed();
  });

  Net.listen(Ptl.FarmAutoPickUpRsp, onCollected);

  Net.listen(Ptl.PushFarmStatusNotify, (deed) => {
    const { state, targetName, farmSlotID } = deed;
    if (state === proto.Msg_PushFarmStatusNotify.NotifyState.PickUp)
      tell(`${targetName}捡走了您${deed.pickUpAmount}个精灵`);
    else {
      const time = farmManager.setTimeTXTString(deed.speedUpTime);
      if (farmManager.isSelfFarm())
        Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_Farm_Speed_Up_Notice, farmSlotID);
      tell(`${targetName}翻了您的${farmSlotID}号位精灵蛋,减少孵化时间${time}`);
    }
    // The notice tells the deed but not the nest's new state, so after either kind the nest is
    // fetched, even while another farm is on show.
    askForNest(farmManager.getSelfID(), farmSlotID);
  });
}

function onCollected(answer: proto.Msg_FarmAutoPickUpRsp): void {
  const { result, roleID, amount } = answer;
  if (result !== Collected.Succeed) {
    ShowTips(tips.collect[result]);
    return;
  }
  if (isShown(roleID)) {
    // Only eggs that are no longer producing are marked; the others weren't part of this harvest.
    // It comes before the message, so that listeners find the marks set.
    for (const { info } of farmManager.getFullNests())
      if (info.state !== Producing) farmManager.settled.add(info);
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_Farm_Pick_Succeed, amount);
  }
  const isOwn = roleID === farmManager.getSelfID();
  // The gain is measured against the stored farm, so this has to happen before the answer to the
  // request below replaces it.
  if (isOwn) onHarvest(answer);
  // The own farm is refreshed even when it isn't on show; somebody else's only while the player is
  // still there.
  if (isOwn || isShown(roleID)) askForNest(roleID, 0);
}

function onHarvest({ farmExp, farmLevel }: proto.Msg_FarmAutoPickUpRsp): void {
  const before = farmManager.getFarmBaseInfo(farmManager.getSelfID())?.baseInfo;
  // The stored experience is subtracted from the one in the answer: 130 against 100 shows 30. If
  // the own farm was never stored, there is no tip and no celebration, but the store is still
  // asked for.
  if (before) ShowTipsOfCustomString(`获得${farmExp - before.farmExp}经验`);
  if (before && before.farmLevel !== farmLevel) celebrate(farmLevel);
  farmManager.req_Msg_GetFarmStoreInfoReq();
}

/**
 * Nobody waits for this, so the harvest goes on while the pop-up loads. If none comes back, the
 * call is skipped.
 */
async function celebrate(level: number): Promise<void> {
  const popup = await openPopup("prefab/PlayerUpLevel");
  popup?.farmLevelUp(level);
}

/** The lobby shows it, even while no farm is open. */
const tell = (text: string): void =>
  Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_PushFarmStatusNotify, text);
