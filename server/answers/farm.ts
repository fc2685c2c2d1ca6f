/*
 * Shows farms to their owners and to visitors, and starts a farm when its owner first looks at it.
 * A request names a farm and either one nest or all of them, and the reply joins the state of that
 * farm with what belongs to the player who asks, such as likes and the day's pick-ups. The name of
 * the farm is changed here too, the first time for nothing.
 */
import { USUAL_NAME } from "@/Logic/Farm/usualName.rules";
import { isChEngNumber, LONGEST_NAME } from "@/Logic/PlayerInfo/name.rules";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { answer } from "../answer";
import { expectFirstCaller } from "../farm/callers";
import { newEgg } from "../farm/eggs";
import { farmOf, hasFarm, hasFarmAt, NESTS } from "../farm/Farm";
import { farmerOf, farmerToday, PICK_UPS } from "../farm/farmer";
import { letRobotAsk } from "../farm/help";
import { baseInfoOf, nestInfoOf } from "../farm/info";
import { noteVisit } from "../farm/log";
import { farmAt } from "../farm/places";
import { isClean } from "../isClean";
import { applyTo, isFriend } from "../players/friends";
import type { Player } from "../players/Player";
import { neighbours } from "../robots";
import { now } from "../time";

const Found = proto.Msg_GetFarmInfoRsp.ErrorCode;
const Named = proto.Msg_FarmChangeNameRsp.ErrorCode;
const { CTI_Diamond } = proto.ConstItemID;

/** The first egg is about to hatch, and somebody to visit is near. */
const FIRST_EGG = { product: 1, time: 50 };
const FIRST_FRIENDS = 2;

/**
 * Must run once only, since it puts a new egg into the first nest whatever is there. The flag is
 * set first, and the caller checks it.
 */
function begin(player: Player): void {
  farmerOf(player).hasBegun = true;
  farmOf(player).nests[0] = newEgg(FIRST_EGG.product, now() + FIRST_EGG.time);
  expectFirstCaller(player);
  // Of ten neighbours, those without a farm and those who are friends already drop out, and the
  // last two of the rest are taken. Fewer are fine.
  const strangers = neighbours(player.role.rankData.historyMaxScore, 10)
    .filter(({ id, cups }) => hasFarmAt(cups) && !isFriend(player, id))
    .slice(-FIRST_FRIENDS);
  for (const { id } of strangers) applyTo(player, id);
}

answer(Ptl.GetFarmInfoReq, ({ roleID, slotID, visit }, player, world) => {
  const isOwn = roleID === player.role.id;
  const farmer = farmerOf(player);
  // Before the farm is read below, so that the first reply shows the first egg already.
  if (isOwn && hasFarm(player) && !farmer.hasBegun) begin(player);
  if (isOwn && slotID === 0) letRobotAsk(player, world.alliances);
  const place = farmAt(world, player, roleID);
  // Slot 0 stands for the whole farm, and 1 to NESTS for single nests.
  if (!place || slotID < 0 || slotID > NESTS) {
    player.send(Ptl.GetFarmInfoRsp, { result: Found.Failed, roleID, slotID });
    return;
  }
  const { farm, owner } = place;
  // Not every farm has an owner who could be told, and looking at one's own is no visit.
  if (visit && owner && !isOwn) noteVisit(owner, player.role.id);
  // Slots are counted from 1 and nests from 0: slot 3 is nest 2, and slot 0 gives the indices of
  // all nests.
  const nests = slotID > 0 ? [slotID - 1] : [...farm.nests.keys()];
  const hasLike = farmer.liked.includes(roleID);
  player.send(Ptl.GetFarmInfoRsp, {
    result: Found.Succeed,
    roleID,
    slotID,
    hasLike,
    farmInfo: new proto.FarmInfo({
      baseInfo: baseInfoOf(farm, world.boards.summaryOf(roleID).roleName),
      farmSlotList: nests.map((nest) => nestInfoOf(farm, nest, player.role.id)),
    }),
    guideTrunk: farmer.hasSeenGuide ? 1 : 0,
    freeChangeName: !farmer.hasNamedFarm,
    nextSeekHelpTime: farmer.nextHelp,
    stealCurTimes: farmerToday(player).farmPickUps,
    stealMaxTimes: PICK_UPS,
  });
});

answer(Ptl.SetFarmGuideStateReq, ({ guideTrunk }, player) => {
  // Kept as yes or no: whatever number above 0 comes in, the farm info later says 1.
  farmerOf(player).hasSeenGuide = guideTrunk > 0;
  player.send(Ptl.SetFarmGuideStateRsp, {
    result: proto.Msg_SetFarmGuideStateRsp.ErrorCode.Succeed,
  });
});

answer(Ptl.FarmChangeNameReq, ({ farmName }, player) => {
  const farm = farmOf(player);
  const farmer = farmerOf(player);
  const { FarmChangeNameCost } = tab.Data.GetKeyValue_ConfigTable();
  // The same flag is shown to the client as freeChangeName, so the two must go together.
  const price = farmer.hasNamedFarm ? FarmChangeNameCost : 0;
  let result = Named.Succeed;
  // The first check that fails decides the answer. Payment is the last of them, so a name that is
  // refused costs nothing.
  if (!hasFarm(player) || !isChEngNumber(farmName)) result = Named.Failed;
  else if (farmName.length > LONGEST_NAME) result = Named.LengthInvalid;
  else if (!isClean(farmName)) result = Named.SensitiveWordError;
  // Who presses twice, or changes nothing, pays for nothing.
  else if (farmName === (farm.name || USUAL_NAME)) result = Named.Succeed;
  else if (!player.pay({ [CTI_Diamond]: price })) result = Named.NotEnoughMoney;
  else {
    // An unchanged name never gets here, so it doesn't use up the free change either.
    farm.name = farmName;
    farmer.hasNamedFarm = true;
  }
  player.send(Ptl.FarmChangeNameRsp, { result, farmName });
});
