/*
 * Builds one side of the result of a fight: a badge with a level, the name, two figures with
 * icons, and a row of six cards. The marks for winning and losing are made by the caller and pass
 * through unchanged into the fields of `FighterPanel`. Each figure is a node of its own with a
 * hidden hint as its child, so the hint moves along with it.
 */
import { fontSizes, palette, textOutline } from "@/art/style";
import { addNode, addPart, type Node, type NodeOptions } from "@/engine";
import { FighterPanel } from "@/Logic/FightEnd/FighterPanel";
import { label } from "./label";
import { inset, panel } from "./panel";
import { picture } from "./picture";
import { playerCard } from "./playerCard";

const WIDTH = 612;
const HEIGHT = 236;

const CARDS = 6;
const CARD_SIZE = 88;
/** Sets the lord apart. */
const GAP = 12;

interface FighterPanelOptions extends NodeOptions {
  /** What tells that this side has won or lost. */
  marks: Pick<FighterPanel, "spr_win" | "spr_lose">;
}

/** One side of a fight that is over. `show` says whose. */
export function fighterPanel(parent: Node, { marks, ...place }: FighterPanelOptions): FighterPanel {
  // `place` comes last and may override the size of the node, but the panel and its content stay
  // laid out for 612 by 236.
  return addPart(parent, FighterPanel, { width: WIDTH, height: HEIGHT, ...place }, (_, root) => {
    panel(root, { width: WIDTH, height: HEIGHT });
    const badge = picture(root, "UI/button_blue", {
      x: -264,
      y: 76,
      width: 58,
      height: 54,
      fit: "sliced",
    }).node;
    const cups = number(root, { x: -208, icon: "ItemIcon/season_score" });
    const rate = number(root, { x: -62, icon: "fight/swords" });
    const cards = Array.from({ length: CARDS }, (_, i) => {
      // The cards are 96 apart around the middle. The first five move 6 to the left and the last 6
      // to the right: the fifth lies at 138 and the sixth at 246, which leaves 20 between them
      // instead of 8.
      const x = (i - (CARDS - 1) / 2) * (CARD_SIZE + 8) + (i === CARDS - 1 ? GAP / 2 : -GAP / 2);
      return playerCard(root, { x, y: -50, size: CARD_SIZE });
    });
    return {
      ...marks,
      cards,
      playerName: label(root, {
        x: -226,
        y: 78,
        align: "left",
        width: 230,
        height: 40,
        fontSize: fontSizes.heading,
        bold: true,
        outline: textOutline,
      }),
      rankLv: label(badge, { y: 3, width: 44, height: 34, bold: true, outline: textOutline }),
      nodeCup: cups.node,
      lbl_cups: cups.text,
      winRate: rate.node,
      lbl_winrate: rate.text,
      cupTips: hint(cups.node, "赛季奖杯"),
      winRateTips: hint(rate.node, "对战胜率"),
    };
  });
}

/** With an icon, and an area to touch around both. */
function number(root: Node, { x, icon }: { x: number; icon: string }) {
  // The node's middle is 30 right of `x`, so the cups reach from -248 to -108 and the rate from
  // -102 to 38: the two areas do not overlap.
  const node = addNode(root, { x: x + 30, y: 26, width: 140, height: 40 });
  picture(node, icon, { x: -54, width: 34, height: 34 });
  const text = label(node, { x: -32, align: "left", bold: true, outline: textOutline });
  return { node, text };
}

/**
 * Starts inactive, 42 above the figure, and with a `z` of 5 to lie over its neighbours.
 */
function hint(number: Node, text: string): Node {
  const bubble = inset(number, { active: false, y: 42, z: 5, width: 150, height: 46 });
  label(bubble, { text, fontSize: fontSizes.small, color: palette.highlight, bold: true });
  return bubble;
}
