import { forEachAccount } from "@/Logic/Common/account";
import { Role } from "@/Logic/Common/Role";
import { lobby } from "@/Logic/Main/lobby";
import { NodeLayerName } from "@/Logic/Main/NodeLayerName";
import { openPopup } from "@/Logic/Utils/GameUtils/popups";
import { Ptl } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";

/** The player's farm and those of others. */
class FarmManager {
  /** Whose farm is shown, and under which name. */
  curFarmerID = "";
  roleName = "";

  setFarmer(roleId: string): void {
    this.curFarmerID = roleId;
  }

  /** Whether a player with this score has a farm. */
  isOpenFarm(score: number): boolean {
    const farm = tab.OpenFunctionName.OpenFunctionName_Farm;
    const gate = tab.Data.OpenFunctionLimitTableByFunctionName.getValue(farm);
    return gate !== undefined && score >= gate.OpenCondition;
  }

  selfIsOpenFarm(): boolean {
    return this.isOpenFarm(Role.Instance.RoleData.rankData.historyMaxScore);
  }

  /** `slotID` 0 asks for the whole farm. */
  req_Msg_GetFarmInfoReq(roleID: string, slotID = 0, visit = false): void {
    Net.request(Ptl.GetFarmInfoReq, { roleID, slotID, visit });
  }

  req_Msg_FarmBlackMarketInfoReq(): void {
    Net.request(Ptl.FarmBlackMarketInfoReq);
  }

  req_Msg_GetFarmStoreInfoReq(): void {
    Net.request(Ptl.GetFarmStoreInfoReq);
  }

  /** Shows the farm that was set, from anywhere in the lobby. */
  async jumpFarm(): Promise<void> {
    lobby()?.showNodeLayer(NodeLayerName.Alliance);
    Net.pushLoaclMessage(LOCAL_MESSAGE.Localmsg_Close_Pop);
    await openPopup("prefab/FarmViewNode");
  }
}

export let farmManager: FarmManager;
forEachAccount(() => (farmManager = new FarmManager()));
