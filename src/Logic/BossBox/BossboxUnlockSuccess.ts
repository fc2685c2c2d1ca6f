import type { Label, Skeleton, Sprite } from "@/engine";
import { PopLayer } from "@/Logic/Utils/PopLayer";
import { showBadge } from "./seasonPass";

/** Celebrates a level that was bought, and goes by itself. */
export class BossboxUnlockSuccess extends PopLayer {
  label!: Label;
  curLevelbg!: Sprite;
  spinenode!: Skeleton;

  setView(level: number): void {
    this.label.text = level;
    showBadge(this.curLevelbg, level);
    this.spinenode.whenCompleted = () => this.hide();
    this.spinenode.play("idle1");
  }
}
