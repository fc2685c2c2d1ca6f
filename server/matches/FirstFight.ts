/*
 * Lets the client's script direct a fight against an opponent that doesn't play by itself. The
 * fight starts with waves that never come, until startWaves puts real ones in their place.
 * Building and merging go through the seat's command, which answers the client; enemies, mana and
 * pauses take effect at once and without an answer. A victory is settled once, as the step chosen
 * when the match was made. Subclasses may bring their own fight, course and settlement.
 */
import { GuideStep } from "@/Logic/Guide/GuideConfig.rules";
import { FightPtl, Ptl, proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { type Course, firstCourses, firstOpponent, producer, usualCourse } from "../fight/balance";
import { Enemy } from "../fight/Enemy";
import { sendOut } from "../fight/enemies";
import { Fight } from "../fight/Fight";
import { merge } from "../fight/merging";
import { Random } from "../fight/Random";
import { newcomers } from "../fight/rules";
import { buildAt } from "../fight/towers";
import { Waves } from "../fight/Waves";
import type { Player } from "../players/Player";
import { addCups } from "../players/season";
import { start } from "../players/start";
import { fighterOf, opponentOf } from "./fighters";
import { Match, OPPONENT, PLAYER } from "./Match";
import type { Result } from "./result";
import type { Seat } from "./Seat";

const Built = proto.Msg_FightBuildRsp.ErrorCode;
const Merged = proto.CommonErrorCode;

/** What the victories are recorded as, one after the other. A fourth fight isn't. */
const steps = [GuideStep.Fight_1, GuideStep.Fight_2, GuideStep.Fight_3];

const CUPS = 10;
/** On a half; scripts add a few. */
const MOST_ENEMIES = 100;

/**
 * One of a newcomer's first fights. The client's script directs it: it says when the waves come,
 * and what the opponent builds.
 */
export class FirstFight extends Match {
  /**
   * Typed as the whole enum; the inferred type would be this one value, and a subclass couldn't
   * have another.
   */
  readonly type: proto.FightType = proto.FightType.RookiePvP;
  /**
   * Undefined once all three are won; the fight can then still be played, but brings nothing.
   */
  private readonly step: GuideStep | undefined;

  constructor(id: number, player: Player, fight = firstFight(id, player)) {
    super(id, [player], fight);
    // The first step beyond the player's progress: with steps 100, 200 and 300, a guideTrunk of
    // 100 gives 200, and 300 gives none.
    this.step = steps.find((step) => player.role.guideTrunk < step);
  }

  private get seat(): Seat {
    return this.seats[PLAYER]!;
  }

  override tick(): void {
    if (!this.isRunning) return;
    // Runs before the fight moves on, so it goes by the wave time as it stands before this frame.
    // The check above keeps mana out of a fight that hasn't begun or is over.
    this.produceMana();
    super.tick();
  }

  /** In the very first one a tower brings mana by itself. */
  private produceMana(): void {
    const { fight, step } = this;
    const { side } = this.seat;
    const tower = side.towers[producer.cell];
    // Only an exact multiple counts, so the interval has to fit the length of a tick: at 100 ms a
    // tick, 250 would be met only every 500.
    const isDue = fight.waves.number > 0 && fight.waves.time % producer.interval === 0;
    // In a pause the time may stand on a multiple, and without this check each tick would bring
    // mana again.
    if (step !== GuideStep.Fight_1 || fight.isPaused || !isDue || !tower) return;
    const { mana } = producer;
    side.mana += mana;
    const produce = { playerTag: PLAYER, towerInstanceID: tower.id, mana };
    fight.record({
      evt: proto.FightEvtNum.ProduceMana,
      produce: new proto.FightEvtProduceMana(produce),
    });
  }

  // --- What the script asks for ---

  build({ cmdID, isPlayer, gridIndex, deckIndex, isFree }: proto.Msg_FightGuideBuildReq): void {
    // The answer carries cmdID back, so that the client can tell which of its towers to keep or
    // take back.
    this.seat.command(
      cmdID,
      (fight) => buildAt(fight, sideOf(fight, isPlayer), gridIndex, deckIndex, { cmdID, isFree }),
      (isDone) =>
        this.seat.player.send(FightPtl.FightBuildRsp, {
          result: isDone ? Built.Succeed : Built.Failed,
          cmdID,
        }),
    );
  }

  merge(request: proto.Msg_FightGuideCompoundReq): void {
    const { cmdID, isPlayer, srcGridIndex, dstGridIndex, deckIndex } = request;
    this.seat.command(
      cmdID,
      (fight) => {
        const side = sideOf(fight, isPlayer);
        // Merging asks draw for the new card; here it always gets the one the script has named.
        const command = { id: cmdID, draw: () => deckIndex };
        // Checked before merging, so a place outside the deck is answered as failed and both
        // towers stay as they are.
        const hasCard = side.fighter.deckData[deckIndex] !== undefined;
        return hasCard && merge(fight, side, srcGridIndex, dstGridIndex, command);
      },
      (isDone) =>
        this.seat.player.send(FightPtl.FightCompoundRsp, {
          result: isDone ? Merged.Succeed : Merged.Failed,
          cmdID,
        }),
    );
  }

  addEnemy({ isPlayer, enemyID, enemyHP, enemyMana, pos }: proto.Msg_FightGuideAddEnemyReq): void {
    const row = tab.Data.EnemyTableByID.getValue(enemyID);
    // An unknown enemy or one without health is dropped, as is anything asked for before the
    // beginning or after the end.
    if (!this.isRunning || !row || enemyHP <= 0) return;
    const { fight } = this;
    const { tag, enemies } = sideOf(fight, isPlayer);
    // Counted for each half: with 100 on the player's, the opponent's still takes more.
    if (enemies.length >= MOST_ENEMIES) return;
    const enemy = new Enemy(fight.newId(), tag, row, enemyHP, enemyMana);
    // Has to be set before the enemy is sent out, so that it appears at the place the script
    // wants.
    enemy.way = pos;
    sendOut(fight, [enemy]);
  }

  addMana({ isPlayer, mana }: proto.Msg_FightGuideAddMana): void {
    // Scripts can only give mana; zero or less changes nothing.
    if (this.isRunning && mana > 0) sideOf(this.fight, isPlayer).mana += mana;
  }

  pause(isPaused: boolean): void {
    this.fight.isPaused = isPaused;
  }

  startWaves(request: proto.Msg_FightGuideStartWave): void {
    const { fight } = this;
    // Number 0 means that no wave has come yet. Once one has, another request mustn't start the
    // course anew.
    if (this.isRunning && fight.waves.number === 0)
      fight.waves = new Waves(fight, this.courseOf(request));
  }

  protected courseOf(request: proto.Msg_FightGuideStartWave): Course {
    const { guideWaveID, bossID: firstBoss, disableAiEnemy, maxWave: last } = request;
    const tags = disableAiEnemy ? [PLAYER] : [PLAYER, OPPONENT];
    // Later entries win: the usual course, then what is special about this one, then the request.
    // An unknown guideWaveID adds nothing. The first wave comes at once; tags are the halves it
    // goes to, and maxWave is the last.
    return { ...usualCourse, ...firstCourses[guideWaveID], first: 0, firstBoss, tags, last };
  }

  // --- The end ---

  protected override settle({ player }: Seat, { isWin }: Result): Partial<proto.Msg_FightEnd> {
    const { step } = this;
    // Whoever is further by now doesn't go back.
    if (!isWin || !step || player.role.guideTrunk >= step) return {};
    // The end message reads the score after settling, so its roleCup already includes these cups.
    addCups(player.role.rankData, CUPS);
    player.role.guideTrunk = step;
    // The client has to know it when it shows the result.
    player.send(Ptl.GuideSetStepRsp, { guideStepID: step, isTrunk: true });
    return { changeCup: CUPS };
  }
}

const sideOf = (fight: Fight, isPlayer: boolean) => fight.side(isPlayer ? PLAYER : OPPONENT);

/** Both have what the script counts on, whatever the player owns. */
function firstFight(id: number, player: Player): Fight {
  const deckOf = (cards: readonly number[]) => ({
    deckData: cards.map((staticId) => new proto.FightCardData({ staticId, level: 1 })),
    lordData: new proto.FightCardData({ staticId: start.lord, level: 1 }),
  });
  const { InitialCards } = tab.Data.GetKeyValue_ConfigTable();
  // The opponent is made from the fighter and then gets its own cards and lord. Seeding with the
  // match's id makes it the same again for the same id.
  const fighter = Object.assign(fighterOf(player), deckOf(InitialCards));
  const opponent = Object.assign(opponentOf(fighter, new Random(id)), deckOf(firstOpponent));
  return waitForScript(new Fight([fighter, opponent], id, [], newcomers));
}

/** Nobody comes until the script says so. */
export function waitForScript(fight: Fight): Fight {
  // No fight time reaches infinity, so the wave number stays 0, which is what startWaves looks
  // for.
  fight.waves = new Waves(fight, { ...usualCourse, first: Number.POSITIVE_INFINITY });
  return fight;
}
