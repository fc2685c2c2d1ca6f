import {
  after,
  Component,
  type Node,
  nodesAt,
  type Rect,
  runningScene,
  ScrollView,
  screen,
  type Vec2,
} from "@/engine";
import { Role } from "@/Logic/Common/account/Role";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import type { tab } from "@/Table/table_gen";
import { Analytics, CAEvtID, CAEvtName } from "@/Update/Analytics";
import { series } from "./flow";
import { runCommand } from "./GuideCommand";
import type { Done, GuideStepRecord, GuideTask, Hook } from "./GuideTask";
import { Lesson } from "./Lesson";
import { locateNode } from "./Locator";
import type { TouchMask } from "./TouchMask";

/** A lesson that was left alone has ended: the next one waits for another time, too. */
export const LEFT_ALONE = new Error("The player has gone elsewhere");

const besideText = { x: 72, y: 0 };

/** Where the finger would hide what it points at, or the price. */
const SHIFTS: Readonly<Record<string, Vec2>> = {
  ChangeTeamGuideSrc: { x: 0, y: 30 },
  ChangeTeamGuideDst: { x: 0, y: 30 },
  CardLvUpTarget: { x: 0, y: 30 },
  btnBuild: besideText,
  btn_exit_uplv: besideText,
  btn_use: besideText,
  yes: besideText,
};

/**
 * Leads the player by the hand: runs one task at a time over whatever shows, on a layer above all
 * scenes. `GuideTrigger` on the same node says which task it is.
 */
export class GuideController extends Component {
  static Instance: GuideController | null = null;

  /** Whether the tutorial leads the player just now. */
  static isGuiding(): boolean {
    const guide = GuideController.Instance;
    return guide?.lesson != null && !guide.isUnseen;
  }

  /** Ends the task that runs, if any. */
  static CancelGuide(): void {
    Net.pushLoaclMessage(LOCAL_MESSAGE.CancelRunningGuide);
  }

  /** Takes the whole layer away; the next login makes a new one. */
  static Release(): void {
    const guide = GuideController.Instance;
    if (!guide) return;
    GuideController.Instance = null;
    guide.lesson?.end();
    guide.node.destroy();
  }

  touchMask!: TouchMask;
  finger!: Node;
  /** What the tasks put up: texts, frames, arrows. */
  hints!: Node;

  /** The row of the task that `GuideTrigger` has started. */
  runningGuideData: tab.GuideTable | null = null;
  /** The fight's end is a part of the task that runs. */
  awaitsFightEnd = false;

  /** The task that runs still waits for its occasion. */
  isUnseen = false;

  private lesson: Lesson | null = null;
  private target: { node: Node; lit: boolean; place: Rect | null } | null = null;
  private fingerOffset = 0;

  override onLoad(): void {
    this.finger.active = false;
    this.touchMask.hide();
    const cancel = () => this.end(new Error("Guide Cancelled"));
    Net.listenLoaclMessage(LOCAL_MESSAGE.CancelRunningGuide, cancel, this);
    Net.listenLoaclMessage(LOCAL_MESSAGE.MainScenePage, () => this.endIfLeft(true), this);
  }

  /** Something of the tutorial stands in the player's way. */
  isRuning(): boolean {
    const isTalking = this.hints.child("GuideDialogue") !== null;
    return this.lesson !== null && (this.touchMask.node.active || isTalking);
  }

  override onDestroy(): void {
    if (GuideController.Instance === this) GuideController.Instance = null;
  }

  // --- Tasks ---

  /** A task that runs already goes on, and the new one never begins. */
  runTask(task: GuideTask, guideId: number | undefined, done: Done): void {
    if (this.lesson) return;
    const lesson = new Lesson(task, guideId);
    this.lesson = lesson;
    this.whenOver = done;
    series(
      task.steps,
      (step, next) => this.runStep(lesson, step, next),
      lesson.whileItLasts((failure?: unknown) => this.end(failure)),
    );
  }

  private whenOver: Done = () => {};

  /** What the task still waits for is dropped, and what it has put up goes. */
  private end(failure?: unknown): void {
    const { lesson, whenOver } = this;
    if (!lesson) return;
    lesson.end();
    this.lesson = null;
    this.isUnseen = false;
    this.awaitsFightEnd = false;
    this.touchMask.hide();
    this.forgetTarget();
    for (const hint of [...this.hints.children]) hint.destroy();
    lesson.task.whenOver?.();
    whenOver(failure);
  }

  private runStep(lesson: Lesson, step: GuideStepRecord, done: Done): void {
    this.block(step);
    step.skip_cmd = false;
    const phases = [
      (next: Done) => this.runHook(lesson, step, step.onStart, next),
      (next: Done) => this.runStepCommand(lesson, step, next),
      (next: Done) => {
        this.forgetTarget();
        this.runHook(lesson, step, step.onEnd, next);
      },
    ];
    series(
      phases,
      (phase, next) => phase(lesson.whileItLasts(next)),
      (failure) => {
        this.block(step);
        if (lesson.guideId && step.desc) this.ReportEvent(`${lesson.guideId}_${step.desc}`);
        done(failure);
      },
    );
  }

  /** Nobody but the tutorial has a say, unless it only waits. */
  private block({ unseen = false }: GuideStepRecord): void {
    if (unseen !== this.isUnseen) Net.pushLoaclMessage(LOCAL_MESSAGE.EnablePageViewTouch, unseen);
    this.isUnseen = unseen;
    if (unseen) this.touchMask.hide();
    else this.touchMask.close();
  }

  private runHook(lesson: Lesson, step: GuideStepRecord, hook: Hook | undefined, done: Done): void {
    if (!hook) done();
    else if (!lesson.destroyed) hook.call(step, done);
  }

  private runStepCommand(lesson: Lesson, step: GuideStepRecord, done: Done): void {
    // Within a frame an occasion may pass again.
    if (step.skip_cmd || step.unseen) {
      done();
      return;
    }
    const begin = lesson.whileItLasts(() => {
      if (step.command) runCommand(this, step.command, done);
      else done();
    });
    // By the clock, as the server's fight goes on: frames of a slow device count for less.
    after(step.delayTime ?? 0, begin);
  }

  ReportEvent(desc: string): void {
    const event = { name: CAEvtName.GuideStep, desc };
    Analytics.Instance.EventSuccess(CAEvtID.EventTracking, event);
  }

  /** For whatever a task waits for: it ends with the task. */
  get waiter(): Lesson | null {
    return this.lesson;
  }

  // --- Pointing at things ---

  /** Waits until a node of the running scene is there. */
  find(path: string, found: (node: Node) => void, failed: Done): void {
    const { lesson } = this;
    const scene = runningScene();
    if (lesson && scene) locateNode(this, lesson, scene, path, found, failed);
  }

  /** From now on the finger and the gap in the mask are where the node is. */
  fingerToNode(node: Node, { lit = false, offset = 0 } = {}): void {
    this.finger.active = true;
    this.fingerOffset = offset;
    this.target = { node, lit, place: null };
    this.follow();
  }

  override lateUpdate(): void {
    this.endIfLeft(false);
    this.follow();
    this.stepAside();
  }

  /** Nothing keeps them there after a while, and the lobby's news would wait for the lesson. */
  private endIfLeft(turnsPage: boolean): void {
    const node = this.target?.node;
    if (!node || !this.touchMask.hasGivenWay) return;
    const isElsewhere = turnsPage || !node.activeInTree;
    if (!node.valid || (isElsewhere && Role.Instance.IsGuideFinished())) this.end(LEFT_ALONE);
  }

  private follow(): void {
    const { target, finger } = this;
    if (!target?.node.valid) return;
    if (isSame(target.node.worldBox(), target.place)) return;
    showInList(target.node);
    const place = target.node.worldBox();
    const isNew = target.place === null;
    target.place = place;
    const shift = SHIFTS[target.node.name] ?? { x: 0, y: 0 };
    const { x, y, width, height } = place;
    finger.setPosition(x + width / 2 - this.fingerOffset + shift.x, y + height / 2 + shift.y);
    if (isNew) this.touchMask.open(place, target.lit);
    else this.touchMask.move(place, target.lit);
  }

  /** Whoever is free may open something over the place: nothing points there, then. */
  private stepAside(): void {
    const { target, touchMask } = this;
    const isSeen = !target?.place || !touchMask.isFree || isInFront(target.node, target.place);
    this.hints.active = isSeen;
    this.finger.active = target !== null && isSeen;
  }

  private forgetTarget(): void {
    this.target = null;
    this.finger.active = false;
  }
}

/** The player may scroll it away, and couldn't scroll back while all else is blocked. */
function showInList(node: Node): void {
  let list = node.parent;
  while (list && !list.get(ScrollView)) list = list.parent;
  list?.get(ScrollView)?.showRow(node);
}

function isInFront(node: Node, { x, y, width, height }: Rect): boolean {
  const middle = { x: x + width / 2, y: y + height / 2 };
  const isOnScreen = middle.x > 0 && middle.x < screen.width;
  return isOnScreen && nodesAt(middle).some((top) => top.isWithin(node) || node.isWithin(top));
}

const isSame = (a: Rect, b: Rect | null): boolean =>
  b !== null && a.x === b.x && a.y === b.y && a.width === b.width && a.height === b.height;
