import type { Component } from "./Component";
import { enterInSteps } from "./entering";
import type { Prefab } from "./layout";
import { activateInSteps } from "./life";
import type { Node } from "./Node";
import { overFrames, type Steps } from "./steps";

/**
 * Builds a large screen below a node that shows already. It appears once it is complete; null if
 * the parent has ended by then.
 */
export async function addGradually<C extends Component>(
  parent: Node,
  layout: Prefab<C>,
): Promise<C | null> {
  return overFrames(addInSteps(parent, layout));
}

function* addInSteps<C extends Component>(parent: Node, layout: Prefab<C>): Steps<C | null> {
  const component = yield* layout.build();
  if (!parent.valid) return null;
  const { node } = component;
  node.active = false;
  parent.addChild(node);
  if (parent.activeInTree) yield* enterInSteps(activateInSteps(node));
  node.active = true;
  return parent.valid ? component : null;
}
