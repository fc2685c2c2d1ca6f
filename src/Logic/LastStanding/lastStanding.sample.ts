/*
 * Shows the launcher with a fixed reward status and room, and once more with the room full.
 */
import type { Samples } from "@/dev/samples";
import { openPopup } from "@/Logic/Utils/GameUtils";
import { proto } from "@/Protocol/client_protocol";
import { logIn } from "@/testing/player";
import type { PvpLaunchDTS } from "./PvpLaunchDTS";
import { PvpLauncherDTS_rewardNode } from "./PvpLauncherDTS_rewardNode";
import { pvpLauncherDTSRewardManager } from "./pvpLauncherDTSRewardManager";

/** The player has been seventh at best today. */
async function launch(): Promise<PvpLaunchDTS | null> {
  logIn();
  const status = new proto.Msg_GetDTSBoxRewardStatusRsp({ maxRank: 7, clearRewards: [6] });
  // Assigning the status directly sends no message that would redraw the track, hence the refresh
  // by hand below. Place 7 reaches the steps that end at 7 or later, and step 6 counts as taken.
  pvpLauncherDTSRewardManager.getInstance().Pvp_rewardData = status;
  const popup = await openPopup("prefab/PvpLauncherDST");
  popup?.node.getBelow(PvpLauncherDTS_rewardNode)?.refresh();
  popup?.showRoom(7, 23);
  return popup;
}

export default {
  launch,
  "room full": async () => (await launch())?.showRoom(7, 36),
} satisfies Samples;
