/*
 * Builds the popup's body from a pet stage, a headline and one closing button, and hands
 * PetInfoViewNode the two nodes it fills.
 */
import { button, headline, label, popup } from "@/kit";
import { PetInfoViewNode } from "./PetInfoViewNode";
import { petStage } from "./petStage.part";

const options = { title: "全新形象", size: [500, 560] } as const;

export default popup(PetInfoViewNode, options, (it, body) => {
  const { spineNode } = petStage(body, { y: -70 });
  button(body, "确 定", { y: -210, click: () => it.onClickClosed() });
  return { spineNode, lbName: label(body, { ...headline, y: 180 }) };
});
