/*
 * Checks emotes in a fight against an opponent of the server's own, and the swapping of emotes
 * between the places at hand and the rest. Time in the fight passes only by ticking the matches,
 * while the calendar is moved by the clock of the tests.
 */
import { expect, test } from "vitest";
import { FightPtl, Ptl, proto } from "@/Protocol/client_protocol";
import { pass } from "@/testing/clock";
import { testWorld } from "../TestClient";
import { TestPlayer } from "../TestPlayer";

/**
 * Ten ticks make a second.
 */
const wait = (seconds: number) => {
  for (let tick = 0; tick < 10 * seconds; tick++) testWorld.matches.tick();
};

test("the opponent answers a moment later, many emotes at once, and none that isn't owned", () => {
  const client = new TestPlayer();
  const { emotions } = client.player.role;
  expect(emotions).toHaveLength(8);
  // There is no match yet, so this one has no effect.
  client.send(FightPtl.FightEmoji, { emojiID: 1 });
  client.send(Ptl.StartMatchFightReq, { type: proto.FightType.PvP });
  wait(3.1);
  client.send(FightPtl.FightReadyReq, { fightInstanceId: testWorld.matches.of(client.player)!.id });
  const answersTo = (say: () => void): string[] => {
    client.inbox.clear();
    say();
    wait(1);
    // The quickest answer takes 1.5 seconds and the slowest just under 4. So nothing may come
    // within the first second, and everything has come after 4.1.
    expect(client.unread.join()).not.toContain("Emoji");
    wait(3.1);
    return client.unread.filter((name) => name.includes("Emoji"));
  };
  expect(answersTo(() => client.send(FightPtl.FightEmoji, { emojiID: 5 }))).toEqual([]);
  expect(answersTo(() => client.send(FightPtl.FightTextEmoji, { ID: 99 }))).toEqual([]);
  const impatient = () => {
    for (const emojiID of emotions) client.send(FightPtl.FightEmoji, { emojiID });
  };
  expect(answersTo(impatient)).toEqual(["FightEmojiSync"]);
  const speak = () => client.send(FightPtl.FightTextEmoji, { ID: 12 });
  expect(answersTo(speak)).toEqual(["FightTextEmojiSync"]);
});

test("only an owned emote that isn't at hand takes such a place, and keeps it the next day", () => {
  const { Succeed, AlreadyReplace, NonEmotion } = proto.Msg_SwitchEmotionRsp.ErrorCode;
  const client = new TestPlayer();
  const { role } = client.player;
  // Eight defaults fill the places 0 to 7, so these two land at 8 and 9, out of hand.
  role.emotions.push(7, 9);
  const [first, ...others] = role.emotions;
  const swap = (originalIdx: number, replaceIdx: number) => {
    client.send(Ptl.SwitchEmotionReq, { originalIdx, replaceIdx });
    return client.received(Ptl.SwitchEmotionRsp).result;
  };
  // In turn: index 7 is at hand already, place 8 is not at hand, index 10 is past the end, and
  // place -1 doesn't exist.
  expect([swap(0, 7), swap(8, 9), swap(0, 10), swap(-1, 9)]).toEqual([
    AlreadyReplace,
    NonEmotion,
    NonEmotion,
    NonEmotion,
  ]);
  expect(role.emotions).toEqual([first, ...others]);
  expect(swap(0, 9)).toBe(Succeed);
  client.leave();
  pass(24 * 3600);
  client.comeBack();
  // The first emote and the one at index 9 have changed places, and all between them stay where
  // they were.
  expect(role.emotions).toEqual([9, ...others.slice(0, -1), first]);
});
