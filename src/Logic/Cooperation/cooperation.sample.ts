/*
 * Opens the cooperation pages with made-up data, so that each can be looked at without a server.
 * Each sample first calls player, which logs in a player with fixed progress, and then opens its
 * page. Pages that wait for an answer are given their data by hand.
 */
import type { Samples } from "@/dev/samples";
import { after } from "@/engine";
import { Role } from "@/Logic/Common/account/Role";
import { openPopup } from "@/Logic/Utils/GameUtils";
import { Waiting } from "@/Logic/Utils/Waiting";
import { WaitingTag } from "@/Logic/Utils/WaitingTag";
import { proto } from "@/Protocol/client_protocol";
import { logIn } from "@/testing/player";
import { PveLauncherNew_rewardNode } from "./PveLauncherNew_rewardNode";
import { pveLauncherNew_RewardManager } from "./pveLauncherNew_RewardManager";

/** Has held 43 waves, and taken the first reward for it. */
function player(): void {
  // Three of item 8, the sweep ticket, so the sweep page reads "3/1".
  logIn({ items: [{ staticId: 8, count: 3 }] });
  // With 43 waves held and step 10 claimed, the track shows a taken reward next to open ones, as
  // far as the table has steps up to 43.
  const status = new proto.Msg_GetPveStatusRsp({ pveCount: 2, maxWave: 43, clearRewards: [10] });
  pveLauncherNew_RewardManager.getInstance().Pve_rewardData = status;
  // The sweep page reads the day's best wave from the role, not from the status above.
  Role.Instance.DailyWaveMax = 43;
}

export default {
  launch: async () => {
    player();
    const launch = await openPopup("prefab/PveLauncherNew");
    // The status was put into the manager directly, so no answer arrives to make the track draw
    // itself.
    launch?.node.getBelow(PveLauncherNew_rewardNode)?.refresh();
  },
  assist: async () => {
    player();
    const launch = await openPopup("prefab/PveLauncherZhuZhanRoom");
    launch?.node.getBelow(PveLauncherNew_rewardNode)?.refresh();
  },
  "with a friend": async () => {
    player();
    await openPopup("prefab/PveLauncherWithFriend");
  },
  "raid with a friend": async () => {
    player();
    const launch = await openPopup("prefab/PveLauncherWithFriend");
    // Turns the page into its raid form, with difficulty 1; the senior box and the help button
    // disappear.
    launch?.setFightType(proto.FightType.WorldChannelRaidPveBoss, 1);
  },
  "own room": async () => {
    player();
    const room = await openPopup("prefab/PveLauncherCreateRoom");
    // Difficulty and mode are left at their defaults, 0 and false.
    room?.setFightTypeAndRoomId(proto.FightType.WorldChannelPvE, 482915);
  },
  "join a room": async () => {
    player();
    await openPopup("prefab/PveLauncherJoinRoom");
  },
  "the older launch": async () => {
    player();
    const launch = await openPopup("prefab/PveLauncher");
    const { Complete } = proto.PveDailyStatus;
    const status = { pveCount: 2, maxWave: 43, clearRewards: [10], dailyStatus: Complete };
    // Set a moment after opening, once the page has begun to wait for its status; as no answer
    // comes, the waiting sign is taken away by hand.
    after(0.1, () => {
      Waiting.Hide(WaitingTag.GetPveStatus);
      launch?.setData(new proto.Msg_GetPveStatusRsp(status));
    });
  },
  sweep: async () => {
    player();
    await openPopup("prefab/PveLauncherSweep");
  },
} satisfies Samples;
