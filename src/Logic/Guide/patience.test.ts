import { beforeAll, expect, test } from "vitest";
import { addNode, type Node, repeatForever, runAction, scaleTo, sequence } from "@/engine";
import { button } from "@/kit";
import { NodeLayerName } from "@/Logic/Main/NodeLayerName";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { prepareClient } from "@/testing/client";
import { openGuide } from "@/testing/guide";
import { logIn } from "@/testing/player";
import { emptyScene, run, tap } from "@/testing/stage";
import { GuideController } from "./GuideController";
import { click } from "./scripting";

const { MainScenePage } = LOCAL_MESSAGE;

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

test.each<[string, (page: Node) => void]>([
  ["closes the window", (page) => page.destroy()],
  [
    "turns to another tab",
    (page) => {
      page.active = false;
    },
  ],
  ["turns the page", () => Net.pushLoaclMessage(MainScenePage, NodeLayerName.ShopLayer)],
])("who then %s isn't led any longer, and the lobby goes on", async (_, leave) => {
  logIn();
  const scene = emptyScene();
  const page = addNode(scene);
  button(page, "wanted", { name: "wanted", x: 320, y: 300 });
  button(scene, "wayOut", { name: "wayOut", x: 320, y: 600, click: () => leave(page) });
  openGuide().runTask({ name: "test", steps: [{ command: click("wanted") }] }, 1, () => {});
  await run(65, 0.1);
  expect(GuideController.isGuiding()).toBe(true);
  tap("wayOut");
  await run(0.1);
  expect(GuideController.isGuiding()).toBe(false);
});
