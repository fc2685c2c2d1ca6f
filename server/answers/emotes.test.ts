import { expect, test } from "vitest";
import { FightPtl, Ptl, proto } from "@/Protocol/client_protocol";
import { testWorld } from "../TestClient";
import { TestPlayer } from "../TestPlayer";

const wait = (seconds: number) => {
  for (let tick = 0; tick < 10 * seconds; tick++) testWorld.matches.tick();
};

test("the opponent answers a moment later, many emotes at once, and none that isn't owned", () => {
  const client = new TestPlayer();
  const { emotions } = client.player.role;
  expect(emotions).toHaveLength(8);
  client.send(FightPtl.FightEmoji, { emojiID: 1 });
  client.send(Ptl.StartMatchFightReq, { type: proto.FightType.PvP });
  wait(3.1);
  client.send(FightPtl.FightReadyReq, { fightInstanceId: testWorld.matches.of(client.player)!.id });
  const answersTo = (say: () => void): string[] => {
    client.inbox.clear();
    say();
    wait(1);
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
