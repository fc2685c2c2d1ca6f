/*
 * Builds a pet in one of four stages of growth. The path gives its number and stage; the look
 * supplies the parts, and the stage sets the size and is passed on to tail and finery. Sheets and
 * bone positions share one scale.
 */
import { type Pen, Picture } from "@/engine";
import { boardMovements } from "../movements";
import { finery, type PetLook, petLooks } from "../petLooks";
import { shade } from "../shade";
import { gleam, round, solid } from "../shapes";
import type { SkeletonKind } from "../skeletons";
import { light, shadow } from "../stand";

/** Across, of all sheets. */
const SHEET = 180;
/**
 * Multiplied by the size of the stage: the second look, 0.92, gets 1.38.
 */
const SCALE = 1.5;

/** By how far the pet has grown. */
const sizes = [0.84, 0.92, 1, 1.06];

/** Where the middle of the body is, above the ground. */
const BODY = 42;

function pet({ color, cloth, face, tail, ears, feet }: PetLook, growth: number) {
  const scale = SCALE * (sizes[growth] ?? 1);
  const sheet = (draw: (pen: Pen) => void) =>
    new Picture({
      width: SHEET * scale,
      height: SHEET * scale,
      // Puts the origin in the middle of the sheet, so all parts draw around 0, 0.
      source: (pen) =>
        pen.within((SHEET * scale) / 2, (SHEET * scale) / 2, scale, 0, () => draw(pen)),
    });

  const paws = (pen: Pen) => {
    // Only for looks without feet of their own. They are 8 high to each side and their piece is
    // raised by 8, so they just touch the ground.
    for (const x of [-19, 19]) solid(pen, round(x, 0, 14, 8), shade(color, -0.12), [-8, 8]);
  };
  const body = (pen: Pen) => {
    // The ears come first to stand behind the body, and the finery last to lie over the face.
    ears(pen);
    solid(pen, round(0, 0, 42, 36), color, [-36, 36]);
    gleam(pen, "M-32 -8Q-29 -22 -16 -28");
    face(pen);
    finery(cloth, growth)(pen);
  };

  // The tail hangs on "left" and the body on "head", bone names that the heroes have too, since
  // both use `boardMovements`. "dead" is a second name for the movement `die_0`.
  return {
    bones: {
      ground: {},
      root: {},
      left: { parent: "root", y: BODY * scale },
      flash: { parent: "root", y: BODY * scale, opacity: 0 },
      head: { parent: "root", y: BODY * scale },
    },
    pieces: {
      shadow: { bone: "ground", picture: shadow, scale },
      flash: { bone: "flash", picture: light, scale },
      tail: { bone: "left", picture: sheet(tail(growth)) },
      feet: { bone: "root", picture: sheet(feet ?? paws), y: 8 * scale },
      body: { bone: "head", picture: sheet(body) },
    },
    animations: { ...boardMovements, dead: boardMovements.die_0! },
  };
}

/** "spine/pet/1001_2": the pet, and which of its looks, from 1 on. */
const pets: SkeletonKind = (path) => {
  // The pattern admits only looks 1 to 4, so the growth passed on is 0 to 3 and stays within
  // `sizes`.
  const [, id = "", look = ""] = /^spine\/pet\/(\d+)_([1-4])$/.exec(path) ?? [];
  const own = petLooks[Number(id)];
  return own ? pet(own, Number(look) - 1) : null;
};

export default pets;
