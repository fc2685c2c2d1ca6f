import type { proto } from "@/Protocol/client_protocol";
import type { tab } from "@/Table/table_gen";
import type { Give } from "../buffs";
import type { Enemy } from "../Enemy";
import type { Fight } from "../Fight";
import type { Side } from "../Side";
import type { Tower } from "../Tower";

/** A skill of a tower. */
export interface Use {
  readonly fight: Fight;
  readonly side: Side;
  readonly tower: Tower;
  readonly skill: tab.SkillTable;
}

/** A skill of a boss, which walks against the side. */
export interface Cast {
  readonly fight: Fight;
  readonly side: Side;
  readonly boss: Enemy;
  readonly skill: tab.SkillTable;
}

/**
 * What the skills of a type do, each at its occasion. Whatever happens is recorded as well: the
 * clients know nothing else.
 */
export interface SkillKind {
  /** A blow. There are enemies that can be hit. */
  strike?(use: Use): void;
  /** The tower comes onto the board. */
  begin?(use: Use): void;
  /** What towers have for as long as the board stays as it is. */
  bless?(use: Use, give: Give): void;
  /** Two towers have become another one; the skill was that of the lower one. */
  merged?(use: Use, compound: proto.FightEvtCompound): void;
  /** In place of a merge the tower takes the other one, which has left the board. */
  devour?(use: Use, other: Tower): void;
  /** The tower has been merged with one unlike it: the other one is what is left. */
  join?(use: Use, other: Tower): void;
  /** A boss does it. */
  cast?(cast: Cast): void;
}
