/*
 * Brings the player to the summon layer, on the technology page if that function is open, and
 * tells the pop-ups to close.
 */
import { checkFunctionIsOpen } from "@/Logic/Common/CommonInterface";
import { lobby } from "@/Logic/Main/lobby";
import { NodeLayerName } from "@/Logic/Main/NodeLayerName";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import { SummonPageTog, summonCardManager } from "./SummonCardManager";

/** Leaves all pop-ups for the page where technologies are summoned. */
export function goSummonTechnologies(): void {
  // While the function is closed the page type stays as it was, and the summon layer is shown all
  // the same.
  if (checkFunctionIsOpen(tab.OpenFunctionName.OpenFunctionName_BiochemicalLottery))
    summonCardManager.setPageType(SummonPageTog.BiochemCard);
  lobby()?.showNodeLayer(NodeLayerName.SummonCard);
  Net.pushLoaclMessage(LOCAL_MESSAGE.Localmsg_Close_Pop);
}
