/*
 * Makes the item icons of the farm: speed-ups for eggs, sprites, and farm themes shown as glass
 * globes. Small factories hold what the icons of a group share, and the record passes in only a
 * color, a kind or a scene. A globe takes the soil and grass of its theme, so it matches the farm
 * that it stands for.
 */
import type { Color, Pen, PictureData } from "@/engine";
import { eggs } from "../farm/eggs";
import { type SpriteKind, spriteLooks, wholeSprite } from "../farm/sprites";
import { type Theme, themes } from "../farm/themes";
import { mapleTree } from "../farm/trees";
import { lands } from "../lands";
import { rounded } from "../shade";
import { block, gleam, icon, round, sign, solid } from "../shapes";
import { LINE, palette } from "../style";

/* What belongs to the farm among the player's items. */

/** Hatches eggs sooner. */
const speedUp = (color: Color): PictureData =>
  icon((pen) => {
    pen.within(44, 50, 0.84, -6, () => eggs[0].draw(pen));
    // The badge lies over the lower right of the egg and is drawn after it.
    solid(pen, round(70, 70, 22), color, [48, 92]);
    sign(pen, "forward", 70, 70, color, 0.72);
  });

const sprite = (kind: SpriteKind): PictureData =>
  icon((pen) => pen.within(50, 62, 0.84, 0, () => wholeSprite(spriteLooks[kind])(pen)));

/** A landscape under glass. */
const globe = (sky: Color, { grass, soil }: Theme, scene: (pen: Pen) => void): PictureData =>
  icon((pen) => {
    solid(pen, block(20, 76, 60, 18, 7), soil, [76, 94]);
    pen.ellipse(50, 44, 42, 42, { fill: palette.ink });
    pen.ellipse(50, 44, 42 - LINE, 42 - LINE, { fill: rounded(sky, 6, 82, 0.3) });
    // The lower edge is an arc of radius 38 around nearly the same centre as the glass, so the
    // ground fills the bottom of the globe.
    pen.path("M13.5 54Q50 44 86.5 54A38 38 0 0 1 13.5 54Z", { fill: rounded(grass, 48, 82, 0.2) });
    scene(pen);
    gleam(pen, "M20 36Q25 19 40 13", 5);
  });

/**
 * Returns a drawing function rather than drawing, so it can be a whole scene by itself or be
 * called inside a larger one. A land that isn't in the list draws nothing.
 */
const plant = (land: number, x: number, y: number, size: number) => (pen: Pen) =>
  pen.within(x, y, size, 0, () => lands[land]?.plant(pen));

const farm: Readonly<Record<string, PictureData>> = {
  "ItemIcon/hatch_10": speedUp(palette.green),
  "ItemIcon/hatch_20": speedUp(palette.blue),
  "ItemIcon/hatch_30": speedUp(palette.violet),
  "ItemIcon/sprite": sprite("default"),
  "ItemIcon/sprite_default": sprite("default"),
  "ItemIcon/sprite_pond": sprite("pond"),
  "ItemIcon/sprite_eye": sprite("eye"),
  "ItemIcon/farm_meadow": globe("#7fd4ff", themes[24], (pen) => {
    plant(0, 60, 66, 0.62)(pen);
    plant(0, 36, 62, 0.42)(pen);
  }),
  "ItemIcon/farm_beach": globe("#6fdcf5", themes[25], (pen) => {
    // The strip of sea comes first, because the plant stands in front of it.
    pen.path("M12 46H88Q88 52 86 56Q50 48 14 56Z", { fill: "#2fa9e0" });
    plant(3, 54, 70, 0.7)(pen);
  }),
  "ItemIcon/farm_snow": globe("#6f8ff0", themes[26], (pen) => {
    plant(1, 56, 67, 0.62)(pen);
    // Drawn after the plant, so some flakes fall in front of it.
    for (const [x, y] of [
      [28, 30],
      [38, 44],
      [24, 48],
      [76, 28],
      [44, 18],
      [72, 46],
    ] as const) {
      pen.ellipse(x, y, 2.6, 2.6, { fill: "#ffffff" });
    }
  }),
  "ItemIcon/farm_blossom": globe("#ffd3ea", themes[27], plant(5, 52, 68, 0.74)),
  "ItemIcon/farm_autumn": globe("#ffdf9c", themes[28], (pen) => {
    pen.within(54, 70, 0.36, 0, () => mapleTree("#ff8038")(pen));
    pen.within(28, 70, 0.8, 0, () => themes[28].litter[1]?.(pen));
  }),
};

export default farm;
