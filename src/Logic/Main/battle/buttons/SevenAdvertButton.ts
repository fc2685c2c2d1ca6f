import { Ptl } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import { SideButton } from "./SideButton";

/** Leads to the calendar that rewards watched adverts, and counts today's. */
export class SevenAdvertButton extends SideButton {
  override onLoad(): void {
    super.onLoad();
    Net.listen(
      Ptl.SevenDayAdvertDataRsp,
      ({ curProgress, curDay, actDataList }) => {
        const goal = tab.Data.GetKeyValue_ConfigTable().SevenDayAdvertProgress;
        this.title.text = `${curProgress}/${goal}`;
        if (this.bar) this.bar.progress = curProgress / goal;
        this.dot.setFlag("reward", curProgress >= goal && !actDataList[curDay]?.bReceived);
      },
      this,
    );
    // A new day, or a claim, may have come unheard.
    Net.listenLoaclMessage(
      LOCAL_MESSAGE.LocalMsg_Reconnect,
      () => {
        if (this.node.active) this.start();
      },
      this,
    );
  }

  /** Only while it shows. */
  override start(): void {
    Net.request(Ptl.SevenDayAdvertDataReq);
  }
}
