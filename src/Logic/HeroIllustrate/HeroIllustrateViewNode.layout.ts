/*
 * Lays out the collection's main popup: a scrolling list, a sort button below it and a picture for
 * the title. The `entry` prefab describes a list cell, and HeroIllustrateViewNode hands it to the
 * list.
 */
import { addNode, Button, prefab } from "@/engine";
import { button, caption, heading, inset, label, list, picture, popup } from "@/kit";
import { HeroIllustrateItem_new } from "./HeroIllustrateItem_new";
import { HeroIllustrateViewNode } from "./HeroIllustrateViewNode";
import { redNode } from "./RedNode.part";

const WIDTH = 550;
const HEIGHT = 200;

const entry = prefab(HeroIllustrateItem_new, { width: WIDTH, height: HEIGHT }, (it, root) => {
  root.add(Button).onClick = () => it.onClick();
  // Left empty here; showBanner adds a sprite to it for each entry the cell comes to show.
  const banner = addNode(root, { width: WIDTH, height: HEIGHT });
  // Spans x from 5 to 255, inside the cell's right edge at 275, and lies above the banner.
  const strip = inset(root, { x: 130, y: -78, width: 250, height: 32, z: 1 });
  return {
    banner,
    lbtitle: label(root, { ...heading, x: 24 - WIDTH / 2, y: 70, z: 1, align: "left" }),
    yxtj_xuanchuan_di: strip,
    lblevel: label(strip, caption),
    redNode: redNode(root, { x: WIDTH / 2 - 20, y: HEIGHT / 2 - 18, z: 2 }),
  };
});

const options = { title: "英雄图鉴", size: [610, 980] } as const;

export default popup(HeroIllustrateViewNode, options, (it, body) => {
  // The button has no text of its own, since showAll writes it into lbsort.
  const sort = button(body, "", {
    name: "btn_sort",
    y: -432,
    height: 68,
    color: "blue",
    click: () => it.onBtnSort(),
  });
  return {
    qv_titlebg: picture(body, it.titlePath, { x: -236, y: 478, z: 1 }),
    scrollView: list(body, { y: 30, width: WIDTH, height: 830 }),
    m_cell_prefab: entry,
    lbsort: label(sort.node, { ...heading, y: 5 }),
  };
});
