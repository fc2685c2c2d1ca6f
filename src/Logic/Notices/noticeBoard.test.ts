/*
 * Plays the operator with a fake HTTP answer and checks the board from the outside: what it says,
 * which files were fetched, and when it opens by itself. The tests change `version` and `notice`
 * and then look at the board again. A restart drops what the client has in memory, so what is seen
 * after it and before an answer must have been stored. Each test counts up `account`, so marks
 * stored for one don't reach the next.
 */
import { beforeAll, beforeEach, expect, test } from "vitest";
import { loadScene, Picture } from "@/engine";
import { useHttp } from "@/engine/host/http";
import { usePictureOpener } from "@/engine/resource/resources";
import { forgetEverything } from "@/Logic/Common/account/account";
import { LastResult, NewFightEndAfterGuide } from "@/Logic/FightEnd/NewFightEndAfterGuide";
import { LoginData } from "@/Logic/Login/LoginData";
import { openedPopup, openPopup } from "@/Logic/Utils/GameUtils";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { prepareClient } from "@/testing/client";
import { logIn } from "@/testing/player";
import { emptyScene, run, tap, textOf } from "@/testing/stage";
import { ManagerNotice, ToggleType } from "./ManagerNotice";
import { NoticeContentPfb } from "./NoticeContentPfb";
import { NoticeImgPfb } from "./NoticeImgPfb";

const { ToggleType_Left, ToggleType_Middle } = ToggleType;

/** What the operator has published; without a notice its file can't be had. */
let version: number | string;
let notice: unknown;
/** The files that were fetched. */
let fetched: string[];
/** Each test has an account of its own. */
let account = 0;

/**
 * The only line is the title with "!", so "old!" in a column proves that the content was shown and
 * not just the caption. `more` replaces single fields.
 */
const entry = (title: string, more = {}) => ({
  title,
  content: [`${title}!`],
  channel: 0,
  ...more,
});

beforeAll(prepareClient);
// The answer has to stand before the client starts, and the account number before both, as the uid
// is made from it.
beforeEach(() => {
  emptyScene();
  account++;
  [version, notice, fetched] = [9, entry("old"), []];
  answer();
  startClient();
});

/**
 * Reads `version` and `notice` at each request, so a test can change them without calling this
 * again. It is called again only to replace the handler that never answers.
 */
function answer(): void {
  useHttp(async ({ url }) => {
    const isVersion = url.includes("Version");
    fetched.push(isVersion ? "version" : "notices");
    const file = isVersion ? { Version: version } : { MiddleNotice: notice };
    const status = isVersion || notice ? 200 : 404;
    return { status, bytes: new TextEncoder().encode(JSON.stringify(file)) };
  });
}

function startClient(): void {
  forgetEverything();
  Object.assign(LoginData.Instance, { uid: `u${account}`, loginServerListID: 1 });
  ManagerNotice.getInstance().init();
}

/** The client ends in the background, and starts again. */
function restart(): void {
  ManagerNotice.getInstance().destroy();
  startClient();
}

/** Looks at the board: what it says, and what had to be fetched for it. */
async function look(): Promise<[text: string, ...files: string[]]> {
  // A new array, so that requests from before this look don't count. The handler pushes to the
  // variable and not to an array it keeps, so it finds the new one.
  fetched = [];
  const board = (await openPopup("prefab/NoticePopLayer"))!;
  await run(0.3);
  const text = textOf(board.columns[ToggleType_Middle]!);
  board.hide();
  await run(0.2);
  return [text, ...fetched];
}

test("a notice is fetched once, and again when its version has risen", async () => {
  expect(await look()).toEqual(["old!", "version", "notices"]);
  notice = entry("new");
  restart();
  // The notice has changed but its version is still 9, so only the version file is fetched and the
  // stored notice stays.
  expect(await look()).toEqual(["old!", "version"]);
  // As numbers: "12" comes after "9".
  version = "12";
  expect(await look()).toEqual(["new!", "version", "notices"]);
});

test("until the operator has answered, the board says so, or shows the last notice", async () => {
  // The promise never settles, which leaves the board waiting for as long as the test runs.
  const wait = () => useHttp(() => new Promise(() => {}));
  wait();
  expect((await look())[0]).toBe("加载中");
  answer();
  await look();
  restart();
  wait();
  expect((await look())[0]).toBe("old!");
});

// Version 10 is seen, but its notice file answers 404. Had 10 been remembered all the same, the
// last look would stop after "version" and show "old!".
test("a version whose notice didn't arrive doesn't count", async () => {
  await look();
  [version, notice] = [10, null];
  await look();
  restart();
  notice = entry("new");
  expect(await look()).toEqual(["new!", "version", "notices"]);
});

test("of several notices the client takes that of its own channel, else keeps what it had", async () => {
  // The broken entry comes first and has the right channel, but no content, so `isEntry` drops it.
  // The next is for channel 5, which leaves "own".
  notice = [{ title: "broken", channel: 0 }, entry("other", { channel: 5 }), entry("own")];
  expect((await look())[0]).toBe("own!");
  // This file arrives, but `readNotice` finds nothing in it for the channel and gives null. The
  // earlier notice must survive that.
  [version, notice] = [10, [entry("other", { channel: 5 })]];
  expect((await look())[0]).toBe("own!");
  // `JSON.stringify` leaves out an undefined field, so the entry arrives without a channel. A
  // single entry is taken without a look at its channel.
  [version, notice] = [11, entry("for all", { channel: undefined })];
  expect((await look())[0]).toBe("for all!");
  restart();
  expect(ManagerNotice.getInstance().getNoticeData()).toBeNull();
});

// The address becomes a picture, while "HTTP" stays text because the check for "http" minds the
// case. The second announcement must leave three lines, not six.
test("lines are texts and pictures; another announcement doesn't double them", async () => {
  usePictureOpener(async () => new Picture({ width: 968, height: 100, source: "" }));
  notice = entry("spring", {
    content: ["<center>in the <size=30>middle</size>", "https://host/picture.png ", "HTTP"],
  });
  const board = (await openPopup("prefab/NoticePopLayer"))!;
  await run(0.3);
  Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_NotifyBeReadyNotice);
  await run(0.1);
  const column = board.columns[ToggleType_Middle]!;
  expect(column.children).toHaveLength(3);
  expect(textOf(column).replaceAll("\n", "")).toBe("in the middleHTTP");
  expect(column.getBelow(NoticeContentPfb)?.text.style.align).toBe("center");
  const { width, height } = column.getBelow(NoticeImgPfb)!.node;
  // The picture is 968 wide and the column 484, so the height shrinks by the same half: 100 * 484
  // / 968 = 50.
  expect([width, height]).toEqual([484, 50]);
  expect(board.lbl_title.text).toBe("spring");
});

// The largest size in the text picks the next step that is not below it: 27 gives 30, and 30 with
// 31 gives 40. Above 40 it is 50. "big" is no number and ends the search, so the 50 behind it
// isn't read and the smallest step remains.
test.each([
  ["no size", 26],
  ["<size=8>x", 26],
  ["<size=27>x", 30],
  ["<size=30>x</size><size=31>y", 40],
  ["<size=41>x", 50],
  ["<size=big>x<size=50>y", 26],
])("the letters of %j suit a label of %i", async (text, size) => {
  const board = (await openPopup("prefab/NoticePopLayer"))!;
  const line = board.pfb_content.instantiate();
  line.initData(text);
  expect(line.text.style.fontSize).toBe(size);
});

test("the red dot goes with a look at its tab, until there is another notice", async () => {
  const open = async () => {
    const board = (await openPopup("prefab/NoticePopLayer"))!;
    await run(0.3);
    const hasDot = board.node_left_red_dot.active;
    // The board opens on the middle tab, so this tap is a real change and gets as far as the dot.
    // The tab has no notice, so its first label is still there.
    tap(board.toggles[ToggleType_Left]!.node);
    expect(textOf(board.pages[ToggleType_Left]!)).toBe("暂无公告");
    expect(board.node_left_red_dot.active).toBe(false);
    board.hide();
    await run(0.2);
    return hasDot;
  };
  // The calls run in this order: the first look takes the dot away, and the second finds it gone.
  // A restart doesn't bring it back, but version 10 does.
  expect([await open(), await open()]).toEqual([true, false]);
  restart();
  expect(await open()).toBe(false);
  version = 10;
  expect(await open()).toBe(true);
});

test("the board opens by itself once a day, but not after a fight", async () => {
  const enter = async (result = LastResult.None) => {
    startClient();
    logIn();
    NewFightEndAfterGuide.fightResultWin = result;
    await loadScene("MainScene");
    await run(1);
    return openedPopup("prefab/NoticePopLayer") !== null;
  };
  // The order matters. Coming from a won fight must not use up the day, so the second visit still
  // opens the board, and the third finds that it has been shown.
  expect([await enter(LastResult.Won), await enter(), await enter()]).toEqual([false, true, false]);
});
