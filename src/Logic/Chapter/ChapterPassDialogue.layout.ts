/*
 * Lays out the scene before a pass: a speaker above a balloon that holds a title, a text and the
 * button to go on.
 */
import { palette } from "@/art/style";
import { prefab } from "@/engine";
import { button, everywhere, heading, label, panel, picture } from "@/kit";
import { ChapterPassDialogue } from "./ChapterPassDialogue";

export default prefab(ChapterPassDialogue, { edges: everywhere }, (it, root) => {
  // Only the initial picture; `setView` replaces it with the one of the chapter.
  const heroIcon = picture(root, "chapter/1/teller", { x: -150, y: 136 });
  const balloon = panel(root, { y: -110, width: 610, height: 270 });
  button(balloon, "出发", { name: "btnOk", y: -76, click: () => it.onClickOk() });
  // Both texts start at x -268. The description is 536 wide and so ends at 268, which leaves 37
  // free on either side of the balloon.
  return {
    heroIcon,
    passname: label(balloon, {
      ...heading,
      x: -268,
      y: 92,
      align: "left",
      color: palette.highlight,
    }),
    passdesc: label(balloon, {
      x: -268,
      y: 24,
      width: 536,
      height: 76,
      align: "left",
      fontSize: 26,
    }),
  };
});
