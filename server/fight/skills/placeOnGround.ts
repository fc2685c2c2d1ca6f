/*
 * Serves two moments of a tower: an attack leaves a pond on the path, and a merge leaves a buff in
 * the cell. The pond's list entry is only for telling clients about it; the harm comes from timers
 * booked at the throw.
 */
import { proto } from "@/Protocol/client_protocol";
import { buffCell } from "../buffs";
import type { NewEvent } from "../Fight";
import { recordHits, strike } from "../hits";
import { aim, around } from "../targets";
import type { SkillKind } from "./SkillKind";

/** Something bad on a path. Times are on the fight's clock. */
export interface Pond {
  readonly playerTag: number;
  readonly towerId: number;
  readonly centre: number;
  readonly until: number;
}

const RANGE = 60;
const SECOND = 1000;

export const placeOnGround: SkillKind = {
  /** A pond. Whoever stands in it is hurt each second. */
  strike(use) {
    const { fight, side, tower, skill } = use;
    const { way: centre } = aim(use);
    // One duration sets the end, the number of blows and the removal: 2500 gives blows after 1000
    // and 2000, none for the rest.
    const duration = tower.durationOf(skill.BuffID);
    const [playerTag, towerId] = [side.tag, tower.id];
    const pond = { playerTag, towerId, centre, until: fight.clock.time + duration };
    fight.ponds = [...fight.ponds, pond];
    fight.record(pondRecord(pond, fight.clock.time));
    const share = tower.attribute(skill.BuffID) / 100;
    for (let after = SECOND; after <= duration; after += SECOND) {
      fight.clock.later(after, () => {
        // A blow that falls due while waves are held is lost, not put off.
        if (fight.waves.areHeld) return;
        const hits = around(side, centre, RANGE).map((enemy) => strike(use, enemy, share));
        // The tower has thrown already.
        recordHits(
          fight,
          hits.map((hit) => Object.assign(hit, { towerId: 0 })),
        );
      });
    }
    fight.clock.later(duration, () => {
      fight.ponds = fight.ponds.filter((other) => other !== pond);
    });
  },

  /** Something good in the cell of a merge. */
  merged({ fight, side, tower, skill }, { dstGridIndex }) {
    const { BuffID } = skill;
    buffCell(fight, side, dstGridIndex, BuffID, tower.attribute(BuffID), tower.durationOf(BuffID));
  },
};

/**
 * Sends the time that is left, not the whole: a pond until 9000 told at 7500 has 1500 to go.
 */
export const pondRecord = ({ playerTag, towerId, centre, until }: Pond, now: number): NewEvent => ({
  evt: proto.FightEvtNum.ThrowPoisonPond,
  throwPoisonPond: new proto.FightEvtThrowPoisonPond({
    playerTag,
    towerId,
    poisonPondCentre: centre,
    duration: until - now,
  }),
});
