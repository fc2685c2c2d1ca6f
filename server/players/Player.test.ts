/*
 * Checks that a player's operations change the role and tell the client the resulting amounts.
 * Each test calls add, pay or give on the player, then reads the messages that reached the test
 * client. Asking for a message takes it off `unread`, so an empty `unread` shows that nothing else
 * was sent.
 */
import { expect, test } from "vitest";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { TestPlayer } from "../TestPlayer";
import type { Goods } from "./Player";
import { start } from "./start";

const { CTI_Gold, CTI_Diamond, CTI_RoleExp, CTI_AdvertTicket, CTI_Voucher } = proto.ConstItemID;
const { RewardType_ItemType, RewardType_CardSkinType, RewardType_StudyBoss } = tab.RewardType;

const HERO = 11010;
const SKIN = 30001;

test("what a player gains reaches the client as what they have now", () => {
  const client = new TestPlayer({ gold: 100, diamond: 5 });
  const { player } = client;
  player.add({ [CTI_Gold]: 50, [CTI_Diamond]: 1, [CTI_Voucher]: 3, [HERO]: 2 });
  expect(client.received(Ptl.SyncRoleGold).gold).toBe(150);
  expect(client.received(Ptl.SyncRoleDiamond).diamond).toBe(6);
  const { updateItems } = client.received(Ptl.UpdateItemData);
  // Gold and diamonds have messages of their own, while all other items of one call share a single
  // update. The hero is new and of a type that grows, so it starts at level 1.
  expect(updateItems).toEqual([player.item(CTI_Voucher), player.item(HERO)]);
  expect(updateItems).toMatchObject([{ count: 3 }, { level: 1 }]);
  expect(client.unread).toEqual([]);
});

test("a price is paid whole or not at all", () => {
  const client = new TestPlayer({ gold: 100, items: [] });
  const { player } = client;
  player.add({ [CTI_AdvertTicket]: 2, [HERO]: 3 });
  client.received(Ptl.UpdateItemData);

  // With 3 of the hero only 2 can be spent. The second price fails on the tickets alone, so its
  // affordable gold must stay, too. NaN fails because any comparison with it is false.
  const tooMuch: Goods[] = [
    { [CTI_Gold]: 101 },
    { [CTI_Gold]: 100, [CTI_AdvertTicket]: 3 },
    // The card itself stays.
    { [HERO]: 3 },
    { [CTI_Voucher]: 1 },
    // What a client says how many times it buys.
    { [CTI_Gold]: -5 },
    { [CTI_Gold]: Number.NaN },
  ];
  for (const price of tooMuch) expect(player.pay(price)).toBe(false);
  expect(client.unread).toEqual([]);

  expect(player.pay({ [CTI_Gold]: 100, [CTI_AdvertTicket]: 2, [HERO]: 2 })).toBe(true);
  expect(client.received(Ptl.SyncRoleGold).gold).toBe(0);
  // The hero keeps 3 - 2 = 1 and is updated; the tickets reach 0 and are removed instead.
  expect(client.received(Ptl.UpdateItemData).updateItems).toMatchObject([{ count: 1 }]);
  expect(client.received(Ptl.RemoveItemData).removeItemUuids).toHaveLength(1);
  expect(player.role.items.map(({ staticId }) => staticId)).toEqual([start.frame, HERO]);
});

test("rewards come in one go, and none does when one can't be given", () => {
  const client = new TestPlayer({ gold: 0 });
  const reward = (rewardType: number, rewardId: number, rewardCount = 1) =>
    new proto.RewardSimpleInfo({ rewardType, rewardId, rewardCount });
  const gold = reward(RewardType_ItemType, CTI_Gold, 10);

  client.player.give([gold, reward(RewardType_CardSkinType, SKIN), gold]);
  expect(client.received(Ptl.SyncRoleGold).gold).toBe(20);
  // The value is 0 for a skin that is there; a missing one would give undefined.
  expect(client.player.role.cardSkin.get(SKIN)).toBe(0);

  // The gold comes first in the list, so an unchanged 20 shows that the whole list is checked
  // before anything is given.
  expect(() => client.player.give([gold, reward(RewardType_StudyBoss, 1)])).toThrow("StudyBoss");
  expect(client.player.role.gold).toBe(20);
});

test("experience raises the level", () => {
  const client = new TestPlayer();
  const [, second, third] = tab.Data.RoleLevelTable;
  // One short of the third row's threshold, the second row is still the last one reached.
  client.player.add({ [CTI_RoleExp]: third!.ExpLv - 1 });
  const { exp, level } = client.received(Ptl.SyncRoleExpAndLevel);
  expect([exp, level]).toEqual([third!.ExpLv - 1, second!.RoleLv]);
});
