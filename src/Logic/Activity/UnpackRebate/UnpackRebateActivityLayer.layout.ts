/*
 * Builds the page with the box, the number of boxes that can be opened, and the buttons for the
 * shop and the help. Taps go to the methods of `UnpackRebateActivityLayer`, which gets back the
 * three parts that it changes later.
 */
import { addNode, Button, prefab } from "@/engine";
import { amount, button, everywhere, figure, heading, iconButton, label, panel, row } from "@/kit";
import { UnpackRebateActivityLayer } from "./UnpackRebateActivityLayer";

export default prefab(UnpackRebateActivityLayer, { edges: everywhere }, (it, root) => {
  const body = panel(root, { width: 580, height: 720 });
  // Holds the light alone, so the page can hide it while the box stays visible and can be tapped.
  const call = addNode(body, { y: 90 });
  figure(call, "spine/light/0", { scale: 1.2 }).play("idle2", true);
  const box = addNode(body, { y: 90, width: 340, height: 340 });
  box.add(Button).onClick = () => it.onClickOpenSelectPage();
  const line = row(body, { y: -150, spacing: 8 });
  label(line, { ...heading, text: "当前可开启自选传说宝箱:" });
  const count = label(line, { ...heading, ...amount });
  label(line, { ...heading, text: "个" });
  button(body, "前往购买", { y: -260, width: 240, click: () => it.onClickJumpShop() });
  iconButton(body, "UI/help", { x: 236, y: 306, click: () => it.onClickTips() });
  return {
    node_box_spine: figure(box, "spine/box/choice"),
    lbl_unpack_count: count,
    node_can_receive_ani: call,
  };
});
