import {
  Component,
  delay,
  moveTo,
  type Node,
  Prefab,
  type Rect,
  repeatForever,
  runAction,
  sequence,
} from "@/engine";
import { LoadResAsync } from "@/Logic/Utils/GameUtils";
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
    const waiter = guide?.waiter;
    const layout = await LoadResAsync("prefab/GuideSlide", Prefab<GuideSlide>);
    if (!layout || !waiter?.valid) return;
    const slide = layout.instantiate();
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
    const [x, y] = [to.x - from.x, to.y - from.y];
    way.setSize(Math.hypot(x, y), from.height);
    way.angle = (Math.atan2(y, x) * 180) / Math.PI;
    const drag = sequence(moveTo(0, { x: 0, y: 0 }), delay(0.3), moveTo(0.9, { x, y }), delay(0.4));
    runAction(finger, repeatForever(drag));
  }
}
