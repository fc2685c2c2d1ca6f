import { JoinType } from "@/Logic/Alliance/alliance.rules";
import type { proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import type { Spring } from "./hotspring";
import type { Study } from "./study/Study";
import type { CardSupport } from "./support";

const {
  AlliancePositionType_Leader: LEADER,
  AlliancePositionType_DeputyLeader: DEPUTY,
  AlliancePositionType_Senior: SENIOR,
  AlliancePositionType_Member: MEMBER,
} = tab.AlliancePositionType;

export interface Member {
  rank: number;
  readonly since: number;
}

/** As it is saved. */
export interface Alliance {
  readonly id: string;
  name: string;
  icon: number;
  instruction: string;
  joinType: number;
  joinMinScore: number;
  level: number;
  exp: number;
  /** What a day has brought, and how much of it robots. */
  gains?: { readonly day: number; exp: number; byRobots: number };
  study?: Study;
  spring?: Spring;
  cardSupport?: CardSupport;
  /** From when a robot may ask for help with its eggs. */
  nextFarmHelp?: number;
  /** Players and robots, by their ids. */
  readonly members: Record<string, Member>;
  applications: { readonly id: string; readonly time: number }[];
  /** The last that was said and that happened. */
  lines: Partial<proto.ChatMsgData>[];
  /** When the next robots come to one that a player has founded. */
  recruits: number[];
}

/** With all that isn't optional: a saved one takes from here what it lacks. */
export const newAlliance = (id = ""): Alliance => ({
  id,
  name: "",
  icon: 0,
  instruction: "",
  joinType: JoinType.Free,
  joinMinScore: 0,
  level: 1,
  exp: 0,
  members: {},
  applications: [],
  lines: [],
  recruits: [],
});

export const rankOf = ({ members }: Alliance, id: string): number | null =>
  members[id]?.rank ?? null;

export const isOfficer = (alliance: Alliance, id: string): boolean =>
  (rankOf(alliance, id) ?? MEMBER) <= DEPUTY;

export const roomIn = ({ level, members }: Alliance): number => {
  const most = tab.Data.AllianceLevelTableByLevel.getValue(Math.max(1, level))?.MemberCount ?? 0;
  return most - Object.keys(members).length;
};

/** Whether who has the one rank may give a member of another a new one: always one step. */
export function mayAppoint(own: number, from: number, to: number): boolean {
  if (own >= from || Math.abs(from - to) !== 1 || to > MEMBER) return false;
  return own === LEADER || (own === DEPUTY && Math.min(from, to) === SENIOR);
}

export const mayExpel = (own: number, from: number): boolean => from === MEMBER && own < MEMBER;

export { DEPUTY, LEADER, MEMBER, SENIOR };
