import { ManagerLocalChatMsg } from "@/Logic/Chat/ManagerLocalChatMsg";
import { Role } from "@/Logic/Common/Role";
import { proto } from "@/Protocol/client_protocol";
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
