/*
 * Casts the skill of a side's lord. Mana and cooldown are checked first, then a table keyed by
 * skill type picks the effect, and only an effect that returns true is paid for. An effect must
 * therefore return false before it changes anything, never after. How strong an effect is and how
 * long it lasts is looked up by the lord's own card and level.
 */
import { MaxTowerCompoundLv } from "@/Logic/Fight/Config.rules";
import { proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { attributeOf, durationOf } from "./attributes";
import { buffCell, buffSide, isShielded } from "./buffs";
import { bury } from "./enemies";
import type { Fight } from "./Fight";
import { shake } from "./hits";
import type { Side } from "./Side";
import { someOf } from "./targets";
import { change, summon } from "./towers";

const { LordSkillType: Type, CardExtraAttrType: Attribute } = tab;

/** By this the client knows which one to show. */
const SHOCKWAVE = 97;

/** The cell that a skill aims at, if it takes aim. */
type Aim = Pick<proto.Msg_FightLordSkillReq, "playerTag" | "gridIdx">;

const growthOf = ({ fighter: { lordData } }: Side) => ({
  cardId: lordData.staticId,
  cardLv: lordData.level,
});

/** Of the side's towers, for a while. */
function buffAll(fight: Fight, side: Side, attribute: tab.CardExtraAttrType): true {
  const growth = growthOf(side);
  const value = attributeOf(attribute, growth);
  buffSide(fight, side, attribute, value, durationOf(attribute, growth));
  return true;
}

/** What a lord does; false when there is nothing to do it to. */
const skills: Readonly<
  Record<tab.LordSkillType, (fight: Fight, side: Side, aim: Aim | null) => boolean>
> = {
  [Type.LordSkillType_Summon]: (fight, side) => {
    if (side.emptyCells.length === 0) return false;
    summon(fight, side);
    return true;
  },

  [Type.LordSkillType_Shockwave]: (fight, side) => {
    // While the waves are held the cast is refused, and so costs nothing.
    if (fight.waves.areHeld) return false;
    // The attribute is a percentage: 30 becomes a share of 0.3.
    const share = attributeOf(Attribute.CardExtraAttrType_ShockWaveDamage, growthOf(side)) / 100;
    // Giants are spared. Even if nobody is left to strike, the cast counts and is paid for.
    const struck = fight.targetsOf(side).filter(({ isGiant }) => !isGiant);
    shake(fight, side, struck, share);
    bury(fight);
    return true;
  },

  [Type.LordSkillType_Buff]: (fight, side) =>
    buffAll(fight, side, Attribute.CardExtraAttrType_DevilAtkUp),

  [Type.LordSkillType_Shield]: (fight, side) =>
    buffAll(fight, side, Attribute.CardExtraAttrType_DevilShieldTime),

  /** An own tower rises by a level, one of the opponent's falls; both become another hero. */
  [Type.LordSkillType_Change]: (fight, side, aim) => {
    // Without an aim the server picks a tower of its own. If it finds none, the cell is -1, no
    // tower is there, and the cast fails unpaid.
    const target = aim ?? aimBySelf(side);
    const owner = fight.sides[target.playerTag];
    const isFriend = owner === side || fight.rules.areAllies;
    const tower = owner?.towers[target.gridIdx];
    // A shield only keeps off an opponent; one's own side or an ally may change a shielded tower.
    if (!owner || !tower || (!isFriend && isShielded(fight, tower))) return false;
    // From level 3 a friend's tower goes to 4, if the maximum allows it, and an opponent's to 2.
    // At either end the level stays, but the hero still changes.
    const level = isFriend
      ? Math.min(tower.level + 1, MaxTowerCompoundLv)
      : Math.max(1, tower.level - 1);
    // The new hero comes from the deck of the tower's owner, not of the caster; leaving out the
    // present card makes sure that it is another one.
    const others = owner.fighter.deckData.filter(
      ({ staticId }) => staticId !== tower.card.staticId,
    );
    change(fight, owner, tower.cell, fight.random.oneOf(others), level);
    return true;
  },

  /** For whoever stands on some of the cells. */
  [Type.LordSkillType_PumpkinGrid]: (fight, side) => {
    const growth = growthOf(side);
    const count = attributeOf(Attribute.CardExtraAttrType_PumpkinGrid, growth);
    // The keys are cell numbers, so empty cells can be chosen as well.
    for (const cell of someOf({ fight }, [...side.towers.keys()], count)) {
      for (const gift of [
        Attribute.CardExtraAttrType_PumpkinAtkSpdBuff,
        Attribute.CardExtraAttrType_PumpkinCritRateUplAtkUp,
      ]) {
        const [value, duration] = [attributeOf(gift, growth), durationOf(gift, growth)];
        buffCell(fight, side, cell, gift, value, duration);
      }
    }
    return true;
  },
};

/** The server's own players lift what is strongest. */
function aimBySelf({ tag, standing }: Side): Aim {
  // The filter makes a new array, so sorting it doesn't disturb the side's own order. Of levels 2,
  // 4 and 3, all below the maximum, the 4 is taken.
  const [best] = standing
    .filter(({ level }) => level < MaxTowerCompoundLv)
    .sort((one, other) => other.level - one.level);
  return { playerTag: tag, gridIdx: best?.cell ?? -1 };
}

export function castLordSkill(fight: Fight, side: Side, aim: Aim | null = null): boolean {
  const { lord } = side;
  const { type } = lord;
  if (side.mana < lord.price || fight.time < lord.readyAt) return false;
  // The effect runs before the price is taken, so a failed one leaves mana and cooldown as they
  // were.
  if (type === null || !skills[type](fight, side, aim)) return false;
  side.mana -= lord.price;
  lord.readyAt = fight.time + lord.cooldown;
  const skillID = type === Type.LordSkillType_Shockwave ? SHOCKWAVE : 0;
  const cast = new proto.FightEvtLordSkill({ playerTag: side.tag, skillID });
  fight.record({ evt: proto.FightEvtNum.LordSkill, lordSkill: cast });
  return true;
}
