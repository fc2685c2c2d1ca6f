/*
 * Checks that the lesson about the player's name waits for an open window: no dialogue while the
 * offer is there, and one within a second after it has been hidden.
 */
import { beforeAll, expect, test } from "vitest";
import { openPopup } from "@/Logic/Utils/GameUtils";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { connect, prepareClient } from "@/testing/client";
import { openGuide } from "@/testing/guide";
import { openLobby } from "@/testing/lobby";
import { run } from "@/testing/stage";

beforeAll(prepareClient);

test("nobody is asked for a name over an open window", async () => {
  await openLobby({ guideTrunk: 301, guideBranch: [10003] });
  connect();
  const { hints } = openGuide();
  // Opened before the guide is told to check, so the lesson meets the window from its start.
  const offer = await openPopup("prefab/NewPlayerBagGiftPage", { showAction: false });
  Net.pushLoaclMessage(LOCAL_MESSAGE.CheckGuide);
  await run(1);
  expect(hints.child("GuideDialogue")).toBeNull();
  offer?.hide();
  await run(1);
  expect(hints.child("GuideDialogue")).not.toBeNull();
});
