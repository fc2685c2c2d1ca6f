/*
 * Lays out the full-screen reveal of won rewards: a light, a ribbon, a scrolling grid in four
 * columns, a row for gifts and the buttons. GetItem receives the containers and the two templates,
 * from which it can make as many cards and items as a reward needs.
 */
import { addNode, Skeleton } from "@/engine";
import {
  button,
  commonItem,
  reveal,
  ribbon,
  row,
  scrollArea,
  smallPortrait,
  template,
} from "@/kit";
import { GetItem } from "./GetItem";

export default reveal(GetItem, (it, root) => {
  const light = addNode(root, { y: 330, scale: 2.6 }).add(Skeleton);
  ribbon(root, "获得奖励", 400);
  const gifts = row(root, { y: -255, spacing: 20 });
  const buttons = row(root, { y: -390, spacing: 40 });
  // Hidden at first; it is returned so that GetItem can show it when doubling is on offer.
  const m_AdDouble = button(buttons, "翻 倍", {
    active: false,
    color: "green",
    click: () => it.onDoulbe(),
  });
  button(buttons, "确 定", { name: "m_btn_ok", click: () => it.hide() });
  return {
    m_srv: scrollArea(root, { kind: "grid", columns: 4, y: 80, width: 580, height: 540 }),
    gifts,
    light,
    m_AdDouble,
    pre_Card: template((parent) => smallPortrait(parent)),
    pre_item: template((parent) => commonItem(parent)),
  };
});
