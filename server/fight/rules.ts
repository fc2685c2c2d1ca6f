import type { Fight } from "./Fight";
import type { Side } from "./Side";

/** What tells one kind of fight from another. */
export interface Rules {
  /** Bosses use their skills. */
  readonly hasBossSkills: boolean;
  /** Whom the skills of a side harm, if anybody. */
  rivalOf(fight: Fight, side: Side): Side | null;
  /** An enemy of the side has come through, and costs so many hearts. */
  escape(fight: Fight, side: Side, hearts: number): void;
  /** Null while the fight goes on. */
  winners(fight: Fight): readonly Side[] | null;
}

export const ranked: Rules = {
  hasBossSkills: true,
  rivalOf: ({ sides }, side) => sides.find((other) => other !== side) ?? null,
  escape(_fight, side, hearts) {
    side.hearts = Math.max(0, side.hearts - hearts);
  },
  winners({ sides }) {
    const standing = sides.filter(({ hearts }) => hearts > 0);
    return standing.length < sides.length ? standing : null;
  },
};

/** The player has won, too, when nobody is left of the last wave. */
export const newcomers: Rules = {
  ...ranked,
  hasBossSkills: false,
  winners: (fight) => (fight.waves.areAllOver ? [fight.side(0)] : ranked.winners(fight)),
};
