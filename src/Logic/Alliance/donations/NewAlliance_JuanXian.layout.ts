/*
 * Builds the donation pop-up out of two equal offer panels. Each panel becomes a
 * NewAlliance_JuanXian_ItemCell with its labels, icons and button, and setInfo later decides
 * whether it shows the diamond or the advert offer. The layout therefore holds the parts for both
 * kinds.
 */
import { fontSizes } from "@/art/style";
import { addNode, addPart, type Node, Sprite } from "@/engine";
import { button, heading, inset, label, picture, popup, remark, row, strong } from "@/kit";
import { NewAlliance_JuanXian } from "./NewAlliance_JuanXian";
import { NewAlliance_JuanXian_ItemCell } from "./NewAlliance_JuanXian_ItemCell";

const gain = { ...strong, fontSize: fontSizes.text } as const;
const SIZE = { width: 540, height: 180 } as const;

function offer(body: Node, y: number): NewAlliance_JuanXian_ItemCell {
  return addPart(body, NewAlliance_JuanXian_ItemCell, { y, ...SIZE }, (it, root) => {
    inset(root, SIZE);
    const left = { x: -134, align: "left" } as const;
    const items = row(root, { x: left.x, y: 4, anchor: [0, 0.5], spacing: 8 });
    // Adds an icon and its label to the shared row and returns the label. The order of the calls
    // below is the order on screen: medals first, then points.
    const item = (icon: string) => {
      picture(items, icon, { width: 38, height: 38 });
      return label(items, gain);
    };
    const exp = row(root, { x: left.x, y: -46, anchor: [0, 0.5], spacing: 8 });
    label(exp, { ...remark, text: "公会经验" });
    const btnJuanXian = button(root, "", {
      x: 176,
      y: -30,
      width: 154,
      height: 80,
      click: () => it.onBtnGongXian(),
    });
    const words = row(btnJuanXian.node, { y: 4, spacing: 6 });
    const icon = { width: 36, height: 36 } as const;
    // Both icons stand in the button's row, and setInfo leaves one of them active.
    const btnIcon_zs = picture(words, "ItemIcon/diamond", icon).node;
    const btnIcon_ad = picture(words, "UI/advert", icon).node;
    label(words, { ...strong, text: "捐献" });
    return {
      itemIcon: addNode(root, { x: -204, width: 104, height: 104 }).add(Sprite),
      lbName: label(root, { ...heading, ...left, y: 52 }),
      lbTimes: label(root, { ...remark, x: 240, y: 52, align: "right" }),
      lbXunZhang: item("ItemIcon/alliance_medal"),
      lbGongXian: item("ItemIcon/alliance_point"),
      lbExp: label(exp, gain),
      btnJuanXian,
      spr_button: btnJuanXian.node.get(Sprite)!,
      btnIcon_zs,
      btnIcon_ad,
    };
  });
}

/**
 * The centres lie 196 apart and a panel is 180 high, which leaves a gap of 16. The two cells match
 * the two donation types that NewAlliance_JuanXian shows.
 */
export default popup(NewAlliance_JuanXian, { title: "公会捐献", size: [592, 500] }, (_, body) => ({
  itemCells: [offer(body, 84), offer(body, -112)],
}));
