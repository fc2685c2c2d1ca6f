import { Component, distance, type Node, type RichText, runningScene } from "@/engine";
import { placeBubble } from "@/Logic/Utils/GameUtils/bubbles";
import { LoadOncePerScene } from "@/Logic/Utils/GameUtils/resources";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";

/** Above all pop-ups. */
const ON_TOP = 9999;

/** Around the text. */
const PADDING = 20;

/** A list takes the anchor further away; some anchors move a little by themselves. */
const NEAR = 20;

/** A text in a bubble under what was tapped; one a scene. */
export class ItemTips extends Component {
  uiNode!: Node;
  lbl_item_desc!: RichText;

  private anchor: Node | null = null;
  private place = { x: 0, y: 0 };

  /** Hides the bubble if it hangs from the anchor already, or if there is no text. */
  static async show(anchor: Node, text: string): Promise<void> {
    const tips = await LoadOncePerScene("prefab/ItemTips", ItemTips, ON_TOP);
    if (tips && anchor.valid) tips.toggle(anchor, text);
  }

  override onLoad(): void {
    Net.listenLoaclMessage(
      LOCAL_MESSAGE.LocalMsg_NotifyClosedItemTips,
      () => this.onBtnClose(),
      this,
    );
    // A touch anywhere else; the anchor itself hides the bubble by `show`.
    runningScene()?.on(
      "capture:touch-start",
      ({ point }) => {
        if (!this.anchor?.contains(point)) this.onBtnClose();
      },
      this,
    );
  }

  override update(): void {
    if (this.anchor && distance(this.anchor.toWorld(), this.place) > NEAR) this.onBtnClose();
  }

  onBtnClose(): void {
    this.node.active = false;
    this.anchor = null;
  }

  private toggle(anchor: Node, text: string): void {
    if (text === "" || anchor === this.anchor) {
      this.onBtnClose();
      return;
    }
    this.node.active = true;
    this.anchor = anchor;
    this.place = anchor.toWorld();
    this.lbl_item_desc.text = text.replaceAll("\\n", "\n");
    this.uiNode.height = this.lbl_item_desc.node.height + 2 * PADDING;
    // The lowest things on the screen have no room below.
    placeBubble(this.uiNode, anchor, anchor.worldBox().y < this.uiNode.height);
  }
}
