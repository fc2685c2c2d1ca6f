import { beforeAll, beforeEach, expect, test } from "vitest";
import { openPopup } from "@/Logic/Utils/GameUtils";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { connect, prepareClient, sent, unread } from "@/testing/client";
import { logIn } from "@/testing/player";
import { emptyScene, run, tap, textOf, typeText } from "@/testing/stage";
import type { ConfirmShareCards } from "./ConfirmShareCards";

let dialog: ConfirmShareCards;

beforeAll(prepareClient);
beforeEach(() => {
  emptyScene();
  connect();
});

async function open(score: number): Promise<void> {
  logIn({ rankData: { score, historyMaxScore: score } });
  dialog = (await openPopup("prefab/ConfirmShareCards"))!;
  dialog.initData(0);
  await run(0.5);
}

test.each([
  ["", "我的卡组"],
  ["一二三四五六七八九十十二", "一二三四五六七八九十十二"],
])("a deck titled '%s' goes to everybody as '%s', its lord last", async (typed, Title) => {
  await open(1000);
  typeText("edit_title", typed);
  tap("btn_world");
  const { message, channel } = sent(Ptl.ChatSendShareCardsReq);
  expect(channel).toBe(proto.ChatChannelType.WorldChannel);
  const { CardIDList, ...deck } = JSON.parse(message);
  expect([deck, CardIDList.length, CardIDList.at(-1)]).toEqual([{ Title }, 6, 20001]);
  expect(dialog.isClosing).toBe(true);
});

test.each([
  ["btn_world", 1000, "一二三四五六七八九十十二三", "标题太长了"],
  ["btn_world", 0, "", "达到竞技场2后开放"],
  ["btn_alliance", 1000, "", "请先加入公会"],
])("%s with %i cups and the title '%s': %s", async (button, score, title, refusal) => {
  await open(score);
  typeText("edit_title", title);
  tap(button);
  await run();
  expect(textOf("BlackTips")).toBe(refusal);
  expect([unread().includes("ChatSendShareCardsReq"), dialog.isClosing]).toEqual([false, false]);
});
