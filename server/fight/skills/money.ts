/*
 * Lets a tower bring mana in two ways: again and again while its clock runs, and once more when it
 * merges. The first is told by an event of its own, the second travels in the merge's record.
 */
import { proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import type { SkillKind, Use } from "./SkillKind";

const {
  CardExtraAttrType_GeneratorSilver: Output,
  CardExtraAttrType_GeneratorSilverTime: Interval,
  CardExtraAttrType_MerchantSilverOutput: Profit,
} = tab.CardExtraAttrType;

export const money: SkillKind = {
  /** Every few seconds. */
  begin(use) {
    const { tower } = use;
    const produce = () => {
      earn(use);
      // The interval is read again for each round, so a changed attribute counts from the next
      // one.
      tower.clock.later(tower.time(Interval), produce);
    };
    tower.clock.later(tower.time(Interval), produce);
  },

  merged({ side, tower }, compound) {
    compound.addMoney = tower.attribute(Profit);
    side.mana += compound.addMoney;
  },
};

function earn({ fight, side, tower }: Use): void {
  const mana = tower.attribute(Output);
  fight.earn(side, mana);
  const produce = { playerTag: side.tag, towerInstanceID: tower.id, mana };
  fight.record({
    evt: proto.FightEvtNum.ProduceMana,
    produce: new proto.FightEvtProduceMana(produce),
  });
}
