/*
 * Lays out the pop-up that sells arena fights, with the count of fights, the price in diamonds and
 * the buy button. The returned labels fill the fields of ArenaContestBuyCntNode, and the button
 * calls its onBtnBuy.
 */
import { palette } from "@/art/style";
import { button, heading, inset, label, picture, popup, row, strong } from "@/kit";
import { ArenaContestBuyCntNode } from "./ArenaContestBuyCntNode";

const options = { title: "购买次数", size: [520, 420] } as const;

export default popup(ArenaContestBuyCntNode, options, (it, body) => {
  const counts = row(inset(body, { y: 82, width: 420, height: 80 }), { spacing: 4 });
  label(counts, { ...strong, text: "挑战次数：", color: palette.softText });
  const lbcurCnt = label(counts, heading);
  const lbmaxCnt = label(counts, heading);
  const price = row(body, { y: -14, spacing: 8 });
  picture(price, "ItemIcon/diamond", { width: 52, height: 52 });
  button(body, "购 买", { y: -122, click: () => it.onBtnBuy() });
  return { lbcurCnt, lbmaxCnt, lbdiamond: label(price, heading) };
});
