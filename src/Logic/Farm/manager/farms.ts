import { Role } from "@/Logic/Common/account/Role";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { Net } from "@/Protocol/Net";
import type { Farm, FarmManager } from "../FarmManager";
import { USUAL_NAME } from "../usualName.rules";

/** Whose farm is shown, and what is known of each. */
export const farms = {
  getSelfID(this: FarmManager): string {
    return Role.Instance.ID;
  },

  setFarmer(this: FarmManager, roleId: string): void {
    this.curFarmerID = roleId;
  },

  /** Whose farm is shown; empty for none. */
  getCurFarmer(this: FarmManager): string {
    return this.curFarmerID;
  },

  isSelfFarm(this: FarmManager): boolean {
    return this.curFarmerID === this.getSelfID();
  },

  getFarmBaseInfo(this: FarmManager, roleId: string): Farm | undefined {
    return this.FarmSlotMap.get(roleId);
  },

  getSelfFarmInfo(this: FarmManager): proto.Msg_GetFarmInfoRsp | null {
    return this.selfFarmInfo;
  },

  getFarmName(this: FarmManager, roleId: string): string {
    return this.getFarmBaseInfo(roleId)?.baseInfo.farmName || USUAL_NAME;
  },

  /** 0 for a farm that isn't known. */
  getFarmLevel(this: FarmManager, roleId: string): number {
    return this.getFarmBaseInfo(roleId)?.baseInfo.farmLevel ?? 0;
  },

  /** A whole farm, as the server tells it. */
  takeFarm(this: FarmManager, roleId: string, { baseInfo, farmSlotList }: proto.FarmInfo): void {
    const { roleName } = this;
    const unknown = { farmName: USUAL_NAME, roleName, farmLevel: 1 };
    this.FarmSlotMap.set(roleId, {
      baseInfo: baseInfo ?? new proto.FarmBaseInfo(unknown),
      farmSlotList,
    });
  },

  /** `slotID` 0 asks for the whole farm; `visit` counts as one. */
  req_Msg_GetFarmInfoReq(this: FarmManager, roleID: string, slotID = 0, visit = false): void {
    // The shown farm may have been left by now.
    if (roleID) Net.request(Ptl.GetFarmInfoReq, { roleID, slotID, visit });
  },

  /** The first that the lobby asks for: its red dots tell of it. */
  askForOwnFarm(this: FarmManager): void {
    this.req_Msg_GetFarmInfoReq(this.getSelfID());
    this.req_Msg_FarmBlackMarketInfoReq();
    this.req_Msg_GetFarmStoreInfoReq();
  },

  /** The player has seen the guide. */
  req_Msg_SetFarmGuideStateReq(this: FarmManager): void {
    this.isGuideSeen = true;
    Net.request(Ptl.SetFarmGuideStateReq, { guideTrunk: 1 });
  },

  req_Msg_FarmChangeNameReq(this: FarmManager, farmName: string): void {
    Net.requestOnce(Ptl.FarmChangeNameReq, { farmName });
  },
};
