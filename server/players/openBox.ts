import { cardsInBox } from "@/Logic/PullCard/cardsInBox.rules";
import { gradeOfScore } from "@/Logic/Season/gradeOfScore.rules";
import { proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { countDeed } from "./deeds";
import type { Player } from "./Player";
import { itemReward } from "./rewards";

const { BoxRewardType_DoubleChoose } = tab.BoxRewardType;
const { TaskFinishType_OpenBoxCount } = tab.TaskFinishType;
const { CTI_Gold, CTI_Diamond } = proto.ConstItemID;

/** Cards of this weight are in the box for sure; below, it is their chance. */
const SURE = 1000;

/** Of two cards each time. */
export const hasChoice = (boxId: number): boolean =>
  boxOf(boxId).BoxRewardType === BoxRewardType_DoubleChoose;

/** What is in a box this time: money, items, and for each of its qualities cards of one hero. */
export function openBox(player: Player, boxId: number) {
  countDeed(player, TaskFinishType_OpenBoxCount);
  const box = boxOf(boxId);
  const grade = gradeOfScore(player.role.rankData.score);
  const sure = [
    itemReward(CTI_Gold, between(box.GoldCount, box.GoldMaxCount)),
    itemReward(CTI_Diamond, between(box.MinDiamond, box.MaxDiamond)),
    ...box.ExtraItemID.map((id, i) => itemReward(id, box.ExtraItemCount[i] ?? 0)),
  ].filter(({ rewardCount }) => rewardCount > 0);
  const pairs: [proto.RewardSimpleInfo, proto.RewardSimpleInfo][] = [];
  for (const [i, quality] of box.CardType.entries()) {
    const count = box.CardCount[i] ?? 0;
    const isIn = count > 0 && Math.random() * SURE < (box.CardWeight[i] ?? 0);
    const heroes = isIn ? cardsInBox(box, quality, grade).map(({ ID }) => ID) : [];
    const hero = drawFrom(heroes);
    const other = hasChoice(boxId) ? drawFrom(heroes) : undefined;
    if (hero && other) pairs.push([itemReward(hero, count), itemReward(other, count)]);
    else if (hero) sure.push(itemReward(hero, count));
  }
  return { sure, pairs };
}

/** Without a larger maximum it is always the same. */
const between = (least: number, most: number): number =>
  least + Math.floor(Math.random() * (Math.max(least, most) - least + 1));

function boxOf(boxId: number): tab.BoxTable {
  const box = tab.Data.BoxTableByBoxID.getValue(boxId);
  if (!box) throw new Error(`There is no box ${boxId}`);
  return box;
}

const drawFrom = (heroes: number[]): number | undefined =>
  heroes.splice(Math.floor(Math.random() * heroes.length), 1)[0];
