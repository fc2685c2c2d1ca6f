/*
 * Lays out the enemy handbook: a popup with two tabs over two lists that share one place. Both
 * kinds of cell get their common parts from enemyParts, and a boss cell adds a second name. Tabs
 * call the handlers of EnemyInfo, which also receives the cell prefabs to fill the lists with.
 */
import { palette } from "@/art/style";
import { addNode, type Node, prefab, Sprite } from "@/engine";
import { heading, inset, label, list, popup, remark, tab, tabBar } from "@/kit";
import { EnemyInfo } from "./EnemyInfo";
import { EnemyBossInfoCell, EnemyInfoCell } from "./EnemyInfoCell";

const WIDTH = 540;
const LEFT = -88;

/** With the heights of the name and of what is told of it. */
function enemyParts(root: Node, top: number, detail: number) {
  inset(root, { width: root.width, height: root.height });
  return {
    spinenode: addNode(root, { x: -184 }).add(Sprite),
    icon: addNode(root, { x: 232, y: top, width: 48, height: 48 }).add(Sprite),
    name1: label(root, { ...heading, x: LEFT, y: top, align: "left" }),
    detail: label(root, { x: LEFT, y: detail, width: 340, height: 96, align: "left" }),
  };
}

const enemyCell = prefab(EnemyInfoCell, { width: WIDTH, height: 160 }, (_, root) =>
  enemyParts(root, 34, -20),
);

/**
 * The taller cell makes room for name2 at 26, between the name at 62 and the details at -30.
 */
const bossCell = prefab(EnemyBossInfoCell, { width: WIDTH, height: 190 }, (_, root) => ({
  ...enemyParts(root, 62, -30),
  name2: label(root, { ...remark, x: LEFT, y: 26, align: "left", color: palette.highlight }),
}));

export default popup(EnemyInfo, { title: "敌人图鉴", size: [600, 960] }, (it, body) => {
  const tabs = tabBar(body, { y: 376 });
  tab(tabs, "首领", { checked: true, click: () => it.bossClick() });
  tab(tabs, "敌人", { click: () => it.enemyClick() });
  // One place for both lists: the second starts inactive, in step with the checked tab, or they
  // would cover each other.
  const place = { y: -58, width: WIDTH, height: 780 };
  return {
    bossList: list(body, place),
    enemyList: list(body, { ...place, active: false }),
    bossCell,
    enemyCell,
  };
});
