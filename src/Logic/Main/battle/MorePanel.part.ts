/*
 * Builds the "more" button in the page's upper right corner and the column of entries that unfolds
 * from it. Each entry calls a method of MorePanel, which also decides from touches on the page
 * whether the column is open; that is why the button gets no click handler here.
 */
import { addPart, LayoutBox, type Node } from "@/engine";
import { button, iconButton, panel, picture, row } from "@/kit";
import { hasDeveloperTools } from "@/Update/wechat_ver";
import { MorePanel } from "./MorePanel";

export function addMorePanel(page: Node): MorePanel {
  const place = { width: 72, height: 72, edges: { right: 12, top: 96 }, z: 10 };
  return addPart(page, MorePanel, place, (it, root) => {
    const morebutton = iconButton(root, "Lobby/more").node;
    // Anchored at its upper right corner, so it extends to the left and downwards: at x 32 and 232
    // wide it spans from -200 to 32.
    const gametipsnode = panel(root, { x: 32, y: -44, width: 232, anchor: [1, 1] });
    const padding = { top: 34, bottom: 26 };
    gametipsnode.add(LayoutBox).setStyle({ kind: "column", spacing: 8, padding });
    const entry = (text: string, click: () => void) =>
      button(gametipsnode, text, { width: 190, height: 66, fontSize: 24, color: "blue", click });
    entry("设置", () => it.onSettingbtn());
    entry("公告", () => it.onDocbtn());
    entry("说明", () => it.onInstructionsbtn());
    entry("战斗记录", () => it.onFightlogbtn());
    entry("敌人图鉴", () => it.onEnemyInfobtn());
    entry("兑换码", () => it.onClickExchangeCode());
    entry("隐私协议", () => it.onPrivateProtocolbtn());
    entry("用户协议", () => it.onUserInfoProtocolbtn());
    entry("注销账号", () => it.onZhuxiaoButton());
    // Built for everyone, but active only where developer tools are available.
    const gmNode = row(gametipsnode, { name: "gmNode", active: hasDeveloperTools, spacing: 8 });
    for (const cups of [-100, 100]) {
      const size = { width: 91, height: 56, fontSize: 24 };
      // A negative number brings its own sign, a positive one needs a plus: "-100" and "+100".
      const text = cups > 0 ? `+${cups}` : String(cups);
      const change = button(gmNode, text, { ...size, click: () => it.onGmChangeCup(cups) });
      picture(change.node, "ItemIcon/season_score", { x: 30, y: 24, width: 30, height: 30 });
    }
    return { morebutton, gametipsnode };
  });
}
