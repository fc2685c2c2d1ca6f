/*
 * Shows today's advert progress on a side button. It draws from each answer of the server
 * directly, and its red dot waits for a reward that is earned but not yet claimed.
 */
import { SideButton } from "@/Logic/Main/battle/buttons/SideButton";
import { Ptl } from "@/Protocol/client_protocol";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";

/** Leads to the calendar that rewards watched adverts, and counts today's. */
export class SevenAdvertButton extends SideButton {
  override onLoad(): void {
    super.onLoad();
    Net.listen(
      Ptl.SevenDayAdvertDataRsp,
      ({ curProgress, curDay, actDataList }) => {
        const goal = tab.Data.GetKeyValue_ConfigTable().SevenDayAdvertProgress;
        this.showNote(true);
        this.note.text = `${curProgress}/${goal}`;
        // The bar is optional, unlike the note.
        if (this.bar) this.bar.progress = curProgress / goal;
        this.dot.setFlag("reward", curProgress >= goal && !actDataList[curDay]?.bReceived);
      },
      this,
    );
  }

  /** Not before it shows. */
  override start(): void {
    Net.keepUpToDate(() => Net.request(Ptl.SevenDayAdvertDataReq), this);
  }
}
