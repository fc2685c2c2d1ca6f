/*
 * Builds the picture of a lord with its name, level, copies, talent button and lock, and hands
 * these nodes to a DevilHeadPanel, which fills them later. Everything is laid out on a sheet of
 * fixed measures that is scaled as a whole, so positions and font sizes below hold for whatever
 * size the caller asks for.
 */
import { addNode, addPart, type Node, Sprite } from "@/engine";
import { iconButton } from "@/kit/button";
import { cardCopies } from "@/kit/cardCopies";
import type { ItemPlace } from "@/kit/itemFace";
import { label } from "@/kit/label";
import { row } from "@/kit/lines";
import { lockedFace } from "@/kit/lockedFace";
import { picture } from "@/kit/picture";
import { strong } from "@/kit/texts";
import { DevilHeadPanel } from "./DevilHeadPanel";

const WIDTH = 220;
const HEIGHT = 290;

interface LordPanelOptions extends ItemPlace {
  /** Whether the number of its deck stands on it. */
  numbered?: boolean;
}

/** The lord of a deck, with the button for the deck's talents. */
export function lordPanel(
  parent: Node,
  { size = WIDTH, numbered = false, ...place }: LordPanelOptions = {},
): DevilHeadPanel {
  const scale = size / WIDTH;
  // The measures come after the caller's place and so win over it. A size of 160 gives a scale of
  // about 0.73 and a height of about 211.
  const box = { ...place, width: size, height: HEIGHT * scale };
  return addPart(parent, DevilHeadPanel, box, (panel, root) => {
    const sheet = addNode(root, { name: "sheet", scale });
    const node_devil = addNode(sheet, { width: WIDTH, height: HEIGHT });
    // Shared by ground, frame and lock, so that the three cover the same area.
    const face = { y: 35, width: WIDTH, height: 220, fit: "sliced" } as const;
    const spr_devil_bg = picture(node_devil, "lordPanel/white/ground", face);
    const spr_devil_portrait = addNode(node_devil, { y: 35, width: 196, height: 196 }).add(Sprite);
    const spr_devil_frame = picture(node_devil, "lordPanel/white/frame", face);
    const node_level = row(node_devil, { y: -52, z: 1, spacing: 3 });
    label(node_level, { ...strong, text: "等级", fontSize: 28 });
    // Hangs on the sheet beside node_devil, not in it, so switching node_devil off leaves the
    // button alone.
    const btn_learn_skill = iconButton(sheet, "cards/talents", {
      name: "btn_learn_skill",
      x: 92,
      y: 120,
      z: 2,
      width: 64,
      height: 64,
      click: () => panel.openTalents(),
    });
    // Created even without a number, because the label for the deck's id sits inside it and is
    // returned either way; an inactive badge hides both.
    const badge = picture(node_devil, "quality/white/level", { y: 143, z: 1, active: numbered });
    return {
      node_devil,
      spr_devil_bg,
      spr_devil_portrait,
      spr_devil_frame,
      lbl_devil_name: label(node_devil, {
        ...strong,
        y: -94,
        width: 210,
        height: 40,
        fontSize: 34,
      }),
      node_level,
      lbl_devil_level: label(node_level, { ...strong, fontSize: 34 }),
      copies: cardCopies(node_devil, { y: -126, width: 190, height: 32 }),
      btn_learn_skill,
      spr_talent_reddot: picture(btn_learn_skill.node, "UI/red_dot", { x: 24, y: 24 }).node,
      lbl_talent_left_count: label(btn_learn_skill.node, { ...strong, y: -30 }),
      spr_challengeLock: lockedFace(node_devil, { ...face, z: 2 }),
      lbl_devil_team_id: label(badge.node, strong),
    };
  });
}
