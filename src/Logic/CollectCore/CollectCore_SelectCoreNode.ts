/*
 * Shows how far the chest of choice has filled, as text, bar and red dot. It starts out empty and
 * changes only when a progress message arrives; a click opens the view for choosing, full or not.
 */
import { Component, type Label, type Node, type ProgressBar } from "@/engine";
import { openPopup } from "@/Logic/Utils/GameUtils";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";

/** How near the player is to a core of their own choice. */
export class CollectCore_SelectCoreNode extends Component {
  lbprogress!: Label;
  progressBar!: ProgressBar;
  ready!: Node;

  override onLoad(): void {
    this.lbprogress.text = "";
    this.progressBar.progress = 0;
    this.ready.active = false;
    Net.listenLoaclMessage(
      LOCAL_MESSAGE.LocalMsg_CollectCore_Progress_Change,
      this.setProgress,
      this,
    );
  }

  setProgress(progress: number): void {
    const { SelectCoreMaxProgress: full } = tab.Data.GetKeyValue_ConfigTable();
    this.lbprogress.text = `${progress}/${full}`;
    // Progress may run past the mark: 250 of 200 reads 250/200, but the bar stops at 1.
    this.progressBar.progress = Math.min(1, progress / full);
    this.ready.active = progress >= full;
  }

  onSelectCore(): void {
    openPopup("prefab/CollectCore_SelectCoreViewNode");
  }
}
