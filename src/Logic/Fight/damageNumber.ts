import { textOutline } from "@/art/style";
import {
  type Action,
  addNode,
  call,
  delay,
  fadeTo,
  Label,
  moveBy,
  Node,
  parallel,
  runAction,
  scaleTo,
  sequence,
  type Vec2,
} from "@/engine";

const rise = [moveBy(0.13, { y: 21 }), parallel(fadeTo(0.08, 0), moveBy(0.08, { y: 18 }))];

const normal: Action = sequence(
  scaleTo(0.07, 1.5),
  delay(0.03),
  scaleTo(0.07, 0.75),
  delay(0.03),
  scaleTo(0.07, 1),
  delay(0.11),
  ...rise,
);

const critical: Action = sequence(
  parallel(fadeTo(0.21, 255), scaleTo(0.21, 0.75)),
  scaleTo(0.09, 1.75),
  scaleTo(0.13, 1),
  scaleTo(0.13, 1.5),
  delay(0.22),
  ...rise,
);

/** Neither as large nor as white as the levels of the towers behind. */
const COLOR = "#ffc9bd";
const SIZE = 21;

/** A number that pops up and goes by itself. `start`: where it does so, from its node. */
export function damageNumber(amount: number, isCritical: boolean, start: Vec2): Node {
  const container = new Node();
  const node = addNode(container, {
    x: start.x,
    y: start.y + (isCritical ? 5 : 2),
    color: COLOR,
    ...(isCritical && { scale: 3, opacity: 0, color: "#eba952" }),
  });
  const label = node.add(Label);
  label.setStyle({ fontSize: SIZE, lineHeight: 26, bold: true, outline: textOutline });
  label.text = amount;
  const end = call(() => container.destroy());
  runAction(node, sequence(isCritical ? critical : normal, end));
  return container;
}
