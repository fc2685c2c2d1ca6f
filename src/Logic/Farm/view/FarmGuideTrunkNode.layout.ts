/*
 * Builds the guide pop-up and hands its parts to FarmGuideTrunkNode, which decides what shows.
 * Each entry of the page list pairs a text with a function that draws the picture above it. The
 * prefab runs all these functions while it builds, so turning a page later only switches nodes on
 * and off. The entries must keep the order of the titles in FarmGuideTrunkNode, since both are
 * picked by the same page index.
 */
import { addNode, type Node, prefab } from "@/engine";
import {
  button,
  everywhere,
  figure,
  headline,
  iconButton,
  inset,
  label,
  panel,
  picture,
  remark,
} from "@/kit";
import { FarmGuideTrunkNode } from "./FarmGuideTrunkNode";

const PAGE = { width: 500, height: 470 } as const;

/** What a page shows, above its text. */
const pages: readonly { text: string; show(at: Node): void }[] = [
  {
    text: "在空巢穴里放入精灵蛋，孵化后一键收获精灵",
    show(at) {
      picture(at, "farm/farmSkin/ground_24", { y: -20 });
      picture(at, "farm/slot/nest", { y: -16 });
      picture(at, "farm/egg/3", { y: 26 });
      // Added after the egg and at the nest's own position, so that the egg sits between the back
      // and the front of the nest.
      picture(at, "farm/slot/nest_front", { y: -16 });
    },
  },
  {
    text: "精灵会跑出巢穴，去好友的孵化基地捡一捡吧",
    show(at) {
      picture(at, "farm/farmSkin/ground_24", { y: -20 });
      // The remainder staggers the sprites without a second list: x of -130, -40, 50 and 140 gives
      // y of -10, 0, 10 and 0.
      for (const x of [-130, -40, 50, 140])
        figure(at, "spine/farm/sprite/default_one", { x, y: x % 20 }).play("idle", true);
    },
  },
  {
    text: "翻一翻好友的精灵蛋，让它们更快孵化",
    show(at) {
      picture(at, "farm/egg/5", { scale: 1.3, angle: 14 });
      picture(at, "farm/slot/flip_hint", { x: 90, y: 70 });
    },
  },
  {
    text: "用精灵在精灵屋换取想要的英雄卡牌",
    show(at) {
      figure(at, "spine/farm/sprite/default_many", { x: -100 }).play("idle", true);
      label(at, { ...headline, text: "→", x: 26 });
      picture(at, "UI/card_back", { x: 120, width: 120, height: 120 });
    },
  },
];

export default prefab(FarmGuideTrunkNode, { edges: everywhere }, (it, root) => {
  const sheet = panel(root, { width: 580, height: 640 });
  const folder = addNode(sheet, { y: -26 });
  const turn = (side: 1 | -1, click: () => void) =>
    iconButton(sheet, "UI/arrow", { x: 254 * side, y: -26, scale: [side, 1], click });
  return {
    title: label(sheet, { ...headline, y: 258 }),
    pages: pages.map(({ text, show }, i) => {
      // A falling z puts the first page on top, as the component expects: it switches off the
      // pages before the current one to uncover the next.
      const page = inset(folder, { ...PAGE, z: -i });
      show(addNode(page, { y: 50 }));
      label(page, { text, y: -150, width: 400, height: 70 });
      return page;
    }),
    left: turn(-1, () => it.onLeft()),
    right: turn(1, () => it.onRight()),
    tip: label(sheet, { ...remark, y: -232, text: "现在就去看看吧" }).node,
    confirm: button(sheet, "知道了", { y: -330, click: () => it.onClick() }),
    close: iconButton(sheet, "UI/close", { x: 270, y: 300, click: () => it.onClick() }),
  };
});
