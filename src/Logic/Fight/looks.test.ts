/*
 * Checks how a fight looks by measuring nodes: the rings under a tower, enemies walking side by
 * side, and the layout on several screen heights. Each test opens its own fight. Afterwards the
 * scene is emptied and the design height restored, so that no size leaks into the next test.
 */
import { afterEach, beforeAll, beforeEach, expect, test } from "vitest";
import { DESIGN_SIZE, distance, type Node, screen } from "@/engine";
import { fitScreen } from "@/engine/screen";
import { connect, prepareClient } from "@/testing/client";
import { openFight } from "@/testing/fight";
import { emptyScene, run } from "@/testing/stage";
import { pathLength } from "./paths.rules";

const resize = (height: number) => fitScreen(DESIGN_SIZE.width, height);

beforeAll(prepareClient);
beforeEach(connect);
afterEach(() => {
  // The scene goes first, because a fight holds on to its height and the new size applies only
  // once it has ended.
  emptyScene();
  resize(DESIGN_SIZE.height);
});

const LUNA = 11010;
const HALF_LANE = 30;

/**
 * Removed rings can still be among the children, so only valid ones count.
 */
const rings = (tower: Node) => tower.children.filter(({ name, valid }) => name === "ring" && valid);

test("a tower grows by a ring with each merge, and the hero stands on them", async () => {
  const scene = await openFight();
  const tower = scene.buildTower(0, LUNA, 3, true)!;
  await run(0.1);
  const heroHeight = () => tower.Avatar!.node.parent!.y;
  const before = heroHeight();
  expect(rings(tower.node)).toHaveLength(2);
  tower.setColor("#808080");
  tower.setCompoundLv(9);
  await run(1);
  const places = rings(tower.node).map(({ y }) => y);
  // Level 3 has two rings, one less than its level, but level 9 has six and not eight: the pile
  // stops growing there.
  expect(places).toHaveLength(6);
  // The newest is the lowest.
  expect(places.toSorted((one, other) => other - one)).toEqual(places);
  expect(heroHeight()).toBeGreaterThan(before);
  // The colour was set while there were two rings, so the ones added later must take it over.
  expect(rings(tower.node).map(({ color }) => color)).toEqual(Array(6).fill("#808080"));
  scene.deleteTower(0, true, true);
  // The tower outlives its removal for a while, but its rings must be gone at once.
  expect(tower.valid).toBe(true);
  expect(rings(tower.node)).toHaveLength(0);
});

test("enemies that walk together stand beside one another, and their nodes on the line", async () => {
  const scene = await openFight();
  // All five start with the same values apart from their ID, so any distance between them comes
  // from the way they are set side by side.
  const walkers = [1, 2, 3, 4, 5].map((id) => scene.addEnemyByPlayerTag(0, id, 1, 100, 0, 0.2)!);
  const bodies = await Promise.all(walkers.map((walker) => walker.getAvarta()));
  const places = bodies.map((body) => body!.toWorld());
  for (const [i, place] of places.entries()) {
    // Each place is taken out of the list before measuring, or its distance to itself would make
    // every result 0.
    const nearest = Math.min(...places.toSpliced(i, 1).map((other) => distance(place, other)));
    expect(nearest).toBeGreaterThan(5);
  }
  const line = scene.bottomPath[0]!.x;
  // Only the bodies are shifted, by less than 30 to either side. The nodes keep the exact line of
  // the path.
  expect(walkers.map(({ node }) => node.x)).toEqual(Array(5).fill(line));
  expect(places.every(({ x }) => Math.abs(x - line) < HALF_LANE)).toBe(true);
});

test.each([1136, 1280, 1422, 1600])("on a screen of %i nothing covers the halves", async (high) => {
  resize(high);
  const scene = await openFight();
  const { topBgNode, topInfo, bottomGridNode, btnBuild, btnSurrender } = scene;
  const castles = topBgNode.children.filter(({ width }) => width > 0 && width < 100);
  const highest = Math.max(...castles.map((node) => node.worldBox().y + node.height));
  // With no castles found, the maximum would be negative infinity and the next check would pass
  // without testing anything.
  expect(castles.length).toBeGreaterThan(1);
  expect(highest).toBeLessThan(topInfo.worldBoxWithChildren().y);
  const flag = btnSurrender!.worldBox();
  // The flag must fit between the two halves, at least 30 away from the line of either path.
  expect(flag.y).toBeGreaterThan(scene.bottomPath[1]!.y + HALF_LANE);
  expect(flag.y + flag.height).toBeLessThan(scene.topPath[1]!.y - HALF_LANE);
  const button = btnBuild.node.worldBox();
  expect(bottomGridNode.worldBox().y).toBeGreaterThan(button.y + button.height);
  expect(scene.totalPathLen).toBe(pathLength);
});

// The window shrinks from 1422 to 1136 during the fight, yet the height and the place of `topInfo`
// stay. The next scene is the first to take the new height.
test("a fight keeps its height to the end, whatever becomes of the window", async () => {
  resize(1422);
  const scene = await openFight();
  const topInfo = scene.topInfo.toWorld();
  resize(1136);
  await run();
  expect([screen.height, scene.topInfo.toWorld()]).toEqual([1422, topInfo]);
  const { height } = emptyScene();
  expect([screen.height, height]).toEqual([1136, 1136]);
});
