import { JoinType } from "@/Logic/Alliance/alliance.rules";
import { tab } from "@/Table/table_gen";
import { type Robot, robot } from "../robots";
import { type Alliance, DEPUTY, LEADER, MEMBER, newAlliance, SENIOR } from "./Alliance";

/** Players can't get into one of them, and some think it over first. */
const CLOSED = 13;
const CAUTIOUS = 5;

/** By their places in the alliance. */
const RANKS = [LEADER, DEPUTY, DEPUTY, SENIOR, SENIOR];

/** Those of the ladder, ten of whom stand together. */
export function robotAlliances(ladder: readonly Robot[]): Alliance[] {
  const byId = new Map<string, Robot[]>();
  for (const robot of ladder.toReversed()) {
    const { allianceID } = robot.alliance;
    byId.set(allianceID, [...(byId.get(allianceID) ?? []), robot]);
  }
  return [...byId].map(([id, robots]): Alliance => {
    const { name, icon, level } = robots[0]!.alliance;
    const number = Number(id.slice(2));
    const exp = tab.Data.AllianceLevelTableByLevel.getValue(level)?.Exp ?? 0;
    const members = robots.map(({ id }, i) => [id, { rank: RANKS[i] ?? MEMBER, since: 0 }]);
    return {
      ...newAlliance(id),
      name,
      icon,
      level,
      exp,
      instruction: "我们是陪练机器人，欢迎来玩！",
      joinType:
        number === CLOSED
          ? JoinType.Closed
          : number % CAUTIOUS === 0
            ? JoinType.OnConfirmation
            : JoinType.Free,
      members: Object.fromEntries(members),
    };
  });
}

/** From beyond the ladder, where nobody else belongs to an alliance. */
export const recruit = (number: number): string => robot(number).id;
