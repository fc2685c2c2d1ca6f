/*
 * Builds the popup that sets an old and a new rank side by side, with a picture between them.
 */
import { fontSizes, palette } from "@/art/style";
import { button, headline, label, picture, popup, strong } from "@/kit";
import { ArenaContestUpTipNode } from "./ArenaContestUpTipNode";

const options = { title: "排名提升", size: [520, 420] } as const;

export default popup(ArenaContestUpTipNode, options, (it, body) => {
  // Adds a fixed caption with a number label below it, and returns only the number, which the
  // component fills in setView.
  const place = (text: string, x: number, color: `#${string}`) => {
    label(body, { ...strong, text, x, y: 98, color: palette.softText });
    return label(body, { ...headline, x, y: 34, color, fontSize: 64 });
  };
  picture(body, "cardDetail/levelUp", { y: 34, scale: 1.6 });
  button(body, "确 定", { y: -132, fontSize: fontSizes.heading, click: () => it.onClickClosed() });
  return {
    lblast: place("原排名", -140, palette.text),
    lbnow: place("现排名", 140, palette.highlight),
  };
});
