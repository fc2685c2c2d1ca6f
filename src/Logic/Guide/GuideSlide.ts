/*
 * Loads the slide's prefab, hangs it among the guide's hints and sets the finger going along a
 * track. As a hint it is destroyed when the lesson ends, or sooner by `HideGuideSlide`.
 */
import {
  angleTo,
  Component,
  delay,
  distance,
  moveTo,
  type Node,
  type Rect,
  repeatForever,
  runAction,
  sequence,
} from "@/engine";
import { LoadPreNode } from "@/Logic/Utils/GameUtils";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { GuideController } from "./GuideController";

/** A finger that drags something from one place to another, again and again. */
export class GuideSlide extends Component {
  finger!: Node;
  /** The way between the two. */
  spr_mask!: Node;

  static async show(from: Rect, to: Rect): Promise<void> {
    const guide = GuideController.Instance;
    // Taken before the wait: if this lesson ends while the prefab loads, the slide isn't put up,
    // even if another lesson runs by then.
    const waiter = guide?.waiter;
    const slide = await LoadPreNode("prefab/GuideSlide", GuideSlide);
    if (!slide || !waiter?.valid) return;
    slide.node.name = "GuideSlide";
    guide?.hints.addChild(slide.node);
    slide.setWay(from, to);
  }

  override onLoad(): void {
    Net.listenLoaclMessage(LOCAL_MESSAGE.HideGuideSlide, () => this.node.destroy(), this);
  }

  private setWay(from: Rect, to: Rect): void {
    const { finger, spr_mask: way } = this;
    this.node.setPosition(from.x + from.width / 2, from.y + from.height / 2);
    // Corner to corner, which equals middle to middle for places of one size: from x 100 to x 300
    // the finger goes 200.
    const [x, y] = [to.x - from.x, to.y - from.y];
    way.setSize(distance(from, to), from.height);
    way.angle = angleTo(from, to);
    const drag = sequence(moveTo(0, { x: 0, y: 0 }), delay(0.3), moveTo(0.9, { x, y }), delay(0.4));
    runAction(finger, repeatForever(drag));
  }
}
