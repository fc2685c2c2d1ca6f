/*
 * Shows the day's pick-ups against their limit and leads on to the rankings or the alliance. The
 * count is read once, at the start. Both ways out broadcast the closing message before they open
 * anything, so the new screen isn't caught by it.
 */
import type { Label } from "@/engine";
import {
  AllianceDataCacheManager,
  AllianceType,
  NewAllianceTog,
} from "@/Logic/Alliance/AllianceDataCacheManager";
import { Role } from "@/Logic/Common/account/Role";
import { lobby } from "@/Logic/Main/lobby";
import { NodeLayerName } from "@/Logic/Main/NodeLayerName";
import { openPopup, ShowTips, showSocialPage } from "@/Logic/Utils/GameUtils";
import { PopLayer } from "@/Logic/Utils/PopLayer";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { farmManager } from "../FarmManager";

/** How often the player picked up sprites at others' farms today, and where to find more of them. */
export class FarmPickUpPopNode extends PopLayer {
  lbCount!: Label;

  override start(): void {
    // Without farm info the label reads "0/0".
    const { stealCurTimes = 0, stealMaxTimes = 0 } = farmManager.getSelfFarmInfo() ?? {};
    this.lbCount.text = `${stealCurTimes}/${stealMaxTimes}`;
  }

  async onRanking(): Promise<void> {
    Net.pushLoaclMessage(LOCAL_MESSAGE.Localmsg_Close_Pop);
    lobby()?.showNodeLayer(NodeLayerName.BattleLayer);
    const boards = await openPopup("prefab/RankingListPopLayer", { showAction: false });
    boards?.initData();
  }

  onAlliance(): void {
    // Returns before the closing message, so the popup stays open under the tip.
    if (!Role.Instance.isInAlliance) {
      ShowTips("NoAllianceTip");
      return;
    }
    Net.pushLoaclMessage(LOCAL_MESSAGE.Localmsg_Close_Pop);
    // The tab has to be chosen before the social page opens, for the page to start at the players.
    AllianceDataCacheManager.getInstance().showAllianceTog = NewAllianceTog.players;
    showSocialPage(AllianceType.alliance);
  }
}
