import { Mortal } from "@/engine";
import type { GuideTask } from "./GuideTask";

/** A task that runs. The listeners that have it for a target end with it. */
export class Lesson extends Mortal {
  private isOver = false;

  constructor(
    readonly task: GuideTask,
    /** The `GuideTable` row's id, for the reports. */
    readonly guideId?: number,
  ) {
    super();
  }

  get valid(): boolean {
    return !this.isOver;
  }

  get destroyed(): boolean {
    return this.isOver;
  }

  end(): void {
    this.isOver = true;
  }

  /** The same function, but dead once the lesson is over. */
  whileItLasts<Args extends unknown[]>(callback: (...args: Args) => void): (...args: Args) => void {
    return (...args) => {
      if (!this.isOver) callback(...args);
    };
  }
}
