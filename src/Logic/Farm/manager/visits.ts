import { Role } from "@/Logic/Common/account/Role";
import { lobby } from "@/Logic/Main/lobby";
import { NodeLayerName } from "@/Logic/Main/NodeLayerName";
import { openPopup } from "@/Logic/Utils/GameUtils/popups";
import type { proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import type { FarmManager } from "../FarmManager";

/** Who has a farm, and the ways into it and out again. */
export const visits = {
  /** Whether a player has a farm who once had this score. */
  isOpenFarm(this: FarmManager, score: number): boolean {
    const farm = tab.OpenFunctionName.OpenFunctionName_Farm;
    const gate = tab.Data.OpenFunctionLimitTableByFunctionName.getValue(farm);
    return gate !== undefined && score >= gate.OpenCondition;
  },

  selfIsOpenFarm(this: FarmManager): boolean {
    return this.isOpenFarm(Role.Instance.RoleData.rankData.historyMaxScore);
  },

  /** Each season begins anew, but a farm stays. */
  hasFarm(
    this: FarmManager,
    { seasonScore, historyMaxScore }: Pick<proto.FriendBaseInfo, "seasonScore" | "historyMaxScore">,
  ): boolean {
    return this.isOpenFarm(Math.max(seasonScore, historyMaxScore));
  },

  /** Shows the farm that was set, from anywhere in the lobby. */
  async jumpFarm(this: FarmManager): Promise<void> {
    const { curFarmerID, roleName } = this;
    lobby()?.showNodeLayer(NodeLayerName.Alliance);
    Net.pushLoaclMessage(LOCAL_MESSAGE.Localmsg_Close_Pop);
    // A farm that was open has let go of the one that was set.
    Object.assign(this, { curFarmerID, roleName });
    await openPopup("prefab/FarmViewNode");
  },

  /** Lets go of another player's farm; the own one stays. */
  removeFarmer(this: FarmManager): void {
    if (this.isSelfFarm()) return;
    this.FarmSlotMap.delete(this.curFarmerID);
    this.curFarmerID = "";
  },

  /** From there, their farm is shown in place of the open one. */
  async showPlayerInfo(this: FarmManager, roleId: string): Promise<void> {
    if (!roleId) return;
    const profile = await openPopup("prefab/PlayerInfo");
    profile?.initData(roleId);
    profile?.isInFarm(true);
  },
};
