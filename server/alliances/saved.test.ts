import { existsSync, mkdtempSync, readFileSync, rmSync, writeFileSync } from "node:fs";
import { tmpdir } from "node:os";
import { join } from "node:path";
import { expect, test } from "vitest";
import "@/testing/clock";
import "@/testing/tables";
import { World } from "../World";
import type { Alliance } from "./Alliance";

test("a folder in which all alliances share a file is taken over", () => {
  const folder = mkdtempSync(join(tmpdir(), "alliances-"));
  const old = join(folder, "alliances.json");
  const robots = new World().alliances.find("ra3")!;
  const founded: Alliance = {
    ...robots,
    id: "a1800000000-u1",
    name: "星火",
    members: { u1: { rank: 1, since: 0 } },
  };
  writeFileSync(old, JSON.stringify([{ ...robots, exp: 7 }, founded]));
  for (const { alliances } of [new World(folder), new World(folder)]) {
    expect(alliances.find("ra3")?.exp).toBe(7);
    expect(alliances.of("u1")).toMatchObject(founded);
    // Those that players have founded come last.
    expect(alliances.all().at(-1)?.id).toBe(founded.id);
  }
  expect(existsSync(old)).toBe(false);
  expect(readFileSync(join(folder, "alliances", `${founded.id}.json`), "utf8")).toContain("星火");
  rmSync(folder, { recursive: true });
});
