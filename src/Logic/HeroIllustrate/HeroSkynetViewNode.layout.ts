import { addNode, addPart, Button, type Node } from "@/engine";
import { caption, label, picture, popup } from "@/kit";
import { drawFrame } from "./HeroDrawWindow.part";
import { GIFT_SIZE } from "./HeroGiftWindow.part";
import { HeroSkynetItem } from "./HeroSkynetItem";
import { HeroSkynetViewNode } from "./HeroSkynetViewNode";

const CELLS = 35;

const cell = (parent: Node) =>
  addPart(parent, HeroSkynetItem, { width: 74, height: 84 }, (it, root) => {
    root.add(Button).onClick = () => it.onClick();
    return {
      ground: picture(root, ""),
      icon: picture(root, "", { y: 4, scale: 0.55 }),
      frame: picture(root, ""),
      lbcount: label(root, { ...caption, y: -26, z: 1 }),
      selection: picture(root, "HeroIllustrate/Skynet/twmf_xuanzhong", { active: false }).node,
    };
  });

const options = { title: "天网密藏", size: GIFT_SIZE } as const;

export default popup(HeroSkynetViewNode, options, (it, body) => {
  const { ground, shared } = drawFrame(it, body, "激活天网，点亮每一格");
  const comb = addNode(body, { x: -2, y: 10 });
  return {
    ...shared,
    twmf_beijing: ground,
    cells: Array.from({ length: CELLS }, () => cell(comb)),
  };
});
