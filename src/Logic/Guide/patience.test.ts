import { beforeAll, expect, test } from "vitest";
import { repeatForever, runAction, scaleTo, sequence } from "@/engine";
import { button } from "@/kit";
import { prepareClient } from "@/testing/client";
import { openGuide } from "@/testing/guide";
import { logIn } from "@/testing/player";
import { emptyScene, run, tap } from "@/testing/stage";
import { click } from "./scripting";

beforeAll(prepareClient);

test.each([
  ["stands still", false],
  ["moves", true],
])(
  "a lesson that can't be followed frees the player after a minute: what it shows %s",
  async (_, moves) => {
    logIn();
    const scene = emptyScene();
    const pressed: string[] = [];
    const add = (name: string, y: number) =>
      button(scene, name, { name, x: 320, y, click: () => pressed.push(name) }).node;
    const wanted = add("wanted", 300);
    if (moves) runAction(wanted, repeatForever(sequence(scaleTo(0.5, 1.1), scaleTo(0.5, 1))));
    add("wayOut", 600);
    openGuide().runTask({ name: "test", steps: [{ command: click("wanted") }] }, 1, () => {});
    await run(50, 0.1);
    expect(() => tap("wayOut")).toThrow("lies on top");
    await run(15, 0.1);
    tap("wayOut");
    expect(pressed).toEqual(["wayOut"]);
  },
);
