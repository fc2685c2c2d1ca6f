import { Component, type Node, type RichText, runningScene, type Vec2 } from "@/engine";
import { LoadPreNode } from "@/Logic/Utils/GameUtils";
import { tab } from "@/Table/table_gen";

/** Around the text. */
const PADDING = 22;

/** An explanation in a bubble, until the player touches anything. */
export class HelpHint extends Component {
  rootNode!: Node;
  lblHint!: RichText;

  /** `anchor` is the place of the bubble that comes to lie on the point. */
  static async show(id: number, point: Vec2, anchor?: Vec2): Promise<void> {
    const hint = await LoadPreNode("prefab/HelpHint", HelpHint);
    const scene = runningScene();
    if (!hint || !scene) return;
    hint.setData(id);
    scene.addChild(hint.node);
    hint.place(point, anchor);
  }

  override onLoad(): void {
    // What is touched hears of it, too: another trigger shows its own hint.
    this.node.sharesTouches = true;
    this.node.on("touch-start", () => this.node.destroy(), this);
  }

  setData(id: number): void {
    const hint = tab.Data.HelpHintTableByID.getValue(id);
    if (hint) this.lblHint.text = hint.Content;
  }

  private place(point: Vec2, anchor: Vec2 = { x: 0.5, y: 0.5 }): void {
    const { rootNode: bubble, lblHint: text } = this;
    bubble.height = text.node.height + 2 * PADDING;
    bubble.setAnchor(anchor.x, anchor.y);
    bubble.position = this.node.toLocal(point);
    const { x, y, width, height } = bubble.box;
    text.node.setPosition(x + width / 2, y + height / 2);
  }
}
