import { expect, test } from "vitest";
import { clock, emptyScene, run, settle } from "@/testing/stage";
import { addGradually } from "./addGradually";
import { Component } from "./Component";
import { addNode, addPart, prefab } from "./layout";
import { Json } from "./resource/files";
import { addSource, load } from "./resource/resources";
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
  const first = overFrames(work("page"));
  expect(done).toEqual(["page1"]);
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
  const opening = addGradually(place, screen);
  await settle();
  expect(log).toEqual(["loaded"]);
  expect(place.children[0]?.active).toBe(false);
  await run(0.2);
  expect(log.toSorted()).toEqual(["loaded", "loaded", "news", "news", "started", "started"]);
  expect(log.slice(0, 2)).toEqual(["loaded", "loaded"]);
  expect((await opening)?.node.activeInTree).toBe(true);
});
