/*
 * Builds the protocol's views of an alliance, from the short one in lists and rankings to the full
 * one for `infoOf`. The full one puts together the base data, today's experience from the growth
 * module, the members and, if wanted, the applications.
 */
import { proto } from "@/Protocol/client_protocol";
import { amountToday } from "../players/medals";
import { isRobot } from "../robots";
import type { Alliance } from "./Alliance";
import type { Alliances } from "./Alliances";
import { dailyLimitOf, expToday, medalsOfRobots } from "./growth";

/* What messages say of an alliance. */

export const baseInfoOf = (alliance: Alliance): proto.AllianceBaseInfo => {
  const { id: allianceID, name, icon, joinType, joinMinScore, instruction, level, exp } = alliance;
  return new proto.AllianceBaseInfo({
    allianceID,
    name,
    icon,
    joinType,
    joinMinScore,
    instruction,
    level,
    exp,
  });
};

export const simpleInfoOf = (alliances: Alliances, alliance: Alliance): proto.AllianceSimpleInfo =>
  new proto.AllianceSimpleInfo({
    allianceID: alliance.id,
    name: alliance.name,
    icon: alliance.icon,
    level: alliance.level,
    numberOfMember: Object.keys(alliance.members).length,
    score: alliances.scoreOf(alliance),
  });

/**
 * The score is reckoned once and serves both the summary and the rank data.
 */
export function rankingOf(alliances: Alliances, alliance: Alliance): proto.RankingOfAllianceData {
  const info = simpleInfoOf(alliances, alliance);
  const rankData = new proto.RankData({ score: info.score });
  return new proto.RankingOfAllianceData({ ...info, rankData });
}

export function infoOf(
  alliances: Alliances,
  alliance: Alliance,
  withApplications: boolean,
): proto.AllianceInfo {
  // The caller decides who may see applications; for others the list is empty, not absent.
  const applications = withApplications ? alliance.applications : [];
  return new proto.AllianceInfo({
    baseInfo: baseInfoOf(alliance),
    contributeInfo: new proto.AllianceContributeInfo({
      todayExp: expToday(alliance),
      todayExpTopLimit: dailyLimitOf(alliance),
    }),
    memberInfo: membersOf(alliances, alliance),
    score: alliances.scoreOf(alliance),
    totalSupport: alliance.cardSupport?.given ?? 0,
    applyInfo: applications.map(({ id: roleID, time: applyTime }) => {
      const seasonScore = alliances.world.people.cupsOf(roleID);
      const roleName = alliances.nameOf(roleID);
      return new proto.AllianceApplyInfo({ roleID, roleName, applyTime, seasonScore });
    }),
  });
}

/**
 * Members whose person can't be found are left out, so this list can be shorter than the
 * `numberOfMember` of `simpleInfoOf`, which counts all ids.
 */
const membersOf = ({ world }: Alliances, { members }: Alliance): proto.AllianceMemberInfo[] =>
  Object.entries(members).flatMap(([roleID, { rank: postRank }]) => {
    const person = world.people.find(roleID);
    if (!person) return [];
    const { roleName, headID: indexCard, avatarFrame } = person.summary;
    // Robots always show as online, and their medals follow from the time of day. A player is
    // online only while a client is connected, and the medals come from the player's own record.
    return new proto.AllianceMemberInfo({
      roleID,
      roleName,
      postRank,
      indexCard,
      avatarFrame,
      rankScore: person.cups,
      todayMedal: isRobot(roleID) ? medalsOfRobots() : amountToday({ lastDay: person.medals }),
      isOnline: isRobot(roleID) || world.players.ifHere(roleID)?.client != null,
      lastLoginTime: person.lastLogin,
    });
  });
