/*
 * Two scenes that put the engine's ways of showing a node side by side, one for pictures and one
 * for texts. `show` and `write` each make a node, hand it its content and return it, so a caller
 * can go on to set greyness, clipping, scale or children on it. The pictures all come from the one
 * `tile`, so differences between them stem from the node's options or the sprite's fit.
 */
import type { Samples } from "@/dev/samples";
import { addNode, Drawing, Label, type Node, type NodeOptions, Picture, Sprite } from "@/engine";
import type { PictureLook } from "@/engine/Look";
import type { TextStyle } from "@/engine/widget/TextWidget";

/* Every way in which a node can show something. */

const tile = new Picture({
  width: 80,
  height: 80,
  borders: [20, 20, 20, 20],
  // The line is 4 wide and runs along a box inset by 2, so it just reaches the edges at 0 and 80.
  // A radius of 16 keeps the round corners within the borders of 20, out of the middle that gets
  // stretched when sliced.
  source: (pen) => {
    pen.box(2, 2, 76, 76, 16, {
      fill: { from: [0, 0], to: [0, 80], colors: ["#ffd34d", "#ff8a3d"] },
      line: "#5a2d0c",
      lineWidth: 4,
    });
    pen.text("塔", 40, 40, 44, { fill: "#ffffff", line: "#5a2d0c", lineWidth: 6 });
  },
});

function show(parent: Node, options: NodeOptions, fit: PictureLook["fit"] = "stretched"): Node {
  // The options come last, so a width or height among them replaces the 80 by 80.
  const node = addNode(parent, { width: 80, height: 80, ...options });
  const sprite = node.add(Sprite);
  sprite.picture = tile;
  sprite.fit = fit;
  return node;
}

function write(
  parent: Node,
  y: number,
  text: string,
  color: string,
  style: Partial<TextStyle>,
): Node {
  const label = addNode(parent, { x: 320, y, color }).add(Label);
  label.setStyle(style);
  label.text = text;
  return label.node;
}

const outline = { color: "#5a2d0c", width: 3 };

export default {
  pictures(scene) {
    show(scene, { x: 60, y: 1000 });
    show(scene, { x: 160, y: 1000, angle: 20 });
    show(scene, { x: 260, y: 1000, scale: [-1, 1] });
    show(scene, { x: 360, y: 1000 }).grey = true;
    show(scene, { x: 460, y: 1000, color: "#80ff80" });
    const faded = show(scene, { x: 560, y: 1000, opacity: 120 });
    show(faded, { x: 20, y: -20, scale: 0.5 });

    // At 180 by 120 the tile is stretched 2.25 times across but 1.5 times up. Sliced, borders of
    // 20 leave a middle of 140 by 80; tiled, it fits 2.25 times by 1.5 times.
    const wide = { y: 860, width: 180, height: 120 };
    show(scene, { ...wide, x: 110 });
    show(scene, { ...wide, x: 310 }, "sliced");
    show(scene, { ...wide, x: 510 }, "tiled");

    const center = [0.5, 0.5] as const;
    show(scene, { x: 60, y: 720 }, { shape: "horizontal", start: 0, range: 0.6, center });
    show(scene, { x: 160, y: 720 }, { shape: "vertical", start: 0, range: 0.6, center });
    // Both of these start at 0.25, but their ranges have opposite signs: one ends at -0.05, the
    // other at 0.85.
    show(scene, { x: 260, y: 720 }, { shape: "radial", start: 0.25, range: -0.3, center });
    show(scene, { x: 360, y: 720 }, { shape: "radial", start: 0.25, range: 0.6, center });
    show(scene, { x: 460, y: 720 }, { shape: "radial", start: 0, range: 0.1, center: [0, 0] });
    // `show` puts a sprite on the node it returns, so the lookup can't come back empty.
    show(scene, { x: 560, y: 720 }).get(Sprite)!.effect = { name: "scroll", time: 0.3 };

    const frame = show(scene, { x: 110, y: 570, width: 180, height: 120, angle: 10 });
    frame.clips = true;
    // A clip within a turned clip. The red tile is as large as `inner` but 40 to its side, so half
    // of it lies outside.
    const inner = show(frame, { x: 80, y: 40 });
    inner.clips = true;
    show(inner, { x: 40, color: "#ff0000" });

    const drawing = addNode(scene, { x: 310, y: 570 }).add(Drawing);
    drawing.rectangle(-70, -50, 140, 100, { line: "#ff4040", lineWidth: 4 }, 16);
    // The last two digits of the fill are its alpha: 80 in hex is 128 of 255, about half.
    drawing.rectangle(-50, -30, 60, 60, { fill: "#4040ff80" });
    drawing.stroke([-60, -40, 0, 40, 60, -40], { line: "#40ff40", lineWidth: 6 });

    const piece = { picture: tile, x: 0, y: 0, scaleX: 1, scaleY: 1, angle: 0, opacity: 255 };
    const arm = { ...piece, x: 50, y: 30, scaleX: 0.5, scaleY: 0.5, angle: 30 };
    // The other arm is a mirror image: x, the horizontal scale and the angle change sign, while y
    // and the vertical scale stay as they are in `arm`.
    const pieces = [piece, arm, { ...arm, x: -50, scaleX: -0.5, angle: -30, opacity: 128 }];
    addNode(scene, { x: 510, y: 570 }).look = { kind: "figure", pieces };
  },

  texts(scene) {
    write(scene, 900, "你好，世界 Hello 1234567890", "#1f1a4a", { fontSize: 28 });
    write(scene, 840, "开始游戏 Start!", "#ffe680", { fontSize: 40, bold: true, outline });
    write(scene, 780, "斜体 italic 下划线", "#1f1a4a", { italic: true, underline: true });
    write(scene, 740, "小字 small text 12,345", "#1f1a4a", { fontSize: 16 });
    write(scene, 700, "+12,345", "#ff8080", { fontSize: 32, bold: true, outline });
    write(scene, 650, "灰色 grey", "#ff8080", { outline }).grey = true;
    // Size 16 at a scale of 3 is as large as size 48, which shows how sharp enlarged text stays.
    write(scene, 580, "大 Large", "#1f1a4a", { fontSize: 16 }).setScale(3);
  },
} satisfies Samples;
