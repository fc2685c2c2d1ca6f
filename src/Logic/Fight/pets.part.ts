/*
 * Builds the pets of both players, each out of two FightScenePetNode parts at the same place and
 * scale. The parts differ only in isBG, and each gets a full set of nodes of its own to show or
 * hide.
 */
import { textOutline } from "@/art/style";
import { addNode, addPart, type Node, type Vec2 } from "@/engine";
import { label, picture } from "@/kit";
import type { Lift } from "./board.part";
import { FightScenePetNode } from "./FightScenePetNode";

const bold = { bold: true, outline: textOutline } as const;

/** Each player's pet in its own little land: beside the mana, and behind the other's tray. */
export function addPets(parent: Node, lift: Lift): void {
  // Only the other player's pet moves with the lift; the own one keeps its place.
  addPet(parent, 0, { x: 38, y: 180 }, 0.95, { x: 480, y: -34 });
  addPet(parent, 1, { x: 470, y: 1046 + lift.other }, 0.82, { x: -78, y: 0 });
}

function addPet(parent: Node, side: number, place: Vec2, scale: number, hearts: Vec2): void {
  // The one with isBG 1 is added first, so it comes before its twin among the parent's children.
  for (const isBG of [1, 0]) {
    addPart(parent, FightScenePetNode, { ...place, scale }, (it, root) => {
      it.side = side;
      it.isBG = isBG;
      // The hearts are placed from the pet's root, not from the parent, so they move along with
      // it.
      const heartNode = addNode(root, hearts);
      const iconHeart = addNode(heartNode, { name: "Icon_Heart" });
      picture(iconHeart, "fight/heart", { x: -14, width: 28, height: 28 });
      const spineNode = addNode(root, { y: -26, scale: 0.4 });
      const nodeLv = addNode(root, { name: "nodeLv", x: 20, y: -22 });
      return {
        zd_zc_bj1: picture(root, "battleMap/1/pet", { width: 76, height: 64 }),
        spineNode,
        heartNode,
        iconHeart,
        lbCnt: label(iconHeart, { x: 16, fontSize: 22, ...bold }),
        nodeLv,
        lblLevel: label(nodeLv, { name: "lblLevel", fontSize: 22, ...bold }),
      };
    });
  }
}
