/*
 * Builds the nodes of a card and of a row of four, and binds them to the fields of
 * UnpackRebateCard and UnpackRebateCardGroup. One layout function serves both the card placed
 * directly under a parent and the card prefab. The row consists of two equal lines, one behind the
 * other: places with rays at the back, the cards in front. Pictures and texts here are only a
 * start, as the components fill them when they get their data.
 */
import {
  addNode,
  addPart,
  LayoutBox,
  type Node,
  type NodeOptions,
  type Prefab,
  prefab,
  repeatForever,
  rotateBy,
  runAction,
  Sprite,
} from "@/engine";
import { caption, heading, iconButton, label, picture, row, strong } from "@/kit";
import { copiesBar, copiesText } from "@/kit/cardCopies";
import { UnpackRebateCard } from "./UnpackRebateCard";
import { UnpackRebateCardGroup } from "./UnpackRebateCardGroup";

const WIDTH = 120;
const HEIGHT = 184;
const SPACING = 12;

const size = { width: WIDTH, height: HEIGHT };
/**
 * Four cards and the three gaps between them: 4 * 120 + 3 * 12 = 516 wide.
 */
const ROW = { width: 4 * WIDTH + 3 * SPACING, height: HEIGHT };

const cardLayout = (it: UnpackRebateCard, root: Node) => {
  const face = { y: 10, width: WIDTH, height: 164, fit: "sliced" } as const;
  // Everything that marks the chosen card hangs on this node, so one switch shows or hides it. It
  // lies behind the face and starts hidden.
  const node_select_bg = addNode(root, { y: 10, z: -1, active: false });
  const spr_quality_bg = addNode(node_select_bg, { scale: 0.58 }).add(Sprite);
  const spr_quality_lighting = addNode(node_select_bg, { scale: 0.55 }).add(Sprite);
  picture(node_select_bg, "rankBoxes/ready", { width: 138, height: 182, fit: "sliced" });
  runAction(spr_quality_lighting.node, repeatForever(rotateBy(8, -360)));
  // The white ground and frame stay until refresh sets those of the card's quality.
  const spr_bg = picture(root, "quality/white/ground", face);
  const spr_portrait = addNode(root, { y: 30 }).add(Sprite);
  picture(root, "cards/shadow", { y: -31, width: 100, height: 66 });
  const spr_frame = picture(root, "quality/white/frame", face);
  // Caption and level share a row, so that setCardCount can hide both at once and show the count
  // instead.
  const node_portrait = row(root, { y: -23, z: 1, spacing: 2 });
  label(node_portrait, { ...caption, text: "等级" });
  // Bar, arrows and text of the copies sit in one node, which the card switches off when no
  // progress is wanted.
  const copies = addNode(root, { y: -76, z: 1, width: 116, height: 28 });
  const detail = { x: 42, y: 72, width: 40, height: 40, click: () => it.cardDetail() };
  return {
    node_select_bg,
    spr_quality_bg,
    spr_quality_lighting,
    spr_bg,
    spr_portrait,
    spr_frame,
    node_portrait,
    lbl_lv: label(node_portrait, strong),
    lbl_count: label(root, { ...heading, y: -20, z: 1 }),
    lbl_name: label(root, { ...strong, y: -48, z: 1, width: 98, height: 26, fontSize: 22 }),
    spr_new_card: picture(root, "UI/tag_new", { x: -34, y: 82, z: 2, scale: 0.85 }).node,
    btn_detail_node: iconButton(root, "UI/help", { ...detail, z: 2 }).node,
    copies,
    ...copiesBar(copies),
    lbl_exp: label(copies, { ...copiesText(copies), width: 80, height: 28 }),
  };
};

/** A card of several from which the player chooses one. */
export const rebateCard = (parent: Node, place: NodeOptions = {}): UnpackRebateCard =>
  addPart(parent, UnpackRebateCard, { ...place, ...size }, cardLayout);

export const rebateCardPrefab = (): Prefab<UnpackRebateCard> =>
  prefab(UnpackRebateCard, size, cardLayout);

/** Up to four of them side by side; one after the other from the left unless told otherwise. */
export const rebateCardRow = (align: "left" | "center" = "left"): Prefab<UnpackRebateCardGroup> =>
  prefab(UnpackRebateCardGroup, ROW, (_, root) => {
    // Called twice with the same size, spacing and alignment, so that each place lies exactly
    // behind its card. For this to hold, a place and its card must be shown and hidden together,
    // as the group's fill does.
    const line = () => {
      const node = addNode(root, ROW);
      node.add(LayoutBox).setStyle({ kind: "row", spacing: SPACING, align });
      return node;
    };
    // Behind all cards, so that none covers its neighbour.
    const behind = line();
    const places = [1, 2, 3, 4].map(() => addNode(behind, size));
    const row = line();
    return {
      places,
      rays: places.map(slowRays),
      cards: [1, 2, 3, 4].map((i) => rebateCard(row, { name: `node_card_${i}` })),
    };
  });

/**
 * At 270 the rays are wider than a card of 120 and reach 75 beyond it on either side, over the gap
 * of 12 and into the neighbour. They start hidden; initData2 of the group lights them.
 */
function slowRays(parent: Node): Node {
  const place = { y: 10, width: 270, height: 270, active: false };
  const { node } = picture(parent, "quality/golden/rays", place);
  runAction(node, repeatForever(rotateBy(24, -360)));
  return node;
}
