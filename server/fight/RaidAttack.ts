/*
 * Drives a raid: after a delay one boss appears and stands still, while pairs of equal walkers set
 * out on both halves. Each tick moves the time on, then reviews the boss's grade, casts its skill
 * when due and sends walkers when due. The grade picks the skill, so it has to be reviewed first.
 * Once the boss has fallen only the time goes on.
 */
import { raidPathLength } from "@/Logic/Fight/paths.rules";
import { proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { health, raidCourse, TICK } from "./balance";
import type { Enemy } from "./Enemy";
import { against, sendOut } from "./enemies";
import type { Fight } from "./Fight";
import { skillOf } from "./skills";
import type { Attack } from "./Waves";

const { FightEvtNum } = proto;
const { EnemyType_Normal, EnemyType_RaidBoss } = tab.EnemyType;

/** A boss changes its skill when it has lost a third of its health, and again after the next. */
export const GRADES = 3;

/** One boss, which both sides can hit, and the walkers that it sends down both halves. */
export class RaidAttack implements Attack {
  readonly areHeld = false;
  readonly countdown = 0;
  number = 0;
  time = 0;
  grade = 0;
  private boss: Enemy | null = null;
  private skillIn = 0;
  private nextWalker = 0;
  /** Whose towers it aims at next. */
  private victim = 0;
  /**
   * Kinds without an entry in `health` are left out, since they would come with no hit points.
   */
  private readonly walkers = tab.Data.EnemyTable.filter(
    ({ ID, Type }) => Type === EnemyType_Normal && health[ID] !== undefined,
  );

  /** `difficulty`: from 1. */
  constructor(
    private readonly fight: Fight,
    private readonly difficulty: number,
  ) {}

  get bossId(): number {
    return this.boss?.row.ID ?? 0;
  }

  /** The boss has fallen. */
  get areAllOver(): boolean {
    // A boss that hasn't appeared yet doesn't count as fallen.
    return this.boss !== null && this.boss.hp <= 0;
  }

  /** How many grades of the boss are beaten. */
  get stagesWon(): number {
    // `grade` stops at 2, so the third stage counts only with the boss's fall.
    return this.areAllOver ? GRADES : this.grade;
  }

  private get strength(): number {
    return raidCourse.growth ** (this.difficulty - 1);
  }

  advance(): void {
    this.time += TICK;
    if (!this.boss) {
      if (this.time >= raidCourse.first) this.appear();
      return;
    }
    if (this.areAllOver) return;
    this.reviewGrade(this.boss);
    this.useSkill(this.boss);
    if (this.time >= this.nextWalker) this.sendWalkers();
  }

  reinforcements(): Enemy[] {
    return [];
  }

  /** The next blow ends the boss. */
  exhaust(): void {
    if (this.boss) this.boss.hp = Math.min(this.boss.hp, 1);
  }

  private appear(): void {
    const { fight } = this;
    const row = tab.Data.EnemyTable.find(({ Type }) => Type === EnemyType_RaidBoss);
    if (!row) throw new Error("There is no raid boss");
    this.number = 1;
    const newWave = new proto.FightEvtNewWave({ waveNum: 1, bossId: row.ID });
    fight.record({ evt: FightEvtNum.NewWave, newWave });
    // It is listed with side 0 only; allied sides hit each other's targets, so the other half
    // reaches it too.
    this.boss = against(fight, fight.side(0), row, raidCourse.health * this.strength, 0);
    this.boss.speed = 0;
    sendOut(fight, [this.boss]);
    this.nextWalker = this.time + 2 * raidCourse.pace;
    // Needs `boss` to be set, because the skill is looked up from its row.
    this.skillIn = this.skill?.skill.CD ?? 0;
  }

  private get skill() {
    return skillOf((this.boss?.row.SkillID ?? 0) + this.grade);
  }

  private reviewGrade({ hp, maxHp }: Enemy): void {
    // With 900 hit points, 500 left gives 1.33 and so grade 1, and 200 left gives grade 2. One
    // heavy blow can skip a grade, and healing never brings one back.
    const grade = Math.min(GRADES - 1, Math.floor(GRADES * (1 - hp / maxHp)));
    if (grade <= this.grade) return;
    this.grade = grade;
    const bossChangeHpGreade = new proto.FightEvtBossChangeHpGrade({ gradeIndex: grade });
    this.fight.record({ evt: FightEvtNum.BossChangeHpGrade, bossChangeHpGreade });
  }

  /** On one half after the other. */
  private useSkill(boss: Enemy): void {
    this.skillIn -= TICK;
    const use = this.skill;
    if (this.skillIn > 0 || !use) return;
    const { kind, skill } = use;
    this.skillIn = skill.CD;
    const { fight, victim } = this;
    kind.cast?.({ fight, side: fight.side(victim), boss, skill });
    // Swaps 0 and 1, which takes exactly two sides.
    this.victim = 1 - victim;
  }

  private sendWalkers(): void {
    const { fight, time, walkers } = this;
    // Counted from the planned time and not from now, so delays don't add up.
    this.nextWalker += raidCourse.pace;
    const row = fight.random.oneOf(walkers);
    // Grows evenly from 1 at the start to `raidCourse.rise` at `raidCourse.end`. Were the rise 3,
    // walkers would have twice their hit points halfway.
    const rise = 1 + ((raidCourse.rise - 1) * time) / raidCourse.end;
    const hp = Math.round((health[row.ID] ?? 0) * rise * this.strength);
    const enemies = fight.sides.map((side) => against(fight, side, row, hp, raidCourse.mana));
    for (const enemy of enemies) enemy.goal = raidPathLength;
    sendOut(fight, enemies);
  }
}
