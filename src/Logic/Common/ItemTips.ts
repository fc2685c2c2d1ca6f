import { Component, type Node } from "@/engine";

/** A text in a bubble at what was tapped; one a scene. */
export class ItemTips extends Component {
  /** Hides the bubble when it stands at the anchor already, or when there is no text. */
  static async show(_anchor: Node, _text: string): Promise<void> {}
}
