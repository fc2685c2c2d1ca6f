/*
 * Builds the lobby's banners and hands them to the LobbyBanners component, which fills them as
 * news comes. The task banner hangs on the scene, the others on the part's own root.
 */
import { addPart, MAX_Z_ORDER, type Node } from "@/engine";
import { everywhere } from "@/kit/align";
import { allianceSupport, allianceTip } from "@/Logic/Alliance/allianceBanners.part";
import { SupportTimer } from "@/Logic/Alliance/SupportTimer";
import { fightInvitation } from "@/Logic/Main/fightInvitation.part";
import { taskTip } from "@/Logic/Task/taskTip.part";
import { LobbyBanners } from "./LobbyBanners";

/** On the lobby, but for tasks: those are told above all pop-ups, on the scene. */
export function addLobbyBanners(lobby: Node, scene: Node): LobbyBanners {
  return addPart(lobby, LobbyBanners, { edges: everywhere }, (_, root) => {
    root.add(SupportTimer);
    // The keys are the fields of LobbyBanners, which reaches its banners through them.
    return {
      pushtasktipsnode: taskTip(scene, { z: MAX_Z_ORDER - 100 }),
      node_push_join_alliance: allianceTip(root),
      node_push_alliance_support: allianceSupport(root),
      node_push_friend_fight: fightInvitation(root),
    };
  });
}
