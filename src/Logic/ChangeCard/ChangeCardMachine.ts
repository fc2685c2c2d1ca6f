import type { Label, Node } from "@/engine";
import { getColorByQuality, openPopup, ShowTipsOfCustomString } from "@/Logic/Utils/GameUtils";
import { PopLayer } from "@/Logic/Utils/PopLayer";
import { textRule } from "@/Logic/Utils/TextRule";
import { Ptl } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";

/** The machines that turn spare copies of cards into others: one for each quality. */
export class ChangeCardMachine extends PopLayer {
  /** All three by the machines' ids. */
  lbl_names!: readonly Label[];
  lbl_times!: readonly Label[];
  locks!: readonly Node[];

  override onLoad(): void {
    Net.listen(
      Ptl.ChangeCardInfoRsp,
      ({ changecardInfo }) => this.showMachines(changecardInfo),
      this,
    );
    Net.listen(Ptl.GetChapterPassInfoRsp, ({ winPass }) => this.showLocks(winPass), this);
    // The shop lies beneath.
    Net.listenLoaclMessage(LOCAL_MESSAGE.LocalMsg_JumpShop, () => this.hide(), this);
  }

  override start(): void {
    Net.keepUpToDate(() => {
      Net.request(Ptl.ChangeCardInfoReq);
      Net.request(Ptl.GetChapterPassInfoReq);
    }, this);
  }

  showMachines(timesLeft: ReadonlyMap<number, number>): void {
    for (const { ID, Desc, CardQuality, ChangeTimes } of tab.Data.ChangeCardTable) {
      const [name, times] = [this.lbl_names[ID], this.lbl_times[ID]];
      if (!name || !times) continue;
      name.text = Desc;
      name.node.color = getColorByQuality(CardQuality);
      times.text = `${timesLeft.get(ID) ?? 0}/${ChangeTimes}`;
    }
  }

  showLocks(winPass: readonly number[]): void {
    for (const { ID, OpenConditionPvePass } of tab.Data.ChangeCardTable) {
      const lock = this.locks[ID];
      if (lock) lock.active = !winPass.includes(OpenConditionPvePass);
    }
  }

  async onChangeCardNode(id: number): Promise<void> {
    const machine = tab.Data.ChangeCardTableByID.getValue(id);
    if (!machine) return;
    if (this.locks[id]?.active) {
      const pass = tab.Data.ChapterPassTableByChapterPassID.getValue(machine.OpenConditionPvePass);
      const name = `${pass?.ChapterPassTitle ?? ""}(${pass?.ChapterPassTitle2 ?? ""})`;
      ShowTipsOfCustomString(`通关${name}开启`);
      return;
    }
    const page = await openPopup("prefab/ChangeCardMLayer");
    page?.initData(id, machine.CardQuality);
  }

  onclickRule(): void {
    textRule.showRule(tab.HelpTitleName.HelpTitleName_ChangeCardMatch);
  }
}
