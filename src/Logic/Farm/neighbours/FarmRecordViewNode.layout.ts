/*
 * Lays out the record pop-up and its row. The row's texts and picture are filled by
 * FarmRecordItem, and the list's data comes from FarmRecordViewNode.
 */
import { fontSizes } from "@/art/style";
import { addNode, Button, prefab, Sprite } from "@/engine";
import { button, inset, label, popup, remark, richText } from "@/kit";
import { FarmRecordItem } from "./FarmRecordItem";
import { FarmRecordViewNode } from "./FarmRecordViewNode";
import { neighbourList, ROW, street } from "./neighbours.part";

const record = prefab(FarmRecordItem, ROW, (it, root) => {
  inset(root, ROW);
  // The whole row is a button that leads to the farm; the smaller one for the profile lies on it
  // and has its own handler.
  root.add(Button).onClick = () => it.onClick();
  const profile = {
    x: 226,
    y: -16,
    width: 104,
    height: 60,
    color: "blue",
    fontSize: fontSizes.text,
  } as const;
  button(root, "资料", { ...profile, click: () => it.checkRole() });
  return {
    deed: addNode(root, { x: -242, width: 64, height: 64 }).add(Sprite),
    lbtext: richText(root, { x: -198, width: 364, align: "left", fontSize: 22 }),
    lbtime: label(root, { ...remark, x: 226, y: 34, width: 110, height: 26 }),
  };
});

export default popup(FarmRecordViewNode, { title: "记录", size: [620, 1000] }, (_, body) => {
  street(body, 372);
  label(body, { ...remark, text: "点击记录，去对方的孵化基地看看", y: 264 });
  // The text for an empty list is fixed here, as this pop-up has one page only.
  return { ...neighbourList(body, { y: -122, height: 724 }, "还没有记录"), itemPrefab: record };
});
