/*
 * Turns players' requests about alliances into changes of the world's alliances: looking around,
 * founding, joining, leaving, ranks and what officers may edit. A handler checks the request
 * against membership, rank, the tables and the price, and only then changes anything; where
 * diamonds are due, paying is the last check, so a refusal costs nothing. Changes of membership
 * and rank are left to world.alliances, while texts and rules are written to the alliance directly
 * and then synced to its members. Logins and purchases are listened to as well, for news, waiting
 * applications and gifts.
 */
import {
  FOUNDERS_CUPS,
  JoinType,
  LONGEST_INTRODUCTION,
  LONGEST_NAME,
} from "@/Logic/Alliance/alliance.rules";
import { isChEngNumber } from "@/Logic/PlayerInfo/name.rules";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import {
  type Alliance,
  isOfficer,
  mayAppoint,
  mayExpel,
  rankOf,
  roomIn,
} from "../alliances/Alliance";
import { baseInfoOf, simpleInfoOf } from "../alliances/info";
import { shareGold } from "../alliances/letters";
import { tellNews } from "../alliances/news";
import { answer } from "../answer";
import { isClean } from "../isClean";
import { login, purchase } from "../occasions";
import type { Player } from "../players/Player";
import { keep } from "../players/PlayerData";
import type { World } from "../World";

const { Succeed, Failed } = proto.CommonErrorCode;
const { CTI_Diamond } = proto.ConstItemID;

const RECOMMENDED = 10;
const FOUND = 30;

const ownOf = ({ role }: Player, { alliances }: World): Alliance | null => alliances.of(role.id);

/** Letters, digits and Chinese characters, and nothing that offends. */
const isName = (name: string): boolean =>
  isChEngNumber(name) && name.length <= LONGEST_NAME && isClean(name);

const isIntroduction = (text: string): boolean =>
  text.length <= LONGEST_INTRODUCTION && isClean(text);

/**
 * All three values have to occur in the tables. The score must equal one of the listed steps; a
 * number between two of them is refused.
 */
const areRules = (icon: number, joinType: number, joinMinScore: number): boolean =>
  tab.Data.AllianceIconTableByID.containsKey(icon) &&
  tab.Data.AllianceJoinConditonTableByID.containsKey(joinType) &&
  tab.Data.AllianceJoinMinScoreTable.some(({ MinSeasonScore }) => MinSeasonScore === joinMinScore);

login.on((player, world) => {
  world.alliances.lines.catchUp(player);
  tellNews(player);
  const own = ownOf(player, world);
  // Tells only the player who has just logged in, not the whole alliance.
  if (own) world.alliances.tellOfApplications(own, [player]);
});

purchase.on(({ role }, { GoodsType }, world) => {
  if (GoodsType === tab.RechargeGoodsType.RechargeGoodsType_DemonPass) shareGold(world, role.id);
});

// --- Looking around ---

answer(Ptl.QueryAllianceInfoReq, ({ allianceID }, player, { alliances }) => {
  const alliance = alliances.find(allianceID);
  player.send(
    Ptl.QueryAllianceInfoRsp,
    alliance ? { allianceInfo: alliances.infoFor(player, alliance) } : { result: Failed },
  );
});

answer(Ptl.SearchAllianceReq, ({ content }, player, { alliances }) => {
  // Every name includes the empty string, so an empty search would match all alliances; it finds
  // none instead.
  const found = alliances.all().filter(({ name }) => content !== "" && name.includes(content));
  const allianceInfo = found.slice(0, FOUND).map((alliance) => simpleInfoOf(alliances, alliance));
  player.send(Ptl.SearchAllianceRsp, { allianceInfo });
});

/** How many alliances a player has been shown: the next look goes on from there. */
const shownTo = keep<{ alliancesShown: number }>({ alliancesShown: 0 });

answer(Ptl.RecommendAllianceReq, (_message, player, { alliances }) => {
  const { score } = player.role.rankData;
  // The list is reversed in place, so this relies on all() handing out a new array each time.
  const open = alliances
    .all()
    // Those that players have founded come first.
    .reverse()
    .filter(
      (alliance) =>
        alliance.joinType !== JoinType.Closed &&
        alliance.joinMinScore <= score &&
        roomIn(alliance) > 0,
    );
  const shown = shownTo(player);
  // Brings the stored number back into the list, which may have shrunk since the last look.
  // Math.max avoids % 0, which would give NaN when nothing is open.
  const from = shown.alliancesShown % Math.max(1, open.length);
  // With 25 open alliances, looks start at 0, 10 and 20. The third one stores 30, and the next
  // look starts at 30 % 25 = 5.
  shown.alliancesShown = from + RECOMMENDED;
  // Joins the end of the list to its beginning, so the look from 20 shows 20 to 24 and then 0 to
  // 4. With fewer than ten open, each appears just once.
  const chosen = [...open.slice(from), ...open.slice(0, from)].slice(0, RECOMMENDED);
  const allianceInfo = chosen.map((alliance) => simpleInfoOf(alliances, alliance));
  player.send(Ptl.RecommendAllianceRsp, { allianceInfo });
});

// --- Coming and going ---

answer(Ptl.CreateAllianceReq, (request, player, world) => {
  const { HaveAlliance, MoneyNotEnough, AllianceInfoIncomplete, Failed } =
    proto.Msg_CreateAllianceRsp.ErrorCode;
  const { name, Icon: icon, Instruction, JoinType: joinType, JoinMinScore: joinMinScore } = request;
  // Trimmed before the checks, so an introduction of nothing but spaces counts as empty.
  const instruction = Instruction.trim();
  const refuse = (result: proto.Msg_CreateAllianceRsp.ErrorCode) =>
    player.send(Ptl.CreateAllianceRsp, { result });

  if (ownOf(player, world)) return refuse(HaveAlliance);
  if (player.role.rankData.maxScore < FOUNDERS_CUPS) return refuse(Failed);
  if (!areRules(icon, joinType, joinMinScore)) return refuse(Failed);
  if (!isName(name) || instruction === "" || !isIntroduction(instruction))
    return refuse(AllianceInfoIncomplete);
  const { CreateAllianceCostGold } = tab.Data.GetKeyValue_ConfigTable();
  // Has to remain the last check: after it the alliance is founded in any case, and no path gives
  // the diamonds back.
  if (!player.pay({ [CTI_Diamond]: CreateAllianceCostGold })) return refuse(MoneyNotEnough);
  const given = { name, icon, instruction, joinType, joinMinScore };
  const alliance = world.alliances.found(player, given);
  player.send(Ptl.CreateAllianceRsp, { allianceInfo: world.alliances.infoFor(player, alliance) });
});

// Whoever is taken in hears of it together with all that belongs to it.
answer(Ptl.JoinAllianceReq, ({ allianceID }, player, { alliances }) => {
  const { Succeed, Failed } = proto.Msg_JoinAllianceRsp.ErrorCode;
  const alliance = alliances.find(allianceID);
  const result = alliance ? alliances.ask(player, alliance) : Failed;
  // Only a refusal is answered here. Both null and Succeed stay without a reply from this handler,
  // so a waiting applicant hears nothing yet.
  if (result !== null && result !== Succeed) player.send(Ptl.JoinAllianceRsp, { result });
});

// Also for who has left already: the first answer may have been lost.
answer(Ptl.QuitAllianceReq, (_message, player, { alliances }) => {
  // Called without asking for membership first, so it has to put up with players who are in no
  // alliance.
  alliances.leave(player);
  player.send(Ptl.QuitAllianceRsp, { result: Succeed });
});

answer(Ptl.DealAllianceJoinReq, ({ roleID, result: mayJoin }, player, world) => {
  const { Succeed, Failed, AlreadyDealed } = proto.Msg_DealAllianceJoinRsp.ErrorCode;
  const { alliances } = world;
  const alliance = ownOf(player, world);
  if (!alliance) return player.send(Ptl.DealAllianceJoinRsp, { result: AlreadyDealed, roleID });
  // Who is no officer any more leaves it to the others.
  const isOpen = isOfficer(alliance, player.role.id) && alliances.hasApplied(alliance, roleID);
  // Lack of room matters only when agreeing; an application can be turned down in a full alliance,
  // too.
  const isFull = mayJoin && roomIn(alliance) <= 0;
  // If there is no room, neither branch runs and the application remains for a later decision.
  if (isOpen && !isFull) {
    if (mayJoin) alliances.takeIn(alliance, roleID);
    else alliances.refuse(roleID);
  }
  // Read after the decision, so the lists sent back already show its effect.
  const { applyInfo, memberInfo } = alliances.infoFor(player, alliance);
  // Uses isOpen from before the change; asking again here would find the application gone and
  // report it as already settled.
  const result = !isOpen ? AlreadyDealed : isFull ? Failed : Succeed;
  player.send(Ptl.DealAllianceJoinRsp, { result, roleID, applyInfo, memberInfo });
});

// --- Ranks ---

answer(Ptl.AllianceSetPostRankReq, ({ postRank, roleID: playerUUID }, player, world) => {
  const { Succeed, Inexistence, PermissionDenied } = proto.Msg_AllianceSetPostRankRsp.ErrorCode;
  const alliance = ownOf(player, world);
  const own = alliance && rankOf(alliance, player.role.id);
  // Looked up in the officer's own alliance, so a member of another one counts as nonexistent.
  const from = alliance && rankOf(alliance, playerUUID);
  const reply = (result: proto.Msg_AllianceSetPostRankRsp.ErrorCode) =>
    player.send(Ptl.AllianceSetPostRankRsp, { result, playerUUID, postRank });
  // Compares with null instead of testing for falsy values, so a rank of 0 would still be a rank.
  if (!alliance || own === null || from === null) return reply(Inexistence);
  if (!mayAppoint(own, from, postRank)) return reply(PermissionDenied);
  world.alliances.appoint(alliance, player, playerUUID, postRank);
  reply(Succeed);
});

answer(Ptl.ExpelMemberReq, ({ memberUUID }, player, world) => {
  const { Succeed, Inexistence, PermissionDenied } = proto.Msg_ExpelMemberRsp.ErrorCode;
  const alliance = ownOf(player, world);
  const own = alliance && rankOf(alliance, player.role.id);
  const from = alliance && rankOf(alliance, memberUUID);
  const reply = (result: proto.Msg_ExpelMemberRsp.ErrorCode) =>
    player.send(Ptl.ExpelMemberRsp, { result, memberUUID });
  if (!alliance || own === null || from === null) return reply(Inexistence);
  // Depends on both ranks: a deputy may expel a plain member but not the leader.
  if (!mayExpel(own, from)) return reply(PermissionDenied);
  world.alliances.expel(alliance, player, memberUUID);
  reply(Succeed);
});

// --- What officers change ---

answer(Ptl.ModifyAllianceInfoReq, (request, player, world) => {
  const { Failed, NoAuth, SensitiveWordError } = proto.Msg_ModifyAllianceInfoRsp.ErrorCode;
  const { Instruction, JoinType: joinType, JoinMinScore: joinMinScore, Icon: icon } = request;
  const instruction = Instruction.trim();
  const alliance = ownOf(player, world);
  const refuse = (result: proto.Msg_ModifyAllianceInfoRsp.ErrorCode) =>
    player.send(Ptl.ModifyAllianceInfoRsp, { result });
  if (!alliance || !isOfficer(alliance, player.role.id)) return refuse(NoAuth);
  if (!areRules(icon, joinType, joinMinScore)) return refuse(Failed);
  if (!isIntroduction(instruction)) return refuse(SensitiveWordError);
  // Written before the applications are refused and the members synced, so both steps work with
  // the new rules.
  Object.assign(alliance, { instruction, joinType, joinMinScore, icon });
  // Nobody could answer them any more.
  if (joinType !== JoinType.OnConfirmation) world.alliances.refuseAll(alliance);
  world.alliances.syncAll(alliance);
  player.send(Ptl.ModifyAllianceInfoRsp, { baseInfo: baseInfoOf(alliance) });
});

answer(Ptl.ModifyAllianceNameReq, ({ name }, player, world) => {
  const { NoAuth, SensitiveWordError, MoneyNotEnough } = proto.Msg_ModifyAllianceNameRsp.ErrorCode;
  const alliance = ownOf(player, world);
  const refuse = (result: proto.Msg_ModifyAllianceNameRsp.ErrorCode) =>
    player.send(Ptl.ModifyAllianceNameRsp, { result });
  if (!alliance || !isOfficer(alliance, player.role.id)) return refuse(NoAuth);
  if (!isName(name)) return refuse(SensitiveWordError);
  const { AllianceModifyNameDiamondCost: price } = tab.Data.GetKeyValue_ConfigTable();
  // The answer to a first request may have been lost.
  const isNew = name !== alliance.name;
  // Sending the current name again is free and still succeeds, even for somebody who couldn't
  // afford a new one.
  if (isNew && !player.pay({ [CTI_Diamond]: price })) return refuse(MoneyNotEnough);
  alliance.name = name;
  // Members keep the alliance's name in their own role data, which would show the old one without
  // this.
  world.alliances.syncAll(alliance);
  player.send(Ptl.ModifyAllianceNameRsp, { name });
});
