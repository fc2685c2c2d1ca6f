/*
 * Shows how many adverts were watched at one place and takes the player there. UpdateContent
 * remembers the place and chooses between the button and the mark for completion. onClick looks
 * the place up again, closes the advert windows by a local message and then jumps.
 */
import type { Label, Node, ProgressBar } from "@/engine";
import { AllianceDataCacheManager, AllianceType } from "@/Logic/Alliance/AllianceDataCacheManager";
import { checkFunctionIsOpen } from "@/Logic/Common/CommonInterface";
import { InfiniteCell } from "@/Logic/InfiniteList/InfiniteCell";
import { lobby } from "@/Logic/Main/lobby";
import { NodeLayerName } from "@/Logic/Main/NodeLayerName";
import { jumpByRow } from "@/Logic/shop/jumpByRow";
import { ShowTipsOfCustomString } from "@/Logic/Utils/GameUtils";
import type { proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";

/** A place with adverts; its button leads there. */
export class SevenADetailCell extends InfiniteCell<proto.SevenDayAdvertPos2Times> {
  desc!: Label;
  protxt!: Label;
  progress!: ProgressBar;
  gotoBtn!: Node;
  aleadyComplete!: Node;

  private curAdvPos = 0;

  UpdateContent({ advPos, advTimes, advMaxTimes }: proto.SevenDayAdvertPos2Times): void {
    this.curAdvPos = advPos;
    this.desc.text = tab.Data.AdvertPosTableByAdvertPos.getValue(advPos)?.AdvertDesc ?? "";
    // A maximum of 0 means the place has no limit of its own, so it is never done and the day's
    // goal is shown instead. With a goal of 5, 2 of 0 reads "2/5"; 3 of 3 is done.
    const isDone = advMaxTimes > 0 && advTimes >= advMaxTimes;
    const most =
      advMaxTimes > 0 ? advMaxTimes : tab.Data.GetKeyValue_ConfigTable().SevenDayAdvertProgress;
    this.protxt.text = `${advTimes}/${most}`;
    this.progress.progress = advTimes / most;
    this.gotoBtn.active = !isDone;
    this.aleadyComplete.active = isDone;
  }

  onClick(): void {
    const row = tab.Data.AdvertPosTableByAdvertPos.getValue(this.curAdvPos);
    // Checked before anything closes, so the player stays in the list when the place isn't open.
    if (row?.OpenFName && !checkFunctionIsOpen(row.OpenFName)) {
      ShowTipsOfCustomString("暂未开启");
      return;
    }
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_CloseSevenADDetailLayer);
    if (this.curAdvPos === tab.AdvertPosType.AdvertPosType_Alliance_Support) {
      // The type is set before the layer is shown, so that the layer finds it in place.
      AllianceDataCacheManager.getInstance().allianceType = AllianceType.alliance;
      lobby()?.showNodeLayer(NodeLayerName.Alliance);
    }
    if (row) jumpByRow(row);
  }
}
