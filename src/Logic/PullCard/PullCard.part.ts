/*
 * Builds the shop's panel of boxes: a row of four kinds, the button that opens the chosen one and
 * a button for the rates. Taps on a kind or on the pull button go to the PullCard component, which
 * responds through the marks and the pull button returned here.
 */
import { addPart, Button, type Node, type NodeOptions } from "@/engine";
import { button, heading, inset, label, panel, picture, ribbon, row, strong } from "@/kit";
import { openPopup } from "@/Logic/Utils/GameUtils";
import { proto } from "@/Protocol/client_protocol";
import { PullButton } from "./PullButton";
import { PullCard } from "./PullCard";

const { Free, Normal, HighClass, Honour } = proto.PullCardType;

/** In the order of their kinds. */
const options = [
  { type: Free, icon: "wood", name: "木宝箱" },
  { type: Normal, icon: "silver", name: "银宝箱" },
  { type: HighClass, icon: "magic", name: "魔法宝箱" },
  { type: Honour, icon: "gold", name: "黄金宝箱" },
];

const SIZE = { width: 610, height: 350 };
const OPTION = { width: 134, height: 150 };

/** For a page of the shop, with a button for what the boxes may hold. */
export const pullCard = (parent: Node, place: NodeOptions = {}): PullCard =>
  addPart(parent, PullCard, { ...SIZE, ...place }, (it, root) => {
    panel(root, SIZE);
    ribbon(root, "开启宝箱", 171);
    const rates = async () => (await openPopup("prefab/BoxRatePopLayer"))?.initData();
    const corner = { x: 236, y: 138, width: 112, height: 58, fontSize: 24 };
    button(root, "概率", { ...corner, color: "blue", click: rates });
    const boxes = row(root, { y: 30, spacing: 10 });
    // PullCard lights the mark whose index equals the chosen kind, so the place in `options` has
    // to match the enum's number; a kind inserted out of order would light a neighbor's mark.
    const marks = options.map(({ type, icon, name }) => {
      const option = inset(boxes, OPTION);
      option.add(Button).onClick = () => it.updatePullOption(type);
      const mark = picture(option, "rankBoxes/ready", { ...OPTION, fit: "sliced" });
      picture(option, `ItemIcon/box_${icon}`, { y: 22, width: 92, height: 92 });
      label(option, { ...strong, text: name, y: -42, width: 124, height: 30 });
      return mark.node;
    });
    // The component gets its fields from this object; the handlers above use them later, on a tap.
    return { marks, pullButton: addButton(root, () => it.clickPullButton()) };
  });

function addButton(parent: Node, click: () => void): PullButton {
  return addPart(parent, PullButton, { y: -108 }, (_, root) => {
    const pull = button(root, "", { width: 260, height: 92, click });
    const line = { y: 5, spacing: 8 };
    // Price and free count share one place on the button; updateButtonInfo shows one row and hides
    // the other.
    const cost = row(pull.node, line);
    picture(cost, "ItemIcon/diamond", { width: 46, height: 46 });
    const free = row(pull.node, line);
    label(free, { ...heading, text: "免费" });
    return {
      button: pull,
      cost,
      lab_cost_count: label(cost, heading),
      free,
      lab_count: label(free, heading),
    };
  });
}
