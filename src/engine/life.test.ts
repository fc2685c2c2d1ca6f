/*
 * Records the order in which hooks run while trees are attached, hidden, destroyed or replaced
 * with their scene. `tree` builds nodes that carry a `Logger`, whose hooks write to the shared
 * `log`; `logged` hands the lines over and empties it, so each expectation covers just what
 * happened since the last call. Changes to a running scene show at once, while starts, updates and
 * the end of destroyed nodes need `run` to let frames pass.
 */
import { beforeEach, expect, test } from "vitest";
import { emptyScene, expectError, run } from "@/testing/stage";
import { Component } from "./Component";
import { Node } from "./Node";
import { loadScene, runningScene, runScene } from "./scenes";
import { Align } from "./widget/Align";

let log: string[] = [];

beforeEach(() => {
  // Comes before the log is emptied, because ending the previous test's scene calls hooks that
  // write to it.
  emptyScene();
  log = [];
});

class Logger extends Component {
  override onLoad(): void {
    log.push(`load ${this.node.name}`);
  }
  override onEnable(): void {
    log.push(`enable ${this.node.name}`);
  }
  override start(): void {
    log.push(`start ${this.node.name}`);
  }
  override onDisable(): void {
    log.push(`disable ${this.node.name}`);
  }
  override onDestroy(): void {
    // The number of children tells whether the node still had them when its own hook ran.
    log.push(`destroy ${this.node.name} with ${this.node.children.length}`);
  }
}

/**
 * Nothing is logged while the tree is put together; the hooks wait until it hangs in a running
 * scene.
 */
function tree(name: string, ...children: Node[]): Node {
  const node = new Node(name);
  node.add(Logger);
  for (const child of children) node.addChild(child);
  return node;
}

function logged(): string[] {
  const lines = log;
  log = [];
  return lines;
}

test("an attached tree loads, is enabled and, before its first frame, starts", async () => {
  const scene = emptyScene();
  scene.addChild(tree("a", tree("b"), tree("c")));
  // Parents come before their children, and the whole tree has loaded before the first node is
  // enabled.
  expect(logged()).toEqual(["load a", "load b", "load c", "enable a", "enable b", "enable c"]);
  await run();
  expect(logged()).toEqual(["start a", "start b", "start c"]);
});

test("a load hook may hide what lies below it; that waits until first shown", async () => {
  class Hider extends Component {
    override onLoad(): void {
      // The parent loads first, so `b` is already inactive when its turn would come, and is passed
      // over.
      this.node.child("b")!.active = false;
    }
  }
  const scene = emptyScene();
  const a = tree("a", tree("b"));
  a.add(Hider);
  scene.addChild(a);
  expect(logged()).toEqual(["load a", "enable a"]);
  // Within a running scene the assignment itself loads and enables the node; no frame has to pass.
  a.child("b")!.active = true;
  expect(logged()).toEqual(["load b", "enable b"]);
});

test("a child made in its parent's load hook is ready at once and starts first", async () => {
  class Maker extends Component {
    override onLoad(): void {
      this.node.addChild(tree("made"));
      log.push("after");
    }
    override start(): void {
      log.push("start maker");
    }
  }
  const node = new Node();
  node.add(Maker);
  emptyScene().addChild(node);
  // "after" comes last: `addChild` returns only when the new child has been loaded and enabled.
  expect(logged()).toEqual(["load made", "enable made", "after"]);
  await run();
  expect(logged()).toEqual(["start made", "start maker"]);
});

test("a component that is switched off loads, and does nothing else until switched on", async () => {
  const node = tree("a");
  const component = node.get(Logger)!;
  // Set before the node is attached, so that the component enters the scene switched off.
  component.enabled = false;
  emptyScene().addChild(node);
  await run();
  expect(logged()).toEqual(["load a"]);
  component.enabled = true;
  await run();
  expect(logged()).toEqual(["enable a", "start a"]);
});

test("destroying marks at once and ends at the end of the frame; a child taken off lives on", async () => {
  const kept = tree("kept");
  class Saver extends Component {
    override onDestroy(): void {
      kept.detach();
    }
  }
  const a = tree("a", tree("b"), kept);
  // Added after the `Logger`, whose hook therefore runs first and still counts `kept`: "destroy a
  // with 2".
  a.add(Saver);
  emptyScene().addChild(a);
  logged();
  a.destroy();
  // Only `valid` has changed so far; `destroyed` turns true once the hooks have run.
  expect([a.valid, a.destroyed, logged()]).toEqual([false, false, []]);
  await run();
  // The marked tree still starts in its last frame. All three nodes are disabled, `kept` too, as
  // it still hangs below `a`; then the `Saver` takes it off, and only `b` is destroyed along with
  // its parent.
  expect(logged()).toEqual([
    "start a",
    "start b",
    "start kept",
    "disable a",
    "disable b",
    "disable kept",
    "destroy a with 2",
    "destroy b with 0",
  ]);
  expect([a.destroyed, kept.destroyed, kept.valid]).toEqual([true, false, true]);
});

test("the old scene has ended before the new one loads, what its hooks destroy included", () => {
  const other = tree("other");
  class Destroyer extends Component {
    override onDestroy(): void {
      // `other` is a child of the scene that is just ending, so it is destroyed on two grounds,
      // yet its hook may run only once.
      other.destroy();
    }
  }
  const first = tree("first");
  first.add(Destroyer);
  runScene(first);
  first.addChild(other);
  logged();
  class Names extends Component {
    override onLoad(): void {
      log.push(`running: ${runningScene()?.name}`);
    }
  }
  const second = new Node("second");
  second.add(Names);
  runScene(second);
  // No frame passes between the two scenes: `runScene` finishes the old one itself. When the new
  // one loads, `runningScene()` already returns it.
  expect(logged()).toEqual([
    "disable first",
    "disable other",
    "destroy first with 1",
    "destroy other with 0",
    "running: second",
  ]);
});

test("a scene that isn't there fails the call and leaves the running one alone", async () => {
  const scene = emptyScene();
  await expect(loadScene("Nowhere")).rejects.toThrow("scene/Nowhere");
  expect(runningScene()).toBe(scene);
});

test("an error in a hook ends only that hook", async () => {
  class Faulty extends Component {
    override update(): void {
      throw new Error("boom");
    }
  }
  let updates = 0;
  class Sound extends Component {
    override update(): void {
      updates++;
    }
  }
  const scene = emptyScene();
  // Added before `Sound`, so its error comes first and would keep the other update from running if
  // it spread.
  scene.add(Faulty);
  scene.add(Sound);
  expectError(/boom/);
  await run(0.1);
  // A tenth of a second holds six frames, at sixty a second.
  expect(updates).toBe(6);
});

test("hooks are looked up when called: one object can have its own", async () => {
  class Plain extends Component {}
  let updates = 0;
  const scene = emptyScene();
  // Assigned after `add` has returned, and to the object rather than its class, so a hook
  // remembered from either would miss it.
  scene.add(Plain).update = () => {
    updates++;
  };
  await run(0.1);
  expect(updates).toBe(6);
});

test("what a load hook puts into a part that is still to load takes its place there", () => {
  const inner = new Node("inner");
  inner.setSize(300, 200);
  const late = new Node("late");
  late.add(Align).edges = { left: 10, right: 10 };
  class Screen extends Component {
    override onLoad(): void {
      // `inner` lies below the node that is loading and hasn't loaded yet, so `late` joins a part
      // whose turn is still to come.
      inner.addChild(late);
    }
  }
  const screen = new Node("screen");
  screen.add(Screen);
  screen.addChild(inner);
  emptyScene().addChild(screen);
  // The width of `inner` less both edges: 300 - 10 - 10 = 280. After the resize below it is 400 -
  // 20 = 380, so the alignment goes on following its parent.
  expect(late.width).toBe(280);
  inner.setSize(400, 200);
  expect(late.width).toBe(380);
});
