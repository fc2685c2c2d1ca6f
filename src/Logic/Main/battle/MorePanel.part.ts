import { addNode, addPart, LayoutBox, type Node } from "@/engine";
import { button, iconButton, panel, picture } from "@/kit";
import { isPublish } from "@/Update/wechat_ver";
import { MorePanel } from "./MorePanel";

export function addMorePanel(page: Node): MorePanel {
  const place = { width: 72, height: 72, edges: { right: 12, top: 96 }, z: 10 };
  return addPart(page, MorePanel, place, (it, root) => {
    const morebutton = iconButton(root, "Lobby/more").node;
    const height = isPublish ? 412 : 488;
    const gametipsnode = panel(root, { x: 32, y: -44, width: 232, height, anchor: [1, 1] });
    const rows = gametipsnode.add(LayoutBox);
    rows.setStyle({ kind: "column", spacing: 8, padding: { top: 10 } });
    const row = (text: string, click: () => void) =>
      button(gametipsnode, text, { width: 190, height: 66, fontSize: 24, color: "blue", click });
    row("设置", () => it.onSettingbtn());
    row("兑换码", () => it.onClickExchangeCode());
    row("隐私协议", () => it.onPrivateProtocolbtn());
    row("用户协议", () => it.onUserInfoProtocolbtn());
    row("注销账号", () => it.onZhuxiaoButton());
    const gmNode = addNode(gametipsnode, { name: "gmNode", active: !isPublish });
    gmNode.add(LayoutBox).setStyle({ kind: "row", spacing: 8 });
    for (const cups of [-100, 100]) {
      const size = { width: 91, height: 56, fontSize: 24 };
      const text = cups > 0 ? `+${cups}` : String(cups);
      const change = button(gmNode, text, { ...size, click: () => it.onGmChangeCup(cups) });
      picture(change.node, "ItemIcon/season_score", { x: 30, y: 24, width: 30, height: 30 });
    }
    return { morebutton, gametipsnode };
  });
}
