/*
 * Lays out the celebration of a new level: the animation, a medal with the number, a ribbon with
 * the title and a tip. The texts set here are those for the account; `farmLevelUp` replaces them.
 */
import { palette } from "@/art/style";
import { addNode, Skeleton } from "@/engine";
import { heading, label, picture, reveal, ribbon, strong } from "@/kit";
import { PlayerUpLevel } from "./PlayerUpLevel";

export default reveal(PlayerUpLevel, (_, root) => {
  const node_spine = addNode(root, { y: 60, scale: 2.4 }).add(Skeleton);
  node_spine.setData("spine/reward/levelUp");
  // As long as the longest title that it carries.
  const lbl_title = ribbon(root, "孵化基地升级", -130);
  // Only after the ribbon has been made for the longer farm title.
  lbl_title.text = "账号升级";
  const medal = picture(root, "UI/medal", { y: 50 }).node;
  return {
    node_spine,
    lbl_level: label(medal, { ...strong, y: 18, width: 120, height: 90, fontSize: 84 }),
    lbl_title,
    lbl_tip: label(root, {
      ...heading,
      text: "获得1点天赋点数",
      y: -205,
      color: palette.highlight,
    }),
  };
});
