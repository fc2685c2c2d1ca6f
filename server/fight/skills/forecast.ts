import { proto } from "@/Protocol/client_protocol";
import { isShielded } from "../buffs";
import type { Tower } from "../Tower";
import { someOf, towersIn } from "../targets";
import type { Cast } from "./SkillKind";

const { FightEvtNum } = proto;

export interface Forecast {
  readonly warning: proto.FightEvtBossSkillForecast;
  /** On the fight's clock. */
  readonly hitsAt: number;
}

/** Between the mark on a tower and what happens to it. */
const HIT = 2500;

/**
 * A boss marks some towers and stands still until it strikes those that are there yet. `strike`
 * answers what has become of one, if the clients have to know. The strike is told in any case:
 * until then nobody can merge.
 */
export function forecast(
  cast: Cast,
  count: number,
  strike: (tower: Tower) => proto.FightTowerData | null,
): void {
  const { fight, side, boss, skill } = cast;
  const marked = boss.aims
    ? towersIn(side, boss.aims.splice(0, 1))
    : someOf(cast, side.standing, count);
  if (marked.length === 0) return;
  boss.rest = HIT;
  const common = {
    playerTag: side.tag,
    bossId: boss.id,
    skillId: skill.ID,
    skillType: skill.Type,
    gridIndex: marked.map(({ cell }) => cell),
  };
  const warning = new proto.FightEvtBossSkillForecast({ ...common, hitMs: HIT });
  fight.record({ evt: FightEvtNum.BossSkillForecast, bossSkillForecast: warning });
  fight.forecasts.set(side, { warning, hitsAt: fight.clock.time + HIT });

  fight.clock.later(HIT, () => {
    const struck = marked.filter((tower) => side.has(tower) && !isShielded(fight, tower));
    const tower = struck.flatMap((target) => strike(target) ?? []);
    const gridIndex = struck.map(({ cell }) => cell);
    const bossSkillHit = new proto.FightEvtBossSkillHit({ ...common, gridIndex, tower });
    fight.record({ evt: FightEvtNum.BossSkillHit, bossSkillHit });
    fight.forecasts.delete(side);
  });
}
