/*
 * Puts sounds, moving numbers, typed text and backgrounds on a scene to be tried out. The samples
 * for numbers and text keep their effect in a `start` function, which runs once at the beginning
 * and again with each click on the button. The background sample goes on by itself through the
 * components added to its nodes.
 */
import { palette } from "@/art/style";
import type { Samples } from "@/dev/samples";
import { type Node, runAction, screen } from "@/engine";
import { button, label, panel, picture, richText } from "@/kit";
import { createActionLable, ScrollNum, setTextWithAction } from "@/Logic/Utils/GameUtils";
import { InfiniteBg } from "@/Logic/Utils/InfiniteBg";
import { TextPrinter } from "@/Logic/Utils/NewAction";
import { RotateNode } from "@/Logic/Utils/RotateNode";
import { PlaySound } from "@/Logic/Utils/Sound";
import { tab } from "@/Table/table_gen";

const center = { x: screen.width / 2, y: screen.height / 2 };

/**
 * Gives a sample a panel in the middle of the screen; what is put on it is placed relative to the
 * panel, hence the negative `y` of the buttons.
 */
function board(scene: Node): Node {
  return panel(scene, { ...center, width: 560, height: 560 });
}

export default {
  /** Each button clicks, too. */
  sounds(scene) {
    const { SoundTable } = tab.Data;
    for (const [i, { Key }] of SoundTable.entries()) {
      // Two columns, filled row by row from the top: the first sound is at 170, 1000 and the
      // fourth at 470, 900.
      const place = { x: i % 2 === 0 ? 170 : 470, y: 1000 - 100 * Math.floor(i / 2), width: 280 };
      button(scene, Key, { ...place, click: () => PlaySound(Key) });
    }
  },

  "counting numbers"(scene) {
    const frame = board(scene);
    const rolled = label(frame, { y: 180, fontSize: 40, color: palette.highlight });
    const counted = label(frame, { y: 100, fontSize: 40, color: palette.good });
    const start = () => {
      ScrollNum(rolled, 2, 12345, 0);
      setTextWithAction(counted.node, 0, -30, 1);
      createActionLable(frame, { x: 0, y: 0 }, false, true, false, false);
    };
    button(frame, "再来一次", { y: -180, click: start });
    start();
  },

  "typed text"(scene) {
    const frame = board(scene);
    // Half of 480 to the left, the texts start 40 inside the edge of the 560 wide panel. `as
    // const` keeps "left" and "top" from widening to plain strings, which the labels' options
    // would not take.
    const place = { width: 480, align: "left", valign: "top", x: -240 } as const;
    const rich = richText(frame, { ...place, y: 200 });
    const plain = label(frame, { ...place, y: 20 });
    const start = () => {
      const text =
        "欢迎来到<color=#ffe14d>召唤师</color>的世界！先把<size=34>同样的英雄</size>合在一起吧。";
      runAction(rich.node, new TextPrinter(3, text));
      // The same action runs on a label without markup, for comparison with the rich text above.
      runAction(plain.node, new TextPrinter(3, "没有标记的文字也一样，一个字一个字地出现。"));
    };
    button(frame, "再来一次", { y: -180, click: start });
    start();
  },

  "animated background"(scene) {
    const { width, height } = screen;
    picture(scene, "UI/pattern", { ...center, width, height, fit: "tiled" }).node.add(InfiniteBg);
    const wheel = picture(scene, "StartScene/rays", center).node;
    // Both blocks are children of the wheel, so they go round with it when `RotateNode` turns it.
    picture(wheel, "StartScene/block_0", { x: 200 });
    picture(wheel, "StartScene/block_1", { x: -200 });
    wheel.add(RotateNode);
  },
} satisfies Samples;
