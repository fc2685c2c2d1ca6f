import type { PictureData } from "@/engine";
import { eggs } from "../farm/eggs";

/** "farm/egg/1" to "farm/egg/6", by the product that hatches from it. */
export default Object.fromEntries(
  eggs.map(({ draw }, i): [string, PictureData] => [
    `farm/egg/${i + 1}`,
    { width: 140, height: 140, source: (pen) => pen.within(70, 80, 1, 0, () => draw(pen)) },
  ]),
);
