/*
 * Builds the strip at the top of the screen with the players left, the kills, the energy and the
 * target rule. Each builder draws its pictures and hands the nodes to a component as its fields;
 * the component then handles touches and new values. `addStatus` returns the parts under names
 * that the fight scene reads.
 */
import { fontSizes, palette } from "@/art/style";
import { addNode, addPart, type Node, ProgressBar, ToggleGroup } from "@/engine";
import { button, caption, heading, inset, label, panel, picture, progressBar, remark } from "@/kit";
import { tab } from "@/kit/tabBar";
import { DSTKillCount } from "./DSTKillCount";
import { DSTMoudle, targetRules } from "./DSTMoudle";
import { DSTPowerSkill } from "./DSTPowerSkill";

const HEIGHT = 60;
const ENERGY = 196;

/** How the player does among many, at the upper edge of the screen. */
export function addStatus(uiNode: Node) {
  // Tied to the upper edge, so it stays there on screens of any height; the x of each part counts
  // from its middle.
  const strip = addNode(uiNode, { x: 320, height: HEIGHT, edges: { top: 0 } });
  picture(strip, "UI/panel", { y: 18, width: 680, height: 96, fit: "sliced" });
  const left = inset(strip, { x: -248, width: 128, height: 48 });
  label(left, { ...caption, text: "剩余", x: -34 });
  label(left, { ...caption, text: "人", x: 46 });
  return {
    DSTLeftPeople: label(left, { ...heading, name: "curnum", x: 12, color: palette.highlight }),
    dtsKillCount: addKills(strip, -130),
    dtspowerNode: addEnergy(strip, 28),
    DTSMoudle: addTargetRule(strip, 230),
  };
}

/**
 * Hangs below the strip and in front of its neighbours. It is built visible, and the owner's
 * `onLoad` hides it until a touch.
 */
const tip = (parent: Node, text: string): Node => {
  const { node } = picture(parent, "UI/bubble", {
    y: -78,
    z: 1,
    width: 280,
    height: 92,
    fit: "sliced",
  });
  label(node, { text, width: 250, height: 70, fontSize: fontSizes.small });
  return node;
};

const addKills = (strip: Node, x: number): DSTKillCount =>
  addPart(strip, DSTKillCount, { x, width: 96, height: 48 }, (_, root) => {
    inset(root, { width: 96, height: 48 });
    picture(root, "fight/swords", { x: -22, width: 38, height: 38 });
    return {
      label: label(root, { ...heading, text: 0, x: 20 }),
      tips: tip(root, "被你淘汰的玩家"),
    };
  });

const addEnergy = (strip: Node, x: number): DSTPowerSkill =>
  addPart(strip, DSTPowerSkill, { x, width: ENERGY, height: 48 }, (_, root) => {
    // The yellow bar is always full. What changes is the cover over it, which hides the part still
    // missing.
    progressBar(root, { color: "yellow", width: ENERGY, height: 36 }).progress = 1;
    const skillbar = addPart(root, ProgressBar, {}, (_, cover) => {
      // Anchored at its right end, the cover shrinks towards the right and bares the yellow from
      // the left. At a quarter of the energy `skillbar.progress` is 0.75, so 147 of 196 stay
      // covered and 49 show.
      const right = { x: ENERGY / 2, anchor: [1, 0.5], width: ENERGY, height: 36 } as const;
      return { bar: picture(cover, "UI/bar", { ...right, fit: "sliced" }) };
    });
    return {
      skillbar,
      skillnumber: label(root, { ...heading, text: 0, y: 2 }),
      tips: tip(root, "击倒敌人获得能量，能量满后，一队敌人会冲向你的目标"),
    };
  });

const addTargetRule = (strip: Node, x: number): DSTMoudle =>
  addPart(strip, DSTMoudle, { x }, (it, root) => {
    const open = {
      color: "blue",
      width: 156,
      height: 52,
      click: () => it.onModleChoose(),
    } as const;
    // Has no text of its own, because `lbl_rule` is put on it below and changes with the rule.
    const { node } = button(root, "", { ...open, name: "btnRule" });
    const togsNode = panel(root, { x: -16, y: -166, z: 1, width: 204, height: 262 });
    togsNode.add(ToggleGroup);
    // The position in this list is taken as the rule's number, for the text as well as for
    // `toggles`, so the order must follow `Rule`.
    const choices = [() => it.onRandomTog(), () => it.onFanJiTog(), () => it.onSpecalTog()];
    // The rows lie at 84, 16 and -52, which leaves room for the remark at -104. The cast is there
    // because `map` gives a plain number, while `targetRules` takes only a `Rule`.
    const toggles = choices.map((click, rule) =>
      tab(togsNode, targetRules[rule as 0], { y: 84 - 68 * rule, width: 172, height: 60, click }),
    );
    label(togsNode, { ...remark, text: "点头像可换人", y: -104 });
    // Shows the first rule until `setSelectedIndex` brings the one in force.
    return { lbl_rule: label(node, { ...caption, text: targetRules[0], y: 3 }), togsNode, toggles };
  });
