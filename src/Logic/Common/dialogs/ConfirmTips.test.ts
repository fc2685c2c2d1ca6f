/*
 * Asks questions through `ConfirmTips.show`, closes them in every way a player or the program can,
 * and compares the answers that arrive. Callbacks made by `note` write into `heard`, which is
 * emptied before each test, so a missing, doubled or wrong answer shows up in the list. The later
 * tests cover callbacks that themselves close or open dialogs, and a question that replaces
 * another.
 */
import { beforeAll, beforeEach, expect, test } from "vitest";
import { addNode, type Node } from "@/engine";
import { GetPopLayer } from "@/Logic/Utils/GameUtils";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { prepareClient } from "@/testing/client";
import { emptyScene, run, tap, textOf } from "@/testing/stage";
import { useRows } from "@/testing/tables";
import { ConfirmTips } from "./ConfirmTips";

let scene: Node;
let heard: string[];
/**
 * Returns the callback and notes nothing yet; the word is added only when the dialog calls it.
 */
const note = (what: string) => () => heard.push(what);

beforeAll(prepareClient);
beforeEach(() => {
  heard = [];
  scene = emptyScene();
});

const dialog = () => GetPopLayer("prefab/ConfirmTips")!;

/**
 * The window is 560 wide and so reaches 280 to each side; x -300 lies just outside it.
 */
const touchBeside = () => tap(addNode(dialog(), { x: -300, y: 500, width: 10, height: 10 }));
const closeAll = () => Net.pushLoaclMessage(LOCAL_MESSAGE.Localmsg_Close_Pop);

test.each([
  ["confirm", () => tap("btnOk"), ["yes"], ["yes"]],
  ["cancel", () => tap("btnCancel"), ["no"], ["no"]],
  ["the close button", () => tap("close"), [], ["no"]],
  ["a touch beside the window", touchBeside, [], ["no"]],
  ["the end of all pop-ups", closeAll, [], ["no"]],
])("%s closes it and gives one answer", async (_way, close, usually, ifCloseCancels) => {
  // Both rounds use the same way of closing. The buttons answer alike in both, while the other
  // ways stay silent unless closing counts as a no.
  for (const [closeCancels, answers] of [
    [false, usually],
    [true, ifCloseCancels],
  ] as const) {
    heard = [];
    await ConfirmTips.show("要离开吗？", note("yes"), note("no"), true, closeCancels);
    await run(0.4);
    close();
    await run(0.2);
    // The empty scene shows that the dialog is really gone, not just hidden.
    expect([heard, scene.children]).toEqual([answers, []]);
  }
});

test("an answer that closes all pop-ups is the only one", async () => {
  await ConfirmTips.show("要离开吗？", closeAll, note("no"), true, true);
  tap("btnOk");
  // The callback closes the dialog while its answer is still being given. `answer` clears
  // `_isHideCall` first; otherwise that closing would add a "no".
  expect(heard).toEqual([]);
});

test("an answer may ask the next question", async () => {
  const ask = () => ConfirmTips.show("真的吗？", note("yes"), undefined, true);
  // `ask` runs before the first dialog hides itself, so that hiding must not take the new question
  // along.
  await ConfirmTips.show("要离开吗？", ask, undefined, true);
  tap("btnOk");
  await run(0.3);
  expect(textOf(dialog())).toContain("真的吗？");
  tap("btnOk");
  expect(heard).toEqual(["yes"]);
});

test("a new question takes the place of one that is still open", async () => {
  // Without a cancel button, which therefore is missing from the text below. The next call has to
  // bring it back.
  await ConfirmTips.show("一", note("first"), undefined, true, false, false);
  expect(textOf(dialog())).toBe("提示\n一\n确 定");
  await ConfirmTips.show("二", note("second"), undefined, true);
  expect(textOf(dialog())).toBe("提示\n二\n取 消\n确 定");
  tap("btnOk");
  // The replaced question gets no answer at all.
  expect(heard).toEqual(["second"]);
});

test("a key shows its tip; one without a tip leaves what the layout says", async () => {
  // The table holds a backslash and an n, not a line break; `setData` turns them into one.
  useRows({ TipsTable: { LeaveTip: "一\\n二\\n三" } });
  await ConfirmTips.show("LeaveTip");
  const { lblTips } = dialog().get(ConfirmTips)!;
  expect(lblTips.text).toBe("一\n二\n三");
  await ConfirmTips.show("");
  expect(lblTips.text).toBe("一\n二\n三");
});
