/*
 * Tests the emote collection from the tap to the changed role. Most tests log in a player with a
 * given list of emotes, open the deck popup at the emotes and play the server's part with
 * receive(); the last one buys and swaps at a ServerInside. An emote's place in the player's list
 * matters throughout: the first eight fill the slots, the rest follow in own_area, and a swap
 * names two such places.
 */
import { beforeAll, beforeEach, expect, test, vi } from "vitest";
import { Role } from "@/Logic/Common/account/Role";
import { RedDotType, ReddotManager } from "@/Logic/Common/redDots/ReddotManager";
import { ToggleType } from "@/Logic/DeckLayer/DeckTabs";
import { openedPopup, openPopup } from "@/Logic/Utils/GameUtils";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { connect, prepareClient, receive, sent, unread } from "@/testing/client";
import { logIn } from "@/testing/player";
import { ServerInside } from "@/testing/ServerInside";
import { openShopPage } from "@/testing/shop";
import { clock, emptyScene, run, tap, textOf } from "@/testing/stage";
import { useRows } from "@/testing/tables";
import { EmotionFrame } from "./EmotionFrame";
import { EmotionFrameGroup } from "./EmotionFrameGroup";
import { EmotionGoodsNode } from "./EmotionGoodsNode";

const { Succeed, NonEmotion, AlreadyReplace } = proto.Msg_SwitchEmotionRsp.ErrorCode;

/**
 * As many as there are slots, so anything added to these begins at index 8 in own_area.
 */
const usual = [1, 2, 3, 4, 13, 14, 15, 16];

beforeAll(prepareClient);
beforeEach(() => {
  emptyScene();
});

async function openDeck() {
  const deck = (await openPopup("prefab/DeckLayer", { showAction: false }))!;
  deck.tabs.choose(ToggleType.ToggleType_FightSkin);
  await run(0.5);
  tap(deck.battleMaps.battle_Emotion.node);
  await run(0.5);
  return deck;
}

async function openEmotes(emotions: number[]) {
  logIn({ emotions });
  connect();
  const { battleMaps } = await openDeck();
  return battleMaps.emotions;
}

type Page = Awaited<ReturnType<typeof openEmotes>>;

/**
 * Counts only the visible frames: groups are built for four emotes and hide the frames they don't
 * need.
 */
const shownIn = ({ own_area, unown_area }: Page) => {
  const count = (area: typeof own_area) =>
    area.getAllBelow(EmotionFrame).filter(({ node }) => node.activeInTree).length;
  return [count(own_area), count(unown_area)];
};
/**
 * Includes hidden frames, but they come last in a group, so the first entries match the player's
 * list from index 8 on.
 */
const others = ({ own_area }: Page) => own_area.getAllBelow(EmotionFrame);

test("an emote is chosen, then the place that it takes; the last choice counts", async () => {
  const page = await openEmotes([...usual, 7, 9]);
  const [first, second] = others(page);
  // This offers index 8 to the slots and the next tap index 9. A slot that already waits just
  // takes the newer index, so slot 2 asks for a swap of 2 and 9.
  tap(first!.node);
  tap(second!.node);
  tap(page.slots[2]!.node);
  expect(sent(Ptl.SwitchEmotionReq)).toMatchObject({ originalIdx: 2, replaceIdx: 9 });
  // The choice is over.
  tap(page.slots[3]!.node);
  expect(unread()).not.toContain("SwitchEmotionReq");

  const { emotions } = Role.Instance.RoleData;
  // Each refusal brings its own tip and leaves the list as it was.
  for (const result of [NonEmotion, AlreadyReplace])
    receive(Ptl.SwitchEmotionRsp, { result, originalIdx: 2, replaceIdx: 9 });
  await run(0.1);
  expect(textOf("BlackTips")).toBe("找不到这个表情了\n这个表情已经在出战了");
  expect(emotions).toEqual([...usual, 7, 9]);
  receive(Ptl.SwitchEmotionRsp, { result: Succeed, originalIdx: 2, replaceIdx: 9 });
  // Places 2 and 9 have changed contents: emote 3 went to the end and 9 took its place. The list
  // was fetched before the answer, so this also shows that the swap is made within the same array.
  expect(emotions).toEqual([1, 2, 9, 4, 13, 14, 15, 16, 7, 3]);
});

test("a touch beside the emotes ends the choice, and so does leaving the tab", async () => {
  const page = await openEmotes([...usual, 7]);
  const { battle_music, battle_Emotion } = (await openPopup("prefab/DeckLayer"))!.battleMaps;
  // Turning to the music disables the emote frames, which ends the choice; the second tap comes
  // back for the next look.
  const leave = () => {
    for (const { node } of [battle_music, battle_Emotion]) tap(node);
  };
  for (const end of [() => tap(page.lbl_count.node), leave]) {
    tap(others(page)[0]!.node);
    await run(0.2);
    // A shaking slot is turned by some angle, and coming to rest sets it to 0 at once.
    expect(page.slots[0]!.node.angle).not.toBe(0);
    end();
    expect(page.slots[0]!.node.angle).toBe(0);
    // With the choice over, a tap on the slot only plays its emote, hence no request below.
    tap(page.slots[0]!.node);
  }
  expect(unread()).not.toContain("SwitchEmotionReq");
});

test("emotes that come while the page is still being built join the others in order", async () => {
  const ids = Array.from({ length: 20 }, (_, i) => i + 1);
  // Twenty emotes with known ids: eight fill the slots and twelve are still to be won.
  useRows({ EmojiTable: ids.map((ID) => ({ ID, SpineID: 22_001 })) });
  const page = await openEmotes(ids.slice(0, 8));
  expect(shownIn(page)).toEqual([0, 12]);
  const fill = EmotionFrameGroup.prototype.initData;
  // Fills the group as usual, but moves the clock by 0.002 each time, so that building the rows
  // takes time and can be overtaken.
  vi.spyOn(EmotionFrameGroup.prototype, "initData").mockImplementation(function (
    this: EmotionFrameGroup,
    ...emotes
  ) {
    clock.moveTo(clock.now() + 0.002);
    fill.apply(this, emotes);
  });
  const own = async (count: number, seconds: number) => {
    Role.Instance.RoleData.emotions = ids.slice(0, count);
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_RefreshEmotionStore);
    await run(seconds);
  };
  // No time passes after the first change, so the second arrives while the rows for 13 emotes may
  // still be unfinished. In the end 14 - 8 = 6 are owned beyond the slots and 20 - 14 = 6 are
  // missing.
  await own(13, 0);
  await own(14, 0.2);
  expect(shownIn(page)).toEqual([6, 6]);
  // The sixth frame stands at index 8 + 5 = 13, which the request must name. Leftovers of the
  // first filling would shift it.
  tap(others(page)[5]!.node);
  tap(page.slots[0]!.node);
  expect(sent(Ptl.SwitchEmotionReq).replaceIdx).toBe(13);
  await own(20, 0.2);
  expect(shownIn(page)).toEqual([12, 0]);
});

test("an emote is bought, looked at and put among those at hand, at the real server", async () => {
  useRows();
  const server = new ServerInside();
  const player = await server.logIn("collector");
  player.add({ [proto.ConstItemID.CTI_Diamond]: 10_000 });
  await run(0.2);
  const hasDot = () => ReddotManager.getInstance().GetRedDotVisible(RedDotType.HasNewEmotion);
  const shop = await openShopPage();
  const cell = shop.node.getBelow(EmotionGoodsNode)!;
  // Called directly instead of tapped, so that the test can wait until the question is open.
  await cell.onClick();
  await run(0.3);
  openedPopup("prefab/BuyEmotionConfirm")!.onClickBuy();
  await run(1);
  // The player had eight emotes; the new one comes ninth, at index 8, and lights the dot.
  expect([player.role.emotions.length, hasDot()]).toEqual([9, true]);
  const bought = player.role.emotions[8];

  emptyScene("MainScene");
  const { battleMaps } = await openDeck();
  const { emotions: page } = battleMaps;
  // One tap does two things: it marks the emote as seen, which puts out the dot, and offers it to
  // the slots.
  tap(others(page)[0]!.node);
  expect(hasDot()).toBe(false);
  tap(page.slots[7]!.node);
  await run(0.3);
  // The server's role and the client's copy must agree: the bought emote is now at 7, and 16,
  // which was there, at 8.
  for (const { emotions } of [player.role, Role.Instance.RoleData])
    expect([emotions[7], emotions[8]]).toEqual([bought, 16]);
});
