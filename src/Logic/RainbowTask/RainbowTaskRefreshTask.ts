/*
 * Asks the player to confirm a new task and sends the request. initData has to run after opening
 * and before a press, as it stores which task is meant and chooses the free or the advert version.
 * Both ways end in refresh; the answer is dealt with in messages.ts.
 */
import type { Label, Node } from "@/engine";
import { earnByAdvert } from "@/Logic/Common/CommonInterface";
import { PopLayer } from "@/Logic/Utils/PopLayer";
import { Ptl } from "@/Protocol/client_protocol";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import { ManagerRainbowTask } from "./ManagerRainbowTask";

const { AdvertPosType_RefreshRainbowTask } = tab.AdvertPosType;

/** Replaces a task of the ladder: once a day for free, then for an advert. */
export class RainbowTaskRefreshTask extends PopLayer {
  /** What either way says, with its button. */
  node_free!: Node;
  node_ad!: Node;
  lbl_left_ad_cnt!: Label;

  private _task_uuid = "";
  private _task_star_lv = 0;

  initData(uuid: string, starLevel: number): void {
    this._task_uuid = uuid;
    this._task_star_lv = starLevel;
    const manager = ManagerRainbowTask.getInstance();
    const isFree = manager.getCanFreeRefreshTask();
    this.node_free.active = isFree;
    this.node_ad.active = !isFree;
    const { UpdateRainbowTaskAdCount } = tab.Data.GetKeyValue_ConfigTable();
    // With two of three adverts left this reads (2/3).
    this.lbl_left_ad_cnt.text = `(${manager.getLeftWatchAdCount()}/${UpdateRainbowTaskAdCount})`;
  }

  onClickAd(): void {
    // The request waits for the callback, so pressing the button alone replaces nothing.
    earnByAdvert(AdvertPosType_RefreshRainbowTask, () => this.refresh());
  }

  refresh(): void {
    // Renamed to the field names of the request.
    const { _task_uuid: taskUUID, _task_star_lv: taskStarLv } = this;
    Net.requestOnce(Ptl.RefreshRainbowTaskReq, { taskUUID, taskStarLv });
    // Closes without waiting for the answer; a refusal appears as a tip from messages.ts.
    this.hide();
  }
}
