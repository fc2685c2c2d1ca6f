import { expect, test } from "vitest";
import { skeletonAt } from "./skeletons";
import { soundAt } from "./sounds";

test.each(["spine/hero/11010", "spine/enemy/8", "spine/reward/star", "spine/emote/cry"])(
  "all pieces of %s hang on bones that it has, and all that moves is there",
  (path) => {
    const { bones, pieces, animations } = skeletonAt(path)!.parts;
    const missing = Object.values(pieces).filter((piece) => !bones[piece.bone]);
    expect(missing).toEqual([]);
    expect(Object.keys(animations)).toContain("idle");
  },
);

test("music comes round in time, and ends no later than its last bar", () => {
  const music = soundAt("music/Main")!;
  expect(music.duration).toBeCloseTo(64 * 0.19);
  expect(music.source.length).toBeGreaterThan(64);
});

test("a path outside the catalogues is absent", () => {
  expect(["spine/hero/x", "spine/nothing"].map(skeletonAt)).toEqual([null, null]);
  expect(soundAt("sound/Nothing")).toBeNull();
});
