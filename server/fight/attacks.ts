import { proto } from "@/Protocol/client_protocol";
import { CRITICAL_DAMAGE, TICK } from "./balance";
import type { Enemy } from "./Enemy";
import type { Fight } from "./Fight";
import type { Side } from "./Side";
import type { Tower } from "./Tower";

/** Every tower that is ready strikes whoever has come furthest. */
export function attack(fight: Fight): void {
  const hits: proto.FightAttackData[] = [];
  for (const side of fight.sides) {
    for (const tower of side.towers) {
      while (tower && tower.readyAt <= fight.time) {
        const target = foremost(side.enemies);
        if (!target) break;
        hits.push(strike(fight, side, tower, target));
        // One that had nothing to do doesn't make up for it.
        tower.readyAt = Math.max(tower.readyAt, fight.time - TICK) + tower.blow.interval;
      }
    }
  }
  recordHits(fight, hits);
}

export function recordHits(fight: Fight, attacks: proto.FightAttackData[]): void {
  if (attacks.length === 0) return;
  const attackEnemy = new proto.FightEvtAttackEnemy({ attacks });
  fight.record({ evt: proto.FightEvtNum.AttackEnemy, attackEnemy });
}

/** Whoever dies of it brings its mana at once. */
export function hurt(side: Side, enemy: Enemy, damage: number): proto.FightAttackData {
  enemy.hp = Math.max(0, enemy.hp - damage);
  const dead = enemy.hp === 0;
  if (dead) {
    side.enemies = side.enemies.filter((other) => other !== enemy);
    side.mana += enemy.mana;
  }
  return new proto.FightAttackData({ playerTag: side.tag, enmeyId: enemy.id, damage, dead });
}

function strike(fight: Fight, side: Side, tower: Tower, enemy: Enemy): proto.FightAttackData {
  const { card, id, blow } = tower;
  const isCritical = fight.random.below(100) < blow.criticalRate;
  const rage = fight.time < side.rage.until ? side.rage.percent : 0;
  const critical = CRITICAL_DAMAGE + side.fighter.criticalAtkUp / 100;
  const factor = (isCritical ? critical : 1) * (1 + rage / 100);
  const range = blow.damage - blow.leastDamage;
  const damage = Math.floor((blow.leastDamage + fight.random.below(range + 1)) * factor);
  side.damage.set(card.staticId, (side.damage.get(card.staticId) ?? 0) + damage);
  return Object.assign(hurt(side, enemy, damage), { towerId: id, isCritical });
}

function foremost(enemies: readonly Enemy[]): Enemy | null {
  let first: Enemy | null = null;
  for (const enemy of enemies) if (!first || enemy.way > first.way) first = enemy;
  return first;
}
