/*
 * Opens and closes one pop-up 500 times and prints how many nodes, listeners, timers and assets
 * exist before and after. Equal figures mean that nothing stayed behind. The time for one round
 * includes the 25 frames that are stepped in it.
 */
import { Node, runScene } from "@/engine";
import { events } from "@/engine/Dispatcher";
import { stepFrame } from "@/engine/frame";
import { loadedAssets } from "@/engine/resource/resources";
import { timerCount } from "@/engine/timers";
import { showPopLayerV2 } from "@/Logic/Utils/GameUtils/popups";
import { PopLayer } from "@/Logic/Utils/PopLayer";
import { prepareClient } from "@/start";
import { label, popup } from "../src/kit";
import { print } from "./measure";

class Note extends PopLayer {}

/** A pop-up that opens and closes must leave nothing behind. */
export default async function benchPopups(): Promise<void> {
  await prepareClient();
  const scene = new Node("Bench");
  runScene(scene);
  const note = popup(Note, { title: "Note", size: [500, 400] }, (_, body) => {
    label(body, { text: "text" });
    return {};
  });
  note.path = "prefab/Note";

  const log = console.log;
  const openAndClose = async () => {
    // Silences whatever is logged on the way. The real function is back before the results are
    // printed.
    console.log = () => {};
    const it = await showPopLayerV2(note, Note);
    for (let i = 0; i < 15; i++) await frame();
    it?.hide();
    for (let i = 0; i < 10; i++) await frame();
    console.log = log;
  };
  const count = () => [nodesBelow(scene), events.size, timerCount(), loadedAssets().length];

  // One round goes uncounted, so that what is loaded on first use and then kept belongs to the
  // figures before.
  await openAndClose();
  const before = count();
  const start = performance.now();
  for (let i = 0; i < 500; i++) await openAndClose();
  const time = (performance.now() - start) / 500;
  print("opening and closing a pop-up", `${time.toFixed(2)} ms`);
  print("nodes, listeners, timers, assets before", before.join(", "));
  print("the same after 500 times", count().join(", "));
}

async function frame(): Promise<void> {
  // Gives settled promises and waiting callbacks their turn before the engine takes its step.
  await new Promise((resolve) => setImmediate(resolve));
  stepFrame(1 / 60);
}

/**
 * Counts the node itself too: a scene with two childless children gives 3.
 */
const nodesBelow = (node: Node): number =>
  node.children.reduce((sum, child) => sum + nodesBelow(child), 1);
