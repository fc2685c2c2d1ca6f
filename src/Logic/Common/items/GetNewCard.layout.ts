/*
 * Builds the parts of the pop-up that GetNewCard fills, from the light at the back to the hero
 * before the stage; the button closes it through onClickHide.
 */
import { addNode, Skeleton } from "@/engine";
import { button, heading, inset, label, picture, reveal, ribbon, strong, typedText } from "@/kit";
import { GetNewCard } from "./GetNewCard";

export default reveal(GetNewCard, (it, root) => {
  ribbon(root, "新的英雄", 430);
  const spinelight = addNode(root, { y: 150, scale: 2.6 }).add(Skeleton);
  picture(root, "UI/stage", { y: -40 });
  // Must rest at scale 1, because the hero's entrance swells to 1.15 and ends at 1.
  const spinehero = addNode(root, { y: -30, scale: 1 });
  const text = inset(root, { y: -285, width: 540, height: 120 });
  return {
    spinelight,
    spinehero,
    heroname: label(root, { ...strong, y: -145, fontSize: 52 }),
    usefultype: label(root, { ...heading, y: -195 }),
    desc: typedText(text, { width: 500 }),
    btn_exit_uplv: button(root, "确 定", { y: -420, click: () => it.onClickHide() }),
  };
});
