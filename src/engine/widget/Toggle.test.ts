/*
 * Follows the marks and clicks of toggles, alone and in nested groups. A tap runs `onClick`, which
 * writes the name and the mark at that moment to `log`; a mark set by code leaves no line there,
 * so the log tells the two apart.
 */
import { beforeEach, expect, test } from "vitest";
import { emptyScene, tap } from "@/testing/stage";
import { addNode, addPart } from "../layout";
import type { Node } from "../Node";
import { Toggle, ToggleGroup } from "./Toggle";

let scene: Node;
let log: string[] = [];

beforeEach(() => {
  scene = emptyScene();
  log = [];
});

function toggle(parent: Node, name: string, x: number): Toggle {
  const options = { name, x, y: 100, width: 50, height: 50 };
  const made = addPart(parent, Toggle, options, (_, root) => ({
    mark: addNode(root),
    blank: addNode(root),
  }));
  made.onClick = () => log.push(`${name} ${made.checked}`);
  return made;
}

test("a tap turns the mark over and tells; code turns it over in silence", () => {
  const sound = toggle(scene, "sound", 100);
  expect([sound.mark?.active, sound.blank?.active]).toEqual([false, true]);
  tap("sound");
  expect([sound.mark?.active, sound.blank?.active]).toEqual([true, false]);
  tap("sound");
  sound.checked = true;
  expect(log).toEqual(["sound true", "sound false"]);
});

test("one toggle of a group is marked; a tap on it leaves the mark and still tells", () => {
  const bar = addNode(scene);
  bar.add(ToggleGroup);
  const inner = addNode(bar);
  inner.add(ToggleGroup);
  const [shop, deck] = [toggle(bar, "shop", 100), toggle(bar, "deck", 200)];
  const other = toggle(inner, "other", 300);
  const marks = () => [shop.checked, deck.checked, other.checked];
  other.checked = true;
  // The nearest group of `other` is the inner one, so marking `shop` leaves it alone.
  shop.checked = true;
  tap("deck");
  expect(marks()).toEqual([false, true, true]);
  // Within a group `press` sets the mark to true again, and still goes on to the click.
  tap("deck");
  expect(marks()).toEqual([false, true, true]);
  expect(log).toEqual(["deck true", "deck true"]);
  deck.onClick = () => {
    // `press` has marked `deck` before this runs, so the mark given to `shop` here is the one that
    // stays.
    shop.checked = true;
  };
  tap("deck");
  expect(marks()).toEqual([true, false, true]);
});
