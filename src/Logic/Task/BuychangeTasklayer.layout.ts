/*
 * Builds the popup that asks whether to replace a task, with an advert button and a diamond button
 * that call the layer's click handlers.
 */
import { label, popup, row } from "@/kit";
import { BuychangeTasklayer } from "./BuychangeTasklayer";
import { costButton } from "./costButton.part";

export default popup(BuychangeTasklayer, { title: "更换任务", size: [560, 360] }, (it, body) => {
  label(body, { text: "确定要使用钻石刷新任务吗？", y: 55 });
  const buttons = row(body, { y: -75, spacing: 40 });
  const advert = { icon: "UI/advert", cost: "看广告", color: "green" } as const;
  const { node } = costButton(buttons, "刷 新", { ...advert, click: () => it.onVideoClick() });
  const diamonds = { icon: "ItemIcon/diamond", click: () => it.onCostClick() } as const;
  // The diamond price isn't set here because onLoad writes it; the advert button is returned as a
  // whole node, which onLoad may hide.
  return { avdbtn: node, demondcost: costButton(buttons, "刷 新", diamonds).cost };
});
