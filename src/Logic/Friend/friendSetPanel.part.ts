/*
 * Builds the menu for a tapped friend as a bubble with a grid of buttons, each wired to a handler
 * of FriendSetPanel. They stand in the order in which they are made, from the profile to the
 * deletion.
 */
import { fontSizes } from "@/art/style";
import { addPart, LayoutBox, type Node } from "@/engine";
import { button } from "@/kit";
import { bubbleAnchor, makeBubble } from "@/kit/bubble";
import { FriendSetPanel } from "./FriendSetPanel";

/** Hangs from a row of the list. */
export const friendSetPanel = (parent: Node): FriendSetPanel =>
  addPart(parent, FriendSetPanel, { anchor: bubbleAnchor, z: 2, active: false }, (it, root) => {
    makeBubble(root);
    const padding = { left: 18, right: 18, top: 18, bottom: 24 };
    // Six buttons make two rows. For an offline friend at most three are left, which fit into one.
    root.add(LayoutBox).setStyle({ kind: "grid", columns: 3, spacing: 10, padding });
    const size = { width: 128, height: 70, fontSize: fontSizes.text };
    const click = () => it.onClickPlayerInfo();
    button(root, "资料", { ...size, color: "blue", click });
    // Handed over because initData shows or hides them. The profile and the deletion are there for
    // every friend, so the component needs no field for them.
    const parts = {
      btn_pvp: button(root, "切磋", { ...size, click: () => it.onClickPvp() }),
      btn_pve: button(root, "合作", { ...size, color: "green", click: () => it.onClickPve() }),
      btn_raid_pve_boss: button(root, "战役", { ...size, click: () => it.onClickRaidPveBoss() }),
      btn_farm: button(root, "孵化基地", {
        ...size,
        color: "blue",
        click: () => it.onClickFarm(),
      }),
    };
    button(root, "删除", { ...size, color: "red", click: () => it.onClickDelete() });
    return parts;
  });
