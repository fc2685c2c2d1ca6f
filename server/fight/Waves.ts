/*
 * Sends wave after wave against the sides, each passing through stages by this class's own time. A
 * rest ends with the announcement, then walkers march; a wave with a boss goes on through warning
 * and entrance, and each wave finishes in "last", from which the next rest begins. `Fight` calls
 * `advance` once per unpaused tick and reads `areHeld` right after it, to know whether anybody may
 * walk or strike. The course supplies the durations, strengths and choices, and the fight's own
 * `Random` the rest, so a seed repeats its waves.
 */
import { getCardVisibleLevel } from "@/Logic/Common/CommonInterface/cardLevel.rules";
import { proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { BOSS_MANA, BOSS_PATIENCE, health, TICK, usualCourse } from "./balance";
import type { Enemy } from "./Enemy";
import { against, sendOut } from "./enemies";
import type { Fight } from "./Fight";
import type { Side } from "./Side";
import { wakeAll } from "./skills/swordkee";

const { FightEvtNum } = proto;
const { EnemyType_Normal, EnemyType_Boss } = tab.EnemyType;

/** Between two walkers who come together. */
const APART = 50;

/** What a wave goes through, from its announcement to the end of its last enemies. */
type Stage = "rest" | "march" | "warning" | "entrance" | "last";

/**
 * Without an entry in `health` an enemy would come with 0 hit points, so such kinds are never
 * chosen.
 */
const rowsOf = (type: tab.EnemyType): tab.EnemyTable[] =>
  tab.Data.EnemyTable.filter(({ ID, Type }) => Type === type && health[ID] !== undefined);

/** Of all cards that fight, as players see it. */
function meanLevel({ sides }: Fight): number {
  const levels = sides.flatMap(({ fighter: { deckData } }) =>
    deckData.map(({ level, staticId }) => getCardVisibleLevel(level, staticId)),
  );
  // Without any cards this gives 0 instead of NaN.
  return levels.reduce((sum, level) => sum + level, 0) / Math.max(1, levels.length);
}

/** Who comes against the sides, and when. */
export interface Attack {
  /** Of the wave that came last. */
  readonly number: number;
  /** Milliseconds; it stands still while the fight does. */
  readonly time: number;
  /** While a boss makes its entrance, nobody walks or is hit. */
  readonly areHeld: boolean;
  /** Nobody comes any more. */
  readonly areAllOver: boolean;
  /** Of the wave; 0: none. */
  readonly bossId: number;
  /** Seconds until the boss. */
  readonly countdown: number;
  /** How often a raid's boss has changed its skill. */
  readonly grade?: number;
  advance(): void;
  /** So many walkers more against a side, perhaps of another fight, as strong as the wave's own. */
  reinforcements(side: Side, count: number): Enemy[];
}

/** Sends the same enemies against both sides. */
export class Waves implements Attack {
  number = 0;
  time = 0;
  private stage: Stage = "rest";
  /**
   * In terms of `time`. It means nothing in "last", which waits for enemies and not for a moment.
   */
  private stageEnds: number;
  private nextWalker = 0;
  private readonly walkers: readonly tab.EnemyTable[];
  private boss: tab.EnemyTable | undefined;
  /** How many times the usual hit points everybody has. */
  private readonly toughness: number;

  constructor(
    private readonly fight: Fight,
    private readonly course = usualCourse,
  ) {
    this.stageEnds = course.first;
    // Needs the sides of the fight, which must exist before its waves do. With a `growthByLevel`
    // of 1.1, a mean level of 3 multiplies the course's health by 1.21, for both sides alike.
    this.toughness = course.health * course.growthByLevel ** (meanLevel(fight) - 1);
    const all = rowsOf(EnemyType_Normal);
    this.walkers = course.walkers ? all.filter(({ ID }) => course.walkers?.includes(ID)) : all;
  }

  get areHeld(): boolean {
    return this.stage === "warning" || this.stage === "entrance";
  }

  /** Nobody is left of the latest one, but perhaps of its boss's escort. */
  get isOver(): boolean {
    // With an escort only bosses hold up the next wave. A wave that has an escort but no boss is
    // therefore over as soon as it reaches "last".
    const counts = ({ isBoss }: Enemy) => isBoss || !this.course.hasEscort;
    return this.stage === "last" && this.fight.sides.every(({ enemies }) => !enemies.some(counts));
  }

  get areAllOver(): boolean {
    const { last } = this.course;
    // A `last` of 0 means that the waves never end.
    return last > 0 && this.number >= last && this.isOver;
  }

  advance(): void {
    this.time += TICK;
    const { stage, course } = this;
    // One thing happens per tick: a change of stage comes before a walker that is due in the same
    // tick. A hurried course doesn't wait for anybody to fall.
    if (stage === "last" && (this.isOver || course.isHurried)) this.enter("rest", course.rest);
    else if (stage !== "last" && this.time >= this.stageEnds) this.leave(stage);
    else if (this.areWalkersDue) this.sendWalkers();
  }

  private get areWalkersDue(): boolean {
    const areComing = this.stage === "march" || (this.stage === "last" && this.course.hasEscort);
    return areComing && this.time >= this.nextWalker;
  }

  get bossId(): number {
    return this.boss?.ID ?? 0;
  }

  private get bringsBoss(): boolean {
    // With a `bossEvery` of 3, waves 3 and 6 bring one.
    return this.boss !== undefined && this.number % this.course.bossEvery === 0;
  }

  get countdown(): number {
    return this.stage === "march" && this.bringsBoss ? (this.stageEnds - this.time) / 1000 : 0;
  }

  private enter(stage: Stage, duration: number): void {
    this.stage = stage;
    this.stageEnds = this.time + duration;
  }

  /**
   * "last" is excluded because it ends when its enemies are gone, which `advance` checks by
   * itself.
   */
  private leave(stage: Exclude<Stage, "last">): void {
    switch (stage) {
      case "rest":
        this.announce();
        break;
      case "march":
        if (!this.bringsBoss) {
          this.enter("last", 0);
          break;
        }
        this.enter("warning", this.course.warning);
        this.fight.record({
          evt: FightEvtNum.BossWarning,
          bossWarning: new proto.FightEvtBossWarning(),
        });
        break;
      case "warning":
        this.enter("entrance", this.course.entrance);
        if (this.boss) this.sendBosses(this.boss);
        wakeAll(this.fight);
        break;
      case "entrance":
        this.enter("last", 0);
        // The time ran on during warning and entrance. Left as it was, the old date would let
        // overdue walkers come one per tick until it had caught up.
        this.nextWalker = this.time + this.course.pace;
        this.fight.record({ evt: FightEvtNum.BossWalk });
    }
  }

  private announce(): void {
    const { fight, course } = this;
    this.number++;
    // Chosen in the first wave of a group and kept for the others, so players can be told early.
    // With a `bossEvery` of 3 that is in waves 1, 4 and 7; with 1 both remainders are 0, and each
    // wave chooses.
    if (this.number % this.course.bossEvery === 1 % this.course.bossEvery)
      this.boss = this.chooseBoss();
    this.enter("march", course.countdown);
    this.nextWalker = this.time + course.lead;
    // Only now, since `countdown` is 0 unless the stage is "march" and its end is set.
    const { number: waveNum, countdown, bossId } = this;
    const newWave = new proto.FightEvtNewWave({ waveNum, countdown, bossId });
    fight.record({ evt: FightEvtNum.NewWave, newWave });
  }

  private chooseBoss(): tab.EnemyTable | undefined {
    const { hasBosses, firstBoss, onlyBoss } = this.course;
    if (!hasBosses) return undefined;
    const bosses = rowsOf(EnemyType_Boss);
    // `onlyBoss` goes before `firstBoss`, which counts in wave 1 alone. If the wanted one isn't
    // among the bosses, chance decides.
    const wanted = onlyBoss ?? (this.number === 1 ? firstBoss : 0);
    return bosses.find(({ ID }) => ID === wanted) ?? this.fight.random.oneOf(bosses);
  }

  private get sides(): Side[] {
    const { tags } = this.course;
    return this.fight.sides.filter(({ tag }) => tags?.includes(tag) ?? true);
  }

  private sendWalkers(): void {
    const { fight } = this;
    this.nextWalker += this.course.pace;
    // Drawn once for all sides, so that they face the same walker.
    const row = fight.random.oneOf(this.walkers);
    const hp = this.healthOf(row);
    const mana = this.course.mana(this.number);
    sendOut(
      fight,
      this.sides.map((side) => against(fight, side, row, hp, mana)),
    );
  }

  /** Each takes up whoever still walks on its side. */
  private sendBosses(boss: tab.EnemyTable): void {
    const { fight } = this;
    const { aims, followers } = this.course;
    const baseHp = Math.round(this.healthOf(boss) * this.course.bossHealth);
    const enemies = this.sides.map((side) => {
      // Has to be summed before the list is replaced below. Walkers with 300 and 200 hit points
      // left give 500, which goes to this side's boss alone; `baseHp` is the same for all.
      const absorbed = side.enemies.reduce((sum, { hp }) => sum + hp, 0);
      const enemy = against(fight, side, boss, baseHp, BOSS_MANA, absorbed);
      enemy.skillIn = BOSS_PATIENCE;
      // Each boss gets a list of its own, so a change to one doesn't reach the other or the
      // course.
      enemy.aims = aims ? [...aims] : null;
      if (followers) enemy.lastWill = () => this.sendFollowers(side, followers);
      side.enemies = [enemy];
      return enemy.record;
    });
    fight.record({
      evt: FightEvtNum.BossAppear,
      bossAppear: new proto.FightEvtBossAppear({ enemies, baseHp }),
    });
  }

  private sendFollowers(side: Side, count: number): void {
    const followers = this.reinforcements(side, count);
    // Three of them start at 0, 50 and 100 along the path, and so don't walk on top of each other.
    for (const [i, follower] of followers.entries()) follower.way = APART * i;
    sendOut(this.fight, followers);
  }

  reinforcements(side: Side, count: number): Enemy[] {
    const wave = Math.max(1, this.number);
    // Unlike the wave's walkers, each is drawn by itself. The chance is this fight's, while the
    // enemies are made for the side's own fight. The caller has to send them out.
    return Array.from({ length: count }, () => {
      const row = this.fight.random.oneOf(this.walkers);
      return against(side.fight, side, row, this.healthOf(row), this.course.mana(wave));
    });
  }

  private healthOf({ ID }: tab.EnemyTable): number {
    const { course, toughness } = this;
    // Before the first wave the growth of wave 1 applies. A kind with 100 hit points, a toughness
    // of 1.21 and a growth of 2 comes to 242.
    return Math.round((health[ID] ?? 0) * toughness * course.growth(Math.max(1, this.number)));
  }
}
