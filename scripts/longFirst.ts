import { BaseSequencer, type TestSpecification } from "vitest/node";

/** Whole games and all samples take longest: begun last, they would keep everybody waiting. */
const LONG = [/tutorialAtServer/, /samples\.test/, /atServer/i, /trials\//];

export class LongFirst extends BaseSequencer {
  override async sort(files: TestSpecification[]): Promise<TestSpecification[]> {
    const rankOf = ({ moduleId }: TestSpecification) => {
      const rank = LONG.findIndex((name) => name.test(moduleId));
      return rank < 0 ? LONG.length : rank;
    };
    return files.toSorted((a, b) => rankOf(a) - rankOf(b));
  }
}
