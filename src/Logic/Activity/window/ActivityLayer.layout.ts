/*
 * Builds the activities' window: a row of tabs that scrolls between two arrows, and below it the
 * room for a page. The tab is handed over as a prefab, which `ActivityLayer` instantiates for each
 * activity; the pages are loaded into `content` later.
 */
import { addNode, prefab, Toggle } from "@/engine";
import { picture, popup, redDot, scrollArea } from "@/kit";
import { ActivityLayer } from "./ActivityLayer";
import { ActivityToggle } from "./ActivityToggle";
import { PAGE } from "./activityPage.part";

const TAB = { width: 112, height: 112 } as const;
const ICON = { width: 96, height: 96 } as const;
/** Of the strip of tabs. */
const TOP = 414;

const actToggle = prefab(ActivityToggle, TAB, (it, root) => {
  const toggle = addNode(root, TAB).add(Toggle);
  // Each look of the tab has its own icon as a child, so that icon and background show and hide
  // together.
  const blank = picture(toggle.node, "UI/tab", { ...TAB, fit: "sliced" }).node;
  const mark = picture(toggle.node, "UI/tab_on", { ...TAB, fit: "sliced" }).node;
  Object.assign(toggle, { blank, mark, onClick: () => it.onClick() });
  return {
    toggle,
    actIcon: picture(blank, "UI/popImg", ICON),
    checkIcon: picture(mark, "UI/popImg", ICON),
    reddotNode: redDot(root, { x: 46, y: 44, z: 1 }).node,
  };
});

export default popup(ActivityLayer, { title: "精彩活动", size: [624, 1080] }, (_, body) => {
  // One picture serves both sides; the negative x scale mirrors it for the left.
  const arrow = { y: TOP, width: 26, height: 36 } as const;
  return {
    topScroll: scrollArea(body, { kind: "row", y: TOP, width: 540, height: 120, spacing: 8 }),
    content: addNode(body, { y: -66, ...PAGE }),
    left: picture(body, "UI/arrow", { ...arrow, x: -290, scale: [-1, 1] }).node,
    right: picture(body, "UI/arrow", { ...arrow, x: 290 }).node,
    actToggle,
  };
});
