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
      tower.clock.later(skill.CD, work);
    };
    tower.clock.later(skill.CD, work);
  },
};

function shoot(use: Use): void {
  const { fight, side, tower, skill } = use;
  const rival = fight.rules.rivalOf(fight, side);
  const chosen = someOf(use, rival?.standing ?? [], tower.attribute(Targets));
  if (!rival || chosen.length === 0) return;
  const buffForcast = {
    skillID: skill.ID,
    srcGrid: new proto.GridData({ playerTag: side.tag, gridIdx: tower.cell }),
    dstGrids: chosen.map(({ cell }) => new proto.GridData({ playerTag: rival.tag, gridIdx: cell })),
  };
  fight.record({
    evt: proto.FightEvtNum.BuffForcast,
    buffForcast: new proto.FightEvtBuffForcast(buffForcast),
  });
  const [value, duration] = [tower.attribute(skill.BuffID), tower.durationOf(skill.BuffID)];
  fight.clock.later(FLIGHT, () => {
    for (const other of chosen) {
      if (!rival.has(other) || isShielded(fight, other)) continue;
      buffTower(fight, other, skill.BuffID, value, duration);
    }
  });
}
