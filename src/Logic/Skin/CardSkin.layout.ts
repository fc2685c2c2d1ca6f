import { palette } from "@/art/style";
import { addNode, Button, prefab } from "@/engine";
import { button, heading, iconButton, label, popup, redDot, row, strong } from "@/kit";
import { itemFace, itemMark } from "@/kit/itemFace";
import { CardSkin } from "./CardSkin";
import { CardSkinItem } from "./CardSkinItem";
import { skinStage } from "./skinStage.part";

const SIZE = 112;

const look = prefab(CardSkinItem, { width: SIZE, height: SIZE }, (it, root) => {
  root.add(Button).onClick = () => it.onTouch();
  const { sheet, ground, icon, frame, name } = itemFace(root);
  const tipEquip = addNode(sheet, { y: -42, z: 2, active: false });
  label(tipEquip, { ...strong, text: "已装备", color: palette.good, fontSize: 22 });
  return {
    ItemsBG: ground,
    ItemsIcon: icon,
    ItemsFrame: frame,
    ItemName: name,
    select: itemMark(sheet, "UI/item_selected").node,
    tipEquip,
    red: redDot(sheet, { x: 52, y: 52, z: 3, active: false }).node,
  };
});

const options = { title: "皮肤", size: [600, 960] } as const;

export default popup(CardSkin, options, (it, body) => {
  const arrow = { y: 170, z: 2 } as const;
  const foot = addNode(body, { y: -226 });
  return {
    stage: skinStage(body, { y: 130 }),
    btnLeft: iconButton(body, "UI/arrow", {
      ...arrow,
      x: -250,
      angle: 180,
      click: () => it.onLeft(),
    }).node,
    btnRight: iconButton(body, "UI/arrow", { ...arrow, x: 250, click: () => it.onRight() }).node,
    btn_equip: button(foot, "装 备", { color: "green", click: () => it.onClickEquip() }),
    already_receive: label(foot, { ...heading, color: palette.highlight }),
    lbl_source: label(foot, { text: "周礼包中有机会获得", color: palette.softText }).node,
    skin_list: row(body, { y: -340, spacing: 24 }),
    skin_prefab: look,
  };
});
