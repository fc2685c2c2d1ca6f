/*
 * Shows the popup for the farm's name as it looks while the change is free and once it costs
 * diamonds.
 */
import type { Samples } from "@/dev/samples";
import { openPopup } from "@/Logic/Utils/GameUtils";
import { proto } from "@/Protocol/client_protocol";
import { logIn } from "@/testing/player";
import { farmManager } from "../FarmManager";

function open(freeChangeName: boolean) {
  logIn();
  // The flag is all that decides between the two looks.
  farmManager.selfFarmInfo = new proto.Msg_GetFarmInfoRsp({ freeChangeName });
  return openPopup("prefab/Farm_ChangeNameNode", { showAction: false });
}

export default {
  free: () => open(true),
  "for diamonds": () => open(false),
} satisfies Samples;
