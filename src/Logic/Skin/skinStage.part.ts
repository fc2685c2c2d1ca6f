import { palette } from "@/art/style";
import { addNode, addPart, Button, type Node, type NodeOptions, Skeleton } from "@/engine";
import { amount, headline, iconButton, inset, label, picture } from "@/kit";
import { SkinStage } from "./SkinStage";

/** Where a card shows itself in one of its looks; as high as 560. */
export const skinStage = (parent: Node, place: NodeOptions): SkinStage =>
  addPart(parent, SkinStage, place, (it, root) => {
    picture(root, "quality/golden/rays", { y: 50, scale: 2 }).node.opacity = 90;
    picture(root, "UI/stage", { y: -168, scale: 0.85 });
    const podium = addNode(root, { y: -160, width: 260, height: 320, anchor: [0.5, 0] });
    podium.add(Button).onClick = () => it.onClickSwitchHeroSpine();
    const node_portrait_spine = addNode(podium).add(Skeleton);
    node_portrait_spine.realTime = true;

    const corner = addNode(root, { x: 212, y: -176 });
    inset(corner, { width: 116, height: 124, y: 40 });
    const eye = iconButton(root, "cardDetail/eye", { x: 232, y: 224, click: () => it.onHideUI() });

    const node_name = addNode(root);
    const texts = inset(node_name, { y: -262, width: 540, height: 84 });
    const line = { ...amount, width: 520, height: 34 } as const;
    return {
      node_portrait_spine,
      small_portrait: addNode(addNode(corner, { y: 12, scale: 0.5 })).add(Skeleton),
      node_name,
      flag: picture(node_name, "Skin/pic_pifu_1", { x: -222, y: 218 }),
      lbl_name: label(node_name, { ...headline, y: 232, width: 320, height: 56 }),
      attributes: texts,
      has_attr: label(texts, { ...line, y: 18 }),
      equip_attr: label(texts, { ...line, y: -18, color: palette.good }),
      spr_unselect: picture(eye.node, "cardDetail/eye").node,
      spr_select: picture(eye.node, "cardDetail/eye_closed").node,
    };
  });
