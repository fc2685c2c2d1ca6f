import type { Sprite } from "@/engine";
import { ManagerLocalChatMsg } from "@/Logic/Chat/ManagerLocalChatMsg";
import { ofAccount } from "@/Logic/Common/account/account";
import { Role } from "@/Logic/Common/account/Role";
import { RedDotType, ReddotManager } from "@/Logic/Common/redDots/ReddotManager";
import { getCutDownTimesString } from "@/Logic/Common/SeasonRankCommonFunc/countdown";
import { setTexture } from "@/Logic/Utils/GameUtils/resources";
import { getServerUtcTime, nextMidnight } from "@/Logic/Utils/GameUtils/time";
import { proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { AllianceDataCacheManager } from "./AllianceDataCacheManager";
import { ManagerAllianceInnerMsg } from "./ManagerAllianceInnerMsg";

/** The pages of the lobby. */
export enum DefaultEnterPageType {
  ShopType = 0,
  HeroType = 1,
  FightType = 2,
  SocialType = 3,
  ChallengeType = 4,
  SummonCardType = 5,
}

/** Remembers which page the lobby opens with; a fight ends the lobby, and the way back makes it anew. */
export class FightFromWhichLayer {
  static readonly getInstance = ofAccount(() => new FightFromWhichLayer());

  DefaultEnterPageState = DefaultEnterPageType.FightType;
}

/** Hides the sprite when there is no such badge. */
export function setAllianceBadge(sprite: Sprite | null | undefined, badgeId: number): void {
  if (!sprite) return;
  const badge = tab.Data.AllianceIconTableByID.getValue(badgeId);
  sprite.node.active = badge !== undefined;
  setTexture(sprite, badge?.IconPath);
}

/** The player's membership has changed. */
export function setRoleAllianceData2(membership: proto.RoleAllianceData): void {
  const { allianceID, PostRank, allianceName, allianceScore, allianceIcon } = membership;
  Object.assign(Role.Instance.RoleData.allianceData, {
    allianceID,
    applyingAllianceID: allianceID,
    PostRank,
    allianceName,
    allianceScore,
    allianceIcon,
  });
}

/** The player has come into an alliance; the caller knows their post. */
export function setRoleAllianceData({ allianceID, name, icon }: proto.AllianceBaseInfo): void {
  Object.assign(Role.Instance.RoleData.allianceData, {
    allianceID,
    applyingAllianceID: allianceID,
    allianceName: name,
    allianceIcon: icon,
  });
}

/** Applications are a matter of the leader and the deputy. */
export function checkRedDotOfApplyList(applications: number): void {
  const { isInAlliance, RoleData } = Role.Instance;
  const decides =
    RoleData.allianceData.PostRank < tab.AlliancePositionType.AlliancePositionType_Senior;
  const visible = isInAlliance && decides && applications > 0;
  ReddotManager.getInstance().UpdateRedDot(RedDotType.AllianceApplyInfo, visible);
}

/** Whether the player may ask for cards again. */
export function checkRedDotOfCanSupport(): void {
  const { donateData } = Role.Instance.RoleData;
  if (!donateData || !Role.Instance.isInAlliance) return;
  const isTime = donateData.nextCardRequestTime <= getServerUtcTime();
  ReddotManager.getInstance().UpdateRedDot(RedDotType.AllianceSupport, isTime);
}

/** The player is in no alliance any more. */
export function clearSelfAllianceInfo(): void {
  // While the alliance is still known: its messages lie under its id.
  ManagerLocalChatMsg.getInstance().cleanAllianceCacheData();
  ManagerAllianceInnerMsg.getInstance().cleanCacheData();
  AllianceDataCacheManager.getInstance().allianceInfo = null;
  Role.Instance.RoleData.allianceData = new proto.RoleAllianceData();
}

/** A duration, in two units from a minute on; "0" once it is over. */
export function getTimeDiffString(seconds: number): string {
  if (seconds === 60) return seconds + tab.Data.GetKeyValue_ConfigTable().SecondText;
  return getCutDownTimesString(seconds, "0");
}

/** How long ago something was: at least a second. */
export const getAllianceTimeFormat = (moment: number): string =>
  getTimeDiffString(Math.max(1, getServerUtcTime() - moment));

/** Seconds until the game's next day begins. */
export const getTheSecondDayDiffOfUTC = (): number => nextMidnight() - getServerUtcTime();

/** Whether the player has typed nothing, or only spaces. */
export function checkStringIsAllSpace(text: string): boolean {
  return /^ *$/.test(text);
}

/** "9:05": when something was said, as the device's clock showed it. */
export function formatChatTimestamp(stamp: number): string {
  const time = new Date(stamp * 1000);
  return `${time.getHours()}:${String(time.getMinutes()).padStart(2, "0")}`;
}

export function getAlliancePositionDes(position: tab.AlliancePositionType): string {
  const texts = tab.Data.GetKeyValue_ConfigTable();
  switch (position) {
    case tab.AlliancePositionType.AlliancePositionType_Leader:
      return texts.AllianceLeaderText;
    case tab.AlliancePositionType.AlliancePositionType_DeputyLeader:
      return texts.AllianceDeputyLeaderText;
    case tab.AlliancePositionType.AlliancePositionType_Senior:
      return texts.AllianceSeniorText;
    default:
      return texts.AllianceMemberText;
  }
}

/** "12/30": how many there are, of how many there can be. */
export function memberCountText(count: number, level: number): string {
  const row = tab.Data.AllianceLevelTableByLevel.getValue(Math.max(1, level));
  return `${count}/${row?.MemberCount ?? 0}`;
}

/** Steps past either end of a choice lead to the other one. */
export const wrapped = (index: number, count: number): number => (index + count) % count;
