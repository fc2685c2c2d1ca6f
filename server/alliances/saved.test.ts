/*
 * Tests that a world can load alliances saved in older shapes: all in one shared file, or without
 * fields that came later. Each test works in a temporary folder of its own, which is removed
 * afterwards.
 */
import { existsSync, mkdirSync, mkdtempSync, readFileSync, rmSync, writeFileSync } from "node:fs";
import { tmpdir } from "node:os";
import { join } from "node:path";
import { afterEach, beforeEach, expect, test } from "vitest";
import "@/testing/clock";
import "@/testing/tables";
import { World } from "../World";
import type { Alliance } from "./Alliance";

let folder: string;
beforeEach(() => {
  folder = mkdtempSync(join(tmpdir(), "alliances-"));
});
afterEach(() => rmSync(folder, { recursive: true }));

test("a folder in which all alliances share a file is taken over", () => {
  const old = join(folder, "alliances.json");
  // A world without a folder provides a complete alliance to copy from.
  const robots = new World().alliances.find("ra3")!;
  const founded: Alliance = {
    ...robots,
    id: "a1800000000-u1",
    name: "星火",
    members: { u1: { rank: 1, since: 0 } },
  };
  // The 7 is set only here, so finding it again shows that the saved record was used.
  writeFileSync(old, JSON.stringify([{ ...robots, exp: 7 }, founded]));
  // Both worlds are built before the first check runs, so the second reads what the first has left
  // in the folder.
  for (const { alliances } of [new World(folder), new World(folder)]) {
    expect(alliances.find("ra3")?.exp).toBe(7);
    expect(alliances.of("u1")).toMatchObject(founded);
    // Those that players have founded come last.
    expect(alliances.all().at(-1)?.id).toBe(founded.id);
  }
  expect(existsSync(old)).toBe(false);
  expect(readFileSync(join(folder, "alliances", `${founded.id}.json`), "utf8")).toContain("星火");
});

/* They never have what is added to alliances later. */
const older = [
  { id: "a1800000000-u1", name: "星火", level: 3, members: { u1: { rank: 1, since: 0 } } },
  { id: "ra3", name: "叠塔", level: 9, members: { r1: { rank: 1, since: 0 } } },
];

test.each([
  ["each in a file", older.map((one) => [`alliances/${one.id}`, one] as const)],
  ["all in one", [["alliances", older] as const]],
])("alliances outlive a version that gives them new fields: %s", (_, files) => {
  // In the second case this folder stays empty and lies beside `alliances.json`.
  mkdirSync(join(folder, "alliances"));
  for (const [name, content] of files)
    writeFileSync(join(folder, `${name}.json`), JSON.stringify(content));
  const { alliances } = new World(folder);
  for (const { id, name, level } of older) {
    const alliance = alliances.find(id)!;
    // Joining writes a line, which needs the `lines` that the saved records lack.
    alliances.takeIn(alliance, "r900");
    expect(alliance).toMatchObject({ name, level, lines: [{ senderUUID: "r900" }] });
  }
  // Passes if nothing throws.
  alliances.tick();
});
