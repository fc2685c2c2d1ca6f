/*
 * Lays out the question whether to replace a task, in two versions on the same spot: one for the
 * free change and one for an advert. The popup's initData shows one of them, while the cancel
 * button hangs on the body and serves both.
 */
import { addNode } from "@/engine";
import { button, label, picture, popup } from "@/kit";
import { RainbowTaskRefreshTask } from "./RainbowTaskRefreshTask";

export default popup(RainbowTaskRefreshTask, { title: "刷 新", size: [560, 360] }, (it, body) => {
  const node_free = addNode(body);
  const node_ad = addNode(body);
  const question = { y: 60, width: 440 } as const;
  const right = { text: "确 定", x: 124, y: -76, width: 220 } as const;
  label(node_free, { ...question, text: "确定要变更任务吗？\n每日可免费变更一次。" });
  // Sends the request at once, whereas the advert's button goes through onClickAd first.
  button(node_free, right.text, { ...right, name: "btn_free", click: () => it.refresh() });
  label(node_ad, { ...question, y: 80, text: "确定观看广告并获取新的任务吗？" });
  const advert = button(node_ad, right.text, {
    ...right,
    name: "btn_ad",
    click: () => it.onClickAd(),
  });
  picture(advert.node, "UI/advert", { x: -76, y: 4, width: 44, height: 44 });
  button(body, "取 消", {
    name: "btn_cancel",
    color: "blue",
    x: -124,
    y: -76,
    width: 220,
    click: () => it.onClickClosed(),
  });
  // The count belongs to the advert's version and hides with it.
  return { node_free, node_ad, lbl_left_ad_cnt: label(node_ad, { y: 36 }) };
});
