import type { Label, Node, Prefab, RichText } from "@/engine";
import { PopLayer } from "@/Logic/Utils/PopLayer";

/** Shows the rules of a feature: a title over lines of rich text. */
export class NewAlliance_CommonRulePop extends PopLayer {
  lbtitle!: Label;
  textPrefab!: Prefab<RichText>;
  content!: Node;

  setTitle(title: string): void {
    this.lbtitle.text = title;
  }

  setView(lines: readonly string[]): void {
    this.content.destroyAllChildren();
    for (const line of lines) {
      const text = this.textPrefab.instantiate();
      text.text = line;
      this.content.addChild(text.node);
    }
  }
}
