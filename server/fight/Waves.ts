import { proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { BOSS_MANA, GROWTH, health, WALKER_MANA, waves } from "./balance";
import { Enemy } from "./Enemy";
import type { Fight } from "./Fight";

const { FightEvtNum } = proto;
const { EnemyType_Normal, EnemyType_Boss } = tab.EnemyType;

/** The course of a wave, from its announcement to the end of its bosses. */
type Stage = "rest" | "march" | "warning" | "entrance" | "boss";

const rowsOf = (type: tab.EnemyType): tab.EnemyTable[] =>
  tab.Data.EnemyTable.filter(({ ID, Type }) => Type === type && health[ID] !== undefined);

/** Sends the same enemies against both sides. */
export class Waves {
  number = 0;
  private stage: Stage = "rest";
  private stageEnds = waves.first;
  private nextWalker = 0;
  private walkers = rowsOf(EnemyType_Normal);
  private boss: tab.EnemyTable;

  constructor(private readonly fight: Fight) {
    this.boss = fight.random.oneOf(rowsOf(EnemyType_Boss));
  }

  /** While a boss makes its entrance, nobody walks or is hit. */
  get areHeld(): boolean {
    return this.stage === "warning" || this.stage === "entrance";
  }

  advance(): void {
    const { time, sides } = this.fight;
    if (this.stage === "boss") {
      const isOver = sides.every(({ enemies }) => !enemies.some(({ isBoss }) => isBoss));
      if (isOver) this.enter("rest", waves.rest);
    } else if (time >= this.stageEnds) this.leave(this.stage);
    else if (this.stage === "march" && time >= this.nextWalker) this.sendWalkers();
  }

  get bossId(): number {
    return this.boss.ID;
  }

  /** Seconds until the boss. */
  get countdown(): number {
    return this.stage === "march" ? (this.stageEnds - this.fight.time) / 1000 : 0;
  }

  private enter(stage: Stage, duration: number): void {
    this.stage = stage;
    this.stageEnds = this.fight.time + duration;
  }

  private leave(stage: Exclude<Stage, "boss">): void {
    switch (stage) {
      case "rest":
        this.announce();
        break;
      case "march":
        this.enter("warning", waves.warning);
        this.fight.record({
          evt: FightEvtNum.BossWarning,
          bossWarning: new proto.FightEvtBossWarning(),
        });
        break;
      case "warning":
        this.enter("entrance", waves.entrance);
        this.sendBosses();
        break;
      case "entrance":
        this.enter("boss", 0);
        this.fight.record({ evt: FightEvtNum.BossWalk });
    }
  }

  private announce(): void {
    const { fight } = this;
    this.number++;
    this.boss = fight.random.oneOf(rowsOf(EnemyType_Boss));
    this.enter("march", waves.countdown);
    this.nextWalker = fight.time + waves.lead;
    const { number: waveNum, countdown, bossId } = this;
    const newWave = new proto.FightEvtNewWave({ waveNum, countdown, bossId });
    fight.record({ evt: FightEvtNum.NewWave, newWave });
  }

  private sendWalkers(): void {
    const { fight } = this;
    this.nextWalker += waves.pace;
    const row = fight.random.oneOf(this.walkers);
    const enemies = fight.sides.map((side) => {
      const enemy = new Enemy(fight.newId(), side.tag, row, this.healthOf(row), WALKER_MANA);
      side.enemies.push(enemy);
      return enemy.record;
    });
    fight.record({
      evt: FightEvtNum.AddEnemy,
      addEnemy: new proto.FightEvtAddEnmey({ enemies }),
    });
  }

  /** Each boss takes up whoever still walks on its side. */
  private sendBosses(): void {
    const { fight, boss } = this;
    const baseHp = this.healthOf(boss);
    const enemies = fight.sides.map((side) => {
      const absorbed = side.enemies.reduce((sum, { hp }) => sum + hp, 0);
      const enemy = new Enemy(fight.newId(), side.tag, boss, baseHp + absorbed, BOSS_MANA);
      side.enemies = [enemy];
      return enemy.record;
    });
    fight.record({
      evt: FightEvtNum.BossAppear,
      bossAppear: new proto.FightEvtBossAppear({ enemies, baseHp }),
    });
  }

  private healthOf({ ID }: tab.EnemyTable): number {
    return Math.round((health[ID] ?? 0) * GROWTH ** (this.number - 1));
  }
}
