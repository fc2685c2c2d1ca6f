/*
 * Builds the energy box popup: four clickable boxes, two by two, inside the frame that drawFrame
 * supplies. A click on a box goes to its own component, while the draw itself is handled by the
 * window. The object returned at the end carries the parts that the window class declares as
 * fields, so keys and field names must agree.
 */
import { addPart, Button, type Node } from "@/engine";
import { label, picture, popup, strong } from "@/kit";
import { drawFrame } from "./HeroDrawWindow.part";
import { HeroGiftEnergyBox } from "./HeroGiftEnergyBox";
import { HeroGiftEnergyBoxViewNode } from "./HeroGiftEnergyBoxViewNode";
import { GIFT_SIZE } from "./HeroGiftWindow.part";

const PICTURES = "HeroIllustrate/energyBox/ylnlh_nlh_";

const box = (parent: Node, quality: number) => {
  // Odd qualities stand right and the first two on top: 0 is top left, 1 top right, 2 bottom left,
  // 3 bottom right.
  const place = {
    x: quality % 2 ? 138 : -138,
    y: quality < 2 ? 158 : -104,
    width: 250,
    height: 236,
  };
  return addPart(parent, HeroGiftEnergyBox, place, (it, root) => {
    it.qv_quality = quality;
    root.add(Button).onClick = () => it.onClickBtn();
    return {
      ylnlh_nlh_0: picture(root, ""),
      ylnlh_nlh_zhihui: picture(root, `${PICTURES}zhihui`, { active: false }),
      ylnlh_nlh_xuanzhong: picture(root, `${PICTURES}xuanzhong`, { active: false }),
      label: label(root, { ...strong, y: -92 }),
    };
  });
};

const options = { title: "能量盒", size: GIFT_SIZE } as const;

export default popup(HeroGiftEnergyBoxViewNode, options, (it, body) => {
  const { ground, shared } = drawFrame(it, body, "四种能量盒，每天激活一个");
  for (let quality = 0; quality < 4; quality++) box(body, quality);
  return {
    ...shared,
    ylnlh_beijing: ground,
    ylnlh_biaoti: picture(body, "", { x: 190, y: 382 }),
  };
});
