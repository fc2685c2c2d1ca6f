/*
 * Checks how battle maps are sold, worn and felt in a fight, by sending client messages through a
 * test player. The season is set through the player's rank data, since it decides which of a map's
 * two recharge ids is on sale.
 */
import { expect, test } from "vitest";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { Fight } from "../fight/Fight";
import { fighterOf } from "../matches/fighters";
import { TestPlayer } from "../TestPlayer";

const { Ok, Limited } = proto.Msg_PayStartRsp.ErrorCode;
const { Succeed, BattleMapAlreadyUsed, NonBattleMapID } = proto.Msg_ReplaceBattleMapRsp.ErrorCode;

const SNOW = 2;
const snow = () => tab.Data.BattleMapTableByID.getValue(SNOW)!;

const inSeason = (fightId: number) => new TestPlayer({ rankData: new proto.RankData({ fightId }) });

function buy(client: TestPlayer, rechargeID: number): proto.Msg_PayStartRsp.ErrorCode {
  client.send(Ptl.PayStartReq, { rechargeID });
  const { errCode, orderID } = client.received(Ptl.PayStartRsp);
  // Payment is completed only for an accepted order, so a refused purchase leaves the player
  // unchanged and just returns its code.
  if (errCode === Ok) client.send(Ptl.PayEndReq, { orderID });
  return errCode;
}

function wear(client: TestPlayer, mapID: number) {
  client.send(Ptl.ReplaceBattleMapReq, { mapID });
  return client.received(Ptl.ReplaceBattleMapRsp).result;
}

test("a map is sold once, for less in its season, and then the player may wear it", () => {
  const { ShopRechargeID, ForeverRechargeID, SeasonID } = snow();
  const client = inSeason(SeasonID);
  expect(wear(client, SNOW)).toBe(NonBattleMapID);
  // During the map's own season the permanent offer is still closed; it opens when the season is
  // past.
  expect(buy(client, ForeverRechargeID)).toBe(Limited);
  expect(buy(client, ShopRechargeID)).toBe(Ok);
  expect(client.received(Ptl.BuyBattleMapRsp)).toMatchObject({ result: 0, mapId: SNOW });
  expect(buy(client, ShopRechargeID)).toBe(Limited);

  client.send(Ptl.GetBattleMapReq);
  const { alreadyHoldMaps, nonHoldMaps } = client.received(Ptl.GetBattleMapRsp);
  // Map 1 is held without any purchase, which is why two maps are missing from the other list.
  expect(alreadyHoldMaps).toEqual([1, SNOW]);
  expect(nonHoldMaps).toHaveLength(tab.Data.BattleMapTable.length - 2);
  expect([wear(client, SNOW), wear(client, SNOW)]).toEqual([Succeed, BattleMapAlreadyUsed]);
  expect(fighterOf(client.player).usedBattleMapID).toBe(SNOW);

  // One season on, the two offers have changed places: the seasonal id is refused and the
  // permanent one accepted.
  const later = inSeason(SeasonID + 1);
  expect([buy(later, ShopRechargeID), buy(later, ForeverRechargeID)]).toEqual([Limited, Ok]);
});

test("an owned map strengthens the enemies on the opponent's half, worn or not", () => {
  // Season 1 has to be the snow map's own here, as its seasonal offer is refused in any other.
  const [owner, other] = [inSeason(1), inSeason(1)];
  buy(owner, snow().ShopRechargeID);
  const fight = new Fight([fighterOf(owner.player), fighterOf(other.player)], 1, []);
  // The owner's side keeps 0 and the other side gets the bonus, although the owner never asked to
  // wear the map.
  expect(fight.sides.map(({ growth }) => growth.enemyHealth)).toEqual([
    0,
    snow().OtherEnemyHpUpPercent,
  ]);
});
