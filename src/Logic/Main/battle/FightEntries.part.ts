/*
 * Builds the strip of fight buttons near the lobby's bottom edge and ties them to their
 * components. The ordinary entries hang below one node, while the guide block is added to the root
 * beside it. Each callback hands back the nodes its component works with, and FightEntries also
 * keeps the two large buttons, from which cups fly after a fight.
 */
import { fontSizes, palette } from "@/art/style";
import { addNode, addPart, Button, type Node } from "@/engine";
import { button, caption, figure, iconButton, label, picture, redDot, strong } from "@/kit";
import { CooperationBoxes } from "@/Logic/Cooperation/CooperationBoxes";
import { CooperationEntry } from "./CooperationEntry";
import { FightEntries } from "./FightEntries";
import { addGuideBlock } from "./GuideBlock.part";
import { LastStandingEntry } from "./LastStandingEntry";

const HEIGHT = 108;
export function addFightEntries(page: Node): FightEntries {
  const place = { width: 620, height: HEIGHT, edges: { bottom: 304 } };
  return addPart(page, FightEntries, place, (it, root) => {
    // One parent for the ordinary entries, so that addGuideBlock can be given all of them as a
    // single node.
    const usual = addNode(root);
    addLastStandingEntry(usual);
    const bt_more = addCooperationEntry(usual);
    addCooperationBoxes(usual);
    // Reaches from -102 to 310 in the strip of 620. The cooperation button takes -310 to -114,
    // which leaves a gap of 12.
    const bt_fight = button(usual, "", {
      name: "btnFight",
      x: 104,
      width: 412,
      height: HEIGHT,
      click: () => it.enterFight(),
    }).node;
    const node_pvp_effect = figure(bt_fight, "spine/fights/ranked", {
      x: -112,
      y: 12,
      scale: 1.15,
    });
    label(bt_fight, { ...strong, text: "对战", x: 48, y: 5, fontSize: 56 });
    // Both buttons carry figures of the same two names, so a flight can start from either:
    // btnFight/sk_cup_light after a ranked fight, btnMode/sk_cup_light after one for two.
    for (const entry of [bt_fight, bt_more]) {
      figure(entry, "spine/fights/energy", { name: "sk_flash_light" });
      figure(entry, "spine/fights/cups", { name: "sk_cup_light" });
    }
    addGuideBlock(root, usual, () => it.enterRookieFight());
    const reddot_pvp_award = redDot(bt_fight, { x: 194, y: 44 });
    return { bt_fight, bt_more, node_pvp_effect, reddot_pvp_award };
  });
}

function addCooperationEntry(parent: Node): Node {
  const size = { width: 196, height: HEIGHT };
  const place = { name: "btnMode", x: -212, ...size };
  const entry = addPart(parent, CooperationEntry, place, (it, root) => {
    picture(root, "UI/button_green", { ...size, fit: "sliced" });
    // Added after the green picture and so drawn over it. CooperationEntry changes the button's
    // color through the opacity of this one alone.
    const spr_pve_bg = picture(root, "UI/button_grey", { ...size, fit: "sliced" }).node;
    root.add(Button).onClick = () => it.enterCooperationFight();
    const friends = { x: -41, y: 6, scale: 0.9 };
    const node_pve_effect = figure(root, "spine/fights/cooperation", friends);
    const title = label(root, { ...strong, text: "合作", x: 50, fontSize: 32 });
    const count = { ...strong, y: -18, fontSize: fontSizes.text, color: palette.highlight };
    // The total grows to the right and the fights left grow to the left, so longer numbers don't
    // run into the slash between them.
    const btnMode_totaltimes = label(root, { ...count, x: 57, align: "left" });
    // Stands at 57 - 7 = 50, right below the title and 7 away from either number's edge. As a
    // child of the total it is hidden together with it.
    label(btnMode_totaltimes.node, { ...count, text: "/", x: -7, y: 0 });
    const btnMode_lefttimes = label(root, { ...count, x: 43, align: "right" });
    // Covers -48 to 54 of a button that reaches from -54 to 54, so the lowest 6 stay free of the
    // veil.
    const veil = { ...size, height: HEIGHT - 6, y: 3, fit: "sliced" } as const;
    const btnMode_lock = picture(root, "UI/veil", veil).node;
    picture(btnMode_lock, "UI/lock", { x: -41 });
    return {
      spr_pve_bg,
      node_pve_effect,
      title,
      btnMode_totaltimes,
      btnMode_lefttimes,
      btnMode_lock,
      reddot_pve_award: redDot(root, { x: 86, y: 44 }),
    };
  });
  return entry.node;
}

function addCooperationBoxes(parent: Node): void {
  const place = { name: "cooperationBoxes", x: -168, y: 106 };
  addPart(parent, CooperationBoxes, place, (it, root) => {
    const click = () => it.onClickHeZuoBox();
    const box = iconButton(root, "ItemIcon/cooperation_box", { width: 80, height: 80, click });
    return { button: box, count: label(box.node, { ...caption, x: 28, y: -28 }) };
  });
}

function addLastStandingEntry(parent: Node): void {
  const place = { name: "lastStanding", x: -266, y: 112, width: 88, height: 88 };
  addPart(parent, LastStandingEntry, place, (it, root) => {
    // Added before the icon, so that it plays behind it.
    const DTSEffectNode = figure(root, "spine/fights/lastStanding");
    iconButton(root, "Lobby/last_standing", { click: () => it.enterDTSFight() });
    return { DTSEffectNode, DTSReddot: redDot(root, { x: 32, y: 32 }) };
  });
}
