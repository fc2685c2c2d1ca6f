/*
 * Rebuilds the boards of a fight from its event messages and throws as soon as an event doesn't
 * fit what came before. Frames must be passed to see in order, from the first one on, since each
 * event changes the towers, enemies, hearts and mana against which the next is checked. Afterwards
 * a test can compare these with the fight's own state.
 */
import { proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { BUILD_PRICE, lordPrices, OPENING_MANA } from "./balance";
import type { Side } from "./Side";

const { FightEvtNum } = proto;

type Hits = readonly proto.FightAttackData[];

/**
 * Follows a fight by its frames alone, as a client does, for tests. Complains about whatever a
 * client couldn't make sense of.
 */
export class BoardWitness {
  /**
   * By cell, as cellOf writes it. A tower that moves needs a new key.
   */
  readonly towers = new Map<string, proto.FightTowerData>();
  readonly enemies = new Map<number, proto.EnemyData>();
  /** By tower, without those that have none. */
  readonly buffs = new Map<number, readonly proto.SingleBuffData[]>();
  /**
   * Indexed by player tag, like mana and cost.
   */
  readonly hearts: number[];
  readonly mana = [OPENING_MANA, OPENING_MANA];
  /** The kinds of events that were seen. */
  readonly seen = new Set<proto.FightEvtNum>();
  /**
   * What the next paid tower costs each player.
   */
  private readonly cost = [BUILD_PRICE, BUILD_PRICE];
  /**
   * True from a boss's warning until it walks.
   */
  private isHeld = false;
  /** Forecasts without their end: until then clients foretell nothing. */
  private readonly awaited: string[] = [];

  /** From the beginning of the fight on. */
  constructor(private readonly sides: readonly Pick<Side, "fighter" | "hearts">[]) {
    this.hearts = sides.map(({ hearts }) => hearts);
  }

  /** What is still to follow. */
  get isAwaiting(): boolean {
    return this.awaited.length > 0;
  }

  see({ data }: proto.Msg_FightEvent): void {
    for (const event of data) this.seeEvent(event);
  }

  /**
   * The hold is updated first, so the event that lets the boss walk may itself bring enemies.
   * Buffs come last, because they may belong to a tower that the same event has just built.
   */
  private seeEvent(event: proto.FightEvtData): void {
    this.seen.add(event.evt);
    if (event.evt === FightEvtNum.BossWarning) this.isHeld = true;
    if (event.evt === FightEvtNum.BossWalk) this.isHeld = false;
    this.seeEnemies(event);
    this.seeTowers(event);
    this.seeForecasts(event);
    this.seePayments(event);
    for (const { towerInstanceID, buff } of event.towerBuff?.buffDatas ?? []) {
      if (!this.towerById(towerInstanceID))
        throw new Error(`No tower ${towerInstanceID} for buffs`);
      this.buffs.set(towerInstanceID, buff);
    }
  }

  private seeEnemies(event: proto.FightEvtData): void {
    const { addEnemy, bossSummon, deadSummon, blackHoleAbsorb, blackHoleRelease } = event;
    const { attackEnemy, atkRangeEnemies, poisonExplosion, splashAttack } = event;
    const { bossAppear, enemyEscape } = event;
    // The first one present counts; an event is taken to bring newcomers of one sort.
    const newcomers = addEnemy ?? bossSummon ?? deadSummon ?? blackHoleRelease;
    const hits = attackEnemy ?? atkRangeEnemies ?? poisonExplosion ?? splashAttack;
    if (this.isHeld && (newcomers || hits || enemyEscape || blackHoleAbsorb)) {
      throw new Error("Something happened while the boss made its entrance");
    }
    // The message's own object is kept, so later hits lower the hp in that message, too.
    for (const enemy of newcomers?.enemies ?? []) this.enemies.set(enemy.enemyID, enemy);
    if (hits) this.seeHits(hits.attacks);
    // It leaves the board here and returns as a newcomer with blackHoleRelease.
    if (blackHoleAbsorb) this.take(blackHoleAbsorb.enemyID);
    if (enemyEscape) {
      // The enemy's tag, not the event, says whose hearts are lost.
      this.hearts[this.take(enemyEscape.enemyInstanceId).playerTag]! -= enemyEscape.hurt;
    }
    for (const boss of bossAppear?.enemies ?? []) this.seeBoss(boss, bossAppear!.baseHp);
  }

  private seeHits(hits: Hits): void {
    for (const { playerTag, towerId, enmeyId, damage, dead, extraMana } of hits) {
      const enemy = this.enemies.get(enmeyId);
      if (enemy?.playerTag !== playerTag) throw new Error(`${playerTag} can't hit ${enmeyId}`);
      // Tower 0 stands for damage without a tower and needs none on the board.
      if (towerId !== 0 && this.towerById(towerId)?.playerTag !== playerTag) {
        throw new Error(`No tower ${towerId} can hit`);
      }
      enemy.hp = Math.max(0, enemy.hp - damage);
      // With 30 hp left, a hit of 50 leaves 0 and must be marked dead; a hit of 20 leaves 10 and
      // must not.
      if (dead !== (enemy.hp === 0)) throw new Error(`${enmeyId} has ${enemy.hp}, dead: ${dead}`);
      // Taken off at once, so a further hit on the same enemy throws.
      if (dead) this.mana[playerTag]! += this.take(enmeyId).mana + extraMana;
    }
  }

  private seeBoss(boss: proto.EnemyData, baseHp: number): void {
    const others = [...this.enemies.values()].filter(({ playerTag, enemyTableID }) => {
      return playerTag === boss.playerTag && enemyTableID !== boss.enemyTableID;
    });
    // What they have left counts, not their maxHp: a base of 1000 and walkers with 200 and 50 make
    // a boss of 1250. Enemies of the boss's own kind are left out and stay on the board.
    const absorbed = others.reduce((sum, { hp }) => sum + hp, 0);
    if (boss.maxHp !== baseHp + absorbed) throw new Error("A boss takes up whoever still walks");
    for (const { enemyID } of others) this.take(enemyID);
    this.enemies.set(boss.enemyID, boss);
  }

  private seeTowers(event: proto.FightEvtData): void {
    const { buildTower, compound, changeTower, reflectSkillHit, consume, addCompoundLv } = event;
    for (const tower of buildTower?.tower ?? []) this.seeBuilt(tower);
    if (compound) {
      // The source cell is emptied, then the result takes the place of the tower in its own cell.
      this.remove(compound.compoundTower.playerTag, compound.srcGridIndex);
      this.replace(compound.compoundTower);
    }
    if (changeTower) this.replace(changeTower.tower);
    if (reflectSkillHit) this.replace(reflectSkillHit.tower);
    if (consume) this.remove(consume.playerTag, consume.srcGridIndex);
    if (addCompoundLv) {
      const { PlayerTag, srcGridIndex, dstGridIndex, addLv } = addCompoundLv;
      this.remove(PlayerTag, srcGridIndex);
      const tower = this.tower(PlayerTag, dstGridIndex);
      // Levels end at 7: 5 and 3 more make 7. The tower keeps its id and buffs.
      tower.towerCompound = Math.min(7, tower.towerCompound + addLv);
    }
    if (event.switch) {
      const { PlayerTag, srcGridIndex, dstGridIndex } = event.switch;
      // Both are fetched before either is written, or the first write would hide the other tower.
      // Buffs go by tower id and move along.
      const [dragged, other] = [
        this.tower(PlayerTag, srcGridIndex),
        this.tower(PlayerTag, dstGridIndex),
      ];
      dragged.gridIndex = dstGridIndex;
      other.gridIndex = srcGridIndex;
      for (const tower of [dragged, other]) this.towers.set(cellOf(tower), tower);
    }
  }

  private seeForecasts(event: proto.FightEvtData): void {
    const { snipePrepare, snipeHit, bossSkillForecast, bossSkillHit } = event;
    if (snipePrepare) {
      const { srcTag, comsumedTowerID, dstTag, dstGridIdx } = snipePrepare;
      const ammunition = this.towerById(comsumedTowerID);
      if (ammunition?.playerTag !== srcTag) throw new Error(`${srcTag} lacks ${comsumedTowerID}`);
      // The ammunition is gone when the shot is prepared, not when it hits.
      this.remove(srcTag, ammunition.gridIndex);
      this.awaited.push(`shot ${dstTag} ${dstGridIdx}`);
    }
    if (snipeHit) {
      this.settle(`shot ${snipeHit.dstTag} ${snipeHit.dstGridIdx}`);
      // The target may have left the board since; then the shot only settles its forecast.
      const tower = this.towerById(snipeHit.towerInsID);
      if (tower) this.level(tower, snipeHit.compoundLv);
    }
    if (bossSkillForecast) this.awaited.push(`skill ${bossSkillForecast.playerTag}`);
    if (bossSkillHit) {
      this.settle(`skill ${bossSkillHit.playerTag}`);
      for (const tower of bossSkillHit.tower) {
        // A tower that is still there only changes its level, which at 0 removes it; one with a
        // new id takes over the cell.
        const same = this.towerById(tower.towerID);
        if (same) this.level(same, tower.towerCompound);
        else this.replace(tower);
      }
    }
  }

  /**
   * Only part of the mana: building is paid in seeBuilt, and kills are rewarded in seeHits.
   */
  private seePayments({ compound, lordSkill, produce, strength }: proto.FightEvtData): void {
    if (compound) this.mana[compound.compoundTower.playerTag]! += compound.addMoney;
    if (produce) this.mana[produce.playerTag]! += produce.mana;
    if (lordSkill) {
      const lord = this.sides[lordSkill.playerTag]!.fighter.lordData.staticId;
      const type = tab.Data.LordSkillTableByLordID.getValue(lord)!.Type;
      this.mana[lordSkill.playerTag]! -= lordPrices[type]!;
    }
    if (strength) {
      const { FightStrengthCost } = tab.Data.GetKeyValue_ConfigTable();
      this.mana[strength.playerTag]! -= FightStrengthCost[strength.strengthLv - 1]!;
    }
  }

  private seeBuilt(tower: proto.FightTowerData): void {
    if (this.towers.has(cellOf(tower))) throw new Error(`The cell ${cellOf(tower)} isn't empty`);
    this.towers.set(cellOf(tower), tower);
    // A free tower neither costs mana nor makes the next one dearer. The third paid one costs
    // BUILD_PRICE plus two increments.
    if (tower.free) return;
    this.mana[tower.playerTag]! -= this.cost[tower.playerTag]!;
    this.cost[tower.playerTag]! += tab.Data.GetKeyValue_ConfigTable().FightCostIncrement;
  }

  private level(tower: proto.FightTowerData, level: number): void {
    tower.towerCompound = level;
    if (level <= 0) this.remove(tower.playerTag, tower.gridIndex);
  }

  private replace(tower: proto.FightTowerData): void {
    // Removing first also drops the buffs under the old tower's id, which overwriting the cell
    // would leave behind. Unlike in seeBuilt, the cell may be empty or taken.
    if (this.towers.has(cellOf(tower))) this.remove(tower.playerTag, tower.gridIndex);
    this.towers.set(cellOf(tower), tower);
  }

  private remove(playerTag: number, gridIndex: number): void {
    const tower = this.tower(playerTag, gridIndex);
    this.towers.delete(cellOf(tower));
    this.buffs.delete(tower.towerID);
  }

  private tower(playerTag: number, gridIndex: number): proto.FightTowerData {
    const tower = this.towers.get(cellOf({ playerTag, gridIndex }));
    if (!tower) throw new Error(`There is no tower in ${playerTag} ${gridIndex}`);
    return tower;
  }

  private towerById(id: number): proto.FightTowerData | undefined {
    // Searched by value, since the map's keys are cells.
    return [...this.towers.values()].find(({ towerID }) => towerID === id);
  }

  private settle(forecast: string): void {
    const index = this.awaited.indexOf(forecast);
    if (index < 0) throw new Error(`Nobody has forecast this ${forecast}`);
    // One entry only: two equal forecasts need two hits.
    this.awaited.splice(index, 1);
  }

  private take(id: number): proto.EnemyData {
    const enemy = this.enemies.get(id);
    if (!enemy) throw new Error(`There is no enemy ${id}`);
    this.enemies.delete(id);
    return enemy;
  }
}

/**
 * The space keeps tag 1, cell 12 apart from tag 11, cell 2.
 */
const cellOf = ({
  playerTag,
  gridIndex,
}: Pick<proto.FightTowerData, "playerTag" | "gridIndex">): string => `${playerTag} ${gridIndex}`;
