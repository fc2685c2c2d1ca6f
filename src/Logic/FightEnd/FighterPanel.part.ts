/*
 * Builds the nodes for one side of a finished fight and hands them to FighterPanel as its fields.
 * Everything hangs below one root, so the whole side can be moved by its place. The badges and
 * hints start hidden; it is the component's show and its touch listeners that turn them on.
 */
import { fontSizes, palette, textOutline } from "@/art/style";
import { addNode, addPart, type Node, type NodeOptions } from "@/engine";
import { label } from "@/kit/label";
import { inset, panel } from "@/kit/panel";
import { picture } from "@/kit/picture";
import { playerCard } from "@/kit/playerCard";
import { FighterPanel } from "./FighterPanel";

const WIDTH = 612;
const HEIGHT = 236;

/**
 * The last card is the lord's, the others are for heroes; FighterPanel.show relies on that order.
 */
const CARDS = 6;
const CARD_SIZE = 88;
/** Sets the lord apart. */
const GAP = 12;

interface FighterPanelOptions extends NodeOptions {
  color: "blue" | "red";
  /** What tells that this side has won or lost, in place of the badges in its corner. */
  marks?: Pick<FighterPanel, "spr_win" | "spr_lose">;
}

/** One side of a fight that is over. `show` says whose. */
export function fighterPanel(
  parent: Node,
  { color, marks, ...place }: FighterPanelOptions,
): FighterPanel {
  return addPart(parent, FighterPanel, { width: WIDTH, height: HEIGHT, ...place }, (_, root) => {
    panel(root, { width: WIDTH, height: HEIGHT });
    const badge = { x: -262, y: 74, width: 62, height: 58, fit: "sliced" } as const;
    // The label for the rank is made a child of this picture, so its position counts from the
    // badge and not from the panel.
    const level = picture(root, `UI/button_${color}`, badge).node;
    const cups = number(root, { x: -208, icon: "ItemIcon/season_score" });
    const rate = number(root, { x: -62, icon: "fight/swords" });
    const cards = Array.from({ length: CARDS }, (_, i) => {
      // Centres the row and then parts the lord from the heroes by half the gap on either side.
      // With steps of 88 + 8 = 96, the first card lies at -2.5 * 96 - 6 = -246, the fifth at 138
      // and the lord at 246, which is 108 after the fifth instead of 96.
      const x = (i - (CARDS - 1) / 2) * (CARD_SIZE + 8) + (i === CARDS - 1 ? GAP / 2 : -GAP / 2);
      return playerCard(root, { x, y: -50, size: CARD_SIZE });
    });
    return {
      cards,
      spr_win: marks?.spr_win ?? corner(root, "胜利", "yellow"),
      spr_lose: marks?.spr_lose ?? corner(root, "失败", "grey"),
      playerName: label(root, {
        x: -222,
        y: 78,
        align: "left",
        width: 230,
        height: 40,
        fontSize: fontSizes.heading,
        bold: true,
        outline: textOutline,
      }),
      rankLv: label(level, { y: 4, width: 46, height: 36, bold: true, outline: textOutline }),
      nodeCup: cups.node,
      lbl_cups: cups.text,
      winRate: rate.node,
      lbl_winrate: rate.text,
      cupTips: hint(cups.node, "赛季奖杯"),
      winRateTips: hint(rate.node, "对战胜率"),
    };
  });
}

/**
 * Both badges take the same corner, which works because show activates exactly one of them.
 */
function corner(root: Node, text: string, color: "yellow" | "grey"): Node {
  const place = { active: false, x: 232, y: 122, z: 3, width: 112, height: 62, angle: -8 };
  const { node } = picture(root, `UI/button_${color}`, { ...place, fit: "sliced" });
  label(node, { text, y: 4, fontSize: fontSizes.heading, bold: true, outline: textOutline });
  return node;
}

/** With an icon, and an area to touch around both. */
function number(root: Node, { x, icon }: { x: number; icon: string }) {
  // In front of the name and the button above: its hint lies there.
  const node = addNode(root, { x: x + 30, y: 26, z: 1, width: 140, height: 40 });
  picture(node, icon, { x: -54, width: 34, height: 34 });
  const text = label(node, { x: -32, align: "left", bold: true, outline: textOutline });
  return { node, text };
}

/**
 * The bubble is a child of the number it explains, so it moves, shows and hides together with it.
 */
function hint(number: Node, text: string): Node {
  const bubble = inset(number, { active: false, y: 48, z: 5, width: 150, height: 46 });
  label(bubble, { text, fontSize: fontSizes.small, color: palette.highlight, bold: true });
  return bubble;
}
