import { Ptl, proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import type { Player } from "./players/Player";
import { robotNear } from "./robots";
import { settings } from "./settings";
import { now } from "./time";

const { NoCert, NoReady, Already, GiveUp } = proto.PeakMatchPlayerStatus;
const { Top2 } = proto.PeakMatchTopType;

const DAY = 24 * 60 * 60;
/** Longer than the players have to begin a fight. */
const FIVE_MINUTES = 5 * 60;

/** In steps from the start of a tournament: when the rounds of each stage begin, and its end. */
const plan = {
  selectTime: { rounds: [0], end: 1 },
  outTime: { rounds: [2, 3, 4], end: 5 },
  championTime: { rounds: [6, 7, 8], end: 9 },
};
const STEPS = 10;

const SCORE = 10;

/** A player's round against a robot, which never comes to fight. */
interface Duel {
  readonly pairing: proto.PeakMatchPkInfo;
  readonly start: number;
  status: proto.PeakMatchPlayerStatus;
}

/**
 * One tournament follows the other, a round a day at eight in the evening. Nobody qualifies for
 * them. In those for developers everybody does, and they take minutes.
 */
export class Tournament {
  private readonly step: number;
  /** When the first one began. */
  private readonly origin: number;
  /** By player, in the tournament of that number; null for who is out. */
  private readonly entries = new Map<Player, { readonly term: number; duel: Duel | null }>();

  constructor(private readonly isFast = settings.tournament) {
    this.step = isFast ? FIVE_MINUTES : DAY;
    // Developers needn't wait for the end of the selection.
    this.origin = isFast ? now() - this.step : Date.parse("2026-01-05T20:00:00+08:00") / 1000;
  }

  get term(): number {
    return 1 + Math.floor((now() - this.origin) / (STEPS * this.step));
  }

  infoFor(player: Player): Partial<proto.Msg_GetPeakMatchInfoRsp> {
    const duel = this.duelOf(player);
    const times = ({ rounds, end }: (typeof plan)["outTime"]) =>
      new proto.PeakMatchTime({
        startTime: rounds.map((step) => this.timeOf(step)),
        OverTime: this.timeOf(end),
      });
    return {
      roleStatus: duel?.status ?? NoCert,
      term: this.term,
      selectTime: times(plan.selectTime),
      outTime: times(plan.outTime),
      championTime: times(plan.championTime),
      pkInfo: duel?.pairing ?? null,
    };
  }

  duelOf(player: Player): Duel | null {
    if (!this.isFast) return null;
    const { term } = this;
    const entry = this.entries.get(player);
    if (entry?.term === term) return entry.duel;
    const duel = this.nextDuel(player);
    this.entries.set(player, { term, duel });
    return duel;
  }

  /** Runs every second. */
  tick(): void {
    const patience = 60 * tab.Data.GetKeyValue_ConfigTable().PeakMatchFightDelay3;
    for (const [player, { duel }] of this.entries) {
      if (!duel) continue;
      const late = now() - duel.start;
      if (duel.status === GiveUp || (duel.status === NoReady && late >= 0))
        this.decide(player, duel, false);
      else if (duel.status === Already && late > patience) this.decide(player, duel, true);
    }
  }

  private decide(player: Player, { pairing }: Duel, isWon: boolean): void {
    const isChampion = isWon && pairing.topType === Top2;
    const duel = isWon && !isChampion ? this.nextDuel(player) : null;
    this.entries.set(player, { term: this.term, duel });
    const winerId = pairing.players[isWon ? 0 : 1]?.roleId ?? "";
    const peakScore = isWon ? SCORE : 0;
    player.send(Ptl.PushPeakMatchResultNotice, { winerId, isChampion, peakScore });
  }

  /** In the next round that begins, if there is one left. */
  private nextDuel({ role }: Player): Duel | null {
    const starts = [...plan.outTime.rounds, ...plan.championTime.rounds].map((step) =>
      this.timeOf(step),
    );
    const topType = starts.findIndex((start) => start > now());
    const start = starts[topType];
    if (start === undefined) return null;
    const player = new proto.PeakMatchPlayer({
      roleId: role.id,
      name: role.name,
      playerHeadID: role.indexCard,
      playeravatarFrame: role.avatarFrame,
    });
    const { id: roleId, name, frame, fighter } = robotNear(role.rankData.score, 1 + topType);
    const robot = new proto.PeakMatchPlayer({
      roleId,
      name,
      playerHeadID: fighter.headId,
      playeravatarFrame: frame,
    });
    const id = `${this.term}-${topType}-${role.id}`;
    const pairing = new proto.PeakMatchPkInfo({ id, topType, players: [player, robot] });
    return { pairing, start, status: NoReady };
  }

  /** Of a step in the tournament that runs. */
  private timeOf(step: number): number {
    return this.origin + ((this.term - 1) * STEPS + step) * this.step;
  }
}
