/*
 * Builds the popup with the wheel, its button and the ticket count, and hands the view the parts
 * that it changes later. What turns hangs on `itemNode`; what stands still hangs on `wheel` or the
 * body.
 */
import { fontSizes } from "@/art/style";
import { addNode, addPart, type Node, Sprite } from "@/engine";
import { amount, button, label, picture, popup, remark, row, simpleItem } from "@/kit";
import { WorldBossCompassItem } from "./WorldBossCompassItem";
import { WorldBossCompassViewNode } from "./WorldBossCompassViewNode";

/**
 * The view has a constant of its own for this, from which it reckons the turn. The two must agree,
 * or the wheel stops between places.
 */
const PLACES = 8;
/** How far the rewards stand from the middle of the wheel. */
const RADIUS = 152;

export default popup(
  WorldBossCompassViewNode,
  { title: "首领罗盘", size: [600, 860] },
  (it, body) => {
    const wheel = addNode(body, { y: 72 });
    picture(wheel, "worldboss/compass/zp_bg");
    const itemNode = addNode(wheel);
    picture(itemNode, "worldboss/compass/zp_zhuanpan");
    // Places stand at 0, 45, 90 degrees and so on, and the view fills them from the table by
    // index. If IDs count from 1, going from 1 to 3 takes (1 - 3 + 8) % 8 = 6 steps, or 270
    // degrees: with its own 90 the third place comes full circle to the needle.
    const places = Array.from({ length: PLACES }, (_, i) => place(itemNode, (360 / PLACES) * i));
    // It hangs on `wheel`, not on `itemNode`, so it stays at the top while the places pass.
    picture(wheel, "worldboss/compass/needle", { y: 232 });
    label(body, { ...remark, text: "每张罗盘券可以转动一次", y: -222 });
    const btn_ten = button(body, "开启罗盘", {
      name: "btn_ten",
      y: -318,
      width: 320,
      height: 108,
      fontSize: fontSizes.title,
      click: () => it.onBtnReward(),
    });
    return {
      itemNode,
      places,
      btn_ten,
      face_ten: btn_ten.node.get(Sprite)!,
      ...addTickets(body),
    };
  },
);

function addTickets(body: Node) {
  const tickets = row(body, { x: 262, y: 356, anchor: [1, 0.5], spacing: 6 });
  picture(tickets, "ItemIcon/compass_ticket", { width: 48, height: 48 });
  return { lbAmount: label(tickets, { ...amount, fontSize: fontSizes.heading }) };
}

function place(wheel: Node, angle: number): WorldBossCompassItem {
  return addPart(wheel, WorldBossCompassItem, { angle }, (_, root) => {
    // Light and reward are merely shifted upwards; the angle of the root carries them to their
    // place on the circle.
    const light = picture(root, "worldboss/compass/zp_xuanzhong", { y: 110, active: false });
    return {
      zp_xuanzhong: light.node,
      item: simpleItem(root, { y: RADIUS, size: 84, named: false }),
    };
  });
}
