/*
 * Counts down on the tower, then strengthens it and picks one of the opponent's towers at random.
 * Both sides see the bolt leave; whether it does anything is settled only when it lands, since the
 * target may have gone or got a shield by then.
 */
import { proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { buffTower, isShielded } from "../buffs";
import { place } from "../towers";
import type { SkillKind, Use } from "./SkillKind";

const { CardExtraAttrType_ChangeDamageUp: AttackUp } = tab.CardExtraAttrType;

/** Until the bolt strikes. */
const FLIGHT = 3000;

/**
 * After a while the tower transforms and throws a bolt, which turns one of the opponent's into
 * another of the same level.
 */
export const reflectSkillType: SkillKind = {
  begin(use) {
    const { tower, skill } = use;
    tower.countDown(skill.CD, () => reflect(use));
  },
};

function reflect({ fight, side, tower }: Use): void {
  // Comes before the search for a target, so the tower gets its buff even when the opponent has
  // none.
  buffTower(fight, tower, AttackUp, tower.attribute(AttackUp));
  const rival = fight.rules.rivalOf(fight, side);
  const standing = rival?.standing ?? [];
  if (!rival || standing.length === 0) return;
  const target = fight.random.oneOf(standing);
  const cells = { srcGridIdx: tower.cell, dstGridIdx: target.cell };
  fight.recordBetween(side, rival, (tagOf, numbers) => ({
    evt: proto.FightEvtNum.ReflectSkillForecast,
    reflectSkillForecast: new proto.FightEvtReflectSkillForecast({
      ...cells,
      ...numbers,
      srcTag: tagOf(side),
      dstTag: tagOf(rival),
    }),
  }));
  fight.clock.later(FLIGHT, () => {
    if (!rival.has(target) || isShielded(rival.fight, target)) return;
    const others = rival.fighter.deckData.filter(
      ({ staticId }) => staticId !== target.card.staticId,
    );
    // Drawn from the deck of the target's owner without the target's own card, so the tower does
    // change.
    const card = fight.random.oneOf(others);
    const reflectSkillHit = new proto.FightEvtReflectSkillHit({
      tower: place(rival.fight, rival, target.cell, card, target.level),
    });
    rival.fight.record({ evt: proto.FightEvtNum.ReflectSkillHit, reflectSkillHit });
  });
}
