/*
 * Plays a shopper's path against a server that runs inside the test: two free boxes, one for 80
 * diamonds, then one that the rest can't pay for. The steps build on one another, as the free
 * count and the diamonds carry over.
 */
import { beforeAll, expect, test } from "vitest";
import { runningScene } from "@/engine";
import { Role } from "@/Logic/Common/account/Role";
import { GetNewCard } from "@/Logic/Common/items/GetNewCard";
import { openedPopup } from "@/Logic/Utils/GameUtils";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import { prepareClient } from "@/testing/client";
import { ServerInside } from "@/testing/ServerInside";
import { run, tap, textOf } from "@/testing/stage";
import { pullCard } from "./PullCard.part";

const { Normal, Honour } = proto.PullCardType;

beforeAll(prepareClient);

test("boxes of the shop open for free or for diamonds", async () => {
  const player = await new ServerInside().logIn("buyer");
  // Adding the difference brings the account to exactly 200 diamonds, whatever it starts with.
  player.add({ [proto.ConstItemID.CTI_Diamond]: 200 - player.role.diamond });
  for (const { ID } of tab.Data.CardTable) GetNewCard.hasCardIds.set(ID, ID);
  const panel = pullCard(runningScene()!, { x: 320, y: 600 });
  await run(0.5);
  const button = panel.pullButton.button.node;
  const choose = (type: proto.PullCardType) => tap(panel.marks[type]!.parent!);
  const closeReveal = async () => {
    await run(3);
    // Closing the reveal lets PullCard take taps again; until then it ignores them.
    openedPopup("prefab/PullCardResult")!.hide();
    await run(0.5);
  };

  // A hasty player's next tap may come between the answer and its reveal.
  const hasty = {};
  Net.listen(Ptl.PullCardRsp, () => tap(button), hasty);
  for (const left of ["免费\n2/2", "免费\n1/2"]) {
    expect(textOf(button)).toBe(left);
    // Two taps at once may use up just one free box: 2/2 has to be followed by 1/2.
    for (let i = 0; i < 2; i++) tap(button);
    await closeReveal();
  }
  expect([textOf(button), panel.pullButton.button.interactable]).toEqual(["免费\n0/2", false]);
  expect(Role.Instance.Diamond).toBe(200);

  Net.unlistenTarget(hasty);

  choose(Normal);
  expect([textOf(button), panel.marks.map(({ active }) => active)]).toEqual([
    "80",
    [false, true, false, false],
  ]);
  tap(button);
  await closeReveal();
  expect(Role.Instance.Diamond).toBe(120);
  choose(Honour);
  tap(button);
  await run(1);
  // The refused pull opens nothing and costs nothing, so 200 - 80 = 120 stays.
  expect([openedPopup("prefab/PullCardResult") === null, Role.Instance.Diamond]).toEqual([
    true,
    120,
  ]);
});
