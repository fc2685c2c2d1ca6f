/*
 * Steps scenes of 1,000, 2,000 and 4,000 moving nodes and compares the time per node between the
 * largest and the smallest. A ratio near 1 means that the cost grows in step with the nodes.
 */
import { Component } from "@/engine";
import { stepFrame } from "@/engine/frame";
import { addNode } from "@/engine/layout";
import { Node } from "@/engine/Node";
import { runScene } from "@/engine/scenes";
import { bestOf, print } from "./measure";

class Mover extends Component {
  override update(dt: number): void {
    this.node.x += dt * 10;
    this.node.angle += dt * 90;
  }
}

/** The tree stepped without drawing: must not grow faster than its nodes. */
export default async function benchTree(): Promise<void> {
  const perNode: number[] = [];
  for (const count of [1000, 2000, 4000]) {
    const scene = new Node("Bench");
    // Groups of ten movers: 1,000 nodes need 100 groups, which `count` leaves out.
    for (let i = 0; i < count / 10; i++) {
      const group = addNode(scene);
      for (let j = 0; j < 10; j++) addNode(group).add(Mover);
    }
    runScene(scene);
    const time = bestOf(20, () => {
      for (let i = 0; i < 50; i++) stepFrame(1 / 60);
    });
    // One run steps 50 frames, so 10 ms with 1,000 nodes are 0.0002 ms a node.
    perNode.push(time / 50 / count);
    print(`a frame of ${count} moving nodes, not drawn`, `${((time / 50) * 1000).toFixed(0)} µs`);
  }
  print(
    "time a node, 4,000 against 1,000",
    `${(perNode[2]! / perNode[0]!).toFixed(2)} (aim: 1.5 or less)`,
  );
}
