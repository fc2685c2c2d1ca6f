/*
 * Claims level rewards from the hero collection and checks each reason for a refusal beside the
 * cases that pay. The player's best score is set just below what the table's last entry asks for,
 * so the first entry serves for claims and the last one as a closed entry. The hero levels are
 * changed directly between claims.
 */
import { expect, test } from "vitest";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { TestPlayer } from "../TestPlayer";

const { Succeed, Failed } = proto.Msg_HeroIllustrateRewardRsp.ErrorCode;
const { CTI_Diamond } = proto.ConstItemID;

test("an entry pays for each level once, when all of its heroes have it", () => {
  const [first] = tab.Data.HeroIllustrateTable;
  const later = tab.Data.HeroIllustrateTable.at(-1);
  const client = new TestPlayer({
    rankData: new proto.RankData({ historyMaxScore: later!.RankScore - 1 }),
  });
  const claim = (illId: number, lv: number) => {
    client.send(Ptl.HeroIllustrateRewardReq, { illId, lv });
    return client.received(Ptl.HeroIllustrateRewardRsp).result;
  };
  const [low = 0, high = 0] = first!.CardLv;
  const heroes = first!.CardIds.map((id) => client.player.item(id)!);
  // One level below the higher tier, so at first only the lower one can be claimed.
  for (const hero of heroes) hero.level = high - 1;
  expect([claim(first!.ID, low), claim(first!.ID, low)]).toEqual([Succeed, Failed]);

  // One hero is missing, the level is none of the entry's, or the entry isn't open.
  for (const hero of heroes.slice(1)) hero.level = high;
  expect(claim(first!.ID, high)).toBe(Failed);
  // Every hero has reached this level by now, yet no reward belongs to it.
  expect(claim(first!.ID, high - 1)).toBe(Failed);
  for (const id of later!.CardIds) client.player.add({ [id]: 1 });
  expect(claim(later!.ID, later!.CardLv[0]!)).toBe(Failed);

  for (const hero of heroes) hero.level = high;
  const { diamond } = client.player.role;
  expect(claim(first!.ID, high)).toBe(Succeed);
  // Makes sure that the reward is in diamonds, or the sum below would test nothing.
  expect(first!.CardLvRewardID[1]).toBe(CTI_Diamond);
  expect(client.player.role.diamond).toBe(diamond + first!.CardLvRewardCount[1]!);

  // Whoever has too few cups for the collection has no entry either.
  const newcomer = new TestPlayer();
  newcomer.send(Ptl.HeroIllustrateRewardReq, { illId: first!.ID, lv: low });
  expect(newcomer.received(Ptl.HeroIllustrateRewardRsp).result).toBe(Failed);

  client.comeBack();
  client.send(Ptl.HeroIllustrateInfoReq);
  // Asking for the collection must bring its answer and no other message, since a change of items
  // would make the client ask again.
  expect(client.unread).toEqual(["HeroIllustrateInfoRsp"]);
  expect(client.received(Ptl.HeroIllustrateInfoRsp).rewardIllustrates).toMatchObject([
    { id: first!.ID, rewardLvs: [low, high] },
  ]);
});
