import { palette, textOutline } from "@/art/style";
import {
  addNode,
  addPart,
  InputBlocker,
  type Node,
  type NodeOptions,
  ProgressBar,
  Skeleton,
  Sprite,
} from "@/engine";
import { iconButton } from "@/kit/button";
import { label } from "@/kit/label";
import { picture } from "@/kit/picture";
import { FightPortrait } from "./FightPortrait";

/** Across, as its parts are placed. */
const SIZE = 100;

const bold = { bold: true, outline: textOutline } as const;

interface PortraitPlace extends NodeOptions {
  /** Its width and height. */
  size?: number;
}

/** A card beside the board that the player uses: it costs mana, and may have to cool down. */
export function fightPortrait(
  parent: Node,
  { size = 88, ...place }: PortraitPlace = {},
): FightPortrait {
  return addPart(parent, FightPortrait, { ...place, width: size, height: size }, (it, root) => {
    const sheet = addNode(root, { scale: size / SIZE, name: "sheet" });
    const face = addFace(sheet, { x: -34, y: -34, fontSize: 24 });
    const nodeStar = addNode(sheet, { y: -48, z: 3 });
    for (const i of [0, 1, 2, 3]) {
      picture(nodeStar, "fight/star", { x: (i - 1.5) * 21, width: 24, height: 24 });
    }
    const badge = picture(sheet, "fight/hp_ground", {
      y: 46,
      z: 4,
      width: 78,
      height: 30,
      fit: "sliced",
    }).node;
    picture(badge, "fight/silver", { x: -24, width: 26, height: 26 });
    const grayMask = picture(sheet, "UI/inset", { ...whole, z: 2, opacity: 150 }).node;
    const pbCountdown = addPart(sheet, ProgressBar, { z: 3 }, (_, bar) => ({
      bar: picture(bar, "UI/inset", { ...whole, x: -SIZE / 2, anchor: [0, 0.5], opacity: 170 }),
    }));
    const digits = addNode(sheet, { z: 5 });
    // Below the price.
    const total = addNode(sheet, { x: 38, y: 12, z: 5 });
    const ground = { width: 38, height: 34, fit: "sliced" } as const;
    const spineStrength = addNode(sheet, { z: 6, scale: 0.5 }).add(Skeleton);
    spineStrength.setData("spine/reward/levelUp");
    const info = iconButton(sheet, "UI/help", {
      x: 35,
      y: -33,
      z: 5,
      width: 36,
      height: 36,
      click: () => it.onTapInfo(),
    });
    info.node.add(InputBlocker);
    return {
      ...face,
      nodeStar,
      grayMask,
      pbCountdown,
      spineStrength,
      rootNode: sheet,
      btn_watch: info.node,
      lblCost: label(badge, { x: 10, fontSize: 22, ...bold }),
      lblStrengthMax: label(sheet, { text: "MAX", y: 46, z: 4, color: palette.highlight, ...bold }),
      lblCountdown: label(digits, { fontSize: 44, ...bold }),
      spTotalLvYellow: picture(total, "UI/button_yellow", ground),
      spTotalLvRed: picture(total, "UI/button_red", ground),
      lblTotalLv: label(total, { y: 2, fontSize: 20, ...bold }),
    };
  });
}

const whole = { width: SIZE, height: SIZE, fit: "sliced" } as const;

function addFace(sheet: Node, level: NodeOptions & { fontSize: number }) {
  return {
    spBg: picture(sheet, "quality/white/frame", { z: 1 }),
    spPortrait: addNode(sheet).add(Sprite),
    lblLevel: label(sheet, { z: 2, ...level, ...bold }),
  };
}

/** The same of the opponent: smaller, and a touch tells about the card. */
export function otherFightPortrait(
  parent: Node,
  { size = 52, ...place }: PortraitPlace = {},
): FightPortrait {
  return addPart(parent, FightPortrait, { ...place, width: size, height: size }, (it, root) => {
    it.bTop = true;
    const sheet = addNode(root, { scale: size / SIZE });
    const nodeStar = addNode(sheet, { y: -48, z: 3 });
    for (const i of [0, 1, 2, 3]) {
      picture(nodeStar, "fight/star", { x: (i - 1.5) * 24, width: 28, height: 28 });
    }
    const mark = { width: 116, height: 116, z: 4, fit: "sliced" } as const;
    return {
      ...addFace(sheet, { x: -28, y: -28, fontSize: 40 }),
      nodeStar,
      spr_select: picture(sheet, "UI/item_selected", mark),
      spr_select_gold: picture(sheet, "UI/item_selected", mark),
    };
  });
}
