/*
 * A click on the record button starts a list of taps, and the next click prints it as JSON and
 * drops it. In between, a listener on the running scene adds an entry for each touch that ends
 * outside the guide's layer. The list outlives a change of scene, and the listener is put on again
 * there.
 */
import { Component, type Label, type Node, now, runningScene, type Touch } from "@/engine";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { GuideController } from "./GuideController";

interface Tap {
  readonly desc: string;
  readonly command: { readonly cmd: "finger"; readonly args: string };
  /** Seconds since the one before. */
  readonly delay: number;
}

/** For whoever writes lessons: notes what is tapped, and prints it as the draft of a task. */
export class GuideRecorder extends Component {
  recordText!: Label;

  /**
   * Null while nothing is recorded; an empty list already means recording.
   */
  private taps: Tap[] | null = null;
  private last = 0;

  override onLoad(): void {
    Net.listenLoaclMessage(LOCAL_MESSAGE.SceneLoaded, this.watch, this);
  }

  onRecordClick(): void {
    if (GuideController.isGuiding()) {
      console.log("任务引导中，不能录制");
      return;
    }
    if (this.taps) console.log("生成任务：", JSON.stringify(this.taps));
    this.taps = this.taps ? null : [];
    this.last = now();
    this.recordText.text = this.taps ? "停止" : "录制";
    this.watch();
  }

  onDisconnectClick(): void {
    Net.Disconnect();
  }

  private watch(): void {
    const scene = runningScene();
    // Taken off first, as a click and a loaded scene both lead here, and a tap must not be noted
    // twice.
    scene?.off("capture:touch-end", this.note, this);
    if (this.taps) scene?.on("capture:touch-end", this.note, this);
  }

  private note({ target }: Touch): void {
    const layer = GuideController.Instance?.node;
    if (!this.taps || (layer && target.isWithin(layer))) return;
    const args = pathOf(target);
    const delay = now() - this.last;
    this.last = now();
    this.taps.push({ desc: `点击${args}`, command: { cmd: "finger", args }, delay });
  }
}

/**
 * Climbs to the root and joins the names on the way back, as in "MainScene/btnFight".
 */
function pathOf(node: Node): string {
  const { parent } = node;
  return parent ? `${pathOf(parent)}/${node.name}` : node.name;
}
