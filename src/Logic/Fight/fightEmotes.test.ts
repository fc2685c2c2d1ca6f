/*
 * Tests the emotes and phrases of a fight from the picker to the board: what a choice sends, how
 * pages fill, what silence hides, and how the bubbles that explain cards share the space. What the
 * player says starts with taps or PlayEmoji, what the opponent says with messages from the server.
 * The helper said then reads from the touch layer who is speaking. Emotes and bubbles appear only
 * after some time has run, hence the many waits.
 */
import { beforeAll, beforeEach, expect, test } from "vitest";
import { Role } from "@/Logic/Common/account/Role";
import { setLocalData } from "@/Logic/Utils/GameUtils";
import { FightPtl, proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { connect, prepareClient, receive, sent, unread } from "@/testing/client";
import { openFight } from "@/testing/fight";
import { run, tap } from "@/testing/stage";
import { BubbleTip } from "./BubbleTip";
import { AnimationType } from "./Config.rules";
import { FightEmojeTXT } from "./FightEmojeTXT";
import type { FightScene } from "./FightScene";

beforeAll(prepareClient);
beforeEach(() => connect());

const open = async (emotions: number[], type?: proto.FightType): Promise<FightScene> => {
  const scene = await openFight({ player: { emotions }, ...(type && { type }) });
  await run();
  // Discards what opening the fight has sent, so that the tests begin with no messages waiting.
  unread();
  return scene;
};

/**
 * An emote is found by the name of its node, one for each side, while phrases are counted without
 * regard to who says them.
 */
const said = (scene: FightScene) => ({
  own: scene.touchRoot.child("MyEmojiPlayer") !== null,
  other: scene.touchRoot.child("OtherEmojiPlayer") !== null,
  phrases: scene.touchRoot.children.filter((node) => node.get(FightEmojeTXT)).length,
});

test("a choice is sent and said, and closes the picker; a new emote replaces the last", async () => {
  const scene = await open([1, 2]);
  const picker = scene.emojiSelector!;
  for (const choice of [0, 1]) {
    tap("btnEmoji");
    await run();
    tap(picker.emojiContainer.children[choice]!);
    // The emotes are 1 and 2, so the child at index 0 stands for the id 1.
    expect(sent(FightPtl.FightEmoji).emojiID).toBe(choice + 1);
    expect(picker.node.active).toBe(false);
    await run();
  }
  // Two emotes were said in a row. Had the second not removed the first, two nodes of this name
  // would hang here.
  expect(scene.touchRoot.children.filter(({ name }) => name === "MyEmojiPlayer")).toHaveLength(1);

  tap("btnEmoji");
  picker.onToggleTXT();
  await run();
  tap(picker.emojiContainer.children[8]!);
  expect(sent(FightPtl.FightTextEmoji).ID).toBe(9);
  await run();
  expect(said(scene).phrases).toBe(1);
  await run(1.6);
  expect(said(scene).phrases).toBe(0);
});

test("pages hold eight emotes or nine phrases, and a new one ends the one that still fills", async () => {
  // Nine emotes, repeated ids included, fill one page of eight and leave 9 - 8 = 1 for the second.
  const scene = await open([1, 2, 3, 4, 5, 6, 1, 2, 3]);
  const picker = scene.emojiSelector!;
  const shown = () => [
    picker.emojiContainer.children.length,
    picker.btn_pre.node.active,
    picker.btn_next.node.active,
  ];
  tap("btnEmoji");
  picker.onClickNext();
  await run(0.5);
  expect(shown()).toEqual([1, true, false]);
  picker.onClickPre();
  await run(0.5);
  expect(shown()).toEqual([8, false, true]);
  picker.onClickNext();
  // The second page of emotes has had no time to fill. If that went on, its emote would stand
  // among the nine phrases expected below.
  picker.onToggleTXT();
  await run(0.5);
  expect(shown()).toEqual([9, false, true]);
});

test("silence hides what the other says, never one's own, and lasts for this player", async () => {
  let scene = await open([1]);
  tap("btnEmoji");
  tap(scene.emojiSelector!.btn_chan.node);
  const hear = async () => {
    receive(FightPtl.FightEmojiSync, { emojiID: 1 });
    receive(FightPtl.FightTextEmojiSync, { ID: 1 });
    await run();
  };
  await hear();
  // Silence is on, and still the own emote has to appear.
  scene.PlayEmoji(1, true);
  await run();
  expect(said(scene)).toEqual({ own: true, other: false, phrases: 0 });

  scene = await open([1]);
  expect(scene.bSilent).toBe(true);
  // The choice is stored under the player's id and outlasts the fight, as the scene before this
  // has shown. Changing the stored value is enough for the next fight to be heard again.
  setLocalData(`${Role.Instance.ID}_silent`, "false");
  scene = await open([1]);
  receive(FightPtl.FightEmojiSync, { emojiID: 1 });
  await run();
  expect(said(scene)).toEqual({ own: false, other: true, phrases: 0 });
  receive(FightPtl.FightTextEmojiSync, { ID: 1 });
  await run();
  // The other's phrase has taken the place of the other's emote, which was still showing a moment
  // ago.
  expect(said(scene)).toEqual({ own: false, other: false, phrases: 1 });
});

test("one bubble stands on a half: a card that comes meanwhile is explained next time", async () => {
  const scene = await openFight({ player: { emotions: [1], rankData: { score: 10 } } });
  const [first, second] = [11010, 11004];
  // Puts a card on the board and gives the texts of all bubbles that stand afterwards, older ones
  // included.
  const explained = async (cell: number, card: number) => {
    scene.buildTower(cell, card, 1, true, { animation: AnimationType.TowerAppear });
    await run(0.5);
    const bubbles = scene.textNode.children.flatMap((node) => node.getBelow(BubbleTip) ?? []);
    return bubbles.map(({ tip }) => tip.text);
  };
  const textOf = (card: number) => tab.Data.CardTableByID.getValue(card)?.Tips;
  expect(await explained(0, first)).toEqual([textOf(first)]);
  // The first bubble still stands, so the second card gets none, and this doesn't count as having
  // been explained.
  expect(await explained(1, second)).toEqual([textOf(first)]);
  await run(3.5);
  // The old bubble has gone by now, and a card that was explained once isn't explained again.
  expect(await explained(2, first)).toEqual([]);
  expect(await explained(3, second)).toEqual([textOf(second)]);
  scene.PlayEmoji(1, true);
  await run();
  // The emote has cleared away the second card's bubble before its time was up, and the first card
  // has had its turn, so nothing is left.
  expect(await explained(4, first)).toEqual([]);
});

test("among many players only phrases of others show", async () => {
  const scene = await open([1], proto.FightType.MultiplePvp);
  receive(FightPtl.FightEmojiSync, { emojiID: 1 });
  receive(FightPtl.FightTextEmojiSync, { ID: 1 });
  await run();
  // Both messages came from another player, yet just the phrase is shown in this type of fight.
  expect(said(scene)).toEqual({ own: false, other: false, phrases: 1 });
});
