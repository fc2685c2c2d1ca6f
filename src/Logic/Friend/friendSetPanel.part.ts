import { fontSizes } from "@/art/style";
import { addPart, LayoutBox, type Node } from "@/engine";
import { button } from "@/kit";
import { bubbleAnchor, makeBubble } from "@/kit/bubble";
import { FriendSetPanel } from "./FriendSetPanel";

/** Hangs from a row of the list. The buttons for fights in company come with those. */
export const friendSetPanel = (parent: Node): FriendSetPanel =>
  addPart(parent, FriendSetPanel, { anchor: bubbleAnchor, z: 2, active: false }, (it, root) => {
    makeBubble(root);
    const padding = { left: 18, right: 18, top: 18, bottom: 24 };
    root.add(LayoutBox).setStyle({ kind: "row", spacing: 10, padding });
    const size = { width: 128, height: 70, fontSize: fontSizes.text };
    const click = () => it.onClickPlayerInfo();
    button(root, "资料", { ...size, color: "blue", click });
    const parts = {
      btn_pvp: button(root, "切磋", { ...size, click: () => it.onClickPvp() }),
      btn_farm: button(root, "孵化基地", {
        ...size,
        color: "blue",
        click: () => it.onClickFarm(),
      }),
    };
    button(root, "删除", { ...size, color: "red", click: () => it.onClickDelete() });
    return parts;
  });
