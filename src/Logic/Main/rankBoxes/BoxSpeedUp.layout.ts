/*
 * Lays out the pop-up in which adverts speed up the boxes, and returns the parts that
 * `BoxSpeedUpLayer` fills: the text, the count and the button to grey out.
 */
import { addNode } from "@/engine";
import { button, label, picture, popup, row, strong } from "@/kit";
import { BoxSpeedUpLayer } from "./BoxSpeedUpLayer";

export default popup(BoxSpeedUpLayer, { title: "宝箱加速", size: [540, 560] }, (it, body) => {
  picture(body, "quality/golden/rays", { y: 110, width: 240, height: 240 });
  picture(body, "ItemIcon/box_speed_up", { y: 110, width: 170, height: 170 });
  const place = { y: -170, width: 260, height: 96 };
  // Gets no text of its own, since it holds two lines: the word at 22 above the centre and, 14
  // below it, the advert sign with the count.
  const advert = button(body, "", { ...place, color: "green", click: () => it.onAVDClick() });
  label(advert.node, { ...strong, text: "加速", y: 22 });
  const line = row(addNode(advert.node, { y: -14 }), { spacing: 6 });
  picture(line, "UI/advert", { width: 34, height: 34 });
  return {
    speedUpDocTxt: label(body, { ...strong, y: -56, width: 440 }),
    btnBackG: advert.node,
    times: label(line, strong),
  };
});
