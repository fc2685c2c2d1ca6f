import { proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { CRITICAL_DAMAGE } from "./balance";
import type { Enemy } from "./Enemy";
import type { Fight } from "./Fight";
import type { Side } from "./Side";
import type { Use } from "./skills/SkillKind";

const { BuffType } = tab;
const { CardExtraAttrType_BossDamage } = tab.CardExtraAttrType;

/** Whoever dies of it brings its mana at once. */
export function hurt(
  fight: Fight,
  side: Side,
  enemy: Enemy,
  damage: number,
): proto.FightAttackData {
  enemy.hp = Math.max(0, enemy.hp - damage);
  const dead = enemy.hp === 0;
  if (dead) {
    const road = fight.side(enemy.playerTag);
    road.enemies = road.enemies.filter((other) => other !== enemy);
    fight.earn(side, enemy.mana);
    side.kills++;
    fight.fallen.push(enemy);
  }
  return new proto.FightAttackData({ playerTag: side.tag, enmeyId: enemy.id, damage, dead });
}

/** Takes so much of their life from several at once. */
export function shake(fight: Fight, side: Side, enemies: readonly Enemy[], share: number): void {
  recordHits(
    fight,
    enemies.map((enemy) => hurt(fight, side, enemy, Math.ceil(enemy.maxHp * share))),
  );
}

/** A tower hits an enemy with so much of its strength. */
export function hit(use: Use, enemy: Enemy, share = 1): proto.FightAttackData {
  const { fight, side, tower } = use;
  const { card, id, blow, sums, row } = tower;
  const rate = blow.criticalRate + sums.criticalRate;
  // Growth comes in tenths of a percent.
  const isCritical = fight.random.below(1000) < Math.round(10 * rate);
  const { criticalDamage, bossDamage } = side.growth;
  const criticalUp = side.fighter.criticalAtkUp + criticalDamage + sums.criticalDamage;
  const critical = Math.max(1, CRITICAL_DAMAGE + criticalUp / 100);
  const isBossHunter = enemy.isBoss && row.AttrList.includes(CardExtraAttrType_BossDamage);
  const bonus =
    (isBossHunter ? tower.attribute(CardExtraAttrType_BossDamage) : 0) +
    (enemy.isBoss ? bossDamage : 0);
  const factor =
    share *
    blow.power *
    (isCritical ? critical : 1) *
    Math.max(0.1, 1 + sums.attack / 100) *
    (1 + bonus / 100);
  const range = blow.damage - blow.leastDamage;
  const exact = (blow.leastDamage + fight.random.below(range + 1)) * factor + tower.leftover;
  const damage = Math.floor(exact);
  tower.leftover = exact - damage;
  if (enemy.isBoss || !fight.rules.countsBossesOnly)
    side.damage.set(card.staticId, (side.damage.get(card.staticId) ?? 0) + damage);
  // One that has gone is seen no more.
  const towerId = side.has(tower) ? id : 0;
  return Object.assign(hurt(fight, side, enemy, damage), { towerId, isCritical });
}

/** The same with the buff that the skill puts on whom it hits. */
export function strike(use: Use, enemy: Enemy, share = 1): proto.FightAttackData {
  const buff = enemyBuffOf(use);
  if (buff) enemy.feel(buff);
  return Object.assign(hit(use, enemy, share), { buff });
}

/** What enemies feel of a skill's buff; others are its tower's own. */
const felt: readonly tab.BuffType[] = [
  BuffType.BuffType_Slow,
  BuffType.BuffType_SlowAll,
  BuffType.BuffType_Poison,
  BuffType.BuffType_PoisonInPond,
];

function enemyBuffOf({ tower, skill: { BuffID } }: Use): proto.EnemyBuffData | null {
  const row = tab.Data.BuffTableByID.getValue(BuffID);
  if (!row || !felt.includes(row.Type)) return null;
  return new proto.EnemyBuffData({
    buffType: row.Type,
    buffValue: tower.attribute(BuffID),
    duration: tower.durationOf(BuffID),
  });
}

/** Single hits, each with a shot of its own. */
export function recordHits(fight: Fight, attacks: readonly proto.FightAttackData[]): void {
  if (attacks.length === 0) return;
  const last = fight.lastEvent?.attackEnemy;
  if (last) last.attacks.push(...attacks);
  else {
    const attackEnemy = new proto.FightEvtAttackEnemy({ attacks: [...attacks] });
    fight.record({ evt: proto.FightEvtNum.AttackEnemy, attackEnemy });
  }
}
