import { proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { BUILD_PRICE, HEARTS, lordPrices, OPENING_MANA } from "./balance";

const { FightEvtNum } = proto;

/**
 * Follows a fight by its frames alone, as a client does, for tests. Complains about whatever a
 * client couldn't make sense of.
 */
export class BoardWitness {
  readonly towers = new Map<string, proto.FightTowerData>();
  readonly enemies = new Map<number, proto.EnemyData>();
  readonly hearts = [HEARTS, HEARTS];
  readonly mana = [OPENING_MANA, OPENING_MANA];
  private readonly cost = [BUILD_PRICE, BUILD_PRICE];
  private isHeld = false;

  constructor(private readonly fighters: readonly proto.FightData[]) {}

  see({ data }: proto.Msg_FightEvent): void {
    for (const event of data) this.seeEvent(event);
  }

  private seeEvent(event: proto.FightEvtData): void {
    const { addEnemy, attackEnemy, bossAppear, buildTower, compound, enemyEscape } = event;
    const { lordSkill, strength } = event;
    if (event.evt === FightEvtNum.BossWarning) this.isHeld = true;
    if (event.evt === FightEvtNum.BossWalk) this.isHeld = false;
    if (this.isHeld && (addEnemy || attackEnemy || enemyEscape)) {
      throw new Error("Something happened while the boss made its entrance");
    }
    for (const enemy of addEnemy?.enemies ?? []) this.enemies.set(enemy.enemyID, enemy);
    for (const hit of attackEnemy?.attacks ?? []) this.seeHit(hit);
    if (enemyEscape) {
      this.hearts[this.take(enemyEscape.enemyInstanceId).playerTag]! -= enemyEscape.hurt;
    }
    if (bossAppear) {
      for (const boss of bossAppear.enemies) this.seeBoss(boss, bossAppear.baseHp);
    }
    for (const tower of buildTower?.tower ?? []) this.seeBuilt(tower);
    if (compound) {
      const { compoundTower: tower, srcGridIndex } = compound;
      this.towers.delete(`${tower.playerTag} ${srcGridIndex}`);
      this.towers.set(`${tower.playerTag} ${tower.gridIndex}`, tower);
    }
    if (lordSkill) {
      const lord = this.fighters[lordSkill.playerTag]!.lordData.staticId;
      const type = tab.Data.LordSkillTableByLordID.getValue(lord)!.Type;
      this.mana[lordSkill.playerTag]! -= lordPrices[type]!;
    }
    if (strength) {
      const { FightStrengthCost } = tab.Data.GetKeyValue_ConfigTable();
      this.mana[strength.playerTag]! -= FightStrengthCost[strength.strengthLv - 1]!;
    }
  }

  private seeBuilt(tower: proto.FightTowerData): void {
    const cell = `${tower.playerTag} ${tower.gridIndex}`;
    if (this.towers.has(cell)) throw new Error(`The cell ${cell} isn't empty`);
    this.towers.set(cell, tower);
    if (tower.free) return;
    this.mana[tower.playerTag]! -= this.cost[tower.playerTag]!;
    this.cost[tower.playerTag]! += tab.Data.GetKeyValue_ConfigTable().FightCostIncrement;
  }

  private seeHit({ playerTag, towerId, enmeyId, damage, dead, extraMana }: proto.FightAttackData) {
    const enemy = this.enemies.get(enmeyId);
    if (enemy?.playerTag !== playerTag) throw new Error(`${playerTag} can't hit ${enmeyId}`);
    const owner = [...this.towers.values()].find(({ towerID }) => towerID === towerId)?.playerTag;
    if (towerId !== 0 && owner !== playerTag) throw new Error(`No tower ${towerId} can hit`);
    enemy.hp = Math.max(0, enemy.hp - damage);
    if (dead !== (enemy.hp === 0)) throw new Error(`${enmeyId} has ${enemy.hp}, dead: ${dead}`);
    if (dead) this.mana[playerTag]! += this.take(enmeyId).mana + extraMana;
  }

  private seeBoss(boss: proto.EnemyData, baseHp: number): void {
    const others = [...this.enemies.values()].filter(({ playerTag, enemyTableID }) => {
      return playerTag === boss.playerTag && enemyTableID !== boss.enemyTableID;
    });
    const absorbed = others.reduce((sum, { hp }) => sum + hp, 0);
    if (boss.maxHp !== baseHp + absorbed) throw new Error("A boss takes up whoever still walks");
    for (const { enemyID } of others) this.take(enemyID);
    this.enemies.set(boss.enemyID, boss);
  }

  private take(id: number): proto.EnemyData {
    const enemy = this.enemies.get(id);
    if (!enemy) throw new Error(`There is no enemy ${id}`);
    this.enemies.delete(id);
    return enemy;
  }
}
