import { palette } from "@/art/style";
import {
  addNode,
  addPart,
  type Node,
  prefab,
  repeatForever,
  rotateBy,
  runAction,
  Sprite,
} from "@/engine";
import { figure, heading, label, picture, playerCard, ribbon } from "@/kit";
import type { Lift } from "../board.part";
import { MIDDLE_LINE, SHORE } from "../paths.rules";
import { DSTPlayerNode } from "./DSTPlayerNode";
import { DSTPlayersNodeAll } from "./DSTPlayersNodeAll";
import { FIELD, SEAT, seats } from "./seats";

const HEAD = 56;

const face = prefab(DSTPlayerNode, SEAT, (_, root) => {
  const KOicon = picture(root, "fight/knocked_out", { width: 60, height: 60 }).node;
  return {
    headNode: playerCard(root, { size: HEAD }),
    KOicon,
    rank: label(KOicon, { ...heading, color: palette.softText }),
    hurtspineNode: figure(root, "spine/fight/born_red", { scale: 0.35 }),
  };
});

/** The other players' faces on a land of their own, in place of the other's half. */
export function addOpponents(parent: Node, lift: Lift): DSTPlayersNodeAll {
  const shore = { x: 320, y: MIDDLE_LINE + SHORE + lift.other, anchor: [0.5, 0] } as const;
  picture(parent, "fight/arena", shore);
  const place = { x: FIELD.x, y: FIELD.y + lift.other };
  return addPart(parent, DSTPlayersNodeAll, place, (_, root) => {
    const lastestWinnerNode = addNode(root, { active: false, z: 1 });
    ribbon(lastestWinnerNode, "最后的赢家！", 0);
    return { seats: seats.map((seat) => addNode(root, seat)), face, lastestWinnerNode };
  });
}

/** Lies on whom the player has chosen for a target. */
export function addAim(ground: Node): Node {
  const { node } = picture(ground, "fight/aim", { active: false, width: 84, height: 84 });
  runAction(node, repeatForever(rotateBy(6, 360)));
  return node;
}

/** The way from one player to another; as long as that. */
export const aimLine = prefab(Sprite, { anchor: [0, 0.5], height: 8, opacity: 150 }, (sprite) => {
  sprite.fit = "tiled";
  sprite.setTexture("fight/aim_line");
  return {};
});
