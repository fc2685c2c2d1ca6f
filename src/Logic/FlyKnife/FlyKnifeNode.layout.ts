/*
 * Lays out the event's window and hands FlyKnifeMain the nodes it declares. The main page holds a
 * banner, a strip of days and two tabs, over a room that the rewards and the gifts share. The
 * stage is built beside that page under the same root, so either can be hidden without the other.
 * Clicks are closures that call the window's own methods.
 */
import { fontSizes } from "@/art/style";
import { addNode, addPart, type Node, prefab } from "@/engine";
import {
  button,
  everywhere,
  headline,
  iconButton,
  inset,
  label,
  list,
  picture,
  redDot,
  richText,
  row,
  scrollArea,
  simpleItem,
  strong,
  tab,
  tabBar,
  window,
} from "@/kit";
import { banner, ROW, rewardStates, timeLeft } from "@/Logic/Activity/window/activityPage.part";
import { giftBagRow } from "@/Logic/Activity/window/giftBagRow.part";
import { FlyKnifeAwardCell } from "./FlyKnifeAwardCell";
import { FlyKnifeGiftCell } from "./FlyKnifeGiftCell";
import { FlyKnifeMain } from "./FlyKnifeMain";
import { flyKnifeStage } from "./stage.part";

/**
 * Counted from 1, as onTouchDay expects; the toggles and red dots made from it are looked up from
 * 0.
 */
const DAYS = [1, 2, 3, 4, 5, 6, 7];
/**
 * Used twice: for the three rows and for the three item slots in each.
 */
const STARS = [1, 2, 3];
/** Of the rewards and the gifts. */
const ROOM = { y: -180, height: 588 } as const;
const STAR_ROW = { width: ROW.width, height: 188 } as const;

/**
 * Made once here and handed to the window, which gives it to the gift list as the pattern for its
 * rows.
 */
const giftPrefab = prefab(FlyKnifeGiftCell, ROW, giftBagRow);

function starRow(parent: Node, star: number): FlyKnifeAwardCell {
  // Rows are 200 apart with the second in the middle: star 1 lies at 200, star 2 at 0 and star 3
  // at -200.
  const place = { ...STAR_ROW, y: (2 - star) * (STAR_ROW.height + 12) };
  return addPart(parent, FlyKnifeAwardCell, place, (it, root) => {
    inset(root, STAR_ROW);
    // The title, stars and state buttons share this edge, measured from half the row's width so
    // that it follows if ROW changes.
    const left = 100 - ROW.width / 2;
    const stars = row(root, { x: left, y: 68, spacing: 2 });
    const size = { width: 34, height: 34 } as const;
    for (let i = 0; i < star; i++) picture(stars, "FlyKnife/star", size);
    const shelf = row(root, { x: 92, y: 14, spacing: 14 });
    // All three slots are made up front; the cell hides those without a reward when it is filled.
    return {
      lbTitle: richText(root, { ...strong, x: left, y: 20 }),
      items: STARS.map(() => simpleItem(shelf, { size: 108 })),
      ...rewardStates(it, root, { go: "开始", x: left, y: -50 }),
    };
  });
}

export default prefab(FlyKnifeMain, { edges: everywhere }, (it, root) => {
  const main = addNode(root, { edges: everywhere });
  const body = window(main, { title: "飞刀", size: [624, 1060], close: () => it.onClickClosed() });
  const top = addNode(body, { y: 42 });
  const head = banner(top, "Activity/flyKnife");
  label(head, { ...headline, text: "每日飞刀", x: 20, y: 38 });
  const rank = { x: 206, y: 30, width: 132, height: 66, fontSize: fontSizes.text } as const;
  button(head, "排行榜", { ...rank, color: "blue", click: () => it.onClickRank() });

  const strip = { y: 238, width: 500, height: 76 } as const;
  const scrollView = scrollArea(body, { ...strip, kind: "row", spacing: 8 });
  // The days go into the scroll area's content, not the body, so that they move with it.
  const days = tabBar(scrollView.content);
  const toggles = DAYS.map((day) =>
    tab(days, `第${day}天`, { width: 118, height: 68, click: () => it.onTouchDay(day) }),
  );
  // The side is -1 or 1 and sets both place and direction: at -1 the arrow sits at -277 and the
  // negative x scale mirrors the picture.
  const arrow = (side: number) =>
    iconButton(body, "UI/arrow", {
      x: 277 * side,
      y: strip.y,
      scale: [0.7 * side, 0.7],
      click: () => scrollView.scrollTo(side > 0 ? "right" : "left", 0.3),
    }).node;

  const tabs = tabBar(body, { y: 154 });
  // Both pages take the same room, and the tab handlers keep one of them shown at a time.
  const xl = addNode(body, ROOM);
  const lb = addNode(body, ROOM);
  // The order of the toggles, dots and rows matters: the window matches them by index to days and
  // stars.
  return {
    main,
    stage: flyKnifeStage(root),
    xl,
    lb,
    togStars: tab(tabs, "星级奖励", { width: 200, click: () => it.onXLClick() }),
    togGifts: tab(tabs, "特惠礼包", { width: 200, click: () => it.onGiftClick() }),
    giftList: list(lb, { width: ROW.width, height: ROOM.height, spacing: 8 }),
    giftPrefab,
    timeleft: timeLeft(head, { x: 120, y: -34 }),
    days: toggles,
    reds: toggles.map(({ node }) => redDot(node, { x: 48, y: 22, z: 1, active: false }).node),
    awards: STARS.map((star) => starRow(xl, star)),
    scrollView,
    left: arrow(-1),
    right: arrow(1),
  };
});
