/*
 * Lays out the showing of a new hero: light, stage, names, description and a button that hides it
 * all. The parts to be filled are returned by name; the light is already a Skeleton, while the
 * hero is a bare node.
 */
import { fontSizes, textOutline } from "@/art/style";
import { addNode, Skeleton } from "@/engine";
import { button, inset, label, picture, reveal, ribbon, typedText } from "@/kit";
import { GetNewCard } from "./GetNewCard";

/**
 * Shared by the hero's name and the line below it, which differ in size and place.
 */
const name = { bold: true, outline: textOutline } as const;

export default reveal(GetNewCard, (it, root) => {
  ribbon(root, "新的英雄", 430);
  const spinelight = addNode(root, { y: 150, scale: 2.6 }).add(Skeleton);
  picture(root, "UI/stage", { y: -40 });
  const spinehero = addNode(root, { y: -30, scale: 1 });
  const text = inset(root, { y: -285, width: 540, height: 120 });
  button(root, "确 定", { name: "btn_exit_uplv", y: -420, click: () => it.onClickHide() });
  return {
    spinelight,
    spinehero,
    heroname: label(root, { ...name, y: -145, fontSize: 52 }),
    usefultype: label(root, { ...name, y: -195, fontSize: fontSizes.heading }),
    desc: typedText(text, { width: 500 }),
  };
});
