/*
 * Runs the alliances' weekly studies: the standing during the week, the rewards at its end, and
 * the cards that members then draw from the pool of the week before. Each `Study` hangs on its
 * alliance and is reached through `of`, which first calls `catchUp`, so a week that is over gets
 * settled before anybody reads or changes the new one. `tick` does the same when nobody asks, and
 * tells the members present of each new day.
 */
import { rewardsOf } from "@/Logic/Common/items/rewardsOf.rules";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { draw } from "../../draw";
import type { PlainReward } from "../../players/mails";
import type { Player } from "../../players/Player";
import { isRobot } from "../../robots";
import { firstDayOf, now, startOf, thisWeek, today } from "../../time";
import type { Alliance } from "../Alliance";
import type { Alliances } from "../Alliances";
import { rankingOf } from "../info";
import { from } from "../letters";
import { roleDataOf } from "./day";
import {
  drawCard,
  hasDrawn,
  newStudy,
  noPool,
  type Pool,
  pointsOf,
  pointsOfRobot,
  progressOf,
  type Study,
} from "./Study";
import { StudyExchange } from "./StudyExchange";

const MINUTE = 60;
const HOUR = 3600;
/** In the ranking. */
const LISTED = 100;

type Ranked = readonly proto.AllianceStudyRankingInfo[];

/** The alliances' studies. All weeks end together, with Sunday. */
export class Studies {
  readonly exchange: StudyExchange;
  /** The last that has begun. */
  private week = 0;
  /**
   * The day that members were last told of; a new one makes `tick` tell them again.
   */
  private day = today();
  /**
   * An `at` of 0 makes the rows count as outdated, so the next request builds them anew.
   */
  private ranked: { at: number; rows: Ranked } = { at: 0, rows: [] };

  constructor(private readonly alliances: Alliances) {
    this.exchange = new StudyExchange(alliances);
  }

  /** Whoever asks for it may change it. */
  of(alliance: Alliance): Study {
    this.catchUp();
    this.alliances.touch(alliance);
    alliance.study ??= newStudy();
    return alliance.study;
  }

  /** Runs every second. */
  tick(): void {
    // Before the new day is told, so that on a Monday members hear of the new week and not of the
    // old.
    this.catchUp();
    this.exchange.tick();
    if (this.day === today()) return;
    this.day = today();
    for (const alliance of this.alliances.all()) this.tell(alliance);
  }

  // --- What members see ---

  commonDataOf(alliance: Alliance): proto.AllianceStudyCommonData {
    const { week: seasonId, pool } = this.of(alliance);
    // Robots whose turn has come draw first, so the cards listed below include theirs.
    this.drawForRobots(alliance);
    const { stage: phaseId, rest: phaseVal } = progressOf(pointsOf(alliance));
    return new proto.AllianceStudyCommonData({
      seasonId,
      phaseId,
      phaseVal,
      overTime: startOf(firstDayOf(seasonId + 1)),
      lastWeekPhaseId: pool.stage,
      lastWeekPlayers: pool.students,
      lastWeekRewards: pool.cards.map(
        ({ drawnBy: roleId }) =>
          new proto.AllianceStudyWeekReward({ roleId, status: Number(roleId !== "") }),
      ),
    });
  }

  /** Something has changed for all members, but for one who knows it. */
  tell(alliance: Alliance, except?: Player): void {
    const others = this.alliances.present(alliance).filter((player) => player !== except);
    // Spares the work below for an alliance with nobody here.
    if (others.length === 0) return;
    // The same for all and built once; only `roleData` differs from player to player.
    const commonData = this.commonDataOf(alliance);
    const study = this.of(alliance);
    for (const player of others)
      player.send(Ptl.AllianceStudyChangePush, { commonData, roleData: roleDataOf(player, study) });
  }

  /** The best first, as they stood within the last minute. */
  ranking(): Ranked {
    this.catchUp();
    if (now() - this.ranked.at >= MINUTE)
      this.ranked = {
        at: now(),
        rows: this.inOrder(this.alliances.all())
          .slice(0, LISTED)
          .map(({ alliance, points }) => {
            const rankData = rankingOf(this.alliances, alliance);
            return new proto.AllianceStudyRankingInfo({
              rankData: new proto.AllianceStudyRankData({ rankData }),
              phaseId: progressOf(points).stage,
            });
          }),
      };
    return this.ranked.rows;
  }

  /**
   * `map` makes a new array, so sorting leaves the given one alone. Equal points keep the order
   * they came in.
   */
  private inOrder(alliances: readonly Alliance[]): { alliance: Alliance; points: number }[] {
    return alliances
      .map((alliance) => ({ alliance, points: pointsOf(alliance) }))
      .sort((one, other) => other.points - one.points);
  }

  // --- The end of a week ---

  private catchUp(): void {
    // The field starts at 0, so the first call after a start goes through and settles weeks that
    // ended in the meantime.
    if (this.week >= thisWeek()) return;
    // Has to come before the rest: `of` below calls back into this method and would otherwise
    // never come to an end.
    this.week = thisWeek();
    const all = this.alliances.all();
    // Alliances without a study take no place in the ranking; they get a new study below.
    const ended = all.filter(({ study }) => study && study.week < thisWeek());
    // Points and order are fixed for all before the first study is replaced. Places count from 1.
    for (const [i, { alliance, points }] of this.inOrder(ended).entries())
      this.endWeek(alliance, progressOf(points).stage, i + 1);
    for (const alliance of all) this.of(alliance);
    this.ranked.at = 0;
  }

  private endWeek(alliance: Alliance, stage: number, place: number): void {
    // Two lists of students: those of the pool may draw from the week before, those of the study
    // took part in the week now ending.
    const { pool, students, bosses } = alliance.study!;
    // The old pool goes with the old study, so cards still owed have to be paid first.
    for (const id of pool.students) this.payCard(alliance, id);
    const members = Object.keys(alliance.members);
    // Who has left the alliance since gets neither a reward for the place nor a card in the next
    // pool.
    const players = students.filter((id) => members.includes(id));
    const robots = members.filter((id) => isRobot(id) && pointsOfRobot(alliance, id) > 0);
    this.payPlace(alliance, players, place);
    // At stage 0 there's nothing to draw in the coming week. `bosses` is handed on to the new
    // study.
    const next = stage > 0 ? poolOf(stage, [...players, ...robots]) : noPool();
    alliance.study = newStudy(next, bosses);
  }

  private payPlace(alliance: Alliance, players: readonly string[], place: number): void {
    // Both ends belong to the range: a row from 4 to 10 would cover places 4 and 10. A place that
    // no row covers brings nothing.
    const row = tab.Data.AllianceStudyRankTable.find(
      ({ FromRank, EndRank }) => place >= FromRank && place <= EndRank,
    );
    if (!row) return;
    const rewards = rewardsOf(row.RewardIDArr, row.RewardCountArr, row.RewardTypeArr);
    const content = `上周的公会研究，${alliance.name}排在第${place}名，这是你的奖励。`;
    for (const id of players)
      this.alliances.world.payouts.owe(id, {
        ...from(alliance),
        title: "公会研究排行奖励",
        content,
        rewards,
      });
  }

  // --- The cards of the week before ---

  /** Answers what the card brings, and where it lay; null if none is left. */
  draw(alliance: Alliance, id: string, wanted = 0): { place: number; rewards: Reward[] } | null {
    // Only marks the card and answers the rewards; handing them over is up to the caller.
    const { pool } = this.of(alliance);
    const place = drawCard(pool, id, wanted);
    const card = pool.cards[place];
    if (!card) return null;
    return { place, rewards: [new proto.RewardSimpleInfo(card.reward), ...baseOf(pool.stage)] };
  }

  /** Whoever hasn't drawn by now gets a card all the same. */
  private payCard(alliance: Alliance, id: string): void {
    // Needs an existing study. `endWeek` is called only for alliances that have one, and `leave`
    // gets it through `of` first.
    const { pool } = alliance.study!;
    // Robots have no use for a payout, and nobody is given a second card.
    if (isRobot(id) || !pool.students.includes(id) || hasDrawn(pool, id)) return;
    const card = pool.cards[drawCard(pool, id)];
    if (!card) return;
    this.alliances.world.payouts.owe(id, {
      ...from(alliance),
      title: "公会研究奖池奖励",
      content: "你还有一张没有翻开的研究卡牌，我们替你翻开了。",
      rewards: [card.reward, ...baseOf(pool.stage)],
    });
  }

  /** One after the other, so that players have a choice. */
  private drawForRobots(alliance: Alliance): void {
    const { pool, week } = this.of(alliance);
    // One robot for every four hours of the week: after 9 hours two are due. If nobody has asked
    // for long, all that are due draw at once.
    const due = Math.floor((now() - startOf(firstDayOf(week))) / (4 * HOUR));
    // Cut before looking at who has drawn, so `due` counts from the start of the week and repeated
    // calls draw no more.
    for (const id of pool.students.filter(isRobot).slice(0, due))
      if (!hasDrawn(pool, id))
        this.draw(alliance, id, Math.floor(Math.random() * pool.cards.length));
  }

  /** Before a member goes. */
  leave(alliance: Alliance, id: string): void {
    const study = this.of(alliance);
    // Adds the robot's points to the study's own sum, so that they stay when it goes.
    if (isRobot(id)) study.points += pointsOfRobot(alliance, id);
    this.payCard(alliance, id);
    // After `payCard`, which pays only those still on this list.
    study.pool.students = study.pool.students.filter((student) => student !== id);
  }
}

type Reward = proto.RewardSimpleInfo;

/** What everybody gets who draws a card. */
export function baseOf(stage: number): Reward[] {
  // A stage without a row brings nothing beyond the card.
  const row = tab.Data.AllianceStudyLevelTableByLevel.getValue(stage);
  return row ? rewardsOf(row.RewardID, row.RewardCount, row.RewardType) : [];
}

/** What the cards of a stage can hold. */
export function cardsOf(stage: number): PlainReward[] {
  const lottery = tab.Data.AllianceStudyLevelTableByLevel.getValue(stage)?.StudyLotteryType;
  return tab.Data.AllianceStudyAwardTable.filter((row) => row.StudyLotteryType === lottery).map(
    ({ RewardType: rewardType, RewardID: rewardId, RewardCount: rewardCount }) => ({
      rewardType,
      rewardId,
      rewardCount,
    }),
  );
}

/**
 * One draw for each student, so there are as many cards as students. Should a draw yield nothing,
 * `flatMap` simply leaves that card out.
 */
function poolOf(stage: number, students: string[]): Pool {
  const rewards = cardsOf(stage);
  const cards = students.flatMap(() => draw(rewards, 1).map((reward) => ({ reward, drawnBy: "" })));
  return { stage, students, cards };
}
