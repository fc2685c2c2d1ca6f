/*
 * Answers the client's requests about an alliance's hot spring: looking at it, bathing, moving
 * about and opening boxes. The normal pool is entered by request and the other one by the purchase
 * of a ticket; both ways meet in goIn, which counts the bath and then puts the player into the
 * water. Bathers and boxes belong to the alliance, while the daily counts and the bathing flag are
 * kept with the player, so a handler that changes one side has to change the other as well.
 */
import { Ptl, proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import type { Alliance } from "../alliances/Alliance";
import type { Alliances } from "../alliances/Alliances";
import {
  BLOSSOM_BOX,
  batherOf,
  boxInfo,
  catchUpWithRobots,
  enter,
  experience,
  infoOfBather,
  leave,
  move,
  openBox,
  ROBOTS_TIMES,
  springOf,
} from "../alliances/hotspring";
import { payBath } from "../alliances/letters";
import { answer } from "../answer";
import { brings, worthOf } from "../economy";
import { purchase } from "../occasions";
import { countDeed } from "../players/deeds";
import { sell } from "../players/deliveries";
import type { Player } from "../players/Player";
import { keep, keepToday } from "../players/PlayerData";
import { boxReward, expReward } from "../players/rewards";
import { today } from "../time";

const Home = proto.Msg_AllianceHotspringHomeRsp.ErrorCode;
const Entered = proto.Msg_AllianceHotspringEnterRsp.ErrorCode;
const Left = proto.Msg_AllianceHotspringLeaveRsp.ErrorCode;
const Opened = proto.Msg_AllianceHotspringBoxRsp.ErrorCode;
const { NormalAllianceHotspring, SpeicalAllianceHotspring } = proto.AllianceHotspringType;
const { RechargeGoodsType_HotspringTicket } = tab.RechargeGoodsType;
const { TaskFinishType_AllianceHotspringAction } = tab.TaskFinishType;

/**
 * Limits the boxes of one player; how many players may take from the same box is a separate limit
 * from the config table.
 */
const BOXES_A_DAY = 3;

// Those that robots leave.
brings("hot spring", "alliance", () => ROBOTS_TIMES.length * worthOf(boxReward(BLOSSOM_BOX)));

/**
 * These count what has been used, not what is left. A late ticket can bring blossomBaths down to
 * -1, which makes room for one more bath.
 */
const bathsToday = keepToday<{ baths: number; blossomBaths: number; springBoxes: number }>({
  baths: 0,
  blossomBaths: 0,
  springBoxes: 0,
});

/** For the shop, which doesn't know the alliances. */
const bathing = keep<{ isBathing: boolean }>({ isBathing: false });

/** Whoever looks into its spring may change it: there time goes on. */
function ownOf({ role }: Player, alliances: Alliances): Alliance | null {
  const alliance = alliances.of(role.id);
  if (alliance) alliances.touch(alliance);
  return alliance;
}

/**
 * Takes what was used today from the pool's limit in the config table. With a limit of 2 and one
 * bath taken, 1 is left. A type other than the normal one is counted as the ticket pool.
 */
function bathsLeft(player: Player, pool: proto.AllianceHotspringType): number {
  const { AllianceNormalHotspringAvailCountDaily, AllianceSpeicalHotspringAvailCountDaily } =
    tab.Data.GetKeyValue_ConfigTable();
  const { baths, blossomBaths } = bathsToday(player);
  return pool === NormalAllianceHotspring
    ? AllianceNormalHotspringAvailCountDaily - baths
    : AllianceSpeicalHotspringAvailCountDaily - blossomBaths;
}

answer(Ptl.AllianceHotspringHomeReq, ({ WantHotspringInfo }, player, { alliances }) => {
  const alliance = ownOf(player, alliances);
  // Without an alliance the answer carries no result and no pools, just the flag that came with
  // the request.
  if (!alliance) {
    player.send(Ptl.AllianceHotspringHomeRsp, { WantHotspringInfo });
    return;
  }
  // Robots catch up before bathers and boxes are read, so that the answer already shows what they
  // did.
  catchUpWithRobots(alliances, alliance);
  // Whoever was sent away has left the water, too.
  bathing(player).isBathing = batherOf(alliance, player.role.id) !== undefined;
  const { bathers, boxes } = springOf(alliance);
  const inPool = (pool: proto.AllianceHotspringType) =>
    bathers.filter((one) => one.pool === pool).map((one) => infoOfBather(alliances, one));
  player.send(Ptl.AllianceHotspringHomeRsp, {
    result: Home.Succeed,
    WantHotspringInfo,
    normal: inPool(NormalAllianceHotspring),
    speical: inPool(SpeicalAllianceHotspring),
    normalCount: bathsLeft(player, NormalAllianceHotspring),
    speicalCount: bathsLeft(player, SpeicalAllianceHotspring),
    availCount: BOXES_A_DAY - bathsToday(player).springBoxes,
    boxList: boxes.map(boxInfo),
  });
});

/**
 * Returns false without counting a bath or sending anything, so the caller decides what a refusal
 * means: a failed answer for the request, experience for a ticket already paid.
 */
function goIn(
  player: Player,
  alliances: Alliances,
  hotspringType: proto.AllianceHotspringType,
): boolean {
  const alliance = ownOf(player, alliances);
  const { id } = player.role;
  if (!alliance || batherOf(alliance, id) || bathsLeft(player, hotspringType) <= 0) return false;
  // The bath is counted before the answer is built, so the count sent below already includes it:
  // with a limit of 2 and none used, the client reads 1.
  if (hotspringType === NormalAllianceHotspring) bathsToday(player).baths++;
  else bathsToday(player).blossomBaths++;
  bathing(player).isBathing = true;
  enter(alliances, alliance, id, hotspringType);
  const count = bathsLeft(player, hotspringType);
  player.send(Ptl.AllianceHotspringEnterRsp, { result: Entered.Succeed, hotspringType, count });
  countDeed(player, TaskFinishType_AllianceHotspringAction);
  return true;
}

answer(Ptl.AllianceHotspringEnterReq, (_message, player, { alliances }) => {
  // goIn sends the answer for success itself; here only the refusal is left to send.
  if (!goIn(player, alliances, NormalAllianceHotspring))
    player.send(Ptl.AllianceHotspringEnterRsp, { result: Entered.Failed });
});

sell(RechargeGoodsType_HotspringTicket, {
  // One ticket at most is on offer, however many baths are left, since a player who is already in
  // the water can't enter again.
  left: (player) =>
    player.role.allianceData?.allianceID &&
    !bathing(player).isBathing &&
    bathsLeft(player, SpeicalAllianceHotspring) > 0
      ? 1
      : 0,
  round: today,
  // What it is for comes right after: the pool belongs to the alliance.
  deliver(player, _goods, _count, _contents, isLate) {
    // Gives one bath back before goIn counts it again. With a limit of 1 that is used up, the
    // count goes from 1 to 0, goIn finds room and raises it to 1.
    if (isLate) bathsToday(player).blossomBaths--;
  },
});

// Between order and payment much can happen.
purchase.on((player, { GoodsType }, world) => {
  if (GoodsType !== RechargeGoodsType_HotspringTicket) return;
  // The ticket is paid by now. If the player can't go in, say because they left the alliance, the
  // experience of the bath is paid out instead.
  if (!goIn(player, world.alliances, SpeicalAllianceHotspring))
    payBath(world, player.role.id, experience(SpeicalAllianceHotspring));
});

answer(Ptl.AllianceHotspringLeaveReq, (_message, player, { alliances }) => {
  const alliance = ownOf(player, alliances);
  if (!alliance || !batherOf(alliance, player.role.id)) {
    player.send(Ptl.AllianceHotspringLeaveRsp, { result: Left.Failed });
    return;
  }
  const exp = leave(alliances, alliance, player.role.id);
  bathing(player).isBathing = false;
  // A bath that earned nothing still ends with success, but with an empty reward list.
  const reward = exp > 0 ? player.give([expReward(exp)]) : [];
  player.send(Ptl.AllianceHotspringLeaveRsp, { result: Left.Succeed, reward });
});

// No answer is sent; without an alliance the position is dropped.
answer(Ptl.UpdateAllianceHotspringUserPosReq, ({ posX, posY }, player, { alliances }) => {
  const alliance = ownOf(player, alliances);
  if (alliance) move(alliances, alliance, player.role.id, { x: posX, y: posY });
});

answer(Ptl.AllianceHotspringBoxReq, ({ uuid }, player, { alliances }) => {
  const { id } = player.role;
  const day = bathsToday(player);
  const alliance = ownOf(player, alliances);
  const box = alliance && springOf(alliance).boxes.find((one) => one.uuid === uuid);
  // Reads the count when it is called, so a refusal tells how many boxes the player may still open
  // today.
  const refuse = (result: proto.Msg_AllianceHotspringBoxRsp.ErrorCode) =>
    player.send(Ptl.AllianceHotspringBoxRsp, { result, availCount: BOXES_A_DAY - day.springBoxes });

  // A box that isn't there and one the player has already taken from get the same answer.
  if (!alliance || !box || box.takers.includes(id)) return refuse(Opened.Fail);
  // The player's own limit comes before that of the box: if both are reached, the client hears of
  // the player's.
  if (day.springBoxes >= BOXES_A_DAY) return refuse(Opened.UserCountNoAvail);
  const { AllianceEveryBoxGetMaxCount } = tab.Data.GetKeyValue_ConfigTable();
  if (box.takers.length >= AllianceEveryBoxGetMaxCount) return refuse(Opened.BoxCountNoAvail);
  // Counted before the answer is built, so the third box of the day reports 0 left.
  day.springBoxes++;
  openBox(alliances, alliance, box, id);
  player.send(Ptl.AllianceHotspringBoxRsp, {
    result: Opened.Succeed,
    reward: player.give([boxReward(BLOSSOM_BOX)]),
    availCount: BOXES_A_DAY - day.springBoxes,
  });
});
