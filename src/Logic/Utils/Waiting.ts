import {
  after,
  ClipPlayer,
  Component,
  getLoaded,
  type Node,
  now,
  Prefab,
  runningScene,
} from "@/engine";
import { atStart } from "@/Logic/Common/account/account";
import { EXTRA_MSG, Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import { LoadResAsync } from "./GameUtils/resources";

const PREFAB = "prefab/Waiting";
const NAME = "Waiting";
const Z_ORDER = 9999;

/** Seconds. An answer that takes longer than the second of them means a dead connection. */
const DEFAULT_TIMEOUT = 15;
const LONGEST_HARMLESS_TIMEOUT = 3;

interface Wait {
  /** The spinner that shows for it. */
  spinner: Node | null;
  /** When it ends by itself, should its spinner be gone by then. */
  readonly until: number;
}

const messageTag = (id: number): string => `waitptl_${id}`;

/** Covers the screen while the client waits for the server. Any number of waits share one spinner. */
export class Waiting extends Component {
  private static tagDict: tab.Dictionary<string, Wait>;
  private static toBeShown: boolean;

  static {
    atStart(() => {
      Waiting.tagDict = new tab.Dictionary();
      Waiting.toBeShown = false;
    });
  }

  /** Called at start-up: a wait for a message ends with it, and all waits with their connection. */
  static init(): void {
    Net.RecvCallback = (id) => {
      if (Waiting.toBeShown) Waiting.Hide(messageTag(id));
    };
    Net.listenExtraMsg(EXTRA_MSG.EXTRA_MSG_CLOSE, () => Waiting.Hide("", true));
  }

  /** `timeout`: seconds, 0 for none; the spinner keeps that of the wait that brought it up. */
  static async Show(tag: string, timeout = DEFAULT_TIMEOUT, anim = 1): Promise<void> {
    const wait: Wait = {
      spinner: Waiting.getWaitingNode(),
      until: now() + (timeout > 0 ? timeout : DEFAULT_TIMEOUT),
    };
    Waiting.tagDict.setValue(tag, wait);
    if (wait.spinner) {
      // The spinner may have no time-out, and outlast what it came for.
      if (timeout > 0) after(timeout, () => Waiting.end(tag, wait));
      return;
    }
    Waiting.toBeShown = true;
    const prefab = getLoaded(Prefab, PREFAB) ?? (await LoadResAsync(PREFAB, Prefab));
    if (!Waiting.toBeShown) return;
    wait.spinner = Waiting.getWaitingNode() ?? Waiting.putUp(prefab, timeout, anim);
    if (!wait.spinner) Waiting.endLeftOvers();
  }

  /** Ends by itself when any message of that id arrives. */
  static WaitPtl(id: number, timeout = LONGEST_HARMLESS_TIMEOUT, anim = 1): Promise<void> {
    return Waiting.Show(messageTag(id), timeout, anim);
  }

  static Hide(tag: string, all = false): void {
    if (!Waiting.toBeShown) return;
    if (all) Waiting.tagDict.clear();
    else Waiting.tagDict.remove(tag);
    if (!Waiting.tagDict.isEmpty()) return;
    Waiting.toBeShown = false;
    Waiting.getWaitingNode()?.destroy();
  }

  private static end(tag: string, wait: Wait): void {
    if (Waiting.tagDict.getValue(tag) === wait) Waiting.Hide(tag);
  }

  static getWaitingNode(): Node | null {
    return runningScene()?.child(NAME) ?? null;
  }

  private static putUp(prefab: Prefab | null, timeout: number, anim: number): Node | null {
    const scene = runningScene();
    if (!prefab || !scene) return null;
    const { node } = prefab.instantiate();
    const waiting = node.add(Waiting);
    node.name = NAME;
    scene.addChild(node, Z_ORDER);
    waiting.playAnim(anim);
    if (timeout > 0) waiting.scheduleOnce(() => Waiting.timeOut(timeout), timeout);
    return node;
  }

  private static timeOut(timeout: number): void {
    if (timeout > LONGEST_HARMLESS_TIMEOUT) {
      console.log("!!! Waiting Timeout !!!");
      Net.Disconnect();
    }
    Waiting.Hide("", true);
  }

  /**
   * A wait whose spinner went with its scene, or never came, would keep every later spinner up.
   * It ends when its own time is over.
   */
  private static endLeftOvers(): void {
    Waiting.tagDict.forEach((tag, wait) => {
      if (wait.spinner?.valid) return;
      const left = wait.until - now();
      if (left <= 0) Waiting.Hide(tag);
      else after(left, Waiting.endLeftOvers);
    });
  }

  /** `anim`: how long it takes to come up, in seconds; 0 shows it at once. */
  playAnim(anim: number): void {
    const player = this.node.get(ClipPlayer);
    if (!player) return;
    player.speed = anim > 0 ? player.durationOf() / anim : 1;
    player.play();
    if (anim <= 0) player.time = player.durationOf();
  }

  override onDestroy(): void {
    Waiting.endLeftOvers();
  }
}
