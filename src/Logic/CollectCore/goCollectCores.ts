import { lobby } from "@/Logic/Main/lobby";
import { NodeLayerName } from "@/Logic/Main/NodeLayerName";
import { openPopup } from "@/Logic/Utils/GameUtils/popups";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";

/** Leaves all pop-ups for the room where cores are collected. */
export async function goCollectCores(): Promise<void> {
  Net.pushLoaclMessage(LOCAL_MESSAGE.Localmsg_Close_Pop);
  lobby()?.showNodeLayer(NodeLayerName.BattleLayer);
  await openPopup("prefab/CollectCoreViewNode");
}
