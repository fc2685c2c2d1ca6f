/*
 * Starts a countdown when the tower begins; once it runs out, the tower is marked as super, the
 * clients are told, and the skill's buff is put on.
 */
import { proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { buffTower } from "../buffs";
import type { SkillKind } from "./SkillKind";

const { CardExtraAttrType_SuperModeCountDown: Charging } = tab.CardExtraAttrType;

/** The tower charges itself up, once and for good. */
export const superMode: SkillKind = {
  begin({ fight, side, tower, skill }) {
    tower.countDown(tower.time(Charging), () => {
      tower.isSuper = true;
      const flag = { playerTag: side.tag, gridIdx: tower.cell, superMode: true };
      fight.record({
        evt: proto.FightEvtNum.SuperModeFlag,
        superModeFlag: new proto.FightEvtSuperModeFlag(flag),
      });
      // BuffID serves twice: as the buff to put on and as the attribute that holds its value.
      buffTower(fight, tower, skill.BuffID, tower.attribute(skill.BuffID));
    });
  },
};
