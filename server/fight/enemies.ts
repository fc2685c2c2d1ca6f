import { proto } from "@/Protocol/client_protocol";
import type { tab } from "@/Table/table_gen";
import { TICK } from "./balance";
import { Enemy } from "./Enemy";
import type { Fight } from "./Fight";
import { shake } from "./hits";
import { letPetHelp } from "./pets";
import type { Side } from "./Side";
import { leaveBehind } from "./skills/summon";

/** An enemy of the side, as the players' collections make it. */
export function against(
  fight: Fight,
  side: Side,
  row: tab.EnemyTable,
  hp: number,
  mana: number,
  absorbed = 0,
): Enemy {
  const { enemyHealth, enemySpeed } = side.growth;
  const maxHp = Math.round(hp * (1 + enemyHealth / 100)) + absorbed;
  const enemy = new Enemy(fight.newId(), side.tag, row, maxHp, mana * (fight.rules.bounty ?? 1));
  enemy.speed *= 1 + enemySpeed / 100;
  return enemy;
}

/** They begin to walk, each against its side. */
export function sendOut(fight: Fight, enemies: readonly Enemy[]): void {
  for (const enemy of enemies) fight.side(enemy.playerTag).enemies.push(enemy);
  const addEnemy = new proto.FightEvtAddEnmey({ enemies: enemies.map(({ record }) => record) });
  fight.record({ evt: proto.FightEvtNum.AddEnemy, addEnemy });
}

/** All walk on; whoever reaches the end costs hearts, the strongest first. */
export function walk(fight: Fight): void {
  for (const { enemies } of fight.sides) for (const enemy of enemies) enemy.walk(TICK);
  const escaped = fight.sides
    .flatMap((side) => side.enemies.filter((enemy) => enemy.hasEscaped))
    .map((enemy) => ({ enemy, lot: fight.random.whole() }))
    .sort((one, other) => other.enemy.hp - one.enemy.hp || one.lot - other.lot);
  const { heartBlow = 0 } = fight.rules;
  for (const { enemy } of escaped) {
    if (fight.winners) return;
    const side = fight.side(enemy.playerTag);
    // The one before may have cost its life.
    if (!side.enemies.includes(enemy)) continue;
    // Where they strike back, hearts go one by one.
    const hurt = heartBlow > 0 ? 1 : enemy.row.Hurt;
    side.enemies = side.enemies.filter((other) => other !== enemy);
    fight.rules.escape(fight, side, hurt);
    const enemyEscape = new proto.FightEvtEnemyEscape({ enemyInstanceId: enemy.id, hurt });
    fight.record({ evt: proto.FightEvtNum.EnemyEscape, enemyEscape });
    if (heartBlow > 0) shake(fight, side, side.targets, heartBlow);
    letPetHelp(fight, side);
  }
}

/** What follows from the deaths, which may bring others. */
export function bury(fight: Fight): void {
  for (let enemy = fight.fallen.shift(); enemy; enemy = fight.fallen.shift()) {
    enemy.lastWill?.();
    leaveBehind(fight, enemy);
  }
}
