/*
 * Sets a streak of three wins and claims its rewards by message, checking what is granted, refused
 * and reported.
 */
import { expect, test } from "vitest";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { TestPlayer } from "../TestPlayer";
import { streakToday } from "./winStreak";

const { Succeed, Failed } = proto.Msg_GetContinuousWinBoxRewardRsp.ErrorCode;

test("a streak brings each of its rewards once, items before the answer", () => {
  const client = new TestPlayer();
  // Written straight into the day's record, so that no fights are needed.
  streakToday(client.player).winStreak = 3;
  const claim = (id: number) => {
    client.send(Ptl.GetContinuousWinBoxRewardReq, { id });
    return client.received(Ptl.GetContinuousWinBoxRewardRsp);
  };
  client.send(Ptl.GetContinuousWinBoxRewardReq, { id: 1 });
  expect(client.unread).toEqual(["SyncRoleGold", "GetContinuousWinBoxRewardRsp"]);
  expect(client.received(Ptl.GetContinuousWinBoxRewardRsp).result).toBe(Succeed);
  // A box, with what was in it.
  expect(claim(3).rewards.length).toBeGreaterThan(1);
  // The reward for 3 has just been taken, and 4 and 99 lie beyond the streak.
  for (const id of [3, 4, 99]) expect(claim(id).result).toBe(Failed);

  client.send(Ptl.GetContinuousWinBoxRewardStatusReq);
  const status = client.received(Ptl.GetContinuousWinBoxRewardStatusRsp);
  // Refused claims leave no trace: only 1 and 3 count as taken.
  expect(status).toMatchObject({ maxContinueWin: 3, clearRewards: [1, 3] });
});
