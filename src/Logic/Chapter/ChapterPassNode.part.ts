/*
 * Builds the node of one pass, with layers for locked, won and next that `ChapterPassNode.setView`
 * switches on and off. Later children are drawn over earlier ones, so the order in which they are
 * added decides what covers what.
 */
import { palette } from "@/art/style";
import {
  addNode,
  addPart,
  Button,
  easeInOut,
  moveBy,
  type Node,
  type NodeOptions,
  repeatForever,
  runAction,
  sequence,
} from "@/engine";
import { caption, inset, label, picture, strong } from "@/kit";
import { ChapterPassNode } from "./ChapterPassNode";

const SIZE = { width: 128, height: 128 };
/**
 * Used for both name plates, so that the highlighted one lies exactly over the ordinary one.
 */
const PLATE = { y: -50, width: 128, height: 36 };

/** Hops above the pass to play next. */
function addPointer(parent: Node): void {
  const { node } = picture(parent, "fight/way", { y: 74, angle: -90, scale: 1.3 });
  // Up 10 and down 10 add up to zero, so the endless repetition doesn't drift; one hop takes 0.8
  // seconds.
  const hop = sequence(moveBy(0.4, { y: 10 }), moveBy(0.4, { y: -10 }));
  runAction(node, repeatForever(easeInOut(2, hop)));
}

/** A pass on a map. Its name lies below it, and is as good to touch. */
export const chapterPass = (parent: Node, place: NodeOptions): ChapterPassNode =>
  addPart(parent, ChapterPassNode, { ...SIZE, ...place }, (it, root) => {
    root.add(Button).onClick = () => it.onclick();
    const lockNode = addNode(root);
    picture(lockNode, "chapter/spot/locked");
    picture(lockNode, "UI/lock", { y: 6, width: 36, height: 42 });
    const plate = inset(root, PLATE);
    const normalNode = picture(root, "chapter/spot/won").node;
    // Holds the spot, the pointer and the highlighted plate, so that one switch shows or hides all
    // three.
    const selectNode = addNode(root);
    picture(selectNode, "chapter/spot/next", { scale: 1.12 });
    addPointer(selectNode);
    // At 116 wide, a name keeps 6 free at either end of the 128 wide plate.
    const name = { ...caption, width: 116, height: 26 };
    return {
      lockNode,
      normalNode,
      selectNode,
      passNameNormal: label(plate, name),
      passNameSelect: label(inset(selectNode, PLATE), { ...name, color: palette.highlight }),
      passNumber: label(root, { ...strong, y: 6 }),
      aleadyPassedNode: picture(root, "UI/check_mark", { x: 34, y: 28 }).node,
      bossnode: picture(root, "chapter/boss", { x: -38, y: 34 }).node,
    };
  });
