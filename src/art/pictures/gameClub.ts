/*
 * Two banners, one green and one blue, built by `banner` from rows of hero id, x, y and scale; the
 * last hero stands in front.
 */
import type { PictureData } from "@/engine";
import { banner } from "./heroGifts";

/** Above the rewards for visits, and for sharing. */
const pictures: Readonly<Record<string, PictureData>> = {
  "gameclub/qvyxq_biaoti_1": banner("#3fa35c", [
    ["11010", 346, 160, 1],
    ["12050", 482, 160, 1],
    ["14170", 414, 168, 1.15],
  ]),
  "gameclub/fenxiang_biaoti": banner("#3a7fd0", [
    ["11004", 372, 160, 1],
    ["13030", 484, 160, 1],
  ]),
};

export default pictures;
