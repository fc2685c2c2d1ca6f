/*
 * Lays out the introduction to vouchers, with a button to the shop and a check box for today.
 */
import { button, checkBox, heading, label, picture, popup, remark } from "@/kit";
import { DaiJinJuanPreviewLayer } from "./DaiJinJuanPreviewLayer";

export default popup(DaiJinJuanPreviewLayer, { title: "代金券", size: [580, 640] }, (it, body) => {
  picture(body, "quality/golden/rays", { y: 130, width: 280, height: 280, opacity: 150 });
  picture(body, "shop/vouchers4", { y: 130, scale: 1.5 });
  label(body, { ...heading, text: "代替现金，随时可用", y: -20 });
  label(body, {
    ...remark,
    text: "10张抵1元，还能一次购买多份。\n新玩家首次购买，另有赠送。",
    y: -76,
  });
  button(body, "去看看", { name: "go", y: -165, width: 240, click: () => it.clickGoto() });
  return {
    todayToggle: checkBox(body, {
      y: -250,
      text: { text: "今日不看" },
      // Passes no state along: the layer reads the box through `todayToggle`, as it also does once
      // at its start.
      change: () => it.onToggleClick(),
    }),
  };
});
