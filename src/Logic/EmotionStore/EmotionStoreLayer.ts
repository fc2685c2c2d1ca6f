import { Component, type Label, type Node, type Prefab } from "@/engine";
import { Role } from "@/Logic/Common/account/Role";
import { fillRows } from "@/Logic/Common/portraits/fillRows";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import { type EmotionFrame, EmotionNodeState } from "./EmotionFrame";
import { EmotionFrameGroup } from "./EmotionFrameGroup";

/** All emotes: those at hand in fights, the player's others, and those still to be won. */
export class EmotionStoreLayer extends Component {
  /** In fights the first page of the picker has these. */
  slots!: readonly EmotionFrame[];
  own_area!: Node;
  unown_area!: Node;
  pfb_group!: Prefab<EmotionFrameGroup>;
  lbl_count!: Label;
  /** In place of the player's other emotes. */
  node_all_equipped!: Node;

  override onLoad(): void {
    Net.listenLoaclMessage(LOCAL_MESSAGE.LocalMsg_RefreshEmotionStore, this.initData, this);
    // The answer to an exchange may have got lost.
    Net.listenLoaclMessage(LOCAL_MESSAGE.LocalMsg_Reconnect, this.initData, this);
  }

  /** Each time that the player comes to it, and when their emotes change. */
  initData(): void {
    const { emotions } = Role.Instance.RoleData;
    const { EmojiTable } = tab.Data;
    const { slots } = this;
    for (const [i, slot] of slots.entries())
      slot.setData(emotions[i] ?? -1, i, EmotionNodeState.FirstPage, true);
    const others = emotions.slice(slots.length);
    const missing = EmojiTable.map(({ ID }) => ID).filter((id) => !emotions.includes(id));
    this.lbl_count.text = `${emotions.length}/${EmojiTable.length}`;
    this.node_all_equipped.active = others.length === 0;
    this.fill(this.own_area, others, slots.length, true);
    this.fill(this.unown_area, missing, emotions.length, false);
  }

  private fill(area: Node, emotes: readonly number[], firstIndex: number, isOwned: boolean): void {
    const kind = { type: EmotionFrameGroup, template: this.pfb_group, length: 4 };
    fillRows(this, area, kind, emotes, (group, ids, first) =>
      group.initData(ids, firstIndex + first, isOwned),
    );
  }
}
