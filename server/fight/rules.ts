import { proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { HEART_BLOW, HEARTS, raidCourse } from "./balance";
import type { Fight } from "./Fight";
import type { Side } from "./Side";

/** What tells one kind of fight from another. */
export interface Rules {
  /** Bosses use their skills. */
  readonly hasBossSkills: boolean;
  /** The sides fight together: their towers strike on all halves, and mana comes to all in full. */
  readonly areAllies: boolean;
  /** What a side begins with, given what each side's pet adds. */
  hearts(added: readonly number[], tag: number): number;
  /** Whom the skills of a side harm, if anybody. */
  rivalOf(fight: Fight, side: Side): Side | null;
  /** An enemy of the side has come through, and costs so many hearts. */
  escape(fight: Fight, side: Side, hearts: number): void;
  /** Null while the fight goes on. */
  winners(fight: Fight): readonly Side[] | null;
  /** How much of their life a lost heart costs whoever still walks there; none if it isn't told. */
  readonly heartBlow?: number;
  /** How many times the usual mana enemies bring; 1 if it isn't told. */
  readonly bounty?: number;
  /** What towers deal to others isn't counted. */
  readonly countsBossesOnly?: boolean;
  /** More mana than this nobody holds, or than the next tower costs. */
  readonly purse?: number;
}

export const ranked: Rules = {
  hasBossSkills: true,
  areAllies: false,
  hearts: (added, tag) => HEARTS + (added[tag] ?? 0),
  heartBlow: HEART_BLOW,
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
  heartBlow: 0,
  winners: (fight) => (fight.waves.areAllOver ? [fight.side(0)] : ranked.winners(fight)),
};

/** The same with bosses who know what they do. */
export const taught: Rules = { ...newcomers, hasBossSkills: true };

/** A deck that waits at a pass: the hearts that pets bring don't count. */
export const passDuel: Rules = { ...ranked, hearts: () => HEARTS };

/** One alone against a few waves. Whoever ends the last boss has won. */
export const solo: Rules = {
  ...ranked,
  hearts: () => 1,
  // The last boss is gone, too, when it has come through.
  winners: (fight) => ranked.winners(fight) ?? (fight.waves.areAllOver ? fight.sides : null),
};

/** Two share their hearts, and hold out as long as they can. */
export const cooperative: Rules = {
  hasBossSkills: true,
  areAllies: true,
  hearts: (added) => 1 + added.reduce((sum, hearts) => sum + hearts, 0),
  rivalOf: () => null,
  escape({ sides }, _side, hearts) {
    for (const side of sides) side.hearts = Math.max(0, side.hearts - hearts);
  },
  winners: ({ sides }) => (sides.some(({ hearts }) => hearts > 0) ? null : []),
};

/** Whoever falls comes back after a while, unless the other one falls meanwhile. */
export const raid: Rules = {
  ...cooperative,
  hearts: () => 1,
  escape(fight, side) {
    if (side.hearts === 0) return;
    side.hearts = 0;
    const { PveBossPlayerRebornCountDownTime: seconds } = tab.Data.GetKeyValue_ConfigTable();
    side.returnsAt = fight.clock.time + 1000 * seconds;
    fight.clock.later(1000 * seconds, () => {
      side.hearts = 1;
      const playerReborn = new proto.FightEvtPlayerReborn({ playerTag: side.tag, playerHp: 1 });
      fight.record({ evt: proto.FightEvtNum.PlayerReborn, playerReborn });
    });
  },
  winners(fight) {
    if (fight.waves.areAllOver) return fight.sides;
    const isLost = fight.sides.every(({ hearts }) => hearts === 0);
    return isLost || fight.waves.time >= raidCourse.end ? [] : null;
  },
};
