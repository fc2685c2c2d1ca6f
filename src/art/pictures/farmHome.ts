/*
 * Paints the room in which the sprites live and the banner that leads to it. The room is put
 * together from the wall and the lights shared with other rooms, and from a window and a bed that
 * are each drawn twice. Both helpers draw around their own origin, so a call only has to say
 * where. The banner reuses the mushroom house, the sprites and the litter of a theme.
 */
import type { Pen, PictureData } from "@/engine";
import { banner } from "../banner";
import { lights, mushroomHouse, walls } from "../farm/rooms";
import { spriteLooks, wholeSprite } from "../farm/sprites";
import { themes } from "../farm/themes";
import { shade } from "../shade";
import { block, round, solid } from "../shapes";
import { palette } from "../style";

const { red, green } = palette;
const WOOD = "#c98449";

/** A round window with a view of the meadow. */
function window(pen: Pen, x: number, y: number): void {
  pen.within(x, y, 1, 0, () => {
    solid(pen, round(0, 0, 54), WOOD, [-54, 54], 3);
    pen.ellipse(0, 0, 43, 43, { fill: "#9fe3ff" });
    pen.path("M-42 8Q0 -8 42 8A43 43 0 0 1 -42 8Z", { fill: "#8fdc5c" });
    // The bars go over the view, and the sill below covers the lower edge of the frame.
    pen.path("M0 -43V43M-43 0H43", { line: WOOD, lineWidth: 7 });
    solid(pen, block(-62, 48, 124, 12, 5), WOOD, [48, 60], 2);
    // Three plants stand on the sill, the middle one of another kind than its neighbours. Should
    // the theme lack one, its place stays empty.
    for (const [i, at] of [-36, 0, 36].entries())
      pen.within(at, 48, 1.1, 0, () => themes[24].litter[i === 1 ? 2 : 1]?.(pen));
  });
}

/** A bed like a nest, for somebody small. */
function bed(pen: Pen, x: number, y: number, color: string): void {
  pen.within(x, y, 1, 0, () => {
    solid(pen, block(-62, -34, 16, 56, 7), WOOD, [-34, 22]);
    solid(pen, block(46, -20, 16, 42, 7), WOOD, [-20, 22]);
    solid(pen, "M-46 -4H46V14H-46Z", WOOD, [-4, 14]);
    solid(pen, round(-30, -8, 18, 11), "#ffffff", [-19, 3]);
    // The blanket starts at x = -22 and the pillow ends at -12, so it has to come later to lie
    // over the pillow.
    solid(pen, "M-22 6Q-24 -20 4 -20Q42 -20 46 6Z", color, [-20, 6]);
  });
}

const ROOM = { width: 580, height: 420 };

function room(pen: Pen): void {
  walls(pen, ROOM.width, ROOM.height, "#ffd9a0");
  solid(pen, "M4 330H576V396Q576 416 556 416H24Q4 416 4 396Z", WOOD, [330, 416]);
  // The gaps between the boards, drawn before the rug and the beds, which cover them.
  for (const y of [352, 376, 398])
    pen.path(`M8 ${y}H572`, { line: shade(WOOD, -0.3), lineWidth: 3 });
  lights(pen, 12, 290, 18, 14);
  lights(pen, 290, 568, 18, 14);
  window(pen, 112, 136);
  window(pen, 468, 136);
  // The darker ellipse is 12 wider on each side and 3 lower than the next, so it shows as the
  // thick edge of the rug.
  pen.ellipse(290, 372, 170, 30, { fill: shade(red, -0.15) });
  pen.ellipse(290, 369, 158, 26, { fill: shade(red, 0.25) });
  pen.ellipse(290, 369, 110, 17, { line: "#fff3da", lineWidth: 5 });
  // The posts end 22 below the given y, at 348, which is on the floor that begins at 330.
  bed(pen, 92, 326, green);
  bed(pen, 488, 326, palette.blue);
}

const sprite = (pen: Pen, kind: keyof typeof spriteLooks, x: number, y: number, size: number) =>
  pen.within(x, y, size, 0, () => wholeSprite(spriteLooks[kind])(pen));

export default {
  "farm/bg/cj_jlbj1": { ...ROOM, source: room },
  "farm/bg/nc_jlbaner": banner({
    width: 580,
    height: 190,
    sky: "#7fd4ff",
    hills: [
      [104, 26, "#a5e37a"],
      [132, -16, "#7fd04f"],
    ],
    scene(pen) {
      pen.ellipse(500, 48, 22, 22, { fill: "#fff3a0" });
      pen.within(34, 22, 1.42, 0, () => mushroomHouse(pen));
      // The sprites come after the house, and the litter after them, since it lies nearest.
      sprite(pen, "default", 214, 136, 0.8);
      sprite(pen, "pond", 288, 148, 0.72);
      sprite(pen, "eye", 366, 138, 0.72);
      sprite(pen, "default", 452, 146, 0.66);
      for (const [x, y, i] of [
        [172, 172, 1],
        [328, 178, 2],
        [520, 166, 1],
        [546, 176, 0],
      ] as const)
        pen.within(x, y, 0.9, 0, () => themes[24].litter[i]?.(pen));
    },
  }),
} satisfies Record<string, PictureData>;
