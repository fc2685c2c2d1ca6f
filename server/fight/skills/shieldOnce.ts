import { proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { buffTower } from "../buffs";
import { someOf } from "../targets";
import type { SkillKind, Use } from "./SkillKind";

const { CardExtraAttrType_ShieldNum: Shields, CardExtraAttrType_ShieldTime: Interval } =
  tab.CardExtraAttrType;

/** Until a shield has come down where it is thrown. */
const FLIGHT = 2000;

/** Now and then throws shields to others, each against one blow of fate. */
export const shieldOnce: SkillKind = {
  begin(use) {
    const { tower } = use;
    const work = () => {
      throwShields(use);
      tower.clock.later(tower.time(Interval), work);
    };
    tower.clock.later(tower.time(Interval), work);
  },
};

function throwShields(use: Use): void {
  const { fight, side, tower, skill } = use;
  const bare = side.standing.filter(
    (other) => other !== tower && other.buffs.every(({ id }) => id !== skill.BuffID),
  );
  const chosen = someOf(use, bare, tower.attribute(Shields));
  if (chosen.length === 0) return;
  const cellOf = ({ cell }: { cell: number }) =>
    new proto.GridData({ playerTag: side.tag, gridIdx: cell });
  const shieldForcast = { srcShield: cellOf(tower), dstShield: chosen.map(cellOf) };
  fight.record({
    evt: proto.FightEvtNum.ShieldForcast,
    shieldForcast: new proto.FightEvtShieldForcast(shieldForcast),
  });
  const value = tower.attribute(skill.BuffID);
  // Shields that never end would cover the whole board, long after who threw them has gone.
  const duration = tower.time(Interval);
  fight.clock.later(FLIGHT, () => {
    for (const other of chosen) {
      if (side.has(other)) buffTower(fight, other, skill.BuffID, value, duration);
    }
  });
}
