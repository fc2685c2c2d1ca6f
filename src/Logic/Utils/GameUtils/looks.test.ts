/*
 * Checks the helpers that change how nodes look: greying a tree, moving an anchor and showing a
 * title's badge. The badge is made from a prefab held by the scroll notice of MainScene, which is
 * shared by all tests and therefore cleared after each.
 */
import { afterEach, beforeAll, beforeEach, expect, test } from "vitest";
import { addNode, Label, type Node, Skeleton, Sprite } from "@/engine";
import scrollNotice from "@/Logic/Common/news/ScrollNotice.layout";
import { MainScene } from "@/Logic/Main/MainScene";
import { TitleItemPrefab } from "@/Logic/PlayerInfo/TitleItemPrefab";
import { prepareClient } from "@/testing/client";
import { emptyScene, run } from "@/testing/stage";
import { useRows } from "@/testing/tables";
import { setAnchorPoint, setNodeAllGray, setTitle } from ".";

beforeAll(prepareClient);

let scene: Node;
beforeEach(() => {
  scene = emptyScene();
  useRows({ TitleTable: [{ ID: 1 }, { ID: 2 }] });
});
afterEach(() => {
  MainScene.scrollNotice = null;
});

test("all pictures and texts of a tree turn grey and back; figures don't", () => {
  const picture = addNode(scene).add(Sprite).node;
  const text = addNode(picture).add(Label).node;
  // It hangs below a picture that turns grey, which shows that grey is set node by node.
  const figure = addNode(picture).add(Skeleton).node;
  const grey = () => [picture, text, figure].map((node) => node.grey);
  setNodeAllGray(scene, true);
  expect(grey()).toEqual([true, true, false]);
  setNodeAllGray(scene, false);
  expect(grey()).toEqual([false, false, false]);
});

test("a node's anchor moves, but nothing on the screen", () => {
  const node = addNode(scene, { x: 200, y: 100, width: 100, height: 50 });
  const child = addNode(node, { x: 10, y: 10, width: 10, height: 10 });
  const before = [node.worldBox(), child.worldBox()];
  setAnchorPoint(node, 0, 1);
  // The anchor goes from the middle to (0, 1), a shift of -50 and +25 for a box of 100 by 50. The
  // node moves by that much and the child by the opposite, from (10, 10) to (60, -15).
  expect([node.position, child.position]).toEqual([
    { x: 150, y: 125 },
    { x: 60, y: -15 },
  ]);
  expect([node.worldBox(), child.worldBox()]).toEqual(before);
});

function titled(): Label {
  const label = addNode(scene).add(Label);
  label.text = "小明";
  return label;
}

const badges = (label: Label) => label.node.children.map(({ name, active }) => [name, active]);

test("a title's badge takes the place of the text; the last one asked for shows", async () => {
  MainScene.scrollNotice = scrollNotice.instantiate().node;
  scene.addChild(MainScene.scrollNotice);
  const label = titled();
  // The calls overlap. Each new title adds its named place before waiting for the badge, so the
  // third and fourth calls find theirs and two badges remain, not four.
  await Promise.all([
    setTitle(label, 1),
    setTitle(label, 2),
    setTitle(label, 1),
    setTitle(label, 2),
  ]);
  expect([label.text, badges(label)]).toEqual([
    "",
    [
      ["1", false],
      ["2", true],
    ],
  ]);
  expect(label.node.getAllBelow(TitleItemPrefab)).toHaveLength(2);
  await setTitle(label);
  expect(label.node.active).toBe(false);
});

test("before the first lobby there is no badge yet, and the next call tries again", async () => {
  const label = titled();
  // With no notice to take the prefab from, the place is removed again; left there, it would make
  // later calls return early.
  await setTitle(label, 1);
  await run();
  expect([label.text, badges(label)]).toEqual(["", []]);
});
