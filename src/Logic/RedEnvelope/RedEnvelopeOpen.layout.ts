/*
 * Builds the pop-up in which an envelope is opened. Two touch areas of the same size lie in the
 * same place over the figure, one calling onOpen and one onGet. RedEnvelopeOpen has just one of
 * them active at a time, so repeated taps on one spot open and go on by turns.
 */
import { addNode, Button, type Node, prefab } from "@/engine";
import { everywhere, figure, heading, headline, label, row, strong } from "@/kit";
import { RedEnvelopeOpen } from "./RedEnvelopeOpen";

/** On the golden card. */
const PRINT = "#c9302c";

/**
 * Returns the node instead of the button, because the component switches the areas through
 * `active`.
 */
function touchArea(parent: Node, click: () => void): Node {
  const node = addNode(parent, { y: 20, width: 420, height: 560 });
  node.add(Button).onClick = click;
  return node;
}

export default prefab(RedEnvelopeOpen, { edges: everywhere }, (it, root) => {
  label(root, { ...headline, text: "10倍返利", y: 380, fontSize: 56 });
  const anim = figure(root, "spine/redEnvelope", { y: 20 });
  const left = row(root, { y: -270, spacing: 8 });
  label(left, { ...heading, text: "剩余次数" });
  const tip1 = label(left, heading);
  const cost = row(root, { y: -316 });
  label(cost, { ...strong, text: "每次仅需¥" });
  return {
    anim,
    tip1,
    price: label(cost, strong),
    bg: touchArea(root, () => it.onOpen()),
    bgGet: touchArea(root, () => it.onGet()),
    money: label(root, { bold: true, color: PRINT, y: 178, fontSize: 56 }),
    times: label(root, { bold: true, color: PRINT, y: 118, fontSize: 32 }),
    max: label(root, { ...strong, text: "点击红包开启", y: -116 }),
  };
});
