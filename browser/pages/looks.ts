/*
 * Lays out one star picture in several variants, and below it lines of text in different styles,
 * to be judged by eye. The default export is what start.ts calls, after startView, when the
 * address ends in #looks. All stars share a single Picture; size, angle, color and the like are
 * set on each node.
 */
import { Node, Picture, runScene, screen, Sprite } from "@/engine";
import { addNode } from "@/engine/layout";
import { Label } from "@/engine/widget/Label";

export default function show(): void {
  const scene = new Node("looks");
  // With the anchor in the corner, places count from the bottom left of the stage, so y 1000 is
  // near the top.
  scene.setAnchor(0, 0);
  scene.setSize(screen.width, screen.height);
  const star = new Picture({
    width: 80,
    height: 80,
    source: (pen) => {
      pen.box(2, 2, 76, 76, 16, { fill: { from: [0, 0], to: [0, 80], colors: ["#ffd34d", "#ff8a3d"] }, line: "#5a2d0c", lineWidth: 4 });
      pen.text("塔", 40, 40, 44, { fill: "#ffffff", line: "#5a2d0c", lineWidth: 6 });
    },
  });
  const add = (x: number, y: number) => {
    const node = addNode(scene, { x, y });
    node.add(Sprite).picture = star;
    return node;
  };
  add(60, 1000);
  add(160, 1000).angle = 20;
  const big = add(300, 1000); big.setSize(160, 160);
  add(450, 1000).grey = true;
  add(550, 1000).color = "#80ff80";
  add(60, 880).scaleX = -1;
  // The half-sized child sets no opacity of its own, so it shows how a parent's fading reaches its
  // children.
  const parent = add(160, 880); parent.opacity = 120; 
  const child = addNode(parent, { x: 40, y: 40 }); child.add(Sprite).picture = star; child.setScale(0.5);
  const text = (y: number, words: string, style: object, color = "#ffffff") => {
    const node = addNode(scene, { x: 320, y });
    const label = node.add(Label);
    label.setStyle(style);
    label.text = words;
    node.color = color;
  };
  text(760, "你好，世界 Hello 1234567890", { fontSize: 28 });
  text(700, "开始游戏 Start!", { fontSize: 40, bold: true, outline: { color: "#5a2d0c", width: 3 } }, "#ffe680");
  text(640, "Italic 斜体 underline 下划线", { fontSize: 24, italic: true, underline: true }, "#80c0ff");
  text(590, "小字 small text 12,345", { fontSize: 16 });
  runScene(scene);
}
