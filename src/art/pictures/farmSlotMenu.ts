import type { PictureData } from "@/engine";
import { eggs } from "../farm/eggs";
import { block, cord, gleam, icon, round, solid } from "../shapes";
import { palette } from "../style";

/* What can be done with an egg. */
export default {
  /** A shovel, stuck into the soil. */
  "farm/slot/clear": icon((pen) => {
    solid(pen, "M8 92Q14 70 38 70Q66 66 78 92Z", "#a3683c", [66, 92]);
    pen.within(50, 44, 1, 34, () => {
      cord(pen, "M0 -34V14", "#c98449", 9);
      solid(pen, block(-15, -46, 30, 13, 6), palette.red, [-46, -33]);
      solid(pen, "M-19 8H19V24Q18 42 0 52Q-18 42 -19 24Z", "#c4cfe8", [8, 52]);
      gleam(pen, "M-10 16V28");
    });
  }),
  /** A closer look at an egg. */
  "farm/slot/detail": icon((pen) => {
    cord(pen, "M68 68L88 88", palette.orange, 14);
    solid(pen, round(44, 44, 38), "#c4cfe8", [6, 82]);
    pen.ellipse(44, 44, 29, 29, { fill: "#8fe0ff" });
    pen.within(44, 46, 0.46, 8, () => eggs[0]?.draw(pen));
    gleam(pen, "M22 38Q25 25 36 21");
  }),
} satisfies Record<string, PictureData>;
