import type { Color, PictureData } from "@/engine";
import { shade } from "../shade";
import { gleam, icon, round, type Sign, sign, solid } from "../shapes";
import { palette } from "../style";

/** A shield with a sign on a round field. */
const badge = (color: Color, what: Sign): PictureData =>
  icon((pen) => {
    solid(pen, "M50 6L88 18V48Q86 78 50 92Q14 78 12 48V18Z", color, [6, 92], 4);
    pen.path(round(50, 47, 27), { fill: shade(color, -0.3) });
    sign(pen, what, 50, 47, color, 0.95);
    gleam(pen, "M22 26L42 19", 5);
  });

const pictures: Readonly<Record<string, PictureData>> = {
  /** Of the tournament. */
  "ItemIcon/icon_dfjfda": badge(palette.violet, "crown"),
  /** Of the arena. */
  "ItemIcon/tb_leitaijifen_da": badge(palette.red, "sword"),
};

export default pictures;
