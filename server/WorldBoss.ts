/*
 * Runs one boss at a time for the whole server, in a cycle of three hours that is worked out from
 * summonedAt and the clock. A finished fight comes in through count, which adds to the deeds of
 * the term, and ranking mixes these with computed deeds of robots. The tick, which World runs,
 * pays by that ranking and lets a robot summon when the third hour is over. Everything but the
 * cached ranking is one saved record, so each change to it ends in touch.
 */
import { rewardsOf } from "@/Logic/Common/items/rewardsOf.rules";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { Random } from "./fight/Random";
import { cupsOfRobot, LADDER, robot } from "./robots";
import type { Store } from "./Store";
import { now } from "./time";
import type { World } from "./World";

const { EnemyType_Boss } = tab.EnemyType;

const RECORD = "worldBoss";

const HOUR = 3600;
/** Seconds in which the last fights end, before the ranking counts. */
const LAST_FIGHTS = 300;
/** Of robots, who fight it: one of so many neighbours on the ladder, but none of the lowest. */
const FIGHTERS = 30;
const NEIGHBOURS = 5;

interface Deeds {
  damage: number;
  kills: number;
  fights: number;
}

type Ranked = Deeds & { id: string };

interface Saved {
  term: number;
  bossId: number;
  summoner: string;
  summonedAt: number;
  /** By player. */
  deeds: Record<string, Deeds>;
  isPaid: boolean;
}

/**
 * One boss for everybody: an hour to fight it, one for its boxes, and one in which the next can be
 * summoned. If nobody does, a robot does.
 */
export class WorldBoss {
  private state: Saved;
  private ranked: { at: number; rows: Ranked[] } | null = null;

  constructor(
    private readonly world: World,
    private readonly store: Store,
  ) {
    // A first start acts as if two hours had just run out with nothing to pay, so a robot summons
    // the first boss an hour later unless one is summoned sooner.
    this.state = store.load(RECORD, {
      term: 0,
      bossId: 0,
      summoner: "",
      summonedAt: now() - 2 * HOUR,
      deeds: {},
      isPaid: true,
    });
  }

  get term(): number {
    return this.state.term;
  }

  /** Null while none stands. */
  get info(): proto.WorldBossInfo | null {
    const { term, bossId, summoner: summonRoleName, summonedAt } = this.state;
    if (term === 0 || now() >= summonedAt + 2 * HOUR) return null;
    return new proto.WorldBossInfo({
      term,
      bossId,
      summonRoleName,
      challengeEndTimestamp: summonedAt + HOUR,
      rewardEndTimestamp: summonedAt + 2 * HOUR,
    });
  }

  get canBeFought(): boolean {
    return now() < (this.info?.challengeEndTimestamp ?? 0);
  }

  get hasBoxes(): boolean {
    return this.info !== null && !this.canBeFought;
  }

  /** False while one stands. */
  summon(summoner: string): boolean {
    if (this.info) return false;
    // The deeds are replaced below, so whoever is still owed for them has to be paid first. This
    // matters when no tick has done it since the last fights ended.
    if (!this.state.isPaid) this.pay();
    const term = this.state.term + 1;
    const bosses = tab.Data.EnemyTable.filter(({ Type }) => Type === EnemyType_Boss);
    // Bosses take turns by term: with three of them, term 4 gets the one at index 1. Without any,
    // the remainder is NaN and the id becomes 0.
    const bossId = bosses[term % bosses.length]?.ID ?? 0;
    this.state = { term, bossId, summoner, summonedAt: now(), deeds: {}, isPaid: false };
    this.ranked = null;
    this.touch();
    this.world.tellAll(Ptl.PushWorldBossInfo, { boss: this.info });
    return true;
  }

  count(player: string, damage: number, isKilled: boolean): void {
    const { deeds } = this.state;
    const own = deeds[player] ?? { damage: 0, kills: 0, fights: 0 };
    deeds[player] = {
      damage: own.damage + damage,
      kills: own.kills + Number(isKilled),
      fights: own.fights + 1,
    };
    this.ranked = null;
    this.touch();
  }

  /** The best first. */
  ranking(): readonly Ranked[] {
    // What robots have done depends on the time, so the rows hold for one second. Within it, count
    // and summon drop them as well.
    if (this.ranked?.at !== now()) this.ranked = { at: now(), rows: this.rank() };
    return this.ranked.rows;
  }

  /** Robots do more and more, as long as it stands. */
  private rank(): Ranked[] {
    const { term, summonedAt, deeds } = this.state;
    const share = Math.min(1, (now() - summonedAt) / HOUR);
    const random = new Random(term);
    const robots = Array.from({ length: FIGHTERS }, (_, i) => {
      // Each robot comes from a block of five numbers of its own, so none appears twice: the first
      // from LADDER - 4 to LADDER, the second from LADDER - 9 to LADDER - 5.
      const id = `r${LADDER - NEIGHBOURS * i - random.below(NEIGHBOURS)}`;
      // Half an hour in, share is 0.5 and a robot has 1 or 2 fights; from the full hour on it has
      // 2 to 5. One with none yet is filtered out below.
      const fights = Math.floor(4 * share * (0.5 + random.below(100) / 100));
      const damage = fights * (2000 + 20 * cupsOfRobot(id) + random.below(1000));
      return { id, fights, kills: 0, damage };
    });
    return [...Object.entries(deeds).map(([id, own]) => ({ id, ...own })), ...robots]
      .filter(({ fights }) => fights > 0)
      .sort((one, other) => other.damage - one.damage);
  }

  /** Runs every second. */
  tick(): void {
    const { summonedAt, isPaid } = this.state;
    // After a long stop both can be due in one tick: the old term is paid, then the next boss
    // comes.
    if (!isPaid && now() >= summonedAt + HOUR + LAST_FIGHTS) this.pay();
    if (now() >= summonedAt + 3 * HOUR) this.summon(robot(1 + (now() % LADDER)).name);
  }

  private pay(): void {
    this.state.isPaid = true;
    for (const [i, { id }] of this.ranking().entries()) {
      const row = tab.Data.WorldBossDamageRankRewardTable.find(
        ({ FromRank, EndRank }) => i + 1 >= FromRank && i + 1 <= EndRank,
      );
      // Robots hold places but are paid nothing: a player behind two of them is third and gets the
      // row for 3.
      if (!this.state.deeds[id] || !row) continue;
      const { RewardIDArr, RewardTypeArr, RewardCountArr } = row;
      const rewards = rewardsOf(RewardIDArr, RewardCountArr, RewardTypeArr);
      this.world.payouts.owe(id, {
        title: "世界首领伤害排行奖励",
        content: `首领离开了！你的伤害排在第${i + 1}名，这是你的奖励。`,
        rewards,
      });
    }
    this.touch();
  }

  private touch(): void {
    this.store.touch(RECORD, () => JSON.stringify(this.state));
  }
}
