/*
 * Lays out the popup that rewards putting the game on the desktop: a text, a row for the rewards
 * and one button. The reward row starts empty and is filled from the item prefab when the server
 * has told the rewards.
 */
import { fontSizes, textOutline } from "@/art/style";
import { addNode, LayoutBox } from "@/engine";
import { button, label, popup, simpleItemPrefab } from "@/kit";
import { AddAppToDesktop } from "./AddAppToDesktop";

export default popup(AddAppToDesktop, { title: "添加到桌面", size: [580, 500] }, (it, body) => {
  label(body, {
    text: "只需将游戏添加到桌面即可领取随机\n史诗英雄两个，仅限一次！",
    y: 145,
    width: 500,
    lineHeight: 38,
  });
  const awardsNode = addNode(body, { y: 5 });
  awardsNode.add(LayoutBox).setStyle({ kind: "row", spacing: 24 });
  const btnCreate = button(body, "", { y: -165, width: 240, click: () => it.onClickCreate() });
  // Both captions share this place on the button; the component shows one of them at a time.
  const caption = { y: 5, bold: true, fontSize: fontSizes.heading, outline: textOutline };
  return {
    awardsNode,
    simpleItemTemplte: simpleItemPrefab({ size: 130 }),
    btnCreate,
    createapptxt: label(btnCreate.node, { ...caption, text: "立即生成" }),
    getawardtxt: label(btnCreate.node, { ...caption, text: "领取奖励" }),
  };
});
