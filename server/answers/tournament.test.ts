import { afterEach, beforeAll, expect, test } from "vitest";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { pass } from "@/testing/clock";
import { testWorld } from "../TestClient";
import { TestPlayer } from "../TestPlayer";
import { Tournament } from "../Tournament";
import { now } from "../time";

const { NoCert, NoReady, Already, GiveUp } = proto.PeakMatchPlayerStatus;
const { Top64, Top32 } = proto.PeakMatchTopType;
const Ready = proto.Msg_PeakMatchReadyRsp.ErrorCode;
const Bought = proto.Msg_PeakMatchMarketBuyRsp.ErrorCode;

const COIN = proto.ConstItemID.CTI_PeakMatchCoin;

afterEach(() => {
  testWorld.tournament = new Tournament();
});

function infoOf(client: TestPlayer): proto.Msg_GetPeakMatchInfoRsp {
  client.send(Ptl.GetPeakMatchInfoReq);
  return client.received(Ptl.GetPeakMatchInfoRsp);
}

/** To the second of a moment, where the server looks at its clock. */
function passUntil(time: number): void {
  pass(time - now());
  testWorld.tick();
}

// Robots invite whoever is alone.
beforeAll(() => void new TestPlayer());

test("a tournament's stages follow each other around the day that it is; nobody plays", () => {
  const info = infoOf(new TestPlayer());
  const { term, selectTime, outTime, championTime } = info;
  const moments = [selectTime, outTime, championTime].flatMap((stage) => [
    ...stage!.startTime,
    stage!.OverTime,
  ]);
  expect(moments).toEqual(moments.toSorted((a, b) => a - b));
  expect(moments).toHaveLength(10);
  expect(moments[0]).toBeLessThanOrEqual(now());
  expect(info).toMatchObject({ roleStatus: NoCert, pkInfo: null });

  passUntil(moments.at(-1)! + 24 * 3600);
  expect(infoOf(new TestPlayer()).term).toBe(term + 1);
});

test("developers win rounds by being ready for them, and are out when they give up", () => {
  testWorld.tournament = new Tournament(true);
  const client = new TestPlayer();
  const { pkInfo, roleStatus, outTime } = infoOf(client);
  expect([roleStatus, pkInfo?.topType]).toEqual([NoReady, Top64]);
  const ready = (pkId: string) => {
    client.send(Ptl.PeakMatchReadyReq, { pkId });
    return client.received(Ptl.PeakMatchReadyRsp);
  };
  expect(ready("another's").result).toBe(Ready.Failed);
  expect(ready(pkInfo!.id)).toMatchObject({ result: Ready.Succeed, status: Already });

  const [start, nextStart] = outTime!.startTime;
  passUntil(start! + 180);
  expect(client.unread).toEqual([]);
  expect(ready(pkInfo!.id).result).toBe(Ready.WrongTime);
  passUntil(start! + 181);
  const { id } = client.player.role;
  expect(client.received(Ptl.PushPeakMatchResultNotice)).toMatchObject({
    winerId: id,
    isChampion: false,
  });

  const next = infoOf(client);
  expect([next.roleStatus, next.pkInfo?.topType]).toEqual([NoReady, Top32]);
  client.send(Ptl.PeakMatchGiveUpReq, { pkId: next.pkInfo!.id });
  expect(client.received(Ptl.PeakMatchGiveUpRsp).status).toBe(GiveUp);
  passUntil(start! + 182);
  expect(client.received(Ptl.PushPeakMatchResultNotice).winerId).toBe(
    next.pkInfo!.players[1]!.roleId,
  );
  passUntil(nextStart!);
  expect(client.unread).toEqual([]);
  expect(infoOf(client)).toMatchObject({ roleStatus: NoCert, pkInfo: null });
});

test("developers lose a round that begins without them, and win the last as champions", () => {
  testWorld.tournament = new Tournament(true);
  const late = new TestPlayer();
  const { outTime, championTime } = infoOf(late);
  passUntil(outTime!.startTime[0]!);
  expect(late.received(Ptl.PushPeakMatchResultNotice).winerId).not.toBe(late.player.role.id);

  const last = championTime!.startTime[2]!;
  passUntil(last - 60);
  const client = new TestPlayer();
  client.send(Ptl.PeakMatchReadyReq, { pkId: infoOf(client).pkInfo!.id });
  expect(client.received(Ptl.PeakMatchReadyRsp).result).toBe(Ready.Succeed);
  passUntil(last + 181);
  expect(client.received(Ptl.PushPeakMatchResultNotice).isChampion).toBe(true);
  expect(infoOf(client).pkInfo).toBeNull();
});

test("the market sells for tournament coins, each thing so often in a tournament", () => {
  const client = new TestPlayer({ gold: 0 });
  const market = () => {
    client.send(Ptl.PeakMatchMarketInfoReq);
    return client.received(Ptl.PeakMatchMarketInfoRsp).goodsList;
  };
  const buy = (id: number) => {
    client.send(Ptl.PeakMatchMarketBuyReq, { id });
    return client.received(Ptl.PeakMatchMarketBuyRsp).result;
  };
  const free = market().find(({ cost }) => cost === 0)!;
  const paid = market().find(({ cost }) => cost > 0)!;
  expect([buy(free.id), buy(free.id), buy(paid.id), buy(99)]).toEqual([
    Bought.Succeed,
    Bought.SellOut,
    Bought.NotEnoughMoney,
    Bought.Failed,
  ]);
  expect(client.player.role.gold).toBe(free.rewards[0]!.rewardCount);
  client.player.add({ [COIN]: paid.cost + 1 });
  expect(buy(paid.id)).toBe(Bought.Succeed);
  expect(client.player.item(COIN)?.count).toBe(1);
  expect(market().map(({ buyTimes }) => buyTimes)).toEqual([1, 1, 0, 0]);

  pass(10 * 24 * 3600);
  expect(market().every(({ buyTimes }) => buyTimes === 0)).toBe(true);
});
