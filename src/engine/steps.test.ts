/*
 * Checks how long work is cut into slices between frames: by itself, when a node is built
 * gradually, and when one scene replaces another behind a cover. The tests share a trick: a unit
 * of work pushes the test clock ahead by more than a slice may take, so the slice ends after that
 * unit. A log then shows what had happened midway, and after more frames have run, the rest.
 */
import { expect, test } from "vitest";
import { clock, emptyScene, run, settle } from "@/testing/stage";
import { addGradually } from "./addGradually";
import { Component } from "./Component";
import { addNode, addPart, Prefab, prefab } from "./layout";
import { Json } from "./resource/files";
import { addSource, load } from "./resource/resources";
import { keepAcrossScenes, letGo, loadScene, runningScene } from "./scenes";
import { overFrames, type Steps } from "./steps";

/** Longer than work may go on before a frame comes. */
const LONG = 0.04;
const takeLong = () => clock.moveTo(clock.now() + LONG);

test("long work leaves room for frames, and what was begun last comes first", async () => {
  const done: string[] = [];
  function* work(name: string): Steps<string> {
    for (let step = 1; step <= 2; step++) {
      done.push(`${name}${step}`);
      takeLong();
      yield;
    }
    return name;
  }
  // The first step runs inside this call, before any frame. It moves the clock by 0.04 s, more
  // than the 0.015 s of a slice, so "page2" has to wait.
  const first = overFrames(work("page"));
  expect(done).toEqual(["page1"]);
  // A slice is already due, so this only joins the queue. The last in the queue is taken first,
  // hence both popup steps before "page2".
  const second = overFrames(work("popup"));
  await run(0.2);
  expect(done).toEqual(["page1", "popup1", "popup2", "page2"]);
  expect(await Promise.all([first, second])).toEqual(["page", "popup"]);
});

test("a large screen hears of nothing and starts nothing until all of it has loaded", async () => {
  const log: string[] = [];
  class Part extends Component {
    override onLoad(): void {
      takeLong();
      log.push("loaded");
      load(Json, "news").then(() => log.push("news"));
    }
    override start(): void {
      log.push("started");
    }
  }
  addSource(Json, { find: () => async () => new Json(""), list: () => [] });
  const screen = prefab(Part, {}, (_, root) => {
    addPart(root, Part, {}, () => ({}));
    return {};
  });
  const place = addNode(emptyScene());
  // Not awaited yet, so that the half-built state can be looked at.
  const opening = addGradually(place, screen);
  await settle();
  expect(log).toEqual(["loaded"]);
  expect(place.children[0]?.active).toBe(false);
  await run(0.2);
  // Sorted, because the order of "news" and "started" among themselves is left open; the next
  // check pins down that both loads came first.
  expect(log.toSorted()).toEqual(["loaded", "loaded", "news", "news", "started", "started"]);
  expect(log.slice(0, 2)).toEqual(["loaded", "loaded"]);
  expect((await opening)?.node.activeInTree).toBe(true);
});

test("behind a cover a scene ends over several frames, all of it off at once", async () => {
  const log: string[] = [];
  class Part extends Component {
    override onDisable(): void {
      log.push("off");
    }
    override onDestroy(): void {
      takeLong();
      log.push("ended");
    }
  }
  class Next extends Component {
    override onLoad(): void {
      log.push("next");
    }
  }
  const next = prefab(Next, {}, () => ({}));
  addSource(Prefab, {
    find: (path) => (path === "scene/Next" ? async () => next : null),
    list: () => [],
  });
  const old = emptyScene();
  for (let i = 0; i < 2; i++) addNode(old).add(Part);
  const cover = addNode(old);
  keepAcrossScenes(cover);
  const opening = loadScene("Next", { covered: true });
  await settle();
  // Both parts are switched off before the first is destroyed. Its `onDestroy` uses up the slice,
  // so the second has to wait, while the cover already hangs in the running scene.
  expect(log).toEqual(["off", "off", "ended"]);
  expect(cover.parent).toBe(runningScene());
  await run(0.2);
  expect(log).toEqual(["off", "off", "ended", "ended", "next"]);
  expect([(await opening).activeInTree, old.destroyed]).toEqual([true, true]);
  letGo(cover);
});
