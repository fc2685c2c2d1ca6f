/*
 * Changes the level of towers from afar. A hero spends another tower on a shot at the other side,
 * which raises an ally's tower or lowers an opponent's; a boss lowers several through the
 * forecast. The hero's shot is announced first and settled after the skill's delay, so its target
 * is looked up again on landing.
 */
import { MaxTowerCompoundLv } from "@/Logic/Fight/Config.rules";
import { COLUMNS, ROWS } from "@/Logic/Fight/paths.rules";
import { proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { isShielded } from "../buffs";
import type { Side } from "../Side";
import type { Tower } from "../Tower";
import { recordOf } from "../towers";
import { forecast } from "./forecast";
import type { SkillKind } from "./SkillKind";

const { FightEvtNum } = proto;
const { CardExtraAttrType_SnipeFailRate } = tab.CardExtraAttrType;

/** Towers that a boss shoots at. */
const TOWERS = 3;

export const sniping: SkillKind = {
  /** The other tower is shot at one of the opponent's, and costs it a level. It lifts a partner's. */
  devour({ fight, side, tower, skill }, { id: comsumedTowerID }) {
    // Where the rules name no rival, the other side of the same fight takes its place.
    const rival = fight.rules.rivalOf(fight, side) ?? fight.sides.find((other) => other !== side);
    if (!rival) return;
    const target = rival.standing.length > 0 ? fight.random.oneOf(rival.standing) : null;
    // Even without a target the shot is seen, and takes the other tower off the board.
    const dstGridIdx = target?.cell ?? fight.random.below(ROWS * COLUMNS);
    const shot = { srcGridIdx: tower.cell, dstGridIdx, comsumedTowerID };
    fight.recordBetween(side, rival, (tagOf, numbers) => ({
      evt: FightEvtNum.SnipePrepare,
      snipePrepare: new proto.FightEvtSnipePrepare({
        ...shot,
        ...numbers,
        srcTag: tagOf(side),
        dstTag: tagOf(rival),
      }),
    }));
    const missRate = tower.attribute(CardExtraAttrType_SnipeFailRate);
    fight.clock.later(skill.CD, () => {
      // With a rate of 30, a roll of 29 misses and one of 30 hits.
      const isHit = fight.random.below(100) >= missRate;
      const isThere = target !== null && rival.has(target);
      if (isThere && isHit) {
        if (fight.rules.areAllies) raise(rival, target);
        else if (!isShielded(rival.fight, target)) lower(rival, target);
      }
      // Told after the change, so that the level is the new one, and told as well after a miss or
      // a shield. A tower that this very shot removed still sends its id, as its presence was
      // checked before.
      const snipeHit = new proto.FightEvtSnipeHit({
        dstTag: rival.tag,
        dstGridIdx,
        towerInsID: isThere ? target.id : 0,
        compoundLv: isThere ? target.level : 0,
      });
      rival.fight.record({ evt: FightEvtNum.SnipeHit, snipeHit });
    });
  },

  cast(cast) {
    const { side } = cast;
    forecast(cast, TOWERS, (tower) => {
      lower(side, tower);
      return recordOf(side, tower);
    });
  },
};

function raise(side: Side, tower: Tower): void {
  tower.grow(Math.min(MaxTowerCompoundLv, tower.level + 1), side.strengthOf(tower.card));
}

/** Without a level left the tower is gone. */
function lower(side: Side, tower: Tower): void {
  if (tower.level === 1) side.put(tower.cell, null);
  tower.grow(tower.level - 1, side.strengthOf(tower.card));
  // Some buffs count the levels of towers or who stands on the board, and both may just have
  // changed.
  side.fight.reviewBuffs();
}
