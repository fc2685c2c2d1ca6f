/*
 * Builds pieces of the fight's display for two players: hearts, chat, card panels, a reward
 * counter and a wave banner. Each builder adds nodes to the parent it is given and returns them
 * under flat names for the caller to fill, show or animate. Clicks go back to the scene through
 * closures, which look up its methods when the click comes.
 */
import { fontSizes } from "@/art/style";
import { addClips, addNode, Clip, type Node } from "@/engine";
import { caption, heading, iconButton, inset, label, picture, redDot, strong } from "@/kit";
import { teamChat } from "@/Logic/Chat/teamChat.part";
import type { Lift } from "@/Logic/Fight/board.part";
import { addCardPanels } from "@/Logic/Fight/cardPanels.part";
import { MIDDLE_LINE } from "@/Logic/Fight/paths.rules";
import type { FightPvEScene } from "./FightPvEScene";

/** What two who fight together have around their board, whomever they fight. */
export function addTeamHud(it: FightPvEScene, uiNode: Node, lift: Lift) {
  const heart = { x: 496, y: 186, width: 44, height: 44 };
  // The lost heart is drawn first and the full one over it at the same place, so hiding the full
  // one uncovers it. Just the full heart is returned.
  picture(uiNode, "fight/heart_lost", heart);
  const bottomHearts = [picture(uiNode, "fight/heart", heart).node];
  return {
    bottomHearts,
    ...addSharedHearts(uiNode),
    ...addChatButton(it, uiNode),
    ...addCardPanels(uiNode, lift),
    chatNode: teamChat(uiNode, {
      x: 320,
      y: MIDDLE_LINE + lift.other + 234,
      close: () => it.onCloseChat(),
    }),
  };
}

/** In place of the one heart, where pets bring more. */
function addSharedHearts(uiNode: Node) {
  // Almost on the spot of the single heart (490 against 496), hence hidden at first: the two are
  // not meant to show together. The count has no text until the caller sets it.
  const heartNode = inset(uiNode, { x: 490, y: 186, width: 116, height: 54, active: false });
  const icon = addNode(heartNode, { name: "Icon_Heart", x: -26 });
  picture(icon, "fight/heart_lost", { width: 40, height: 40 });
  const heart = { name: "Icon_Heart", width: 40, height: 40 };
  return {
    heartNode,
    iconHeart: picture(icon, "fight/heart", heart).node,
    heartCnt: label(heartNode, { ...heading, x: 22 }),
  };
}

/**
 * The red dot is a child of the button, so it moves and hides with it.
 */
function addChatButton(it: FightPvEScene, uiNode: Node) {
  const place = { name: "btnChat", x: 596, y: 186, width: 72, height: 62 };
  const { node } = iconButton(uiNode, "Lobby/speech", { ...place, click: () => it.onClickChat() });
  return {
    btnEmoji: node,
    chatNodeReddot: redDot(node, { x: 30, y: 24, active: false }).node,
  };
}

/** What the fight has brought so far. */
export function addRewards(parent: Node, x: number) {
  const plate = inset(parent, { x, width: 156, height: 60 });
  const number = (path: string, place: { x: number; y: number }) => {
    const icon = picture(plate, path, { ...place, width: 30, height: 30 }).node;
    // The later x wins over the one in place, which puts the text 20 to the right of its icon:
    // gold has its icon at -54 and its number at -34.
    return { icon, text: label(plate, { ...caption, ...place, x: place.x + 20, align: "left" }) };
  };
  const gold = number("ItemIcon/gold", { x: -54, y: 14 });
  return {
    GoldFlyDest: gold.icon,
    lblRewardGold: gold.text,
    lblRewardSoul: number("ItemIcon/energy", { x: -54, y: -14 }).text,
    lblRewardBox: number("ItemIcon/cooperation_box", { x: 16, y: -14 }).text,
  };
}

/**
 * Swells from 0.4 to 1.1 in 0.15 seconds, settles at 1 by 0.25, holds until 1, then grows to 1.2
 * while it fades out by 1.3.
 */
const passing = new Clip(1.3, {
  ".": [
    { at: 0, scale: 0.4, opacity: 0 },
    { at: 0.15, scale: 1.1, opacity: 255 },
    { at: 0.25, scale: 1 },
    { at: 1, scale: 1, opacity: 255 },
    { at: 1.3, scale: 1.2, opacity: 0 },
  ],
});

/** A wave without a boss begins. */
export function addWaveBanner(middle: Node) {
  const banner = addNode(middle, { active: false });
  picture(banner, "UI/ribbon", { width: 300, height: 84, fit: "sliced" });
  // Shared by the three labels; the number between the two words overrides the font size with 48.
  const text = { ...strong, fontSize: fontSizes.title, y: 4 };
  label(banner, { ...text, text: "第", x: -70 });
  label(banner, { ...text, text: "波", x: 70 });
  return {
    lblWaveTip: label(banner, { ...text, fontSize: 48 }),
    waveAnim: [addClips(banner, { passing })],
  };
}
