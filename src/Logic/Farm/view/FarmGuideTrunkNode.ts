import type { Button, Label, Node } from "@/engine";
import { PopLayer } from "@/Logic/Utils/PopLayer";
import { farmManager } from "../FarmManager";

const titles = ["孵化", "捡精灵", "翻一翻", "精灵屋"];

/** Shows newcomers what there is to do at farms. It stays until they have seen it all. */
export class FarmGuideTrunkNode extends PopLayer {
  override notCloseWhenClickEmpty = 1;

  title!: Label;
  /** The first lies on top. */
  pages!: readonly Node[];
  left!: Button;
  right!: Button;
  tip!: Node;
  confirm!: Button;
  close!: Button;

  /** How many pages were turned. */
  private step = 0;
  private isSeen = false;

  override start(): void {
    this.refresh();
  }

  private refresh(): void {
    const { step, pages } = this;
    const last = pages.length - 1;
    this.isSeen ||= step === last;
    this.title.text = titles[step] ?? "";
    for (const [i, page] of pages.entries()) page.active = i >= step;
    this.left.node.active = step > 0;
    this.right.node.active = step < last;
    for (const part of [this.tip, this.confirm.node, this.close.node]) part.active = this.isSeen;
  }

  onLeft(): void {
    this.turn(-1);
  }

  onRight(): void {
    this.turn(1);
  }

  private turn(by: 1 | -1): void {
    if (!this.pages[this.step + by]) return;
    this.step += by;
    this.refresh();
  }

  onClick(): void {
    farmManager.req_Msg_SetFarmGuideStateReq();
    this.hide();
  }
}
