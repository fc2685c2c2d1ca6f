/*
 * Checks that a player who changes the deck without guidance, then comes back to it, still gets
 * the lesson about levels. It passes when following the guide ends in a request to level up the
 * expected card.
 */
import { beforeAll, expect, test } from "vitest";
import { Ptl } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { connect, prepareClient, sent } from "@/testing/client";
import { followGuide } from "@/testing/followGuide";
import { openGuide } from "@/testing/guide";
import { openLobby } from "@/testing/lobby";
import { run, tap } from "@/testing/stage";

beforeAll(prepareClient);

test("who has second thoughts about a hero for the deck can still follow the lesson about levels", async () => {
  // Only 11020 is given copies, so it is the card that the request must name.
  const items = [{ staticId: 14010 }, { staticId: 11020, count: 100 }];
  // 10002 and 10007 are left out: these lessons are still to come.
  await openLobby({ guideTrunk: 301, guideBranch: [401, 10001, 10003, 10004, 10006], items });
  connect();
  openGuide();
  Net.pushLoaclMessage(LOCAL_MESSAGE.CheckGuide);
  await run();
  for (const button of ["toggleDeck", "ChangeTeamGuideSrc", "btn_use"]) {
    tap(button);
    await run(1);
  }
  // Until then the lobby waits for a box to teach about.
  await run(8);
  tap("toggleDeck");
  for (let step = 0; step < 6; step++) {
    await run(1);
    await followGuide();
  }
  expect(sent(Ptl.CardLevelUpReq)).toMatchObject({ cardUuid: "item-11020" });
});
