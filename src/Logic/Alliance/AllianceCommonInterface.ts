import type { Sprite } from "@/engine";
import { ManagerLocalChatMsg } from "@/Logic/Chat/ManagerLocalChatMsg";
import { Role } from "@/Logic/Common/Role";
import { setTexture } from "@/Logic/Utils/GameUtils/resources";
import { proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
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
  private static instance: FightFromWhichLayer | null = null;

  static getInstance(): FightFromWhichLayer {
    FightFromWhichLayer.instance ??= new FightFromWhichLayer();
    return FightFromWhichLayer.instance;
  }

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

/** The player is in no alliance any more. */
export function clearSelfAllianceInfo(): void {
  // While the alliance is still known: its messages lie under its id.
  ManagerLocalChatMsg.getInstance().cleanAllianceCacheData();
  ManagerAllianceInnerMsg.getInstance().cleanCacheData();
  Role.Instance.RoleData.allianceData = new proto.RoleAllianceData();
}

/** Whether the player has typed nothing, or only spaces. */
export function checkStringIsAllSpace(text: string): boolean {
  return /^ *$/.test(text);
}
