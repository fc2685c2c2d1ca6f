import { Component, type Node, type NodeOptions, type ScrollView } from "@/engine";
import { picture } from "./picture";

const DEPTH = 36;
/** What nearly fits needs no sign that there is more. */
const SLACK = 12;

/** Shows its shade for as long as the player can scroll on. */
class EdgeShade extends Component {
  view!: ScrollView;
  shade!: Node;

  override lateUpdate(): void {
    const { offset, maxOffset, direction, draggable } = this.view;
    const rest = direction === "horizontal" ? maxOffset.x + offset.x : maxOffset.y - offset.y;
    this.shade.active = draggable && rest > SLACK;
  }
}

/** What is cut off at the end of a scroll area lies in the shade there: it goes on behind the edge. */
export function edgeShade(view: ScrollView): void {
  const it = view.node.add(EdgeShade);
  it.view = view;
  it.shade =
    view.direction === "horizontal"
      ? shade(view, "UI/more_right", { width: DEPTH, edges: { right: 0, top: 0, bottom: 0 } })
      : shade(view, "UI/more_below", { height: DEPTH, edges: { left: 0, right: 0, bottom: 0 } });
}

const shade = ({ node }: ScrollView, path: string, place: NodeOptions): Node =>
  picture(node, path, { ...place, z: 1, active: false }).node;
