import type { Rows } from ".";

/** Each costs a coin and holds just the heroes it shows, the rarest first. */
const boxes = [
  { Name: "星夜盲盒", CardId: [14010, 13000, 13040, 12000] },
  { Name: "海风盲盒", CardId: [14020, 13050, 13100, 12090] },
  { Name: "花园盲盒", CardId: [14090, 13080, 13020, 12060] },
  { Name: "玩具盲盒", CardId: [14130, 13030, 13010, 12120] },
];

export default {
  BlindBoxTable: boxes.map((box, i) => ({ ...box, ID: i + 1, BlindBoxVoucher: 1 })),
  TipsTable: { MangHeNotEnough: "盲盒币不足，是否前往商店购买？" },
} satisfies Rows;
