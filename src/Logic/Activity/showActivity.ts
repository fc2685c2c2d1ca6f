/*
 * Brings the player to one activity by leaving its id in the controller and sending local
 * messages.
 */
import { lobby } from "@/Logic/Main/lobby";
import { NodeLayerName } from "@/Logic/Main/NodeLayerName";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import type { tab } from "@/Table/table_gen";
import { ActivityController } from "./ActivityController";

/** Leaves everything for an activity's page. */
export function showActivity(id: tab.LimitActivityID): void {
  lobby()?.showNodeLayer(NodeLayerName.BattleLayer);
  Net.pushLoaclMessage(LOCAL_MESSAGE.Localmsg_Close_Pop);
  // Must come before the message: the window reads the id once, as it starts, and sets it back to
  // 0.
  ActivityController.getInstance().firstID = id;
  Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_Show_Activity);
}
