import { Component, type Node, screen } from "@/engine";
import type { NewRichText } from "@/Logic/Common/items/NewRichText";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import type { Done } from "./GuideTask";

/** What these tell is shown, not written. */
const MERGE = 202;
const BOSS = 304;

enum DialogueState {
  None,
  Printing,
  /** All of the text can be read. */
  ShowComplete,
}

/**
 * Tells the player texts, one after the other; a touch anywhere leads on. A box that isn't modal
 * lets the touch through to what lies below.
 */
export class Dialogue extends Component {
  /** Holds the balloon and the pictures, and stands where the text wants it. */
  balloon!: Node;
  textNode!: Node;
  content!: NewRichText;
  lbl_auto_closed!: Node;
  /** How two towers become one. */
  mergePicture!: Node;
  bossPicture!: Node;

  private state = DialogueState.None;
  private waiting: readonly number[] = [];
  private row: tab.GuideDialogueTable | null = null;
  private callback: Done | null = null;
  private isModal = true;
  private isClosing = true;

  set Modal(modal: boolean) {
    this.isModal = modal;
    this.node.sharesTouches = !modal;
  }

  /** Whether it closes by itself after the last text. */
  set AutoHide(autoHide: boolean) {
    this.isClosing = autoHide;
    this.lbl_auto_closed.active = autoHide;
  }

  override onLoad(): void {
    this.node.on("touch-start", this.onTouch, this);
    Net.listenLoaclMessage(LOCAL_MESSAGE.HideDialogue, this.hide, this);
  }

  showByArray(ids: readonly number[], callback: Done): void {
    this.callback = callback;
    this.waiting = ids;
    this.showNext();
  }

  private showNext(): void {
    const [id, ...rest] = this.waiting;
    this.waiting = rest;
    const row = id === undefined ? undefined : tab.Data.GuideDialogueTableByDialogueID.getValue(id);
    if (!row) {
      this.hide();
      return;
    }
    this.row = row;
    this.place(row);
    const isPicture = row.DialogueID === MERGE || row.DialogueID === BOSS;
    this.state = isPicture ? DialogueState.ShowComplete : DialogueState.Printing;
    this.mergePicture.active = row.DialogueID === MERGE;
    this.bossPicture.active = row.DialogueID === BOSS;
    this.textNode.active = !isPicture;
    if (!isPicture)
      this.content.startPlay(row.Content, () => {
        this.state = DialogueState.ShowComplete;
      });
    Net.pushLoaclMessage(LOCAL_MESSAGE.DialogueStart, row.DialogueID);
  }

  private place({ OffsetType, YOffset }: tab.GuideDialogueTable): void {
    const half = this.balloon.height / 2;
    const { OffsetType_Top, OffsetType_Bottom } = tab.OffsetType;
    if (OffsetType === OffsetType_Top) this.balloon.y = screen.height - YOffset - half;
    else if (OffsetType === OffsetType_Bottom) this.balloon.y = YOffset + half;
    else this.balloon.y = YOffset;
  }

  private onTouch(): void {
    if (this.state === DialogueState.Printing) {
      this.state = DialogueState.ShowComplete;
      this.content.showAtOnce(this.row?.Content ?? "");
      if (!this.isModal && this.waiting.length === 0) this.report();
    } else if (this.state === DialogueState.ShowComplete) {
      if (this.waiting.length > 0) this.showNext();
      else if (this.isClosing) this.hide();
      else this.report();
    }
  }

  private report(): void {
    const { callback } = this;
    this.callback = null;
    callback?.();
  }

  hide(): void {
    this.node.destroy();
    this.report();
  }
}
