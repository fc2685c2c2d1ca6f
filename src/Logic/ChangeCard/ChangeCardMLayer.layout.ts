import { addClips, addNode, Clip, Sprite } from "@/engine";
import {
  button,
  column,
  heading,
  label,
  picture,
  popup,
  row,
  scrollArea,
  smallPortrait,
  strong,
} from "@/kit";
import { cardRowPrefab } from "@/Logic/Common/portraits/cardRow.part";
import { changecardmlayer, WORKING } from "./changecardmlayer";

const WIDTH = 560;

const sweep = new Clip(WORKING, {
  ".": [
    { at: 0, angle: 0, scale: 0.6, toNext: "linear" },
    { at: WORKING / 2, angle: -180, scale: 1.2, toNext: "linear" },
    { at: WORKING, angle: -360, scale: 0.6 },
  ],
});

const options = { title: "卡牌转换", size: [600, 980] } as const;

export default popup(changecardmlayer, options, (it, body) => {
  const lbl_title = label(body, { ...heading, y: 400 });
  const light = picture(body, "quality/golden/rays", { x: 180, y: 290, width: 280, height: 280 });
  const left_card = smallPortrait(body, { name: "left_card", x: -180, y: 280 });
  const right_card = smallPortrait(body, { name: "right_card", x: 180, y: 280 });
  picture(body, "technology/arrow", { y: 330, scale: 1.4 });
  const node_cost = row(body, { y: 262, spacing: 6 });
  const spr_cost = addNode(node_cost, { width: 40, height: 40 }).add(Sprite);
  const lbl_cost = label(node_cost, heading);
  const click = () => it.clickbuybtn();
  button(body, "转 换", { name: "btn_change", y: 190, width: 180, click });

  const { content } = scrollArea(body, { y: -166, width: WIDTH, height: 590, spacing: 10 });
  const area = (text: string) => {
    label(content, { ...strong, text });
    return column(content, { width: WIDTH, spacing: 8 });
  };
  return {
    lbl_title,
    left_card,
    right_card,
    lbl_count: label(left_card.node, { ...heading, y: -84, z: 3 }),
    node_cost,
    spr_cost,
    lbl_cost,
    saoguangNode: addClips(light.node, { sweep }),
    pfb_card_group: cardRowPrefab({ size: 104 }),
    layout_own_area: area("我的英雄"),
    layout_devil_area: area("我的领主"),
  };
});
