/*
 * Builds the box in which `Dialogue` tells its texts. The balloon holds three grounds in the same
 * place, one for text and two for pictures, and `Dialogue` makes one of them active for each text.
 * The root covers the screen from its lower left corner, so a touch anywhere reaches it and the
 * balloon's height can be set in screen coordinates.
 */
import { fontSizes, palette, textOutline } from "@/art/style";
import { addNode, type Node, prefab } from "@/engine";
import { everywhere, inset, label, picture, typedText } from "@/kit";
import { Dialogue } from "./Dialogue";

const WIDTH = 610;
const HEIGHT = 170;
/**
 * 30 more than the balloon: the pictures reach 15 beyond it at the top and at the bottom, while
 * `Dialogue` places the balloon by its own 170.
 */
const PICTURE_HEIGHT = 200;

export default prefab(Dialogue, { anchor: [0, 0], edges: everywhere }, (_, root) => {
  // Has no `y` here, since `Dialogue` sets it anew for each text. 320 is the middle of a screen
  // 640 wide.
  const balloon = addNode(root, { x: 320, width: WIDTH, height: HEIGHT });
  const textNode = addGround(balloon, HEIGHT);
  // Hangs on the text's ground, so it goes when a picture is shown instead.
  const face = inset(textNode, { x: -222, width: 128, height: 128 });
  picture(face, "card/11010", { width: 118, height: 118 });
  return {
    balloon,
    textNode,
    content: typedText(textNode, { x: -140, width: 420, align: "left", fontSize: 26 }),
    mergePicture: addMerging(balloon),
    bossPicture: addBoss(balloon),
    lbl_auto_closed: addGoOn(balloon),
  };
});

/** It leaves touches to the dialogue. */
const addGround = (balloon: Node, height: number): Node =>
  picture(balloon, "UI/panel", { width: WIDTH, height, fit: "sliced" }).node;

/** On a ground of its own, since anything may lie below the balloon. */
function addGoOn(balloon: Node): Node {
  // The centre is at -105 and the top at -87, which is 2 below the balloon's edge at -85. The
  // ground is what gets returned, so switching it off hides the label too.
  const ground = inset(balloon, { y: -HEIGHT / 2 - 20, width: 180, height: 36 });
  label(ground, { text: "点击屏幕继续", fontSize: fontSizes.small });
  return ground;
}

const caption = { y: -62, bold: true, outline: textOutline, color: palette.highlight } as const;

function addMerging(balloon: Node): Node {
  const ground = addGround(balloon, PICTURE_HEIGHT);
  // The cards stand at -200 and -60, and the plus sign at -130 is halfway between them.
  for (const x of [-200, -60]) {
    const card = inset(ground, { x, y: 22, width: 112, height: 112 });
    picture(card, "card/11010", { width: 100, height: 100 });
  }
  const sign = { fontSize: 50, bold: true, outline: textOutline, y: 22 } as const;
  label(ground, { ...sign, text: "+", x: -130 });
  label(ground, { ...sign, text: "=", x: 24 });
  const prize = picture(ground, "Guide/light", { x: 150, y: 22, width: 170, height: 170 }).node;
  label(prize, { text: "?", fontSize: 64, bold: true, outline: textOutline, y: 8 });
  for (const x of [-16, 16]) picture(prize, "fight/star", { x, y: -36, width: 30, height: 30 });
  // `y` has to come after the spread to win over the caption's -62.
  label(ground, { ...caption, text: "把相同的英雄拖到一起，合成更强的英雄！", y: -70 });
  return ground;
}

function addBoss(balloon: Node): Node {
  const ground = addGround(balloon, PICTURE_HEIGHT);
  picture(ground, "enemy/101", { x: -205, width: 150, height: 150 });
  label(ground, {
    text: "首领来了！",
    x: -110,
    y: 44,
    align: "left",
    fontSize: fontSizes.title,
    bold: true,
    color: palette.bad,
    outline: textOutline,
  });
  // Starts at -110 and is 390 wide, so it ends at 280, within the ground's right edge at 305.
  label(ground, {
    text: "它很耐打，走到终点会夺走两颗心。\n集中火力打倒它！",
    x: -110,
    y: -28,
    width: 390,
    align: "left",
  });
  return ground;
}
