/*
 * Fills the music tab with a list of owned and a list of missing music, and shows the sum of the
 * owned ones' bonuses. initView runs whenever the tab is shown, but rebuilds a list only if its
 * length has changed since the last time. A local message then makes the items show their status.
 */
import { Component, type Label, type Node, type Prefab } from "@/engine";
import { getNumberText } from "@/Logic/Common/CardAttrClass/numberText.rules";
import { textRule } from "@/Logic/Utils/TextRule";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import type { Decklayer_MusicItem } from "./Decklayer_MusicItem";
import { musicMessage } from "./MusicMessage";

/** The battle music, on the deck page. */
export class Decklayer_MusicList extends Component {
  Owncontent!: Node;
  Unowncontent!: Node;
  itemPrefab!: Prefab<Decklayer_MusicItem>;
  /** What all owned music adds to critical hits. */
  expNode!: Node;
  lbl_map_total_value!: Label;

  // Music only ever comes: the same number is the same music.
  private owmNum = -1;
  /**
   * No list has this length, so the first call goes through both branches even if a list is empty.
   */
  private unown = -1;
  private expNum = 0;

  initView(): void {
    const owned = musicMessage.getOwnMusicList();
    if (owned.length !== this.owmNum) {
      this.owmNum = owned.length;
      // An id without a row in the table is dropped and adds nothing to the sum.
      const rows = owned.flatMap((id) => tab.Data.MusicTableByMusicID.getValue(id) ?? []);
      this.expNum = rows.reduce((sum, { CriticalAtkUp }) => sum + CriticalAtkUp, 0);
      this.fill(this.Owncontent, rows);
    }
    this.expNode.active = this.expNum > 0;
    this.lbl_map_total_value.text = `+${getNumberText(this.expNum)}%`;
    const others = musicMessage.getUnownList();
    if (others.length !== this.unown) {
      this.unown = others.length;
      this.fill(this.Unowncontent, others);
    }
    // Pushed even if nothing was rebuilt: choosing another music changes the status of items but
    // not the length of a list. New items need it as well, since setInfo doesn't touch their
    // status marks.
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_OwnMusicList_Change_Success);
  }

  private fill(content: Node, rows: readonly tab.MusicTable[]): void {
    content.destroyAllChildren();
    for (const row of rows) {
      const item = this.itemPrefab.instantiate();
      content.addChild(item.node);
      item.setInfo(row);
    }
  }

  onBtnHelp(): void {
    textRule.showRule(tab.HelpTitleName.HelpTitleName_Decklayer_MusicList);
  }
}
