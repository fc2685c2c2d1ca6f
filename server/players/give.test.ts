/*
 * Checks what giving rewards answers and what the player then has: boxes of one kind opened
 * together, and a mixed bag split into groups.
 */
import { expect, test } from "vitest";
import { proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { TestPlayer } from "../TestPlayer";
import { give, giveInGroups } from "./give";
import { boxReward, itemReward } from "./rewards";

const { CTI_Gold, CTI_Diamond } = proto.ConstItemID;
const { RewardType_BoxType, RewardType_BoxGroupType } = tab.RewardType;
const SUPPLIES = 6;

const boxes = (rewardId: number, rewardCount: number) =>
  new proto.RewardSimpleInfo({ ...boxReward(rewardId), rewardCount });

test("several boxes open together: the box once, then all that was in them", () => {
  const { player } = new TestPlayer({ gold: 0, diamond: 0 });
  const row = tab.Data.BoxTableByBoxID.getValue(SUPPLIES)!;
  // One reward with a count of 3 is still a box that comes alone, so it stands first. It's shown
  // with a count of 1, while its contents are summed up over all three.
  const [box, ...contents] = give(player, [boxes(SUPPLIES, 3)]);
  expect(box).toMatchObject({ rewardType: RewardType_BoxType, rewardId: SUPPLIES, rewardCount: 1 });
  expect(contents.map(({ rewardId, rewardCount }) => [rewardId, rewardCount])).toEqual([
    [CTI_Gold, 3 * row.GoldCount],
    [CTI_Diamond, 3 * row.MinDiamond],
    ...row.ExtraItemID.map((id, i) => [id, 3 * row.ExtraItemCount[i]!]),
  ]);
  // What is shown must also have been added, and only once.
  expect([player.role.gold, player.role.diamond]).toEqual([3 * row.GoldCount, 3 * row.MinDiamond]);
});

test("a bag's boxes each come by themselves, those of a group by the player's grade", () => {
  const { player } = new TestPlayer();
  const group = new proto.RewardSimpleInfo({
    rewardType: RewardType_BoxGroupType,
    rewardId: 1,
    rewardCount: 1,
  });
  const groups = giveInGroups(player, [group, itemReward(CTI_Gold, 5), boxes(SUPPLIES, 1)]);
  expect(groups.map(({ awards: [first] }) => [first!.rewardType, first!.rewardId])).toEqual([
    [0, CTI_Gold],
    [RewardType_BoxType, tab.Data.RankBoxTableByBoxGroupID.getValue(1)!.BoxLevel[0]],
    [RewardType_BoxType, SUPPLIES],
  ]);
});
