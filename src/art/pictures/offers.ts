import type { Pen, PictureData } from "@/engine";
import { gleam, icon, round, sign, solid } from "../shapes";
import { palette } from "../style";

/** What stands at the head of an offer. */

function coin(pen: Pen): void {
  solid(pen, round(50, 50, 42), palette.yellow, [8, 92], 5);
  pen.path(round(50, 50, 32), { line: "#c98200", lineWidth: 3 });
  pen.text("1元", 50, 51, 30, { fill: "#ffffff", line: "#a05a00", lineWidth: 6 });
  gleam(pen, "M20 36Q28 18 46 14", 4);
}

function bag(pen: Pen): void {
  solid(pen, "M20 38Q8 92 50 92T80 38Z", palette.violet, [38, 92]);
  solid(pen, "M26 20L38 34H62L74 20Q50 8 26 20Z", palette.violet, [10, 36]);
  solid(pen, "M24 32H76V42H24Z", palette.yellow, [32, 42]);
  sign(pen, "star", 50, 66, palette.violet, 0.9);
  gleam(pen, "M26 56Q24 72 32 80", 4);
}

/** A card with a crown on it. */
function legend(pen: Pen): void {
  solid(pen, "M24 14H76V90H24Z", palette.yellow, [14, 90], 4);
  solid(pen, "M31 21H69V83H31Z", "#8a5bd6", [21, 83]);
  sign(pen, "crown", 50, 50, palette.orange, 0.8);
  gleam(pen, "M36 28V52", 4);
}

const offers: Readonly<Record<string, PictureData>> = {
  "offer/oneYuan": icon(coin, 170),
  "offer/bag": icon(bag, 180),
  "offer/legend": icon(legend, 190),
};

export default offers;
