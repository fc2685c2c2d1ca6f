/*
 * Sample scenes that show the farm's pictures and skeletons by themselves. The default export maps
 * the name of a sample to a function that fills the scene it is given. Landscapes share one maker,
 * while the remaining scenes place their parts by hand. Backgrounds are added before the figures
 * that stand in front of them.
 */
import type { Samples } from "@/dev/samples";
import { addNode, type Node } from "@/engine";
import { figure, picture } from "@/kit";

const MIDDLE = { x: 320, y: 568 } as const;

const looks = ["default", "pond", "eye"] as const;

/**
 * Hands back a drawer instead of drawing at once, so that its result can stand as an entry of the
 * export or be called on a scene that goes on to add more, as `full` does.
 */
const landscape =
  (name: string, behind = "") =>
  (scene: Node): void => {
    if (behind) picture(scene, `farm/farmSkin/${behind}`, MIDDLE);
    figure(scene, `spine/farm/skin/${name}`, MIDDLE).play("idle", true);
  };

/**
 * Pairs of name and drawer, which Object.fromEntries turns into samples below: hour 3 becomes
 * `snow 3`, falling before `nc_qhzy_tu_3`.
 */
const hours = [1, 2, 3, 4, 5].map((hour) => [
  `snow ${hour}`,
  landscape("snow", `nc_qhzy_tu_${hour}`),
]);

export default {
  sprites(scene) {
    picture(scene, "farm/bg/nc_bj", MIDDLE);
    for (const [i, look] of looks.entries()) {
      const x = 110 + 210 * i;
      const [one, many] = [`spine/farm/sprite/${look}_one`, `spine/farm/sprite/${look}_many`];
      figure(scene, one, { x, y: 940, scale: 2.6 }).play("idle", true);
      figure(scene, one, { x, y: 840 }).play("idle", true);
      figure(scene, one, { x, y: 620, scale: 2 }).play("idle2", true);
      figure(scene, many, { x, y: 500 }).play("idle", true);
      figure(scene, many, { x, y: 350 }).play("idle2", true);
    }
  },
  /** As much as a farm ever has to move. */
  full(scene) {
    landscape("blossom")(scene);
    for (let i = 0; i < 6; i++) {
      // Two columns and three rows: i = 3 gives x = 140 + 280 = 420 and y = 766 - 214 = 552.
      const cell = addNode(scene, { x: 140 + (i % 2) * 280, y: 766 - Math.floor(i / 2) * 214 });
      picture(cell, "farm/farmSkin/ground_27");
      picture(cell, "farm/slot/nest", { y: 4 });
      figure(cell, "spine/farm/sprite/default_many", { y: 4 }).play("idle", true);
      for (let pile = 0; pile < 10; pile++) {
        // Ten places 30 apart, from -135 to 135, even about the middle of the cell.
        const place = { x: -135 + 30 * pile, y: -78 };
        figure(cell, "spine/farm/sprite/default_one", place).play("idle", true);
      }
    }
  },
  beach: landscape("beach"),
  blossom: landscape("blossom"),
  autumn: landscape("autumn"),
  ...Object.fromEntries(hours),
  rooms(scene) {
    picture(scene, "farm/bg/cj_sgbj1", { x: 320, y: 960 });
    picture(scene, "farm/bg/cj_shangren", { x: 470, y: 972, scale: 0.85 });
    picture(scene, "farm/bg/cj_jlbj1", { x: 320, y: 570 });
    picture(scene, "farm/bg/nc_jlbaner", { x: 320, y: 230 });
  },
  "lucky cat"(scene) {
    for (const [path, y] of [
      ["zcm_bg1", 860],
      ["zcm_bg2", 860],
      ["zcm_dianzi", 706],
    ] as const)
      picture(scene, `farm/farmStore/${path}`, { x: 320, y });
    const cat = figure(scene, "spine/farm/zhaocaimao/zhaocaimao", { x: 320, y: 820, scale: 1.9 });
    cat.play("idle", true);
    const inside = { y: -42, scale: 0.27 };
    figure(cat.node, "spine/farm/sprite/default_many", inside).play("idle", true);
  },
} satisfies Samples;
