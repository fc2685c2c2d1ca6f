/*
 * Plays one run on the turning target. A touch sends the knife in hand upwards; on arrival it
 * either sticks, which adds to the score and readies the next throw, or bounces off a knife
 * already there and ends the run. Each frame turns the target and its knives by the same step, so
 * they stay together. The status gates touches, turning and the end, and canThrow keeps throws
 * apart. The end is announced by a local message, to which the window responds.
 */
import {
  Component,
  call,
  delay,
  easeIn,
  easeOut,
  type Label,
  moveTo,
  type Node,
  type Prefab,
  type ProgressBar,
  parallel,
  rotateTo,
  runAction,
  type Sprite,
  scaleTo,
  sequence,
  stopActions,
} from "@/engine";
import { ShakeByY } from "@/Logic/Fight/CustomActions";
import { setTexture } from "@/Logic/Utils/GameUtils";
import { PlaySound } from "@/Logic/Utils/Sound";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import { splinter } from "./splinter";

/**
 * Only Running lets the target turn and knives be thrown; None holds until the first start.
 */
export enum RunStatus {
  None = -1,
  Running = 0,
  BagEmpty = 1,
  Bounced = 2,
}

/**
 * The x of 0 is kept in flight, as a throw moves y alone, from -400 to -80.
 */
const IN_HAND = { x: 0, y: -400 };
/** Where a thrown knife arrives: the lowest point of the circle on which knives sit. */
const ARRIVAL = -80;
/** How far that circle lies inside the target's width. */
const INSET = 120;
/** Degrees: knives that are closer touch each other. */
const APART = 15;

/** Flies off past the screen's edge, half turned away. */
const bounce = parallel(
  moveTo(0.35, { x: 1000, y: 500 }),
  scaleTo(0.35, Math.cos(Math.PI / 6), 1),
  rotateTo(0.35, 1),
);

/** A target that turns. Each touch throws a knife into it, until one hits another. */
export class FlyKnifeStage extends Component {
  targetNode!: Node;
  spTarget!: Sprite;
  knife!: Sprite;
  knifeParent!: Node;
  knifePrefab!: Prefab<Sprite>;
  lbStage!: Label;
  progress!: ProgressBar;
  lbHit!: Label;
  lbScore!: Label;
  flag1!: Node;
  flag2!: Node;
  flag3!: Node;

  /** Degrees a frame, anticlockwise. */
  targetRotation = 3;
  readonly capacity = 100;
  /** Knives left in the bag. */
  count = 0;
  status = RunStatus.None;
  /** No knife is in flight. */
  canThrow = false;
  /** Those that stick: so many are the score. */
  knifeNodeArr: Node[] = [];
  knifeTab: tab.FlyKnifeTable | null = null;

  override onLoad(): void {
    this.node.on("touch-start", () => this.onTouchStart(), this);
  }

  setTargetRotation(speed: number): void {
    this.targetRotation = speed;
  }

  /**
   * An unknown day leaves everything as it was. The target's angle and speed carry over from
   * before.
   */
  startGame(day: number): void {
    const level = tab.Data.FlyKnifeTableByID.getValue(day);
    if (!level) return;
    this.knifeTab = level;
    // The nodes and the array must be cleared together, or update would go on moving destroyed
    // knives.
    this.knifeParent.destroyAllChildren();
    this.knifeNodeArr = [];
    setTexture(this.knife, level.KnifeIcon);
    setTexture(this.spTarget, level.ShieldIcon);
    this.lbStage.text = `关卡${day}`;
    this.canThrow = true;
    this.status = RunStatus.Running;
    this.count = this.capacity;
    this.takeKnife();
    this.placeFlags(level.Step);
    this.updateProgress();
  }

  /** The next one in hand. */
  private takeKnife(): void {
    const { node } = this.knife;
    // A bounce leaves the knife far off, narrowed and tilted, so its actions are stopped first and
    // then place, scale and angle are all put back.
    stopActions(node);
    node.position = IN_HAND;
    node.setScale(1);
    node.angle = 0;
  }

  private placeFlags(steps: readonly number[]): void {
    // The third step marks the bar's full width. Steps 5, 10 and 20 on a bar 400 wide at x 0 put
    // the flags at -100, 0 and 200.
    const { x, width } = this.progress.node;
    for (const [i, flag] of this.flags.entries())
      flag.setPosition(x - width / 2 + (width * (steps[i] ?? 0)) / (steps[2] ?? 1), -21);
  }

  private get flags(): readonly Node[] {
    return [this.flag1, this.flag2, this.flag3];
  }

  override update(): void {
    if (this.status !== RunStatus.Running) return;
    this.turn(this.targetNode);
    const { x, y, width } = this.targetNode;
    // A target 300 wide gives a circle of radius 180.
    const radius = width - INSET;
    for (const knife of this.knifeNodeArr) {
      this.turn(knife);
      // Angle 0 is the lowest point, hence the 90 taken off: at angle 90 the cosine is 1 and the
      // knife sits at the far right.
      const angle = (Math.PI * (knife.angle - 90)) / 180;
      knife.setPosition(x + radius * Math.cos(angle), y + radius * Math.sin(angle));
    }
  }

  private turn(node: Node): void {
    // The remainder keeps its sign, so angles stay between -360 and 360 and may be negative.
    node.angle = (node.angle + this.targetRotation) % 360;
  }

  // --- A throw ---

  onTouchStart(): void {
    if (this.status !== RunStatus.Running || !this.canThrow) return;
    // Closed until the knife sticks. After a bounce it stays closed, and the next startGame opens
    // it.
    this.canThrow = false;
    this.count--;
    PlaySound("KnifeThrow");
    stopActions(this.node);
    runAction(this.node, easeIn(3, ShakeByY(0.3, 3, 5)));
    const { node } = this.knife;
    stopActions(node);
    const arrive = call(() => this.arrive());
    // The hit is judged on arrival, not at the touch, because the target goes on turning during
    // the flight.
    runAction(node, sequence(moveTo(0.15, { y: ARRIVAL }), arrive));
    if (this.count <= 0) this.end(RunStatus.BagEmpty);
  }

  private arrive(): void {
    if (this.knifeNodeArr.some(isAtArrival)) this.bounceOff();
    else this.stick();
  }

  private bounceOff(): void {
    PlaySound("KnifeBounce");
    // The run ends after the knife has flown off, so the target keeps turning behind it until
    // then.
    const end = call(() => this.end(RunStatus.Bounced));
    runAction(this.knife.node, sequence(bounce, delay(0.01), end));
  }

  private stick(): void {
    PlaySound("KnifeHit");
    const knife = this.knifePrefab.instantiate();
    knife.picture = this.knife.picture;
    // The new knife takes over place and picture before the one in hand is reset, so the change is
    // not seen. From the next frame on, update places it by its angle.
    knife.node.position = this.knife.node.position;
    this.knifeParent.addChild(knife.node);
    this.knifeNodeArr.push(knife.node);
    splinter(this.targetNode);
    this.takeKnife();
    this.canThrow = true;
    this.updateProgress();
  }

  private end(status: RunStatus): void {
    // Lets a run end once: the last knife has already ended it by emptying the bag, so a bounce
    // afterwards sends no second message.
    if (this.status !== RunStatus.Running) return;
    this.status = status;
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_FLY_KNIFE_OVER);
  }

  private updateProgress(): void {
    const { length: hits } = this.knifeNodeArr;
    const steps = this.knifeTab?.Step ?? [];
    // The bar is full at the third step: 5 hits of 20 give 0.25.
    this.progress.progress = hits / (steps[2] ?? 1);
    this.lbHit.text = `当前已插中${hits}把刀`;
    this.lbScore.text = `最高纪录：${hits}`;
    for (const [i, flag] of this.flags.entries()) {
      flag.grey = hits < (steps[i] ?? 0);
      // Hits rise by one, so equality comes once a run for each step and the flag jumps just then,
      // not at every later hit.
      if (hits === steps[i])
        runAction(flag, sequence(scaleTo(0.1, 1.8), easeOut(3, scaleTo(0.25, 1))));
    }
  }
}

/** Angles keep the sign of the way that the target turns. */
function isAtArrival({ angle }: Node): boolean {
  // Takes the shorter way round: 350 gives 10 and touches, -345 gives exactly 15 and does not.
  const away = Math.abs(angle) % 360;
  return Math.min(away, 360 - away) < APART;
}
