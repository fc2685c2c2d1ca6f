import { LoadPreNode } from "@/Logic/Utils/GameUtils";
import { AnimationType, MaxTowerCompoundLv } from "./Config.rules";
import type { Tower } from "./Tower";
import { TransformTimer } from "./TransformTimer";

const TICK = 0.1;

/** The card whose countdown begins with it, and ends in its other shape. */
const SHAPE_CHANGER = 14170;

/** How long it takes until a tower changes; the server changes it. */
export class TransformCountdown {
  private bar: TransformTimer | null = null;
  /** Seconds; a total of 0 when nothing runs. */
  private left = 0;
  private total = 0;
  /** Ends in the tower's other shape, without the server. */
  private changesShape = false;

  constructor(private readonly tower: Tower) {
    if (tower.isTransform()) this.load().then(() => this.setVisible(this.isWanted));
  }

  private get isWanted(): boolean {
    const { Level, Table } = this.tower;
    return Level < MaxTowerCompoundLv || !Table.CanTransformOfMaxStarLv;
  }

  private async load(): Promise<void> {
    if (this.bar) return;
    const bar = await LoadPreNode("prefab/TransformTimer", TransformTimer);
    if (!bar || !this.tower.valid || this.bar) return;
    this.bar = bar;
    bar.setProgress(0);
    bar.node.opacity = 0;
    this.tower.node.addChild(bar.node, 1);
  }

  /** Both in milliseconds. */
  setCountdown(countdown: number, duration: number): void {
    this.left = countdown / 1000;
    this.total = duration / 1000;
    const begins = countdown > 0 && duration >= countdown;
    if (this.tower.CardId === SHAPE_CHANGER && begins) this.start(this.left, this.total);
  }

  async start(left: number, total: number): Promise<void> {
    this.changesShape = true;
    this.tower.TransformAnotherAvata = false;
    this.tower.setAnimation(AnimationType.Idle, true);
    this.left = left;
    this.total = total;
    await this.load();
    this.setVisible(true);
  }

  /** The level has changed. */
  refresh(): void {
    if (!this.changesShape && this.tower.Table.CanTransformOfMaxStarLv) {
      this.setVisible(this.isWanted);
    }
  }

  private setVisible(visible: boolean): void {
    if (!this.bar) return;
    this.bar.node.opacity = visible ? 255 : 0;
    this.tower.unschedule(this.tick);
    if (visible) this.tower.schedule(this.tick, TICK);
  }

  /** A frozen tower's time stands still. */
  hold(held: boolean): void {
    this.tower.unschedule(this.tick);
    if (!held && this.bar && this.total > 0 && this.left > 0) this.tower.schedule(this.tick, TICK);
  }

  private readonly tick = (dt: number) => {
    if (!this.bar || this.total <= 0) return;
    this.left = Math.max(0, this.left - dt);
    const progress = (this.total - this.left) / this.total;
    this.bar.setProgress(progress);
    if (progress < 1) return;
    this.total = 0;
    if (!this.changesShape) return;
    this.tower.TransformAnotherAvata = true;
    this.setVisible(false);
    this.tower.setAnimation(AnimationType.Idle, true);
  };
}
