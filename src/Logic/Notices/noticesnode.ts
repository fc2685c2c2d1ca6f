/*
 * Turns the pages of the explanation: both arrows ask `showpage` for a neighbour of `curindex`,
 * and it alone changes what is seen.
 */
import type { Button, Node } from "@/engine";
import { PopLayer } from "@/Logic/Utils/PopLayer";

/** Explains the game, page by page. */
export class noticesnode extends PopLayer {
  pagevec!: readonly Node[];
  leftbtn!: Button;
  rightbtn!: Button;
  curindex = 0;

  override start(): void {
    this.showpage(0);
  }

  onLeft(): void {
    this.showpage(this.curindex - 1);
  }

  onRight(): void {
    this.showpage(this.curindex + 1);
  }

  showpage(index: number): void {
    const last = this.pagevec.length - 1;
    // An index outside the list leaves the present page as it is. That also covers an empty list,
    // where `last` is -1.
    if (index < 0 || index > last) return;
    this.curindex = index;
    for (const [i, page] of this.pagevec.entries()) page.active = i === index;
    this.leftbtn.node.active = index > 0;
    this.rightbtn.node.active = index < last;
  }
}
