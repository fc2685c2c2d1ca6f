import type { PictureData } from "@/engine";
import { icon } from "../shapes";
import { palette } from "../style";

/* The page of heroes and decks. */

const up = "M50 8L88 48H64V92H36V48H12Z";

const pictures: Readonly<Record<string, PictureData>> = {
  /** Which way a list is sorted. */
  "deck/ascending": icon((pen) => {
    pen.path(up, { line: palette.ink, lineWidth: 24 });
    pen.path(up, { fill: "#ffffff" });
  }, 24),
};

export default pictures;
