/*
 * Opens the popup of level gifts on hand-made answers from the server. It follows what each row
 * shows, the order of the rows, a receipt with a double tap, the reuse of item views, and a list
 * that makes up for a lost answer.
 */
import { beforeAll, expect, test } from "vitest";
import { openPopup } from "@/Logic/Utils/GameUtils";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { prepareClient, receive, sent, unread } from "@/testing/client";
import { newFarmer, receiveFarm } from "@/testing/farmer";
import { run, tap, textOf } from "@/testing/stage";
import { farmManager } from "../FarmManager";
import { FarmLvGiftItem } from "./FarmLvGiftItem";

const { AIncomplete, ACanReceive, AReceived } = proto.ActivityRewardStatus;

beforeAll(prepareClient);

const rewards = (count: number) =>
  Array.from({ length: count }, () => new proto.RewardSimpleInfo({ rewardId: 1, rewardCount: 5 }));

test("the level of the player's own farm opens the gifts; a received one moves to its place", async () => {
  const me = await newFarmer();
  receiveFarm(me, { farmLevel: 5 });
  const statuses = [AReceived, ACanReceive, ACanReceive, AIncomplete, AIncomplete, AIncomplete];
  const list = statuses.map((status, i) => {
    // Gift 2 has four rewards and the others two, which matters for the reuse of views further
    // down.
    return new proto.FarmRewardStatusCell({ id: i + 1, status, rewards: rewards(i === 1 ? 4 : 2) });
  });
  receive(Ptl.FarmRewardHomeRsp, { list });
  // Another farm was looked at since.
  farmManager.setFarmer("neighbour");
  // With this farm's level 1 in place of the player's 5, the gifts from 2 on would show as out of
  // reach.
  receiveFarm("neighbour", { farmLevel: 1 });

  const view = (await openPopup("prefab/FarmLvGiftViewNode"))!;
  await run(0.5);
  const cell = (i: number) => view.list.findCellOfIdx(i)!.node.get(FarmLvGiftItem)!;
  // Reads what the player sees: hidden buttons and notes are left out.
  const looks = () =>
    statuses.map((_, i) => {
      const { lbLV, btnReceive, btnReceived, inComplete } = cell(i);
      return [lbLV.node, btnReceive.node, btnReceived.node, inComplete]
        .filter((node) => node.activeInTree)
        .map(textOf)
        .join(" ");
    });
  // Gifts 4 and 5 are incomplete by status, yet can be received at level 5: the farm's level
  // decides. The received gift 1 stands last.
  expect(looks()).toEqual([
    "2级 领取",
    "3级 领取",
    "4级 领取",
    "5级 领取",
    "6级 等级不足",
    "1级 已领取",
  ]);

  const first = cell(0).btnReceive.node;
  tap(first);
  tap(first);
  expect(sent(Ptl.ReceiveFarmRewardReq).id).toBe(2);
  // The second tap sent nothing, because the first request is still unanswered.
  expect(unread()).not.toContain("ReceiveFarmRewardReq");
  // Names just the id; the client marks the gift and moves it behind gift 1 by itself.
  receive(Ptl.ReceiveFarmRewardRsp, { id: 2 });
  await run(0.1);
  expect(looks()).toEqual([
    "3级 领取",
    "4级 领取",
    "5级 领取",
    "6级 等级不足",
    "1级 已领取",
    "2级 已领取",
  ]);
  // Views are used again: the first showed four rewards.
  const shown = [0, 5].map((i) => cell(i).itemGroup.children.filter(({ active }) => active).length);
  // Row 0 showed gift 2 and now shows gift 3, so two of its items must be hidden; the last row has
  // gift 2 and its four.
  expect(shown).toEqual([2, 4]);
  tap(cell(4).btnReceived.node);
  await run(0.1);
  expect(textOf("BlackTips")).toBe("已领取");

  // The next one's answer gets lost, but not the list that is asked for then.
  for (const gift of list.slice(1, 3)) gift.status = AReceived;
  // Gift 3 has no answer of its own here. The full list marks it as received, and gift 4 moves to
  // the top.
  receive(Ptl.FarmRewardHomeRsp, { list });
  await run(0.1);
  expect(looks()[0]).toBe("4级 领取");
});
