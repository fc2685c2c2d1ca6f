import { getStepValue } from "@/Logic/Common/CardAttrClass/stepValue";
import { proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { hurt, recordHits } from "./attacks";
import type { Fight } from "./Fight";
import type { Side } from "./Side";
import { drawCard, place, recordBuilt, unforetold } from "./towers";

const { LordSkillType_Summon, LordSkillType_Shockwave, LordSkillType_Buff } = tab.LordSkillType;
const {
  CardExtraAttrType_ShockWaveDamage: ShockWaveDamage,
  CardExtraAttrType_DevilAtkUp: AttackUp,
  CardExtraAttrType_DevilAtkUpTime: AttackUpTime,
} = tab.CardExtraAttrType;

/** By this the client knows which one to show. */
const SHOCKWAVE = 97;

/** What the side's lord has reached, as players read it of the card. */
function attributeOf({ fighter }: Side, type: tab.CardExtraAttrType): number {
  const row = tab.Data.SkillLvUpTableByID.getValue(type);
  return row ? getStepValue(row, fighter.lordData.level) : 0;
}

/** What a lord does; false when there is nothing to do it to. */
const skills: Readonly<Partial<Record<tab.LordSkillType, (fight: Fight, side: Side) => boolean>>> =
  {
    [LordSkillType_Summon]: (fight, side) => {
      const cells = side.emptyCells;
      if (cells.length === 0) return false;
      const card = drawCard(side, unforetold(fight));
      const tower = place(fight, side, fight.random.oneOf(cells), card, 1);
      recordBuilt(fight, Object.assign(tower, { free: true }));
      return true;
    },
    [LordSkillType_Shockwave]: (fight, side) => {
      if (fight.waves.areHeld) return false;
      const damage = attributeOf(side, ShockWaveDamage);
      recordHits(
        fight,
        side.enemies.map((enemy) => hurt(side, enemy, damage)),
      );
      return true;
    },
    [LordSkillType_Buff]: (fight, side) => {
      const until = fight.time + attributeOf(side, AttackUpTime);
      side.rage = { percent: attributeOf(side, AttackUp), until };
      return true;
    },
  };

export function castLordSkill(fight: Fight, side: Side): boolean {
  const { lord } = side;
  const { type } = lord;
  if (side.mana < lord.price || fight.time < lord.readyAt) return false;
  if (type === null || !skills[type]?.(fight, side)) return false;
  side.mana -= lord.price;
  lord.readyAt = fight.time + lord.cooldown;
  const skillID = type === LordSkillType_Shockwave ? SHOCKWAVE : 0;
  const cast = new proto.FightEvtLordSkill({ playerTag: side.tag, skillID });
  fight.record({ evt: proto.FightEvtNum.LordSkill, lordSkill: cast });
  return true;
}
