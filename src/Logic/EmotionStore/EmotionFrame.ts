import { type ClipPlayer, Component, type Node } from "@/engine";
import { Ptl } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import { playEmote, showEmote } from "./emotes";
import { ManagerNewEmotionRedDot } from "./ManagerNewEmotionRedDot";

export enum EmotionNodeState {
  /** At hand in fights. */
  FirstPage = 0,
  OtherPage = 1,
  /** At hand, and waiting for the emote that is to take its place. */
  SwitchState = 2,
}

const { FirstPage, OtherPage, SwitchState } = EmotionNodeState;

/** An emote of the collection. The player's own are chosen and then swapped by taps. */
export class EmotionFrame extends Component {
  idle!: Node;
  preview!: Node;
  /** Shows without an emote. */
  node_empty!: Node;
  node_red_dot!: Node;
  shaking!: ClipPlayer;

  private emotionID = -1;
  /** Among the player's emotes. */
  private index = 0;
  private isOwned = false;
  private state = FirstPage;
  /** Of the emote that waits for this place. */
  private chosenIndex = 0;

  override onLoad(): void {
    Net.listenLoaclMessage(LOCAL_MESSAGE.LocalMsg_NotifySwitchEmotion, this.offerPlace, this);
    Net.listenLoaclMessage(LOCAL_MESSAGE.LocalMsg_ResetEmotionState, this.rest, this);
  }

  /** Whoever leaves the collection no longer wants to swap. */
  override onDisable(): void {
    this.rest();
  }

  /** An emote that doesn't exist leaves the place empty. */
  async setData(
    emotionID: number,
    index: number,
    state: EmotionNodeState,
    isOwned: boolean,
  ): Promise<void> {
    this.rest();
    Object.assign(this, { emotionID, index, state, isOwned });
    this.node_empty.active = !this.isValid;
    this.node_red_dot.active =
      this.isValid && isOwned && ManagerNewEmotionRedDot.getInstance().checkIsNewEmotion(emotionID);
    const figure = await showEmote(this.idle, emotionID);
    if (figure) figure.node.grey = !isOwned;
  }

  private get isValid(): boolean {
    return tab.Data.EmojiTableByID.containsKey(this.emotionID);
  }

  onClickEmotion(): void {
    if (!this.isValid) return;
    if (this.state === SwitchState) {
      Net.request(Ptl.SwitchEmotionReq, {
        originalIdx: this.index,
        replaceIdx: this.chosenIndex,
      });
      Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_ResetEmotionState);
    } else playEmote(this.preview, this.emotionID);
    if (!this.isOwned) return;
    if (this.state === OtherPage)
      Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_NotifySwitchEmotion, this.index);
    if (!this.node_red_dot.active) return;
    ManagerNewEmotionRedDot.getInstance().signEmotionState(this.emotionID, false);
    this.node_red_dot.active = false;
  }

  private offerPlace(chosenIndex: number): void {
    if (this.state === OtherPage || !this.isValid) return;
    this.chosenIndex = chosenIndex;
    if (this.state === FirstPage) this.shaking.play();
    this.state = SwitchState;
  }

  private rest(): void {
    this.preview.destroyAllChildren();
    if (this.state !== SwitchState) return;
    this.state = FirstPage;
    this.shaking.stop();
    this.node.angle = 0;
  }
}
