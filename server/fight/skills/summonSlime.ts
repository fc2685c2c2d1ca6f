/*
 * Picks a cell when the boss casts, announces the throw to the clients at once, and two seconds
 * later turns that cell into a level 1 slime unless a shielded tower stands there.
 */
import { proto } from "@/Protocol/client_protocol";
import { isShielded } from "../buffs";
import { change, strayCard } from "../towers";
import type { SkillKind } from "./SkillKind";

const FLIGHT = 2000;

/** 黏液团 */
const SLIME = 15002;

/** The boss throws a slime into a cell, which is good for nothing but merges. */
export const summonSlime: SkillKind = {
  cast({ fight, side, boss }) {
    const { emptyCells, towers, tag: playerTag } = side;
    // On a full board all cells are in the draw, so the slime then replaces a standing tower.
    const gridIndex = fight.random.oneOf(emptyCells.length > 0 ? emptyCells : [...towers.keys()]);
    boss.rest = 1000;
    const slimeForecast = {
      playerTag,
      bossId: boss.id,
      gridIndex,
      slimeMoveSecond: FLIGHT / 1000,
      slimeLv: 1,
      bossPauseSecond: boss.rest / 1000,
    };
    fight.record({
      evt: proto.FightEvtNum.BossSummonSlimeForecast,
      slimeForecast: new proto.FightEvtSlimeForecast(slimeForecast),
    });
    fight.clock.later(FLIGHT, () => {
      // Looked up only on landing, as the cell may have changed during the flight.
      const there = side.towers[gridIndex];
      if (there && isShielded(fight, there)) return;
      change(fight, side, gridIndex, strayCard(SLIME), 1);
    });
  },
};
