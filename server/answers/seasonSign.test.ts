/*
 * Checks the sign-in calendar by letting days pass for one player: claims in time and too late,
 * the stage's box, and the start of a new calendar. signer creates the player and wraps the
 * requests. The tests that change the shared season put it back themselves on their last line.
 */
import { expect, test } from "vitest";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { pass } from "@/testing/clock";
import { mailsOf } from "../players/mails";
import { settings } from "../settings";
import { TestPlayer } from "../TestPlayer";

const DAY = 24 * 3600;
const { Succeed, Failed, AlreadyReceived } = proto.Msg_ReceiveSeasonSignInRewardRsp.ErrorCode;

/**
 * 400 cups are enough to open the calendar, 100 are not, as the last test shows.
 */
function signer(score = 400) {
  const rankData = new proto.RankData({ historyMaxScore: score });
  const client = new TestPlayer({ rankData });
  return {
    client,
    look() {
      client.send(Ptl.GetSeasonSignInInfoReq);
      return client.received(Ptl.GetSeasonSignInInfoRsp);
    },
    claim(day: number) {
      client.send(Ptl.ReceiveSeasonSignInRewardReq, { day });
      return client.received(Ptl.ReceiveSeasonSignInRewardRsp).result;
    },
    claimStage() {
      client.send(Ptl.ReceiveSeasonSignInStageRewardReq);
      return client.received(Ptl.ReceiveSeasonSignInStageRewardRsp).result;
    },
  };
}

test("only today's reward can be claimed, once; enough of them bring the stage's", () => {
  const { client, look, claim, claimStage } = signer();
  expect(look()).toMatchObject({ curDay: 1, stageDay: 10 });
  const before = client.player.role.gold;
  expect([claim(2), claim(1), claim(1)]).toEqual([Failed, Succeed, AlreadyReceived]);
  expect(client.player.role.gold).toBeGreaterThan(before);

  pass(2 * DAY);
  // Day 2 went by unclaimed and can't be made up for.
  expect([claim(2), claim(3)]).toEqual([Failed, Succeed]);
  // Days 1 and 3 are claimed, and 4 to 11 add eight, which makes ten. At the last check inside the
  // loop there are nine, so the stage is still refused.
  for (let day = 4; day <= 11; day++) {
    expect(claimStage()).toBe(Failed);
    pass(DAY);
    expect(claim(day)).toBe(Succeed);
  }
  expect([claimStage(), claimStage()]).toEqual([Succeed, AlreadyReceived]);
  const { rewardInfoList, stageRewardInfo } = look();
  expect(rewardInfoList.filter(({ bReceived }) => bReceived)).toHaveLength(10);
  expect(stageRewardInfo.bReceived).toBe(true);
});

test("the calendar begins anew after its last day, and with a new season", () => {
  const { look, claim } = signer();
  claim(1);
  pass(13 * DAY);
  expect(look().curDay).toBe(14);
  // The 14 days are over, and the next look finds day 1 of a new calendar.
  pass(DAY);
  const next = look();
  expect([next.curDay, next.rewardInfoList[0]?.bReceived]).toEqual([1, false]);
  claim(1);
  settings.season = 30;
  expect(look().rewardInfoList[0]?.bReceived).toBe(false);
  settings.season = 0;
});

test("a stage's box that nobody has claimed when the calendar ends comes by mail, once", () => {
  settings.season = 30;
  const { client, look, claim, claimStage } = signer();
  for (let day = 1; day <= 14; day++) {
    claim(day);
    pass(DAY);
  }
  // Looking is what ends the old calendar and sends the letter. The claim after it meets the new
  // calendar, which has no claimed days.
  look();
  expect(claimStage()).toBe(Failed);
  const letters = mailsOf(client.player).map(({ letter }) => letter.title);
  expect(letters.filter((title) => title === "赛季签到")).toHaveLength(1);
  settings.season = 0;
});

test("whoever has too few cups can't claim", () => {
  expect(signer(100).claim(1)).toBe(Failed);
});
