/*
 * Brings new enemies onto the path around one that calls them, either a boss by its skill or an
 * enemy that falls. Both ways share one routine, which adds the company to the caller's side and
 * returns what the event needs; they differ in the event, and in that a boss rests until its
 * company is there.
 */
import { proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { Enemy } from "../Enemy";
import type { Fight } from "../Fight";
import type { SkillKind } from "./SkillKind";

const { FightEvtNum } = proto;

/** Whom somebody calls, how many, and with how much of the caller's health each. */
interface Company {
  readonly id: number;
  readonly count: number;
  readonly health: number;
  /** Between two of them. */
  readonly apart: number;
  /** Milliseconds until they are there. */
  readonly delay: number;
}

/** By who calls them. */
const companies: Readonly<Record<number, Company>> = {
  /** 钢铁上校 */
  102: { id: 6, count: 4, health: 0.02, apart: 45, delay: 1000 },
  /** 套娃怪 */
  10: { id: 11, count: 2, health: 0.4, apart: 30, delay: 500 },
};

/**
 * Null if the caller has no company in the list or the company's row is missing; then nothing has
 * changed.
 */
function call(fight: Fight, caller: Enemy): { enemies: proto.EnemyData[]; Delay: number } | null {
  const company = companies[caller.row.ID];
  const row = company && tab.Data.EnemyTableByID.getValue(company.id);
  if (!row) return null;
  const side = fight.side(caller.playerTag);
  const called = Array.from({ length: company.count }, (_, i) => {
    const hp = Math.ceil(caller.maxHp * company.health);
    // Each gets a quarter of the caller's mana, rounded down: 10 gives 2.
    const enemy = new Enemy(fight.newId(), side.tag, row, hp, Math.floor(caller.mana / 4));
    // Four at 45 apart stand at -45, 0, 45 and 90 from the caller. The next line keeps them
    // between the start and the goal.
    const way = caller.way + company.apart * (i + 1 - company.count / 2);
    enemy.way = Math.min(Math.max(1, way), caller.goal - 1);
    enemy.goal = caller.goal;
    enemy.delay = company.delay;
    return enemy;
  });
  side.enemies = [...side.enemies, ...called];
  return { enemies: called.map(({ record }) => record), Delay: company.delay };
}

export const summon: SkillKind = {
  cast({ fight, boss }) {
    const called = call(fight, boss);
    if (!called) return;
    boss.rest = called.Delay;
    const bossSummon = new proto.FightEvtBossSummon({ bossIntanceId: boss.id, ...called });
    fight.record({ evt: FightEvtNum.BossSummon, bossSummon });
  },
};

/** Some enemies leave others behind when they fall. */
export function leaveBehind(fight: Fight, fallen: Enemy): void {
  // The id only says whether anybody comes; who it is depends on the list of companies.
  if (fallen.row.DeadSkillID <= 0) return;
  const called = call(fight, fallen);
  if (!called) return;
  const deadSummon = new proto.FightEvtDeadSummon({ enemyIntanceId: fallen.id, ...called });
  fight.record({ evt: FightEvtNum.DeadSummon, deadSummon });
}
