/*
 * Builds the list of places where players meet: alliance, friends, farm and game club. societyItem
 * makes the frame that all four share and lets each caller paint its own scene into it, while taps
 * go to the SocietyListNode. What is added later lies in front, so the order of the calls matters
 * throughout.
 */
import { fontSizes, palette } from "@/art/style";
import { addNode, addPart, Button, type Node, type NodeOptions } from "@/engine";
import { everywhere, figure, headline, label, picture, redDot } from "@/kit";
import { SocietyItem } from "./SocietyItem";
import { SocietyListNode } from "./SocietyListNode";

interface ItemOptions {
  name: string;
  /** What one does there. */
  text: string;
  /** Of the pictures behind it. */
  time: "day" | "evening";
  /**
   * Paints into a node at the middle of the bottom edge: negative x lies left, and y counts
   * upwards from the ground.
   */
  scene: (root: Node) => void;
  click: () => void;
}

/**
 * Layers from back to front: sky, hills, scene, texts, red dot. Moving the scene further down
 * would let figures cover the title.
 */
function societyItem(list: Node, { name, text, time, scene, click }: ItemOptions): SocietyItem {
  const place = { width: list.width, edges: { left: 0, right: 0 } };
  return addPart(list, SocietyItem, place, (_, root) => {
    picture(root, `society/${time}/sky`, { fit: "sliced", edges: everywhere });
    // The button sits on the root, so the whole picture can be tapped.
    root.add(Button).onClick = click;
    picture(root, `society/${time}/hills`, { edges: { left: 0, right: 0, bottom: 0 } });
    const stage = addNode(root, { edges: { bottom: 0, centerX: 0 } });
    scene(stage);
    const head = addNode(root, { edges: { left: 28, top: 0 } });
    label(head, { ...headline, text: name, y: -46, align: "left", fontSize: 52 });
    const outline = { color: palette.ink, width: 3 };
    label(head, { text, y: -96, align: "left", fontSize: fontSizes.text, outline });
    const corner = addNode(root, { edges: { right: 18, top: 18 } });
    return { scene: stage, reddot: redDot(corner, { scale: 1.3 }) };
  });
}

/** Somebody who stands there, as on the home page. */
function stand(stage: Node, card: number, x: number, y: number, scale: number): void {
  // The shadow goes first, at the same spot and scale, so that the figure stands on it.
  picture(stage, "society/shadow", { x, y, scale });
  figure(stage, `spine/portrait/${card}`, { x, y, scale }).play("idle", true);
}

export function societyList(parent: Node, edges: NodeOptions["edges"]): SocietyListNode {
  // `it` is used only inside the click handlers, which run on a tap, long after the items are
  // built.
  return addPart(parent, SocietyListNode, { edges }, (it, list) => ({
    allianceItem: societyItem(list, {
      name: "公会",
      text: "与伙伴并肩作战",
      time: "evening",
      scene(stage) {
        picture(stage, "society/castle", { x: -84, y: 196 });
        stand(stage, 20001, 152, 46, 0.86);
      },
      click: () => it.onClickAlliance(),
    }),
    friendItem: societyItem(list, {
      name: "好友",
      text: "聊天、切磋，一起变强",
      time: "day",
      scene(stage) {
        stand(stage, 11010, -168, 60, 0.7);
        stand(stage, 13040, 164, 64, 0.72);
        // Last, lowest and largest of the three, so this one stands in front of the other two.
        stand(stage, 14010, -2, 34, 0.8);
      },
      click: () => it.onClickFriend(),
    }),
    farmItem: societyItem(list, {
      name: "孵化基地",
      text: "孵出小精灵",
      time: "day",
      scene(stage) {
        // Shared by the nest's back, the sprites and the nest's front, so that the three fit
        // together.
        const nest = { x: 10, y: 110, scale: 1.5 };
        picture(stage, "farm/slot/nest", nest);
        figure(stage, "spine/farm/sprite/default_many", nest).play("idle", true);
        // Added after the sprites, to cover their lower part as if they sat inside.
        picture(stage, "farm/slot/nest_front", nest);
        picture(stage, "farm/egg/3", { x: 214, y: 92, angle: 12, scale: 1.2 });
        figure(stage, "spine/farm/sprite/default_one", { x: -196, y: 66, scale: 1.4 }).play(
          "idle",
          true,
        );
      },
      click: () => it.onClickFarm(),
    }),
    gameClubItem: societyItem(list, {
      name: "游戏圈",
      text: "和所有玩家聊聊",
      time: "evening",
      scene: (stage) => picture(stage, "society/castle", { x: 150, y: 196 }),
      click: () => it.onWXGameClub(),
    }),
  }));
}
