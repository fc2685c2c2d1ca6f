/*
 * Builds the window of a box that can't be opened yet and hands its parts to `timeboxdetail`. It
 * draws every choice at once, side by side in one row, and decides nothing about which of them the
 * player sees. That is up to `setView` and the countdown of `timeboxdetail`, which switch the
 * returned nodes on and off. Clicks go back to the methods of the same component.
 */
import { fontSizes, palette } from "@/art/style";
import { addNode, type Node, Skeleton } from "@/engine";
import {
  amount,
  button,
  caption,
  inset,
  label,
  panel,
  picture,
  popup,
  remark,
  row,
  strong,
} from "@/kit";
import type { ButtonOptions } from "@/kit/button";
import { qualityRows } from "@/kit/qualityRows";
import { timeboxdetail } from "./timeboxdetail";

const HEIGHT = 720;
/**
 * Shared by the buttons and the speed-up note, so that the row stays even whichever of them show.
 */
const CHOICE = { width: 168, height: 100 };

export default popup(timeboxdetail, { title: "宝箱", size: [580, HEIGHT] }, (it, body) => {
  picture(body, "quality/golden/rays", { y: 222, width: 260, height: 260, opacity: 150 });
  const boxspine = addNode(body, { y: 218, scale: 0.62 }).add(Skeleton);
  boxspine.setData("spine/box/all");

  const gold = inset(body, { y: 26, width: 220, height: 60 });
  picture(gold, "ItemIcon/gold", { x: -76, width: 46, height: 46 });
  const time = row(body, { y: -180, spacing: 8 });
  picture(time, "ItemIcon/box_speed_up", { width: 40, height: 40 });

  const choices = row(body, { y: -264, spacing: 8 });
  // The keys must match the fields that `timeboxdetail` declares, since it uses them without a
  // check. The choices are also created in the order of these entries, so moving an entry changes
  // the order of the row's children.
  return {
    boxspine,
    boxname: label(body, { y: 112, fontSize: fontSizes.heading, bold: true }),
    fromname: label(body, { ...remark, y: 78 }),
    goldnumber: label(gold, { ...amount, x: 24, width: 140, height: 44 }),
    ...qualityRows(body, { y: -82 }),
    timeleft: label(time, { bold: true }),
    ...speedUpNote(choices),
    freenode: freeChoice(choices, it),
    openunlock: button(choices, "开始解锁", {
      name: "openunlock",
      ...CHOICE,
      fontSize: 28,
      click: () => it.UnlockBox(),
    }).node,
    nextopenbtn: button(choices, "预约解锁", {
      name: "nextopen",
      ...CHOICE,
      fontSize: 28,
      color: "blue",
      click: () => it.NextOpenClick(),
    }).node,
    ...openNow(choices, it),
    emotongxingnode: passOffer(body, it),
  };
});

/** A button with room for a second line, which it returns. */
function choice(parent: Node, text: string, options: ButtonOptions) {
  // The button's own text stays empty because two lines take its place: the title at 22 and the
  // row at -14. `options` comes after the common size and can override it.
  const { node } = button(parent, "", { ...CHOICE, ...options });
  label(node, { ...strong, text, y: 22, fontSize: 26 });
  const line = row(node, { y: -14, spacing: 4 });
  return { node, line };
}

function openNow(choices: Node, it: timeboxdetail) {
  const { node, line } = choice(choices, "立即打开", {
    name: "opennow",
    click: () => it.OpenNowClick(),
  });
  picture(line, "ItemIcon/diamond", { width: 34, height: 34 });
  // The price and the word "打开" take the same place at -14, so only one may be active. The word
  // starts hidden; `showEnd` swaps the two when the time is up.
  return {
    opennowbtn: node,
    opennowbtn_costnode: line,
    cost: label(line, { ...strong, fontSize: 28 }),
    opennowbtn_opentxt: label(node, { ...strong, text: "打开", y: -14, active: false }).node,
  };
}

function freeChoice(choices: Node, it: timeboxdetail): Node {
  const click = () => it.onFreeVideoBtn();
  const { node, line } = choice(choices, "免费打开", { color: "green", click });
  picture(line, "UI/advert", { width: 36, height: 36 });
  label(line, { ...caption, text: "看广告" });
  return node;
}

function speedUpNote(choices: Node) {
  const openunlockspeednode = inset(choices, CHOICE);
  label(openunlockspeednode, { text: "解锁加速中", y: 18, color: palette.good, bold: true });
  const small = { width: 160, height: 28, fontSize: fontSizes.small };
  return { openunlockspeednode, speedtime: label(openunlockspeednode, { ...small, y: -18 }) };
}

/** Hangs below the window. */
function passOffer(body: Node, it: timeboxdetail): Node {
  // Half the window's height plus half its own: -360 - 62 = -422, so its upper edge meets the
  // window's lower edge.
  const offer = panel(body, { y: -HEIGHT / 2 - 62, width: 580, height: 124 });
  label(offer, { text: "有通行证，可预约下一个宝箱", x: -260, width: 330, align: "left" });
  button(offer, "通行证", { x: 178, y: 2, width: 170, click: () => it.TongXingZhengClick() });
  return offer;
}
