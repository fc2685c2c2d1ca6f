/*
 * Builds what surrounds the board: the player's cards, mana and buttons below, the rival's strip
 * at the top, and the wave, damage and surrender flag between the halves. Each helper hangs its
 * nodes under a parent it is given and returns those that are to change later; `addHud` merges
 * them into one object. It is a generator that pauses between its stages, so the work can be
 * spread out. Taps call methods of the scene, and `lift` shifts whatever must stay in line with
 * the board.
 */
import { fontSizes, palette, textOutline } from "@/art/style";
import { addNode, type Button, type Node, Sprite } from "@/engine";
import { button, everywhere, iconButton, label, picture } from "@/kit";
import { addAutoPlay, addAutoPlayCover } from "./autoPlay.part";
import { lordSkillTip } from "./banners.part";
import type { Lift } from "./board.part";
import { addCardPanels } from "./cardPanels.part";
import { emojiSelector } from "./emojiSelector.part";
import { fightPortrait, otherFightPortrait } from "./FightPortrait.part";
import type { FightScene } from "./FightScene";
import { MIDDLE_LINE } from "./paths.rules";
import { addRecording } from "./recording.part";
import { addWatching } from "./watching.part";

const bold = { bold: true, outline: textOutline } as const;
/**
 * The places of a deck, used for both players' portraits.
 */
const slots = [0, 1, 2, 3, 4];

/** What lies around the board of two rivals. */
export function* addHud(it: FightScene, root: Node, behindActors: Node, lift: Lift) {
  // Comes first because its `uiNode` and `topInfo` are the parents of nearly all that follows.
  const frame = addFrame(it, root, behindActors, lift);
  const { uiNode, topInfo } = frame;
  // Hands control back with no value. The finished object comes only with the third `next()`, so
  // the caller has to run the generator to its end.
  yield;
  const parts = {
    ...frame,
    ...addMiddle(it, behindActors, lift),
    bottomHearts: addHearts(uiNode, "bottomHeart", 496, 186, 40),
    topHearts: addHearts(topInfo, "topHeart", 262, 0, 30),
    tuoGuanTouchCover: addAutoPlayCover(uiNode, lift),
    // Whoever looks on can still talk.
    ...addEmoteButton(it, uiNode),
  };
  yield;
  const panels = {
    ...addCardPanels(uiNode, lift),
    emojiSelector: emojiSelector(uiNode, { x: 320, y: 132 }),
  };
  const fingerLayer = addNode(uiNode, { active: false });
  // The finger layer is at 0 and the boss's node at 1; both start hidden.
  return { ...parts, ...panels, uiNodeArray: [fingerLayer, parts.bossInfoNode] };
}

/** Of every fight: the player's cards and mana below, the other player above. */
export function addFrame(it: FightScene, root: Node, behindActors: Node, lift: Lift) {
  // Anchored at the lower left, so children such as the panel at x 320, y 40 are placed from that
  // corner.
  const uiNode = addNode(root, { name: "uiNode", anchor: [0, 0], edges: everywhere });
  return {
    uiNode,
    ...addOwn(it, uiNode),
    ...addOther(uiNode),
    lordSkillBottom: lordSkillTip(uiNode, { x: 246, y: 60, scale: 0.78 }),
    ...addFires(behindActors, lift),
    ...addBossTip(uiNode, lift),
    ...addWatching(it, uiNode),
    ...addRecording(it, uiNode),
  };
}

function addOwn(it: FightScene, uiNode: Node) {
  picture(uiNode, "UI/panel", { x: 320, y: 40, width: 680, height: 150, fit: "sliced" });
  const btnBuild = iconButton(uiNode, "fight/build", {
    name: "btnBuild",
    x: 320,
    y: 186,
    click: () => it.onClickBuild(),
  });
  const mana = pill(uiNode, "GuideManaNode", 148, 186);
  // The portraits stand 98 apart, at 56, 154, 252, 350 and 448; being 86 wide they leave gaps of
  // 12, and the lord's larger one follows at 574.
  return {
    btnBuild,
    ...addCost(btnBuild),
    lblMana: label(mana, { x: 16, fontSize: fontSizes.heading, ...bold }),
    bottomPortraits: slots.map((i) => fightPortrait(uiNode, { x: 56 + i * 98, y: 66, size: 86 })),
    bottomMaster: fightPortrait(uiNode, { x: 574, y: 72, size: 104 }),
    gmNode: button(uiNode, "胜", {
      x: 610,
      y: 296,
      width: 56,
      height: 44,
      color: "blue",
      click: () => it.onGmWin(),
    }).node,
  };
}

function addEmoteButton(it: FightScene, uiNode: Node) {
  const place = { name: "btnEmoji", x: 598, y: 186, width: 66, height: 66 };
  const { node } = iconButton(uiNode, "fight/emotes", { ...place, click: () => it.onClickEmoji() });
  // A child of the button, at its lower right, so it moves and hides together with it.
  const silent = picture(node, "fight/silent", { x: 20, y: -18, width: 32, height: 32 });
  return { btnEmoji: node, spr_silent_flag: silent.node };
}

function addCost({ node }: Button) {
  label(node, { text: "召唤", y: 22, fontSize: fontSizes.heading, ...bold });
  picture(node, "fight/silver", { x: -30, y: -18, width: 34, height: 34 });
  // The button's own picture once more, fully transparent: it is there but shows nothing until its
  // opacity is raised.
  const glow = picture(node, "fight/build", { opacity: 0 });
  return {
    lblCost: label(node, { x: 16, y: -18, fontSize: fontSizes.heading, ...bold }),
    btnBuildSpinenode: glow.node,
  };
}

/**
 * Gives back the node and not the picture, so that the caller can put its number beside the coin.
 */
function pill(parent: Node, name: string, x: number, y: number): Node {
  const { node } = picture(parent, "UI/inset", {
    name,
    x,
    y,
    width: 140,
    height: 54,
    fit: "sliced",
  });
  picture(node, "fight/silver", { x: -48, width: 52, height: 52 });
  return node;
}

function addHearts(parent: Node, name: string, x: number, y: number, size: number) {
  const node = addNode(parent, { name, x, y, width: 3 * size, height: size });
  // Places from the middle of the row: with a size of 40 the hearts lie at -40, 0 and 40.
  const places = [0, 1, 2].map((i) => ({ x: (i - 1) * size, width: size, height: size }));
  // A lost heart lies under each full one and isn't returned. Hiding the full one is therefore
  // enough to show the loss.
  for (const place of places) picture(node, "fight/heart_lost", place);
  return places.map((place) => picture(node, "fight/heart", place).node);
}

function addOther(uiNode: Node) {
  // Held to the upper edge of the screen, so what hangs on it is placed from the strip's middle,
  // with negative y further down.
  const strip = addNode(uiNode, { x: 320, height: 68, edges: { top: 0 } });
  // Taller than the strip and moved up by 18: it reaches from -34, the strip's lower edge, to 70,
  // which is 36 beyond the upper one.
  picture(strip, "UI/panel", { y: 18, width: 680, height: 104, fit: "sliced" });
  const text = { align: "left", x: -306 } as const;
  const other = addNode(strip);
  // Shifts the whole row of portraits: they stand at -120 to 96 in the strip, with the lord at
  // 156, left of the hearts at 262.
  const row = addNode(strip, { x: -120 });
  return {
    lblOtherName: label(other, { ...text, y: 13, width: 130, height: 26, ...bold }),
    lblOtherLv: label(other, { x: -160, y: 13, fontSize: 18, color: palette.highlight, ...bold }),
    lblOtherFamily: label(other, {
      ...text,
      y: -9,
      width: 150,
      height: 22,
      fontSize: 16,
      color: palette.softText,
    }),
    // A badge, which is placed by its middle.
    lblOtherTitle: label(other, { x: -246, y: -38 }),
    ...addWatchers(strip),
    topInfo: strip,
    lordSkillTop: lordSkillTip(strip, { y: -40, scale: 0.55 }),
    topPortraits: slots.map((i) => otherFightPortrait(row, { x: i * 54, size: 48 })),
    topMaster: otherFightPortrait(row, { x: 5 * 54 + 6, y: 2, size: 54 }),
  };
}

/** How many others look on at the player's fight. */
function addWatchers(strip: Node) {
  // Starts hidden, and the number is its child, so switching this node shows or hides both.
  const { node } = picture(strip, "UI/inset", {
    x: -138,
    y: -38,
    width: 84,
    height: 32,
    fit: "sliced",
    active: false,
  });
  picture(node, "sideButtons/BattleLive", { x: -22, width: 30, height: 30 });
  return {
    lookFight_WatchingNode: node,
    lookFight_WatchingNumber: label(node, { x: 14, fontSize: fontSizes.small, ...bold }),
  };
}

/** On the water between the halves: the wave and its boss, and how the players do. */
function addMiddle(it: FightScene, parent: Node, lift: Lift) {
  // Enemies on the lower shore need room for their heads.
  const middle = addNode(parent, { x: 320, y: lift.middle + 20 });
  const damage = plate(middle, 234, 156);
  label(damage, {
    text: "每秒\n伤害",
    x: -50,
    fontSize: fontSizes.small,
    lineHeight: 24,
    color: palette.softText,
  });
  // Shared by both numbers, which are aligned right so that their last digits stay in line: the
  // enemy's above the middle, the player's own below.
  const amount = { x: 70, align: "right", fontSize: fontSizes.small, ...bold } as const;
  // Both surrender buttons lie at x 118 and the one for the lesson starts hidden, so whoever shows
  // it has to hide the other.
  return {
    ...addAutoPlay(it, middle),
    ...addWave(middle),
    lbfight_enemy: label(damage, { ...amount, y: 13, color: "#ffb3a8" }),
    lbfight_self: label(damage, { ...amount, y: -13, color: "#a8e0ff" }),
    btnSurrender: addWhiteFlag(middle, 118, () => it.Surrender()),
    btnSurrenderForAiGuide: addLeaveLesson(it, middle),
  };
}

/** Which wave it is, and whose boss comes when. */
export function addWave(middle: Node) {
  // The plates share one row: this one ends at -186, the boss's runs from -180 to 20, the flag
  // from 86 to 150, and the damage starts at 156. Widening one means moving its neighbours.
  const wave = plate(middle, -249, 126);
  picture(wave, "fight/flag", { x: -38, width: 44, height: 44 });
  label(wave, { text: "第", x: -8, fontSize: fontSizes.small, ...bold });
  label(wave, { text: "波", x: 46, fontSize: fontSizes.small, ...bold });

  const bossInfoNode = addNode(middle, { x: -80, width: 110, height: 110, active: false });
  // Wider than the node it lies on, whose size of 110 doesn't limit it.
  plate(bossInfoNode, 0, 200);
  const countdown = addNode(bossInfoNode, { x: 40 });
  picture(countdown, "fight/clock", { x: -32, width: 38, height: 38 });
  return {
    // Two together may hold out for more than a hundred.
    lblRoundNum: label(wave, {
      text: 1,
      x: 19,
      width: 40,
      height: 40,
      fontSize: fontSizes.heading,
      ...bold,
    }),
    bossInfoNode,
    bossIcon: addNode(bossInfoNode, { x: -54, y: 8, width: 80, height: 80 }).add(Sprite),
    lblBossCountdown: label(countdown, { x: 22, fontSize: 38, ...bold }),
    lblBossName: label(bossInfoNode, { x: 42, width: 130, height: 40, active: false, ...bold }),
  };
}

/** Gives up. */
export function addWhiteFlag(middle: Node, x: number, click: () => void): Node {
  const { node } = iconButton(middle, "fight/white_flag", { x, width: 64, height: 62, click });
  label(node, { text: "投降", y: -20, fontSize: fontSizes.small, ...bold });
  return node;
}

/** Takes the white flag's place. */
function addLeaveLesson(it: FightScene, middle: Node): Node {
  // The same button at the same place; only the method that a tap calls differs.
  const node = addWhiteFlag(middle, 118, () => it.SurrenderForAiGuide());
  node.active = false;
  return node;
}

/** Beside the trays: how much the fire on the road hurts. The other's leaves room for their title. */
function addFires(parent: Node, lift: Lift) {
  // Returns just the label, since the number is the only thing that changes.
  const fire = (x: number, y: number) => {
    const { node } = picture(parent, "UI/inset", {
      x,
      y,
      width: 104,
      height: 32,
      fit: "sliced",
    });
    picture(node, "attribute/burn", { x: -36, width: 28, height: 28 });
    return label(node, { x: 14, width: 66, height: 26, fontSize: fontSizes.small, ...bold });
  };
  // Makes both lie equally far from the middle line. The lower one comes out at 230 plus
  // `lift.own`, whatever `MIDDLE_LINE` is, and the upper one is its mirror image.
  const away = MIDDLE_LINE - 230;
  return {
    VarkelDamageTxt: fire(160, MIDDLE_LINE - away + lift.own),
    VarkelDamageTxt_top: fire(290, MIDDLE_LINE + away + lift.other),
  };
}

function addBossTip(uiNode: Node, lift: Lift) {
  // Hidden at first. Name and description are children of the bubble, so they can be filled in
  // before it is shown.
  const { node } = picture(uiNode, "UI/bubble", {
    x: 320,
    y: lift.middle - 84,
    width: 380,
    height: 110,
    fit: "sliced",
    active: false,
  });
  return {
    bossTipsNode: node,
    bossname: label(node, { y: 26, color: palette.highlight, bold: true }),
    bossdesc: label(node, { y: -12, width: 340, height: 52, fontSize: fontSizes.small }),
  };
}

/**
 * The height is fixed at 60, and callers hang their labels and icons on the node they get.
 */
export const plate = (parent: Node, x: number, width: number): Node =>
  picture(parent, "UI/inset", { x, width, height: 60, fit: "sliced" }).node;
