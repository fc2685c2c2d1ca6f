/*
 * Builds the pieces that the result screens share. Some functions add their piece to a given
 * parent at once, while the prefabs are templates that are instantiated when needed, such as once
 * for each reward. A builder that belongs to a component returns its parts under the names of that
 * component's fields, so renaming a field means renaming the key here too.
 */
import { fontSizes, palette, textOutline } from "@/art/style";
import {
  addNode,
  addPart,
  Button,
  LayoutBox,
  type Node,
  type NodeOptions,
  prefab,
  Skeleton,
  Sprite,
} from "@/engine";
import { label } from "@/kit/label";
import { inset, panel } from "@/kit/panel";
import { picture } from "@/kit/picture";
import { playerCard } from "@/kit/playerCard";
import { ribbon } from "@/kit/ribbon";
import { simpleItem } from "@/kit/simpleItem";
import { AdviceList } from "./AdviceList";
import { FightBonusRow } from "./FightBonusRow";
import { FightRewardCell } from "./FightRewardCell";
import { FightShowPlayer } from "./FightShowPlayer";
import { FightShowPlayerTeam } from "./FightShowPlayerTeam";
import { OnlyCupItem } from "./OnlyCupItem";

/* What the result screens are put together from. */

/** Of rewards. */
export const CELL = 92;

/** The ribbon above them, with room below. */
const HEAD = 90;

const bold = { bold: true, outline: textOutline } as const;
/**
 * A number in the lower right corner of a cell, whose edges are 46 from the middle. It is aligned
 * to the right, so that longer numbers grow inwards.
 */
const count = { x: 40, y: -30, z: 2, align: "right", ...bold } as const;

/** "胜利" or "失败" in large letters. Comes in once it is shown. */
export function outcome(root: Node, name: "win" | "lose", place: NodeOptions): Node {
  // Inactive at first, so the caller has to switch on the returned node. The place is spread last
  // and can override this.
  const figure = addNode(root, { active: false, ...place }).add(Skeleton);
  figure.setData("spine/result/outcome");
  figure.play(name);
  // The entrance is followed by its loop, "winloop" or "loseloop", so the skeleton data needs an
  // animation under each of these names.
  figure.queue(`${name}loop`, true);
  return figure.node;
}

/** Lists what a fight has brought, one below the other, and is as high as that. */
export function prizeSheet(root: Node, place: NodeOptions): Node {
  const sheet = panel(root, { width: 612, ...place });
  // The negative padding of 45 lifts the ribbon by half its height, so that it straddles the upper
  // edge of the sheet.
  const padding = { top: -HEAD / 2, bottom: 26 };
  sheet.add(LayoutBox).setStyle({ kind: "column", spacing: 8, padding });
  ribbon(addNode(sheet, { height: HEAD }), "战斗奖励", 4);
  return sheet;
}

/** Three lines. */
export function adviceList(parent: Node, place: NodeOptions): AdviceList {
  return addPart(parent, AdviceList, place, (_, root) => {
    // The rows are 86 apart and 76 high, which leaves a gap of 10. There have to be as many as
    // advice.ts gives hints.
    const rows = [86, 0, -86].map((y) => inset(root, { y, width: 540, height: 76 }));
    const size = { width: 430, height: 62 };
    return {
      icons: rows.map((row) => picture(row, "fight/swords", { x: -222, width: 50, height: 50 })),
      texts: rows.map((row) => label(row, { ...size, x: -184, align: "left", bold: true })),
    };
  });
}

/** Something that a fight has brought. */
export const rewardCell = prefab(FightRewardCell, { width: CELL, height: CELL }, (_, root) => ({
  icon: picture(root, "ItemIcon/gold", { width: CELL - 16, height: CELL - 16 }),
  simpleitem: simpleItem(root, { size: CELL, named: false, active: false }),
  label: label(root, { ...count, active: false }),
}));

/** Score that a fight has brought. */
export const scoreItem = prefab(OnlyCupItem, { width: CELL, height: CELL }, (it, root) => {
  root.add(Button).onClick = () => it.onClick();
  // The order matters: the cup is drawn over the ground and the frame over both.
  picture(root, "quality/golden/ground", { width: CELL, height: CELL });
  // The season's score is the default icon; setIcon replaces it for other scores.
  const cup = picture(root, "ItemIcon/season_score", { width: CELL - 26, height: CELL - 26 });
  picture(root, "quality/golden/frame", { width: CELL, height: CELL });
  // Hidden until showDouble switches it on. Its text is a child of it and comes and goes with it.
  const doubleSpr = picture(root, "UI/button_red", {
    active: false,
    x: 26,
    y: 34,
    width: 54,
    height: 40,
    fit: "sliced",
  }).node;
  label(doubleSpr, { text: "双倍", y: 3, fontSize: 18, ...bold });
  return { cup, doubleSpr, cnt: label(root, count) };
});

/** A name on a ribbon of the outcome. */
export const namePlate = prefab(FightShowPlayer, {}, (_, root) => ({
  lblPlayerName: label(root, { y: 16, width: 420, height: 46, fontSize: 36, ...bold }),
  lblAllianceName: label(root, { y: -22, fontSize: fontSizes.small, ...bold }),
  spAllianceIcon: picture(root, "alliance/badge/0", { x: -230, width: 56, height: 56 }),
}));

interface BonusOptions extends NodeOptions {
  reason: string;
  /**
   * True unless stated; false leaves the row without its place for a score.
   */
  scored?: boolean;
}

/** What a win has brought for one reason. */
export function bonusRow(
  parent: Node,
  { reason, scored = true, ...place }: BonusOptions,
): FightBonusRow {
  return addPart(parent, FightBonusRow, { width: 540, height: 46, ...place }, (_, root) => {
    inset(root, { width: 540, height: 46 });
    label(root, { name: "reason", text: reason, x: -250, align: "left", bold: true });
    const gold = amount(root, "gold", "ItemIcon/gold", 160);
    // Without a score, both of its fields are left out of the result below, so FightBonusRow can't
    // count on having them.
    const score = scored ? amount(root, "score", "ItemIcon/season_score", 40) : null;
    return {
      gold: gold.node,
      lbl_gold: gold.text,
      ...(score && { score: score.node, lbl_score: score.text }),
    };
  });
}

/**
 * Returns the node as well as the label: the one to show or hide icon and number together, the
 * other to set the number.
 */
function amount(root: Node, name: string, icon: string, x: number) {
  const node = addNode(root, { name, x });
  picture(node, icon, { width: 34, height: 34 });
  const text = label(node, {
    name: "lbl_score",
    x: 24,
    align: "left",
    color: palette.highlight,
    ...bold,
  });
  return { node, text };
}

/** One of two who fought side by side. */
export function teamPlayer(parent: Node, place: NodeOptions = {}): FightShowPlayerTeam {
  return addPart(parent, FightShowPlayerTeam, { width: 270, height: 110, ...place }, (_, root) => {
    inset(root, { width: 270, height: 110 });
    const damageNode = addNode(root, { x: -20, y: -22 });
    label(damageNode, {
      text: "伤害",
      align: "left",
      fontSize: fontSizes.small,
      color: palette.softText,
    });
    // Takes the very same place as the damage, so only one of the two should be active. It starts
    // hidden: the screen for waves passes a percentage, while the boss's screen passes an
    // alliance.
    const allianceNode = addNode(root, { x: -20, y: -22, active: false });
    const line = { align: "left", ...bold } as const;
    return {
      damageNode,
      allianceNode,
      playerCard: playerCard(root, { x: -80, size: 88 }),
      lblPlayerName: label(root, { ...line, x: -20, y: 20, width: 140, height: 38 }),
      lblDamagePercent: label(damageNode, { ...line, x: 50, color: palette.highlight }),
      allianceIcon: addNode(allianceNode, { x: 16, scale: 0.4 }).add(Sprite),
      allianceName: label(allianceNode, {
        ...line,
        x: 40,
        width: 100,
        height: 30,
        fontSize: fontSizes.small,
      }),
    };
  });
}
