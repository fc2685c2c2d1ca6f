/*
 * Moves enemies from the tower's own side into the tower's prey, one at a time, and hands them
 * over to the opponent when the prey reaches its limit. Each turn books the next on the tower's
 * clock, even while waves are held and nothing else happens.
 */
import { FLIGHT } from "@/Logic/Fight/pace.rules";
import { proto } from "@/Protocol/client_protocol";
import { Enemy } from "../Enemy";
import { recordOf } from "../towers";
import type { SkillKind, Use } from "./SkillKind";

const { FightEvtNum } = proto;

/** Swallows enemies, and once it is full spits them out onto the opponent's path. */
export const blackHoleAbsorb: SkillKind = {
  begin(use) {
    const { fight, tower, skill } = use;
    const work = () => {
      // Checked anew each turn: with a limit of 3 and enemies at hand, three turns swallow one
      // each and the fourth releases all.
      const isFull = tower.prey.length >= tower.attribute(skill.BlackHoleAbsortCountID);
      if (!fight.waves.areHeld) (isFull ? release : swallow)(use);
      tower.clock.later(skill.CD, work);
    };
    tower.clock.later(skill.CD, work);
  },
};

/** Whoever has come furthest, but no boss. */
function swallow({ fight, side, tower }: Use): void {
  const [prey] = side.targets
    .filter(({ isBoss }) => !isBoss)
    .sort((one, other) => other.way - one.way);
  if (!prey) return;
  side.enemies = side.enemies.filter((enemy) => enemy !== prey);
  tower.prey.push(prey);
  const blackHoleAbsorb = { enemyID: prey.id, tower: recordOf(side, tower) };
  fight.record({
    evt: FightEvtNum.BlackHoleAbsorb,
    blackHoleAbsorb: new proto.FightEvtBlackHoleAbsorb(blackHoleAbsorb),
  });
}

/** They begin anew with the health that they had left. */
function release({ fight, side, tower }: Use): void {
  const rival = fight.rules.rivalOf(fight, side);
  // Leaving before the splice keeps the prey inside when there is no opponent.
  if (!rival) return;
  // They become new enemies with ids from the rival's fight, which need not be this one.
  const released = tower.prey.splice(0).map(({ row, hp, mana }) => {
    const enemy = new Enemy(rival.fight.newId(), rival.tag, row, hp, mana);
    enemy.delay = FLIGHT;
    return enemy;
  });
  rival.enemies.push(...released);
  const thrower = recordOf(side, tower);
  fight.recordBetween(side, rival, (tagOf, numbers) => ({
    evt: FightEvtNum.BlackHoleRelease,
    blackHoleRelease: new proto.FightEvtBlackHoleRelease({
      ...numbers,
      tower: new proto.FightTowerData({ ...thrower, playerTag: tagOf(side) }),
      enemies: released.map(
        ({ record }) => new proto.EnemyData({ ...record, playerTag: tagOf(rival) }),
      ),
    }),
  }));
}
