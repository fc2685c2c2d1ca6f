/*
 * Shoots again and again at some towers of the rival, after each cooldown of the skill. The shot
 * is announced at once, and the buff follows when the bolt lands.
 */
import { proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { buffTower, isShielded } from "../buffs";
import { someOf } from "../targets";
import type { SkillKind, Use } from "./SkillKind";

const { CardExtraAttrType_AtkSpeedDown: Targets } = tab.CardExtraAttrType;

/** Until the bolt strikes. */
const FLIGHT = 2000;

/** Now and then slows down some of the opponent's towers. */
export const addSpeedBuff: SkillKind = {
  begin(use) {
    const { tower, skill } = use;
    const work = () => {
      shoot(use);
      // This runs on the tower's own clock, so time that the tower loses also delays its next
      // shot.
      tower.clock.later(skill.CD, work);
    };
    tower.clock.later(skill.CD, work);
  },
};

function shoot(use: Use): void {
  const { fight, side, tower, skill } = use;
  const rival = fight.rules.rivalOf(fight, side);
  // Where there is no rival the list is empty, and nothing is shot or told.
  const chosen = someOf(use, rival?.standing ?? [], tower.attribute(Targets));
  if (!rival || chosen.length === 0) return;
  const gridOf = (playerTag: number, gridIdx: number) => new proto.GridData({ playerTag, gridIdx });
  fight.recordBetween(side, rival, (tagOf, numbers) => ({
    evt: proto.FightEvtNum.BuffForcast,
    buffForcast: new proto.FightEvtBuffForcast({
      ...numbers,
      skillID: skill.ID,
      srcGrid: gridOf(tagOf(side), tower.cell),
      dstGrids: chosen.map(({ cell }) => gridOf(tagOf(rival), cell)),
    }),
  }));
  // Read at the shot, so what happens to the shooter during the flight doesn't alter the buff.
  const [value, duration] = [tower.attribute(skill.BuffID), tower.durationOf(skill.BuffID)];
  fight.clock.later(FLIGHT, () => {
    for (const other of chosen) {
      // A target may have left the board or gained a shield during the flight, so this is checked
      // at the landing.
      if (!rival.has(other) || isShielded(rival.fight, other)) continue;
      buffTower(rival.fight, other, skill.BuffID, value, duration);
    }
  });
}
