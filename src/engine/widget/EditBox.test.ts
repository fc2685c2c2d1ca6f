/*
 * Runs an edit box through typing, return, touches elsewhere and being hidden, and compares what
 * it shows with the events it sends. Every event of editing goes into one log together with the
 * text the box holds at that moment, so a missing, extra or misplaced event shows up as a
 * different list.
 */
import { beforeEach, expect, test } from "vitest";
import { emptyScene, tap, textOf, typeText } from "@/testing/stage";
import { addNode, addPart } from "../layout";
import type { Node } from "../Node";
import { Button } from "./Button";
import { EditBox } from "./EditBox";
import { Label } from "./Label";

let scene: Node;
let box: EditBox;
let log: string[] = [];

beforeEach(() => {
  scene = emptyScene();
  log = [];
  const place = { name: "name", x: 300, y: 300, width: 200, height: 40 };
  box = addPart(scene, EditBox, place, (_, root) => {
    const placeholder = addNode(root).add(Label);
    placeholder.text = "请输入姓名";
    return { label: addNode(root).add(Label), placeholder };
  });
  const names = ["editing-began", "editing-changed", "editing-returned", "editing-ended"] as const;
  for (const name of names) {
    // Cuts off "editing-", which is 8 characters long.
    box.node.on(name, ({ text }) => log.push(`${name.slice(8)}: ${text}`));
  }
});

test("what the player writes shows in place of the placeholder, and is told from step to step", () => {
  expect(textOf("name")).toBe("请输入姓名");
  typeText("name", "艾比\n");
  expect([box.text, textOf("name")]).toEqual(["艾比", "艾比"]);
  expect(log).toEqual(["began: ", "changed: 艾比", "returned: 艾比", "ended: 艾比"]);
});

test("a text set by code shows in silence", () => {
  box.text = "艾比";
  expect([textOf("name"), log]).toEqual(["艾比", []]);
});

// The emoji is one character but two units of a JavaScript string: cutting after three units would
// leave half of it. Three whole characters remain, hence three dots.
test("what is too long is cut between whole characters; a password shows as dots", () => {
  box.maxLength = 3;
  box.password = true;
  typeText("name", "ab😀cd");
  expect([box.text, textOf("name")]).toEqual(["ab😀", "•••"]);
});

test("a touch elsewhere ends the editing before it does anything else", () => {
  const send = addNode(scene, { name: "send", x: 300, y: 100, width: 50, height: 50 }).add(Button);
  send.onClick = () => log.push("send");
  tap("name");
  tap("send");
  // No "returned" here: the scene hears the touch on its way down and ends the editing before the
  // button can click.
  expect(log).toEqual(["began: ", "ended: ", "send"]);
});

// Hiding closes the keyboard without an event. When the return handler then goes on to end the
// editing, it finds nothing open and doesn't send "ended".
test("hiding the box while the return key is told ends the editing without another word", () => {
  box.node.on("editing-returned", () => {
    box.node.active = false;
  });
  typeText("name", "hi\n");
  expect(log.at(-1)).toBe("returned: hi");
  box.node.active = true;
  expect(textOf("name")).toBe("hi");
});
