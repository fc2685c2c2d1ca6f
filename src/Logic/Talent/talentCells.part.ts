/*
 * Builds the nodes for a tier of three talents and for the global talent, and returns the parts
 * that the components declare as fields. Taps go from the buttons to the methods of the component.
 * Node names matter here: clips address their targets by path, and the places of a tier are looked
 * up by name.
 */
import { addClips, addNode, addPart, Button, Clip, type Node, prefab } from "@/engine";
import { label } from "@/kit/label";
import { row } from "@/kit/lines";
import { inset } from "@/kit/panel";
import { picture } from "@/kit/picture";
import { caption, strong } from "@/kit/texts";
import { TalentCell } from "./TalentCell";
import { TalentCellGlobel } from "./TalentCellGlobel";
import { TalentCellList } from "./TalentCellList";
import { talentIcon } from "./talentIcon.part";

const WIDTH = 572;
const CELL = { width: 180, height: 160 } as const;

/**
 * Grows and fades out within 0.3 seconds. `TalentCell` plays it by this name.
 */
const PressLight = new Clip(0.3, {
  ".": [
    { at: 0, scale: 0.8, opacity: 230 },
    { at: 0.3, scale: 1.5, opacity: 0 },
  ],
});

/** Rays that turn, and a gleam that passes over the talent now and then. */
const shine = new Clip(
  4,
  {
    rays: [
      { at: 0, angle: 0 },
      { at: 4, angle: -360 },
    ],
    "window/gleam": [
      { at: 0, x: -80 },
      { at: 0.7, x: 80 },
      { at: 4, x: 80 },
    ],
  },
  { loop: true },
);

function talentCell(parent: Node): TalentCell {
  return addPart(parent, TalentCell, { ...CELL, name: "TalentCell" }, (it, root) => {
    const bt_click = addNode(root, { name: "bt_click", x: -40, y: 28, width: 96, height: 92 });
    // This button spends a point, while the one on the description only shows tips, so reading
    // never changes the talents.
    bt_click.add(Button).onClick = () => it.onAdd();
    const rays = picture(bt_click, "talent/rays", { name: "rays" }).node;
    const face = talentIcon(bt_click, { size: 84 });
    const window = addNode(bt_click, { name: "window", width: 58, height: 58 });
    // Cuts the gleam off at the window's edge while it slides from -80 to 80.
    window.clips = true;
    picture(window, "talent/gleam", { name: "gleam" });
    picture(bt_click, "Lobby/add", { x: 32, y: -28, width: 32, height: 32 });
    // Starts inactive; `flash` turns it on for the length of the clip.
    const light = picture(bt_click, "talent/light", { active: false, z: 1 }).node;
    const lbl_desc = label(root, { ...caption, y: -48, width: 176, height: 56, bold: false });
    lbl_desc.node.add(Button).onClick = () => it.showTips();
    return {
      face,
      lbl_count: label(root, { ...strong, x: 46, y: 14 }),
      lbl_value: label(root, { ...strong, x: 46, y: 46, width: 86, height: 30 }),
      lbl_desc,
      glow: [rays, window],
      shine: addClips(bt_click, { shine }),
      light: addClips(light, { PressLight }),
    };
  });
}

/** Lessons look for the second place of a tier by its name. */
export const talentTier = prefab(TalentCellList, { width: WIDTH, height: 176 }, (_, root) => {
  inset(root, { width: WIDTH, height: 172 });
  const open = picture(root, "talent/open", { width: WIDTH, height: 172, fit: "sliced" }).node;
  // Three cells of 180 and two gaps of 8 come to 556, which fits into 572.
  const places = row(root, { spacing: 8 });
  // Each cell gets a node around it, because `TalentCellList` switches that parent off for an
  // empty place.
  return {
    open,
    cells: [1, 2, 3].map((i) => talentCell(addNode(places, { ...CELL, name: `Node0${i}` }))),
  };
});

export const globalTalent = prefab(TalentCellGlobel, { width: WIDTH, height: 130 }, (it, root) => {
  const ground = inset(root, { width: WIDTH, height: 126 });
  ground.add(Button).onClick = () => it.onTouch();
  const text = { x: -170, align: "left" } as const;
  // Anchored at its left edge, so that the numbers begin at the same x as the description below,
  // however long they are.
  const numbers = row(ground, { x: -170, y: 32, anchor: [0, 0.5], spacing: 14 });
  return {
    face: talentIcon(ground, { x: -230, size: 92 }),
    lbl_count: label(numbers, strong),
    lbl_value: label(numbers, strong),
    lbl_desc: label(ground, { ...caption, ...text, y: -18, width: 440, height: 60, bold: false }),
  };
});
